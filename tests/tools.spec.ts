/*
 * Drives the rental order, driving-test order, price chart, refuelling and insurance pages, mostly
 * as they run inside the app. `openInApp` prepares the app and the login before the address loads,
 * while `answerHost` and `tellPage` play the app's part in a payment and `hostCalls` reads what
 * the page asked of it. Server answers are replaced with `page.route`, where the handler
 * registered last is asked first, so a test can change an answer midway. Watchers see only what
 * happens after they are set, so their place among the steps decides what they count.
 */
import type { Page } from '@playwright/test'
import jsQR from 'jsqr'
import { button, comeBack, openInApp, toast } from './steps'
import { holdAnswers, watchEvents, watchRequests } from './watchers.ts'
import { answerHost, expect, hostCalls, surround, tellPage, test } from './world.ts'

const heading = (page: Page) => page.getByRole('heading', { level: 1 })
/**
 * Compared with a list, this checks the whole bar: a button too many fails, and an empty list
 * demands that there is none.
 */
const barButtons = (page: Page) => page.locator('.action-bar button')

test.describe('rental order', () => {
  /** Has neither `orderGoods` nor `extraDTO`, and stays unpaid. */
  const bareOrder = { orderNum: 'ZC1', orderStatus: 0, payType: 2, waitPayCountDown: 90, waitOrderCountDown: 90 }
  // Calling it again overrides the earlier answer without removing it. A `code` of 0 marks
  // success; tests of a refusal send 1.
  const answerOrder = (page: Page, data: object) =>
    page.route(/opt\/detail/, route => route.fulfill({ json: { code: 0, data } }))

  test('opens by the query of the order list, and counts down to the acceptance once paid', async ({ page }) => {
    await openInApp(page, '/my-order-rent-car?orderNum=ZC20260001')
    await expect(page.locator('main')).toContainText(/共3天享\s*9\s*折：/)
    await button(page, '去付款').click()
    await answerHost(page, '支付成功')
    await expect(heading(page)).toHaveText('等待商家接单')
    // The countdown starts at 30 minutes and may have lost a second before it is read, so 29 is
    // accepted too.
    await expect(page.getByRole('timer')).toHaveText(/^(29|30)分钟/)
    await expect(page.locator('[aria-current=step]')).toContainText('商家接单')
  })

  // Each row holds what the server answers once the time is up, then the text and the buttons
  // expected. 7205 seconds are two hours and five to spare, so the timer still reads 2小时 when
  // checked. A wait with 0 left reads as cancelled although its status is unchanged. `undefined`
  // stands for a lost connection, which leaves the order waiting.
  for (const [answer, state, buttons] of [
    [{ orderStatus: 122 }, /下单完成/, ['取消订单']],
    [{ orderStatus: 121, waitOrderCountDown: 7205 }, /等待商家接单\s*2小时/, ['电话催单']],
    [{ orderStatus: 121, waitOrderCountDown: 0 }, /订单取消/, []],
    [undefined, /等待商家接单/, ['电话催单']],
  ] as const) {
    test(`a wait for the shop reads ${state} when its time ends and the server answers ${JSON.stringify(answer)}`, async ({
      page,
    }) => {
      // Comes before the page opens, so that the page's timers are made on this clock and can be
      // moved by it.
      await page.clock.install()
      await answerOrder(page, { ...bareOrder, orderStatus: 121 })
      await openInApp(page, '/my-order-rent-car/ZC1')
      // 90 seconds are 1 minute 30.
      await expect(page.getByRole('timer')).toHaveText(/^1分钟/)
      if (answer) await answerOrder(page, { ...bareOrder, ...answer })
      else await page.route(/opt\/detail/, route => route.abort())
      // Set after the first load, so that only questions asked at the end of the time are counted.
      const questions = watchRequests(page, 'opt/detail')
      // Goes one second past the 90 of the countdown.
      await page.clock.fastForward(91_000)
      await expect(page.locator('main')).toContainText(state)
      await expect(barButtons(page)).toHaveText([...buttons])
      // Ten more seconds of running timers show that the page asks once and doesn't keep on, even
      // if the answer left it waiting or failed.
      await page.clock.runFor(10_000)
      expect(questions).toHaveLength(1)
    })
  }

  test('an unpaid order reads cancelled as its time ends, unasked, but not while its payment is in doubt', async ({
    page,
  }) => {
    await page.clock.install()
    await answerOrder(page, bareOrder)
    await openInApp(page, '/my-order-rent-car/ZC1')
    await expect(page.getByRole('timer')).toHaveText(/^1分钟/)
    const questions = watchRequests(page, 'opt/detail')
    await page.clock.fastForward(91_000)
    await expect(heading(page)).toHaveText('订单取消')
    await expect(barButtons(page)).toHaveCount(0)
    // Unlike a wait for the shop, an unpaid order is settled by the page itself, without asking
    // the server.
    expect(questions).toEqual([])

    // The first answer still applies, so the order has its 90 seconds again and can be paid.
    await page.reload()
    await button(page, '去付款').click()
    // Only now does the server report that no time is left: the tap above needed an order that
    // could still be paid.
    await answerOrder(page, { ...bareOrder, waitPayCountDown: 0 })
    // The app is left without any word on the payment. Until one comes the buttons are gone, but
    // the order must not read as cancelled, since it may have been paid.
    await answerHost(page, '返回，页面不得知')
    await expect(barButtons(page)).toHaveCount(0)
    await expect(heading(page)).toHaveText('等待付款')
    // The failed payment removes the doubt, and the time that has run out counts at last.
    await tellPage(page, 'payCallback', { code: -1 })
    await expect(heading(page)).toHaveText('订单取消')
  })

  test('a paid order is not offered again though its server still calls it unpaid', async ({ page }) => {
    await answerOrder(page, bareOrder)
    await openInApp(page, '/my-order-rent-car/ZC1')
    await button(page, '去付款').click()
    // The code comes as a string here and as a number in the test above; '0' has to be taken as
    // success. The server goes on answering with status 0, so what the app said must outweigh it.
    await tellPage(page, 'payCallback', { code: '0' })
    await expect(heading(page)).toHaveText('等待商家接单')
    await expect(barButtons(page)).toHaveText(['电话催单'])
  })

  test('only a masked number is decrypted for a call; calls and refreshes are tracked', async ({ page }) => {
    const eventsOf = await watchEvents(page)
    const decryptions = watchRequests(page, 'mobile/decrypt')
    // The shop's name changes along with its number, which gives the test something to wait for
    // after a refresh.
    const withMobile = (shopName: string, shopMobile: string) =>
      answerOrder(page, { ...bareOrder, shopName, extraDTO: { shopId: 7, shopMobile } })
    const ids = { order_id: 'ZC1', shop_id: 7 }
    await withMobile('一店', '13800000002')
    await openInApp(page, '/my-order-rent-car/ZC1')
    await button(page, '电话商家').click()
    await expect.poll(() => eventsOf('A_ZC0565003046')).toMatchObject([ids])
    // The first number is complete, so the call went ahead without a request.
    expect(decryptions).toEqual([])

    await withMobile('二店', '138****0002')
    // Fails the first decryption only; the second gets through to the server, and so the two taps
    // end in different messages.
    await page.route('**/mobile/decrypt', route => route.abort(), { times: 1 })
    await button(page, '刷新').dispatchEvent('click')
    // Without this wait the next tap could still use the unmasked number of the first shop.
    await expect(page.getByText('二店')).toBeVisible()
    await button(page, '电话商家').dispatchEvent('click')
    await expect(toast(page)).toHaveText('网络连接失败，请稍后再试')
    await button(page, '电话商家').dispatchEvent('click')
    await expect(toast(page)).toHaveText('商家未提供联系方式！')
    // The aborted request counts as well. The empty object accepts whatever the second one looks
    // like.
    expect(decryptions).toMatchObject([{ body: { orderNum: 'ZC1' } }, {}])
    await expect.poll(() => eventsOf('A_ZC0565003044')).toMatchObject([ids])
  })

  test('can be returned early until its last day begins, also on a page that stays open', async ({ page }) => {
    // Months count from 0, so this is 1 March at 22:00, and the rental below ends on 2 March at
    // 18:00.
    await page.clock.install({ time: new Date(2026, 2, 1, 22) })
    await answerOrder(page, {
      ...bareOrder,
      orderStatus: 123,
      orderGoods: { rentalEndTime: new Date(2026, 2, 2, 18).getTime() },
    })
    await openInApp(page, '/my-order-rent-car/ZC1')
    await expect(barButtons(page)).toHaveText(['提前还车', '电话商家'])
    // 22:00 plus two hours is midnight, when the last day begins. There is no reload, so the page
    // has to notice by itself.
    await page.clock.fastForward('02:00:00')
    await expect(barButtons(page)).toHaveText(['电话商家'])
  })

  test('is cancelled or returned early, and a refusal is told', async ({ page }) => {
    await openInApp(page, '/my-order-rent-car/ZC20260003')
    await button(page, '取消订单').click()
    await button(page, '确认').click()
    await expect(heading(page)).toHaveText('订单取消')

    await page.goto('/my-order-rent-car/ZC20260004')
    await button(page, '提前还车').click()
    // `button` matches whole names, so this is not confused with the 提前还车 of the bar.
    await button(page, '确认提前还车').click()
    await expect(heading(page)).toHaveText('提前还车-等待商家确认')
    await expect(barButtons(page)).toHaveText(['电话商家'])

    let refusals = 0
    await page.route(/opt\/detail/, route => {
      refusals++
      return route.fulfill({ json: { code: 1 } })
    })
    await page.reload()
    await expect(page.locator('.empty-state')).toContainText('需要下载<Velorn>App')
    // It is an answer, so a return doesn't ask for it again.
    await comeBack(page)
    // A request that should not come can't be waited for, so it gets a moment in which it would
    // show up.
    await page.waitForTimeout(300)
    expect(refusals).toBe(1)
  })
})

