import type { Call } from '../../call.ts'

/** The rows of one page, for answers that keep them in a field of their own. */
export function pageOf<Row>(rows: Row[], { query, body }: Call) {
  const size = Number(query.limit ?? body.limit) || 10
  const end = (Number(query.page ?? body.page) || 1) * size
  return rows.slice(end - size, end)
}

export const secondsAgo = (hours: number) => Math.floor(Date.now() / 1000 - hours * 3600)

/** "YYYY-MM-DD HH:mm:ss" */
export const timeText = (daysAgo: number) => new Date(secondsAgo(daysAgo * 24) * 1000).toLocaleString('sv')
