/*
 * Walks through purchases, reports, sign-ups, certificates and patrols that lead from one area of
 * the site into another. In the app, openInApp loads an address and gives the view on top; the
 * helpers act on that view, while answerHost and stepBack work on the page around it. In a browser
 * the same helpers take the page itself. Later steps rest on what earlier ones left behind, such
 * as a paid order, a spent balance or a login, so their order matters.
 */
import type { FrameLocator, Locator, Page } from '@playwright/test'
import { models } from '../sandbox/data/vehicles.ts'
import { answerHost, expect, logIn, test } from './world'

// Walks across the areas' borders. In the app they take place in the stand-in phone, where new views open.

test.describe.configure({ timeout: 180_000 })

/**
 * All three kinds offer the getBy methods, so one helper serves a page, a frame in the phone or a
 * dialog inside it.
 */
type View = Page | FrameLocator | Locator

/**
 * For plain strings exact keeps 确认 from also finding 确认收货 or 确认支付; for patterns it has no effect.
 * Of several matches the first is taken, since Playwright refuses to act on more than one.
 */
const button = (view: View, name: string | RegExp) => view.getByRole('button', { name, exact: true }).first()
const tap = (view: View, name: string | RegExp) => button(view, name).tap()
const sees = (view: View, text: string | RegExp) => expect(view.getByText(text).first()).toBeVisible()
const card = (view: View, text: string | RegExp) => view.getByRole('article').filter({ hasText: text }).first()
/**
 * Each open view can bring its own back button, so the last one on the outer page is taken for the
 * view on top.
 */
const stepBack = (page: Page) => page.getByTitle('返回').last().tap()

/** Opens a page as the app does from a screen of its own, and gives the view that is on top at any time. */
async function openInApp(page: Page, address: string, app: 'android' | 'ios' = 'android') {
  // An address that has a query gets as added with &, as in
  // order-detail?schemeKey=10003&as=android; one without gets it with ?, as in 1701?as=ios.
  await page.goto(`${address}${address.includes('?') ? '&' : '?'}as=${app}`)
  // A locator is looked up again at each use, so last() follows views as they open and close. That
  // is why callers can keep using the same app after another openInApp.
  return page.locator('.view iframe').last().contentFrame()
}

/**
 * The tap comes in as a function, so it starts only after the wait for the file chooser has begun.
 * A promise made by the caller would already be running.
 */
async function upload(page: Page, tapTile: () => Promise<void>) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tapTile()])
  await chooser.setFiles('build/loading.png')
}

test('goods of the energy shop are sent to a new address, paid and listed; a parcel is received', async ({ page }) => {
  await logIn(page)
  const app = await openInApp(page, '/energy/energy-shoping/1701', 'ios')
  await expect(app.getByText('我的能量')).toContainText('2680')
  await card(app, '透气防摔骑行手套').tap()
  await tap(app, '增加')
  await tap(app, '立即抢购')
  await app.getByText('林骑').tap()
  await answerHost(page, '新增地址')
  await sees(app, '周行')
  await tap(app, '确认')
  await expect(app.getByRole('dialog', { name: '支付订单' })).toContainText('400能量+¥145.80')
  await tap(app, '立即支付')
  await answerHost(page, '支付成功')
  await expect(app.getByRole('heading', { name: '待发货' })).toBeVisible()
  await sees(app, '浙江省杭州市湖滨路18号')

  await stepBack(page)
  await expect(button(app, '立即抢购')).toBeVisible()
  await stepBack(page)
  // The order cost 400 of the 2680, so 2280 has to show, which proves that the balance is fresh
  // after the way back.
  await expect(app.getByText('我的能量')).toContainText('2280')
  await tap(app, '我的订单')
  await expect(app.getByRole('article').first()).toContainText(/SC20260101.*待发货.*骑行手套/)
  await card(app, 'SC20260007').getByText('全合成机油').tap()
  await tap(app, '确认收货')
  await tap(app, '确认')
  await expect(app.getByRole('heading', { level: 1 })).toHaveText('确认收货')
  await stepBack(page)
  // The state changed on the order's own page, and the list beneath has to show it on return.
  await expect(card(app, 'SC20260007')).toContainText('确认收货')
})

