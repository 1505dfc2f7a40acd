/*
 * Follows orders from their confirmation through the pay sheet, the host that takes the payment
 * and the server that is asked about it. The tests in the app play the host with answerHost or
 * tellPage and read its calls with hostCalls, while requestsTo records what the page sent. Replies
 * are lost, delayed, emptied or changed on the way. Much of this guards two rules: a paid order is
 * not offered for payment again, and one order is not created or sent to the host twice. The two
 * tests at the end run in a plain browser, where there is no host to pay with.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, openInApp, toast } from './steps'
import { amend, holdAnswers } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

const unpaidOrder = '/order-detail/SC20260001'
/**
 * Two pieces at ¥69.9+200能量 each and ¥6.00 for freight: the sheet asks for 400能量 and 2 × 69.9 + 6
 * = ¥145.80. The same address with one more piece gives 600能量+¥215.70.
 */
const gloves = '/confirm-order?groupId=7002&activityGoodsId=9002&addressId=1&quantityNum=2'
/**
 * Here group=group starts a new group, while a number such as 61 joins an existing one. Two pieces
 * at ¥399 make ¥798.00.
 */
const groupStart = '/confirm-order?type=group&group=group&groupId=7003&activityGoodsId=9003&addressId=1&quantityNum=2'
const exchange = '/confirm-order?type=energy&groupId=7010&activityGoodsId=9010'
const topUp = '/confirm-order?type=phone&groupId=7007&activityGoodsId=9007'

const sheet = (page: Page) => page.getByRole('dialog', { name: '支付订单' })
const state = (page: Page) => page.getByRole('heading', { level: 1 })

/**
 * Returns the live array, which goes on filling after the call. Call it before the action that
 * sends, or right after a first load that should not count. The listener stays for the life of the
 * page, so entries add up over reloads, and a request that a route aborts is recorded as well.
 */
function requestsTo(page: Page, part: string) {
  const sent: { url: string; body: string | null }[] = []
  page.on(
    'request',
    request => request.url().includes(part) && sent.push({ url: request.url(), body: request.postData() }),
  )
  return sent
}

async function startPaying(page: Page) {
  await button(page, '去支付').click()
  await button(page, '立即支付').click()
}

/** Opens an address as a route change, so that a step back stays in the program. */
async function comeFromSearch(page: Page, address: string) {
  await page.goto('/search-order')
  // The button shows that the program is running and its router has written history.state, whose
  // position is read below.
  await button(page, '查询').waitFor()
  await page.evaluate(to => {
    // The entry imitates one made by the router: it names the page behind it and lies one position
    // further. pushState fires no event, so the popstate sent afterwards makes the router follow.
    // The document stays loaded, unlike after page.goto.
    history.pushState(
      { ...history.state, back: '/search-order', current: to, position: history.state.position + 1 },
      '',
      to,
    )
    dispatchEvent(new PopStateEvent('popstate', { state: history.state }))
  }, address)
}

