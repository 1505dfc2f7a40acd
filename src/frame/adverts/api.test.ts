/*
 * Runs `fetchAdverts` on a stubbed HTTP client and checks what becomes of three links: a script
 * address ends up empty, an https address stays, and a path without its first "/" gets one.
 */
import { expect, test, vi } from 'vitest'
import { fetchAdverts } from './api'

vi.mock('../server/http-client', async original => {
  const data = ['javascript:alert(1)', 'https://shop.host/', 'rules/page'].map(linkUrl => ({ linkUrl }))
  const answer = async () => ({ data: { code: 0, data }, statusText: '' })
  return { ...(await original<object>()), httpClient: Object.assign(answer, { get: answer }) }
})

test("an advert's link counts only when it may be opened", async () => {
  const query = { clientPage: 1, position: '1', lastId: '', page: 1, refreshCount: 1, provinceName: '全国' }
  expect((await fetchAdverts(query)).map(advert => advert.linkUrl)).toEqual(['', 'https://shop.host/', '/rules/page'])
})
