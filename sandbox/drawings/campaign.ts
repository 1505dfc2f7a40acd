/*
 * Draws the artwork of campaign pages as SVG text. `campaignPicture` receives the parts of a
 * picture's name, finds the palette and the drawing for them, and hands over the remaining parts
 * as words. Each drawing takes its words by position and shares the helpers for text, ridges and
 * sparks. Scenery with a random look draws on the one `Chance` passed in, so the order of those
 * calls affects the result.
 */
import type { Chance } from './chance.ts'
import { asText, gradient, svg } from './svg.ts'
import { drawVehicle } from './vehicle.ts'

/** A poster ends in `ground`, so a page with that background continues it. */
export const palettes = {
  night: { sky: '#3a2a8c', glow: '#ff7a8a', ground: '#161238', card: '#272157', accent: '#ffd166' },
  forest: { sky: '#1d8a76', glow: '#ffe9a8', ground: '#0b3b33', card: '#14544a', accent: '#ffd76a' },
  festive: { sky: '#d9261c', glow: '#ffb04a', ground: '#7d0f12', card: '#9e1b1b', accent: '#ffe08a' },
  ocean: { sky: '#1463d6', glow: '#9fe6ff', ground: '#0a2350', card: '#153872', accent: '#ffdf5e' },
  desert: { sky: '#d9641e', glow: '#ffe0a3', ground: '#40200f', card: '#5c3118', accent: '#ffd28a' },
}
type Palette = typeof palettes.night

/**
 * Words go through `asText` before they enter the markup, and missing ones become empty text.
 * `more` replaces the centring instead of adding to it, so passing an empty string makes the text
 * start at x.
 */
export const text = (x: number, y: number, size: number, fill: string, words = '', more = 'text-anchor="middle"') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif" ${more}>${asText(words)}</text>`
/**
 * Repeats the centring, because it takes the place of the default in `text`.
 */
export const bold = 'text-anchor="middle" font-weight="800"'

/**
 * Nine points 94 apart reach x 752, just past the 750 wide picture, so no gap shows at the right.
 * Odd points are peaks and even ones lie 60 lower, each shifted by up to 26. With a top of 590 the
 * outline stays between 564 and 676, above the bottom at 700 where the shape closes.
 */
function ridge(chance: Chance, top: number, bottom: number) {
  const peaks = Array.from({ length: 9 }, (_, at) => `L${at * 94} ${top + (at % 2 ? 0 : 60) + chance.between(-26, 26)}`)
  return `M0 ${bottom}${peaks.join('')}V${bottom}z`
}

/**
 * Drawn right after the sky, so that the sun, hills and vehicle painted later cover the dots.
 * Height limits how far down they reach.
 */
export const sparks = (chance: Chance, height: number) =>
  Array.from(
    { length: 26 },
    () =>
      `<circle cx="${chance.between(0, 750)}" cy="${chance.between(0, height)}" r="${chance.between(1, 4)}" fill="#fff" fill-opacity=".4"/>`,
  ).join('')

/**
 * Takes the height first and returns a drawing, so two formats share one design. Sun, ridge and
 * vehicle are placed from the lower edge and the words from the upper one. A title keeps size 62
 * up to six characters and then shrinks to fit: eight give 47.5. An empty title divides by zero,
 * but the minimum still yields 62.
 */
const cover =
  (height: number) =>
  ({ sky, glow, ground, accent }: Palette, [title = '', subtitle]: string[], chance: Chance) =>
    svg(
      750,
      height,
      `<defs>${gradient('sky', sky, glow)}</defs><rect width="750" height="${height + 120}" fill="url(#sky)"/>${sparks(chance, 200)}
      <circle cx="570" cy="${height - 150}" r="110" fill="${accent}"/><path d="${ridge(chance, height - 110, height)}" fill="${ground}"/>
      <g transform="translate(380 ${height - 230}) scale(.62)">${drawVehicle(chance)}</g>
      ${text(42, 128, Math.min(62, 380 / title.length), '#fff', title, 'font-weight="800"')}${text(44, 180, 27, '#fff', subtitle, '')}`,
    )

/**
 * Keys are the kinds named in a picture's address, and the words of each are positional. Elements
 * are painted in the order written, so backgrounds come first; the poster's title is drawn twice,
 * a translucent copy beneath as its shadow. Poster titles shrink from six characters on, and the
 * pill is left out when it has no words. A sheet grows by 62 for each line: three lines make it
 * 356 high.
 */
