import { tellCovered } from '../covered'
import { element } from '../element'
import { chooseSurroundings } from '../surroundings'
import { listCall } from './call-list'
import { nativeScreen, nativeScreens } from './native-screens'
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

function cover(view: View | undefined, isCovered: boolean) {
  const page = view && pageOf(view)
  if (page) tellCovered(page.document, isCovered)
}

function show(content: HTMLElement, title: string) {
  cover(views[views.length - 1], true)
  const view = createView(content, title)
  view.back.onclick = () => {
    const page = pageOf(view)
    if (page?.navigation.canGoBack) page.history.back()
    else if (views.length > 1) close(view)
  }
  view.share.onclick = () => pageOf(view)?.standIn.share()
  views.push(view)
  screen.append(view.root)
  return view
}

const showNative = (name: string, given?: unknown) => show(nativeScreen('App原生页面', name, given), name)

function remove(view: View) {
  view.root.remove()
  views.splice(views.indexOf(view), 1)
}

/** Behind the last page lies a screen of the app's own. */
function close(view: View) {
  remove(view)
  cover(views[views.length - 1], false)
  if (views.length) keepAddress()
  else show(nativeScreen('页面已关闭', '回到了App'), 'Velorn')
}

/** An app's web view starts without a referrer. */
const showPage = (address: string, title = '') =>
  show(element('iframe', { referrerPolicy: 'no-referrer', src: address }), title)

/** The addresses that pages asked the app to open, until a page has shown that it is one of ours. */
const asked = new WeakMap<View, URL>()

function openPage(address: string, title = '') {
  const target = new URL(address, location.href)
  if (target.origin === location.origin) asked.set(showPage(address, title), target)
  else show(nativeScreen('站外地址', target.host || target.protocol, address), title)
}

/** An address that no table holds ends on our not-found page, where the app would have shown its own screen. */
function giveWayToApp(view: View) {
  const target = asked.get(view)
  asked.delete(view)
  const path = pageOf(view)?.location.pathname
  if (!target || path !== '/404' || target.pathname === path) return
  remove(view)
  const query = target.search ? Object.fromEntries(target.searchParams) : undefined
  showNative(decodeURIComponent(target.pathname), query).root.style.animation = 'none'
}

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
  imgIcon?: string
  showStatus: boolean
}

/** What an operation changes on the phone around the page that sent it. */
const effects: Record<string, { change(view: View, ...values: unknown[]): void }['change']> = {
  ...Object.fromEntries(
    Object.entries(nativeScreens).map(([operation, name]) => [
      operation,
      (_: View, given: unknown) => showNative(name, given),
    ]),
  ),
  setTitle(view: View, title: string) {
    view.title.textContent = title
    giveWayToApp(view)
    keepAddress()
  },
  setHeadState(view: View, shown: boolean) {
    view.bar.hidden = !shown
  },
  changeStatusBarColor: (view: View, { type }: { type: number }) =>
    void view.root.classList.toggle('on-dark', type === 2),
  changeOrientation: (view: View) => view.root.classList.add('landscape'),
  share(view: View, { show: shown }: { show?: boolean }) {
    if (shown !== undefined) view.share.hidden = !shown
  },
  navigationRightArea({ extra }: View, { title, link, imgIcon, showStatus }: RightButton) {
    Object.assign(extra, { hidden: !showStatus, onclick: () => link && openPage(link) })
    extra.replaceChildren(title || element('img', { src: imgIcon ?? '', alt: '', width: 22 }))
  },
  open: (_: View, address: string, title: string) => openPage(address, title),
  navigate(_: View, message: { relationType: string; jumpUrl: string; id?: string | number }) {
    if (message.relationType === 'url_router_link') openPage(message.jumpUrl)
    // The app's own screen for a rider shows what our page does.
    else if (message.relationType === 'person_detail') openPage(`/home-page?id=${message.id}`, '个人主页')
    else showNative(message.relationType, message)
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
    if (sender) setTimeout(() => views.includes(sender) && effects[operation]?.(sender, ...values), 0)
  },
}

const first = new URL(location.href)
first.searchParams.delete('as')
showPage(first.href)
