import type { Rows } from '@/frame/server'

const groupSize = 20

/** Pages through essays by their ids. The ids decide the end: deleted essays make a page short, or skip it. */
export function pageByIds<Essay>(ids: string[], fetch: (group: string[]) => Promise<Essay[]>) {
  let next = 0
  return async (): Promise<Rows<Essay>> => {
    let rows: Essay[] = []
    while (!rows.length && next < ids.length) {
      rows = await fetch(ids.slice(next, next + groupSize))
      next += groupSize
    }
    return { rows, haveNextPage: next < ids.length }
  }
}
