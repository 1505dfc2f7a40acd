/*
 * Draws square shop pictures as SVG text: one flat item over a soft shadow on a pale backdrop.
 * goodsPicture finds the drawing function for the kind and calls it with a colour, and svg wraps
 * the markup that comes back. What the name leaves open is taken from the Chance passed in: first
 * the backdrop, then the item if the kind is unknown, then the colour if no paint index fits.
 * Changing that order, or the order of a list, gives existing names other pictures.
 */
import type { Chance } from './chance.ts'
import { svg } from './svg.ts'

/**
 * Used when the name holds no usable paint index. Number(undefined) is NaN, so the lookup in
 * paints gives undefined and one of these seven is picked: a draw of 0.5 gives index 3, #3a3f4b.
 */
const colours = ['#e5332c', '#2b5fa8', '#2f7d54', '#3a3f4b', '#e88a12', '#7a8794', '#0f9aa8']
/** The colours that goods are sold in, by their names. */
export const paints: Record<string, string> = {
  曜石黑: '#454b59',
  珍珠白: '#cfd4dd',
  赛道红: '#e5332c',
  荒野绿: '#2f7d54',
  深海蓝: '#2b5fa8',
  落日橙: '#e88a12',
}
const backdrops = ['#f4f5f8', '#faf3ea', '#eef5f6', '#f6f1f7']

/** What riders buy, each in its main colour. */
const goods: Record<string, (colour: string) => string> = {
  helmet: colour => `
    <path fill="${colour}" d="M96 232c-10-96 44-150 116-150 76 0 112 62 106 132l-8 62c-2 16-12 24-28 24h-58l-22-24-82-4c-14-2-22-18-24-40z"/>
    <path fill="#262a33" d="M196 168c44-22 90-18 116 6 6 26 4 44-6 62-32 8-70 6-96-4-20-14-26-38-14-64z"/>
    <path fill="#fff" fill-opacity=".35" d="M212 176c20-10 40-12 60-10l-36 58c-30-8-36-28-24-48z"/>
    <path fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="8" stroke-linecap="round" d="M122 186c6-38 28-62 58-74"/>`,
  glove: colour => `
    <path fill="${colour}" d="M128 330l-8-112-26-46c-8-20 14-32 26-16l26 34-8-84c0-22 28-22 30 0l10 66 2-86c0-22 30-22 30 0l2 86 14-76c4-20 32-16 30 4l-8 84 12-38c8-18 32-10 28 10l-24 98-10 76z"/>
    <path fill="#262a33" d="M126 300h128l-4 50H130z"/><path fill="#fff" fill-opacity=".35" d="M164 204h72v34h-72z"/>`,
  // Ignores the colour, so a tyre stays dark in whatever paint is asked for. The wide ring reaches
  // from 86 to 138, and the dashes centred on 134 mark its outer edge.
  tyre: () => `
    <circle cx="200" cy="200" r="112" fill="none" stroke="#262a33" stroke-width="52"/>
    <circle cx="200" cy="200" r="134" fill="none" stroke="#4b505c" stroke-width="10" stroke-dasharray="16 12"/>
    <circle cx="200" cy="200" r="84" fill="none" stroke="#8d95a3" stroke-width="6"/>`,
  oil: colour => `
    <path fill="${colour}" d="M128 142l34-36h98c10 0 16 6 16 16v204c0 10-6 16-16 16H144c-10 0-16-6-16-16z"/>
    <path fill="#262a33" d="M214 66h44v42h-44z"/><path fill="#fff" d="M144 186h116v98H144z"/>
    <path fill="${colour}" d="M202 200c20 28 26 38 26 48a26 26 0 01-52 0c0-10 6-20 26-48z"/>`,
  jacket: colour => `
    <path fill="${colour}" d="M160 80l40 22 40-22 58 30 40 140-46 16-20-66 4 142H124l4-142-20 66-46-16 40-140z"/>
    <path fill="#262a33" d="M160 80l40 22 40-22-12 38h-56z"/><path stroke="#fff" stroke-opacity=".7" stroke-width="5" d="M200 118v222"/>
    <path stroke="#fff" stroke-opacity=".55" stroke-width="12" d="M128 190h62M210 190h62"/>`,
  lock: colour => `
    <path fill="none" stroke="#8d95a3" stroke-width="30" d="M132 210v-50c0-92 136-92 136 0v50"/>
    <rect x="98" y="198" width="204" height="136" rx="22" fill="${colour}"/><circle cx="200" cy="256" r="18" fill="#262a33"/><path stroke="#262a33" stroke-width="12" d="M200 262v34"/>`,
}

/**
 * Kept apart from goods so that an unknown kind, which picks among the keys of goods, can't turn
 * into a card.
 */
const card = (colour: string) => `
  <rect x="60" y="116" width="280" height="176" rx="20" fill="${colour}"/>
  <path fill="#fff" fill-opacity=".18" d="M340 170v102c0 12-8 20-20 20H150c50-20 130-60 190-122z"/>
  <rect x="88" y="146" width="52" height="40" rx="8" fill="#ffd98a"/>
  <path stroke="#fff" stroke-opacity=".8" stroke-width="10" stroke-linecap="round" d="M94 232h140M94 258h80"/>`

/**
 * "goods/card" shows a prepaid card. "goods/oil" shows oil, and "goods/oil/2" oil in the paint with that index.
 * Any other name shows one of the goods.
 */
export const goodsPicture = (chance: Chance, [kind, paint]: string[] = []) =>
  svg(
    400,
    400,
    `<rect width="400" height="400" fill="${chance.pick(backdrops)}"/>
    <ellipse cx="200" cy="350" rx="120" ry="12" fill="#1f2329" fill-opacity=".1"/>
    ${(kind === 'card' ? card : goods[Object.keys(goods).find(name => name === kind) ?? chance.pick(Object.keys(goods))])(Object.values(paints)[Number(paint)] ?? chance.pick(colours))}`,
  )
