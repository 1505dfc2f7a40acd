/*
 * Checks how pages in a phone browser, the app or a mini program lead readers to the app or its
 * package, and how adverts and usage events behave along the way. The watchers record only from
 * the moment they are set up, so each test starts them before it opens a page, then taps and
 * compares the record. Attempts to open the app show up as requested navigations, the chosen
 * package is read from session storage, and downloads are caught as browser events.
 */
import type { Page } from '@playwright/test'
import { riderSession } from '../sandbox/visit.ts'
import { watchEvents, watchRequests } from './watchers'
import { expect, hostCalls, logIn, surround, tellPage, test } from './world'

/** Where the page asked the browser to go, apps included: what no app answers is no navigation to a test. */
async function watchWays(page: Page) {
  // The list is returned while the session goes on filling it, so a caller can poll the same array
  // for later navigations. The CDP session needs a Chromium browser.
  const ways: string[] = []
  const session = await page.context().newCDPSession(page)
  session.on('Page.frameRequestedNavigation', ({ url }) => ways.push(url))
  await session.send('Page.enable')
  return ways
}

/**
 * A missing entry becomes null instead of a parse error, so a poll can run before the page has
 * stored its choice.
 */
const keptPackage = (page: Page) => page.evaluate(() => JSON.parse(sessionStorage.downloadApk ?? 'null'))
const button = (page: Page) => page.locator('.download-content')
const encoded = encodeURIComponent

test.describe('the download page', () => {
  test('opens the app, and where there is none gives the package of its channel', async ({ page }) => {
    const ways = await watchWays(page)
    // Both parameters name a channel, and `pre` wins: the stored path and name say partner, not
    // poster.
    await page.goto('/download?channel=poster&pre=partner')
    await expect
      .poll(() => keptPackage(page))
      .toEqual({ path: '/static/velorn.apk?channel=partner', channelName: 'partner' })
    await expect(page.locator('header')).toHaveCount(0)
    // The wait has to exist before the tap, or a download that starts quickly would be missed.
    const download = page.waitForEvent('download')
    await button(page).tap()
    await expect.poll(() => ways.join()).toContain('norvala://open.velorn.example/')
    expect((await download).url()).toContain('/static/velorn.apk?channel=partner')
    await expect(page).toHaveURL(/\/download\?/)
  })

  test('asks no server for a package that its link names, but takes none from unknown hosts', async ({ page }) => {
    const lookUps: string[] = []
    // Collects lookups of the package path, so that the zero count below shows the link's own
    // address was used without asking.
    page.on('request', request => request.url().includes('fetchApkPath') && lookUps.push(request.url()))
    const packaged = 'https://package.velorn.example/partner.apk'
    await page.goto(`/download?channel=poster&downUrl=${encoded(packaged)}`)
    await expect.poll(() => keptPackage(page)).toEqual({ path: packaged, channelName: 'poster' })
    expect(lookUps).toHaveLength(0)
    // An unknown host, a script address and a lone percent sign, which is not a valid escape, all
    // have to end at the default package with an empty channel name.
    for (const foreign of ['https://evil.example/a.apk', 'javascript:alert(1)', '%']) {
      await page.goto(`/download?downUrl=${encoded(foreign)}`)
      await expect.poll(() => keptPackage(page)).toEqual({ path: '/static/velorn.apk?channel=velorn', channelName: '' })
    }
  })

  test("hands a link to the deep-link service, without the reader's session, and gives the package where no app opens", async ({
    page,
  }) => {
    const ways = await watchWays(page)
    // The address is on the site's own origin. The link adds a token to it, and the jumpUrl
    // expected in the console is the address without that query.
    const origin = `${new URL(test.info().project.use.baseURL ?? '').origin}/topic/5`
    await page.goto(`/download?linkId=7&version=3.61.60&originUrl=${encoded(`${origin}?token=secret`)}`)
    await expect(page.getByText('VelornAPP版本号：3.61.60')).toBeVisible()
    const opened = page.waitForEvent('console', message => message.text().startsWith('U-Link'))
    // The service's script loads separately. A tap before it is there could not be handed to it.
    await page.waitForFunction(() => 'ULink' in window)
    await button(page).tap()
    expect((await opened).text()).toContain(`{channel: , params: {"jumpUrl":"${origin}"}}`)
    const download = page.waitForEvent('download')
    // On an array toContain wants an entry equal to the whole address, whereas the joined text in
    // the first test needs only a part of it.
    await expect.poll(() => ways).toContain('norvala://open.velorn.example/?_linkid_=7')
    expect((await download).url()).toContain('/static/velorn.apk?channel=velorn')
  })

  test("still opens the app when the deep-link service can't be had", async ({ page }) => {
    const ways = await watchWays(page)
    // With the script blocked the app address must still be tried, so the tap may not depend on
    // the service having loaded.
    await page.route('**/outside/deep-link.js', route => route.abort())
    await page.goto('/download?linkId=7')
    await button(page).tap()
    await expect.poll(() => ways.join()).toContain('norvala://')
  })

  test('leads iPhones on that follow a link to the web site', async ({ browser, baseURL }) => {
    const phone = await browser.newContext({
      baseURL,
      userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 16_0 like Mac OS X) Safari/604.1',
    })
    const page = await phone.newPage()
    await page.goto('/download?linkId=7')
    // The string has to match the full address, so this also shows that linkId is gone after the
    // redirect.
    await expect(page).toHaveURL('/download')
    await expect(page.locator('.is-ios-img')).toBeVisible()
    // A context made by hand is not the page fixture's, so the test closes it itself.
    await phone.close()
  })

  test("of the second app gives that app's package at once", async ({ page }) => {
    await page.goto('/downloadPrise')
    await expect(page).toHaveTitle('Brennic')
    await expect.poll(() => keptPackage(page)).toEqual({ path: '/static/brennic.apk', channelName: 'com.brennic.app' })
    const download = page.waitForEvent('download')
    await button(page).tap()
    expect((await download).url()).toContain('/static/brennic.apk')
  })
})

