import { AppCall } from '@/frame/host'
import { dial, goTo, requireLogin, useHostAnswer, useSubmit, type Detail } from '@/frame/page'
import type { read } from '@/frame/server'
import { settings } from '@/frame/settings'
import { trackEvent } from '@/frame/tracking'
import { copyText } from '@/frame/ui/copy'
import { useDialDecrypted } from '../dial-decrypted'
import { ownWords, reloadIfRefused } from '../failure-texts'
import { changeCouponRemitStatus, type VehicleOrder } from './api'

/** Requests and tracking events carry amounts in yuan. */
export const yuan = (cents: number) => cents / 100

/** What nearly every tracking event says of an order. */
export const tagsOf = ({ orderNumber, kind }: Pick<VehicleOrder, 'orderNumber' | 'kind'>) => ({
  order_number: orderNumber,
  ifcoupon: kind === 'deposit' ? 0 : 1,
})

export const amountTagsOf = ({ cents, cashBackCents }: VehicleOrder) => ({
  order_price: yuan(cents),
  subsidy: yuan(cashBackCents),
})

/** Replaces the page, so that a step back doesn't lead to a deleted order or a finished payment. */
export const showVehicleOrders = () => goTo('/my-order-list?type=buyCar', { replace: true })

export const detailPathOf = ({ orderNumber, kind }: Pick<VehicleOrder, 'orderNumber' | 'kind'>) =>
  `/${kind === 'coupon' ? 'cash' : 'car'}-order-detail/${encodeURIComponent(orderNumber)}`

/** Steps for `useSubmit`. */
export const cancelSteps = ({ refreshSilently }: Detail<VehicleOrder>) => ({
  confirm: { message: '确定取消', confirmButtonText: '确定' },
  mask: true,
  success: '取消成功',
  failure: reloadIfRefused(refreshSilently, ownWords('取消失败', '取消异常，请稍后再试')),
})

export const deleteSteps = {
  confirm: { message: '确定删除', confirmButtonText: '确定' },
  mask: true,
  success: '删除成功',
  failure: ownWords('删除失败', '删除异常，请稍后再试'),
  once: true,
}

export const useOrderTelephone = (decrypt: () => Promise<string>) =>
  useDialDecrypted(decrypt, { failure: () => '电话获取失败，请稍后重试' })

export function callService(eventId: string, tags: Parameters<typeof trackEvent>[1]) {
  trackEvent(eventId, tags)
  dial(settings.servicePhone)
}

export const copyPickUpCode = (code: read.Id) => copyText(String(code), '复制成功，请在提车后把核销码提供给商家')

/** Opens the host's payee account screen, and starts the failed payout again once the account has changed. */
export function useRebinding(orderNumber: () => read.Id, reload: () => unknown) {
  const expectAnswer = useHostAnswer()
  const payOutAgain = useSubmit(() => changeCouponRemitStatus(orderNumber()), {
    mask: true,
    failure: ownWords('信息获取失败', '信息获取异常，请稍后再试'),
    done: reload,
  })

  return function rebind() {
    if (!requireLogin({ inApp: true })) return
    expectAnswer('messageRelease', ({ type }) => type === 'update' && payOutAgain())
    AppCall.navigateByEnergy({ type: 'update_collection_account', bandPageType: 1 })
  }
}
