/*
 * Follows a place from where it is picked to where it is used, through province and city pages,
 * the wheels of a picker, and a position that the page finds. Results are read from the page's
 * text and, through stored, from the browser's storage. Some tests move with push, which goes
 * through the app's own router and so keeps the running app and its memory, where goto would load
 * everything anew. Routes that delay, refuse or drop an answer are set before the step that asks
 * for it.
 */
import type { Page } from '@playwright/test'
import { button, told } from './steps'
import { holdAnswers } from './watchers'
import { answerHost, expect, logIn, surround, test } from './world'

/**
 * A key that was never set reads as null, while a value that is not JSON makes the call throw.
 */
const stored = (page: Page, kind: 'localStorage' | 'sessionStorage', key: string) =>
  page.evaluate(([storage, name]) => JSON.parse(window[storage][name] ?? 'null'), [kind, key] as const)

const choose = (page: Page, name: string) => button(page, name).tap()

/**
 * Without a running app the optional chain does nothing and reports nothing, so the app has to be
 * up before this is called.
 */
const push = (page: Page, address: string) =>
  page.evaluate(to => window.$vueApp?.config.globalProperties.$router.push(to), address)

/** Comes to the province page from another one, as by its link. */
async function openProvinces(page: Page, type: string) {
  await page.goto('/demo-bridge')
  // The first loading screen has to be gone before push, which would otherwise be skipped silently
  // if the app were not there yet.
  await expect(page.locator('.loading-first')).toHaveCount(0)
  await push(page, `/province?type=${type}`)
}

test('a province and a city are handed to the page that asked for them', async ({ page }) => {
  await openProvinces(page, 'address')
  await choose(page, '江苏省')
  await expect(page.getByRole('heading', { name: '选择城市' })).toBeVisible()
  // The entry for a whole province is left out for the type address; the type car offers it in the
  // next test.
  await expect(page.getByText('全部')).toHaveCount(0)
  await choose(page, '苏州市')
  await expect(page).toHaveURL('/demo-bridge')
  expect(await stored(page, 'sessionStorage', 'distributor')).toEqual({
    provinceName: '江苏省',
    provinceCode: '320000',
    cityName: '苏州市',
    cityCode: '320500',
  })
})

test('a whole province can be chosen for dealers, unless it is one city', async ({ page }) => {
  await openProvinces(page, 'car')
  await choose(page, '上海市')
  await expect(page.getByRole('heading', { name: '选择省份' })).toBeHidden()
  // The list of texts has to match as a whole, so this also proves that 全部 is not offered beside
  // the single city.
  await expect(page.getByRole('button')).toHaveText(['上海市'])
  await page.goBack()
  await choose(page, '江苏省')
  await choose(page, '全部')
  await expect(page).toHaveURL('/demo-bridge')
  // toEqual allows no further keys, so a cityName or cityCode left in the entry would fail here.
  expect(await stored(page, 'sessionStorage', 'distributor')).toEqual({
    provinceName: '江苏省',
    provinceCode: '320000',
  })
})

test('an area counts only for the page from which it was picked', async ({ page }) => {
  const area = page.locator('.area')
  const city = page.getByLabel('5.您所在的城市是？')
  await page.goto('/vehicle-details/1023')
  await area.tap()
  await choose(page, '浙江省')
  await choose(page, '杭州市')
  await expect(area).toHaveText('杭州市')

  // The move happens inside the running app, where the 杭州市 picked a moment ago may still be held.
  // The form has to show its own prompt and not that city.
  await push(page, '/leader-apply?id=81')
  await expect(city).toHaveText('请选择地址')
  await city.tap()
  await expect(button(page, '江苏省')).toBeVisible()
  await page.goBack()
  await expect(city).toHaveText('请选择地址')
  await city.tap()
  await choose(page, '江苏省')
  await choose(page, '苏州市')
  await expect(city).toHaveText('江苏省苏州市')

  await push(page, '/vehicle-details/1023')
  // Even the page for which 杭州市 was picked starts again from 上海市 on a new visit, and the 苏州市 of
  // the form doesn't reach it either.
  await expect(area).toHaveText('上海市')
  await area.tap()
  await expect(button(page, '江苏省')).toBeVisible()
  await page.goBack()
  await expect(area).toHaveText('上海市')
})

