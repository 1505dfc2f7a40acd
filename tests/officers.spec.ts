/*
 * Takes the officers' pages through applying, patrolling, handing in tasks and judging, and checks
 * both what is shown and what is sent. Each test starts logged in inside the Android host; those
 * about a browser change the surroundings again before they load a page. Watchers and made-up
 * answers are set before the step that causes the call, and a route added later is asked before an
 * older one. Held and lost answers create the moments in which drafts, tabs and dialogs could be
 * overwritten.
 */
import type { Page } from '@playwright/test'
import { comeBack, submitRider } from './steps'
import { holdAnswers, watchEvents, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

/**
 * Matches a part of the name and takes the first hit, so '提交' could also find '提交示例'. Where that
 * matters, the tests ask for the exact name themselves.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name }).first()
const tap = (page: Page, name: string) => button(page, name).tap()
/**
 * Exact, because '愿意' is also a part of '不愿意'.
 */
const tick = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).tap()
const shows = (page: Page, text: string | RegExp) => expect(page.getByText(text).first()).toBeVisible()
const answer = (page: Page, call: string, json: object) => page.route(`**/${call}*`, route => route.fulfill({ json }))
/**
 * Gives back an open expectation: until a matcher such as toHaveLength follows, nothing is
 * checked.
 */
const told = (page: Page, operation: string) => expect.poll(() => hostCalls(page, operation))

async function upload(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await tap(page, '添加图片')
  await (await chooser).setFiles('build/loading.png')
  await expect(button(page, '删除图片1')).toBeVisible()
}

/** Loses the answers to some calls until the page is at rest: the scroll with which it opens asks for lost rows again. */
async function openWithout(page: Page, address: string, calls: RegExp) {
  await page.route(calls, route => route.abort())
  await page.goto(address, { waitUntil: 'networkidle' })
  // From here on the calls are answered, so whatever appears next was asked for by the test's own
  // tap.
  await page.unroute(calls)
}

test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
})

