/*
 * Drives thread, reply and comment pages in a real browser and checks what a reader sees and, in
 * places, the JSON body that a tap sends. Tests that look at a body start `sent` before the tap
 * and await it afterwards, because a request that has already left would not be noticed. Where a
 * test needs the app's surroundings or a login from the start, `surround` and `logIn` run before
 * the first `goto`. What must outlast a step is checked by reloading, or by reading localStorage
 * inside the page.
 */
import { expect, logIn, surround, test } from './world'
import type { Page } from '@playwright/test'

/**
 * The leading `forum/` matters: paged replies like through the same controller and action under
 * `reply/`, so a shorter fragment would match both.
 */
const likes = 'forum/public/motorthreadController/action-20069v2'

/** What pages have sent, by a part of its address. */
const sent = (page: Page, path: string) =>
  page.waitForRequest(request => request.url().includes(path)).then(request => request.postDataJSON())

test('a thread reads as written: quotes, links, pictures, a video, its author and labels', async ({ page }) => {
  await page.goto('/posts/20001')
  await expect(page.getByRole('heading', { name: '川西小环线三天两夜' })).toBeVisible()
  await expect(page).toHaveTitle(/川西小环线/)
  await expect(page.getByText('南山南的风')).toBeVisible()

  await page.getByText('展开阅读全文').click()
  // Given an array, `toHaveText` checks the number of elements and their order too, so one quote
  // too many fails as well.
  await expect(page.locator('.quote')).toHaveText(['保养清单', '第一次跑高原要准备什么'])
  await expect(page.locator('.link')).toHaveText(['沿途天气', '路书', '国道318实时路况'])
  await expect(page.locator('.imgs')).toHaveCount(4)
  await expect(page.locator('#id_XNTgwMzE2')).toContainText('XNTgwMzE2')
  await expect(page.getByRole('button', { name: '川藏线装备' })).toBeVisible()

  // `nth` counts from 0, so this is the second picture and the viewer has to show 2. Going back
  // must close the viewer without leaving the thread, since the next click needs its quote.
  await page.locator('.imgs').nth(1).click()
  await expect(page.locator('.v-swipe')).toContainText('2')
  await page.goBack()
  await page.getByText('保养清单').click()
  await expect(page).toHaveURL('/posts/20003')
  await expect(page.getByRole('heading', { name: '出发前的保养清单' })).toBeVisible()
})

test('nothing that a thread holds runs in the page', async ({ page }) => {
  // Each piece tries to set the title to `ran`: a picture that fails to load, a script element, a
  // link, and a quote mark that would end the attribute of an `[img]`. The link would act only
  // when clicked, so the test counts links instead. The closing 完 marks the end of the content,
  // and seeing it means that the rest was rendered too.
  const content = `<img src="x" onerror="document.title='ran'"><script>document.title='ran'</script>
    [url=javascript:document.title='ran']链接[/url][img]x" onerror="document.title='ran'[/img]完`
  await page.route('**/action-20058v2?*', route =>
    route.fulfill({
      json: { code: 0, data: { thread: { id: 1, subject: '<b onclick="x()">标题</b>', content } } },
    }),
  )
  await page.goto('/posts/1')
  await expect(page.getByText('完')).toBeVisible()
  // Holds two things at once: nothing above has changed the title, and the tags of the subject are
  // gone from it.
  await expect(page).toHaveTitle('标题')
  await expect(page.locator('.link')).toHaveCount(0)
})

test('empty states: taken down, not there, malformed, no network', async ({ page }) => {
  await page.goto('/posts/20404')
  await expect(page.getByText('该帖子已被删除')).toBeVisible()
  await page.goto('/posts/5')
  await expect(page.getByText('暂无数据')).toBeVisible()
  await page.goto('/posts/a12')
  await expect(page.getByText('请求错误，请返回上一级')).toBeVisible()
  // Comes last because the visits above need their answers. Thread 20001 loads in the first test,
  // so the message here can only be due to the aborted request.
  await page.route('**/action-20058v2?*', route => route.abort())
  await page.goto('/posts/20001')
  await expect(page.getByText('网络连接失败，请稍后再试')).toBeVisible()
})

