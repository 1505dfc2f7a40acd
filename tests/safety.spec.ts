/*
 * Gives pages content, addresses and storage that they can't rely on, and checks what the reader
 * still gets. Routes and init scripts put the odd input in place before the page that meets it is
 * opened. The tests then look at the layout, the links, the address or the stored token. Where the
 * same rule holds for several addresses or storage states, a loop makes one test for each.
 */
import type { Page } from '@playwright/test'
import { button } from './steps'
import { amend } from './watchers'
import { expect, hostCalls, logIn, surround, test } from './world'

/**
 * Each link tries another way out of the box: class names that the page may style itself, a block
 * scaled 200 times with negative margins, and a width of 9999px under a borrowed id.
 */
const hostileMarkup = `
  <a class="toast toast--loading" href="https://other.test/">一</a>
  <a href="https://other.test/" style="display: block; margin: -900px; height: 999px; transform: scale(200)">二</a>
  <p id="wx"><a href="https://other.test/" style="padding: 64px; width: 9999px">三</a></p>`

/** The points of the screen, outside the markup's own box, at which a tap would hit one of its links. */
const coveredPoints = (page: Page) =>
  page.locator('.article-markup').evaluate(markup => {
    const { top, bottom } = markup.getBoundingClientRect()
    // Samples every tenth pixel down the screen, so a height of 800 gives 0 to 790, and keeps
    // those more than one pixel outside the box where a link is hit at x 20 or 180. An empty
    // result means that no sampled point is covered.
    return Array.from({ length: innerHeight / 10 }, (_, step) => step * 10)
      .filter(y => y < top - 1 || y > bottom + 1)
      .filter(y => [20, 180].some(x => document.elementFromPoint(x, y)?.closest('a[href*="other.test"]')))
  })

for (const address of ['/details-article/301', '/EssayWeb/detail/details-article.html?id=301']) {
  test(`a rider's markup stays inside its box on ${address}`, async ({ page }) => {
    await page.route('**/resource/article/**', route => route.fulfill({ body: hostileMarkup }))
    await page.goto(address)
    // Attached is enough here, since the box may clip the link out of sight; the line only waits
    // for the markup to be in the page.
    await expect(page.getByRole('link', { name: '三', exact: true })).toBeAttached()
    expect(await coveredPoints(page)).toEqual([])
    await expect(page.locator('.toast, #wx')).toHaveCount(0)
    // Anything above 0 would let the page scroll sideways.
    expect(await page.evaluate(() => document.documentElement.scrollWidth - innerWidth)).toBe(0)
  })
}

for (const address of ['/details-article/301', '/useragreement', '/EssayWeb/detail/details-article.html?id=301']) {
  test(`a link within a text scrolls to its place on ${address}`, async ({ page }) => {
    // The 99 paragraphs before the heading keep it off the screen at first, and those after it
    // leave room to scroll it into view.
    const body = `<a href="#第二条">见第二条</a>${'<p>一</p>'.repeat(99)}<h2 id="第二条">第二条</h2>${'<p>二</p>'.repeat(99)}`
    await page.route(/\/(resource\/article|document-host)\//, route => route.fulfill({ body }))
    await page.goto(address)
    await page.getByRole('link', { name: '见第二条' }).click()
    await expect(page.getByRole('heading', { name: '第二条' })).toBeInViewport()
    // The address has to stay as it was, without #第二条 at its end.
    await expect(page).toHaveURL(address)
  })
}

test('a link block whose address would run a script is plain text', async ({ page }) => {
  const content = JSON.stringify([{ type: '8', link: 'javascript:alert(1)' }])
  await page.route('**/businessEssayController/action-22004?*', route =>
    route.fulfill({
      json: { code: 0, data: { id: 5, type: 'moment_detail', autherid: 3001, title: '标题', content } },
    }),
  )
  await page.goto('/circle-article/5')
  await expect(page.getByText('javascript:alert(1)')).toBeVisible()
  await expect(page.locator('a[href^="javascript"]')).toHaveCount(0)
})

const strangersOrder = '/one-price-order-detail/9001?uid=1002&token=token-of-weilan'
const storedToken = (page: Page) => page.evaluate(() => localStorage.getItem('token'))

test("a rider's link brings nobody into the rider's account", async ({ page }) => {
  await amend(page, '**/motorthreadController/action-20058v2*', (post: { thread: object }) => ({
    ...post,
    thread: { ...post.thread, content: `[url=${strangersOrder}]大图[/url]` },
  }))
  await logIn(page)
  await page.goto('/posts/20001')
  await page.getByRole('link', { name: '大图' }).tap()
  // The token is gone from the address while uid stays. In the app, in the next test, both are
  // gone; in either case the stored token remains the reader's own.
  await expect(page).toHaveURL('/one-price-order-detail/9001?uid=1002')
  await expect(page.getByText('已预约')).toBeVisible()
  expect(await storedToken(page)).toBe('token-of-rider')
})

test("in the app an address with another rider's login leaves the reader logged in", async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto(strangersOrder)
  await expect(page).toHaveURL('/one-price-order-detail/9001')
  await expect(page.getByText('已预约')).toBeVisible()
  expect(await storedToken(page)).toBe('token-of-rider')
})

