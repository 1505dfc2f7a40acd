/*
 * Covers the help and information pages around the legal texts: the about menu, job offers,
 * permission help, identity check, usage records, service centre and feedback. Tests open a page
 * in the app's surroundings or in a plain browser, act by tapping, and compare the visible result
 * with the calls the host received. Counters and recorded requests show how often the service was
 * asked, and some answers are delayed or replaced to bring about cases that ordinary use rarely
 * meets.
 */
import type { Page } from '@playwright/test'
import { openInApp, scrollToEnd, scrollUntil, told } from './steps'
import { watchRequests } from './watchers'
import { expect, hostCalls, logIn, test } from './world'

/**
 * A name given as a string matches any button containing it. Where one name is part of another, as
 * 搜索 is of 搜索你想找的问题, the tests ask for an exact match instead.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name })
/**
 * Kept as a constant because unroute removes a route only when given the same address pattern.
 */
const helpCenter = '**/motorotherController/helpCenter*'

async function search(page: Page, text: string) {
  await page.getByPlaceholder('搜索你想找的问题').fill(text)
  await page.getByRole('button', { name: '搜索', exact: true }).tap()
}

test('the about menu leads through the paged version history to the notes, and its dot shows once', async ({
  page,
}) => {
  await page.goto('/aboutmotor?red=true')
  await expect(page.getByLabel('有更新')).toBeVisible()
  await button(page, '功能介绍').tap()
  await scrollUntil(page, button(page, 'Velorn3.10.0版本更新'))
  await button(page, 'Velorn3.10.0版本更新').tap()
  await expect(page).toHaveTitle('Velorn3.10.0版本更新')
  await expect(page.getByAltText('新功能的截图')).toHaveCount(4)

  // The same address with red=true is opened again, so a missing dot must come from the first
  // visit being remembered.
  await page.goto('/aboutmotor?red=true')
  // The menu is awaited first, as the dot would also count as hidden on a page not yet drawn.
  await expect(button(page, '功能介绍')).toBeVisible()
  await expect(page.getByLabel('有更新')).toBeHidden()
})

test('the app gets the newer about menu, which passes the name on', async ({ page }) => {
  await openInApp(page, '/aboutmotor?name=Garvik')
  await expect(page.getByText(/^版本：\d/)).toBeVisible()
  await button(page, '证照信息').tap()
  await expect(page).toHaveURL(/\/business\?name=Garvik$/)
  await button(page, '营业执照').tap()
  await expect(page.getByAltText('营业执照')).toHaveAttribute('src', /licence-4/)
})

test('version notes are asked with encoded values and show a refusal', async ({ page }) => {
  // The version contains an ampersand. Passed on without encoding, it would split into version
  // 3.34.0 and a separate bundleId; taken whole, it is a version that doesn't exist.
  await page.goto(`/function-detail?appversion=${encodeURIComponent('3.34.0&bundleId=x')}`)
  await expect(page.getByText('该版本不存在')).toBeVisible()
})

test('an unknown job shows the last one, and a failed copy is not called a success', async ({ page }) => {
  // Runs before the page's own scripts and makes both ways of copying fail: the clipboard rejects
  // and the older command returns false.
  await page.addInitScript(() => {
    navigator.clipboard.writeText = () => Promise.reject(new Error('denied'))
    document.execCommand = () => false
  })
  await page.goto('/join-us-job?name=UI设计师')
  await expect(page.getByRole('heading', { name: 'Velorn-市场运营' })).toBeVisible()
  await button(page, '查看投递邮箱').tap()
  await button(page, '复制邮箱').tap()
  await told(page, '复制失败')
})

test('the start help is fetched once, and a screenshot opens at once', async ({ page }) => {
  let requests = 0
  // The key of an entry in os names the property that holds its steps: mi10 points to conf.mi10.
  const conf = {
    os: [{ key: 'mi10', image: '/a.png' }],
    mi10: { content: [{ image: '/static/img/1.png' }, { image: '/static/img/2.png' }] },
  }
  await page.route('**/fetchStartHelpConfig*', route => {
    requests++
    return route.fulfill({ json: { conf } })
  })
  await openInApp(page, '/desc/start-help')
  await page.getByRole('link').tap()
  await button(page, '第2步').tap()
  await expect(page).toHaveTitle('小米系统10手机权限设置教程')
  // The viewer counts from 0, so the second step gives index 1, and the picture's path must be
  // made a full address. The empty object accepts any first picture.
  expect(await hostCalls(page, 'seeImageViewer')).toMatchObject([
    [{ index: 1, img: [{}, { imgUrl: new URL('/static/img/2.png', page.url()).href }] }],
  ])
  // The list and the steps are two views, yet they must share one answer.
  expect(requests).toBe(1)
})

