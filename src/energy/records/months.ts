/*
 * Splits a list of energy records into labelled runs for display, with labels relative to a given
 * moment.
 */
import { formatDate } from '@/frame/format'
import { read } from '@/frame/server'
import type { EnergyRecord } from './api'

function monthLabel(createTime: read.Id, now: number) {
  const time = read.time(createTime)
  const isSame = (pattern: string) => formatDate(time, pattern) === formatDate(now, pattern)
  // The year goes first, because the later comparisons leave it out: 2025-05-20 would otherwise
  // read as 今日 on 2026-05-20.
  if (!isSame('YYYY')) return formatDate(time, 'YYYY年MM月')
  if (isSame('MMDD')) return '今日'
  return isSame('MM') ? '本月' : formatDate(time, 'MM月')
}

/** Neighbours with the same label form a group; the order stays the server's. */
export function groupByMonth(records: EnergyRecord[], now = Date.now()) {
  const groups: { month: string; records: EnergyRecord[] }[] = []
  for (const record of records) {
    const month = monthLabel(record.createTime, now)
    // Compares with the last group only, so a label may occur more than once. For an empty list
    // there is no last group, and the first record opens one.
    if (groups[groups.length - 1]?.month !== month) groups.push({ month, records: [] })
    groups[groups.length - 1].records.push(record)
  }
  return groups
}
