/*
 * Serves the questions of the help centre, grouped by category, with answers as ready HTML. One
 * call returns the whole set, whoever asks, and takes no search word or question id.
 */
import type { Area, Example } from '../../call.ts'

/**
 * The extra markup follows the closed paragraph, so it may hold blocks of its own. The id is what
 * a details address names, so it should be unique across categories.
 */
const question = (id: number, title: string, answer: string, more = '') => ({
  id,
  title,
  content: `<p>${answer}</p>${more}`,
})
/**
 * The name must match a picture in the start-help folder.
 */
const screenshot = (name: string) =>
  `<img class="issues-img" src="/static/img/start-help/${name}.png" alt="设置页面的截图">`

/** The centre shows them in reverse order. */
const categories = [
  { title: '商城订单', questionList: [question(31, '下单后多久发货？', '现货商品在付款后48小时内发货。')] },
  {
    title: '骑行记录',
    questionList: [
      question(
        21,
        '骑行轨迹为什么会中断？',
        '锁屏后，手机可能为了省电而停止定位。请允许Velorn始终获取位置，并在后台运行。',
        `${screenshot('location')}${screenshot('battery')}<p><span class="issues-link" data-url="/desc/start-help">查看各手机系统的设置教程</span></p>`,
      ),
      question(22, '如何删除一条骑行记录？', '在“我的-骑行记录”中向左滑动该记录，点击“删除”。'),
    ],
  },
  {
    title: '账号问题',
    questionList: [
      question(11, '如何更换账号绑定的手机号？', '在“我的-设置-账号和安全”中点击手机号，验证后即可更换。'),
      question(12, '收不到验证码怎么办？', '请检查短信是否被拦截，60秒后可以重新获取。'),
      question(13, '如何注销账号？', '在客服中心点击“注销账号”。注销后，账号中的内容和能量无法恢复。'),
      question(14, '忘记密码怎么办？', '先用手机验证码登录，再到“账号和安全”中设置新密码。'),
    ],
  },
]

export const calls: Area = { 'GET forum/public/motorotherController/helpCenter': () => categories }

/**
 * Question 21 is the one with screenshots and a link. The suggested search word occurs in the
 * titles of questions 11 and 13.
 */
export const examples: Example[] = [
  { address: '/call-center', shows: '客服中心', as: 'ios', loggedIn: true },
  { address: '/call-center/search', shows: '搜索问题，试试“账号”', as: 'android' },
  { address: '/call-center/question-details?id=21', shows: '带图片和链接的回答', as: 'android' },
  { address: '/call-center/question-details?type=usedCar', shows: '二手车发布规则' },
]
