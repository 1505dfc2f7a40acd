/*
 * Serves the pictures that campaign pages ask for by fixed addresses, all drawn as SVG in code.
 * Small helpers return fragments or whole drawings; the table joins them under their paths when
 * the module loads, and each entry becomes a GET route. Only the venue tabs are drawn at each
 * request, since their label and state come from the address.
 */
import { send, type Area } from '../../call.ts'
import { bold, campaignPicture, palettes, sparks, text } from '../../drawings/campaign.ts'
import { Chance } from '../../drawings/chance.ts'
import { gradient, svg } from '../../drawings/svg.ts'

const { festive, ocean } = palettes
/**
 * Used beyond festive pictures: the heading of the blue result card and the sad face on it take it
 * too.
 */
const gold = festive.accent

/**
 * The kind, the palette and the words together make the argument of Chance, so changing a word may
 * also change the drawing around it and not just the text.
 */
const drawn = (...what: string[]) => campaignPicture(new Chance(what.join()), what)
const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`
/**
 * Use it once in a drawing: the gradient's id is fixed, and a second one would clash with the
 * first.
 */
const shaded = (top: string, bottom: string, width: number, height: number, radius = 0) =>
  `<defs>${gradient('shade', top, bottom)}</defs>${box(0, 0, width, height, radius, 'url(#shade)')}`

/**
 * The two ribbons come before the circle so that it covers their lower ends.
 */
const medal = (place: number, colour: string) =>
  svg(
    56,
    56,
    `<path d="M12 0h12l6 18H20zM44 0H32l-6 18h10z" fill="#e5533d"/><circle cx="28" cy="35" r="20" fill="${colour}"/>${text(28, 44, 25, '#fff', String(place), bold)}`,
  )

/**
 * The box is 40 wider than the picture, so its right end is cut off and only the left corners look
 * round. The label stands 6 to the right of the middle, at 62 for a width of 112.
 */
const edgeTab = (width: number, label: string) =>
  svg(width, 88, box(0, 16, width + 40, 56, 28, gold) + text(width / 2 + 6, 53, 26, festive.ground, label, bold))

/**
 * The baseline is left to the caller: 86 in the lucky draw, 104 in the quiz, which sets the word a
 * little lower.
 */
const startCell = (top: string, bottom: string, y: number) =>
  svg(170, 170, shaded(top, bottom, 170, 170) + text(85, y, 52, '#fff', '抽奖', bold))

/** A card with a heading; the page writes the prize into the panel. */
const resultCard = (heading: string, top: string, bottom: string, content = '') =>
  svg(
    620,
    680,
    shaded(top, bottom, 620, 680, 36) +
      sparks(new Chance(heading), 150) +
      text(310, 108, 64, gold, heading, bold) +
      box(30, 160, 560, 490, 26, '#fff8e8') +
      content,
  )

/**
 * Its coordinates are those of resultCard: 310 is the middle of the card's 620, and both the face,
 * from 250 to 470, and the line at 570 stay within the panel, which reaches from 160 to 650.
 */
const sadFace = `<circle cx="310" cy="360" r="110" fill="${gold}"/><path d="M266 330v20M354 330v20M264 416q46-36 92 0" fill="none" stroke="#7d4a12" stroke-width="14" stroke-linecap="round"/>${text(310, 570, 34, '#7d4a12', '差一点就中了，下次好运')}`

/** A ring of lamps along the edge of a picture. */
const lamps = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="40" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" stroke-dasharray="0 48"/>`

/**
 * Drawn once for the two addresses that show the same sheet.
 */
const namingPrizes = drawn(
  'sheet',
  'night',
  '投票有礼',
  '名字入选，赢整车一台',
  '每天抽十位，送全盔',
  '参与即得五十能量',
)

