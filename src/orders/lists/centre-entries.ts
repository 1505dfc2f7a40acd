/*
 * Builds the entries of an order centre and opens the one that is tapped. `entries` is the full
 * table; `centreEntries` narrows it by the switched-on types, the app's version and the
 * used-vehicle wish, and `openEntry` takes one of the results. An entry carries its own `open`, so
 * its target may be a list page, a screen of the host or just a toast.
 */
import { AppCall } from '@/frame/host'
import { goTo, openInNewView } from '@/frame/page'
import { trackEvent } from '@/frame/tracking'
import type { IconName } from '@/frame/ui/icons'
import { toast } from '@/frame/ui/toast'
import { listTitles, type OrderCategory } from './categories'

interface CentreEntry {
  type: OrderCategory | 'mall' | 'hvOrder'
  name: string
  tip: string
  icon: IconName
  open: () => unknown
  /** What an app up to 1.0.0 says in place of opening it. */
  outdated?: string
}

/**
 * A function, so that the host is asked at each use and not once when the module loads.
 */
const isNewApp = () => AppCall.isAppVersionGreatThan('1.0.0')

const openList = (type: OrderCategory) => goTo(`/my-order-list?type=${type}`)

/**
 * The name comes from `listTitles`. Entries that differ in one field spread this result first and
 * then set the field, as the later key wins.
 */
const listEntry = (type: OrderCategory, icon: IconName, tip: string): CentreEntry => ({
  type,
  name: listTitles[type],
  tip,
  icon,
  open: () => openList(type),
})

/**
 * Sends its own event after the general one of `openEntry`, so one tap on this entry is tracked
 * twice.
 */
function tellOfInspections() {
  trackEvent('A_X40765004216')
  toast('暂不支持查看订单，可通过「微信小程序」搜索登录「Havrel检测」查看订单详情！')
}

const entries: CentreEntry[] = [
  listEntry('orderCar', 'calendar', '一口价预约订单'),
  listEntry('buyCar', 'motorcycle', '购车补贴、一口价订单'),
  { ...listEntry('usedCar', 'shield', '二手车担保交易订单'), outdated: '二手车订单部分请升级版本' },
  {
    type: 'mall',
    name: '商城订单',
    tip: '商城和能量兑换订单',
    icon: 'cart',
    open: () => AppCall.navigate({ type: 'mall_orders', id: '', link: '' }),
  },
  listEntry('normal', 'gift', '能量购买商品订单'),
  {
    ...listEntry('rentCar', 'key', '机器人租用订单'),
    open: () => (isNewApp() ? openInNewView('/rent-order-list') : openList('rentCar')),
  },
  { type: 'hvOrder', name: '机器人检测订单', tip: '机器人检测订单', icon: 'wrench', open: tellOfInspections },
]

/** The entries that are switched on. */
const shownTypes: CentreEntry['type'][] = ['mall']

/** Only newer apps have a screen for mall orders. */
export const centreEntries = (onlyUsedVehicles: boolean) =>
  entries
    .filter(({ type }) => shownTypes.includes(type) && (type !== 'mall' || isNewApp()))
    .filter(({ type }) => !onlyUsedVehicles || type === 'usedCar' || type === 'hvOrder')

export function openEntry({ name, outdated, open }: CentreEntry) {
  // Stands before the tracking, so a tap that is refused counts as no opening. Entries without
  // `outdated` open in any app.
  if (outdated && !isNewApp()) return void toast(outdated)
  trackEvent('A_XCG0326001791', { tag: name })
  open()
}