const drawings: Record<string, (palette: Palette, words: string[], chance: Chance) => string> = {
  // Title, subtitle, a line in a pill
  poster: ({ sky, glow, ground, accent }, [title = '', subtitle, pill], chance) =>
    svg(
      750,
      860,
      `<defs>${gradient('sky', sky, glow)}${gradient('land', `${ground}cc`, ground)}</defs>
      <rect width="750" height="700" fill="url(#sky)"/>${sparks(chance, 420)}
      <circle cx="375" cy="590" r="190" fill="#fff" fill-opacity=".18"/><circle cx="375" cy="590" r="136" fill="${accent}"/>
      <path d="${ridge(chance, 520, 700)}" fill="${sky}" fill-opacity=".7"/><path d="${ridge(chance, 590, 700)}" fill="url(#land)"/>
      <rect y="698" width="750" height="162" fill="${ground}"/><ellipse cx="375" cy="786" rx="300" ry="34" fill="${glow}" fill-opacity=".22"/>
      <g transform="translate(75 468)">${drawVehicle(chance)}</g>
      <g transform="skewX(-7)">${text(406, 212, Math.min(112, 640 / title.length), `${ground}66`, title, bold)}${text(400, 204, Math.min(112, 640 / title.length), '#fff', title, bold)}</g>
      ${text(375, 280, 36, '#fff', subtitle, 'text-anchor="middle" letter-spacing="4"')}
      ${pill ? `<rect x="185" y="316" width="380" height="56" rx="28" fill="${ground}" fill-opacity=".6"/>${text(375, 354, 27, accent, pill)}` : ''}`,
    ),
  // Title, subtitle
  cover: cover(340),
  slide: cover(400),
  // The title of a section, without a background
  heading: ({ accent }, [title = '']) =>
    svg(
      750,
      130,
      `${text(375, 88, 44, accent, title, `${bold} letter-spacing="4"`)}${[-1, 1]
        .map(
          side =>
            `<path transform="translate(${375 + side * (title.length * 24 + 28)} 72) scale(${side} 1)" fill="${accent}" d="M8-12h12L12 12H0zM28-12h8L28 12h-8zM44-2h90v3H43z"/>`,
        )
        .join('')}`,
    ),
  // A title and its lines on a card
  sheet: ({ card, accent }, [title, ...lines]) =>
    svg(
      750,
      170 + lines.length * 62,
      `<rect x="30" y="16" width="690" height="${138 + lines.length * 62}" rx="24" fill="${card}"/>${text(375, 88, 36, accent, title, bold)}
      ${lines.map((line, at) => `<circle cx="88" cy="${146 + at * 62}" r="18" fill="${accent}"/>${text(88, 155 + at * 62, 24, card, String(at + 1), bold)}${text(124, 156 + at * 62, 28, '#fff', line, '')}`).join('')}`,
    ),
  // Rank, name
  prize: ({ card, sky, accent }, [rank, name]) =>
    svg(
      360,
      400,
      `<rect x="8" y="8" width="344" height="384" rx="26" fill="${card}"/><circle cx="180" cy="146" r="104" fill="${sky}" fill-opacity=".55"/>
      <path fill="${accent}" d="M108 112h144v34H108zM118 152h124v66H118z"/><path fill="${sky}" d="M168 112h24v106h-24z"/>
      <path fill="none" stroke="${accent}" stroke-width="11" d="M180 110c-50 0-58-44-26-40 16 2 26 40 26 40s10-38 26-40c32-4 24 40-26 40z"/>
      ${text(180, 304, 40, accent, rank, bold)}${text(180, 358, 34, '#fff', name)}`,
    ),
  // As wide as the poster and the sheet, so they line up when stacked. The corner radius is half
  // the height, which rounds the ends fully.
  button: ({ ground, accent }, [label]) =>
    svg(
      750,
      150,
      `<rect x="90" y="27" width="570" height="96" rx="48" fill="${accent}"/>${text(375, 88, 36, ground, label, bold)}`,
    ),
  // Two short lines in a circle. Its radius of 64 plus half the stroke reaches 67, which stays
  // within the 70 available.
  badge: ({ ground, accent }, [first, second]) =>
    svg(
      140,
      140,
      `<circle cx="70" cy="70" r="64" fill="${accent}" stroke="#fff" stroke-width="6"/>${text(70, 64, 32, ground, first, bold)}${text(70, 102, 32, ground, second, bold)}`,
    ),
  // "left" or "right"
  arrow: ({ ground, accent }, [side]) =>
    svg(
      60,
      60,
      `<circle cx="30" cy="30" r="28" fill="${ground}" fill-opacity=".7"/><path d="${side === 'left' ? 'M35 18L23 30l12 12' : 'M25 18l12 12-12 12'}" fill="none" stroke="${accent}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
    ),
}

/** The pictures that a campaign consists of: "campaign/poster/night/title/subtitle". */
export function campaignPicture(chance: Chance, [kind, palette, ...words]: string[]) {
  // Searches the palettes' own entries by name, skips the name in the pair found and keeps its
  // colours. An unknown or missing palette falls back to night.
  const [, colours = palettes.night] = Object.entries(palettes).find(([name]) => name === palette) ?? []
  // A kind without a drawing becomes a cover, which can do without any words.
  return (drawings[kind] ?? drawings.cover)(colours, words, chance)
}
