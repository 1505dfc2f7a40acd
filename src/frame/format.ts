import { text, time as readTime } from './server/read'

/** Two digits at least. */
export const pad = (value: number) => String(value).padStart(2, '0')

/** A time as text. `pattern` is made of YYYY, MM, DD, HH, mm and ss; everything else stays as it is. */
export function formatDate(value: unknown, pattern = 'YYYY-MM-DD HH:mm:ss') {
  const time = readTime(value)
  if (!time) return ''
  const date = new Date(time)
  const parts: Record<string, string> = {
    YYYY: String(date.getFullYear()),
    MM: pad(date.getMonth() + 1),
    DD: pad(date.getDate()),
    HH: pad(date.getHours()),
    mm: pad(date.getMinutes()),
    ss: pad(date.getSeconds()),
  }
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, token => parts[token])
}

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

/** How long ago, for two weeks; then the date. */
export function formatPassed(value: unknown) {
  const time = readTime(value)
  if (!time) return ''
  const passed = Date.now() - time
  if (passed < minute) return '刚刚'
  if (passed < hour) return Math.floor(passed / minute) + '分钟前'
  if (passed < day) return Math.floor(passed / hour) + '小时前'
  if (passed < 15 * day) return Math.floor(passed / day) + '天前'
  return formatDate(time, 'YYYY-MM-DD')
}

/** From ten thousand on a count is told in "万", with one decimal unless it is 0. */
export function formatCount(value: unknown) {
  const count = Number(value) || 0
  return count < 10_000 ? String(count) : Number((count / 10_000).toFixed(1)) + '万'
}

export function formatSeconds(value: unknown) {
  const seconds = Math.floor(Number(value)) || 0
  if (seconds <= 0) return ''
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60]
  return [...(hours ? [hours] : []), minutes, seconds % 60].map(pad).join(':')
}

/** Seconds split into days and the rest. `allHours` counts the days into the hours. */
export const timeLeftParts = (total: number) => ({
  total,
  days: Math.floor(total / 86_400),
  hours: Math.floor(total / 3600) % 24,
  allHours: Math.floor(total / 3600),
  minutes: Math.floor(total / 60) % 60,
  seconds: total % 60,
})

export type TimeLeft = ReturnType<typeof timeLeftParts>

/** Whole cents as yuan: "69.90". */
export const formatCents = (cents: number) => formatAmount(cents / 100)

/** Whole cents as yuan without needless zeros: "69.9". */
export const formatYuan = (cents: number) => formatPrice(cents / 100)

/** A price in yuan without needless zeros. */
export const formatPrice = (value: unknown) => String(Number((Number(value) || 0).toFixed(2)))

/** With commas: "12,800.5". The browser's own way first loads its languages, a third of a second on a cheap phone. */
export const formatGroupedPrice = (value: unknown) => formatPrice(value).replace(/\B(?=(?:\d{3}){1,7}(?:\.|$))/g, ',')

const unknownPrice = '0.00'

/** "9800-12800", one end when the other is unknown or the same, nothing without a price. The sign stands before it. */
export function formatPriceRange({ minPrice, maxPrice }: { minPrice: string; maxPrice: string }) {
  if (!minPrice || !maxPrice) return ''
  const ends = [minPrice, maxPrice].filter(price => price !== unknownPrice)
  return [...new Set(ends)].map(formatPrice).join('-')
}

/** An amount in yuan, always with its cents. */
export const formatAmount = (value: unknown) => (Number(value) || 0).toFixed(2)

/** From the province on. A municipality is its own city, and some cities are their own district: told once. */
export const formatPlace = (names: unknown[], between = '') =>
  [...new Set(names.map(name => text(name)))].filter(Boolean).join(between)

const dated = (pattern: string) => (value: unknown) => formatDate(value, pattern)

/** The year only when it is another one. */
const formatShortTime = (value: unknown) =>
  formatDate(value, 'YYYY-MM-DD HH:mm').replace(`${new Date().getFullYear()}-`, '')

/** Display formats for templates; units and signs are written around them. */
export const filters = {
  num: formatCount,
  intervalNum: formatPrice,
  amount: formatAmount,
  formatSeconds,
  timeDetail: formatPassed,
  time: formatShortTime,
  timeFull: dated('YYYY-MM-DD HH:mm'),
  timeFullS: dated('YYYY-MM-DD HH:mm:ss'),
  date: dated('YYYY.MM.DD'),
  begin: dated('YYYY-MM-DD HH:mm'),
  activityBeginTime: dated('YYYY-MM-DD HH:mm'),
}
