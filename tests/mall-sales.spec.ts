/*
 * Drives the sales pages from goods detail to recharge with doubled taps, lost answers, shifted
 * clocks and different surroundings, and checks what the rider sees, what the server is sent and
 * what the host app is asked. Most tests follow one order: start recording requests, set up routes
 * or a clock, open the page, act, then compare the recorded lists. That order matters, because the
 * recorders and routes notice nothing that happened before them. The recorded lists are also how
 * the tests prove that something was sent once or not at all.
 */
import type { Page } from '@playwright/test'
import { comeBack, toast } from './steps'
import { amend, holdAnswers, watchEvents } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

/**
 * A string has to match the whole accessible name, so '领' doesn't find '立即领取'; a regular
 * expression is matched as it is written. Of several matches the first is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first()
const cards = (page: Page) => page.getByRole('article')
/**
 * The activity's id is the goods' id plus 2000: detail(7002) gives
 * /goods-detail/7002?activityGoodsId=9002&type=normal.
 */
const detail = (id: number, type = 'normal') => `/goods-detail/${id}?activityGoodsId=${id + 2000}&type=${type}`
/** Keeps the rider from choosing something else while the first choice is on its way. */
const mask = (page: Page) => page.locator('#app > .mask')
/**
 * Both clicks run in one go inside the page, so no answer from the server can arrive between them.
 * Only something the first click changes at once can hold back the second.
 */
const tapTwice = (page: Page, name: string) =>
  button(page, name).evaluate((element: HTMLElement) => [element.click(), element.click()])

/**
 * Hands out the array at once and keeps filling it, so a test calls this before the navigation and
 * reads the result at the end. An entry is the request's body if it has one, else its address.
 * Requests that a route aborts are recorded too.
 */
function requestsTo(page: Page, part: string) {
  const sent: string[] = []
  page.on('request', request => request.url().includes(part) && sent.push(request.postData() ?? request.url()))
  return sent
}

