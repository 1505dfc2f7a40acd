/*
 * Exercises the order lists by kind of order: what a card shows, which of its buttons act in
 * place, and where a tap leads. Each test is logged in with an Android host around the page. The
 * host's recorded calls show what was handed to it, while answerHost supplies its replies. Cards
 * are mostly found by order number, rentals by their position.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, scrollUntil, toast } from './steps'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
})

const card = (page: Page, text: string) => page.locator('article', { hasText: text })
const openList = (page: Page, type: string) => page.goto(`/my-order-list?type=${type}`)

test('the centre offers the mall orders of the host', async ({ page }) => {
  await page.goto('/my-order')
  await page.locator('nav button').click()
  expect(await hostCalls(page, 'navigate')).toMatchObject([[{ relationType: 'mall_orders' }]])
})

test('vehicle orders page to their end, and controls of a card do not open it', async ({ page }) => {
  await openList(page, 'buyCar')
  await card(page, 'DJ20260002').getByText('复制').click()
  await card(page, 'FX20260009').getByText('换绑账户').click()
  await answerHost(page, '保存修改')
  await expect(card(page, 'FX20260009')).toContainText('打款中')
  await scrollUntil(page, page.getByText('没有更多内容了'))
  // A page of results that was loaded twice while scrolling would show this card twice.
  await expect(card(page, 'FX20260056')).toHaveCount(1)
  await card(page, 'DJ20260007').getByText('删除订单').click()
  const deletion = page.waitForRequest(/order\/delete/)
  await button(page, '确定').click()
  // The number goes out under both names, and toEqual allows no further field. The wait was set up
  // before the confirming tap so that the request cannot slip by.
  expect((await deletion).postDataJSON()).toEqual({ orderNumber: 'DJ20260007', orderNum: 'DJ20260007' })
  await expect(card(page, 'DJ20260007')).toBeHidden()
  await card(page, 'FX20260002').getByRole('heading').click()
  await expect(page).toHaveURL('/cash-order-detail/FX20260002')
})

test('a reservation is cancelled, stays when its deletion fails, and is deleted', async ({ page }) => {
  await openList(page, 'orderCar')
  const reservation = card(page, 'YY20260001')
  async function act(text: string, result: string) {
    await reservation.getByText(text).click()
    await button(page, '确定').click()
    await expect(toast(page)).toHaveText(result)
  }
  await act('取消预约', '取消该预约成功')
  // Only the first deletion fails. The card has to stay for the second try, whose request is no
  // longer caught by this route.
  await page.route('**/deleteOrder', route => route.abort(), { times: 1 })
  await act('删除订单', '删除异常，请稍后再试')
  await act('删除订单', '删除成功')
  await expect(reservation).toBeHidden()
})

test('an energy order is paid in the list, one of the hosted mall at its cashier', async ({ page }) => {
  await openList(page, 'normal')
  // The ¥20.00 already includes the freight of ¥8.00, so the sheet below must ask for ¥20.00 and
  // not ¥28.00.
  await expect(card(page, 'SC20260028')).toContainText('￥20.00(含运费￥8.00)')
  await card(page, 'SC20260028').getByText('继续支付').click()
  await expect(page.getByRole('dialog')).toContainText('¥20.00')
  await button(page, '立即支付').click()
  await answerHost(page, '支付成功')
  await expect(card(page, 'SC20260028')).toContainText('待发货')
  await card(page, 'SC20260029').getByText('继续支付').click()
  expect(await hostCalls(page, 'navigate')).toMatchObject([
    [{ link: expect.stringMatching(/wsctrade_pay\?order_no=SC\d+&kdt_id=/) }],
  ])
  // The cashier lies outside the page, so the payment is noted at the server directly, and the
  // list learns of it by asking again at the return.
  await page.request.post('/api/stand-in/paid', { data: { orderNumber: 'SC20260029' } })
  await comeBack(page)
  await expect(card(page, 'SC20260029')).toContainText('待发货')
})

test('an energy order of type 4 opens as a mall order, not as a coupon', async ({ page }) => {
  const data = [{ orderCode: 'SC20260012', orderStatus: 1, orderType: 4 }]
  await page.route('**/user/list*', route => route.fulfill({ json: { code: 0, data } }))
  await openList(page, 'normal')
  await page.getByText('SC20260012').click()
  await expect(page).toHaveURL('/order-detail/SC20260012')
})

test('rentals are paid and returned early, and a shop without a number says so', async ({ page }) => {
  await openList(page, 'rentCar')
  // The position is looked up anew at each use, so the list must keep its order while the states
  // change.
  const rental = (place: number) => page.locator('article').nth(place)
  await rental(0).getByText('去付款').click()
  await answerHost(page, '支付成功')
  await expect(rental(0)).toContainText('等待商家接单')
  expect(await hostCalls(page, 'pay')).toMatchObject([[{ method: 'ShouQianBa', orderNumber: 'ZC20260001' }]])
  await rental(3).getByText('提前还车').click()
  await button(page, '确认提前还车').click()
  await expect(rental(3)).toContainText('等待商家确认')
  await rental(4).getByText('电话商家').click()
  await expect(toast(page)).toHaveText('商家未提供联系方式！')
  // The missing number must end in the message alone, without a call to the host.
  expect(await hostCalls(page, 'navigate')).toEqual([])
})
