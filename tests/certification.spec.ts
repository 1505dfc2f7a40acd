/*
 * Plays through the certification pages for media, knights, creators, occupations and vehicle
 * owners, from the landing page to the proofs. Addresses under /certification-states set the state
 * of each kind for the mock server and then lead to the page named after them. Tests open the page
 * with a login and surroundings, press through the form, and compare the bodies that were sent
 * with what was filled in. Many check what survives a detour: a login, an agreement page, a return
 * from another screen or a failed request.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { button, comeBack, stored, submitRider, tapAndHear } from './steps'
import { answerHost, expect, hostCalls, logIn, surround, tellPage, test, type Surroundings } from './world'

/**
 * Read once when the module loads. The path is relative to the working directory, so the run must
 * start at the project root.
 */
const photo = { name: 'image.png', mimeType: 'image/png', buffer: readFileSync('build/loading.png') }

/**
 * The login and the surroundings are prepared before the navigation, so the page finds both when
 * it starts.
 */
async function open(page: Page, address: string, surroundings: Surroundings = 'android') {
  await logIn(page)
  await surround(page, surroundings)
  await page.goto(address)
}

/**
 * Takes one photo through the browser's file chooser and returns when the upload has ended,
 * whether it worked or not. place selects among tiles with the same label, counted from 0.
 */
async function upload(page: Page, tile: string, place = 0) {
  // Both waits are started without await before the tap, because the chooser and the answer could
  // otherwise come before anyone listens.
  const chooser = page.waitForEvent('filechooser')
  const sent = page.waitForResponse(/fetchOssStsCredentials/)
  await button(page, tile).nth(place).tap()
  // With `capture` phones would open the camera and leave out the album.
  expect(await (await chooser).element().getAttribute('capture')).toBeNull()
  await (await chooser).setFiles(photo)
  // The credentials are fetched while the loading toast is up. Waiting for them first keeps the
  // next check from passing before the toast has even appeared.
  await sent
  await expect(page.locator('.toast--loading')).toBeHidden()
}

/** The bodies of the matching requests, as they go out. */
function watchCalls(page: Page, name: RegExp) {
  // The caller gets this same array and it goes on filling, so a test can hold it from the start
  // and compare it at the end. A request without a body adds null.
  const bodies: Record<string, unknown>[] = []
  page.on('request', request => name.test(request.url()) && bodies.push(request.postDataJSON()))
  return bodies
}

test.describe('landing', () => {
  test('a late answer for the other media tab is dropped, and the tab is passed on', async ({ page }) => {
    // The empty function gives the variable a value for the type checker. A promise runs its
    // executor at once, so the real resolver is in place by the following line.
    let release = () => {}
    const held = new Promise<void>(resolve => (release = resolve))
    // The request for the first tab hangs until release() is called, which lets the second tab be
    // answered first.
    await page.route(/fetchCertificationStatus.*type=6/, route => held.then(() => route.continue()))
    // The address carries pairs of type and state: type 6, the tab shown first, has state 0, and
    // type 7 has state 2, shown as a failed review.
    await open(page, '/certification-states/6:0,7:2/approve-jurisdiction?pageType=media')
    await page.getByRole('tab', { name: '官方媒体' }).tap()
    await expect(button(page, '审核失败，重新申请')).toBeVisible()
    // Started before the release, so the late answer cannot slip by. Awaiting it makes sure that
    // it had its chance to replace the label checked next.
    const late = page.waitForResponse(/type=6/)
    release()
    await late
    await button(page, '查看示例').tap()
    await button(page, '关闭').tap()
    await button(page, '审核失败，重新申请').tap()
    expect(JSON.stringify(await hostCalls(page, 'navigate'))).toContain('certification-completion?pageType=publicmedia')
    await page.reload()
    await expect(page.getByText('企业认证申请公函')).toBeVisible()
  })

  test('the button asks for a lost status first', async ({ page }) => {
    // Only the request made on loading fails. The tap must then ask again and show the true state
    // instead of starting an application.
    await page.route(/fetchCertificationStatus/, route => route.abort(), { times: 1 })
    await open(page, '/certification-states/6:2/approve-jurisdiction?pageType=media')
    await button(page, '立即申请').tap()
    await expect(button(page, '审核失败，重新申请')).toBeVisible()
  })

  // The second value is what local storage should hold afterwards. Both rows use uid 1001, so the
  // second token does not fit the uid, and null stands for nothing stored.
  for (const [token, kept] of [
    ['token-of-rider', 'token-of-rider'],
    ['token-of-weilan', null],
  ])
    test(`a login in the address leaves it, and with ${token} is ${kept ? 'stored' : 'refused'}`, async ({ page }) => {
      await surround(page, 'mini')
      // The login from the address is checked against the profile, so the storage is read only
      // after that answer.
      const confirmed = page.waitForResponse(/fetchPersonalInfo/)
      await page.goto(`/approve-jurisdiction?pageType=shop&uid=1001&token=${token}&mobile=13800000001`)
      await confirmed
      // The end anchor proves that uid, token and mobile have all gone from the address while
      // pageType stays.
      await expect(page).toHaveURL(/\?pageType=shop$/)
      await expect(page.getByLabel('已满足')).toHaveCount(kept ? 2 : 0)
      expect(await page.evaluate(() => localStorage.getItem('token'))).toBe(kept)
    })
})

