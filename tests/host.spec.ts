/*
 * Tests the talk between a page and the app around it, in three settings. With surround, the test
 * plays the host through answerHost and reads its calls with hostCalls. With ?as=android, a drawn
 * phone holds the page in a frame, and the test calls AppCall inside while watching the screens
 * outside. The last test opens the built package from disk.
 */
import { pathToFileURL } from 'node:url'
import { answerHost, expect, hostCalls, surround, test } from './world'

for (const [app, returned] of [
  ['android', { deviceId: 'stand-in-phone', network: 'wifi' }],
  ['ios', 'true'],
] as const) {
  test(`${app}: the host shows what asking for the device gave`, async ({ page }) => {
    await surround(page, app)
    await page.goto('/demo-bridge')
    await page.getByRole('button', { name: 'getDeviceData' }).click()
    // One call with one argument: the record on Android, the text 'true' on iOS, each shown as the
    // host returned it.
    await expect.poll(() => hostCalls(page, 'alert')).toEqual([[returned]])
  })

  test(`${app}: the login page hands over to the host, which tells who logged in`, async ({ page }) => {
    await surround(page, app)
    await page.goto('/login')
    await answerHost(page, '登录')
    await expect.poll(() => page.evaluate(() => localStorage.getItem('token'))).toBe('token-of-rider')
  })
}

test('an iOS app that is ready after the page has started still hides its bar and learns the title', async ({
  page,
}) => {
  await surround(page, 'ios')
  await page.goto('/used-home?late=5000')
  // The bar may be told its state several times, so one matching call is enough; the title has to
  // arrive exactly once.
  await expect.poll(() => hostCalls(page, 'setHeadState')).toContainEqual([false])
  await expect.poll(() => hostCalls(page, 'setTitle')).toEqual([['二手机器人']])
})

test('the phone around a page shows its title and puts other pages on top', async ({ page }) => {
  await page.goto('/404?as=android')
  // Pages lie on top of each other, and the last heading belongs to the uppermost. A locator is
  // looked up anew at each use, so it follows when a page is put on top or closed.
  const title = page.getByRole('heading', { level: 1 }).last()
  await expect(title).toHaveText('Velorn')
  await page
    .frameLocator('iframe')
    .locator('body')
    .evaluate(() => window.AppCall.open('/brand-story/1'))
  await expect(title).toHaveText('品牌故事')
  await page.getByTitle('返回').last().click()
  await expect(title).toHaveText('Velorn')
})

test('the phone names the screens that are the app’s own, and what lies behind a closed page', async ({ page }) => {
  await page.goto('/demo-bridge?as=android')
  await page.frameLocator('iframe').getByRole('button', { name: 'getDeviceData' }).waitFor()
  const body = page.frameLocator('iframe').locator('body')
  const screen = page.locator('.view').last()

  await body.evaluate(() =>
    window.AppCall.navigate({ type: 'url_router_link', jumpUrl: `${origin}/reply-editor?tid=7` }),
  )
  // The s flag lets the dot run across line breaks between the address and its listed parameters.
  await expect(screen).toContainText(/App原生页面\/reply-editor.*"tid": "7"/s)
  await screen.getByTitle('返回').click()
  await body.evaluate(() => window.AppCall.open('https://weather.example/kangding'))
  await expect(screen).toContainText('站外地址weather.example')
  await screen.getByTitle('返回').click()
  await body.evaluate(() => window.AppCall.close())
  await expect(screen).toContainText('页面已关闭')
})

test('the files of the local package open the page behind their "#"', async ({ page }) => {
  // Needs dist/localWebHTML to have been built before.
  const folder = pathToFileURL('dist/localWebHTML/').href
  await page.goto(`${folder}index.html#/energy-lottery-rules`)
  await expect(page.getByRole('heading', { name: '如何参与抽奖' })).toBeVisible()
  await page.goto(`${folder}ztIndex.html#/404`)
  const campaigns = page.getByText('活动可能已失效')
  await expect(campaigns).toBeVisible()

  // The package may be older than the site. A step back doesn't lead there again.
  await page.route('http://127.0.0.1:5173/new-page?mode=online', route => route.fulfill({ body: 'online' }))
  await page.goto(`${folder}index.html#/new-page`)
  await expect(page.getByText('online')).toBeVisible()
  // Lands on the page of ztIndex.html, the one before, so the address that was passed on to the
  // site has left no entry in the history.
  await page.goBack()
  await expect(campaigns).toBeVisible()
})
