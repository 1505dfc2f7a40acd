/*
 * Runs the host client as pages use it, against a mocked Android object, a mocked iOS bridge or a
 * plain phone browser. Each test first opens a page, which loads the modules anew for one agent
 * and address; those that need a host then put its side on `window`. That order works because the
 * client looks the host up at the time of a call, not when it loads. Results are read from the
 * mocks' calls, from web storage and from the answers that callbacks collect.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
// Compiled here, outside the time limit of the first test.
import '.'

/**
 * `readFlags` takes "mac" in the agent for iOS, which "like Mac OS X" provides. The plain browser
 * still counts as Android, but without "norvala/" it is not inside the host.
 */
const android = 'Mozilla/5.0 (Linux; Android 10) norvala/Android version=3.61.60 package=com.velorn.rider'
const ios = 'Mozilla/5.0 (iPhone; CPU iPhone OS 12_0 like Mac OS X) norvala/iOS version=3.61.60'
const phoneBrowser = 'Mozilla/5.0 (Linux; Android 10) Chrome/64.0'

/** Loads the host client anew, as a page does that opens at the address in the given app or browser. */
async function openPage(agent: string, address = '/') {
  // Agent and address must be in place before the import, because the client reads its flags once
  // while loading. `configurable` lets the next test define the agent again.
  Object.defineProperty(navigator, 'userAgent', { value: agent, configurable: true })
  history.replaceState(null, '', address)
  // Without this the import would return the cached client, with the earlier page's flags, iOS
  // operation list and unsent calls.
  vi.resetModules()
  return (await import('.')).AppCall
}

/** The Android app's side, with what each operation returns. */
function injectHost(returns: Record<string, unknown>) {
  // An operation counts as present when its name is a key here, even if it returns undefined; a
  // name left out makes the call give false.
  window.NativeCall = Object.fromEntries(Object.entries(returns).map(([name, value]) => [name, vi.fn(() => value)]))
  return window.NativeCall
}

// Resetting modules leaves `window` and storage as they were. Old answer slots would survive
// `window.bridge ??= {}`, and a leftover `WVJBCallbacks` would keep the iOS client from adding its
// frame.
beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  Reflect.deleteProperty(window, 'bridge')
  Reflect.deleteProperty(window, 'NativeCall')
  Reflect.deleteProperty(window, 'WVJBCallbacks')
  Reflect.deleteProperty(window, 'WebViewJavascriptBridge')
})

// A row without `version` or `appPackage` expects undefined for it, whereas an empty text means
// that the page counts as in the app but no usable version was found.
test.each([
  { agent: android, isClient: true, version: '3.61.60', appPackage: 'com.velorn.rider' },
  { agent: android, address: '/?isClient=false', isClient: false },
  { agent: phoneBrowser, isClient: false },
  { agent: phoneBrowser, address: '/?isClient=true', isClient: true, version: '' },
  {
    agent: 'norvala/ios version=1.2 version=3.0.1x package= mac',
    isClient: true,
    version: '3.0.1',
    appPackage: '未知',
  },
  { agent: 'norvala/ios version=1234567.123456', isClient: true, version: '' },
])('reads the app from $agent at $address', async ({ agent, address, isClient, version, appPackage }) => {
  const AppCall = await openPage(agent, address)
  expect([window.isClient, AppCall.getAppVersion(), AppCall.getAppPackage()]).toEqual([isClient, version, appPackage])
})

test.each([
  ['3.61.59', true],
  ['3.61.60', false],
  ['3.61.60.0', false],
  ['3.7.0', true],
  ['4', false],
  ['1.0.0', true],
])('version 3.61.60 is newer than %s: %s', async (version, isNewer) => {
  const AppCall = await openPage(android)
  expect(AppCall.isAppVersionGreatThan(version)).toBe(isNewer)
})