// Each row holds a page, its state before and after, and the button that the new state must
// remove. In the first row, 9:3 with works:0 becomes 9:1 with works:1, and the button to apply
// disappears.
for (const [path, before, after, obsolete] of [
  ['zorbel-certification?pageType=creator', '9:3,works:0', '9:1,works:1', '去申请'],
  ['zorbel-certification?pageType=authentication', '2:3', '2:1', '去完成>>'],
  ['approve-jurisdiction?pageType=knight', '4:3', '4:0', '立即申请'],
])
  test(`a return to ${path} shows what has changed on screens of the app`, async ({ page }) => {
    await open(page, `/certification-states/${before}/${path}`)
    await expect(button(page, obsolete)).toBeVisible()
    // All requests of the first load must be finished. One still open could read the new state and
    // hide the button without any return.
    await page.waitForLoadState('networkidle')
    // Changes the state behind the page's back. page.request shares its cookies with the browser
    // but does not touch the open page, and with maxRedirects 0 a redirect is not followed.
    await page.request.get(`/certification-states/${after}/${path}`, { maxRedirects: 0 })
    await comeBack(page)
    await expect(button(page, obsolete)).toBeHidden()
  })

test.describe('vehicle owner', () => {
  test('a model from the host and two photos are sent once, and show in review', async ({ page }) => {
    const sent = watchCalls(page, /submitOwnerCertification/)
    await open(page, '/approve-owner', 'ios')
    // The complaints come in a fixed order: the model first, then the real photo, then the second
    // one. Each is heard before the missing part is supplied.
    await tapAndHear(page, '提交', '请先选择认证机器人！')
    await page.getByText('选择需要认证的机型').tap()
    await answerHost(page, '取消')
    // The host sends two names for the model. The request checked below carries 远行, so
    // goodsCarName wins over carName, and goodsId travels on as goodId.
    await tellPage(page, 'vehicleCertificationRelease', {
      brandName: '北野',
      goodsCarName: '远行',
      carName: '旧名',
      goodsId: 99,
    })
    // The index is also the tile to fill: place 0 adds the first photo and makes one tile offer a
    // new upload, place 1 makes it two.
    for (const [place, missing] of ['请上传实际照片', '请上传UOM'].entries()) {
      await tapAndHear(page, '提交', missing)
      await button(page, '上传照片').nth(place).tap()
      await answerHost(page, '选择 1 张')
      await expect(page.getByText('点击重新上传')).toHaveCount(place + 1)
    }
    // Two clicks within one script call leave no time for a redraw between them, so the page
    // itself must refuse the second.
    await button(page, '提交').evaluate((submit: HTMLElement) => [submit.click(), submit.click()])
    await expect(page.getByText('恭喜机器人认证提交成功')).toBeVisible()
    // \s also matches the wide space that stands between brand and model on the card.
    await expect(page.locator('article', { hasText: /北野\s远行/ })).toContainText('认证中')
    // An empty id marks a new record. Matching an array fixes its length too, so the double click
    // sent one request.
    expect(sent).toMatchObject([{ id: '', autherid: 1001, goodId: 99, brandName: '北野', goodName: '远行' }])
    // Each photo lies in the folder of its purpose.
    expect(sent).toMatchObject([
      { imgUrl: expect.stringMatching('/motorcycle/'), certUrl: expect.stringMatching('/credit/') },
    ])
  })

  test('a new pick drops the earlier photo, so a failed upload sends nothing', async ({ page }) => {
    await open(page, '/approve-mycar')
    await button(page, '重新认证').tap()
    await expect(page.getByText('点击重新上传')).toHaveCount(2)
    // Just the storage refuses. The credentials are still answered, so the upload helper runs
    // through and the failure shows in the page.
    await page.route('**/storage/', route => route.fulfill({ status: 403 }))
    await upload(page, '上传照片')
    await expect(page.getByText('图片上传失败，请重试')).toBeVisible()
    await button(page, '确定').tap()
    // The form began with two photos from the failed record. The replaced one is gone although its
    // successor never arrived, so submitting complains instead of sending the old picture.
    await expect(page.getByText('点击重新上传')).toHaveCount(1)
    await tapAndHear(page, '提交', '请上传实际照片进行认证！')
  })

  test('a vehicle that another page handed over is locked, and success leads back there', async ({ page }) => {
    const vehicle = { carId: 99, brandName: '北野', goodName: '远行' }
    // An init script runs before the page's own scripts on every navigation. It is carried over as
    // text and cannot see variables of the test, so the vehicle is passed in as an argument.
    await page.addInitScript(text => sessionStorage.setItem('reCertificationVehicle', text), JSON.stringify(vehicle))
    await open(page, '/approve-owner?isIllegal=1')
    // The tap is meant to do nothing. That shows further down, where no vehicleCertification call
    // may have reached the host.
    await page.getByText('北野 远行').tap()
    await upload(page, '上传照片')
    await upload(page, '上传照片', 1)
    const sent = watchCalls(page, /submitOwnerCertification/)
    await button(page, '提交').tap()
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    expect(await hostCalls(page, 'vehicleCertification')).toEqual([])
    expect(sent).toMatchObject([{ goodId: 99 }])
  })

  for (const surroundings of ['android', 'browser'] as const)
    test(`${surroundings}: what a visitor has filled in stands after the login, and is sent`, async ({ page }) => {
      const vehicle = { carId: 99, brandName: '北野', goodName: '远行' }
      await page.addInitScript(text => sessionStorage.setItem('reCertificationVehicle', text), JSON.stringify(vehicle))
      const sent = watchCalls(page, /submitOwnerCertification/)
      await surround(page, surroundings)
      await page.goto('/approve-owner?isIllegal=1')
      // Inside the app the page asks for a login on opening, and the visitor declines. The browser
      // shows no such question at this point.
      if (surroundings === 'android') await answerHost(page, '取消')
      await upload(page, '上传照片')
      await upload(page, '上传照片', 1)
      await button(page, '提交').tap()
      // The first submission asks for the login, answered by the host in the app and through a
      // login form in the browser.
      if (surroundings === 'android') await answerHost(page, '登录')
      else await submitRider(page)
      // In the browser the login leads away and back, so the title is awaited before the form is
      // looked at.
      await expect(page).toHaveTitle('机主认证')
      await expect(page.getByText('点击重新上传')).toHaveCount(2)
      // The login does not send anything by itself. One request in all means that the earlier tap
      // sent none and this one did.
      await button(page, '提交').tap()
      await expect.poll(() => sent).toHaveLength(1)
      expect(sent).toMatchObject([{ autherid: 1001, goodId: 99, imgUrl: expect.stringMatching('/motorcycle/') }])
    })

  test('in a browser the model is typed, and the photo survives the way there', async ({ page }) => {
    // The model is prefilled from the address together with its id 7, which matters for what is
    // sent later.
    await open(page, '/approve-owner?brandName=北野&goodName=远行&goodsId=7', 'browser')
    // Uploaded before the model is typed on purpose, as it has to survive the change to the other
    // form and back.
    await upload(page, '上传照片')
    await page.getByText('手动输入车型').tap()
    await page.getByLabel('机器人型号').fill('')
    await tapAndHear(page, '完成', '请输入机器人品牌及机器人型号')
    await page.getByLabel('机器人型号').fill('手工版')
    await button(page, '完成').tap()
    await expect(page.getByText('北野 手工版')).toBeVisible()
    await upload(page, '上传照片', 1)
    const sent = watchCalls(page, /submitOwnerCertification/)
    await button(page, '提交').tap()
    await expect(page).toHaveURL(/approve-mycar/)
    // The typed name no longer belongs to id 7, so the id must be sent empty and not carried
    // along.
    expect(sent).toMatchObject([{ goodId: '', goodName: '手工版' }])
    // The draft that kept the form is removed after success, or it would fill in the next
    // application.
    expect(await stored(page, 'approveCar')).toBeNull()
  })

  test('a refused deletion keeps its dialog, and a failed record opens the filled form', async ({ page }) => {
    await open(page, '/approve-mycar')
    const cards = page.locator('article')
    // Read before anything is deleted, because the first card will then be another vehicle.
    const homeName = await cards.first().getByRole('heading').innerText()
    // The first card is the vehicle shown on the home page. Its deletion is refused until another
    // one is chosen, and the dialog stays open for the cancel button.
    await button(page, '删除').first().dispatchEvent('click')
    await tapAndHear(page, '确认删除', '请先更换首页展示的机型')
    await button(page, '取消').tap()
    await page.getByRole('radio').last().tap()
    await expect(page.getByRole('radio').last()).toBeChecked()
    await button(page, '删除').first().dispatchEvent('click')
    await tapAndHear(page, '确认删除', '删除成功！')
    await expect(cards).toHaveCount(3)
    // The count alone would not tell which card has gone, so the name noted at the start is looked
    // for as well.
    await expect(cards.filter({ hasText: homeName })).toHaveCount(0)

    const failedName = await cards.last().getByRole('heading').innerText()
    await button(page, '重新认证').tap()
    await expect(page.getByText('点击重新上传')).toHaveCount(2)
    const sent = watchCalls(page, /submitOwnerCertification/)
    await button(page, '提交').tap()
    await expect(page.getByText('恭喜机器人认证提交成功')).toBeVisible()
    // The id of the failed record is sent, so the old entry is renewed and no new one is created.
    // The heading joins brand and model with an en space, and the part before it is the brand.
    expect(sent).toMatchObject([{ id: 100104, brandName: failedName.split('\u2002')[0] }])
  })

  test("another rider's list is read-only, and an empty own list gives way to the form", async ({ page }) => {
    // The login has uid 1001, so this list belongs to someone else and must offer neither the
    // choice of the shown vehicle nor deletion.
    await open(page, '/approve-mycar?uid=3002')
    await expect(page.getByRole('heading', { name: '追风的阿杰' })).toBeVisible()
    await expect(page.getByText(/展示此机型|删除/)).toHaveCount(0)
    // Set after the other rider's list has loaded, so just the own list comes back as null, which
    // has to count as empty.
    await page.route(/fetchCertifiedVehicles/, route => route.fulfill({ json: { code: 0, data: null } }))
    await button(page, '我要申请认证机器人').tap()
    await expect(page).toHaveURL(/approve-owner/)
    // The empty own list must have given up its place in the history. If it had stayed there,
    // going back would open it and lead forward to the form again.
    await page.goBack()
    await expect(page).toHaveURL(/uid=3002/)
  })
})

