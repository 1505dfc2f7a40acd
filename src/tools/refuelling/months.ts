/*
 * Cuts a list of records into runs under month headings in a single pass, without sorting or
 * merging.
 */
import { formatDate } from '@/frame/format'

function monthLabel(time: number, now: number) {
  const isSame = (pattern: string) => formatDate(time, pattern) === formatDate(now, pattern)
  // With a current time in May 2026, March 2026 gives "03月" and May 2025 gives "2025年05月", as the
  // first comparison includes the year.
  return isSame('YYYY-MM') ? '本月' : formatDate(time, isSame('YYYY') ? 'MM月' : 'YYYY年MM月')
}

/** Neighbouring records of one month form a group. The server's order stays. */
export function groupByMonth<Row extends { orderedAt: number }>(records: Row[], now = Date.now()) {
  const groups: { label: string; records: Row[] }[] = []
  for (const record of records) {
    const label = monthLabel(record.orderedAt, now)
    // Only the last group is compared, so a month that returns after another one opens a second
    // group with the same label.
    const last = groups[groups.length - 1]
    if (last?.label === label) last.records.push(record)
    else groups.push({ label, records: [record] })
  }
  return groups
}
