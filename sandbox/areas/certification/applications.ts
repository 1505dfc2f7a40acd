import { refuse, remember, send, type Area, type Call } from '../../call.ts'
import { readerOf, type Account } from '../frame/accounts.ts'

/**
 * Both accounts have passed the real-name check, and "weilan" is a creator. A review takes 20 seconds: the first
 * application of a kind fails, the next one passes. A text holding "广告" is refused.
 * The app's real-person check is always passed, and a post from its composer is a work of good quality.
 * "/certification-states/9:3,out:2,works:0/<page>" opens a page with other states: by kind code, of the outside
 * platform's application, and the count of works.
 */
const [inReview, passed, failed, notApplied] = [0, 1, 2, 3]
const reviewTakes = 20_000

const sentAt = remember(() => new Map<string, number[]>())
const renamed = remember(() => new Set<number>())

const presets = remember(() => new Map<string, number>())

function openWithStates(call: Call) {
  presets(call).clear()
  sentAt(call).clear()
  for (const [name, state] of call.params.states.split(',').map(pair => pair.split(':')))
    presets(call).set(name, Number(state))
  const page = `/${encodeURIComponent(call.params.page)}?${new URLSearchParams(call.query)}`
  return send('', { status: 302, headers: { Location: page } })
}

function stateOf(call: Call, { uid }: Account, kind: string) {
  const times = sentAt(call).get(`${uid}:${kind}`) ?? []
  if (!times.length)
    return presets(call).get(kind) ?? (kind === '9' || (kind === '2' && uid === 1002) ? passed : notApplied)
  if (Date.now() - times[times.length - 1] < reviewTakes) return inReview
  return times.length > 1 ? passed : failed
}

function preset(call: Call, name: string, state: number) {
  presets(call).set(name, state)
  return null
}
const worksOf = (call: Call) => presets(call).get('works') ?? 1

const forReader = (answer: (call: Call, reader: Account) => unknown) => (call: Call) => {
  const reader = readerOf(call)
  if (!reader) return refuse(401, '请重新登录')
  return JSON.stringify(call.body).includes('广告')
    ? refuse(1310, '内容含有违规信息，请修改后提交')
    : answer(call, reader)
}

function apply(call: Call, { uid }: Account, kind: string) {
  const key = `${uid}:${kind}`
  sentAt(call).set(key, [...(sentAt(call).get(key) ?? []), Date.now()])
  return null
}

const employed = '1、<b>工作证</b>或工牌照片<br>2、加盖公章的在职证明'
const licensed = (paper: string) => `1、<b>${paper}</b><br>2、加盖公章的在职证明`
const professions = Object.entries({
  车辆服务: { 维修技师: licensed('维修职业资格证'), 改装技师: employed, 二手车评估师: licensed('鉴定评估师证书') },
  体育赛事: {
    职业车手: '1、<b>赛车执照</b><br>2、近两年的参赛成绩证明',
    驾驶教练: licensed('教练员证'),
    赛事裁判: licensed('裁判员证'),
  },
  文化传媒: { 记者: licensed('记者证'), 摄影师: '1、摄影协会<b>会员证</b><br>2、获奖证书或发表作品', 自由撰稿人: '' },
  医疗救援: { 医生: licensed('医师执业证书'), 救援队员: employed },
  法律保险: { 律师: licensed('律师执业证'), 保险理赔员: employed },
}).map(([name, tips]) => ({ name, list: Object.entries(tips).map(([profession, tip]) => ({ name: profession, tip })) }))

export const calls: Area = {
  'GET /certification-states/:states/:page': openWithStates,
  'GET web/fetchCertificationStatus': forReader((call, reader) => ({
    status: stateOf(call, reader, call.query.type),
    thirdStatus: stateOf(call, reader, 'out'),
    gender: reader.gender,
    avatar: 1,
    mobile: 1,
    wechat: Number(reader.uid === 1002),
    city: 1,
    viewCnt: reader.uid === 1002 ? 3 : 1,
    primeCnt: reader.uid === 1002 ? 26 : 7,
  })),
  'GET web/fetchVideoCount': forReader(worksOf),
  'POST app/passRealPersonCheck': call => preset(call, '9', passed),
  'POST app/releaseStory': call => preset(call, 'works', worksOf(call) + 1),
  'GET web/fetchProfessionList': () => JSON.stringify(professions),

  // "rider" counts as a name that the system gave.
  'GET web/checkNicknameUsable': forReader((call, { uid }) => uid !== 1001 || renamed(call).has(uid)),
  'POST web/submitNickname': forReader((call, { uid }) => {
    renamed(call).add(uid)
    return null
  }),
  'POST web/continueFemaleApplication': forReader((_, reader) => {
    reader.gender = 2
    return null
  }),
  'POST web/submitCertification': forReader((call, reader) => apply(call, reader, String(call.body.type))),
  'POST web/submitExternalCreatorCertification': forReader((call, reader) => apply(call, reader, 'out')),
}
