import { element } from '../element'
import { chooseSurroundings } from '../surroundings'
import { listCall } from './call-list'
import { createView, part, type View } from './view'

/** The phone that a person sees around the pages: screens of the app, one over the other. */
export interface Shell {
  screen: HTMLElement
  /** Tells what a page sent; `page` is its window. */
  receive: (page: Window, operation: string, values: unknown[]) => void
}

declare global {
  interface Window {
    standInShell?: Shell
  }
}

const surroundings = chooseSurroundings()
const screen = part('.phone')
const views: View[] = []

const pageOf = ({ content }: View) => (content instanceof HTMLIFrameElement ? content.contentWindow : null)

function show(content: HTMLElement, title: string) {
  const view = createView(content, title)
  view.back.onclick = () => {
    const page = pageOf(view)
    if (page?.navigation.canGoBack) page.history.back()
    else close(view)
  }
  view.share.onclick = () => pageOf(view)?.standIn.share()
  views.push(view)
  screen.append(view.root)
}

/** The last screen stays: behind it is the phone's own. */
function close(view: View) {
  if (views.length === 1) return
  view.root.remove()
  views.splice(views.indexOf(view), 1)
  keepAddress()
}

/** An app's web view starts without a referrer. */
const openPage = (address: string, title = '') =>
  show(element('iframe', { referrerPolicy: 'no-referrer', src: address }), title)

/** Keeps the shown page in the window's address, so that it is there again after a reload. */
function keepAddress() {
  const page = pageOf(views[views.length - 1])
  if (!page) return
  const address = new URL(page.location.href)
  address.searchParams.set('as', surroundings)
  history.replaceState(null, '', address)
}

interface RightButton {
  title: string
  link: string
  showStatus: boolean
}

/** What an operation changes on the phone around the page that sent it. */
const effects: Record<string, { change(view: View, ...values: unknown[]): void }['change']> = {
  setTitle(view: View, title: string) {
    view.title.textContent = title
    keepAddress()
  },
  setHeadState(view: View, shown: boolean) {
    view.bar.hidden = !shown
  },
  changeStatusBarColor: (view: View, { type }: { type: number }) =>
    void view.root.classList.toggle('on-dark', type === 2),
  changeOrientation: (view: View) => view.root.classList.add('landscape'),
  share(view: View, { show: shown }: { show?: boolean }) {
    view.share.hidden = !shown
  },
  navigationRightArea({ extra }: View, { title, link, showStatus }: RightButton) {
    Object.assign(extra, { textContent: title, hidden: !showStatus, onclick: () => openPage(link) })
  },
  open: (_: View, address: string, title: string) => openPage(address, title),
  navigate(_: View, message: { relationType: string; jumpUrl: string }) {
    if (message.relationType === 'url_router_link') openPage(message.jumpUrl)
    else
      show(
        element('pre', { className: 'native', textContent: JSON.stringify(message, null, 2) }),
        `原生页面 ${message.relationType}`,
      )
  },
  close,
  back: (view: View, steps: number) => pageOf(view)?.history.go(steps),
}

window.standInShell = {
  screen,
  receive(page, operation, values) {
    listCall(operation, values)
    const sender = views.find(view => pageOf(view) === page)
    // The app acts once the page has had its turn.
    if (sender) setTimeout(() => effects[operation]?.(sender, ...values), 0)
  },
}

const first = new URL(location.href)
first.searchParams.delete('as')
openPage(first.href)
