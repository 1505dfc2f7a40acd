import { computed, ref } from 'vue'
import { formatDate } from '@/frame/format'
import { useDetail } from '@/frame/page'
import { ifRefused } from '@/frame/server'
import { fetchCircleMonthlyReport, fetchCircleReportFallback, readReport } from './api'

const fetchReport = (id: string, month?: string) =>
  fetchCircleMonthlyReport(id, month).catch(ifRefused(fetchCircleReportFallback))

/** An owner's report, one month at a time. Months are written "2024-05". */
export function useMonthlyReport(id: string) {
  /** Nothing lets the server choose. */
  let picked: string | undefined
  /** The month on its way. After a failure the report's own month stands again. */
  const askedMonth = ref<string>()

  const { content, refresh } = useDetail(async () => {
    const wanted = picked
    const loaded = await fetchReport(id, wanted)
    return { ...loaded, businessDate: loaded.businessDate || wanted || formatDate(Date.now(), 'YYYY-MM') }
  })
  const report = computed(() => content.value ?? readReport({}))
  const month = computed(() => askedMonth.value ?? report.value.businessDate)

  async function load(wanted?: string) {
    picked = askedMonth.value = wanted
    await refresh()
    if (askedMonth.value === wanted) askedMonth.value = undefined
  }

  return { report, month, load }
}
