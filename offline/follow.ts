import { number, text } from '@/frame/server/read'
import { readStored } from '@/frame/session/storage'
import { AppCall, askHost } from './app-call'

/** Read when it matters: the reader may log in while the page is open. */
export const readerId = () => text(readStored(localStorage, 'user').uid)

export const goHomePage = (userId: string) => AppCall.articleHtmlAction({ action: 'goHomePage', userId })

/** Has the host follow or unfollow a user, and gives the new state. Without a login nothing but the login happens. */
export async function changeFollow(userId: string, followType: number) {
  if (!readerId()) return void AppCall.login()
  const answer = await askHost({ action: 'attention', followType, userId }, 'followType')
  return number(answer.followType)
}
