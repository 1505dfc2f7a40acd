import { formatDate } from '@/frame/format'
import { read } from '@/frame/server'
import { LotteryPeriodStatus, type LotteryPeriod, type LotteryWinnerList } from './api'

interface State {
  label: string
  detail: (period: LotteryPeriod, timeLeft: string) => string
  /** Why no number can be taken. Open periods have none. */
  closedBecause?: string
  /** `activity_status` of the page event. */
  tracked?: string
}

const shortTime = (time: number) => formatDate(time, 'MM-DD HH:mm')

const states: Record<number, State | undefined> = {
  [LotteryPeriodStatus.open]: { label: '立即参与', detail: (_, timeLeft) => `剩余时间 ${timeLeft}`, tracked: '进行中' },
  [LotteryPeriodStatus.joined]: {
    label: '已参与',
    detail: ({ snatchTime }) => `预计开奖时间 ${shortTime(snatchTime)}`,
    tracked: '进行中',
  },
  [LotteryPeriodStatus.awaitingDraw]: {
    label: '待开奖',
    detail: () => '报名时间已结束',
    closedBecause: '报名时间已结束',
    tracked: '已开奖',
  },
  [LotteryPeriodStatus.notStarted]: {
    label: '活动未开始',
    detail: ({ startTime }) => `开始时间 ${shortTime(startTime)}`,
    closedBecause: '活动未开始',
  },
  [LotteryPeriodStatus.drawn]: { label: '已开奖', detail: () => '', closedBecause: '活动已结束' },
  [LotteryPeriodStatus.full]: { label: '待开奖', detail: () => '本期参与人数已满', closedBecause: '本期参与人数已满' },
}

export const stateOf = ({ status }: LotteryPeriod) => states[status]

export const isClosed = (period: LotteryPeriod) => Boolean(stateOf(period)?.closedBecause)

/** Periods 8 and 10 don't show who took part. */
export const listsParticipants = (snatchId: read.Id) => !['8', '10'].includes(String(snatchId))

export const hiddenValue = '*****'

/** The prize value without its sign: the main prize's, then that of the further prizes. */
export function valueText({ goodsPriceStr, isSinglePrize }: Pick<LotteryPeriod, 'goodsPriceStr' | 'isSinglePrize'>) {
  const [main, other] = goodsPriceStr.split('+').map(part => read.number(part))
  return `${main || hiddenValue}${!isSinglePrize && other ? ` +￥${other}` : ''}`
}

export function maskWinnerName(name: string, isSinglePrize: boolean) {
  // By code points: a name may begin or end with an emoji.
  const letters = Array.from(name)
  return isSinglePrize || !name ? name : `${letters[0]}**${letters[letters.length - 1]}`
}

export function formatDrawTime(time: number) {
  if (!time) return ''
  const date = new Date(time)
  return `${date.getMonth() + 1}月${date.getDate()}日（周${'日一二三四五六'[date.getDay()]}）${formatDate(time, 'HH:mm')}`
}

/** The top winner, and the second and third prizes that somebody has won. */
export function winnersByLevel({ winners, isSinglePrize }: LotteryWinnerList) {
  const ofLevel = (level: number) => winners.filter(({ goodsLevel }) => goodsLevel === level)
  return {
    top: (isSinglePrize ? winners : ofLevel(1)).slice(0, 1).find(({ userLuckyNum }) => userLuckyNum),
    groups: [
      { heading: '二等奖', winners: ofLevel(2) },
      { heading: '三等奖', winners: ofLevel(3) },
    ].filter(group => group.winners.length),
  }
}
