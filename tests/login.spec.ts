/*
 * Drives a browser through the ways a visitor gets logged in (password, texted code, host app) and
 * checks where each one leads afterwards. A test typically opens a page, reaches `/login` by a
 * router push or a tap, logs in by form or host, and then checks the address, the storage or the
 * recorded requests. What pages know of a login is set up and read through `token`, `user` and
 * `endedToken` in localStorage. Routes, init scripts and waits have to be registered before the
 * step they are to catch. Loops over tables declare one test per row.
 */
import { createHash } from 'node:crypto'
import type { Page } from '@playwright/test'
import { creatorSession, riderSession } from '../sandbox/visit.ts'
import { comeBack, openInApp, submitRider } from './steps'
import { holdAnswers, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test } from './world'

/** Opens a page as a tap on a link does. */
const open = (page: Page, address: string) =>
  page.evaluate(to => void window.$vueApp?.config.globalProperties.$router.push(to), address)

/** Opens a page and is led from there to the login, as by a tap that needs a user. */
async function openLoginFrom(page: Page, address: string) {
  await page.goto(address)
  // The optional chaining in `open` drops the push silently while there is no `$vueApp`, so the
  // first loading mark has to be gone before the router is used.
  await expect(page.locator('.loading-first')).toHaveCount(0)
  await open(page, '/login')
}

/**
 * The exact match matters: without it '登录' would also find '账号登录' and '验证码登录', and a tap on
 * several matches fails. Buttons that send a form are tapped through it as well.
 */
const chooseMode = (page: Page, mode: string) => page.getByRole('button', { name: mode, exact: true }).tap()
const storedToken = (page: Page) => page.evaluate(() => localStorage.getItem('token'))

/** Counts the requests of a call, and answers them only after a moment. */
async function slowDown(page: Page, call: string) {
  // The caller gets this array while it is still empty, and the handler goes on filling it. Read
  // it only after the steps that should have sent something.
  const sent: unknown[] = []
  await page.route(`**/web/${call}*`, async route => {
    // Recorded before the delay, so a request counts even while its answer is still held back.
    sent.push(route.request().postDataJSON())
    await new Promise(resolve => setTimeout(resolve, 300))
    await route.continue()
  })
  return sent
}

// Each mode has its own address, and none of them may be where the login ends. The way goes from
// /demo-bridge over /login and /login?type=phone back to the first, with query and hash intact.
test('the login leads back to the layer that asked for it, past the modes that were tried', async ({ page }) => {
  await openLoginFrom(page, '/demo-bridge?from=share#apply')
  await chooseMode(page, '验证码登录')
  await expect(page).toHaveURL('/login?type=phone')
  await chooseMode(page, '账号登录')
  await submitRider(page)
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(page).toHaveURL('/demo-bridge?from=share#apply')
  expect(await storedToken(page)).toBe('token-of-rider')
})

test('the login leads back to a page of the campaign entry', async ({ page }) => {
  await page.goto('/zt/404')
  // Unlike the router push in `open`, this loads a new document, so the address to return to can't
  // live in the memory of the page that is left.
  await page.evaluate(() => location.assign('/login'))
  await submitRider(page)
  await expect(page).toHaveURL('/zt/404')
})

for (const [address, shown] of [
  ['/my-order-list?type=normal', 'SC20260002'],
  ['/approve-mycar', '认证中的机器人'],
  ['/energy/energy-record', '每日签到'],
]) {
  test(`${address} loads once the host has logged its reader in`, async ({ page }) => {
    await surround(page, 'android')
    await page.goto(address)
    await answerHost(page, '登录')
    // `first` is needed because a text found more than once would fail the check instead of
    // passing it.
    await expect(page.getByText(shown).first()).toBeVisible()
  })
}

test('a tap on the offer to log in shows the orders when a login has come unnoticed', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/my-order')
  await page.getByText('登录后查看订单').waitFor()
  // A storage event isn't fired in the document that writes, so the page still shows its offer
  // although a session is now stored.
  await page.evaluate(session => void Object.assign(localStorage, session), riderSession)
  // Sends the click without the checks of a real tap, which would wait for the element to be
  // visible, steady and uncovered.
  await page.getByText('登录后查看订单').dispatchEvent('click')
  await expect(page.getByText('商城订单')).toBeVisible()
})