test.describe('a shared page', () => {
  const shared = '/vehicle-details/1022'

  test('pins its top bar, reports taps and leads to the download page', async ({ page }) => {
    const posted = await watchEvents(page)
    await page.goto(shared)
    await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
    const bar = page.locator('.share-container')
    // The order matters: at exactly 20 the bar keeps the state it had. Coming from 21 it stays
    // pinned, coming from 19 it stays loose, so it changes only beyond 20 in either direction.
    for (const [offset, pinned] of [
      [21, true],
      [20, true],
      [19, false],
      [20, false],
    ] as const) {
      await page.evaluate(top => scrollTo(0, top), offset)
      await expect(bar).toHaveClass(pinned ? /fixed/ : /^(?!.*fixed)/)
    }
    const open = page.getByRole('button', { name: 'App内打开查看更多' })
    // The title is read before the tap, because the tap leads to another page while the event must
    // carry the title of this one.
    const tag = await page.title()
    await open.tap()
    await expect.poll(() => posted('A_10065000607')).toEqual([{ id: '1022', type: 'car_detail', tag }])
    await expect(page).toHaveURL('/download')
  })

  test('stays where it is when the app has opened, or the reader has gone on', async ({ page }) => {
    // The clock is replaced before the page loads, so the page's timers run only as far as the
    // test moves them on.
    await page.clock.install()
    const ways = await watchWays(page)
    await page.goto(shared)
    await page.clock.runFor(1000)
    await page.getByRole('button', { name: '打开', exact: true }).tap()
    await page.evaluate(() => {
      // Acts out an app coming to the front. The property on the document itself covers the
      // built-in one, and deleting it afterwards makes the page count as visible again for the
      // second tap.
      Object.defineProperty(document, 'hidden', { value: true, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
      Reflect.deleteProperty(document, 'hidden')
    })
    await page.clock.runFor(5000)
    await page.getByRole('button', { name: '打开', exact: true }).tap()
    // The second tap is still waiting when the reader moves to another route inside the page. The
    // pending step must not pull them away from there.
    await page.evaluate(() => window.$vueApp?.config.globalProperties.$router.push('/demo-bridge'))
    await page.clock.runFor(5000)
    await expect(page).toHaveURL('/demo-bridge')
    // The final address alone would not show a download navigation that was asked for and then
    // overtaken, so the requested ones are checked as well.
    expect(ways.filter(way => way.includes('/download'))).toEqual([])
  })

  test('opens the app by itself when its link asks for it', async ({ page }) => {
    const ways = await watchWays(page)
    await page.goto(`${shared}?other=1`)
    await expect.poll(() => ways.join()).toContain('norvala://')
  })

  test('invites nobody inside the app', async ({ page }) => {
    await surround(page, 'android')
    await page.goto(`${shared}?share=true&other=1`)
    await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
    // Something that must not appear can't be waited for, so the page gets a fixed 600 ms to show
    // its invitation.
    await page.waitForTimeout(600)
    // Counted once on purpose: toHaveCount(0) would keep retrying and pass after a toast had come
    // and gone.
    expect(await page.locator('.toast').count()).toBe(0)
    await expect(page.locator('.c-share-top, .c-share-bottom, .c-share-comment')).toHaveCount(0)
  })

  test('asks visitors from the desktop site before it opens their download page', async ({ page, context }) => {
    // Set by an init script so that the mark is already stored when the page's own code first
    // runs.
    await page.addInitScript(() => sessionStorage.setItem('ispcpelwick', '1'))
    await page.goto(shared)
    await page.getByText('打开APP，发表你的想法').tap()
    await page.getByRole('button', { name: '取消' }).tap()
    // Cancelling must open nothing, so the first page is still the only one. The confirmed
    // download below opens a second.
    expect(context.pages()).toHaveLength(1)
    await page.getByRole('button', { name: '立即下载' }).tap()
    const opened = context.waitForEvent('page')
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(await opened).toHaveURL('/static/download.html')
    await page.getByRole('button', { name: '关闭' }).tap()
    await expect(page.getByRole('button', { name: '立即下载' })).toHaveCount(0)
  })

  test('lets readers of the web OSS mode comment, but not with nothing', async ({ page }) => {
    await logIn(page)
    await page.goto('/details-article/301?type=oss')
    await page.getByRole('button', { name: '评论...' }).tap()
    // The first attempt is sent empty and must be turned down with a message, leaving the box open
    // for the text that follows.
    await page.getByRole('button', { name: '提交' }).tap()
    await expect(page.getByText('最少一个字')).toBeVisible()
    await page.getByPlaceholder('评论一下...').fill('收藏了')
    await page.keyboard.press('Control+Enter')
    await expect(page.getByText('评论成功')).toBeVisible()
    await expect(page.getByPlaceholder('评论一下...')).toHaveCount(0)
  })
})

test.describe('adverts', () => {
  const page249 = '/circle-monthly-active?id=2'

  test('show once every position has answered, the first to answer first', async ({ page }) => {
    const posted = await watchEvents(page)
    const third = page.waitForResponse('**/web/fetchAdverts?*position=3&*')
    // Position 1 is held back until position 3 has answered, and position 2 fails. The expected
    // order is therefore 9003, 9001, and the failure counts as an answer, or nothing would show.
    await page.route('**/web/fetchAdverts?*position=1&*', route => third.then(() => route.continue()))
    await page.route('**/web/fetchAdverts?*position=2&*', route => route.abort())
    await page.goto(page249)
    await expect(page.locator('.advert-swipe img')).toHaveCount(2)
    await expect.poll(() => posted('A_10029001582').map(({ id }) => id)).toEqual([9003, 9001])
  })

  test('are loaded and counted once, whoever logs in, and open their address in the app', async ({ page }) => {
    const asked = watchRequests(page, 'fetchAdvertPositions')
    await surround(page, 'android')
    await page.goto(page249)
    await expect(page.locator('.advert-swipe img')).toHaveCount(3)
    // Logging in makes the page fetch its report again. Waiting for that response gives the
    // adverts their chance to be asked for a second time before the count is checked.
    const reload = page.waitForResponse(/fetchCircleMonthlyReport/)
    await tellPage(page, 'getUserDataCallback', JSON.parse(riderSession.user))
    await reload
    expect(asked).toHaveLength(1)
    await page.locator('.advert-swipe button', { has: page.locator('[src*=helmets]') }).tap()
    await expect.poll(() => hostCalls(page, 'open')).toEqual([['/static/download.html', '']])
  })
})

// Each row is an address and the buttons to tap in order; only the last one is expected to ask for
// the app. It also names the test, so last buttons must differ between rows, as Playwright rejects
// duplicate titles.
for (const [address, ...taps] of [
  ['/city-entrance', '发布线路'],
  ['/commentor/info-center', '去评论'],
  ['/inspector/inspect-school', '新手巡查官入门'],
  ['/inspector/mission-center', '广告'],
  ['/inspector/mission-center', '去巡查'],
  ['/new-merchant-submission', '获取定位', '去开启'],
  ['/used-list', '全国', '去设置'],
])
  test(`a mini program's reader hears that "${taps.at(-1)}" needs the app`, async ({ page }) => {
    const patrols = watchRequests(page, 'car/pull')
    // The first position has the patrol school, which needs no app.
    await page.route('**/fetchAdverts?*position=1&*', route => route.abort())
    // The stored values must be in place before the page reads them, and the second one makes the
    // location refused for the rows that depend on it.
    await page.addInitScript(() => {
      localStorage.inspectReadList = '[0]'
      sessionStorage['stand-in-location'] = 'refused'
    })
    await surround(page, 'mini')
    await logIn(page)
    await page.goto(address)
    for (const name of taps) await page.getByRole('button', { name }).first().tap()
    await expect(page.locator('.toast')).toHaveText('需要下载<Velorn>App')
    // The message must come instead of the work: no row may have pulled a car to patrol, 去巡查
    // included.
    expect(patrols).toEqual([])
  })
