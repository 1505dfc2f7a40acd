/*
 * Drives the comparison table, the picture comparison, the galleries, the dyno chart and the model
 * story in a real browser, and checks what a rider sees, what the page stores and what it tells
 * the host app. Most tests follow one path: bend or watch the network, open an address that
 * carries the ids, act, then read the result. Whatever has to affect the first load, such as a
 * route, a storage entry or a request to wait for, is therefore set up before the page is opened.
 * The list pattern and the two locators below are shared, while each test has a page of its own.
 */
import type { Page } from '@playwright/test'
import { riderSession } from '../sandbox/visit.ts'
import { comeBack, stored } from './steps'
import { amend } from './watchers'
import { expect, hostCalls, surround, test } from './world'

const compareList = '**/compare/list?*'
/**
 * A header cell that follows another one, so the first cell of the row is left out and the count
 * equals the number of compared cars.
 */
const heads = (page: Page) => page.locator('thead th + th')
const shownPicture = (page: Page) => page.locator('.v-swipe .van-image-preview__index')

test.describe('the configuration table', () => {
  test('removes the tapped column whatever the order of the ids, and keeps two', async ({ page }) => {
    // Turns the server's order round, so that position in the address and position in the table
    // differ. A removal that worked by index would then drop the wrong id.
    await amend(page, compareList, (cars: unknown[]) => cars.reverse())
    // The wait starts before the navigation, because the request goes out during the load and
    // could otherwise be missed.
    const request = page.waitForRequest(compareList)
    await page.goto('/compare-car?carId=101000_000_102100_103200')
    // The piece 000 names no car and is dropped, and the underscores of the address become commas.
    expect(new URL((await request).url()).searchParams.get('ids')).toBe('101000,102100,103200')
    // With a list of texts, the number of matched elements has to agree as well, so this also
    // proves that there are exactly three columns, in the order of the answer.
    await expect(heads(page)).toContainText(['行者660', '逐风400', '巡山240'])

    await page.getByRole('button', { name: '删除行者660' }).click()
    await expect(heads(page)).toContainText(['逐风400', '巡山240'])
    // The first column held the last id, 103200. The ids that stay keep the order of the address,
    // though the columns are shown the other way round.
    expect(await stored(page, 'carId')).toBe('101000_102100')
    // The cars, unlike the ids, are stored in the order of the columns. The arrays must agree in
    // length, so exactly two cars are left, and the second has exactly two groups of attributes,
    // of which the first may hold anything.
    expect(await stored(page, 'carList')).toMatchObject([
      { carId: 102100 },
      { carId: 101000, attr: [{}, { name: '经销商备注' }] },
    ])

    // Two columns are the least that a comparison can have, so this removal is answered with a
    // message and both heads stay.
    await page.getByRole('button', { name: '删除逐风400' }).click()
    await expect(page.getByText('抱歉，最少需要两款车型哦')).toBeVisible()
    await expect(heads(page)).toHaveCount(2)
    await heads(page).getByText('逐风400').click()
    // The head leads to the model and not to the version: the car 102100 belongs to model 1021.
    await expect(page).toHaveURL('/vehicle-details/1021')
  })

  test('scrolls by whole columns as far as the last two, under its heads and beside its names', async ({ page }) => {
    await page.setViewportSize({ width: 375, height: 812 })
    // Has to be in the storage before the page's own scripts run. With the value 1 the table opens
    // one column in, at 100, and the entry is used up by that, as the null below shows.
    await page.addInitScript(() => sessionStorage.setItem('replaceId', '1'))
    await page.goto('/compare-car?carId=101000_102100_103200_104300')
    const scroller = page.locator('.scroller')
    const scrolledTo = () => scroller.evaluate(({ scrollLeft }) => scrollLeft)
    await expect.poll(scrolledTo).toBe(100)
    expect(await stored(page, 'replaceId')).toBeNull()

    // Asks for more than there is. Four columns of 100 less the two that stay in sight leave 200
    // as the furthest offset.
    await scroller.evaluate(element => element.scrollTo(1000, 0))
    await expect.poll(scrolledTo).toBe(200)
    // Sideways scrolling must leave the names of the rows in sight, and scrolling down must carry
    // this row away while the heads stay.
    await expect(page.getByRole('rowheader', { name: '年款' })).toBeInViewport({ ratio: 1 })
    await scroller.evaluate(element => element.scrollTo(1000, 3000))
    await expect(page.getByRole('rowheader', { name: '年款' })).not.toBeInViewport()
    await expect(heads(page).last()).toBeInViewport({ ratio: 1 })

    // Each removal shortens the way by one column: three columns can scroll to 100, two cannot
    // scroll at all. The offset has to follow, or the table would rest past its end.
    for (const [name, place] of [
      ['巡山240', 100],
      ['逐风400', 0],
    ] as const) {
      // An ordinary click would first scroll the button into view and so change the very offset
      // that is measured. A dispatched event leaves the scroller where it is.
      await page.getByRole('button', { name: `删除${name}` }).dispatchEvent('click')
      await expect.poll(scrolledTo).toBe(place)
    }
  })

  test('shows colours without running what they hold', async ({ page }) => {
    // The second value closes an attribute and a tag and brings an image of its own. Written into
    // the page as markup it would add that image, which the last check of this test looks for.
    const colours = JSON.stringify([{ image: '#d9302a' }, { image: 'red"><img src=x onerror="document.title=1">' }])
    const entry = (carId: number, value: string) => ({
      carId,
      goodName: `车${carId}`,
      goodPrice: '0',
      attr: [{ name: '参数', list: [{ name: '可选颜色', type: 'color_detail', value }] }],
    })
    // The third car has nothing but its id, so the table also has to stand without a name, a price
    // and attributes.
    await page.route(compareList, route =>
      route.fulfill({ json: { code: 0, data: [entry(1, colours), entry(2, '-'), { carId: 3 }] } }),
    )
    await page.goto('/compare-car?carId=1_2_3')
    const values = page.getByRole('row', { name: '可选颜色' }).locator('td')
    await expect(values.nth(0).locator('.colour')).toHaveCount(2)
    // The browser reports the computed colour in decimal: d9 is 217, 30 is 48 and 2a is 42.
    await expect(values.nth(0).locator('.colour').first()).toHaveCSS('background-color', 'rgb(217, 48, 42)')
    await expect(values.nth(1)).toHaveText('-')
    // A price of '0' is shown as not yet known rather than as a number.
    await expect(heads(page).first()).toContainText('暂无')
    await expect(page.locator('.scroller img')).toHaveCount(0)
  })

  test('stands beside the summary of the model that it was opened from', async ({ page }) => {
    await page.goto('/compare-car?carId=102400_101000&goodId=1024&energyType=2')
    await expect(page.getByText('续航里程(km)')).toBeVisible()
    // Checked only after the range is visible. On a page that is still empty a count of zero would
    // hold for the wrong reason.
    await expect(page.getByText('变速器型式：')).toHaveCount(0)
    await page.getByRole('button', { name: '完整参配' }).click()
    await expect(heads(page)).toHaveCount(2)
    // With isCompare=1 the full table is there at once, without the tap on the button that the
    // same address needed before.
    await page.goto('/compare-car?carId=102400_101000&goodId=1024&energyType=2&isCompare=1')
    await expect(heads(page)).toHaveCount(2)
  })

  test('tells why it is empty', async ({ page }) => {
    // The refusal is in the body, while the HTTP status is the default 200. The page has to look
    // at the code, and it shows its own sentence instead of the server's msg.
    await page.route(compareList, route => route.fulfill({ json: { code: 500, msg: '出错了' } }))
    await page.goto('/compare-car?carId=1_2')
    await expect(page.getByText('获取数据失败，请稍后再试')).toBeVisible()
  })
})

