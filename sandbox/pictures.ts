/*
 * Turns the address of a picture into an SVG drawing, so no image files are needed for it.
 * `drawPicture` strips the address down to a name and looks it up from the most specific source to
 * the most general: brand pictures, single known pictures, the drawing function for the first part
 * of the address, and finally a scene. `cut` then fits the result to the size asked for. The
 * single pictures are drawn when the module loads, the others on request.
 */
import { brandPictures } from './brand-pictures.ts'
import { campaignPicture } from './drawings/campaign.ts'
import { Chance } from './drawings/chance.ts'
import { goodsPicture } from './drawings/goods.ts'
import { badgePictures, bannerPicture, brandPicture, codePicture } from './drawings/marks.ts'
import { authorizationLetter, paperPictures } from './drawings/papers.ts'
import { portraitPicture } from './drawings/portrait.ts'
import { scenePicture } from './drawings/scene.ts'
import { svg } from './drawings/svg.ts'
import { toolPictures } from './drawings/tools.ts'
import { drawVehicle, vehiclePicture } from './drawings/vehicle.ts'

const standIn = (drawing: string) =>
  svg(200, 200, `<rect width="200" height="200" fill="#eceef2"/><g fill="#b9c0cb">${drawing}</g>`)

const sign = (path: string) =>
  svg(
    200,
    200,
    `<path d="${path}" fill="none" stroke="#4e5562" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

/** Single pictures that pages know by their address. */
const known: Record<string, string> = {
  ...paperPictures,
  ...badgePictures,
  contact: codePicture(new Chance('contact')),
  ...toolPictures,
  'common/morentouxiang': standIn('<circle cx="100" cy="78" r="36"/><path d="M28 200c2-50 34-74 72-74s70 24 72 74z"/>'),
  'common/vehicle': standIn(
    '<path fill="none" stroke="#b9c0cb" stroke-width="10" stroke-linejoin="round" d="M52 122l34-34h50l26 34M70 82h24M148 122l-20-52h-16"/><circle cx="52" cy="122" r="20"/><circle cx="150" cy="122" r="20"/>',
  ),
  information: standIn('<path d="M40 150l40-52 28 32 18-18 34 38z"/><circle cx="136" cy="72" r="12"/>'),
  'common/end-mark': svg(
    300,
    40,
    '<path stroke="#d6dae2" stroke-width="2" d="M20 20h88M192 20h88"/><text x="150" y="27" font-size="20" text-anchor="middle" fill="#9aa1ad" font-family="sans-serif">END</text>',
  ),
  '2019/5/fadongji': sign('M50 70h30V50h40v20h20l12 16h20v56h-20l-14 18H64l-14-18H30V92h20zM76 40h48M100 40v10'),
  '2019/5/dongli': sign(
    'M62 130a30 30 0 110-60 30 30 0 010 60zM146 118a18 18 0 110-36 18 18 0 010 36zM62 70l84 12M62 130l84-12M62 106v-12M146 104v-8',
  ),
  '2019/5/chelun': sign(
    'M100 170a70 70 0 110-140 70 70 0 010 140zM100 138a38 38 0 110-76 38 38 0 010 76zM100 108a8 8 0 110-16 8 8 0 010 16zM100 62v30M134 120l-26-14M66 120l26-14',
  ),
  'assets/switchover': sign('M40 74h116l-28-28M160 126H44l28 28'),
  'assets/common/qsy_no_drafts': svg(
    600,
    450,
    `<circle cx="300" cy="225" r="190" fill="#eef1f6"/>${drawVehicle(new Chance('lost'), 'tourer')}`,
  ),
}
// A second address for the same drawing. It is added afterwards because the table cannot refer to
// itself while it is being built.
known['2020/03/used-img-default'] = known['common/vehicle']

/** The first part of an address says what the picture shows, the rest which one it is. */
const kinds: Record<string, (chance: Chance, which: string[]) => string> = {
  // "vehicle/12/3": the third picture of model 12. "vehicle/scooter/3": a scooter.
  vehicle: (chance, [model]) => vehiclePicture(chance, model),
  avatar: portraitPicture,
  brand: brandPicture,
  forum: brandPicture,
  goods: goodsPicture,
  // "banner/title/smaller words"
  banner: (chance, [title, words]) => bannerPicture(chance, title, words),
  campaign: campaignPicture,
  code: codePicture,
  letter: authorizationLetter,
  // Body types of the brand pages: "2020/07/body-2"
  2020: (chance, [, body]) =>
    vehiclePicture(
      chance,
      [
        'roadster',
        'roadster',
        'scooter',
        'scooter',
        'scooter',
        'roadster',
        'sport',
        'tourer',
        'enduro',
        'cruiser',
        'roadster',
        'tourer',
        'tourer',
      ][Number(body.replace('body-', ''))],
    ),
}

/** Articles ask for their pictures by size: "?_1242_828". */
function cut(drawing: string, query = '') {
  // The query is expected without its question mark. `_1242_828` gives width 1242 and height 828;
  // anything else leaves `height` undefined and the drawing as it is. Only the first width and
  // height are replaced, and `slice` fills the new frame by cropping instead of distorting.
  const [, width, height] = /^_(\d+)_(\d+)/.exec(query) ?? []
  return height
    ? drawing.replace(
        / width="\d+" height="\d+"/,
        ` width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice"`,
      )
    : drawing
}

/** Pictures of the web site's own host, drawn by code from their address. File types make no difference. */
export function drawPicture(path: string, query?: string) {
  const file = path.replace('/static/img/', '')
  // Removes any run of endings at the end, in whatever order: size, density, style and file type.
  // `goods/5_750.jpg!small` and `goods/5.png` both become `goods/5`, so they get the same `Chance`
  // seed.
  const name = file.replace(/(_\d+|@\d+x?|!\w+|\.\w+)+$/, '')
  // `avatar/1002` gives the kind `avatar` and the list `['1002']`; a name without a slash gives an
  // empty list.
  const [kind, ...which] = name.split('/')
  // Brand pictures are looked up with the file ending still on, the known ones without it. A kind
  // missing from the table, such as `article`, falls through to `scenePicture`.
  return cut(brandPictures[file] ?? known[name] ?? (kinds[kind] ?? scenePicture)(new Chance(name), which), query)
}
