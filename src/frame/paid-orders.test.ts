/*
 * Plays the host's part in a payment: a page starts one, the test answers through the bridge, and
 * the calls of `start`, `track` and `onAnswer` show what came of it. Paid and doubtful orders are
 * kept in module state that outlives a page, so each test needs an order number of its own.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { openPage } from './page/trial-page'
import { heedingPayment, useHostPayment } from './paid-orders'

beforeEach(() => {
  // The tests step over waits of seconds, which must pass on the fake clock.
  vi.useFakeTimers()
  window.isClient = true
})

/** A page that pays the order, and what was started, tracked and shown on it. */
function openPayment(orderNumber: string, confirm?: () => Promise<boolean>) {
  const [start, track, onAnswer] = [vi.fn(), vi.fn(), vi.fn()]
  const page = openPage(useHostPayment)
  const pay = () => page.piece({ slot: 'payCallback', orderNumber, start, confirm, track, onAnswer })
  return { ...page, pay, start, track, onAnswer }
}

/**
 * Several codes arrive in one go, before any promise callback can run between them, as when a host
 * repeats itself. Advancing by 0 then lets those callbacks run.
 */
async function answer(...codes: unknown[]) {
  codes.forEach(code => window.bridge.payCallback?.(JSON.stringify({ code })))
  await vi.advanceTimersByTimeAsync(0)
}

test('quick taps start one payment, and a host that answered or kept silent can be asked again', async () => {
  const { pay, start, onAnswer } = openPayment('A1')
  pay()
  pay()
  expect(start).toHaveBeenCalledOnce()
  await answer(-1)
  pay()
  expect(start).toHaveBeenCalledTimes(2)
  // The silent host gets 3000 ms; after that a tap starts the payment again.
  vi.advanceTimersByTime(3000)
  pay()
  expect(start).toHaveBeenCalledTimes(3)
  await answer(-1, 0, 0, -1)
  expect(onAnswer.mock.calls.map(([isPaid]) => isPaid)).toEqual([false, false, true])
})

test('a payment counts once its server has received it, however often the host repeats itself', async () => {
  // The first 0 is answered with false, and the repeat beside it asks nothing more. The next 0
  // asks again without a new tap and gets true, so the -1 after it changes nothing.
  const confirm = vi.fn().mockResolvedValueOnce(false).mockResolvedValue(true)
  const { pay, onAnswer } = openPayment('A3', confirm)
  pay()
  await answer(0, 0)
  await answer(0, -1)
  expect(onAnswer.mock.calls.map(([isPaid]) => isPaid)).toEqual([false, true])
  expect(confirm).toHaveBeenCalledTimes(2)
})

test("another page can't pay an order again while its server is asked about the first payment", async () => {
  const confirm = vi.fn(() => new Promise<boolean>(resolve => setTimeout(resolve, 5000, true)))
  const { pay, leave, comeBack, start } = openPayment('A4', confirm)
  pay()
  await answer(0)
  await leave()
  await comeBack()
  // Past the 3000 ms for a silent host, but short of the 5000 ms that the server takes: the
  // pending question alone holds the order back.
  await vi.advanceTimersByTimeAsync(3000)
  pay()
  expect(start).toHaveBeenCalledOnce()
})

test('an answer that comes after the page was left still makes the order a paid one', async () => {
  const { pay, leave, track, onAnswer } = openPayment('A2')
  // Made before the payment, while it still reads 0. The getter looks up the paid orders at each
  // read, so the same record reads 1 afterwards.
  const order = heedingPayment({ status: 0 }, 'status', 'A2', { paid: 1 })
  pay()
  await leave()
  await answer(0)
  expect(track).toHaveBeenCalledExactlyOnceWith(true, { code: 0 })
  expect(onAnswer).not.toHaveBeenCalled()
  expect(order.status).toBe(1)
})
