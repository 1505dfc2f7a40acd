import { sources, type PatrolState } from './api'

const isReached = (count?: number, limit?: number) => count !== undefined && limit !== undefined && count >= limit

export const isMonthDone = (state: PatrolState) =>
  isReached(state.advanceTaskToMonthNum, state.advanceTaskMonthTotalNum)

/** The notice of the limit that stops a start; empty when none does. A task under way can always be continued. */
export function reachedLimit(source: number, state?: PatrolState) {
  if (!state) return ''
  if (source === sources.common)
    return isReached(state.commonTaskNum, state.commonTaskDayTotalNum) ? '今日任务已完成' : ''
  if (state.waitCheck) return ''
  if (isMonthDone(state)) return '本月任务已完成'
  return isReached(state.advanceTaskNum, state.advanceTaskDayTotalNum) ? '今日任务已完成' : ''
}
