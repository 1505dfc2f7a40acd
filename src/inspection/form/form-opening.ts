import { onMounted, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { onLogin, optional, retryWhenBack, useVisit } from '@/frame/page'
import { isUnanswered } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import { fetchInspectionOrder, fetchInspectionScheme, loadFailure } from '../api'
import { trackedPackage } from '../package-tracking'
import { emptyForm, formOfOrder, type OrderForm } from './order-form'
import { readSavedForm, removeSavedForm, savedFormNo, saveForm } from './saved-form'

/** The first choice of these doesn't save the form yet, a later change does. A chosen vehicle always does. */
function saveOnChange(form: OrderForm, save: () => void) {
  // A picked city has no address until its place is picked too.
  const doorPlace = () => form.door.address || form.door.cityName
  const entries = [() => form.checkDate, () => form.userPhoneId, () => form.orgId, doorPlace]
  entries.forEach(entry => watch(entry, (_, before) => before && save()))
  watch(
    () => form.vehicle.seriesId || form.vehicle.otherVeveName,
    vehicle => vehicle && save(),
  )
}

/** The form as its address asks for it: empty, with an earlier order, or as it was saved. */
export function useOrderForm() {
  const { query } = useRoute()
  const orderNo = queryText(query.orderListNo)
  const form = reactive(emptyForm(queryText(query.schemeKey) || (localStorage.getItem('schemeKey') ?? '')))
  const markVisit = useVisit()
  const lacksScheme = ref(false)

  async function loadScheme() {
    const key = String(form.schemeKey)
    if (!key || String(form.scheme?.schemeKey) === key) return
    lacksScheme.value = false
    const scheme = await optional(fetchInspectionScheme(key), loadFailure)
    if (String(form.schemeKey) === key) form.scheme ??= scheme
    lacksScheme.value = !form.scheme
  }

  /** Entries without a telephone keep the one that the form has. */
  function fill({ userPhoneId, userPhoneText, ...entries }: Partial<OrderForm>) {
    const isOtherScheme = String(entries.schemeKey) !== String(form.schemeKey)
    Object.assign(form, entries, userPhoneText ? { userPhoneId, userPhoneText } : {})
    if (isOtherScheme) form.scheme = entries.scheme
    return loadScheme()
  }

  let hasOffered = false

  async function offerSavedForm() {
    const saved = readSavedForm()
    if (!saved || hasOffered) return
    hasOffered = true
    const hasStayed = markVisit()
    const answer = await messageBox({
      title: '提示',
      message: '是否使用之前未提交的信息？',
      showCancelButton: true,
      closeOnPopstate: false,
    })
    if (answer === 'confirm') await fill(saved.form)
    // Leaving the page closes the question too, which is no refusal.
    else if (hasStayed()) removeSavedForm()
  }

  let lacksOrder = false

  async function fillFromOrder() {
    const answer = fetchInspectionOrder(orderNo)
    const order = await optional(answer, loadFailure)
    lacksOrder = await answer.then(() => false, isUnanswered)
    if (order) await fill(formOfOrder(order))
  }
  // What the reader has chosen meanwhile stays.
  retryWhenBack(() => lacksOrder && !form.checkDate && !form.vehicle.carName && fillFromOrder())

  function open() {
    const restored = orderNo === savedFormNo ? readSavedForm() : undefined
    if (!orderNo) offerSavedForm()
    const isReorder = orderNo && orderNo !== savedFormNo
    return Promise.all([restored ? fill(restored.form) : loadScheme(), isReorder && fillFromOrder()])
  }
  onMounted(async () => {
    await open()
    trackEvent('P_40769', trackedPackage(form.scheme))
  })
  // What a visitor has filled in stays.
  onLogin(() => (form.checkDate || form.userPhoneText || form.vehicle.carName ? loadScheme() : open()))

  /** An ordered form is neither saved nor shown again, though late answers may still change it. */
  const isOrdered = ref(false)
  saveOnChange(form, () => isOrdered.value || saveForm(form))
  return { form, isOrdered, lacksScheme, loadScheme }
}
