/*
 * Drives the topic, travelogue, guide, monthly report and circle application pages in a browser
 * and checks what a reader sees, what is sent and what the host is told. A test opens its address
 * either with a plain goto or through openInApp, and in the second case hostCalls later yields the
 * arguments of the calls the page made to its host. Where timing matters, holdAnswers or a
 * one-time aborted route is set up before the action that sends the request, and the test then
 * releases the answer or lets a second attempt through. Waits for a request or response are
 * likewise begun before their trigger and awaited after it.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, openInApp, scrollToEnd, scrollUntil, tapAndHear } from './steps'
import { holdAnswers } from './watchers'
import { answerHost, expect, hostCalls, logIn, test } from './world'

test.describe('short topics', () => {
  test('a topic opened by its title pages through its moments to the end', async ({ page }) => {
    await page.goto('/topic-homepage?title=川西小环线')
    const moments = page.locator('.c-circle-content')
    // The first page must hold 20 moments before any scrolling. The total of 45 at the end then
    // proves that the further 25 came in by scrolling, with no page skipped or added twice.
    await expect(moments).toHaveCount(20)
    await scrollUntil(page, page.getByText('已经没有更多内容啦'))
    await expect(moments).toHaveCount(45)
  })

  test('following counts, reaches the host, and ends only after a question', async ({ page }) => {
    await openInApp(page, '/topic-homepage?id=501&relatedType=2')
    const follow = page.locator('.short-attention')
    // With the answer held back, both taps of the double click fall into the time when the first
    // request is still open. If the second tap counted, the fans would not stand at 861
    // afterwards.
    const release = await holdAnswers(page, /toggleShortTopicFollow/)
    await follow.dblclick()
    release()
    await expect(page.getByText('861关注')).toBeVisible()
    await follow.click()
    // The first question is declined and must leave the topic followed. Only the second round,
    // answered with 确定, may send the request that ends the following.
    await button(page, '再想想').click()
    await expect(follow).toHaveText('已关注')
    await follow.click()
    // The wait starts before the tap and is awaited after it, because a request sent at once could
    // otherwise slip past.
    const cancel = page.waitForRequest(/toggleShortTopicFollow/)
    await button(page, '确定').click()
    // toEqual compares types too: relatedType comes back as the string '2' from the address, while
    // sid is the number 501.
    expect((await cancel).postDataJSON()).toEqual({ sid: 501, autherid: 1001, type: 2, relatedType: '2' })
    await expect(follow).toHaveText('关注')
    // hostCalls gives one argument list per call, and flat() joins them into one row of messages.
    // An array in toMatchObject must match in length, so there are exactly three: 860 on opening,
    // 861 after following, 860 after the confirmed end. A double click that counted twice, or a
    // declined question that counted at all, would add a fourth.
    expect((await hostCalls(page, 'informationData')).flat()).toMatchObject([
      { type: 'data', data: { id: 501, fans: 860 } },
      { type: 'updata', data: { fans: 861, followType: 1 } },
      { type: 'updata', data: { fans: 860, followType: 0 } },
    ])
  })

  test('a moment published through the host stands first', async ({ page }) => {
    await openInApp(page, '/topic-homepage?id=502')
    await button(page, '发布动态').click()
    await answerHost(page, '发布')
    // The text is looked for in the topmost moment alone, so a new moment appended at the foot of
    // the list would fail.
    await expect(page.locator('.c-circle-content').first()).toContainText('我也来报个到')
    expect((await hostCalls(page, 'newCircle'))[0][0]).toMatchObject({
      name: '今天骑了多远',
      type: 'activity',
      activityId: 71,
    })
  })

  test('a video tile plays its own film, and a chip opens another topic', async ({ page }) => {
    await page.goto('/topic-homepage?id=501')
    await button(page, '播放').click()
    // A film that is present but stands still keeps currentTime at 0. The negated check retries
    // until the time has moved, which proves playing and not mere presence.
    await expect(page.locator('.video-tile video')).not.toHaveJSProperty('currentTime', 0)
    await expect(button(page, '查看全部9个话题 >')).toBeVisible()
    await button(page, '雨天通勤').click()
    // The sentence for an empty topic is awaited first. A count of 0 by itself would also hold
    // while the new topic is still loading.
    await expect(page.getByText('还没有新的动态哦，快来参与吧！')).toBeVisible()
    await expect(page.locator('.c-circle-content')).toHaveCount(0)
  })
})

test.describe('travelogues', () => {
  const leg = (page: Page) => page.locator('.share-content')

  test('legs are read one by one, and a reload returns to the last', async ({ page }) => {
    await page.goto('/routeshare/701?routeId=0')
    await expect(leg(page)).toContainText('翻过日月山')
    await expect(button(page, '上一行程')).toBeDisabled()
    await button(page, '下一行程').click()
    // The second leg carries both kinds of film: a video element with a poster, and a player
    // container that must have been filled.
    await expect(leg(page).locator('video[poster]').first()).toBeVisible()
    await expect(leg(page).locator('.youkuplayer')).not.toBeEmpty()
    await page.getByRole('button', { name: /从刚察回到西宁/ }).click()
    await button(page, '展开阅读全文').click()
    await page.reload()
    // The page was opened with routeId=0, yet the reload must come back to the fourth leg, the
    // last one read. The s flag lets the dot run across line breaks between the number and the
    // title.
    await expect(leg(page)).toContainText(/04.*从刚察回到西宁/s)
    await expect(button(page, '下一行程')).toBeDisabled()

    // Another travelogue in the same tab must show a leg of its own, whatever was remembered for
    // 701.
    await page.goto('/routeshare/702')
    await expect(leg(page)).toContainText('七十二道拐')
  })

  test('a late leg is dropped, and a comment goes to the leg that is shown', async ({ page }) => {
    await logIn(page)
    // Only the answer for leg 7012 is held. Two taps on the button for the next leg pass over it
    // to 7013, so its answer arrives when the reader is already further on.
    const release = await holdAnswers(page, /fetchRouteDetail\?routeId=7012/)
    await page.goto('/routeshare/701')
    await button(page, '下一行程').click()
    await button(page, '下一行程').click()
    await expect(leg(page)).toContainText('茶卡盐湖')
    const late = page.waitForResponse(/routeId=7012/)
    release()
    // The late answer has to reach the browser before the comment is written. Otherwise the checks
    // below could pass simply because nothing had come yet.
    await late

    // Changing the hash brings up the comment form without loading the page anew, so the leg on
    // show and its state stay as they are.
    await page.evaluate(() => (location.hash = 'routeshare'))
    await page.getByPlaceholder('请填写评论内容').fill('雨天也有雨天的好')
    const posted = page.waitForRequest(/20023v2/)
    await button(page, '提交').click()
    // The comment must carry the id of the leg on show, 7013. If the late answer had taken over,
    // 7012 would be sent here.
    expect((await posted).postDataJSON()).toMatchObject({ repostid: '7013' })
    await expect(page.getByPlaceholder('请填写评论内容')).toBeHidden()
    await expect(leg(page)).toContainText('茶卡盐湖')
  })

  test('a named leg is read before the head and the list of legs have come', async ({ page }) => {
    // The pattern covers both the head and the list of legs. The request for the leg itself does
    // not match and goes through.
    const release = await holdAnswers(page, /fetchTravels(Head|Routes)/)
    await page.goto('/routeshare/701?routeId=7013')
    await expect(leg(page)).toContainText('茶卡盐湖')
    // The title of the travelogue is expected while its head is still held back, so it has to be
    // found without that answer.
    await expect(page.getByRole('heading', { name: '四天环青海湖' })).toBeVisible()
    release()
    // The number 03 and the button for the next leg depend on the list. They are checked after the
    // release, when the leg already on show must keep its place and gain its number.
    await expect(leg(page)).toContainText(/03.*茶卡盐湖/s)
    await expect(button(page, '下一行程')).toBeEnabled()
  })

  test('without its list of legs the page stands, and a tap asks again', async ({ page }) => {
    // times: 1 lets just the first request fail. The tap on the message then sends a second one,
    // which reaches the server.
    await page.route(/fetchTravelsRoutes/, route => route.abort(), { times: 1 })
    await page.goto('/routeshare/701')
    await expect(button(page, '下一行程')).toBeDisabled()
    await page.getByText('网络连接失败').click()
    await expect(leg(page)).toContainText('翻过日月山')
  })

  test('a lost list of legs comes back without leading away from the leg that is commented on', async ({ page }) => {
    // The script runs before the page's own code and plants a remembered leg, 7012, that
    // contradicts the 7013 of the address. When the list comes back late, following the remembered
    // leg would exchange the text under the open comment form.
    await page.addInitScript(() => sessionStorage.setItem('routeId', '7012'))
    await page.route(/fetchTravelsRoutes/, route => route.abort(), { times: 1 })
    await page.goto('/routeshare/701?routeId=7013')
    await expect(page.getByText('网络连接失败')).toBeVisible()
    await page.evaluate(() => (location.hash = 'routeshare'))
    const comment = page.getByPlaceholder('请填写评论内容')
    await comment.fill('雨天也有雨天的好')
    await comeBack(page)
    await expect(button(page, '下一行程')).toBeEnabled()
    await expect(leg(page)).toContainText(/03.*茶卡盐湖/s)
    // The half-written comment must survive the renewed request as well, so the form may not be
    // built again when the list arrives.
    await expect(comment).toHaveValue('雨天也有雨天的好')
  })

  test('the floating invitation leaves the end of a shared leg free', async ({ page }) => {
    await page.goto('/route/7011')
    await expect(page.getByRole('button', { name: 'App内打开查看更多' })).toBeVisible()
    // Pictures that load on the way move the end.
    await expect(async () => {
      // toPass repeats the whole block, so each attempt scrolls and measures anew. boundingBox
      // gives null for an element that is not shown; the read then throws, and that too only leads
      // to another attempt.
      await scrollToEnd(page)
      const like = await page.getByRole('button', { name: /赞/ }).boundingBox()
      const invitation = await page.locator('.norvala-download-app').boundingBox()
      // The lower edge of the like button must lie above the upper edge of the invitation. A
      // button at y 560 with height 40 ends at 600, so the invitation has to begin below 600.
      expect(like!.y + like!.height).toBeLessThan(invitation!.y)
    }).toPass({ timeout: 15_000 })
  })

  test('a leg opens its quotes, takes a like and shares its travelogue', async ({ page }) => {
    await openInApp(page, '/route/7013')
    await page.getByRole('link', { name: '出发前的保养清单' }).click()
    expect((await hostCalls(page, 'navigate'))[0][0]).toMatchObject({ type: 'thread_detail', id: '20003' })
    await page.getByRole('button', { name: /赞\s69/ }).click()
    await expect(page.getByRole('button', { name: /赞\s70/ })).toBeVisible()
    // The last share call counts. Though the page is /route/7013, the shared address is that of
    // the whole travelogue, with the leg as its routeId and nothing after it.
    expect((await hostCalls(page, 'share')).pop()?.[0]).toMatchObject({
      url: expect.stringMatching(/\/routeshare\/701\?routeId=7013$/),
    })
  })
})

test('a topic shows its viewpoints and leads to related topics', async ({ page }) => {
  await page.goto('/topic/321')
  await expect(page.getByText('1286人参与')).toBeVisible()
  await expect(page.locator('.viewpoints li')).toHaveCount(4)
  await page.getByRole('button', { name: /后视镜贴膜/ }).click()
  await expect(page.getByText('还没有人发表观点')).toBeVisible()
  // The related topic opens in the same page, so the title of the window has to change along with
  // the content.
  await expect(page).toHaveTitle('后视镜贴膜有用吗？')
})

test('of two pictures in a topic the tapped one opens', async ({ page }) => {
  const image = ['a', 'b'].map(name => ({
    imgOrgUrl: `/static/img/${name}.jpg`,
    imgUrl: `/static/img/${name}_600.jpg`,
  }))
  const detail = image.map(({ imgOrgUrl }) => `[img]${imgOrgUrl}[/img]`).join('')
  await page.route(/fetchTopicDetail/, route =>
    route.fulfill({ json: { code: 0, data: { topic: { detail, image } } } }),
  )
  await openInApp(page, '/topic/321')
  await page.locator('.imgs').last().click()
  // Object.values follows the order in which the keys were written, so imgOrgUrl must stay before
  // imgUrl above. The page hands over full addresses, hence '/static/img/b.jpg' is resolved
  // against the page's own address.
  const [imgOrgUrl, imgUrl] = Object.values(image[1]).map(path => new URL(path, page.url()).href)
  // A topic hands over the tapped picture alone: index 0 in a list of one, although it was the
  // second on the page. The guide below passes its whole list instead.
  expect((await hostCalls(page, 'seeImageViewer'))[0][0]).toMatchObject({ index: 0, img: [{ imgOrgUrl, imgUrl }] })
})

test('a guide loses its scripts, and each picture opens at its own place', async ({ page }) => {
  // The load handler would set the title to 1 if it survived. The same picture is used twice on
  // purpose: a lookup by address would find index 0 for both, so index 1 can only come from the
  // position.
  const picture = '<p><img src="/static/img/a.jpg" onload="document.title = 1"></p>'
  await page.route(/fetchCircleGuide/, route =>
    route.fulfill({ json: { code: 0, data: { name: '指南', content: picture + picture } } }),
  )
  await openInApp(page, '/circle-guide/1')
  await page.locator('#content_circle img').last().click()
  expect((await hostCalls(page, 'seeImageViewer'))[0][0]).toMatchObject({ index: 1, img: { length: 2 } })
  await expect(page).toHaveTitle('指南详情')
})

test.describe('monthly report', () => {
  async function pickLastYear(page: Page) {
    await page.locator('.month').click()
    const year = page.locator('.van-picker-column').first()
    // On this backward axis XPath counts from the selected item upwards, so li[1] is its nearest
    // neighbour: with 2024 chosen it is 2023, not the top of the list. The column must therefore
    // hold a year before the selected one.
    await year.locator('.van-picker-column__item--selected').locator('xpath=preceding-sibling::li[1]').click()
    await button(page, '确定').click()
  }

  test('an owner sets the address for the prizes', async ({ page }) => {
    await openInApp(page, '/circle-monthly-active?id=1')
    // The test types no address: this one tap must lead to the message of success, the changed
    // label and the full address on the page.
    await button(page, '前往添加邮寄地址').click()
    await expect(page.getByText('修改成功')).toBeVisible()
    await expect(button(page, '修改邮寄地址')).toBeVisible()
    await expect(page.getByText('上海市徐汇区龙腾大道2555号3幢201室')).toBeVisible()
  })

  test('a late report of another month is dropped', async ({ page }) => {
    // The $ confines the hold to the first request, which ends after id=2. The request for a
    // picked month has a longer address and passes.
    const release = await holdAnswers(page, /fetchCircleMonthlyReport\?id=2$/)
    await page.goto('/circle-monthly-active?id=2')
    await pickLastYear(page)
    await expect(page.getByText('成都骑士圈')).toBeVisible()
    const picked = await page.locator('.month').innerText()
    const late = page.waitForResponse(/fetchCircleMonthlyReport\?id=2$/)
    release()
    // finished() waits until the body has come in, not just the headers. Opening the picker
    // afterwards gives the page time to deal with the late answer before month and result are
    // compared.
    await (await late).finished()
    await page.locator('.month').click()
    await expect(page.getByRole('dialog')).toBeVisible()
    await expect(page.locator('.month')).toHaveText(picked)
    await expect(page.getByText('考核结果为：-')).toBeVisible()
  })

  test('a failed month leaves the figures under their own month; a refused one shows the fallback', async ({
    page,
  }) => {
    await page.goto('/circle-monthly-active?id=2')
    await expect(page.getByText('价值¥5.00')).toBeVisible()
    await expect(page.getByText('邮寄地址')).toBeHidden()
    const month = page.locator('.month')
    const shown = await month.innerText()

    await page.route(/businessDate/, route => route.abort(), { times: 1 })
    // The wait for the failure and the picking start together, so the aborted request cannot pass
    // unnoticed. After it, month and figures must still belong together and the picker be closed.
    await Promise.all([page.waitForEvent('requestfailed'), pickLastYear(page)])
    await expect(month).toHaveText(shown)
    await expect(page.getByRole('dialog')).toBeHidden()

    // The aborting route is used up, so the same choice now gets a real answer. The result falls
    // back to a dash, and this time the month does move.
    await pickLastYear(page)
    await expect(page.getByText('考核结果为：-')).toBeVisible()
    // parseInt reads the digits at the start and stops at the first other character, so a text
    // beginning with 2024年 gives 2024 and 2023年 is expected.
    await expect(month).toContainText(`${parseInt(shown) - 1}年`)
  })
})

test.describe('application to own a circle', () => {
  test('a missing certification is offered instead of the form', async ({ page }) => {
    await openInApp(page, '/leader-explain?id=82')
    await button(page, '申请成为圈主').click()
    await expect(page.getByText('申请圈主请先完成实人认证')).toBeVisible()
    await button(page, '前往认证').click()
    expect(await hostCalls(page, 'navigateRealPersonCertification')).toEqual([[{ sourceType: 6 }]])
  })

  test('the answers outlast the area picker and a lost connection, and are sent once', async ({ page }) => {
    // %25 stands for a percent sign, so the name is 100%骑行. Decoding it a second time would throw,
    // because % is then followed by no hexadecimal digits.
    await openInApp(page, '/leader-explain?id=81&name=100%25骑行')
    await button(page, '申请成为圈主').click()
    await expect(page.getByText('申请的圈子名称为：100%骑行')).toBeVisible()
    // The dot belongs to the key: getByLabel matches parts of a label, and a bare 1 would also
    // find question 10. The last answer is 19 characters long, one short of the 20 demanded.
    const answers = {
      '1.': '陈山',
      '2.': '31',
      '3.': '13800000001',
      '4.': 'shanlu',
      '9.': '车友论坛',
      '10.': '好'.repeat(19),
    }
    for (const [number, text] of Object.entries(answers)) await page.getByLabel(number).fill(text)
    await page.getByRole('radio', { name: '是' }).first().click()
    await page.getByRole('radio', { name: '否' }).last().click()
    // The area is chosen after the fields are filled, so whatever the picker does to the form, the
    // earlier answers must still be there when it is sent.
    await page.getByLabel('5.').click()
    await page.getByText('浙江省').click()
    await page.getByText('杭州市').click()

    await button(page, '提交').click()
    await expect(page.getByText('理由最少字数20')).toBeVisible()
    await page.getByLabel('10.').fill('好'.repeat(20))
    await page.route(/applyCircleLeader/, route => route.abort(), { times: 1 })
    await tapAndHear(page, '提交', '网络连接失败')
    // Listening begins after the lost attempt, so that one is not counted. From here on exactly
    // one request may go out, although the button is tapped twice while the answer is held.
    const sent: unknown[] = []
    page.on('request', request => request.url().includes('applyCircleLeader') && sent.push(request.postDataJSON()))
    const release = await holdAnswers(page, /applyCircleLeader/)
    await button(page, '提交').dblclick()
    release()
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    // The form turns its text into other types: age and mobile are sent as numbers, hoopId stays a
    // string, 是 becomes 1 and 否 becomes 0. Province and city are joined without a space.
    expect(sent).toEqual([
      {
        autherid: 1001,
        applyId: 1001,
        hoopId: '81',
        realName: '陈山',
        age: 31,
        mobile: 13800000001,
        wechatName: 'shanlu',
        address: '浙江省杭州市',
        managerExpression: 1,
        haveDezurWork: 0,
        communityForum: '车友论坛',
        applyReason: '好'.repeat(20),
      },
    ])
  })
})
