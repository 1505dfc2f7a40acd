/*
 * Drives the energy pages in a browser with Playwright: the number lottery with its invitations
 * and prizes, the grid lottery, the check-in ranking and the energy records. A shared setup step
 * gives each test an Android host and a login; a test for another host calls surround again before
 * it opens a page. Tests act through the visible Chinese labels and then check the page, the
 * requests it sent and the calls that reached the host. Order matters: an interception, a recorder
 * or a fake clock works only for what happens after it is set up, so it stands before the
 * navigation or tap it concerns. Late answers are forced with holdAnswers, whose returned function
 * lets them go.
 */
import type { Locator, Page } from '@playwright/test'
import { riderSession } from '../sandbox/visit.ts'
import { comeBack } from './steps.ts'
import { amend, holdAnswers, watchEvents, watchRequests } from './watchers.ts'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world.ts'

// Beating buttons never stand still for a click.
test.use({ contextOptions: { reducedMotion: 'reduce' } })
test.beforeEach(async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
})

/**
 * A string name matches as a case-insensitive part of the button's label, so several buttons may
 * fit; first() takes the earliest in the document instead of failing on the ambiguity.
 */
const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click()
/**
 * Looks only at the first match in document order, so a hidden earlier match fails the check even
 * if a later one is visible. The ten seconds leave room for animations and delayed answers.
 */
const sees = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).first()).toBeVisible({ timeout: 10_000 })
/**
 * The route is used up by one request, after which the usual answers return. The trailing star
 * admits a query string, but also longer call names: fetchLotteryPeriod would catch
 * fetchLotteryPeriods too.
 */
const answerOnce = (page: Page, call: string, json: object) =>
  page.route(`**/web/${call}*`, route => route.fulfill({ json }), { times: 1 })
/**
 * Changes the address without loading a new document, so timers and requests of the page being
 * left live on. pushState fires no popstate by itself, hence the event sent by hand to tell the
 * page's router.
 */
