import { AppCall, type HostAnswers } from '../host'
import { openAppOrDownload } from '../open-app'
import { requireLogin, useHostAnswer } from '../page'
import { toast } from '../ui/toast'

type Screen = Parameters<typeof AppCall.navigateByEnergy>[0]

/**
 * Lets the reader change account data, such as the mobile number, on a screen of the host.
 * The function that it gives tells whether the screen was opened. `outdated` is said in an app that lacks it.
 */
export function useAccountScreen(
  react: (answer: HostAnswers['messageRelease']) => void,
  outdated = '请升级至最新版本',
) {
  const expectAnswer = useHostAnswer()

  return function openAccountScreen(screen: Screen) {
    if (!window.isClient) openAppOrDownload()
    else if (!AppCall.isAppVersionGreatThan('1.0.0')) toast(outdated)
    else if (requireLogin()) {
      expectAnswer('messageRelease', react)
      AppCall.navigateByEnergy(screen)
      return true
    }
    return false
  }
}