test('pictures side by side: change a side, view them all, and replace what was removed', async ({ page }) => {
  await page.goto('/compare-car?carId=101000_102100_103200_104300')
  await expect(heads(page)).toHaveCount(4)
  await page.getByRole('tab', { name: '图片对比' }).click()
  const sides = page.locator('.head h2')
  await expect(sides).toHaveText(['傲岭 巡山240', '安途 逐风400'])
  await expect(page.locator('.pair').filter({ hasText: '前侧45度' })).toContainText('厂商未提供图片')

  await page.getByRole('button', { name: '更换车型' }).first().click()
  // Four cars are compared and two are shown, so the list offers the other two. The first of them
  // takes the side whose button was tapped, and the other side stays.
  await page.locator('.head li').getByRole('button').first().click()
  await expect(sides).toHaveText(['北野 行者660', '安途 逐风400'])

  const pairs = page.locator('.pair')
  const before = await pairs.nth(0).getByRole('button').count()
  await pairs.nth(1).getByRole('button').last().click()
  // The viewer runs through the pictures of all pairs in one row. The last picture of the second
  // pair thus has the number of both pairs together: with two in each, the text would begin with
  // "4 /".
  await expect(shownPicture(page)).toContainText(`${before + (await pairs.nth(1).getByRole('button').count())} /`)
  // Going back closes the viewer only; the comparison behind it is used further on.
  await page.goBack()

  await page.getByRole('tab', { name: '配置对比' }).click()
  await page.getByRole('button', { name: '删除行者660' }).click()
  await page.getByRole('tab', { name: '图片对比' }).click()
  // The removed car was on the first side. That side falls back to a car that is still compared
  // and is not on the other side already.
  await expect(sides).toHaveText(['傲岭 巡山240', '安途 逐风400'])

  await page.getByRole('button', { name: '更换车型' }).first().click()
  // Three cars are left and two are shown, so one button remains. The click needs no first() and
  // would fail if the list offered a second car.
  await page.locator('.head li').getByRole('button').click()
  await expect(sides.first()).not.toHaveText('傲岭 巡山240')
  const chosen = await sides.allTextContents()
  const reloaded = page.waitForResponse(compareList)
  // Puts a rider's session into the storage while the page stays open, so that coming back makes
  // it load the list again. The choice of sides has to outlive that new answer.
  await page.evaluate(session => Object.assign(localStorage, session), riderSession)
  await comeBack(page)
  await reloaded
  // The old texts are on the page already, so the check would pass at once. The pause gives the
  // new answer time to be drawn before the sides are compared.
  await page.waitForTimeout(300)
  await expect(sides).toHaveText(chosen)
})

