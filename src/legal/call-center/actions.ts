/*
 * Defines the call center's actions as data and runs them through one function. `runAction`
 * chooses between the login, the host's screen and `openAppOrDownload`. `feedbackAction` is
 * exported by itself and is also the last entry of `actionList`.
 */
import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { getUserInfo } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import type { IconName } from '@/frame/ui/icons'

interface Action {
  title: string
  icon: IconName
  event: string
  needsLogin?: true
  openScreen: () => unknown
}

export const feedbackAction: Action = {
  title: '用户反馈',
  icon: 'comment',
  event: 'A_50690003939',
  openScreen: () => AppCall.navigate({ type: 'feedback_detail' }),
}

export const actionList: Action[] = [
  {
    title: '账号绑定',
    icon: 'link',
    event: 'A_50690003936',
    needsLogin: true,
    openScreen: () => AppCall.navigateByEnergy({ type: 'mobile' }),
  },
  {
    title: '修改资料',
    icon: 'edit',
    event: 'A_50690003937',
    needsLogin: true,
    openScreen: () => AppCall.navigateByEnergy({ type: 'avatar' }),
  },
  {
    title: '注销账号',
    icon: 'user',
    event: 'A_50690003938',
    needsLogin: true,
    openScreen: () => AppCall.closeAccount(),
  },
  feedbackAction,
]

export function runAction({ event, needsLogin, openScreen }: Action) {
  // This comes before the tracking, so a tap that only leads to the login is not counted, and the
  // action itself does not run.
  if (window.isClient && needsLogin && !getUserInfo().username) return AppCall.login()
  trackEvent(event)
  // Outside the host the login check is passed over, and each action, whatever its `openScreen`,
  // ends in `openAppOrDownload`.
  if (window.isClient) openScreen()
  else openAppOrDownload()
}