test('the identity check refuses a wrong code and leads on to the visited places', async ({ page }) => {
  let requests = 0
  page.on('request', request => request.url().includes('verifyMobileCode') && requests++)
  await openInApp(page, '/personal-list-authentication')
  await expect(page.getByPlaceholder('请输入您的手机号')).toHaveValue('138****0001')
  for (const [code, answer] of [
    ['', '请输入验证码'],
    ['111', '验证码错误或已过期'],
    ['123456', '验证成功'],
  ]) {
    await page.getByPlaceholder('请输入验证码').fill(code)
    // Both clicks happen in one go inside the page, before a redraw could disable the button, so
    // the page itself has to ignore the second.
    await page.getByRole('button', { name: '验证', exact: true }).evaluate((verify: HTMLElement) => {
      verify.click()
      verify.click()
    })
    await told(page, answer)
  }
  // The empty code is refused without a request; 111 and 123456 send one each despite the double
  // clicks, which makes 2.
  expect(requests).toBe(2)
  await button(page, '位置信息').tap()
  await button(page, '点击查看').tap()
  await button(page, '好').tap()
  await expect(page.getByText('获取86次')).toBeVisible()
  await expect(page.locator('body')).not.toHaveClass(/scroll-locked/)
  expect((await hostCalls(page, 'setHeadState')).pop()).toEqual([false])
})

test("usage records show the host's counts, and only the last period's rows", async ({ page }) => {
  let answerMonth = async () => {}
  await page.route('**/fetchCollectedInfoList?*day=30*', route => {
    // Stores the answer instead of giving it, so the test can let the 30-day rows arrive after
    // those of the year.
    answerMonth = () => route.fulfill({ json: { code: 0, data: { data: [{ name: '过时的回答' }] } } })
  })
  const asked = watchRequests(page, 'fetchCollectedInfoList')
  await openInApp(page, '/collection-checklist-detail?name=记录&type=3')
  const counts = page.getByText(/^收集\d+条$/)
  await expect(counts).toHaveText(['收集26条', '收集21条', '收集4条', '收集1条'])
  // The year is chosen twice in a row, and the second choice must ask again: the recorded days end
  // with 365, 365.
  for (const period of ['近30天', '近一年', '近一年']) {
    await button(page, '查询时间范围').tap()
    await page.getByRole('radio', { name: period }).tap()
  }
  await answerMonth()
  // The first count stays at 26 for any period because it comes from the host. The others follow
  // the period, for example 21 for 7 days and 1095 for 365, three a day. The late row 过时的回答 must
  // not replace them.
  await expect(counts).toHaveText(['收集26条', '收集1095条', '收集208条', '收集52条'])
  expect(asked.map(({ query }) => query.day)).toEqual(['7', '30', '365', '365'])

  await button(page, '点击查看').first().tap()
  expect(await hostCalls(page, 'navigate')).toMatchObject([[{ type: 'seach_history', jumpUrl: '' }]])
})

test('usage records bear an answer with a single row', async ({ page }) => {
  await page.route('**/fetchCollectedInfoList?*', route =>
    route.fulfill({ json: { code: 0, data: { data: [{ name: '搜索记录', num: 999 }] } } }),
  )
  await openInApp(page, '/collection-checklist-detail?name=记录&type=3')
  await expect(page.getByText(/^收集\d+条$/)).toHaveText(['收集26条'])
})

test('the service centre reads the login at the tap', async ({ page }) => {
  await openInApp(page, '/call-center')
  await expect(page.getByText('Hi, rider')).toBeVisible()
  // The login is removed after the greeting has shown, so a page relying on what it read at the
  // start would call closeAccount instead of login.
  await page.evaluate(() => localStorage.removeItem('user'))
  await button(page, '注销账号').tap()
  expect(await hostCalls(page, 'login')).toHaveLength(1)
  expect(await hostCalls(page, 'closeAccount')).toEqual([])
})

test('the head of a scrolled page is solid from the start of a return', async ({ page }) => {
  // The low window makes sure that the page is long enough to scroll.
  await page.setViewportSize({ width: 375, height: 500 })
  await openInApp(page, '/call-center')
  const colours = () => hostCalls(page, 'changeStatusBarColor')
  await expect(button(page, '收不到验证码')).toBeVisible()
  await scrollToEnd(page)
  // Type 2 goes with the top of the page and type 1 with a scrolled one.
  await expect.poll(colours).toEqual([[{ type: 2 }], [{ type: 1 }]])
  await page.locator('.question').last().tap()
  await expect(page.getByText('帮助中心')).toBeHidden()
  // Calls made so far are counted, so that slice leaves just those of the return. One call with
  // type 1 is expected, without a type 2 first while the scroll position is being restored.
  const earlier = (await colours()).length
  await page.goBack()
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBeGreaterThan(20)
  expect((await colours()).slice(earlier)).toEqual([[{ type: 1 }]])
})