test('a used listing is reported, an inspection ordered and paid, and an escrow order paid', async ({ page }) => {
  await logIn(page)
  // The app's own listing screen leads to the report centre and to the inspection.
  const app = await openInApp(page, '/dealer-sale-used-car/8001')
  await app.getByRole('link').first().tap()
  await sees(app, '相关推荐')
  await expect(page).toHaveURL(/used-car-detail/)
  // The number is read from the address only after toHaveURL has waited for it. Without a match
  // listing would be undefined, and the report below would open for no real listing.
  const listing = /used-car-detail\/(\d+)/.exec(page.url())?.[1]

  await openInApp(page, `/used-car-report/${listing}`)
  await tap(app, /违法违规/)
  await app.getByRole('radio', { name: '水车' }).tap()
  await app.getByLabel('举报问题').fill('没有手续')
  await upload(page, () => tap(app, '添加图片'))
  await expect(app.getByAltText('图片1')).toBeVisible()
  const [report] = await Promise.all([page.waitForRequest('**/action-20061'), tap(app, '提 交')])
  // The id from the address is text, so the posted one is turned into text too and may be a number
  // or a string.
  expect(String(report.postDataJSON().relatedid)).toBe(listing)
  // This looks at the outer page and not at app, because the view itself is closed after the
  // report.
  await sees(page, '页面已关闭')

  await openInApp(page, '/hv-test/order-detail?schemeKey=10003')
  await tap(app, '￥299 立即下单')
  await answerHost(page, '允许')
  await tap(app, '检测时间')
  await tap(app, '确认')
  await tap(app, '品牌机系')
  await tap(app, '傲岭')
  await tap(app, /^巡山/)
  await app.getByRole('radio', { name: '浦东店' }).tap()
  await app.getByText('我已阅读并同意').tap()
  await tap(app, '确认支付')
  await tap(app, '立即支付')
  await answerHost(page, '支付成功')
  await expect(app.getByRole('heading', { name: '待验车' })).toBeVisible()

  await openInApp(page, '/my-order-list?type=usedCar')
  await tap(app, '去付款')
  await answerHost(page, '支付成功')
  await answerHost(page, '订单有变化')
  await expect(app.getByRole('article').first()).toContainText('等待卖家同意')
})

test('a guest signs up for a campaign, with the privacy page and the login in between', async ({ page }) => {
  const app = await openInApp(page, '/zt/2022/4/1/subject-template-new?activityId=2971')
  await app.getByPlaceholder('请输入你的姓名').fill('林晓')
  await app.getByPlaceholder('请留下手机号码').fill('13811112222')
  await app.getByText('《用户隐私保护协议》').tap()
  await expect(page.locator('.view h1').last()).toHaveText('隐私政策')
  await stepBack(page)
  await expect(page.locator('.view h1').last()).toHaveText('新车首试日')
  await app.getByPlaceholder('请输入验证码').fill('123456')
  await tap(app, '立即报名')
  await answerHost(page, '登录')
  // The second tap has to wait for the token, or it would again be the tap of a guest and lead to
  // the login.
  await page.waitForFunction(() => localStorage.token)
  await tap(app, '立即报名')
  await tap(app, '报名成功')
  // Two views mean that the form still lies under the one opened by 报名成功, so one step back reaches
  // it.
  await expect(page.locator('.view')).toHaveCount(2)
  await stepBack(page)
  await sees(app, '报名成功，请留意门店来电')

  await openInApp(page, '/zt/2021/5/7/big-clientele?activityId=2982')
  await answerHost(page, '允许')
  await expect(button(app, '城市')).toContainText('上海市')
  await tap(app, '报名抽好礼')
  // The button is found by its accessible name, 开始抽奖, while its text holds just the number of
  // draws left.
  await expect(button(app, '开始抽奖')).toHaveText('(剩余3次)')
  await tap(app, '开始抽奖')
  await sees(app.getByRole('dialog'), '骑行手套')
})

