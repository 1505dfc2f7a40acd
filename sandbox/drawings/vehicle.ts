/*
 * Draws side views of two-wheelers as SVG text. Each body in the table is a function that stacks
 * wheels, shared parts and its own outlines in a main colour and a darker shade. drawVehicle
 * returns bare markup without an svg element, so that scenes and banners can place and scale it,
 * while vehiclePicture puts it in a studio of its own. All bodies use the same coordinates, with
 * the wheels resting on one ground line.
 */
import { Chance } from './chance.ts'
import { gradient, svg } from './svg.ts'

const dark = '#24272f'
const steel = '#8d95a3'
const light = '#c9ced8'

const line = (path: string, width: number, colour: string) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
const shape = (path: string, colour: string, rest = '') => `<path d="${path}" fill="${colour}" ${rest}/>`

/**
 * The y on which tyres rest. Wheel centres follow from it, but the bodies hold finished numbers,
 * such as the fork that ends at 260 for a radius of 62. Changing this value alone would pull
 * wheels and frames apart.
 */
const ground = 322

/**
 * The radius is the outer one, and tyre is the thickness of the rubber within it.
 */
function wheel(x: number, radius: number, tyre: number, spokes: number) {
  const y = ground - radius
  // A point at some distance from the centre, as text for a path. One decimal keeps the markup
  // short.
  const hub = (angle: number, length: number) =>
    `${(x + Math.cos(angle) * length).toFixed(1)} ${(y + Math.sin(angle) * length).toFixed(1)}`
  const rim = radius - tyre
  const bars = Array.from({ length: spokes }, (_, index) => {
    // The spokes are spread evenly round the circle. The extra 0.3 radians, about 17 degrees,
    // turns the whole set so that the first one isn't level.
    const angle = (index / spokes) * 2 * Math.PI + 0.3
    return `M${hub(angle, 8)}L${hub(angle, rim)}`
  }).join('')
  // A stroke spreads to both sides of its circle, so the ring is drawn half a tyre inside the
  // radius: 62 and 20 give a circle of 52 that covers 42 to 62. More than 10 spokes are drawn as
  // thin wires, fewer as thick bars. They start 8 from the centre, under the cap of 9 that is
  // drawn last.
  return `<circle cx="${x}" cy="${y}" r="${radius - tyre / 2}" fill="none" stroke="${dark}" stroke-width="${tyre}"/>
    <circle cx="${x}" cy="${y}" r="${rim}" fill="#fff" fill-opacity=".25" stroke="${steel}" stroke-width="4"/>
    ${line(bars, spokes > 10 ? 1.5 : 6, steel)}
    <circle cx="${x}" cy="${y}" r="${rim * 0.5}" fill="none" stroke="${light}" stroke-width="4"/>
    <circle cx="${x}" cy="${y}" r="9" fill="${dark}"/>`
}

/**
 * Fixed markup, as its colours don't depend on the paint. The sport and scooter bodies leave it
 * out, since their panels fill that space.
 */
const engine = `
  ${shape('M258 214h92l14 26-12 44h-92l-14-28z', dark)}
  ${line('M268 228h72M266 238h78M266 248h78', 3, '#4b505c')}
  <circle cx="290" cy="266" r="16" fill="${steel}"/><circle cx="332" cy="264" r="12" fill="#4b505c"/>`

const exhaust = `${line('M344 240c20 22 4 48-24 48h-80', 9, steel)}${line('M240 288l-72-14', 17, light)}`
/**
 * Separate from the handlebar because the tourer has a bar of its own but shares this mirror.
 */
const mirror = line('M372 118l-8-22h-14', 5, dark)
const bars = `${line('M392 152l-14-32-26-4', 7, dark)}${mirror}`
const lamp = `<ellipse cx="409" cy="158" rx="14" ry="17" fill="${dark}"/><ellipse cx="414" cy="158" rx="9" ry="13" fill="#fff3cf"/>`
const rearLamp = (x: number, y: number) => `<rect x="${x}" y="${y}" width="13" height="8" rx="3" fill="#e5332c"/>`