test.describe('applications', () => {
  async function fill(page: Page) {
    await page.getByLabel('真实姓名').fill('张山')
    await page.getByLabel('微信账号').fill('zhangshan')
    await page.locator('textarea').fill('喜欢骑行')
  }
  // What `fill` types, together with the number and id of the account. Where there is no login,
  // the test has to type the number itself.
  const common = { uid: 1001, realName: '张山', mobile: '13800000001', wechatNum: 'zhangshan', applyReason: '喜欢骑行' }

  test('a city officer applies once, with a municipality as the city', async ({ page }) => {
    const sent = watchRequests(page, 'applyCityOfficer')
    await page.goto('/city-authentication')
    await fill(page)
    await page.getByLabel('个人职业').fill('教师')
    await tap(page, '提交申请')
    await shows(page, '尚未填写全部数据')
    await page.getByLabel('常驻城市').tap()
    // Takes the picker as it opens, at 北京市. A municipality stands for both province and city, and
    // the district depends on the picker's data, so any text will do.
    await tap(page, '确定')
    // The sheet has to be gone before the next tap, as it could still cover the submit button.
    await expect(page.getByText('选择你常驻的城市')).toBeHidden()
    await tap(page, '提交申请')
    await shows(page, '申请成功，申请结果请等待')
    await tap(page, '提交申请')
    await shows(page, '正在发送数据')
    // One entry for three submits: the first lacked the city, and the last came after the success.
    expect(sent.map(({ body }) => body)).toEqual([
      { ...common, profession: '教师', province: '北京市', city: '北京市', district: expect.any(String) },
    ])
    await told(page, 'close').toHaveLength(1)

    await page.goto('/city-authentication')
    await shows(page, '申请结果请等待，以站内信通知为准')
    await expect(button(page, '提交申请')).toBeHidden()
  })

  test('a growth officer names apps in the list order and must answer the publicity question', async ({ page }) => {
    const sent = watchRequests(page, 'applyGrowthOfficer')
    await page.goto('/grow-authentication')
    await fill(page)
    // Ticked from last to first, yet the call has to name them in the order of the list:
    // '抖音,快手,论坛'. The typed name stands in for '其他'.
    for (const name of ['其他', '快手', '抖音']) await page.getByRole('checkbox', { name }).tap()
    await page.getByLabel('其他手机软件').fill('论坛')
    await tap(page, '提交申请')
    await shows(page, '请选择是否愿意为Velorn进行线上宣传')
    await tick(page, '不愿意')
    await tap(page, '提交申请')
    await told(page, 'navigationGrowOfficer').toHaveLength(1)
    expect(sent[0].body).toEqual({
      ...common,
      userName: 'rider',
      commonSoftware: '抖音,快手,论坛',
      onlinePublicity: '0',
    })
  })

  test('in a browser, visitors apply without a login, though not with one that has ended, or as an appreciator', async ({
    page,
  }) => {
    await surround(page, 'browser')
    // Empties the storage at each load, so none of the addresses below finds a login.
    await page.addInitScript(() => localStorage.clear())
    const sent = watchRequests(page, 'web/apply')
    async function apply(address: string) {
      await page.goto(address)
      await fill(page)
      await page.getByLabel('手机号码').fill(common.mobile)
      // The growth officer's form is the one with the publicity question, and it can't be sent
      // unanswered.
      if (address.includes('grow')) await tick(page, '愿意')
      await tap(page, '提交申请')
    }
    for (const address of ['/commentor/authentication', '/grow-authentication', '/patrol-authentication']) {
      await apply(address)
      await shows(page, '申请成功')
    }
    // toEqual treats an undefined value like a missing field, so this demands that a visitor's
    // application carries no uid.
    const values = { ...common, uid: undefined }
    expect(sent.map(({ body }) => body)).toEqual([
      values,
      { ...values, commonSoftware: '', onlinePublicity: '1' },
      values,
    ])

    await apply('/appreciate/authentication')
    await expect(page).toHaveURL('/login')
    // A token that equals endedToken stands for a login that has ended. Such a visitor is led to
    // the login, although one without any token may apply for the same patrol.
    await page.addInitScript(() => Object.assign(localStorage, { token: 'ended', endedToken: 'ended' }))
    await apply('/patrol-authentication')
    await expect(page).toHaveURL('/login')
    // The count is still that of the three visitors, so neither way to the login sent anything.
    expect(sent).toHaveLength(3)
  })

  for (const [address, call] of [
    ['/appreciate/authentication', 'applyAppreciator'],
    ['/grow-authentication', 'applyGrowthOfficer'],
  ])
    test(`what a browser's visitor has filled in on ${address} stands after the login, and is sent`, async ({
      page,
    }) => {
      const isGrowth = address.includes('grow')
      await surround(page, 'browser')
      // The login looks present but has ended, so it is the submit that leads to the login page
      // and not the opening of the form.
      await page.addInitScript(() => Object.assign(localStorage, { user: '{}', token: 'ended', endedToken: 'ended' }))
      const sent = watchRequests(page, call)
      await page.goto(address)
      await fill(page)
      await page.getByLabel('手机号码').fill(common.mobile)
      if (isGrowth) {
        for (const name of ['其他', '快手']) await page.getByRole('checkbox', { name }).tap()
        await page.getByLabel('其他手机软件').fill('论坛')
        await tick(page, '愿意')
      }
      await tap(page, '提交申请')
      await submitRider(page)
      await expect(page).toHaveURL(address)
      // Nothing is filled in again after the login; the call below must therefore consist of what
      // was typed before it.
      await tap(page, '提交申请')
      await shows(page, '申请成功')
      // For the appreciator this is false, and spreading false adds no fields to the expected
      // body.
      const answers = isGrowth && { commonSoftware: '快手,论坛', onlinePublicity: '1' }
      expect(sent.map(({ body }) => body)).toEqual([{ ...common, userName: 'rider', ...answers }])
    })

  test('a lost status is asked for again, and a deleted number comes back from the binding screen alone', async ({
    page,
  }) => {
    // The opening and the first '重新加载' fail; the second one gets through.
    await page.route('**/fetchCityOfficerStatus', route => route.abort(), { times: 2 })
    await page.goto('/city-authentication')
    await shows(page, '网络连接失败')
    // Waits for the first retry to fail before the next tap. Otherwise both taps could fall into
    // one request, and the form would never come.
    await Promise.all([page.waitForEvent('requestfailed'), tap(page, '重新加载')])
    await tap(page, '重新加载')
    await expect(button(page, '提交申请')).toBeVisible()
    await page.getByLabel('手机号码').fill('')
    await comeBack(page)
    await tap(page, '绑定账户手机号')
    await answerHost(page, '保存修改')
    await expect(page.getByLabel('手机号码')).toHaveValue('13800000001')
  })

  test('a lost status that comes at a return leaves nothing to load again', async ({ page }) => {
    await page.route('**/fetchCityOfficerStatus', route => route.abort(), { times: 1 })
    await page.goto('/city-authentication')
    await shows(page, '网络连接失败')
    // The return alone has to ask for the status again and also clear away the notice of the
    // failure.
    await comeBack(page)
    await expect(button(page, '提交申请')).toBeVisible()
    await expect(button(page, '重新加载')).toBeHidden()
  })

  test('a refused status is told once', async ({ page }) => {
    await answer(page, 'fetchCityOfficerStatus', { code: 5, msg: '暂不开放申请' })
    await page.goto('/city-authentication')
    await shows(page, '暂不开放申请')
    await tap(page, '确认')
    // Working in the form gives a second dialog the chance to appear, which the count of 0 then
    // rules out.
    await fill(page)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })

  test('a late profile keeps what was typed, and the draft reaches the form that shares it', async ({ page }) => {
    await answer(page, 'fetchPersonalInfo', { code: 0, data: { uid: 1001, mobile: '13800000001', wechat: 'old' } })
    // Registered after the made-up profile, so it catches the request first and holds it while the
    // form is being filled in.
    const release = await holdAnswers(page, '**/fetchPersonalInfo*')
    await page.goto('/patrol-authentication')
    await fill(page)
    release()
    // The stored user shows that the late profile has arrived; only then does the check of the
    // typed account name mean anything.
    await expect.poll(() => page.evaluate(() => localStorage.user)).toContain('old')
    await expect(page.getByLabel('微信账号')).toHaveValue('zhangshan')

    await page.goto('/city-authentication')
    // The reason for applying is shared between the two forms, while the name stays with the form
    // in which it was typed.
    await expect(page.locator('textarea')).toHaveValue('喜欢骑行')
    await expect(page.getByLabel('真实姓名')).toHaveValue('')
  })
})

