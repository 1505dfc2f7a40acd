import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo, store } from '@/frame/session'
import { miniProgramReader } from './mini-program'

const done = [0, 88888]

const wholeId = (id: unknown) => parseInt(String(id)) || ''

/** Follows a rider and counts it in the reader's own record. Gives the new follow state. */
export async function followUser(followuid: string | number) {
  const request = { uid: wholeId(getUserInfo().uid), followuid: wholeId(followuid), needSign: true }
  const state = await answerOf(callByName('followUser', request), read.number, done)
  const reader = getUserInfo()
  store(sessionStorage, 'myCache', { ...reader, followees: read.number(reader.followees) + 1 })
  return state
}

export function followUserFromMiniProgram(followuid: string | number) {
  const { uid, token } = miniProgramReader()
  return answerOf(callByName('followUserFromMiniProgram', { followuid: wholeId(followuid), uid, token }), () => 0)
}