/**
 * The keys complete the test titles below. The functions run inside the page, before its scripts,
 * so they can't use anything declared out here. The last one stores characters beyond Latin-1,
 * which browsers refuse in a header value.
 */
const brokenStorages = {
  denied: () =>
    Object.defineProperty(window, 'localStorage', {
      configurable: true,
      // The getter throws as soon as localStorage is mentioned, so a page has to guard the access
      // itself and not just getItem or setItem.
      get() {
        throw new DOMException('denied', 'SecurityError')
      },
    }),
  full: () => {
    // Both storages share this prototype, so sessionStorage refuses writes as well, while reading
    // still works.
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError')
    }
  },
  'holding a token that cannot be a header': () => localStorage.setItem('token', '令牌'),
}

for (const [state, breakStorage] of Object.entries(brokenStorages)) {
  test(`pages work with the storage ${state}`, async ({ page }) => {
    await page.addInitScript(breakStorage)
    await page.goto('/details-article/301')
    await expect(page.getByRole('heading', { name: '从杭州到千岛湖', level: 1 })).toBeVisible()
  })
}

test('a form gets the area that was picked for it, though the storage is full', async ({ page }) => {
  await logIn(page)
  // With setItem failing from the start, the picked area can't travel to the form through either
  // storage and has to be carried in memory.
  await page.addInitScript(brokenStorages.full)
  await page.goto('/newaddress')
  await button(page, '所在地区').tap()
  await page.getByText('江苏省').tap()
  await page.getByText('南京市').tap()
  await expect(button(page, '所在地区')).toContainText('江苏省南京市')
})

test('"file://" in a query does not make a page part of the local package', async ({ page }) => {
  await page.goto('/nope?from=file://x')
  await expect(page).toHaveURL(/\/404/)
  expect(await page.evaluate(() => window.isFile)).toBe(false)
})

test('inside the app a tap that needs one of its screens opens the named target, or says that it cannot', async ({
  page,
}) => {
  await surround(page, 'android')
  await page.goto('/vehicle-details/1023')
  // The same tap is made twice: first with no target known, which gives the message, and then
  // after the store has been given one for this address.
  const askForPrice = () => page.getByRole('button', { name: '询底价' }).first().click()
  await askForPrice()
  await expect(page.getByText('当前版本暂不支持')).toBeVisible()

  const url = 'https://m.velorn.example/news/5'
  await page.evaluate(
    url => window.$vueApp?.config.globalProperties.$store.updateOpenApps({ href: location.href, url }),
    url,
  )
  await askForPrice()
  // toMatchObject wants arrays of equal length, so exactly one navigate call is allowed and the
  // first tap must not have made any.
  expect(await hostCalls(page, 'navigate')).toMatchObject([[{ type: 'url_router_link', jumpUrl: url }]])
})
