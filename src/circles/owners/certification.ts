/*
 * Leads an applicant from the server's answer code, through a dialog, to the missing
 * certification. The code selects a table entry, and the entry has one way for the app and one for
 * the browser.
 */
import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { goTo } from '@/frame/page'
import { webOrigin } from '@/frame/server'
import { messageBox } from '@/frame/ui/message-box'

/** By the code that the server answers an applicant with. */
const certifications: Record<number, { message: string; inApp: () => unknown; inBrowser: () => unknown } | undefined> =
  {
    1: {
      message: '申请圈主请先完成实人认证',
      inApp: () => AppCall.navigateRealPersonCertification({ sourceType: 6 }),
      inBrowser: () => openAppOrDownload(),
    },
    2: {
      message: '申请圈主请先完成对应的车型认证',
      inApp: () => AppCall.open(`${webOrigin}/approve-mycar`, '机器人认证'),
      inBrowser: () => goTo('/approve-mycar'),
    },
  }

/** Offers the way to the certification that an applicant lacks. */
export async function askForCertification(code: number) {
  const lacking = certifications[code]
  // A code that isn't in the table, such as 3, ends here without a dialog.
  if (!lacking) return
  const answer = await messageBox({
    title: '提示',
    message: lacking.message,
    showCancelButton: true,
    confirmButtonText: '前往认证',
    confirmButtonColor: '#F59A23',
  })
  // Nothing opens unless the dialog is confirmed. For code 2 the app then opens the whole address
  // under `webOrigin`, while a browser goes to the path.
  if (answer === 'confirm') lacking[window.isClient ? 'inApp' : 'inBrowser']()
}