test('a login that has ended is renewed on the login page at the next tap that needs one', async ({ page }) => {
  // The script runs in each new document, also after the reload and the login below. The `||`
  // keeps it from overwriting the token that the login has stored by then.
  await page.addInitScript(() => localStorage.getItem('token') || localStorage.setItem('token', 'ended'))
  await page.goto('/posts/20001')
  const follow = page.getByRole('button', { name: '关注', exact: true })
  // The wait starts before the tap, so that a quick answer can't be missed. This first tap only
  // brings the message; the next one leads to the login.
  await Promise.all([page.waitForResponse(/fetchPersonalInfo/), follow.tap()])
  await expect(page.getByText('请重新登录')).toBeVisible()
  await follow.tap()
  await expect(page).toHaveURL('/login')
  // A reload empties the page's memory, so the login that follows must still know the way back to
  // the post.
  await page.reload()
  await submitRider(page)
  await expect(page).toHaveURL('/posts/20001')
  await follow.tap()
  await expect(follow).toHaveCount(0)
})

test('where a login has ended, another reader finds what was typed since, on pages of their own', async ({ page }) => {
  await logIn(page)
  // Only requests with the rider's token are refused. Those of the next reader, or without a
  // token, fall through to the handlers registered earlier, so the same route can stay in place
  // after the change of account.
  await page.route(/order|fetchPersonalInfo/i, route =>
    route.request().headers().token === riderSession.token
      ? route.fulfill({ json: { code: 401, msg: '请重新登录' } })
      : route.fallback(),
  )
  await page.goto('/used-car-detail/5002')
  const write = page.getByText('感兴趣就留言')
  const message = page.getByPlaceholder(/^回复.*留言/)
  async function send(text: string) {
    await write.tap()
    await message.fill(text)
    await message.press('Enter')
  }
  // Sending still works here, because the route above leaves this request alone. The field closes,
  // so this text must not turn up again later.
  await send('你好')
  await expect(message).toBeHidden()

  await open(page, '/my-order-list?type=normal')
  const logInAgain = page.getByText('登录后查看订单')
  await logInAgain.tap()
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(logInAgain).toBeVisible()

  await open(page, '/used-car-detail/5002')
  await send('还在吗')
  // Logging in as someone else than before is followed by a full load. Waiting for it keeps the
  // next tap from hitting the old document.
  await Promise.all([page.waitForEvent('load'), submitRider(page, 'weilan')])
  await write.tap()
  // '你好' was sent under the first login and is gone; '还在吗' was typed after it had ended and is
  // kept for the reader who logs in next.
  await expect(message).toHaveValue('还在吗')
})

// The second column is the request that gets the 401, the third the text whose tap must lead to
// the login. The lottery participants are refused from page 2 on, so their first page stays and
// the retry line is what gets tapped.
for (const [address, refused, control] of [
  ['/special-energy-shop', /fetchSpecialEnergyGoods/, '请重新登录'],
  ['/energy-lottery-user?snatchId=1', /fetchLotteryParticipants.*page=2/, '加载失败，点击重试'],
  ['/merchant', /fetchCertificationStatus/, '申请新商家'],
  ['/zorbel-certification?pageType=creator', /fetchVideoCount/, '立即申请'],
  ['/energy/grid-lottery?id=1', /fetchGridLotteryWinners/, '开始抽奖'],
  ['/energy/energy-record', /fetchEnergyRecords/, '请重新登录'],
] as const) {
  test(`${address} without its login leads to the next one by "${control}", and no step back does`, async ({
    page,
  }) => {
    await page.addInitScript(() => localStorage.setItem('token', 'ended'))
    // The end of a list's first page is in view.
    await page.setViewportSize({ width: 375, height: 1600 })
    await page.route(refused, route => route.fulfill({ json: { code: 401, msg: '请重新登录' } }))
    // The tap waits for this answer, so that it doesn't come before the page has had its token
    // checked.
    await Promise.all([page.waitForResponse(/fetchPersonalInfo/), page.goto(address)])
    await page.getByText(control).tap()
    await expect(page).toHaveURL('/login')
    await page.goBack()
    await expect(page.getByText(control)).toBeVisible()
    // A redirect that comes late would slip past a check made at once, since `toHaveURL` passes as
    // soon as the address fits.
    await page.waitForTimeout(300)
    await expect(page).toHaveURL(address)
  })
}

