/*
 * Answers the pages that list which personal information was collected and how often. The rows and
 * place counts are fixed, and only the counts are scaled to the period asked for. Both lists
 * require a logged-in reader, and a separate call checks the code and mobile number of the
 * identity step.
 */
import { refuse, type Area, type Call, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'

/**
 * The content is an example of the stored value and stays undefined where a row has none.
 */
type Row = [name: string, purpose: string, useCase: string, weeklyCount: number, content?: string]

/**
 * The keys are the type in the address of a detail page: type=4 shows the location row. An unknown
 * type gives undefined data, not an error.
 */
const rowsByType: Record<string, Row[]> = {
  1: [
    ['个人信息', '完善个人资料', '编辑个人资料', 1],
    ['手机号码', '创建账号，验证身份', '注册、登录', 1, '138****0001'],
    ['收货地址', '配送商品', '商城下单', 2],
    ['第三方账号信息（头像、昵称）', '快捷登录', '使用第三方账号登录', 0],
  ],
  2: [
    ['姓名', '实名认证', '申请认证、提现', 1],
    ['银行卡号', '发放收益', '绑定银行卡', 0],
  ],
  3: [
    ['搜索记录', '展示搜索历史', '搜索', 999],
    ['浏览记录', '展示浏览历史', '浏览内容', 999],
    ['收藏记录', '保存喜欢的内容', '收藏', 4],
    ['订单记录', '查询订单，处理售后', '下单', 1],
  ],
  4: [['位置信息', '记录骑行轨迹，查找附近的商家', '骑行记录、附近的经销商', 12]],
  5: [
    ['设备型号', '适配界面和功能', '使用应用', 3, '示例手机 X1'],
    ['OAID', '识别设备', '启动应用', 0],
    ['网络类型', '按网络状况加载图片', '浏览内容', 9, 'WLAN'],
  ],
}

/**
 * Sent as JSON text, not as an object, so the page parses it itself. The places keep this order,
 * the most visited first.
 */
const placeCounts = {
  上海市示例区示例路1号: 86,
  浙江省湖州市安吉县天荒坪盘山公路观景台停车场东侧入口: 5,
  浙江省杭州市西湖区: 2,
}

/**
 * Checks the reader before the answer is worked out, and puts the result under data.
 */
const forReader = (answer: (call: Call) => unknown) => (call: Call) =>
  readerOf(call) ? { data: answer(call) } : refuse(401, '请重新登录')

/**
 * Counts are per full week: for 30 days, 30 / 7 rounds down to 4, so a weekly 12 becomes 48. Fewer
 * than 7 days give 0. The identity check needs both the code and the reader's own mobile number.
 */
export const calls: Area = {
  'POST web/verifyMobileCode': call =>
    call.body.code === '123456' && call.body.mobile === readerOf(call)?.mobile
      ? null
      : refuse(1002, '验证码错误或已过期'),
  'GET web/fetchCollectedInfoList': forReader(({ query }) =>
    rowsByType[query.type]?.map(([name, purpose, useCase, weeklyCount, content]) => ({
      name,
      purpose,
      useCase,
      num: weeklyCount * Math.floor(Number(query.day) / 7),
      content,
    })),
  ),
  'GET web/fetchCollectedPlaceCounts': forReader(() => JSON.stringify(placeCounts)),
}

/**
 * With as const the value android keeps its literal type instead of widening to string.
 */
const inApp = { as: 'android', loggedIn: true } as const

export const examples: Example[] = [
  { address: '/personal-list-authentication', shows: '身份验证，验证码123456', ...inApp },
  { address: '/collection-checklist', shows: '个人信息的类别', ...inApp },
  { address: '/collection-checklist-detail?name=用户基本信息&type=1', shows: '基本信息', ...inApp },
  { address: '/collection-checklist-detail?name=用户使用记录信息&type=3', shows: '应用统计的记录', ...inApp },
  { address: '/collection-checklist-detail?name=位置信息&type=4', shows: '未登录，没有数据' },
  { address: '/collection-checklist-address', shows: '到访位置', ...inApp },
  { address: '/information-collection-list', shows: '收集清单全文' },
]
