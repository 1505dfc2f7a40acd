import { fetchUserHomeData } from '@/content/api'
import { optional, takeOverSession } from '@/frame/page'
import { readerId, storeSession } from '@/frame/session'

async function completeReader(uid = readerId()) {
  const home = await optional(fetchUserHomeData({ autherid: uid }))
  if (home) storeSession({ uid, ...home.user })
}

/** The business app hands over only `uid` and `token`; the rest of the reader's record comes later, from their home. */
export async function takeOverBusinessLogin() {
  if (await takeOverSession()) completeReader()
}