for (const [address, control, target] of [
  ['/about-order', '找回订单', '/search-order'],
  ['/energy-lottery', '往期开奖', '/energy-lottery-list'],
] as const) {
  test(`a login that has ended doesn't hold back what every visitor finds behind "${control}"`, async ({ page }) => {
    // With the same value under both keys the page starts out knowing that its token has ended, a
    // state the form tests below reach only after a refused request.
    await page.addInitScript(() => Object.assign(localStorage, { token: 'ended', endedToken: 'ended' }))
    await page.goto(address)
    await page.getByText(control).tap()
    await expect(page).toHaveURL(target)
  })
}

const fillIn = async (page: Page, values: Record<string, string>) => {
  for (const [label, value] of Object.entries(values)) await page.getByLabel(label, { exact: true }).fill(value)
}
// Between them the rows set text fields, a region, checkboxes, a radio button, a tab and a
// quantity, so what has to come back after the login is more than typed text.
for (const [address, control, fill] of [
  [
    '/newaddress',
    '保存',
    async page => {
      await page.getByText('所在地区').tap()
      await page.getByText('浙江省').tap()
      await page.getByText('杭州市').tap()
      await fillIn(page, { 收货人: '周行', 联系电话: '13500000000', 详细地址: '湖滨路18号' })
      await page.getByRole('checkbox').tap()
    },
  ],
  [
    '/confirm-order?type=energy&groupId=7004&activityGoodsId=9004',
    '确认',
    async page => {
      await page.getByText('添加收货地址').tap()
      await page.getByText('林建国').tap()
      await page.getByRole('button', { name: '增加' }).tap()
    },
  ],
  [
    '/cash-confirm-order?shopId=8001&couponId=1',
    '提交订单',
    async page => {
      await page.getByRole('button', { name: /^支付方式/ }).tap()
      await page.getByRole('radio', { name: '微信支付' }).tap()
    },
  ],
  [
    '/feedback',
    '提交',
    async page => {
      await fillIn(page, { 问题描述: '虚假广告', 联系方式: '13500000000' })
      await page.getByRole('checkbox').tap()
    },
  ],
  [
    '/business-cooperation',
    '提交',
    async page => {
      await page.getByRole('tab', { name: '个人' }).tap()
      await fillIn(page, { 联系人: '周行', 联系方式: '13500000000', 合作意向: '广告' })
    },
  ],
] as [string, string, (page: Page) => Promise<void>][])
  test(`with an ended login, the second "${control}" on ${address} leads to the next, which keeps the form`, async ({
    page,
  }) => {
    // A function, because the form is read twice: once when filled and then repeatedly by the last
    // `poll`. The snapshot compares roles, names and states instead of markup.
    const form = () => page.locator('main.page').ariaSnapshot()
    await logIn(page)
    await page.goto(address)
    await fill(page)
    const filled = await form()
    // Added only now, so that the form loads and is filled under a working login. From here on
    // each request with a token is refused.
    await page.route('**', route =>
      route.request().headers().token ? route.fulfill({ json: { code: 401, msg: '请重新登录' } }) : route.fallback(),
    )
    await chooseMode(page, control)
    await expect(page.getByText('请重新登录')).toBeVisible()
    // The second tap is to meet a page that has already noted the end of its login; without this
    // wait it could come too early and count as another first one.
    await expect.poll(() => page.evaluate(() => localStorage.getItem('endedToken'))).toBeTruthy()
    await chooseMode(page, control)
    await expect(page).toHaveURL('/login')
    // The route looks only at whether there is a token, not which, so it would refuse the new
    // login's requests too.
    await page.unroute('**')
    await submitRider(page)
    await expect(page).toHaveURL(address)
    await expect.poll(form).toBe(filled)
  })

test('an exchange keeps its quantity over a reload, and begins with one when it is opened anew', async ({ page }) => {
  const address = '/confirm-order?type=energy&groupId=7004&activityGoodsId=9004'
  await logIn(page)
  await page.goto(address)
  const quantity = page.locator('.stepper output')
  await page.getByRole('button', { name: '增加' }).tap()
  await expect(quantity).toHaveText('2')
  await page.reload()
  await expect(quantity).toHaveText('2')
  // A reload stays on the same history entry, while going elsewhere and opening the address again
  // makes a new one. The quantity goes 1, 2, still 2 after the reload, then 1.
  await page.goto('/home')
  await page.goto(address)
  await expect(quantity).toHaveText('1')
})

