/*
 * Checks article, moment, topic, preview and news pages, from what they display to the requests
 * and host calls that a tap sets off. The server's answers are used as they come, unless a test
 * replaces one through page.route, mostly with the small builders below. surround puts a page into
 * the app or a mini program, and logIn precedes the visit wherever a reader's account is needed.
 * Several tests open one address after another in the same page, so routes set earlier in a test
 * still apply to its later visits.
 */
import type { Page, Route } from '@playwright/test'
import { watchRequests } from './watchers'
import { answerHost, expect, hostCalls, logIn, surround, test } from './world'

const detailCall = '**/businessEssayController/action-22004?*'
const likeCall = '**/action-20069v2'

/**
 * Builds a route handler that replies with data in the envelope of a successful answer, code 0.
 * The outer call fixes the data, and Playwright calls the inner function for each matching
 * request.
 */
const answer = (data: unknown) => (route: Route) => route.fulfill({ json: { code: 0, data } })
/**
 * The fields of more are spread last and win over the defaults: a test that passes autherid 3002
 * gets that author and keeps the title 标题.
 */
const article = (more: object) =>
  answer({ id: 5, type: 'essay_detail', autherid: 3001, auther: '南风', title: '标题', ...more })

/**
 * Looks for the top heading only, so the same title on a card for related content does not count.
 * It returns the promise of the check, which the caller must await.
 */
const isOpen = (page: Page, title: string) => expect(page.getByRole('heading', { name: title, level: 1 })).toBeVisible()

test('an article reads as written, and its pictures load as the reader comes near', async ({ page }) => {
  await page.goto('/details-article/301')
  await isOpen(page, '从杭州到千岛湖')
  await expect(page).toHaveTitle(/从杭州到千岛湖/)
  await expect(page.getByText('2.4万浏览')).toBeVisible()
  await expect(page.getByText('收到35个礼物')).toBeVisible()
  await expect(page.getByText('原创作品版权归作者和Velorn所有')).toHaveCount(1)

  const pictures = page.locator('.zorbel-picture-area')
  await expect(pictures.first()).toHaveAttribute('src', /dawn/)
  // The last picture must have no address yet. If it had one on opening, the check after scrolling
  // would prove nothing about loading on approach.
  await expect(pictures.last()).not.toHaveAttribute('src')
  await pictures.last().scrollIntoViewIfNeeded()
  await expect(pictures.last()).toHaveAttribute('src', /home/)

  await pictures.last().click()
  await expect(page.locator('.v-swipe')).toContainText('9 / 9')
  await page.goBack()
  // Going back closes the viewer and leaves the article in place. The list demands exactly two
  // linked articles in this order, the second of them without text.
  await expect(page.locator('zorbel-article')).toHaveText([/墨绿色的一周/, ''])
  // The linked article opens in a tab of its own. The popup is awaited together with the tap,
  // since it may appear before the click has resolved.
  const [linked] = await Promise.all([page.waitForEvent('popup'), page.getByText('墨绿色的一周').first().click()])
  await expect(linked).toHaveURL('/details-article/302?isMiniLogin=false&type=essay_detail')
})

test('nothing in an article runs in the page', async ({ page }) => {
  // Four ways to run code are laid out: a script element, an error handler on a picture that
  // cannot load, a load handler on one that can, and a javascript: link. All would set the title
  // to 'ran', so one check of the title at the end covers them. The broken data attribute must not
  // keep its picture from being shown.
  const markup = `<p class="zorbel-paragraph">开头<script>document.title='ran'</script><img src="/x" onerror="document.title='ran'"></p>
    <img class="zorbel-picture-area" src="/static/img/a.jpg" data="{broken" onload="document.title='ran'">
    <a class="zorbel-link-mes" href="javascript:document.title='ran'">链接</a>`
  await page.route(detailCall, article({ webHtmlDownloadUrl: '/resource/bad.html' }))
  await page.route('**/resource/bad.html', route => route.fulfill({ body: markup }))
  await page.goto('/details-article/5')
  await page.getByText('链接').click()
  // The picture has to receive its address before the title is judged, because its load handler
  // could not fire earlier.
  await expect(page.locator('.zorbel-picture-area')).toHaveAttribute('src', /a\.jpg/)
  await expect(page).toHaveTitle('标题')
})

