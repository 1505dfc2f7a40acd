/*
 * Checks that opening campaign pages and tapping through them posts the right tracking events.
 * Each row of `visits` holds an address, the targets to tap in order and the parameters expected
 * for each event id. The loop at the end makes a test of every row: it starts watching, opens the
 * page, clicks the targets and polls until the posted events match.
 */
import type { Page } from '@playwright/test'
import { watchEvents } from './watchers'
import { expect, logIn, surround, test } from './world'

/**
 * Both helpers return a function of the page, so that `visits` can be written down before any test
 * has one.
 */
const named = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true })
const found = (selector: string) => (page: Page) => page.locator(selector)

/** A page, what is tapped on it in turn, and the events that must be posted. */
const visits: [address: string, taps: ReturnType<typeof found>[], events: Record<string, object[]>][] = [
  [
    '/zt/2018/12/defining-templates?activityId=2901',
    [named('发布动态'), found('.news-row')],
    {
      P_ZT0388: [{ id: '2901' }],
      A_ZT0388002229: [{ id: '2901' }],
      A_ZT0388002227: [{ id: '2901', reality_id: expect.anything(), reality_type: expect.stringMatching(/_detail$/) }],
    },
  ],
  [
    '/zt/2022/4/1/subject-template-new?activityId=2972',
    [named('全盔一顶'), named('了解新车'), found('.campaign-bar .button')],
    {
      P_YYHD0662: [{ activity_id: '2972' }],
      A_YYHD0678003864: [{ activity_id: '2972', name: '全盔一顶' }],
      A_YYHD0678003862: [{ activity_id: '2972', name: '了解新车' }],
      A_YYHD0662003782: [{ activity_id: '2972', locat: '底部' }],
    },
  ],
  [
    '/zt/2022/4/27/main-venue-template?activityId=3201',
    [found('.vehicle-card'), found('.venue-circles button'), named('查看更多'), named('分享')],
    {
      A_YYHD0674003838: [
        { activity_id: '3201', goods_id: '', car_id: expect.stringMatching(/^\d+$/) },
        { activity_id: '3201', id: '1010', type: '车库' },
      ],
      A_YYHD0674003840: [{ name: '成都骑士圈', hoopId: 81 }],
      A_YYHD0674003839: [{ topic_id: '2961', reality_id: 0 }],
      A_YYHD0674003866: [{ activity_id: '3201' }],
    },
  ],
  [
    '/zt/2024/4/ugc-activity-template?activityId=3213',
    [found('.essay-tile [role=link]'), named('投票'), named('立即参与'), named('发动态')],
    {
      P_YYHD0746: [{ activity_id: '3213' }],
      A_YYHD0746004154: [{ activity_id: '3213', reality_id: 32_001, tab: '全部投稿' }],
      A_YYHD0746004155: [{ activity_id: '3213', reality_id: 32_001 }],
      A_YYHD0746004156: [{ tab: '立即参与' }, { tab: '发动态' }],
    },
  ],
]

for (const [address, taps, events] of visits)
  test(`${address} posts its events`, async ({ page }) => {
    await surround(page, 'android')
    await logIn(page)
    // Watching must start before the page opens, or events posted while it loads would be missed.
    const posted = await watchEvents(page)
    await page.goto(address)
    // The event goes straight to the element, without the checks for visibility and covering
    // layers that a real tap makes.
    for (const target of taps) await target(page).first().dispatchEvent('click')
    // Extra parameters are ignored, but the number and order of the events under an id must match.
    // The id is also the message on failure.
    for (const [id, params] of Object.entries(events)) await expect.poll(() => posted(id), id).toMatchObject(params)
  })