test('a step back from the login finds the page, with the tap that leads there', async ({ page }) => {
  await page.goto('/approve-mycar')
  await expect(page).toHaveURL('/login')
  // The first visit went on to the login by itself. After the step back the page has to stay, or
  // there would be nothing to tap.
  await page.goBack()
  await page.getByText('请先登录').tap()
  await expect(page).toHaveURL('/login')
})

test("a step back from the login isn't met by the same offer", async ({ page }) => {
  await page.goto('/business-error?shopId=7')
  await chooseMode(page, '登录')
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page.getByText('哪里出错了？')).toBeVisible()
  // The absence of a dialog is true at once if it is merely slow to open, so it gets a second to
  // appear.
  await page.waitForTimeout(1000)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a declined offer to log in leaves the form usable', async ({ page }) => {
  await page.goto('/business-error?shopId=7')
  await chooseMode(page, '取消')
  // A tap waits until its target is uncovered, so this also shows that the dialog no longer lies
  // over the form.
  await page.getByRole('radio', { name: '商铺名错误' }).tap()
  await expect(page.getByPlaceholder('请输入商铺名称')).toBeVisible()
})

test('a visit that began at the login goes on at the home page', async ({ page }) => {
  await page.goto('/login?type=phone&mobile=13800000001')
  const mobile = page.getByPlaceholder('请输入您的手机号')
  await expect(mobile).toHaveValue('13800000001')
  await chooseMode(page, '账号登录')
  // The number from the address belongs to the phone mode only and isn't carried over as a user
  // name.
  await expect(page.getByPlaceholder('请输入您的用户名')).toHaveValue('')
  await page.goBack()
  await expect(mobile).toHaveValue('13800000001')
  await page.goForward()
  // The only pages before this one are the login's own modes, so there is none to return to and
  // the home page is used.
  await submitRider(page)
  await expect(page).toHaveURL('/home')
})

test('a second tap neither logs in again nor leaves a second page', async ({ page }) => {
  const sent = await slowDown(page, 'loginWithPassword')
  // Gives the history an entry before /demo-bridge. If a second login stepped back once more, the
  // page would end up here and the last address check would fail.
  await page.goto('/404')
  await openLoginFrom(page, '/demo-bridge')
  await submitRider(page)
  // Meant to fall into the 300 ms for which `slowDown` holds back the first request.
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/demo-bridge')
  await page.waitForTimeout(500)
  await expect(page).toHaveURL('/demo-bridge')
  expect(sent).toHaveLength(1)
})

test('a refused password is sent as a digest only and can be corrected', async ({ page }) => {
  const sent = await slowDown(page, 'loginWithPassword')
  await page.goto('/login')
  const password = page.getByPlaceholder('请输入您的密码')
  await chooseMode(page, '登录')
  await expect(page.getByText('请输入用户名')).toBeVisible()
  await page.getByPlaceholder('请输入您的用户名').fill('rider')
  await chooseMode(page, '登录')
  await expect(page.getByText('请输入密码')).toBeVisible()

  // Characters outside ASCII make the encoding count: `createHash` takes a string as UTF-8, so the
  // page has to digest the same bytes.
  await password.fill('密码é1')
  await expect(password).toHaveAttribute('type', 'password')
  await page.getByRole('button', { name: '显示密码' }).tap()
  await expect(password).toHaveAttribute('type', 'text')
  await chooseMode(page, '登录')
  await expect(page.getByText('用户名或密码错误')).toBeVisible()
  // Exactly one entry also proves that the two taps with an empty name or password sent nothing.
  expect(sent).toEqual([{ username: 'rider', password: createHash('md5').update('密码é1').digest('hex') }])
  await expect(password).toHaveValue('密码é1')

  await submitRider(page)
  await expect(page).toHaveURL('/home')
})

