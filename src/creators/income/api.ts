/*
 * Reads what creators earn: settlement sums, a paged list of essays with their income, and the
 * figures of a single essay. Amounts come out in two forms, as cents to calculate with and as text
 * to show, so check which one a field has before adding or formatting it.
 */
import { answerOf, httpClient, read, rowsOf } from '@/frame/server'
import { isSet } from '../answers'

/**
 * Adding in cents avoids the rounding errors that sums of decimal fractions pick up.
 */
const sumOf = (amounts: unknown, names: string[]) =>
  names.reduce((sum, name) => sum + read.cents(read.record(amounts)[name]), 0)

/** The sums are in cents, the other two amounts as sent. Gives nothing when the answer has no settled amount. */
export const fetchSettlementBaseInfo = () =>
  answerOf(httpClient.post('/uic/user/income/settlementCenterBaseInfo', {}), payload => {
    const from = read.record(payload)
    // Only the settled amount decides whether there is an answer; a missing `unsettledAmount` is
    // not checked for.
    if (!from.settledAmount) return undefined
    // The activity bonus counts towards the settled sum but has no part in the unsettled one.
    return {
      settled: sumOf(from.settledAmount, ['essayAmount', 'pgcAmount', 'actEssayBonus']),
      unsettled: sumOf(from.unsettledAmount, ['essayAmount', 'pgcAmount']),
      withdrawable: read.text(from.withdrawAmount) || '0',
      withdrawn: read.text(from.allWithdrawAmount) || '0',
    }
  })

export function readEssayIncome(raw: unknown) {
  const from = read.record(raw)
  const figure = (name: string) => read.text(from[name]) || '0'
  // `hasStatusLine` holds without an activity income status, or when `actType` is below 1; a
  // missing `actType` counts as 1, so a set status alone gives false. `awaitsActivityIncome` needs
  // a `calStatus` of exactly '0', so a missing one does not qualify. `amount` stays text while
  // `bonus` is in cents.
  return {
    essayId: read.asSent(from.essayId),
    subject: read.text(from.subject),
    title: read.text(from.title),
    coverImg: read.text(from.coverImg),
    essayType: read.text(from.essayType),
    publishTime: read.text(from.publishTime),
    hasStatusLine: !isSet(from.actIncomeStatus) || read.number(from.actType, 1) < 1,
    isQualified: isSet(from.reachStatus),
    isPrime: isSet(from.prime),
    lowPrimeDesc: read.text(from.lowPrimeDesc),
    effectiveRead: read.number(from.effectiveRead),
    isSuspectedAi: read.flag(from.aiFlag),
    incomeFactor: figure('incomeFactor'),
    tagFactor: figure('tagFactor'),
    creatorLevelFactor: figure('creatorLevelFactor'),
    replyEssayFactor: figure('replyEssayFactor'),
    amount: figure('amount'),
    /** Cents */
    bonus: read.cents(from.bonus),
    activityEssayStatus: read.text(from.activityEssayStatus),
    isInvited: read.flag(from.type),
    hasMinimum: read.flag(from.minimumStatus),
    awaitsActivityIncome: read.text(from.calStatus) === '0' && read.flag(from.actIncomeStatus),
  }
}

export type EssayIncomeItem = ReturnType<typeof readEssayIncome>

export async function fetchEssayIncomeList(
  filter: { publishBeginTime: string; publishEndTime: string; reachStatus: string },
  page: number,
) {
  // The fixed fields follow the spread, so nothing in `filter` can replace them.
  const request = { ...filter, activeStatus: 1, limit: 10, page }
  const { rows, haveNextPage } = await rowsOf(
    httpClient.post('/uic/user/income/essayIncomeList', request),
    readEssayIncome,
    read.listData,
  )
  // A missing flag becomes `false`, which ends the paging.
  return { rows, haveNextPage: Boolean(haveNextPage) }
}

/**
 * Can be called without an answer and then gives the same fields, with '0' for the text figures,
 * so a page has something to show while it loads.
 */
export function readEssayData(raw?: unknown) {
  const from = read.record(raw)
  const figure = (name: string) => read.text(from[name]) || '0'
  // `readDur` is the one field given as a number; the others stay text as sent.
  return {
    baseScore: figure('baseScore'),
    realViewNum: figure('realViewNum'),
    essayIncome: figure('essayIncome'),
    ctr: figure('ctr'),
    /** Seconds */
    readDur: read.number(from.readDur),
    readPercent: figure('readPercent'),
    replyCnt: figure('replyCnt'),
    praiseCnt: figure('praiseCnt'),
    shareCnt: figure('shareCnt'),
    favCnt: figure('favCnt'),
  }
}

export const fetchEssayData = (essayId?: string) =>
  answerOf(httpClient.get('/uic/user/income/getEssayData', { params: { essayId } }), readEssayData)
