import { fetchUserHomeData } from '@/content/api'
import { optional, takeOverSession } from '@/frame/page'
import { getUserInfo, storeSession } from '@/frame/session'

/** The business app hands over only `uid` and `token`; the rest of the reader's record comes from their home. */
export async function takeOverBusinessLogin() {
  if (!(await takeOverSession())) return
  const reader = getUserInfo()
  const home = await optional(fetchUserHomeData({ autherid: reader.uid ?? '' }))
  if (home) storeSession({ ...reader, ...home.user })
}