/** Side views, the front at the right, each in the colour of its body. */
const bodies: Record<string, (colour: string, shade: string) => string> = {
  // The order is from back to front: wheels, fork and engine, then the frame in the darker shade,
  // then tank and seat. The coloured line at the end is the front mudguard, which has to lie over
  // the wheel.
  roadster: (colour, shade) => `
    ${wheel(166, 62, 20, 5)}${wheel(444, 62, 18, 5)}
    ${line('M166 260l104-8', 12, steel)}${line('M444 260L392 138', 11, light)}${exhaust}${engine}
    ${line('M386 172l-44 62M386 172L262 196l-6 40', 10, shade)}
    ${shape('M272 186c6-34 34-46 70-46 30 0 48 10 52 26-10 22-44 30-70 30z', colour)}
    ${shape('M296 176c14-12 48-16 84-8-16 12-50 18-76 18z', '#fff', 'fill-opacity=".22"')}
    ${shape('M178 168c34 4 60-2 98 14l-4 16c-36 6-68-2-90-16z', dark)}
    ${shape('M148 150l52 16-4 18-34-14z', colour)}${rearLamp(140, 150)}
    ${bars}${lamp}${line('M402 206c30-18 66-10 84 14', 7, colour)}`,
  // The large panel comes after the exhaust and hides the start of the pipe.
  sport: (colour, shade) => `
    ${wheel(166, 62, 21, 5)}${wheel(440, 62, 19, 5)}
    ${line('M166 260l104-6', 13, steel)}${line('M440 260L396 152', 11, light)}${exhaust}
    ${shape('M250 212l60-30 92-26 22 30-22 62-40 40h-86z', colour)}
    ${shape('M262 232l112-14-18 40-30 26h-60z', shade)}
    ${line('M300 250l56-8M304 264l40-6', 4, 'rgba(255,255,255,.35)')}
    ${shape('M268 178c10-32 40-40 72-40 26 0 40 10 44 24-14 18-44 28-70 30z', colour)}
    ${shape('M366 148l34-34c14 2 24 14 32 40l-26 14z', '#5b6472', 'fill-opacity=".7"')}
    ${shape('M392 150c22-2 38 6 48 24l-30 14-24-8z', colour)}${shape('M412 164l24 8-20 6z', '#fff3cf')}
    ${shape('M196 158c30 0 52 8 76 24l-6 14c-34 2-58-8-76-22z', dark)}
    ${shape('M130 132l84 22-8 24-52-22z', colour)}${rearLamp(126, 134)}${line('M374 150l-16-12', 7, dark)}`,
  // The rear wheel with 9 spokes gets thick bars and the front one with 24 gets wires, so the two
  // look different on purpose of the limit in wheel.
  cruiser: (colour, shade) => `
    ${wheel(150, 58, 24, 9)}${wheel(470, 62, 16, 24)}
    ${line('M150 264l110 6', 12, steel)}${line('M470 260L384 128', 11, light)}
    ${line('M330 262c0 30-40 34-92 34H96', 15, light)}${engine}
    ${shape('M258 216l26-26 24 22zM312 212l24-24 26 28z', steel)}
    ${line('M384 152L270 200l-40 60', 10, shade)}
    ${shape('M282 190c12-32 40-40 68-38 24 2 34 12 36 22-18 18-60 26-104 16z', colour)}
    ${shape('M300 176c18-12 44-14 70-8-14 10-44 14-70 8z', '#fff', 'fill-opacity=".25"')}
    ${shape('M176 194c12-10 30-10 44 4 22 6 44-2 66-4l-2 20c-40 10-84 8-108-20z', dark)}
    ${shape('M84 252c6-42 40-62 74-56 30 4 48 22 56 46l-18 4c-10-22-28-30-48-28-22 2-36 14-46 36z', colour)}${rearLamp(84, 222)}
    ${line('M384 130l-12-44-44 8', 8, dark)}${line('M364 88l2-20h-16', 5, dark)}
    <circle cx="404" cy="146" r="18" fill="${steel}"/><circle cx="409" cy="146" r="13" fill="#fff3cf"/>
    ${line('M420 218c30-26 74-22 98 8', 8, colour)}`,
  // Wheels of radius 44 have their centres at 278, which is where the fork starts. A new radius
  // here needs a new fork end as well.
  scooter: (colour, shade) => `
    ${wheel(176, 44, 17, 5)}${wheel(430, 44, 16, 5)}
    ${line('M430 278l-34-120', 11, light)}${shape('M150 268h96l20-20-10-30-90 4z', dark)}${line('M236 276l-76 4', 15, light)}
    ${shape('M132 214c20-30 66-40 128-38l20 40 26 48h78l14 22-10 8H280c-22-2-26-22-38-42-40-8-78-6-104 4-8-16-10-28-6-42z', colour)}
    ${shape('M150 222c24-14 58-20 92-16l10 24c-36-6-70-4-100 8z', shade)}
    ${shape('M146 176c34-16 80-18 124-6 8 4 6 14-4 16-40 2-80 4-122 8z', dark)}
    ${shape('M372 150c18-14 34-12 44-2l24 74c-6 24-24 46-46 58l-20-12c14-34 12-78-2-118z', colour)}
    ${shape('M392 168c12-6 20-4 26 2l14 48c-6 12-14 20-22 26z', '#fff', 'fill-opacity=".2"')}
    ${shape('M378 118l26-52c14 10 20 40 18 74z', '#5b6472', 'fill-opacity=".45"')}
    ${line('M396 152l-10-30-26-2', 8, dark)}${line('M378 120l-4-22h-14', 5, dark)}
    ${shape('M412 170l20 8 4 18-18-6z', '#fff3cf')}${rearLamp(126, 206)}${shape('M392 252c14-26 58-26 74 4l-14 4c-16-14-36-14-50 0z', colour)}`,
  // The two wheels differ in size, so their centres lie at 258 and 252, and the lines to them
  // start at those heights.
  enduro: (colour, shade) => `
    ${wheel(160, 64, 17, 24)}${wheel(456, 70, 15, 24)}
    ${line('M160 258l112-18', 10, steel)}${line('M456 252L392 108', 10, light)}${line('M402 138l40 84', 15, colour)}
    ${engine}${line('M340 236c18 26-4 40-40 32L214 214l-60-22', 10, light)}
    ${line('M388 144L268 206l-6 40M388 144l-40 92', 9, shade)}
    ${shape('M300 186l46-42 44 4 8 36-36 46-24-30z', colour)}${shape('M332 182l40-18 12 16-26 30z', '#fff', 'fill-opacity=".28"')}
    ${shape('M146 146c60 0 128 0 202-8l4 14c-60 20-140 22-202 8z', dark)}
    ${shape('M108 136l104 22 6 20-44-8z', colour)}
    ${line('M392 112l-26-14-18 2', 7, dark)}${shape('M394 118l28 4 6 44-26-4z', colour)}<circle cx="416" cy="144" r="8" fill="#fff3cf"/>
    ${shape('M404 170c40-8 84-2 118 24-40-12-78-14-112-8z', colour)}`,
  // The steel case reaches down to 226 while the rear wheel begins at 198, so it must come after
  // the wheel. The rear lamp sits on the case and follows it.
  tourer: (colour, shade) => `
    ${wheel(162, 62, 20, 24)}${wheel(452, 67, 18, 24)}
    ${line('M162 260l108-12', 12, steel)}${line('M452 255L394 130', 11, light)}${exhaust}${engine}
    ${line('M388 164l-44 70M388 164L264 196l-6 40', 10, shade)}
    ${shape('M264 188c8-40 40-58 84-54l56 8 26 36-42 22-38 34-24-34z', colour)}
    ${shape('M330 170l62-10 14 14-34 24z', shade)}
    ${shape('M178 168c30-6 60-2 92 14l-4 14c-34 6-66 0-88-14z', dark)}
    ${shape('M400 160c36-2 64 8 88 28-32-6-58-8-84-10z', colour)}
    ${shape('M382 134l22-62c16 6 26 34 26 70z', '#5b6472', 'fill-opacity=".45"')}${shape('M416 152l22 6-6 14-18-4z', '#fff3cf')}
    ${line('M388 134l-20-18-20 2', 7, dark)}${mirror}
    ${shape('M112 160h76a8 8 0 018 8v50a8 8 0 01-8 8h-66a10 10 0 01-10-10z', steel)}${line('M126 174h56M126 212h56', 4, light)}${rearLamp(104, 196)}`,
}

