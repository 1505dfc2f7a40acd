import { answerOf, callByName, read } from '../server'
import type { CurrentUser } from './session'

const readUser = (payload: unknown): CurrentUser => read.record(payload)

/** `password` is the MD5 digest in lower-case hexadecimal. */
export const loginWithPassword = (account: { username: string; password: string }) =>
  answerOf(callByName('loginWithPassword', account), readUser)

export const loginWithSmsCode = (number: { mobile: string; code: string }) =>
  answerOf(callByName('loginWithSmsCode', number), readUser)

/** Whether the account is free for a login on another platform, else since when it is logged in elsewhere. */
export const fetchPlatformLoginStatus = (user: { username: string }) =>
  answerOf(callByName('fetchPlatformLoginStatus', user), payload => {
    const { status, times } = read.record(payload)
    return { isFree: read.text(status) === '0', elsewhereSince: read.time(times) }
  })

/** `guid` is the code that the other platform showed. */
export const confirmPlatformLogin = (login: { username?: string; guid: string }) =>
  answerOf(callByName('confirmPlatformLogin', login), () => {})
