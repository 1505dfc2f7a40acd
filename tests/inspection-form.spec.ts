/*
 * Follows the order form of an inspection through its life: filled in, saved in localStorage,
 * opened again, sent and paid, while answers come late, changed or not at all. The form names one
 * missing thing at a time, so the helpers for date, vehicle and agreement are combined until just
 * the point of a test is open. Watchers and routes are set up before the step whose requests they
 * concern. Answers held back are released by hand, which fixes the order of events that would
 * otherwise be a race.
 */
import type { Page } from '@playwright/test'
import { button, toast } from './steps'
import { amend, holdAnswers, watchEvents, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
})

const form = '/hv-test/confirm-order?schemeKey=10003'
const store = (page: Page, name: string) => page.getByRole('radio', { name })

/**
 * Confirms the day that the picker offers by itself, so the tests don't depend on the date on
 * which they run.
 */
async function chooseDate(page: Page) {
  await button(page, '检测时间').click()
  await button(page, '确认').click()
}

async function openBrand(page: Page) {
  await button(page, '品牌机系').click()
  await button(page, '傲岭').click()
}

/**
 * Ends when the brand stands in the form again, so that the next step doesn't act on the list of
 * series.
 */
async function chooseSeries(page: Page, name = /^巡山/) {
  await openBrand(page)
  await button(page, name).click()
  await expect(button(page, '品牌机系')).toContainText('傲岭 ')
}

const agree = (page: Page) => page.getByText('我已阅读并同意').click()

/**
 * An init script runs before the page's own scripts at every load, so the value is back after each
 * goto and reload, even if the page has removed it.
 */
const leaveStored = (page: Page, key: string, value: object) =>
  page.addInitScript(([name, text]) => localStorage.setItem(name, text), [key, JSON.stringify(value)])

test('a rider orders at a store with a new telephone and pays', async ({ page }) => {
  const events = await watchEvents(page)
  const sent = watchRequests(page, '/hv/order')
  await page.goto('/hv-test/order-detail?schemeKey=10003')
  await button(page, '￥299 立即下单').click()
  await button(page, '确认支付').click()
  await expect(toast(page)).toHaveText('请选择检测时间！')
  await chooseDate(page)
  await chooseSeries(page)
  await store(page, '浦东店').click()
  await agree(page)

  const phone = page.getByLabel('联系电话')
  await expect(phone).toHaveValue('138****0001')
  // A masked number can't be corrected digit by digit: one key empties the whole field.
  await phone.press('Delete')
  await expect(phone).toHaveValue('')
  await phone.fill('13900001111')
  await button(page, '获取验证码').click()
  await expect(toast(page)).toHaveText('验证码获取成功')
  await expect(button(page, /^剩余\d+s$/)).toBeDisabled()
  await page.getByLabel('验证码').fill('0000')
  await button(page, '确认支付').click()
  await expect(toast(page)).toHaveText('验证码校验错误')
  await page.getByLabel('验证码').fill('1234')
  // The double click must not order twice; the list of requests below shows it.
  await button(page, '确认支付').dblclick()

  await expect(page.getByText(/剩余支付时间 \d+分/)).toBeVisible()
  // Lists are compared with their length, so this one entry also proves that neither the refused
  // tries nor the second click sent an order. The telephone goes out in full as typed, not masked.
  expect(sent).toMatchObject([
    { body: { orgId: 303, mobile: '13900001111', userPhoneId: 72, seriesId: 1010, type: null } },
  ])
  await page.getByRole('radio', { name: '支付宝支付' }).click()
  await button(page, '立即支付').dblclick()
  await answerHost(page, '支付成功')
  await expect(page.getByRole('heading', { name: '待验车' })).toBeVisible()
  // A single call again, in spite of the double click on the button to pay.
  expect(await hostCalls(page, 'payNew')).toEqual([[{ orderNumber: 'PAY-HV1101', channelCode: 2, wayCode: 11 }]])
  // The saved form goes once it has been ordered; otherwise it would be offered again as
  // unsubmitted.
  expect(await page.evaluate(() => localStorage.getItem('operationData'))).toBeNull()
  await expect.poll(() => events('S_00000000000211')).toEqual([{ order_num: 'HV1101' }])
  expect(events('A_40769004204')).toEqual([{ type: '全车深度检测', tag: '3万以下', tab: '到店检测' }])
})

