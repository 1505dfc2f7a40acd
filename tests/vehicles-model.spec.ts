/*
 * Follows a rider from a model's page to its versions, dealers, circle and activities, in a plain
 * browser, in the app and in a mini program. Several tests decide the order in which answers
 * arrive, by holding or refusing requests, because the page combines answers that may come in any
 * order. Others play the host: the page's calls are read back through hostCalls, and its answers
 * are given through answerHost or tellPage. The surroundings, the login and the routes are
 * prepared before the page opens, since the first load already depends on them.
 */
import type { Page } from '@playwright/test'
import { scrollUntil, stored } from './steps'
import { amend, holdAnswers } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

/**
 * Returns once the tabs are there, which means that the model has been drawn and not just that the
 * address was reached.
 */
const open = async (page: Page, id: number) => {
  await page.goto(`/vehicle-details/${id}`)
  await expect(page.getByRole('tab', { name: '综述' })).toBeVisible()
}
/** The circle comes when the rider scrolls there. */
const scrollToCircle = (page: Page) => page.getByText('认证车主').scrollIntoViewIfNeeded()
const scrolled = (page: Page) => page.evaluate(() => window.scrollY)
/**
 * A plain object lets toEqual compare the whole query, so a parameter too many fails as surely as
 * a missing one.
 */
const queryOf = (page: Page) => Object.fromEntries(new URL(page.url()).searchParams)

test('a model comes with the dealers around the rider, whichever answer comes last, and the app learns it', async ({
  page,
}) => {
  await surround(page, 'android')
  // The function given to a promise runs at once, so release is the real resolver before the route
  // can need it. The empty one only gives the variable a value to start with.
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  // Matches the request whose area is empty, the one made before the place is known. It is held
  // back so that it becomes the last to be answered.
  const withoutPlace = /detail\/1022\?areaName=&/
  await page.route(withoutPlace, async route => {
    await released
    await route.continue()
  })
  await open(page, 1022)
  await expect(page.getByText('上海市', { exact: true })).toBeVisible()
  // Waiting has to begin before the release, or the response could pass unseen.
  const last = page.waitForResponse(withoutPlace)
  release()
  // Waits for the whole body, so that the late answer is really there when the count of dealers is
  // checked. That count must not be overwritten by the answer without a place.
  await (await last).finished()
  await expect(page.getByText(/^上海\*\d家$/)).toBeVisible()
  await expect(page).toHaveTitle('机器人详情')
  // Other calls may have been made as well; one of them has to carry this model.
  expect(await hostCalls(page, 'carDetail')).toContainEqual([
    expect.objectContaining({ id: 1022, name: '行者640', brandName: '安途' }),
  ])
})

test('a later answer without the chosen year shows the first versions; its flag reaches the app as it came', async ({
  page,
}) => {
  await surround(page, 'android')
  // The area has at least one character here, so only the request with a place is changed and
  // held; the one without it goes through.
  const ofArea = /detail\/1023\?areaName=[^&]/
  await amend(page, ofArea, (model: { carList: unknown[] }) => ({
    ...model,
    isOnSale: true,
    carList: model.carList.slice(0, 1),
  }))
  const release = await holdAnswers(page, ofArea)
  await open(page, 1023)
  // The year is chosen from the first answer. The second one has a single version and no such
  // year, so the page has to give up the choice instead of showing an empty list.
  await page.getByRole('button', { name: '2023款', exact: true }).click()
  release()
  await expect(page.locator('.versions .chosen')).toHaveText('全部在售')
  await expect(page.locator('.versions li').first()).toBeVisible()
  // The last call is the one that follows the changed answer. The flag has to be the boolean true,
  // as it was sent, and not a number or a text made of it.
  expect((await hostCalls(page, 'carDetail')).pop()).toMatchObject([{ isOnSale: true }])
})

test('a rider picks a city, and it stays from model to model', async ({ page }) => {
  await open(page, 1023)
  await expect(page).toHaveTitle('安途 破晓135看上去还不错哦！——Velorn')
  await page.getByText('上海市', { exact: true }).click()
  await page.getByText('浙江省', { exact: true }).click()
  await page.getByText('杭州市').click()
  // A single area is shown, and it is the picked city. It has to hold on the next model too, where
  // no city is picked.
  await expect(page.locator('.area')).toHaveText(['杭州市'])
  await page.getByText('苍狼谷破晓125').click()
  await expect(page.getByRole('heading', { name: '苍狼谷 破晓125' })).toBeVisible()
  await expect(page.locator('.area')).toHaveText(['杭州市'])
})