test('videos of the outside site and in the cloud get their players, lost ones at a tap', async ({ page }) => {
  // One pattern covers both player scripts, so all three places fail at first.
  const players = /outside\/(youku|cloud)/
  await page.route(players, route => route.abort())
  await page.goto('/details-article/303')
  const places = page.locator('.youkuplayers, [id^=id_video_container]')
  await expect(places).toHaveText(Array(3).fill('加载失败，点击重试'))
  await page.unroute(players)
  // The tap falls on the last place alone, yet all three must recover, including those that were
  // not tapped.
  await places.last().click()
  await expect(places).toHaveText(['▶ XNTgwMzE2NA', '▶ 5285890', '▶ 5285891'])
})

test('empty states: deleted, not there, malformed id, no network, no markup', async ({ page }) => {
  await page.goto('/details-article/404')
  await expect(page.getByText('内容已被作者删除')).toBeVisible()
  await page.goto('/details-article/5')
  await expect(page.getByText('暂无数据')).toBeVisible()
  await page.goto('/details-article/abc')
  await expect(page.getByText('暂无数据')).toBeVisible()
  // Here the head of the article arrives and its text does not: the title must stand, with the
  // message in place of the text alone.
  await page.goto('/details-article/305')
  await isOpen(page, '正文丢失的文章')
  await expect(page.getByText('获取数据失败，请稍后再试')).toBeVisible()
  // The route is set this late because the visits above need real answers. Article 301 opens in
  // other tests, so the message here can come only from the lost connection.
  await page.route(detailCall, route => route.abort())
  await page.goto('/details-article/301')
  await expect(page.getByText('网络连接失败，请稍后再试')).toBeVisible()
})

test('likes count once, also from nothing, and stay; a refusal changes nothing', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/details-article/302')
  const like = page.getByRole('button', { name: /^赞/ })
  await like.click()
  // This first tap is made without a login. When the question that follows at the host is answered
  // with 取消, the page must stay where it is.
  await answerHost(page, '取消')
  await expect(page).toHaveURL('/details-article/302')

  await logIn(page)
  await page.goto('/details-article/302')
  const request = page.waitForRequest(likeCall)
  // Two quick taps must come to one like. The count of 327 is read again after a reload, which
  // shows that the server holds it and not just the page.
  await like.dblclick()
  expect((await request).postDataJSON()).toMatchObject({
    autherid: 1001,
    code: 'collect',
    id: '302',
    idtype: 'essay_detail',
  })
  await expect(like).toContainText('327')
  await page.reload()
  await expect(like).toContainText('327')

  // This answer arrives in good order but with a code other than 0. Its msg is shown to the
  // reader, and the count must neither rise nor fall.
  await page.route(likeCall, route => route.fulfill({ json: { code: 9, msg: '操作太频繁' } }))
  await like.click()
  await expect(page.getByText('操作太频繁')).toBeVisible()
  await expect(like).toContainText('327')
})

test("an author's certification opens their vehicles, and a linked brand opens under its name", async ({ page }) => {
  const certifyList = [{ type: 3, status: 1, certifyName: '认证车主' }]
  const link = [{ id: 3, relationType: 'brand_detail', content: '北野' }]
  // All three fields go into the same answer: the certification is a button that leads to the
  // author's vehicles, the link one that leads to the brand.
  await page.route(detailCall, article({ autherid: 3002, certifyList, link }))
  await page.goto('/details-article/5')
  await page.getByRole('button', { name: '认证车主' }).click()
  await expect(page).toHaveTitle('TA的机器人认证')
  await page.goBack()
  await page.getByRole('button', { name: '北野 品牌' }).click()
  await isOpen(page, '北野')
  await expect(page).toHaveTitle('北野')
})

