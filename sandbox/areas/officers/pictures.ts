/*
 * Draws the banners, notices and sample screenshots of the officer pages as SVG. Small helpers
 * return pieces of markup, head joins them into the top part that banners and notices share, and
 * drawn turns finished markup into a function that answers a call. The table goes by picture path,
 * and each path ends up as a GET call under /static/img/. The paths end in .png while SVG is sent,
 * so the type has to go along with the drawing.
 */
import { send, type Area } from '../../call.ts'
import { gradient, svg } from '../../drawings/svg.ts'
import { screen } from '../legal/drawn-pictures.ts'

/**
 * Sizes above 33 come out bold. The words go into the markup as they stand, so they must not hold
 * characters that SVG reads as markup.
 */
const text = (x: number, y: number, size: number, words: string, fill = '#fff') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="${size > 33 ? 700 : 400}" fill="${fill}" font-family="sans-serif">${words}</text>`

const drawn = (width: number, height: number, content: string) => () =>
  send(svg(width, height, content), { type: 'image/svg+xml' })

/**
 * The rectangle finds its gradient by the id "sky", so both must change together.
 */
const sky = (colour: string) =>
  `${gradient('sky', colour, '#f5f6f8')}<rect width="100%" height="100%" fill="url(#sky)"/>`

const medal =
  '<g transform="translate(600 170)" fill="#fff"><circle r="110" opacity=".15"/><circle r="76" opacity=".25"/><path d="M0-50l15 32 35 5-25 24 6 35L0 29l-31 17 6-35-25-24 35-5z"/></g>'

/**
 * SVG paints in order, so the sky has to come first or it would cover the rest. A title of five
 * full-width characters runs from x 48 to about 388, clear of the medal, whose outer circle begins
 * at 600 - 110 = 490.
 */
const head = (title: string, words: string, colour: string) =>
  sky(colour) + medal + text(48, 170, 68, title) + text(50, 236, 30, words)

const banner = (title: string, words: string, colour: string) => drawn(750, 900, head(title, words, colour))

/**
 * Cards are 146 high and 170 apart, which leaves gaps of 24. The fourth starts at 360 + 3 * 170 =
 * 870 and ends at 1016, within the height of 1624.
 */
const notice = (title: string, colour: string, lines: string[]) =>
  drawn(
    750,
    1624,
    head(`${title}须知`, '恭喜你通过认证', colour) +
      lines
        .map(
          (line, index) =>
            `<rect x="30" y="${360 + index * 170}" width="690" height="146" rx="24" fill="#fff"/>` +
            text(64, 448 + index * 170, 44, `${index + 1}`, colour) +
            text(120, 444 + index * 170, 30, line, '#1f2329'),
        )
        .join(''),
  )

const pictures: Area = {
  '2024/03/city-officer-background.png': banner('招募城市官', '你的城市，由你带路', '#1c4fa8'),
  '2024/03/commentor-background.png': banner('招募点评官', '让每一次分享都有回应', '#b8480c'),
  '2021/12/grow-officer-background.png': banner('招募增长官', '让更多车友找到组织', '#bd231d'),
  'my/patrol-background.png': banner('招募巡查官', '守护每一笔二手交易', '#0c6e4f'),
  '2024/03/appreciation2.png': banner('改装鉴赏师', '好改装，由你来评', '#4b2f9e'),
  '2024/03/appreciation1.png': drawn(260, 56, text(0, 40, 34, '改装鉴赏师须知', '#4b2f9e')),
  'adverts/patrol-school.png': drawn(
    702,
    150,
    '<rect width="702" height="150" fill="#0c6e4f"/>' +
      text(40, 70, 40, '巡查学堂') +
      text(40, 116, 26, '四堂课，练就一双识别假车源的眼睛'),
  ),
  '2023/06/inspector-notice.png': notice('巡查官', '#0c6e4f', [
    '开始巡查前，请先阅读任务说明',
    '不要向卖家透露巡查身份',
    '不下单，不私下转账',
    '每月完成勋章任务，保留巡查权限',
  ]),
  '2023/06/grow-notice1.png': notice('增长官', '#bd231d', [
    '在任务中心挑选推广任务',
    '发布后截图，须能看清用户名',
    '提交后3个工作日内审核',
    '审核通过，能量自动到账',
  ]),
  'assets/inspector/inspect_img_1.png': screen('巡查车源', [
    ['车型', '个人一手 250cc'],
    ['标价', '¥8800'],
    ['点击进入巡查', '›'],
  ]),
  'assets/inspector/inspect_img_2.png': screen('车源详情', [
    ['卖家', '追风的阿杰'],
    ['私信', '›'],
    ['微信联系', '›'],
  ]),
  'assets/inspector/inspect_img_4.png': screen('巡查车源', [
    ['巡查结果', '低价引流'],
    ['举报凭证', '2张'],
    ['提交巡查结果', '›'],
  ]),
  '2022/08/task-example.png': screen('评论截图', [
    ['板块', '机器人'],
    ['评论', '在Velorn上比了三台车，参数很全'],
    ['用户名', '山路十八弯'],
  ]),
}

export const calls: Area = Object.fromEntries(
  Object.entries(pictures).map(([path, answer]) => [`GET /static/img/${path}`, answer]),
)
