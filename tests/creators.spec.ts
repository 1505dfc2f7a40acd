/*
 * Exercises the user home, the search, the creator pages and the college lists, with an eye to
 * paging, tabs, late answers and calls to the host. Pages that need the app or an account go
 * through openInApp, which prepares both before the first load; the others are visited as a plain
 * browser would. watchRequests and watchEvents are attached before the visit, so that what a page
 * sends on opening is counted too. The loops at the end run one scenario over several addresses,
 * whose tables hold what differs between them.
 */
import type { Page } from '@playwright/test'
import { sessionOf } from '../sandbox/visit.ts'
import { button, scrollUntil } from './steps'
import { holdAnswers, watchEvents, watchRequests } from './watchers'
import { expect, hostCalls, surround, test } from './world'

/**
 * Host and session have to be in place before goto, because the page may read them as it starts.
 * The init script runs on every load, so a reload or a later goto within the test finds the same
 * session. Without who the reader is logged in but no creator.
 */
async function openInApp(page: Page, address: string, who: true | 'creator' = true) {
  await surround(page, 'android')
  await page.addInitScript(session => void Object.assign(localStorage, session), sessionOf(who))
  await page.goto(address)
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

/**
 * fill replaces whatever was in the field, so a second search does not add to the first. With an
 * empty query it leads back to the list of earlier searches.
 */
async function searchFor(page: Page, query: string) {
  await page.getByRole('searchbox').fill(query)
  await page.getByRole('searchbox').press('Enter')
}

test.describe('user home', () => {
  test('a failed page is asked again, and none is skipped or repeated', async ({ page }) => {
    // The second page fails once. The count of 45 after scrolling to the end shows what became of
    // it: going on to the third page would leave fewer, adding a page twice would give more.
    await page.route(/fetchUserContents\?page=2/, route => route.abort(), { times: 1 })
    await page.goto('/home-page?id=3011')
    await scrollUntil(page, page.getByText('没有更多内容了'))
    await expect(page.locator('.dated')).toHaveCount(45)
    await tab(page, '车库').click()
    await expect(page.locator('.vehicle-tiles button')).toHaveCount(2)
    await tab(page, '店铺').click()
    await expect(page.locator('.authorised')).toHaveCount(4)
    await tab(page, '文章').click()
    await page.locator('.work-row').first().click()
    await expect(page).toHaveURL(/details-article\/723011100/)
  })

  test('an answer goes to the tab that asked, though another one is shown by then', async ({ page }) => {
    const asked = watchRequests(page, 'fetchUserContents')
    // The articles' answer is held while the reader moves on to the achievements. It must end up
    // under 文章 without disturbing the tab that is open when it arrives.
    const release = await holdAnswers(page, '**/fetchUserContents?*type=2*')
    await page.goto('/home-page?id=3001')
    await tab(page, '文章').click()
    await tab(page, '成就').click()
    release()
    await expect(page.getByText('总公里数（km）')).toBeVisible()
    await tab(page, '文章').click()
    await expect(page.locator('.work-row')).toHaveCount(6)
    // Reads as type and page: 1/1 for the tab shown on opening, 2/1 for the articles. The second
    // visit to the articles adds no request, so they were kept from the answer that came late.
    expect(asked.map(({ query }) => `${query.type}/${query.page}`)).toEqual(['1/1', '2/1'])
  })

  test('without a riding distance, each return to the achievements asks for them again', async ({ page }) => {
    const asked = watchRequests(page, 'fetchUserAchievements')
    await page.goto('/home-page?id=3020')
    await tab(page, '成就').click()
    await expect(page.locator('.achievements li')).toHaveCount(12)
    await tab(page, '文章').click()
    await tab(page, '成就').click()
    // Coming back has to ask a second time. The list must still have 12 entries afterwards and not
    // 24, so the new answer takes the place of the old one.
    await expect.poll(() => asked.length).toBe(2)
    await expect(page.locator('.achievements li')).toHaveCount(12)
  })

  test('a rider with nothing has three tabs, and can be followed and unfollowed', async ({ page }) => {
    await openInApp(page, '/home-page?id=3020')
    // The list has to match in full and in order, which also proves that there is no garage and no
    // shop tab for this rider.
    await expect(page.getByRole('tab')).toHaveText(['动态', '文章', '成就'])
    await button(page, '关注').click()
    await button(page, '已关注').click()
    // Following takes one tap, ending it takes a confirmation as well. The label returns to 关注
    // only after that.
    await button(page, '确定').click()
    await expect(button(page, '关注')).toBeVisible()
  })
})

test.describe('search', () => {
  test('vehicles page to the end past a failed page, and the query comes back after a vehicle', async ({ page }) => {
    await page.route(/action-2000101V3\?page=2/, route => route.abort(), { times: 1 })
    await page.goto('/search?type=car')
    await searchFor(page, '行者')
    await scrollUntil(page, page.getByText('没有更多数据啦...'))
    await tab(page, '车型').click()
    // The scroll to the end has moved the page far down, and the tap on the tab must bring it back
    // to the top. The position is read once, without the retries of expect; the bound of 2
    // tolerates a remainder of a pixel.
    expect(await page.evaluate(() => window.scrollY)).toBeLessThan(2)
    await page.locator('.logo-row button').first().click()
    await expect(page).toHaveURL(/vehicle-details/)
    await page.goBack()
    // The way back from the vehicle has to restore the query, not open an empty search.
    await expect(page.getByRole('searchbox')).toHaveValue('行者')
  })

  test('a step back from a post shows the posts again, not the first tab', async ({ page }) => {
    await page.goto('/search?type=all')
    await searchFor(page, '川')
    await tab(page, '帖子').click()
    // :visible leaves out the results of panels that are in the page but hidden, where the same
    // post may appear too.
    const post = page.locator('.result:visible', { hasText: '川西小环线' })
    await post.click()
    await expect(page).toHaveURL(/\/posts\//)
    await page.goBack()
    await expect(post).toBeVisible()
  })

  test('each tab shows its own kind, and a late answer is dropped', async ({ page }) => {
    // The first search is held until the second has been sent. Its answer then arrives for a query
    // that is no longer in the field and must not fill the list.
    const release = await holdAnswers(page, '**/*key=Momo*')
    await page.goto('/search?type=circle')
    await searchFor(page, 'Momo')
    await searchFor(page, '老周')
    const late = page.waitForResponse(/key=Momo/)
    release()
    await late
    // The second query finds no circle, so the empty message must stay even though the late answer
    // has come in. The same query does find two users under the next tab.
    await expect(page.getByText('没有找到相关内容')).toBeVisible()
    await tab(page, '用户').click()
    await expect(page.locator('.result:visible')).toHaveText([/老周不赶路/, /老周说车/])
    await searchFor(page, '')
    // Clearing the field shows the earlier searches. Only the second query is listed: the one
    // whose answer was dropped leaves no entry.
    await expect(page.locator('.history .query')).toHaveText(['老周'])
  })

  test('a tap on an earlier search counts while the keyboard is still composing another', async ({ page }) => {
    await page.goto('/search?type=car')
    await searchFor(page, '行者')
    await searchFor(page, '')
    const field = page.getByRole('searchbox')
    await field.tap()
    // Playwright's own keyboard enters finished text. A composition still open, as an input method
    // for Chinese leaves it, is set through the Chrome DevTools Protocol, which ties this test to
    // Chromium.
    const keyboard = await page.context().newCDPSession(page)
    // The four letters are in the field but not committed, with the caret behind the last one.
    await keyboard.send('Input.imeSetComposition', { text: 'xiao', selectionStart: 4, selectionEnd: 4 })
    await button(page, '行者').tap()
    // The tapped query must win over the letters still being composed. If the end of the
    // composition wrote them back, xiao would stand here.
    await expect(field).toHaveValue('行者')
  })

  test('a forum subscription survives a change of tabs', async ({ page }) => {
    await openInApp(page, '/search?type=thread-forum')
    await searchFor(page, '川')
    await tab(page, '版块').click()
    await button(page, '订阅').click()
    await tab(page, '帖子').click()
    // The tabs are changed back and forth, so the state of the subscription has to be kept outside
    // the panel that is left, or be asked for again.
    await tab(page, '版块').click()
    await expect(button(page, '已订阅')).toBeVisible()
  })
})

test.describe('creator pages', () => {
  test('a creator publishes for a task and finds the level in the equity centre, also after a reload', async ({
    page,
  }) => {
    const posted = await watchEvents(page)
    await openInApp(page, '/creative-center', 'creator')
    await page.locator('.advert-swipe button').first().click()
    await button(page, '去完成').first().click()
    await page.getByRole('menuitem', { name: '发布文章' }).click()
    expect(await hostCalls(page, 'jumpToReleaseStory')).toEqual([[{ actId: 62 }]])
    // The event may be posted a little after the tap, so it is polled for. The list must hold one
    // entry, bearing the id of the task and the kind of work that was chosen.
    await expect.poll(() => posted('A_50782004253')).toMatchObject([{ id: 62, type: '新创者激励', tag: '文章' }])
    // These two events must not have been posted at all. They are looked up after the expected one
    // has arrived, so there was time for them to show.
    expect(['A_10029001582', 'A_10029001583'].flatMap(posted)).toEqual([])
    await button(page, '权益中心').click()
    await expect(page.getByText(/已开通收益数\s*3/)).toBeVisible()
    // The level was first reached through the centre. After a reload the page starts without what
    // the centre had loaded, and must still come to 3.
    await page.reload()
    await expect(page.getByText(/已开通收益数\s*3/)).toBeVisible()
  })

  test('other riders are kept from the income and from publishing for an activity', async ({ page }) => {
    // No role is passed, so this is a rider with a login who is not a creator. The income answers
    // with a notice, and publishing for the activity leads to the certification.
    await openInApp(page, '/creative-center')
    await button(page, '创作收益').click()
    await expect(page.getByText('成为创作者后可开启')).toBeVisible()
    await page.goto('/create-activity-details?id=71')
    await button(page, '参与活动').click()
    await button(page, '发布视频').click()
    await button(page, '去认证').click()
    await expect(page).toHaveURL(/zorbel-certification\?pageType=creator/)
  })

  test('a chosen range counts its last day whole', async ({ page }) => {
    await openInApp(page, '/creative-income', 'creator')
    await expect(page.getByText('132.50')).toBeVisible()
    await expect(page.locator('li', { hasText: '可提现收益' })).toContainText('329.90')
    await page.getByRole('button', { name: /日 - / }).click()
    // The last day that can be chosen is taken for today, as later days are expected to be
    // disabled.
    const today = page.locator('.van-calendar__day:not(.van-calendar__day--disabled)').last()
    // The calendar opens far above, and scrolls there by itself.
    await expect(today).toBeInViewport()
    // The first tap sets the beginning of the range and the second its end, which makes a range of
    // one single day.
    await today.click()
    await today.click()
    // Besides the address, the page number is compared, so that a request for a further page of
    // the list is not mistaken for the one the new range sets off.
    const asked = page.waitForRequest(
      request => /essayIncomeList/.test(request.url()) && request.postDataJSON().page === 1,
    )
    await button(page, '确认').click()
    const { publishBeginTime, publishEndTime } = (await asked).postDataJSON()
    // Both times lie on the same date, from 00:00:00 to 23:59:59. If the end stood at midnight as
    // well, the range would be empty and a work published at noon that day would be left out.
    expect(publishEndTime).toBe(publishBeginTime.replace('00:00:00', '23:59:59'))
  })

  test("a look at a work leaves the income's filter as it is", async ({ page }) => {
    // The session is set without the app around it. The tapped work therefore opens in this very
    // page, and going back can be tried.
    await page.addInitScript(session => void Object.assign(localStorage, session), sessionOf('creator'))
    await page.goto('/creative-income')
    const onlyQualified = page.getByRole('switch', { name: '只看已达标' })
    await onlyQualified.click()
    await page.locator('.work').first().click()
    await expect(page).toHaveURL(/details-article/)
    await page.goBack()
    // The filter was switched on before leaving. A page built anew with its defaults would show it
    // off again.
    await expect(onlyQualified).toBeChecked()
  })

  test('activities without a status come first, and one without an end names no date', async ({ page }) => {
    await page.goto('/creative-activity')
    const cards = page.locator('.activity-card')
    // Fixes number and order of the cards: the one without a status, then collecting, running,
    // about to start and ended.
    await expect(cards.getByRole('heading')).toHaveText([/^编辑部/, /^征集中/, /^进行中/, /^即将开始/, /^已结束/])
    await expect(cards.nth(1)).toContainText(/\d\d-\d\d结束 \|/)
    // An activity without an end says that it runs until it is full. The next line makes sure that
    // no date of an end slips in beside it.
    await expect(cards.nth(2)).toContainText('额满则停 |')
    await expect(cards.nth(2)).not.toContainText('结束')
  })

  test("the host's bar stays hidden from the centre to the activities, which draw their own", async ({ page }) => {
    await openInApp(page, '/creative-center', 'creator')
    await button(page, '创作活动').click()
    await expect(page.getByText('一分钟学保养短视频征集')).toBeVisible()
    await expect(page.locator('.layout > div')).toHaveCount(1)
    // The last call counts, since each page may set the bar again. A call with one argument is a
    // list of one, and String([false]) gives 'false'; had there been no call, 'undefined' would
    // fail the check.
    expect(String((await hostCalls(page, 'setHeadState')).pop())).toBe('false')
  })

  test("a long press saves the editors' picture: by the host, in a browser as a download", async ({
    page,
    context,
  }) => {
    // Sends the start of a touch and no end, so the finger stays down until the page takes it for
    // a long press. Being a function of the page, it serves both the app and the browser below.
    async function press(on: Page) {
      await button(on, '去反馈').click()
      await on
        .getByAltText('内容小编的二维码')
        .dispatchEvent('touchstart', { touches: [{ identifier: 1, clientX: 180, clientY: 400 }] })
    }
    await openInApp(page, '/creative-help')
    await press(page)
    // The press needs its time before the host is called, hence the poll. Turning the calls into
    // one string finds the path wherever it sits in the arguments.
    await expect.poll(async () => JSON.stringify(await hostCalls(page, 'saveImg'))).toContain('/static/img/contact.png')

    // A second page in the same context that has not gone through openInApp, so the picture must
    // be saved as a download. That is awaited together with the press which starts it.
    const browser = await context.newPage()
    await browser.goto('/creative-help')
    const [download] = await Promise.all([browser.waitForEvent('download'), press(browser)])
    expect(download.suggestedFilename()).toBe('contact.png')
  })

  test('a link in an activity goes to the host and leaves the page open', async ({ page }) => {
    await openInApp(page, '/create-activity-details?id=71')
    await page.getByRole('link', { name: '收益规则' }).click()
    expect(await hostCalls(page, 'navigate')).toMatchObject([
      [{ jumpUrl: expect.stringContaining('/creative-income-rules') }],
    ])
    // The host was given the address of the link, so the page itself must not follow it as well.
    await expect(page).toHaveURL(/create-activity-details/)
  })

  test("an activity's videos are no part of its picture viewer", async ({ page }) => {
    const picture = '<p><img src="/static/img/a.jpg"></p>'
    // A video stands between two copies of one picture. Were it counted, the viewer would get
    // index 2 of 3; were the picture looked up by its address, index 0. The expected index 1 of 2
    // excludes both.
    const actDesc = `${picture}<video src="/static/video/a.mp4"></video>${picture}`
    await page.route(/fetchCreatorActivityDetail/, route => route.fulfill({ json: { code: 0, data: { actDesc } } }))
    await openInApp(page, '/create-activity-details?id=71')
    await page.locator('.activity-sections img').last().click()
    expect((await hostCalls(page, 'seeImageViewer'))[0][0]).toMatchObject({ index: 1, img: { length: 2 } })
  })

  test('a notice is handed on as it is, with the links in its text', async ({ page }) => {
    await openInApp(page, '/creative-notice-list')
    await page.getByText('本月优质创作者名单公布').first().click()
    // The link must arrive with its query intact. The ? and = in it are signs that could be cut or
    // changed when a notice is handed from one page to the next.
    await expect(page.getByRole('link', { name: '问卷' })).toHaveAttribute(
      'href',
      'https://survey.example/s/12?token=abc',
    )
  })

  test('a notice from the address runs no script, and a broken one is empty', async ({ page }) => {
    const notice = { noticeTitle: '通知', noticeContent: '正文<img src="/none" onerror="throw 1">' }
    // The notice travels as JSON inside the address, so quotes, angle brackets and the equals sign
    // have to be escaped.
    await page.goto(`/creative-notice-detail?detail=${encodeURIComponent(JSON.stringify(notice))}`)
    await expect(page.getByText('正文')).toBeVisible()
    // The text is visible by now, so the notice has been drawn. The handler must be gone from the
    // markup itself, whether or not it would have fired.
    await expect(page.locator('.rich-text [onerror]')).toHaveCount(0)
    await page.goto('/creative-notice-detail?detail={broken')
    await expect(page.getByText('暂无数据')).toBeVisible()
  })
})

test('the tenth sub-module of a college module is chosen through the popup', async ({ page }) => {
  await page.goto('/college/college-list/11')
  await button(page, '更多').click()
  // The wait is set once the popup is open and before the choice, so a request sent at the tap is
  // caught.
  const asked = page.waitForRequest(/fetchCollegeModuleEssays\?moduleId=1109/)
  await button(page, '问答合集').click()
  await asked
  // The chosen entry has no button of its own in the bar, so 更多 has to carry the mark in its
  // place.
  await expect(page.locator('.bar .chosen')).toHaveText('更多')
})

// The last column holds the total of requests after the first and after the second tap on the same
// choice. One is sent on opening, so [2, 3] means that each tap asks anew, and [2, 2] that the
// second tap on what is already chosen asks nothing.
for (const [address, call, role, name, counts] of [
  ['/creative-activity', 'actBoard', 'tab', '我参与的', [2, 3]],
  ['/college/college-list/11', 'fetchCollegeModuleEssays', 'button', '常见误区', [2, 3]],
  ['/college/new-college-home', 'fetchCollegeModuleEssays', 'button', '常见误区', [2, 2]],
] as const) {
  test(`${address}: two taps on the same choice come to ${counts.join(', then ')} requests`, async ({ page }) => {
    // Watching starts before the visit because the request made on opening is part of the expected
    // totals.
    const asked = watchRequests(page, call)
    await page.goto(address)
    for (const times of counts) {
      await page.getByRole(role, { name }).click()
      await page.waitForLoadState('networkidle')
      expect(asked).toHaveLength(times)
    }
  })
}

for (const [address, call, rows] of [
  ['/creative-notice-list', /notice\/list.*page=2/, '.notices > button'],
  ['/creative-college-list', /action-30016.*page=2/, '.logo-row'],
] as const) {
  test(`${address} asks for a failed page again`, async ({ page }) => {
    // The second page is lost once and must be asked for again on further scrolling. All 13 rows
    // then stand in the list, ten from the first page and three from the second.
    await page.route(call, route => route.abort(), { times: 1 })
    // Low enough for ten rows to scroll.
    await page.setViewportSize({ width: 375, height: 500 })
    await page.goto(address)
    await scrollUntil(page, page.getByText('没有更多了'))
    await expect(page.locator(rows)).toHaveCount(13)
  })
}

// In each row the slow tab's call is held while the quick tab is chosen, and shown is a text that
// belongs to the quick one. The call ends in a star because it serves as a pattern for the route.
for (const [address, call, slow, quick, shown] of [
  ['/creative-activity', 'actBoard?actStatus=1*', '进行中', '已结束', '夏日夜骑影像展'],
  ['/creative-help', 'listByCategoryId?categoryId=2*', '收益提现', '内容规范', '作品为什么未达标？'],
] as const) {
  test(`${address} drops the late answer for an earlier tab`, async ({ page }) => {
    const release = await holdAnswers(page, `**/${call}`)
    await page.goto(address)
    await tab(page, slow).click()
    await tab(page, quick).click()
    // The quick tab's content must be there before the release, so that the late answer really
    // meets a finished list.
    await expect(page.getByText(shown)).toBeVisible()
    // Here the address is compared as plain text, so the star at the end is cut off:
    // 'actBoard?actStatus=1*' becomes 'actBoard?actStatus=1'.
    const late = page.waitForEvent('requestfinished', request => request.url().includes(call.slice(0, -1)))
    release()
    await late
    // Lets the browser come to its next frame after the late answer has arrived. Without that
    // pause the text could still be found before a wrongly accepted answer had replaced it.
    await page.evaluate(() => new Promise(requestAnimationFrame))
    await expect(page.getByText(shown)).toBeVisible()
  })
}
