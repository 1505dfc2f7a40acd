/*
 * Loads the periods of the energy lottery with their participants, helpers and winners, and sends
 * the calls with which a reader takes a number and joins. Calls go out by name, and readers turn
 * the raw answers into typed fields. Calls about one period take its id as `snatchId`. Joining has
 * two steps: `drawLuckyNumber` gives a number, and `joinLottery` enters with one.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { pageOrEnd } from '../calls'

/** The states of a period for the reader. */
export const LotteryPeriodStatus = { open: 1, joined: 2, awaitingDraw: 3, notStarted: 4, drawn: 5, full: 6 } as const

/**
 * Takes the raw value itself, so it serves both a single picture and, as the row reader, a list of
 * them.
 */
const readPicture = (raw: unknown) => read.text(read.record(raw).imgUrl)

function readPeriod(raw: unknown) {
  // `status` comes from `snatchDetailBtnStatus` and is to be compared with `LotteryPeriodStatus`.
  // `holdsPrize` is derived: a `userJumpType` of 4 or 5 makes it true, any other value false. Both
  // price fields stay text, so they need converting before any arithmetic.
  const from = read.record(raw)
  return {
    id: read.asSent(from.id),
    snatchName: read.text(from.snatchName),
    isSinglePrize: read.number(from.snatchType) === 1,
    goodsPriceStr: read.text(from.goodsPriceStr),
    goodsPrice: read.text(from.goodsPrice),
    picture: readPicture(from.goodsFirstImgInfo),
    detailPictures: read.list(from.goodsDetailImg, readPicture),
    snatchDesc: read.text(from.snatchDesc),
    jumpId: read.asSent(from.jumpId),
    jumpType: read.number(from.jumpType),
    jumpTitle: read.text(from.jumpTitle),
    applyNum: read.number(from.applyNum),
    status: read.number(from.snatchDetailBtnStatus),
    remainTime: read.number(from.remainTime),
    startTime: read.time(from.startTime),
    snatchTime: read.time(from.snatchTime),
    snatchNum: read.text(from.snatchNum),
    snatchUserName: read.text(from.snatchUserName),
    snatchUserAvatar: read.text(from.snatchUserAvatar),
    snatchUserCnt: read.number(from.snatchUserCnt),
    snatchMessage: read.text(from.snatchMessage),
    userSnatchNum: read.text(from.userSnatchNum),
    hasJoined: read.flag(from.userSnatchFlag),
    userEnergy: read.number(from.userEnergy),
    energy: read.number(from.energy),
    holdsPrize: [4, 5].includes(read.number(from.userJumpType)),
  }
}
export type LotteryPeriod = ReturnType<typeof readPeriod>

/**
 * What participants and helpers have in common. It expects a record, not a raw value, because its
 * callers read further fields from the same one.
 */
const readEntry = (from: read.Raw) => ({
  id: read.asSent(from.id),
  userId: read.asSent(from.userId),
  userName: read.text(from.userName),
  userAvatar: read.text(from.userAvatar),
  createTime: read.time(from.createTime),
})

/**
 * Reads winners as well as participants. `appSource` is matched with the `source` of the two apps
 * in `apps.ts`, so 1 stands for the parent app.
 */
function readParticipant(raw: unknown) {
  const from = read.record(raw)
  return {
    ...readEntry(from),
    userLuckyNum: read.text(from.userLuckyNum),
    appSource: read.number(from.appSource),
    /** Only winners have these two. */
    goodsLevel: read.number(from.goodsLevel),
    activityId: read.asSent(from.activityId),
  }
}
export type LotteryParticipant = ReturnType<typeof readParticipant>

/**
 * A helper's number is called `userNum`, a participant's `userLuckyNum`.
 */
function readHelper(raw: unknown) {
  const from = read.record(raw)
  return { ...readEntry(from), userNum: read.text(from.userNum) }
}
export type LotteryHelper = ReturnType<typeof readHelper>

export const fetchLotteryPeriod = (snatchId: read.Id) =>
  answerOf(callByName('fetchLotteryPeriod', { snatchId }), readPeriod)

/** Without an id no period runs, and the closing picture shows. */
export const fetchCurrentLotteryPeriod = () =>
  answerOf(callByName('fetchCurrentLotteryPeriod'), payload => {
    const { id, closeMessageImg } = read.record(payload)
    // The id becomes text here, while `readPeriod` leaves it as `read.asSent` gives it; compare
    // the two only after converting.
    return { id: String(read.id(id)), closeMessageImg: read.text(closeMessageImg) }
  })

/**
 * A refused page counts as the end of the list, because `pageOrEnd` then returns no rows and no
 * next page.
 */
export const fetchLotteryPeriods = (page: number) => pageOrEnd('fetchLotteryPeriods', { page, limit: 5 }, readPeriod)

/**
 * Here a refusal isn't turned into an end of the list as above, so callers have to handle it. The
 * limit comes after the spread and therefore holds for each request.
 */
export const fetchLotteryParticipants = (which: { snatchId: string; page: number; showFlag?: 1; lastId?: read.Id }) =>
  rowsOf(callByName('fetchLotteryParticipants', { ...which, limit: 20 }), readParticipant)

/**
 * The whole list comes in one answer, without paging.
 */
export const fetchLotteryHelpers = (snatchId: string) =>
  answerOf(callByName('fetchLotteryHelpers', { snatchId }), payload => read.list(payload, readHelper))

export const fetchLotteryWinners = (snatchId: string) =>
  answerOf(callByName('fetchLotteryWinners', { snatchId }), payload => {
    // `isSinglePrize` uses the same test as `readPeriod`, so the two must change together.
    // `isDrawn` is true for a `rewardStatus` of 3 alone. The winners pass through
    // `readParticipant`, which gives them `goodsLevel` and `activityId` too.
    const from = read.record(payload)
    return {
      snatchTip: read.text(from.snatchTip),
      isSinglePrize: read.number(from.snatchType) === 1,
      isDrawn: read.number(from.rewardStatus) === 3,
      winners: read.list(from.dezurMallUserSnatchVOList, readParticipant),
    }
  })
/**
 * Taken from the loader's result without its promise, since the reader is written inline and has
 * no type of its own.
 */
export type LotteryWinnerList = Awaited<ReturnType<typeof fetchLotteryWinners>>

/**
 * The payload is the number itself, kept as text, which is how `joinLottery` takes its
 * `luckyNumber`.
 */
export const drawLuckyNumber = (snatchId: read.Id) => answerOf(callByName('drawLuckyNumber', { snatchId }), read.text)

/** With `inviteId` the number is paid for by that friend's help, not with energy. */
export const joinLottery = (entry: { snatchId: read.Id; luckyNumber: string; inviteId?: read.Id }) =>
  answerOf(callByName('joinLottery', entry), () => {})
