/*
 * Drives the campaign pages under /zt/ in a browser: subjects, block pages, factory campaigns and
 * the reserve price form. The activity id in the address decides which configuration a page loads.
 * Many tests put the page in a host app and log in, then fill fields by placeholder, tap buttons
 * and compare toasts, request bodies and the calls made to the host. Routes, listeners and init
 * scripts must be in place before the navigation or tap that they are to affect.
 */
import type { Page, Route } from '@playwright/test'
import { button, scrollToEnd, scrollUntil, submitRider, told } from './steps'
import { holdAnswers } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

const subject = '/zt/2018/12/defining-templates?activityId='
const blocks = '/zt/2022/4/1/subject-template-new?activityId='
const factory = '/zt/2021/5/7/big-clientele?activityId='
const price = '/zt/2018/12/defining-templates-price?activityId=2991'

/**
 * `exact` keeps 请输入负责人 from also matching 请输入负责人电话, and the filter passes over fields that are in
 * the page but hidden.
 */
const field = (page: Page, placeholder: string) =>
  page.getByPlaceholder(placeholder, { exact: true }).filter({ visible: true })

/**
 * Pairs a tap with the toast it must bring. `first` is needed where a page has several buttons of
 * one name.
 */
async function tap(page: Page, name: string, toast: string) {
  await button(page, name).first().tap()
  await told(page, toast)
}

async function inApp(page: Page) {
  await surround(page, 'android')
  await logIn(page)
}

/** The bodies of the requests to a path, as they go out. */
function sentTo(page: Page, path: string) {
  // The listener fills this array while the test runs, so call it before the page sends anything
  // and read the array afterwards. A refused attempt that reached the server counts too.
  const bodies: unknown[] = []
  page.on('request', request => request.url().includes(path) && bodies.push(request.postDataJSON()))
  return bodies
}

/**
 * Confirms the picker just as it opens; the sign-up then goes out with `needStay: 1`.
 */
async function chooseLodging(page: Page) {
  await button(page, '是否住宿:').tap()
  await button(page, '确认').tap()
}

test('a past subject opens with its sections, and its news lead to the whole list', async ({ page }) => {
  await page.goto('/zt/')
  // The list comes in portions: twenty links at first, and four more once the end is reached.
  await expect(page.getByRole('link')).toHaveCount(20)
  await scrollToEnd(page)
  await expect(page.getByRole('link')).toHaveCount(24)
  await page.getByRole('link').nth(1).tap()
  await expect(page).toHaveTitle('城市夜骑季')
  await button(page, '查看更多').tap()

  // One essay of the first twenty has been deleted.
  const news = page.locator('.feed-tip')
  // Rows count from 0, so row 43 is the 44th and last.
  await scrollUntil(page, news.nth(43))
  await expect(page.getByText('没有更多内容了')).toBeVisible()
  await expect(news).toHaveCount(44)
})

test('rules lose their scripts, and a configuration that fails leaves the page empty', async ({ page }) => {
  // The bold words must survive, while the handler on the image must be gone from the page. If it
  // ran, it would change the title.
  const ruletext = '<b>守规矩</b><img src="x" onerror="document.title = \'taken\'">'
  await page.route('**/activity_config_7.json?vTime=*', route =>
    route.fulfill({ json: { conf: { topictitle: '无', headerimg: '/static/img/a.png', rule: { ruletext } } } }),
  )
  await page.goto(`${subject}7`)
  await button(page, '规则').tap()
  await expect(page.getByText('守规矩')).toBeVisible()
  await expect(page.locator('[onerror]')).toHaveCount(0)

  // The route above matches activity 7 alone, so this page doesn't get that configuration and must
  // stay without any block.
  await page.goto(`${subject}8`)
  await expect(page.locator('main.campaign > *')).toHaveCount(0)
})