test.describe('applications', () => {
  test('a creator renames, chooses directions, agrees and sees the application in review', async ({ page }) => {
    const sent = watchCalls(page, /submitCertification/)
    await open(page, '/zorbel-certification?pageType=creator', 'browser')
    await expect(page.getByText('创作擅长方向')).toBeVisible()
    await button(page, '立即申请').tap()
    await tapAndHear(page, '确认', '请输入昵称')
    await page.getByLabel('昵称', { exact: true }).fill('广告位')
    await tapAndHear(page, '确认', '内容含有违规信息')
    await page.getByLabel('昵称', { exact: true }).fill('山风')
    // The new name goes into review and is not yet confirmed, but the application sent at the end
    // already carries it.
    await tapAndHear(page, '确认', '昵称已进入审核！')

    // Ticking the box for other directions does not count as a choice until its text is filled in.
    await page.getByRole('checkbox', { name: '其他' }).tap()
    await tapAndHear(page, '立即申请', '请先选择创作擅长方向')
    await page.getByLabel('其他擅长方向').fill('露营')
    await page.getByRole('checkbox', { name: '热点资讯' }).tap()
    await tapAndHear(page, '立即申请', '请确认同意Velorn创作者协议！')
    // Leaves for the agreement and comes back. The directions are not entered again, so the
    // request at the end also proves that they were kept.
    await page.getByRole('link', { name: '《Velorn创作者协议》' }).tap()
    await expect(page).toHaveURL(/creator-argeement/)
    await page.goBack()
    await page.getByRole('checkbox', { name: '我已同意' }).check()
    await tapAndHear(page, '立即申请', '你的申请已经收到')
    await button(page, '立即申请').tap()
    await tapAndHear(page, '申请中', '正在审核中')
    await expect(page.getByRole('checkbox', { name: '热点资讯' })).not.toBeChecked()
    // One request, although the button was pressed again after the success. The typed text takes
    // the place of the label for other directions, and it follows the listed direction although
    // its box was ticked first.
    expect(sent).toEqual([{ uid: 1001, userName: '山风', type: 2, authorTag: '热点资讯,露营' }])
  })

  test('without the real-name check the green channel and the female kind lead to the verification', async ({
    page,
  }) => {
    await open(page, '/certification-states/9:3,out:2/zorbel-certification?pageType=creator')
    await page.getByText('外部平台创作者认证失败').tap()
    expect(await hostCalls(page, 'navigateRealPersonCertification')).toHaveLength(1)
    await page.goto('/certification-states/9:3/zorbel-certification?pageType=girlfriend')
    await button(page, '立即申请').tap()
    await expect(page.getByText('请先完成实人认证！')).toBeVisible()
  })

  test('a creator sends no second application while the state of the first is unknown', async ({ page }) => {
    // The nickname check is watched too, because no step of a second application may start while
    // the state is unknown.
    const sent = watchCalls(page, /checkNicknameUsable|submitCertification/)
    // The first status request fails with 503, and the later ones reach the server, where state 0
    // means that a review is running.
    await page.route(
      /fetchCertificationStatus.*type=2/,
      route => route.fulfill({ status: 503, json: { msg: '系统繁忙' } }),
      { times: 1 },
    )
    await open(page, '/certification-states/2:0/zorbel-certification?pageType=creator')
    await expect(page.getByText('创作擅长方向')).toBeVisible()
    // The tap shows that loading is going on and fetches the lost state. The label then changes by
    // itself, which the next line waits for.
    await tapAndHear(page, '立即申请', '加载中')
    await tapAndHear(page, '申请中', '正在审核中')
    expect(sent).toEqual([])
  })

  test('a refused state is asked for again at a tap and at a return', async ({ page }) => {
    // Each call arms one refusal. The answer arrives properly but with an error code, a different
    // case from a broken connection.
    const refuse = () =>
      page.route(/fetchCertificationStatus.*type=[28]/, route => route.fulfill({ json: { code: 5 } }), { times: 1 })
    await refuse()
    await open(page, '/certification-states/9:3/zorbel-certification?pageType=creator')
    // The first tap may just fetch the state again, so the tap is repeated until the host has been
    // called.
    await expect(async () => {
      await button(page, '去申请').tap()
      expect(await hostCalls(page, 'navigateRealPersonCertification')).toHaveLength(1)
    }).toPass()
    await refuse()
    await page.goto('/zorbel-certification?pageType=girlfriend')
    // The refused answer must be in before the return, so that the button can come only from the
    // new request.
    await page.waitForLoadState('networkidle')
    await comeBack(page)
    await expect(button(page, '立即申请')).toBeVisible()
  })

  test('a female rider confirms her gender, sends her photo and returns to the review', async ({ page }) => {
    const sent = watchCalls(page, /submitCertification/)
    await open(page, '/zorbel-certification?pageType=girlfriend')
    await page.waitForLoadState('networkidle')
    await button(page, '立即申请').tap()
    // The page asks about the gender first, and the form opens after this confirmation.
    await button(page, '继续申请').tap()
    await expect(page).toHaveURL(/submit-certification\?type=girlfriend$/)
    await page.getByRole('checkbox').check()
    await tapAndHear(page, '提交申请', '请上传身份证照片')
    await upload(page, '手持身份证拍照')
    await tapAndHear(page, '提交申请', '申请成功')
    await expect(page.getByText('审核中，请等待1-3个工作日')).toBeVisible()
    // The photo field ends in a comma, so even a single picture is written as a list with a
    // separator behind it.
    expect(sent).toEqual([{ userName: 'rider', type: 8, certImg: expect.stringMatching(/jpeg,$/) }])
  })

  test('binding a phone keeps the login and opens the way to the occupation form', async ({ page }) => {
    // The user record and the token lie in separate entries, and the record has no token inside.
    // The last storage check depends on that.
    await page.addInitScript(() => Object.assign(localStorage, { user: '{"uid":1001}', token: 'token-of-rider' }))
    // The route handler reads this variable at each request, so a new value takes effect with the
    // next answer.
    let profile: object = { mobile: '13800000001' }
    await page.route(/fetchPersonalInfo/, route => route.fulfill({ json: { code: 0, data: profile } }))
    await open(page, '/certification-states/2:1/zorbel-certification?pageType=authentication')
    await expect(button(page, '立即申请')).toBeVisible()
    // Puts the record back to its short form after loading, so a token found in it later must come
    // from binding the phone.
    await page.evaluate(() => localStorage.setItem('user', '{"uid":1001}'))
    await button(page, '去绑定>>').tap()
    // The answer is awaited together with the saving. Were the profile changed sooner, the reply
    // meant to lack a uid could already contain one.
    await Promise.all([page.waitForResponse(/fetchPersonalInfo/), answerHost(page, '保存修改')])
    // A profile without a uid is ignored, so the link stays.
    profile = { ...profile, uid: 1001 }
    await button(page, '去绑定>>').tap()
    await answerHost(page, '保存修改')
    await expect(page.getByText('已完成')).toHaveCount(2)
    // The refreshed profile has no token, so the page must have added the existing one to the
    // record. Otherwise binding a phone would end the login.
    expect(await page.evaluate(() => localStorage.getItem('user'))).toContain('token-of-rider')
    await button(page, '立即申请').tap()
    await expect(page).toHaveURL(/authentication-certification/)
  })
})