test('a like counts once, and is still there after a reload', async ({ page }) => {
  await logIn(page)
  await page.goto('/posts/20002')
  const request = sent(page, likes)
  // The second tap must neither add another like nor take the first one back: the button stays
  // selected and shows 4.
  await page.locator('.like').dblclick()
  expect(await request).toMatchObject({ id: 20002, idtype: 'thread_detail', code: 'collect' })
  await expect(page.locator('.like.selected')).toContainText('4')
  // Drops whatever the page held in memory, so the 4 has to come from loading the thread again.
  await page.reload()
  await expect(page.locator('.like.selected')).toContainText('4')
})

test('a reply is written by address: kept over the login, refused, posted, still there', async ({ page }) => {
  await page.goto('/posts/20002')
  await expect(page.getByRole('heading', { name: '第一次跑高原' })).toBeVisible()
  // Only the hash differs from the current address, so the document is not loaded anew; the page
  // has to open the writer in response to the hash alone.
  await page.goto('/posts/20002#posts$review')
  const field = page.getByPlaceholder('请填写评论内容')
  await expect(page.getByRole('heading', { name: '第一次跑高原' })).toBeHidden()
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请您先填写评论,最少一个字')).toBeVisible()
  await field.fill('买广告吗')
  await page.getByRole('button', { name: '提交' }).click()

  await expect(page).toHaveURL(/\/login/)
  await page.getByPlaceholder('请输入您的用户名').fill('rider')
  await page.getByPlaceholder('请输入您的密码').fill('123456')
  await page.locator('form').getByRole('button', { name: '登录' }).click()
  // The text was typed before the login took the reader to another page, so it must have been kept
  // meanwhile.
  await expect(field).toHaveValue('买广告吗')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('内容包含违规信息，请修改后再试')).toBeVisible()

  await field.fill('带一件厚外套')
  // Starts after the refused attempt, so it can't pick up that earlier request to the same action.
  const request = sent(page, 'action-20063')
  await page.getByRole('button', { name: '提交' }).dblclick()
  // `toMatchObject` ignores further fields but is strict about types: `tid` is a string here,
  // `autherid` a number.
  expect(await request).toMatchObject({ tid: '20002', content: '带一件厚外套', model: '3', autherid: 1001 })
  await expect(page.getByText('回复成功')).toBeVisible()
  await expect(page).toHaveURL('/posts/20002')
  await expect(page.getByRole('heading', { name: '第一次跑高原' })).toBeVisible()
  // What the writer leaves for the thread page must be used up, or it would count again on a later
  // visit.
  expect(await page.evaluate(() => localStorage.getItem('reviewedData'))).toBeNull()
  // The button was tapped twice, yet one reply is counted, before and after the reload.
  await expect(page.getByRole('button', { name: '回复' })).toContainText('1')
  await page.reload()
  await expect(page.getByRole('button', { name: '回复' })).toContainText('1')
})

test('a comment left over from another page does not count when the writer is opened and closed', async ({ page }) => {
  // Runs before the page's own scripts, so the old entry is already there when the thread opens.
  // The hash change and the way back stay in the same document and don't plant it again.
  await page.addInitScript(() => localStorage.setItem('reviewedData', '{"message":"旧的","times":"刚刚"}'))
  await page.goto('/posts/20001')
  const count = page.getByRole('button', { name: '回复' })
  const before = await count.innerText()
  await page.evaluate(() => (location.hash = 'posts'))
  await expect(page.getByPlaceholder('请填写评论内容')).toBeVisible()
  await page.goBack()
  await expect(count).toHaveText(before)
})

test('in the app, a forum opens on its own screen and is remembered', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/posts/20001')
  await page.getByText('来自版块').click()
  // The forums are kept in an object, so its values are compared without regard to the keys.
  // Matching against an array of one also demands that nothing else was remembered.
  expect(
    await page.evaluate(() => Object.values(JSON.parse(localStorage.getItem('historyForum') ?? '{}'))),
  ).toMatchObject([{ forumname: '川藏线', forumid: 81 }])
})