test('following an author stays after a reload', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto('/details-article/301')
  await page.getByRole('button', { name: '关注' }).click()
  await expect(page.getByRole('button', { name: '关注' })).toHaveCount(0)
  await page.reload()
  // The article has to be open before the buttons are counted. On a page still loading there are
  // none either, and the check would pass without proof.
  await isOpen(page, '从杭州到千岛湖')
  await expect(page.getByRole('button', { name: '关注' })).toHaveCount(0)

  // One who wrote several moments is followed in all of them.
  await page.goto('/vehicle-details/1024')
  // Starts from the cards, keeps those whose author line bears this name, and takes the follow
  // button inside each. The buttons of other authors stay out of the count.
  const theirs = page
    .getByRole('link')
    .filter({ has: page.locator('.who', { hasText: '追风的阿杰' }) })
    .getByRole('button', { name: '关注' })
  // Two buttons must be there before the tap. Only then does a count of 0 after a single tap show
  // that the second card followed the first.
  await expect(theirs).toHaveCount(2)
  await theirs.first().click()
  await expect(theirs).toHaveCount(0)
})

test('the follow button stays when the server answers that the reader does not follow', async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  const sent = watchRequests(page, 'followUser')
  // One request to follow is answered with 2, the server's word for not following, although the
  // call succeeded. The next request passes to the server.
  await page.route('**/web/followUser', answer(2), { times: 1 })
  await page.goto('/details-article/301')
  const follow = page.getByRole('button', { name: '关注' })
  // The second tap counts only once the page has read the answer to the first.
  await expect(async () => {
    // A tap made while the first answer is still being read may have no effect, so the block is
    // repeated until two requests are out. Once they are, no further tap may be tried: the button
    // is about to vanish, and the click would wait for it in vain.
    if (sent.length < 2) await follow.click()
    expect(sent).toHaveLength(2)
  }).toPass()
  await expect(follow).toHaveCount(0)
})

test("a modification case opens the host's page for it, as the publisher or as a reader", async ({ page }) => {
  await surround(page, 'android')
  await logIn(page)
  await page.goto('/details-article/302')
  await page.getByText('编辑案例').first().click()
  // Takes the first argument of the first call. The values in urlParam are strings, as expected
  // for '302', and a number in their place would fail the match.
  const [[target]] = await hostCalls(page, 'navigate')
  expect(target).toMatchObject({
    relationType: 'url_router_link',
    jumpUrl: './static-refitting',
    urlParam: { essayId: '302', linkType: 'modify_paint', isEdit: '1', garage: '1', transform_id: '7001' },
  })
})

test('a comment needs a login, is written over the article and counts', async ({ page }) => {
  await page.goto('/details-article/302?type=oss')
  await page.getByRole('button', { name: '评论...' }).click()
  await expect(page).toHaveURL('/login')

  await logIn(page)
  await page.goto('/details-article/302?type=oss')
  await isOpen(page, '墨绿色的一周')
  // The hash opens the comment form above the article, and the heading is checked again after
  // sending. The button further down leads to another form, with its own placeholder and message
  // of success.
  await page.evaluate(() => (location.hash = 'details-article'))
  await page.getByPlaceholder('请填写评论内容').fill('颜色真好看')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('回复成功')).toBeVisible()
  await isOpen(page, '墨绿色的一周')
  await page.getByRole('button', { name: '评论...' }).click()
  await page.getByPlaceholder('评论一下...').fill('收藏了')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('评论成功')).toBeVisible()
})

