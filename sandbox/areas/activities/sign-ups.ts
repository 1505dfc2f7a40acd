/*
 * Takes sign-ups for campaigns through two groups of calls that share one remembered list. The
 * omni calls recognise a repeat by the reader's uid, `submitActivitySignUp` by the phone number;
 * both add entries through `signUp`, so the count includes either kind. The codes of the refusals
 * differ by call and by case.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { riderAt } from '../../data/riders.ts'
import { readerOf } from '../frame/accounts.ts'

/**
 * The SMS code is 123456. The club name "追风车队" is taken; 13900000000 may not sign up.
 * Every reader has signed up for campaign 2973.
 */
interface SignUp {
  activityId: string
  uid: string
  phone: unknown
  userName: unknown
}

const signUps = remember((): SignUp[] =>
  ['1001', '1002'].map(uid => ({ activityId: '2973', uid, phone: '13800000001', userName: '林晓' })),
)
const clubNames = remember(() => new Set<unknown>(['追风车队']))

export const hasPrizes = (activityId: string) => activityId === '2982'

const signUpsFor = (call: Call, activityId: string) => signUps(call).filter(entry => entry.activityId === activityId)
/**
 * Without a reader this looks for the uid 'undefined', while `signUp` stores an empty one, so
 * entries made without a reader never count as somebody's own.
 */
const ownSignUp = (call: Call, activityId: string) =>
  signUpsFor(call, activityId).find(({ uid }) => uid === String(readerOf(call)?.uid))

function refusalOf(mobile: unknown, code: unknown) {
  // An absent code passes; only a wrong one is refused. An empty string as the result means no
  // refusal.
  if (code && code !== '123456') return '验证码错误或已过期'
  return mobile === '13900000000' ? '该手机号暂时无法参加活动' : ''
}

function signUp(call: Call, activityId: string, code: unknown) {
  const { phone, userName } = call.body
  const refusal = refusalOf(phone, code)
  if (refusal) return refuse(3002, refusal)
  signUps(call).push({ activityId, uid: String(readerOf(call)?.uid ?? ''), phone, userName })
  return null
}

export const calls: Area = {
  'GET sign-up/sign/up/omni/user/sign/up'(call) {
    const own = ownSignUp(call, call.query.activityId)
    return own ? refuse(3001, '您已报名', `${own.phone},${own.userName}`) : null
  },
  'POST sign-up/sign/up/omni/sign/up/checkName/v2': call => String(clubNames(call).has(call.query.clubName)),
  'POST sign-up/sign/up/omni/user/sign/up/v2'(call) {
    const { type, clubName, validateCode } = call.body
    if (type === 1 && ownSignUp(call, call.query.activityId)) return refuse(3001, '您已报名，请勿重复提交')
    const refusal = signUp(call, call.query.activityId, validateCode)
    // The name is taken only after the sign-up went through, so a refused attempt leaves it free.
    if (!refusal && clubName) clubNames(call).add(clubName)
    return refusal
  },

  'POST web/submitActivitySignUp'(call) {
    const activityId = String(call.body.activityId)
    // A repeat is settled before the code is looked at, so a known phone with a wrong code is
    // still reported as a repeat.
    const isRepeat = signUpsFor(call, activityId).some(({ phone }) => phone === call.body.phone)
    if (!isRepeat) return signUp(call, activityId, call.body.code)
    return hasPrizes(activityId) ? refuse(7040017, '您已参与过本活动') : refuse(3001, '该手机号已报名')
  },
  'GET web/fetchSignUpCount': call => 1286 + signUpsFor(call, call.query.activityId).length,
  'GET web/fetchSignUpTicker': () =>
    [1, 4, 6, 9, 11].map(minutes => {
      const { avatar, nickname } = riderAt(minutes)
      return { avatar, content: `${nickname} ${minutes}分钟前报名成功` }
    }),
  'GET web/checkNeedSmsCode': ({ query }) => (query.uid === '1001' ? null : refuse(1, '需要验证手机号')),

  'POST carport/business/shop/special/query/price'({ body }) {
    const refusal = refusalOf(body.mobile, body.mobileCode)
    return refusal ? refuse(1, '', refusal) : null
  },
}
