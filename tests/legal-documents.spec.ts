/*
 * Checks the pages that show legal texts: their titles, the documents built into the pages, those
 * fetched from a document host, and the signing of the creator agreement. Many tests delay or
 * break an answer through a route and then look at what the page shows meanwhile and afterwards. A
 * check that something is absent passes on an empty page too, so it usually follows a wait for
 * something visible.
 */
import type { Page } from '@playwright/test'
import { expect, hostCalls, logIn, surround, test } from './world'

const text = (page: Page) => page.locator('.document')
/**
 * This part exists only while a text is shown. The container around it can be there without it,
 * which lets tests tell a missing text from a missing page.
 */
const body = (page: Page) => page.locator('.document .rich-text')

/** Holds the requests to an address. The function it gives lets them go on and waits for an answer. */
async function hold(page: Page, address: string, json?: object) {
  // A promise runs its function at once, so release is the real resolver before any request can
  // arrive. Once resolved it stays so, and later requests to the address pass without delay.
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(address, route => released.then(() => (json ? route.fulfill({ json }) : route.continue())))
  return async () => {
    // The wait starts before the release, as a quick answer could otherwise pass unnoticed.
    const answer = page.waitForResponse(address)
    release()
    await (await answer).finished()
    // Gives the page 100 ms to act on the late answer. Without it, a check that nothing has
    // changed could pass before the page had a chance to change.
    await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 100)))
  }
}

test.describe('titles', () => {
  // The last column: what `show` tells the host's share button, if anything.
  for (const [address, documentTitle, hostTitle, shown] of [
    ['/withdrawal-instructions', '提现说明', '提现说明', [false]],
    ['/live-protocol', 'Velorn', 'Velorn直播协议', [false]],
    ['/circle-explain', 'Velorn', '奖励说明', [false]],
    ['/about-programmed-advertising', 'Velorn', '程序化广告', []],
    ['/algorithm-recommendation?name=Garvik', 'Velorn', 'Garvik算法推荐服务机制与规则', []],
    ['/join-us', '人员招募', '人员招募', [undefined]],
    ['/aboutmotor-shop', '关于Velorn', '关于Velorn', [undefined]],
    ['/license?type=9', '', '', [false]],
    ['/business?from=shop&from=singlemessage', '公司信息', '公司信息', [false]],
  ] as const) {
    test(`in the app ${address} sets its titles and the share button`, async ({ page }) => {
      await surround(page, 'ios')
      await page.goto(address)
      // Exact equality also demands a single call, so a title set twice for the host would fail.
      await expect.poll(() => hostCalls(page, 'setTitle')).toEqual([[hostTitle]])
      await expect(page).toHaveTitle(documentTitle)
      const shares = await hostCalls(page, 'share')
      // An empty array means that share was not called, and [undefined] that it was called without
      // show. The two differ in length, so toEqual keeps them apart.
      expect(shares.map(([data]) => (data as { show?: boolean }).show)).toEqual(shown)
    })
  }

  test('in a browser the document keeps its title where a page has one only for the app', async ({ page }) => {
    await page.goto('/about-programmed-advertising')
    await expect(page).toHaveTitle('程序化广告')
    await page.goto('/circle-explain')
    // The title Velorn may already stand before the page has drawn anything, so the document is
    // awaited first.
    await expect(text(page)).toBeVisible()
    await expect(page).toHaveTitle('Velorn')
  })
})

