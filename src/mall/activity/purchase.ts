/*
 * Takes a buyer from the buy button to the order confirmation. usePurchase sets up the account
 * screen and the check request once and returns buy, which passes its gates in a fixed order and
 * sends the check last. A granted check opens the confirmation; a refused one becomes a question
 * from questionsByCode or, for other codes, a failure text.
 */
import { withQuery } from '@/frame/address'
import { useAccountScreen } from '@/frame/form/account-screen'
import { AppCall } from '@/frame/host'
import { goTo, requireApp, useSubmit } from '@/frame/page'
import { failureText, read, type CallFailure } from '@/frame/server'
import { getUserInfo, isLoggedIn } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import { toast } from '@/frame/ui/toast'
import { goodData } from '@/orders/goods/good-data'
import { checkPurchase, hasUnpaidOrder, ownersOnly, type ActivityGoods } from './api'

export const upgradeRequest = '请升级至1.0.0版本之后参与'

/** Whether this app can buy. Leads a browser to the app, and tells an old app to upgrade. */
export function requireCurrentApp() {
  const isCurrent = AppCall.isAppVersionGreatThan('1.0.0')
  if (requireApp() && !isCurrent) toast(upgradeRequest)
  return isCurrent
}

interface Question {
  message: string
  confirmButtonText: string
  /**
   * Gets the refusal only when a refused check raised the question; the login question is asked
   * without one.
   */
  follow: (refusal?: CallFailure) => unknown
}

const loginQuestion: Question = {
  message: '您还没登录哦，赶紧去登录吧~',
  confirmButtonText: '去登录',
  follow: () => AppCall.login(),
}

const questionsByCode: Record<string, Question | undefined> = {
  [hasUnpaidOrder]: {
    message: '您尚有订单未支付，不能重复下单哦~',
    confirmButtonText: '去支付',
    // The refusal's data becomes a single path segment, hence the encoding.
    follow: refusal => goTo(`/order-detail/${encodeURIComponent(read.text(refusal?.envelope.data))}`),
  },
  [ownersOnly]: {
    message: '认证车主专享福利，赶紧去认证吧~',
    confirmButtonText: '去认证',
    follow: () => goTo('/approve-mycar'),
  },
}

/**
 * The mode wins over the goods, and energy over group. A group buy with orderType 2 is thus sent
 * as "energy", while the query's separate group field still says "group".
 */
function orderTypeOf({ orderType, isGroupBuy }: ActivityGoods, mode: string) {
  if (mode === 'phone') return 'phone'
  if (orderType === 2) return 'energy'
  return isGroupBuy ? 'group' : ''
}

interface Sale {
  mode: string
  carMall: boolean
  isOpen: () => boolean
}

/** The steps from the buy button to the order confirmation. */
export function usePurchase({ mode, carMall, isOpen }: Sale) {
  const openAccountScreen = useAccountScreen(({ type }) => type === 'update' && AppCall.getUserData())

  // Holds follow back from the message box, which gets only the texts. Both answers are tracked,
  // under different event names, but only a confirmation is followed.
  async function ask({ follow, ...question }: Question, { goodsId }: ActivityGoods, refusal?: CallFailure) {
    const isConfirmed = (await messageBox({ ...question, showCancelButton: true })) === 'confirm'
    trackEvent(isConfirmed ? 'A_YYHD0270001468' : 'A_YYHD0270001467', {
      id: goodsId,
      status: question.confirmButtonText,
    })
    if (isConfirmed) follow(refusal)
  }

  async function askForMobile() {
    const message = '您没有绑定手机号，无法兑换任何礼品，是否绑定手机号'
    const answer = await messageBox({ message, confirmButtonText: '去绑定', showCancelButton: true })
    if (answer === 'confirm') openAccountScreen({ type: 'mobile' })
  }

  const check = useSubmit((goods: ActivityGoods, quantity: number) => checkPurchase(goods, quantity), {
    failure(refusal, goods) {
      const question = questionsByCode[String(refusal.code)]
      if (!question) return failureText(refusal)
      // Not awaited: the failure handler returns while the question is still open.
      ask(question, goods, refusal)
      return ''
    },
    done(_, goods, quantityNum) {
      trackEvent('A_YYHD0270001466', { id: goods.goodsId })
      const query = {
        id: goods.goodsId,
        addressId: goods.shippingAddressId,
        type: orderTypeOf(goods, mode),
        group: goods.isGroupBuy ? 'group' : '',
        quantityNum,
        mallType: carMall ? 'carMall' : '',
      }
      return goTo(withQuery('/confirm-order', query))
    },
  })

  return function buy(goods: ActivityGoods, quantity: number) {
    if (!requireCurrentApp()) return
    if (!isLoggedIn()) return ask(loginQuestion, goods)
    if (!isOpen()) return
    if (check.busy) return toast('请不要连续点击')
    if (!getUserInfo().mobile) return askForMobile()
    // Handed over before the request, because a granted check leads straight on to the
    // confirmation.
    goodData.give(goods.record)
    return check(goods, quantity)
  }
}