test('search results outlast a question, but not the way back to the centre', async ({ page }) => {
  await openInApp(page, '/call-center')
  await expect(button(page, '收不到验证码')).toBeVisible()
  await expect(button(page, '忘记密码')).toBeHidden()
  await button(page, '账号问题').tap()
  await button(page, '搜索你想找的问题').tap()
  await search(page, '账号')
  await page.getByRole('link', { name: '如何注销账号' }).tap()
  await button(page, '未解决').tap()
  await expect(button(page, '已解决')).toBeDisabled()
  await button(page, '返回').tap()
  // Back from the question, the results and their two highlighted words must still be there
  // without a new search.
  await expect(page.locator('mark')).toHaveText(['账号', '账号'])
  await expect(page.getByText('问题详情')).toBeHidden()

  await button(page, '返回').tap()
  // 忘记密码 was hidden until its group 账号问题 was opened, so seeing it now means that the open group
  // was kept during the search.
  await expect(button(page, '忘记密码')).toBeVisible()
  await expect(page.getByText('常见问题')).toBeHidden()
  expect((await hostCalls(page, 'changeStatusBarColor')).pop()).toEqual([{ type: 2 }])
  await button(page, '搜索你想找的问题').tap()
  await expect(page.getByPlaceholder('搜索你想找的问题')).toBeFocused()
  await expect(page.locator('mark')).toHaveCount(0)
})

test('a search tells a failed list from no result, and asks for the list again', async ({ page }) => {
  await page.route(helpCenter, route => route.abort())
  await page.goto('/call-center/search')
  await search(page, '轨迹')
  await told(page, '网络连接失败，请稍后再试')
  // A list that could not be fetched must not be reported as a search without results.
  await expect(page.getByText('没找到')).toBeHidden()
  await page.unroute(helpCenter)
  await page.getByRole('searchbox').press('Enter')
  await expect(page.getByRole('searchbox')).toBeFocused()
  await search(page, '飞机')
  await expect(page.getByText('没找到与“飞机”相关的内容')).toBeVisible()
})

test('titles stay text, and an answer runs nothing and opens only web addresses', async ({ page }) => {
  // Of these four addresses two may reach the host: the https one unchanged and /privacy as a full
  // address. The javascript: and norvala: ones must cause no call.
  const links = ['javascript:alert(1)', 'norvala://pay', 'https://help.example/', '/privacy'].map(
    url => `<p class="issues-link" data-url="${url}">链接</p>`,
  )
  const question = {
    id: 1,
    title: '<b>标题</b>',
    content: `<img src="x" onerror="throw new Error('ran')">${links.join('')}`,
  }
  // The second group has no questionList, and the search must cope with it.
  await page.route(helpCenter, route => route.fulfill({ json: { code: 0, data: [{ questionList: [question] }, {}] } }))
  await openInApp(page, '/call-center/search')
  await search(page, '标题')
  await page.getByRole('link', { name: '<b>标题</b>' }).tap()
  for (const index of links.keys()) await page.locator('.issues-link').nth(index).tap()
  expect(await hostCalls(page, 'navigate')).toMatchObject([
    [{ jumpUrl: 'https://help.example/' }],
    [{ jumpUrl: expect.stringMatching(/^http.*\/privacy$/) }],
  ])
})

test('a report survives its agreement, is sent once and does not come back', async ({ page }) => {
  const sent: unknown[] = []
  page.on('request', request => request.url().includes('submitFeedback') && sent.push(request.postDataJSON()))
  await openInApp(page, '/feedback-action')
  await button(page, '我要举报').tap()
  await button(page, '提交').tap()
  await told(page, '请填写问题描述！或 上传图片')
  await page.getByLabel('问题描述').fill('虚假广告')
  // The wait for the chooser is set up before the tap that opens it, otherwise the event could be
  // missed.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加图片').tap()
  await (await chooser).setFiles('build/loading.png')
  await expect(button(page, '删除图片1')).toBeVisible()
  await button(page, '提交').tap()
  await told(page, '请勾选用户协议和隐私政策！')
  await page.getByRole('link', { name: '《用户协议》' }).tap()
  await expect(page).toHaveURL(/useragreement/)
  // Text and picture were entered before leaving for the agreement. They aren't entered again, so
  // the report sent below proves that they survived the way back.
  await page.goBack()

  await page.getByText('已阅读').tap()
  await button(page, '提交').tap()
  await told(page, '提交成功')
  // Tapped again right after the success; sent must still hold a single report at the end.
  await button(page, '提交').tap()
  await button(page, '我要举报').tap()
  await expect(page.getByLabel('问题描述')).toHaveValue('')
  // The content is a JSON string, not an object: the text comes first with type 1, the picture
  // after it with type 2 and an address that isn't empty.
  const content = expect.stringMatching(/^\[{"type":"1","content":"虚假广告"},{"img":"[^"]+","type":"2"}]$/)
  expect(sent).toEqual([{ content, type: '19', businessType: 14, contactWay: '13800000001' }])
})

test.describe("in an iPhone's browser", () => {
  // Applies to this group alone. The page is opened without the app's surroundings, so there is no
  // host to supply pictures and the browser's own chooser must open.
  test.use({ userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 15_0 like Mac OS X) Mobile/15E148 Safari/604.1' })

  test("a report's pictures come from the file chooser", async ({ page }) => {
    await logIn(page)
    await page.goto('/feedback')
    const chooser = page.waitForEvent('filechooser')
    await button(page, '添加图片').tap()
    await (await chooser).setFiles('build/loading.png')
    await expect(button(page, '删除图片1')).toBeVisible()
  })
})
