/*
 * Fills in the merchants' forms as a user would and checks the hints on the page, the bodies of
 * the calls and what the host is asked to do. Most tests prepare storage, routes or the clock
 * first and then open the address, because init scripts reach only later loads and a route only
 * later requests. The helpers that catch a call or a file chooser begin to wait before the tap
 * that causes it. Where an answer is held or lost, the test acts in the gap and then checks that
 * the user's own input has won.
 */
import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { button, comeBack, tapAndHear, told } from './steps'
import { holdAnswers, watchEvents, watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test, type Surroundings } from './world'

/**
 * The path is relative to the working directory and is read while the tests are being loaded, so
 * the picture has to exist before any test here can start.
 */
const photo = { name: 'image.png', mimeType: 'image/png', buffer: readFileSync('build/loading.png') }

/**
 * Without exact, '请输入' would also find '请输入商铺名称', since Playwright looks for a part of the
 * placeholder.
 */
const field = (page: Page, placeholder: string) => page.getByPlaceholder(placeholder, { exact: true })
/**
 * Fills the session storage before the page's own scripts run. Strings are stored as they are, so
 * 'allowed' gets no quotation marks, and other values as JSON. The script runs at each load, so a
 * reload writes the same values again over whatever the page has stored under these keys.
 */
const keep = (page: Page, values: Record<string, unknown>) =>
  page.addInitScript(
    kept =>
      Object.entries(kept).forEach(([key, value]) =>
        sessionStorage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value)),
      ),
    values,
  )

async function open(page: Page, address: string, surroundings: Surroundings = 'android', location = 'allowed') {
  await logIn(page)
  await surround(page, surroundings)
  await keep(page, { 'stand-in-location': location })
  await page.goto(address)
}

/** Taps a button and gives the body of the call that it causes. */
async function sentBy(page: Page, name: string, call: RegExp) {
  // Waiting starts before the tap, as a request that leaves during the tap would otherwise be
  // missed.
  const request = page.waitForRequest(call)
  await button(page, name).tap()
  return (await request).postDataJSON()
}

async function upload(page: Page, group: Locator) {
  const chooser = page.waitForEvent('filechooser')
  await group.getByRole('button', { name: '添加图片' }).tap()
  await (await chooser).setFiles(photo)
  // Waits until the picture is listed, so that a submit after this helper already includes it. It
  // expects the first picture of the group: with one already there, this check would pass at once.
  await expect(group.getByAltText('图片1')).toBeVisible()
}