test.describe('fixed documents', () => {
  test('the name from the query is shown as text, and tables fit the screen', async ({ page }) => {
    // The name carries tags on purpose. Inserted as markup, it would give the heading 7、甲商标信息,
    // without the visible tags expected here.
    await page.goto(`/merchants-useragreement?name=${encodeURIComponent('<i>甲</i>')}`)
    await expect(page.getByRole('heading', { name: '7、<i>甲</i>商标信息' })).toBeVisible()
    await expect(page.getByRole('link')).toHaveAttribute('href', /^tel:\d/)
    await expect(page.getByRole('table').last().getByRole('row')).toHaveCount(10)
    // A difference of 0 means that nothing is wider than the window and the page doesn't scroll
    // sideways.
    expect(await page.evaluate(() => document.documentElement.scrollWidth - innerWidth)).toBe(0)
  })

  // Only the value 0 hides the heading: "false" leaves it, and the cancellation notice ignores the
  // parameter.
  test('showTitle=0 hides the heading only where the page allows it', async ({ page }) => {
    for (const [address, headings] of [
      ['/my/protocol/dealer?showTitle=false', 1],
      ['/my/protocol/dealer?showTitle=0', 0],
      ['/cancellation-notice?showTitle=0', 1],
    ] as const) {
      await page.goto(address)
      await expect(text(page)).toBeVisible()
      await expect(page.locator('h1')).toHaveCount(headings)
    }
  })

  test("an edition's privacy policy asks no server and leads to that edition's SDK list", async ({ page }) => {
    const asked: string[] = []
    page.on('request', request => request.url().includes('expands/protocol') && asked.push(request.url()))
    await page.goto('/privacy?name=Velorn商家版')
    await page.getByRole('link', { name: '第三方共享个人信息清单' }).click()
    await expect(page.getByText('最近更新日期：2024年7月4日')).toBeVisible()
    // Read after the SDK list is visible, so requests made while opening the policy or the list
    // would have been recorded.
    expect(asked).toEqual([])

    await page.goto('/factory-privacy?key=com.norvala.explore&channel=huawei')
    // Here the edition comes from key instead of name, and its list must still be that edition's
    // own, with 14 items.
    await page.getByRole('link', { name: '第三方共享个人信息清单' }).click()
    await expect(page.getByText('为实现Velorn探索版')).toBeVisible()
    await expect(page.locator('.sdk-list-item')).toHaveCount(14)
  })
})

test.describe('published documents', () => {
  test('markup keeps its classes and loses its scripts', async ({ page }) => {
    await page.route('**/document-host/agreement', route =>
      route.fulfill({ body: '<p class="bold">条款<img src="x" onerror="throw 1"></p>' }),
    )
    await page.goto('/useragreement')
    await expect(page.getByText('最近生效日期：2024年03月08日')).toBeVisible()
    await expect(body(page).locator('.bold')).toHaveText('条款')
    await expect(page.locator('[onerror]')).toHaveCount(0)
  })

  for (const [what, answer] of Object.entries({
    'an error page': { status: 404, body: '<h1>Not Found</h1>' },
    JSON: { body: '{"code":1}' },
    'a lost connection': undefined,
  })) {
    test(`${what} is no text, and a tap asks again`, async ({ page }) => {
      // An undefined answer stands for the lost connection and aborts the request. The JSON case
      // comes with status 200, so the status alone can't tell a text from something else.
      await page.route('**/document-host/*', route => (answer ? route.fulfill(answer) : route.abort()))
      await page.goto('/useragreement')
      await expect(page.getByText('最近更新日期')).toBeVisible()
      await expect(page.locator('.empty-state')).toBeVisible()
      await expect(body(page)).toHaveCount(0)
      // With the route gone, the tap's request gets the ordinary answer.
      await page.unrouteAll()
      await page.locator('.empty-state').click()
      await expect(body(page)).toContainText('欢迎使用')
    })
  }

  test("a tab never shows another tab's text", async ({ page }) => {
    // The text of the second tab is held back until the third tab shows its own, so it arrives
    // when it is no longer wanted.
    const release = await hold(page, '**/document-host/riding')
    await page.goto('/common-agreement?id=7')
    await expect(page.getByRole('tab')).toHaveText(['社区公约', '文明骑行公约', '二手车交易公约'])
    await expect(body(page)).toContainText('友善交流')
    await page.getByRole('tab').nth(1).click()
    // While the chosen text is on its way the place stays empty; the first tab's text must not
    // stand under the second tab.
    await expect(body(page)).toHaveCount(0)
    await page.getByRole('tab').nth(2).click()
    await expect(body(page)).toContainText('如实描述')
    await release()
    await expect(body(page)).toContainText('如实描述')
  })

  test('an earlier privacy policy is shown under its own date once it is confirmed', async ({ page }) => {
    const release = await hold(page, '**/document-host/privacy-2')
    await page.goto('/privacy')
    await expect(body(page)).toContainText('第三版')
    await page.getByRole('button', { name: '查阅历史记录' }).click()
    await page.getByRole('button', { name: '2023年06月12日' }).click()
    // Picking a date in the history changes nothing yet; the current date stays until the choice
    // is confirmed.
    await expect(page.getByText('生效日期：2024年06月20日')).toBeVisible()
    await page.getByRole('button', { name: '确定' }).click()
    await expect(page.getByText('生效日期：2023年06月12日')).toBeVisible()
    // The date changes at the confirmation but the text is still held, so the old text must be
    // gone rather than stand under the new date.
    await expect(body(page)).toHaveCount(0)
    await release()
    await expect(body(page)).toContainText('第二版')
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
  })

  test('a failed catalogue is asked again by a tap; without a history its entry is shown', async ({ page }) => {
    await page.route('**/protocol/list?*', route => route.abort(), { times: 1 })
    // A history of null must not empty the page: the entry from the catalogue is shown instead.
    await page.route('**/listRecord*', route => route.fulfill({ json: { code: 0, data: null } }))
    await page.goto('/privacy')
    await page.getByText('网络连接失败').click()
    await expect(body(page)).toContainText('第三版')
  })
})

