/*
 * Holds the address form's values and guards them when the page is left. A draft is taken up on
 * return from the area picker or login, a picked area is laid over it, and a saved address still
 * awaited fills what is empty. Leaving for `my-address` asks about unsaved changes; leaving for
 * another page keeps the form as a draft.
 */
import { reactive, watch } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { fillEmpty } from '@/frame/form/fill-empty'
import { formatPlace } from '@/frame/format'
import { goBack, useDetail, wasAskedForLogin } from '@/frame/page'
import { returnedPick } from '@/frame/places/area-pick'
import { messageBox } from '@/frame/ui/message-box'
import { toast } from '@/frame/ui/toast'
import { fetchAddress } from './api'
import { asShown, pickedArea } from './area'
import { addressDraft, forgetAddressForm, readDraft } from './hand-overs'

/** The address form's values: loaded for an `addressId`, kept over area picker and login, asked about when unsaved. */
export function useAddressForm(addressId: string) {
  const pick = returnedPick()
  const kept = (pick || wasAskedForLogin()) && addressDraft.peek()
  // Later spreads win: the draft's `isAwaited` stops an address that was already filled in from
  // being loaded again, and the pick replaces the draft's area.
  const form = reactive(readDraft({ isAwaited: Boolean(addressId), ...kept, ...(pick && pickedArea(pick)) }))
  let isUnsaved = false

  const { content: saved, emptiness } = useDetail(async () => (form.isAwaited ? fetchAddress(addressId) : undefined))
  watch(
    () => form.isAwaited && Boolean(emptiness.value),
    lacksAddress => lacksAddress && toast('地址信息获取失败'),
  )
  watch(saved, address => {
    if (!address) return
    form.isAwaited = false
    const area = {
      area: formatPlace([asShown(address).shippingProvince, address.shippingCity, address.shippingCounty]),
      province: address.shippingProvince,
      city: address.shippingCity,
    }
    fillEmpty(form, {
      person: address.shippingPerson,
      mobile: address.shippingMobile,
      address: address.shippingAddress,
      isDefault: address.shippingDefault,
      // A picked province may have no city of its own.
      ...(!form.area && area),
    })
  })

  for (const field of ['person', 'mobile', 'area', 'address'] as const) {
    // Only a change from a non-empty value counts, so filling blank fields from the saved address
    // doesn't mark the form as unsaved.
    watch(
      () => form[field],
      (_, before) => (isUnsaved ||= Boolean(before)),
    )
  }

  function leave() {
    // Must precede `goBack`, or the guard below would ask again.
    isUnsaved = false
    return goBack()
  }

  async function askToDiscard() {
    const question = { message: '信息还未保存，确认现在返回么？', confirmButtonText: '确定', showCancelButton: true }
    if ((await messageBox({ ...question, closeOnPopstate: false })) !== 'confirm') return
    forgetAddressForm()
    leave()
  }

  onBeforeRouteLeave(to => {
    if (to.name !== 'my-address') return addressDraft.give(form)
    // The question isn't awaited: this navigation is refused at once, and a confirmed answer
    // starts a new one through `leave`.
    if (isUnsaved) askToDiscard()
    return !isUnsaved
  })

  return { form, leave }
}
