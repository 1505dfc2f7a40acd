/*
 * Checks the article and riding record pages of the built detail folder, opened from the web site
 * or as a local copy, under a simulated Android or iOS host or in a plain browser. Control runs
 * both ways: hostCalls reads what the page asked of its host, and tellPage calls the page back as
 * the host would. Routes, init scripts and the login are set up before the page is opened, since
 * its scripts ask for their data while they start. Tests that need a missing, late or hand-fed
 * article navigate themselves instead of using the shared opener, which waits for a heading.
 */
import { cpSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import type { Page, TestInfo } from '@playwright/test'
import { answerHost, expect, hostCalls, logIn, tellPage, test, type Surroundings } from './world'

const website = '/EssayWeb/detail/'

/** The built folder as a host has it: somewhere on the phone. */
async function installPackage(page: Page, info: TestInfo) {
  // The output path belongs to this test alone, so parallel runs don't share a copy. The space and
  // Chinese letters must survive as percent escapes in the file address, which pathToFileURL takes
  // care of.
  const folder = info.outputPath('本地 包')
  cpSync('dist/EssayWeb/detail', folder, { recursive: true })
  // A root path such as /sandbox/host.js leads nowhere useful from a file: address. The script is
  // therefore fetched over the test server and injected, which has to happen before the page is
  // opened.
  await page.addInitScript(await (await page.request.get('/sandbox/host.js')).text())
  // pathToFileURL adds no closing slash here, and the opener appends the file name directly to
  // this value.
  return pathToFileURL(folder).href + '/'
}

/**
 * The query names both the surroundings and the record: `open(page, 'ios', 'details-article')`
 * goes to /EssayWeb/detail/details-article.html?as=ios&id=301. Returning only after the heading
 * shows lets callers tap at once.
 */
const open = async (page: Page, as: Surroundings, file: string, folder = website) => {
  await page.goto(`${folder}${file}.html?as=${as}&id=${file === 'details-cycling' ? 401 : 301}`)
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
}

/** The fields of every article action of one kind. */
async function actions(page: Page, name: string) {
  // Each recorded call is its list of arguments, and an article action is the first of them.
  const all = (await hostCalls(page, 'articleHtmlAction')).map(([action]) => action as Record<string, unknown>)
  return all.filter(({ action }) => action === name)
}

for (const as of ['android', 'ios'] as const) {
  for (const place of ['the package', 'the web site']) {
    // Two hosts times two places give four tests. The copy is made only for the package, and
    // before `open` runs, because its address is an argument.
    test(`an article opens from ${place} on ${as}`, async ({ page }, info) => {
      await open(page, as, 'details-article', place === 'the package' ? await installPackage(page, info) : website)

      await expect(page.getByRole('heading', { level: 1 })).toHaveText('从杭州到千岛湖：两天一夜，一百多个弯')
      await expect(page.getByText(/2\.4万浏览 · \d小时前 · 杭州市/)).toBeVisible()
      await expect(page.locator('.zorbel-paragraph').first()).toContainText('云驰 450SR (图片 | 参数 ) 的第一次长途')
      await expect(page.locator('.injectBody')).toHaveCount(0)

      // The next screen's pictures load too, the others wait.
      const pictures = page.locator('.zorbel-picture-area')
      // The pictures and the first report are looked at only after the page has told its height
      // twice; by then the body is laid out.
      await expect.poll(() => actions(page, 'getHeight')).toHaveLength(2)
      await expect(pictures.nth(1)).toHaveAttribute('src', /./)
      await expect(pictures.last()).not.toHaveAttribute('src')
      const [{ titleHeight, contentHeight }] = await actions(page, 'getHeight')
      // The reported title height is the heading's own height plus 90, so a heading of 60 pixels
      // has to give 150.
      expect(titleHeight).toBe(await page.evaluate(() => document.querySelector('h1')!.offsetHeight + 90))
      expect(contentHeight).toBeGreaterThan(3000)

      await pictures.nth(1).click()
      // The index counts from zero, so the second picture gives 1. The list must hold all the
      // pictures, including those not loaded yet.
      const [{ imgList, index }] = await actions(page, 'showBigImg')
      expect(index).toBe(1)
      expect(imgList).toHaveLength(await pictures.count())
    })
  }
}

test('a riding record shows its route and navigates to its ends', async ({ page }, info) => {
  await open(page, 'android', 'details-cycling', await installPackage(page, info))
  await expect(page.getByText('总里程: 186 km')).toBeVisible()
  await page.getByRole('button', { name: '起点' }).click()
  expect(await hostCalls(page, 'showMapNavigation')).toEqual([
    [{ address: '杭州市淳安县千岛湖镇梦姑路', longitude: 119.0412, latitude: 29.6083 }],
  ])

  // The event travels as JSON text inside the request, and eventcontent is JSON text once more,
  // hence the comparison with a string. Extra fields may be present, but toMatchObject still
  // demands exactly one log entry.
  const [[post]] = (await hostCalls(page, 'request')) as [[{ method: string; params: { json: string } }]]
  expect(JSON.parse(post.params.json)).toMatchObject({
    deviceid: 'stand-in-phone',
    plateform: 'android',
    version: '3.62.0',
    channel: 'com.velorn.rider',
    logs: [{ uid: '0', eventid: 'A_30806004332', eventcontent: '{"reality_id":401}', net: 'wifi' }],
  })
})

test('the host follows an author and brings riders of their kind', async ({ page }) => {
  await logIn(page)
  await open(page, 'ios', 'details-article')
  // Without `exact` the name would also match 已关注, 相互关注 and +关注, which contain the same two
  // characters, and the locator would be ambiguous.
  await page.getByRole('button', { name: '关注', exact: true }).click()
  await expect(page.getByRole('button', { name: '已关注' })).toBeVisible()

  const recommended = page.locator('.recommended')
  await expect(recommended.getByText('阿茶的后视镜')).toBeVisible()
  expect(await actions(page, 'attention')).toEqual([{ action: 'attention', followType: 2, userId: 1002 }])
  // A tap on a rider who is already a mutual follow leads to their home page. It must not send
  // another attention action.
  await recommended.getByRole('button', { name: '相互关注' }).click()
  expect(await actions(page, 'goHomePage')).toEqual([{ action: 'goHomePage', userId: 1013 }])
  // Several riders can offer +关注, so the first is taken. The next line then finds a single 已关注 in
  // the list, as an ambiguous locator would fail.
  await recommended.getByRole('button', { name: '+关注' }).first().click()
  await expect(recommended.getByRole('button', { name: '已关注' })).toBeVisible()

  await recommended.getByRole('button', { name: '关闭' }).click()
  await expect(recommended).toHaveCount(0)
  // Pictures that come meanwhile make the page taller.
  await expect(async () => {
    // The height and the last report are both read anew on every attempt, because a picture
    // arriving between the two reads would make them differ.
    const contentHeight = await page.evaluate(() => document.body.scrollHeight)
    expect((await actions(page, 'getHeight')).pop()).toMatchObject({ contentHeight })
  }).toPass()
  // The number has to be read with its direction: 2 went out with the follow above, yet 2 told
  // back by the host returns the button to 关注.
  await tellPage(page, 'articleHtmlAttentionCallback', { followType: 2 })
  await expect(page.getByRole('button', { name: '关注', exact: true })).toBeVisible()
})

test('a late answer to an earlier question, or one without a state, does not change the follow state', async ({
  page,
}) => {
  await logIn(page)
  await open(page, 'android', 'details-article')
  // Both height reports must be in before the next line replaces articleHtmlAction, since the
  // replacement records nothing.
  await expect.poll(() => actions(page, 'getHeight')).toHaveLength(2)
  // The new function gives no follow state, so the tap leaves a question open that only the test
  // answers. The spread keeps the host's other functions.
  await page.evaluate(() => (window.NativeCall = { ...window.NativeCall, articleHtmlAction: () => '' }))
  await page.getByRole('button', { name: '关注', exact: true }).click()
  await tellPage(page, 'articleHtmlActionCallback', { clientHeight: 812, clientWidth: 375 })
  await tellPage(page, 'articleHtmlActionCallback', { followType: null })
  await tellPage(page, 'articleHtmlAttentionCallback', { followType: null })
  await expect(page.getByRole('button', { name: '关注', exact: true })).toBeVisible()
  // A real state still gets through, which shows that the button stayed unchanged above because
  // those answers were ignored and not because the callback was dead.
  await tellPage(page, 'articleHtmlActionCallback', { followType: 1 })
  await expect(page.getByRole('button', { name: '相互关注' })).toBeVisible()
})

test('without a login a follow only opens the login', async ({ page }) => {
  await open(page, 'android', 'details-article')
  await page.getByRole('button', { name: '关注', exact: true }).click()
  expect(await hostCalls(page, 'login')).toHaveLength(1)
  await answerHost(page, '取消')
  await tellPage(page, 'articleHtmlAttentionCallback', { followType: 0 })
  await page.locator('.recommended').getByRole('button', { name: '相互关注' }).click()
  // The count runs over the whole test: one login from the follow button, one from the recommended
  // rider.
  expect(await hostCalls(page, 'login')).toHaveLength(2)
  expect([...(await actions(page, 'attention')), ...(await actions(page, 'goHomePage'))]).toHaveLength(0)
})

test('colours and letters follow the host', async ({ page }) => {
  await open(page, 'ios', 'details-article')
  // Only the outcome of 1 followed by 2 is checked, and it is the dark colour; 0 brings back
  // white.
  await tellPage(page, 'updateDayNightFromApp', 1)
  await tellPage(page, 'updateDayNightFromApp', 2)
  await expect(page.locator('#app')).toHaveCSS('background-color', 'rgb(30, 31, 36)')
  await tellPage(page, 'updateDayNightFromApp', 0)
  await expect(page.locator('#app')).toHaveCSS('background-color', 'rgb(255, 255, 255)')

  const paragraph = page.locator('.zorbel-paragraph').first()
  // The whole attribute is compared, so an additional declaration would fail too. Size 2 raises
  // both numbers by 0.3, from 1.1 to 1.4 and from 1.8 to 2.1.
  await expect(paragraph).toHaveAttribute('style', 'zoom: 1.1; line-height: 1.8;')
  await tellPage(page, 'updateFontFromApp', 2)
  await expect(paragraph).toHaveAttribute('style', 'zoom: 1.4; line-height: 2.1;')
})

test('a browser gets the article from the servers, pictures by their ids, and nothing that could run', async ({
  page,
}) => {
  // The image error handler, the link and the script element would each set the title to `taken`,
  // so the one title check at the end covers all three.
  await page.route('**/resource/article/301.html', route =>
    route.fulfill({
      contentType: 'text/html',
      body: `<p class="zorbel-paragraph">正文<img src="x" onerror="document.title='taken'"><a href="javascript:document.title='taken'">链接</a></p>
      <script>document.title = 'taken'</script>
      <div class="zorbel-img-content"><img class="zorbel-picture-area" src="90001"></div>
      <div class="zorbel-img-content"><img class="zorbel-picture-area" src="/static/img/lost.jpg?_1242_828&x=1"></div>`,
    }),
  )
  await page.route('**/static/img/lost.jpg*', route => route.abort())
  await open(page, 'browser', 'details-article')
  const [named, lost] = [page.locator('.zorbel-picture-area').first(), page.locator('.zorbel-picture-area').last()]
  await expect(named).toHaveAttribute('src', '/static/img/article/dawn.jpg?_1242_828')
  await expect(lost).toHaveAttribute('src', './img/information@3x.png')
  // The space comes from the numbers in the picture's address: 347 × 828 / 1242 = 231.33. The
  // replacement picture thus takes the room the lost one would have had.
  await expect(lost).toHaveAttribute('style', 'width: 347px; height: 231.33px;')
  await page.getByText('链接').click()
  await expect(page).toHaveTitle('Velorn')
})

test('an article that is not there leaves the page empty', async ({ page }) => {
  // The HTTP status stays 200; the refusal is only in the `code` of the JSON, and the page has to
  // notice it there.
  await page.route('**/businessEssayController/action-22004*', route =>
    route.fulfill({ json: { code: 404, msg: '内容不存在' } }),
  )
  await page.goto(`${website}details-article.html?id=999`)
  // An app that has not rendered yet is empty as well, so the check waits until the requests have
  // come to rest.
  await page.waitForLoadState('networkidle')
  await expect(page.locator('#app')).toBeEmpty()
})

/** Runs a script after the stand-in host's own, before the page starts. */
const changeHost = (page: Page, script: string) =>
  page.route('**/sandbox/host.js', async route => {
    // Only pages that load host.js themselves get the change. The request made in installPackage
    // does not pass through page routes.
    const host = await (await route.fetch()).text()
    await route.fulfill({ contentType: 'text/javascript', body: `${host};${script}` })
  })

test('a host that never names the reader holds the article up for a moment only', async ({ page }) => {
  await changeHost(page, "NativeCall.getUserData = () => ''")
  await page.goto(`${website}details-article.html?id=301&as=android`)
  // The page gives up on the host only after a wait of its own, so the heading gets up to ten
  // seconds.
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible({ timeout: 10_000 })
})

test('an iOS bridge that is ready late still brings the article', async ({ page }) => {
  // With this list in place the page waits for the bridge without sending its signal.
  await changeHost(
    page,
    "window.WVJBCallbacks = []; setTimeout(() => (document.createElement('iframe').src = 'norvala://__BRIDGE_LOADED__'), 4000)",
  )
  await page.goto(`${website}details-article.html?id=301&as=ios`)
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible({ timeout: 10_000 })
})

/** Opens the page under an Android host that leaves the article's questions to the test. */
async function openUnanswered(page: Page, id: number) {
  // The replacement records calls in the shape hostCalls reads, with the text parsed, but gives no
  // answer. Without that record the wait for getDetail below would never end.
  await changeHost(
    page,
    "NativeCall.articleHtmlAction = text => void standIn.calls.push({ operation: 'articleHtmlAction', values: [JSON.parse(text)] })",
  )
  await page.goto(`${website}details-article.html?id=${id}&as=android`)
  await expect.poll(() => actions(page, 'getDetail')).toHaveLength(1)
  return (answer: object) => tellPage(page, 'articleHtmlActionCallback', answer)
}

test("the header shows before the body is injected, and the author's `uid` goes first", async ({ page }) => {
  const answer = await openUnanswered(page, 301)
  expect(await page.evaluate(() => typeof window.bridge.articleHtmlAttentionCallback)).toBe('function')
  // The answer has no body, so the heading can only come from the header fields. With autherid 7
  // and uid 8 both given, the tap must lead to 8.
  await answer({ code: 0, data: { id: 301, title: '先看标题', auther: '阿布', autherid: 7, uid: 8 } })
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('先看标题')
  await page.getByText('阿布').click()
  expect(await actions(page, 'goHomePage')).toEqual([{ action: 'goHomePage', userId: 8 }])
})

test("a body keeps its line heights on Android, opens only safe links and logs under the page's id", async ({
  page,
}) => {
  const answer = await openUnanswered(page, 77)
  // Of the three links, one has no address, one a data: address and one an https address. Only the
  // last may reach the host's `open`.
  const webData = `<p class="zorbel-paragraph" style="line-height: 2">云驰 <a class="zorbel-link-mes">空链接</a></p>
    <img class="zorbel-link-mes" src="/static/img/article/dawn.jpg" href="data:text/html,<script>alert(1)</script>" alt="假图片">
    <u class="zorbel-link-mes" href="https://guide.example/lake">指南</u>`
  // No id is in this answer, so the essayId "77" expected in the log must come from the page's
  // address. The link entry's content matches the word in the paragraph, which then offers 参数 for
  // 2001.
  await answer({ code: 0, data: { webData, link: [{ id: 2001, content: '云驰' }] } })
  // An empty answer coming later must not take away the article already shown.
  await answer({})
  await expect(page.locator('.zorbel-paragraph')).toHaveAttribute('style', /line-height: 2;/)

  await page.getByText('空链接').click()
  await page.getByAltText('假图片').click()
  await page.getByText('指南').click()
  expect(await hostCalls(page, 'open')).toEqual([['https://guide.example/lake', 'Velorn']])
  await page.getByText('参数').click()
  const [[post]] = (await hostCalls(page, 'request')) as [[{ params: { json: string } }]]
  expect(JSON.parse(post.params.json).logs[0].eventcontent).toBe('{"id":2001,"type":"car_detail","essayId":"77"}')
})

test('testers read in the console whether the package is old', async ({ page }) => {
  // The wait starts before the page is opened, because the message may be written while it loads.
  const verdict = page.waitForEvent('console', message => message.text().includes('旧版本'))
  await page.goto(`${website}details-article.html?id=301&as=android&mode=debug`)
  expect((await verdict).text()).toBe('旧版本：1.0.10')
})
