/*
 * Walks vehicle deposit, coupon, shop and reservation orders through payment, cancelling, expiry
 * and refund in a browser page set up as an Android app. Taps on the page lead to payment requests
 * to a host, which the tests answer or leave in doubt, while requests to `/api` change the same
 * orders behind the page's back. The outcome is read from the state header, toasts, address and
 * recorded host calls. Tests about deadlines install Playwright's clock before the page loads and
 * move it by hand.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, toast } from './steps'
import { amend, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

// The tests rely on orders being fresh each time: DJ20260001 is paid in one, cancelled in another
// and deleted in a third, yet starts each of them unpaid.
test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
})

/**
 * A locator is looked up anew by each assertion, so this may be called before the page has moved
 * to its next state.
 */
const state = (page: Page) => page.locator('.state-header h1')
const unpaidDeposit = '/car-order-detail/DJ20260001'
/**
 * Left open at the end for the coupon's id: `confirmation + 1` ends in `couponId=1`, and further
 * parameters can follow it.
 */
const confirmation = '/cash-confirm-order?shopId=8001&couponId='

/** The same address once more would be a reload. */
async function openAnew(page: Page, address: string) {
  await page.goto('/cash-back')
  await page.goto(address)
}

/** Another phone, or the shop, changes an order that this page shows. */
const changeElsewhere = (page: Page, path: string, id: string) =>
  page.evaluate(
    ([call, body]) => fetch(`/api/${call}`, { method: 'POST', body }),
    [path, JSON.stringify({ id, orderNum: id, orderNumber: id })],
  )

test('"去支付" of a card starts one payment, which a reload does not repeat', async ({ page }) => {
  await page.goto('/my-order-list?type=buyCar')
  await page.locator('article', { hasText: 'DJ20260001' }).getByText('去支付').click()
  await answerHost(page, '支付失败')
  // A string must match the whole address, so this also proves that no query is left which could
  // start the payment again on a reload.
  await expect(page).toHaveURL(unpaidDeposit)
  await page.getByRole('button', { name: /^支付方式/ }).click()
  await page.getByRole('radio', { name: '微信支付' }).click()
  await button(page, '去支付').click()
  await answerHost(page, '支付成功')
  await expect(page.getByText('520131')).toBeVisible()
  // `toMatchObject` compares the length of arrays too, so these are exactly two payments: the
  // card's, with Alipay as the method nobody chose, and the one after the switch to WeChat.
  expect(await hostCalls(page, 'pay')).toMatchObject([[{ method: 'AliPay' }], [{ method: 'WXPay' }]])
})

test('an order is paid on arrival only in its time', async ({ page }) => {
  // Nothing is tapped here, so the one payment can only come from `payBox` in the address.
  await page.goto('/cash-order-detail/FX20260001?payBox=ture')
  await expect.poll(() => hostCalls(page, 'pay')).toHaveLength(1)
  await answerHost(page, '取消支付')
  for (const [number, text] of [
    ['FX20260002', /已支付/],
    ['FX20260001', '订单已取消'],
  ] as const) {
    await page.goto(`/cash-order-detail/${number}?payBox=ture&clock=60`)
    // Waiting until the parameter is gone shows that the page has dealt with it. Without this, the
    // check for no payments could pass before the page had a chance to start one.
    await expect(page).not.toHaveURL(/payBox/)
    await expect(state(page)).toHaveText(text)
    // The list is empty although FX20260001 was at the cashier before: the record of calls starts
    // anew when `goto` loads a page, but lasts through moves within the app.
    expect(await hostCalls(page, 'pay')).toEqual([])
  }
})

