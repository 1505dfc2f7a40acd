/*
 * Runs the activity pages in a browser as a user meets them and checks both what the page shows
 * and what it tells the host app. A test first sets the surroundings and any altered answers, then
 * opens an address, acts, and reads the outcome from the page, from the recorded host calls or
 * from the watched requests. Watchers and routes count only from the moment they are set, so their
 * place between the steps is part of the test. Where the page waits on the host, the test plays
 * the host and sends the reply itself.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, openInApp, scrollUntil, toast } from './steps'
import { amend, holdAnswers, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

/**
 * Serialises the newest recorded call of one host operation, so that a piece of an address can be
 * found wherever it sits among the arguments. Without a call the result is undefined and the
 * matcher fails. It reads once and does not retry, so the action before it must already have led
 * to the call.
 */
const lastCall = async (page: Page, operation: string) => JSON.stringify((await hostCalls(page, operation)).at(-1))

test.describe('main venue', () => {
  const venue = '/zt/2022/4/27/main-venue-template?activityId=3201'
  // The child selector counts direct children of a column, so elements nested inside a block do
  // not change the number.
  const blocks = (page: Page) => page.locator('.venue-column > *')

  test('shows the blocks that are due, loads far pictures late, and opens a card', async ({ page }) => {
    await openInApp(page, venue)
    // Two fewer than the 32 blocks that stand when prices and articles cannot be fetched.
    await expect(blocks(page)).toHaveCount(30)
    await expect(page.locator('.vehicle-card').first()).toContainText(/¥\d+起/)
    await expect(page.locator('.vehicle-card', { hasText: '神秘新车' })).toContainText('暂无报价')
    // count() reads once without waiting, so it relies on the retrying checks above to have let
    // the page settle. A lower bound is used because the number of pictures already loaded near
    // the screen can vary.
    expect(await page.locator('img.blank').count()).toBeGreaterThan(170)

    await page.locator('.vehicle-card').first().click()
    expect(await lastCall(page, 'navigate')).toContain('garage/1010')
    await button(page, '查看更多').click()
    expect(await lastCall(page, 'navigate')).toContain('/zt/2018/12/defining-templates?activityId=2961')
  })

  test('is loaded anew by a pull of more than 60 px at its top', async ({ page, context }) => {
    await openInApp(page, venue)
    await expect(blocks(page)).toHaveCount(30)
    // Set after the blocks have appeared, so the request of the first load is not counted as a
    // reload.
    const reloads = watchRequests(page, 'getInfoForList')
    // Raw touch events go through a DevTools session, which gives control over each step of the
    // drag and ties the test to Chromium.
    const screen = await context.newCDPSession(page)
    // Both sides of the limit share one growing list: a pull of 60 leaves 60 - 60 = 0 reloads, and
    // a pull of 61 then brings it to 61 - 60 = 1.
    for (const distance of [60, 61]) {
      await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 180, y: 150 }] })
      // The finger starts at y 150, moves 30 px to 180 and then on to 210 or 211, so the page sees
      // a drag in steps and not one jump.
      for (const y of [180, 150 + distance]) {
        await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 180, y }] })
      }
      await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
      // A fixed wait is needed because the first pass expects nothing to happen. A retrying check
      // for an empty list would pass at once, before a wrong reload could show.
      await page.waitForTimeout(500)
      expect(reloads).toHaveLength(distance - 60)
    }
  })

  test('shows every block when prices and articles fail, and shares once for two taps', async ({ page }) => {
    // One pattern cuts off both sources, and it must be in place before the page opens, since both
    // are asked for while loading.
    await page.route(/getInfoForList|action-22015/, route => route.abort())
    await openInApp(page, venue)
    await expect(toast(page)).toHaveText('网络连接失败，请稍后再试')
    await expect(blocks(page)).toHaveCount(32)
    await expect(button(page, '查看更多')).toBeVisible()
    await button(page, '分享').dblclick()
    // Leaves room for a second share call to arrive. Checked right away, a count of one would not
    // prove that the second tap was ignored.
    await page.waitForTimeout(600)
    expect(await hostCalls(page, 'openShareLayer')).toHaveLength(1)
  })
})

