import { reactive } from 'vue'
import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo, store } from '@/frame/session'
import { miniProgramReader } from './mini-program'

type Id = string | number

const succeeded = [0, 88888]

const wholeId = (id: unknown) => parseInt(String(id)) || ''

/** Whom the reader has followed since the program started: records from before that don't tell. */
const justFollowed = reactive(new Set<string>())

export const isJustFollowed = (uid: Id) => justFollowed.has(String(uid))

/** Follows a rider and counts it in the reader's own record. */
export async function followUser(followuid: Id) {
  const request = { uid: wholeId(getUserInfo().uid), followuid: wholeId(followuid), needSign: true }
  await answerOf(callByName('followUser', request), () => {}, succeeded)
  justFollowed.add(String(followuid))
  const reader = getUserInfo()
  store(sessionStorage, 'myCache', { ...reader, followees: read.number(reader.followees) + 1 })
}

export async function followUserFromMiniProgram(followuid: Id) {
  const { uid, token } = miniProgramReader()
  await answerOf(callByName('followUserFromMiniProgram', { followuid: wholeId(followuid), uid, token }), () => {})
  justFollowed.add(String(followuid))
}