test.describe('patrols', () => {
  const centre = '/inspector/mission-center'
  // Marks the rules of both kinds of patrol as read: the test of the rules leaves '[0]' after the
  // ordinary one, so 1 is the exclusive one. It is written again at each load.
  const skipRules = (page: Page) => page.addInitScript(() => (localStorage.inspectReadList = '[0,1]'))
  // The button appears once for each kind of patrol, and the second belongs to the exclusive one.
  const startExclusive = (page: Page) => page.getByRole('button', { name: '去巡查' }).nth(1).tap()

  async function describeReport(page: Page) {
    await tick(page, '卖家无车或车子已经卖掉了')
    await page.locator('textarea').fill('车已经卖了')
    await upload(page)
  }

  test('the rules must be read to their end for ten seconds before the first patrol', async ({ page }) => {
    await page.clock.install()
    await page.goto(centre)
    await shows(page, '47/50')
    await tap(page, '去巡查')
    await shows(page, /开始巡查\(\d+\)/)
    await expect(page.locator('main')).toHaveCount(1)
    expect((await hostCalls(page, 'setHeadState')).at(-1)).toEqual([false])
    // Eleven seconds are enough for the countdown of ten, but the button must stay disabled
    // because the end of the text has not been seen.
    await page.clock.runFor(11_000)
    await expect(page.getByRole('button', { name: '我已知晓，开始巡查', exact: true })).toBeDisabled()
    // The browser stops at the end of the page, so any number beyond its height will do.
    await page.getByText('奖励如有延迟').evaluate(() => scrollTo(0, 99_999))
    await tap(page, '开始巡查')
    await told(page, 'navigate').toMatchObject([[{ jumpUrl: '/inspector/inspectorDetail?onlyRefreshData=1' }]])
    expect(await page.evaluate(() => localStorage.inspectReadList)).toBe('[0]')
  })

  test("the centre counts what was done on the host's screen, and another tab starts at its first row", async ({
    page,
  }) => {
    await skipRules(page)
    await page.goto(centre)
    await shows(page, '47/50')
    await tap(page, '去巡查')
    await told(page, 'navigate').toHaveLength(1)
    // The patrol itself takes place on the host's screen. The return makes the centre ask for its
    // numbers again, and 47 becomes 48.
    await comeBack(page)
    await shows(page, '48/50')

    const rows = page.locator('.record-section li')
    await expect(rows).toHaveCount(10)
    // Rows come ten at a time: reaching row 10 loads up to 20. The second scroll puts the reader
    // far down the list before the tab changes.
    await rows.last().scrollIntoViewIfNeeded()
    await expect(rows).toHaveCount(20)
    await rows.last().scrollIntoViewIfNeeded()
    await page.getByRole('tab', { name: '专属巡查任务' }).tap()
    await expect(rows.first()).toBeInViewport()
    // The page must show the first row without jumping to its very top, so it has to remain
    // scrolled.
    expect(await page.evaluate(() => scrollY)).toBeGreaterThan(0)
  })

  test('a listing is reported once with evidence and then stands in the records', async ({ page }) => {
    const sent = watchRequests(page, 'action-20061')
    await skipRules(page)
    await page.goto(centre)
    await shows(page, '47/50')
    await startExclusive(page)
    // Allows two or three days, because the countdown moves while the test runs.
    await shows(page, /截止提交倒计时：0[23]天/)
    await tap(page, '提交巡查结果')
    await expect(page.locator('.toast')).toHaveText('请选择巡查结果')
    await describeReport(page)
    // Both clicks happen in one script, before the page can redraw and disable the button, so a
    // lock that relies on drawing would let two reports through.
    await button(page, '提交巡查结果').evaluate((submit: HTMLElement) => [submit.click(), submit.click()])
    await expect(page).toHaveURL(centre)
    expect(sent).toMatchObject([
      {
        body: {
          relatedid: 5001,
          checkId: 801,
          reportDetailDTO: expect.stringMatching(/"reportType":2,.*"notCompliant":105/),
        },
      },
    ])

    await page.getByRole('tab', { name: '专属巡查任务' }).tap()
    await tap(page, '待核验')
    await expect(page.getByRole('dialog')).toContainText(/发现问题.*虚假车源举报.*车已经卖了.*待核验/)
  })

  test('a server error is no timeout, and a new task starts with an empty form and its own deadline', async ({
    page,
  }) => {
    await page.goto('/inspector/inspect-car-source')
    await describeReport(page)
    // An error while checking the task must be told as such. The time is over only when the server
    // answers with a countdown of 0, as it does next.
    await answer(page, 'car/data/info', { code: 500, msg: '服务繁忙' })
    await tap(page, '提交巡查结果')
    await shows(page, '服务繁忙')
    await expect(page.getByRole('dialog')).toBeHidden()

    await answer(page, 'car/data/info', { code: 0, data: { waitCheck: true, countDown: 0 } })
    await tap(page, '提交巡查结果')
    await shows(page, '巡查超时')
    await answer(page, 'task/pull', { code: 0, data: { secondHandCarId: 5002, checkId: 802, title: '另一台车' } })
    // 5,400,000 ms are 90 minutes, shown as '00天01时'. It replaces the 0 of the old task, so the
    // new deadline can't be a leftover.
    await answer(page, 'car/data/info', { code: 0, data: { waitCheck: true, countDown: 5_400_000 } })
    await tap(page, '继续领取')
    await shows(page, '另一台车')
    await shows(page, '00天01时')
    await expect(page.locator('textarea')).toHaveValue('')
    await expect(button(page, '删除图片1')).toBeHidden()

    await tap(page, '任务指引')
    await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(500)
    await expect(page.getByText('专属巡查任务指引')).toBeInViewport()
  })

  test('a look at the guide leaves the result as it was, but for another task it is gone', async ({ page }) => {
    const sent = watchRequests(page, 'action-20061')
    await skipRules(page)
    await page.goto(centre)
    await startExclusive(page)
    await shows(page, /截止提交倒计时：0[23]天/)
    await describeReport(page)
    await tap(page, '任务指引')
    await shows(page, '专属巡查任务指引')
    // Changes the deadline while the guide is open. The new countdown proves that the page asked
    // again on the return, and the result must survive that.
    await answer(page, 'car/data/info', { code: 0, data: { waitCheck: true, countDown: 5_400_000 } })
    await page.goBack()
    await shows(page, '00天01时')
    await expect(page.getByRole('radio', { name: '卖家无车或车子已经卖掉了' })).toBeChecked()
    await expect(page.locator('textarea')).toHaveValue('车已经卖了')

    await answer(page, 'task/pull', { code: 0, data: { secondHandCarId: 5002, checkId: 802, title: '另一台车' } })
    await page.reload()
    await shows(page, '另一台车')
    await expect(page.getByRole('radio', { checked: true })).toHaveCount(0)
    await expect(page.locator('textarea')).toHaveValue('')
    // Removes the made-up task, so that the pull gives the first one again. Its result is
    // submitted without being typed anew, so it must have been kept apart from that of task 802.
    await page.unroute('**/task/pull*')
    await page.reload()
    await tap(page, '提交巡查结果')
    await shows(page, '举报成功')
    expect(sent).toMatchObject([{ body: { checkId: 801, reportDetailDTO: expect.stringContaining('/feedback/') } }])
  })

  test('a task under way is not lost to a server error, and a withdrawn listing can be exchanged', async ({ page }) => {
    await skipRules(page)
    await answer(page, 'car/data/info', {
      code: 0,
      data: { isFormalCheck: true, waitCheck: true, countDown: 600_000, secondHandCarId: 5003 },
    })
    await page.goto(centre)
    await shows(page, '巡查进行中')
    // Placed over the answer of the task under way for a single request; the next tap finds that
    // answer again.
    await page.route('**/car/data/info*', route => route.fulfill({ json: { code: 500 } }), { times: 1 })
    await startExclusive(page)
    await shows(page, '获取数据失败')
    await expect(page.getByRole('dialog')).toBeHidden()

    await startExclusive(page)
    await shows(page, '该巡查机器人已下架')
    // The name has to be exact, since '领取' is also a part of longer names such as '继续领取'.
    await page.getByRole('button', { name: '领取', exact: true }).tap()
    await shows(page, '点击进入巡查')
  })

  test('late details never replace those of the record tapped last, and close with the page', async ({ page }) => {
    const release = await holdAnswers(page, '**/car/detail*')
    await page.goto(centre)
    // Visiting the explanation and going back leaves it as the forward entry, which lets the test
    // leave the page later while a dialog is open.
    await tap(page, '普通巡查任务说明')
    await shows(page, '身份说明')
    await page.goBack()
    await page.locator('.record-row', { hasText: '核验通过' }).first().tap()
    await tap(page, '未发现问题')
    // The details of the first record are still held while the second one is tapped. Waiting for
    // their response makes sure they had the chance to replace the dialog.
    const late = page.waitForResponse('**/car/detail*')
    release()
    await late
    await expect(page.getByRole('dialog')).toContainText(/未发现问题$/)
    await page.goForward()
    await shows(page, '身份说明')
    await page.goBack()
    await shows(page, '巡查记录')
    await expect(page.getByRole('dialog')).toBeHidden()
  })

  test('a sideways swipe turns the records to the other tab, and scrolling does not', async ({ page }) => {
    await page.goto(centre)
    const records = page.locator('.record-section')
    // The finger starts at 300, 500. Ending at 200, 100 is 100 to the side but 400 upwards, so it
    // scrolls. Ending at 100, 480 goes 200 to the left and opens the second tab; doing it again
    // changes nothing, as there is no third. Ending at 370 goes 70 to the right and leads back.
    for (const [clientX, clientY, tab] of [
      [200, 100, '普通巡查任务'],
      [100, 480, '专属巡查任务'],
      [100, 480, '专属巡查任务'],
      [370, 500, '普通巡查任务'],
    ] as const) {
      await records.dispatchEvent('touchstart', { changedTouches: [{ identifier: 0, clientX: 300, clientY: 500 }] })
      await records.dispatchEvent('touchend', { changedTouches: [{ identifier: 0, clientX, clientY }] })
      await expect(page.getByRole('tab', { selected: true })).toHaveText(tab)
    }
  })

  test('rules that fit the screen count as read when the ten seconds are over', async ({ page }) => {
    // On a screen 4000 pixels high there is nothing to scroll, so no scroll event can tell that
    // the end was reached.
    await page.setViewportSize({ width: 375, height: 4000 })
    await page.clock.install()
    await page.goto('/inspector/task-description')
    await shows(page, /开始巡查\(\d+\)/)
    // fastForward fires a due timer at most once. The countdown must therefore go by the time that
    // has passed; counting its own ticks would leave it near ten.
    await page.clock.fastForward(11_000)
    await expect(button(page, '开始巡查')).toBeEnabled()
  })

  test('a tap on the lost records also asks for the lost limits', async ({ page }) => {
    await openWithout(page, centre, /car\/(list|data\/info)/)
    await page.getByText('网络连接失败').dispatchEvent('click')
    await shows(page, '47/50')
    await expect(page.locator('.record-section li')).toHaveCount(10)
  })

  test('the centre tells a busy server from nothing to patrol, and offers six months from the 31st', async ({
    page,
  }) => {
    const asked = watchRequests(page, 'car/list')
    // Month 6 is July. Going back from the 31st is delicate, as 31 June would roll over into July
    // and 31 February into March; February to July have to appear once each.
    await page.clock.install({ time: new Date(2025, 6, 31, 12) })
    await skipRules(page)
    await answer(page, 'car/pull', { code: 8006 })
    const busy = { status: 503, json: { msg: '系统繁忙' } }
    // Added after the answer with 8006, so it is used first and once: the first tap meets a busy
    // server and the second finds nothing to patrol.
    await page.route('**/car/pull*', route => route.fulfill(busy), { times: 1 })
    await page.goto(centre)
    await tap(page, '去巡查')
    await shows(page, '系统繁忙')
    await tap(page, '去巡查')
    await shows(page, '暂无可巡查机器人，请稍后再来')
    await tap(page, '知道了')

    await tap(page, '2025年07月')
    await expect(page.locator('.van-picker-column').nth(1)).toHaveText('02月03月04月05月06月07月')
    await page.locator('.van-picker-column').getByText('06月').tap()
    await tap(page, '确定')
    // A new month starts again at page 1, and query values are compared as text.
    await expect.poll(() => asked.at(-1)?.query).toMatchObject({ checkDate: '2025-06', page: '1' })
  })
})

