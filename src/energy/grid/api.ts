/*
 * Loads a grid lottery with its prizes, draws from it, and lists wins. A draw, the winners and the
 * reader's own prizes are all read by `readAward`, so they can share pictures and texts.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { pageOrEnd } from '../calls'

/**
 * Keys of the picture and note tables in `awards.ts`; a new type needs entries there, or it shows
 * the picture for no prize.
 */
export const AwardType = { none: 1, energy: 2, jdCard: 3 } as const
export const DrawStatus = { lost: 0, won: 1, shortOfEnergy: 2 } as const

/**
 * `awardId` is made text, because the ring finds a drawn prize by strict comparison with the ids
 * in `awardList`.
 */
export function readAward(raw: unknown) {
  const from = read.record(raw)
  return {
    awardId: read.text(from.awardId),
    awardName: read.text(from.awardName),
    awardType: read.number(from.awardType),
    awardAmount: read.text(from.awardAmount),
    /** A `DrawStatus`, in the answer of a draw. */
    status: read.number(from.status),
    /** In lists of wins. */
    winTime: read.time(from.winTime),
    userName: read.text(from.userName),
  }
}
export type LotteryAward = ReturnType<typeof readAward>

/**
 * The game lowers `accountEnergy` and `leftDrawCnt` on this very object while a draw runs, so the
 * fields must stay writable.
 */
function readActivity(raw: unknown) {
  const from = read.record(raw)
  return {
    activityId: read.asSent(from.activityId),
    activityName: read.text(from.activityName),
    awardList: read.list(from.awardList, readAward),
    useEnergyCnt: read.number(from.useEnergyCnt),
    accountEnergy: read.number(from.accountEnergy),
    /** -1: no limit. */
    leftDrawCnt: read.number(from.leftDrawCnt),
    dailyLimit: read.number(from.dailyLimit),
    status: read.number(from.status),
    description: read.text(from.description),
  }
}
export type GridLotteryActivity = ReturnType<typeof readActivity>

/**
 * An answer without an `activityId` is treated by `useGridLottery` as no activity.
 */
export const fetchGridLotteryDetail = (activityId: string) =>
  answerOf(callByName('fetchGridLotteryDetail', { activityId }), readActivity)

export const drawGridLottery = (activityId: string) =>
  answerOf(callByName('drawGridLottery', { activityId }), readAward)

/**
 * One fixed page of 20, unlike the prizes below, which are paged.
 */
export const fetchGridLotteryWinners = (activityId: string) =>
  rowsOf(callByName('fetchGridLotteryWinners', { page: 1, limit: 20, activityId }), readAward)

/** The reader's prizes of all activities. */
export const fetchMyGridPrizes = (page: number) => pageOrEnd('fetchMyGridPrizes', { page, limit: 10 }, readAward)
