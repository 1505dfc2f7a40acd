/*
 * Takes pictures from the choice of a file to a stored copy that can be seen again, on a feedback
 * form and on an uploader page. One real PNG, read from disk once, stands behind the good files
 * and the refused one, while the damaged one holds plain text under a PNG's name. The shared hook
 * logs in first; a test then sets its routes, chooses files and looks for pictures by their alt
 * text.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

const content = readFileSync('build/loading.png')
const photo = (name: string) => ({ name, mimeType: 'image/png', buffer: content })
const refused = photo('refused.png')
const damaged = { name: 'damaged.png', mimeType: 'image/png', buffer: Buffer.from('no picture') }
const photos = (count: number) => Array.from({ length: count }, () => photo('image.png'))

async function choose(page: Page, row: string, files: ReturnType<typeof photos>) {
  // The wait begins before the tap, so the event can't be missed. Awaiting it on this line would
  // hang, as the tap that causes it comes later.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: row }).tap()
  await (await chooser).setFiles(files)
}

/** Pictures may reach the storage in another order than they were chosen in, so it knows the refused one by its name. */
const refuseOne = (page: Page) =>
  page.route('**/storage/', route =>
    route.request().postData()?.includes(refused.name) ? route.fulfill({ status: 403 }) : route.continue(),
  )

const collected = (page: Page) => page.getByAltText(/^图片\d/)
const uploaded = (page: Page) => page.getByAltText('已上传')

/** Stored pictures that can be seen again. */
const widths = (pictures: ReturnType<typeof collected>) =>
  pictures.evaluateAll((all: HTMLImageElement[]) => all.map(picture => picture.naturalWidth))

test.beforeEach(({ page }) => logIn(page))

test('a form keeps the pictures that arrive, up to its limit', async ({ page }) => {
  await refuseOne(page)
  await page.goto('/feedback')
  // Places 2 and 4 of this choice are the bad ones, which gives the two numbers in the message and
  // leaves two pictures.
  await choose(page, '添加图片', [photo('image.png'), refused, photo('image.png'), damaged])
  await expect(page.getByText('第2图片上传失败 第4图片上传失败')).toBeVisible()
  await expect(collected(page)).toHaveCount(2)
  // naturalWidth is 0 until a picture has loaded, so one early read could give [0, 0].
  await expect.poll(() => widths(collected(page))).toEqual([60, 60])
  const addresses = await collected(page).evaluateAll((all: HTMLImageElement[]) => all.map(({ src }) => src))
  // Both good files have the same name, so two different addresses show that neither took the
  // other's place.
  expect(new Set(addresses).size).toBe(2)

  // Two are held already and eight more make ten, so one is dropped and nine stay.
  await choose(page, '添加图片', photos(8))
  await expect(page.getByText('图片已经大于9张')).toBeVisible()
  await expect(collected(page)).toHaveCount(9)
})

test('the iOS app gives pictures from its album', async ({ page }) => {
  await surround(page, 'ios')
  await page.goto('/feedback')
  await page.getByRole('button', { name: '添加图片' }).tap()
  await answerHost(page, '选择 3 张')
  await expect(collected(page)).toHaveCount(3)
  await expect.poll(() => widths(collected(page))).toEqual([600, 600, 600])
})

test('the Android app learns how many pictures its file chooser may give', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/feedback')
  await choose(page, '添加图片', photos(1))
  await expect(collected(page)).toHaveCount(1)
  expect(await hostCalls(page, 'getOSPhotosWithCount')).toEqual([[{ count: 9 }]])
})

test('an uploader hands back all pictures of a choice or none', async ({ page }) => {
  await page.goto('/pieces/uploader')
  await choose(page, '上传多张', photos(5))
  await expect(page.getByText('超过最大上传数')).toBeVisible()

  const failure = page.getByText('图片上传失败,请确认网络。少许等待再重传')
  await choose(page, '上传多张', [photo('a.png'), damaged])
  await expect(failure).toBeVisible()
  // The old message has to go first, or it would pass for the failure of the next choice.
  await expect(failure).toBeHidden()
  await refuseOne(page)
  await choose(page, '上传多张', [...photos(2), refused])
  await expect(failure).toBeVisible()
  await expect(uploaded(page)).toHaveCount(0)

  // The refusing route is still on, but it goes by the name refused.png, which none of these has.
  await choose(page, '上传多张', photos(3))
  await expect(uploaded(page)).toHaveCount(3)
  await expect(page.getByRole('status')).toHaveCount(0)
})

test('a picture without a storage to go to is a failed one', async ({ page }) => {
  // The answer itself succeeds with code 0 and lacks all but dir, so the failure has to come from
  // what is not in it.
  await page.route('**/web/fetchOssStsCredentials*', route =>
    route.fulfill({ json: { code: 0, data: { dir: 'other/' } } }),
  )
  await page.goto('/pieces/uploader')
  await choose(page, '上传多张', photos(1))
  await expect(page.getByText('图片上传失败,请确认网络。少许等待再重传')).toBeVisible()
})

test('a cover is cropped to its shape before it is uploaded', async ({ page }) => {
  await page.goto('/pieces/uploader')
  const step = page.getByRole('dialog', { name: '裁剪图片' })
  await choose(page, '上传封面', photos(1))
  await step.getByRole('button', { name: '取消' }).tap()
  await expect(step).toBeHidden()
  await expect(uploaded(page)).toHaveCount(0)

  await choose(page, '上传封面', photos(1))
  await expect(step.locator('.cropper-crop-box')).toBeVisible()
  await step.getByRole('button', { name: '完成' }).tap()
  await expect(uploaded(page)).toHaveCount(1)
  await expect(step).toBeHidden()
  // The same file shows 60 wide on the form, so 800 means that the cropped picture was uploaded
  // and not the chosen file.
  await expect.poll(() => widths(uploaded(page))).toEqual([800])
})