test('in a browser a campaign form outlasts the privacy page and leads to the draw', async ({ page }) => {
  await page.addInitScript(() => sessionStorage.setItem('stand-in-location', 'allowed'))
  await page.goto('/zt/2021/5/7/big-clientele?activityId=2982')
  await page.getByPlaceholder('请输入姓名').fill('林晓')
  await page.getByPlaceholder('请输入手机号码').fill('13811112222')
  await page.getByText('《用户隐私保护协议》').tap()
  await expect(page).toHaveTitle('隐私政策')
  await page.goBack()
  await expect(button(page, '城市')).toContainText('上海市')
  // Only the code is typed after the way back. Name and phone number are not filled in again, so
  // the sign-up rests on what the form kept.
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await tap(page, '报名抽好礼')
  await tap(page, '开始抽奖')
  await sees(page.getByRole('dialog'), '骑行手套')
})

test('in a browser a vehicle from the library is certified, and the photo survives the way there', async ({ page }) => {
  await logIn(page)
  await page.goto('/approve-owner')
  await upload(page, () => tap(page, '上传照片'))
  await sees(page, '点击重新上传')
  const row = page.locator('.form-row button')
  let name = ''
  // The second round picks another model over the first, so the row has to replace its choice.
  // After the loop name holds the second model, which the last line looks for.
  for (const place of [0, 1]) {
    await row.tap()
    const model = page.locator('.models .name').nth(place)
    name = await model.innerText()
    await model.tap()
    await expect(row).toHaveText(name)
  }
  await upload(page, () => page.getByRole('button', { name: '上传照片' }).last().tap())
  // The second of these is the photo uploaded before the models were visited twice; a form that
  // started anew would show one.
  await expect(page.getByText('点击重新上传')).toHaveCount(2)
  const [sent] = await Promise.all([page.waitForRequest(/submitOwnerCertification/), tap(page, '提交')])
  expect(sent.postDataJSON()).toMatchObject({ goodId: expect.stringMatching(/^\d+$/) })
  await expect(card(page, name)).toContainText('认证中')
})

test('a rider certifies a vehicle, applies as a patrol officer and reports a listing on a patrol', async ({ page }) => {
  await logIn(page)
  // Installed before any page is opened, so that the countdown of the patrol rules further down
  // runs on this clock.
  await page.clock.install()
  const { goodName } = models[2]
  const app = await openInApp(page, '/certification/certification-list')
  await app.getByRole('link', { name: /机器人认证/ }).tap()
  await tap(app, '+ 添加认证机器人')
  await app.getByText('选择需要认证的机型').tap()
  await answerHost(page, goodName)
  for (const place of [0, 1]) {
    // nth(place) works because a filled tile keeps the name 上传照片 and still counts. In round two
    // index 1 is the second tile, although the first one has its photo.
    await upload(page, () => app.getByRole('button', { name: '上传照片' }).nth(place).tap())
    await expect(app.getByText('点击重新上传')).toHaveCount(place + 1)
  }
  await tap(app, '提交')
  await expect(card(app, new RegExp(`${goodName}.*认证中`))).toBeVisible()

  await openInApp(page, '/patrol-authentication')
  await app.getByLabel('真实姓名').fill('张山')
  await app.getByLabel('微信账号').fill('zhangshan')
  await app.locator('textarea').fill('喜欢骑行')
  await tap(app, '提交申请')
  await sees(page, 'App原生页面')

  await openInApp(page, '/inspector/mission-center')
  await sees(app, '47/50')
  await app.getByRole('button', { name: '去巡查' }).nth(1).tap()
  await sees(app, /开始巡查\(\d+\)/)
  await page.clock.fastForward(11_000)
  // The function runs in the window of the element's own frame, so scrollTo moves the rules in the
  // view and not the page around it. The distance is larger than needed and stops at the end.
  await app.getByText('切勿透露个人信息').evaluate(() => scrollTo(0, 99_999))
  await tap(app, '我已知晓，开始巡查')
  await app.getByRole('radio', { name: '卖家无车或车子已经卖掉了' }).tap()
  await app.locator('textarea').fill('车已经卖了')
  await upload(page, () => tap(app, '添加图片'))
  await expect(button(app, '删除图片1')).toBeVisible()
  await tap(app, '提交巡查结果')
  // A first patrol began at the rules, and ends there.
  await expect(button(app, '我已知晓，开始巡查')).toBeVisible()
  await tap(app, '返回')
  await app.getByRole('tab', { name: '专属巡查任务' }).tap()
  await tap(app, /待核验/)
  await expect(app.getByRole('dialog')).toContainText(/发现问题.*虚假车源举报.*车已经卖了.*待核验/)
})