test.describe('in the app', () => {
  test.beforeEach(async ({ page }) => {
    await surround(page, 'android')
    await logIn(page)
  })

  test('a double tap checks the purchase once and leads to the confirmation', async ({ page }) => {
    const checks = requestsTo(page, 'verifyPanic')
    await page.goto(detail(7002))
    await button(page, '增加').tap()
    await tapTwice(page, '立即抢购')
    await expect(toast(page)).toHaveText('请不要连续点击')

    await expect(page).toHaveURL(/confirm-order\?id=7002&addressId=1&quantityNum=2$/)
    // Comparing the whole list proves both the single request and its content: activity goods
    // 9002, goods 7002, and quantity 2 after one tap on the plus button.
    expect(checks).toEqual([expect.stringContaining('/user/9002/7002/2?autherid=1001')])
  })

  test('a purchase check that is refused leads to its question, and one that fails is told', async ({ page }) => {
    const events = await watchEvents(page)
    await page.goto(detail(7005))
    // Serves one request only, so the second tap on the same button gets the real refusal with its
    // question.
    await page.route(/verifyPanic/, route => route.abort(), { times: 1 })
    await button(page, '立即抢购').tap()
    await expect(toast(page)).toHaveText('网络连接失败，请稍后再试')
    await button(page, '立即抢购').tap()
    await button(page, '去认证').tap()
    await expect(page).toHaveURL(/approve-mycar/)
    // Polled, because the report may come later than the change of address. The single entry also
    // shows that the failed check reported nothing.
    await expect.poll(() => events('A_YYHD0270001468')).toEqual([{ id: 7005, status: '去认证' }])

    await page.goto(detail(7001))
    await button(page, '立即抢购').tap()
    await button(page, '去支付').tap()
    await expect(page).toHaveURL(/order-detail\/SC20260001/)
  })

  test('a rider without a mobile number binds one first, and can buy afterwards', async ({ page }) => {
    // Runs before the page's own scripts at every load and stores a user without a mobile number,
    // keeping the token that is already there.
    await page.addInitScript(() => (localStorage.user = JSON.stringify({ uid: 1001, token: localStorage.token })))
    await page.goto(detail(7002))
    // As a follow earlier in the visit leaves it.
    await page.evaluate(() => (sessionStorage.myCache = JSON.stringify({ uid: 1001, followees: 1 })))
    await button(page, '立即抢购').tap()
    await button(page, '去绑定').tap()
    // Counted before the host answers, so that one more call afterwards can be put down to the
    // return from binding.
    const asked = (await hostCalls(page, 'getUserData')).length
    await answerHost(page, '保存修改')
    expect(await hostCalls(page, 'navigateByEnergy')).toEqual([[{ type: 'mobile' }]])
    // The tap that ended in the question about binding must not leave a purchase behind.
    expect(await page.evaluate(() => sessionStorage.getItem('goodData'))).toBeNull()
    await expect.poll(() => hostCalls(page, 'getUserData')).toHaveLength(asked + 1)

    // The stored user has no number, so the host's answer has to supply it before the second tap
    // can lead on to the confirmation.
    await tellPage(page, 'getUserDataCallback', { uid: 1001, token: 'token-of-rider', mobile: '13800000001' })
    await button(page, '立即抢购').tap()
    await expect(page).toHaveURL(/confirm-order/)
  })

  test('joining a group is asked once, before another can be tapped, and drops the goods of an earlier purchase', async ({
    page,
  }) => {
    const joins = requestsTo(page, 'joinGoodsGroup')
    await page.goto(detail(7003, 'group'))
    // Plants what an earlier purchase would leave. It has to follow goto, since session storage
    // belongs to the origin of the opened page.
    await page.evaluate(() => sessionStorage.setItem('goodData', '{"goodsId":7001}'))
    await expect(button(page, '已成团')).toBeDisabled()
    // Keeps the request under way until release is called; otherwise the mask could be gone before
    // it is looked for.
    const release = await holdAnswers(page, /joinGoodsGroup/)
    await tapTwice(page, '去参团')
    await expect(mask(page)).toBeVisible()
    release()
    await expect(page).toHaveURL(/confirm-order\?num=1&type=group&groupId=7003&activityGoodsId=9003&group=61/)
    expect(await page.evaluate(() => sessionStorage.getItem('goodData'))).toBeNull()
    expect(joins).toHaveLength(1)
  })

  test('starting a group costs the ordinary price when the goods have no other for it', async ({ page }) => {
    await amend(page, /activityGoodsDetail/, { parentPrice: null })
    await page.goto(detail(7003, 'group'))
    await button(page, '发起拼团').tap()
    await expect(page.getByText('合计：¥459')).toBeVisible()
  })

  for (const reload of ['arrives', 'fails']) {
    test(`a sale opens and ends while its page is open, when the reload at its start ${reload}`, async ({ page }) => {
      const now = Date.now()
      const loads = requestsTo(page, 'activityGoodsDetail')
      // Installed before the page loads, so that its timers run on the fake clock. The clock
      // starts at the same moment from which the sale's times are reckoned.
      await page.clock.install({ time: now })
      await amend(page, /activityGoodsDetail/, { goodsUpTime: now + 600_000, goodsDownTime: now + 1_200_000 })
      await page.goto(detail(7002))
      // Each round waits for the button of its phase and then moves on 601 seconds. The first ends
      // at 601, one second after the start at 600; the second ends at 1202, past the end at 1200.
      for (const text of ['抢购尚未开始', '立即抢购']) {
        await button(page, text).waitFor()
        // Blocked only once the first text shows, so the first load has succeeded and just the
        // reload is lost. The page then has to open the sale from the times it already knows.
        if (reload === 'fails') await page.route(/activityGoodsDetail/, route => route.abort())
        await page.clock.fastForward(601_000)
      }
      await expect(button(page, '抢购已结束')).toBeVisible()
      // One load at opening and one at the start of the sale; the end brings none. An aborted
      // reload counts as well.
      expect(loads).toHaveLength(2)
    })
  }

  test('goods that were sold out yesterday can be bought when the page is looked at today', async ({ page }) => {
    await amend(page, /activityGoodsDetail/, { remainQuantity: 0 })
    await page.goto(detail(7002))
    await expect(button(page, '已抢光')).toBeVisible()
    // Lifts the sold-out answer, so what the page fetches on the return shows stock again.
    await page.unroute(/activityGoodsDetail/)
    await comeBack(page)
    await button(page, '立即抢购').tap()
    await expect(page).toHaveURL(/confirm-order/)
  })

  test('a description is never markup, and a page that was left is not reloaded at the start', async ({ page }) => {
    const now = Date.now()
    const loads = requestsTo(page, 'activityGoodsDetail')
    const goodsContent = '<img src="x" onerror="throw 1">'
    await page.clock.install({ time: now })
    await amend(page, /activityGoodsDetail/, { goodsUpTime: now + 600_000, goodsContent })
    await page.goto('/energy/energy-shoping/1701')
    await cards(page).first().tap()
    // The tags can be found as text only if they were not parsed; as markup they would leave an
    // image and no such words.
    await expect(page.getByText(goodsContent)).toBeVisible()
    await page.goBack()
    // Makes sure the detail page has been left before the clock passes the start at 600 seconds. A
    // timer that outlived its page would add a second load.
    await page.getByText('我的能量').waitFor()
    await page.clock.fastForward(601_000)
    await button(page, '规则').tap()
    expect(loads).toHaveLength(1)
  })

  test('the energy shop sanitises its rules, and asks for a failed page again only on a tap', async ({ page }) => {
    const asked = requestsTo(page, 'fetchEnergyShopGoods')
    // The configuration is JSON text inside the JSON answer, hence the extra stringify. The bold
    // tag has to survive the sanitising and the handler has to go.
    const data = JSON.stringify({ rule: { ruletext: '<b>先到先得</b><img src="x" onerror="throw 1">' } })
    await page.route(/activity_config_1701/, route => route.fulfill({ json: { code: 0, data } }))
    await page.route(/fetchEnergyShopGoods.*page=2/, route => route.abort(), { times: 1 })
    await page.goto('/energy/energy-shoping/1701')
    // The twentieth card ends the first page, and scrolling to it sets off the request for page 2.
    await cards(page).nth(19).scrollIntoViewIfNeeded()
    await page.getByText(/失败/).tap()
    await expect(cards(page).nth(20)).toBeVisible()
    // Page 1, the lost page 2, and page 2 again after the tap. A further entry would mean that the
    // list had retried by itself.
    expect(asked.map(address => new URL(address).searchParams.get('page'))).toEqual(['1', '2', '2'])

    await button(page, '规则').tap()
    await expect(page.getByRole('dialog').locator('b')).toHaveText('先到先得')
    await expect(page.locator('[onerror]')).toHaveCount(0)
  })

  test('a quantity beyond the balance leads to earning energy', async ({ page }) => {
    await page.goto(detail(7013))
    await button(page, '增加').tap()
    await button(page, /能量不足/).tap()
    // Each call is recorded as its list of arguments; flat joins them, so one entry here also
    // means one call.
    expect((await hostCalls(page, 'navigate')).flat()).toMatchObject([{ type: 'my_energy' }])
    await button(page, '减少').tap()
    await expect(button(page, '立即抢购')).toBeVisible()
  })

  test('the special shop asks for a failed page again', async ({ page }) => {
    await page.goto('/special-energy-shop')
    // Set after goto, so the first page arrives untouched. Requests for other pages are let
    // through.
    await page.route(/fetchSpecialEnergyGoods/, route =>
      route.request().url().includes('page=2') ? route.abort() : route.continue(),
    )
    await Promise.all([page.waitForEvent('requestfailed'), button(page, '查看更多').tap()])
    await page.unrouteAll()
    await button(page, '加载失败，点击重试').tap()
    // The retry brings the list to 64 cards, and with nothing left to load the button has to go.
    await expect(cards(page)).toHaveCount(64)
    await expect(button(page, '查看更多')).toBeHidden()
    await cards(page).first().tap()
    expect(JSON.stringify(await hostCalls(page, 'navigate'))).toContain('/mall/zyDetail?id=30001&energy_good=1')
  })

  test('a campaign gives each coupon and its energy once, and tells a refusal', async ({ page }) => {
    const claims = requestsTo(page, 'web/claim')
    await page.goto('/mall/shop-active?id=3')
    await expect(page.getByRole('listitem')).toHaveCount(3)
    await tapTwice(page, '立即领取')
    await expect(page.getByRole('listitem').first()).toHaveText(/¥10.5满99可用.*已领取/)
    await page.getByRole('listitem').last().getByRole('button').tap()
    await expect(toast(page)).toHaveText('当前用户不可领取')
    await tapTwice(page, '领')
    await button(page, '已领').waitFor()
    // Two double taps and one refused claim give three bodies, in the order of the taps. Coupon
    // claims carry the activity's id as a string; the energy claim carries it as a number under
    // acrivityId.
    expect(claims.map(text => JSON.parse(text))).toEqual([
      { couponId: 501, activityId: '3' },
      { couponId: 503, activityId: '3' },
      { acrivityId: 3 },
    ])
  })

  test('a campaign pages its groups by eight and sanitises its description', async ({ page }) => {
    const showDesc = '<p>说明<img src="x" onerror="throw 1"></p>'
    // eventExplain is itself JSON text in the campaign's answer, so the description has to be
    // encoded twice.
    await amend(page, /fetchShopCampaign/, { eventExplain: JSON.stringify({ showDesc }) })
    await page.goto('/mall/shop-active?id=1')
    await expect(cards(page)).toHaveCount(24)
    await expect(page.locator('[onerror]')).toHaveCount(0)
    await tapTwice(page, '查看更多')
    // One step of eight from 24, although the button was clicked twice.
    await expect(cards(page)).toHaveCount(32)
  })

  test('sharing a goods of the wall restores the share data of the page; tabs switch the goods', async ({ page }) => {
    // The last two calls are the ones that matter: first the data of the goods, then that of the
    // page, put back for the next share. Earlier calls are cut off.
    const shared = async () => (await hostCalls(page, 'share')).flat().slice(-2)
    await page.goto('/mall/shop-active?id=2')
    await page.getByRole('tab', { name: '自营好物' }).tap()
    await expect(cards(page)).toHaveCount(120)
    await button(page, '分享').tap()
    await expect
      .poll(shared)
      .toMatchObject([{ url: expect.stringContaining('zyDetail?id=30001') }, { title: '本周爆款' }])
    expect(await hostCalls(page, 'openShareLayer')).toHaveLength(1)
  })

  test('a campaign passes over an empty first tab, and tells tabs of the same name apart', async ({ page }) => {
    const events = await watchEvents(page)
    // All three tabs have the same name, so only their ids tell them apart: 99 is the one without
    // goods, 1 shows 70 and 5 shows 120.
    const chooseProductDepotList = [99, 1, 5].map(id => ({ id, name: '精选' }))
    await amend(page, /fetchShopCampaign/, { chooseProductDepotList })
    // With the last tab's answer held, the page has to open on the first tab that has goods
    // without waiting for all of them.
    const release = await holdAnswers(page, '**/*choopseProductDepotIds=5*')
    await page.goto('/mall/shop-active?id=2')
    await expect(cards(page)).toHaveCount(70)
    release()
    await cards(page).nth(2).tap()
    // This finds its tab only if exactly one is unselected, so the empty tab must be gone by now.
    await page.getByRole('tab', { selected: false }).tap()
    await expect(cards(page)).toHaveCount(120)
    await expect.poll(() => events('A_SC0621003444')).toEqual([{ activity_id: '2', tab: '精选' }])
    expect(events('A_SC0613003380')).toEqual([{ activity_id: '2', tab: '精选', id: 30003, type: '京东' }])
  })

  test('a campaign opens on a tab with goods: a refused one is absent, a lost one waits for a tap', async ({
    page,
  }) => {
    // The closing ampersand keeps depot 1 from matching an id that merely begins with 1.
    const answersOf = (depot: number) => new RegExp(`choopseProductDepotIds=${depot}&`)
    // A refusal removes the tab, as asking again would not help, while the aborted request below
    // keeps its tab and offers a retry there.
    await page.route(answersOf(1), route => route.fulfill({ json: { code: 1 } }))
    await page.route(answersOf(2), route => route.abort(), { times: 1 })
    await page.goto('/mall/shop-active?id=2')
    await expect(page.getByRole('tab')).toHaveCount(4)
    await expect(page.getByRole('tab', { name: '通勤必备' })).toHaveCount(0)
    await expect(cards(page).first()).toBeVisible()
    await page.getByRole('tab', { name: '长途精选' }).tap()
    await button(page, '加载失败，点击重试').tap()
    await expect(cards(page)).toHaveCount(70)
  })

  test('a claimed coupon goes to the host, and a lost connection is no ended campaign', async ({ page }) => {
    const claims = requestsTo(page, 'claimCoupon')
    await page.route(/fetchCouponActivity/, route => route.abort(), { times: 1 })
    await page.goto('/mall/shop-coupon-activity?id=1')
    await page.getByText('网络连接失败').tap()
    await cards(page).nth(2).getByRole('button', { name: '领取' }).tap()
    await expect(toast(page)).toHaveText('优惠券已领完')
    await tapTwice(page, '领取')
    await cards(page).first().getByRole('button', { name: '去使用' }).tap()
    expect((await hostCalls(page, 'navigationCoupon')).flat()).toMatchObject([{ couponId: 501, isUse: true }])
    // One refused claim for the third card and one for the first, whose second tap sent nothing.
    expect(claims).toHaveLength(2)

    await page.goto('/mall/shop-coupon-activity?id=9')
    await expect(page.getByRole('heading')).toHaveText('活动不存在')

    await page.goto('/mall/shop-coupon-activity?id=2')
    await expect(page.getByRole('heading')).toHaveText('活动未开始')
    await page.route(/fetchCouponActivity/, route => route.fulfill({ json: { code: 5, msg: '系统繁忙' } }))
    // The heading is the same before and after, so a check made at once would prove nothing.
    // Waiting until the refusal has arrived in full makes the check tell that a failed refresh
    // leaves the known state alone.
    const refusal = page.waitForResponse(/fetchCouponActivity/)
    await comeBack(page)
    await (await refusal).finished()
    await expect(page.getByRole('heading')).toHaveText('活动未开始')
  })
})

