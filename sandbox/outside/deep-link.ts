/** The deep-link service: takes over the taps on a button, tries to open the app, then hands the download to the page. */
interface Link {
  selector: string
  timeout: number
  auto: boolean
  data: { channel: string; params: string }
  solution?: { type: string; wakeupUrl: string }
  proxyOpenDownload: (defaultAction: () => void, link: Link) => void
  onready: (link: Link) => void
}

const agent = navigator.userAgent

function open(link: Link) {
  if (!link.solution) return
  console.log('U-Link', link.solution.wakeupUrl, link.data)
  // Only an address with the app's own scheme is opened; the one that `follow` sets is merely
  // logged.
  if (/^norvala:/.test(link.solution.wakeupUrl)) location.assign(link.solution.wakeupUrl)
  // A page hidden by now means that something else came to the front, so the download is offered
  // only while it is still visible.
  setTimeout(() => document.hidden || link.proxyOpenDownload(() => alert('请在浏览器中打开'), link), link.timeout)
}

function follow(links: (Link & { id: string })[]) {
  links.forEach(link => {
    // Must be set before `onready`, which may replace it; `open` reads it only at the tap.
    link.solution = { type: 'scheme', wakeupUrl: `https://wake.example/open?_linkid_=${link.id}` }
    link.onready(link)
    // Binds only buttons that exist at this moment.
    document.querySelectorAll(link.selector).forEach(button => button.addEventListener('click', () => open(link)))
    if (link.auto) open(link)
  })
}

Object.assign(window, {
  ULink: Object.assign(follow, {
    isWechat: /micromessenger/i.test(agent),
    isQQ: / qq/i.test(agent),
    isAndroid: () => /android/i.test(agent),
  }),
})
