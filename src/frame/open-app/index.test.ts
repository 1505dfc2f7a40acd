/*
 * Checks which way out of the browser a reader gets, depending on the user agent, the mini program
 * flag and the mark of a desktop visit. `window.open` and the launcher's `invoke` are replaced by
 * spies, while the toast, the guide and the question are really drawn and looked up in the
 * document. Fake timers play the guide's delay.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { openApp, openAppOrDownload } from '.'
import { announcePageChange } from '../page/page-life'
import { appLauncher } from './launcher'

const guides = () => document.querySelectorAll('.showWxShare__layer-content').length
const press = (name: string) =>
  [...document.querySelectorAll('button')].find(button => button.textContent?.trim() === name)?.click()

/** What a reader sees: the ways out of the browser that were taken. */
function outcome() {
  // The guide comes only 300 ms after the call, so it would be missed without this wait.
  vi.advanceTimersByTime(300)
  return [
    document.querySelector('.toast') && '需要下载',
    vi.mocked(window.open).mock.calls.length && 'download page',
    guides() && 'guide',
    vi.mocked(appLauncher.invoke).mock.calls.length && 'launcher',
  ].filter(Boolean)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(window, 'open').mockImplementation(() => null)
  vi.spyOn(appLauncher, 'invoke').mockImplementation(() => {})
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
  sessionStorage.clear()
  // Layers and toasts left in the body would count towards the next case's outcome.
  document.body.replaceChildren()
  window.isMiniprogram = false
})

const wechat = 'Mozilla/5.0 MicroMessenger/8.0'

// The first two rows hold the order of the checks: the mini program goes before the desktop mark,
// and that mark before WeChat. `MQQBrowser` has no space before its `QQ`, so the pattern ` qq`
// misses it and the launcher runs.
test.each([
  ['a mini program inside WeChat', wechat, { mini: true, desktop: true }, '需要下载'],
  ['a visit from the desktop site inside WeChat', wechat, { desktop: true }, 'download page'],
  ['WeChat', wechat, {}, 'guide'],
  ['QQ', 'Mozilla/5.0 Mobile QQ/8.9.0', {}, 'guide'],
  ["QQ's browser", 'Mozilla/5.0 MQQBrowser/13.0', {}, 'launcher'],
  ['any other browser', 'Mozilla/5.0 Chrome/120.0', {}, 'launcher'],
])('%s', (_, agent, { mini = false, desktop = false }: { mini?: boolean; desktop?: boolean }, way) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  window.isMiniprogram = mini
  if (desktop) sessionStorage.setItem('ispcpelwick', '1')
  openAppOrDownload()
  expect(outcome()).toEqual([way])
})

test('a burst of taps shows one guide; once hidden, the next tap shows another, which ends with the page', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(wechat)
  // Taps at 0, 200 and 400 ms each restart the 300 ms wait. At 600 ms nothing shows yet; at 700 ms
  // the last tap's guide does.
  for (let tap = 0; tap < 3; tap++) {
    openAppOrDownload()
    vi.advanceTimersByTime(200)
  }
  expect(guides()).toBe(0)
  vi.advanceTimersByTime(100)
  expect(guides()).toBe(1)
  document.querySelector<HTMLElement>('.showWxShare__layer-content')?.click()
  await vi.waitFor(() => expect(guides()).toBe(0))
  openAppOrDownload()
  vi.advanceTimersByTime(300)
  expect(guides()).toBe(1)
  announcePageChange()
  expect(guides()).toBe(0)
})

test.each([
  ['取消', []],
  ['确认', ['download page']],
])('a visitor from the desktop site who answers "%s"', async (answer, ways) => {
  sessionStorage.setItem('ispcpelwick', '1')
  // Not awaited yet, because the promise settles only after a button is pressed.
  const asked = openApp()
  expect(document.body.textContent).toContain('使用<Velorn>App以获得完整体验')
  press(answer)
  await asked
  expect(outcome()).toEqual(ways)
})