test.describe('driving-test order', () => {
  // The button in the sheet has the same name as the one that opens it, so the second tap is
  // looked up inside the dialog.
  async function payThroughSheet(page: Page) {
    await button(page, '立即支付').click()
    await page.getByRole('dialog').getByRole('button', { name: '立即支付' }).click()
    await answerHost(page, '支付成功')
  }

  test('shows exact amounts, and is paid through the sheet', async ({ page }) => {
    await openInApp(page, '/my-driving-test-order?id=JK20260001')
    await expect(page.locator('article')).toContainText('99抵300元')
    await expect(page.locator('article')).toContainText('18.6 km')
    await expect(page.getByText('到店出示该订单即可享受券后价，不支持退款')).toBeVisible()
    await expect(page.getByText('实付金额')).toHaveCount(0)
    await payThroughSheet(page)
    await expect(page.getByText('付款时间：')).toBeVisible()
    // Both texts must be there, each in an element of its own. Before the payment the amount was
    // missing.
    await expect(page.getByText(/实付金额|不支持退款/)).toHaveCount(2)
    await expect(button(page, '立即支付')).toHaveCount(0)
    // The sheet locks the scrolling of the page and has to release it when it goes.
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
  })

  test('is called closed, and not paid, once its window has passed', async ({ page }) => {
    await openInApp(page, '/my-driving-test-order?id=JK20260004')
    await expect(page.locator('article')).toContainText('交易关闭')
    await expect(page.getByText(/实付金额|到店出示该订单/)).toHaveCount(0)
  })

  test('is not offered again once paid, though the server still calls it unpaid', async ({ page }) => {
    const eventsOf = await watchEvents(page)
    // This server sends a list with one order, not an object. The creation time is now, so the
    // order can still be paid, and its status stays 0 however often it is asked for.
    const data = [{ orderNum: 'JK20260001', orderStatus: 0, shopId: 8801, discount: '99', createTime: Date.now() }]
    await page.route(/drivingTest\/orderDetail/, route => route.fulfill({ json: { code: 0, data } }))
    await openInApp(page, '/my-driving-test-order?id=JK20260001')
    await payThroughSheet(page)
    await expect.poll(() => eventsOf('P_JKBD0579')).toHaveLength(3)
    expect(eventsOf('S_00000000000133')).toMatchObject([{ shop_id: 8801 }])
    await expect(button(page, '立即支付')).toHaveCount(0)
  })

  test('stays as it was when its time is over: the sheet closes unpaid at its first step', async ({ page }) => {
    const questions = watchRequests(page, 'drivingTest/orderDetail')
    await openInApp(page, '/my-driving-test-order?id=JK20260001&clock=60')
    await button(page, '立即支付').click()
    await expect(page.getByRole('dialog')).toBeVisible()
    // Nothing was tapped in the sheet: it closes by itself. The one request is the first load, so
    // closing asks nothing, and the app never hears of a payment.
    await expect(page.getByRole('dialog')).toBeHidden()
    await expect(button(page, '立即支付')).toBeVisible()
    expect(questions).toHaveLength(1)
    expect(await hostCalls(page, 'pay')).toEqual([])
  })

  test('is loaded again after a payment that could not be confirmed', async ({ page }) => {
    const eventsOf = await watchEvents(page)
    // The app reports success, but the server can't be asked whether it is true.
    await page.route(/check\/order/, route => route.abort())
    await openInApp(page, '/my-driving-test-order?id=JK20260001')
    await payThroughSheet(page)
    await button(page, '知道了').click()
    await expect.poll(() => eventsOf('P_JKBD0579')).toHaveLength(3)
    // Read only after the third of the other events, since an empty list would prove nothing too
    // early. A confirmed payment has one entry here.
    expect(eventsOf('S_00000000000133')).toEqual([])
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
  })

  test('loads without coordinates when the location never comes', async ({ page }) => {
    await page.clock.install()
    // A handler that does nothing leaves the request open for good, so the script neither arrives
    // nor fails.
    await page.route(/outside\/map\.js/, () => {})
    // Waiting for the load event, as `goto` does by default, could hang on that script.
    await page.goto('/my-driving-test-order?id=JK20260003', { waitUntil: 'commit' })
    await expect(page).toHaveTitle('订单详情')
    await page.clock.fastForward(5000)
    await expect(page.locator('.distance')).toHaveText('--')
    await expect(page.locator('article')).toContainText('领券立减300元')
    await expect(page.getByText('实付金额')).toHaveCount(0)
  })
})

