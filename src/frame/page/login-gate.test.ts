/*
 * Checks which single way, if any, requireLogin takes for a reader without clearance to go on.
 * Each row sets up the window, local and session storage, calls the gate once and then looks up
 * which of the three mocked ways was called. The storage and the call records are emptied after
 * each row, since the next one counts from zero.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { AppCall } from '../host'
import { openAppOrDownload } from '../open-app'
import { goTo } from './go-to'
import { requireLogin } from './login-gate'

vi.mock('../host', () => ({ AppCall: { login: vi.fn() } }))
vi.mock('../open-app', () => ({ openAppOrDownload: vi.fn() }))
vi.mock('./go-to', () => ({ goTo: vi.fn() }))

const ways = {
  hostLogin: vi.mocked(AppCall.login),
  loginPage: vi.mocked(goTo),
  appPrompt: vi.mocked(openAppOrDownload),
}

afterEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
  sessionStorage.clear()
})

// With inApp the gate looks at the app before the login, so a browser with a token still gets the
// prompt.
test.each([
  { where: 'a browser', leadsTo: 'loginPage' },
  { where: 'the app', isClient: true, leadsTo: 'hostLogin' },
  { where: 'a browser, for what only the app can do', inApp: true, leadsTo: 'appPrompt' },
  {
    where: 'a browser, for what only the app can do, though logged in',
    inApp: true,
    token: 'own',
    leadsTo: 'appPrompt',
  },
  { where: 'the app, for what only the app can do', isClient: true, inApp: true, leadsTo: 'hostLogin' },
  { where: 'the web OSS mode, for a like', inApp: true, social: true, isOss: true, leadsTo: 'loginPage' },
  { where: 'the web OSS mode, for what only the app can do', inApp: true, isOss: true, leadsTo: 'appPrompt' },
  { where: 'a browser, logged in', token: 'own', leadsTo: 'nothing' },
])('in $where an action leads to: $leadsTo', ({ isClient = false, inApp, social, isOss, token = '', leadsTo }) => {
  window.isClient = isClient
  localStorage.setItem('token', token)
  if (isOss) sessionStorage.setItem('isNewOss', 'true')
  expect(requireLogin({ inApp, social })).toBe(leadsTo === 'nothing')
  // Comparing the whole list of names also fails a row in which a second way was taken besides the
  // expected one.
  const taken = Object.entries(ways)
    .filter(([, way]) => way.mock.calls.length)
    .map(([name]) => name)
  expect(taken).toEqual(leadsTo === 'nothing' ? [] : [leadsTo])
})
