/*
 * Holds the table of creator equities and splits it by level into an unlocked and a locked group.
 * Filtering keeps the order of the table, so it is also the order of the rows in both groups.
 */
import type { IconName } from '@/frame/ui/icons'

interface CreatorEquity {
  icon: IconName
  label: string
  /** The level that unlocks it */
  from: number
  /** The top level has something better in its place, or no use for it. */
  isHiddenAtTop?: true
  description: string
}

const equities: CreatorEquity[] = [
  {
    icon: 'wallet',
    label: '流量收益',
    from: 0,
    description: '创作者认证通过后，发布的达标文章/视频，均能根据流量（有效阅读）获取相应收益',
  },
  {
    icon: 'crown',
    label: '身份标识',
    from: 1,
    description: '头像带“LV+数字”标识，根据账号等级（1-4级）变化，0级别不显示',
  },
  { icon: 'flag', label: '参与创作活动', from: 0, description: '能参与平台发布的创作活动，最高获取百元收益' },
  { icon: 'gift', label: '激励活动', from: 0, description: '能参与平台发布的品牌激励活动，最高获取千元活动收益' },
  {
    icon: 'route',
    label: '升级绿色通道',
    from: 2,
    isHiddenAtTop: true,
    description: '作者可根据账号发布内容的优质程度、领域分类，自荐升级至LV3/LV4',
  },
  {
    icon: 'eye',
    label: '周次保底曝光24000 ',
    from: 3,
    isHiddenAtTop: true,
    description: '系统每周选择上周数据最好的一篇优质文章/视频，获得平台24000的保底曝光量',
  },
  {
    icon: 'eye',
    label: '优质作品保底曝光48000',
    from: 4,
    description: '每一篇优质文章/视频，获得平台48000的保底曝光量',
  },
  {
    icon: 'bell',
    label: '官推名额',
    from: 3,
    description: '综合作者文章/视频的内容质量、流量数据等情况，以App系统通知的形式官方推送至其他用户',
  },
  {
    icon: 'share',
    label: '分享创作',
    from: 3,
    description: '发布前的预览，可以通过手机扫码分享（每次扫码仅供他人点开一次即焚）',
  },
]

/**
 * A `from` of 0 is falsy and gives 通用权益, while 3 gives L3权益.
 */
export const kindOf = ({ from }: CreatorEquity) => (from ? `L${from}权益` : '通用权益')

/** Fixed figures by level; they are not the numbers of unlocked rows. */
export const openedCounts = [2, 3, 5, 8, 7]

/**
 * A level of -1, which stands for no certification, is below every `from`, so all nine rows are
 * locked.
 */
export function equitiesAt(level: number) {
  // Hiding comes before the split, so a hidden equity appears in neither group: level 4 has seven
  // rows in all. The top level is written here as 4 and would have to change along with the table.
  const shown = equities.filter(({ isHiddenAtTop }) => !(isHiddenAtTop && level === 4))
  return [
    { heading: '已解锁权益', isLocked: false, rows: shown.filter(({ from }) => from <= level) },
    { heading: '未解锁权益', isLocked: true, rows: shown.filter(({ from }) => from > level) },
  ]
}
