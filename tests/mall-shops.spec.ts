/*
 * Checks the mall's detail, shop, recommendation and topic pages: the prices and steps they work
 * out, the queries they send as choices combine, where a tap leads in each surrounding, and where
 * the page stands after a change of tab. Answers are replaced and request recorders started before
 * the page is opened or changed, and the recorded queries are then compared in order. Host calls
 * and reported events show what reached the app around the page.
 */
import type { Page } from '@playwright/test'
import { button, toast } from './steps'
import { watchEvents, watchRequests } from './watchers'
import { expect, hostCalls, logIn, surround, test } from './world'

const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const cards = (page: Page) => page.locator('.goods-card')
/** What WeChat shows in place of opening the app. */
const appGuide = (page: Page) => page.getByText('选择在浏览器中打开')
/**
 * Replaces the data of one call from then on, so it has to be set before the page asks. A code
 * other than 0 makes the answer a refusal.
 */
const answer = (page: Page, call: string, data: unknown, code = 0) =>
  page.route(`**/web/${call}?*`, route => route.fulfill({ json: { code, data } }))

test.describe('goods detail', () => {
  test('an outside goods shows its fallback prices and safe rules; choosing leads to the app', async ({ page }) => {
    await surround(page, 'wechat')
    const skus = watchRequests(page, 'fetchTaobaoGoodsSkus')
    // The coupon of 10 in extendInfo goes before the 5 beside it: 69.9 - 10 = 59.9 is paid, and
    // 59.9 - 3 = 56.9 is the price in hand. The description isn't JSON, and the page has to stand
    // that.
    await answer(page, 'fetchTaobaoGoodsDetail', {
      sourceType: 1,
      goodsName: '手套',
      goodsPrice: 69.9,
      handPrice: 56.9,
      couponAmount: 5,
      extendInfo: { couponAmount: 10 },
      remitAmount: 3,
      goodsDesc: 'no JSON',
      ruleDescription: '<b>先下单</b>\n再收货<img src="x" onerror="throw new Error(\'ran\')">',
    })
    await page.goto('/mall/detail?id=30002')
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(/天猫\s*手套/)
    await expect(page.locator('.hand-price')).toHaveText('到手价¥56.9（淘宝原价¥69.9-券¥10-补贴¥3）')
    await expect(page.locator('.payment')).toHaveText('淘宝实付¥59.9，确认收货后次月23日¥3补贴可提现')
    // The line break becomes a br tag and the bold text stays. The lookahead fails the match if a
    // handler is found anywhere after it.
    expect(await page.locator('.rules').innerHTML()).toMatch(/^<b>先下单<\/b><br>再收货(?!.*onerror)/)
    await button(page, 'XL').click()
    await expect(appGuide(page)).toBeVisible()
    // The variants are asked for once, with an empty spuid because the goods bring none.
    expect(skus.map(({ query }) => query)).toEqual([{ goodsId: '30002', spuid: '' }])
  })

  test('own goods ask for no variants, enlarge their pictures and can be shared', async ({ page }) => {
    await surround(page, 'android')
    const skus = watchRequests(page, 'Skus')
    await page.goto('/mall/zyDetail?id=30001')
    await page.locator('.picture-swipe img').first().click()
    expect(await hostCalls(page, 'seeImageViewer')).toHaveLength(1)
    await expect
      .poll(async () => (await hostCalls(page, 'share')).at(-1))
      .toMatchObject([{ desc: '正品行货，全网最低价' }])
    await expect(page.getByText('如何获得官方补贴')).toHaveCount(0)
    // The recorder looks for the ending that the variant calls share, so a request to another
    // platform's variants would be noticed too.
    expect(skus).toEqual([])
  })

  test('refused variants are left out; failed ones replace the goods', async ({ page }) => {
    await answer(page, 'fetchJdGoodsSkus', null, 1)
    // Without this wait the missing variants could be checked before the refusal had arrived, and
    // the test would pass for the wrong reason.
    const refused = page.waitForResponse('**/fetchJdGoodsSkus?*')
    await page.goto('/mall/jdDetail?id=30003')
    await refused
    await expect(button(page, '立即购买')).toBeVisible()
    await expect(page.getByText('颜色分类')).toHaveCount(0)

    await page.goto('/mall/detail?id=30009')
    await expect(page.locator('.empty-state')).toContainText('网络连接失败')
    await page.goto('/mall/zyDetail')
    await expect(toast(page)).toHaveText('暂无商品')
  })

  test('only a pre-sale vehicle has a deposit and a balance step, whatever was opened before', async ({ page }) => {
    await page.goto('/mall/car-detail?id=31002')
    await expect(page.locator('.steps p')).toHaveText(['付款', '专属客服确认', '门店提车'])
    await expect(page.locator('dd').nth(3)).toHaveText('汽油')
    await expect(page.getByText('共3种颜色分类可选')).toBeVisible()

    // The answer has only these three fields. Whatever the page still showed of colours or
    // parameters would be left over from vehicle 31002.
    await answer(page, 'fetchCarGoodsDetail', { saleMode: 2, preSalePrice: 500, goodsPrice: 9800.5 })
    // Changes the address inside the running page and tells its router by popstate. A goto would
    // load the page anew and wipe the very state that might leak from one vehicle to the next.
    await page.evaluate(() => {
      history.pushState({}, '', '/mall/car-detail?id=31003')
      dispatchEvent(new PopStateEvent('popstate', { state: {} }))
    })
    await expect(page.locator('.steps p')).toHaveText(['付款', '专属客服确认', '付尾款', '门店提车'])
    // Without a balance in the answer the page shows 00.00 for it, and the original price is the
    // goodsPrice as it came.
    await expect(page.locator('.pre-sale')).toHaveText(/预付款\s*￥500\.00\s*\+ 尾款 ￥00\.00 = 原价 ￥9800\.5/)
    await expect(button(page, '已售罄')).toBeVisible()
    await expect(page.getByText('更多参数')).toHaveCount(0)
    await expect(page.getByText('颜色分类')).toHaveCount(0)
  })
})

