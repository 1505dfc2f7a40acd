/*
 * Walks through the pages that lead to a model: the home page with its brand index, the filter,
 * the plain list and a brand's own page. The tests care most for what outlives a page, such as the
 * conditions of the filter, the storage, the history and the lock on scrolling, and for lists that
 * fail, hang or come late. Routes and event watchers are in place before the address is opened.
 * Where a test expects something to be absent, it usually waits first for something else to
 * appear.
 */
import { watchEvents } from './watchers'
import { expect, logIn, surround, test } from './world'

test('the home page leads to brands, models and filters', async ({ page }) => {
  await logIn(page)
  await page.goto('/')
  await expect(page).toHaveURL('/home')
  await expect(page.getByRole('heading', { name: '我的关注' })).toBeVisible()

  await page.getByRole('button', { name: '踏板', exact: true }).click()
  await expect(page).toHaveURL(/screen-car/)
  await expect(page.locator('.conditions')).toHaveText('踏板')
  await page.goBack()

  await page.locator('.brand-index').getByRole('button', { name: '北野' }).click()
  await expect(page.getByRole('heading', { name: '北野' })).toBeVisible()
  await page.getByRole('button', { name: /北野 巡山/ }).click()
  await expect(page).toHaveURL(/vehicle-details/)
})

test('the next rider does not see the models that the last one followed', async ({ page }) => {
  await logIn(page)
  await page.goto('/home')
  await expect(page.getByRole('heading', { name: '我的关注' })).toBeVisible()
  // Changes the rider under the open page and leaves everything else in the storage, so models
  // kept for the last rider would still be there to show up after the reload.
  await page.evaluate(() => {
    localStorage.setItem('user', JSON.stringify({ uid: 9, token: 'of-nobody' }))
    localStorage.setItem('token', 'of-nobody')
  })
  await page.reload()
  await expect(page.getByRole('heading', { name: '官方推荐' })).toBeVisible()
  await expect(page.getByRole('heading', { name: '我的关注' })).toHaveCount(0)
})

test('the brands show though the followed models never come', async ({ page }) => {
  await logIn(page)
  // The handler neither answers nor fails the request, so it stays open for good. The brands must
  // not wait for it without end.
  await page.route('**/fetchFollowedModels*', () => {})
  await page.goto('/home')
  await expect(page.locator('.brand-index')).toBeVisible({ timeout: 10_000 })
})

test('an error answer stops no search, and does not stay for the session', async ({ page }) => {
  // Kept in a constant because unroute has to be given the same function to take the route away
  // again.
  const isRefused = (url: URL) => /fetchHotBrands|fetchVehicleLabels/.test(url.pathname)
  await page.route(isRefused, route => route.fulfill({ json: { code: 500, msg: '稍后再试' } }))
  await page.goto('/home')
  await expect(page.getByRole('button', { name: '更多条件' })).toBeVisible()
  await page.goto('/screen-car?type=label&value=新手友好')
  await expect(page.locator('.models li').first()).toBeVisible()
  await page.unroute(isRefused)
  await page.goto('/home')
  // The session is the same as before, so the label can only appear if the refused answer was not
  // kept and the labels are asked for again.
  await expect(page.getByRole('button', { name: '新手友好' })).toBeVisible()
})

test('the filter keeps its conditions for the way back, and filters anew at each change', async ({ page }) => {
  await page.goto('/screen-car?type=price&value=1-3万')
  const cards = page.locator('.models li')
  await expect(cards.first()).toBeVisible()

  await page.getByRole('button', { name: '车型', exact: true }).click()
  const search = page.waitForRequest(/searchVehicleModels/)
  await page.getByRole('button', { name: '踏板', exact: true }).click()
  // The price from the address still applies beside the new body type: 3万 is 3 times 10,000, hence
  // 30000.
  expect(new URL((await search).url()).searchParams.get('goodMaxPrice')).toBe('30000')
  await expect(cards.first()).toContainText('流光')

  await cards.first().click()
  await expect(page).toHaveURL(/vehicle-details/)
  await page.goBack()
  // Going back restores both conditions, the one tapped and the one from the address, which by
  // itself names only the price.
  await expect(page.locator('.conditions li')).toHaveText(['踏板', '1-3万'])

  const prices = page.getByRole('button', { name: '价格', exact: true })
  await prices.click()
  // A tap beside the panel closes it, and the same button has to open it again afterwards.
  await page.locator('.mask').click({ position: { x: 100, y: 700 } })
  await prices.click()
  await page.getByPlaceholder('最低价(万元)').fill('3.5')
  // Lower than the minimum of 3.5, so the range is refused with a message and the panel stays
  // open.
  await page.getByPlaceholder('最高价(万元)').fill('3.2')
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('最低值大于最高值，请输入正确数值')).toBeVisible()

  await page.goBack()
  // The page is left with the panel still open. The lock belongs to the panel and has to go with
  // it, or the next page could not be scrolled.
  await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
})

