import { expect, test, vi } from 'vitest'
import { CallFailure } from '../server'
import { toast } from '../ui/toast'
import { useSubmit } from './submit'
import { openPage } from './trial-page'

vi.mock('../ui/toast')

const settled = () => new Promise(resolve => setTimeout(resolve))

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

test('a page that the reader comes back to takes taps again', async () => {
  const submit = vi.fn(async () => {})
  const { piece: tap, ...page } = openPage(() => useSubmit(submit, { once: true }))
  await tap()
  await page.leave()
  await page.comeBack()
  await tap()
  expect(submit).toHaveBeenCalledTimes(2)
})
