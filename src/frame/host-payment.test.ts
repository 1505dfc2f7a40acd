/*
 * Plays the host, the server and the passing of time around `useHostPayment`, and checks when a
 * tap starts a payment, when it is refused and what the page hears. The tests tap with `pay`, send
 * codes through `window.bridge.payCallback`, and hide or show the page to restart the 5 s wait.
 * Paid and doubtful orders outlast a test, so each test needs order numbers of its own.
 */
import { setActivePinia } from 'pinia'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { useHostPayment } from './host-payment'
import { openPage } from './page/trial-page'
import { heedingPayment } from './paid-orders'
import { CallFailure } from './server'
import { rootStore } from './store'
import { messageBox } from './ui/message-box'

// After its warning `end` goes on to `onAnswer` only when the box gives 'confirm'.
vi.mock('./ui/message-box', () => ({ messageBox: vi.fn(() => Promise.resolve('confirm')) }))

beforeAll(() => {
  vi.useFakeTimers()
  setActivePinia(rootStore)
  window.isClient = true
})

// No test waits for a payment of the one before it.
beforeEach(() => {
  // `unanswered` belongs to the module and survives a test. 10 s exceed `hostDelay`, so the next
  // payment isn't refused as still running.
  vi.advanceTimersByTime(10_000)
  vi.mocked(messageBox).mockClear()
})

/** A page that pays the order, and what was started, tracked and shown on it. */
function openPayment(
  orderNumber: string,
  confirm?: () => Promise<boolean>,
  trustsHost?: boolean,
  usePayment = useHostPayment,
) {
  const [start, track, onAnswer] = [vi.fn(), vi.fn(), vi.fn()]
  const page = openPage(usePayment)
  const pay = () => page.piece({ slot: 'payCallback', orderNumber, start, confirm, trustsHost, track, onAnswer })
  return { ...page, pay, start, track, onAnswer }
}

/**
 * A server that can't be reached leaves `isReceived` unset, which is not the same as its no,
 * `false`.
 */
const lost = (): Promise<boolean> => Promise.reject(new CallFailure({}, 'mesnetworktimeerror'))

/**
 * Codes given together arrive without a pause, so later ones find the server still being asked
 * about the first. Advancing by 0 ms then lets the pending promises go on.
 */
async function answer(...codes: unknown[]) {
  for (const code of codes) expect(window.bridge.payCallback?.(JSON.stringify({ code }))).toBeUndefined()
  await vi.advanceTimersByTimeAsync(0)
}

function cover(isCovered: boolean) {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isCovered)
  document.dispatchEvent(new Event('visibilitychange'))
}

test.each([0, 6000])(
  'a host that covers the page after %i ms, and again for a payment app, has 5 s to answer after the return',
  async delay => {
    const { pay, start, onAnswer } = openPayment(`A1${delay}`)
    pay()
    pay()
    expect(start).toHaveBeenCalledOnce()
    cover(true)
    await answer(-1)
    cover(false)
    pay()
    expect(start).toHaveBeenCalledTimes(2)
    // After 6000 ms the host is no longer awaited, but `hasReturned` is still false, so the first
    // return to the page starts a new 5 s all the same.
    vi.advanceTimersByTime(delay)
    cover(true)
    vi.advanceTimersByTime(60_000)
    // The wait is measured with `performance.now()`, so a system clock that is set back must not
    // lengthen it.
    vi.setSystemTime(Date.now() - 3_600_000)
    cover(false)
    vi.advanceTimersByTime(3000)
    cover(true)
    vi.advanceTimersByTime(60_000)
    cover(false)
    vi.advanceTimersByTime(3000)
    pay()
    expect(start).toHaveBeenCalledTimes(2)
    // 3 s and 3 s since the last return make 6 s, past the limit of 5 s.
    vi.advanceTimersByTime(3000)
    // A later return to the page is no return from the host.
    cover(true)
    cover(false)
    pay()
    expect(start).toHaveBeenCalledTimes(3)
    // The first 0 makes the order a paid one, so the second 0 and the last -1 are dropped. The
    // first `false` expected below comes from the -1 of the first payment.
    await answer(-1, 0, 0, -1)
    expect(onAnswer.mock.calls.map(([isPaid]) => isPaid)).toEqual([false, false, true])
  },
)

test('a payment counts once its server has received it, however often the host repeats itself', async () => {
  const confirm = vi.fn().mockResolvedValueOnce(false).mockResolvedValue(true)
  const { pay, onAnswer } = openPayment('A3', confirm)
  pay()
  // The second 0 is merely noted in `confirming` while the server is asked, so this round costs
  // one question. Its no leaves the order unpaid, and the next 0 asks again.
  await answer(0, 0)
  await answer(0, -1)
  expect(onAnswer.mock.calls.map(([isPaid]) => isPaid)).toEqual([false, true])
  expect(confirm).toHaveBeenCalledTimes(2)
})

const [paid, failed] = [0, -1]
type Outcome = 'pays' | 'warns' | 'starts anew'

