/*
 * Draws maker logos, round badges, scan codes and wide banners as SVG text. The badges are built
 * once on load into a table keyed by address, while the others are functions that take their
 * choices from the Chance passed in. Each pick moves that Chance on, so the order of the picks is
 * part of the result. The banner borrows its vehicle from drawVehicle.
 */
import type { Chance } from './chance.ts'
import { asText, gradient, svg } from './svg.ts'
import { drawVehicle } from './vehicle.ts'

const colours = ['#d9302a', '#1f5fbf', '#14161c', '#0f7a56', '#c77700', '#5a3a8a', '#0b7f93']

const frames: ((colour: string) => string)[] = [
  colour => `<circle cx="100" cy="100" r="78" fill="${colour}"/>`,
  colour => `<path fill="${colour}" d="M100 18l70 24v56c0 44-30 70-70 86-40-16-70-42-70-86V42z"/>`,
  colour => `<path fill="${colour}" d="M100 16l74 42v84l-74 42-74-42V58z"/>`,
  colour =>
    `<path fill="${colour}" d="M8 70h56c10-22 62-22 72 0h56c-8 34-32 58-62 62l-30 40-30-40c-30-4-54-28-62-62z"/>`,
  colour => `<rect x="26" y="26" width="148" height="148" rx="34" fill="${colour}"/>`,
]

const signs = [
  'M60 124l40-58 40 58h-24l-16-24-16 24z',
  'M112 48L66 108h28l-8 44 48-62h-28z',
  'M58 78h84l-16 18H92v10h30l-14 16H92v26H70V96z',
  'M100 56a44 44 0 1044 44h-22a22 22 0 11-22-22z',
  'M56 70h24l20 36 20-36h24l-44 74z',
  'M62 62h22v28h32V62h22v76h-22v-30H84v30H62z',
]

/** The mark of a maker. */
export const brandPicture = (chance: Chance) =>
  svg(
    200,
    200,
    `<rect width="200" height="200" fill="#fff"/>${chance.pick(frames)(chance.pick(colours))}<path fill="#fff" d="${chance.pick(signs)}"/>`,
  )

const badges: Record<string, [colour: string, sign: string]> = {
  'creator-v0': ['#e5332c', 'M20 10l3 6 7 1-5 5 1 7-6-3-6 3 1-7-5-5 7-1z'],
  5: ['#2b5fa8', 'M11 20l6 6 12-13'],
  8: ['#e0527c', 'M20 30c-12-8-12-18-5-18 3 0 5 3 5 3s2-3 5-3c7 0 7 10-5 18z'],
  11: ['#c77700', 'M10 27V14l6 5 4-7 4 7 6-5v13z'],
  13: ['#0f7a56', 'M11 20l6 6 12-13'],
  15: ['#5a3a8a', 'M11 20l6 6 12-13'],
  hangjia: ['#c77700', 'M14 12h12l5 7-11 12L9 19z'],
  diyuqishi: ['#0f7a56', 'M20 10l9 3v7c0 6-4 9-9 11-5-2-9-5-9-11v-7z'],
  zimeiti: ['#0b7f93', 'M16 12l13 8-13 8z'],
  meiti: ['#173a73', 'M11 17h6l10-6v18l-10-6h-6z'],
}
// Further names for three badges, sharing the same entries. They must be added before
// badgePictures is built below, since that reads the table once.
Object.assign(badges, { daren: badges['creator-v0'], nvmotou: badges[8], qiye: badges[5] })

function badgePicture([colour, sign]: (typeof badges)[string]) {
  // A path ending in z is a closed shape and gets filled. The tick 'M11 20l6 6 12-13' is an open
  // line, which a fill would turn into a triangle, so it is stroked instead.
  const look = sign.endsWith('z')
    ? 'fill="#fff"'
    : 'fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"'
  return svg(40, 40, `<circle cx="20" cy="20" r="18" fill="${colour}"/><path ${look} d="${sign}"/>`)
}

/** What stands after the names of certified riders. */
export const badgePictures = Object.fromEntries(
  Object.entries(badges).map(([name, badge]) => [`2019/9/${name}`, badgePicture(badge)]),
)

const cells = 25
/**
 * An eye is 7 cells wide, but 8 are kept clear so that a blank strip parts it from the dots. On
 * the right the eye starts at column 18, and 17 is the strip.
 */
const isEye = (x: number, y: number) => (x < 8 && y < 8) || (x > 16 && y < 8) || (x < 8 && y > 16)
const eye = (x: number, y: number) => `<path fill-rule="evenodd" d="M${x} ${y}h7v7h-7zm1 1v5h5v-5zm1 1h3v3h-3z"/>`

/** Looks like a code to scan. It leads nowhere. */
export function codePicture(chance: Chance) {
  // Cell 30 becomes x 5, y 1. The eye test comes first, so the 192 cells it keeps clear use up no
  // numbers and the other 433 draw one each.
  const dots = Array.from({ length: cells * cells }, (_, index) => [index % cells, Math.floor(index / cells)])
    .filter(([x, y]) => !isEye(x, y) && chance.next() < 0.48)
    .map(([x, y]) => `M${x} ${y}h1v1h-1z`)
  // 25 cells of 10 make 250, which leaves a margin of 25 on every side.
  return svg(
    300,
    300,
    `<rect width="300" height="300" fill="#fff"/>
    <g transform="translate(25 25) scale(10)" fill="#14161c" shape-rendering="crispEdges">${eye(0, 0)}${eye(18, 0)}${eye(0, 18)}<path d="${dots.join('')}"/></g>`,
  )
}

const walls = [
  ['#c9241e', '#f0683c'],
  ['#173a73', '#3f7fc4'],
  ['#0c5c49', '#2fa37c'],
  ['#2b2f3a', '#5b6478'],
  ['#a35a00', '#f0a32c'],
]

/** A title in large letters, smaller words below it, and a vehicle beside them. */
export function bannerPicture(chance: Chance, title = '', words = '') {
  const [from, to] = chance.pick(walls)
  // Without words the title moves down from 150 to 176, and a title longer than 8 shrinks from 50
  // to 38 to leave room for the vehicle. Both texts go through asText because a bare & or < would
  // break the markup.
  return svg(
    750,
    320,
    `<defs>${gradient('wall', from, to)}</defs>
    <rect width="750" height="320" fill="url(#wall)"/>
    <circle cx="590" cy="170" r="190" fill="#fff" fill-opacity=".12"/><circle cx="590" cy="170" r="130" fill="#fff" fill-opacity=".12"/>
    <g transform="translate(392 36) scale(.66)">${drawVehicle(chance)}</g>
    <g fill="#fff" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif">
      <text x="44" y="${words ? 150 : 176}" font-size="${title.length > 8 ? 38 : 50}" font-weight="700">${asText(title)}</text>
      <text x="46" y="202" font-size="27" fill-opacity=".88">${asText(words)}</text>
    </g>`,
  )
}
