/*
 * Builds the SVG pictures of the merchant pages as strings. Apart from the map pin they are 750
 * wide, so that cards and banners can be put one under the other without scaling. The functions
 * only compose markup and keep no state; texts are inserted as they are, so they must not contain
 * characters that are special in XML.
 */
import { Chance } from '../../drawings/chance.ts'
import { bannerPicture } from '../../drawings/marks.ts'
import { svg } from '../../drawings/svg.ts'

/**
 * Sets the font for a whole picture, so the texts inside need no font-family of their own.
 */
const drawing = (height: number, content: string) =>
  svg(750, height, `<g font-family="'PingFang SC','Noto Sans CJK SC',sans-serif">${content}</g>`)

export const banner = (title: string, words: string) => bannerPicture(new Chance(title), title, words)

/** A card with a heading above numbered points, each written as "term：explanation". */
export function points(heading: string, rows: string[]) {
  // A row takes 108 and the heading with its margins 150: two rows give 366, with the points
  // starting at 128 and 236. The step must stay the same here and in the translate below.
  const height = 150 + rows.length * 108
  const drawn = rows.map((row, index) => {
    // The separator is the full-width colon. Text after a second one is dropped, and a row without
    // one would print "undefined" as its explanation.
    const [term, words] = row.split('：')
    return `<g transform="translate(56 ${128 + index * 108})"><circle cx="30" cy="38" r="30" fill="#fdecea"/>
      <text x="30" y="49" font-size="30" font-weight="700" text-anchor="middle" fill="#d62a23">${index + 1}</text>
      <text x="84" y="30" font-size="30" font-weight="600" fill="#1f2329">${term}</text>
      <text x="84" y="70" font-size="26" fill="#697080">${words}</text></g>`
  })
  return drawing(
    height,
    `<rect x="24" y="20" width="702" height="${height - 20}" rx="20" fill="#fff"/>
    <text x="56" y="90" font-size="34" font-weight="700" fill="#1f2329">${heading}</text>${drawn.join('')}`,
  )
}

/** Pictures one under the other, as a single one. */
export function stacked(...pictures: string[]) {
  // The running offset: where the next picture begins, and after the last one the total height.
  let top = 0
  const placed = pictures.map(picture => {
    const group = `<g transform="translate(0 ${top})">${picture}</g>`
    // Reads the first height attribute in the markup, so a picture must state its own height ahead
    // of that of any shape inside it. Without a match the sum turns into NaN, and so do the
    // offsets after it. Pictures of 300 and 366 are placed at 0 and 300 and make 666.
    top += Number(/height="(\d+)"/.exec(picture)?.[1])
    return group
  })
  // Has to come after the map above, which is what adds up the height.
  return svg(750, top, placed.join(''))
}

/** Leaves its lower left corner free for the page's telephone number. */
export const consulting = (heading: string) =>
  drawing(
    220,
    `<rect x="24" y="20" width="702" height="180" rx="20" fill="#fff"/>
    <text x="56" y="90" font-size="34" font-weight="700" fill="#1f2329">${heading}</text>`,
  )

export const storefront = (sign: string, notice: string) =>
  drawing(
    750,
    `<path d="M0 0h750v750H0z" fill="#dcebfa"/><path d="M0 620h750v130H0z" fill="#c3c8d1"/>
    <path d="M70 130h610v490H70z" fill="#fff"/><path d="M50 110h650v150H50z" fill="#d62a23"/>
    <text x="375" y="210" font-size="72" font-weight="700" text-anchor="middle" fill="#fff">${sign}</text>
    <path d="M110 310h300v230H110zM460 310h180v310H460z" fill="#9db8dc"/>
    <text x="375" y="708" font-size="64" font-weight="700" text-anchor="middle" fill="#1f2329">${notice}</text>`,
  )

export const pin = svg(
  54,
  54,
  '<path d="M27 53C16 39 10 30 10 20a17 17 0 0134 0c0 10-6 19-17 33z" fill="#d62a23"/><circle cx="27" cy="20" r="7" fill="#fff"/>',
)

/**
 * The four lines of text stand 62 apart, at 210, 272, 334 and 396, beside the seal at the lower
 * right.
 */
export const licence = drawing(
  520,
  `<path d="M0 0h750v520H0z" fill="#fffaf0"/><path d="M20 20h710v480H20z" fill="none" stroke="#b8893a" stroke-width="6"/>
  <text x="375" y="120" font-size="56" font-weight="700" text-anchor="middle" fill="#8a6420">营业执照</text>
  ${['名称：上海示例机器人销售有限公司', '类型：有限责任公司', '住所：上海市浦东新区龙阳路120号', '经营范围：机器人销售、维修'].map((line, row) => `<text x="70" y="${210 + row * 62}" font-size="28">${line}</text>`).join('')}
  <circle cx="620" cy="400" r="62" fill="none" stroke="#d62a23" stroke-width="6"/><text x="620" y="412" font-size="34" text-anchor="middle" fill="#d62a23">样例</text>`,
)

/** A banner on a wall tall enough to reach behind a form. */
export const tall = (picture: string) =>
  svg(
    750,
    620,
    `<path d="M0 0h750v620H0z" fill="url(#wall)"/><g transform="translate(0 90)">${picture.replace(/<rect[^>]*>/, '').replace('<svg', '<svg overflow="visible"')}</g>`,
  )
