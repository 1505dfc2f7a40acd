/*
 * Holds the violations that can be reported and the rules of their form. A report starts in
 * `emptyReport`, changes its violation through `withViolation`, is checked by `complaintOf` and
 * becomes the fields to send in `detailOf`. The list of violations decides both which choices a
 * kind offers and which kind the report is filed as.
 */
import { firstComplaint } from '@/frame/form/checks'
import { UsedCarReportType as type } from '../kinds'

export const identityTheft = '204'
/**
 * Has no entry in `violations`, so its text and its kind come from the fallbacks in
 * `violationChoices` and `detailOf`.
 */
export const otherViolation = '8'

interface Violation {
  code: string
  text: string
  /** The kind that the report is filed as, whichever one the reporter started from. */
  type: string
  hint?: string
}

const violations: Violation[] = [
  {
    code: '101',
    text: '销售车型与实际不符',
    type: type.false,
    hint: '相关违规需填写正确的车型，并说明与当前车型不符之处',
  },
  {
    code: '109',
    text: '销售款型与实际不符',
    type: type.false,
    hint: '相关违规需填写正确的款型，并说明与当前款型不符之处',
  },
  { code: '105', text: '卖家无车或车子已经卖掉了', type: type.false },
  { code: '106', text: '卖家故意不卖', type: type.false },
  { code: '108', text: '无法与卖家取得联系', type: type.false },
  { code: identityTheft, text: '盗用他人信息', type: type.false },
  { code: '301', text: '重复铺货、打广告', type: type.spam },
  { code: '103', text: '低价引流（实际售价更高）', type: type.spam },
  { code: '201', text: '水车', type: type.illegal },
]

/**
 * Undefined for "8" and for the empty code of a new report.
 */
export const violationOf = (code: string) => violations.find(violation => violation.code === code)

/**
 * Keeps the order of the list: kind "4" gives 301, then 103.
 */
export const violationCodesOf = (kind: string) => violations.filter(({ type }) => type === kind).map(({ code }) => code)

/** "其他" follows every list. */
export const violationChoices = (codes: string[]) =>
  [...codes, otherViolation].map(value => ({ value, text: violationOf(value)?.text ?? '其他' }))

/** What doesn't carry over between identity theft and the other violations. */
const emptyStatement = () => ({
  description: '',
  pictures: new Array<string>(),
  fullName: '',
  contact: '',
  portraitSide: '',
  emblemSide: '',
})

/**
 * Built anew on each call, so that two reports don't share one array of pictures.
 */
export const emptyReport = () => ({ code: '', otherText: '', isSelf: '', acceptsLiability: false, ...emptyStatement() })

export type ViolationReport = ReturnType<typeof emptyReport>

/**
 * Returns a new report and leaves the given one as it was; the same code gives back the very same
 * object.
 */
export function withViolation(report: ViolationReport, code: string): ViolationReport {
  if (code === report.code) return report
  // True in both directions, so identity data doesn't end up in a report on something else. From
  // 101 to 109 the text and pictures stay.
  const startsOver = code === identityTheft || report.code === identityTheft
  // Spreading `false` adds nothing. The empty statement has to come after `report` to replace its
  // values.
  return { ...report, code, otherText: '', isSelf: '', ...(startsOver && emptyStatement()) }
}

/**
 * Checks run from top to bottom. The identity questions apply to theft alone, while description
 * and pictures are needed for every violation.
 */
export function complaintOf(report: ViolationReport) {
  const isTheft = report.code === identityTheft
  return firstComplaint([
    [!report.code, '请选择违规类型'],
    [report.code === otherViolation && !report.otherText, '请填写其他违规类型'],
    [isTheft && !report.fullName, '请填写你的姓名'],
    [isTheft && !report.portraitSide, '请上传身份证人像面'],
    [isTheft && !report.emblemSide, '请上传身份证国徽面'],
    [isTheft && !report.contact, '请填写你的联系方式'],
    [!report.description, '请简要描述举报问题'],
    [!report.pictures.length, '请上传举报凭证'],
    [report.isSelf === '1' && !report.acceptsLiability, '请阅读并勾选法律声明'],
  ])
}

/**
 * The kind goes out as a number: 103 is listed under "4" and is filed as 4. A code without an
 * entry is filed as 2.
 */
export const detailOf = (report: ViolationReport) => ({
  reportType: Number(violationOf(report.code)?.type ?? type.false),
  reportImgs: report.pictures.join(','),
  notCompliant: report.code,
  notCompliantDesc: report.otherText,
  eventDesc: report.description,
  myContactWay: report.contact,
  isSelf: report.isSelf,
  tortUserName: report.fullName,
  identityBefore: report.portraitSide,
  identityBack: report.emblemSide,
})
