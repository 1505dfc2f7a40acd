/*
 * Turns the codes of patrol records, reports and listings into the texts and badge tones that
 * officers see. `statusOf` reduces a record to one label, `reportFacts` lays out a report as
 * labelled rows, and `plateLine` joins plate and mileage. A code without an entry gives a default
 * label, an undefined value or a shorter line, not an error.
 */
import { formatDate } from '@/frame/format'
import { reportTitleOf } from '@/used/reports/kinds'
import { otherViolation, violationOf } from '@/used/reports/violation/violations'
import type { PatrolListing, PatrolRecord, PatrolReport } from './api'

/** `tone` is a class of the theme's badge. */
interface Label {
  text: string
  tone?: 'brand' | 'accent' | 'success'
}

export const issues = { problem: 1, none: 2, unverified: 4 }

export const results: Record<number, Label | undefined> = {
  [issues.problem]: { text: '发现问题', tone: 'brand' },
  [issues.none]: { text: '未发现问题' },
  [issues.unverified]: { text: '无法核实' },
}

export const verdicts: Record<number, Label | undefined> = {
  0: { text: '待核验', tone: 'accent' },
  1: { text: '核验通过', tone: 'success' },
  2: { text: '核验不通过' },
}

/** A card stresses the rejection, the details the waiting. */
const cardVerdicts: Record<number, Label | undefined> = {
  0: { text: '待核验' },
  1: verdicts[1],
  2: { text: '核验不通过', tone: 'accent' },
}

export function statusOf({
  isUnderWay,
  issue,
  adminCheck,
}: Pick<PatrolRecord, 'isUnderWay' | 'issue' | 'adminCheck'>): Label {
  // Comes first, so a task under way hides any result or verdict it already carries.
  if (isUnderWay) return { text: '进行中', tone: 'brand' }
  // Only a found problem has its verdict shown: result 1 with verdict 2 reads 核验不通过, while result
  // 4 reads 无法核实 whatever the verdict. Unlisted codes, such as result 0, get the default.
  return (issue === issues.problem ? cardVerdicts[adminCheck] : results[issue]) ?? { text: '未发现问题' }
}

/** By report type: the problems that the form for violations doesn't offer. */
const furtherProblems: Record<string, Record<string, string> | undefined> = {
  1: { 9: '短信链接诈骗', 10: '平台订单纠纷', 11: '私下交易纠纷', 12: '其他交易纠纷' },
  4: { 102: '拒绝平台交易' },
}

function problemOf({ reportType, notCompliant, notCompliantDesc }: PatrolReport) {
  // This code is named by the report's own description, whatever the report type.
  if (notCompliant === otherViolation) return notCompliantDesc
  const violation = violationOf(notCompliant)
  // A violation's text counts only if its type matches the report's.
  return violation?.type === reportType ? violation.text : furtherProblems[reportType]?.[notCompliant]
}

export const reportFacts = (report: PatrolReport) => [
  { label: '举报类型', value: reportTitleOf(report.reportType) },
  { label: '问题类型', value: problemOf(report) },
  { label: '事件描述', value: report.eventDesc },
]

const plateStates = ['已上牌', '未上牌', '订单车']

/** "2021年3月上牌 / 0.86万公里" */
export function plateLine({
  placeStatus,
  placeTime,
  mileage,
}: Pick<PatrolListing, 'placeStatus' | 'placeTime' | 'mileage'>) {
  // Dropping the 0 after 年 turns 03月 into 3月 and leaves 10月 alone.
  const registered = placeStatus === 0 && formatDate(placeTime, 'YYYY年MM月上牌').replace('年0', '年')
  // 8649 km rounds to 86 hundreds, hence 0.86; a mileage of 0 is left out.
  return [registered || plateStates[placeStatus], mileage && `${Math.round(mileage / 100) / 100}万公里`]
    .filter(Boolean)
    .join(' / ')
}
