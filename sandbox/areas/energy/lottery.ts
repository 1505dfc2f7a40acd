/*
 * Plays a weekly lottery in which riders pay energy for a lucky number, with periods fixed in
 * every stage from not started to drawn. `periodOf` turns a period into what the client gets,
 * mixing in the reader's own number and balance, and `join` reads the price from that same result.
 * Numbers, helpers and the help given are remembered in `stateOf`, so a number chosen in `join`
 * shows up in later period and helper calls.
 */
import { page, refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { balanceOf, moveEnergy } from './account.ts'
import { riderAt, type Rider } from '../../data/riders.ts'
import { models, vehiclePicture } from '../../data/vehicles.ts'
import { artwork } from '../activities/publish.ts'
import { readerOf } from '../frame/accounts.ts'

const hour = 3_600_000
const [open, joined, awaitingDraw, notStarted, drawn, full] = [1, 2, 3, 4, 5, 6]
/**
 * The drawn periods are dated by their distance from this one, so moving it shifts their draw
 * times too.
 */
const current = 21
const model = models[0]

/** By id; those with `shows` are examples. The number 88888 is taken in every period. */
const periods: Record<string, { status: number; shows?: string; ownNumber?: string; more?: object }> = {
  23: { status: open, shows: '能量不够的一期', more: { energy: 5000 } },
  22: { status: notStarted, shows: '未开始' },
  [current]: { status: open },
  20: { status: open, shows: '已参与，有好友助力', ownNumber: '52013' },
  19: { status: full, shows: '人数已满' },
  18: { status: awaitingDraw, shows: '待开奖', ownNumber: '66168' },
  17: {
    status: drawn,
    shows: '已开奖，我中了奖',
    ownNumber: '10562',
    more: { userJumpType: 4, snatchMessage: '恭喜你获得二等奖，点击领取京东卡' },
  },
  16: { status: drawn, shows: '已开奖，单个奖品', more: { snatchType: 1, snatchUserCnt: 1 } },
  ...Object.fromEntries([15, 14, 13, 12, 11].map(id => [id, { status: drawn }])),
  10: {
    status: drawn,
    shows: '无人中奖，不公开名单',
    more: { snatchUserName: '', snatchUserAvatar: '', snatchUserCnt: 0, goodsPrice: 0, goodsPriceStr: '' },
  },
}

/**
 * Higher ids are older, by 7 minutes each, so a list in order of id has the latest entry first.
 */
const asEntry = ({ uid, nickname, avatar }: Rider, id: number) => ({
  id,
  userId: uid,
  userName: nickname,
  userAvatar: avatar,
  createTime: Date.now() - id * 420_000,
})

/**
 * Multiplying by 7919 spreads the numbers without chance, so they are the same on each start.
 * Index 10 gives 13 * 7919 = 102947, cut to 2947 and padded to "02947".
 */
const participants = Array.from({ length: 47 }, (_, index) => ({
  ...asEntry(riderAt(index), index + 1),
  userLuckyNum: String(((index + 3) * 7919) % 100_000).padStart(5, '0'),
  appSource: index % 3 ? 2 : 1,
}))

/**
 * Keys of `numbers` are strings, as `Object.entries` gives them, so lookups need a string id.
 * Helper 901 has used its number already; 902 and 903 have an empty one, which `join` can fill
 * once.
 */
const stateOf = remember(() => ({
  numbers: new Map(Object.entries(periods).map(([id, { ownNumber }]) => [id, ownNumber])),
  helpers: ['70707', '', ''].map((userNum, index) => ({ ...asEntry(riderAt(index + 4), 901 + index), userNum })),
  hasHelped: false,
}))

const prizePicture = '/static/img/assets/energy/main-prize.png'

/**
 * The id must exist in `periods`. The order of the spreads matters: `more` comes last and
 * overrides the rest, which is how period 23 costs 5000 instead of 100 and period 10 loses the
 * winner that drawn periods get. An open period with an own number gives the button status
 * `joined`. The draw is at 22:00 local time, four days ago for period 17 (17 - 21), and two days
 * ahead for those not drawn.
 */
function periodOf(id: string, call: Call) {
  const { status, more } = periods[id]
  const userSnatchNum = readerOf(call) && stateOf(call).numbers.get(id)
  const { nickname, avatar } = riderAt(0)
  return {
    id: Number(id),
    snatchName: `第${id}期 ${model.brand.brandName}${model.goodName}整车一台`,
    snatchType: 2,
    goodsPriceStr: `${model.price}+2700`,
    goodsPrice: model.price + 2700,
    goodsFirstImgInfo: { imgUrl: prizePicture },
    goodsDetailImg: [
      { imgUrl: vehiclePicture(model.goodId) },
      {
        imgUrl: artwork('sheet', 'festive', '本期奖品', '一等奖：整车一台', '二等奖：100元京东卡', '三等奖：20元话费'),
      },
    ],
    snatchDesc: '快乐星期四，用能量选一个幸运号码，整车带回家。\n邀请新用户助力，每期最多再得10个号码。',
    jumpId: model.goodId,
    jumpType: 3,
    jumpTitle: `${model.brand.brandName} ${model.goodName}`,
    applyNum: participants.length + (userSnatchNum ? 1 : 0),
    snatchDetailBtnStatus: status === open && userSnatchNum ? joined : status,
    remainTime: status === open ? 53 * hour : 0,
    startTime: Date.now() + 24 * hour,
    snatchTime: new Date().setHours(22, 0, 0, 0) + (status === drawn ? Number(id) - current : 2) * 24 * hour,
    userSnatchNum,
    userSnatchFlag: Boolean(userSnatchNum),
    userEnergy: balanceOf(call),
    energy: 100,
    ...(status === drawn && {
      snatchNum: '10561',
      snatchUserName: nickname,
      snatchUserAvatar: avatar,
      snatchUserCnt: 6,
    }),
    ...more,
  }
}

/**
 * Enters a period with a number of the reader's own, or with an `inviteId` uses the extra number
 * that a helper brought. Each refusal comes before anything is changed.
 */
function join(call: Call) {
  const [id, number] = [String(call.body.snatchId), String(call.body.luckyNumber)]
  const { numbers, helpers } = stateOf(call)
  if (!readerOf(call)) return refuse(401, '请先登录')
  if (periods[id]?.status !== open) return refuse(1, '报名时间已结束')
  if (number === '88888') return refuse(1, '该号码已被选走，换一个吧')
  // An extra number costs no energy and doesn't count as joining, so this branch returns before
  // both checks. The id is compared strictly and has to arrive as a number. The answer is the
  // number itself, not true.
  if (call.body.inviteId) {
    const helper = helpers.find(({ id, userNum }) => id === call.body.inviteId && !userNum)
    return helper ? (helper.userNum = number) : refuse(1, '该助力已使用')
  }
  if (numbers.get(id)) return refuse(1, '本期已参与')
  // Payment is the last check, so no other refusal costs energy, and the number is stored only
  // once it is paid for. The price comes from `periodOf` because a period may override it.
  if (!moveEnergy(call, '免费抽大奖', -periodOf(id, call).energy)) return refuse(1, '能量不足')
  numbers.set(id, number)
  return true
}

/**
 * The first is the drawn number. The next three share its first four digits, 1056, and the last
 * two only 105, which fits the levels given to them by index in `fetchLotteryWinners`. 10562 is
 * also the reader's own number in period 17.
 */
const winningNumbers = ['10561', '10560', '10562', '10569', '10571', '10581']
/**
 * `resolveInviteCommand` reads this back with a pattern that takes only digits around the hyphen,
 * so the two must change together.
 */
const commandOf = (periodId: unknown, userId: unknown) => `【快乐星期四】帮我助力 ￥${periodId}-${userId}￥`

/**
 * `Object.keys` gives whole-number keys in ascending order, however they were written, so the list
 * of drawn periods is reversed to run from 17 down to 10. Participants are paged by the last id
 * seen: the 47 come as 20, 20 and 7.
 */
export const calls: Area = {
  // No period runs for the second account.
  'GET web/fetchCurrentLotteryPeriod': call =>
    readerOf(call)?.uid === 1002
      ? { closeMessageImg: artwork('poster', 'festive', '敬请期待', '下一期正在筹备中') }
      : { id: current },
  'GET web/fetchLotteryPeriod': call =>
    periods[call.query.snatchId] ? periodOf(call.query.snatchId, call) : refuse(1, '活动不存在'),
  'GET web/fetchLotteryPeriods': call =>
    page(
      Object.keys(periods)
        .filter(id => periods[id].status === drawn)
        .reverse()
        .map(id => periodOf(id, call)),
      call,
    ),
  'GET web/fetchLotteryParticipants': ({ query }) =>
    query.snatchId === '22' ? [] : participants.filter(({ id }) => id > Number(query.lastId ?? 0)).slice(0, 20),
  'GET web/fetchLotteryHelpers': call =>
    readerOf(call) && ['20', '18'].includes(call.query.snatchId) ? stateOf(call).helpers : [],
  'GET web/fetchLotteryWinners'({ query: { snatchId } }) {
    const isDrawn = periods[snatchId]?.status === drawn
    // `userLuckyNum` must follow the spread, or the participant's own number would replace the
    // winning one.
    const winners = winningNumbers.map((userLuckyNum, index) => ({
      ...participants[index],
      userLuckyNum,
      goodsLevel: [1, 2, 2, 2, 3, 3][index],
      activityId: Number(snatchId),
    }))
    // Period 10 leaves out the first prize, which nobody won, and period 16 keeps only that one. A
    // period that isn't drawn, or doesn't exist, gets an empty list.
    return {
      snatchTip: '前四位相同得二等奖，前三位相同得三等奖，请在60天内领取奖品',
      snatchType: snatchId === '16' ? 1 : 2,
      rewardStatus: isDrawn ? 3 : 1,
      dezurMallUserSnatchVOList: isDrawn
        ? winners.slice(snatchId === '10' ? 1 : 0, snatchId === '16' ? 1 : undefined)
        : [],
    }
  },
  'POST web/drawLuckyNumber': () => String(Math.floor(Math.random() * 88_888)).padStart(5, '0'),
  'POST web/joinLottery': join,

  'POST web/createInviteCommand': call =>
    readerOf(call) ? commandOf(call.body.businessId, call.body.userId) : refuse(401, '请先登录'),
  'GET web/resolveInviteCommand'({ query }) {
    // "￥21-3002￥" gives period "21" and user "3002". Without a match the empty array leaves
    // `userId` undefined, which leads to the refusal.
    const [, businessId, userId] = /￥(\d+)-(\d+)￥/.exec(query.command ?? '') ?? []
    return userId ? { businessId, userId, firstImg: prizePicture } : refuse(1, '口令无效或已过期')
  },
  'POST web/helpLotteryFriend'(call) {
    const reader = readerOf(call)
    if (!reader) return refuse(401, '请先登录')
    // Both ids become strings, so it makes no difference whether the client sends a number or
    // text.
    if (String(reader.uid) === String(call.body.inviteUserId)) return refuse(1, '不能给自己助力')
    if (stateOf(call).hasHelped) return refuse(1, '每位新用户只能助力一次')
    // The assignment is also the answer, true. From then on the check above refuses, whichever
    // friend or period is asked for.
    return (stateOf(call).hasHelped = true)
  },
}

const inApp = { as: 'android', loggedIn: true } as const

/**
 * Periods without `shows` are skipped. The current one is among them, as the first address opens
 * it.
 */
export const examples: Example[] = [
  { address: '/energy-lottery', shows: '免费抽大奖：当前一期', as: 'ios', loggedIn: true },
  ...Object.entries(periods).flatMap(([id, { shows }]) =>
    shows ? [{ address: `/energy-lottery?snatchId=${id}`, shows, ...inApp }] : [],
  ),
  { address: '/energy-lottery?snatchId=21&share=1', shows: '分享出去的抽奖' },
  { address: '/energy-lottery-list', shows: '往期开奖', ...inApp },
  { address: '/energy-lottery-rules', shows: '抽奖规则' },
  { address: '/energy-lottery-user?snatchId=17', shows: '中奖者和参与人', ...inApp },
  { address: '/energy-lottery-user?snatchId=10', shows: '一等奖无人中奖' },
  { address: '/energy-lottery-user?snatchId=22', shows: '还没有人参与' },
  { address: '/energy-lottery-invite-record?snatchId=20', shows: '邀请好友，有助力记录', ...inApp },
  { address: '/energy-lottery-invite-record?snatchId=21', shows: '邀请好友，还没有助力', ...inApp },
  {
    address: `/energy-lottery-invite?command=${encodeURIComponent(commandOf(current, 3002))}`,
    shows: '帮他助力',
    ...inApp,
  },
]
