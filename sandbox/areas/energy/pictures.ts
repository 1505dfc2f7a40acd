/*
 * Draws the pictures of the energy pages as SVG text and serves each under a fixed image path.
 * Small helpers wrap shapes and words into discs, vouchers, posters and sheets, and the record of
 * pictures is filled with their results once, when the module loads. The calls are then derived
 * from that record, so a new entry is served without further work.
 */
import { send, type Area } from '../../call.ts'
import { bold, campaignPicture, palettes, sparks, text } from '../../drawings/campaign.ts'
import { Chance } from '../../drawings/chance.ts'
import { codePicture } from '../../drawings/marks.ts'
import { gradient, svg } from '../../drawings/svg.ts'
import { drawVehicle } from '../../drawings/vehicle.ts'

const { festive } = palettes

/**
 * `Chance` is built from the words alone, so no time or counter goes into the picture.
 */
const drawn = (kind: string, ...words: string[]) =>
  campaignPicture(new Chance(words.join()), [kind, 'festive', ...words])
/**
 * With a string as its pattern, `replace` changes only the first ">", so the ground goes in right
 * after the first tag. SVG paints in document order, which keeps it beneath the rest.
 */
const sheet = (...words: string[]) =>
  drawn('sheet', ...words).replace('>', `><rect width="100%" height="100%" fill="${festive.ground}"/>`)

const disc = (colour: string, content: string) =>
  svg(120, 120, `<circle cx="60" cy="60" r="60" fill="${colour}"/>${content}`)
const lettered = (colour: string, letters: string) => disc(colour, text(60, 77, 48, '#fff', letters, bold))
const padded = (content: string) => svg(120, 120, content)
/**
 * The card is 108 by 72 around the centre of a 120 square. Tilted by 6 degrees its corners reach
 * about 57 from the middle sideways, so they stay inside the 60 there is.
 */
const voucher = (colour: string, name: string) =>
  padded(
    `<g transform="rotate(-6 60 60)"><rect x="6" y="24" width="108" height="72" rx="10" fill="${colour}"/><path d="M6 36h108v9H6z" fill="${festive.accent}"/>${text(60, 81, 26, '#fff', name, bold)}</g>`,
  )

/**
 * Twelve turns of 30 degrees close the circle. Each ray is 560 long, more than the 500 or so from
 * its tip to the farthest corner of the 750 by 520 picture, so no ray ends in view.
 */
const rays = Array.from(
  { length: 12 },
  (_, at) => `<path transform="rotate(${at * 30} 375 330)" d="M375 330l-70-560h140z" fill="#fff" fill-opacity=".13"/>`,
)

/**
 * Keys are paths below `/static/img/` and must match what clients ask for; the lottery's
 * `prizePicture` points to the first one.
 */
const pictures: Record<string, string> = {
  'assets/energy/main-prize.png': svg(
    750,
    520,
    `<defs>${gradient('sky', festive.sky, festive.glow)}</defs><rect width="750" height="520" fill="url(#sky)"/>${rays.join('')}${sparks(new Chance('prize'), 400)}
    <circle cx="375" cy="350" r="150" fill="${festive.accent}"/><ellipse cx="375" cy="510" rx="320" ry="60" fill="${festive.card}"/>
    <g transform="translate(120 195) scale(.85)">${drawVehicle(new Chance('prize'), 'roadster')}</g>${text(375, 168, 68, '#fff', '整车免费抽', bold)}`,
  ),
  'assets/energy/energy-prize.png': padded(
    '<circle cx="60" cy="60" r="46" fill="#ffb020" stroke="#ffe08a" stroke-width="7"/><path d="M67 28L40 66h17l-5 26 28-39H63z" fill="#fff"/>',
  ),
  'assets/energy/fail-prize.png': padded(
    '<circle cx="60" cy="60" r="46" fill="#ffd9a0"/><path d="M44 46v9M76 46v9M42 72q18 16 36 0" fill="none" stroke="#a85400" stroke-width="6" stroke-linecap="round"/>',
  ),
  'assets/energy/jdcard-prize.png': voucher(festive.sky, '京东卡'),
  'assets/energy/jd_default.png': voucher(festive.sky, '京东卡'),
  'assets/energy/hf_default.png': voucher('#2f6fd6', '话费'),
  'assets/energy/start-prize.png': svg(130, 100, text(65, 74, 58, festive.sky, '抽奖', bold)),
  'assets/energy/koi-ring2.jpg': lettered(festive.sky, '鲤'),
  'assets/energy/velornweb@2x.png': lettered(festive.sky, 'V'),
  'assets/energy/norvalaweb@2x.png': lettered('#2f6fd6', 'N'),
  'assets/energy/qrcode_new.jpg': codePicture(new Chance('fans')),
  'assets/energy/lottery-share.png': drawn('poster', '加粉丝群', '每期抽奖早知道'),
  'common/share_wechat.png': lettered('#18a854', '微'),
  'common/share_pyq.png': lettered('#5fb52e', '圈'),
  'common/share_qq.png': lettered('#2f8fe6', 'Q'),
  'common/share_help.png': lettered('#ff7a1a', '助'),
  '2020/04/enegy-detailed.png': sheet(
    '打卡能量说明',
    '每天打卡一次，获得10能量',
    '连续打卡7天，额外获得70能量',
    '中断后，连续天数重新计算',
    '能量即时到账，可在能量记录中查看',
  ),
  '2020/10/nlsm_n1.png': drawn('slide', '能量说明', '攒能量 换好礼'),
  '2020/10/nlsm_n2.png': sheet(
    '如何获得能量',
    '每日签到，连续签到另有奖励',
    '发布动态、文章和评论',
    '完成任务中心的任务',
    '收到车友的打赏',
  ),
  '2020/10/nlsm_n3.png': sheet(
    '能量可以做什么',
    '在能量商城兑换好物',
    '参与免费抽大奖和九宫格抽奖',
    '打赏喜欢的内容',
    '能量不可转让，不可提现',
  ),
}

/**
 * The type is SVG even for names in .png or .jpg, because the body is SVG markup and a browser
 * goes by the type, not the extension.
 */
export const calls: Area = Object.fromEntries(
  Object.entries(pictures).map(([path, picture]) => [
    `GET /static/img/${path}`,
    () => send(picture, { type: 'image/svg+xml' }),
  ]),
)