test('a door order in another city needs a place there, and the next form starts empty', async ({ page }) => {
  const sent = watchRequests(page, '/hv/order')
  await page.goto('/hv-test/order-detail?schemeKey=10003')
  await button(page, '￥299 立即下单').click()
  await chooseDate(page)
  await chooseSeries(page)
  await agree(page)
  await page.getByRole('tab', { name: '上门检测' }).click()
  await expect(page.getByText('检测城市 上海市')).toBeVisible()

  // Takes the city first, then answers the host's question for a place. With 取消 a city is chosen
  // but no place, and the form refuses to go on; the second round supplies both.
  async function pickHangzhou(answer: string) {
    await button(page, '修改').click()
    await page.locator('.van-picker').getByText('杭州市').click()
    await page.locator('.van-picker__confirm').click()
    await answerHost(page, answer)
    await button(page, '提交费用计算').click()
  }
  await pickHangzhou('取消')
  await expect(toast(page)).toHaveText('请选择地址！')
  await pickHangzhou('徐汇滨江')
  await expect(toast(page)).toHaveText('费用计算完成！')
  await expect(page).toHaveURL(/order-item/)
  // The city code is that of the picked 杭州市, not of the located 上海市, and the latitude comes from
  // the place. An order at the door has type 1, where the order at a store above had null.
  expect(sent).toMatchObject([{ body: { cityCode: '330100', latitude: 31.1836, orgId: '', type: 1 } }])

  await page.goBack()
  await button(page, '￥299 立即下单').click()
  await expect(button(page, '品牌机系')).toHaveText('请选择')
})

test('an order at the door waits for the code of the city that was found', async ({ page }) => {
  const sent = watchRequests(page, '/hv/order')
  const cities = '**/center/city/label-group*'
  // The city's name is found without this list, but its code comes from it. So the form looks
  // complete while the order still lacks something.
  await page.route(cities, route => route.abort())
  await page.goto('/hv-test/order-detail?schemeKey=10003')
  await button(page, '￥299 立即下单').click()
  await page.getByRole('tab', { name: '上门检测' }).click()
  await expect(page.getByText('检测城市 上海市')).toBeVisible()
  await chooseDate(page)
  await chooseSeries(page)
  await agree(page)
  await button(page, '提交费用计算').click()
  await expect(toast(page)).toHaveText('网络连接失败，请稍后再试')
  await page.unroute(cities)
  // Pressing again asks for the list again and then sends the order. The single entry below shows
  // that the first try sent none.
  await button(page, '提交费用计算').click()
  await expect(page).toHaveURL(/order-item/)
  expect(sent).toMatchObject([{ body: { cityCode: '310100', type: 1 } }])
})

test('a series replaces a typed vehicle, and one of another price range changes the package', async ({ page }) => {
  const sent = watchRequests(page, '/hv/order')
  await page.goto(form)
  await openBrand(page)
  await page.getByText('未找到机系?').click()
  await button(page, '确认').click()
  await expect(toast(page)).toHaveText('请填写机系名！')
  await page.getByLabel('机系名').fill('老款125')
  await button(page, '确认').click()
  await expect(button(page, '品牌机系')).toHaveText('傲岭老款125')

  await chooseSeries(page, /^跃龙/)
  // Declining the change of package gives up the new series, and the vehicle typed before doesn't
  // come back either: the field is empty again.
  await button(page, '取消').click()
  await expect(button(page, '品牌机系')).toHaveText('请选择')
  await chooseSeries(page, /^跃龙/)
  await button(page, '确认修改').click()
  await chooseDate(page)
  await agree(page)
  await store(page, '嘉定店').click()
  await button(page, '确认支付').click()
  await expect(toast(page)).toHaveText('该门店暂未开放预约')
  // The address said 10003, and the confirmed change has made it 10004. The store refuses this
  // order, but what was sent can be checked all the same.
  expect(sent).toMatchObject([{ body: { schemeKey: 10004, seriesId: 1017, otherVeveName: '' } }])
})