test('ways on from a model: parameters of all versions, pictures, a version', async ({ page }) => {
  await open(page, 1023)
  await page.getByRole('button', { name: '配置' }).click()
  await expect(page).toHaveURL(/\/compare-car/)
  // The address names all versions of the model, those of every year, and isCompare=1 opens the
  // full table at once.
  expect(queryOf(page)).toEqual({
    goodId: '1023',
    energyType: '1',
    carId: '102300_102301_102302_102310_102311_102312',
    isCompare: '1',
  })
  await page.goBack()
  await page.getByText('实拍 21张').click()
  await expect(page).toHaveURL(/\/vehicle-information/)
  expect(queryOf(page)).toEqual({ id: '1023', type: 'all', isMiniprogram: 'false' })
  await page.goBack()
  await page.getByRole('button', { name: '经销商' }).click()
  // The dealers' page takes the model from the storage, so the entry has to be there with its
  // brand when the button is tapped.
  expect(await stored(page, 'vehicleInformation')).toMatchObject({
    goodId: 1023,
    brandInfo: { brandId: 2, brandName: '安途' },
  })
  await page.goto('/vehicle-details/1023')
  await page.getByText('2024款 ABS版').click()
  await expect(page).toHaveURL(/\/model-details/)
  expect(queryOf(page)).toEqual({ brandId: '2', goodsId: '1023', carId: '102301' })
})

test("visitors from the desktop site are asked before they leave, those in a mini program are told why they can't", async ({
  page,
  context,
}) => {
  // Marks the visit as one from the desktop site. It is set before the page's scripts run, since
  // they read it while the page starts.
  await page.addInitScript(() => sessionStorage.setItem('ispcpelwick', 'true'))
  await open(page, 1023)
  await expect(page.getByRole('heading', { name: '破晓135' })).toBeInViewport()
  await expect(page.getByText('立即下载')).toBeVisible()
  await page.getByRole('button', { name: '经销商' }).click()
  await expect(page.getByText('使用<Velorn>App以获得完整体验')).toBeVisible()

  // A new page has its own session storage, and the script above was added to the first page only,
  // so the mark does not reach this one.
  const mini = await context.newPage()
  await surround(mini, 'mini')
  await open(mini, 1023)
  await mini.getByRole('button', { name: '品牌' }).click()
  await expect(mini.getByText('需要下载<Velorn>App')).toBeVisible()
  await expect(mini).toHaveTitle('Velorn')
})

test('content about a model: each list loads once, goes on by itself, and ends where the server refuses', async ({
  page,
}) => {
  // Collects the type and the page number of each request, in order, so that both a repeated and a
  // missing one show up.
  const asked: string[] = []
  await page.route('**/web/fetchRecommendFeed?*', route => {
    const { page: number, type } = Object.fromEntries(new URL(route.request().url()).searchParams)
    asked.push(`${JSON.parse(type)[0].type} ${number}`)
    // The second page of any list is refused. The list has to end there and not ask again.
    return number === '2' ? route.fulfill({ json: { code: 500, msg: '服务器开小差了' } }) : route.continue()
  })
  await open(page, 1023)
  await page.getByRole('tab', { name: '视频' }).click()
  // The list of this tab ends with its first page, so no second request may follow for it.
  await expect(page.getByText('没有更多内容了')).toBeAttached()
  await page.getByRole('tab', { name: '测评' }).click()
  await expect(page.getByText('长测三千公里').first()).toBeVisible()
  await page.getByRole('tab', { name: '视频' }).click()
  await expect(page.getByText('原地听声浪').first()).toBeVisible()
  await page.getByRole('tab', { name: '测评' }).click()
  await scrollUntil(page, page.getByText('没有更多内容了'))
  // Both tabs were opened twice, yet each first page was asked for once. The second page was asked
  // for once too, though the scrolling went on after its refusal.
  expect(asked).toEqual(['115 1', '1811 1', '1811 2'])
})

test('in the app a rider posts about a model, likes a moment once and comments on it', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await open(page, 1023)
  await page.getByRole('button', { name: '我来说两句...' }).click()
  await answerHost(page, '发布')
  const moment = page.getByRole('link').filter({ hasText: '第一次骑破晓135' })
  await expect(moment).toBeVisible()
  // The page moves down to the new moment by itself; nothing in the test scrolls it there.
  await expect.poll(() => scrolled(page)).toBeGreaterThan(500)
  expect(await hostCalls(page, 'newCircle')).toEqual([[{ name: '安途 破晓135', type: 'veve' }]])

  const like = moment.locator('[aria-pressed]')
  const count = Number(await like.textContent())
  // Two quick taps may count as one like only: the number rises by one, and is neither raised
  // twice nor taken back by the second tap.
  await like.dblclick()
  await expect(like).toHaveText(String(count + 1))

  // The button bears the number of comments. The rider's own one makes 13 of the 12, without a
  // reload.
  await moment.getByRole('button', { name: '12', exact: true }).click()
  await answerHost(page, '发布')
  await expect(page.getByText('评论成功')).toBeVisible()
  await expect(moment.getByText('好看！下次一起骑。')).toBeVisible()
  await expect(moment.getByText('查看全部13条评论')).toBeVisible()
})