test.describe('correction', () => {
  const shop = '/business-error?shopId=8001'
  // Finds the button by the shop's own address. Once another place has been chosen it no longer
  // matches, and a test has to look for the new text.
  const address = (page: Page) => page.getByRole('button', { name: /龙阳路120号/ })

  test('a visit that names no shop finds its tab and type again, but no saved form', async ({ page }) => {
    await keep(page, {
      businessErrorData: { shopName: '老友车坊' },
      businessErrorActive: { active: 'tab-container1', activeObj: { code: 3 } },
    })
    await open(page, '/business-error')
    // The field can be found only if the type with code 3 has been restored, so this line checks
    // both halves of the rule.
    await expect(field(page, '请输入商铺名称')).toHaveValue('')
  })

  test('a position is searched, dragged, edited and sent', async ({ page }) => {
    const events = await watchEvents(page)
    await open(page, shop)
    // The address shows that the shop has arrived, so the hint below is about an unchanged shop
    // and not about a form still loading.
    await expect(address(page)).toBeVisible()
    await tapAndHear(page, '提交', '您并未对内容进行任何更改')
    await address(page).tap()
    await expect(page.getByText('上海市黄浦区')).toBeVisible()
    await field(page, '请输入').fill('无此地')
    await tapAndHear(page, '搜索', '搜索无结果')
    await field(page, '请输入').fill('杭州')
    await button(page, '搜索').tap()
    await button(page, '杭州（东门）').tap()
    await expect(page.getByText('浙江省杭州市上城区')).toBeVisible()

    const street = page.getByLabel('详细地址')
    // The address is read before the drag because only a change can be checked, not a certain
    // street. The mouse then pulls the map 80 pixels to the left, from 200 to 120.
    const before = await street.inputValue()
    await page.mouse.move(200, 250)
    await page.mouse.down()
    await page.mouse.move(120, 250)
    await page.mouse.up()
    // Waits for the new address before typing, as a lookup that answers later could replace the
    // typed street.
    await expect(street).not.toHaveValue(before)
    await street.fill('文三路8号')
    await button(page, '完成').tap()
    await expect(page).not.toHaveURL(/showMap/)
    // The map as the forward entry shows that '完成' went back in the history instead of adding
    // another entry for the form.
    expect(await page.evaluate(() => history.state.forward)).toContain('showMap')

    // The place is the region found by the map followed by the typed street: '浙江省杭州市上城区' and
    // '文三路8号'. toEqual also fails on a field too many, so a new field in the call has to be added
    // here.
    expect(await sentBy(page, '提交', /submitShopCorrection/)).toEqual({
      uid: 1001,
      shopId: '8001',
      module: 1,
      category: 1,
      shopLocation: '浙江省杭州市上城区文三路8号',
      shopTel: '',
      shopName: expect.stringContaining('机器人'),
      shopType: '2,5',
      repeatShopId: '',
      shopImage: '',
      remark: '',
    })
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    // Read once and without polling: by the time the host is told to close, the draft must be
    // gone.
    expect(await page.evaluate(() => sessionStorage.getItem('businessErrorData'))).toBeNull()
    // The counts stand in the order of the ids, so 'A_40241001250' is expected twice and the
    // others once.
    await expect
      .poll(() => ['P_40241', 'A_40241001249', 'A_40241001250', 'A_40241001251'].map(id => events(id).length))
      .toEqual([1, 1, 2, 1])
  })

  test('a late first position and a late address leave the chosen place alone', async ({ page }) => {
    await open(page, `${shop}#$showMap`, 'mini')
    await expect(page.getByText('上海市黄浦区')).toBeVisible()
    await button(page, '完成').tap()
    // From here on WeChat and the next address lookup answer only when the test says so.
    await page.evaluate(`{
      window.late = []
      wx.getLocation = ({ success }) => late.push(() => success({}))
      const { prototype } = BMapGL.Geocoder
      const { getLocation } = prototype
      prototype.getLocation = (...values) => {
        prototype.getLocation = getLocation
        late.push(() => getLocation(...values))
      }
    }`)
    // Opening the map again asks WeChat, whose answer is held. The replaced lookup puts the
    // original back when it is first called, so one lookup is held and the later ones answer. That
    // makes the two entries in `late` that are awaited below.
    await page.getByRole('button', { name: /人民路/ }).tap()
    for (const city of ['南京', '杭州']) {
      await field(page, '请输入').fill(city)
      await button(page, '搜索').tap()
      await button(page, `${city}（东门）`).tap()
    }
    await expect(page.getByText('浙江省杭州市上城区')).toBeVisible()
    await page.waitForFunction('late.length === 2')
    // The comma makes the promise the result, so both late answers run first and the page then has
    // 400 ms in which a wrong overwrite would show.
    await page.evaluate('late.forEach(answer => answer()), new Promise(done => setTimeout(done, 400))')
    await button(page, '完成').tap()
    await expect(page.getByRole('button', { name: /浙江省杭州市/ })).toBeVisible()
  })

  test('a position without an address is not taken', async ({ page }) => {
    await open(page, shop)
    await address(page).tap()
    await expect(page.getByText('上海市黄浦区')).toBeVisible()
    // Replaced only after the first position has its address. From here on lookups answer null,
    // until `repair` puts the original back.
    await page.evaluate(`{
      const { prototype } = BMapGL.Geocoder
      const { getLocation } = prototype
      prototype.getLocation = (point, answer) => answer(null)
      window.repair = () => (prototype.getLocation = getLocation)
    }`)
    await field(page, '请输入').fill('杭州')
    await button(page, '搜索').tap()
    await button(page, '杭州（东门）').tap()
    await tapAndHear(page, '完成', '获取地址失败，请重试')
    // Checked before the repair, because a place without an address must not be stored either.
    expect(await page.evaluate(() => localStorage.getItem('position'))).toBeNull()
    await page.evaluate('repair()')
    // No new search comes before this tap, so '完成' itself has to look the address up again.
    await button(page, '完成').tap()
    await expect(page.getByRole('button', { name: /浙江省杭州市/ })).toBeVisible()
  })

  test('each opening of the map tries what is still missing', async ({ page }) => {
    // Three openings follow: the first loses the map script, the second gets it but no position,
    // and the third gets both. With times: 1 the second request for the script goes through.
    await page.route(/onBMapCallback/, route => route.abort(), { times: 1 })
    await open(page, shop, 'android', 'refused')
    await address(page).tap()
    await told(page, '地图加载失败')
    await page.goBack()
    await address(page).tap()
    await page.waitForFunction('window.BMapGL')
    await field(page, '请输入').fill('无此地')
    // A search that answers shows that the map works although the position was refused.
    await tapAndHear(page, '搜索', '搜索无结果')
    await page.goBack()
    // Changed in the running page, since a reload would store 'refused' again.
    await page.evaluate(() => sessionStorage.setItem('stand-in-location', 'allowed'))
    await address(page).tap()
    await expect(page.getByText('上海市黄浦区')).toBeVisible()
  })

  test('after a failed load a reload asks for the shop again and keeps what was typed', async ({ page }) => {
    // Loses just the first request for the shop; the one after the reload is answered.
    await page.route('**/fetchShopDetail*', route => route.abort(), { times: 1 })
    await open(page, shop)
    await page.getByRole('radio', { name: '商铺名错误' }).tap()
    await field(page, '请输入商铺名称').fill('新名字')
    await page.reload()
    // The address can come only from the second request, while the name checked below has to come
    // from what the page kept over the reload.
    await expect(address(page)).toBeVisible()
    await page.getByRole('radio', { name: '商铺名错误' }).tap()
    await expect(field(page, '请输入商铺名称')).toHaveValue('新名字')
  })

  test("another shop's draft and duplicates are ignored, and a map without a point keeps the address", async ({
    page,
  }) => {
    // The draft and distributorDetail name shop 8002 while the page is opened for 8001, so neither
    // '别处' nor the duplicate 8003 may be taken over.
    await keep(page, {
      businessErrorData: { draftOwner: '8002', shopLocation: '别处' },
      distributorDetail: { shopId: '8002' },
      businessErrorActive: { active: 'tab-container2', activeObj: { code: 9 } },
      businessSearchList: [{ id: 8003 }],
    })
    await open(page, shop, 'android', 'refused')
    await address(page).tap()
    // The position is refused, so the map has no point to give back, and '完成' must leave the
    // shop's address standing.
    await button(page, '完成').tap()
    await expect(address(page)).toBeVisible()
    await page.getByRole('tab', { name: '营业状态错误或重复' }).tap()
    await page.getByRole('radio', { name: '与其他商铺重复' }).tap()
    // This hint comes only while no duplicate is chosen, which shows that 8003 was ignored.
    await tapAndHear(page, '提交', '请选择重复商铺')
  })

  test('new numbers and the wrong one are sent, and a refusal is told', async ({ page }) => {
    await open(page, '/business-error?shopId=8002')
    await page.getByRole('radio', { name: '商铺电话错误/补充' }).tap()
    await page.getByRole('checkbox', { name: /这个号码错了/ }).tap()
    // The third added number is the last one: the button then has to disappear.
    for (let count = 0; count < 3; count++) await button(page, '添加电话').tap()
    await expect(button(page, '添加电话')).toBeHidden()
    // Only the first and the last field are filled. The blank between them is dropped, so the call
    // holds '111,333' and not '111,,333'.
    await field(page, '请输入电话号码').first().fill('111')
    await field(page, '请输入电话号码').last().fill('333')
    expect(await sentBy(page, '提交', /submitShopCorrection/)).toMatchObject({
      category: 2,
      shopTel: '111,333',
      errorTel: '021-00001001',
    })
    await expect(page.getByText('该商铺的纠错正在审核中')).toBeVisible()
  })

  test("shops chosen in the app's search join what the reader has filled in", async ({ page }) => {
    await open(page, shop)
    await page.getByRole('tab', { name: '营业状态错误或重复' }).tap()
    await page.getByRole('radio', { name: '与其他商铺重复' }).tap()
    await page.locator('textarea').fill('同一家店')
    await page.getByText('选择重复商铺').tap()
    // The shops are chosen on a screen of the host. At the return they are added to the form, and
    // the remark typed before must still be there.
    await comeBack(page)
    await expect(page.locator('article')).toHaveCount(2)
    expect(await sentBy(page, '提交', /submitShopCorrection/)).toMatchObject({
      repeatShopId: '8003,8004',
      remark: '同一家店',
    })
  })

  test("the shop search's choice is shown, and what is left of it is sent with the evidence", async ({ page }) => {
    // Unlike in the test with another shop's draft, nothing here names a different shop, so the
    // stored list counts for 8001.
    await keep(page, {
      businessErrorActive: { active: 'tab-container2', activeObj: { code: 9 } },
      businessSearchList: [
        { id: 8003, name: '甲店' },
        { id: 8004, name: '乙店' },
      ],
    })
    await open(page, shop)
    // Deletes 8003, the first of the two, so the call below may name 8004 alone.
    await button(page, '删除').first().dispatchEvent('click')
    await button(page, '确认').tap()
    await expect(page.getByText('甲店')).toBeHidden()
    await upload(page, page.locator('main'))
    expect(await sentBy(page, '提交', /submitShopCorrection/)).toMatchObject({
      module: 2,
      category: 9,
      repeatShopId: '8004',
      shopImage: expect.stringContaining('shop'),
    })
  })
})

