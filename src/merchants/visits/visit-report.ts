/*
 * Takes a visit from the reader's position to the submitted report. `locate` finds the position
 * and then asks for the task again, because the server judges by the position whether the reader
 * is at the shop. The page fills `report` and `corrections`, which `check` and `send` read
 * together with the task. `send` checks nothing itself, so `check` has to come first.
 */
import { computed, reactive, ref } from 'vue'
import { firstComplaint } from '@/frame/form/checks'
import { requireLogin, underMask, useDetail, useHostLogin, useLatest } from '@/frame/page'
import { lastPosition, lookUpPosition } from '@/frame/places'
import { noConnection } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { toast } from '@/frame/ui/toast'
import { fetchShopExploreTask, submitShopExploreTask } from './api'
import { storedTask } from './current-task'

/**
 * The values of `errorType` that this report can carry.
 */
export const verdict = { right: 1, missing: 2, wrong: 3 }

export interface Corrections {
  locationError: string
  isMapWrong: boolean
  nameError: string
  doorPhotos: string[]
  otherError: string
}

/** The report of a visit to the shop of the reader's current task. Tasks exist only in the app. */
export function useVisitReport(onNoPosition: () => void) {
  const position = ref(lastPosition())
  const isSignedIn = useHostLogin()
  /** The page waits for its first answer. Later ones leave what was filled in. */
  const isLoading = ref(isSignedIn.value)
  // Once a position was found here, the stored task is passed over and the server is asked with
  // the new position.
  let isLocated = false

  async function findTask() {
    const stored = isLocated ? undefined : storedTask()
    // A stored task without a shop id doesn't count, and the server is asked instead.
    if (stored?.taskList[0]?.shopId) return stored
    const { lng: lon, lat } = position.value
    return fetchShopExploreTask({ uid: getUserInfo().uid, lon, lat })
  }
  const {
    content: task,
    emptiness: noTask,
    refresh,
  } = useDetail(async () => (isSignedIn.value ? findTask().finally(() => (isLoading.value = false)) : undefined))
  const shop = computed(() => task.value?.taskList[0])

  const report = reactive({ errorType: verdict.right, shopHeadImg: '', phone: '' })
  // Kept when the verdict changes, but sent only with the verdict `wrong`.
  const corrections = ref<Corrections>({
    locationError: '',
    isMapWrong: false,
    nameError: '',
    doorPhotos: [],
    otherError: '',
  })
  const latestPosition = useLatest()

  async function askForTask() {
    if (!window.isClient || !requireLogin()) return
    await underMask(refresh())
    // `noTask` is read after the refresh has ended, so the toast tells of this attempt and not of
    // an earlier one.
    if (noTask.value) toast(noTask.value.tip || noConnection)
  }

  async function locate() {
    if (window.isClient && !requireLogin()) return
    try {
      await latestPosition(underMask(lookUpPosition()))
    } catch {
      return onNoPosition()
    }
    // The result of the lookup isn't used; the position is read again from `lastPosition`. It has
    // to be set before `askForTask`, which sends it along.
    position.value = lastPosition()
    // Starts the correction off with the address just found, in place of what stood there.
    corrections.value.locationError = position.value.address
    isLocated = true
    await askForTask()
  }

  const isComplete = computed(() => {
    const { locationError, nameError, otherError, doorPhotos } = corrections.value
    const namesAnError = locationError || nameError || otherError || doorPhotos.length
    // The verdict `missing` needs nothing but the shop's picture. With `wrong` there must be a
    // correction too: two door photos are enough, as their count is truthy.
    return Boolean(report.shopHeadImg && (report.errorType !== verdict.wrong || namesAnError))
  })

  const check = () =>
    firstComplaint([
      [report.errorType === verdict.right && !task.value?.inShopLocation, '不在商家地址范围内,不能提交信息'],
      [!isComplete.value, '尚未填写全部数据'],
      [!shop.value?.shopId, '暂无数据'],
    ])

  function send() {
    // The flag and the photos are taken out because they travel in another shape: true becomes 1,
    // and the photos become one text joined by commas. For other verdicts `false` is spread, which
    // adds no fields. The phone is sent only if the shop has no contact yet.
    const { isMapWrong, doorPhotos, ...texts } = corrections.value
    const { address, lng, lat } = position.value
    return submitShopExploreTask({
      taskId: task.value?.taskId,
      shopId: shop.value?.shopId,
      locationAddress: address,
      shopHeadImg: report.shopHeadImg,
      errorType: report.errorType,
      contactInformation: shop.value?.contactInformation ? '' : report.phone,
      ...(report.errorType === verdict.wrong && {
        ...texts,
        mapError: Number(isMapWrong),
        houseNumberError: doorPhotos.join(','),
        shopLon: lng,
        shopLat: lat,
      }),
    })
  }

  return { position, task, shop, isLoading, report, corrections, isComplete, askForTask, locate, check, send }
}