test('a cancelled post about a model leaves the page of another one at its top', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await open(page, 1023)
  await page.getByRole('button', { name: '我来说两句...' }).click()
  await answerHost(page, '取消')
  await open(page, 1022)
  // A sent post makes the page scroll to the circle. The pause leaves time for such a scroll to
  // happen late, so that the check below can catch it.
  await page.waitForTimeout(1000)
  expect(await scrolled(page)).toBe(1)
})

test('a moment that the server knows as liked says so and counts; text stays text', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  // Has no number of comments, so the button shows its word instead, and its content looks like
  // markup that has to appear letter by letter.
  const post = {
    id: 7,
    type: 'moment_detail',
    auther: '阿布',
    autherid: 3,
    dateline: 1700000000,
    content: '<b onclick="x()">#试驾# 粗</b>',
    praisecnt: 4,
  }
  await page.route('**/web/fetchCirclePosts?*', route => route.fulfill({ json: { code: 0, data: [post] } }))
  // The server refuses the like because it has one already. The page takes that as liked: the
  // button is pressed and 4 becomes 5.
  await page.route('**/action-20069v2', route => route.fulfill({ json: { code: 603001, msg: '已经赞过了' } }))
  await open(page, 1023)
  await scrollToCircle(page)
  const moment = page.getByRole('link').filter({ hasText: '阿布' })
  await expect(moment.getByText('<b onclick="x()">#试驾# 粗</b>')).toBeVisible()
  await moment.getByRole('button', { name: '4', exact: true }).click()
  await expect(page.getByText('已经赞过了')).toBeVisible()
  await expect(moment.locator('[aria-pressed=true]')).toHaveText('5')
  await expect(moment.getByRole('button', { name: '评论' })).toBeVisible()
})

test('dealers of a version: wider areas follow by themselves, and each tab keeps to its own', async ({ page }) => {
  await page.addInitScript(() =>
    localStorage.setItem('position', JSON.stringify({ lat: 30.2, lng: 120.1, province: '浙江省', city: '杭州市' })),
  )
  const asked: string[] = []
  page.on('request', request => {
    if (!request.url().includes('shop/car/list')) return
    // A parameter that the request lacks is undefined and joins as an empty text, which is why an
    // entry can have two commas in a row.
    const { category, cityName, outCityName, type } = Object.fromEntries(new URL(request.url()).searchParams)
    asked.push([category, cityName, outCityName, type].join())
  })
  await page.goto('/model-details?carId=102301&goodsId=1023&brandId=2')
  await expect(page.getByText('杭州市暂无更多经销商，为您推荐同省经销商')).toBeAttached()
  // The second tab is opened while the first one's list is still on its way.
  await page.getByRole('tab', { name: '推荐' }).click()
  await page.getByRole('tab', { name: '附近' }).click()
  // The list of the first tab was still loading when the tab was left. Its answer must not add a
  // second message or more dealers to the list that is shown now.
  await expect(page.getByText('杭州市暂无更多经销商，为您推荐同省经销商')).toHaveCount(1)
  await expect(page.getByRole('article')).toHaveCount(15)
  // The last tab asks for the city first. As that yields too few, it goes on by itself to the
  // province and names the city as the one to leave out, so no dealer is listed twice.
  expect(asked.slice(-2)).toEqual(['2,杭州市,,1', '2,浙江省,杭州市,2'])
  await page.getByRole('article').filter({ hasText: '西湖5店' }).getByRole('button', { name: '电话联系' }).click()
  await expect(page.getByText('商家未提供联系方式！')).toBeVisible()
})

test('dealers are asked for while the version is still on its way', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('position', JSON.stringify({ lat: 31.2, lng: 121.4 })))
  const dealers = page.waitForResponse(/shop\/car\/list/)
  // The version is answered only after the dealers are. If the page waited for the version before
  // asking for dealers, each would wait for the other and the test would run out of time.
  await page.route(/fetchModelDetail/, route => dealers.then(() => route.continue()))
  await page.goto('/model-details?carId=102301&goodsId=1023&brandId=2')
  await expect(page.getByRole('article').first()).toBeVisible()
})

