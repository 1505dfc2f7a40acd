import { computed, onMounted, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { onLogin, tellRefusal, useDetail, useVisit } from '@/frame/page'
import { isLoggedIn } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import { fetchInspectionOrder, fetchInspectionScheme, loadFailure } from '../api'
import { trackedPackage } from '../package-tracking'
import { emptyForm, entriesFrom, type OrderForm } from './order-form'
import { readSavedForm, removeSavedForm, savedFormNo, saveForm } from './saved-form'

/** The first choice of these doesn't save the form yet, a later change does. A vehicle or a store always does. */
function saveOnChange(form: OrderForm, save: () => void) {
  // A picked city has no address until its place is picked too.
  const doorPlace = () => form.door.address || form.door.cityName
  const entries = [() => form.checkDate, () => form.userPhoneId, doorPlace]
  entries.forEach(entry => watch(entry, (_, before) => before && save()))
  watch(
    () => form.vehicle.seriesId || form.vehicle.otherVeveName,
    vehicle => vehicle && save(),
  )
  watch(() => form.pickedStore.orgId, save)
}

/**
 * The form as its address asks for it: empty, with an earlier order, or as it was saved. `listStores` lists those of the
 * city that it brings along without a picked store.
 */
export function useOrderForm(listStores: (cityName: string) => void) {
  const { query } = useRoute()
  const orderNo = queryText(query.orderListNo)
  const form = reactive(emptyForm(queryText(query.schemeKey) || (localStorage.getItem('schemeKey') ?? '')))
  const markVisit = useVisit()

  const hasScheme = () => String(form.scheme?.schemeKey) === String(form.schemeKey)
  const scheme = useDetail(async () => {
    if (hasScheme()) return form.scheme
    return form.schemeKey ? fetchInspectionScheme(form.schemeKey).catch(tellRefusal) : undefined
  })
  watch(scheme.content, loaded => (form.scheme = loaded ?? form.scheme))
  const missingScheme = computed(() => (form.schemeKey && !form.scheme ? scheme.emptiness.value : undefined))

  /** Entries without a telephone keep the one that the form has. */
  function fill({ userPhoneId, userPhoneText, ...entries }: Partial<OrderForm>) {
    Object.assign(form, entries, userPhoneText ? { userPhoneId, userPhoneText } : {})
    if (!hasScheme()) form.scheme = undefined
    if (entries.storeCity && !form.pickedStore.orgId) listStores(entries.storeCity)
    return scheme.load()
  }

  const isReorder = orderNo !== '' && orderNo !== savedFormNo
  const order = useDetail(async () =>
    isReorder ? fetchInspectionOrder(orderNo).catch(failure => tellRefusal(failure, loadFailure)) : undefined,
  )
  watch(order.content, loaded => loaded && fill(entriesFrom(loaded, form)))
  /** Until then no telephone is filled in by itself: the earlier order may bring another. */
  const isPrepared = computed(() => !isReorder || Boolean(order.content.value ?? order.emptiness.value))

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
    if (answer === 'confirm') fill(saved.form)
    // Leaving the page closes the question too, which is no refusal.
    else if (hasStayed()) removeSavedForm()
  }

  function takeSavedForm() {
    if (!orderNo) return offerSavedForm()
    const saved = orderNo === savedFormNo ? readSavedForm() : undefined
    if (saved) fill(saved.form)
  }
  onMounted(takeSavedForm)
  // What a visitor has filled in stays.
  onLogin(() => form.checkDate || form.userPhoneText || form.vehicle.carName || takeSavedForm())

  /** An earlier order may bring the package that the address lacks. */
  const isPackageSettled = computed(() => isPrepared.value && Boolean(form.scheme ?? scheme.emptiness.value))
  watch(isPackageSettled, () => trackEvent('P_40769', trackedPackage(form.scheme)), { once: true })

  /** An ordered form is neither saved nor shown again, though late answers may still change it. */
  const isOrdered = ref(false)
  let hasChanged = false
  /** Together with its package, which the list of orders shows, and never for whoever logs in next. */
  function save() {
    hasChanged = true
    if (form.scheme && !isOrdered.value && isLoggedIn()) saveForm(form)
  }
  saveOnChange(form, save)
  watch(
    () => form.scheme,
    () => hasChanged && save(),
  )
  return { form, fill, isOrdered, isPrepared, missingScheme, loadScheme: scheme.load }
}
