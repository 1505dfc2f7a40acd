/*
 * Defines the kinds of report with the cards that lead to them, and finds a card's title by its
 * code.
 */
import type { IconName } from '@/frame/ui/icons'

/** A card that leads on to one kind of report. */
export interface Kind {
  code: string
  title: string
  subtitle: string
  icon: IconName
}

/**
 * These codes are also what a report is filed under, so they can't be renumbered for the sake of
 * display.
 */
export const UsedCarReportType = { dispute: '1', false: '2', illegal: '3', spam: '4' }

const type = UsedCarReportType

/**
 * The order is that of the cards, not of the codes: 4 comes before 3.
 */
export const reportKinds: Kind[] = [
  { code: type.dispute, title: '诈骗及交易纠纷举报', subtitle: '短信诈骗（链接或二维码）、交易纠纷等', icon: 'wallet' },
  { code: type.false, title: '虚假车源举报', subtitle: '车源与实际不符或不存在、盗用他人信息等', icon: 'motorcycle' },
  { code: type.spam, title: '滥发信息举报', subtitle: '低价引流、打广告等情况', icon: 'bell' },
  { code: type.illegal, title: '违法违规举报', subtitle: '发布的车源为水车等非法车源', icon: 'warning' },
]

/**
 * Undefined for a code without a card.
 */
export const reportTitleOf = (code: string) => reportKinds.find(kind => kind.code === code)?.title
