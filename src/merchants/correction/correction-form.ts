/*
 * Keeps the state of a shop correction across the detour to the shop search and turns it into what
 * is sent. The texts live in a draft, while the loaded facts, the chosen error and the duplicates
 * are handed over under their own keys. Loading stores the shop's facts before filling the form,
 * and `check` later compares the form with them. Leaving the page or sending successfully clears
 * the entry.
 */
import { computed, ref } from 'vue'
import { fillEmpty } from '@/frame/form/fill-empty'
import { handOver, onPageLeft, onUncovered, underMask, useDetail, useDraft } from '@/frame/page'
import { read } from '@/frame/server'
import { readerId } from '@/frame/session'
import { fetchShopDetail, readDealerCard, submitShopCorrection, type DealerCard, type ShopCorrection } from './api'
import { complaintAbout, errorTabs, shopTypes, type LoadedFacts } from './error-types'

interface ShopCorrectionForm {
  shopLocation: string
  shopName: string
  errorTel: string
  errorTelSelected: boolean
  /**
   * The new numbers. Blank entries are allowed here and dropped when the correction is built.
   */
  newMobileList: string[]
  types: number[]
  photos: string[]
  remark: string
}

const loadedFacts = handOver('distributorDetail', (stored): LoadedFacts => {
  const facts = read.record(stored)
  return {
    shopId: read.text(facts.shopId),
    shopLocation: read.text(facts.shopLocation),
    shopTel: read.text(facts.shopTel),
    shopName: read.text(facts.shopName),
    shopType: read.text(facts.shopType),
  }
})

/**
 * Only the type's code is read back. Its labels are looked up again in `errorTabs`.
 */
const chosenError = handOver('businessErrorActive', stored => {
  const { shopId, active, activeObj } = read.record(stored)
  return {
    shopId: read.text(shopId),
    active: read.text(active),
    activeObj: { code: read.number(read.record(activeObj).code) },
  }
})

/** Written by the shop search. */
const chosenShops = handOver('businessSearchList', stored => read.list(stored, readDealerCard))

/** The correction of one shop. It outlasts the way to the shop search and back, and ends when the page is left. */
export function useCorrectionForm(shopId: string) {
  // A visit that didn't end through the router may have left what belongs to another shop.
  if ([loadedFacts, chosenError].some(kept => (kept.peek()?.shopId || shopId) !== shopId))
    [loadedFacts, chosenError, chosenShops].forEach(kept => kept.drop())
  const { form, isRestored, discard } = useDraft<ShopCorrectionForm>(
    'businessErrorData',
    {
      shopLocation: '',
      shopName: '',
      errorTel: '',
      errorTelSelected: false,
      newMobileList: [],
      types: [],
      photos: [],
      remark: '',
    },
    // A form about no shop starts empty.
    { owner: shopId || Date.now() },
  )
  const readDuplicates = () => chosenShops.peek() ?? []
  const duplicates = ref(readDuplicates())
  // The app's shop search lies over the page.
  onUncovered(() => (duplicates.value = readDuplicates()))

  const chosenBefore = chosenError.peek()
  const tabName = ref(chosenBefore?.active ?? errorTabs[0].name)
  const code = ref(chosenBefore?.activeObj.code)
  const tab = computed(() => errorTabs.find(({ name }) => name === tabName.value) ?? errorTabs[0])
  // A code that the current tab doesn't have falls back to the tab's first type. With code 3
  // chosen, switching to the second tab gives type 5.
  const errorType = computed(() => tab.value.types.find(type => type.code === code.value) ?? tab.value.types[0])

  async function loadShop() {
    // A restored draft is loaded over only when its facts are gone, since `check` needs them for
    // comparison.
    if (!shopId || (isRestored && loadedFacts.peek())) return undefined
    // Dropped before the request, so that a failed load can't leave older facts to compare with.
    loadedFacts.drop()
    const shop = await fetchShopDetail(shopId)
    if (!shop) return undefined
    const { shopLocation, shopName, types } = shop
    // `shopTel` is empty on purpose: it is compared with the newly entered numbers. With none
    // entered, '' equals '' and the telephone counts as unchanged. The shop's present number goes
    // to `errorTel` instead.
    loadedFacts.give({ shopId, shopLocation, shopName, shopTel: '', shopType: types.join(',') })
    fillEmpty(form, shop)
    return shop
  }

  let isOpening = true
  function loadCovered() {
    const call = loadShop()
    // After a first load that was lost the reader may be filling in the form.
    const shown = isOpening ? underMask(call) : call
    // Set as soon as the first call has started, whatever its outcome, so later loads run without
    // the mask.
    isOpening = false
    return shown
  }
  useDetail(loadCovered, { outlastsLogin: true })

  // Built anew from the current state at each call. Numbers ['', '021-2'] give "021-2", and ticked
  // types [5, 2] give "2,5", because the order is that of `shopTypes`. `errorTel` is left out
  // unless its box is ticked.
  const correction = (): ShopCorrection => ({
    uid: readerId(),
    shopId,
    module: tab.value.module,
    category: errorType.value.code,
    shopLocation: form.shopLocation,
    shopTel: form.newMobileList.filter(Boolean).join(','),
    shopName: form.shopName,
    ...(form.errorTelSelected && { errorTel: form.errorTel }),
    shopType: shopTypes.flatMap(({ value }) => (form.types.includes(value) ? value : [])).join(','),
    repeatShopId: duplicates.value.map(({ id }) => id).join(','),
    shopImage: form.photos.join(','),
    remark: form.remark,
  })

  // `send` doesn't run this itself, so the page has to ask first. An empty text means there is no
  // complaint.
  const check = () => complaintAbout(correction(), loadedFacts.peek())

  function forget() {
    discard()
    chosenError.drop()
    chosenShops.drop()
  }
  onPageLeft(forget)

  async function send() {
    // Awaited before anything is cleared: when the call rejects, the draft and the choices remain
    // for another try.
    await submitShopCorrection(correction())
    forget()
    loadedFacts.drop()
  }

  function removeDuplicate({ id }: DealerCard) {
    duplicates.value = duplicates.value.filter(shop => shop.id !== id)
    // Written back as well, or the next return from the search would read the removed shop in
    // again.
    chosenShops.give(duplicates.value)
  }

  // The page has to call this before it goes to the shop search, as nothing here does. It stores
  // the resolved type, so a fallback choice is kept too.
  const keepChoice = () => chosenError.give({ shopId, active: tabName.value, activeObj: errorType.value })

  return { form, duplicates, tabName, tab, code, errorType, check, send, removeDuplicate, keepChoice }
}