test.describe('shops', () => {
  test("a brand's shop asks once for its first 20 goods, and its selections combine", async ({ page }) => {
    await surround(page, 'android')
    const asked = watchRequests(page, 'fetchMallGoods')
    await page.goto('/mall/shop-brand?brandId=71')
    await button(page, '展开').click()
    await expect(button(page, '收起')).toBeVisible()
    await page.getByText('没有更多了').scrollIntoViewIfNeeded()
    await expect(cards(page)).toHaveCount(20)
    const first = { brandId: '71', orderType: '1', orderSort: '1', page: '1', limit: '20', channel: '0' }
    // Reaching the end of the list has asked for no second page, since the comparison covers all
    // requests so far.
    expect(asked.map(({ query }) => query)).toEqual([{ ...first, firstCategory: '' }])

    await tab(page, '京东').click()
    await button(page, '优惠券').click()
    await button(page, '手套').click()
    await button(page, '销量').click()
    const later = { ...first, orderType: '8', orderSort: '2', channel: '2' }
    // Platform, category and order are set by separate taps, and the last query has to hold them
    // all at once. It is polled because the taps don't wait for their answers.
    await expect.poll(() => asked.at(-1)?.query).toEqual({ ...later, firstCategory: '12' })
    await expect(cards(page).first()).toContainText(/京东.*手套/)
    await button(page, '全部').click()
    // Choosing all categories leaves firstCategory out, whereas the first request sent it empty.
    await expect.poll(() => asked.at(-1)?.query).toEqual(later)
    await button(page, '全部').click()
    // The first request, four selections and two taps on the same button make seven: a choice that
    // is already made is asked for again.
    await expect.poll(() => asked.length).toBe(7)
    expect(asked[6].query).toEqual(later)
  })

  test('a store shows its goods without categories too, and a tap both sorts and leads to the app', async ({
    page,
  }) => {
    await surround(page, 'wechat')
    const asked = watchRequests(page, 'fetchMallGoods')
    // The categories are lost for the whole test; the goods must not wait for them.
    await page.route('**/fetchStoreCategories?*', route => route.abort())
    await page.goto('/mall/shop-information?shopId=801&goodsType=1')
    await expect(cards(page)).toHaveCount(20)
    await button(page, '价格').click()
    await expect(appGuide(page)).toBeVisible()
    // The guide to the app covers the page, yet the new order has been sent as well.
    expect(asked.at(-1)?.query).toMatchObject({ shopId: '801', channel: '1', orderType: '4', orderSort: '2' })
  })

  test('the own mall loads every category ahead, and a card opens its detail in a new view', async ({ page }) => {
    await surround(page, 'android')
    const events = await watchEvents(page)
    const asked = watchRequests(page, 'fetchSelfOperatedGoods')
    await page.goto('/mall/zorbel-proprietary')
    // The leading comma comes from the first request, whose category is empty; the six categories
    // follow in order.
    await expect.poll(() => asked.map(({ query }) => query.firstCategory).join()).toBe(',11,12,13,14,15,16')
    await tab(page, '轮胎').click()
    await cards(page).first().click()
    // The view opened by the host needs a complete address, so the pattern insists on one that
    // begins with http.
    expect(await hostCalls(page, 'navigate')).toMatchObject([
      [{ type: 'url_router_link', jumpUrl: expect.stringMatching(/^http.*\/mall\/zyDetail\?id=30004$/) }],
    ])
    await expect.poll(() => events('A_SC0621003445')).toEqual([{ id: 30004, activity_id: '' }])
    // Still the seven requests of the start: the change of tab used goods that were already
    // loaded.
    expect(asked).toHaveLength(7)
  })

  test("in the mini program a card opens the program's own page", async ({ page }) => {
    await surround(page, 'mini')
    await page.goto('/mall/zorbel-proprietary')
    await cards(page).first().click()
    expect(await hostCalls(page, 'navigateTo')).toEqual([[{ url: '/pagesMall/goods-detail/goods-detail?id=30001' }]])
  })
})

