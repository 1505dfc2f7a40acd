/*
 * Keeps a visitor's lottery prizes and lets the reader claim them as a gift card or a phone
 * top-up. Both ways look the prize up by id and status with `prizeIn` and then change the
 * remembered object, so the list shows the new state and a second claim finds nothing.
 */
import { page, refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'

const [card, topUp] = [4, 5]
const [unclaimed, sent, expired, underWay] = [1, 2, 3, 5]

/**
 * The two unclaimed ones must stay in front: `slice(2)` repeats only the others. That makes 12
 * prizes, 801 to 812, with 801 and 802 the ones to claim.
 */
const states = [
  [card, unclaimed],
  [topUp, unclaimed],
  [card, sent],
  [topUp, underWay],
  [topUp, sent],
  [card, expired],
  [topUp, expired],
]

/** Ids from 801, in every state. The number 17000000000 can't be topped up. */
const prizesOf = remember(() =>
  [...states, ...states.slice(2)].map(([snatchAwardType, sendStatus], index) => ({
    userSnatchId: 801 + index,
    rewardName: snatchAwardType === card ? '100元京东卡' : '20元话费',
    rewardLevel: snatchAwardType === card ? 2 : 3,
    snatchName: `快乐星期四第${17 - index}期`,
    snatchAwardType,
    sendStatus,
    amount: snatchAwardType === card ? 100 : 20,
    number: sendStatus === unclaimed ? '' : '13800000001',
    snatchTime: Date.now() + (sendStatus === expired ? -9 : 50 - index) * 86_400_000,
  })),
)

/**
 * The id may come in the body or the query, so both kinds of call can use this. Logged out, an
 * unknown id and another status all give undefined.
 */
const prizeIn = (status: number, call: Call) =>
  readerOf(call) &&
  prizesOf(call).find(
    ({ userSnatchId, sendStatus }) =>
      userSnatchId === Number(call.body.userSnatchId ?? call.query.userSnatchId) && sendStatus === status,
  )

const cardOf = ({ amount, userSnatchId }: { amount: number; userSnatchId: number }) => ({
  amount,
  cardNo: `JDE20260000${userSnatchId}`,
  cardSecret: `DEMO-0000-0${userSnatchId}`,
})

export const calls: Area = {
  'GET web/fetchMyLotteryPrizes': call => page(readerOf(call) ? prizesOf(call) : [], call),
  'POST web/claimJdCard'(call) {
    const prize = prizeIn(unclaimed, call)
    if (!prize) return refuse(1, '奖品已领取或已过期')
    // `Object.assign` changes the stored prize and returns it. A top-up may be claimed as a card
    // too: 802 becomes a card of 20.
    return cardOf(
      Object.assign(prize, { snatchAwardType: card, sendStatus: sent, rewardName: `${prize.amount}元京东卡` }),
    )
  },
  'GET web/viewJdCard'(call) {
    const prize = prizeIn(sent, call)
    return prize ? cardOf(prize) : refuse(1, '奖品尚未领取')
  },
  'POST web/rechargePhonePrize'(call) {
    const prize = prizeIn(unclaimed, call)
    const number = String(call.body.phoneNumber)
    if (!prize) return refuse(1, '奖品已领取或已过期')
    // Refused before the prize is touched, so it stays unclaimed and another number can be tried.
    if (number.startsWith('170')) return refuse(1, '该号段暂不支持充值')
    Object.assign(prize, { sendStatus: underWay, number })
    return true
  },
}

export const examples: Example[] = [
  { address: '/energy-lottery-jdlist', shows: '我的奖品，各种状态', as: 'android', loggedIn: true },
  { address: '/energy-lottery-jdlist', shows: '没有奖品' },
  { address: '/recharge?price=20&userSnatchId=802', shows: '话费充值', as: 'android', loggedIn: true },
]
