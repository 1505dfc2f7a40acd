/*
 * Exercises the used-vehicle market: search and filters, the home page, the detail page with its
 * messages, a user's own posts and a dealer's list. Tests act through buttons, fields and raw
 * touches, then compare what is visible with the requests collected by watchRequests and the calls
 * recorded for the host. Watchers and routes are set up before the action they observe, because
 * they miss earlier traffic. Where an order of answers matters, the test holds one back and
 * releases it later. Tests that call surround run inside a host app, the others in a plain
 * browser, and this changes where a tapped card leads.
 */
import type { Page, Route } from '@playwright/test'
import { button, scrollToEnd, scrollUntil, submitRider, toast } from './steps'
import { amend, holdAnswers, watchEvents, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

const cards = (page: Page) => page.locator('.listing-card')

async function drag(page: Page, { x, y }: { x: number; y: number }, { right = 0, down = 0 }) {
  // Playwright's touchscreen can only tap, so the moves go through the Chromium protocol, which
  // ties this helper to that browser.
  const screen = await page.context().newCDPSession(page)
  const at = (share: number) => [{ x: x + right * share, y: y + down * share }]
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
  // The finger travels in steps, as a gesture handler expects: from y 300 with down 240 it passes
  // 372 and 444 before it reaches 540. The end of a touch has to be sent with an empty list of
  // points.
  for (const share of [0.3, 0.6, 1])
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(share) })
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test.describe('search', () => {
  test.beforeEach(({ page }) => surround(page, 'android'))

  test('filters combine, and a panel that is closed without confirming changes nothing', async ({ page }) => {
    const searches = watchRequests(page, 'searchSecondHandList')
    // The panel asks again for lost brands when it opens.
    await page.route('**/hotBrand/list', route => route.abort(), { times: 1 })
    await page.goto('/used-list?type=screen&name=2')
    await button(page, '智能排序').click()
    await button(page, '价格最低').click()

    await button(page, '全国').click()
    await button(page, '重庆').click()
    await button(page, '重庆市').click()
    await expect.poll(() => searches.at(-1)?.query).toMatchObject({ ownerProvince: '重庆市', brandIds: '2' })
    // The region button now bears the name of the chosen region, so the panel is reopened under
    // that name.
    await button(page, '重庆市').click()
    await button(page, '吉林').click()
    await button(page, '吉林市').click()

    await button(page, '价格').click()
    await page.getByLabel('价格上限').fill('2')
    // The lower bound is typed above the upper one. It gives way to the limit of 2 and becomes
    // 1.5, which is sent as 15000 to 20000; the two are not swapped into 2 to 5.
    await page.getByLabel('价格下限').fill('5')
    await button(page, '确认').click()
    await expect(button(page, '1.5-2万')).toBeVisible()

    await button(page, '筛选').click()
    await button(page, '重置').click()
    // This click closes the panel without confirming, so the reset before it must be forgotten.
    // Brand 2 from the address is then still marked when the panel opens again, and adding 傲岭
    // yields 1,2 instead of 1.
    await button(page, '筛选').click()
    await button(page, '筛选').click()
    await button(page, '傲岭').click()
    await page.getByLabel('里程上限').fill('1')
    await button(page, '确定').click()

    // Polling looks at the latest search, since each confirmed filter sends its own. Page 1 with
    // an empty lastId shows that a changed filter starts the list afresh and drops the cursor.
    await expect
      .poll(() => searches.at(-1)?.query)
      .toMatchObject({
        orderBy: 'price',
        minPrice: '15000',
        maxPrice: '20000',
        ownerProvince: '吉林省',
        ownerCity: '吉林市',
        brandIds: '1,2',
        maxMileage: '10000',
        page: '1',
        lastId: '',
      })
    await expect(page.getByText('没有符合条件的机器人')).toBeVisible()
    await expect(page.getByRole('heading', { name: '热门车' })).toBeVisible()
  })

  test("a brand that the filter doesn't offer stays chosen until others are marked", async ({ page }) => {
    const searches = watchRequests(page, 'searchSecondHandList')
    await page.goto('/used-list?type=screen&name=13')
    await button(page, '筛选').click()
    // Waits for the offered brands, so that confirming happens with a loaded list in which brand
    // 13 has no button to show that it is chosen.
    await expect(button(page, '傲岭')).toBeVisible()
    await page.getByLabel('里程上限').fill('1')
    await button(page, '确定').click()
    await expect.poll(() => searches.at(-1)?.query).toMatchObject({ brandIds: '13', maxMileage: '10000' })
    await button(page, '筛选').click()
    // Marking a brand replaces the hidden choice: the search carries 1, not 13 together with 1.
    await button(page, '傲岭').click()
    await button(page, '确定').click()
    await expect.poll(() => searches.at(-1)?.query.brandIds).toBe('1')
  })

  test('a failed page is asked again with its cursor, and a card hands the search to the host', async ({ page }) => {
    const searches = watchRequests(page, 'searchSecondHandList')
    await page.goto('/used-list')
    await expect(cards(page)).toHaveCount(20)
    // Set only after the first 20 cards are there, so the aborted request is the one for page 2.
    await page.route(/searchSecondHandList/, route => route.abort(), { times: 1 })
    await scrollToEnd(page)
    await button(page, '加载失败，点击重试').dispatchEvent('click')
    await expect(cards(page)).toHaveCount(40)
    // The retry repeats page 2 with the same last id, 5025. A page number raised before the answer
    // arrived would show up here as 3.
    expect(searches.map(({ query }) => `${query.page}:${query.lastId}`)).toEqual(['1:', '2:5025', '2:5025'])

    // Index 20 is the first card of the second page, which is why the host receives id 5026 and
    // page 2 along with the search.
    await cards(page).nth(20).click()
    expect(await hostCalls(page, 'navigate')).toMatchObject([
      [
        {
          type: 'second_hand_detail',
          id: 5026,
          urlParam: { page: 2, postData: 'orderBy=edit_time&orderType=2&brandIds=&keyword=&limit=20' },
        },
      ],
    ])
  })

  test('the late answer of an earlier filter is dropped', async ({ page }) => {
    // The route's handler is resolve itself, so the request sorted by edit time stays open until
    // the test fulfils the captured route.
    const held = new Promise<Route>(resolve => page.route(/searchSecondHandList.*edit_time/, resolve))
    await page.goto('/used-list')
    await button(page, '最新发布').click()
    await button(page, '价格最低').click()
    await expect(cards(page)).toHaveCount(20)
    await (await held).fulfill({ json: { code: 0, data: { listData: [{ id: 1, title: '迟到的车' }] } } })
    // A check for absence passes at once if nothing has happened yet, so another interaction comes
    // between the late answer and the check.
    await button(page, '价格').click()
    await expect(cards(page)).toHaveCount(20)
    await expect(page.getByText('迟到的车')).toHaveCount(0)
  })

  test('a failed location offers the setting, and is tried again once it is allowed', async ({ page }) => {
    // An init script runs before the page's own scripts, so the refusal is in place by the time
    // the location is first asked for.
    await page.addInitScript(() => sessionStorage.setItem('stand-in-location', 'refused'))
    await page.goto('/used-list')
    await button(page, '全国').click()
    await button(page, '去设置').click()
    await answerHost(page, '允许')
    await page.getByRole('button', { name: '当前位置' }).click()
    await expect(button(page, '上海市')).toBeVisible()
  })

  test('a knob follows a finger while the page behind the layer is locked', async ({ page }) => {
    await page.goto('/used-list')
    await button(page, '价格').click()
    const { x = 0, y = 0, width = 0 } = (await page.getByLabel('价格下限').boundingBox()) ?? {}
    // The touch starts 13 pixels inside the left edge and takes the width less 26 as the knob's
    // travel. Three tenths of that travel must read as 3万.
    await drag(page, { x: x + 13, y: y + 22 }, { right: (width - 26) * 0.3 })
    await expect(page.locator('output')).toHaveText('3万以上')
  })
})

