import { callByName, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'

function readRecord(raw: unknown) {
  const from = read.record(raw)
  return {
    id: read.asSent(from.id),
    itemName: read.text(from.itemName),
    /** As it came, because it goes back as the cursor. */
    createTime: read.asSent(from.createTime),
    /** Negative for what was spent. */
    amount: read.number(from.amount),
  }
}
export type EnergyRecord = ReturnType<typeof readRecord>

/** A gift's amount comes without a sign: `coinsType` 1 lowers the account. */
function readGiftRecord(raw: unknown): EnergyRecord {
  const record = readRecord(raw)
  return read.number(read.record(raw).coinsType) === 1 ? { ...record, amount: -record.amount } : record
}

const pageAfter = (page: number, last?: EnergyRecord) => ({
  uid: readerId(),
  page,
  lastId: last?.id ?? '',
  lastTime: last?.createTime ?? '',
})

export const fetchEnergyRecords = (page: number, last?: EnergyRecord) =>
  rowsOf(callByName('fetchEnergyRecords', pageAfter(page, last)), readRecord)

export const fetchGiftRecords = (page: number) =>
  rowsOf(callByName('fetchGiftRecords', pageAfter(page)), readGiftRecord)