test('an order reads cancelled as its time ends, unless its server, which is asked once, knows of a payment elsewhere', async ({
  page,
}) => {
  await page.clock.install()
  await page.goto(unpaidDeposit)
  await expect(state(page)).toHaveText('等待付款')
  // Watching starts after the first load, so that only questions asked from now on are counted.
  const questions = watchRequests(page, 'order/detail')
  await page.clock.fastForward('30:00')
  await expect(state(page)).toHaveText('订单已取消')
  await expect(button(page, '去支付')).toBeHidden()
  // `runFor` fires every timer that falls due in this minute, whereas `fastForward` fires each at
  // most once. A page that kept asking its server would therefore show more than one request.
  await page.clock.runFor(60_000)
  expect(questions).toHaveLength(1)

  await page.goto('/cash-order-detail/FX20260001')
  // The clock is half an hour ahead by now, which would end the order's time on arrival. It is set
  // back before the reload, so that the page starts with its time to pay still running.
  await page.clock.setSystemTime(Date.now())
  await page.reload()
  await button(page, '去支付').click()
  await answerHost(page, '取消支付')
  await changeElsewhere(page, 'stand-in/paid', 'FX20260001')
  await page.clock.fastForward('30:00')
  await expect(state(page)).toHaveText(/已支付/)
})

// One failure is an HTTP error, the other a normal 200 response whose body carries the refusal.
// Neither tells whether the order was paid.
for (const [reason, answer] of [
  ['is busy', { status: 503, json: { msg: '系统繁忙' } }],
  ['wants a login', { json: { code: 401, msg: '请重新登录' } }],
] as const)
  test(`an order whose payment is in doubt is neither paid again nor cancelled while its server ${reason}`, async ({
    page,
  }) => {
    await page.clock.install()
    await page.goto(unpaidDeposit)
    await button(page, '去支付').click()
    await answerHost(page, '返回，页面不得知')
    await page.route('**/check/order', route => route.fulfill(answer))
    // Ten seconds, then thirty minutes more: the second round lies past the deadline, where an
    // order without a payment in doubt would read cancelled.
    for (const wait of ['00:10', '30:00']) {
      await page.clock.fastForward(wait)
      await button(page, '去支付').click()
      await expect(page.getByText('不要重复发起支付')).toBeVisible()
      await button(page, '知道了').click()
      await expect(state(page)).toHaveText('等待付款')
    }
    // The button was tapped three times, but only the first tap reached the host.
    expect(await hostCalls(page, 'pay')).toHaveLength(1)
  })

// Each row holds the page, the order, the button that cancels, the request that changes the order
// meanwhile, the toast and the state shown at the end.
for (const [address, id, tap, change, told, shown] of [
  ['/car-order-detail', 'DJ20260001', '取消订单', 'stand-in/paid', '取消失败', '等待提车'],
  ['/cash-order-detail', 'FX20260001', '取消订单', 'trade/coupon/order/cancel', '取消失败', '订单已取消'],
  ['/one-price-order-detail', '9001', '取消预约', 'trade/car/v2/cancel', '取消该预约失败', '预约已失效'],
  ['/order-detail', 'SC20260001', '取消订单', 'stand-in/paid', '订单状态已变化，请刷新后重试', '待发货'],
] as const)
  test(`at ${address} a refused cancel is told, and shows what has become of the order elsewhere`, async ({ page }) => {
    await page.goto(`${address}/${id}`)
    await button(page, tap).click()
    // The change must fall between opening the dialog and confirming it. Any earlier and the page
    // might no longer offer the cancel, any later and the server would accept it.
    await changeElsewhere(page, change, id)
    await button(page, /^(确定|确认取消)$/).click()
    await expect(toast(page)).toHaveText(told)
    await expect(state(page)).toHaveText(shown)
  })

test('an order whose payment is in doubt reads cancelled only once its server denies the payment, or after an hour', async ({
  page,
}) => {
  await page.clock.install()
  for (const isDenied of [true, false]) {
    await page.goto(isDenied ? unpaidDeposit : '/cash-order-detail/FX20260001')
    await button(page, '去支付').click()
    // The wait is set up before the answer that triggers the request, as a quick response would
    // otherwise be missed.
    const returned = page.waitForResponse('**/order/detail*')
    await answerHost(page, '返回，页面不得知')
    // Only when this response is complete does the count begin, so the single question expected
    // below is the one asked at the deadline.
    await (await returned).finished()
    const questions = watchRequests(page, 'order/detail')
    await page.clock.fastForward('30:00')
    await expect.poll(() => questions.length).toBe(1)
    await expect(state(page)).toHaveText('等待付款')
    if (isDenied) await button(page, '去支付').click()
    else {
      // 30 + 31 = 61 minutes since the payment, just over the hour after which the doubt ends
      // without a denial.
      await page.clock.fastForward('31:00')
      await comeBack(page)
    }
    await expect(state(page)).toHaveText('订单已取消')
    expect(await hostCalls(page, 'pay')).toHaveLength(1)
    // The second round opens another order, which needs its full time again.
    await page.clock.setSystemTime(Date.now())
  }
})

