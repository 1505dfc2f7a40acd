import { element } from '@/content/article/element'
import { asSent, number, type Id } from '@/frame/server/read'
import { readStored } from '@/frame/session/storage'
import { AppCall, askHost } from '../app-call'

/** Read when it matters: the reader may log in while the page is open. */
export const readerId = () => asSent(readStored(localStorage, 'user').uid)

export const goHomePage = (userId: Id) => AppCall.articleHtmlAction({ action: 'goHomePage', userId })

/** Has the host follow or unfollow a user, and gives the new state. Without a login nothing but the login happens. */
export async function changeFollow(userId: Id, followType: number) {
  if (!readerId()) return void AppCall.login()
  const answer = await askHost({ action: 'attention', followType, userId }, 'followType')
  return number(answer.followType)
}

/** Tells whether the reader follows a user. `invitation` stands on it while they don't. */
export function followButton(invitation: string) {
  const button = element('button', 'follow')
  return {
    button,
    show(followType: number) {
      button.textContent = ['已关注', '相互关注'][followType] ?? invitation
      button.classList.toggle('pale', followType !== 2)
    },
  }
}