test('a busy server doesn’t make an order read as missing', async ({ page }) => {
  // The status decides, although a readable JSON body comes with it: this has to read like a lost
  // connection, which invites another try.
  await page.route(/opt\/detail|orderDetail/, route => route.fulfill({ status: 503, json: { msg: '系统繁忙' } }))
  for (const address of ['/my-order-rent-car/ZC20260001', '/my-driving-test-order?id=JK20260001']) {
    await openInApp(page, address)
    await expect(page.locator('.empty-state')).toHaveText('网络连接失败，请稍后再试')
  }
})

test('the price chart takes only the last period’s answer, and shows names as text', async ({ page }) => {
  await openInApp(page, '/license-plate-chart?sourceId=1')
  await expect(page).toHaveTitle('上海机器人牌走势图')
  // One function for each waiting request, in order of arrival. Calling it sends the answer, so
  // the test chooses which one comes first.
  const answers: ((name: string) => Promise<void>)[] = []
  await page.route(/fetchPlatePrices/, route => {
    answers.push(name => {
      const priceVOList = ['2026-03-02', '2026-03-01'].map(date => ({ date, simpleCityName: name, price: 950 }))
      return route.fulfill({ json: { code: 0, data: { cityName: '上海', priceVOList } } })
    })
  })
  await button(page, '7天').click()
  await button(page, '30天').click()
  await expect.poll(() => answers.length).toBe(2)
  // The answer for 30天, asked last, comes first. The late one for 7天 must not replace it.
  await answers[1]('<i>新</i>')
  await answers[0]('旧')
  // The chart may not be drawn yet, so the click is repeated until the tip shows. The tags have to
  // appear in it as written.
  await expect(async () => {
    await page.locator('canvas').click({ position: { x: 80, y: 100 } })
    await expect(page.locator('.price-chart-tip')).toHaveText(/2026\.03\.01\s*<i>新<\/i>\s*950/, { timeout: 500 })
  }).toPass()
})

