/*
 * Lays out the prize grid and tells at which cell a draw stops. The positions in `quizPrizes` and
 * the order of `quizCells` describe the same ring, so they must change together.
 */
import { pickAtRandom, type LuckyCell } from '../draws/draw'
import { quizPicture } from './quiz'

/** By the server's prize code: yuan, and the ring position of the cell. */
export const quizPrizes: Partial<Record<number, { amount: number; position: number }>> = {
  1: { amount: 100, position: 1 },
  2: { amount: 50, position: 2 },
  3: { amount: 20, position: 3 },
  4: { amount: 10, position: 4 },
  5: { amount: 5, position: 8 },
  6: { amount: 2, position: 6 },
}

/**
 * A miss stops at one of the two thanks cells, 5 or 7. A code above 0 that isn't in the table
 * gives undefined.
 */
export const quizPositionOf = (code: number) => (code > 0 ? quizPrizes[code]?.position : pickAtRandom([5, 7]))

const packet = (amount: number) => ({
  activeName: `${amount}元`,
  image: quizPicture('security-acitve-drak-red'),
  imgWidth: '.36rem',
  imgHeight: '.42rem',
})
const start = { activeName: '', bgImage: quizPicture('security-acitve-drak-start') }
const thanks = { activeName: '谢谢参与' }

/**
 * Listed row by row, whereas positions run clockwise from the top left: the 10 yuan cell is sixth
 * here but has position 4.
 */
export const quizCells: LuckyCell[] = [
  [packet(100), packet(50), packet(20)],
  [packet(5), start, packet(10)],
  [thanks, packet(2), thanks],
].flat()
