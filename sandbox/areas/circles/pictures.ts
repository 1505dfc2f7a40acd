/*
 * Draws the pictures of the explanation pages as SVG text and serves each under a fixed path. All
 * of them are drawn once when the module loads, and the calls only hand out the finished strings.
 * Words go into the markup unescaped, so a label must not contain < or &.
 */
import { send, type Area } from '../../call.ts'
import { Chance } from '../../drawings/chance.ts'
import { bannerPicture, codePicture } from '../../drawings/marks.ts'
import { svg } from '../../drawings/svg.ts'

/** The pictures that the explanation pages consist of, drawn so that they can be read. */
const font = `font-family="'PingFang SC','Noto Sans CJK SC',sans-serif"`

const banner = (title: string, words: string) => bannerPicture(new Chance(title), title, words)

/** A heading above rows of a term and its explanation. */
function sheet(heading: string, rows: [term: string, words: string][]) {
  // An empty heading takes no room, and the rows then fill the whole width of 750. Each row needs
  // 104, a box of 90 and a gap of 14: two rows under a heading make 110 + 208 = 318, three without
  // one 312.
  const top = heading ? 110 : 0
  const height = top + rows.length * 104
  const lines = rows.map(
    ([term, words], index) => `<g transform="translate(0 ${top + index * 104})">
      <rect x="${heading ? 40 : 0}" width="${heading ? 670 : 750}" height="90" rx="16" fill="#f5f6f8"/>
      <text x="66" y="56" font-size="29" font-weight="700" fill="#d62a23">${term}</text>
      <text x="684" y="56" font-size="28" text-anchor="end" fill="#4e5562">${words}</text></g>`,
  )
  return svg(
    750,
    height,
    `<g ${font}><text x="40" y="78" font-size="36" font-weight="700" fill="#1f2329">${heading}</text>${lines.join('')}</g>`,
  )
}

/**
 * A square badge with the sign centred in it; the font size leaves room for one character.
 */
const token = (sign: string, colour: string) =>
  svg(
    120,
    120,
    `<rect width="120" height="120" rx="30" fill="${colour}"/><text x="60" y="80" font-size="56" font-weight="700" text-anchor="middle" fill="#fff" ${font}>${sign}</text>`,
  )

/**
 * Each key is the end of the served address, so its spelling is part of the route and must not be
 * tidied up. sheet is called with an empty heading where the rows should stand alone.
 */
const pictures: Record<string, string> = {
  '2022/08/leader-explain1.jpg': banner('招募圈主', '带着同路人，把圈子骑热闹'),
  '2022/08/leader-explain2.jpg': sheet('圈主权益', [
    ['专属标识', '昵称旁展示圈主认证'],
    ['每月奖励', '考核通过可得能量或实物'],
  ]),
  '2022/08/leader-explain6.jpg': sheet('圈主职责', [
    ['管理内容', '加精好内容，清理违规'],
    ['活跃氛围', '欢迎新圈友，组织约骑'],
  ]),
  '2022/08/leader-explain7.jpg': sheet('申请条件', [
    ['实人认证', '所有圈子都需要'],
    ['车型认证', '申请车型圈子时需要'],
  ]),
  '2022/08/leader_seleted.jpg': svg(
    750,
    180,
    `<rect x="40" y="36" width="670" height="92" rx="46" fill="#d62a23"/><text x="375" y="94" font-size="33" font-weight="700" text-anchor="middle" fill="#fff" ${font}>申请成为圈主</text>`,
  ),
  'assets/circle/circle-master-rules1.jpg': sheet('', [
    ['常来看看', '每月活跃不少于20天'],
    ['及时处理', '操作率保持在80%以上'],
    ['带动圈友', '多发内容，多回评论'],
  ]),
  'assets/circle/energy-goods.png': token('能', '#ff9600'),
  '2020/03/circle-energy.png': sheet('', [
    ['活跃10至99人', '每天1000能量'],
    ['活跃100至499人', '每天5000能量'],
    ['活跃500人以上', '每天20000能量'],
  ]),
  '2023/05/circle-explain.png': sheet('', [
    ['红色昵称', '在圈子里更醒目'],
    ['专属头像框', '上榜期间展示'],
    ['优先申请圈主', '活跃值越高越优先'],
  ]),
  '2022/05/club-circle-01.png': banner('俱乐部入驻', '给你的车队一个线上的家'),
  '2022/05/club-circle-02.png': token('友', '#d62a23'),
  '2022/05/club-circle-03.png': token('响', '#ff9600'),
  '2022/05/club-circle-04.png': token('趣', '#2f6fd6'),
  '2022/05/club-circle-07.png': codePicture(new Chance('club')),
}

/**
 * The endings .jpg and .png stay in the address although SVG is sent, so the type has to be given
 * explicitly for a browser to draw it.
 */
export const calls: Area = Object.fromEntries(
  Object.entries(pictures).map(([path, drawing]) => [
    `GET /static/img/${path}`,
    () => send(drawing, { type: 'image/svg+xml' }),
  ]),
)