test('a look at the other login keeps the name that was typed, but no password', async ({ page }) => {
  await page.goto('/login')
  const name = page.getByPlaceholder('请输入您的用户名')
  await name.fill('rider')
  await page.getByPlaceholder('请输入您的密码').fill('123456')
  await chooseMode(page, '忘记密码')
  await expect(page).toHaveURL('/login?type=phone')
  await page.goBack()
  await expect(name).toHaveValue('rider')
  await expect(page.getByPlaceholder('请输入您的密码')).toHaveValue('')
  // Both storages are joined into one string, so the password is found under whatever key it might
  // have been kept.
  expect(await page.evaluate(() => JSON.stringify(sessionStorage) + JSON.stringify(localStorage))).not.toContain(
    '123456',
  )
})

test('a code is sent once a minute, and at once again after a refusal', async ({ page }) => {
  // Has to come before the page loads, so that its countdown runs on the clock that `runFor`
  // moves.
  await page.clock.install()
  await page.goto('/login?type=phone&mobile=13600000000')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await expect(page.getByText('获取验证码过于频繁，请稍后再试')).toBeVisible()
  await expect(page.getByRole('button', { name: '获取验证码' })).toBeVisible()

  await page.getByPlaceholder('请输入您的手机号').fill('13800000001')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await expect(page.getByText('验证码获取成功')).toBeVisible()
  // If the text had no digits, this would be NaN and both comparisons below would fail.
  const shown = Number(/\d+/.exec(await page.getByText(/^剩余\d+s$/).innerText())?.[0])
  await page.clock.runFor(10_000)
  const left = Number(/\d+/.exec(await page.getByText(/^剩余\d+s$/).innerText())?.[0])
  // The clock also runs on by itself between the two readings, so ten seconds forward may show as
  // a little more: 58 and then 47 makes 11, which passes.
  expect(shown - left).toBeGreaterThanOrEqual(9)
  expect(shown - left).toBeLessThanOrEqual(12)

  const code = page.getByPlaceholder('请输入短信验证码')
  // Typed key by key: the letters and the dash are dropped, which leaves 123456789, and the field
  // keeps the first six digits.
  await code.pressSequentially('a12-34x56789')
  await expect(code).toHaveValue('123456')
  await chooseMode(page, '登录')
  await expect(page).toHaveURL('/home')
})

test('numbers that get no code are told why, and strangers may register', async ({ page }) => {
  const sent = await slowDown(page, 'sendSmsCode')
  await page.goto('/login?type=phone')
  const number = page.getByPlaceholder('请输入您的手机号')
  // These numeric keys are too large to be array indices, so `Object.entries` keeps the order
  // written here, and it returns them as the strings that `fill` needs.
  const complaints = {
    '': '请输入手机号码',
    12800000001: '手机号码输入错误，请重新输入',
    13700000000: '该手机号已注销，暂时无法接收验证码',
  }
  for (const [mobile, complaint] of Object.entries(complaints)) {
    await number.fill(mobile)
    await page.getByRole('button', { name: '获取验证码' }).tap()
    await expect(page.getByText(complaint)).toBeVisible()
  }
  await number.fill('13900000000')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await expect(page.getByText('是否使用+13900000000注册？')).toBeVisible()
  await expect(page.getByRole('button', { name: '去App注册' })).toBeVisible()
  await page.getByRole('button', { name: '已有账号，用户名登录' }).tap()
  await expect(page).toHaveURL('/login')
  // All these numbers, the stranger's included, are turned down before any code is requested.
  expect(sent).toHaveLength(0)
})

test('in WeChat a stranger is led to the download', async ({ page }) => {
  await surround(page, 'wechat')
  await page.goto('/login?type=phone&mobile=13900000000')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  const login = page.waitForRequest(/wechatLogin/)
  await page.getByRole('button', { name: '去注册' }).tap()
  // The address handed over must be absolute, with its port, and end at the path without a query.
  expect((await login).postDataJSON().redirectH5Url).toMatch(/^http.*:\d+\/bind-account$/)
  await expect(page.getByText('Velorn下载')).toBeVisible()
})

test('who is logged in already is sent back at once', async ({ page }) => {
  await logIn(page)
  await openLoginFrom(page, '/demo-bridge')
  await expect(page.getByText('已登录')).toBeVisible()
  await expect(page).toHaveURL('/demo-bridge')
})

test('inside the app the host logs in', async ({ page }) => {
  await surround(page, 'ios')
  await openLoginFrom(page, '/demo-bridge')
  await answerHost(page, '登录')
  await expect(page).toHaveURL('/demo-bridge')
  expect(await storedToken(page)).toBe('token-of-rider')
})