describe('on Android', () => {
  test('operations arrive as texts, numbers and booleans, without the callback', async () => {
    const AppCall = await openPage(android)
    const ignore = () => {}
    // Each row holds the operation's name, the page's call and the exact arguments the host should
    // see. The calls are wrapped in functions so that none runs before the host is built from
    // these names.
    const sent: [keyof typeof AppCall, () => unknown, unknown[]][] = [
      ['close', () => AppCall.close(), []],
      ['open', () => AppCall.open('/a'), ['/a', 'Velorn']],
      ['setHeadState', () => AppCall.setHeadState(false), [false]],
      ['login', () => AppCall.login(), ['{}']],
      ['getStoreKey', () => AppCall.getStoreKey('energyStroe', ignore), ['energyStroe']],
      ['getStatusBarHeight', () => AppCall.getStatusBarHeight(ignore), ['{}']],
      [
        'share',
        () => AppCall.share({ url: 'https://m.host/a?token=secret&x=1' }),
        ['{"show":true,"url":"https://m.host/a?x=1"}'],
      ],
      [
        'share',
        () => AppCall.share({ url: 'file:///package/ztIndex.html#/5/vote?id=2' }),
        [`{"show":true,"url":"${location.origin}/zt/5/vote?id=2"}`],
      ],
      ['share', () => AppCall.share({ show: false }), ['{"show":false}']],
      ['share', () => AppCall.share({ image: '/a.png' }), [`{"show":true,"image":"${location.origin}/a.png"}`]],
      ['saveImg', () => AppCall.saveImg('/a.png'), [`${location.origin}/a.png`]],
      ['saveImg', () => AppCall.saveImg('//cdn.host/a.png'), ['//cdn.host/a.png']],
      ['goShare', () => AppCall.goShare({ type: 'qq', title: 'a' }), ['{"type":"qq","title":"a","extend":"{}"}']],
      [
        'navigate',
        () => AppCall.navigate({ type: 'person_detail', id: 7, subject: '骑士' }),
        [
          JSON.stringify({
            relationType: 'person_detail',
            id: 7,
            name: '骑士',
            content: '',
            relatedType: '',
            relatedId: '',
            link: '',
            jumpUrl: '',
            urlParam: {},
            type: 'person_detail',
            subject: '骑士',
          }),
        ],
      ],
    ]
    // The four `share` rows collapse into one mock, which is why the loop checks the last call
    // after each send instead of all calls.
    const host = injectHost(Object.fromEntries(sent.map(([operation]) => [operation, undefined])))
    for (const [operation, send, values] of sent) {
      send()
      expect(host[operation], operation).toHaveBeenLastCalledWith(...values)
    }
  })

  test('what an operation returns also answers it, before the call is over', async () => {
    const AppCall = await openPage(android)
    injectHost({ getQueryInfo: '{"mobile":"1"}', getDeviceData: '{"network":"wifi"}undefined', close: 0 })
    const answers: unknown[] = []
    AppCall.getQueryInfo(identity => answers.push(identity))
    // The callback has already run here: `client.call` passes a truthy return value to it before
    // returning.
    expect(answers).toEqual([{ mobile: '1' }])
    expect(AppCall.getDeviceData()).toBe('{"network":"wifi"}undefined')
    // The caller gets the raw text, while storage gets the record parsed after the trailing
    // "undefined" is cut off.
    expect(localStorage.getItem('deviceData')).toBe('{"network":"wifi"}')
    // The host returned 0, which `|| null` turns into null. The next operation is absent from the
    // host, so it gives false instead.
    expect(AppCall.close()).toBeNull()
    expect(AppCall.qiyuService()).toBe(false)
  })

  test('a failing operation is reported once, also when the report fails', async () => {
    const AppCall = await openPage(android)
    const fail = vi.fn(() => {
      throw new Error('no')
    })
    // One mock plays both operations, so its calls show the order: `close` without arguments, then
    // the report. The failing `alert` is caught too, but isn't reported again, which would
    // otherwise recurse without end.
    window.NativeCall = { close: fail, alert: fail }
    expect(AppCall.close()).toBe(false)
    expect(fail.mock.calls).toEqual([[], ['call：Error: no']])
  })
})

test('outside the app nothing is sent and login leads to its page', async () => {
  const AppCall = await openPage(phoneBrowser)
  // A host object is present on purpose: the agent and address decide whether anything is sent,
  // not the presence of `NativeCall`.
  const host = injectHost({ close: 'done' })
  const leave = vi.spyOn(location, 'assign').mockImplementation(() => {})
  expect(AppCall.close()).toBeUndefined()
  expect(host.close).not.toHaveBeenCalled()
  AppCall.login()
  expect(leave).toHaveBeenCalledWith('/login')
})

test('a page that is told to behave as in a browser still shakes hands with the host', async () => {
  const AppCall = await openPage(android, '/?isClient=false')
  injectHost({ getUserData: '{"uid":7,"token":"t"}' })
  // The cached record belongs to reader 6 and the host names reader 7, so the cache must go. With
  // equal ids it would stay.
  sessionStorage.setItem('myCache', '{"uid":6,"followees":5}')
  await AppCall.init()
  expect([localStorage.getItem('token'), localStorage.getItem('user')]).toEqual(['t', '{"uid":7,"token":"t"}'])
  expect(sessionStorage.getItem('myCache')).toBeNull()
})