test('a payment that ends after the deadline shows as paid, even before the server knows', async ({ page }) => {
  await page.clock.install()
  await page.goto(unpaidDeposit)
  await button(page, '去支付').click()
  await page.clock.fastForward('30:00')
  const reloaded = page.waitForResponse('**/order/detail*')
  await tellPage(page, 'payCallback', { code: 0 })
  // The server's answer has arrived before the state is checked, so the paid state has to hold
  // against a reload and not merely precede it.
  await (await reloaded).finished()
  await expect(state(page)).toHaveText('等待提车')
})

test('the address can neither offer a paid order again nor add a payment to a tapped one', async ({ page }) => {
  // A creation time of now puts the paid order within its time to pay, so expiry cannot be what
  // keeps `status=0` from offering it.
  await amend(page, '**/order/detail*', { createTime: Date.now() })
  await page.goto('/car-order-detail/DJ20260002?status=0')
  await expect(state(page)).toHaveText('等待提车')
  await page.goto(`${unpaidDeposit}?status=1`)
  await expect(state(page)).toHaveText('等待提车')
  await comeBack(page)
  // The answer is not used. The round trip gives the reload after coming back time to show, since
  // the assertion below would pass at once on the old text.
  await page.evaluate(() => fetch('/api/trade/newCar/order/detail'))
  await expect(state(page)).toHaveText('等待提车')

  await page.clock.install()
  // With the page's timers held, the tap arrives before any payment that `payBox` starts through a
  // timer. `dispatchEvent` skips the checks of a normal click, which might wait on the held page.
  await page.clock.pauseAt(Date.now() + 5000)
  await page.goto(`${unpaidDeposit}?payBox=ture`)
  await button(page, '去支付').dispatchEvent('click')
  await page.clock.resume()
  await expect(page).toHaveURL(unpaidDeposit)
  await tellPage(page, 'payCallback', { code: 0 })
  await expect(state(page)).toHaveText('等待提车')
  expect(await hostCalls(page, 'pay')).toHaveLength(1)
})

test('an app up to 1.0.0 pays through "wx", which the server must confirm', async ({ page }) => {
  await page.goto(unpaidDeposit)
  await button(page, '去支付').waitFor()
  // The agent is replaced after the page has loaded, so the version has to be read at the time of
  // the tap for this to have an effect.
  await page.evaluate(() => {
    const userAgent = navigator.userAgent.replace(/version=[\d.]+/, 'version=1.0.0')
    Object.defineProperty(window, 'navigator', { value: { userAgent } })
  })
  await button(page, '去支付').click()
  await tellPage(page, 'payCallback', { code: 0 })
  // Code 0 counts as paid for the other methods, but here it only leads to the warning against
  // paying twice.
  await expect(page.getByText('不要重复发起支付')).toBeVisible()
  expect(await hostCalls(page, 'pay')).toMatchObject([[{ method: 'wx' }]])
})

test('a cancelled coupon is not offered for payment when its reload fails', async ({ page }) => {
  await page.goto('/cash-order-detail/FX20260001')
  await button(page, '取消订单').click()
  // Placed after the page has loaded and before the confirmation: the cancel itself gets through,
  // and only the reload that follows it fails.
  await page.route('**/order/detail*', route => route.abort())
  await button(page, '确定').click()
  await expect(state(page)).toHaveText('订单已取消')
})