for (const [address, role, one, other] of [
  ['/mall/zorbel-proprietary', 'tab', '头盔', '手套'],
  ['/mall/shop-active?id=2', 'tab', '长途精选', '自营好物'],
  ['/mall/shop-brand?brandId=71', 'tab', '京东', '全部'],
  ['/mall/shop-information?shopId=801&goodsType=1', 'button', '销量', '价格'],
] as const) {
  test(`${address}: another ${role} starts at its first row, and moves nothing that is in view`, async ({ page }) => {
    /** Gives the place after the tap. */
    async function chooseAt(top: number, name: string) {
      // Ten cards make the page long enough to be scrolled as far as the test needs.
      await cards(page).nth(9).waitFor()
      // Scrolls and clicks inside the page, because Playwright's own click may scroll to the
      // element first and spoil the place being measured.
      return page.getByRole(role, { name }).evaluate(async (element: HTMLElement, top) => {
        window.scrollTo(0, top)
        element.click()
        // Gives the page one frame to react to the tap before the place is read.
        await new Promise(requestAnimationFrame)
        return window.scrollY
      }, top)
    }
    await surround(page, 'android')
    await page.goto(address)
    // A tab whose goods are still to come is too short to scroll.
    await page.waitForLoadState('networkidle')
    // At 50 the start of the list is still in view, so the place must not change by a pixel. At
    // 1500 it is far above, and the next choice has to bring the first card back into view.
    expect(await chooseAt(50, one)).toBe(50)
    await chooseAt(1500, other)
    await cards(page).nth(9).waitFor()
    await expect(cards(page).first()).toBeInViewport({ ratio: 0.9 })
  })
}

