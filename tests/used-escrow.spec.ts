/*
 * Follows an escrow order for a used vehicle through payment, sale and receipt, as buyer and as
 * seller, on the order list page. The test presses a button on a card, answers for the host app or
 * pushes a payment callback into the page, and then reads the card's status text and the calls the
 * host received. Cards are addressed by position, so the assertions depend on the order in which
 * the server lists its data. Host and login have to be in place before the page is opened.
 */
import type { Page } from '@playwright/test'
import { watchEvents } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

const card = (page: Page, index: number) => page.getByRole('article').nth(index)
/**
 * The exact name keeps 确认 from also matching 确认收车 or 确认收到车. Several cards carry the same button,
 * so the topmost one is taken.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().tap()

test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto('/my-used-car-order')
})

test('a failed page of orders is asked again, and a short one ends the list', async ({ page }) => {
  await expect(page.getByRole('article')).toHaveCount(20)
  // An answer without data counts as a failed page. The route expires after one use, so the retry
  // reaches the server, whose 5 further orders bring 20 to 25; a page shorter than the first ends
  // the list.
  await page.route(/getBuyerOrderList.*page=2/, route => route.fulfill({ json: { code: 0 } }), { times: 1 })
  await card(page, 19).scrollIntoViewIfNeeded()
  await page.getByRole('button', { name: '加载失败，点击重试' }).dispatchEvent('click')
  await expect(page.getByRole('article')).toHaveCount(25)
  await expect(page.getByText('没有更多内容了')).toBeVisible()
})

test('only the number 0 means paid, and a change on the detail screen reloads the list', async ({ page }) => {
  await tap(page, '去付款')
  await answerHost(page, '取消支付')
  await answerHost(page, '返回')
  // The code is a string here, which must not pass for the number 0, so the order stays unpaid.
  await tellPage(page, 'payNewCallback', { code: '0' })
  await answerHost(page, '返回')
  await expect(card(page, 0)).toContainText('等待买家付款')
  await expect(card(page, 0)).not.toContainText('实付金额')

  await tap(page, '去付款')
  await answerHost(page, '支付成功')
  await expect(card(page, 0)).toContainText('等待卖家同意')
  // Flattening the calls and taking the first entry gives the argument of the earliest payment,
  // the one that was cancelled.
  expect((await hostCalls(page, 'payNew')).flat()[0]).toEqual({
    orderNumber: 'ES20260001',
    channelCode: 1,
    wayCode: 11,
  })
  // The wait for the load event starts together with the answer, since a reload could otherwise
  // finish before anyone listens.
  await Promise.all([page.waitForEvent('load'), answerHost(page, '订单有变化')])
  await expect(card(page, 0)).toContainText('等待卖家同意')
})

test('two quick taps start one payment, and ask for one receipt at a time', async ({ page }) => {
  async function twice(name: string) {
    const buttons = page.getByRole('button', { name })
    await buttons.first().waitFor()
    // Both clicks run in one browser task, so the page can't redraw or disable a button between
    // them. With a single match, next falls back to first and that button is clicked twice; with
    // more, the first two are clicked once each.
    await buttons.evaluateAll(([first, next = first]: HTMLElement[]) => [first.click(), next.click()])
  }
  await twice('去付款')
  await answerHost(page, '取消支付')
  await answerHost(page, '返回')
  expect(await hostCalls(page, 'payNew')).toHaveLength(1)

  const answers = Promise.all([0, 1].map(() => page.waitForResponse('**/messageAlert*')))
  await twice('确认收到车')
  await answers
  await expect(page.getByRole('dialog')).toHaveCount(1)
  await tap(page, '确认收车')
  // The one open dialog belongs to card 10, so confirming it must leave card 1 as it was.
  await expect(card(page, 10)).toContainText('交易成功')
  await expect(card(page, 1)).toContainText('等待买家确认')
})

test('a payment that ends after the list was left still counts there', async ({ page }) => {
  await tap(page, '去付款')
  // Moving through the router keeps the document alive, and with it whatever waits for the payment
  // callback. A page.goto would throw that away.
  await page.evaluate(() => window.$vueApp?.config.globalProperties.$router.push('/search-order'))
  await expect(page).toHaveTitle('订单查询')
  await tellPage(page, 'payNewCallback', { code: 0 })
  await page.goBack()
  await expect(card(page, 0)).toContainText('等待卖家同意')
  await expect(card(page, 0)).toContainText('实付金额')
})

test('a receipt that gets no answer is told, changes nothing and can be sent again', async ({ page }) => {
  const alert = page.waitForRequest(/\/\/transaction\/.*messageAlert/)
  await tap(page, '确认收到车')
  await alert
  await page.route('**/receivedCar', route => route.abort(), { times: 1 })
  await tap(page, '确认收车')
  await expect(page.getByText('网络连接失败，请稍后再试')).toBeVisible()
  // Unlike the aborted request, this one is answered, so the server's own msg is shown instead of
  // the network text. The dialog stays open after both failures, which lets the same button be
  // tapped again.
  const busy = { status: 503, json: { code: 500, msg: '系统繁忙' } }
  await page.route('**/receivedCar', route => route.fulfill(busy), { times: 1 })
  await tap(page, '确认收车')
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await expect(card(page, 1)).toContainText('等待买家确认')

  await tap(page, '确认收车')
  await expect(card(page, 1)).toContainText('交易成功')
  await expect(page.getByRole('dialog')).toBeHidden()
  // Switching tabs and back shows that the new state outlives the switch, with one button left on
  // the card.
  await page.getByRole('tab', { name: '我卖出的' }).tap()
  await page.getByRole('tab', { name: '我买到的' }).tap()
  await expect(card(page, 1).locator('footer button')).toHaveText(['私信卖家'])
})

test('a seller agrees, is refused, or is asked for a payee account', async ({ page }) => {
  const events = await watchEvents(page)
  async function agree(index: number) {
    await card(page, index).getByRole('button', { name: '同意出售' }).tap()
    await answerHost(page, '保存修改')
    await tap(page, '确认')
  }
  await page.getByRole('tab', { name: '我卖出的' }).tap()
  // The three cards cover the three outcomes: 0 is accepted, 2 is refused by the server, and 1
  // leads to the question about a payee account.
  await agree(0)
  await expect(card(page, 0)).toContainText('等待买家确认')
  await agree(2)
  await expect(page.getByText('买家已申请退款，请先处理')).toBeVisible()
  await expect(card(page, 2)).toContainText('等待卖家同意')
  await agree(1)
  await tap(page, '关闭')
  await agree(1)
  await tap(page, '去设置')
  expect((await hostCalls(page, 'navigateByEnergy')).flat().pop()).toEqual({ type: 'collection_account' })
  expect(await hostCalls(page, 'navigate')).toEqual([])
  await expect.poll(() => events('A_ERSC0272002513')).toHaveLength(1)
  expect(events('A_ERSC0272002512')).toHaveLength(1)
})

test('customer service opens in the way of each host', async ({ page }) => {
  await tap(page, '联系客服')
  expect(await hostCalls(page, 'qiyuService')).toHaveLength(1)
  await surround(page, 'ios')
  // Opened again because the page has to load with the iOS host around it; there the service is
  // reached through navigate, not qiyuService.
  await page.goto('/used-car-refund-announcement')
  await tap(page, '联系客服')
  await expect.poll(() => hostCalls(page, 'navigate')).toMatchObject([[{ relationType: 'QYPush' }]])
})