test('after a visit with isCompliance, both SDK addresses lead to the built-in list', async ({ page }) => {
  await page.goto('/third-party-sdk?name=Velorn商家版')
  await expect(page.getByText('第三方名称：').first()).toBeVisible()
  await page.goto('/privacy/privacy-2022-03-11?isCompliance=1')
  // The text is awaited so that the visit has taken effect before the next address loads. Its
  // effect must outlast full page loads, as both addresses below are opened anew.
  await expect(body(page)).toContainText('第三版')
  for (const address of ['/third-party-sdk?name=Velorn商家版', '/third-party-sdk-new']) {
    await page.goto(address)
    await expect(page).toHaveURL(/\/third-party-sdk-h$/)
    await expect(page.getByText('为实现Velorn的')).toBeVisible()
  }
  await expect(page).toHaveTitle('第三方共享个人信息清单')
})

test.describe('creator agreement', () => {
  const sign = (page: Page) => page.getByRole('button', { name: '确认并同意此协议' })
  const confirmed = (page: Page) => page.getByRole('button', { name: '协议已确认' })

  test('is signed once, and a slow status does not undo that', async ({ page }) => {
    let requests = 0
    page.on('request', request => request.url().includes('web/signCreatorContract') && requests++)
    await logIn(page)
    // The held answer, data 0, reports the agreement as unsigned. It is let go after the signing
    // and must not bring the signing button back.
    const releaseStatus = await hold(page, '**/web/fetchCreatorContractStatus*', { code: 0, data: 0 })
    await page.goto('/creator-argeement?push=0')
    // Both clicks of the double click hit the same button, yet one request is expected at the end.
    await sign(page).dblclick()
    await expect(confirmed(page)).toBeDisabled()
    await releaseStatus()
    await expect(confirmed(page)).toBeVisible()
    expect(requests).toBe(1)

    // Removes the held status, so that the reload asks the service, which must know of the
    // signature by now.
    await page.unrouteAll()
    await page.reload()
    await expect(confirmed(page)).toBeVisible()
  })

  test('can be signed again after a failure', async ({ page }) => {
    await logIn(page)
    await page.route('**/web/signCreatorContract', route => route.fulfill({ json: { code: 1 } }), { times: 1 })
    await page.goto('/creator-argeement?push=1')
    await sign(page).click()
    await expect(page.getByText('操作失败，请重试')).toBeVisible()
    await sign(page).click()
    await expect(confirmed(page)).toBeVisible()
  })

  test('has its button only for signing, which needs a login', async ({ page }) => {
    // Without push there is no button, while the tests above find it with 0 as well as 1: the
    // parameter's presence counts, not its value.
    await page.goto('/creator-argeement')
    await expect(text(page)).toBeVisible()
    await expect(sign(page)).toHaveCount(0)
    await page.goto('/creator-argeement?push=1')
    await sign(page).click()
    await expect(page).toHaveURL(/\/login/)
  })
})