test.describe('recommended goods', () => {
  const address = '/mall/good-thing-recommend?id=1'
  test.beforeEach(({ page }) => surround(page, 'android'))

  test('buying needs a login; comments take turns', async ({ page }) => {
    const events = await watchEvents(page)
    await page.goto(address)
    // The comments change with time, so this one may need longer than the default wait to have its
    // turn.
    await expect(page.locator('article').first()).toContainText('发货很快', { timeout: 8000 })
    await button(page, '去购买').nth(1).click()
    expect(await hostCalls(page, 'login')).toHaveLength(1)
    expect(await hostCalls(page, 'openMall')).toEqual([])
    // The interest in the goods is reported although the tap ended at the login.
    await expect.poll(() => events('A_SC0600003293')).toEqual([{ id: 30002, type: '淘宝' }])
  })

  test('a JD goods opens on its platform, and a double tap changes its favourite mark once', async ({ page }) => {
    await logIn(page)
    const changes = watchRequests(page, 'toggleGoodsFavorite')
    await page.goto(address)
    const favourite = button(page, '收藏').nth(2)
    // Both clicks happen before an answer can arrive, so the page itself has to hold back the
    // second.
    await favourite.evaluate((element: HTMLElement) => [element.click(), element.click()])
    await expect(toast(page)).toHaveText('已取消收藏')
    await expect(favourite).toHaveAttribute('aria-pressed', 'false')
    // Code '0' takes the mark away, which is why the button is no longer pressed.
    expect(changes).toMatchObject([{ body: { code: '0', relatedid: 30003, type: 'jd_goods' } }])

    await button(page, '收藏').nth(4).click()
    await expect(toast(page)).toHaveText('商品已下架')
    // The change was refused, so the mark has to stay as it was before the tap.
    await expect(button(page, '收藏').nth(4)).toHaveAttribute('aria-pressed', 'false')

    await button(page, '去购买').nth(2).click()
    expect(await hostCalls(page, 'openMall')).toEqual([[{ sourceType: 2, goodsId: 30003, linkUrl: 'spu-30003' }]])
  })

  // The second link would run as a script if it were opened, so it must lead nowhere.
  for (const [jumpUrl, opened] of [
    ['https://www.velorn.example/winter', 'https://www.velorn.example/winter'],
    ['javascript:alert(1)', undefined],
  ]) {
    test(`the cover with the link ${jumpUrl} opens ${opened ?? 'nothing'}`, async ({ page }) => {
      // Notes the address instead of opening a window. If nothing is opened, the key is never set
      // and reads as undefined, as the table expects.
      await page.addInitScript(() => (window.open = url => (sessionStorage.setItem('opened', String(url)), null)))
      await answer(page, 'fetchGoodThingTopic', { name: '专题', cover: '/static/img/banner/a.png', jumpUrl })
      await page.goto(address)
      await page.getByAltText('专题').click()
      expect(await page.evaluate(() => sessionStorage.opened)).toBe(opened)
    })
  }
})

test("a supply topic pages its floors, follows the scroll and tells the merchants' app of a tap", async ({ page }) => {
  await page.addInitScript(() => {
    window.ReactNativeWebView = { postMessage: text => sessionStorage.setItem('message', text) }
  })
  await page.goto('/mall/supply-shop-active?id=1')
  await expect(cards(page)).toHaveCount(36)
  const floor = page.locator('.floors > section').nth(1)
  const oldPrices = page.locator('.old-price')
  // Collects the old prices whose text is wider than their box; an empty list means that none is
  // cut off.
  expect(
    await oldPrices.evaluateAll(all => all.filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)),
  ).toEqual([])

  // The tab is chosen from the top first, and then with the page moved on by 200, so that the
  // place reached can't depend on where the scroll began.
  for (const scrolled of [0, 200]) {
    await page.evaluate(by => window.scrollBy(0, by), scrolled)
    await tab(page, '手套专区').click()
    const [head, top] = [await page.locator('main > header').boundingBox(), await floor.boundingBox()]
    // The floor has to begin right under the head, give or take two pixels. If the head has no
    // box, NaN makes the comparison fail instead of passing by chance.
    expect(Math.abs((top?.y ?? 0) - (head?.height ?? NaN))).toBeLessThan(2)
  }
  await floor.locator('.goods-card').first().click()
  expect(await page.evaluate(() => sessionStorage.message)).toBe('{"type":"MerchantsDetailScene","data":30002}')

  const more = floor.getByRole('button', { name: /查看更多商品|点击重试/ })
  // The first tap loses its request, so the count stays at 6 and the button offers a retry; the
  // next two bring 12 and 14. The button's name changes on the way, hence the pattern with both.
  await page.route('**/fetchFloorGoods?*', route => route.abort(), { times: 1 })
  for (const count of [6, 12, 14]) {
    await more.click()
    await expect(floor.locator('.goods-card')).toHaveCount(count)
  }
  await expect(more).toHaveCount(0)

  await page.evaluate(() => window.scrollTo(0, document.body.scrollHeight))
  // The end of the page has to select the last floor, even if that is too short to reach the head.
  await expect(tab(page, '车锁专区')).toHaveAttribute('aria-selected', 'true')

  // Here the head fills more than half of the screen.
  await page.setViewportSize({ width: 375, height: 400 })
  // Puts the floor's top 206 pixels down, just below the middle of a screen 400 high. The floor
  // has to count as current all the same, so half the screen can't be the measure.
  await floor.evaluate(element => window.scrollBy(0, element.getBoundingClientRect().top - 206))
  await expect(tab(page, '手套专区')).toHaveAttribute('aria-selected', 'true')
})