/** The pictures that venues, draws, the quiz and the votes know by their address. */
const pictures: Record<string, string> = {
  'assets/activity/player.png': svg(
    64,
    64,
    '<circle cx="32" cy="32" r="32" fill-opacity=".5"/><path d="M25 19l21 13-21 13z" fill="#fff"/>',
  ),
  'assets/activity/live.gif': svg(20, 20, '<path d="M3 20V8M10 20V1M17 20V11" stroke="#fff" stroke-width="4"/>'),
  'assets/activity/top1.png': medal(1, '#f0a818'),
  'assets/activity/top2.png': medal(2, '#93a3b8'),
  'assets/activity/top3.png': medal(3, '#c47d47'),
  '2022/09/main-share.png': edgeTab(112, '分享'),

  '2021/05/luckyBg.png': svg(
    750,
    1040,
    shaded('#f4582c', '#b3161a', 750, 1040) +
      sparks(new Chance('lucky'), 300) +
      text(375, 150, 100, gold, '幸运大抽奖', bold) +
      text(375, 220, 32, '#fff', '报名就能抽 好礼带回家') +
      box(48, 308, 654, 694, 54, '#ffb04a') +
      lamps(64, 324, 622, 662),
  ),
  '2021/05/WinRecord.png': edgeTab(152, '中奖记录'),
  '2021/05/startLucky.png': startCell('#ff7a3c', '#d9261c', 86),
  '2021/05/winbg.png': resultCard('中奖啦', '#f4582c', '#b3161a'),
  '2021/05/linebg.png': svg(
    500,
    50,
    `<path d="M20 25h130M350 25h130" stroke="#e9bd62" stroke-width="3"/>${text(250, 36, 30, '#a85400', '恭喜获得')}`,
  ),
  '2021/05/noWinbg.png': resultCard('谢谢惠顾', '#f4582c', '#b3161a', sadFace),
  '2021/05/winRecordbg.png': svg(
    620,
    120,
    shaded('#f4582c', '#b3161a', 620, 170, 32) + text(310, 78, 46, gold, '中奖记录', bold),
  ),
  '2021/05/close.png': svg(
    88,
    88,
    '<path d="M32 32l24 24M56 32L32 56M44 12a32 32 0 100 64 32 32 0 000-64z" fill="none" stroke="#fff" stroke-width="4"/>',
  ),

  '2022/09/security-acitve-icon.png': svg(
    366,
    120,
    box(40, 24, 286, 72, 36, ocean.sky) + '<path d="M0 60h28M338 60h28" stroke="#9cc3ff" stroke-width="6"/>',
  ),
  '2022/09/security-acitve-drak-bg1.png': svg(
    750,
    330,
    shaded(ocean.sky, ocean.ground, 750, 330) +
      sparks(new Chance('quiz'), 300) +
      `<path d="M375 30l50 18v44c0 30-22 50-50 62-28-12-50-32-50-62V48z" fill="${ocean.accent}"/><path d="M352 90l17 17 30-34" fill="none" stroke="${ocean.ground}" stroke-width="10"/>` +
      text(375, 240, 68, '#fff', '网络安全有奖竞答', bold) +
      text(375, 298, 30, ocean.glow, '答对五题 抽现金红包'),
  ),
  '2022/09/security-acitve-drak-red-bg.png': svg(
    670,
    710,
    shaded('#3f9bff', ocean.sky, 670, 710, 56) + lamps(20, 20, 630, 670),
  ),
  '2022/09/security-acitve-drak-start.png': startCell('#3f9bff', ocean.sky, 104),
  '2022/09/security-acitve-drak-red.png': svg(
    72,
    84,
    `${box(4, 0, 64, 84, 8, '#e5332c')}<path d="M4 8q0-8 8-8h48q8 0 8 8v18Q36 46 4 26z" fill="#ff6247"/><circle cx="36" cy="38" r="12" fill="${gold}"/>`,
  ),
  '2022/09/drak-success.png': resultCard('恭喜中奖', '#f4582c', '#b3161a'),
  '2022/09/drak-no.png': resultCard('谢谢参与', '#3f9bff', ocean.sky, sadFace),

  '2019/8/vote-bg.png': svg(750, 240, shaded(ocean.sky, ocean.glow, 750, 240) + sparks(new Chance('vote'), 240)),
  '2022/07/once-vote-page-01.jpg': drawn('cover', 'night', '新车征名', '它叫什么，你说了算'),
  '2022/07/once-vote-page-share.jpg': drawn('badge', 'night', '新车', '征名'),
  '2022/07/once-vote-page-03.jpg': namingPrizes,
  '2022/07/once-vote-page-031.jpg': namingPrizes,
  '2022/07/once-vote-page-04.jpg': drawn(
    'sheet',
    'night',
    '参与方式',
    '在App里选出喜欢的名字',
    '每个账号可以投票一次',
    '结果在发布会上揭晓',
  ),
  '2022/07/once-vote-page-05.jpg': drawn('heading', 'night', '发布会见'),
}

/**
 * The paths end in png, jpg or gif, but what is sent is SVG. The browser goes by the type in the
 * header, so the type has to be given.
 */
export const calls: Area = {
  ...Object.fromEntries(
    Object.entries(pictures).map(([path, drawing]) => [
      `GET /static/img/${path}`,
      () => send(drawing, { type: 'image/svg+xml' }),
    ]),
  ),
  // The picture tabs of the UGC venue
  'GET /static/img/venue-tab/:state/:name'({ params }) {
    const { accent, card, ground } = palettes.forest
    // Any state but selected gives the plain tab, with white text on the card colour.
    const [back, front] = params.state === 'selected' ? [accent, ground] : [card, '#fff']
    // An address ending in /selected/live.png gives the label live. A malformed escape makes
    // decodeURIComponent throw.
    const label = decodeURIComponent(params.name).replace('.png', '')
    return send(svg(220, 88, box(0, 4, 220, 80, 40, back) + text(110, 55, 30, front, label, bold)), {
      type: 'image/svg+xml',
    })
  },
}
