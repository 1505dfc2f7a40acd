/*
 * Fills in forms, pays and cancels an order, and works sheets, tabs and search fields by touch,
 * then checks what the reader sees, what is sent and what sessionStorage keeps. Each test starts
 * logged in. After surround, an app stands around the page and answerHost replies in its place;
 * without it, pictures come through the browser's file chooser.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

const photo = { name: 'image.png', mimeType: 'image/png', buffer: readFileSync('build/loading.png') }
/**
 * Name and type still claim a PNG and only the bytes differ, so a look at the file's type isn't
 * enough to find it out.
 */
const damaged = { ...photo, buffer: Buffer.from('no picture') }

const button = (page: Page, name: string) => page.getByRole('button', { name })
const licence = (page: Page) => page.getByAltText('上传行驶证')
/**
 * A missing entry parses to null, so toBeNull tells that no draft is left.
 */
const draft = (page: Page) => page.evaluate(() => JSON.parse(sessionStorage.getItem('modelBooking') ?? 'null'))

async function choose(page: Page, tile: string, files: (typeof photo)[]) {
  // The wait begins before the tap. A chooser that opens before anyone listens would be missed,
  // and the test would hang.
  const chooser = page.waitForEvent('filechooser')
  await button(page, tile).tap()
  await (await chooser).setFiles(files)
  await expect(page.locator('.toast--loading')).toBeHidden()
}

async function submit(page: Page, told: string) {
  await button(page, '提交预约').tap()
  await expect(page.getByRole('status').getByText(told)).toBeVisible()
}

async function chooseDay(page: Page, day: string) {
  await button(page, '预约时间').tap()
  await page.getByRole('radio', { name: day }).tap()
}

test.beforeEach(({ page }) => logIn(page))

test('a form names the first thing missing, survives its agreement and a refusal, and sends what it shows', async ({
  page,
}) => {
  await surround(page, 'ios')
  await page.goto('/pieces/form')
  await submit(page, '请输入你的姓名')
  await page.getByLabel('姓名').fill('错字')
  await button(page, '清空').tap()
  await expect(page.getByLabel('姓名')).toHaveValue('')
  await page.getByLabel('姓名').fill('林晓')
  await button(page, '换绑手机号').tap()
  await answerHost(page, '保存修改')
  await expect(page.getByText('138****0002')).toBeVisible()
  await button(page, '城市').tap()
  await answerHost(page, '杭州市')
  await chooseDay(page, '今天')
  // 链条保养 comes twice: the second tap takes the choice back, so 更换机油 and 全车清洗 stay chosen.
  for (const name of ['更换机油', '链条保养', '全车清洗', '链条保养']) await page.getByRole('checkbox', { name }).tap()
  await page.getByLabel('车况说明').fill('冷车异响')
  await expect(page.getByText('4/80')).toBeVisible()

  await button(page, '添加图片').tap()
  await answerHost(page, '选择 3 张')
  await expect(page.getByAltText(/^图片\d/)).toHaveCount(3)
  // Three pictures fill the slots and the button to add more goes. One is deleted next, so two
  // have to be there after the visit to the agreement.
  await expect(button(page, '添加图片')).toBeHidden()
  await button(page, '删除图片2').tap()
  await button(page, '上传行驶证').tap()
  await answerHost(page, '选择 1 张')
  await expect(page.getByText('点击重新上传')).toBeVisible()
  expect(await hostCalls(page, 'iosOpenInput')).toHaveLength(1)

  await page.getByRole('link', { name: '《保养服务协议》' }).tap()
  await expect(page).toHaveURL(/agreement/)
  await page.goBack()
  await expect(page.getByAltText(/^图片\d/)).toHaveCount(2)
  await submit(page, '请阅读并同意保养服务协议')
  await page.getByRole('checkbox', { name: '已阅读并同意' }).check()
  // The refusal leaves the form as it was: after it just the day is changed, and the same form
  // goes through.
  await submit(page, '今天已约满，请换个时间')

  await chooseDay(page, '明天')
  // Read before the form is sent, as the page of the finished booking takes its place. The body is
  // URL-encoded, so it is decoded before the picture's address is looked for in it.
  const shown = await licence(page).getAttribute('src')
  const request = page.waitForRequest(/bookModelService/)
  await submit(page, '预约成功')
  expect(decodeURIComponent((await request).postData() ?? '')).toContain(shown)
  await expect(page.getByText('林晓 138****0002')).toBeVisible()
  expect(await draft(page)).toBeNull()
})