test('recommended riders keep their own lines and can be followed; a post reloads the moments', async ({ page }) => {
  await inApp(page)
  await page.goto(`${subject}2901`)
  const rider = page.getByRole('listitem').filter({ hasText: '总领队' })
  await expect(rider).toContainText('阿布在路上')
  // A loose match for 关注 would also find 已关注, so a count of 0 means that this rider shows neither.
  await expect(page.getByRole('listitem').filter({ hasText: '收尾领队' }).getByText('关注')).toHaveCount(0)
  await rider.getByText('关注').tap()
  // Unfollowing has to be confirmed, unlike following, hence the extra tap on 确定.
  await rider.getByText('已关注').tap()
  await button(page, '确定').tap()
  // `exact` matters here: a loose match would accept 已关注 as well and prove nothing about the
  // unfollowing.
  await expect(rider.getByText('关注', { exact: true })).toBeVisible()

  const moments = page.locator('.c-circle-content')
  await scrollUntil(page, moments.nth(44))
  await expect(moments).toHaveCount(45)
  await button(page, '发布动态').tap()
  await answerHost(page, '发布')
  await expect(page.getByText('我也来报个到')).toBeVisible()
  // Each host call is kept as its list of arguments, so `[0][0]` is the first argument of the
  // first call.
  expect((await hostCalls(page, 'newCircle'))[0][0]).toMatchObject({ name: '川西小环线', activityName: '川西骑行节' })
})

test('a comment written in the layer leads back to the reloaded subject', async ({ page }) => {
  await inApp(page)
  await page.goto(`${subject}2901`)
  await expect(button(page, '规则')).toBeVisible()
  // The entry is stored before the hash changes, so that it is there when the layer opens.
  // Changing the hash doesn't reload the page.
  await page.evaluate(() => {
    localStorage.setItem('commentInformationData', '{"id":301}')
    location.hash = 'circle'
  })
  await field(page, '请填写评论内容').fill('明年还来')
  // The wait starts before the tap; begun after it, it could miss a quick request and hang until
  // the timeout.
  const reload = page.waitForRequest(/activity_config_2901/)
  await button(page, '提交').tap()
  await reload
  await expect(button(page, '规则')).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('reviewedData'))).toBeNull()
})

test('a person signs up for a subject: another number needs a code, and the group code follows', async ({ page }) => {
  await inApp(page)
  const sent = sentTo(page, 'user/sign/up/v2')
  await page.goto(`${subject}2901`, { waitUntil: 'networkidle' })
  await button(page, '个人报名').tap()
  // The taps walk through the checks in their order: name, code, lodging, and last the server's
  // verdict on the code.
  await tap(page, '报名', '请输入姓名')
  await field(page, '请输入姓名').fill('林晓')
  // The account's own number needs no code, so the field is missing until another number is typed.
  await expect(field(page, '请输入验证码')).toHaveCount(0)
  await field(page, '请输入手机号码').fill('13811112222')
  await tap(page, '报名', '请输入验证码')
  await field(page, '请输入验证码').fill('000000')
  await tap(page, '报名', '请选择是否住宿')
  await chooseLodging(page)
  await tap(page, '报名', '验证码错误或已过期')
  await field(page, '请输入验证码').fill('123456')
  await tap(page, '报名', '报名成功！')
  // The first body, `sent[0]`, carried the wrong code 000000. Attempts stopped by the form itself
  // sent nothing, which makes index 1 the accepted one.
  expect(sent[1]).toEqual({ type: 1, userName: '林晓', phone: '13811112222', validateCode: '123456', needStay: 1 })

  await page.getByRole('dialog').getByLabel('关闭').tap()
  await expect(page.getByText('已报名')).toBeVisible()
  // Exactly one call is expected, so the rejected attempt must not have told the host anything.
  expect(await hostCalls(page, 'saveQueryInfo')).toEqual([[{ mobile: '13811112222', realName: '林晓' }]])
})