test('a picked model is compared beside another version of it, until it is removed itself', async ({ page }) => {
  await page.goto('/brand-detail?id=1&type=compare&carId=101001_102100')
  await page.getByText('巡山240').click()
  // The picked model joins under its model id, 1010, next to the version 101001 of the same model.
  // They are two different cars here, so both get a column.
  await expect(page).toHaveURL('/compare-car?carId=101001_102100_1010')
  await expect(heads(page)).toContainText(['巡山240', '逐风400', '巡山240'])
  await page.getByRole('tab', { name: '图片对比' }).click()
  await page.getByRole('button', { name: '更换车型' }).last().click()
  // Both versions share the name of the model, and only the full name of the version tells them
  // apart in the list.
  await page.locator('.head li').getByText('2024款 标准版 巡山240').click()
  const sides = page.locator('.head h2')
  await expect(sides).toHaveText(['傲岭 巡山240', '傲岭 巡山240'])

  await page.getByRole('tab', { name: '配置对比' }).click()
  await page.getByRole('button', { name: '删除巡山240' }).first().click()
  // The two heads read alike, so the removal has to go by the id: 101001 leaves and 1010 stays.
  expect(await stored(page, 'carId')).toBe('102100_1010')
  await page.getByRole('tab', { name: '图片对比' }).click()
  await expect(sides).toHaveText(['安途 逐风400', '傲岭 巡山240'])
})

test('a picked model whose default version is compared already adds no column, and leaves with that one', async ({
  page,
}) => {
  await page.goto('/brand-detail?id=1&type=compare&carId=101000_102100_103200')
  await page.getByText('巡山240').click()
  // Four ids, but three columns: 1010 stands for its default version 101000, which is in the list
  // already.
  await expect(page).toHaveURL('/compare-car?carId=101000_102100_103200_1010')
  await expect(heads(page)).toContainText(['巡山240', '逐风400', '行者660'])
  await page.getByRole('button', { name: '删除巡山240' }).click()
  await expect(heads(page)).toContainText(['逐风400', '行者660'])
  // Removing that one column takes out both 101000 and 1010. If 1010 stayed behind, the removed
  // car would return at the next load.
  expect(await stored(page, 'carId')).toBe('102100_103200')
  await page.getByRole('tab', { name: '图片对比' }).click()
  await expect(page.locator('.head h2')).toHaveText(['安途 逐风400', '北野 行者660'])
  // Both remaining cars are on a side, so there is nothing to change to and the button is gone.
  await expect(page.getByRole('button', { name: '更换车型' })).toHaveCount(0)
})

test('models whose versions the server leaves unnamed are compared side by side', async ({ page }) => {
  // An undefined field is left out when the answer is written as JSON, so the cars arrive without
  // any carId and the page has to tell them apart by something else.
  await amend(page, compareList, (cars: object[]) => cars.map(car => ({ ...car, carId: undefined })))
  await page.goto('/compare-car?carId=1010_1021_1032')
  await expect(heads(page)).toContainText(['巡山240', '逐风400', '行者660'])
  await page.getByRole('tab', { name: '图片对比' }).click()
  await page.getByRole('button', { name: '更换车型' }).first().click()
  // Just one entry, the car that is on neither side. Cars confused for lack of an id would make
  // this list longer or empty.
  await expect(page.locator('.head li')).toContainText(['行者660'])
})

