import { firstView, growth, pageChange, scrolling, type Figures } from './bench/measures.ts'
import { packagedArticle } from './bench/offline-article.ts'
import { close } from './bench/phone.ts'

interface Table {
  goals: Figures
  rows: Record<string, () => Promise<Figures>>
  /** Times vary from run to run, counts don't. */
  runs?: number
}

const mainVenue = '/zt/2022/4/27/main-venue-template?activityId=3201'

/** How the build feels on a cheap phone: medians of several runs, each with an empty cache. */
const tables: Table[] = [
  {
    goals: { 'code KB': 150, 'first paint ms': 500, 'own text ms': 1000, 'largest paint ms': 1000, 'blocked ms': 200 },
    rows: {
      'for comparison: two buttons': () => firstView('/demo.html', '跳转'),
      'not found': () => firstView('/no/such/page', '未找到该页面'),
      home: () => firstView('/home', '更多条件'),
      login: () => firstView('/login', '登录'),
      'vehicle model': () => firstView('/vehicle-details/1022', '行者640'),
      'article of 5 pictures': () => firstView('/details-article/303', '第1站'),
      'article of 200 pictures': () => firstView('/details-article/304', '第1站'),
      'used market': () => firstView('/used-home', '我要卖车'),
      'used vehicle': () => firstView('/used-car-detail/5001', '购入价'),
      'goods detail': () => firstView('/mall/detail?id=30002', '到手价'),
      search: () => firstView('/search', '热门标签'),
      'user home': () => firstView('/home-page?id=3011', '老周说车'),
      'campaign not found': () => firstView('/zt/404', '活动可能已失效'),
      'venue of 200 pictures': () => firstView(mainVenue, '打开App逛会场'),
    },
  },
  {
    goals: { 'code KB': 60, 'own text ms': 400 },
    rows: { 'article from the package': packagedArticle },
  },
  {
    goals: { 'page change ms': 100 },
    rows: {
      'login to not found': () => pageChange('/login', '/404'),
      'not found to login': () => pageChange('/404', '/login'),
    },
  },
  {
    goals: { 'long frames': 0 },
    rows: {
      'feed of 1,000 cards': () => scrolling('/pieces/feed', '第1篇'),
      'venue of 200 pictures': () => scrolling(mainVenue, '打开App逛会场'),
      'waterfall of 500 goods': () => scrolling('/mall/shop-information?shopId=899', '人付款'),
      '8 models of 200 parameters': () =>
        scrolling('/compare-car?carId=101000_102100_103200_104300_105400_106500_107600_108700', '厂商指导价'),
    },
  },
  {
    goals: { 'more elements': 0, 'more listeners': 0, 'more intervals': 0 },
    rows: { '50 logins': () => growth('/login') },
    runs: 1,
  },
]

const median = (values: number[]) => Math.round(values.sort((one, other) => one - other)[Math.floor(values.length / 2)])

for (const { goals, rows, runs = 5 } of tables) {
  const table: Record<string, Figures> = {}
  for (const [name, measure] of Object.entries(rows)) {
    const results: Figures[] = []
    while (results.length < runs) results.push(await measure())
    table[name] = Object.fromEntries(
      Object.keys(goals).map(figure => [figure, median(results.map(result => result[figure]))]),
    )
  }
  console.table({ ...table, 'goal: at most': goals })
}
await close()
