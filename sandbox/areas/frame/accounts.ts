import { createHash } from 'node:crypto'
import { refuse, remember, type Area, type Call } from '../../call.ts'

/**
 * Who can log in, each by name with the password 123456, or by number with the code 123456:
 * - "rider", 13800000001
 * - "weilan", 13800000002: a platform login finds her logged in on another device
 * Other numbers: 13700000000 may not receive codes, 13600000000 has asked for too many,
 * everything else is not registered. The platform code "expired" is refused.
 */
export interface Account {
  uid: number
  token: string
  username: string
  nickname: string
  avatar: string
  mobile: string
  gender: number
  province: string
  city: string
  followees: number
}

const accountsOf = remember((): Account[] => [
  {
    uid: 1001,
    token: 'token-of-rider',
    username: 'rider',
    nickname: '山路十八弯',
    avatar: '/static/img/avatar/1001.png',
    mobile: '13800000001',
    gender: 1,
    province: '上海市',
    city: '上海市',
    followees: 4,
  },
  {
    uid: 1002,
    token: 'token-of-weilan',
    username: 'weilan',
    nickname: '蔚蓝骑行日记',
    avatar: '/static/img/avatar/1002.png',
    mobile: '13800000002',
    gender: 2,
    province: '浙江省',
    city: '杭州市',
    followees: 27,
  },
])

const md5 = (text: string) => createHash('md5').update(text).digest('hex')
const passwordDigest = md5('123456')
const sentCode = '123456'

const blockedNumber = '13700000000'
const impatientNumber = '13600000000'

/** The logged-in reader behind a call. */
export const readerOf = (call: Call) => accountsOf(call).find(({ token }) => token === call.token)

const accountWith = (field: 'username' | 'mobile', call: Call) =>
  accountsOf(call).find(account => account[field] === call.body[field])

const followed = remember(() => new Set<string>())
/** As records tell it: 0 the reader follows the person, 2 not. */
export const followTypeOf = (call: Call, uid: string | number) => (followed(call).has(String(uid)) ? 0 : 2)

function follow(call: Call) {
  if (!readerOf(call) && !call.body.token) return refuse(401, '请重新登录')
  followed(call).add(String(call.body.followuid))
  return 0
}

export const calls: Area = {
  'POST web/followUser': follow,
  'POST web/followUserFromMiniProgram': follow,
  'POST web/unfollowUser': call => (followed(call).delete(String(call.body.followuid)) ? null : refuse(1, '尚未关注')),

  'GET web/fetchPersonalInfo': call => readerOf(call) ?? refuse(401, '请重新登录'),
  'POST web/trackEvent': () => null,

  'POST web/loginWithPassword': call =>
    (call.body.password === passwordDigest && accountWith('username', call)) || refuse(1001, '用户名或密码错误'),
  'POST web/loginWithSmsCode': call =>
    (call.body.code === sentCode && accountWith('mobile', call)) || refuse(1002, '验证码错误或已过期'),

  'GET web/checkMobileRegistered': ({ query, visitor }) => {
    if (query.mobile === blockedNumber) return refuse(112, '该手机号已注销，暂时无法接收验证码')
    const isKnown =
      query.mobile === impatientNumber || accountsOf({ visitor }).some(({ mobile }) => mobile === query.mobile)
    return isKnown ? refuse(111, '手机号已注册') : null
  },
  'POST web/sendSmsCode': ({ body }) =>
    body.mobile === impatientNumber ? refuse(113, '获取验证码过于频繁，请稍后再试') : null,
  // WeChat's user has agreed at once.
  'POST web/wechatLogin': ({ body }) => body.redirectH5Url,

  'GET web/fetchPlatformLoginStatus': ({ query }) =>
    query.username === 'weilan' ? { status: '1', times: Math.floor(Date.now() / 1000) - 5400 } : { status: '0' },
  'POST web/confirmPlatformLogin': ({ body }) =>
    body.guid === 'expired' ? refuse(1003, '二维码已过期，请重新扫码') : null,
}
