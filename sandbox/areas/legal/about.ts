/*
 * Supplies the data and pictures of the about, licence, version and recruitment pages. The version
 * list is computed once and serves two calls: one pages through it, the other uses it to tell
 * known versions from unknown ones. Pictures are given as handlers, because banner and licence
 * return functions that draw when a call comes in. The examples at the end lead to the different
 * states of these pages.
 */
import { page, refuse, type Area, type Example } from '../../call.ts'
import { banner, picture } from './drawn-pictures.ts'

/**
 * Returns a handler, not a drawing, so the result can stand directly in the table of calls. The
 * facts go between the name and the expiry line, 46 apart from y 180: with one fact there are
 * three lines, at 180, 226 and 272.
 */
function licence(title: string, ...facts: string[]) {
  const lines = ['名　　称：Corvane网络科技有限公司', ...facts, '有效期至：2030年6月30日']
  return picture(
    450,
    `<rect width="630" height="450" fill="#fffaf0"/>
    <rect x="18" y="18" width="594" height="414" fill="none" stroke="#c9a45c" stroke-width="6"/>
    <text x="315" y="105" font-size="34" font-weight="700" text-anchor="middle" fill="#8a6420">${title}</text>
    ${lines.map((line, index) => `<text x="64" y="${180 + index * 46}" font-size="21">${line}</text>`).join('')}
    <circle cx="515" cy="345" r="54" fill="none" stroke="#d62a23" stroke-width="4"/>
    <text x="515" y="356" font-size="30" text-anchor="middle" fill="#d62a23">样张</text>`,
  )
}

/**
 * Each key becomes the file name of a picture under join-us, such as header.png or 1.png, so
 * renaming a key changes its address.
 */
const recruitmentBanners = {
  header: banner('Velorn招聘啦', '把热爱变成工作'),
  1: banner('我们是谁', '600万圈友的社区'),
  2: banner('福利待遇', '五险一金，带薪年假'),
  3: banner('成长空间', '每年两次晋升评审'),
  4: banner('办公环境', '地铁直达，专属车位'),
  5: banner('团队活动', '每季度一次集体骑行'),
  footer: banner('期待你的加入', '下一程，一起出发'),
}

/**
 * Newest first, from 3.34.0 at age 0 down to 3.10.0 at age 24, with 14 days between them. Date.UTC
 * counts months from 0, so 5 is June, and days below 1 roll back into earlier months: age 2 gives
 * day -8, which is 23 May.
 */
const versions = Array.from({ length: 25 }, (_, age) => ({
  appVersion: `3.${34 - age}.0`,
  createDate: Date.UTC(2024, 5, 20 - age * 14, 2),
}))

/**
 * The notes are shown for each known version alike. Type 1 carries text with markup and line
 * breaks, while types 2 and 3 carry a picture. The order of the array is the order in which they
 * are sent.
 */
const notes = [
  { type: '1', content: '<b>【骑行记录】</b>\n轨迹可以生成分享图了，还能看到每一段的速度。' },
  ...[1, 2, 3].map(number => ({ type: '2', img: `/static/img/scene/release-${number}.jpg` })),
  { type: '1', content: '<b>【车型对比】</b>\n新增图片对比，并修复了一些已知问题。' },
  { type: '3', img: '/static/img/vehicle/12/1.jpg' },
]

/**
 * One bundle id gets an empty list, to show the page without versions. The notes travel as JSON
 * text inside remark, so the page has to parse them a second time. The recruitment pictures are
 * added at the end from their own table, one path for each key.
 */
export const calls: Area = {
  'GET web/fetchVersionHistory': call => page(call.query.bundleId === 'com.norvala.explore' ? [] : versions, call),
  'GET forum/public/motorotherController/action-20092': ({ query }) =>
    versions.some(({ appVersion }) => appVersion === query.appVersion)
      ? { remark: JSON.stringify(notes) }
      : refuse(1004, '该版本不存在'),

  'GET /static/img/2019/4/pellun-top-img.png': banner('Pellun', '发现身边的好路线'),
  'GET /static/img/2019/4/garvik-top-img.png': banner('Garvik', '口袋里的车型库'),
  'GET /static/img/2019/4/resalo-top-img.png': banner('Resalo', '放心买卖二手车'),
  'GET /static/img/2019/4/pricova-top-img.png': banner('Pricova', '买车先查报价'),
  'GET /static/img/my/about-shop.png': banner('Velorn商家版', '让更多骑友找到你的店'),
  'GET /static/img/2021/03/contact.png': banner('商务合作', '欢迎来电洽谈'),
  'GET /static/img/2024/06/licence-1.jpg': licence('增值电信业务经营许可证', '业务种类：信息服务业务'),
  'GET /static/img/2024/06/licence-2.jpg': licence(
    '增值电信业务经营许可证（附页）',
    '服务项目：信息发布平台和递送服务',
  ),
  'GET /static/img/2024/06/licence-3.jpg': licence('广播电视节目制作经营许可证', '经营范围：节目制作、发行'),
  'GET /static/img/2024/06/licence-4.jpg': licence('营业执照', '类　　型：有限责任公司', '住　　所：上海市示例区'),
  ...Object.fromEntries(
    Object.entries(recruitmentBanners).map(([name, draw]) => [`GET /static/img/join-us/${name}.png`, draw]),
  ),
}

/**
 * Some addresses depend on the data above: 3.34.0 is the newest version in the list, 9.9.9 is not
 * in it and so is refused, and the bundle id is the one with an empty history.
 */
export const examples: Example[] = [
  { address: '/aboutmotor', shows: '关于，新版菜单', as: 'android' },
  { address: '/aboutmotor?red=true', shows: '关于，旧版菜单和红点' },
  { address: '/aboutmotor?name=Garvik', shows: '关于另一个应用' },
  { address: '/aboutmotor?name=Pellun', shows: '关于骑行应用' },
  { address: '/aboutmotor?name=Resalo', shows: '关于二手车应用' },
  { address: '/aboutmotor?name=Pricova', shows: '关于报价应用' },
  { address: '/aboutmotor-shop', shows: '关于商家版', as: 'ios' },
  { address: '/about-velorn', shows: '公司介绍' },
  { address: '/link-our', shows: '联系我们' },
  { address: '/business', shows: '证照信息' },
  { address: '/company-info', shows: '公司信息' },
  { address: '/license', shows: '营业执照' },
  { address: '/license?type=2', shows: '两页的许可证' },
  { address: '/license?type=3', shows: '节目制作许可证' },
  { address: '/factory-contact', shows: '联系商务' },
  { address: '/function', shows: '版本历史', as: 'ios' },
  { address: '/function?bundleId=com.norvala.explore', shows: '没有版本记录' },
  { address: '/function-detail?appversion=3.34.0', shows: '版本说明' },
  { address: '/function-detail?appversion=9.9.9', shows: '版本不存在' },
  { address: '/join-us', shows: '在招职位' },
  { address: '/join-us-job?name=在线客服', shows: '职位详情' },
]
