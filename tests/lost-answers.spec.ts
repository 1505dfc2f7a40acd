/*
 * Makes requests of single pages fail, answer with nothing or be refused, and checks that the
 * reader gets the content back or is told why. Three tables drive loops that register a test for
 * every row, and two tests stand alone for the brand lists and the video. Where recovery is
 * expected, the fault is lifted or used up before the reader returns or taps again, so that a
 * second request can reach the usual answer.
 */
import { button, comeBack } from './steps'
import { logIn, expect, surround, test } from './world'

/** A part of a page whose answer was lost, and what it shows once the reader returns from a screen of the app. */
const parts: [address: string, lost: RegExp, part: string, text: string | RegExp][] = [
  ['/home', /fetchVehicleLabels/, '.head', '新手友好'],
  ['/home', /fetchOfficialVehicles/, '.recommendations', '巡山'],
  ['/vehicle-details/1022', /praise\/v1\/score/, '.score', /^\d\.\d$/],
  ['/compare-car?carId=101000_102100&tab=1', /compare\/(list|image)/, '.image-comparison', '¥'],
  ['/details-article/301', /resource\/article/, '#creat-article', '老路'],
  ['/details-article/301', /action-22222/, '.zorbel-article', '浏览'],
  ['/routeshare/701', /fetchTravelsRoutes/, '.share-content', '翻过日月山'],
  ['/circle-monthly-active?id=1', /fetchCircleMonthlyReport/, '.result', '优秀'],
  ['/zt/2022/4/27/main-venue-template?activityId=3201', /getInfoForList/, '.venue-column', /¥\d/],
  ['/checkin-ranking', /fetchMyCheckinData/, '.own', '山路十八弯'],
  ['/business-error?shopId=8001', /fetchShopDetail/, 'main', '龙阳路120号'],
  ['/inspector/inspect-car-source', /car\/data\/info/, '.deadline', /0[23]天/],
  ['/city-entrance', /fetchCityTaskStats/, '.officer-profile', '常驻城市'],
  [
    '/certification-states/6:2/approve-jurisdiction?pageType=media',
    /fetchCertificationStatus/,
    '.apply-button',
    '审核失败',
  ],
]

for (const [address, lost, part, text] of parts)
  test(`${address} without ${lost} has it back when the reader returns`, async ({ page }) => {
    await surround(page, 'android')
    await logIn(page)
    // The wait starts before the navigation, since the request may fail while goto is still
    // running. It is awaited before the route is lifted: lifted sooner, the request could get
    // through and nothing would have been lost.
    const hasLost = page.waitForEvent('requestfailed', request => lost.test(request.url()))
    await page.route(lost, route => route.abort())
    await page.goto(address)
    await hasLost
    await page.unroute(lost)
    // toPass repeats the return together with the check, so a return that brought nothing is
    // followed by another. The timeout of one second ends a vain check early enough for that.
    await expect(async () => {
      await comeBack(page)
      await expect(page.locator(part)).toContainText(text, { timeout: 1000 })
    }).toPass()
  })

test('a tap on what tells of the lost brand index brings the other lists, too', async ({ page }) => {
  const lists = /fetch(AllBrands|HotBrands|OfficialVehicles)/
  await page.route(lists, route => route.abort())
  await page.goto('/home')
  await page.locator('.empty-state').waitFor()
  await page.unroute(lists)
  await page.locator('.empty-state').click()
  await expect(page.locator('.recommendations ul')).toHaveCount(2)
})

test('a lost video plays at the next tap', async ({ page }) => {
  await page.route('**/static/video/*', route => route.abort())
  await page.goto('/topic-homepage?id=501')
  const play = page.locator('.video-tile')
  // The wait stands first so that it is listening before the tap is made.
  await Promise.all([page.waitForEvent('requestfailed'), play.click()])
  await page.unroute('**/static/video/*')
  await expect(play).toHaveAccessibleName('播放')
  await play.click()
  await expect(play.locator('video')).not.toHaveJSProperty('currentTime', 0)
})

const emptyAnswers: [address: string, call: RegExp, content: string][] = [
  ['/model-details?carId=102301', /fetchModelDetail/, 'h1'],
  ['/brand-story/3', /fetchBrandStory/, 'h1'],
  ['/creative-help', /categoryList/, '.chip'],
  ['/college/college-list/11', /fetchCollegeSubModules/, '.chip'],
  ['/details-article/301', /resource\/article/, '.zorbel-paragraph'],
  ['/circle-article/321', /fetchTopicAnswers/, '.feed-tip'],
]

for (const [address, call, content] of emptyAnswers)
  test(`${address} tells an empty answer, and a tap asks again`, async ({ page }) => {
    // Code 0 with null data is a success that holds nothing, not an error. The route serves one
    // request, so the tap on the empty state gets past it.
    await page.route(call, route => route.fulfill({ json: { code: 0, data: null } }), { times: 1 })
    await page.goto(address)
    await page.locator('.empty-state').first().click()
    await expect(page.locator(content).first()).toBeVisible()
  })

const busyTaps: [address: string, call: RegExp, name: string | RegExp][] = [
  ['/platform-login?code=fresh', /confirmPlatformLogin/, '确认登录'],
  ['/energy-lottery-invite?command=￥21-3002￥', /resolveInviteCommand/, '帮他助力'],
  ['/details-article/301?type=program&uid=77&token=mini', /followUserFromMiniProgram/, '关注'],
  ['/inspector/mission-center', /car\/detail/, /核验通过/],
]

for (const [address, call, name] of busyTaps)
  test(`a tap on ${address} tells why a busy server doesn't answer`, async ({ page }) => {
    await logIn(page)
    await page.goto(address)
    // Set after goto, so the refusal is meant for the tap and not for the load. The text expected
    // is the msg of the body, which has to be read despite status 503.
    await page.route(call, route => route.fulfill({ status: 503, json: { code: 500, msg: '系统繁忙' } }))
    await button(page, name).first().tap()
    await expect(page.getByText('系统繁忙')).toBeVisible()
  })