test('a host that answers no login leads one step back once it names its reader', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/demo-bridge?first')
  await open(page, '/demo-bridge?second')
  await expect(page).toHaveURL(/second/)
  // The host can still be called but gives no answer, so the page has to wait on /login until the
  // reader is named by the callback below.
  await page.evaluate(() => Object.assign(window.NativeCall ?? {}, { login: () => null }))
  await open(page, '/login')
  await expect(page).toHaveURL('/login')
  await page.waitForTimeout(300)
  await expect(page).toHaveURL('/login')
  await tellPage(page, 'getUserDataCallback', JSON.parse(riderSession.user))
  // Told twice on purpose: the first call steps back from /login to `?second`, and a second step
  // would show `?first`.
  await tellPage(page, 'getUserDataCallback', JSON.parse(riderSession.user))
  await expect(page).toHaveURL(/second/)
  await page.waitForTimeout(300)
  await expect(page).toHaveURL(/second/)
})

test('two views of the app in sight, whose host names different readers, leave each other alone', async ({
  page,
  context,
}) => {
  await surround(page, 'ios')
  await page.goto('/demo-bridge?account=creator')
  const beside = await context.newPage()
  await surround(beside, 'ios')
  // Pages of one context share localStorage, so the two views work on the same stored session
  // while their hosts name different readers.
  await beside.addInitScript(session => Object.assign(localStorage, session), riderSession)
  await beside.goto('/demo-bridge')
  let starts = 0
  // `goto` has already waited for the first load of both pages, so only unasked reloads are
  // counted.
  for (const view of [page, beside]) view.on('load', () => starts++)
  await page.waitForTimeout(1000)
  expect(starts).toBe(0)
})

test('pages start anew when the app names another reader late, or another view has changed the account', async ({
  page,
}) => {
  await surround(page, 'ios')
  await logIn(page)
  await page.goto('/my-order-list?type=normal&account=creator&late=3500')
  // The first load ended with `goto`; this is the one the page starts itself when the other reader
  // is named.
  await page.waitForEvent('load')
  expect(await storedToken(page)).toBe('token-of-weilan')

  const returned = page.waitForEvent('load')
  // Written by the page itself, so no storage event tells it of the change; it has to notice when
  // the reader comes back to it.
  await page.evaluate(() => localStorage.setItem('user', JSON.stringify({ uid: 1001, token: 'token-of-rider' })))
  await comeBack(page)
  await returned
})

test('once the app has named another reader, a form that the first one filled in is no longer sent', async ({
  page,
}) => {
  await openInApp(page, '/used-car-detail/5002')
  const write = page.getByText('感兴趣就留言')
  const message = page.getByPlaceholder(/^回复.*留言/)
  await write.tap()
  await message.fill('还在吗')
  const sent = watchRequests(page, '/forum/')
  // Keeps the reloaded document waiting until `showNewDocument` is called, so the old form stays
  // in sight long enough for Enter to be pressed in it.
  const showNewDocument = await holdAnswers(page, /\/used-car-detail\/5002$/)
  const starts = page.waitForRequest(/\/used-car-detail\/5002$/)
  // In a timer: `evaluate` gets no answer from a page that has begun to reload.
  await page.evaluate(user => void setTimeout(() => window.bridge.getUserDataCallback?.(user)), creatorSession.user)
  await starts
  await page.keyboard.press('Enter')
  await page.waitForTimeout(300)
  expect(sent).toEqual([])
  showNewDocument()
  await write.tap()
  await expect(message).toHaveValue('')
})

test('the host gets the result of a slide to the end, once', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/machine-verification')
  const start = await page.getByText('›').boundingBox()
  if (!start) throw new Error('No slider')
  await page.mouse.move(start.x + 20, start.y + 20)
  await page.mouse.down()
  // 130 pixels from where the handle was taken, short of the end, so the host must not have heard
  // anything yet.
  await page.mouse.move(start.x + 150, start.y + 20, { steps: 4 })
  expect(await hostCalls(page, 'notificationMessage')).toHaveLength(0)
  // Far enough to reach the end of the track. The intermediate steps make the page see a movement
  // and not one jump.
  await page.mouse.move(start.x + 400, start.y + 20, { steps: 4 })
  await page.mouse.up()
  await expect(page.getByText('验证通过')).toBeVisible()
  await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
  // The outer list holds the calls, the inner one the arguments of a call, so this allows one call
  // with one argument.
  expect(await hostCalls(page, 'notificationMessage')).toEqual([
    [
      expect.objectContaining({
        code: 0,
        scene: 'nc_other_h5',
        nc_token: expect.stringMatching(/^local-captcha-app-20:\d+:0\.\d+/),
      }),
    ],
  ])
})