// The same scenario runs for both addresses. No host surrounds the page, so a tapped card opens
// the web detail and the browser's back button returns to the list.
for (const address of ['/used-home', '/used-list'])
  test(`the filters of ${address} stay over a look at a vehicle, and go when it is opened anew`, async ({ page }) => {
    const searches = watchRequests(page, 'searchSecondHandList')
    await page.goto(address)
    await button(page, '最新发布').tap()
    await button(page, '价格最低').tap()
    await button(page, '全国').tap()
    await button(page, '江苏').tap()
    await button(page, '全江苏').tap()
    await button(page, '价格').tap()
    await button(page, '1-2万').tap()
    await button(page, '筛选').tap()
    await page.getByLabel('里程上限').fill('2')
    await button(page, '确定').tap()
    const chosen = { orderBy: 'price', ownerProvince: '江苏省', maxPrice: '20000', maxMileage: '20000', page: '1' }
    // So few vehicles bring the second page at once.
    await expect.poll(() => searches.filter(({ query }) => query.page === '1').at(-1)?.query).toMatchObject(chosen)

    await cards(page).first().tap()
    await expect(page).toHaveURL(/used-car-detail/)
    // Empties the very array that the watcher fills, so index 0 below is the first search after
    // the return. It must already carry the filters, not follow a default search.
    searches.length = 0
    await page.goBack()
    await expect(cards(page).first()).toBeVisible()
    expect(searches[0].query).toMatchObject(chosen)
    for (const name of ['价格最低', '江苏省', '1-2万']) await expect(button(page, name)).toBeVisible()

    // A fresh visit takes its price from the address and forgets the rest, as the region button
    // shows by reading 全国 again.
    await page.goto(`${address}?type=price&content=-2&name=2万以内`)
    await expect(button(page, '2万以内').last()).toBeVisible()
    await expect(button(page, '全国')).toBeVisible()
  })