test.describe('refuelling', () => {
  // Logs in without loading the page again. `Object.assign` returns localStorage itself, and `&&
  // null` keeps that from being sent back to the test.
  const logInInPlace = (page: Page) =>
    page.evaluate(
      () =>
        Object.assign(localStorage, { token: 'token-of-rider', user: '{"uid":1001,"mobile":"13800000001"}' }) && null,
    )

  test('a gun asks for the login, and after it the last one that was tapped leads to the partner', async ({ page }) => {
    await surround(page, 'android')
    // `A%26B` is one value, `A&B`. It must be encoded again in the partner's address, or the `&`
    // would split it in two.
    await page.goto('/gas_station/refueling_detail?gasId=A%26B&shopId=8901&oilNo=95')
    await expect(page.getByRole('tab')).toHaveText(['92#', '95#', '98#', '0#'])
    await button(page, '5号枪').click()
    expect(await hostCalls(page, 'login')).toHaveLength(1)
    await logInInPlace(page)
    // Keeps the answers back until both guns are tapped, so the two requests overlap and gun 6 has
    // to win over gun 8.
    const release = await holdAnswers(page, '**/getAuthCode*')
    for (const gun of ['8号枪', '6号枪']) await button(page, gun).dispatchEvent('click')
    release()
    await expect(page).toHaveURL(
      '/refuel-partner/redirection/todo?platformType=10000001&authCode=one-time%2Fcode&gasId=A%26B&gunNo=6',
    )
  })

  test('a refused page of records is asked again, not skipped', async ({ page }) => {
    await page.route(/pageIndex=2/, route => route.fulfill({ json: { code: 1 } }))
    await openInApp(page, '/gas_station/refueling-record')
    // Index 19 is the twentieth record; reaching it calls for the second page, which is refused.
    await page.locator('.record').nth(19).scrollIntoViewIfNeeded()
    await expect(button(page, '加载失败，点击重试')).toBeVisible()
    await page.unrouteAll()
    await button(page, '加载失败，点击重试').dispatchEvent('click')
    await page.locator('.record').nth(39).scrollIntoViewIfNeeded()
    // Had the refused page been skipped, its records would be missing from the 43.
    await expect(page.locator('.record')).toHaveCount(43)
  })

  test('the write-off code can be scanned, and a tap closes it', async ({ page }) => {
    await openInApp(page, '/gas_station/refueling-record')
    await button(page, '显示核销二维码').nth(1).click()
    const code = page.getByRole('img', { name: '核销二维码' })
    // Draws the SVG into a bitmap, as a scanner needs pixels. They travel back to the test as a
    // plain array, four values for each of 160 × 160 pixels, and become the clamped array that
    // jsQR takes.
    const pixels = await code.evaluate(async svg => {
      const image = new Image()
      image.src = 'data:image/svg+xml,' + encodeURIComponent(new XMLSerializer().serializeToString(svg))
      await image.decode()
      const canvas = new OffscreenCanvas(160, 160).getContext('2d')
      canvas?.drawImage(image, 0, 0)
      return Array.from(canvas?.getImageData(0, 0, 160, 160).data ?? [])
    })
    expect(jsQR(Uint8ClampedArray.from(pixels), 160, 160)?.data).toBe('HX-2026-880006')
    await code.click()
    await expect(code).toBeHidden()
  })

  test('an error report names its shop after a login in place, and is sent again after a refusal', async ({ page }) => {
    await surround(page, 'android')
    await page.goto('/gas_station/merchant-error?id=8901')
    await expect(page.getByText('您尚未登录，请先登录？')).toBeVisible()
    expect(await hostCalls(page, 'setTitle')).toEqual([])
    await logInInPlace(page)
    await button(page, '登录').click()
    await button(page, '提交').click()
    await expect(page.getByText('你并未对内容进行任何更改')).toBeVisible()

    // Refuses one report only, so the same form can be sent again without reloading.
    await page.route(/user\/feedback/, route => route.fulfill({ json: { code: 1 } }), { times: 1 })
    await page.getByRole('radio', { name: '已经不营业了' }).click()
    await button(page, '提交').click()
    await expect(page.getByText('商家报错数据上传失败，请稍后再次尝试')).toBeVisible()
    // Starts after the refusal, so the refused report is not in the list.
    const sent = watchRequests(page, 'user/feedback')
    // While the answer is held, the message about sending stays up and the second tap meets an
    // unfinished request.
    const release = await holdAnswers(page, '**/user/feedback*')
    await button(page, '提交').dblclick()
    await expect(page.getByText('正在发送数据，请稍后')).toBeVisible()
    release()
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    // `toEqual` allows one report and no further fields. The shop comes from the address as a
    // string, the `uid` from the login as a number.
    expect(sent.map(({ body }) => body)).toEqual([{ uid: 1001, shopId: '8901', module: 2, category: 7 }])
  })
})

test('the insurance page unfolds its text, and asks the app for a product’s page', async ({ page }) => {
  await openInApp(page, '/Insurance/commercial-insurance')
  await button(page, '点击查看全部').click()
  await expect(page.getByText('1.机器人损失险')).toBeVisible()
  await button(page, '收起').click()
  await page.getByRole('link', { name: '质量延保服务' }).click()
  // Searches all the recorded calls as text, wherever in them the address sits.
  expect(JSON.stringify(await hostCalls(page, 'navigate'))).toContain('/Insurance/extended-quality')
})
