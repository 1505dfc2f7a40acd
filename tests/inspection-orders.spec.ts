/*
 * Walks through the pages of inspection orders in a browser: consent and list, cancelling, paying,
 * rating, ordering again, urging. The shared setup gives a test the android surroundings and a
 * login, after which it opens an address directly and picks its starting state by order number.
 * What the page asks of its host is read with hostCalls and answered with answerHost or tellPage,
 * while routes bend the service's answers where the ready orders don't suffice. Routes and
 * watchers must stand before the step that sends the request, since they don't catch earlier ones.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, scrollUntil, toast, told } from './steps'
import { amend, holdAnswers, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
})

/**
 * Matches by contained text, so it also finds a card by other words, as the draft order's card is
 * found below. Give full numbers: "HV100" would fit HV1001 and HV1002 alike, and an action on
 * several matches throws.
 */
const card = (page: Page, number: string) => page.locator('article', { hasText: number })
const openOrder = (page: Page, number: string) => page.goto(`/hv-test/order-item?orderListNo=${number}`)

test('the list opens after consent, pages to its end and shows a report', async ({ page }) => {
  await page.goto('/hv-test/order-detail?schemeKey=10001')
  await button(page, '我的订单').click()
  await button(page, '同意').click()
  await expect(card(page, 'HV1001')).toContainText('￥**')
  await scrollUntil(page, card(page, 'HV1065'))
  // HV1005 is used after the scroll to HV1065, so cards loaded early must still be there once
  // later pages have come.
  await card(page, 'HV1005').getByText('查看报告').click()
  await expect(page.frameLocator('iframe').getByText('R1005')).toBeVisible()
})

test('a paid order is cancelled with a reason, and the cancellation revoked', async ({ page }) => {
  await openOrder(page, 'HV1003')
  await button(page, '取消订单').click()
  await expect(page.getByRole('link', { name: '《补充协议》' })).toBeVisible()
  await button(page, '确认取消').click()
  await expect(toast(page)).toHaveText('请填写取消原因！')
  await page.getByText('计划取消').click()
  const cancels = watchRequests(page, 'check/cancel')
  // The answer is held so that the second click of the double click falls while the first request
  // is still open.
  const release = await holdAnswers(page, '**/check/cancel')
  await button(page, '确认取消').dblclick()
  release()
  await card(page, 'HV1003').getByText('撤销退款').click()
  await button(page, '恢复订单').click()
  await expect(page.getByRole('heading', { name: '待验车' })).toBeVisible()
  await page.goBack()
  await expect(card(page, 'HV1003')).toContainText('待验车')
  // toMatchObject also compares the length of an array, so a second cancel request from the double
  // click would fail here.
  expect(cancels).toMatchObject([{ body: { cancelDesc: '计划取消', token: 'token-of-partner' } }])
})

test('a look at the agreement keeps the reason of a cancellation', async ({ page }) => {
  // A locator looks for its element only when used, so it can be made before the page is open and
  // still serves after the return.
  const reason = page.getByPlaceholder('请说明取消原因')
  await openOrder(page, 'HV1003')
  await button(page, '取消订单').click()
  await reason.fill('车已经卖掉了')
  await page.getByRole('link', { name: '《补充协议》' }).click()
  await expect(page.locator('iframe')).toBeVisible()
  await page.goBack()
  // The form has to be opened again after the return, so the reason must have been kept somewhere
  // that outlives the form.
  await button(page, '取消订单').click()
  await expect(reason).toHaveValue('车已经卖掉了')
})

test('a fee that has come meanwhile shows at a return to the order, and to the list', async ({ page }) => {
  // The price counts in hundredths: 19900 is shown as ￥199 on the card.
  const withFee = { userOrderState: 21, orderPrice: 19900 }
  await openOrder(page, 'HV1001')
  await expect(page.getByText('费用计算中', { exact: true })).toBeVisible()
  // Amended only after the first view has shown the fee as pending, so the pay button can appear
  // only if the return asks for the order again.
  await amend(page, '**/order/check/HV1001', withFee)
  await comeBack(page)
  await expect(button(page, '去支付')).toBeVisible()

  await page.goto('/hv-test/my-order')
  await expect(card(page, 'HV1001')).toContainText('￥**')
  // Only the first entry of the list is changed, with withFee spread last so that its values win.
  // The check below therefore relies on HV1001 standing first.
  await amend<{ list: object[] }>(page, '**/order/check/page?*', ({ list: [first, ...others], ...answer }) => ({
    ...answer,
    list: [{ ...first, ...withFee }, ...others],
  }))
  await comeBack(page)
  await expect(card(page, 'HV1001')).toContainText('￥199')
})