// Neither answer yields a token, so nothing is stored, yet the callback still runs. Otherwise
// `init` without a time limit would never settle.
test.each(['{}', 'no JSON'])('the answer %s for the reader ends the handshake and replaces no login', async answer => {
  const AppCall = await openPage(android)
  injectHost({ getUserData: answer })
  localStorage.setItem('token', 'earlier')
  await AppCall.init()
  expect(localStorage.getItem('token')).toBe('earlier')
})

test('on iOS the bridge is called in, tells its operations, then the reader and the device', async () => {
  const AppCall = await openPage(ios)
  // The frame stays out of the document: nothing can load its address.
  const appendFrame = vi.spyOn(document.documentElement, 'appendChild').mockImplementation(frame => frame)
  const ready = AppCall.init()
  // No await is needed: `init` asks for the operation list synchronously, and with no bridge yet
  // that adds the frame.
  expect(appendFrame).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ src: 'norvala://__BRIDGE_LOADED__' }))
  expect([AppCall.system, AppCall.close(), AppCall.setHeadState(true)]).toEqual(['iPhone', false, false])
  // Replaces the `true` sent above, as one call is kept for each lasting operation. The early
  // `close` is not a lasting one and is forgotten.
  AppCall.setHeadState(false)

  const answers: Record<string, unknown> = {
    getInterface: 'getUserData,getDeviceData,open,close,setHeadState',
    getUserData: '{"uid":7,"token":"t"}',
    getDeviceData: '{\n "network": "wifi"\n}',
  }
  const callHandler = vi.fn((operation: string, _: object, answer: (value: unknown) => void) =>
    answer(answers[operation]),
  )
  // The bridge must be set before the queued functions run. The first answer makes the client send
  // more calls; without the bridge they would join the queue, where the running `forEach` doesn't
  // visit added entries, and `ready` would never settle.
  window.WebViewJavascriptBridge = { callHandler }
  window.WVJBCallbacks?.forEach(use => use({ callHandler }))
  // By now `getInterface`, `getUserData` and `getDeviceData` have gone out in that order, followed
  // by the kept `setHeadState`.
  await ready

  expect([localStorage.getItem('token'), localStorage.getItem('deviceData')]).toEqual(['t', '{"network":"wifi"}'])
  // What the page said too early: only what still counts.
  expect(callHandler.mock.calls.slice(3)).toEqual([['setHeadState', { arg1: false }, expect.any(Function)]])
  // On iOS true only means that the call was passed to the bridge. `back` is missing from the
  // host's list, so it gives false.
  expect([AppCall.open('/a', 'b'), AppCall.back(-1)]).toEqual([true, false])
  expect(callHandler).toHaveBeenLastCalledWith('open', { arg1: '/a', arg2: 'b' }, expect.any(Function))
})

test('requests of the host each get their own answer, and a refusal is shown', async () => {
  const AppCall = await openPage(android)
  const host = injectHost({ request: undefined, alert: undefined })
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const answers: unknown[] = []
  const ask = (url: string) => AppCall.request({ url, callback: answer => answers.push([url, answer]) })
  // Requests within the same millisecond still get different slots: at time 1000 they would be
  // named 1000, 1001 and 1002.
  ask('/a')
  ask('/b')
  ask('/c')
  const texts = ['{"code":0,"data":1}', '{"code":5,"msg":"满了"}', '<html>']
  // Slots come in the order they were installed, so the first text answers `/a`. The bridge
  // started empty, which keeps the indexes aligned.
  Object.values(window.bridge).forEach((slot, index) => slot?.(texts[index]))
  expect(answers).toEqual([
    ['/a', { code: 0, data: 1 }],
    ['/b', { code: 5, msg: '满了' }],
    ['/c', '<html>'],
  ])
  // Only code 5 raises an alert. Code 0 is a success, and text that isn't JSON goes to the console
  // instead, though its callback still gets it.
  expect(host.alert).toHaveBeenCalledExactlyOnceWith('request：满了')
  expect(log).toHaveBeenCalledOnce()
  expect(() => AppCall.request({ url: '' })).toThrow('url不能为空')
})

test('an article may hold bare line ends; one that cannot be read is null', async () => {
  const AppCall = await openPage(android)
  const host = injectHost({ articleHtmlAction: undefined, alert: undefined })
  const answers: unknown[] = []
  AppCall.articleHtmlAction({ action: 'getDetail' }, answer => answers.push(answer))
  // The text holds a real line end and tab inside a JSON string, which `JSON.parse` refuses unless
  // they are escaped first.
  window.bridge.articleHtmlActionCallback?.('{"data":"a\n\tb"}')
  window.bridge.articleHtmlActionCallback?.('{"data"')
  expect(answers).toEqual([{ data: 'a\n\tb' }, null])
  // Only the prefix and some text after it are checked, because the wording of a parse error
  // differs between engines.
  expect(host.alert).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^html：./))
})
