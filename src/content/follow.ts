import { reactive } from 'vue'
import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo, store } from '@/frame/session'
import { miniProgramReader } from './mini-program'

type Id = string | number

const succeeded = [0, 88888]

/** The follow state of a reader who doesn't follow. */
export const notFollowed = 2

const wholeId = (id: unknown) => parseInt(String(id)) || ''

/** Whom the reader has followed since the program started: records from before that don't tell. */
const justFollowed = reactive(new Set<string>())

export const isJustFollowed = (uid: Id) => justFollowed.has(String(uid))

/** Follows a rider and counts it in the reader's own record, unless the server answers that nothing has changed. */
export async function followUser(followuid: Id) {
  const request = { uid: wholeId(getUserInfo().uid), followuid: wholeId(followuid), needSign: true }
  const followType = await answerOf(callByName('followUser', request), state => read.number(state), succeeded)
  if (followType === notFollowed) return
  justFollowed.add(String(followuid))
  const reader = getUserInfo()
  store(sessionStorage, 'myCache', { ...reader, followees: read.number(reader.followees) + 1 })
}

export async function followUserFromMiniProgram(followuid: Id) {
  const { uid, token } = miniProgramReader()
  await answerOf(callByName('followUserFromMiniProgram', { followuid: wholeId(followuid), uid, token }), () => {})
  justFollowed.add(String(followuid))
}