test('in a mini program an article is liked, collected and copied as its user; what is refused turns back', async ({
  page,
}) => {
  await surround(page, 'mini')
  // The request for the article goes out while the page loads, so the wait has to stand before the
  // visit.
  const request = page.waitForRequest(detailCall)
  await page.goto('/details-article/302?token=mini&uid=77')
  // The reader comes from the address alone: uid is sent both under its own name and as autherid,
  // along with the token. toEqual allows no further parameters.
  expect(Object.fromEntries(new URL((await request).url()).searchParams)).toEqual({
    id: '302',
    autherid: '77',
    uid: '77',
    token: 'mini',
  })
  const like = page.getByRole('button', { name: '赞', exact: true })
  await like.click()
  await expect(like).toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('button', { name: '复制口令' }).click()
  await expect(page.getByText('复制成功')).toBeVisible()
  await expect(page.getByText('加个油')).toHaveCount(0)

  await page.route('**/web/collectFromMiniProgram', route => route.abort())
  await page.getByRole('button', { name: '收藏' }).click()
  await expect(page.getByText('网络超时')).toBeVisible()
  // The collecting was lost on the way, so the button must not be left pressed.
  await expect(page.getByRole('button', { name: '收藏' })).toHaveAttribute('aria-pressed', 'false')

  // Without a login in its address a page has none.
  await page.goto('/details-article/302')
  await like.click()
  await expect(page.getByText('请先登录小程序')).toBeVisible()
})

test('a moment shows what it passes on, where it belongs and what it sells', async ({ page }) => {
  await page.goto('/circle-article/311?sourceType=1')
  await expect(page.getByText('第三天，折多山垭口放晴了')).toBeVisible()
  await expect(page).toHaveTitle('阿布在路上在圈子发现了新秘密')
  await expect(page.getByText('成都骑士圈')).toBeVisible()
  await expect(page.getByText('甘孜藏族自治州 · 折多山垭口')).toBeVisible()
  await expect(page.getByText('当前动态数据为二手车或者红包')).toBeVisible()

  await page.goto('/circle-article/312')
  // The author of the moment that was passed on is a button of its own and leads to that author's
  // page, not to the moment.
  await page.getByRole('button', { name: '@蔚蓝骑行日记:' }).click()
  await expect(page).toHaveURL(/\/home-page\?id=1002/)
})

test('the answers of a topic, by either order; the slower answer of the first order is dropped', async ({ page }) => {
  // The handler below puts the real function here once the held request has arrived. Until then
  // the empty one stands in its place, so a call would do nothing. A second matching request would
  // replace the function that frees the first.
  let release = () => {}
  await page.route('**/web/fetchTopicAnswers?*digest=1', async route => {
    await new Promise<void>(resolve => (release = resolve))
    await route.continue()
  })
  await page.goto('/circle-article/321')
  await page.getByText('精选排序').click()
  // While the answers are still on their way, the page must not claim that there are none.
  await expect(page.getByText('0个回答')).toHaveCount(0)
  // exact keeps the label 最新排序 out, which contains the same two characters.
  await page.getByText('最新', { exact: true }).click()
  await expect(page.getByText('23个回答')).toBeVisible()
  const first = page.locator('.feed-tip').first()
  await expect(first).toContainText('小时前')
  // The older answer is let go only after the new order is on show. The label, the 20 cards and
  // the link to all answers must then remain; that link is there because 23 answers exist and 20
  // are listed.
  release()
  await expect(page.getByText('最新排序')).toBeVisible()
  await expect(page.locator('.feed-tip')).toHaveCount(20)
  await expect(page.getByText('查看全部回答')).toBeVisible()
  await expect(page.getByText('加个油')).toHaveCount(0)

  // Without this the request of the next topic could be caught by the same handler, with nobody to
  // let it go.
  await page.unroute('**/web/fetchTopicAnswers?*digest=1')
  await page.goto('/circle-article/322')
  await expect(page.getByText('还没有回答')).toBeVisible()
})

test('previews and news articles', async ({ page }) => {
  await page.goto('/preview-article?key=draft')
  await expect(page.getByText('周五下班')).toBeVisible()
  await page.goto('/preview-article?key=old')
  await expect(page.getByText('预览已过期，请重新生成')).toBeVisible()
  await page.goto('/growth-news-detail?id=351')
  await expect(page.getByText('总装线上的最后一次检查')).toBeVisible()
  await expect(page.getByText('原创作品版权归作者和Velorn所有')).toBeVisible()
  await page.goto('/growth-news-detail')
  await expect(page.getByText('暂无数据')).toBeVisible()
  // The content breaks off in the middle of its JSON. The page must treat that as no data and
  // still show its closing note.
  await page.route(/fetchGrowthNewsDetail/, answer({ id: 5, content: '[{' }))
  await page.goto('/growth-news-detail?id=5')
  await expect(page.getByText('暂无数据')).toBeVisible()
  await expect(page.getByText('本文由用户自行发布')).toBeVisible()
})