test('galleries: all pictures or one group, full size in the viewer, a refusal told', async ({ page }) => {
  await page.goto('/model-img/1011?carId=101100&subject=ABS版')
  await expect(page).toHaveTitle('ABS版')
  const pictures = page.locator('.pictures img')
  await expect(pictures).toHaveCount(24)
  await pictures.nth(12).click()
  // nth counts from zero, so index 12 is the thirteenth picture of 24.
  await expect(shownPicture(page)).toHaveText('13 / 24')
  await expect(page.locator('.v-swipe img').nth(1)).toHaveAttribute('src', /original$/)
  await page.goBack()
  await page.getByRole('button', { name: '官方图' }).click()
  await expect(page.locator('.groups .chosen')).toHaveText('官方图')
  await expect(pictures).toHaveCount(0)
  await expect(page.getByText('这里还没有内容')).toBeVisible()

  await page.goto('/vehicle-information?id=1010&type=all&isMiniprogram=true')
  await expect(page).toHaveTitle('Velorn')
  await expect(page.locator('.groups .chip')).toHaveText(['外观', '细节'])
  // With type=all the first group is the chosen one; the same address without it, further down,
  // opens on the second.
  await expect(page.locator('.groups .chosen')).toHaveText('外观')
  await page.goto('/vehicle-information?id=1010')
  await expect(page.locator('.groups .chosen')).toHaveText('细节')
  // From here on the page runs inside the app. The reload is needed for it to start with the host
  // present, and a tapped picture then goes to the host's viewer.
  await surround(page, 'android')
  await page.reload()
  await pictures.first().click()
  // Each recorded call is a list of its arguments, so this takes the first argument of the first
  // call.
  const [[{ img }]] = (await hostCalls(page, 'seeImageViewer')) as [[{ img: unknown[] }]]
  expect(img[0]).toEqual({ imgUrl: expect.stringMatching(/png$/), imgOrgUrl: expect.stringMatching(/original$/) })

  await page.goto('/model-img/1017')
  await expect(page.locator('main').getByText('图片正在整理，请稍后再来')).toBeVisible()
})

test('the dyno chart: peaks, the spot that is pointed at, alone in a list', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/horsepower-echart?cardId=1011')
  await expect(page.getByText('轮上马力')).toBeVisible()
  await expect(page).toHaveTitle('傲岭 逐风410马力实测')
  expect(await hostCalls(page, 'changeOrientation')).toEqual([['1']])
  await page.setViewportSize({ width: 812, height: 375 })
  const chart = page.locator('#priceChart')
  // The canvas has to follow the turned screen, so its width is now that of the new viewport.
  await expect(chart.locator('canvas')).toHaveAttribute('style', /width: 812px/)
  // Hovering aims at the middle of the chart, where a point of the curve lies near enough to bring
  // up the tip with both values.
  await chart.hover()
  await expect(chart.locator('.tip')).toHaveText(/马力\(Ps\) : [\d.]+\s*扭矩\(N·m\) : [\d.]+/)

  await page.goto('/horsepower-echart?cardId=1011&isList=false')
  await expect(page.locator('.horsepower-echar_no canvas')).toBeVisible()
  await expect(page.getByText('轮上马力')).toHaveCount(0)
})

test('a story: nothing in it runs, the first picture of a part opens, the app gets its colour', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/model-story/1012')
  await expect(page.getByText('清晨五点的山路')).toBeVisible()
  await expect.poll(() => hostCalls(page, 'changeStatusBarColor')).toEqual([[{ type: 2 }]])
  expect(await hostCalls(page, 'setHeadState')).toEqual([[false]])
  await expect(page.locator('video')).toHaveAttribute('poster', /^data:image\/jpeg/)
  await page.getByRole('button', { name: '播放' }).click()
  await expect(page.getByRole('button', { name: '播放' })).toHaveCount(0)

  const pictures = page.locator('.picture')
  await pictures.nth(2).click()
  await pictures.nth(1).click()
  // Two pictures were tapped, yet exactly one call may arrive, and it carries index 1.
  await expect.poll(() => hostCalls(page, 'seeImageViewer')).toMatchObject([[{ index: 1 }]])
  await page.getByRole('button', { name: '返回' }).click()
  expect(await hostCalls(page, 'close')).toHaveLength(1)

  // The text brings a class for its alignment, a handler on an image and a script. The first has
  // to take effect, and the other two have to be gone from the page. The missing list of parts
  // must not stop the text from showing.
  await page.route('**/fetchModelStory?*', route =>
    route.fulfill({
      json: {
        code: 0,
        data: {
          introduce:
            '<p class="ql-align-center">读我<img src="x" onerror="document.title=1"></p><script>document.title=1</script>',
          introducePartList: null,
        },
      },
    }),
  )
  await page.goto('/model-story/1')
  await expect(page.getByText('读我')).toHaveCSS('text-align', 'center')
  await expect(page.locator('[onerror], .ql-editor script')).toHaveCount(0)
})