test("outside the app, a campaign's customer service and the sharing of its goods lead there", async ({ page }) => {
  await surround(page, 'wechat')
  for (const [id, name] of [
    [1, '客服'],
    [2, '分享'],
  ] as const) {
    await page.goto(`/mall/shop-active?id=${id}`)
    await button(page, name).tap()
    await expect(page.getByText('选择在浏览器中打开')).toBeVisible()
  }
})

test('a login over a campaign brings its coupons', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/mall/shop-active?id=3')
  // There is no logIn in this test, so the coupons have to come from the page's reaction to the
  // host's answer.
  await answerHost(page, '登录')
  await expect(page.getByRole('listitem')).toHaveCount(3)
})

test('a new flash-sale period reopens an ended list, and days count into the hours', async ({ page }) => {
  // Seconds left, one value per request. The first shows 00:01:40; the next, 90,030, is 25 hours
  // and 30 seconds and has to read 25:00:30, not one day and one hour.
  const periods = [100, 90_030]
  await page.clock.install()
  await page.route(/fetchSeckillCountdown/, route => route.fulfill({ json: { code: 0, data: periods.shift() } }))
  // Only the first request gets an empty list, which ends it. The goods asked for in the new
  // period come from the usual answer.
  await page.route(/fetchSeckillGoods/, route => route.fulfill({ json: { code: 0, data: {} } }), { times: 1 })
  await page.goto('/mall/seconds-kill')
  await page.getByText('没有更多内容了').waitFor()
  await expect(page.getByRole('timer')).toContainText('00:01:')
  // One second more than the first period of 100, so that the countdown runs out and the next
  // value is asked for.
  await page.clock.fastForward(101_000)
  await expect(page.getByRole('timer')).toContainText('25:00:')
  await cards(page).nth(19).scrollIntoViewIfNeeded()
  await expect(cards(page)).toHaveCount(26)
})