test.describe('home', () => {
  test.beforeEach(({ page }) => surround(page, 'android'))

  test('shows the tip once, counts messages, and leads to the results of a quick filter', async ({ page }) => {
    await logIn(page)
    // The script sets the flag again at every document load, so its absence is checked right after
    // the tip is closed, before anything else is loaded.
    await page.addInitScript(() => sessionStorage.setItem('usedCarSuccess', '1'))
    await page.goto('/used-home')
    await button(page, '我知道了').click()
    expect(await page.evaluate(() => sessionStorage.getItem('usedCarSuccess'))).toBeNull()

    const messages = page.getByLabel('消息', { exact: true })
    await expect(messages).toHaveText('3')
    // Replaces the count from here on. A count of zero must leave the badge empty instead of
    // showing 0.
    await page.route(/fetchMessageCounts/, route => route.fulfill({ json: { code: 0, data: { sysMsgCnt: 0 } } }))
    await messages.click()
    await answerHost(page, '全部已读')
    await expect(messages).toHaveText('')

    await button(page, '里程最少').click()
    await expect(page).toHaveURL(/used-list\?type=type&content=5/)
    await expect(button(page, '取消')).toBeVisible()
    // An array given to toMatchObject must match in length too, so the record is exactly one eId,
    // a close and the next eId, in this order.
    await expect
      .poll(async () => (await hostCalls(page, 'postDurationTack')).flat())
      .toMatchObject([{ eId: 'D_10307' }, { type: 'close' }, { eId: 'D_10315' }])
  })

  test('sorts by distance once the position is known, and pulling down reloads that search', async ({ page }) => {
    const searches = watchRequests(page, 'searchSecondHandList')
    await page.goto('/used-home')
    await button(page, '最新发布').click()
    await button(page, '离我最近').click()
    await expect(cards(page).first()).toContainText('上海市')
    // Pulling down can reload only from the top of the page, and the checks before may have
    // scrolled it.
    await page.evaluate(() => window.scrollTo(0, 0))
    await drag(page, { x: 180, y: 300 }, { down: 240 })
    // The search sent on opening has no position and further pages are left out, so two remain:
    // one from choosing the distance order and one from the pull.
    await expect.poll(() => searches.filter(({ query }) => query.selfLat && query.page === '1')).toHaveLength(2)
  })

  test("leaving with a layer open releases the scroll lock and gives the host's bar back", async ({ page }) => {
    await logIn(page)
    await page.goto('/used-home')
    await button(page, '价格').click()
    await expect(page.locator('body')).toHaveClass(/scroll-locked/)
    await page.getByLabel('订单').click()
    await expect(page.getByRole('tab', { name: '我买到的' })).toBeVisible()
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
    // Compares the host's first head state, set on entering, with the last one after leaving; the
    // calls between them don't matter.
    const [hidden, ...later] = await hostCalls(page, 'setHeadState')
    expect(later.pop()).not.toEqual(hidden)
  })

  test('stops asking for adverts that never repeat, and asks a guest to log in', async ({ page }) => {
    // A new id for every answer means that no repeat ever ends the asking, so the page needs a
    // ceiling of its own, which is 10.
    let id = 0
    await page.route(/advert\/findDetail/, route => route.fulfill({ json: { code: 0, data: [{ id: ++id }] } }))
    await page.goto('/used-home')
    await expect(page.getByAltText('广告')).toHaveCount(10)
    await button(page, '我的发布').click()
    expect(await hostCalls(page, 'login')).toHaveLength(1)
    expect(await hostCalls(page, 'navigate')).toEqual([])
  })
})