test.describe('in the app', () => {
  test.beforeEach(async ({ page }) => {
    await surround(page, 'android')
    await logIn(page)
  })

  test('a double tap creates one order, which counts as paid after the check with the server', async ({ page }) => {
    // Both recorders are in place before the page opens, so no request can be missed.
    const [created, checks] = [requestsTo(page, 'panicOrderNew'), requestsTo(page, 'check/order')]
    await page.goto(gloves)
    await page.getByText('林骑').waitFor()
    await expect(page.locator('.goods-line')).toContainText('¥69.9+200能量')
    await button(page, '增加').click()
    // One task of the page delivers both clicks, so no redraw can disable the button in between;
    // the page itself has to turn the second one down.
    await button(page, '确认').evaluate((element: HTMLElement) => [element.click(), element.click()])
    await expect(toast(page)).toHaveText('请不要连续点击')
    // Three pieces after the tap on 增加: 3 × 200 = 600能量, and 3 × 69.9 + 6 = ¥215.70 with freight.
    await expect(sheet(page)).toContainText('600能量+¥215.70')
    await button(page, '立即支付').click()
    await answerHost(page, '支付成功')

    await expect(state(page)).toHaveText('待发货')
    await expect(page.locator('.total', { hasText: '已支付' })).toHaveText('已支付：600能量+¥209.70+¥6.00')
    // The path holds the activity goods 9002, the goods 7002 and, in fourth place, the quantity 3.
    // One entry in the array means that the double tap made one order.
    expect(created.map(({ url }) => url.split('/user/')[1])).toEqual(['9002/7002/1/3/1?groupId='])
    const orderNum = page.url().split('/').pop()
    // The price is sent as text with two decimals, freight included and energy left out. The order
    // number is the one at the end of the page's address.
    expect(checks.map(({ body }) => JSON.parse(body ?? ''))).toEqual([{ orderNum, orderPrice: '215.70', payType: 1 }])
    expect(await hostCalls(page, 'pay')).toMatchObject([[{ method: 'WXPay', orderNumber: orderNum, hbNum: '' }]])
  })

  // None of these is an object with the number 0 as its code: a refusal, a zero as text, JSON that
  // breaks off, and a bare null. The last two must not upset the handler, or the sheet would stay
  // open and the page locked.
  for (const answer of ['{"code":-1,"msg":"支付失败"}', '{"code":"0"}', '{"code":0', 'null']) {
    test(`the host's answer ${answer} leaves the order unpaid and is reported without the session`, async ({
      page,
    }) => {
      const events = requestsTo(page, 'trackEvent')
      await page.goto(`${unpaidOrder}?uid=1001&token=secret`)
      await startPaying(page)
      await page.evaluate(text => window.bridge.payCallback?.(text), answer)
      await expect(sheet(page)).toBeHidden()
      await expect(state(page)).toHaveText('待支付')
      await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
      // The report has to be there first; otherwise the check for the token below would pass on an
      // empty list.
      await expect.poll(() => JSON.stringify(events)).toContain('S_00000000000082')
      expect(JSON.stringify(events)).not.toContain('secret')
    })
  }

  test('a payment that the server has not received is not shown as paid', async ({ page }) => {
    await page.goto(unpaidOrder)
    await startPaying(page)
    // Only the page hears of success here, the server does not. The order therefore stays unpaid,
    // and the rider is warned against paying again.
    await tellPage(page, 'payCallback', { code: 0 })
    await expect(page.getByText('不要重复发起支付')).toBeVisible()
    await button(page, '知道了').dispatchEvent('click')
    await expect(sheet(page)).toBeHidden()
    await expect(state(page)).toHaveText('待支付')
  })

  test('the deadline waits for the answer of a host that is still paying', async ({ page }) => {
    // The clock is replaced before the page loads, so that its timers and its idea of the time
    // both follow the test.
    await page.clock.install()
    await page.goto(unpaidOrder)
    await startPaying(page)
    // Sixteen minutes outlast the time to pay. The sheet stays at 00:00 instead of closing,
    // because the host may still report a payment, which then counts.
    await page.clock.fastForward('16:00')
    await expect(sheet(page)).toContainText('00:00')
    await answerHost(page, '支付成功')
    await expect(toast(page)).toHaveText('支付成功!')
    await expect(state(page)).toHaveText('待发货')
  })

  test('the end of the time to pay closes an idle sheet, asks the server twice, and lets no payment begin', async ({
    page,
  }) => {
    await page.clock.install()
    await page.goto(unpaidOrder)
    await button(page, '去支付').click()
    // Recording starts after the first load, so the entries are only the renewals that follow the
    // deadline.
    const loads = requestsTo(page, 'order/detailNew')
    // The remaining time is shown as minutes and seconds, a form that fastForward accepts, so the
    // jump lands on the deadline whatever the seconds were.
    await page.clock.fastForward(await sheet(page).locator('time').innerText())
    await expect(sheet(page)).toBeHidden()
    await expect.poll(() => loads.length).toBe(1)
    await page.clock.runFor(6000)
    await expect.poll(() => loads.length).toBe(2)
    // A further minute shows that the page stops after its second question, rather than asking on
    // while the server still says unpaid.
    await page.clock.runFor(60_000)
    await expect(state(page)).toHaveText('待支付')
    expect(loads).toHaveLength(2)

    await startPaying(page)
    await expect(sheet(page)).toBeHidden()
    await expect(toast(page)).toHaveText('支付超时')
    expect(await hostCalls(page, 'pay')).toEqual([])
    // The button is still offered from the old state. A tap asks the server first and shows the
    // cancellation instead of opening the sheet.
    await amend(page, /detailNew/, { orderStatus: -4 })
    await button(page, '去支付').click()
    await expect(state(page)).toHaveText('订单取消')
  })

  test('in a list, an order whose time ends under its sheet shows what the server made of it', async ({ page }) => {
    await page.clock.install()
    await page.goto('/my-order-list?type=normal')
    await button(page, '继续支付').first().click()
    await expect(sheet(page)).toBeVisible()
    // The status is replaced in the text of the whole answer, so every unpaid order becomes
    // cancelled wherever it is nested. This happens after the sheet has opened, so the list can
    // only learn of it by loading again.
    await amend(page, /personalNew/, payload =>
      JSON.parse(JSON.stringify(payload).replaceAll('"orderStatus":0', '"orderStatus":-4')),
    )
    await page.clock.fastForward('15:00')
    await expect(sheet(page)).toBeHidden()
    await expect(button(page, '继续支付')).toHaveCount(0)
  })

  test('an order that is placed here has its whole time to pay, also on its own page and with a fast clock', async ({
    page,
  }) => {
    await page.goto(`${gloves}&clock=60`)
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    // Both 14 and 15 are accepted, as the first seconds may have passed already. A time to pay
    // worked out from clocks that disagree would fall outside this range.
    await expect(sheet(page).locator('time')).toHaveText(/^1[45]:/)
    await button(page, '取消').click()
    await expect(page.getByText(/倒计时：\s*1[45]\s*分钟/)).toBeVisible()
    await startPaying(page)
    await answerHost(page, '支付成功')
    await expect(state(page)).toHaveText('待发货')
  })

  // A second tap is listed where the page opens its own sheet before the host is asked; the other
  // pages go to the host directly.
  for (const [address, taps, paid] of [
    ['/order-detail/SC20260001', ['去支付', '立即支付'], '待发货'],
    ['/my-order-list?type=normal', ['继续支付', '立即支付'], '待发货'],
    ['/car-order-detail/DJ20260001', ['去支付'], '等待提车'],
    ['/cash-order-detail/FX20260001', ['去支付'], '已支付'],
    ['/my-driving-test-order?id=JK20260001', ['立即支付', '立即支付'], '付款时间'],
    ['/my-order-rent-car/ZC20260001?clock=60', ['去付款'], '等待商家接单'],
    ['/my-order-list?type=rentCar&clock=60', ['去付款'], '等待商家接单'],
    ['/my-used-car-order?clock=60', ['去付款'], '等待卖家同意'],
    ['/hv-test/pay-order?orderNo=HV1002&clock=60', ['立即支付'], '支付时间'],
  ] as const) {
    test(`at ${address} an order that is paid shows so though the host is silent`, async ({ page }) => {
      await page.goto(address)
      const offers = button(page, taps[0])
      await offers.first().waitFor()
      // A list draws its cards a few at a time.
      if (address.includes('list')) await page.getByText('没有更多内容了').waitFor()
      // Several orders may offer payment, so the count has to drop by exactly one. It is taken
      // once the list is fully drawn, or cards added later would spoil it.
      const before = await offers.count()
      await offers.first().click()
      if (taps[1]) await sheet(page).getByText(taps[1]).click()
      await answerHost(page, '已付款，页面不得知')
      await expect(offers).toHaveCount(before - 1)
      await expect(page.getByText(paid).first()).toBeVisible()
      await expect(sheet(page)).toBeHidden()
      // Some pages pay through one host operation and some through the other; together they may be
      // called once.
      expect((await hostCalls(page, 'pay')).concat(await hostCalls(page, 'payNew'))).toHaveLength(1)
    })
  }

  test('a list tells that it could not be renewed after a tap, but not after a return', async ({ page }) => {
    await page.clock.install()
    await page.goto('/my-order-list?type=normal')
    await button(page, '继续支付').first().waitFor()
    await page.clock.fastForward('20:00')
    await page.route(/personalNew/, route => route.abort())
    // The wait is set up before the return and awaited after it. Without it the check for a
    // missing toast could pass before the renewal had failed.
    const lost = page.waitForEvent('requestfailed')
    await comeBack(page)
    await lost
    await expect(page.getByText('没有更多内容了')).toBeVisible()
    await expect(toast(page)).toBeHidden()
    await button(page, '继续支付').first().click()
    await expect(toast(page)).toHaveText('网络连接失败，请稍后再试')
  })

  for (const [address, paid] of [
    ['/my-order-rent-car/ZC20260001', '等待商家接单'],
    ['/my-order-list?type=rentCar', '等待商家接单'],
    ['/my-used-car-order', '等待卖家同意'],
    ['/hv-test/pay-order?orderNo=HV1002', '待验车'],
  ] as const) {
    test(`at ${address} an order of which its server hears after a silent host is not paid again`, async ({ page }) => {
      const pay = button(page, /^(去付款|立即支付)$/).first()
      await page.clock.install()
      await page.goto(address)
      await pay.click()
      await answerHost(page, '返回，页面不得知')
      await page.evaluate(() => {
        // The first paying call that the host recorded names the order, and its first value is
        // passed on as it is. The server then knows of the payment while the page has been told
        // nothing.
        const order = window.standIn.calls.filter(({ operation }) => /^pay/.test(operation))[0].values[0]
        return fetch('/api/stand-in/paid', { method: 'POST', body: JSON.stringify(order) })
      })
      await page.clock.runFor(6000)
      // The page still offers payment. This tap must lead to the paid state without a second call
      // to the host, which the count below confirms.
      await pay.click()
      await expect(page.getByText(paid).first()).toBeVisible()
      expect((await hostCalls(page, 'pay')).concat(await hostCalls(page, 'payNew'))).toHaveLength(1)
    })
  }

  test('an order of which its server hears after an answer that says nothing is not paid again', async ({ page }) => {
    await page.goto(unpaidOrder)
    await startPaying(page)
    await answerHost(page, '返回，页面不得知')
    await tellPage(page, 'payCallback', null)
    await expect(sheet(page)).toBeHidden()
    // From here the server confirms the payment. The second attempt has to ask about the first one
    // before it calls the host, so one call covers both attempts.
    await page.route(/check\/order/, route => route.fulfill({ json: { code: 0 } }))
    await startPaying(page)
    await expect(state(page)).toHaveText('待发货')
    expect(await hostCalls(page, 'pay')).toHaveLength(1)
  })

  test('a payment that ends after the sheet was closed still shows the order as paid', async ({ page }) => {
    await page.goto(unpaidOrder)
    await startPaying(page)
    // dispatchEvent delivers the click without waiting for the button to be visible and uncovered,
    // so it works even if something lies over the sheet.
    await button(page, '取消').dispatchEvent('click')
    await answerHost(page, '支付成功')
    await expect(state(page)).toHaveText('待发货')
  })

  test('leaving while paying removes the sheet, and the late answer leaves the next page alone', async ({ page }) => {
    await comeFromSearch(page, gloves)
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    await button(page, '立即支付').click()
    await page.goBack()
    await expect(sheet(page)).toBeHidden()
    // The late answer still sets off a check with the server. Waiting until that check has ended
    // gives a stray toast or redirect its chance to appear before the page is found unchanged.
    const checked = page.waitForResponse(/check\/order/)
    await answerHost(page, '支付成功')
    await (await checked).finished()
    await expect(toast(page)).toBeHidden()
    await expect(page).toHaveURL(/search-order$/)
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
  })

  test('a rental stays paid whose payment ends after the page was left', async ({ page }) => {
    const events = requestsTo(page, 'trackEvent')
    await comeFromSearch(page, '/my-order-rent-car/ZC20260001')
    await button(page, '去付款').click()
    await page.goBack()
    await tellPage(page, 'payCallback', { code: 0 })
    await expect.poll(() => JSON.stringify(events)).toContain('S_00000000000150')
    // page.goto loads the program afresh, so the paid state may not rest on the memory of the page
    // that was left.
    await page.goto('/my-order-list?type=rentCar')
    await expect(page.locator('article').first()).toContainText('等待商家接单')
  })

  test('a payment that ends after the confirmation has led to its order shows there', async ({ page }) => {
    await page.goto(gloves)
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    await button(page, '立即支付').click()
    // Closing the sheet leads on to the new order while the host is still busy. The answer arrives
    // on a different page from the one that asked for it.
    await button(page, '取消').dispatchEvent('click')
    await expect(state(page)).toHaveText('待支付')
    await answerHost(page, '支付成功')
    await expect(state(page)).toHaveText('待发货')
  })

  test('a payment whose check or answer is lost shows what the server holds', async ({ page }) => {
    // With each check failing, the paid state can only come from loading the order itself.
    await page.route(/check\/order/, route => route.abort())
    await page.goto(unpaidOrder)
    await startPaying(page)
    await answerHost(page, '支付成功')
    await button(page, '知道了').click()
    await expect(state(page)).toHaveText('待发货')

    await page.goto('/order-detail/SC20260028')
    await startPaying(page)
    await page.evaluate(() => fetch('/api/stand-in/paid', { method: 'POST', body: '{"orderNumber":"SC20260028"}' }))
    // A zero as text does not count as success, yet the server has the payment by now. The page
    // must load the order again after a doubtful answer too.
    await tellPage(page, 'payCallback', { code: '0' })
    await expect(state(page)).toHaveText('待发货')
  })

  test('a payment whose check was lost when the app was closed is asked about before the order is paid again', async ({
    page,
  }) => {
    await comeFromSearch(page, unpaidOrder)
    const answer = await holdAnswers(page, '**/check/order')
    await startPaying(page)
    const asked = page.waitForRequest(/check\/order/)
    await answerHost(page, '已付款，服务器稍后得知')
    await asked
    await page.goBack()
    // Playwright tries the newest route first, so this one cuts off the checks to come, while
    // answer() lets go of the one that was held.
    await page.route(/check\/order/, route => route.abort())
    answer()
    await page.goto(unpaidOrder)
    // The unsettled payment is remembered over the fresh load. As long as the check cannot be
    // made, the page warns instead of paying; once it succeeds, the order shows as paid.
    await startPaying(page)
    await expect(page.getByText('不要重复发起支付')).toBeVisible()
    await button(page, '知道了').click()
    await page.route(/check\/order/, route => route.fulfill({ json: { code: 0 } }))
    await startPaying(page)
    await expect(state(page)).toHaveText('待发货')
    // The host's record begins anew with each load, so this counts only the attempts after the
    // return.
    expect(await hostCalls(page, 'pay')).toEqual([])
  })

  test('a rental that was paid in a view over the list is not offered there again', async ({ page, context }) => {
    await page.goto('/my-order-list?type=rentCar')
    await expect(page.locator('article').first()).toContainText('去付款')
    // Pages of one context share cookies and localStorage, but neither memory nor sessionStorage.
    // The list has to notice at its return what was paid in the other page.
    const view = await context.newPage()
    await openInApp(view, '/my-order-rent-car?orderNum=ZC20260001')
    await button(view, '去付款').click()
    await answerHost(view, '已付款，服务器稍后得知')
    await expect(state(view)).toHaveText('等待商家接单')
    await comeBack(page)
    await expect(page.locator('article').first()).toContainText('等待商家接单')
  })

  for (const [address, taps, paid, other] of [
    ['/order-detail/SC20260028', ['去支付', '立即支付'], '待发货', '/my-order-list?type=normal'],
    ['/my-order-list?type=normal', ['继续支付', '立即支付'], '待发货', '/order-detail/SC20260028'],
    ['/car-order-detail/DJ20260001', ['去支付'], '等待提车', '/my-order-list?type=buyCar'],
    ['/cash-order-detail/FX20260001', ['去支付'], '已支付', '/my-order-list?type=buyCar'],
    ['/my-order-list?type=rentCar', ['去付款'], '等待商家接单', '/my-order-list?type=rentCar'],
  ] as const) {
    test(`an order paid at ${address} stays paid while the servers still say unpaid`, async ({ page }) => {
      const shown = (at: string) => {
        // The number is taken from whichever of the two addresses has one: SC20260028 is found for
        // the first row and for the second. The rental lists name none, so their first card is
        // used.
        const number = /[A-Z]{2}\d+/.exec(address + other)?.[0] ?? ''
        return at.includes('list') ? page.locator('article', { hasText: number }).first() : page.locator('main')
      }
      // The check succeeds, but nothing marks the order as paid in the other answers. The paid
      // state has to outlast them, and the fresh load of the second address as well.
      await page.route(/check\/order/, route => route.fulfill({ json: { code: 0 } }))
      await page.goto(address)
      await shown(address).getByText(taps[0]).click()
      if (taps[1]) await button(page, taps[1]).click()
      await tellPage(page, 'payCallback', { code: 0 })
      await expect(shown(address)).toContainText(paid)
      await page.goto(other)
      await expect(shown(other)).toContainText(paid)
    })
  }

  test('a price that has changed shows at a return, and the order is paid at its own', async ({ page }) => {
    // The script runs before the page's own at every load, so the stored price of ¥1 is back after
    // the reload below, and both halves of the test start from an outdated price.
    await page.addInitScript(() =>
      sessionStorage.setItem('goodData', '{"goodsId":7002,"activityGoodsId":9002,"goodsPrice":1}'),
    )
    const checks = requestsTo(page, 'check/order')
    const total = page.locator('.bottom-bar p')
    await page.goto('/confirm-order?id=7002&addressId=1')
    await expect(total).toHaveText('合计：¥1')
    await comeBack(page)
    await expect(total).toHaveText('合计：200能量+¥69.9+¥6.00')

    await page.reload()
    await expect(total).toHaveText('合计：¥1')
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    // The new order is charged at its own price, 69.9 + 6 = ¥75.90, although the confirmation
    // showed ¥1 when it was tapped.
    await expect(sheet(page)).toContainText('200能量+¥75.90')
    await button(page, '立即支付').click()
    await answerHost(page, '支付成功')
    await expect(state(page)).toHaveText('待发货')
    expect(checks.map(({ body }) => JSON.parse(body ?? ''))).toMatchObject([{ orderPrice: '75.90' }])
  })

  for (const [loss, answer, address, price] of [
    ['lost', undefined, gloves, '400能量+¥145.80'],
    ['without a price', { code: 0, data: { orderStatus: 0 } }, gloves, '400能量+¥145.80'],
    ['refused', { code: 500, msg: '系统繁忙' }, groupStart, '¥798.00'],
  ] as const) {
    test(`a new order whose detail is ${loss} is paid at the price that its page showed`, async ({ page }) => {
      // Only the first request for the detail is spoiled. The amount then has to come from the
      // confirmation, while the load after payment works and shows the new state.
      await page.route(/detailNew/, route => (answer ? route.fulfill({ json: answer }) : route.abort()), { times: 1 })
      await page.goto(address)
      await page.getByText('林骑').waitFor()
      await button(page, '确认').click()
      await expect(sheet(page).locator('.amount')).toHaveText(price)
      await button(page, '立即支付').click()
      await answerHost(page, '支付成功')
      await expect(state(page)).toHaveText('待发货')
    })
  }

  for (const [sale, address, answer, order, text] of [
    ['an order at the cashier', gloves, '已付款，页面不得知', /order-detail\/SC\d+$/, '待发货'],
    ['an exchange', `${exchange}&quantityNum=2`, '', /order-detail\/SC\d+\?type=energy$/, '待发货'],
    ['a top-up', topUp, '', /order-detail\/SC\d+$/, '支付成功，待充值'],
  ] as const) {
    test(`${sale} is led to by a page that the phone has ended, and made again by one that is opened anew`, async ({
      page,
    }) => {
      const created = requestsTo(page, 'panicOrderNew')
      async function buy() {
        await page.goto('/search-order')
        await page.goto(address)
        await button(page, '确认').waitFor()
        if (address === gloves) await page.getByText('林骑').waitFor()
        if (address === topUp) await page.getByPlaceholder('请输入验证码').fill('123456')
        await button(page, '确认').click()
        await expect(page.getByRole('dialog')).toBeVisible()
      }
      await buy()
      if (answer) {
        await button(page, '立即支付').click()
        await answerHost(page, answer)
      }
      await page.reload()
      // The reload finds the order that this visit has made and leads to it, rather than offering
      // the confirmation once more.
      await expect(page).toHaveURL(order)
      await expect(state(page)).toHaveText(text)
      expect(created).toHaveLength(1)
      // Coming over the search page again opens the confirmation as a new visit, not as a reload
      // of the old one. A second order is wanted here, so the memory of the first may not block
      // it.
      await buy()
      expect(created).toHaveLength(2)
    })
  }

  test('an order is led to by a step forward, also when the way there was lost', async ({ page }) => {
    await comeFromSearch(page, exchange)
    await button(page, '确认').click()
    await expect(page.getByRole('dialog', { name: '兑换成功' })).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(/search-order$/)
    await page.route(/order-detail/, route => route.abort())
    await page.goForward()
    await page.locator('.empty-state').waitFor()
    // A confirmation that became usable here would let the rider exchange a second time. The
    // failed way forward has to end in an empty state, where a tap tries again.
    await expect(button(page, '确认')).toBeHidden()
    await page.unroute(/order-detail/)
    await page.locator('.empty-state').click()
    await expect(page).toHaveURL(/order-detail\/SC\d+\?type=energy$/)
  })

  test('a top-up goes to the number that was typed before the phone ended the page', async ({ page }) => {
    await page.goto(topUp)
    await page.getByLabel('充值号码').fill('13900000013')
    await page.getByPlaceholder('请输入验证码').fill('123456')
    await page.reload()
    await expect(page.getByLabel('充值号码')).toHaveValue('13900000013')
    // The number survives the reload, but the code has to be typed again.
    await expect(page.getByPlaceholder('请输入验证码')).toHaveValue('')
    await page.getByPlaceholder('请输入验证码').fill('123456')
    await button(page, '确认').click()
    await button(page, '查看订单').click()
    await expect(page.locator('.fact').first()).toHaveText('充值号码：13900000013')
  })

  test('an order that its answer does not name is not sent to the host', async ({ page }) => {
    // The answer reports success but holds no order number, so there is nothing that the host
    // could be asked to collect for. The page leads to the list instead of opening the sheet.
    await page.route(/panicOrderNew/, route => route.fulfill({ json: { code: 0, data: null } }))
    await page.goto(gloves)
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    await expect(page).toHaveURL(/my-order-list/)
  })

  test('on a page that the browser has translated the total and the pay method follow', async ({ page }) => {
    /** Puts each text into an element of its own, as browsers do. */
    const translate = () =>
      page.evaluate(() => {
        // The texts are gathered before the first is replaced; taking away the walker's current
        // node would end its way through the tree.
        const [walker, texts] = [document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT), new Set<Node>()]
        while (walker.nextNode()) if (walker.currentNode.nodeValue?.trim()) texts.add(walker.currentNode)
        for (const text of texts) {
          const element = document.createElement('font')
          element.textContent = text.nodeValue
          text.parentNode?.replaceChild(element, text)
        }
      })
    await page.goto(gloves)
    await expect(page.locator('.bottom-bar p')).toHaveText('合计：400能量+¥139.8+¥6.00')
    await translate()
    await button(page, '增加').click()
    // The old text nodes are no longer in the document, so a page that only wrote into those would
    // go on showing two pieces: 139.8 instead of 3 × 69.9 = 209.7.
    await expect(page.locator('.bottom-bar p')).toHaveText('合计：600能量+¥209.7+¥6.00')

    await page.goto('/cash-order-detail/FX20260001')
    const payWay = page.getByRole('button', { name: /^支付方式/ })
    await expect(payWay).toContainText('支付宝')
    await translate()
    await payWay.click()
    await page.getByRole('radio', { name: '微信' }).click()
    await expect(payWay).toHaveText(/微信$/)
  })

  test('leaving before the order is placed asks first', async ({ page }) => {
    await comeFromSearch(page, gloves)
    await button(page, '确认').waitFor()
    await page.evaluate(() => history.back())
    await button(page, '否').click()
    await expect(page).toHaveURL(/confirm-order/)
    await page.evaluate(() => history.back())
    await button(page, '是').click()
    await expect(page).toHaveURL(/search-order$/)
  })

  test('an order that is being created can neither be cancelled nor left, and one that exists is left unasked', async ({
    page,
  }) => {
    await comeFromSearch(page, '/confirm-order?type=energy&groupId=7010&activityGoodsId=9010')
    // Holding the answer keeps the order in the making. A step back is then refused without the
    // question, since the server may already have taken the order.
    const release = await holdAnswers(page, '**/panicOrderNew/**')
    await button(page, '确认').click()
    await page.evaluate(() => history.back())
    await expect(toast(page)).toHaveText('订单提交中，请稍等')
    await expect(page.getByText('是否取消兑换')).toBeHidden()
    release()
    await expect(page.getByRole('dialog', { name: '兑换成功' })).toBeVisible()
    await page.evaluate(() => history.back())
    await expect(page).toHaveURL(/search-order$/)
  })

  test('a refused order leaves the page usable for another try', async ({ page }) => {
    await page.goto('/confirm-order?groupId=7009&activityGoodsId=9009&quantityNum=-2')
    await button(page, '确认').click()
    await expect(toast(page)).toHaveText('请添加完整收货地址信息~')
    await button(page, '添加收货地址').click()
    await page.getByText('林骑').waitFor()
    // The quantity of -2 from the address must arrive as 1, the fourth number of the path. The
    // first tap stopped at the missing address, so recording from here on loses nothing.
    const created = requestsTo(page, '/9009/7009/1/1/1')
    await button(page, '确认').click()
    await expect(toast(page)).toHaveText('商品库存不足')
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
    await button(page, '确认').click()
    // The refusal has to free the button again, so the second tap sends a second request and is
    // not taken for a double one.
    await expect.poll(() => created.length).toBe(2)
  })

  test('joining a group ignores the same goods of another campaign, and starting one has one total', async ({
    page,
  }) => {
    // The goods match but the activity does not, 9999 against 9003, so the stored price of ¥1 must
    // be passed over.
    await page.addInitScript(() =>
      sessionStorage.setItem('goodData', '{"goodsId":7003,"activityGoodsId":9999,"goodsPrice":1}'),
    )
    const created = requestsTo(page, 'panicOrderNew')
    await page.goto('/confirm-order?type=group&group=group&groupId=7003&activityGoodsId=9003')
    await expect(page.locator('.bottom-bar p')).toHaveText('合计：¥399')
    await page.goto('/confirm-order?type=group&group=61&groupId=7003&activityId=9003')
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    await expect(sheet(page)).toContainText('¥459.00')
    // An activity given as activityId has to end up in the same place of the path as one given as
    // activityGoodsId, with the joined group behind it.
    expect(created[0].url).toContain('/9003/7003/1/1/1?groupId=61')
  })

  test('an exchange without an answer warns of a second one, and tells why the server was too busy', async ({
    page,
  }) => {
    // With the connection cut the page cannot tell whether the order was made, so it warns rather
    // than inviting another try.
    await page.route(/panicOrderNew/, route => route.abort())
    await page.goto('/confirm-order?type=energy&groupId=7010&activityGoodsId=9010')
    await button(page, '确认').click()
    await expect(page.getByRole('dialog')).toContainText('不要重复提交')

    // This newer route takes precedence over the aborting one. The server's own words have to
    // appear together with the warning, not in place of it.
    await page.route(/panicOrderNew/, route => route.fulfill({ status: 503, json: { msg: '系统繁忙，请稍后再试。' } }))
    await page.goto('/confirm-order?groupId=7008&activityGoodsId=9008&addressId=1')
    await page.getByText('林骑').waitFor()
    await button(page, '确认').click()
    await expect(page.getByRole('dialog')).toHaveText(/请稍后再试。\s请先到.*不要重复提交/)
  })

  for (const [goods, address, change, total] of [
    ['a top-up from the wallet', 'type=phone&groupId=7007&activityGoodsId=9007', { goodsPrice: 149.5 }, '¥149.5'],
    ['an exchange', 'type=energy&groupId=7010&activityGoodsId=9010', { coins: 220 }, '220能量'],
  ] as const) {
    test(`${goods} is not sent at a price that has changed before the rider has seen it`, async ({ page }) => {
      const created = requestsTo(page, 'panicOrderNew')
      await page.goto(`/confirm-order?${address}`)
      await button(page, '确认').waitFor()
      if (address.includes('phone')) await page.getByPlaceholder('请输入验证码').fill('123456')
      // The price changes after the page has shown the old one, so the confirming tap has to fetch
      // it again and compare. It sends nothing until the rider has seen the new total and tapped
      // again.
      await amend(page, /activityGoodsDetail/, change)
      await button(page, '确认').click()
      await expect(page.getByRole('dialog')).toContainText('价格有变动')
      await expect(page.locator('.bottom-bar p')).toHaveText(`合计：${total}`)
      await button(page, '我知道了').click()
      expect(created).toEqual([])
      await button(page, '确认').click()
      await expect(page.getByRole('dialog', { name: /成功/ })).toBeVisible()
      expect(created).toHaveLength(1)
    })
  }

  test('energy is exchanged for a top-up without a payment', async ({ page }) => {
    const confirm = async () => {
      // The last question fades out with a button of the same name.
      await expect(page.getByRole('dialog')).toHaveCount(0)
      await button(page, '确认').click()
      await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
    }
    await page.goto('/confirm-order?type=energy&groupId=7006&activityGoodsId=9006')
    await button(page, '确认').click()
    await expect(toast(page)).toHaveText('请输入验证码')
    await page.getByPlaceholder('请输入验证码').fill('123456')
    await page.getByLabel('充值号码').fill('13900000012')
    await confirm()
    await button(page, '我知道了').click()
    // Only the number is changed after the first try fails; the code typed earlier is still in its
    // field and serves the second one.
    await page.getByLabel('充值号码').fill('13900000013')
    await confirm()
    await button(page, '查看订单').click()
    await expect(page).toHaveURL(/order-detail\/SC\d+$/)
    await expect(page.locator('.fact').first()).toHaveText('充值号码：13900000013')
  })

  test('a card is exchanged from its row, and a late default address does not replace the chosen one', async ({
    page,
  }) => {
    await page.goto('/pieces/sale-goods')
    await page.locator('.sale-goods', { hasText: '加油卡' }).getByText('去兑换').click()
    let answer = () => {}
    // The promise runs its callback at once, so answer holds the real release before the route can
    // use it. Until then the requests for addresses stay open.
    const isChosen = new Promise<void>(resolve => (answer = resolve))
    await page.route(/fetchAddresses/, async route => {
      await isChosen
      await route.fulfill({
        json: { code: 0, data: [{ shippingAddressId: 2, shippingPerson: '别人', shippingDefault: 1 }] },
      })
    })
    await page.goto('/confirm-order?type=energy&isSpecial=true&orderType=5&addressId=2')
    await expect(page.getByText('10油卡兑换')).toBeVisible()
    await button(page, '添加收货地址').click()
    await page.getByText('林骑').waitFor()
    // The wait is set up before answer() is called. The default address 别人 thus arrives after 林骑
    // was chosen, and before the order is confirmed.
    await Promise.all([page.waitForResponse(/fetchAddresses/), answer()])
    await button(page, '确认').click()
    await button(page, '查看订单').click()
    // The page that slides away has a consignee too.
    await expect(button(page, '确认')).toHaveCount(0)
    await expect(page.locator('.consignee')).toContainText('林骑')
  })

  test("goods without delivery are exchanged without an address, though their price and the order's detail are lost", async ({
    page,
  }) => {
    await page.route(/detailNew/, route => route.abort(), { times: 1 })
    await page.goto('/confirm-order?type=energy&groupId=7010&activityGoodsId=9010')
    await button(page, '确认').waitFor()
    // The page has shown its price by now, so only the repeated look at confirmation fails. That
    // must not stop the exchange.
    await page.route(/activityGoodsDetail/, route => route.abort())
    await button(page, '确认').click()
    await button(page, '查看订单').click()
    await expect(page).toHaveTitle('能量兑换详情')
  })

  test('an unpaid top-up without goods lines adds a price and a freight that come as text', async ({ page }) => {
    // Joined as text, the two would give 128; added as numbers they give 12 + 8 = ¥20.00.
    const amounts = { orderPrice: '12', expressPrice: '8' }
    const data = { orderCode: 'SC20260001', orderStatus: 0, orderType: 6, createTime: Date.now(), ...amounts }
    await page.route(/order\/detailNew/, route => route.fulfill({ json: { code: 0, data } }))
    await page.goto(unpaidOrder)
    await button(page, '去支付').click()
    await expect(sheet(page)).toContainText('¥20.00')
  })

  test('an order is cancelled, tracked and received; one that is gone leads to the list', async ({ page }) => {
    await page.goto(unpaidOrder)
    await button(page, '取消订单').click()
    await button(page, '确认取消').click()
    await expect(state(page)).toHaveText('订单取消')
    await expect(page.locator('.total')).toBeHidden()

    await page.goto('/order-detail/8003')
    await button(page, '确认收货').click()
    // The question about receipt is open while the page returns and loads the new tracking. It has
    // to survive that renewal, as its button is tapped afterwards.
    await amend(page, /detailNew/, { deliveryInfo: { trackStatus: '运输中', trackMsg: '已到达上海' } })
    await comeBack(page)
    await expect(page.getByText('已到达上海')).toBeVisible()
    await button(page, '确认').click()
    await expect(state(page)).toHaveText('确认收货')
    await page.getByRole('button', { name: '运输中' }).click()
    // The page was opened as 8003, but the host is given the order's own number.
    expect(await hostCalls(page, 'navigationDelivery')).toEqual([['SC20260003']])

    await page.goto('/order-detail/SC00000000')
    await expect(page).toHaveURL(/my-order-list\?type=normal/)
  })
})

test('in a browser paying is refused and the page stays usable', async ({ page }) => {
  await logIn(page)
  await page.goto(unpaidOrder)
  await startPaying(page)
  await expect(toast(page)).toHaveText('请到app内打开支付')
  // The refusal leaves the sheet open, so it is closed by hand before the page is checked for
  // being scrollable again.
  await button(page, '取消').click()
  await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
})

test('in a browser a missing order and a parcel lead into the app', async ({ page }) => {
  await logIn(page)
  for (const [address, name] of [
    ['/search-order', '点击前往联系客服订单找回'],
    ['/order-detail/SC20260003', /详情$/],
  ] as const) {
    await page.goto(address)
    await button(page, name).click()
    await expect(toast(page)).toHaveText('正在打开Velorn App')
  }
})