test("the mini program's login leaves the address, loads the campaign once and outlasts a reload", async ({ page }) => {
  const loads = requestsTo(page, 'fetchShopCampaign')
  await surround(page, 'mini')
  await page.goto('/mall/shop-active?id=3&uid=1001&token=token-of-rider')
  await button(page, '领').waitFor()
  await expect(page).toHaveURL(/shop-active\?id=3$/)
  // Taking uid and token out of the address must not make the page load its campaign a second
  // time.
  expect(loads).toHaveLength(1)
  // The address no longer holds a login, so the claim after this can only rely on what the page
  // has kept.
  await page.reload()
  await button(page, '领').tap()
  await expect(button(page, '已领')).toBeVisible()

  // The mini program's reader has logged out: nothing is claimed for them.
  await page.goto('/mall/shop-active?id=3&uid=&token=')
  await expect(page).toHaveURL('/login')
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBeNull()
})

test('the mini program logs its reader out, unless a busy server leaves open whether the login still counts', async ({
  page,
}) => {
  const busy = { status: 503, json: { msg: '系统繁忙' } }
  const refusal = { json: { code: 401, msg: '请重新登录' } }
  await surround(page, 'mini')
  await logIn(page)
  // A busy server proves nothing about the login: the same reader keeps the old token, but another
  // uid must not go on under it. A clear refusal ends the login even for the same reader.
  for (const { uid, answer, token } of [
    { uid: 1001, answer: busy, token: 'token-of-rider' },
    { uid: 1002, answer: busy, token: null },
    { uid: 1001, answer: refusal, token: null },
  ]) {
    await page.route(/fetchPersonalInfo/, route => route.fulfill(answer), { times: 1 })
    // The token is read once the campaign is asked for, by which time the login has to be settled.
    // The wait begins before goto so as not to miss that request.
    const campaign = page.waitForRequest(/fetchShopCampaign/)
    await page.goto(`/mall/shop-active?id=1&uid=${uid}&token=renewed`)
    await campaign
    expect(await page.evaluate(() => localStorage.getItem('token'))).toBe(token)
  }
})

