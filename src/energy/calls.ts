import { callByName, ifRefused, rowsOf, type Rows } from '@/frame/server'

/** Stands in for the server's reason when it refuses a load without one. */
export const loadRefused = '获取数据失败'

/** One page of a prize or period list. Such a list ends when a page is refused, or doesn't announce another. */
export async function pageOrEnd<Row>(
  name: string,
  paging: { page: number; limit: number },
  readRow: (row: unknown) => Row,
): Promise<Rows<Row>> {
  const call = rowsOf(callByName(name, paging), readRow)
  const { rows, haveNextPage = false } = await call.catch(ifRefused((): Rows<Row> => ({ rows: [] })))
  return { rows, haveNextPage }
}
