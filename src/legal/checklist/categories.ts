interface Category {
  type: string
  name: string
  /** Its counts are updated at once, not once a day. */
  isLive?: true
  /** The reader may choose the period. */
  hasPeriods?: true
  /** Its first two rows are the search and browsing records, which only the host keeps. */
  hasHostCounts?: true
  /** Its row "位置信息" leads to the list of places. */
  hasPlaces?: true
}

export const categories: Category[] = [
  { type: '1', name: '用户基本信息', isLive: true },
  { type: '2', name: '用户身份信息', isLive: true },
  { type: '3', name: '用户使用记录信息', isLive: true, hasPeriods: true, hasHostCounts: true },
  { type: '4', name: '位置信息', hasPeriods: true, hasPlaces: true },
  { type: '5', name: '设备信息', hasPeriods: true },
]

export type Days = 7 | 30 | 365

export const periods: { value: Days; text: string }[] = [
  { value: 7, text: '近7天' },
  { value: 30, text: '近30天' },
  { value: 365, text: '近一年' },
]
