import { computed, ref } from 'vue'
import { formatDate } from '@/frame/format'
import { onLogin, optional, useLatest } from '@/frame/page'
import { isRefusal } from '@/frame/server'
import { fetchCircleMonthlyReport, fetchCircleReportFallback, readReport } from './api'

const fetchReport = (id: string, month?: string) =>
  fetchCircleMonthlyReport(id, month).catch((failure: unknown) => {
    if (isRefusal(failure)) return fetchCircleReportFallback()
    throw failure
  })

/** An owner's report, one month at a time. Months are written "2024-05". */
export function useMonthlyReport(id: string) {
  const latest = useLatest()
  const report = ref(readReport({}))
  /** The month on its way. After a failure the report's own month stands again. */
  const askedMonth = ref<string>()
  const month = computed(() => askedMonth.value ?? report.value.businessDate)

  /** Nothing lets the server choose. */
  let picked: string | undefined

  async function load(wanted?: string) {
    picked = askedMonth.value = wanted
    const loaded = await latest(optional(fetchReport(id, wanted)))
    askedMonth.value = undefined
    if (!loaded) return
    report.value = { ...loaded, businessDate: loaded.businessDate || wanted || formatDate(Date.now(), 'YYYY-MM') }
  }

  // Others get no figures.
  onLogin(() => load(picked))
  return { report, month, load }
}