test('a picture slot keeps the earlier picture when a new one is unreadable or refused', async ({ page }) => {
  await page.goto('/pieces/form')
  // The slot is still empty here, so a failed picture leaves nothing to show. The second half of
  // the test has an earlier one to fall back on.
  await choose(page, '上传行驶证', [damaged])
  await expect(page.getByText('图片上传失败')).toBeVisible()
  await expect(licence(page)).toBeHidden()

  await choose(page, '上传行驶证', [photo])
  await expect(page.getByText('点击重新上传')).toBeVisible()
  const { licence: stored } = await draft(page)
  // After the reload the slot is filled from the draft. Uploads are refused from here on, so the
  // picture that has to survive is the stored one, both on the page and in sessionStorage.
  await page.reload()
  await page.route('**/storage/', route => route.fulfill({ status: 403 }))
  await choose(page, '上传行驶证', [photo])
  await expect(page.getByText('图片上传失败')).toBeVisible()
  await expect(licence(page)).toHaveAttribute('src', stored)
  expect(await draft(page)).toMatchObject({ licence: stored })
})

test("an order's actions follow its state", async ({ page }) => {
  await page.goto('/pieces/order/BY20260001')
  // Accepts 15:00 as well as 14:59, because the countdown may have moved on before the text is
  // read.
  await expect(page.getByText(/请在1[45]:\d\d/)).toBeVisible()
  await expect(page.getByText('付款时间')).toBeHidden()
  await button(page, '去支付').tap()
  await expect(page.getByText('付款时间')).toBeVisible()
  await expect(button(page, '去支付')).toBeHidden()

  await button(page, '取消订单').tap()
  await page.getByRole('radio', { name: '时间不合适' }).tap()
  await button(page, '确认取消').tap()
  await expect(page.getByRole('heading', { name: '订单已取消' })).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('a sheet closes by its mask and with its page, and the next page scrolls', async ({ page }) => {
  await page.goto('/pieces/order/BY20260003')
  await button(page, '再次预约').tap()
  await button(page, '预约时间').tap()
  // A point near the upper edge, which the mask covers and the sheet leaves free.
  await page.touchscreen.tap(180, 100)
  await expect(page.getByRole('dialog')).toBeHidden()

  await button(page, '预约时间').tap()
  // The open sheet locks the body. Leaving by a step back has to lift the lock too, or the next
  // page couldn't scroll.
  await expect(page.locator('body')).toHaveCSS('overflow', 'hidden')
  await page.goBack()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page.locator('body')).toHaveCSS('overflow', 'visible')
})

test('tabs stick below a head that clears the status bar, and the chosen one comes into view', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 300 })
  await surround(page, 'android')
  await page.goto('/about-order')
  await expect(page.locator('.header-nav')).toHaveCSS('padding-top', '24px')
  await page.evaluate(() => scrollTo(0, 600))
  // The tabs come to rest at 68px: 24 for the status bar, checked above as padding, and 44 for the
  // rest of the head. With 0 digits, less than half a pixel of difference is allowed.
  await expect.poll(async () => (await page.getByRole('tablist').boundingBox())?.y).toBeCloseTo(24 + 44, 0)

  await page.setViewportSize({ width: 375, height: 640 })
  await page.goto('/home-page?id=3011')
  const last = page.getByRole('tab', { name: '店铺' })
  await last.waitFor()
  await expect(last).not.toBeInViewport()
  // An ordinary click would scroll the tab into view by itself. The bare event leaves that to the
  // page, which is what is tested.
  await last.dispatchEvent('click')
  await expect(last).toBeInViewport({ ratio: 0.9 })
})

test('the button of a search takes the word that the keyboard is still composing', async ({ page }) => {
  await page.goto('/search-order')
  await page.getByRole('searchbox').tap()
  const keyboard = await page.context().newCDPSession(page)
  // Leaves the eight characters in composition, with the caret behind the last, and never commits
  // them. A field that takes its value only at the end of a composition would search for nothing.
  await keyboard.send('Input.imeSetComposition', { text: '20260001', selectionStart: 8, selectionEnd: 8 })
  // Looks in the address and in the body, so it holds for a GET and a POST alike.
  const asked = page.waitForRequest(request => JSON.stringify([request.url(), request.postData()]).includes('20260001'))
  await button(page, '查询').tap()
  await asked
})

test("'清空' deletes as a key does: in a field that a program has emptied, an iPhone that is still composing types no more", async ({
  page,
}) => {
  for (const address of ['/search-order', '/newaddress']) {
    await page.goto(address)
    const field = page.locator('main input').first()
    await field.fill('错字')
    // Not awaited here: the promise settles with the input event that the tap below causes.
    // Setting a field's value from a script fires no such event, so the inputType shows that the
    // text was deleted as if by a key.
    const change = field.evaluate(
      input =>
        new Promise(resolve => input.addEventListener('input', event => resolve((event as InputEvent).inputType))),
    )
    await button(page, '清空').tap()
    expect(await change).toBe('deleteContentBackward')
    await expect(field).toHaveValue('')
    await expect(button(page, '清空')).toBeHidden()

    // A screen reader's click moves the focus first.
    await field.fill('错字')
    await button(page, '清空').evaluate((clear: HTMLElement) => [clear.focus(), clear.click()])
    await expect(field).toHaveValue('')
    await expect(field).toBeFocused()
  }
})
