/*
 * Paints a landscape of 750 by 500 as SVG text, from the sky down to what lies in front. One entry
 * of lights sets the colours of sky, sun, hills and ground together, so they suit each other. The
 * shapes and places come from the Chance passed in, which ridge, tree and drawVehicle all move on
 * as they are called.
 */
import type { Chance } from './chance.ts'
import { gradient, svg } from './svg.ts'
import { drawVehicle } from './vehicle.ts'

const width = 750
const height = 500

/** Sky from top to horizon, the light in it, then the hills from far to near. */
const lights = [
  { sky: ['#6fb3e8', '#dff1fb'], sun: '#fff7d6', hills: ['#a9cbe0', '#7fb08f', '#4f8a5b'], ground: '#3d7048' },
  { sky: ['#2f4f8a', '#f7b27a'], sun: '#ffe2a8', hills: ['#b98a93', '#7d5f78', '#4b4160'], ground: '#33304a' },
  { sky: ['#f2a46f', '#fde6c4'], sun: '#fffbe8', hills: ['#e0b08c', '#b5805c', '#7d5a42'], ground: '#5f4634' },
  { sky: ['#8fb8c9', '#eef3f2'], sun: '#ffffff', hills: ['#c3d3d8', '#93aeb3', '#5d7f86'], ground: '#446268' },
  { sky: ['#141d3a', '#41578f'], sun: '#f4f1dc', hills: ['#2f4070', '#233158', '#18223f'], ground: '#111930' },
]

/** A ridge from the left edge to the right one, filled down to the ground. */
function ridge(chance: Chance, top: number, rise: number, colour: string) {
  const steps = chance.between(4, 7)
  // One point more than there are steps, so that the ridge touches both edges: 5 steps give x 0,
  // 150, 300, 450, 600 and 750. A smaller y is higher, so top is the lowest the crest can be.
  const points = Array.from({ length: steps + 1 }, (_, index) => [
    (index * width) / steps,
    top - chance.between(0, rise),
  ])
  const path = points.slice(1).map(([x, y], index) => {
    // slice(1) shifts the positions by one, so the same index in points is the point before.
    const [lastX, lastY] = points[index]
    // Both control points lie halfway across, each at the height of its own end, so the curve is
    // level at every point and joins without a kink. From 0,200 to 150,260 it is C75 200 75 260
    // 150 260.
    const middle = (lastX + x) / 2
    return `C${middle} ${lastY} ${middle} ${y} ${x} ${y}`
  })
  return `<path fill="${colour}" d="M0 ${points[0][1]}${path.join('')}V${height}H0z"/>`
}

function tree(chance: Chance, colour: string) {
  // Trees stand near the left or right edge, which keeps the middle open for the road.
  const [x, y, size] = [
    chance.next() < 0.5 ? chance.between(10, 190) : chance.between(560, 740),
    chance.between(340, 420),
    chance.between(34, 72),
  ]
  return `<path fill="${colour}" d="M${x} ${y - size * 1.5}l${size * 0.38} ${size * 1.5}h${-size * 0.76}z"/><path stroke="${colour}" stroke-width="5" d="M${x} ${y}v12"/>`
}

const road = (light: string) => `
  <path fill="#59606e" d="M372 330c-30 26 70 44 10 78-50 28-190 52-262 92h380c60-40 84-66 78-92-8-36-150-46-176-78z"/>
  <path fill="none" stroke="${light}" stroke-width="5" stroke-dasharray="22 18" d="M386 332c-12 28 104 42 74 78-26 32-110 56-164 90"/>`

const lake = (sky: string) => `
  <path fill="${sky}" d="M0 372c160-26 560-24 750 4v124H0z"/>
  <path stroke="#fff" stroke-opacity=".45" stroke-width="4" stroke-linecap="round" d="M120 410h90M310 430h150M540 408h70M200 462h120M470 470h110"/>`

/** Where riders go: hills in some light, with a road or a lake before them, and now and then a vehicle. */
export function scenePicture(chance: Chance) {
  const { sky, sun, hills, ground } = chance.pick(lights)
  // Made even when it isn't shown, so the same count of numbers is used before the choice below.
  // The wheels touch down at 292 + 322 × .58, about 479, just above the lower edge.
  const vehicle = `<g transform="translate(${chance.between(20, 330)} 292) scale(.58)">${drawVehicle(chance)}</g>`
  const near = chance.pick([lake(sky[0]), road('#f1f3f7'), road('#f1f3f7') + vehicle])
  // The sun comes before the hills so that a ridge can hide part of it. Tops of 270, 315 and 360
  // with rises of 130, 100 and 70 make nearer ridges lower and flatter.
  return svg(
    width,
    height,
    `<defs>${gradient('sky', sky[0], sky[1])}</defs>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    <circle cx="${chance.between(120, 630)}" cy="${chance.between(70, 170)}" r="${chance.between(24, 44)}" fill="${sun}"/>
    ${hills.map((colour, index) => ridge(chance, 270 + index * 45, 130 - index * 30, colour)).join('')}
    <path fill="${ground}" d="M0 392c200-30 540-34 750 0v108H0z"/>
    ${tree(chance, ground)}${tree(chance, ground)}${tree(chance, ground)}${near}`,
  )
}