test('a saved form keeps its store and telephone, and declining it removes it', async ({ page }) => {
  await page.goto(form)
  await chooseSeries(page)
  await store(page, '浦东店').click()

  // Leaves the form without sending it. Choosing a vehicle and a store was enough to have it
  // saved.
  await page.goto('/hv-test/my-order')
  await button(page, '提交订单').click()
  await expect(store(page, '浦东店')).toBeChecked()
  await expect(page.getByLabel('联系电话')).toHaveValue('138****0001')
  // The saved telephone is one of the known numbers, so no code is asked for.
  await expect(page.getByLabel('验证码')).toBeHidden()

  await page.goto(form)
  // Opened by its address, the form first asks whether to go on with the saved one. From the list
  // of orders, as above, it opens without that question.
  await button(page, '确认').click()
  await expect(button(page, '品牌机系')).toContainText('傲岭 巡山')
  await page.reload()
  await button(page, '取消').click()
  await page.goto('/hv-test/my-order')
  // Waits until the orders are there. On a page that is still empty the check after it would pass
  // without proving anything.
  await expect(page.getByText('订单号:HV1001')).toBeVisible()
  await expect(page.getByText('未提交订单')).toBeHidden()
})

test('a saved form is ordered at the price of today', async ({ page }) => {
  const atOldPrice = page.getByText('￥99', { exact: true })
  // Prices are counted in hundredths: 9900 is shown as ￥99. The form is saved with this price,
  // then the route is lifted and the server's own ￥299 applies.
  await amend(page, '**/scheme/10003', { listPrice: 9900 })
  await page.goto(form)
  await chooseSeries(page)
  await page.unroute('**/scheme/10003')

  await page.goto('/hv-test/my-order')
  await expect(atOldPrice).toBeVisible()
  await button(page, '提交订单').click()
  await expect(page.locator('.submit-bar')).toContainText('￥299')
  await page.goto(form)
  await button(page, '确认').click()
  await expect(page.locator('.submit-bar')).toContainText('￥299')
  await page.goto('/hv-test/my-order')
  await expect(page.getByText('未提交订单')).toBeVisible()
  // The saved form has taken over the new price as well, not just the page that was opened from
  // it.
  await expect(atOldPrice).toBeHidden()
})

test('elsewhere a saved form has the nearest store there, unless one was picked', async ({ page }) => {
  // Changes the position in the request, so the server answers as if the phone were elsewhere. The
  // newest matching route runs first, so a second call replaces the position of the first. The
  // pattern cuts off everything from location= to the end of the address.
  async function reopenAt(position: string) {
    await page.route('**/check-org/page*', (route, request) =>
      route.continue({ url: request.url().replace(/location=.*/, `location=${position}`) }),
    )
    await page.reload()
    await button(page, '确认').click()
  }
  await page.route('**/check-org/points', route => route.abort())
  await page.goto(form)
  await expect(store(page, '徐汇店')).toBeChecked()
  await chooseSeries(page)
  await reopenAt('30.2,120.2')
  // Nobody picked 徐汇店, it was just the nearest, so it gives way to the nearest at the new
  // position.
  await expect(store(page, '滨江店')).toBeChecked()
  await store(page, '嘉定店').click()
  await reopenAt('30.6,104')
  // Shows that the list of the third position has arrived. Only then does it mean something that
  // the picked 嘉定店 is still checked.
  await expect(store(page, '武侯店')).toBeVisible()
  await expect(store(page, '嘉定店')).toBeChecked()
})

test('without a connection only the empty states of the form tell of it', async ({ page }) => {
  await page.route(/check-org|auth\/mobile\/login/, route => route.abort())
  await page.goto(form)
  // Waits for the second of the messages, so both parts that lost their answer have told of it.
  // The count after it looks once, without waiting for a toast to fade.
  await page.getByText('网络连接失败，请稍后再试').nth(1).waitFor()
  expect(await toast(page).count()).toBe(0)
})

test('a day that passes while the form is open has to be chosen anew', async ({ page }) => {
  await page.goto(form)
  await chooseDate(page)
  // One day in milliseconds, so the day chosen just before now lies in the past.
  await page.clock.setFixedTime(Date.now() + 86_400_000)
  await button(page, '确认支付').click()
  await expect(toast(page)).toHaveText('请选择检测时间！')
  await chooseDate(page)
  await button(page, '确认支付').click()
  // The next missing thing is named, which shows that the newly chosen day was accepted.
  await expect(toast(page)).toHaveText('请选择品牌机系！')
})

