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

/** How far the page is scrolled. One that slides scrolls itself. */
export const scrolledBy = () => page?.scrollTop ?? window.scrollY

/** Only a page that stands gives the window something to scroll. Until then a sliding one shows the place itself. */
export async function untilPageStands(top: number) {
  if (page) page.scrollTop = top
  await standing
}

/** Longer than any fade: an address that shows nothing brings no page at all. */
const longestFade = 600

/** A sliding page is mounted at once, a fading one only when the last one has faded out. */
export async function untilPageIsMounted() {
  if (!page) await Promise.race([standing, new Promise(resolve => setTimeout(resolve, longestFade))])
}