test('records that a lost connection kept back are no empty list', async ({ page }) => {
  await openWithout(page, '/city-entrance', /fetchCityTaskRecords/)
  // Tapping the notice has to load the records, so the notice of a lost connection is also the way
  // to try again.
  await page.locator('.record-section .empty-state', { hasText: '网络连接失败' }).dispatchEvent('click')
  await shows(page, '观景台')
})

test('a return to the city centre leaves the records as long as they were', async ({ page }) => {
  await page.goto('/city-entrance')
  const rows = page.locator('.record-section li')
  await expect(rows).toHaveCount(20)
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(40)
  // Page 2 is held during the renewal. The rows are counted while it is missing and again after it
  // arrives, so the list may shrink at neither moment.
  const release = await holdAnswers(page, '**/fetchCityTaskRecords*page=2*')
  const renewal = page.waitForRequest('**/fetchCityTaskRecords*page=2*')
  await comeBack(page)
  await renewal
  await expect(rows).toHaveCount(40)
  const renewed = page.waitForResponse('**/fetchCityTaskRecords*page=2*')
  release()
  await renewed
  await expect(rows).toHaveCount(40)
})

test('a figure of the month that the server lacks is left out', async ({ page }) => {
  await answer(page, 'fetchCommentOfficerInfo', { code: 0, data: { todayReplyCnt: 2, monthReplyCnt: 0 } })
  await page.goto('/commentor/info-center')
  // A 0 from the server is shown as a figure, as in '2本月0', while a figure it doesn't send leaves
  // '本月' without a number.
  await expect(page.locator('.count-row li')).toHaveText([/2本月0$/, /0本月$/, /0查看明细$/])
})