test('instalments show their total and are paid through Alipay after a tap', async ({ page }) => {
  // The total is 3 × 170.5 = 511.5, shown as ¥511.50.
  const plan = { eachNum: 3, eachFee: 3.83, prinAndFee: 170.5, totalFee: '11.5' }
  await page.addInitScript(text => sessionStorage.setItem('installmient', text), JSON.stringify(plan))
  await page.goto(`${unpaidDeposit}?payBox=ture`)
  await expect(page.getByText('分期总额')).toContainText('¥511.50')
  await button(page, '去支付').click()
  // A single call, although `payBox` is in the address too: with instalments the page does not pay
  // on arrival.
  expect(await hostCalls(page, 'pay')).toMatchObject([[{ method: 'AliPay', hbNum: 3 }]])
})

test('an answer from before a cancel does not offer the order for payment again', async ({ page }) => {
  await page.goto(unpaidDeposit)
  await expect(button(page, '去支付')).toBeVisible()
  const questions = watchRequests(page, 'newCar/order/detail')
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(
    /newCar\/order\/detail/,
    async route => {
      // The response is fetched before the wait, so it still describes the unpaid order when it is
      // let through after the cancel. `times: 1` leaves later questions to the server.
      const response = await route.fetch()
      await released
      await route.fulfill({ response })
    },
    { times: 1 },
  )
  await comeBack(page)
  await expect.poll(() => questions.length).toBe(1)
  await button(page, '取消订单').click()
  await button(page, '确定').click()
  await expect(state(page)).toHaveText('订单已取消')
  release()
  // What the late answer tells is asked again.
  await expect.poll(() => questions.length).toBe(2)
  await expect(button(page, '去支付')).toBeHidden()
})

test('a deposit order is cancelled, then deleted only once', async ({ page }) => {
  await page.goto(unpaidDeposit)
  await button(page, '取消订单').click()
  await button(page, '确定').click()
  await button(page, '删除订单').click()
  await button(page, '确定').click()
  await expect(toast(page)).toHaveText('删除成功')
  await button(page, '删除订单').click()
  await expect(button(page, '确定')).toBeHidden()
  // The other order is awaited first, as it proves that the list has loaded. An empty list would
  // hide the deleted order as well.
  await expect(page.getByText('FX20260001')).toBeVisible()
  await expect(page.getByText('DJ20260001')).toBeHidden()
})

test('the dealer writes an order off with the right code only', async ({ page }) => {
  await page.goto('/car-order-detail/DJ20260002?isMiniprogram=1')
  // Blanks alone count as no code, and blanks around the right code are ignored.
  for (const [code, told] of [
    ['  ', '请输入核销码'],
    ['1', '核销码不正确，请重新填写'],
    [' 520131 ', '核销成功'],
  ]) {
    await page.getByPlaceholder('请输入核销码').fill(code)
    await button(page, '核销订单').click()
    await expect(toast(page)).toHaveText(told)
  }
  await expect(state(page)).toHaveText('已发货')
})

test('a coupon is bought with one order however often it is submitted, and refunded', async ({ page }) => {
  await page.goto(confirmation + 1)
  await expect(page.getByText('如何领取')).toBeVisible()
  await button(page, '提交订单').click()
  await expect.poll(() => hostCalls(page, 'pay')).toHaveLength(1)
  // The tap is repeated until a second payment is recorded. Both must carry the same order number,
  // and a third call would keep this from ever passing.
  await expect(async () => {
    await button(page, '提交订单').dispatchEvent('click')
    expect(await hostCalls(page, 'pay')).toMatchObject(Array(2).fill([{ orderNumber: 'FX20260101' }]))
  }).toPass()
  // Back without an answer, the rider edits the contact: the order has the earlier one.
  await page.getByText('13800000001').dispatchEvent('click')
  await comeBack(page)
  await expect(page.getByText('13800000001')).toBeVisible()
  // Two payments are open at the host. The later one succeeds, and the cancel of the earlier one,
  // answered next, must not take the success back.
  await page.locator('stand-in-host').getByRole('button', { name: '支付成功' }).last().click()
  await expect(button(page, '查看我的订单')).toBeVisible()
  await page.locator('stand-in-host').getByRole('button', { name: '取消支付' }).click()
  await button(page, '查看我的订单').click()
  await page.getByText('FX20260101').click()
  await button(page, '申请退款').click()
  await button(page, '确定').click()
  await expect(page.locator('.state-header')).toHaveText(/订单已取消\s*退款成功/)
})

