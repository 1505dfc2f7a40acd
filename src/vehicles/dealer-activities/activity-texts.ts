import { formatDate } from '@/frame/format'
import { read } from '@/frame/server'

/** "2023.05.01-05.04", with the second year only when it is another one. */
export function period(begin: number, end: number) {
  const isOneYear = new Date(begin).getFullYear() === new Date(end).getFullYear()
  return `${formatDate(begin, 'YYYY.MM.DD')}-${formatDate(end, isOneYear ? 'MM.DD' : 'YYYY.MM.DD')}`
}

const day = 86_400_000

/** Dates in any order. Days that follow one another make one period. */
export function periodsOf(dates: string[]) {
  const periods: { first: number; last: number }[] = []
  for (const date of dates.map(read.time).sort((one, other) => one - other)) {
    const current = periods[periods.length - 1]
    if (current && date - current.last === day) current.last = date
    else periods.push({ first: date, last: date })
  }
  return periods.map(({ first, last }) => period(first, last))
}
