/** A range in 万 is written "1-2". An open end is empty: "-2", "8-". */
export const noLimit = '-'

/** What a slider offers: from 0 to `top`, and its label while nothing is limited. */
export interface Scale {
  top: number
  unlimited: string
}

export const priceScale: Scale = { top: 10, unlimited: '价格不限' }
export const mileageScale: Scale = { top: 3, unlimited: '不限里程' }

/** An end that is no number counts as open. */
export function endsOf(range: string) {
  const [lower, upper] = range.split('-').map(end => (/^\d+(\.\d+)?$/.test(end) ? Number(end) : undefined))
  return { lower, upper }
}

/** A knob at the end of its track leaves that end open. */
export const rangeOf = ({ left, right }: { left: number; right: number }, { top }: Scale) =>
  `${left || ''}-${right < top ? right : ''}`

export function rangeLabel(range: string, { unlimited }: Scale) {
  const { lower, upper } = endsOf(range)
  if (lower === undefined) return upper === undefined ? unlimited : `${upper}万以下`
  return upper === undefined ? `${lower}万以上` : `${lower}-${upper}万`
}
