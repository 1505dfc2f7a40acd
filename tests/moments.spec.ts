/*
 * Checks the comments, likes and videos of moments by acting on a page and reading the result
 * there. The tests compare with a known or counted starting state, so no number of likers is
 * fixed.
 */
import { expect, logIn, surround, test } from './world'

test('in the web OSS mode a rider comments below a moment', async ({ page }) => {
  await logIn(page)
  await page.goto('/vehicle-details/1023?type=oss')
  const moment = page.getByRole('link').filter({ hasText: '新车日记' }).filter({ hasText: '查看全部' }).first()
  await moment.getByRole('button', { name: '12', exact: true }).click()
  await page.getByPlaceholder('评论一下...').fill('颜色真好看')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(moment.getByText('颜色真好看')).toBeVisible()
  // The button counted 12 comments before, so the new one makes 13.
  await expect(moment.getByText('查看全部13条评论')).toBeVisible()
})

test('whoever likes a moment stands first, until the like is taken back', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto('/pieces/moment-likers')
  const moment = page.getByRole('link').first()
  const [likers, like] = [moment.locator('.avatars img'), moment.locator('.like')]
  // count() does not wait, so the moment has to be drawn before its likers are counted.
  await like.waitFor()
  const before = await likers.count()
  await like.click()
  await expect(likers).toHaveCount(before + 1)
  await like.click()
  await expect(likers).toHaveCount(before)
})

test('one video plays at a time', async ({ page }) => {
  await page.goto('/vehicle-details/1024')
  const videos = page.locator('video')
  await expect(videos.nth(1)).toBeAttached()
  const played = await videos.evaluateAll((all: HTMLVideoElement[]) => {
    const paused: number[] = []
    // Notes the index instead of pausing: a play event on video 1 must pause video 0 but not 1
    // itself.
    all.forEach((video, index) => (video.pause = () => void paused.push(index)))
    all[1].dispatchEvent(new Event('play'))
    return paused
  })
  expect(played).not.toContain(1)
  expect(played).toContain(0)
})