test('the city centre drops the answer of an older tab and leads to the choice of an activity', async ({ page }) => {
  const events = await watchEvents(page)
  const release = await holdAnswers(page, '**/fetchCityTaskRecords*taskType=1*')
  await page.goto('/city-entrance')
  // A tap misses a tab that moves down under it, as the tasks and the advert above the tabs arrive.
  await expect(button(page, '上传活动图')).toBeVisible()
  await expect(page.getByAltText('广告')).toBeVisible()
  // The request of this tab is held, and the next tap goes back to the first tab before it is
  // answered.
  await page.getByRole('tab', { name: '骑行线路' }).tap()
  await page.getByRole('tab', { name: '打卡点' }).tap()
  await shows(page, '观景台')
  const late = page.waitForResponse('**/fetchCityTaskRecords*taskType=1*')
  release()
  // Once the late response is in, its rows must still not appear under the other tab.
  await late
  await expect(page.getByText('一日骑行线路')).toHaveCount(0)
  await expect(button(page, '发布打卡点')).toBeHidden()

  await tap(page, '上传活动图')
  await tap(page, '周末环太湖骑行')
  await expect(page).toHaveURL(/riding-part-publish\?id=71&cover=/)
  await expect.poll(() => events('A_FB0801004317')).toHaveLength(1)
})

