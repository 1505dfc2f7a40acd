/*
 * Pins down where a reader is sent from a given page: the address that opens the app, the
 * download, and whether a launch is needed at all. The tests steer this through what the code
 * reads: the path, set without loading a page, the flags on `window`, the package kept in session
 * storage and the shared store.
 */
import { beforeEach, expect, test } from 'vitest'
import { rootStore, useFrameStore } from '../store'
import { appAddress, downloadAddress, isLaunchNeeded } from './addresses'
import { keepPackage } from './package-address'

// A package kept by one case would otherwise be offered as the next case's download.
beforeEach(() => sessionStorage.clear())

const here = (path: string) => history.replaceState(null, '', path)
const own = (path: string) => encodeURIComponent(location.origin + path)

test('the app is asked to open the page on screen, without the session that came in its address', () => {
  here('/topic/5?token=secret&x=1')
  expect(appAddress()).toBe(`norvala://open.velorn.example/?jumpUrl=${own('/topic/5?x=1')}`)
})

test('a page names another target for itself only', () => {
  here('/zt/ugc?activityId=3')
  // The store still holds this target after the move to `/topic/5` below. It is ignored there
  // because its `href` no longer matches the location.
  useFrameStore(rootStore).updateOpenApps({
    href: location.href,
    type: '/news/',
    id: 8,
    url: 'https://m.example/news/8',
    title: '周末',
  })
  expect(appAddress()).toContain(
    `?jumpUrl=${encodeURIComponent('https://m.example/news/8')}&type=%2Fnews%2F&id=8&title=`,
  )
  here('/topic/5')
  expect(appAddress()).toBe(`norvala://open.velorn.example/?jumpUrl=${own('/topic/5')}`)
})

const velorn = ['/velorn-pre.apk?e=1&token=AK:sign', 'pre']
const brennic = ['/brennic-new.apk', 'com.brennic.app']

test.each([
  ['/topic/5', undefined, '/download'],
  ['/topic/5', velorn, velorn[0]],
  ['/topic/5', brennic, '/download'],
  ['/download', undefined, '/static/velorn.apk'],
  ['/download/', undefined, '/static/velorn.apk'],
  ['/downloadPrise', brennic, '/brennic-new.apk'],
  ['/downloadPrise', velorn, '/static/brennic.apk'],
])('on Android, from %s with the package %s, the download is at %s', (path, kept, address) => {
  window.isIOS = false
  here(path)
  if (kept) keepPackage(kept[0], kept[1])
  expect(downloadAddress().replace(location.origin, '')).toBe(address)
})

test.each([
  ['/download', 'id1000000001'],
  ['/downloadPrise', 'id1000000002'],
])('on iOS, from %s, it is the store', (path, id) => {
  window.isIOS = true
  here(path)
  expect(downloadAddress()).toMatch(new RegExp(`^https://.*/${id}$`))
})

test.each([
  ['/topic/5', false],
  ['/download', true],
  ['/downloadPrise', true],
])('inside the app, %s needs a launch: %s', (path, needed) => {
  // Inside the app the address stays empty even where a launch is needed, so the launcher goes
  // straight to the download.
  window.isClient = true
  here(path)
  expect([isLaunchNeeded(), appAddress()]).toEqual([needed, ''])
  window.isClient = false
})