test.describe('settlement', () => {
  // Leaves the mobile number out, because the tests differ in it: another number than the
  // account's asks for a code.
  async function fillIn(page: Page) {
    await field(page, '请填写你的姓名').fill('王磊')
    await field(page, '请填写你的微信').fill('wanglei')
  }

  test('a new number is sent with its code and bound, and the result names the manager', async ({ page }) => {
    await open(page, '/high-quality-used-car')
    await button(page, '立即申请').tap()
    await expect(page.getByText('上海市')).toBeVisible()
    await fillIn(page)
    await field(page, '请填写你的手机号码').focus()
    await button(page, '清空').tap()
    await tapAndHear(page, '立即提交', '请输入手机号码')
    await field(page, '请填写你的手机号码').fill('13900000002')
    await tapAndHear(page, '获取验证码', '验证码获取成功')
    // Accepts 59 down to 50 seconds, so a slow run of some seconds does not fail.
    await expect(page.getByText(/重新获取5\ds/)).toBeVisible()
    await field(page, '请输入验证码').fill('123456')

    // The binding may follow the application at once, so its wait has to begin before the submit
    // and not after `sentBy` has returned.
    const binding = page.waitForRequest(/bindMobile/)
    expect(await sentBy(page, '立即提交', /submitSettlementApplication/)).toEqual({
      name: '王磊',
      wechat: 'wanglei',
      mobile: '13900000002',
      mobileCode: '123456',
      applyUid: 1001,
      province: '上海市',
      city: '上海市',
      applyType: '3',
    })
    expect((await binding).postDataJSON()).toEqual({ mobile: '13900000002', code: '123456' })
    await expect(page.getByText('商务经理 13000000021')).toBeVisible()
  })

  test("a vehicle merchant needs a code only for another number than the account's, and hears of a lost connection", async ({
    page,
  }) => {
    const events = await watchEvents(page)
    await open(page, '/motorcycle-settled')
    await fillIn(page)
    await field(page, '请填写你的手机号码').fill('13900000002')
    await tapAndHear(page, '立即提交', '请输入验证码')
    // This is the account's own number, so the field for the code goes away, and the submit gets
    // as far as the missing city.
    await field(page, '请填写你的手机号码').fill('13800000001')
    await expect(field(page, '请输入验证码')).toBeHidden()
    await tapAndHear(page, '立即提交', '请选择所在城市')
    await button(page, '城市').tap()
    await answerHost(page, '上海市')
    await page.route(/submitSettlementApplication/, route => route.abort(), { times: 1 })
    await tapAndHear(page, '立即提交', '提交失败，请稍后再次尝试')

    // Watching begins after the lost call, which therefore isn't counted in `sent`.
    const sent = watchRequests(page, 'submitSettlementApplication')
    // With the answer held, both taps fall into the time in which one call is under way. Together
    // with the click after the success that makes three attempts, of which one may be sent.
    const release = await holdAnswers(page, '**/submitSettlementApplication*')
    for (let count = 0; count < 2; count++) await button(page, '立即提交').tap()
    release()
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    await button(page, '立即提交').dispatchEvent('click')
    await expect.poll(() => events('A_ZC0599003278')).toHaveLength(1)
    expect(events('A_ZC0599003279')).toMatchObject([{ type: '提交失败' }])
    expect(sent).toHaveLength(1)
  })

  test('a map script that never loads frees the form after ten seconds', async ({ page }) => {
    await page.clock.install()
    await page.route(/onBMapCallback/, () => {})
    const script = page.waitForRequest(/onBMapCallback/)
    await open(page, '/merchant-settled?applyType=4', 'browser')
    // The time limit belongs to the loading of the script, so the clock is moved only once the
    // script has been asked for. 10.5 seconds then pass the limit of ten.
    await script
    await page.clock.runFor(10_500)
    await tapAndHear(page, '立即提交', '请输入你的姓名')
  })

  test('a late position leaves a chosen city alone', async ({ page }) => {
    let release = () => {}
    const released = new Promise<void>(resolve => (release = resolve))
    // Holds the script until the city has been chosen; fallback then hands the request to the
    // route registered before this one.
    await page.route(/onBMapCallback/, route => released.then(() => route.fallback()))
    await open(page, '/merchant-settled', 'browser')
    // A dispatched click skips Playwright's check that nothing lies over the button, which matters
    // while the position is still awaited.
    await button(page, '城市').dispatchEvent('click')
    await page.getByRole('button', { name: /^(确定|确认)$/ }).dispatchEvent('click')
    await expect(button(page, '城市')).toContainText('北京')
    release()
    // The stored position proves that the late answer has arrived. Without this wait the last
    // check could pass before anything had a chance to replace the city.
    await page.waitForFunction('localStorage.position')
    await expect(button(page, '城市')).toContainText('北京')
  })

  /** Puts a finger on the QR code and moves it down by some pixels. */
  const press = (page: Page, pixels: number) =>
    page.getByAltText('商务经理的微信二维码').evaluate((target, moved) => {
      // The touch starts at 0 and moves to the given height. No touchend follows, so the finger
      // stays down until the test moves the clock or time goes by.
      for (const [name, clientY] of Object.entries({ touchstart: 0, touchmove: moved }))
        target.dispatchEvent(new TouchEvent(name, { touches: [new Touch({ identifier: 1, target, clientY })] }))
    }, pixels)

  test('a long press saves the code though the finger trembles, a scroll that begins on it does not', async ({
    page,
  }) => {
    await page.clock.install()
    await open(page, '/driving-school-settled-success')
    // The counts add up over both rounds: 30 pixels are a scroll and save nothing, then 3 pixels
    // are a tremble and bring the total to 1. The scroll has to come first for these numbers to
    // hold.
    for (const [pixels, saved] of [
      [30, 0],
      [3, 1],
    ]) {
      await press(page, pixels)
      await page.clock.runFor(600)
      expect(await hostCalls(page, 'saveImg')).toHaveLength(saved)
    }
  })

  test('a browser downloads the code', async ({ page }) => {
    await open(page, '/driving-school-settled-success', 'browser')
    const download = page.waitForEvent('download')
    await press(page, 0)
    expect((await download).suggestedFilename()).toBe('qr-code.png')
  })
})

