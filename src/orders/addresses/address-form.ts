import { onMounted, reactive, watch } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { goBack, onLogin, optional, underMask } from '@/frame/page'
import { messageBox } from '@/frame/ui/message-box'
import { toast } from '@/frame/ui/toast'
import { fetchAddress } from './api'
import { asShown, pickedArea } from './area'
import { addressDraft, areaPick, forgetAddressForm, readDraft } from './hand-overs'

const comesFromPicker = () => /\/province\?type=address|\/city-list/.test(localStorage.getItem('returnPage') ?? '')

function restoredDraft() {
  const pick = areaPick.take()
  return { ...addressDraft.peek(), ...(pick && pickedArea(pick)) }
}

/** The values of the address form: loaded for an `addressId`, kept across the area picker, and asked about when unsaved. */
export function useAddressForm(addressId: string) {
  const isRestored = comesFromPicker()
  const form = reactive(readDraft(isRestored ? restoredDraft() : {}))
  let isUnsaved = false

  /** What was typed meanwhile stays. */
  async function load() {
    const saved = await optional(underMask(fetchAddress(addressId)))
    if (!saved) return void toast('地址信息获取失败')
    const typed = Object.entries(form).filter(([, value]) => value)
    const loaded = {
      person: saved.shippingPerson,
      mobile: saved.shippingMobile,
      area: asShown(saved).shippingProvince + saved.shippingCity + saved.shippingCounty,
      province: saved.shippingProvince,
      city: saved.shippingCity,
      address: saved.shippingAddress,
      isDefault: saved.shippingDefault,
    }
    Object.assign(form, loaded, Object.fromEntries(typed))
  }
  onMounted(() => addressId && !isRestored && load())
  onLogin(() => addressId && load())

  for (const field of ['person', 'mobile', 'area', 'address'] as const) {
    watch(
      () => form[field],
      (_, before) => (isUnsaved ||= Boolean(before)),
    )
  }

  function leave() {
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
    if (isUnsaved) askToDiscard()
    return !isUnsaved
  })

  return { form, leave }
}