test('a login on another platform asks before it ends the one elsewhere', async ({ page }) => {
  await surround(page, 'android')
  // Runs before both visits below, so each starts with the same user already logged in.
  await page.addInitScript(() => {
    localStorage.setItem('user', JSON.stringify({ uid: 1002, token: 'token-of-weilan', username: 'weilan' }))
    localStorage.setItem('token', 'token-of-weilan')
  })
  await page.goto('/platform-login?code=expired')
  await expect(
    page.getByText(/^当前账号于\d{4}-\d\d-\d\d \d\d:\d\d:\d\d已在其他设备上登录，是否强制登录？$/),
  ).toBeVisible()
  await page.getByRole('button', { name: '确认登录' }).tap()
  await expect(page.getByText('二维码已过期，请重新扫码')).toBeVisible()

  await page.goto('/platform-login?code=fresh')
  await page.getByRole('button', { name: '确认登录' }).tap()
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
})

test('a platform login that nothing stands against is confirmed only by the reader', async ({ page }) => {
  const sent = await slowDown(page, 'confirmPlatformLogin')
  await page.goto('/platform-login?code=fresh')
  await expect(page.getByRole('dialog')).toContainText('是否在其他平台登录当前账号？')
  // The dialog is in sight by now, so merely opening the page has confirmed nothing.
  expect(sent).toEqual([])
  await page.getByRole('button', { name: '确认登录' }).tap()
  await expect(page.getByText('登录成功')).toBeVisible()
  expect(sent).toEqual([{ guid: 'fresh' }])
})

for (const [address, lost, shown] of [
  ['/platform-login?code=fresh', /fetchPlatformLoginStatus/, '确认登录'],
  ['/machine-verification', /outside\/captcha/, '请按住滑块，拖动到最右边'],
] as const)
  test(`${address} says that the connection is lost, and a tap there asks again`, async ({ page }) => {
    // Only the first request is cut off. The one that the tap causes goes through and brings the
    // expected content.
    await page.route(lost, route => route.abort(), { times: 1 })
    await page.goto(address)
    await page.getByText('网络连接失败，请稍后再试').tap()
    await expect(page.getByText(shown, { exact: true })).toBeVisible()
  })

test('a copied number loses no digits to the limit of its field; other text is pasted as it is', async ({ page }) => {
  // Mobile numbers lose country code, separators and invisible marks. The last two aren't mobile
  // numbers: they keep their signs and are merely cut to 11 characters, so 0755-12345678 ends
  // after 0755-123456.
  const copied = {
    '+86 138 0000 0001': '13800000001',
    '\u202d138-0000-0001\u202c': '13800000001',
    '0086 138.0000.0001': '13800000001',
    '（+86）138—0000—0001\u200b': '13800000001',
    '0755-12345678': '0755-123456',
    '123456789.50': '123456789.5',
  }
  for (const address of ['/feedback', '/login?type=phone']) {
    await page.goto(address)
    const field = page.getByPlaceholder(/手机号/)
    for (const [text, number] of Object.entries(copied)) {
      await field.fill('')
      // Puts in the whole text at once without key events, as pasting does. Typing key by key
      // would reach the limit before the number is complete.
      await page.keyboard.insertText(text)
      await expect(field).toHaveValue(number)
    }
  }
  const field = page.getByPlaceholder(/手机号/)
  const keyboard = await page.context().newCDPSession(page)
  await field.fill('')
  // Text still being composed by an input method must stay as it is: all 13 characters remain,
  // dashes included, with the caret at the end. The `fill` before it also gives the field the
  // focus.
  await keyboard.send('Input.imeSetComposition', { text: '138-0000-0001', selectionStart: 13, selectionEnd: 13 })
  await expect(field).toHaveValue('138-0000-0001')
})
