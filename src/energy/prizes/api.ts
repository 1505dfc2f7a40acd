import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { pageOrEnd } from '../calls'

/** The send states of a won prize. Only a top-up can be under way. */
export const PrizeSendStatus = { unclaimed: 1, sent: 2, expired: 3, underWay: 5 } as const

function readPrize(raw: unknown) {
  const from = read.record(raw)
  return {
    userSnatchId: read.asSent(from.userSnatchId),
    rewardName: read.text(from.rewardName),
    rewardLevel: read.asSent(from.rewardLevel),
    snatchName: read.text(from.snatchName),
    /** Phone credit; every other prize is a JD card. */
    isTopUp: read.number(from.snatchAwardType) === 5,
    sendStatus: read.number(from.sendStatus),
    amount: read.text(from.amount),
    number: read.text(from.number),
    snatchTime: read.time(from.snatchTime),
  }
}
export type MyLotteryPrize = ReturnType<typeof readPrize>

function readCard(raw: unknown) {
  const { amount, cardNo, cardSecret } = read.record(raw)
  return { amount: read.text(amount), cardNo: read.text(cardNo), cardSecret: read.text(cardSecret) }
}
export type JdCardInfo = ReturnType<typeof readCard>

export const fetchMyLotteryPrizes = (page: number) => pageOrEnd('fetchMyLotteryPrizes', { page, limit: 10 }, readPrize)

/** For phone credit the server gives a card of the same value in its place. */
export const claimJdCard = (userSnatchId: read.Id) => answerOf(callByName('claimJdCard', { userSnatchId }), readCard)

export const viewJdCard = (userSnatchId: read.Id) => answerOf(callByName('viewJdCard', { userSnatchId }), readCard)

export const rechargePhonePrize = (userSnatchId: read.Id, phoneNumber: string) =>
  answerOf(callByName('rechargePhonePrize', { uid: getUserInfo().uid, userSnatchId, phoneNumber }), () => {})