test('the order help keeps open positions across its tabs, and wants a login to find an order', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/about-order')
  await page.evaluate(() => localStorage.clear())
  await page.getByText('已经下单').tap()
  await page.getByRole('tab', { name: '京东商品' }).tap()
  // Nothing is tapped after the change of tab: these texts show because the positions opened
  // before stay open.
  await expect(page.getByText('跳转到京东下单')).toBeVisible()
  await expect(page.getByText('京东对两类会员')).toBeVisible()
  await button(page, /^找回订单/).tap()
  expect(await hostCalls(page, 'login')).toHaveLength(1)
})

test('a contact that is not to be had gives the default number', async ({ page }) => {
  await page.goto('/wx-contact?shopId=801')
  await expect(page.getByRole('link', { name: '拨打电话' })).toHaveAttribute('href', 'tel:021-00000088')
  await page.route(/fetchBusinessContact/, route => route.abort())
  await page.reload()
  await expect(page.getByRole('link', { name: '拨打电话' })).toHaveAttribute('href', 'tel:400-000-0002')
})

test('an authorisation closes the view, or tells why not', async ({ page }) => {
  await page.goto('/t-mall-empower?code=expired')
  await expect(page.getByText('授权码已失效')).toBeVisible()
  await page.goto('/t-mall-empower?code=granted')
  await expect(page.getByText('页面已关闭')).toBeVisible()
  // Blocks the script itself. The same code has just been granted, so the failure told here comes
  // from the missing script.
  await page.route(/mall-auth\.js/, route => route.abort())
  await page.reload()
  await expect(page.getByText('授权失败')).toBeVisible()
})

