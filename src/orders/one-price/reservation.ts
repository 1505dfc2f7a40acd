import { ownWords } from '../failure-texts'

/** Any other code is a lapsed reservation too, which its card can't delete. */
export const OnePriceOrderStatus = { reserved: 0, lapsed: 1 } as const

/** Steps for `useSubmit`. `onAsk` runs when the question opens, whatever the answer. */
export const cancelReservationSteps = (onAsk: () => unknown) => ({
  confirm() {
    onAsk()
    return { message: '确定取消该预约', confirmButtonText: '确定' }
  },
  mask: true,
  success: '取消该预约成功',
  failure: ownWords('取消该预约失败', '取消该预约异常，请稍后再试'),
  once: true,
})
