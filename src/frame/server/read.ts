/**
 * Servers send numbers as text, lists as JSON text, and leave fields out. Each call reads its answer
 * through these once, so that pages get clean records.
 */
export type Raw = Record<string, unknown>

/** A JSON text as what it says, anything else as it is. Malformed text reads as missing. */
export function json(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return undefined
  }
}

const isRecord = (value: unknown): value is Raw => typeof value === 'object' && value !== null && !Array.isArray(value)

/** An object as it is, not a copy: what is drawn from it changes only with the fields that were read. */
export function record(value: unknown): Raw {
  const read = json(value)
  return isRecord(read) ? read : {}
}

export function list<Row>(value: unknown, readRow: (row: unknown) => Row): Row[] {
  const read = json(value)
  return Array.isArray(read) ? read.map(row => readRow(row)) : []
}

/** Where many lists keep their rows. */
export const listData = (payload: unknown) => record(payload).listData

/** What a call's answer tells of one thing; nothing for an empty record, which would read as one that costs 0. */
export function ifFilled<Value>(payload: unknown, readRecord: (filled: Raw) => Value) {
  const read = record(payload)
  return Object.keys(read).length ? readRecord(read) : undefined
}

/** Nothing for a list without rows, which `useDetail` then shows as its empty state. */
export const nonEmpty = <Row>(rows?: Row[]) => (rows?.length ? rows : undefined)

export const text = (value: unknown, otherwise = '') =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : otherwise

/** Picture addresses and names come joined by commas. */
export const commaList = (value: unknown) => text(value).split(',').filter(Boolean)

/** Servers send an id as a number or as text. Compare two of them as texts. */
export type Id = string | number

/** An id or a figure on its way to the host, to a server or into a stored hand-over: a number stays one. */
export const asSent = (value: unknown): Id => (typeof value === 'number' ? value : text(value))

/** The same for an id that another may stand in for: 0 and "0" are none. */
export const id = (value: unknown): Id => (text(value) === '0' ? '' : asSent(value))

/** The same for a flag: a boolean stays one too. */
export const flagAsSent = (value: unknown) => (typeof value === 'boolean' ? value : asSent(value))

export function number(value: unknown, otherwise = 0) {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : otherwise
}

/** For a number whose absence has a meaning of its own, unlike 0. */
export const numberIfGiven = (value: unknown) => (value == null || value === '' ? undefined : number(value))

/** Whole cents from an amount in yuan. Sums and differences are made in cents: 69.9 - 10 is not 59.9 in binary. */
export const cents = (yuan: unknown) => Math.round(Number((number(yuan) * 100).toFixed(4)))

/** For an amount whose absence must not show as 0. */
export const centsIfGiven = (yuan: unknown) => (yuan == null || yuan === '' ? undefined : cents(yuan))

/** True for true, 1, "1" and "true". */
export const flag = (value: unknown) => value === true || value === 'true' || number(value) === 1

/** Milliseconds from seconds, milliseconds, "YYYY-MM-DD HH:mm:ss" or an ISO time; 0 when there is no time. */
export function time(value: unknown) {
  const counted = number(value, NaN)
  // A time beyond the calendar is none.
  if (counted > 0) return counted < 1e11 ? counted * 1000 : new Date(counted).getTime() || 0
  if (typeof value === 'string' && /T[\d:.]+(Z|[+-]\d\d:?\d\d)$/.test(value)) {
    // iOS reads a zone only with its colon.
    return Date.parse(value.replace(/([+-]\d\d)(\d\d)$/, '$1:$2')) || 0
  }
  // Older web views read only slashes between the parts of a local date.
  const date =
    typeof value === 'string' ? new Date(value.replace(/-/g, '/').replace('T', ' ').split('.')[0]).getTime() : NaN
  return date || 0
}
