import type { Ref } from 'vue'
import { firstComplaint } from '@/frame/form/checks'
import { goTo, requireLogin, useSubmit } from '@/frame/page'
import { trackEvent } from '@/frame/tracking'
import { createInspectionOrder, fetchInspectionScheme } from '../api'
import { orderPage, paymentPage } from '../links'
import { atDoor, atStore, userOrderState, wayTexts } from '../order-states'
import { trackedPackage } from '../package-tracking'
import type { InspectionStore } from '../records'
import { forgetTypedVehicle } from '../vehicle/hand-over'
import type { ContactPhone } from './contact-phone'
import { orderBodyOf, type OrderForm } from './order-form'
import { removeSavedForm, today } from './saved-form'
import { servedCityCode } from './served-cities'

/** Verifies a new telephone first, then checks the rest of the form and creates the order. */
export function useOrderSubmit(
  form: OrderForm,
  chosenStore: () => InspectionStore | undefined,
  phone: ContactPhone,
  hasAgreed: Ref<boolean>,
  isOrdered: Ref<boolean>,
) {
  async function create() {
    const isAtDoor = form.way === atDoor
    trackEvent('A_40769004204', { ...trackedPackage(form.scheme), tab: wayTexts[form.way || atStore] })
    const order = { ...orderBodyOf(form), orgId: isAtDoor ? '' : chosenStore()?.orgId }
    // A place that was found by locating has no code yet.
    if (isAtDoor) order.cityCode ||= await servedCityCode(form.door.cityName)
    const created = await createInspectionOrder(order, phone.verifiedNumber)
    isOrdered.value = true
    removeSavedForm()
    forgetTypedVehicle()
    return {
      orderNo: created.checkOrderNo,
      isAtDoor,
      isPriced: created.userOrderState === userOrderState.awaitingPayment,
    }
  }

  const order = useSubmit(create, {
    check: () =>
      firstComplaint([
        [!form.vehicle.seriesId && !form.vehicle.otherVeveName, '请选择品牌机系！'],
        [!(form.way === atDoor ? form.door.address : chosenStore()), '请选择地址！'],
        [!hasAgreed.value, '请先阅读并同意《用户隐私保护协议》和《检测服务合同》'],
      ]),
    success: ({ isAtDoor, isPriced }) => (isAtDoor && isPriced ? '费用计算完成！' : '提交成功！'),
    done: ({ orderNo, isAtDoor, isPriced }) =>
      goTo(isPriced && !isAtDoor ? paymentPage(orderNo) : orderPage(orderNo), { replace: true }),
    once: true,
  })

  async function prepare() {
    await phone.verify()
    // The order names its package, which may be lost or still on its way.
    if (form.schemeKey) form.scheme ??= await fetchInspectionScheme(form.schemeKey)
  }

  return useSubmit(prepare, {
    may: requireLogin,
    check: () =>
      firstComplaint([
        // The day may also have passed while the form was open.
        [form.checkDate < today(), '请选择检测时间！'],
        [!form.userPhoneText, '请填写联系电话'],
      ]) || phone.complaint(),
    done: () => order(),
  })
}