test('the statistics learn of each tap on a head of the filter, also of one that closes it', async ({ page }) => {
  const told = await watchEvents(page)
  await page.goto('/screen-car')
  const prices = page.getByRole('button', { name: '价格', exact: true })
  await prices.click()
  await prices.click()
  await expect(page.locator('.mask')).toHaveCount(0)
  // The first tap opens the panel and the second closes it. Both are reported, and with the same
  // tag.
  await expect.poll(() => told('A_400740159')).toMatchObject([{ tag: '价格' }, { tag: '价格' }])
})

test('"重置" closes an open panel and empties the filter', async ({ page }) => {
  await page.goto('/screen-car?type=price&value=1-3万')
  await page.getByRole('button', { name: '车型', exact: true }).click()
  await page.getByRole('button', { name: '重置' }).click()
  await expect(page.locator('.mask, .conditions')).toHaveCount(0)
})

test('the brand index stays in place when the recommendations arrive, with its rail below them', async ({ page }) => {
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  // Holds the recommendations back until the place of the index has been measured without them.
  await page.route(/fetchHotBrands|fetchOfficialVehicles/, route => released.then(() => route.continue()))
  await page.goto('/home')
  // An element without a box gives NaN, and the comparison of the rail with the index cannot pass
  // on that.
  const topOf = async (selector: string) => (await page.locator(selector).boundingBox())?.y ?? NaN
  const indexTop = await topOf('.brand-index')
  release()
  // Both lists have to be drawn before the index is measured again, or the check would only see
  // the state from before.
  await expect(page.locator('.recommendations ul')).toHaveCount(2)
  expect(await topOf('.brand-index')).toBe(indexTop)
  expect(await topOf('.letter-rail')).toBeGreaterThanOrEqual(indexTop)

  const letter = page.locator('.letter-rail').getByRole('button', { name: 'G' })
  await letter.tap()
  await expect(letter).toHaveAttribute('aria-current', 'true')
  await expect(page.getByRole('heading', { name: 'G', exact: true })).toBeInViewport()
})

test('a failed page of models is asked again by a tap, and none is missing', async ({ page }) => {
  const secondPage = /searchVehicleModels.*page=2/
  // Only the first attempt at page 2 fails, so the tap repeats that same page. Two pages of 20
  // make 40; had the list gone on to page 3, the second 20 models would be missing.
  await page.route(secondPage, route => route.abort(), { times: 1 })
  await page.goto('/newcar-list')
  const cards = page.locator('.models li')
  await expect(cards).toHaveCount(20)
  await page.mouse.wheel(0, 5000)
  await page.getByText('加载失败，点击重试').click()
  await expect(cards).toHaveCount(40)
})

test('a model is picked once, however often it is tapped, and leads back to the page that wanted one', async ({
  page,
}) => {
  await page.goto('/newcar-list')
  for (const address of ['/home', '/brand-story/5', '/brand-detail?id=3&type=ownerVehicleCar']) {
    // Moves within the running app, so the three pages share one history. void drops the result of
    // push, so the evaluation does not wait for the navigation; the check of the address does
    // that.
    await page.evaluate(path => void window.$vueApp?.config.globalProperties.$router.push(path), address)
    await expect(page).toHaveURL(address)
  }
  await page.getByRole('button', { name: /北野 巡山/ }).dblclick({ delay: 30 })
  // The story page lies between, so a single step back would not reach the page that wanted a
  // model.
  await expect(page).toHaveURL(/home/)
  // The entry bears the name given as type in the address. It begins with the brand and the model,
  // and the pattern leaves the rest open.
  expect(await page.evaluate(() => sessionStorage.getItem('ownerVehicleCar'))).toMatch(
    /^\{"brandId":3,"brandName":"北野","goodId":1030,/,
  )
})

test('the chosen body type is marked, and a second tap clears it', async ({ page }) => {
  await page.goto('/brand-detail?id=3&type=ownerVehicleCar')
  const tab = page.locator('.filter-bar').getByRole('button').first()
  const scooter = page.locator('.bodies').getByRole('button', { name: '踏板' })
  await tab.tap()
  await scooter.tap()
  await expect(tab).toHaveText('踏板')
  await tab.tap()
  // A text here has to equal the whole class attribute, so the button has no other class.
  await expect(scooter).toHaveClass('chosen')
  await scooter.tap()
  await expect(tab).toHaveText('车型')
})

test('an offer that is gone leaves no lone label', async ({ page }) => {
  await page.route('**/fetchOfferDetail*', route => route.fulfill({ json: { code: 0, data: null } }))
  await page.goto('/promotion/offer-details?shopId=8001&activityId=1')
  // Compares the whole text of the main part, so any label left without its value would make it
  // fail.
  await expect(page.locator('main')).toHaveText('暂无数据')
})

test("a brand tells its story, in the app under the host's title", async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/brand-story/3')
  await expect(page.getByText('好车应该让人想出门')).toBeVisible()
  // The story is visible by now, so this looks at the finished text: no square bracket of a
  // placeholder may be left in it.
  await expect(page.getByRole('main')).not.toContainText(/\[|youku/)
  await page.goto('/brand-story/5')
  await expect(page.getByText('暂无品牌故事')).toBeVisible()
})
