/*
 * Lists the sandbox's example pages, filtered by search words and grouped by area and then by
 * page, with a link for each of the surroundings. The list is fetched once, and show redraws
 * everything from it at each input. The login choice is read only when a link is clicked.
 */
import { element } from '../host/element'
import { part } from '../host/shell/view'
import type { Surroundings } from '../host/surroundings'
import type { ListedExample } from '../registry'
import { sessionOf } from '../visit'

const surroundings: Record<Surroundings, string> = {
  browser: '浏览器',
  android: 'Android',
  ios: 'iOS',
  wechat: '微信',
  mini: '小程序',
}

const search = part<HTMLInputElement>('input')
const login = part<HTMLSelectElement>('select')

/**
 * An empty choice in the select leaves it to the example. With a choice other than 'in', even an
 * example marked as logged in has its session keys removed.
 */
function setLogin({ loggedIn }: ListedExample) {
  const isIn = login.value ? login.value === 'in' : loggedIn
  sessionStorage.removeItem('myCache')
  for (const [key, value] of Object.entries(sessionOf(loggedIn))) {
    if (isIn) localStorage.setItem(key, value)
    else localStorage.removeItem(key)
  }
}

function link(example: ListedExample, as: string, className: string, ...content: (Node | string)[]) {
  // The parameter has to stand before the hash: with ios, /a?b=1#c becomes /a?b=1&as=ios#c, and /a
  // becomes /a?as=ios.
  const href = example.address.replace(/^[^#]*/, start => `${start}${start.includes('?') ? '&' : '?'}as=${as}`)
  // The storage must be set before the browser opens the page, also by a middle click, which fires
  // auxclick and not click.
  const prepare = () => setLogin(example)
  return element('a', { href, className, title: example.address, onclick: prepare, onauxclick: prepare }, ...content)
}

function row(example: ListedExample) {
  const { shows, as: own = 'browser', loggedIn } = example
  return element(
    'div',
    { className: 'example' },
    link(example, own, 'shows', shows, element('small', {}, loggedIn ? ' 已登录' : '')),
    element(
      'span',
      {},
      ...Object.entries(surroundings).map(([as, name]) => link(example, as, as === own ? 'as own' : 'as', name)),
    ),
  )
}

function grouped(examples: ListedExample[], keyOf: (example: ListedExample) => string) {
  return [...new Set(examples.map(keyOf))].map(key => [key, examples.filter(one => keyOf(one) === key)] as const)
}

/**
 * Drops query and hash and turns a final number, with capitals before it or not, into :id, so
 * /details-article/301?x=1 and /details-article/302 count as one page.
 */
const pageOf = ({ address }: ListedExample) => address.replace(/[?#].*/, '').replace(/\/[A-Z]*\d+$/, '/:id')

function show(all: ListedExample[]) {
  // An empty search splits into one empty word, which each text contains, so all examples show.
  const words = search.value.toLowerCase().split(' ')
  const found = all.filter(({ area, address, shows }) =>
    words.every(word => `${area} ${address} ${shows}`.toLowerCase().includes(word)),
  )
  const areas = grouped(found, ({ area }) => area)
  part('.about').textContent = `${grouped(found, pageOf).length} 个页面，${found.length} 个示例`
  part('nav').replaceChildren(
    ...areas.map(([area, { length }]) => element('a', { href: `#${area}` }, area, element('small', {}, ` ${length}`))),
  )
  part('main').replaceChildren(
    ...areas.flatMap(([area, examples]) => [
      element('h2', { id: area }, area),
      element(
        'div',
        { className: 'pages' },
        ...grouped(examples, pageOf).map(([page, states]) =>
          element('article', {}, element('h3', {}, page), ...states.map(row)),
        ),
      ),
    ]),
  )
}

async function start() {
  const all: ListedExample[] = await (await fetch('/sandbox/examples.json')).json()
  search.oninput = () => show(all)
  show(all)
}

start()
