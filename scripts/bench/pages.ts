/**
 * Holds the pages that the benchmarks open, each paired with a text whose appearance tells that
 * the page has its content. The measures go to the address, wait until the text occurs in the page
 * and then read their figures. The text must match exactly, as the wait for it sets no limit of
 * its own.
 */
export interface BenchPage {
  /**
   * A path on the preview server; `growth` also hands it to the router, so there it must be a
   * route of the app.
   */
  address: string
  /** What the reader waits for */
  text: string
  /**
   * `firstView` heeds this, while `growth` logs in for every page and `scrolling` for none.
   */
  loggedIn?: true
}

/** Two buttons without any of our code: what the browser itself needs to show a page. */
export const plainPage: BenchPage = { address: '/demo.html', text: '跳转' }

export const venue: BenchPage = { address: '/zt/2022/4/27/main-venue-template?activityId=3201', text: '打开App逛会场' }

/** A main page of each area of the main entry. */
export const mainPages = {
  'frame: login': { address: '/login', text: '登录' },
  'content: article': { address: '/details-article/303', text: '第1站' },
  'legal: about': { address: '/about-velorn', text: '公司联系方式' },
  'inspection: package': { address: '/hv-test/order-detail?schemeKey=10003', text: '全车深度检测', loggedIn: true },
  'certification: list': { address: '/certification/certification-list', text: '加入平台认证', loggedIn: true },
  'circles: moment': { address: '/circle-article/311', text: '折多山垭口' },
  'vehicles: home': { address: '/home', text: '更多条件' },
  'vehicles: model': { address: '/vehicle-details/1022', text: '行者640' },
  'used: market': { address: '/used-home', text: '我要卖车' },
  'used: listing': { address: '/used-car-detail/5001', text: '购入价' },
  'orders: detail': { address: '/order-detail/SC20260001', text: '订单号', loggedIn: true },
  'mall: goods': { address: '/mall/detail?id=30002', text: '到手价' },
  'tools: rental': { address: '/my-order-rent-car?orderNum=ZC20260003', text: '用车时间', loggedIn: true },
  'merchants: application': { address: '/merchant-settled?applyType=1', text: '立即提交', loggedIn: true },
  'creators: search': { address: '/search', text: '热门标签' },
  'creators: user home': { address: '/home-page?id=3011', text: '老周说车' },
  'energy: draw': { address: '/energy-lottery?snatchId=21&share=1', text: '参与了活动' },
  'officers: task centre': { address: '/commentor/info-center', text: '今日有效评论数', loggedIn: true },
} satisfies Record<string, BenchPage>
