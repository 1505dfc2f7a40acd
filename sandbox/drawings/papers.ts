/*
 * Draws sample documents as SVG text on sheets of 400 by 252, built from centred words, grey bars
 * and a few shapes. Nearly all of it runs once on load and ends up in a table keyed by address, so
 * the helpers and fragments must stand above that table. The last entry is a banner instead of a
 * sheet, and its Chance starts from a fixed text, so it looks the same on every load.
 */
import { Chance } from './chance.ts'
import { bannerPicture } from './marks.ts'
import { svg } from './svg.ts'

const sheet = (background: string, drawing: string) =>
  svg(
    400,
    252,
    `<rect width="400" height="252" fill="${background}"/><g font-family="'PingFang SC','Noto Sans CJK SC',sans-serif">${drawing}</g>`,
  )

/**
 * Here x is the middle of the text, not its left edge. The text goes into the markup as it stands,
 * so one with & or < would need asText first.
 */
const words = (text: string, x: number, y: number, size: number, colour = '#1f2329') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="600" text-anchor="middle" fill="${colour}">${text}</text>`

/** Bars in place of lines of writing. */
const lines = (x: number, y: number, widths: number[], colour = '#b9c0cb') =>
  widths
    .map((width, row) => `<rect x="${x}" y="${y + row * 28}" width="${width}" height="11" rx="5" fill="${colour}"/>`)
    .join('')

/**
 * The bars start at 92 and follow every 28, so the fifth ends at 215, inside the frame. From the
 * third on they reach no further than x 234, which leaves room for the seal that begins at 274.
 */
const stamped = (title: string, colour: string) =>
  sheet(
    '#fffaf0',
    `<rect x="12" y="12" width="376" height="228" fill="none" stroke="${colour}" stroke-width="4"/>
    ${words(title, 200, 62, 28, colour)}${lines(44, 92, [300, 240, 190, 150, 170], '#ddd3bf')}
    <circle cx="312" cy="184" r="38" fill="none" stroke="#d62a23" stroke-width="4"/>${words('样例', 312, 192, 22, '#d62a23')}`,
  )

export const authorizationLetter = () => stamped('品牌授权书', '#8a6420')

/**
 * A fragment without its own sheet, because it is used twice: at full size on the front of the
 * card, and scaled to .36 as the small card in the girl's hand.
 */
const cardFront = `${lines(32, 52, [110, 160, 190, 140], '#9db8dc')}${lines(32, 200, [330], '#6f93c7')}
  <g fill="#6f93c7"><circle cx="312" cy="84" r="32"/><path d="M256 172c2-36 26-52 56-52s54 16 56 52z"/></g>`

/**
 * Bars start 8 apart, and the remainder of the square makes their widths repeat as 2, 3, 6, 6, 3.
 * The widest is 6, so a gap of at least 2 remains.
 */
const barcode = Array.from(
  { length: 32 },
  (_, bar) => `<rect x="${74 + bar * 8}" y="96" width="${2 + ((bar * bar) % 5)}" height="54"/>`,
)

/** Samples of the proofs that certifications ask for, by their address. */
export const paperPictures: Record<string, string> = {
  'certification/serial-number': sheet(
    '#3b4150',
    `<rect x="48" y="40" width="304" height="172" rx="12" fill="#eceef2"/>${words('产品序列号', 200, 78, 22)}${barcode.join('')}${words('SN 0000 1234 5678', 200, 186, 22)}`,
  ),
  'certification/registration': stamped('实名登记证', '#1f5fbf'),
  'certification/invoice': stamped('销售统一发票', '#8f4a00'),
  'certification/business-licence': stamped('营业执照', '#a35a00'),
  '2021/09/identity-card-front': sheet('#dfebfa', cardFront),
  '2021/09/identity-card-reverse': sheet(
    '#dfebfa',
    `<circle cx="82" cy="78" r="42" fill="#e07a70"/>${words('★', 82, 94, 44, '#ffe9b0')}${words('居民身份证', 256, 92, 38, '#6f93c7')}${lines(100, 172, [200, 230], '#9db8dc')}`,
  ),
  '2020/10/girl(2)': sheet(
    '#fde8ee',
    `<path fill="#4a3230" d="M92 170V92a58 58 0 01116 0v78z"/><path fill="#e0527c" d="M56 252c4-62 44-88 94-88s90 26 94 88z"/>
    <ellipse cx="150" cy="108" rx="42" ry="50" fill="#f7cfb0"/><path fill="#4a3230" d="M104 98c0-62 92-62 92 0-26-4-44-16-54-30-8 16-20 26-38 30z"/>
    <path fill="none" stroke="#4a3230" stroke-width="5" stroke-linecap="round" d="M133 106v5M167 106v5M138 132q12 10 24 0"/>
    <g transform="translate(226 92) scale(.36)"><rect width="400" height="252" rx="20" fill="#fff"/>${cardFront}</g>
    <path stroke="#f7cfb0" stroke-width="26" stroke-linecap="round" d="M250 252l22-62"/>`,
  ),
  '2020/10/imgOrgUrl': sheet(
    '#eef3fb',
    `<rect width="400" height="52" fill="#173a73"/>${words('创作者后台', 84, 35, 22, '#fff')}${words('粉丝 12,860', 104, 98, 24)}${words('作品 48', 296, 98, 24)}
    <path fill="none" stroke="#2f6fd6" stroke-width="5" stroke-linejoin="round" d="M32 220l64-26 60 12 66-46 58 10 84-42"/>`,
  ),
  '2020/10/creator-background-new': bannerPicture(new Chance('creator'), '创作者权益', '收益 · 曝光 · 金字标识'),
}
