/*
 * Builds the addresses of the inspection pages and documents. The page builders only make an
 * address, while `orderAgain` and `openReport` also go there.
 */
import { withQuery } from '@/frame/address'
import { goTo } from '@/frame/page'
import { webOrigin } from '@/frame/server'
import type { Id } from '@/frame/server/read'
import { inspectionOrigin, inspectionToken } from './client'

export const orderListPage = '/hv-test/my-order'
export const orderPage = (orderListNo: Id) => withQuery('/hv-test/order-item', { orderListNo })
export const paymentPage = (orderNo: Id) => withQuery('/hv-test/pay-order', { orderNo })
export const formPage = (query: { schemeKey?: Id; orderListNo?: Id }) => withQuery('/hv-test/confirm-order', query)

/**
 * The package travels in local storage and the order in the query. A `schemeKey` of 7 is stored as
 * "7" before the navigation starts.
 */
export function orderAgain({ schemeKey, checkOrderNo }: { schemeKey: number; checkOrderNo: Id }) {
  localStorage.setItem('schemeKey', String(schemeKey))
  goTo(formPage({ orderListNo: checkOrderNo }))
}

export const documents = {
  privacy: { title: '用户隐私保护协议', url: `${webOrigin}/privacy` },
  contract: { title: '检测服务合同', url: `${inspectionOrigin}/contract-service.html` },
  standards: { title: 'Havrel检测事故认定标准', url: `${inspectionOrigin}/accident-identification-standards.html` },
  supplement: { title: '补充协议', url: `${inspectionOrigin}/supplementary-agreement.html` },
}

export const webViewPage = (shown: { title?: string; url: string }) => withQuery('/hv-test/web-view', shown)

export function openReport(reportNo: string) {
  // Encoding keeps a value from splitting the report's own query: "A&1" becomes "A%261". `map`
  // also passes an index, which `encodeURIComponent` ignores. The finished address then goes to
  // `withQuery` as one value.
  const [token, number] = [inspectionToken(), reportNo].map(encodeURIComponent)
  goTo(webViewPage({ url: `${inspectionOrigin}/rpth5/#/?t=${token}&n=${number}` }))
}