test.describe('UGC activity', () => {
  const activity = '/zt/2024/4/ugc-activity-template?activityId='
  const tiles = (page: Page) => page.locator('.essay-tile')

  test('without a name the page stays empty, and the host gets the name of the app', async ({ page }) => {
    // An empty configuration leaves the activity without a name, which is the case under test for
    // both addresses.
    await page.route(/activity_config_/, route => route.fulfill({ json: {} }))
    for (const address of [`${activity}3211`, '/zt/2024/4/ugc-activity-share?activityId=3211']) {
      await openInApp(page, address)
      // Deep equality asks for exactly one call with exactly one argument, so a second title sent
      // later in the load would not match. Polling is needed because the title follows the answer
      // of the configuration.
      await expect.poll(() => hostCalls(page, 'setTitle')).toEqual([['Velorn']])
    }
  })

  test('a vote in the list counts in the own submission too, until the day is used up', async ({ page }) => {
    await openInApp(page, `${activity}3211`)
    await expect(page.locator('.days-left')).toContainText('3天')
    // A locator is looked up again at each use, so this is whatever tile stands fifth at that
    // moment. The test relies on the votes not moving the own tile.
    const own = tiles(page).nth(4)
    // The first vote must bring the count to 1173 and the second to 1174, in the list tile and in
    // the own submission alike. The second also uses up the day, as the check after the loop
    // shows.
    for (const votes of ['1173票', '1174票']) {
      await own.getByRole('button', { name: '投票' }).click()
      await expect(page.locator('.my-submission')).toContainText(votes)
      await expect(own).toContainText(votes)
    }
    await expect(own).toContainText('今日已投票')
    // Another vote waits for the counts of the last one.
    const release = await holdAnswers(page, /ugcEssayList.*essayId=3/)
    // The vote itself is answered, so the success toast appears, while the held count request
    // keeps the mask over the page until release() is called.
    await tiles(page).first().getByRole('button', { name: '投票' }).click()
    await expect(toast(page)).toHaveText('投票成功')
    await expect(page.locator('#app > .mask')).toBeVisible()
    release()
    // The next day brings new votes. Until then a return asks for nothing.
    const renewals = watchRequests(page, 'ugcEssayList')
    // This first return happens on the same day. It is recorded by the watcher above, so a
    // needless renewal here would raise the final count to two.
    await comeBack(page)
    // Moves the page's date on by 24 times 3,600,000 ms, one full day. setFixedTime pins what Date
    // reports while timers go on running.
    await page.clock.setFixedTime(Date.now() + 24 * 3_600_000)
    // Only the date in the page has moved, so the answers are rewritten to say that votes are
    // available again. route.fetch() gets the real answer first, and the rest of its body stays as
    // it was.
    await page.route(/ugcEssayList/, async route => {
      const body = await (await route.fetch()).text()
      await route.fulfill({ body: body.replace(/"dailyVoteFull":true/g, '"dailyVoteFull":false') })
    })
    await comeBack(page)
    await expect(own).not.toContainText('今日已投票')
    // Requests with an essayId and later pages are left out, which leaves renewals of the whole
    // list. One in total means that the same-day return asked for none and the next-day return for
    // one.
    expect(renewals.filter(({ query }) => !query.essayId && query.page === '1')).toHaveLength(1)
    await button(page, '去拉票').click()
    expect(await lastCall(page, 'share')).toContain('ugc-activity-share?activityId=3211&essayId=32005&share=true')
  })

  test('a login over the page shows which votes of today the reader has used up', async ({ page }) => {
    await page.route(/ugcEssayList/, async route => {
      const body = await (await route.fetch()).text()
      // Playwright gives header names in lower case. A request without a token keeps false, and
      // one with a token gets true, so the same list reads differently before and after the login.
      const isUsedUp = Boolean(route.request().headers().token)
      await route.fulfill({ body: body.replace(/"dailyVoteFull":false/g, `"dailyVoteFull":${isUsedUp}`) })
    })
    await surround(page, 'android')
    // The page is opened without a login, so the first vote makes it ask the host for one, which
    // the next step answers.
    await page.goto(`${activity}3211`)
    await tiles(page).first().getByRole('button', { name: '投票' }).click()
    await answerHost(page, '登录')
    await expect(tiles(page).first()).toContainText('今日已投票')
  })

  test('the answer of an earlier sort is dropped', async ({ page }) => {
    await page.goto(`${activity}3211`)
    // Set after the page is opened. Answers for this sort are held for 800 ms, long enough for the
    // sort picked next to be answered first.
    await page.route(/orderBy=3/, route => setTimeout(() => route.continue(), 800))
    // The wait is registered before the clicks, as an answer that came earlier would be missed.
    const lateAnswer = page.waitForResponse(/orderBy=3/)
    for (const sort of ['最新排序', '投票最多']) {
      await page.locator('.sort').click()
      await page.getByRole('menuitem', { name: sort }).click()
    }
    // Without this wait the check below could pass before the held answer had a chance to
    // overwrite the list.
    await lateAnswer
    await expect(tiles(page).first()).toContainText('第1名')
  })

  test('joining opens the composer, and a published post shows in both lists', async ({ page }) => {
    await openInApp(page, `${activity}3213`)
    await expect(page.locator('.days-left')).toContainText('最后一天')
    await button(page, '立即参与').click()
    await button(page, '发视频').click()
    // The comparison is exact: one call with one argument, the activity id as a string, and no
    // further fields.
    expect(await hostCalls(page, 'jumpToReleaseStoryUgc')).toEqual([
      [{ ugcType: 0, act: { actId: '3213', title: '最美骑行路' }, hoopArr: [81], type: '1' }],
    ])
    await answerHost(page, '发布')
    await expect(page.locator('.my-submission')).toContainText('刚骑完，来交作业')
    // The tab's number has to include the new post, so its exact label is checked as well as the
    // text in the own submission.
    await expect(page.getByRole('tab', { name: '全部投稿(46)' })).toBeVisible()
    await expect(button(page, '立即参与')).toHaveCount(0)
  })

  test('without the server time the blocks show and no days are told', async ({ page }) => {
    // Cuts off the request that carries the server time. The cards must not depend on it, but the
    // countdown must.
    await page.route(/getInfoForList/, route => route.abort())
    await page.goto(`${activity}3211`)
    await expect(page.locator('.vehicle-card')).toHaveCount(3)
    // toHaveText compares the whole text, so a number of days beside the label would fail here,
    // where toContainText would let it pass.
    await expect(page.locator('.days-left')).toHaveText('倒计时')
    await button(page, '展开更多').click()
    await expect(page.locator('.vehicle-card')).toHaveCount(9)
  })

  test('a winner gives the address once and can look it up', async ({ page }) => {
    await openInApp(page, `${activity}3212`)
    await expect(page.getByRole('tab', { name: '评奖结果' })).toHaveAttribute('aria-selected', 'true')
    await button(page, '填写领奖信息').click()
    await page.getByLabel('姓名').fill('周行')
    await page.getByLabel('手机号').fill('13800000001')
    await page.getByLabel('详细地址').fill('山路18号')
    await button(page, '提交').click()
    await expect(toast(page)).toHaveText('请选择省市')
    // dispatchEvent sends the click without Playwright's checks for visibility and covering
    // elements, so a toast or layer still on the screen does not hold it up.
    await page.getByLabel('选择省市').dispatchEvent('click')
    // The region is not typed but comes from the host's picker, and this message stands for its
    // answer. Until it arrives, submitting ends in the complaint above.
    await tellPage(page, 'provincesRelease', { provinceName: '浙江省', cityName: '杭州市' })
    await button(page, '提交').dispatchEvent('click')
    await button(page, '查看领奖信息').dispatchEvent('click')
    await expect(page.getByRole('dialog', { name: '查看领奖信息' })).toContainText('浙江省 杭州市')
  })

  test('in the venue a like counts in both sorts, and no first page is asked twice', async ({ page }) => {
    const firstPages: string[] = []
    // The pattern demands an ampersand after page=1, so page=10 and the like do not count.
    // Listening starts before the page opens, or the very first request would be lost. void
    // discards the result of the expression.
    page.on('request', request => void (/ugcEssayList.*page=1&/.test(request.url()) && firstPages.push(request.url())))
    await openInApp(page, '/zt/2023/10/main-venue-template?activityId=3221')
    // The block without content counts among the two above the tab bar.
    await expect(page.locator('.venue-column').first().locator('> *')).toHaveCount(1)
    await button(page, '最新').click()
    await tiles(page).first().getByRole('button').click()
    await expect(tiles(page).first()).toContainText('93赞已点赞')
    await button(page, '点赞最多').click()
    // The list grows page by page, so the 42nd tile, index 41, exists only after scrolling has
    // fetched the later pages.
    await scrollUntil(page, tiles(page).nth(41))
    await expect(tiles(page)).toHaveCount(42)
    // The like was given in the other sort. Finding it on the last tile here shows that it reached
    // this list as well.
    await expect(tiles(page).last()).toContainText('93赞已点赞')
    // Two sorts were opened, so two first pages were asked for, one for each. The like and the
    // switch added none.
    expect(firstPages).toHaveLength(2)

    await page.getByRole('tab', { name: '我的投稿' }).first().click()
    await expect(page.locator('.essay-row')).toContainText([
      '距上一名还需27赞',
      '审核中',
      '不符合活动要求',
      '你发布的内容未通过审核',
    ])
  })
})

