import { withQuery } from '@/frame/address'
import { AppCall } from '@/frame/host'
import { goTo } from '@/frame/page'
import type { Id } from '@/frame/server/read'
import { settings } from '@/frame/settings'
import { toast } from '@/frame/ui/toast'

const pages = {
  order: { path: '/wsctrade/order/detail', outdated: '请升级至最新版本，当前版本暂不支持查看！' },
  cashier: { path: '/pay/wsctrade_pay', outdated: '请升级至最新版本，当前版本暂不支持！' },
}

/** Orders of the outside hosted mall are shown and paid on its own pages, in a view of the host. */
export function openHostedMall(page: keyof typeof pages, orderCode: Id) {
  const { path, outdated } = pages[page]
  if (!AppCall.isAppVersionGreatThan('1.0.0')) return void toast(outdated)
  const link = withQuery(settings.hostedMallOrigin + path, { order_no: orderCode, kdt_id: settings.hostedMallShopId })
  AppCall.navigate({ type: 'yz_shop', link })
}

export const openMallOrder = ({ isHosted, orderCode }: { isHosted: boolean; orderCode: Id }) =>
  isHosted ? openHostedMall('order', orderCode) : goTo(`/order-detail/${encodeURIComponent(orderCode)}`)
