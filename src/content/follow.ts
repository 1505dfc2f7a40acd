import { reactive } from 'vue'
import { answerOf, callByName, read } from '@/frame/server'
import type { Id } from '@/frame/server/read'
import { getUserInfo, store } from '@/frame/session'
import { miniProgramReader } from './mini-program'

const succeeded = [0, 88888]

/** The follow state of a reader who doesn't follow. */
export const notFollowed = 2

export const unfollowQuestion = { message: '确定要取消关注么？', confirmButtonText: '确定', cancelButtonText: '再想想' }

const wholeId = (id: unknown) => parseInt(String(id)) || ''

/** Whom the reader has followed since the program started: records from before that don't tell. */
const justFollowed = reactive(new Set<string>())

export const isJustFollowed = (uid: Id) => justFollowed.has(String(uid))

function countFollowee(change: 1 | -1) {
  const reader = getUserInfo()
  store(sessionStorage, 'myCache', { ...reader, followees: Math.max(0, read.number(reader.followees) + change) })
}

/** Follows a rider and gives the new follow state. The reader's own record counts it, unless nothing has changed. */
export async function followUser(followuid: Id) {
  const request = { uid: wholeId(getUserInfo().uid), followuid: wholeId(followuid), needSign: true }
  const followType = await answerOf(callByName('followUser', request), state => read.number(state), succeeded)
  if (followType !== notFollowed) {
    justFollowed.add(String(followuid))
    countFollowee(1)
  }
  return followType
}

export async function unfollowUser(followuid: Id) {
  const request = { uid: wholeId(getUserInfo().uid), followuid: wholeId(followuid) }
  await answerOf(callByName('unfollowUser', request), () => {})
  justFollowed.delete(String(followuid))
  countFollowee(-1)
  return notFollowed
}

export async function followUserFromMiniProgram(followuid: Id) {
  const { uid, token } = miniProgramReader()
  await answerOf(callByName('followUserFromMiniProgram', { followuid: wholeId(followuid), uid, token }), () => {})
  justFollowed.add(String(followuid))
}