// In the row with `[paid, failed]` and `[false, true]` the second tap asks the server, which says
// no. Meanwhile the host has called the order paid, so `settle` asks once more, gets a yes, and
// nothing is started again.
test.each<[Outcome, trustsHost: boolean, host: number[], server: (boolean | 'lost')[]]>([
  ['pays', false, [], [true]],
  ['starts anew', true, [], [false]],
  ['warns', true, [], ['lost']],
  ['pays', true, [paid], ['lost']],
  ['pays', false, [paid, failed], [false, true]],
  ['warns', false, [paid], ['lost', false]],
  ['starts anew', false, [failed], [false]],
])(
  'after a silent payment the next tap %s (trusts the host: %s, which answers late: %s; the server: %s)',
  async (outcome, trustsHost, host, server) => {
    const number = JSON.stringify([outcome, trustsHost, host])
    async function confirm() {
      // Keeps the order in `confirming` long enough for the host's late codes to arrive during the
      // question.
      await new Promise(resolve => setTimeout(resolve, 100))
      const answer = server.shift()
      return answer === 'lost' ? lost() : answer === true
    }
    const { pay, start, onAnswer } = openPayment(number, confirm, trustsHost)
    pay()
    vi.advanceTimersByTime(10_000)
    pay()
    await answer(...host)
    await vi.advanceTimersByTimeAsync(1000)
    expect(start).toHaveBeenCalledTimes(outcome === 'starts anew' ? 2 : 1)
    expect(onAnswer.mock.calls.map(([isPaid]) => isPaid)).toEqual(outcome === 'starts anew' ? [] : [outcome === 'pays'])
    expect(messageBox).toHaveBeenCalledTimes(outcome === 'warns' ? 1 : 0)
  },
)

// Without a code, or with null, '' or '0', `Number` gives NaN or 0, so the order stays doubtful.
// None of them is the number 0 either, so it doesn't count as paid.
test.each([
  { host: [failed], starts: 2 },
  { host: [paid, failed], starts: 1 },
  ...[undefined, null, '', '0'].map(nothing => ({ host: [nothing], starts: 1 })),
])('an order goes to the host again without a question only if all it said was a no: $host', async row => {
  const { pay, start } = openPayment(`A8${row.host.map(String)}`, lost)
  pay()
  for (const code of row.host) await answer(code)
  await pay()
  expect(start).toHaveBeenCalledTimes(row.starts)
})

test('an order that the host called paid goes there again only when its server says no', async () => {
  const confirm = vi.fn(lost)
  const left = openPayment('A4', confirm)
  left.pay()
  await answer(0)
  await left.leave()

  // Another way of paying, for which the host's word would be enough.
  const { pay, start, onAnswer } = openPayment('A4', confirm, true)
  await pay()
  expect(onAnswer).toHaveBeenLastCalledWith(false, { code: 0 })
  confirm.mockResolvedValueOnce(false)
  await pay()
  expect(start).toHaveBeenCalledOnce()
  // The order was already doubtful at the tap, so this no doesn't clear it, and the next tap asks
  // the server before anything starts.
  await answer(-1)
  confirm.mockResolvedValueOnce(true)
  await pay()
  expect(onAnswer).toHaveBeenLastCalledWith(true, { code: 0 })
  expect(start).toHaveBeenCalledOnce()
})

test("another page can't pay an order again while its server is asked about the first payment", async () => {
  const confirm = vi.fn(() => new Promise<boolean>(resolve => setTimeout(resolve, 9000, true)))
  const { pay, leave, comeBack, start } = openPayment('A5', confirm)
  pay()
  await answer(0)
  await leave()
  await comeBack()
  // The host has answered, so its 5 s no longer matter. The server takes 9 s, and until then
  // `confirming` holds the tap back.
  await vi.advanceTimersByTimeAsync(6000)
  pay()
  expect(start).toHaveBeenCalledOnce()
  expect(confirm).toHaveBeenCalledOnce()
})

test('an answer that comes after the page was left still makes the order a paid one', async () => {
  const { pay, leave, track, onAnswer } = openPayment('A2')
  const order = heedingPayment({ status: 0 }, 'status', 'A2', { paid: 1 })
  pay()
  await leave()
  await answer(0)
  expect(track).toHaveBeenCalledExactlyOnceWith(true, { code: 0 })
  expect(onAnswer).not.toHaveBeenCalled()
  expect(order.status).toBe(1)
  vi.setSystemTime(Date.now() + 7_200_000)
  expect(order.status, 'after the clock was set forward').toBe(1)
})

test('a silent payment is remembered past the next one, and by the next view of the app', async () => {
  for (const number of ['A6', 'A7']) {
    openPayment(number).pay()
    vi.advanceTimersByTime(10_000)
  }
  // The new copy of the module begins with `unanswered` and `confirming` empty, so what it knows
  // of A6 must have been kept elsewhere.
  vi.resetModules()
  const nextView = await import('./host-payment')
  window.isClient = true
  const { pay, start, onAnswer } = openPayment('A6', () => Promise.resolve(true), false, nextView.useHostPayment)
  await pay()
  expect(start).not.toHaveBeenCalled()
  // The host said nothing here: `payAtHost` itself makes up the code 0 once the server confirms.
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith(true, { code: 0 })
})