const openInPlace = (page: Page, address: string) =>
  page.evaluate(path => {
    history.pushState(null, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)

test.describe('number lottery', () => {
  test('a typed number joins and costs energy, after a taken one was refused', async ({ page }) => {
    await page.goto('/energy-lottery')
    await tap(page, /立即参与/)
    const firstBox = page.locator('.digit-boxes button').first()
    await firstBox.click()
    await page.keyboard.type('x')
    await sees(page, '请输入0-9的数字')
    // Six digits are typed for five boxes; whatever becomes of the sixth, the last three boxes
    // hold 888 afterwards.
    await page.keyboard.type('888881')
    await tap(page, '确认号码')
    await sees(page, '该号码已被选走')
    await firstBox.click()
    // Typing starts again at the first box and replaces two digits only. The remaining 888 of the
    // refused number completes it, which gives the 12888 expected below.
    await page.keyboard.type('12')
    // The number is taken, though the period can't be loaded anew.
    await page.route(/fetchLotteryPeriod\?/, route => route.abort(), { times: 1 })
    await tap(page, '确认号码')
    await page.getByRole('checkbox').check()
    await tap(page, '关闭')
    await expect(page.locator('.own')).toHaveText('12888')
    // The outer list has one entry per host call and the inner one holds its arguments, so
    // equality also proves that the choice was stored just once.
    expect(await hostCalls(page, 'setStoreKeyValue')).toEqual([[{ energyStroe: { energyWx: 1 } }]])
    await page.goto('/energy-lottery?snatchId=23')
    await tap(page, /立即参与/)
    await sees(page, '选号失败')
    await sees(page, '我的能量：2580')
  })

  test('an iOS app that is ready late still keeps a silenced prompt away', async ({ page }) => {
    await surround(page, 'ios')
    // Init scripts run before the page's own scripts, so the stored choice is already there when
    // the page first asks for it.
    await page.addInitScript(() => localStorage.setItem('stand-in-values', '{"energyStroe":{"energyFull":1}}'))
    await page.goto('/energy-lottery?snatchId=19&late=5000')
    await sees(page, '第19期')
    // Waiting for the store to be asked comes first. Without it, the check for no dialog could
    // pass merely because the page had not got that far.
    await expect.poll(() => hostCalls(page, 'getStoreKey')).toHaveLength(1)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })

  test('a draw without five digits fails, and a help becomes a number of that friend', async ({ page }) => {
    const joins = watchRequests(page, 'joinLottery')
    // Two digits instead of five must be refused without opening the picker. The second tap gets
    // the usual answer, since this one serves a single request.
    await answerOnce(page, 'drawLuckyNumber', { code: 0, data: '12' })
    await page.goto('/energy-lottery?snatchId=20')
    await tap(page, '点击获取号码')
    await sees(page, '获取数据失败')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await tap(page, '点击获取号码')
    await tap(page, '确认号码')
    await sees(page, '参与成功，祝您中大奖')
    await expect(page.getByText('点击获取号码')).toHaveCount(1)
    // Matching against a one-element list also fixes the number of joins: the failed draw must not
    // have sent one.
    expect(joins).toMatchObject([{ body: { snatchId: 20, inviteId: 902 } }])
    expect(await page.evaluate(() => sessionStorage.getItem('lSnatchNum'))).toBeNull()
  })

  test('energy that was earned meanwhile counts, also when the picker is opened again', async ({ page }) => {
    const events = await watchEvents(page)
    await page.goto('/energy-lottery?snatchId=23')
    // The first load has to be over before answers are held; otherwise the page would have no
    // button to tap.
    await page.getByRole('button', { name: /立即参与/ }).waitFor()
    const release = await holdAnswers(page, '**/web/fetchLotteryPeriod*')
    await tap(page, /立即参与/)
    await tap(page, '能量不足，去赚能量')
    expect(await hostCalls(page, 'navigate')).toMatchObject([[{ type: 'my_energy' }]])
    // From here on the period reports 5000 energy, while the request made by opening the picker is
    // still waiting with its older value.
    await amend(page, '**/web/fetchLotteryPeriod*', { userEnergy: 5000 })
    await comeBack(page)
    await sees(page, '确认号码')
    // The wait is started before the release and awaited after it: awaiting it here would block
    // for good, and starting it later could miss the answer.
    const older = page.waitForResponse(/fetchLotteryPeriod/)
    release()
    // Only once the older answer has arrived in full do the next steps prove that it didn't
    // overwrite the 5000.
    await (await older).finished()
    await tap(page, '关闭')
    await expect(page.getByRole('dialog')).toBeHidden()
    await tap(page, '领取幸运号码')
    await sees(page, '我的能量：5000')
    await expect.poll(() => events('A_YYHD0276004429')).toEqual([{ id: '23', source: '非弹窗' }])
    expect(events('A_50276004362')).toEqual([{ id: '23', source: '非弹窗' }])
    // Comparing whole lists catches duplicates as well: this event is expected exactly twice, the
    // two above once each.
    expect(events('P_YYHD0276')).toEqual(Array(2).fill({ id: '23', activity_status: '进行中' }))
  })

  test('a return tells the result of the draw, and leaves an open picker its number', async ({ page }) => {
    await page.goto('/energy-lottery?snatchId=20')
    await tap(page, '点击获取号码')
    await page.locator('.digit-boxes button').first().click()
    await page.keyboard.type('12345')
    // Changed only after the digits were typed, so that the reload on return brings the result
    // while the picker is open and has something to lose.
    await amend(page, '**/web/fetchLotteryPeriod*', { snatchDetailBtnStatus: 5, snatchMessage: '恭喜你获得二等奖' })
    await comeBack(page)
    await sees(page, '恭喜你获得二等奖')
    await expect(page.locator('.digit-boxes')).toHaveText('12345')
  })

  test('in the parent app the fan circle is its own, and a long press saves the group code', async ({ page }) => {
    await page.addInitScript(() => (window.isvelornweb = false))
    await page.goto('/energy-lottery?snatchId=19')
    // No touchend follows, so the finger counts as still down, and the poll below waits until the
    // press has lasted long enough to save the image.
    await page.getByAltText('粉丝群二维码').dispatchEvent('touchstart', { touches: [{ identifier: 0 }] })
    await expect.poll(() => hostCalls(page, 'saveImg')).toEqual([[expect.stringContaining('qrcode_new.jpg')]])
    await tap(page, '关闭')
    await tap(page, /进入圈子/)
    expect(await hostCalls(page, 'navigate')).toMatchObject([
      [{ jumpUrl: 'https://m.norvala.example/circle-preview/31786' }],
    ])
  })

  test('a picker that was closed during a draw stays closed', async ({ page }) => {
    await page.goto('/energy-lottery')
    await tap(page, /立即参与/)
    const release = await holdAnswers(page, '**/web/drawLuckyNumber*')
    // The wait for the request is set up together with the tap, so a fast request can't slip by
    // before anyone listens.
    await Promise.all([page.waitForRequest(/drawLuckyNumber/), tap(page, '不喜欢！换一换')])
    await tap(page, '关闭')
    await expect(page.getByRole('dialog')).toBeHidden()
    await Promise.all([page.waitForResponse(/drawLuckyNumber/), release()])
    // The dialog is hidden already, so checking at once would prove nothing. The pause gives the
    // late draw time to open it again.
    await page.waitForTimeout(500)
    await expect(page.getByRole('dialog')).toBeHidden()
  })

  test('outside of the app the WeChat icon of the fan group leads into it', async ({ page }) => {
    await surround(page, 'wechat')
    await page.goto('/energy-lottery?snatchId=19')
    await tap(page, '分享到微信')
    await sees(page, '选择在浏览器中打开')
  })

  test('a help goes to the command that was pressed, not to one that is resolved later', async ({ page }) => {
    const helps = watchRequests(page, 'helpLotteryFriend')
    // Holds only the command from the address, 20-3001. The one typed later, 21-3002, is resolved
    // at once and so overtakes it.
    const release = await holdAnswers(page, '**/web/resolveInviteCommand*20-3001*')
    await page.goto('/energy-lottery-invite?command=￥20-3001￥')
    await page.getByLabel('邀请口令').fill('￥21-3002￥')
    await tap(page, '帮他助力')
    release()
    await sees(page, '我也要参与抽奖')
    // The command ￥21-3002￥ splits at the dash into period 21 and friend 3002. A 20 or 3001 here
    // would mean that the late answer had replaced the pressed command.
    expect(helps).toMatchObject([{ body: { snatchId: '21', inviteUserId: '3002' } }])
  })

  test('an invalid command takes the prize of the one before away', async ({ page }) => {
    await page.goto('/energy-lottery-invite?command=￥21-3002￥')
    await expect(page.getByAltText('本期奖品')).toBeVisible()
    await page.getByLabel('邀请口令').fill('￥21￥')
    await tap(page, '帮他助力')
    await sees(page, '口令无效')
    await expect(page.getByAltText('本期奖品')).toBeHidden()
  })

  test('helpers that fail to load are not told as none', async ({ page }) => {
    // Only the first request fails, so the tap on the error message can load the three helpers.
    await page.route(/fetchLotteryHelpers/, route => route.abort(), { times: 1 })
    await page.goto('/energy-lottery-invite-record?snatchId=20')
    await page.getByText('网络连接失败').tap()
    await sees(page, '助力记录 (3)')
  })

  test('a lost invite command is asked for by the button that needs it, and by nothing else', async ({ page }) => {
    const made = watchRequests(page, 'createInviteCommand')
    await page.route(/createInviteCommand/, route => route.abort(), { times: 1 })
    await page.goto('/energy-lottery-invite-record?snatchId=20')
    await sees(page, '助力记录 (3)')
    await page.getByText('复制口令发给微信好友').click()
    await comeBack(page)
    // Still the one aborted request from loading the page: neither the click on the hint nor the
    // return may ask for a command again.
    expect(made).toHaveLength(1)
    await tap(page, '复制口令')
    await expect.poll(() => hostCalls(page, 'shareText')).toHaveLength(1)
    expect(made).toHaveLength(2)
  })

  test('the link in the rules opens without opener', async ({ page }) => {
    await page.goto('/energy-lottery-rules')
    await expect(page.getByRole('link', { name: /体育彩票/ })).toHaveAttribute('rel', /noopener/)
  })

  test('sign-up closes when the countdown ends', async ({ page }) => {
    await answerOnce(page, 'fetchLotteryPeriod', {
      code: 0,
      data: { id: 21, snatchDetailBtnStatus: 1, remainTime: 90_000 },
    })
    // The clock must be in place before the page loads, or the countdown would run on real timers
    // that fastForward can't move.
    await page.clock.install()
    await page.goto('/energy-lottery?snatchId=21')
    // 90,000 ms are 1 minute 30 seconds. The seconds are left out of the text because the clock
    // keeps running while the page loads.
    await sees(page, '剩余时间 00 天 00:01:')
    await page.clock.fastForward(90_000)
    await sees(page, '报名时间已结束')
  })

  test('a past period is shared by its id, and back leads to the list', async ({ page }) => {
    await page.goto('/energy-lottery-list')
    await page.getByText('第16期').click()
    await tap(page, '分享')
    await tap(page, '朋友圈')
    expect(await hostCalls(page, 'goShare')).toMatchObject([
      [{ type: 'pengyouquan', url: expect.stringContaining('/energy-lottery?snatchId=16&share=1') }],
    ])
    await tap(page, '取消')
    await tap(page, '返回')
    await expect(page).toHaveURL(/energy-lottery-list$/)
    // Back has to stay within the pages, as the period was opened from the list; closing the
    // host's window would lose that list.
    expect(await hostCalls(page, 'close')).toEqual([])
  })

  test('the value of a past period shows as it came, and hidden where there is none', async ({ page }) => {
    // The index serves as id. Prices with a comma or a plus sign must pass through as strings,
    // while '0' and the empty string both count as no value and show as stars.
    const data = ['12,800', '45800+2700', '0', ''].map((goodsPrice, id) => ({ id, goodsPrice }))
    await answerOnce(page, 'fetchLotteryPeriods', { code: 0, data })
    await page.goto('/energy-lottery-list')
    await expect(page.locator('.price')).toHaveText(['￥12,800', '￥45800+2700', '￥*****', '￥*****'])
  })

  test('a winner of the other app opens in that app', async ({ page }) => {
    await page.goto('/energy-lottery-user?snatchId=17')
    await sees(page, '二等奖 (共3名)')
    await expect(page.getByText('请在60天内领取奖品')).toBeInViewport()
    // The exact match keeps out longer texts that contain the same words, such as a heading with
    // the number of winners.
    await page.getByText('一等奖', { exact: true }).click()
    expect(await hostCalls(page, 'openOtherAppUrlRouter')).toEqual([
      [{ appUrlRouter: 'https://m.norvala.example/user/home-page/3001' }],
    ])
  })

  test('a command is shared once, and a double tap helps once', async ({ page }) => {
    const helps = watchRequests(page, 'helpLotteryFriend')
    // Waits for the network to fall silent, so that the invite command has been loaded before the
    // button is tapped.
    await page.goto('/energy-lottery-invite-record?snatchId=20', { waitUntil: 'networkidle' })
    await tap(page, '复制口令')
    await expect
      .poll(() => hostCalls(page, 'shareText'))
      .toMatchObject([[{ title: expect.stringContaining('20-1001') }]])
    await page.goto('/energy-lottery-invite?command=wrong')
    await sees(page, '口令无效')
    await page.getByLabel('邀请口令').fill('￥21-3002￥')
    await page.getByRole('button', { name: '帮他助力' }).dblclick()
    await tap(page, '我也要参与抽奖')
    await expect(page).toHaveURL(/energy-lottery$/)
    // The double click may leave one request only, and its values come from the typed command, not
    // from the wrong one in the address.
    expect(helps).toMatchObject([{ body: { snatchId: '21', inviteUserId: '3002' } }])
  })
})

test.describe('prizes', () => {
  test('a double tap claims once and shows the card, and the reloaded list pages again', async ({ page }) => {
    const claims = watchRequests(page, 'claimJdCard')
    await page.goto('/energy-lottery-jdlist')
    await page.getByText('第8期').scrollIntoViewIfNeeded()
    await sees(page, '没有更多了')
    // Both clicks run in one script, with no answer or promise callback in between. A lock against
    // double claims holds here only if it is set synchronously in the click handler.
    await page.getByRole('button', { name: '立即领取' }).evaluate((claim: HTMLElement) => {
      claim.click()
      claim.click()
    })
    await sees(page, '卡密：DEMO-0000-0801')
    await tap(page, '关闭')
    // The list starts over after the claim, so scrolling has to load its further pages again
    // before all twelve entries are there.
    await page.getByText('第8期').scrollIntoViewIfNeeded()
    await expect(page.locator('article')).toHaveCount(12)
    await expect(page.getByText('立即领取')).toHaveCount(0)
    expect(claims).toHaveLength(1)
  })

  test('a top-up checks the number, bears a refusal and returns to the list', async ({ page }) => {
    await page.goto('/energy-lottery-jdlist')
    await tap(page, '前往充值')
    // The first number is too short and is refused before any confirmation. The second passes that
    // check and is refused after confirming, and the third is accepted and leads back to the list.
    // Each round reuses the page the one before left open.
    for (const [number, outcome] of [
      ['1200000', '请输入正确的手机号号码'],
      ['17000000000', '该号段暂不支持充值'],
      ['13900001234', '快乐星期四第16期'],
    ]) {
      await page.getByLabel('默认号码').fill(number)
      await tap(page, /立即充值/)
      if (number.length === 11) await tap(page, '确认充值')
      await sees(page, outcome)
    }
    await tap(page, '话费充值中')
    // 13900001234 keeps its first three and last four digits: 139****1234.
    await sees(page, '充值号码：139****1234')
  })

  test("the number to top up doesn't fall back to the account's when the phone has ended the page", async ({
    page,
  }) => {
    const number = page.getByLabel('默认号码')
    await page.goto('/recharge?price=20&userSnatchId=802')
    await number.fill('13900001234')
    // A reload stands for the phone ending the page: the typed number must survive it. Coming anew
    // from the list, as below, must bring the account's number instead.
    await page.reload()
    await expect(number).toHaveValue('13900001234')
    await page.goto('/energy-lottery-jdlist')
    await page.goto('/recharge?price=20&userSnatchId=802')
    await expect(number).toHaveValue('13800000001')
  })

  test('an accepted top-up is not sent again, and its step back ends with the page', async ({ page }) => {
    await page.clock.install()
    await answerOnce(page, 'rechargePhonePrize', { code: 0 })
    await page.goto('/recharge?price=20&userSnatchId=1')
    await tap(page, /立即充值/)
    await expect(page.locator('.mark')).toBeVisible()
    // Stops the page's time once the confirmation is open, so the step back that follows an
    // accepted top-up can't happen before the test lets time run.
    await page.clock.pauseAt(Date.now() + 60_000)
    await tap(page, '确认充值')
    await sees(page, '话费充值中')
    // A dispatched event reaches the button even where a real click would wait because it is
    // covered or disabled, so the page's own handler has to refuse the second top-up.
    await page.getByRole('button', { name: /立即充值/ }).dispatchEvent('click')
    await expect(page.getByText('话费充值确认')).toHaveCount(0)
    await openInPlace(page, '/energy-lottery-rules')
    await sees(page, '如何参与抽奖')
    // Runs the timers due in the next two seconds. A step back that outlived its page would now
    // leave the rules or close the window.
    await page.clock.runFor(2000)
    await expect(page).toHaveURL(/rules$/)
    expect(await hostCalls(page, 'close')).toEqual([])
  })

  test('a failed first page ends the list', async ({ page }) => {
    await answerOnce(page, 'fetchMyLotteryPrizes', { code: 1 })
    await page.goto('/energy-lottery-jdlist')
    await sees(page, '没有更多了')
  })

  test('markup in a price or an amount stays text', async ({ page }) => {
    await page.goto(`/recharge?price=${encodeURIComponent('<b>9</b>')}`)
    await tap(page, /立即充值/)
    // Text content is compared: had the price been inserted as markup, the tags would be missing
    // and only 9 would remain.
    await expect(page.locator('.mark')).toHaveText('充值金额：<b>9</b>')
    // The same dialog text is also fed from a prize's amount in the list, a separate way in that
    // needs its own check.
    const prize = { snatchAwardType: 5, sendStatus: 5, amount: '<i>8</i>' }
    await answerOnce(page, 'fetchMyLotteryPrizes', { code: 0, data: [prize] })
    await page.goto('/energy-lottery-jdlist')
    await tap(page, '话费充值中')
    await expect(page.locator('.mark')).toHaveText('充值金额：<i>8</i>')
  })
})

test.describe('grid lottery', () => {
  test('one draw runs at a time, and the light stops on the prize', async ({ page }) => {
    const draws = watchRequests(page, 'drawGridLottery')
    await page.goto('/energy/grid-lottery?id=1')
    await page.getByRole('button', { name: /开始抽奖/ }).dblclick()
    // The cost is taken off when the draw starts: 2680 less 50 is 2630. The prize of 100 is added
    // at the end, giving 2730; a second draw would spoil both sums.
    await sees(page, '我的能量2630')
    await expect(page.getByRole('dialog')).toContainText(/抽中100能量.*还剩2次/, { timeout: 10_000 })
    await sees(page, '我的能量2730')
    // Reduces a box to rounded position and size, so that fractions of a pixel don't make the
    // light and its cell differ.
    const placeOf = async (part: Locator) => Object.values((await part.boundingBox()) ?? {}).map(Math.round)
    expect(await placeOf(page.locator('.light'))).toEqual(await placeOf(page.locator('.cell', { hasText: '100能量' })))
    expect(draws).toHaveLength(1)
  })

  test('a page that was left open overnight has the draws of the new day', async ({ page }) => {
    await amend(page, /fetchGridLotteryDetail/, { leftDrawCnt: 0 })
    await page.goto('/energy/grid-lottery?id=1')
    await tap(page, /剩余0次/)
    await sees(page, '明天再来吧')
    // The page still shows the stale count of 0. It must ask for the detail again at the next tap
    // instead of refusing on what it holds.
    await page.unroute(/fetchGridLotteryDetail/)
    await tap(page, /剩余0次/)
    await sees(page, '恭喜你')
  })

  test('a login over the page brings the energy to draw with', async ({ page }) => {
    await page.addInitScript(() => localStorage.clear())
    await page.goto('/energy/grid-lottery?id=1')
    await tap(page, /开始抽奖/)
    await answerHost(page, '登录')
    await sees(page, '我的能量2680')
    await tap(page, /开始抽奖/)
    await sees(page, '我的能量2630')
  })

  test('a login that the host has stored without a word counts at the first tap', async ({ page }) => {
    await page.addInitScript(() => localStorage.clear())
    await page.goto('/energy/grid-lottery?id=1')
    await sees(page, /我的能量0/)
    // Writing to localStorage raises no storage event in the document that wrote it, so the page
    // learns of the login only by looking again when tapped.
    await page.evaluate(session => Object.assign(localStorage, session), riderSession)
    await tap(page, /开始抽奖/)
    await sees(page, '我的能量2630')
  })

  test('a draw shows its result, though a lost detail is asked for again meanwhile', async ({ page }) => {
    await page.goto('/energy/grid-lottery?id=1')
    await sees(page, '我的能量2680')
    await page.route(/fetchGridLotteryDetail/, route => route.abort())
    // Set up before the return that causes the failure, as the event could be over by the time a
    // later wait began.
    const lost = page.waitForEvent('requestfailed')
    await comeBack(page)
    await lost
    await page.unroute(/fetchGridLotteryDetail/)
    const release = await holdAnswers(page, '**/web/fetchGridLotteryDetail*')
    const reload = page.waitForRequest(/fetchGridLotteryDetail/)
    await tap(page, /开始抽奖/)
    await reload
    // A second return while the reload is held must not make the page forget the draw that waits
    // for it. The short pause below gives it time to react before the answer is let go.
    await comeBack(page)
    await page.waitForTimeout(100)
    release()
    await sees(page, '恭喜你')
  })

  test('a refusal puts energy and draws back, and an unknown prize still opens the dialog', async ({ page }) => {
    await page.goto('/energy/grid-lottery?id=1')
    await answerOnce(page, 'drawGridLottery', { code: 1, msg: '太火爆了' })
    await tap(page, /开始抽奖/)
    await sees(page, '太火爆了')
    await sees(page, '我的能量2680')
    await answerOnce(page, 'drawGridLottery', { code: 0, data: { awardId: 99, status: 0, awardType: 1 } })
    // The label with three draws left shows that the refused draw was given back. Award 99 then
    // has to end in the dialog even though it is an unknown prize.
    await tap(page, /剩余3次/)
    await sees(page, '未抽中奖品')
  })

  test('the rules are sanitised, and a late answer for another activity is dropped', async ({ page }) => {
    // Activity 1 stays unanswered while the same document moves on to activity 7, so its answer
    // arrives when the page shows something else.
    const release = await holdAnswers(page, '**/web/fetchGridLotteryDetail?activityId=1*')
    await page.goto('/energy/grid-lottery?id=1')
    await sees(page, '加载中...')
    const description = '<b onclick="alert(1)">只此一条</b>'
    await answerOnce(page, 'fetchGridLotteryDetail?activityId=7', { code: 0, data: { activityId: 7, description } })
    await openInPlace(page, '/energy/grid-lottery?id=7')
    await sees(page, '能量抽好礼')
    const lateAnswer = page.waitForResponse(/fetchGridLotteryDetail.activityId=1/)
    release()
    await (await lateAnswer).finished()
    await tap(page, '规则')
    await sees(page, '只此一条')
    // The text of the description survives, but its click handler must not reach the document.
    await expect(page.locator('[onclick]')).toHaveCount(0)
  })

  test('leaving stops the light', async ({ page }) => {
    const loads = watchRequests(page, 'fetchGridLotteryDetail')
    await page.clock.install()
    await page.goto('/energy/grid-lottery?id=1')
    await Promise.all([page.waitForResponse(/drawGridLottery/), tap(page, /开始抽奖/)])
    await openInPlace(page, '/energy/grid-prize-list')
    await sees(page, '价值')
    // Runs seven seconds of the page's time after leaving. The detail was loaded once at the
    // start, and a light that still ran could be noticed by another load.
    await page.clock.runFor(7000)
    expect(loads).toHaveLength(1)
  })

  test('the rules show the held activity, and another activity shows nothing of it', async ({ page }) => {
    await page.goto('/energy/grid-lottery?id=1')
    await tap(page, '规则')
    await sees(page, '每次抽奖消耗50能量')
    const release = await holdAnswers(page, '**/web/fetchGridLotteryDetail*')
    await openInPlace(page, '/energy/grid-lottery?id=3')
    // While the new detail is held, the page must show its loading text, not the rules or the 50
    // energy of activity 1.
    await sees(page, '加载中...')
    release()
    // This draw costs 5000 and the account has 2680, so the tap leads to the hint to earn more.
    await tap(page, /5000能量/)
    await sees(page, '去赚取能量再来吧')
  })
})

test('the check-in ranking tells once a day what a city switch means, and hides the distances in a new city', async ({
  page,
}) => {
  await page.goto('/checkin-ranking')
  await sees(page, '距离上一名还差3天')
  await tap(page, '切换城市')
  await tap(page, '我知道了')
  await answerHost(page, '杭州市')
  await expect(page.getByRole('tab')).toHaveText(['杭州', '本省', '全国'])
  await page.getByRole('tab', { name: '本省' }).click()
  await sees(page, '第12名')
  await expect(page.getByText('距离上一名')).toHaveCount(0)
  await tap(page, '切换城市')
  // The host's city choice is answered directly this time: the explanation confirmed above must
  // not stand in between on the same day.
  await answerHost(page, '取消')
})

test('a location that never answers leaves the city to the server', async ({ page }) => {
  await page.addInitScript(() => {
    // The page's callback is swallowed by the empty setter, and the getter hands out a function
    // that does nothing, so the host's answer goes nowhere. Without a setter the assignment would
    // throw in strict mode.
    window.bridge = Object.defineProperty({}, 'getLocationCallback', { get: () => () => {}, set() {} })
  })
  const updates = watchRequests(page, 'updateCheckinCity')
  await page.clock.install()
  await page.goto('/checkin-ranking')
  // Time may jump only after the location was asked for, so that the limit on waiting falls within
  // the ten seconds.
  await expect.poll(() => hostCalls(page, 'getLocation')).toHaveLength(1)
  await page.clock.fastForward(10_000)
  await sees(page, '距离上一名还差3天')
  // An empty name with flag 0 is sent once the wait is given up.
  expect(updates).toMatchObject([{ body: { cityName: '', ifUpdateCity: 0 } }])
})

test('an empty check-in ranking is asked for again when its tab is chosen again', async ({ page }) => {
  await page.goto('/checkin-ranking')
  await sees(page, '已连续签到150天')
  const tab = (name: string) => page.getByRole('tab', { name }).click()
  await answerOnce(page, 'fetchCheckinRanking', { code: 0, data: [] })
  await tab('全国')
  await sees(page, '还没有人签到')
  // Leaving the tab and coming back is what triggers the new request; an empty answer must not be
  // kept like a filled ranking.
  await tab('上海')
  await tab('全国')
  await sees(page, '已连续签到380天')
})

test('energy records page by their last one; a page that failed or lacks a login waits for a tap, a refused one is the end', async ({
  page,
}) => {
  const requests = watchRequests(page, 'fetchEnergyRecords')
  await page.route(/fetchEnergyRecords.*page=2/, route => route.abort(), { times: 1 })
  // Read anew at each request, so assigning it later changes the answers of the route below
  // without registering another one.
  let msg = '请重新登录'
  await page.route(/fetchEnergyRecords.*page=3/, route => route.fulfill({ json: { code: 500, msg } }))
  await page.goto('/energy/energy-record')
  await page.locator('.record').nth(19).scrollIntoViewIfNeeded()
  await page.getByText('加载失败').dispatchEvent('click')
  await expect(page.locator('.record')).toHaveCount(40)
  // The first page has no last record to name. The second is asked for twice with 27, because the
  // failed attempt must not move the position.
  expect(requests.map(({ query }) => query.lastId)).toEqual(['', '27', '27'])

  await page.locator('.record').last().scrollIntoViewIfNeeded()
  await sees(page, '加载失败')
  // The code stays 500 and only the message changes: a missing login leaves the list open for
  // another try, while any other refusal, like this one, ends it.
  msg = '系统繁忙'
  await page.getByText('加载失败').dispatchEvent('click')
  await sees(page, '没有更多内容了')
})
