import { brandPictures } from './brand-pictures.ts'
import { Chance } from './drawings/chance.ts'
import { goodsPicture } from './drawings/goods.ts'
import { badgePicture, bannerPicture, brandPicture, codePicture } from './drawings/marks.ts'
import { portraitPicture } from './drawings/portrait.ts'
import { scenePicture } from './drawings/scene.ts'
import { svg } from './drawings/svg.ts'
import { drawVehicle, vehiclePicture } from './drawings/vehicle.ts'

const standIn = (drawing: string) => svg(200, 200, `<rect width="200" height="200" fill="#eceef2"/><g fill="#b9c0cb">${drawing}</g>`)

/** Single pictures that pages know by their address. */
const known: Record<string, string> = {
  'common/morentouxiang': standIn('<circle cx="100" cy="78" r="36"/><path d="M28 200c2-50 34-74 72-74s70 24 72 74z"/>'),
  'common/vehicle': standIn('<path fill="none" stroke="#b9c0cb" stroke-width="10" stroke-linejoin="round" d="M52 122l34-34h50l26 34M70 82h24M148 122l-20-52h-16"/><circle cx="52" cy="122" r="20"/><circle cx="150" cy="122" r="20"/>'),
  information: standIn('<path d="M40 150l40-52 28 32 18-18 34 38z"/><circle cx="136" cy="72" r="12"/>'),
  'common/end-mark': svg(300, 40, '<path stroke="#d6dae2" stroke-width="2" d="M20 20h88M192 20h88"/><text x="150" y="27" font-size="20" text-anchor="middle" fill="#9aa1ad" font-family="sans-serif">END</text>'),
  'assets/common/qsy_no_drafts': svg(600, 450, `<circle cx="300" cy="225" r="190" fill="#eef1f6"/>${drawVehicle(new Chance('lost'), 'tourer')}`),
}

/** The first part of an address says what the picture shows, the rest which one it is. */
const kinds: Record<string, (chance: Chance, which: string[]) => string> = {
  // "vehicle/12/3": the third picture of model 12. "vehicle/scooter/3": a scooter.
  vehicle: (chance, [model]) => vehiclePicture(chance, model),
  avatar: portraitPicture,
  brand: brandPicture,
  forum: brandPicture,
  goods: goodsPicture,
  certify: (_, [name]) => badgePicture(name),
  // "banner/title/smaller words"
  banner: (chance, [title, words]) => bannerPicture(chance, title, words),
  code: codePicture,
  // Body types of the brand pages: "2020/07/body-2"
  2020: (chance, [, body]) =>
    vehiclePicture(chance, ['roadster', 'roadster', 'scooter', 'scooter', 'scooter', 'roadster', 'sport', 'tourer', 'enduro', 'cruiser', 'roadster', 'tourer', 'tourer'][Number(body.replace('body-', ''))]),
}

/** Articles ask for their pictures by size: "?_1242_828". */
function cut(drawing: string, query = '') {
  const [, width, height] = /^_(\d+)_(\d+)/.exec(query) ?? []
  return height ? drawing.replace(/ width="\d+" height="\d+"/, ` width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice"`) : drawing
}

/** Pictures of the web site's own host, drawn by code from their address. File types make no difference. */
export function drawPicture(path: string, query?: string) {
  const file = path.replace('/static/img/', '')
  const name = file.replace(/(_\d+|@\d+x?|!\w+|\.\w+)+$/, '')
  const [kind, ...which] = name.split('/')
  return cut(brandPictures[file] ?? known[name] ?? (kinds[kind] ?? scenePicture)(new Chance(name), which), query)
}