test('payment follows the agreement, and a cancelled payment leads back to the unpaid order', async ({ page }) => {
  await openOrder(page, 'HV1002')
  await button(page, '去支付').click()
  // While the seconds run, the button carries them in its name and is disabled. The click on the
  // next line waits until the name has changed to the agreeing one.
  await expect(button(page, /我已阅读（\ds）/)).toBeDisabled()
  await button(page, '同意并继续').click()
  await button(page, '立即支付').click()
  await answerHost(page, '取消支付')
  await expect(page.getByRole('heading', { name: '待支付' })).toBeVisible()
  // toBeHidden also passes for an element that doesn't exist yet, so the heading is awaited first
  // to be sure that the order page has arrived.
  await expect(page.getByText('支付成功！')).toBeHidden()
})

test('a paid order counts as paid before the service knows, also when the answer comes late', async ({ page }) => {
  const events = watchRequests(page, 'trackEvent')
  const state = page.getByRole('heading', { level: 1 })
  await openOrder(page, 'HV1002')
  await button(page, '去支付').click()
  await button(page, '同意并继续').click()
  await button(page, '立即支付').click()
  // The page is left only once the host has been asked to pay; otherwise the callback below would
  // answer a payment that had not begun.
  await expect.poll(() => hostCalls(page, 'payNew')).toHaveLength(1)
  await page.goBack()
  await expect(state).toHaveText('待支付')
  // The host's answer arrives when the payment page has already been left, and the order page must
  // still take it in: code 0 turns the heading from 待支付 to 待验车.
  await tellPage(page, 'payNewCallback', { code: 0 })
  await expect(state).toHaveText('待验车')
  await expect(button(page, '去支付')).toBeHidden()
  await expect.poll(() => JSON.stringify(events)).toContain('S_00000000000211')
  await page.goto('/hv-test/my-order')
  await expect(card(page, 'HV1002')).toContainText('待验车')
  await page.goto('/hv-test/pay-order?orderNo=HV1002')
  await expect(page).toHaveURL(/my-order/)
})

test('a payment asks for lost pay ways first, and a tap before its answer starts no second one', async ({ page }) => {
  // Only the first request for pay ways fails. The codes 1 and 11 expected at the end can thus
  // come only from a second request.
  await page.route('**/payWays*', route => route.abort(), { times: 1 })
  await page.goto('/hv-test/pay-order?orderNo=HV1002')
  await button(page, '立即支付').click()
  // The host returns without telling the page, so the payment still counts as running and the next
  // tap gets a toast instead of a second call.
  await answerHost(page, '返回，页面不得知')
  await button(page, '立即支付').click()
  await expect(toast(page)).toHaveText('支付处理中，请稍等')
  await tellPage(page, 'payNewCallback', { code: 0 })
  await expect(page.getByRole('heading', { name: '待验车' })).toBeVisible()
  // The outer array holds the calls, the inner one the arguments of a call; one entry means that
  // payNew was called once.
  expect(await hostCalls(page, 'payNew')).toMatchObject([[{ channelCode: 1, wayCode: 11 }]])
})

test('an expired order is refused payment, and a paid one leads to the list', async ({ page }) => {
  await page.goto('/hv-test/pay-order?orderNo=HV1008')
  await expect(page.getByText('支付超时')).toBeVisible()
  await button(page, '立即支付').click()
  await expect(toast(page)).toHaveText('订单已超时，请重新下单')
  await page.goto('/hv-test/pay-order?orderNo=HV1003')
  await expect(page).toHaveURL(/my-order/)
})

test('a rating needs all four scores', async ({ page }) => {
  await openOrder(page, 'HV1005')
  await button(page, '服务评价').click()
  const lines = ['总体', '检测项目', '检测师服务', '检测报告']
  // Confirming names the first line still without a score, then that line gets one. Picking the
  // radio at the loop's index gives four different scores, 1 to 4, so swapped fields would show in
  // the request.
  for (const [index, line] of lines.entries()) {
    await button(page, '确认评价').click()
    await expect(toast(page)).toHaveText(`请对${line}进行评价！`)
    await page.getByRole('radiogroup', { name: line }).getByRole('radio').nth(index).click()
  }
  const rating = page.waitForRequest('**/appraise')
  await button(page, '确认评价').click()
  expect((await rating).postDataJSON()).toEqual({ checkOrderNo: 'HV1005', sum: 1, xm: 2, jcs: 3, bg: 4, comment: '' })
  await expect(toast(page)).toHaveText('评价成功！')
})

