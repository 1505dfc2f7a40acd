import { ringCells } from '@/activities/draws/ring'
import type { LotteryAward } from './api'

export const startCell = 4

/** How many steps from the top left cell a prize lies on the ring; -1 when it isn't there. */
export const ringIndexOf = (awards: LotteryAward[], awardId: string) =>
  ringCells.findIndex(cell => awards[cell > startCell ? cell - 1 : cell]?.awardId === awardId)

/** The milliseconds before each step of the light: two or three fast laps, then slowly to the target in lap five or six. */
export function lightSteps(ringIndex: number, toss = () => Math.round(Math.random())) {
  const lap = ringCells.length
  const fastSteps = (2 + toss()) * lap + 1
  return Array.from({ length: (4 + toss()) * lap + Math.max(0, ringIndex) }, (_, step) => (step < fastSteps ? 50 : 150))
}
