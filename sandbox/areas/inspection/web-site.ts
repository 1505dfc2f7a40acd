/*
 * Serves the web pages and pictures that the inspection service links to: contract texts, the
 * report and drawings made as SVG. Texts share one page frame, and the drawings are put together
 * from labels, tiles and vehicles. Pictures under the inspection path are chosen by the first part
 * of their name, and the second part varies the drawing. Nothing is stored: pages and pictures are
 * built when asked for.
 */
import { html, send, type Area } from '../../call.ts'
import { Chance } from '../../drawings/chance.ts'
import { gradient, svg } from '../../drawings/svg.ts'
import { drawVehicle } from '../../drawings/vehicle.ts'

const blue = '#546cf3'

/**
 * The title is used twice, for the window and as the heading. The body is inserted as HTML, so
 * callers pass markup.
 */
const page = (title: string, body: string) =>
  html(`<!doctype html>
<html lang="zh-CN">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 20px; color: #1f2329; font: 15px/1.8 -apple-system, 'PingFang SC', 'Noto Sans CJK SC', sans-serif }
  h1 { font-size: 20px; text-align: center }
  ol { padding-left: 20px }
  dl { display: grid; grid-template-columns: 1fr auto; grid-gap: 12px; padding: 16px; border-radius: 10px; background: #f5f6f8 }
  dd { color: #18834a }
</style>
<h1>${title}</h1>
${body}`)

/**
 * HTML lets a list item go without its end tag, so one opening tag and the joined ones between the
 * points are enough.
 */
const terms = (title: string, points: string[]) => page(title, `<ol><li>${points.join('<li>')}</ol>`)

/**
 * Used by both the report and the picture of inspected items, so the two keep naming the same
 * parts.
 */
const checks = ['车架主体', '前后悬挂', '发动机', '制动系统', '电气线路', '外观覆盖件']

/**
 * The number is read in the browser because the part of an address after # is not sent to the
 * server. With #/?t=1&n=R1005 the page shows R1005; without t the whole body gives way to the
 * message. The script must come after the element it fills.
 */
const report = `<p>报告编号：<b id="number"></b></p>
<p>检测结论：未发现重大事故、火烧及泡水痕迹，车况良好。</p>
<dl>${checks.map(name => `<dt>${name}<dd>正常`).join('')}</dl>
<script>
  const query = new URLSearchParams(location.hash.split('?')[1])
  if (query.get('t')) document.getElementById('number').textContent = query.get('n')
  else document.body.textContent = '登录已过期，无法查看报告'
</script>`

/**
 * The x is the middle of the words and y their baseline, which is why callers pass the centre of a
 * tile or picture.
 */
const label = (x: number, y: number, size: number, colour: string, words: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${colour}" text-anchor="middle" font-family="sans-serif">${words}</text>`

/** A heading over numbered tiles, three to a row. */
function tiles(title: string, names: string[]) {
  // Each row takes 170 and the heading 120: six names need two rows and a height of 460, three
  // names need 290.
  const height = 120 + Math.ceil(names.length / 3) * 170
  const drawn = names.map((name, index) => {
    // The fourth name, index 3, starts the second row at 30, 280. Tiles 198 wide at steps of 216
    // leave gaps of 18 and a margin of 30 on both sides of the 690.
    const [x, y] = [30 + (index % 3) * 216, 110 + Math.floor(index / 3) * 170]
    return `<rect x="${x}" y="${y}" width="198" height="152" rx="16" fill="#eef1fe"/>
      <circle cx="${x + 99}" cy="${y + 54}" r="28" fill="${blue}"/>
      ${label(x + 99, y + 65, 30, '#fff', String(index + 1))}${label(x + 99, y + 124, 26, '#1f2329', name)}`
  })
  return svg(
    690,
    height,
    `<rect width="690" height="${height}" fill="#fff"/>${label(345, 70, 34, '#1f2329', title)}${drawn.join('')}`,
  )
}

/**
 * The name sky must be the same in the gradient and in the fill that refers to it.
 */
const cover = (chance: Chance) =>
  svg(
    600,
    600,
    `<defs>${gradient('sky', '#c9d3ff', '#eef1fe')}</defs><rect width="600" height="600" fill="url(#sky)"/>
    <g transform="translate(0 80)">${drawVehicle(chance)}</g>
    <path d="M40 130V40h90M470 40h90v90M560 470v90h-90M130 560H40v-90" fill="none" stroke="${blue}" stroke-width="14"/>`,
  )

/**
 * SVG paints in written order, so the vehicle comes last to stand in front of the building.
 */
const workshop = (chance: Chance) =>
  svg(
    750,
    600,
    `<rect width="750" height="600" fill="#27305c"/><path d="M0 470h750v130H0z" fill="#8d96b8"/>
    <path d="M70 230h610v240H70z" fill="#e6eafb"/><path d="M70 130h610v100H70z" fill="${blue}"/>
    ${label(375, 198, 48, '#fff', 'Havrel检测')}<g transform="translate(135 190) scale(.8)">${drawVehicle(chance)}</g>`,
  )

const payLogo = (colour: string, sign: string) =>
  svg(96, 96, `<rect width="96" height="96" rx="22" fill="${colour}"/>${label(48, 67, 52, '#fff', sign)}`)

/**
 * The keys are the kinds that picture paths in catalogue.ts and main-api.ts begin with. A new kind
 * there needs an entry here.
 */
const pictures: Record<string, (which: string) => string> = {
  cover: which => cover(new Chance(which)),
  store: which => workshop(new Chance(which)),
  // A name other than wx gets the second logo.
  pay: which => (which === 'wx' ? payLogo('#18a058', '微') : payLogo('#2f6fd6', '支')),
  // The paths of items and steps have no second part, so these two drawings take no argument.
  items: () => tiles('检测项目', checks),
  steps: () => tiles('服务流程', ['在线预约', '检测师验车', '查看报告']),
}

const picture = (drawing: string) => send(drawing, { type: 'image/svg+xml' })

export const calls: Area = {
  'GET /contract-service.html': () =>
    terms('检测服务合同', [
      '检测方按所选套餐对机器人进行不解体的静态检测，并出具检测报告。',
      '委托方应保证机器人手续齐全，并按预约时间到场。',
      '报告出具之日起30天内，因漏检重大事故造成损失的，检测方赔付差价或按约定回购。',
    ]),
  'GET /accident-identification-standards.html': () =>
    terms('Havrel检测事故认定标准', [
      '车架主体有切割、焊接或变形的，认定为重大事故。',
      '线束或覆盖件有大面积熔化、熏黑痕迹的，认定为火烧。',
      '仅更换或修复外观覆盖件的，不认定为事故。',
    ]),
  'GET /supplementary-agreement.html': () =>
    terms('补充协议', ['检测师出发前取消订单的，全额退款。', '检测师出发后取消订单的，收取订单金额的10%作为手续费。']),
  'GET /rpth5/': () => page('机器人检测报告', report),

  'GET /inspection-bucket/bproc/img2.png': () => picture(tiles('申请流程', ['提交申请', '复检确认', '赔付或回购'])),
  'GET /static/img/inspection/*': ({ params }) => {
    // The path cover/10003.png gives cover and 10003, while items.png gives only a kind and leaves
    // which undefined.
    const [kind, which] = params.rest.replace('.png', '').split('/')
    return picture(pictures[kind](which))
  },
}