test('cards that a reader has seen are told by the twenty, the tapped one at once', async ({ page }) => {
  // Holds one entry per report, each being the list of cards told in it. The handler answers by
  // itself, so no report reaches the server.
  const told: { id: string; clickTimes: number }[][] = []
  await page.route('**/web/reportExposures', route => {
    told.push(route.request().postDataJSON().exposures)
    return route.fulfill({ json: { code: 0 } })
  })
  await page.goto('/pieces/feed')
  await expect(page.locator('.feed-tip')).toHaveCount(1000)
  // Scrolling by script brings no touch with it, so the end of a touch is sent by hand. A distance
  // of 0 gives the page that signal without moving it.
  const look = (further: number) =>
    page.evaluate(distance => {
      window.scrollBy(0, distance)
      window.dispatchEvent(new Event('touchend'))
    }, further)
  while (!told.length) await look(300)
  // The set drops repeated ids, so a size of 20 means twenty different cards in the first report.
  expect(new Set(told[0].map(({ id }) => id)).size).toBe(20)

  await look(0)
  // While the report was on its way, the page has scrolled on.
  const id = await page.locator('.feed-tip').evaluateAll(cards => {
    // Both edges must lie inside the window. In one 800 high, a card from 10 to 790 counts and one
    // starting at -5 does not; tapping that one could make Playwright scroll first and so change
    // what is in view.
    const isWhole = ({ top, bottom }: DOMRect) => top > 0 && bottom < window.innerHeight
    return cards.find(card => isWhole(card.getBoundingClientRect()))?.id
  })
  // The id is matched as an attribute because a selector with # would not be valid for an id that
  // begins with a digit.
  await page.locator(`.feed-tip[id="${id}"] .feed-content`).click()
  // The tapped card is told without waiting for another twenty. The report still takes a moment,
  // so all reports so far are searched until it appears.
  await expect.poll(() => told.flat()).toContainEqual(expect.objectContaining({ id, clickTimes: 1 }))
})

test('related content opens what it names, by its kind', async ({ page }) => {
  const video = {
    id: 1,
    type: 'video_detail',
    subject: '一分钟看懂压弯',
    img: [{ imgUrl: '/static/img/scene/lean.png' }],
  }
  const bare = { id: 2, type: 'essay_detail', subject: '没有图片的文章', img: [] }
  await surround(page, 'android')
  await page.route('**/web/fetchRecommendFeed?*', route => route.fulfill({ json: { code: 0, data: [video, bare] } }))
  // Taps the titles in turn and returns what the host was asked to open. slice keeps as many calls
  // as there were titles, leaving out any made before. JSON.stringify makes the type of the id
  // visible: the number 1 gives video_detail 1, a string would keep its quotes.
  async function opened(address: string, titles: string[]) {
    await page.goto(address)
    for (const title of titles) await page.getByText(title).click()
    const targets = (await hostCalls(page, 'navigate')).slice(-titles.length).map(([target]) => Object(target))
    return targets.map(({ relationType, id }) => `${relationType} ${JSON.stringify(id)}`)
  }

  expect(await opened('/details-article/301', [video.subject])).toEqual(['video_detail 1'])
  // The piece without a picture was in the same answer as the video, which has been tapped by now,
  // so its absence is not a matter of waiting.
  await expect(page.getByText(bare.subject)).toHaveCount(0)
  expect(await opened('/topic/321', ['后视镜贴膜'])).toEqual(['topic_detail 322'])
  expect(await opened('/pieces/related', ['新国标', '油价', '跑高原', '雨天', '值得'])).toEqual([
    'news_detail 11',
    'info_detail 12',
    'thread_detail 21',
    'video_detail 5',
    'moment_detail 72',
  ])
})
