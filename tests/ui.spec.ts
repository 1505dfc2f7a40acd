/*
 * Checks parts that pages share: the picture viewer, the question box, the typeface and the empty
 * state. The viewer and the box are opened from inside the page, through its globals `$vueApp` and
 * `$messagebox`, with no page content of their own needed. Those calls don't wait for anything, so
 * the text of the page is awaited first as a sign that the app is running.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './world'

const pictures = ['/static/img/scene/1.png', '/static/img/scene/2.png', '/static/img/scene/3.png']

/**
 * The index counts from 0, so 1 opens at `2 / 3`; without one the viewer opens at the first
 * picture.
 */
async function openViewer(page: Page, index?: number) {
  await page.goto('/404')
  await page.getByText('未找到该页面').waitFor()
  await page.evaluate(
    ([img, index]) => {
      window.$vueApp?.config.globalProperties.$store.updateSwipe({ img, index, status: true })
    },
    [pictures, index] as const,
  )
}

test('the picture viewer opens at the picture asked for and goes on by swiping', async ({ page }) => {
  await openViewer(page, 1)
  await expect(page.getByText('2 / 3')).toBeVisible()
  // Playwright's own touchscreen only taps, so the swipe is sent as raw touch events over the
  // DevTools protocol, which ties the test to Chromium.
  const finger = await page.context().newCDPSession(page)
  // The viewer may still be opening when the first touch comes.
  await expect(async () => {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 300, y: 400 }] })
    // From 300 to 60 the finger moves left, towards the next picture.
    for (const x of [250, 180, 60])
      await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y: 400 }] })
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await expect(page.getByText('3 / 3')).toBeVisible({ timeout: 3000 })
  }).toPass()
})

test("the phone's back key closes the picture viewer and stays on the page", async ({ page }) => {
  await openViewer(page)
  await expect(page.getByText('1 / 3')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('1 / 3')).toBeHidden()
  await expect(page.getByText('未找到该页面')).toBeVisible()

  // It opens again, although it was not closed by its own button.
  await page.evaluate(
    img => window.$vueApp?.config.globalProperties.$store.updateSwipe({ img, status: true }),
    pictures,
  )
  // Closing by the button must leave the address as it was, like closing by the back key.
  await page.getByRole('button').last().click()
  await expect(page.getByText('1 / 3')).toBeHidden()
  await expect(page).toHaveURL('/404')
})

test('a question settles by its buttons and by the back key, and lets the page scroll again', async ({ page }) => {
  await page.goto('/404')
  await page.getByText('未找到该页面').waitFor()

  // Each step settles a new question. Going back has to count as cancelling.
  const steps: [step: () => Promise<unknown>, answer: string][] = [
    [() => page.getByRole('button', { name: '确认' }).click(), 'confirm'],
    [() => page.getByRole('button', { name: '取消' }).click(), 'cancel'],
    [() => page.evaluate(() => history.back()), 'cancel'],
  ]
  // Adds an entry with the same address, so that `history.back()` doesn't lead out of the page.
  await page.evaluate(() => history.pushState(history.state, ''))
  for (const [step, answer] of steps) {
    // The promise is wrapped in an object because `evaluateHandle` would wait for a bare one, and
    // it settles only after the step below.
    const question = await page.evaluateHandle(() => ({
      answer: window.$messagebox({ title: '提示', message: '<b>确定</b>删除吗？', showCancelButton: true }),
    }))
    await expect(page.getByText('<b>确定</b>删除吗？')).toBeVisible()
    await expect(page.locator('body')).toHaveClass(/scroll-locked/)
    await step()
    expect(await question.evaluate(asked => asked.answer)).toBe(answer)
    await expect(page.getByRole('dialog')).toBeHidden()
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
  }
})

test('the page keeps its typeface when the styles of the kit arrive', async ({ page }) => {
  const typeface = () => page.evaluate(() => getComputedStyle(document.body).fontFamily)
  await page.goto('/404')
  await page.getByText('未找到该页面').waitFor()
  // The compare page is measured once its tab is there, against this value from a page without the
  // kit.
  const withoutKit = await typeface()
  await page.goto('/compare-car?carId=101000_102100')
  await page.getByRole('tab', { name: '图片对比' }).waitFor()
  expect(await typeface()).toBe(withoutKit)
})

test('an empty state has its picture when the connection is lost', async ({ page, context }) => {
  await page.goto('/creative-help?categoryId=2')
  await page.getByText('收益什么时候到账').waitFor()
  // Everything still loading must be finished before the connection goes, so that only the next
  // tap meets the loss.
  await page.waitForLoadState('networkidle')
  await context.setOffline(true)
  await page.getByText('账号认证').click()
  await expect(page.locator('.empty-state')).toHaveText('网络连接失败，请稍后再试')
  // The picture is part of the styles as a `data:` address, since one with a file of its own could
  // not be fetched now.
  await expect(page.locator('.empty-state .picture')).toHaveCSS('background-image', /^url\("data:/)
})