test('a city can be chosen again when the page that follows was lost', async ({ page }) => {
  await page.goto('/city-list/330000/浙江省')
  // The pattern fits the home page's code both as a chunk, /home-, and as a source file,
  // /home.vue. It fails only once, so the second choice can arrive.
  await page.route(/\/home(-|\.vue)/, route => route.abort(), { times: 1 })
  await choose(page, '宁波市')
  await told(page, '网络连接失败，请稍后再试')
  await choose(page, '温州市')
  await expect(page).toHaveURL('/home')
  expect(await stored(page, 'sessionStorage', 'distributor')).toMatchObject({ cityName: '温州市' })
})

test('a rider moves to another city; a refused move stays and can be tried again', async ({ page }) => {
  await logIn(page)
  await openProvinces(page, 'personal')
  await choose(page, '浙江省')
  // The refusal comes as a normal HTTP answer with code 1, and once only, so the same page can try
  // again with another city.
  await page.route('**/web/updatePersonalCity', route => route.fulfill({ json: { code: 1, msg: '操作太频繁' } }), {
    times: 1,
  })
  await choose(page, '宁波市')
  await expect(page.getByText('操作太频繁')).toBeVisible()
  await choose(page, '温州市')
  await expect(page).toHaveURL('/demo-bridge')
  expect(await stored(page, 'localStorage', 'user')).toMatchObject({ uid: 1001, province: '浙江省', city: '温州市' })
})

test('places that can not be had leave a word, not a blank page', async ({ page }) => {
  await page.route('**/uic/map/listMap', route => route.abort())
  await page.goto('/province')
  await expect(page.locator('.empty-state')).toBeVisible()
  // The pattern above ends at listMap, so a request with a query needs this one. An empty list
  // with code 0 has to end in the same empty state as a broken request.
  await page.route('**/uic/map/listMap?*', route => route.fulfill({ json: { code: 0, data: { list: [] } } }))
  await page.goto('/city-list/990000/%E6%97%A0')
  await expect(page.locator('.empty-state')).toBeVisible()
})

test('the wheels never join a province with the city of another', async ({ page }) => {
  const asked: string[] = []
  await page.route('**/uic/map/listMap*', async route => {
    const { searchParams } = new URL(route.request().url())
    // Notes the narrowest name in the request: cityName if there is one, else provinceName, else
    // 全国 for the list of the whole country.
    asked.push(searchParams.get('cityName') ?? searchParams.get('provinceName') ?? '全国')
    // The first province's cities come after those of the next one.
    if (asked[asked.length - 1] === '天津市') await new Promise(resolve => setTimeout(resolve, 600))
    await route.continue()
  })
  await page.goto('/city-authentication')
  await choose(page, '常驻城市')
  await expect(page.getByText('东城区')).toBeVisible()
  await page.getByText('天津市').tap()
  // This tap comes while the answer for 天津市 is held back for 600 ms. When that answer arrives
  // late, its districts must not land under 河北省.
  await page.getByText('河北省').tap()
  await choose(page, '确定')
  await expect(button(page, '常驻城市')).toHaveText('河北省 石家庄市 长安区')

  await choose(page, '常驻城市')
  await expect(page.getByText('东城区')).toBeVisible()
  await choose(page, '取消')
  await expect(page.getByText('东城区')).toBeHidden()
  // The picker was opened twice, yet the list of the whole country was asked for once, so it has
  // to be kept between openings.
  expect(asked.filter(place => place === '全国')).toHaveLength(1)
})

test('two wheels that still turn give a city of its province, and a cancelled choice stays cancelled', async ({
  page,
}) => {
  const area = () =>
    page.evaluate(() => {
      // The in operator looks at keys, so the city counts as belonging only if it is a key in
      // citys of the stored province.
      const { province, city } = JSON.parse(sessionStorage.cityInfo)
      return { province, isItsCity: city in JSON.parse(sessionStorage.provinces)[province].citys }
    })
  await page.goto('/city-authentication')
  await choose(page, '常驻城市')
  await page.getByText('河北省').tap()
  await expect(page.getByText('长安区')).toBeVisible()
  // Pushes the first wheel and then the second up by 60 pixels, from 300 to 240, and doesn't wait
  // for either to stop. The tap on 确定 therefore meets wheels that may still be moving.
  for (const level of [0, 1])
    for (const [type, clientY] of [
      ['touchstart', 300],
      ['touchmove', 240],
      ['touchend', 240],
    ] as const)
      await page
        .locator('.van-picker-column')
        .nth(level)
        .dispatchEvent(type, { touches: [{ identifier: 0, clientX: 0, clientY }] })
  await choose(page, '确定')
  await expect(page.getByText('选择你常驻的城市')).toBeHidden()
  const chosen = await area()
  expect(chosen).toEqual({ province: expect.not.stringMatching('河北省'), isItsCity: true })

  await choose(page, '常驻城市')
  // With the answers held, 确定 is tapped before the places of 天津市 are there, and 取消 follows. The
  // late answer must not carry out the earlier confirmation.
  const release = await holdAnswers(page, '**/uic/map/listMap*')
  await page.getByText('天津市').tap()
  await choose(page, '确定')
  await choose(page, '取消')
  // The wait is set up before release, since the answer could otherwise pass before anyone
  // listens.
  const late = page.waitForResponse('**/uic/map/listMap*cityName*')
  release()
  await late
  expect(await area()).toEqual(chosen)
})