test('an activity tells how far it is, shares itself and hands its dealer to the app', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto('/activity-detail?id=1')
  await expect(page.getByText('3.6km')).toBeVisible()
  await page.getByRole('button', { name: '预约试驾' }).click()
  const [[dealer]] = await hostCalls(page, 'bookTestDrive')
  // Compares the names of the fields and also their order, so a field added, dropped or moved
  // shows up here. The place is given under two pairs of names.
  expect(Object.keys(Object(dealer))).toEqual([
    'shopId',
    'shopName',
    'address',
    'latitude',
    'longitude',
    'province',
    'city',
    'typeId',
    'shopLevel',
    'mobile',
    'trialRunFlag',
    'provinceName',
    'cityName',
    'districtName',
    'brandDTOS',
    'lon',
    'lat',
  ])
  await expect
    .poll(async () => (await hostCalls(page, 'share')).pop())
    .toEqual([
      expect.objectContaining({ show: true, image: new URL('/static/img/activity/cover-1.jpg', page.url()).href }),
    ])
})

test('a browser shows an activity after five seconds without a place; a late answer brings the distance', async ({
  page,
}) => {
  // The clock is replaced before the page loads, so that the page's own timer runs on it and five
  // seconds can pass at once.
  await page.clock.install()
  await page.goto('/activity-detail?id=1')
  await expect(page.getByText('加载中...')).toBeVisible()
  await page.clock.runFor(5000)
  await expect(page.getByRole('heading', { name: '新车试驾日' })).toBeVisible()
  await expect(page.getByText('3.6km')).toBeHidden()
  // The place arrives after the page has stopped waiting for it. It still has to be used, and the
  // distance is added to the activity already shown.
  await tellPage(page, 'getLocationCallback', { code: 0, lat: 31.2, lng: 121.4 })
  await expect(page.getByText('3.6km')).toBeVisible()
})

test('a driving school is opened also where the activity has no sponsor', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/activity-detail?id=3&isShare=true')
  await page.getByRole('button', { name: '查看详情' }).click()
  expect(await hostCalls(page, 'navigate')).toMatchObject([
    [{ type: 'url_router_link', jumpUrl: expect.stringMatching(/\/driving-test-detail\?shopId=8004$/) }],
  ])
})

test("an activity that no shop holds, one that isn't there, and one as its merchant sees it", async ({ page }) => {
  await page.goto('/activity-detail?id=4&isShare=true')
  await expect(page.getByRole('heading', { name: '城市夜骑' })).toBeVisible()
  // Without a shop there is nobody to turn to, so the bar at the foot is left out altogether.
  await expect(page.getByRole('contentinfo')).toHaveCount(0)
  await page.goto('/activity-detail?id=99&isShare=true')
  await expect(page.getByText('暂无数据')).toBeVisible()
  await page.goto('/activity-detail?id=1&isProgram=True')
  await expect(page.getByText('上海市（直辖市）')).toBeVisible()
  await page.getByText('展开↓').click()
  await expect(page.getByText('收起↑')).toBeVisible()
  await expect(page.getByText('支付方式：金币支付')).toBeVisible()
})

test('a merchant edits an offer in the mini program', async ({ page }) => {
  await surround(page, 'mini')
  await page.goto('/promotion/offer-details?shopId=8001&activityId=1')
  await expect(page.locator('.badge')).toHaveText(['经销商', '维修'])
  await expect(page.locator('img.picture')).toHaveCount(2)
  await expect(page.getByRole('button', { name: '编辑' })).toBeVisible()
})

test('another tab starts right under the tabs, also where they stick below the invitation', async ({ page }) => {
  await open(page, 1022)
  const topOfContents = () => page.locator('.contents').evaluate(section => section.getBoundingClientRect().top)
  // Scrolls until the contents begin 10 pixels below the top of the window: if they were at 900,
  // the page moves by 890. That puts their start behind the bars that stick there.
  await page.evaluate(by => window.scrollBy(0, by), (await topOfContents()) - 10)
  await page.getByRole('tab', { name: '测评' }).click()
  // After the change of tab the contents have to begin below the sticking bars, so more than 45
  // pixels down and not at the 10 from before.
  await expect.poll(topOfContents).toBeGreaterThan(45)
})

test('a page of pictures that lost its connection says so, and a tap loads it', async ({ page }) => {
  for (const [address, call] of [
    ['/promotion/offer-details?shopId=8001&activityId=1', /fetchOfferDetail/],
    ['/vehicle-information?id=1010', /groupByType/],
    ['/model-story/1011', /fetchModelStory/],
    ['/brand-authorization', /fetchBrandAuthorizations/],
  ] as const) {
    // Only the first call is cut off. The tap on the empty state sends a second one, which goes
    // through and brings the pictures.
    await page.route(call, route => route.abort(), { times: 1 })
    await page.goto(address)
    await page.locator('.empty-state').click()
    await expect(page.locator('.picture, .pictures img, .letter').first()).toBeVisible()
  }
})
