/*
 * Draws the sample pictures for the report and refund pages as SVG and serves each under its image
 * path. Small helpers return pieces of markup, which vehiclePost and chat join into a phone
 * screen; later pieces are painted over earlier ones. All drawings are made once at load.
 */
import { send, type Area } from '../../call.ts'
import { gradient, svg } from '../../drawings/svg.ts'

/**
 * The words enter the markup as they are, so they can't contain < or &. A given look replaces the
 * default colour as a whole.
 */
const text = (x: number, y: number, size: number, words: string, look = 'fill="#1f2329"') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-family="sans-serif" ${look}>${words}</text>`

const box = (x: number, y: number, width: number, height: number, fill: string, radius = 16) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`

/**
 * With this look, x is the middle of the words instead of their left edge.
 */
const centred = (fill: string) => `fill="${fill}" font-weight="700" text-anchor="middle"`
/**
 * The red frame that points out the evidence.
 */
const mark = (y: number, height: number) =>
  `<rect x="10" y="${y}" width="310" height="${height}" rx="10" fill="none" stroke="#d62a23" stroke-width="4"/>`

const screenshot = (title: string, content: string) =>
  svg(330, 440, box(0, 0, 330, 440, '#eceef2', 0) + text(165, 42, 20, title, centred('#1f2329')) + content)

const vehiclePost = (title: string, name: string, line: string) =>
  screenshot(
    title,
    box(20, 66, 290, 200, '#cfe3f7') +
      '<g transform="translate(45 46) scale(1.2)" fill="none" stroke="#4e5562" stroke-width="8" stroke-linejoin="round"><path d="M52 122l34-34h50l14 34M70 82h24M150 122l-20-52h-16"/><circle cx="52" cy="122" r="22"/><circle cx="150" cy="122" r="22"/></g>' +
      text(26, 318, 22, name) +
      text(26, 358, 22, line, 'fill="#d62a23"') +
      mark(284, 94),
  )

/** The buyer and the seller speak in turns; the last line is the evidence. */
function chat(...lines: string[]) {
  const bubbles = lines.map((line, index) => {
    // Each character gets 19 units, the font size, plus 14 of padding on both sides: '在的' makes
    // 66.
    const width = line.length * 19 + 28
    // The buyer's bubbles end at 310 whatever their width, the seller's begin at 20.
    const x = index % 2 ? 20 : 310 - width
    const y = 76 + index * 76
    return box(x, y, width, 50, index % 2 ? '#fff' : '#bfe6c9') + text(x + 14, y + 32, 19, line)
  })
  // Leaves 10 units above and below the last bubble: with four lines it sits at 304 to 354 and the
  // frame runs from 294 to 364.
  return screenshot('与卖家的聊天', bubbles.join('') + mark(lines.length * 76 - 10, 70))
}

/**
 * An empty entry still takes up a line of 66 units and so separates the paragraphs. The ninth line
 * sits at 878, inside the white card that ends at 950.
 */
const notice = [
  '亲爱的车友：',
  '二手车担保交易的退款通道已完成升级。',
  '已取消或退款申请已通过的订单，车款将在',
  '1～3个工作日内原路退回，无需任何操作。',
  '',
  '如果超过3个工作日仍未到账，请点击下方按钮',
  '联系客服，并提供订单号，我们会加急处理。',
  '',
  '平台不会通过短信链接办理退款，谨防诈骗。',
]

const pictures: Record<string, string> = {
  'assets/report/example-listing.png': vehiclePost('车源详情', '个人一手 250cc 准新车', '¥8800'),
  'assets/report/example-original.png': vehiclePost('我的动态', '我的原图和账号', '发布时间更早'),
  'assets/report/example-model.png': chat('车还在吗？', '在的', '是图里这款吗？', '不是，是老款150'),
  'assets/report/example-price.png': chat('车还在吗？', '在的', '8800能提车吗？', '那是首付，全款两万'),
  'assets/report/example-sold.png': chat('你好', '你好', '周末能看车吗？', '这台早就卖掉了'),
  '2023/10/refund-announcement011.jpg': svg(
    750,
    1000,
    gradient('top', '#d62a23', '#fdecea') +
      box(0, 0, 750, 1000, 'url(#top)', 0) +
      text(375, 170, 64, '二手车订单退款公告', centred('#fff')) +
      box(30, 260, 690, 690, '#fff', 28) +
      notice.map((line, index) => text(70, 350 + index * 66, 29, line)).join(''),
  ),
  '2023/10/refund-announcement02.jpg': svg(
    750,
    630,
    box(0, 0, 750, 630, '#fdecea', 0) + text(375, 200, 26, 'Velorn 二手车交易团队', centred('#697080')),
  ),
  '2023/10/refund-announcement03.png': svg(
    450,
    96,
    box(0, 0, 450, 96, '#d62a23', 48) + text(225, 60, 34, '联系客服', centred('#fff')),
  ),
}

/**
 * The paths end in png or jpg, so the SVG type has to be sent along for the browser to draw them.
 */
export const calls: Area = Object.fromEntries(
  Object.entries(pictures).map(([path, drawing]) => [
    `GET /static/img/${path}`,
    () => send(drawing, { type: 'image/svg+xml' }),
  ]),
)
