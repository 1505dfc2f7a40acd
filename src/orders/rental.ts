/*
 * Holds the states of a rental order, the buttons each state offers, and what those buttons do.
 * `states` gives the buttons per view, `useRentalButtons` takes away an early return that comes
 * too late, and `useRentalActions` supplies the handlers. Handlers read the order through a getter
 * when they run, and report a new status through `moveTo`; they don't change the order themselves.
 */
import { computed } from 'vue'
import { AppCall } from '@/frame/host'
import { useHostPayment } from '@/frame/host-payment'
import { refusalOr, useDeadline, useSubmit } from '@/frame/page'
import { noConnection } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import { toast } from '@/frame/ui/toast'
import {
  awaitingShop,
  cancelRentalOrder,
  decryptRentalOrderMobile,
  getRentalOrderDetail,
  returnRentalOrder,
  type RentalOrder,
} from './api'
import { useDialDecrypted } from './dial-decrypted'
import { payMethodOf, payTypes } from './payment/methods'

export const RentalOrderStatus = {
  cancelled: -4,
  unpaid: 0,
  finished: 4,
  awaitingShop,
  booked: 122,
  inUse: 123,
  returning: 124,
} as const

export const rentalActionTexts = {
  pay: '去付款',
  urge: '电话催单',
  call: '电话商家',
  returnEarly: '提前还车',
  cancel: '取消订单',
}

export type RentalAction = keyof typeof rentalActionTexts

interface RentalState {
  title: string
  tip: string
  /** The buttons of the list's card and of the detail page. */
  card: RentalAction[]
  detail: RentalAction[]
}

/**
 * The arrays also set the order of the buttons, which differs for a vehicle in use: the card
 * starts with the call, the detail page with the return. A booked order can be cancelled from its
 * detail page only.
 */
const states: Record<number, RentalState> = {
  [RentalOrderStatus.cancelled]: { title: '订单取消', tip: '订单已取消', card: [], detail: [] },
  [RentalOrderStatus.unpaid]: { title: '等待付款', tip: '未付款，交易将自动关闭', card: ['pay'], detail: ['pay'] },
  [RentalOrderStatus.awaitingShop]: {
    title: '等待商家接单',
    tip: '商家未接单，订单将自动取消',
    card: ['urge'],
    detail: ['urge'],
  },
  [RentalOrderStatus.booked]: { title: '下单完成', tip: '请按时到到店取车', card: [], detail: ['cancel'] },
  [RentalOrderStatus.inUse]: {
    title: '用车中',
    tip: '租期已开始，请按时归还机器人',
    card: ['call', 'returnEarly'],
    detail: ['returnEarly', 'call'],
  },
  [RentalOrderStatus.returning]: {
    title: '提前还车-等待商家确认',
    tip: '已申请提前还车，待商家确认后剩余款项平台方将于1-3个工作日返还到原支付账户',
    card: ['call'],
    detail: ['call'],
  },
  [RentalOrderStatus.finished]: { title: '订单完成', tip: '订单已完成', card: [], detail: [] },
}

/**
 * An unknown code gets empty texts and no buttons, so both views can be read without a check.
 */
export const rentalStateOf = (status: number) => states[status] ?? { title: '', tip: '', card: [], detail: [] }

/** The buttons of an order. Its vehicle can't be returned early on the rental's last day, or after it. */
export function useRentalButtons(order: () => Pick<RentalOrder, 'status' | 'endsAt'>, view: 'card' | 'detail') {
  // Midnight, in the phone's time zone, at the start of the day on which the rental ends. For an
  // end on the 10th at 18:00 the return is offered until the 9th is over.
  const untilLastDay = useDeadline(() => new Date(order().endsAt).setHours(0, 0, 0, 0))
  // An order without an end time has 0 here, which would read as a deadline long past; the first
  // test keeps its button.
  const isTooLate = computed(() => order().endsAt > 0 && !untilLastDay.value.total)
  return computed(() =>
    rentalStateOf(order().status)[view].filter(action => action !== 'returnEarly' || !isTooLate.value),
  )
}

const noShopMobile = '商家未提供联系方式！'

/** The list's orders carry the shop's number masked. */
const plainMobileOf = async ({ shopMobile, orderNum }: RentalOrder) =>
  shopMobile.includes('*') ? decryptRentalOrderMobile(orderNum) : shopMobile

/** What can be done with a rental order. `moveTo` is told the status that an action has led to. */
export function useRentalActions(order: () => RentalOrder, moveTo: (status: number) => unknown) {
  const payAtHost = useHostPayment()

  function pay() {
    const { payType, orderId, orderNum } = order()
    // Concerns pay types above 2, such as 6 for ShouQianBa: in an older app they end in a request
    // to update, and the host's payment isn't started. Types 1 and 2 go on.
    if (window.isClient && payType > payTypes.AliPay && !AppCall.isAppVersionGreatThan('1.0.0')) {
      const message = '更新完成后，可在“我的订单”中完成支付~'
      return void messageBox({ title: 'APP该更新啦', message, confirmButtonText: '确定' })
    }
    payAtHost({
      slot: 'payCallback',
      orderNumber: orderNum,
      start: () => AppCall.pay({ method: payMethodOf(payType), orderId, orderNumber: orderNum }),
      // Accepts 0 as number or string and compares strictly, as `Number` would also turn an empty
      // string or null into 0.
      isPaid: ({ code }) => code === 0 || code === '0',
      // Asks the server for the order afresh. If no detail comes back, the status turns into NaN,
      // and NaN > 0 is false, so it doesn't count as paid; neither does a cancelled order at -4.
      confirm: async () => Number((await getRentalOrderDetail(orderNum))?.status) > RentalOrderStatus.unpaid,
      trustsHost: true,
      track: isPaid => isPaid && trackEvent('S_00000000000150', { order_id: orderNum }),
      onAnswer(isPaid) {
        toast(isPaid ? '支付成功' : '支付失败')
        // The new status is assumed, not loaded, and brings the 'urge' button in place of 'pay'.
        if (isPaid) moveTo(RentalOrderStatus.awaitingShop)
      },
    })
  }

  return {
    pay,
    callShop: useDialDecrypted(() => plainMobileOf(order()), {
      // Gives the text when the order has no number at all, and false when it has one, masked or
      // plain.
      check: () => !order().shopMobile && noShopMobile,
      failure: refusalOr(noShopMobile, noConnection),
    }),
    /** Runs after the reader has confirmed in `EarlyReturnDialog`. */
    returnEarly: useSubmit(() => returnRentalOrder(order().orderNum), {
      success: '提前还车成功，得等待商家确认',
      failure: '提前还车失败',
      // In this state only 'call' is left, so the return can't be requested a second time from the
      // buttons.
      done: () => moveTo(RentalOrderStatus.returning),
    }),
    cancel: useSubmit(() => cancelRentalOrder(order().orderNum), {
      confirm: { message: '是否确认取消订单？' },
      success: '取消订单成功',
      failure: '取消订单失败',
      done: () => moveTo(RentalOrderStatus.cancelled),
    }),
  }
}