test('a picked door place is saved; an ordered form is never shown again', async ({ page }) => {
  const saved = () => page.evaluate(() => localStorage.getItem('operationData') ?? '')
  await page.goto(form)
  await chooseSeries(page)
  await page.getByRole('tab', { name: '上门检测' }).click()
  await expect(page.getByText('检测城市 上海市')).toBeVisible()
  await button(page, '修改').click()
  await page.locator('.van-picker').getByText('杭州市').click()
  await page.locator('.van-picker__confirm').click()
  await answerHost(page, '徐汇滨江')
  await expect.poll(saved).toContain('徐汇滨江')
  // A copy of the form as saved, with the place at the door and no date. It is put back after the
  // order, as if another form had been begun by then.
  const nextForm = await saved()

  await page.goto('/hv-test/my-order')
  await button(page, '提交订单').click()
  await expect(page.getByText('徐汇滨江')).toBeVisible()
  await page.getByRole('tab', { name: '到店检测' }).click()
  await store(page, '浦东店').click()
  await chooseDate(page)
  await agree(page)
  await button(page, '确认支付').click()
  await expect(page.getByText('剩余支付时间')).toBeVisible()

  await page.evaluate(text => localStorage.setItem('operationData', text), nextForm)
  await page.goBack()
  await button(page, '提交订单').click()
  await expect(page.getByText('徐汇滨江')).toBeVisible()
  // The ordered form had a date and a store. An empty date proves that the form was read from
  // storage and not kept from the page before.
  await expect(button(page, '检测时间')).toHaveText('请选择')
})

test('a saved form that was ordered before its stores had loaded is not saved again', async ({ page }) => {
  const unsubmitted = page.getByText('未提交订单')
  await page.goto(form)
  await chooseSeries(page)
  await store(page, '浦东店').click()
  await page.goto('/hv-test/my-order')
  await expect(unsubmitted).toBeVisible()

  let release = () => {}
  // A promise runs its function at once, so release is the real one before any request can wait
  // for it.
  const released = new Promise<void>(resolve => (release = resolve))
  // The late list lacks 浦东店, the store of the saved form, which is therefore checked before any
  // list has come.
  const list = [{ orgId: 301, orgName: '嘉定店' }]
  await page.route('**/check-org/page*', route =>
    released.then(() => route.fulfill({ json: { code: 200, data: { list, total: 1 } } })),
  )
  await button(page, '提交订单').click()
  await expect(store(page, '浦东店')).toBeChecked()
  await chooseDate(page)
  await agree(page)
  await button(page, '确认支付').click()
  await expect(page.getByText('剩余支付时间')).toBeVisible()
  // The wait for the answer stands before the release in the list, so it is already listening when
  // the answer is let go.
  await Promise.all([page.waitForResponse('**/check-org/page*'), release()])
  await page.goBack()
  await expect(page.getByText('订单号:HV1001')).toBeVisible()
  // The late list came after the order had gone out. If the form still reacted to it, it would be
  // saved once more and turn up here.
  await expect(unsubmitted).toBeHidden()
})

test('what a package page or form lacks says why and loads again', async ({ page }) => {
  // A package key left over from earlier. The address names 10003, and the heading of that package
  // at the end shows that the address wins.
  await page.addInitScript(() => localStorage.setItem('schemeKey', '10001'))
  const answers = [{ status: 502 }, { status: 403, json: { msg: '套餐已停售' } }]
  // Each request takes the next answer, and after two the route is used up, so the third reaches
  // the server. The 502 brings no message and gets the general one; the 403 brings its own text,
  // which is shown.
  await page.route('**/scheme/info/*', route => route.fulfill(answers.shift()), { times: 2 })
  await page.route('**/check-org/page*', route => route.abort(), { times: 1 })
  await page.goto('/hv-test/order-detail?schemeKey=10003')
  await expect(page.getByText('网络连接失败，请稍后再试')).toBeVisible()
  await button(page, '重新加载').click()
  await expect(toast(page)).toHaveText('套餐已停售')
  await button(page, '立即下单').click()
  await expect(page.getByRole('heading', { name: '全车深度检测' })).toBeVisible()
  // Looked for inside the group of stores, as their list failed by itself and has its own button
  // to load again.
  await page.getByRole('radiogroup', { name: '检测门店' }).getByRole('button', { name: '重新加载' }).click()
  await expect(store(page, '浦东店')).toBeVisible()
})

