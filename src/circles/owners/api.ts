/*
 * Carries the requests for a circle owner's monthly report and contact, and for applying to lead a
 * circle. `readReport` reads both the monthly report and its fallback, so a page can show either
 * in the same way. The eligibility check and the application answer with the same kind of code, so
 * the caller has to look at the code after each.
 */
import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo } from '@/frame/session'

/**
 * The price stays a text, '0' when blank, while the energy and the number are read as numbers.
 */
function readPrize(raw: unknown) {
  const from = read.record(raw)
  return {
    energy: read.number(from.energy),
    awardPic: read.text(from.awardPic),
    awardName: read.text(from.awardName),
    awardNum: read.number(from.awardNum),
    awardPrice: read.text(from.awardPrice) || '0',
  }
}

/**
 * The keys are field names of the payload, and their order here is the order of `figures` in the
 * report. A new entry adds a figure without any change to the reader.
 */
const figureLabels = {
  activeCnt: '活跃天数',
  operateCnt: '有效操作次数',
  rejectOperateCnt: '驳回操作次数',
  operateRateStr: '操作率',
  newUserCount: '新增圈友',
  likeCnt: '点赞数',
  commentCnt: '评论数',
  contentCnt: '内容数',
}

/**
 * Only the results 1, 2 and 3 count as passed; 0 or 4 do not. A blank figure becomes '0' and a
 * blank description '-', so neither leaves a gap on the page.
 */
export function readReport(payload: unknown) {
  const from = read.record(payload)
  return {
    /** "2024-05" */
    businessDate: read.text(from.businessDate),
    userAvatar: read.text(from.userAvatar),
    userName: read.text(from.userName),
    hoopName: read.text(from.hoopName),
    isPassed: [1, 2, 3].includes(read.number(from.assessResult)),
    assessResultDesc: read.text(from.assessResultDesc) || '-',
    figures: Object.entries(figureLabels).map(([name, label]) => ({ label, value: read.text(from[name]) || '0' })),
    address: read.text(from.address),
    phoneInfo: read.text(from.phoneInfo),
    prizes: read.list(from.dezurHoopAwardConfigVOList, readPrize),
  }
}

export type MonthlyReport = ReturnType<typeof readReport>

/** Without a month: the latest report. */
export const fetchCircleMonthlyReport = (id: string, businessDate?: string) =>
  answerOf(callByName('fetchCircleMonthlyReport', { id, businessDate }), readReport)

/** Stands in for a report that the server refuses. */
export const fetchCircleReportFallback = () => answerOf(callByName('fetchCircleReportFallback'), readReport)

export const updateCircleContact = (contact: { id: string; address: string; phoneInfo: string }) =>
  answerOf(callByName('updateCircleContact', contact), () => {})

/** Gives the code of the certification that the reader lacks; 0 when there is none. */
export const checkCircleLeaderEligibility = (hoopId: string) =>
  answerOf(callByName('checkCircleLeaderEligibility', { hoopId, applyId: getUserInfo().uid }), read.number)

/** Answers like `checkCircleLeaderEligibility`; with 0 the application is recorded. */
export function applyCircleLeader(hoopId: string, answers: object) {
  // The same uid goes out under two names. `answers` is spread last, so a field in it called
  // `autherid`, `hoopId` or `applyId` would replace the value given here.
  const { uid } = getUserInfo()
  return answerOf(callByName('applyCircleLeader', { autherid: uid, hoopId, applyId: uid, ...answers }), read.number)
}
