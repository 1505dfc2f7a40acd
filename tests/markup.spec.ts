/*
 * Serves the same desktop-sized markup as the text of three addresses and measures what a phone
 * makes of it: large pictures and the video shrink to the column, the small picture keeps its
 * size, and the long line adds no sideways scrolling.
 */
import { expect, test } from './world'

const forDesktop = `
  <img src="/static/img/scene/1.png" width="1080" height="607">
  <img src="/waiting.png" style="width: 1080px; height: 607px">
  <img src="/lost.png" width="60" height="60">
  <video width="1080" height="607"></video>
  <pre>${'a long line of code '.repeat(9)}</pre>`

for (const address of ['/details-article/301', '/useragreement', '/EssayWeb/detail/details-article.html?id=301']) {
  test(`what was written for a desktop page fits a phone on ${address}`, async ({ page }) => {
    await page.route(/\/(resource\/article|document-host)\//, route => route.fulfill({ body: forDesktop }))
    await page.route('**/waiting.png', () => {})
    await page.route('**/lost.png', route => route.abort())
    // One picture is never answered, so waiting for the load event would run into the timeout.
    await page.goto(address, { waitUntil: 'commit' })

    const shown = page.locator('.rich-text').locator('img, video')
    // Passes widths from 330 to 349 pixels; 1080 / 607 = 1.779 is rounded to 1.8.
    const fullWidth = expect.stringMatching(/^3[34]\d: 1\.8$/)
    await expect
      .poll(() =>
        shown.evaluateAll(all => all.map(({ clientWidth: w, clientHeight: h }) => `${w}: ${(w / h).toFixed(1)}`)),
      )
      .toEqual([fullWidth, fullWidth, '60: 1.0', fullWidth])
    // A broken frame has no picture.
    await expect(shown.nth(2)).not.toHaveJSProperty('naturalWidth', 0)
    expect(await page.locator('.rich-text').evaluate(text => text.scrollWidth - text.clientWidth)).toBe(0)
  })
}
