/*
 * Turns titles and rows into handlers that answer with SVG pictures for the legal pages. The
 * functions return a function, so the drawing is sent when the call comes in.
 */
import { send } from '../../call.ts'
import { Chance } from '../../drawings/chance.ts'
import { bannerPicture } from '../../drawings/marks.ts'
import { svg } from '../../drawings/svg.ts'

/** A call that answers with a drawing 630 wide. */
export const picture = (height: number, drawing: string) => () =>
  send(svg(630, height, `<g font-family="sans-serif">${drawing}</g>`), { type: 'image/svg+xml' })

/** A settings screen whose last row is ringed. */
export function screen(title: string, rows: [label: string, value: string][]) {
  const drawn = rows.map(([label, value], index) => {
    // Rows are 84 apart and 76 high. Three rows start at 90, 174 and 258 and end at 334, which is
    // as many as the height of 360 holds.
    const top = 90 + index * 84
    return `<rect x="20" y="${top}" width="590" height="76" rx="12" fill="#fff" stroke-width="4"
        stroke="${index === rows.length - 1 ? '#d62a23' : 'none'}"/>
      <text x="44" y="${top + 47}" font-size="26" fill="#1f2329">${label}</text>
      <text x="586" y="${top + 47}" font-size="26" fill="#697080" text-anchor="end">${value}</text>`
  })
  return picture(
    360,
    `<rect width="630" height="360" fill="#eef1f6"/>
    <text x="315" y="56" font-size="28" font-weight="600" text-anchor="middle">${title}</text>${drawn.join('')}`,
  )
}

/**
 * A new Chance is made from the title for each call, so no state is carried from one request to
 * the next.
 */
export const banner = (title: string, words: string) => () =>
  send(bannerPicture(new Chance(title), title, words), { type: 'image/svg+xml' })