test.describe('detail', () => {
  const messages = (page: Page) => page.locator('.message')

  test('a refused message keeps its text; messages and replies show at once', async ({ page }) => {
    await logIn(page)
    await page.goto('/used-car-detail/5002')
    await page.getByText('感兴趣就留言').click()
    const field = page.getByPlaceholder(/^回复.*留言/)
    await field.fill('广告')
    await button(page, '发送').click()
    await expect(toast(page)).toContainText('违规')
    await expect(field).toHaveValue('广告')
    // The markup is expected back as plain characters. If it were rendered as HTML, the tags would
    // be missing from the text.
    await field.fill('<b>能便宜吗</b>')
    await field.press('Enter')
    await expect(messages(page).first()).toContainText('<b>能便宜吗</b>')

    // The message just sent stands first, so index 1 is an older one, and the reply must appear in
    // its nested list.
    await messages(page).nth(1).getByText('回复', { exact: true }).click()
    await field.fill('同问')
    await field.press('Enter')
    await expect(messages(page).nth(1).locator('li')).toHaveText(/山路十八弯 回复 .+：同问/)
  })

  test('a message stays when the first page of the list comes after it', async ({ page }) => {
    await logIn(page)
    let release = () => {}
    // The executor of a promise runs at once, so release is already the real resolver when the
    // route needs it; the empty function only satisfies the compiler.
    const released = new Promise<void>(resolve => (release = resolve))
    const listPage = async (route: Route) => {
      // The answer is fetched before the wait, so it holds the list as it was before the message
      // was sent. Fetching after the release would include the message and prove nothing.
      const response = await route.fetch()
      await released
      await route.fulfill({ response })
    }
    await page.route('**/fetchCommentList*', listPage, { times: 1 })
    await page.goto('/used-car-detail/5002')
    await page.getByText('感兴趣就留言').click()
    await page.getByPlaceholder(/^回复.*留言/).fill('还在吗')
    await button(page, '发送').click()
    await expect(toast(page)).toHaveText('留言成功')
    release()
    // A second message can only come from the delayed list, so its appearance shows that the list
    // has arrived before the order is checked.
    await expect(messages(page).nth(1)).toBeVisible()
    await expect(messages(page).first()).toContainText('还在吗')
  })

  test('a message typed before the login is still there after it', async ({ page }) => {
    // A locator looks its element up anew at each use, so this one serves both before and after
    // the login.
    const field = page.getByPlaceholder(/^回复.*留言/)
    await page.goto('/used-car-detail/5002')
    await page.getByText('感兴趣就留言').click()
    await field.fill('还在吗')
    await button(page, '发送').click()
    await submitRider(page)
    await page.getByText('感兴趣就留言').click()
    await expect(field).toHaveValue('还在吗')
    await button(page, '发送').click()
    await expect(messages(page).first()).toContainText('还在吗')
  })

  test('the business app opens a listing with the login that it hands over', async ({ page }) => {
    await logIn(page)
    // Awaited from before the navigation, since the detail is asked for while the page loads. Its
    // token must come from the address, not from the user who is logged in.
    const asked = page.waitForRequest(/getDetail/)
    await page.goto('/used-car-detail/5002?isBusiness=true&uid=1002&token=token-of-weilan')
    expect((await asked).headers().token).toBe('token-of-weilan')
  })

  test('the messages begin below the last picture', async ({ page }) => {
    await page.goto('/used-car-detail/5001')
    const picture = await page.getByAltText('车辆照片7').boundingBox()
    const heading = await page.getByRole('heading', { name: '留言' }).boundingBox()
    // A picture without a box counts as Infinity, so the comparison fails instead of passing by
    // accident.
    expect(heading?.y).toBeGreaterThan(picture?.y ?? Infinity)
  })

  test('moving the last comment of a page to the front repeats none on the next page', async ({ page, baseURL }) => {
    const first = await page.request.get(`${baseURL}/api/web/fetchCommentList?repostid=5001&limit=20`)
    // With a limit of 20, index 19 is the last comment of the first page. Brought to the front by
    // replyId, it must not be listed again: the 45 comments would otherwise become 46.
    const { id, auther } = (await first.json()).data[19]
    await page.goto(`/used-car-detail/5001?replyId=${id}`)
    await expect(messages(page).first()).toContainText(auther)
    await scrollUntil(page, page.getByText('没有更多留言了'))
    await expect(messages(page)).toHaveCount(45)
  })

  test('where there is no message, the server may say why', async ({ page }) => {
    await logIn(page)
    await page.goto('/used-car-detail/5007')
    const reason = page.getByText('车源刚刚发布，暂无留言')
    await expect(reason).toBeVisible()
    await page.getByText('感兴趣就留言').click()
    await page.getByPlaceholder(/^回复.*留言/).fill('还在吗')
    await button(page, '发送').click()
    await expect(messages(page)).toContainText('还在吗')
    await expect(reason).toHaveCount(0)
  })

  test('comments that come late leave the reader where they are', async ({ page }) => {
    const release = await holdAnswers(page, '**/fetchCommentList?*')
    // The replyId gives the page a comment to go to, yet once the reader has scrolled, the late
    // list must not move the view.
    await page.goto('/used-car-detail/5001?replyId=1')
    await button(page, '感兴趣就留言，问问更多细节').scrollIntoViewIfNeeded()
    const scrolledTo = await page.evaluate(() => window.scrollY)
    release()
    await expect(messages(page).first()).toBeVisible()
    expect(await page.evaluate(() => window.scrollY)).toBe(scrolledTo)
  })

  test('the owner refreshes and sells, and a double tap sends one request', async ({ page }) => {
    const sales = watchRequests(page, '/sale')
    await logIn(page)
    await page.goto('/used-car-detail/5006?isProgram=true')
    await button(page, '管理').click()
    await button(page, '刷新二手车').click()
    await expect(toast(page)).toHaveText('刷新成功')
    await button(page, '管理').click()
    await expect(button(page, '已刷新')).toBeDisabled()
    await button(page, '确认售出').click()
    await button(page, '卖给朋友了').dblclick()
    await expect(button(page, '已售出')).toBeDisabled()
    await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
    // One expected entry means exactly one request, so the second click of the double click must
    // send nothing.
    expect(sales).toMatchObject([{ body: { id: 5006, userId: 1001, autherid: 1001, reason: '卖给朋友了' } }])
  })

  test('deleting goes back, and tracks the status code without the token of the address', async ({ page }) => {
    const posted = await watchEvents(page)
    const tracked = watchRequests(page, 'trackEvent')
    await logIn(page)
    // Gives the history an entry to return to, because deleting goes back.
    await page.goto('/used-list')
    await page.goto('/used-car-detail/5006?isProgram=true&token=secret')
    await button(page, '管理').click()
    await button(page, '删除').click()
    await expect.poll(() => posted('A_XCX0340001898')).toMatchObject([{ id: 5006, status: 1 }])
    await button(page, '不想卖了').click()
    await expect(page).not.toHaveURL(/used-car-detail/)
    // Covers both storages as well as the tracked requests, as the address could leak into any of
    // them.
    const stored = await page.evaluate(() => [{ ...localStorage }, { ...sessionStorage }])
    expect(JSON.stringify([stored, tracked])).not.toContain('secret')
  })

  test('the business app hands its login over only with the right token', async ({ page }) => {
    const storedUser = () => page.evaluate(() => localStorage.getItem('user'))
    // Waiting for a quiet network matters before a negative check: the user could be null merely
    // because the login had not been answered yet. Here uid 1001 comes with a token that belongs
    // to 1002. The capital True is accepted like true elsewhere.
    await page.goto('/used-car-detail/5001?isBusiness=True&uid=1001&token=token-of-weilan', {
      waitUntil: 'networkidle',
    })
    expect(await storedUser()).toBeNull()
    await page.goto('/used-car-detail/5001?isBusiness=True&uid=1002&token=token-of-weilan')
    await expect.poll(storedUser).toContain('蔚蓝骑行日记')
    await expect(page).toHaveTitle('机器人详情')
    await expect(button(page, '管理')).toHaveCount(0)
  })

  test('a refusal is toasted and leaves the empty state', async ({ page }) => {
    await page.goto('/used-car-detail/5404')
    await expect(toast(page)).toHaveText('该机器人已被删除')
    await expect(page.getByText('未找到数据')).toBeVisible()
  })
})

