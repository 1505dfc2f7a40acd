/*
 * Reads a sweepstakes campaign and lays its prizes out on the 3 x 3 grid. Two numberings meet
 * here: cells count from 0 to 8 row by row, while prizes and the light use ring positions from 1
 * to 8, clockwise. `cellsOf` translates between them for drawing, `positionOf` finds where the
 * light stops for a drawn prize, and `winOf` picks what is told afterwards.
 */
import { read } from '@/frame/server'
import { sitePicture } from '@/frame/ui/site-pictures'
import type { ActivityConfig } from '../api'
import { readFactoryShare } from '../share-sections'
import { pickAtRandom, type LuckyCell } from './draw'
import { ringCells, ringPositions } from './ring'

export const sweepstakesPicture = (name: string) => sitePicture(`2021/05/${name}.png?v=20210507`)

function readPrize(row: unknown) {
  const raw = read.record(row)
  return {
    prizeId: read.number(raw.prizeId),
    position: read.number(raw.position),
    activeName: read.text(raw.activeName),
    title: read.text(raw.title),
    image: read.text(raw.image),
    imgWidth: read.text(raw.imgWidth),
    imgHeight: read.text(raw.imgHeight),
    bgImage: read.text(raw.bgImage),
  }
}

type Prize = ReturnType<typeof readPrize>

export function readSweepstakes(file: ActivityConfig) {
  const { prizeList, prizeText } = read.record(file.prizeConfigInfo)
  const share = readFactoryShare(file.shareConfigInfo)
  return {
    title: read.text(read.record(file.factoryConfigInfo).activeName),
    prizes: read.list(prizeList, readPrize),
    rules: read.text(prizeText),
    share: share.data,
    bar: file.shareConfigInfo ? share.openApp.colours : undefined,
  }
}

export const cellsOf = (prizes: Prize[], drawsLeft: number): LuckyCell[] =>
  Array.from({ length: 9 }, (_, cell) => {
    // The centre, cell 4, isn't in the ring: `indexOf` gives -1, the position becomes 0, and the
    // cell shows the draws left. Cell 5 has index 3 and so position 4.
    const position = ringCells.indexOf(cell) + 1
    if (!position) return { activeName: `(剩余${drawsLeft}次)`, bgImage: sweepstakesPicture('startLucky') }
    // If two prizes claim one position, the first in the list is shown.
    return prizes.find(prize => prize.position === position) ?? { activeName: '谢谢惠顾' }
  })

/** A miss stops on any cell without a prize. */
export const positionOf = (prizes: Prize[], prizeId: number) =>
  prizeId > 0
    ? prizes.find(prize => prize.prizeId === prizeId)?.position
    : pickAtRandom(ringPositions.filter(position => !prizes.some(prize => prize.position === position)))

/** What the result layer tells as won. A configured prize without a picture is a consolation cell. */
export function winOf(prizes: Prize[], prizeId: number): LuckyCell | undefined {
  if (prizeId <= 0) return undefined
  const prize = prizes.find(configured => configured.prizeId === prizeId)
  // The server may draw a prize that the file doesn't list. It still counts as won, so a general
  // text points to the records.
  if (!prize) return { activeName: '恭喜中奖', title: '请在中奖记录中查看' }
  return prize.image ? prize : undefined
}