/**
 * The tuple type lets drawVehicle spread a pair straight into the two parameters of a body.
 */
const paints: [colour: string, shade: string][] = [
  ['#d9302a', '#9c1f1b'],
  ['#1f5fbf', '#123c7d'],
  ['#e88a12', '#a65d05'],
  ['#2f7d54', '#1c5035'],
  ['#3a3f4b', '#17191f'],
  ['#dde2ea', '#aab2c0'],
  ['#7a8794', '#4d5763'],
  ['#0f9aa8', '#086570'],
  ['#f2c218', '#b08803'],
  ['#7b2f4e', '#4f1a30'],
]
const studios = [
  ['#f7f8fa', '#e4e8ee'],
  ['#f8f6f2', '#ebe5da'],
  ['#f2f6f8', '#d9e4ea'],
  ['#f6f4f8', '#e4dfeb'],
  ['#f4f7f3', '#dfe8dc'],
]

/** A vehicle alone, to stand in another picture. */
export const drawVehicle = (chance: Chance, body = chance.pick(Object.keys(bodies))) =>
  bodies[body](...chance.pick(paints))

/** The side view of a model in a studio. All pictures of a model have one shape; a model may be named after the shape itself. */
export function vehiclePicture(chance: Chance, model: string) {
  // The shape comes from a Chance made from the model alone, so it stays the same whatever text
  // the outer chance was made from. That one decides just the studio and the paint.
  const body = model in bodies ? model : new Chance(`model ${model}`).pick(Object.keys(bodies))
  const [top, bottom] = chance.pick(studios)
  // The scale and shift bring the ground line to 322 × 1.14 − 40, about 327, a little below the
  // floor edge at 300. The shadow's middle lands at 306 × 1.14 − 48, about 301, close to the
  // centre of the 600. The shadow is drawn first so that the tyres stand on it.
  return svg(
    600,
    400,
    `<defs>${gradient('wall', top, bottom)}</defs>
    <rect width="600" height="400" fill="url(#wall)"/>
    <path d="M0 300h600v100H0z" fill="#fff" fill-opacity=".5"/>
    <g transform="translate(-48 -40) scale(1.14)">
      <ellipse cx="306" cy="${ground}" rx="226" ry="13" fill="#1f2329" fill-opacity=".16"/>
      ${drawVehicle(chance, body)}
    </g>`,
  )
}