test('the wheels confirm no empty names after a failed load, and load again', async ({ page }) => {
  // Only requests that name a province fail, and only two of them. The list of provinces still
  // loads, so 天津市 is visible while the places below 北京市 are lacking.
  await page.route('**/listMap?*provinceName*', route => route.abort(), { times: 2 })
  await page.goto('/city-authentication')
  await choose(page, '常驻城市')
  await expect(page.getByText('天津市')).toBeVisible()
  await choose(page, '确定')
  await expect(page.getByText('地区加载失败，请重试')).toBeVisible()
  await page.locator('.van-picker-column').getByText('北京市').tap()
  await expect(page.getByText('东城区')).toBeVisible()
  await choose(page, '确定')
  await expect(button(page, '常驻城市')).toHaveText('北京市 东城区')
})

test('the whole country is a choice where no limit keeps it out', async ({ page }) => {
  await page.goto('/pieces/whole-country')
  await choose(page, '城市')
  await choose(page, '确定')
  await expect(page.getByText('{"provinceName":"全国","cityName":""}')).toBeVisible()
})

for (const surroundings of ['browser', 'android', 'ios'] as const) {
  test(`a position and a city are found alike: ${surroundings}`, async ({ page }) => {
    await surround(page, surroundings)
    await logIn(page)
    // An init script runs before the page's own scripts, so the permission is in place when the
    // page first looks for a position.
    await page.addInitScript(() => sessionStorage.setItem('stand-in-location', 'allowed'))
    await page.goto('/merchant-settled?applyType=1')
    await expect(button(page, '城市')).toHaveText('上海市')
    expect(await stored(page, 'localStorage', 'position')).toMatchObject({
      province: '上海市',
      city: '上海市',
      district: '黄浦区',
    })
    // Only the browser loads the map script; inside the apps the same position has to come without
    // it.
    await expect(page.locator('script[src*="outside/map"]')).toHaveCount(surroundings === 'browser' ? 1 : 0)

    await choose(page, '城市')
    if (surroundings === 'browser') {
      await page.getByText('天津市').first().tap()
      await choose(page, '确定')
    } else {
      await answerHost(page, '杭州市')
    }
    await expect(button(page, '城市')).toHaveText(surroundings === 'browser' ? '天津市' : '杭州市')
  })
}

test('a map that never loads ends the wait, and is asked for again; so does a refused position', async ({ page }) => {
  const prompt = page.getByText('开启定位功能')
  // The clock has to be installed before the page loads, so that the page's timers run on it and
  // runFor can move them.
  await page.clock.install()
  await logIn(page)
  // An empty body is a successful load, so no error event ends the wait and only a time limit can.
  // The next request gets the real answer.
  await page.route('**/outside/map.js*', route => route.fulfill({ body: '' }), { times: 1 })
  await page.goto('/new-merchant-submission')
  await choose(page, '获取定位')
  await page.clock.runFor(11_000)
  await expect(prompt).toBeVisible()
  // A dispatched click skips Playwright's checks for covered elements, so the prompt that is still
  // open can't hold it up.
  await button(page, '获取定位').dispatchEvent('click')
  await expect(page.getByLabel('商家位置')).toHaveValue(/上海市黄浦区/)

  // sessionStorage outlives a reload, so the page starts again with the position refused.
  await page.evaluate(() => sessionStorage.setItem('stand-in-location', 'refused'))
  await page.reload()
  await choose(page, '获取定位')
  await expect(prompt).toBeVisible()
})