test('a coupon page that is opened again after a silent payment leads to its order, unless that was cancelled', async ({
  page,
}) => {
  async function buyAgain() {
    await openAnew(page, confirmation + 1)
    await button(page, '提交订单').click()
  }
  const atCashier = (orderNumber: string) =>
    expect.poll(() => hostCalls(page, 'pay')).toMatchObject([[{ orderNumber }]])

  await buyAgain()
  await atCashier('FX20260101')
  await answerHost(page, '返回，页面不得知')
  await changeElsewhere(page, 'trade/coupon/order/cancel', 'FX20260101')
  await buyAgain()
  await atCashier('FX20260102')
  await answerHost(page, '返回，页面不得知')

  // While the earlier order cannot be looked up, the page neither pays nor places a new one. The
  // next tap finds it.
  await page.route('**/order/detail*', route => route.abort(), { times: 1 })
  await buyAgain()
  await expect(toast(page)).toHaveText('网络连接失败，请稍后再试')
  await button(page, '提交订单').click()
  await expect(page).toHaveURL('/cash-order-detail/FX20260102')
  await expect(state(page)).toHaveText('等待付款')
  await changeElsewhere(page, 'stand-in/paid', 'FX20260102')
  await buyAgain()
  await expect(state(page)).toHaveText('已支付，等待上传购车发票')
  // The paid order has been shown once by now, so this purchase is a new one with the next number.
  await buyAgain()
  await atCashier('FX20260103')
})

test('a coupon page that the phone has ended leads to its order, also hours later', async ({ page }) => {
  const created = watchRequests(page, 'coupon/order/create')
  await page.clock.install()
  await page.goto(confirmation + 1)
  await button(page, '提交订单').click()
  await answerHost(page, '已付款，页面不得知')
  // Five hours are far beyond the time to pay, yet the reload must lead to the order placed before
  // and not create a second.
  await page.clock.fastForward('05:00:00')
  await page.reload()
  await expect(page).toHaveURL('/cash-order-detail/FX20260101')
  await expect(state(page)).toHaveText('已支付，等待上传购车发票')
  expect(created).toHaveLength(1)
})

for (const address of ['/cash-order-detail/FX20260001', confirmation + 1])
  test(`at ${address} the pay method outlasts a look at how the subsidy is claimed`, async ({ page }) => {
    const method = page.getByRole('button', { name: /^支付方式/ })
    await page.goto(address)
    await expect(method).toContainText('支付宝')
    await method.click()
    await page.getByRole('radio', { name: '微信支付' }).click()
    await page.getByText('如何领取').click()
    await expect(page).toHaveURL(/cash-back/)
    await page.goBack()
    await expect(method).toContainText('微信')
  })

test("a coupon's earlier order whose time is over makes room for a new one, unless its payment is in doubt", async ({
  page,
}) => {
  await page.clock.install()
  async function buy() {
    await openAnew(page, confirmation + 1)
    await button(page, '提交订单').click()
  }
  await buy()
  await answerHost(page, '取消支付')
  await expect(page).toHaveURL('/cash-order-detail/FX20260101')
  await page.clock.fastForward('31:00')
  await buy()
  // The first order was known to be unpaid and gave way to FX20260102. This one's payment stays in
  // doubt, so 31 minutes later the page still leads to it.
  await answerHost(page, '返回，页面不得知')
  expect(await hostCalls(page, 'pay')).toMatchObject([[{ orderNumber: 'FX20260102' }]])
  await page.clock.fastForward('31:00')
  await buy()
  await expect(page).toHaveURL('/cash-order-detail/FX20260102')
  await expect(state(page)).toHaveText('等待付款')

  await page.route('**/order/detail*', route => route.fulfill({ status: 503, json: { msg: '系统繁忙' } }))
  await buy()
  await expect(toast(page)).toHaveText('系统繁忙')
  expect(await hostCalls(page, 'pay')).toEqual([])
  // 62 minutes after FX20260102 was placed the doubt is over. A new order is made although the
  // lookup still answers 503.
  await page.clock.fastForward('31:00')
  await button(page, '提交订单').click()
  await expect.poll(() => hostCalls(page, 'pay')).toMatchObject([[{ orderNumber: 'FX20260103' }]])
})

