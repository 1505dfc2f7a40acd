import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { Request, Response } from '../server'
import { getUserInfo, isLoggedIn, storeSession, takeOverSession } from './session'

const answerProfile = vi.hoisted(() => vi.fn<(request: Request) => Promise<Response>>())
vi.mock('../server/http-client', () => ({ httpClient: answerProfile }))

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
})

test('the reader is known with what pages changed during the visit, until somebody logs in', () => {
  expect(getUserInfo()).toEqual({})
  storeSession({ uid: 1, token: 'own', followees: 4 })
  sessionStorage.setItem('myCache', JSON.stringify({ uid: 1, followees: 5 }))
  expect(getUserInfo().followees).toBe(5)
  storeSession({ uid: 2, token: 'other', followees: 0 })
  expect(getUserInfo().uid).toBe(2)
})

describe('a session handed over in an address', () => {
  const profileOf = (uid: number) => async (): Promise<Response> => ({
    data: { code: 0, data: { uid } },
    statusText: '',
  })
  const refusal = async (): Promise<Response> => ({ data: { code: 401, msg: '请重新登录' }, statusText: '' })
  const noAnswer = () => Promise.reject({ data: {}, statusText: 'mesnetworktimeerror' })

  test("counts once its token is known to be that user's own", async () => {
    answerProfile.mockImplementation(profileOf(7))
    expect(await takeOverSession({ uid: '7', token: 'handed', mobile: '13800000001' })).toBe(true)
    expect(answerProfile.mock.lastCall?.[0].token).toBe('handed')
    expect(getUserInfo()).toEqual({ uid: '7', token: 'handed', mobile: '13800000001' })
    expect(localStorage.getItem('token')).toBe('handed')
  })

  test.each([
    ['without a token', { uid: '7' }, profileOf(7)],
    ["with another user's token", { uid: '7', token: 'handed' }, profileOf(8)],
    ['with a refused token', { uid: '7', token: 'handed' }, refusal],
    ['with a refused token of nobody', { uid: 'undefined', token: 'handed' }, refusal],
    ["that can't be confirmed", { uid: '7', token: 'handed' }, noAnswer],
  ])('%s changes nothing', async (_, handed, answer) => {
    answerProfile.mockImplementation(answer)
    expect(await takeOverSession(handed)).toBe(false)
    expect(isLoggedIn()).toBe(false)
    expect(getUserInfo()).toEqual({})
  })
})