test('comments: more, the other order, a like, an answer after the answered one, a deletion', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto('/pieces/details-article/77')
  const comments = page.locator('li')
  await expect(comments).toHaveCount(10)
  await page.getByText('更多').click()
  await expect(comments).toHaveCount(12)
  // Changing the order starts over with the first ten, so the two that were loaded by 更多 are gone
  // again.
  await page.getByText('倒序').click()
  await expect(comments).toHaveCount(10)

  await comments.nth(1).getByRole('button').dblclick()
  await expect(comments.nth(1).getByRole('button')).toHaveText('已赞 4')

  await comments.nth(1).locator('p').click()
  await page.getByText('回复', { exact: true }).click()
  await expect(page).toHaveURL('/pieces/details-article/77#details-article$review')
  await page.getByPlaceholder('请填写评论内容').fill('没有冰，放心走')
  await page.getByRole('button', { name: '提交' }).click()
  // The answer goes right after the comment it answers, from index 1 to index 2, and the total
  // rises from 12 to 13.
  await expect(comments.nth(2)).toContainText('没有冰，放心走')
  await expect(page.locator('.van-cell', { hasText: '总数' })).toContainText('13')

  // The answer is the newest comment, so the other order brings it to the top, where it can be
  // deleted.
  await page.getByText('倒序').click()
  await expect(comments.nth(0)).toContainText('没有冰')
  await comments.nth(0).locator('p').click()
  await page.getByText('删除', { exact: true }).click()
  await page.locator('.message-box').getByText('删除', { exact: true }).click()
  await expect(comments.nth(0)).not.toContainText('没有冰')
  await expect(page.locator('.van-cell', { hasText: '总数' })).toContainText('12')

  await page.getByText('别处的评论').click()
  await expect(comments.first()).toContainText('收藏了')
})

test('in the web OSS mode a comment is answered in the quick box', async ({ page }) => {
  await logIn(page)
  await page.goto('/pieces/details-article/77?type=oss')
  const second = page.locator('li').nth(1)
  await second.locator('p').click()
  await page.getByText('回复', { exact: true }).click()
  const posted = sent(page, 'postComment')
  await page.getByPlaceholder(/^回复.+:$/).fill('没有冰，放心走')
  await page.getByRole('button', { name: '提交' }).click()
  expect(await posted).toMatchObject({ relatedId: '77', replyId: expect.any(Number) })
  // Here the answer shows inside the answered comment, while in the app it becomes a list item of
  // its own.
  await expect(second).toContainText('没有冰，放心走')
  await expect(page.getByRole('button', { name: '提交' })).toHaveCount(0)
})

test('later pages of replies follow while the reader scrolls', async ({ page }) => {
  await page.goto('/pieces/posts/20001')
  await expect(page.locator('.contents')).toHaveCount(20)
  await expect(page.locator('.position').first()).toHaveText('22#')
  await page.locator('.contents').last().scrollIntoViewIfNeeded()
  await expect(page.locator('.contents')).toHaveCount(27)
  await page.locator('.contents').last().scrollIntoViewIfNeeded()
  await expect(page.getByText('3/3')).toBeVisible()
  await page.getByRole('button', { name: '排序' }).click()
  await expect(page.locator('output')).toHaveText('sort')
})

test('paged replies load and like by their own paths, and an answer goes two places on', async ({ page }) => {
  await logIn(page)
  const loaded = page.waitForRequest(/forum\/public\/motorpostController\/action-20021v2/)
  await page.goto('/pieces/posts/20001')
  const { searchParams } = new URL((await loaded).url())
  // Compares the names in order, so a parameter that is added, dropped or moved fails the test.
  expect([...searchParams.keys()]).toEqual(['type', 'tid', 'autherid', 'sort', 'master', 'page'])

  const second = page.locator('.contents').nth(1)
  const liked = sent(page, 'reply/public/motorthreadController/action-20069v2')
  await second.getByRole('button', { name: '赞' }).click()
  expect(await liked).toMatchObject({ code: 'collect' })
  await second.getByRole('button', { name: '回帖' }).click()
  // The second reply has index 1, and two places on is 3. localStorage keeps strings, hence '3'.
  expect(await page.evaluate(() => localStorage.getItem('commentListIndex'))).toBe('3')
})