test('the sweepstakes tell a prize, a miss and an unknown prize, and share no phone number', async ({ page }) => {
  // The clock must be installed before the page loads, so that the timers of the draw belong to it
  // and can be run forward.
  await page.clock.install()
  // The plus sign of the phone number is written as %2B, since a bare plus in a query is read as a
  // space.
  await openInApp(page, '/zt/2021/5/7/online-sweepstakes?activityId=3231&mobile=%2B8613800000001')
  const result = page.getByRole('dialog')
  // The order matters: the loop matches these to the first, second and third draw by their index.
  const results = [
    result.getByText('四季骑行服'),
    result.getByAltText('未中奖'),
    result.getByText('请在中奖记录中查看'),
  ]
  for (const [drawn, told] of results.entries()) {
    // The count is read before the press: 3 - 0 = 3 at the first draw, then 2, then 1.
    await expect(button(page, '开始抽奖')).toHaveText(`(剩余${3 - drawn}次)`)
    const request = page.waitForRequest(/drawForFactory.*mobile=%2B86/)
    await button(page, '开始抽奖').click()
    // The answer has to be in before the clock is run forward, otherwise the 6 seconds could pass
    // with no result to show.
    await (await request).response()
    await page.clock.runFor(6000)
    await told.click()
    await expect(result).toBeHidden()
  }
  // The fourth press comes after all three chances are gone and must end in a message instead of a
  // draw.
  await button(page, '开始抽奖').click()
  await expect(toast(page)).toHaveText('抽奖次数已用完！')
  await button(page, '中奖记录').click()
  // Three draws leave two records, as the miss is not listed.
  await expect(result.getByRole('listitem')).toHaveCount(2)
  // The quote right after the id is the end of the serialised address, so a phone number appended
  // to it would break the match.
  expect(await lastCall(page, 'share')).toMatch(/activityId=3231"/)
  await expect(page).toHaveURL(/activityId=3231$/)
})

test.describe('security quiz', () => {
  // Opens the quiz as a mini program user and answers one question for each entry. Options count
  // from 1, so option 2 picks the radio at index 1. This works because a question's radios are the
  // only ones shown at a time. An empty list just opens the page.
  async function answer(page: Page, options: number[], openId = 'rider') {
    await surround(page, 'mini')
    await page.goto(`/zt/2022/9/security-activity-subject?openId=${openId}&mobile=13800000001&isMiniLogin=true&token=a`)
    for (const option of options) {
      await page
        .getByRole('radio')
        .nth(option - 1)
        .click()
      await page.getByRole('button', { name: /下一题|提交/ }).click()
    }
  }

  test('five right answers lead to the draw, whose win joins the own list', async ({ page }) => {
    await answer(page, [2, 3, 1, 2, 3])
    await expect(page.getByText('你当日还有2次抽奖机会！')).toBeVisible()
    await button(page, '立即抽奖').click()
    const draw = page.waitForRequest(/drawQuizPrize/)
    await button(page, '开始抽奖').click()
    // The body must hold these two fields and nothing else, so the login token from the address
    // may not slip into it.
    expect((await draw).postDataJSON()).toEqual({ openId: 'rider', mobile: '13800000001' })
    // The longer timeout covers the time the draw takes before its result can be clicked.
    await page.getByRole('dialog').getByText('5元').click({ timeout: 10_000 })
    await button(page, '立即抽奖').click()
    await page.getByRole('tab', { name: '我的' }).click()
    // An array with one pattern also demands exactly one row, so the list holds this win alone.
    await expect(page.locator('.wins .row')).toHaveText([/^5元/])
  })

  test('a quiz of fewer questions is sent, and shows the wrong answer beside the right one', async ({ page }) => {
    // Keeps the first two questions, so the quiz must find its end from the answer and not from a
    // fixed number of five.
    await amend(page, /fetchQuizQuestions/, (questions: unknown[]) => questions.slice(0, 2))
    await answer(page, [1, 3])
    // The first answer was option 1, shown as A, while B is right. The locator must match a single
    // element, so the second answer, option 3, has to count as right.
    await expect(page.locator('.wrong')).toHaveText('A、马上告诉对方')
    await expect(page.getByText('正确答案：B')).toBeVisible()
    await button(page, '重新答题赢取抽奖次数').click()
    expect(await hostCalls(page, 'navigateBack')).toHaveLength(1)
  })

  test('a quiz without questions has no buttons, and a broken result reads as none', async ({ page }) => {
    await page.route(/fetchQuizQuestions/, route => route.fulfill({ json: { code: 0, data: [] } }))
    await answer(page, [])
    await expect(page.getByText('暂无数据')).toBeVisible()
    await expect(page.getByRole('button', { name: /下一题|提交/ })).toHaveCount(0)

    // A lone brace is not valid JSON. It has to be written while a page of the site is open,
    // because session storage belongs to the origin, and it is still there after the next
    // navigation in the same tab.
    await page.evaluate(() => sessionStorage.setItem('securityActivity', '{'))
    await page.goto('/zt/2022/9/security-activity-subject-error')
    await expect(button(page, '返回首页')).toBeVisible()
  })

  test('a failed page of winners is asked again', async ({ page }) => {
    const asked = watchRequests(page, 'fetchQuizWinners')
    await page.goto('/zt/2022/9/security-activity-luck-draw?openId=rider')
    const rows = page.locator('.wins .row')
    await expect(rows).toHaveCount(20)
    // Set once the first page is in, and used up after one request, so the second page fails once
    // and then succeeds.
    await page.route(/fetchQuizWinners/, route => route.abort(), { times: 1 })
    await rows.last().scrollIntoViewIfNeeded()
    await page.locator('.wins').getByRole('button').dispatchEvent('click')
    await expect(rows.nth(20)).toBeAttached()
    // Page 2 appears twice, first failed and then repeated. Just the first three requests are
    // compared, since the scrolled list may go on to ask for more.
    expect(asked.slice(0, 3)).toMatchObject(['1', '2', '2'].map(page => ({ query: { page } })))
  })

  test('a refused quiz returns to the mini program', async ({ page }) => {
    await answer(page, [], 'spent')
    await expect(toast(page)).toHaveText('今日答题次数已用完')
    expect(await hostCalls(page, 'navigateBack')).toHaveLength(1)
  })
})

test.describe('votes', () => {
  test('choices are limited, sent in their order, and lead to the result', async ({ page }) => {
    await openInApp(page, '/vote-page/61')
    // Taps the third, first and second option. With a limit of two, the last tap is turned down
    // and the first two stand.
    for (const option of [2, 0, 1]) await page.getByRole('checkbox').nth(option).click()
    await expect(toast(page)).toHaveText('最多选2票，不要太贪心哦！')
    const sent = watchRequests(page, 'submitVote')
    // Both clicks run in one script call, so the page gets no time between them to redraw or
    // disable the button. One request must still be all that goes out.
    await button(page, '选好了，提交！').evaluate((submit: HTMLElement) => [submit.click(), submit.click()])
    await expect(toast(page)).toHaveText('感谢您的参与！')
    await button(page, '选好了，提交！').click()
    await expect(page).toHaveURL(/vote-result\/61/)
    // Options 2 and 0 by index become 3 and 1, in the order of the taps and not sorted. Matching
    // an array also fixes its length, so three presses led to one request.
    expect(sent).toMatchObject([{ body: { voteId: '61', voteItems: '3,1' } }])
    await page.goto('/vote-page/61')
    await expect(toast(page)).toHaveText('您已投过票，即将跳转投票结果页面')
    await expect(page).toHaveURL(/vote-result\/61/)
  })

  test('a vote that is not open says why', async ({ page }) => {
    // Object.entries runs through whole-number keys in ascending order, so the closed vote comes
    // first.
    for (const [id, reason] of Object.entries({
      62: '投票已经结束！',
      63: '还没有开始投票哦！',
      64: '该投票已经下架！',
    })) {
      await openInApp(page, `/vote-page/${id}`)
      await page.getByRole('checkbox').first().click()
      await expect(toast(page)).toHaveText(reason)
    }
  })
})

test('the pictures of a ride are handed in once all three sets have one', async ({ page }) => {
  const picture =
    'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
  await surround(page, 'ios')
  await logIn(page)
  await page.goto('/riding-part-publish?id=71&activityName=环湖')
  await page.getByLabel('活动描述').fill('十二人环湖')
  // Submitting names the first set that is still empty. Each pass checks that complaint and then
  // fills the set, so the next pass must hear about the following one.
  for (const [index, complaint] of ['请上传骑行轨迹图', '请上传成员出镜图片', '请上传活动过程图片'].entries()) {
    await button(page, '提交').dispatchEvent('click')
    await expect(toast(page)).toHaveText(complaint)
    // Row 0 is the description, so the picture sets begin at row 1.
    const set = page.locator('.form-row').nth(index + 1)
    await set.getByRole('button').dispatchEvent('click')
    await tellPage(page, 'getOSPhotosWithCountRelease', { image: [picture] })
    await expect(set.locator('img')).toHaveCount(1)
  }

  // Holds back the upload so that a submission can be tried while it is under way.
  const finishUpload = await holdAnswers(page, '**/api/**')
  const lastSet = page.locator('.form-row').nth(3)
  // The set already holds a picture and may have other buttons, so the last one is taken to add
  // another.
  await lastSet.getByRole('button').last().dispatchEvent('click')
  await tellPage(page, 'getOSPhotosWithCountRelease', { image: [picture] })
  // While a picture is uploading, the press must lead to a notice. The submission goes out with
  // the second press, after the upload has ended.
  await button(page, '提交').dispatchEvent('click')
  await expect(page.getByText('图片上传中，请稍候')).toBeVisible()
  finishUpload()
  await expect(lastSet.locator('img')).toHaveCount(2)
  await button(page, '提交').dispatchEvent('click')
  await expect(toast(page)).toHaveText('提交成功，请耐心等待审核结果！')
  await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
})

test('a picture page with a broken share value still shows its pictures', async ({ page }) => {
  // The share value is cut off after its brace and cannot be parsed, while the picture list is
  // valid. One broken parameter may not take the other down, and the title falls back to the app's
  // name.
  await page.goto('/zt/simple-activity?imgs=["/static/img/a.png","/static/img/b.png"]&share={')
  await expect(page.locator('main img')).toHaveCount(2)
  await expect(page).toHaveTitle('Velorn')
})
