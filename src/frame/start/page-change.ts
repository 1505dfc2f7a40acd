let page: Element | undefined
let standing: Promise<void> | undefined
let stand = () => {}

/** A page is on its way in. One that slides is cut to the screen as long. */
export function pageComes(sliding?: Element) {
  page = sliding
  standing = new Promise(resolve => (stand = resolve))
}

export function pageStands() {
  page = undefined
  stand()
}

/** Only a page that stands gives the window something to scroll. Until then a sliding one shows the place itself. */
export async function untilPageStands(top: number) {
  if (page) page.scrollTop = top
  await standing
}
