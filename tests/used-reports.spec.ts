/*
 * Walks through the reporting of a vehicle, from the choice of a category to the request that
 * files the report. The helpers tap, tick and upload, and submit returns the body that was sent,
 * so a test can compare what was entered with what goes out. Plain browsers use the file chooser,
 * while the iOS app supplies pictures from its album. Several tests first try an incomplete or
 * refused step and then complete it on the same page.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

/**
 * Read once when the module loads, relative to the working directory; without the picture no test
 * here can start.
 */
const photo = { name: 'image.png', mimeType: 'image/png', buffer: readFileSync('build/loading.png') }

const tap = (page: Page, name: string) => page.getByRole('button', { name }).first().tap()
const tick = (page: Page, name: string) => page.getByRole('radio', { name }).tap()

async function upload(page: Page, button: string) {
  const chooser = page.waitForEvent('filechooser')
  await tap(page, button)
  // Uploads are told from other traffic by not being a GET and not having track in the address;
  // otherwise a tracking request could end the wait early. The listener is set before the files
  // are handed over.
  const stored = page.waitForResponse(
    response => response.request().method() !== 'GET' && !/track/i.test(response.url()),
  )
  await (await chooser).setFiles(photo)
  await stored
  await expect(page.locator('.toast--loading')).toBeHidden()
}

async function submit(page: Page) {
  // Resolves when the request is sent, not when it is answered, so the caller still has to wait
  // for the outcome. The detail travels as a JSON string inside the JSON body and is parsed a
  // second time.
  const sent = page.waitForRequest('**/action-20061')
  await tap(page, '提 交')
  const body = (await sent).postDataJSON()
  return { ...body, detail: JSON.parse(body.reportDetailDTO) }
}

test('the centre sends a browser without a login to the login page, once by itself and again at a tap', async ({
  page,
}) => {
  await page.goto('/used-car-report/5001')
  await expect(page).toHaveURL(/\/login/)
  // Back on the centre, the automatic redirect must not fire again, or the entry could never be
  // tapped.
  await page.goBack()
  await page.getByText('虚假车源举报').tap()
  await expect(page).toHaveURL(/\/login/)
})

test('a browser on iOS adds evidence with the file chooser', async ({ page }) => {
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'userAgent', { value: 'iPhone like Mac OS X Safari' }),
  )
  await logIn(page)
  await page.goto('/used-car-report-detail?type=3&usedCarId=5001')
  await tick(page, '水车')
  await upload(page, '添加图片')
  await expect(page.getByAltText('图片1')).toBeVisible()
})

test('a private trade is reported from the iOS app, with pictures of its album in both groups', async ({ page }) => {
  await surround(page, 'ios')
  await logIn(page)
  await page.goto('/used-car-report-detail?type=1&usedCarId=5001')
  await tap(page, '私下交易纠纷')
  await tick(page, '其他')
  await page.getByLabel('平台名称').fill('当面现金')
  // Typed key by key so that the field filters each character: the signs around 300.5 are dropped.
  await page.getByLabel('损失金额').pressSequentially('约300.5元')
  await expect(page.getByLabel('损失金额')).toHaveValue('300.5')
  // Ten characters five times make 50, exactly the minimum that the form demands.
  await page.getByLabel('事件过程').fill('付了定金没有见到车。'.repeat(5))
  for (const group of await page.getByRole('group', { name: '截图' }).all()) {
    await group.getByLabel('添加图片').tap()
    await answerHost(page, '选择 3 张')
    await expect(group.getByAltText(/^图片/)).toHaveCount(3)
  }
  await tap(page, '下一步')

  const { detail } = await submit(page)
  expect(detail).toMatchObject({ transPlatform: '5', transPlatformDesc: '当面现金', moneyAmount: '300.5' })
  // Three pictures in each of two groups give six different addresses. A group that lost its
  // pictures or shared them with the other would make the set smaller.
  expect(new Set(`${detail.reportImgs},${detail.relatedImgs}`.split(',')).size).toBe(6)
})

