import { computed, onMounted, reactive, ref, shallowRef } from 'vue'
import { firstComplaint } from '@/frame/form/checks'
import { onLogin, optional, requireLogin, underMask, useLatest } from '@/frame/page'
import { lastPosition, lookUpPosition } from '@/frame/places'
import { getUserInfo } from '@/frame/session'
import { fetchShopExploreTask, submitShopExploreTask, type ShopExploreTask } from './api'
import { storedTask } from './current-task'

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
  const task = shallowRef<ShopExploreTask>()
  const shop = computed(() => task.value?.taskList[0])
  const isLoading = ref(false)
  const report = reactive({ errorType: verdict.right, shopHeadImg: '', phone: '' })
  const corrections = ref<Corrections>({
    locationError: '',
    isMapWrong: false,
    nameError: '',
    doorPhotos: [],
    otherError: '',
  })
  const latestTask = useLatest()
  const latestPosition = useLatest()

  async function loadTask() {
    const { lng: lon, lat } = position.value
    task.value = (await latestTask(optional(fetchShopExploreTask({ uid: getUserInfo().uid, lon, lat })))) ?? task.value
  }

  async function findTask() {
    const stored = storedTask()
    if (stored?.taskList[0]?.shopId) task.value = stored
    else await loadTask()
  }

  onMounted(async () => {
    if (!window.isClient || !requireLogin()) return
    isLoading.value = true
    await findTask()
    isLoading.value = false
  })
  // The form stands already, and may hold a photo.
  onLogin(() => window.isClient && findTask())

  async function locate() {
    try {
      await latestPosition(underMask(lookUpPosition()))
    } catch {
      return onNoPosition()
    }
    position.value = lastPosition()
    corrections.value.locationError = position.value.address
    await loadTask()
  }

  const isComplete = computed(() => {
    const { locationError, nameError, otherError, doorPhotos } = corrections.value
    const namesAnError = locationError || nameError || otherError || doorPhotos.length
    return Boolean(report.shopHeadImg && (report.errorType !== verdict.wrong || namesAnError))
  })

  const check = () =>
    firstComplaint([
      [report.errorType === verdict.right && !task.value?.inShopLocation, '不在商家地址范围内,不能提交信息'],
      [!isComplete.value, '尚未填写全部数据'],
      [!shop.value?.shopId, '暂无数据'],
    ])

  function send() {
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

  return { position, task, shop, isLoading, report, corrections, isComplete, locate, check, send }
}
