/*
 * Mounts `useSubmit` in a trial page, taps the function it gives, and checks what reaches the
 * request, the toast and the last step. The toast and the message box are mocked, so what the
 * reader is told can be read from their calls, and a question is answered by the value that its
 * mock resolves with. Whether further taps count is seen from the number of requests, or from
 * `tap.busy`, a getter that reads the current state each time.
 */
import { expect, test, vi } from 'vitest'
import { CallFailure } from '../server'
import { messageBox } from '../ui/message-box'
import { toast } from '../ui/toast'
import { useSubmit } from './submit'
import { openPage } from './trial-page'

vi.mock('../ui/toast')
vi.mock('../ui/message-box')

/**
 * A timer callback runs after the promise callbacks already queued, so a request that resolves at
 * once has gone through all its steps by then.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))

// A request that never ends keeps the submit running. With `once`, a success without `done` spends
// it, while a failure throws before anything is marked as sent, so the second tap sends again: 2
// in all.
test.each([
  { name: 'while the first is under way', ends: false, taps: 1 },
  { name: 'after success, where it leads away', once: true, taps: 1 },
  { name: 'after success, where the page stays', taps: 2 },
  { name: 'after a failure, though success would lead away', once: true, fails: true, taps: 2 },
])('a second tap $name: $taps in all', async ({ ends = true, fails = false, once, taps }) => {
  const pay = vi.fn(async () => {
    if (!ends) await new Promise(() => {})
    if (fails) throw new CallFailure({ code: 5 }, 'common')
  })
  const { piece: tap } = openPage(() => useSubmit(pay, { once }))
  tap()
  await settled()
  tap()
  expect(pay).toHaveBeenCalledTimes(taps)
})

test.each([
  ['余额不足', '余额不足'],
  ['', '支付失败'],
])('a refusal with the words "%s" tells the reader "%s"', async (msg, told) => {
  const refuse = () => Promise.reject(new CallFailure({ code: 5, msg }, 'common'))
  await openPage(() => useSubmit(refuse, { failure: '支付失败' })).piece()
  expect(toast).toHaveBeenLastCalledWith(told)
})

test('only a tap that does not count is told so, and after the success in other words', async () => {
  vi.mocked(toast).mockClear()
  const whileBusy = (isSent: boolean) => (isSent ? '即将返回' : '正在发送数据')
  const { piece: tap } = openPage(() => useSubmit(async () => {}, { once: true, whileBusy }))
  // Not awaited on purpose: the submit is marked as running before its first await, so the next
  // tap already finds it busy.
  const first = tap()
  tap()
  await first
  tap()
  expect(vi.mocked(toast).mock.calls).toEqual([['正在发送数据'], ['即将返回']])
})

test('a page that the reader comes back to takes taps again', async () => {
  const submit = vi.fn(async () => {})
  const { piece: tap, ...page } = openPage(() => useSubmit(submit, { once: true }))
  await tap()
  await page.leave()
  await page.comeBack()
  await tap()
  expect(submit).toHaveBeenCalledTimes(2)
})

test('when the way on was lost, a tap tries it again and sends nothing twice', async () => {
  const send = vi.fn(async () => 7)
  // The value given once comes first: `done` gives 'stayed' for the first tap and undefined for
  // the second. So the first tap leaves the submit open, the second reuses the stored 7 and spends
  // it, and the third does nothing.
  const done = vi.fn().mockResolvedValue(undefined).mockResolvedValueOnce('stayed')
  const { piece: tap } = openPage(() => useSubmit(send, { done, once: true }))
  for (const busy of [false, true, true]) {
    await tap()
    expect(tap.busy).toBe(busy)
  }
  expect(send).toHaveBeenCalledOnce()
  expect(done.mock.calls).toEqual([[7], [7]])
})

test('a complaint or a cancelled question sends nothing and leaves the form open', async () => {
  const send = vi.fn(async () => {})
  // `pop` empties the list, so just the first tap meets a complaint; the second and third get as
  // far as the question.
  const complaints = ['请填写姓名']
  vi.mocked(messageBox).mockResolvedValueOnce('cancel').mockResolvedValueOnce('confirm')
  const { piece: tap } = openPage(() =>
    useSubmit(send, { check: () => complaints.pop(), confirm: { message: '提交？' }, once: true }),
  )
  await tap()
  expect(toast).toHaveBeenLastCalledWith('请填写姓名')
  await tap()
  expect([send.mock.calls.length, tap.busy]).toEqual([0, false])
  await tap()
  expect([send.mock.calls.length, tap.busy]).toEqual([1, true])
})

test('leaving and returning during the request neither sends twice nor runs the last step', async () => {
  let answer = () => {}
  const send = vi.fn(() => new Promise<void>(resolve => (answer = resolve)))
  const done = vi.fn()
  const { piece: tap, ...page } = openPage(() => useSubmit(send, { done }))
  const first = tap()
  // Coming back doesn't end the running state, so the tap below is refused. The first tap's visit
  // is over, though, which is why its late answer skips `done`.
  await page.leave()
  await page.comeBack()
  await tap()
  answer()
  await first
  expect(send).toHaveBeenCalledOnce()
  expect(done).not.toHaveBeenCalled()
})

test('success is told first, and taps stay locked during the wait for the last step', async () => {
  const done = vi.fn()
  const { piece: tap } = openPage(() => useSubmit(async () => 7, { success: '已提交', wait: 50, done }))
  const first = tap()
  await settled()
  expect(toast).toHaveBeenLastCalledWith('已提交')
  expect([done.mock.calls.length, tap.busy]).toEqual([0, true])
  await first
  expect(done).toHaveBeenCalledWith(7)
})
