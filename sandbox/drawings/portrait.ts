/*
 * Builds a face of 200 by 200 as SVG text from parts picked one by one out of short lists. A head
 * style is a function that returns markup to lay over the face and, for long hair, markup to lay
 * behind it. portraitPicture picks skin, coat, head style, hair, head colour, backdrop and glasses
 * in that order, so moving a pick changes the faces of existing texts.
 */
import type { Chance } from './chance.ts'
import { svg } from './svg.ts'

const backdrops = ['#f7c9a9', '#a8d5e5', '#f4d58d', '#c3b8e0', '#b5d8b0', '#f2b5b5', '#9fc5c0', '#d8dde6']
const skins = ['#f6d3b8', '#eec19f', '#dda57f', '#c68a62']
const hairs = ['#23252b', '#3b2a22', '#5a4032', '#2c3550']
const clothes = ['#e5332c', '#2b4c7e', '#2f7d54', '#3a3f4b', '#e88a12', '#f0f1f4', '#6b4a8b']

const fringe = (hair: string) =>
  `<path fill="${hair}" d="M62 90c-4-36 14-54 40-54s44 18 38 54c-6-14-18-26-38-26s-34 12-40 26z"/>`
const longHair = (hair: string) => `<path fill="${hair}" d="M56 150c-8-70 4-116 46-116s52 46 42 116z"/>`

/** What is on the head, and what hangs down behind it. */
const heads: ((hair: string, colour: string) => { before: string; behind?: string })[] = [
  hair => ({
    before: `<path fill="${hair}" d="M62 92c-6-40 14-58 40-58s46 18 38 58c-4-16-10-24-18-30-18 8-38 8-48 4-6 6-10 14-12 26z"/>`,
  }),
  hair => ({ before: fringe(hair), behind: longHair(hair) }),
  hair => ({ before: `<circle cx="102" cy="28" r="15" fill="${hair}"/>${fringe(hair)}` }),
  (hair, colour) => ({
    before: `<path fill="${hair}" d="M64 96l2-24h72l2 24-8-12H72z"/><path fill="${colour}" d="M62 74c0-28 18-42 40-42s40 14 40 42z"/><path fill="${colour}" d="M118 66h44c6 0 6 10 0 10h-44z"/>`,
  }),
  (_, colour) => ({
    before: `<path fill="${colour}" d="M50 104c-4-48 18-76 52-76s56 28 52 76c-2 22-10 34-20 40H70c-10-6-18-18-20-40z"/>
      <path fill="#2a303c" d="M64 84c22-10 56-10 78 0 4 14 2 26-4 34-22 6-48 6-70 0-6-8-8-20-4-34z"/><path fill="#fff" fill-opacity=".3" d="M74 86c10-4 20-5 30-5l-16 34-12-2c-4-8-4-18-2-27z"/>`,
  }),
]

/**
 * Two of the four entries are empty, so about half of the riders wear none.
 */
const glasses = [
  '',
  '',
  '<g fill="none" stroke="#2a2d35" stroke-width="4"><circle cx="86" cy="94" r="12"/><circle cx="118" cy="94" r="12"/><path d="M98 94h8"/></g>',
  '<path fill="#23262e" d="M70 86h64l-4 14c-4 8-18 8-22 0l-4-8h-4l-4 8c-4 8-18 8-22 0z"/>',
]

/** A rider's face, some of them in a helmet. */
export function portraitPicture(chance: Chance) {
  const [skin, coat] = [chance.pick(skins), chance.pick(clothes)]
  // Hair and colour are drawn for every style, even one that ignores them, so each portrait takes
  // seven numbers. The default for behind keeps the word undefined out of the markup.
  const { before, behind = '' } = chance.pick(heads)(chance.pick(hairs), chance.pick(clothes))
  // Later parts cover earlier ones. Long hair has to come before the neck and coat, and the part
  // in front comes last so that a fringe or helmet lies over the face and glasses.
  return svg(
    200,
    200,
    `<rect width="200" height="200" fill="${chance.pick(backdrops)}"/>${behind}
    <path fill="${skin}" d="M88 120h28v40H88z"/>
    <path fill="${coat}" d="M22 200c4-38 34-50 66-54 6 10 22 10 28 0 32 4 62 16 66 54z"/>
    <path fill="${skin}" d="M66 88c0-32 16-46 36-46s36 14 36 46c0 30-18 48-36 48S66 118 66 88z"/>
    <circle cx="87" cy="94" r="4" fill="#2a2d35"/><circle cx="117" cy="94" r="4" fill="#2a2d35"/>
    <path fill="none" stroke="#a8573f" stroke-width="3.5" stroke-linecap="round" d="M92 116c6 5 14 5 20 0"/>
    ${chance.pick(glasses)}${before}`,
  )
}