test('a recharge is checked, sent once as a form, and takes its payment page from no other address', async ({
  page,
}) => {
  const purchases = requestsTo(page, 'pay/purchase')
  // Waits for the message, so that one attempt is over before the next begins.
  async function submit(told: string) {
    await button(page, '提交').tap()
    await expect(toast(page)).toHaveText(told)
  }
  await page.goto('/playlet-pay')
  await submit('请填写你的用户ID')
  await page.getByRole('textbox').fill('nobody')
  await submit('请选择充值金额')
  await page.getByRole('radio').last().tap()
  await submit('用户不存在')

  await page.getByRole('textbox').fill('42')
  const headers = { location: '/playlet-service/playlet/pay/getProductList' }
  // A redirect to another address of the service has to end in an error, not be opened as the
  // payment page.
  await page.route(/pay\/purchase/, route => route.fulfill({ status: 302, headers }), { times: 1 })
  await submit('支付异常，请重试')
  const release = await holdAnswers(page, /pay\/purchase/)
  await tapTwice(page, '提交')
  await expect(mask(page)).toBeVisible()
  release()
  await expect(page.locator('body')).toHaveText('收银台为 42 充值 ¥199')
  // The two entries skipped belong to the unknown user and the redirect; the empty fields before
  // sent nothing. What is left shows that the double tap sent one form, with the last amount as
  // product 4.
  expect(purchases.slice(2)).toEqual(['accountId=42&productId=4&channelCode=ALI&channelUser='])
})

test('a phone that shows the payment page again, as it was left for the cashier, leads back to the recharge', async ({
  page,
}) => {
  const purchases = requestsTo(page, 'pay/purchase')
  // There are two codes, one for the answer and one for the payment inside it. The payload is HTML
  // that takes the place of the page, which the title proves.
  const json = { code: 0, data: { code: 0, payload: '<title>正在跳转</title>' } }
  await page.route(/pay\/purchase/, route => route.fulfill({ json }))
  await page.goto('/playlet-pay')
  await page.getByRole('textbox').fill('42')
  await page.getByRole('radio').last().tap()
  await button(page, '提交').tap()
  await expect(page).toHaveTitle('正在跳转')
  // A persisted pageshow is what a browser fires when it shows a page from its back/forward cache.
  // Sending the event by hand spares the test a real trip to the cashier.
  await page.evaluate(() => window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })))
  await expect(button(page, '提交')).toBeVisible()
  // Coming back must not send the purchase again.
  expect(purchases).toHaveLength(1)
})