test('ordering again fills the form but for the date', async ({ page }) => {
  await openOrder(page, 'HV1006')
  await button(page, '再次下单').click()
  await expect(page.getByRole('radio', { name: '浦东店' })).toBeChecked()
  await expect(page.locator('main', { hasText: '确认订单' })).toContainText('主体结构检测')
  await expect(button(page, '品牌机系')).toContainText('巡山')
  await expect(button(page, '检测时间')).toHaveText('请选择')
})

test('ordering again needs a number that the service knows, and is kept with its package', async ({ page }) => {
  // The order's own number comes without an id, so the form has to show 138****0001 instead of
  // 13900001111.
  await amend(page, '**/order/check/HV1006', { userPhoneId: '', userPhone: '13900001111' })
  // Holding the package lets the phone number be filled in first; the draft must still be stored
  // with the package that arrives later.
  const releasePackage = await holdAnswers(page, '**/scheme/*')
  await page.goto('/hv-test/confirm-order?orderListNo=HV1006')
  await expect(page.getByLabel('联系电话')).toHaveValue('138****0001')
  releasePackage()
  await expect(page.getByRole('heading', { name: '主体结构检测' })).toBeVisible()
  await page.goto('/hv-test/my-order')
  await expect(card(page, '未提交订单')).toContainText('主体结构检测')
})

test('outside the app an ended login shows where it is missed, and a tap there leads to the next one', async ({
  page,
}) => {
  await surround(page, 'browser')
  await openOrder(page, 'HV1001')
  // The order must have loaded before the token is marked as ended, so that the tap is what meets
  // the ended login.
  await button(page, '一键加急').waitFor()
  await page.evaluate(() => localStorage.setItem('endedToken', localStorage.token))
  await button(page, '一键加急').click()
  await expect(page).toHaveURL('/login')
  await page.evaluate(() => localStorage.removeItem('endedToken'))

  await openOrder(page, 'HV1003')
  await button(page, '取消订单').click()
  await page.getByText('计划取消').click()
  // The refusal comes with HTTP status 200 and the code 401 in the body. It stays in force for the
  // rest of the test, so the list and the package page meet it too.
  await page.route('**/api/**', route => route.fulfill({ json: { code: 401, msg: '请重新登录' } }))
  await button(page, '确认取消').click()
  await told(page, '请重新登录')
  // The first tap shows the message and stays on the order; the second one leads to the login.
  await button(page, '确认取消').click()
  await expect(page).toHaveURL('/login')

  await page.goto('/hv-test/my-order')
  await page.locator('.empty-state', { hasText: '用户未登录' }).click()
  await expect(page).toHaveURL('/login')
  await page.goto('/hv-test/order-detail?schemeKey=10003')
  await button(page, '重新加载').click()
  await expect(page).toHaveURL('/login')
})

test('a lost urge can be sent again, one that was answered counts, also with a refusal', async ({ page }) => {
  await page.route('**/urgent/*', route => route.fulfill({ json: { code: 500, msg: '请稍后再催' } }))
  // Routes registered later are tried first. The first urge is therefore aborted, and once this
  // route is used up the second gets the refusal with code 500.
  await page.route('**/urgent/*', route => route.abort(), { times: 1 })
  await openOrder(page, 'HV1001')
  await button(page, '一键加急').click()
  await told(page, '网络连接失败，请稍后再试')
  await button(page, '一键加急').click()
  await told(page, '请稍后再催')
  await expect(button(page, '一键加急')).toBeDisabled()
})

test('payment needs no pay way, and the way to a store no coordinates', async ({ page }) => {
  await page.route('**/payWays*', route => route.abort())
  await page.goto('/hv-test/pay-order?orderNo=HV1002')
  await button(page, '立即支付').click()
  // Without any pay way the payment still goes to the host, with empty strings for both codes.
  await expect
    .poll(() => hostCalls(page, 'payNew'))
    .toEqual([[{ orderNumber: 'PAY-HV1002', channelCode: '', wayCode: '' }]])

  const checkOrg = { orgName: '嘉定店', orgAddr: '墨玉南路888号' }
  // The order is answered with a store that has no coordinates; the host must then get empty
  // strings beside its name and address.
  await page.route('**/check/HV1003', route =>
    route.fulfill({ json: { code: 200, data: { serviceWay: 1, checkOrg } } }),
  )
  await openOrder(page, 'HV1003')
  await page.getByText('墨玉南路888号').click()
  expect(await hostCalls(page, 'hvPositionNavigation')).toEqual([[{ ...checkOrg, latitude: '', longitude: '' }]])
})