test('a login over the form loads what it lacks, and keeps what was typed', async ({ page }) => {
  // Removes the stored login at every load, so the form opens for someone who isn't logged in yet.
  await page.addInitScript(() => localStorage.clear())
  await page.goto(form)
  const telephone = page.getByLabel('联系电话')
  await telephone.fill('13912345678')
  // The host tells of the login while the page stays open. Nothing is reloaded, so the typed
  // number has to survive the arrival of the known ones.
  await tellPage(page, 'getUserDataCallback', { uid: 1001, token: 'token-of-rider', mobile: '13800000001' })
  await expect(page.getByRole('heading', { name: '全车深度检测' })).toBeVisible()
  await expect(store(page, '浦东店')).toBeVisible()
  // Who has known numbers confirms a new one.
  await expect(button(page, '获取验证码')).toBeVisible()
  await expect(telephone).toHaveValue('13912345678')
})

test('a store from the map joins the list, also in the saved form; what is not offered is told', async ({ page }) => {
  await page.goto('/hv-test/confirm-order?schemeKey=10001')
  await page.getByText('查看地图').click()
  await answerHost(page, 'Havrel检测杭州滨江店')
  // The store from the map is put at the top of the list and is chosen at once.
  await expect(page.getByRole('radio').first()).toBeChecked()
  await expect(store(page, '滨江店')).toBeChecked()
  await page.locator('.store-line', { hasText: '嘉定店' }).getByText('距你').click()
  await expect(toast(page)).toHaveText('定位信息不存在！')
  await page.getByRole('tab', { name: '上门检测' }).click()
  await expect(toast(page)).toHaveText('上门检测仅支持主体结构检测和全车深度检测')

  // Waits until the network is quiet. By then the ordinary list of stores has answered and could
  // have pushed out the one from the map.
  await page.reload({ waitUntil: 'networkidle' })
  await button(page, '确认').click()
  await expect(store(page, '滨江店')).toBeChecked()
})

test('late answers replace neither a typed telephone nor the package of a newer series', async ({ page }) => {
  const releasePhones = await holdAnswers(page, '**/center/phone/list')
  const releaseChecks = await holdAnswers(page, '**/pre-price')
  await page.goto(form)
  await page.getByLabel('联系电话').fill('13900001111')
  await chooseSeries(page, /^跃龙/)
  // The check of 跃龙, which would ask to change the package, is still held back when 巡山 is chosen.
  // Its late answer belongs to a series no longer wanted and has to be ignored.
  await chooseSeries(page)
  releaseChecks()
  releasePhones()
  await expect(page.getByLabel('验证码')).toBeVisible()
  await expect(page.getByLabel('联系电话')).toHaveValue('13900001111')
  // Choosing the date gives a wrongly opened dialog time to appear; a check for something hidden
  // passes at once.
  await chooseDate(page)
  await expect(page.getByText('服务修改说明')).toBeHidden()

  // A successful answer without data doesn't confirm the code: the form treats it like a wrong
  // one.
  await page.route('**/check/captcha', route => route.fulfill({ json: { code: 200, data: null } }))
  await page.getByLabel('验证码').fill('1234')
  await button(page, '确认支付').click()
  await expect(toast(page)).toHaveText('验证码校验错误')
})

test('a typed telephone needs its code also when the known ones were lost', async ({ page }) => {
  // Without the known numbers the form can't tell whether the typed one is among them, so it has
  // to ask for the code.
  await page.route('**/center/phone/list', route => route.abort(), { times: 1 })
  await page.goto(form)
  await page.getByLabel('联系电话').fill('13900001111')
  await chooseDate(page)
  await button(page, '确认支付').click()
  await expect(toast(page)).toHaveText('请填写验证码信息')
  await expect(page.getByLabel('验证码')).toBeVisible()
})

