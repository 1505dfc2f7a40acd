import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { AppCall } from '@/frame/host'
import { closeView, useDetail, useSubmit } from '@/frame/page'
import { getUsedCarDetail } from '../api'
import { submitUsedCarReport, type UsedCarReport } from './api'

/** The listing that the page's query names. A report can be sent without it. */
export function useReportedListing() {
  const usedCarId = queryText(useRoute().query.usedCarId)
  const { content: listing } = useDetail(async () => (usedCarId ? getUsedCarDetail(usedCarId) : undefined))
  return { usedCarId, listing }
}

/** Files a report once, tells the host when a patrol check has led to it, and closes the view. */
export function useReportSubmit(build: () => Omit<UsedCarReport, 'checkId'>, check?: () => string) {
  const checkId = queryText(useRoute().query.checkId)

  async function send() {
    await submitUsedCarReport({ ...build(), checkId })
    if (checkId) AppCall.secondHandReporterComplete()
  }

  return useSubmit(send, {
    check,
    success: '举报成功，将在1～3个工作日内处理',
    failure: '提交失败，请重试',
    wait: 2000,
    done: closeView,
    once: true,
  })
}
