import { useSubmit } from '@/frame/page'
import { ringPositions, stepsTo, useRingLight } from './ring'

export interface LuckyCell {
  activeName: string
  title?: string
  image?: string
  /** Lengths such as ".36rem" */
  imgWidth?: string
  imgHeight?: string
  bgImage?: string
}

export const pickAtRandom = (positions: number[]): number | undefined =>
  positions[Math.floor(Math.random() * positions.length)]

interface Draw {
  /** Unset while unknown: then the server decides. */
  drawsLeft: () => number | undefined
  /** Gives the prize; 0 or less is a miss. */
  send: () => Promise<number>
  positionOf: (prize: number) => number | undefined
  end: (prize: number) => void
}

/** One draw at a time on the grid. A prize that has no cell ends the draw without a run of the light. */
export function useGridDraw({ drawsLeft, send, positionOf, end }: Draw) {
  const light = useRingLight()

  const draw = useSubmit(send, {
    check: () => (drawsLeft() ?? 1) <= 0 && '抽奖次数已用完！',
    whileBusy: '正在抽奖中...',
    async done(prize) {
      const target = positionOf(prize)
      if (target && ringPositions.includes(target)) await light.run(stepsTo(target))
      light.position.value = undefined
      end(prize)
    },
  })

  return { lit: light.position, start: () => void draw() }
}