test.describe('in the app', () => {
  test.beforeEach(async ({ page }) => {
    await surround(page, 'android')
    await logIn(page)
  })

  test('a dispute is filed about the confirmed order, not one ticked and cancelled', async ({ page }) => {
    await page.goto('/used-car-report/5001?checkId=71')
    await tap(page, '诈骗及交易纠纷举报')
    await tap(page, '平台订单纠纷')
    expect((await hostCalls(page, 'setHeadState')).pop()).toEqual((await hostCalls(page, 'setHeadState'))[0])
    // The first order is confirmed, the second ticked but cancelled, so the report must name
    // ES20260002.
    for (const [order, button] of [
      ['ES20260002', '确定'],
      ['ES20260003', '取消'],
    ]) {
      await tap(page, '选择订单')
      await tick(page, order)
      await page.getByRole('dialog').getByRole('button', { name: button }).tap()
    }
    await tick(page, '已收到/已退货')
    await tick(page, '损失金额与订单不同')
    await page.getByLabel('损失金额').fill('7')
    // Going back to the loss of the order amount must discard the 7 typed before; the amount sent
    // is the order's own, above 100.
    await tick(page, '仅订单金额损失')
    await upload(page, '添加图片')
    await tap(page, '下一步')
    await expect(page.getByText('不少于50个字')).toBeVisible()
    await page.getByLabel('事件过程').fill('车况与描述不符。'.repeat(7))
    await tap(page, '下一步')

    const report = await submit(page)
    expect(report).toMatchObject({ relatedid: 5013, autherid: '1001', checkId: '71', content: '{}' })
    expect(report.detail).toMatchObject({
      reportType: '1',
      notCompliant: '10',
      relatedItem: 'ES20260002',
      relatedImgs: '',
    })
    expect(report.detail.moneyAmount).toBeGreaterThan(100)
    await expect(page.getByText(`${report.detail.moneyAmount}元`)).toBeVisible()
  })

  test('identity theft takes a second step with an identity card and a legal statement', async ({ page }) => {
    await page.goto('/used-car-report-detail?type=2&usedCarId=5001')
    await tick(page, '盗用他人信息')
    await tap(page, '下一步')
    await expect(page.getByText('请选择是否为本人')).toBeVisible()
    // Exact, because 是本人 is also contained in the opposite answer, 不是本人.
    await page.getByRole('radio', { name: '是本人', exact: true }).tap()
    await tap(page, '下一步')
    await page.getByLabel('姓名').fill('林骑')
    await upload(page, '上传身份证人像面')
    await upload(page, '上传身份证国徽面')
    await page.getByLabel('联系方式').fill('13800000001')
    await page.getByLabel('举报问题').fill('用了我的照片')
    // This tap opens a notice first. The file chooser comes with the notice's own button, which is
    // why upload gets that name.
    await tap(page, '添加图片')
    await upload(page, '我已了解，现在上传')
    await tap(page, '提 交')
    await expect(page.getByText('请阅读并勾选法律声明')).toBeVisible()
    await page.getByRole('checkbox').check()

    const { detail } = await submit(page)
    expect(detail).toMatchObject({ reportType: 2, notCompliant: '204', isSelf: '1', tortUserName: '林骑' })
    // The empty string is put into the set on purpose: a size of 4 proves that the three pictures
    // are all present and all different.
    expect(new Set(['', detail.identityBefore, detail.identityBack, detail.reportImgs]).size).toBe(4)
  })

  test('a refused report is told; a filed one is sent once, tells the patrol and closes the view', async ({ page }) => {
    let sent = 0
    // The counter is 0 for the first report, which is refused, and later ones go on to the server.
    // It counts both kinds, so one refusal and one filed report make 2.
    await page.route('**/action-20061', route => (sent++ ? route.continue() : route.fulfill({ json: { code: 1 } })))
    await page.goto('/used-car-inspection-report?type=2&usedCarId=5001&checkId=71&snapshotPic=/static/img/shot.png')
    await tick(page, '水车')
    await page.getByLabel('举报问题').fill('没有手续')
    await submit(page)
    await expect(page.getByText('提交失败，请重试')).toBeVisible()

    expect((await submit(page)).detail).toMatchObject({ reportType: 3, reportImgs: '/static/img/shot.png' })
    await expect(page.getByText('举报成功，将在1～3个工作日内处理')).toBeVisible()
    // Tapped again after the success and before the view closes; this must neither send a third
    // request nor tell the patrol twice.
    await tap(page, '提 交')
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    expect(await hostCalls(page, 'secondHandReporterComplete')).toHaveLength(1)
    expect(sent).toBe(2)
  })

  test('only a long swipe to the right leaves the wizard', async ({ page }) => {
    async function swipe(across: number, down: number) {
      const at = (pageX: number, pageY: number) => ({ touches: [{ identifier: 0, pageX, pageY }] })
      await page.getByRole('main').dispatchEvent('touchstart', at(20, 200))
      await page.getByRole('main').dispatchEvent('touchmove', at(20 + across, 200 + down))
    }
    await page.goto('/used-car-report/5001')
    await tap(page, '滥发信息举报')
    await tick(page, '重复铺货')
    // Too short at 110 across; the next swipe is long enough at 160 but runs 200 down. That an
    // option can still be ticked afterwards shows the wizard is open, and only 160 straight across
    // leaves it.
    await swipe(110, 0)
    await swipe(160, 200)
    await tick(page, '低价引流')
    await swipe(160, 0)
    await expect(page).toHaveURL('/used-car-report/5001')
  })
})