test.describe('shop visit', () => {
  // Finds a section by its heading, so that the same '添加图片' button can be used for either list of
  // photos.
  const group = (page: Page, title: string) =>
    page.locator('section', { has: page.getByRole('heading', { name: title }) })

  test('a report keeps the typed telephone and both lists of photos apart, and ends the task', async ({ page }) => {
    await open(page, '/shop-search')
    await expect(button(page, '查看商家位置')).toBeVisible()
    await tapAndHear(page, '提交', '不在商家地址范围内,不能提交信息')
    await field(page, '请填写商家手机号').fill('13700000000')
    await button(page, '去设置').tap()
    await expect(page.getByText('已在商家地址范围内')).toBeVisible()
    await tapAndHear(page, '提交', '尚未填写全部数据')
    await upload(page, group(page, '上传商家门头'))
    await page.getByRole('radio', { name: /商家信息错误三项/ }).tap()
    await upload(page, group(page, '门头图片错误'))

    const sent = await sentBy(page, '提交', /submitShopExploreTask/)
    expect(sent).toMatchObject({
      taskId: 78005,
      shopId: 8005,
      errorType: 3,
      mapError: 0,
      contactInformation: '13700000000',
      locationError: '上海市黄浦区人民大道200号',
      shopLon: 121.4737,
    })
    // Puts the addresses from both fields into one set: 'a' and 'b' leave two, while the same
    // address sent in both would leave one.
    expect(new Set(`${sent.shopHeadImg},${sent.houseNumberError}`.split(',')).size).toBe(2)
    await expect(page.getByText('提交成功')).toBeVisible()
    // After the success a second submit is stopped with a hint, and the reload then finds the task
    // ended.
    await tapAndHear(page, '提交', '正在发送数据')
    await page.reload()
    await expect(page.getByText('暂无数据')).toBeVisible()
  })

  test('without a login the position leads to it', async ({ page }) => {
    // Does not use `open`, because that would log in.
    await surround(page, 'android')
    await page.goto('/shop-search')
    await answerHost(page, '取消')
    await button(page, '去设置').tap()
    // One call comes from opening the page and was answered with '取消'; the other comes from the
    // tap on '去设置'.
    expect(await hostCalls(page, 'login')).toHaveLength(2)
  })

  test('task cards show deadline and reward; a task is taken once the current one is cancelled', async ({ page }) => {
    await keep(page, { myData: { taksId: 78005 } })
    await open(page, '/my-city-list')
    for (const tip of ['5000能量已发放', '审核通过后将奖励1000能量']) await expect(page.getByText(tip)).toBeVisible()
    await page.goto('/pieces/shop-cards')
    // The last digit of the minutes is left open, as time passes between the making of the task
    // and this check.
    await expect(page.getByText(/请于26时0\d分前完成探店/)).toBeVisible()
    await tapAndHear(page, '领取任务', '请先完成当前任务')
    expect(await sentBy(page, '取消任务', /cancelShopTask/)).toEqual({ taskId: 78005 })
    await expect(page.getByText('取消任务成功')).toBeVisible()
    await tapAndHear(page, '领取任务', '任务领取成功')
    await expect(button(page, '报错')).toBeVisible()
    await button(page, '电话联系').last().tap()
    await expect(page.getByText('商家未提供联系方式！')).toBeVisible()
  })

  test('a lost task is asked for by the report that needs it', async ({ page }) => {
    await page.route('**/fetchShopExploreTask*', route => route.abort(), { times: 1 })
    // Once the only lost request is over, the submit itself has to fetch the task; the button for
    // the shop's position shows that it arrived.
    await open(page, '/shop-search')
    await button(page, '提交').tap()
    await expect(button(page, '查看商家位置')).toBeVisible()
  })

  test('the location prompt stays until the permission is granted', async ({ page }) => {
    await open(page, '/shop-search', 'android', 'refused')
    await button(page, '去设置').tap()
    await button(page, '去开启').tap()
    await tellPage(page, 'locationPermissionRelease', 1)
    await expect(page.getByText('开启定位功能')).toBeVisible()
    // The permission is changed before the host reports 0, as the page asks for the position as
    // soon as it hears of it. The 1 reported before leaves the prompt open.
    await page.evaluate(() => sessionStorage.setItem('stand-in-location', 'allowed'))
    await tellPage(page, 'locationPermissionRelease', 0)
    await expect(page.getByText('开启定位功能')).toBeHidden()
    await expect(page.getByText('已在商家地址范围内')).toBeVisible()
  })
})