test.describe('proofs', () => {
  // Fills in the name, the number and both sides of the card, the part shared by the real-name
  // form and the form for outside creators.
  async function fillRealName(page: Page) {
    await page.getByLabel('真实姓名').fill('林晓')
    await page.getByLabel('身份证号').fill('310000199001010000')
    await upload(page, '身份证人像面')
    await upload(page, '身份证国徽面')
  }

  test('an outside creator survives the agreement and sends the real name first', async ({ page }) => {
    const sent = watchCalls(page, /submit(ExternalCreator)?Certification/)
    await open(page, '/submit-certification?type=out&status=2')
    await fillRealName(page)
    await page.getByLabel('其他平台名称').fill('某视频')
    await page.getByLabel('对应账号名称').fill('林晓在路上')
    await upload(page, '上传平台截图')
    await page.getByRole('checkbox', { name: '骑行技巧' }).tap()
    await page.getByRole('link', { name: '《Velorn创作者协议》' }).tap()
    await expect(page).toHaveURL(/creator-argeement/)
    // The form has really been taken down, so the values found after going back come from a stored
    // draft.
    await expect(page.getByLabel('真实姓名')).toHaveCount(0)
    await page.goBack()
    await expect(page.getByRole('checkbox', { name: '骑行技巧' })).toBeChecked()
    // The draft is removed as soon as it has been read back, so it cannot fill the form a second
    // time.
    expect(await stored(page, 'approveData')).toBeNull()
    // This press comes before the consent is given, and the empty list two steps later shows that
    // it sent nothing.
    await button(page, '提交申请').tap()
    await page.getByRole('checkbox', { name: '我已同意' }).check()
    expect(sent).toEqual([])
    await tapAndHear(page, '提交申请', '申请成功')
    // The order of the entries is checked: the real name goes out first and the outside account
    // second.
    expect(sent).toMatchObject([
      { type: 9, manageName: '林晓', certImg: '' },
      { platformType: 1, platformAccount: '林晓在路上', authorTag: '骑行技巧' },
    ])
    // A plain reload finds no draft and starts with an empty form.
    await page.reload()
    await expect(page.getByRole('checkbox', { name: '骑行技巧' })).not.toBeChecked()
  })

  test('the real name alone needs no consent, and is not sent again once it has passed', async ({ page }) => {
    const sent = watchCalls(page, /submit(ExternalCreator)?Certification/)
    // With status 1 the real name has already passed, so an empty form may be submitted and must
    // send nothing.
    await open(page, '/submit-certification?type=creator&status=1')
    await button(page, '提交').tap()
    await page.goto('/submit-certification?type=creator')
    await fillRealName(page)
    await tapAndHear(page, '提交', '提交成功')
    // Counts both visits: none from the first and one from the second, although no consent box was
    // ticked.
    expect(sent).toHaveLength(1)
  })

  test('an occupation shows its tip safely, and its draft returns without the list', async ({ page }) => {
    // The first trade has no list of occupations and must not break the selection. The tip mixes
    // harmless markup with a picture whose error handler would throw if it ran.
    const list = [
      { name: '空行业' },
      { name: '传媒', list: [{ name: '记者', tip: '<b>记者证</b><img src=x onerror="throw 1">' }] },
    ]
    // The list is encoded twice: data holds a string that is itself JSON and has to be parsed
    // again.
    await page.route(/fetchProfessionList/, route => route.fulfill({ json: { data: JSON.stringify(list) } }))
    // Playwright tries the newest route first, so this one takes the first request and fails it,
    // and the one above answers from the second on.
    await page.route(/fetchProfessionList/, route => route.abort(), { times: 1 })
    const sent = watchCalls(page, /submitCertification/)
    await open(page, '/authentication-certification')
    await tapAndHear(page, '提交', '请选择从事职业')
    // The list was lost on loading, so opening the selection has to ask for it again.
    await page.getByRole('button', { name: '从事职业' }).tap()
    await page.getByText('传媒').tap()
    await page.getByRole('radio', { name: '记者' }).tap()
    await expect(page.locator('b', { hasText: '记者证' })).toBeVisible()
    // The bold text is shown as markup, while no element in the page may keep the handler
    // attribute.
    await expect(page.locator('[onerror]')).toHaveCount(0)
    await page.getByLabel('单位/组织').fill('骑行周刊')
    await page.getByLabel('职位/称号').fill('主笔')
    await upload(page, '添加图片')
    await page.getByRole('link', { name: '《隐私协议》' }).tap()
    await expect(page.getByLabel('单位/组织')).toHaveCount(0)
    // From here on the list cannot be fetched, so the chosen occupation can come back only from
    // the draft.
    await page.route(/fetchProfessionList/, route => route.abort())
    await page.goBack()
    // The complaint about the consent comes last, which shows that the occupation and the other
    // fields are filled. The consent itself has to be given again.
    await tapAndHear(page, '提交', '请阅读并同意《用户协议》和《隐私协议》')
    // The whole line counts, also beside its words.
    await page.locator('.consent-line').tap({ position: { x: 330, y: 16 } })
    await tapAndHear(page, '提交', '你的申请已经收到')
    await expect.poll(() => hostCalls(page, 'close')).toHaveLength(1)
    // The trade is sent as careerLeader and the occupation within it as engageInProfession.
    expect(sent).toMatchObject([
      { type: 15, manageName: '职业', careerLeader: '传媒', engageInProfession: '记者', position: '主笔' },
    ])
  })
})
