/*
 * Checks where each kind of content record leads, in a browser and in the app. The table calls the
 * three openers and compares the address that reaches `goTo`; the tests after it cover content
 * without a web page, empty links and the host's screens. `window.isClient` is the shared switch
 * between the two worlds, and the mocks share their call records, so both are reset around each
 * test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { goTo } from '@/frame/page'
import { skipBannerDetail, skipContentDetail, skipDetail } from './open-content'

// `openInNewView` stays real: the last test needs it to reach the `navigate` spy with the full
// address.
vi.mock('@/frame/page', async original => ({ ...(await original()), goTo: vi.fn() }))
vi.mock('@/frame/open-app', () => ({ openAppOrDownload: vi.fn() }))
const navigate = vi.spyOn(AppCall, 'navigate').mockReturnValue(undefined)

// Drops the recorded calls and keeps the stubs. Without it, calls from earlier rows would break
// the "exactly once" checks.
beforeEach(() => vi.clearAllMocks())
afterEach(() => (window.isClient = false))

// Addresses are compared whole, so encoding and the order of parameters count. The record openers
// fill a missing title with "Velorn", as in `/routeshare/88?subject=Velorn`; `skipDetail` itself
// adds none, hence the bare `/routeshare/88`.
it.each<[what: string, open: () => void, address: string]>([
  [
    'an article, its title encoded',
    () => skipDetail({ type: 'essay_detail', id: 5, subject: '100% #山路' }),
    '/details-article/5?subject=100%25%20%23%E5%B1%B1%E8%B7%AF',
  ],
  ['a short topic', () => skipDetail({ type: 'short_topic', id: 7 }), '/topic-homepage?id=7&relatedType=0'],
  [
    'a brand, under its name',
    () => skipDetail({ type: 'brand_detail', id: 3, subject: 'Kite' }),
    '/brand-detail?id=3&name=Kite',
  ],
  [
    "a brand, not under the app's name",
    () => skipContentDetail({ type: 'brand_detail', relatedId: 3 }),
    '/brand-detail?id=3',
  ],
  [
    'a link by its second field',
    () => skipContentDetail({ type: 'link', link: '', linkUrl: 'https://a.example/' }),
    'https://a.example/',
  ],
  [
    'a campaign, its address left alone',
    () => skipContentDetail({ type: 'activity', link: '/zt/a?to=%2Fb', subject: 'a&b' }),
    '/zt/a?to=%2Fb&subject=a%26b',
  ],
  [
    'a travelogue',
    () => skipContentDetail({ type: 'travel_detail', relatedId: '', businessId: 88 }),
    '/routeshare/88?subject=Velorn',
  ],
  ['a travelogue that a link card names', () => skipDetail({ type: 'routeshare', id: 88 }), '/routeshare/88'],
  [
    'a trip of one',
    () => skipContentDetail({ type: 'route_detail', businessId: 1, relatedid: 88, title: '第一天' }),
    '/route/88?subject=%E7%AC%AC%E4%B8%80%E5%A4%A9',
  ],
  [
    'what a banner names',
    () => skipBannerDetail({ type: 'banner_detail', content: 'car_detail', jumpLink: '1024' }),
    '/vehicle-details/1024?subject=Velorn',
  ],
  [
    'a plain item among banners',
    () => skipBannerDetail({ type: 'thread_detail', relatedid: 9, subject: '帖' }),
    '/posts/9?subject=%E5%B8%96',
  ],
])('opens in a browser %s', (_, open, address) => {
  open()
  expect(goTo).toHaveBeenCalledExactlyOnceWith(address)
})

it('leads browsers to the app for what only the app shows, and ignores links to nowhere', () => {
  skipDetail({ type: 'news_detail', id: 5 })
  expect(openAppOrDownload).toHaveBeenCalledOnce()
  // The title alone mustn't make an address: with no link, `openCampaign` stops at the empty
  // string before it adds the subject.
  skipContentDetail({ type: 'activity', subject: '活动' })
  skipBannerDetail({ type: 'banner_detail', content: 'link' })
  // The two empty addresses come from the campaign and the banner; the news item went to
  // `openAppOrDownload` and adds no call here.
  expect(vi.mocked(goTo).mock.calls).toEqual([[''], ['']])
})

it('opens in the app the screen of the host, else the web page in a view of its own', () => {
  window.isClient = true
  // A person has a web page too, but isn't listed in `webPagesInApp`, so the host gets the target
  // itself.
  skipDetail({ type: 'person_detail', id: 7, subject: '个人主页' })
  expect(navigate).toHaveBeenLastCalledWith({ type: 'person_detail', id: 7, subject: '个人主页' })
  skipDetail({ type: 'routeshare', travelId: 88 })
  expect(navigate).toHaveBeenLastCalledWith({ type: 'url_router_link', jumpUrl: `${location.origin}/routeshare/88` })
  expect(goTo).not.toHaveBeenCalled()
})