test('own posts are deleted with a reason, sold ones after a question', async ({ page }) => {
  const deletions = watchRequests(page, '/delete')
  const post = (status: string) => page.locator('.own-post', { hasText: status })
  await logIn(page)
  await page.goto('/pieces/own-posts')
  await expect(post('审核中')).toContainText(/将于01时\d\d分\d\d秒内审核/)

  await post('审核未通过').getByLabel('更多').click()
  await button(page, '删除').click()
  await button(page, '不想卖了').click()
  await expect(post('审核未通过')).toHaveCount(0)

  await post('已售出').getByLabel('更多').click()
  await button(page, '删除').click()
  // Limited to the message box, because the name 删除 also stands in the menu that led to it.
  await page.locator('.message-box').getByText('删除', { exact: true }).click()
  await expect(post('已售出')).toHaveCount(0)
  // Bodies are compared in full: the post that failed its check sends the chosen reason, while the
  // sold one has no reason field at all.
  expect(deletions.map(({ body }) => body)).toEqual([
    { id: 5009, userId: 1001, autherid: 1001, reason: '不想卖了' },
    { id: 5010, userId: 1001, autherid: 1001 },
  ])
})

test("a dealer's list ends with a short page and opens the web detail inside the app", async ({ page }) => {
  const pages = watchRequests(page, 'otherSourceList')
  await surround(page, 'android')
  await page.goto('/dealer-sale-used-car/8001')
  await scrollUntil(page, cards(page).nth(48))
  await expect(cards(page)).toHaveCount(49)
  await scrollToEnd(page)
  await cards(page).last().click()
  await expect(page).toHaveURL(/used-car-detail\/5260/)
  // The scroll to the end after card 49 must not ask again, so the three requests that filled the
  // list remain the total.
  expect(pages).toHaveLength(3)
})

test('an absurdly high price does not widen the page', async ({ page }) => {
  // The number exceeds what JavaScript holds exactly, so the check below looks for its first ten
  // digits only.
  await amend(page, '**/otherSourceList*', ({ listData }: { listData: object[] }) => ({
    listData: listData.map(vehicle => ({ ...vehicle, price: 98765432109876543210 })),
  }))
  await page.goto('/dealer-sale-used-car/8001')
  await expect(cards(page).first()).toContainText('9876543210')
  // A page without sideways overflow is as wide as the screen, 375 pixels; a price that can't wrap
  // or shrink would raise this.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(375)
})