test('an earlier order that answers late fills only what is empty', async ({ page }) => {
  const releaseOrder = await holdAnswers(page, '**/order/check/HV1002')
  const releasePackage = await holdAnswers(page, '**/scheme/*')
  await page.goto('/hv-test/confirm-order?orderListNo=HV1002')
  await page.getByLabel('联系电话').fill('13900001111')
  await chooseDate(page)
  await store(page, '嘉定店').click()
  // By now telephone, date and store are filled in and the vehicle is not. The order brings the
  // vehicle, and the other three must stay.
  releaseOrder()
  await expect(button(page, '品牌机系')).toContainText('巡山')
  await expect(button(page, '检测时间')).not.toHaveText('请选择')
  await expect(page.getByLabel('联系电话')).toHaveValue('13900001111')
  await expect(store(page, '嘉定店')).toBeChecked()
  const atDoor = page.getByRole('tab', { name: '上门检测' })
  // Whether a package is offered at the door is known only with the package, so the way stays
  // closed until that answer is released.
  await expect(atDoor).toBeDisabled()
  releasePackage()
  await atDoor.click()
  await expect(page.getByText('徐汇滨江')).toBeVisible()
})

test('a late earlier order replaces what was only located, also after a tap on a way', async ({ page }) => {
  // Returns the release of the order after a nearest store has been found and a way tapped, so the
  // order is sure to come last. A found place or store is no choice of the rider, and the order
  // may replace it.
  async function openAndTap(way: string, order: string) {
    const releaseOrder = await holdAnswers(page, `**/order/check/${order}`)
    await page.goto(`${form}&orderListNo=${order}`)
    await expect(page.getByRole('heading', { name: '全车深度检测' })).toBeVisible()
    await expect(store(page, '徐汇店')).toBeChecked()
    await page.getByRole('tab', { name: way }).click()
    return releaseOrder
  }
  const releaseDoorOrder = await openAndTap('上门检测', 'HV1002')
  await expect(page.getByText('检测城市 上海市')).toBeVisible()
  releaseDoorOrder()
  await expect(page.getByText('徐汇滨江')).toBeVisible()

  const releaseStoreOrder = await openAndTap('到店检测', 'HV1003')
  releaseStoreOrder()
  await expect(store(page, '浦东店')).toBeChecked()
})

test('an earlier order that was lost still brings its way and package when another vehicle is chosen', async ({
  page,
}) => {
  // Lost once only, so the order can be fetched again when a series is chosen. Way, place and
  // package then come from it, while the vehicle stays the one chosen here.
  await page.route('**/order/check/HV1002', route => route.abort(), { times: 1 })
  await page.goto('/hv-test/confirm-order?orderListNo=HV1002')
  await expect(store(page, '徐汇店')).toBeChecked()
  await chooseSeries(page)
  await expect(page.getByRole('tab', { name: '上门检测', selected: true })).toBeVisible()
  await expect(page.getByText('徐汇滨江')).toBeVisible()
  await expect(page.getByRole('heading', { name: '主体结构检测' })).toBeVisible()
  await expect(button(page, '品牌机系')).toHaveText('傲岭 巡山240')
})

test('a handed-over city brings its nearest store, also once saved; a vehicle typed for a closed form is dropped', async ({
  page,
}) => {
  // A typed vehicle that waits in storage although no form is open for it. The form must not take
  // it over when the reader comes back from the list of brands.
  await leaveStored(page, 'newAddBrand', { brand: '傲岭', carModelName: '老款125' })
  await page.goto('/hv-test')
  // Set once on an open page and not by an init script, so that the reload at the end doesn't put
  // it back. The store found through it has to come from the saved form then.
  await page.evaluate(() => localStorage.setItem('city', '{"cityCode":"330100","cityName":"杭州市"}'))
  await page.goto(form)
  await expect(store(page, '滨江店')).toBeChecked()
  await button(page, '品牌机系').click()
  await expect(button(page, '傲岭')).toBeVisible()
  await page.goBack()
  await expect(button(page, '品牌机系')).toHaveText('请选择')
  await chooseSeries(page)
  await page.reload()
  await button(page, '确认').click()
  await expect(store(page, '滨江店')).toBeChecked()
})
