/*
 * Tests what lies around the single pages: unknown addresses, the way from page to page, kept
 * pages and their scroll places, and modules that get lost on the way. goto loads the whole
 * document anew, while push moves through the router of the running app, so push is used where the
 * page before has to live on.
 */
import type { Page } from '@playwright/test'
import { scrollToEnd } from './steps'
import { expect, test } from './world'

test('an address that no page matches shows the not-found text', async ({ page }) => {
  await page.goto('/no/such/page?x=1')
  await expect(page).toHaveURL('/404?x=1')
  await expect(page.getByText('未找到该页面，请返回上一级')).toBeVisible()
  await expect(page.locator('.loading-first')).toHaveCount(0)
})

test('an unknown campaign address shows nothing and stays', async ({ page }) => {
  await page.goto('/zt/no/such/page')
  await expect(page).toHaveURL('/zt/no/such/page')
  await expect(page.locator('#app')).toHaveText('')
})

/**
 * A failed navigation is swallowed, because some tests cut the connection and judge by what the
 * page shows. Without a running app the call does nothing, silently, so each test first waits for
 * a sign of its first page.
 */
const push = (page: Page, address: string) =>
  page.evaluate(to => window.$vueApp?.config.globalProperties.$router.push(to).catch(() => {}), address)
const scrolled = (page: Page) => page.evaluate(() => window.scrollY)

test('a kept page comes back where the reader left it, a new one begins at its top', async ({ page }) => {
  await page.goto('/home')
  // The page has to be long enough first: on a shorter one scrollTo would stop before 900.
  await expect.poll(() => page.evaluate(() => document.body.scrollHeight)).toBeGreaterThan(2000)
  await page.evaluate(() => window.scrollTo(0, 900))
  await push(page, '/province')
  // One child means that the old page has left the layout, so the place measured next belongs to
  // the new one.
  await expect(page.locator('.layout > div')).toHaveCount(1)
  await expect.poll(() => scrolled(page)).toBe(1)
  await page.goBack()
  await expect.poll(() => scrolled(page)).toBe(900)
})

test('a campaign list, which is made anew at a step back, comes back at its old place on the second page', async ({
  page,
}) => {
  const subjects = page.getByRole('link')
  await page.goto('/zt/')
  await expect(subjects).toHaveCount(20)
  await scrollToEnd(page)
  await expect(subjects).toHaveCount(24)
  await scrollToEnd(page)
  // Measured after 4 more links have joined the first 20. The list is built anew at the step back,
  // so it needs its second page again before this place can be reached.
  const place = await scrolled(page)
  await push(page, '/simple-activity')
  await expect(subjects).toHaveCount(0)
  await page.goBack()
  await expect.poll(() => scrolled(page)).toBe(place)
})

test('who loses the network stays on the page at hand, or may load the first one again', async ({ page }) => {
  await page.goto('/404')
  await expect(page.getByText('未找到该页面')).toBeVisible()
  // Matches the module, as /login-… or /login.vue, but not the address /login itself. The goto
  // below therefore still gets its document and loses just the page's module.
  await page.route(/\/login(-|\.vue)/, route => route.abort())
  await push(page, '/login')
  await expect(page.getByText('网络连接失败，请稍后再试')).toBeVisible()
  await expect(page).toHaveURL('/404')

  // A fresh load has no earlier page to stay on, so here a button to load again takes the place of
  // the message.
  await page.goto('/login')
  const again = page.getByRole('button', { name: '重新加载' })
  await expect(again).toBeVisible()
  await page.unroute(/\/login(-|\.vue)/)
  await again.click()
  await expect(page.getByPlaceholder('请输入您的用户名')).toBeVisible()
})

test('a page that was lost on the way opens at the next try', async ({ page }) => {
  const module = /\/province(-|\.vue)/
  await page.goto('/404')
  await expect(page.getByText('未找到该页面')).toBeVisible()
  await page.route(module, route => route.abort())
  await push(page, '/province')
  await expect(page.getByText('网络连接失败，请稍后再试')).toBeVisible()
  await page.unroute(module)
  // The same address once more, without a reload. If the failed import were remembered, the page
  // would stay lost although the connection is back.
  await push(page, '/province')
  await expect(page.getByText('上海市')).toBeVisible()
})

test('a layer whose module was lost says so and opens at the next tap, a part of a page says it in its place', async ({
  page,
  context,
}) => {
  const lost = page.getByText('网络连接失败，请稍后再试')
  const openPicture = () =>
    page.evaluate(
      img => window.$vueApp?.config.globalProperties.$store.updateSwipe({ img, status: true }),
      ['/static/img/a.png'],
    )
  await page.goto('/404')
  await expect(page.getByText('未找到该页面')).toBeVisible()
  await context.setOffline(true)
  await openPicture()
  await expect(lost).toBeVisible()
  await context.setOffline(false)
  await openPicture()
  await expect(page.locator('.v-swipe')).toBeVisible()

  // What a lost module shares with others is asked for again too.
  const module = /\/(ApplyLayer|picker)(-|\.vue)/
  await page.route(module, route => route.abort())
  await page.goto('/zt/2018/12/defining-templates?activityId=2901')
  await page.getByRole('button', { name: '个人报名' }).tap()
  await expect(lost).toBeVisible()
  await page.unroute(module)
  // The message stands where the layer's content belongs and is itself the thing to tap for
  // another try.
  await lost.tap()
  await expect(page.getByPlaceholder('请输入姓名')).toBeVisible()
})

test('pages that differ in their query are kept apart, a layer in the hash changes nothing', async ({ page }) => {
  const marked = page.locator('[data-marked]')
  // The mark is set on the element from outside, so a page rendered anew lacks it. Seeing it again
  // proves that the very same element was kept.
  const mark = () => page.locator('.layout > div').evaluate(element => element.setAttribute('data-marked', ''))
  await page.goto('/home?from=a')
  await expect(page.locator('.layout > div')).toHaveCount(1)
  await mark()
  await push(page, '/home?from=a#layer')
  await expect(marked).toBeVisible()
  await push(page, '/home?from=b')
  await expect(marked).toHaveCount(0)
  await push(page, '/home?from=a')
  await expect(marked).toBeVisible()
})

test('each page knows from where the reader came', async ({ page }) => {
  await page.goto('/404')
  await expect(page.getByText('未找到该页面')).toBeVisible()
  await push(page, '/province?type=1')
  await push(page, '/home')
  await expect(page).toHaveURL('/home')
  expect(await page.evaluate(() => localStorage.getItem('returnPage'))).toBe('/province?type=1')
})

test('a page stays at its top when something arrives above its content', async ({ page }) => {
  await page.goto('/home')
  await expect(page.locator('.brand-index')).toBeVisible()
  const scrolled = await page.evaluate(async () => {
    const nextFrame = () => new Promise(requestAnimationFrame)
    // At 0 browsers don't anchor the scroll place, at 1 they do: the picture of 300px put in above
    // would move it to about 301. The two frames after it give that shift time to happen.
    scrollTo(0, 1)
    await nextFrame()
    document.querySelector('main')?.prepend(Object.assign(document.createElement('img'), { height: 300, width: 300 }))
    await nextFrame()
    await nextFrame()
    return scrollY
  })
  expect(scrolled).toBeLessThan(2)
})
