/*
 * Answers the calls of a grid prize draw from a fixed list of awards and a few activities. The
 * detail call and the draw both build the activity with `activityOf`, which joins fixed settings
 * with the visitor's balance and the draws kept in `stateOf`. A draw pays first, is then recorded,
 * and only after that credits won energy and puts a win at the front of the prizes.
 */
import { page, refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { balanceOf, moveEnergy } from './account.ts'
import { riderAt } from '../../data/riders.ts'
import { readerOf } from '../frame/accounts.ts'

const [none, energy, card] = [1, 2, 3]

/**
 * `awardName` is picked by `awardType - 1`, so the names must stay in the order of the type
 * numbers: type 2 with 20 gives "20能量".
 */
const awardList = [
  [energy, 20],
  [card, 50],
  [none, 0],
  [energy, 100],
  [card, 10],
  [energy, 500],
  [none, 0],
  [card, 200],
].map(([awardType, awardAmount], index) => ({
  awardId: index + 1,
  awardType,
  awardAmount,
  awardName: ['谢谢参与', `${awardAmount}能量`, `${awardAmount}元京东卡`][awardType - 1],
}))
const wins = awardList.filter(({ awardType }) => awardType !== none)
const winAt = (index: number) => ({ ...wins[index % wins.length], winTime: Date.now() - (index + 1) * 40_000_000 })

/** By id. A `dailyLimit` of -1 is no limit. */
const activities: Record<string, { shows: string; status?: number; dailyLimit?: number; useEnergyCnt?: number }> = {
  1: { shows: '九宫格抽奖' },
  2: { shows: '不限次数', dailyLimit: -1 },
  3: { shows: '能量不够', useEnergyCnt: 5000 },
  4: { shows: '已结束', status: -1 },
}

const stateOf = remember(() => ({
  draws: new Array<string>(),
  prizes: Array.from({ length: 13 }, (_, index) => winAt(index)),
}))

/**
 * Callers must check the id first, since destructuring an unknown activity throws.
 */
function activityOf(id: string, call: Call) {
  const { status = 1, dailyLimit = 3, useEnergyCnt = 50 } = activities[id]
  // Draws are counted per id: a limit of 3 after one draw leaves 2. Without a limit `leftDrawCnt`
  // is -1, while `dailyLimit` is given as 999.
  return {
    activityId: Number(id),
    activityName: '能量幸运九宫格',
    awardList,
    useEnergyCnt,
    accountEnergy: balanceOf(call),
    leftDrawCnt: dailyLimit < 0 ? -1 : dailyLimit - stateOf(call).draws.filter(drawn => drawn === id).length,
    dailyLimit: dailyLimit < 0 ? 999 : dailyLimit,
    status,
    description: `<b>参与方式</b>\n每次抽奖消耗${useEnergyCnt}能量，次数每天0点重置。\n\n<b>奖品发放</b>\n能量即时到账，京东卡在24小时内以系统通知发送。`,
  }
}

export const calls: Area = {
  'GET web/fetchGridLotteryDetail': call =>
    activities[call.query.activityId] ? activityOf(call.query.activityId, call) : refuse(1, '活动不存在'),
  // The prizes come in turn: 100 energy, a JD card, nothing, and so on.
  'POST web/drawGridLottery'(call) {
    const id = String(call.body.activityId)
    if (!readerOf(call)) return refuse(401, '请先登录')
    const activity = activities[id] && activityOf(id, call)
    // An unknown id fails on the status. The -1 of an unlimited activity is truthy and passes;
    // only 0 left stops the draw.
    if (activity?.status !== 1 || !activity.leftDrawCnt) return refuse(1, '现在不能抽奖')
    // Paying comes before `draws.push`, so a draw that can't be paid neither uses up a turn nor
    // moves the sequence on.
    if (!moveEnergy(call, '能量抽好礼', -activity.useEnergyCnt)) return { status: 2, awardType: none }
    const { draws, prizes } = stateOf(call)
    // `push` gives the new length, so the first draw takes place 3 of the list (100 energy) and
    // the ninth starts over. The sequence runs on across activities, because they share `draws`.
    const award = awardList[[3, 4, 6, 0, 2, 1, 5, 7][(draws.push(id) - 1) % awardList.length]]
    if (award.awardType === energy) moveEnergy(call, '抽奖获得能量', award.awardAmount)
    if (award.awardType !== none) prizes.unshift({ ...award, winTime: Date.now() })
    return { ...award, status: Number(award.awardType !== none) }
  },
  'GET web/fetchGridLotteryWinners': () =>
    Array.from({ length: 12 }, (_, index) => ({ ...winAt(index), userName: riderAt(index).nickname })),
  'GET web/fetchMyGridPrizes': call => page(readerOf(call) ? stateOf(call).prizes : [], call),
}

export const examples: Example[] = [
  ...Object.entries(activities).map(([id, { shows }]): Example => ({
    address: `/energy/grid-lottery?id=${id}`,
    shows,
    as: 'android',
    loggedIn: true,
  })),
  { address: '/energy/grid-lottery?id=1&share=1', shows: '分享出去的九宫格' },
  { address: '/energy/grid-lottery?id=9', shows: '没有这个活动' },
  { address: '/energy/grid-prize-list', shows: '九宫格的奖品', as: 'android', loggedIn: true },
  { address: '/energy/grid-rules', shows: '九宫格规则，直接打开时为空' },
]
