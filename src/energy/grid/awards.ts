/*
 * Chooses the picture and the dialog texts for a prize, and shortens energy amounts for display.
 * `resultOf` combines three layers: defaults for a lost draw, a note by prize type and the outcome
 * by status.
 */
import { energyPicture } from '../pictures'
import { AwardType, DrawStatus, type LotteryAward } from './api'

const awardTypeList: Record<number, string | undefined> = {
  [AwardType.none]: 'fail-prize.png',
  [AwardType.energy]: 'energy-prize.png',
  [AwardType.jdCard]: 'jdcard-prize.png',
}

export const awardPicture = ({ awardType }: LotteryAward) => energyPicture(awardTypeList[awardType] ?? 'fail-prize.png')

export const cardNote = '奖品将在24小时内以app系统通知的形式将卡号卡密发送给您'

/**
 * The dialog's content, whether it follows a draw or warns of too little energy before one.
 */
export interface PopAlertContent {
  img?: string
  title: string
  content: string
  desc?: string
  descColor?: string
  btnTitle: string
  btnSubtitle?: string
}

export const energyShortage: PopAlertContent = { title: '能量不足', content: '去赚取能量再来吧', btnTitle: '去赚能量' }

const notes: Record<number, Pick<PopAlertContent, 'desc' | 'descColor'> | undefined> = {
  [AwardType.energy]: { desc: '已到账  可前往 首页-签到能量明细中查看', descColor: '#333333' },
  [AwardType.jdCard]: { desc: cardNote, descColor: '#FF3C08' },
}

/** What the dialog says about a draw. */
export function resultOf(prize: LotteryAward, leftDrawCnt: number): PopAlertContent {
  // A lost draw has no entry, so the defaults below stay.
  const outcomes: Record<number, Partial<PopAlertContent> | undefined> = {
    [DrawStatus.won]: { title: '恭喜你', content: `抽中${prize.awardName}` },
    [DrawStatus.shortOfEnergy]: { ...energyShortage, btnTitle: '能量不足' },
  }
  // Later spreads win, so the outcome has to come last: with status 2 its button text replaces
  // "再抽一次". A `leftDrawCnt` of -1 means no limit; it is truthy and offers another draw, but isn't
  // above 0, so no count is shown.
  return {
    img: awardPicture(prize),
    title: '很遗憾',
    content: '未抽中奖品',
    btnTitle: leftDrawCnt ? '再抽一次' : '今日抽奖次数已满\n明天再来吧！',
    btnSubtitle: leftDrawCnt > 0 ? `还剩${leftDrawCnt}次` : '',
    ...notes[prize.awardType],
    ...outcomes[prize.status],
  }
}

/** From 10000 on in "w", with two decimals at most: cut, not rounded. */
export function formatEnergyAmount(energy: number) {
  // The cut is made in the text: 123456 gives 12.3456 and then "12.34w". 12000 gives "1.2w", as
  // there is no third decimal to cut.
  return energy < 10_000 ? String(energy) : `${String(energy / 10_000).replace(/(\.\d\d)\d+/, '$1')}w`
}