test('a club needs a free name, and its form is still there after a reload', async ({ page }) => {
  await inApp(page)
  await page.goto(`${subject}2901`)
  await button(page, '俱乐部报名').tap()
  // The open form is part of the address, which is how it can return after a reload.
  await expect(page).toHaveURL(/#apply/)
  await page.reload()
  await field(page, '请输入负责人').fill('老周')
  await field(page, '请输入负责人电话').fill('13811112222')
  await field(page, '请输入验证码').fill('123456')
  await field(page, '请输入参加人数').fill('8')
  await page.getByLabel('邮寄地址:').fill('成都市')
  await chooseLodging(page)
  await field(page, '请输入名称').fill('追风车队')
  await tap(page, '报名', '俱乐部名称已存在，请重新输入')
  await page.reload()
  // Only the code is typed again. Getting as far as the complaint about the name shows that the
  // other values outlasted the reload.
  await field(page, '请输入验证码').fill('123456')
  await tap(page, '报名', '俱乐部名称已存在，请重新输入')
  // The check that runs when the field loses focus uses up this single failure, so the submit
  // after it gets through.
  await page.route(/checkName/, route => route.abort(), { times: 1 })
  await field(page, '请输入名称').fill('逐日车队')
  await field(page, '请输入名称').blur()
  await told(page, '网络连接失败，请稍后再试')
  await tap(page, '报名', '报名成功！')
})

test('without a window or a status the sign-up works, and going back early leaves no second step back', async ({
  page,
}) => {
  await inApp(page)
  // With this request aborted the page can't learn whether the reader has signed up already.
  await page.route('**/omni/user/sign/up?*', route => route.abort())
  await page.goto(`${subject}2961`, { waitUntil: 'networkidle' })
  await button(page, '我要报名').tap()
  await field(page, '请输入姓名').fill('林晓')
  await tap(page, '报名', '报名成功！')
  await page.goBack()
  // Leaves time for a delayed step back to fire. A second one would leave the subject, and 已报名
  // would not be found.
  await page.waitForTimeout(2300)
  await expect(page.getByText('已报名')).toBeVisible()
})

test('the block form outlasts the privacy page, signs up and shows the masked number next time', async ({ page }) => {
  await inApp(page)
  await page.goto(`${blocks}2971`)
  await field(page, '请输入你的姓名').fill('林晓')
  await field(page, '请留下手机号码').fill('13811112222')
  await page.getByText('《用户隐私保护协议》').tap()
  await page.waitForURL(/privacy/)
  await page.goBack()
  // Being asked for the code, and not for the name or number, shows that both came back with the
  // page.
  await tap(page, '立即报名', '请输入验证码')
  await field(page, '请输入验证码').fill('123456')
  await button(page, '立即报名').first().tap()
  await button(page, '报名成功').tap()
  // The tap on the success button hands over to the host, and must do so once.
  expect(await hostCalls(page, 'open')).toHaveLength(1)

  await page.goto(`${blocks}2971`)
  await expect(page.getByText('138****2222')).toBeVisible()
  await expect(page.getByText('1287')).toBeVisible()
})

test('a block form that was sent is empty again, also if the reader left before the answer', async ({ page }) => {
  await inApp(page)
  // Where the page knows that the reader has signed up, there is no form.
  await page.route('**/omni/user/sign/up?*', route => route.abort())
  await page.goto(`${blocks}2971`)
  await field(page, '请输入你的姓名').fill('林晓')
  await field(page, '请留下手机号码').fill('13811112222')
  await field(page, '请输入验证码').fill('123456')
  // The answer is held until `answer()` is called, which makes room for leaving the page while the
  // request is still open.
  const answer = await holdAnswers(page, /submitActivitySignUp/)
  const answered = page.waitForResponse(/submitActivitySignUp/)
  await button(page, '立即报名').first().tap()
  // Goes through the app's own router, since a full navigation would end the script that is
  // waiting for the answer. `void` keeps the router's promise from being returned to the test.
  await page.evaluate(() => void window.$vueApp?.config.globalProperties.$router.push('/'))
  await expect(page).toHaveURL('/zt/')
  answer()
  // `finished` waits for the whole body, so the answer has fully arrived before the reader returns
  // to the form.
  await (await answered).finished()
  await page.goBack()
  await expect(field(page, '请输入你的姓名')).toHaveValue('')
})

test('the ticker of participants stands at the top when the first block is of an unknown type', async ({ page }) => {
  await page.route(/activity_config_2971/, async route => {
    // Takes the server's own configuration and only puts one more block in front, so everything
    // else on the page is as usual.
    const config = await (await route.fetch()).json()
    await route.fulfill({ json: { ...config, signAfterData: [{ type: 'newer' }, ...config.signAfterData] } })
  })
  await page.goto(`${blocks}2971`)
  // Polled, because the strip may be missing at first and may move while the page is being laid
  // out.
  await expect.poll(async () => (await page.locator('.strip').boundingBox())?.y).toBe(0)
})

test('the floating sign-up button gives way to the keyboard, and to the end of the page', async ({ page }) => {
  await inApp(page)
  await page.goto(`${blocks}2972`)
  const floating = page.locator('.campaign-bar .button')
  await expect(floating).toBeVisible()
  // A lower viewport is what an open keyboard leaves of the page; the width stays the same.
  await page.setViewportSize({ width: 375, height: 500 })
  await expect(floating).toHaveCount(0)
  await page.setViewportSize({ width: 375, height: 812 })
  await expect(floating).toBeVisible()
  // Scrolling and measuring are repeated together, since the page may still grow after one scroll
  // and the end would then be elsewhere.
  await expect(async () => {
    await scrollToEnd(page)
    const [last, bar] = await Promise.all([button(page, '了解新车').boundingBox(), floating.boundingBox()])
    // The lower edge of the last button may touch the upper edge of the bar but not go beneath it.
    expect(last!.y + last!.height).toBeLessThanOrEqual(bar!.y)
  }).toPass()
})

test('the floating button leads to the form, which stays at the top while pictures above it load', async ({ page }) => {
  // Sets the height of the first campaign picture, which pushes down what follows it as a late
  // picture would.
  const grow = (height: string) =>
    page
      .locator('.campaign img')
      .first()
      .evaluate((picture, to) => (picture.style.height = to), height)
  await inApp(page)
  await page.goto(`${blocks}2972`)
  await page.locator('.campaign-bar .button').tap()
  // As in WebKit, which doesn't hold a place by itself.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' })
  await grow('900px')
  const form = page.locator('.sign-up-card')
  // Positions are relative to the viewport, so after 900px of picture the form is near 0 only if
  // the page has scrolled along.
  await expect.poll(async () => (await form.boundingBox())!.y).toBeLessThan(20)

  // The reader scrolls on, and is left alone.
  await page.evaluate(() => window.scrollTo(0, 0))
  await expect(form).not.toBeInViewport()
  await grow('1200px')
  // Gives a wrong jump time to happen; checked at once, the next expectation could pass too early.
  await page.waitForTimeout(200)
  await expect(form).not.toBeInViewport()
})

test('on a narrow phone the post button is back at the end of a page that ends with the sign-up', async ({ page }) => {
  await inApp(page)
  await page.setViewportSize({ width: 360, height: 640 })
  // The 2000 characters make the page higher than the 640px viewport, so that there is something
  // to scroll.
  await page.route('**/activity_config_7.json?vTime=*', route =>
    route.fulfill({
      json: {
        conf: {
          topictitle: '无',
          actDesc: { showDesc: '长'.repeat(2000) },
          applyform: { personEnter: { show: true } },
        },
      },
    }),
  )
  await page.goto(`${subject}7`)
  await expect(button(page, '发布动态')).toBeVisible()
  // A small scroll down is enough to hide the button, and reaching the end must bring it back.
  await page.mouse.wheel(0, 100)
  await expect(button(page, '发布动态')).toBeHidden()
  await scrollToEnd(page)
  await expect(button(page, '发布动态')).toBeVisible()
})

test('a sign-up from a live stream tells the host, also after a login on the page', async ({ page }) => {
  await surround(page, 'ios')
  await page.goto(`${blocks}2972&liveType=1`)
  // Nobody is logged in yet, so this tap leads to the host's login and not to the form.
  await button(page, '立即报名').last().tap()
  await answerHost(page, '登录')
  // The token in storage is the sign that the page has taken over the login; the edit of `user`
  // below needs that to be done.
  await page.waitForFunction(() => localStorage.getItem('token'))
  // Some logins come with the number as a number.
  await page.evaluate(() => (localStorage.user = localStorage.user.replace(/"mobile":"(\d+)"/, '"mobile":$1')))
  await button(page, '立即报名').last().tap()
  await field(page, '请输入你的姓名').fill('林晓')
  // With the form open, the first button of this name sends it, while the last one opened it.
  await button(page, '立即报名').first().tap()
  await expect(button(page, '已报名')).toBeVisible()
  expect(await hostCalls(page, 'liveSignResultCall')).toEqual([[{ result: true }]])
  // In a live stream the host is told the result, and the page offers no success button of its
  // own.
  await expect(button(page, '报名成功')).toHaveCount(0)
})

test("a form that stays open over a reload still follows the account's own number", async ({ page }) => {
  await inApp(page)
  await page.goto(`${blocks}2972`)
  await button(page, '立即报名').last().tap()
  await button(page, '换绑手机号').tap()
  await answerHost(page, '保存修改')
  await expect(page.getByText('138****0002')).toBeVisible()
  // Changes the account's number behind the page's back. After the reload the form must show
  // 138****2222 and not the 138****0002 it showed before.
  await page.evaluate(() => (localStorage.user = localStorage.user.replace(/"mobile":"\d+"/, '"mobile":"13811112222"')))
  await page.reload()
  await expect(page.getByText('138****2222')).toBeVisible()
})

test('a factory campaign takes a lead in a browser and empties its form; an ended one is not found', async ({
  page,
}) => {
  const sent = sentTo(page, 'submitActivitySignUp')
  // An init script runs before the page's own scripts, so the location is already allowed when the
  // page first asks.
  await page.addInitScript(() => sessionStorage.setItem('stand-in-location', 'allowed'))
  await page.goto(`${factory}2981`)
  await tap(page, '预约试驾', '请选择车型')
  await button(page, '选择车型').tap()
  await page.getByRole('radio').nth(1).tap()
  await field(page, '请输入姓名').fill('林晓')
  await field(page, '请输入手机号码').fill('13811112222')
  await field(page, '请输入验证码').fill('123456')
  await page.getByRole('checkbox').uncheck()
  await tap(page, '预约试驾', '请勾选《用户隐私保护协议》')
  await page.getByRole('checkbox').check()
  await tap(page, '预约试驾', '提交成功')
  // Arrays must match in length too, so the two refused attempts have sent nothing. `userId` is
  // empty because nobody is logged in.
  expect(sent).toMatchObject([{ activityId: '2981', phone: '13811112222', city: '上海市', goodsId: 1011, userId: '' }])
  await expect(field(page, '请输入验证码')).toHaveValue('')

  await page.goto(`${factory}2983`)
  await expect(page.getByText('活动可能已失效')).toBeVisible()
})

test('a known number needs no code, and a campaign with prizes leads to the draw, also a second time', async ({
  page,
}) => {
  await inApp(page)
  await page.addInitScript(() => {
    sessionStorage.setItem('stand-in-location', 'allowed')
    localStorage.setItem('stand-in-identity', JSON.stringify({ mobile: '13800000001', realName: '林晓' }))
  })
  // Both visits share one page and its storage, so the second meets whatever the first has left
  // behind.
  for (let visit = 0; visit < 2; visit++) {
    await page.goto(`${factory}2982`)
    await expect(button(page, '城市')).toContainText('上海市')
    await expect(button(page, '修改')).toBeVisible()
    await button(page, '报名抽好礼').tap()
    // The draw knows the number, but whoever is sent the address doesn't.
    for (const open of [() => {}, () => page.reload()]) {
      await open()
      await expect(page).toHaveURL('/zt/2021/5/7/online-sweepstakes?activityId=2982')
      await expect(button(page, '开始抽奖')).toHaveText('(剩余3次)')
    }
  }
})

// Each row gives the address, the model button, what that button says on a fresh form, the submit
// button and its toast. The price form starts with a model chosen, the factory form with a request
// to choose one.
for (const [address, model, anew, submit, success] of [
  [price, '选择款型', '标准版', '立即抢购', '提交成功！'],
  [`${factory}2981`, '选择车型', '请选择车型', '预约试驾', '提交成功'],
])
  test(`a look at the agreement leaves the form of ${address} as it was, until it is sent`, async ({ page }) => {
    await inApp(page)
    await page.addInitScript(() => sessionStorage.setItem('stand-in-location', 'allowed'))
    // `innerText` leaves out what inputs hold, so the value and the ticked state of each input are
    // added to it.
    const values = () =>
      page
        .locator('.sign-up-card')
        .evaluate((form: HTMLElement) => [
          form.innerText,
          ...Array.from(form.querySelectorAll('input'), row => row.value + row.checked),
        ])
    await page.goto(address, { waitUntil: 'networkidle' })
    await expect(button(page, model)).toContainText(anew)
    await button(page, model).tap()
    await page.getByRole('radio').nth(1).tap()
    // The factory form has a city to change; on the price form 修改 is tapped before another number
    // is typed.
    if (address.startsWith(factory)) {
      await button(page, '城市').tap()
      await expect(page.locator('.area-picker')).toContainText('北京市')
      await button(page, '确定').tap()
      await expect(button(page, '城市')).toContainText('北京市')
    } else {
      await button(page, '修改').tap()
    }
    await field(page, '请输入姓名').fill('林晓')
    await field(page, '请输入手机号码').fill('13811112222')
    await page.getByRole('checkbox').uncheck()
    // What an iPhone sets the field to when it shows the page again as it was left.
    await expect(field(page, '请输入姓名')).toHaveJSProperty('defaultValue', '林晓')
    const left = await values()
    await page.getByText('《用户隐私保护协议》').tap()
    await page.waitForURL(/privacy/)
    await page.goBack({ waitUntil: 'networkidle' })
    // Polled, since the form may be filled in again only some time after the page is back.
    await expect.poll(values).toEqual(left)

    await page.getByRole('checkbox').check()
    await field(page, '请输入验证码').fill('123456')
    await tap(page, submit, success)
    // A reload after sending must start afresh: the model button says what it said at first, and
    // the box is ticked although it was unticked before.
    await page.reload()
    await expect(button(page, model)).toContainText(anew)
    await expect(page.getByRole('checkbox')).toBeChecked()
  })

test('a chosen model that is offered no longer is neither shown nor sent', async ({ page }) => {
  async function chooseWithdrawn(address: string, row: string) {
    await page.goto(address)
    await button(page, row).tap()
    await page.getByRole('radio').nth(1).tap()
    // Cuts out index 1, the very model chosen by `nth(1)` above. The two kinds of campaign keep
    // their `carList` in different places of the configuration.
    const withdraw = async (route: Route) => {
      const config = await (await route.fetch()).json()
      const { carList } = config.signUpConfigInfo ?? config.shopQueryPrice
      carList.splice(1, 1)
      await route.fulfill({ json: config })
    }
    // Set up only now, so that the model could still be chosen on the first load and is gone on
    // the reload.
    await page.route(/activity_config/, withdraw, { times: 1 })
    await page.reload()
  }
  await chooseWithdrawn(price, '选择款型')
  // The price form falls back to its first model, while the factory form below asks for a choice
  // again.
  await expect(button(page, '选择款型')).toContainText('标准版')
  await chooseWithdrawn(`${factory}2981`, '选择车型')
  await tap(page, '预约试驾', '请选择车型')
})

test('the next reader of a browser finds no name of the last one in the reserve price form', async ({ page }) => {
  await logIn(page)
  await page.goto(price)
  await field(page, '请输入姓名').fill('林晓')
  // Marking the token as ended is not enough to empty the form: the name is still there on return
  // and goes only when another rider logs in.
  await page.evaluate(() => localStorage.setItem('endedToken', localStorage.token))
  await page.goto('/zt/')
  await page.goto(price)
  await expect(field(page, '请输入姓名')).toHaveValue('林晓')

  await page.evaluate(() => location.assign('/login'))
  await submitRider(page, 'weilan')
  await expect(page).toHaveURL(price)
  await expect(button(page, '选择款型')).toContainText('标准版')
  await expect(field(page, '请输入姓名')).toHaveValue('')
})

test('the reserve price is asked for once, for Beijing without a location, and not without shops', async ({ page }) => {
  await inApp(page)
  // The script runs again on each navigation. `??=` plants the broken JSON only where nothing is
  // stored, and so leaves alone what the page has saved itself.
  await page.addInitScript(() => {
    sessionStorage.setItem('stand-in-location', 'refused')
    sessionStorage.seoPrice ??= '{broken'
  })
  const sent = sentTo(page, 'special/query/price')
  // Without an activity id there are no shops to ask, so the submit must fail without sending a
  // request.
  await page.goto('/zt/2018/12/defining-templates-price')
  await field(page, '请输入姓名').fill('林晓')
  await tap(page, '立即抢购', '提交失败！')

  // Only one request for the configuration fails, so a later one can still bring the title and the
  // models expected below.
  await page.route(/activity_config_2991/, route => route.abort(), { times: 1 })
  await page.goto(price, { waitUntil: 'networkidle' })
  await tap(page, '立即抢购', '网络连接失败，请稍后再试')
  await expect(page).toHaveTitle('底价抢购周')
  await expect(button(page, '选择款型')).toContainText('巡山240')
  // Both clicks happen in one call, before the page can redraw a disabled button between them.
  await button(page, '立即抢购').evaluate((submit: HTMLElement) => [submit.click(), submit.click()])
  await told(page, '提交成功！')
  // One body in all: neither the two failed tries nor the second click may add another. The city
  // is Beijing because the location was refused.
  expect(sent).toMatchObject([
    { source: '3', realName: '林晓', mobile: '13800000001', shopIds: '8001,8002', cityName: '北京市' },
  ])
  expect(JSON.stringify(await hostCalls(page, 'share'))).toContain('defining-templates-price?activityId=2991')
})

test("a brand's campaign opens its template, unless its type has none", async ({ page }) => {
  await page.goto('/zt/2023/12/brand-activity-list?brandId=1')
  await page.getByText('车主答谢会').tap()
  // This row is still there to be tapped only if the tap before it, on an activity without a
  // template, has led nowhere.
  await page.getByText('焕新购车节').tap()
  await expect(page).toHaveURL(`${factory}2981`)
})
