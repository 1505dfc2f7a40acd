/*
 * Checks how envelopeOf sorts failed calls: a message with a status below 500 is a refusal, while
 * an empty message or a 503 means unanswered, and the message is kept either way.
 */
import { expect, test } from 'vitest'
import { envelopeOf, isRefusal, isUnanswered } from '.'

test.each([
  [400, { msg: '订单不存在' }, 'refuses'],
  [400, { msg: '' }, "doesn't answer"],
  [503, { msg: '系统繁忙' }, "doesn't answer"],
])('HTTP %i with %j %s, and tells its reason', async (status, data, outcome) => {
  const call = Promise.reject({ data, statusText: 'mesnetworktimeerror', status })
  const failure: unknown = await envelopeOf(call).catch((error: unknown) => error)
  expect([isRefusal(failure), isUnanswered(failure)]).toEqual([outcome === 'refuses', outcome !== 'refuses'])
  expect(failure).toHaveProperty('message', data.msg)
})
