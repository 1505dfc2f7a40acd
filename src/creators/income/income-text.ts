/*
 * Turns the figures of a work's income into the short Chinese texts that a reader sees, and finds
 * the day one month back. The functions share no state.
 */
import { formatCents } from '@/frame/format'
import type { EssayIncomeItem } from './api'

/** Why a work has not qualified. */
export function shortfallsOf({ isPrime, lowPrimeDesc, effectiveRead }: EssayIncomeItem) {
  const reasons = [
    ...(isPrime ? [] : [lowPrimeDesc ? `非优质: ${lowPrimeDesc}` : '非优质内容；']),
    ...(effectiveRead < 100 ? ['有效阅读未超过100；'] : []),
  ]
  // Both conditions are met, so only the server's next update is missing.
  if (!reasons.length) return ['等待数据更新']
  // A single reason stands without a number.
  return reasons.length > 1 ? reasons.map((reason, index) => `${index + 1}、${reason}`) : reasons
}

export function activityIncomeOf({
  bonus,
  activityEssayStatus,
  isInvited,
  hasMinimum,
  awaitsActivityIncome,
}: EssayIncomeItem) {
  // An empty text, as for an invited work in state 1, is filtered out below, and so is an unknown
  // state.
  const withoutBonus: Record<string, string | undefined> = {
    '-1': '未参加',
    0: '评级中',
    1: isInvited ? '' : '0',
    2: '参与失败',
  }
  const isSpecial = isInvited && awaitsActivityIncome
  const parts = bonus
    ? [formatCents(bonus), hasMinimum && '(保底中)', isSpecial && '(特邀)']
    : [withoutBonus[activityEssayStatus], isSpecial && '特邀']
  return parts.filter(Boolean).join(' ')
}

export const readingTimeOf = (seconds: number) =>
  seconds ? `${Math.floor(seconds / 60)}分钟${Math.floor(seconds % 60)}秒` : '0'

/** The same day of the month before, or that month's last day. */
export function monthBefore(day: Date) {
  // Day 0 of this month is the last of the month before. Without this cap, 31 March would become
  // 31 February and roll over into March.
  const lastDay = new Date(day.getFullYear(), day.getMonth(), 0).getDate()
  return new Date(day.getFullYear(), day.getMonth() - 1, Math.min(day.getDate(), lastDay))
}