test('a coupon order that is placed here has its whole time to pay with a fast clock, and none has more with a slow one', async ({
  page,
}) => {
  // Either 29 or 30 is accepted, as the first minute may have begun to run. A slow clock left
  // uncorrected would give more than 30.
  const wholeTime = /等待付款\s*剩余：\s*(29|30)\s*分钟/
  await page.goto(`${confirmation}1&clock=60`)
  await button(page, '提交订单').click()
  await answerHost(page, '取消支付')
  await expect(page.locator('.state-header')).toHaveText(wholeTime)
  await page.goto(`${unpaidDeposit}?clock=-20`)
  await expect(page.locator('.state-header')).toHaveText(wholeTime)
})

test('a coupon needs loaded goods and consent, and an unpaid one leads to its order', async ({ page }) => {
  await page.goto(confirmation + 3)
  await expect(page.getByText('该权益已下架')).toBeVisible()
  await expect(button(page, '提交订单')).toBeHidden()
  // Only the first answer is empty, so tapping the empty state loads the goods from the server.
  await page.route('**/queryConfirm*', route => route.fulfill({ json: { code: 0, data: {} } }), { times: 1 })
  await page.goto(confirmation + 1)
  await page.locator('.empty-state').click()
  // The app's form leaves the edited contact in storage.
  await page.getByText('13800000001').click()
  await comeBack(page)
  await expect(page.getByText('13500000000')).toBeVisible()
  // Consent is given from the start: this tap withdraws it, and the next one restores it.
  await page.getByText('我已同意').click()
  await button(page, '提交订单').click()
  await expect(toast(page)).toHaveText('请先同意购车须知')
  await page.getByText('我已同意').click()
  await button(page, '提交订单').click()
  await answerHost(page, '取消支付')
  await expect(state(page)).toHaveText('等待付款')
})

test('a coupon is paid though the detail of its new order is lost', async ({ page }) => {
  await page.route('**/coupon/order/detail*', route => route.abort())
  await page.goto(confirmation + 1)
  await button(page, '提交订单').click()
  await answerHost(page, '支付成功')
  await expect(button(page, '查看我的订单')).toBeVisible()
})

test('a coupon whose price has changed is not paid before that shows', async ({ page }) => {
  const total = page.locator('.bottom-bar .price')
  async function openAtOldPrice() {
    await amend(page, '**/queryConfirm*', { totalPrice: 49 })
    await page.goto(confirmation + 1)
    await expect(total).toHaveText('¥49.00')
  }
  await openAtOldPrice()
  // From here the server's own price of 99 comes through, while the page still shows 49.
  await page.unroute('**/queryConfirm*')
  const refusal = { code: 1010, msg: '价格已变动' }
  await page.route('**/order/create', route => route.fulfill({ json: refusal }), { times: 1 })
  await button(page, '提交订单').click()
  await expect(toast(page)).toHaveText('价格已变动')
  await expect(total).toHaveText('¥99.00')

  await openAtOldPrice()
  await page.unroute('**/queryConfirm*')
  await comeBack(page)
  await expect(total).toHaveText('¥99.00')
  await button(page, '提交订单').click()
  await answerHost(page, '支付成功')
  await expect(button(page, '查看我的订单')).toBeVisible()

  // This time the price stays at 49 on the page, and the order is placed at 99. The page shows the
  // order with its real price and leaves paying to the rider.
  await openAtOldPrice()
  await button(page, '提交订单').click()
  await expect(state(page)).toHaveText('等待付款')
  await expect(page.getByText('售价：99.00元')).toBeVisible()
  expect(await hostCalls(page, 'pay')).toEqual([])
})

test('a reservation says when its dealer has no number, and closes after a cancel', async ({ page }) => {
  await page.route('**/decryptMobile*', route => route.fulfill({ json: { code: 0, data: '' } }))
  await page.goto('/one-price-order-detail/9001')
  await button(page, '电话').click()
  await expect(toast(page)).toHaveText('商家电话获取有误')
  await button(page, '取消预约').click()
  await button(page, '确定').click()
  // Polled, because the request to close may follow the confirmation with a delay.
  await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
})
