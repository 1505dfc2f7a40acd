/*
 * Serves the guide that helps riders keep location recording alive on their phone. One table of
 * systems yields the configuration, the logo tiles and their addresses, so a new row adds a system
 * everywhere at once.
 */
import type { Area, Example } from '../../call.ts'
import { picture, screen } from './drawn-pictures.ts'

const systems = [
  ['huawei', '华为', '#c7372f'],
  ['mi', '小米', '#d96a10'],
  ['oppo', 'oppo', '#157843'],
  ['vivo', 'vivo', '#3b5bdb'],
  ['samsung', '三星', '#173a73'],
  ['meizu', '魅族', '#0b8fb3'],
]

const tile = (name: string, colour: string) =>
  picture(
    420,
    `<rect width="630" height="420" fill="#fff"/>
    <rect x="90" y="110" width="116" height="200" rx="22" fill="none" stroke="${colour}" stroke-width="14"/>
    <circle cx="148" cy="274" r="10" fill="${colour}"/>
    <text x="400" y="244" font-size="96" font-weight="600" text-anchor="middle" fill="${colour}">${name}</text>`,
  )

/**
 * The same two steps are shared by all the systems, so an edit here changes each guide.
 */
const content = [
  { title: '1. 打开“设置-应用管理-Velorn”，将位置权限设为“始终允许”。', image: '/static/img/start-help/location.png' },
  { title: '2. 在“电池”中允许Velorn后台运行，锁屏后轨迹才不会中断。', image: '/static/img/start-help/battery.png' },
]

/**
 * Holds the list under os and, beside it, one entry per system: huawei gives conf.huawei.content.
 * A system keyed os would overwrite the list, as the spread comes last.
 */
const conf = {
  os: systems.map(([key]) => ({ key, image: `/static/img/start-help/${key}.png` })),
  ...Object.fromEntries(systems.map(([key]) => [key, { content }])),
}

/**
 * Tiles share a folder with the two screens and are spread last, so a system keyed location or
 * battery would replace that screen.
 */
export const calls: Area = {
  'GET web/fetchStartHelpConfig': () => ({ conf }),
  'GET /static/img/start-help/location.png': screen('应用权限', [
    ['相机', '允许'],
    ['存储', '允许'],
    ['位置', '始终允许'],
  ]),
  'GET /static/img/start-help/battery.png': screen('电池', [
    ['省电模式', '关闭'],
    ['自启动', '允许'],
    ['后台运行', '允许'],
  ]),
  ...Object.fromEntries(
    systems.map(([key, name, colour]) => [`GET /static/img/start-help/${key}.png`, tile(name, colour)]),
  ),
}

export const examples: Example[] = [
  { address: '/desc/start-help', shows: '选择手机系统', as: 'android' },
  { address: '/desc/start-help-detail?type=huawei', shows: '权限设置教程', as: 'android' },
]