test('a new shop needs a position and a valid number', async ({ page }) => {
  const sent = watchRequests(page, 'submitShopExploreTask')
  await answer(page, 'fetchNearbyShops', { code: 0, data: { shopName: '' } })
  await page.goto('/new-merchant-submission')
  await shows(page, '附近已登记商家(0)')
  await page.getByLabel('商家名称').fill('老周车行')
  // Has eleven digits like the valid number below, so a check of the length alone would let it
  // pass.
  await page.getByLabel('商家联系方式').fill('12800000000')
  await upload(page)
  await tap(page, '获取定位')
  await expect(page.getByLabel('商家位置')).not.toHaveValue('')
  await tap(page, '提交')
  await shows(page, '手机号码输入错误，请重新输入')
  await page.getByLabel('商家联系方式').fill('13900000000')
  await tap(page, '提交')
  await shows(page, '提交成功')
  await tap(page, '提交')
  await shows(page, '正在发送数据')
  expect(sent).toMatchObject([{ body: { shopName: '老周车行', taskId: 0, errorType: 4, shopLon: expect.any(Number) } }])
  // toMatchObject ignores fields that it isn't given, so the missing remark needs a check of its
  // own.
  expect(sent[0].body).not.toHaveProperty('remark')
})

test('a browser, which has no host to allow the position, can close the prompt for it', async ({ page }) => {
  await surround(page, 'browser')
  await page.addInitScript(() => sessionStorage.setItem('stand-in-location', 'refused'))
  await page.goto('/new-merchant-submission')
  await tap(page, '获取定位')
  await shows(page, '开启定位功能')
  // Taps near the corner of the screen, outside the dialog, which closes it here.
  await page.touchscreen.tap(20, 20)
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('a growth task is handed in once and shows as in review', async ({ page }) => {
  const sent = watchRequests(page, 'submitGrowthTask')
  await page.goto('/grow-officer-center')
  await tap(page, '提交任务')
  await page.getByLabel('发布平台').tap()
  await tick(page, '小红书')
  await page.getByLabel('任务类型').tap()
  await tick(page, '视频')
  await page.getByRole('button', { name: '提交', exact: true }).tap()
  await shows(page, '请上传任务截图')
  await upload(page)
  await tap(page, '提交示例')
  await shows(page, '任务数量如何计算')
  // The example is a page of its own; coming back from it must leave the platform, the type and
  // the picture in the form, as the submit below needs them.
  await page.goBack()
  await page
    .getByRole('button', { name: '提交', exact: true })
    .evaluate((submit: HTMLElement) => [submit.click(), submit.click()])
  await expect(page).toHaveURL('/grow-officer-center')
  // Going forward shows the form again, and a task that has been handed in must not stand in it
  // ready to be sent twice.
  await page.goForward()
  await expect(page.getByLabel('发布平台')).toContainText('请选择')
  await expect(button(page, '删除图片1')).toBeHidden()
  await page.goBack()
  await page.locator('.record-row').first().tap()
  await expect(page.locator('main').last()).toContainText(/审核中.*小红书.*视频.*预计奖励/)
  expect(sent).toMatchObject([{ body: { taskId: '1', publishPlatform: '小红书', taskType: 5, submitLink: '' } }])
})

test('the rules of an appreciator keep their line breaks and lose their scripts', async ({ page }) => {
  // Holds a real line break and also a backslash followed by n. Both have to become a break, which
  // makes two, and the onerror attribute must be removed.
  const tunerTaskDetail = '一\n二\\n三<img src="x" onerror="document.title=1">'
  await answer(page, 'fetchAppreciatorInfo', { code: 0, data: { certifyTime: '2024-03-18', tunerTaskDetail } })
  await page.goto('/appreciate/info-center')
  await shows(page, '2024-03-18加入')
  await tap(page, '详细规则')
  await expect(page.locator('.document br')).toHaveCount(2)
  await expect(page.locator('[onerror]')).toHaveCount(0)
})

test('a modification is judged after a second, again after a refusal, until none is left', async ({ page }) => {
  const sent = watchRequests(page, 'submitAppraisal')
  const recommend = page.getByRole('button', { name: '推荐', exact: true })
  const picture = button(page, '查看大图')
  // Moves from 300 to 100, so 200 pixels to the left, which counts as a judgement like the tap on
  // a button.
  async function swipeLeft() {
    for (const [type, clientX] of [
      ['touchstart', 300],
      ['touchmove', 100],
      ['touchend', 100],
    ] as const)
      await picture.dispatchEvent(type, { touches: [{ identifier: 0, clientX, clientY: 200 }] })
  }
  await page.clock.install({ time: 0 })
  await page.goto('/appreciate/info-center')
  await shows(page, '加入')
  // Stops the page's clock before the task is handed over. No time then passes between its arrival
  // and the first click, which is too early however slow the test runs.
  await page.route('**/fetchNextAppraiseTask', route => page.clock.pauseAt(60_000).then(() => route.fallback()), {
    times: 1,
  })
  await tap(page, '开始鉴赏')
  await shows(page, 'ID：90210')
  await recommend.dispatchEvent('click')
  await shows(page, '审核时长过短')
  // Exactly one second makes the judgement valid. The clock runs on afterwards, as the movement of
  // the picture needs time.
  await page.clock.runFor(1000)
  await page.clock.resume()

  await page.route('**/submitAppraisal', route => route.fulfill({ json: { code: 1 } }), { times: 1 })
  await swipeLeft()
  await shows(page, '提交失败')
  // The picture was swiped away to the left; after the refusal it has to come back into view to be
  // judged again.
  await expect.poll(async () => (await picture.boundingBox())?.x).toBeGreaterThan(0)

  await answer(page, 'fetchNextAppraiseTask', { code: 0 })
  await recommend.tap()
  await shows(page, '已经没有更多任务啦，休息下吧')
  // The refused swipe sent 2 and the accepted recommendation 1, both for the same expertId 61, so
  // a refusal does not move on to another task.
  expect(sent.map(({ body }) => body)).toEqual([2, 1].map(appraiseStatus => ({ expertId: 61, appraiseStatus })))
  await tap(page, '知道了')
  await expect(page).toHaveURL('/appreciate/info-center')
})
