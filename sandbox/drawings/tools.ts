/*
 * Builds a small table of fixed pictures once on load, with no chance involved. Four emblems share
 * one shield and differ in colour and sign, and the chart background is a row of bars.
 */
import { svg } from './svg.ts'

const shield = 'M100 38l50 18v42c0 32-20 54-50 66-30-12-50-34-50-66V56z'

const coverEmblem = (colour: string, sign: string) =>
  svg(
    200,
    200,
    `<rect width="200" height="200" fill="${colour}" opacity=".12"/><path d="${shield}" fill="${colour}"/><path d="${sign}" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

/**
 * 15 bars at steps of 50 fill the width of 750. A height of 60 gives y 140 and a drawn height of
 * 66, so the rounded lower corners fall outside the picture.
 */
const skyline = [60, 110, 80, 150, 96, 190, 120, 70, 140, 100, 164, 84, 124, 66, 104]
  .map((height, at) => `<rect x="${at * 50 + 3}" y="${200 - height}" width="44" height="${height + 6}" rx="6"/>`)
  .join('')

/** Pictures of the insurance page, the violation notice and the plate price chart. */
export const toolPictures: Record<string, string> = {
  '2019/11/knight': coverEmblem('#d62a23', 'M100 78v40M80 98h40'),
  '2019/11/Magicstar': coverEmblem('#2f6fd6', 'M80 100l15 15 27-30'),
  '2019/11/Demon': coverEmblem('#ff9600', 'M80 94h40v28H80zM88 94v-8a12 12 0 0124 0v8'),
  '2019/11/quality': coverEmblem('#157843', 'M100 124a25 25 0 110-50 25 25 0 010 50zM100 88v12l9 6'),
  '2022/01/stop-icon': svg(
    200,
    200,
    '<circle cx="100" cy="100" r="92" fill="#fdecea"/><circle cx="100" cy="100" r="60" fill="#d62a23"/><rect x="62" y="90" width="76" height="20" rx="6" fill="#fff"/>',
  ),
  'rank-position': svg(750, 200, `<g fill="#eef2f9">${skyline}</g>`),
}