test("a person's cooperation request leaves out what was typed for a company, and doesn't come back once sent", async ({
  page,
}) => {
  await open(page, '/business-cooperation?name=<b>车库</b>', 'browser')
  // The tags from the address must appear as plain text; as markup they would not be found like
  // this.
  await expect(page.getByText('<b>车库</b>拥有专业的')).toBeVisible()
  await tapAndHear(page, '提交', '请填写公司名称')
  await field(page, '请填写公司名称').fill('示例公司')
  await page.getByRole('tab', { name: '个人' }).tap()
  await field(page, '请填写联系人姓名').fill('王磊')
  await field(page, '请填写可以联系到的手机号码').fill('13900000002')
  await field(page, '请填写你的合作意向').fill('广告')
  expect(await sentBy(page, '提交', /action-200104/)).toEqual({
    name: '王磊',
    company: '',
    mobile: '13900000002',
    remark: '广告',
  })
  await told(page, '提交成功')
  // The way over a login keeps the form, but not one that has been sent.
  await page.evaluate(() => history.replaceState({ ...history.state, askedForLogin: true }, ''))
  // A reload keeps history.state, so the page starts as if it came back from a login.
  await page.reload()
  await expect(field(page, '请填写联系人姓名')).toHaveValue('')
})

test("an introduction posts to the merchants' app, and offers the rules from version 2.20.16 on", async ({ page }) => {
  // Versions have to be compared number by number: 2.3.0 is older than 2.20.16 and 10.0.0 is
  // newer, whereas a comparison as text would turn both results round.
  await open(page, '/business-description?version=2.3.0', 'browser')
  await tapAndHear(page, '立即使用', '请选择同意服务协议')
  await expect(page.getByText('《业务管理规则》')).toBeHidden()

  const messages: unknown[] = []
  // Both the function and the init script exist only from the next load on, hence the second goto.
  await page.exposeFunction('postToApp', (text: string) => messages.push(JSON.parse(text)))
  await page.addInitScript('window.ReactNativeWebView = { postMessage: text => postToApp(text) }')
  await page.goto('/business-description?type=4&version=10.0.0')
  await page.getByText('《业务管理规则》').tap()
  await page.getByText('同意并遵守').tap()
  await button(page, '立即使用').tap()
  await expect
    .poll(() => messages)
    .toEqual([
      { code: '6', type: '4' },
      { code: '7', type: '4' },
    ])
})

test('the licence shows behind the latest captcha', async ({ page }) => {
  await open(page, '/business-license?shopId=8001', 'browser')
  await expect(page.getByAltText('验证码')).toBeVisible()
  await page.route(/fetchLicenseCaptcha/, route => route.fulfill({ json: { code: 0, data: '' } }), { times: 1 })
  await tapAndHear(page, '换一张验证码', '验证码获取失败')
  await tapAndHear(page, '确定', '请输入验证码！')
  for (let count = 0; count < 2; count++) await button(page, '换一张验证码').tap()
  // Waits for the picture of the last tap before typing; a code typed earlier could belong to a
  // captcha about to be replaced.
  await expect(page.getByAltText('验证码')).toHaveAttribute('src', /X9P2/)
  await field(page, '请填写验证码').fill('7K3M')
  await tapAndHear(page, '确定', '验证码校验失败！')
  await field(page, '请填写验证码').fill('X9P2')
  await button(page, '确定').tap()
  await expect(page.getByAltText('商家证照')).toBeVisible()
})
