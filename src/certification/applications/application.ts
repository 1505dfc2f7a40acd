import { CertifyApplyStatus } from '@/content/certification-marks'
import { AppCall } from '@/frame/host'
import { renewEndedLogin } from '@/frame/page'
import { trackEvent } from '@/frame/tracking'
import { toast } from '@/frame/ui/toast'
import type { CertifyStatusRecord } from '../api'
import type { CertifyKindPage } from './kinds'

/** A kind, and what has arrived of the reader's states. */
export interface Application {
  kind: CertifyKindPage
  own?: CertifyStatusRecord
  prerequisiteStatus?: number
  /** Asks again for the states that nobody has answered, and tells whether there are any. */
  reloadLost: () => boolean
}

/** Whether an application may start. Tells the reader why not. */
export function mayStart({ own, reloadLost }: Application) {
  if (!renewEndedLogin()) return false
  const isLoading = reloadLost() || !own
  const obstacle = isLoading ? '加载中' : own.thirdStatus === CertifyApplyStatus.inReview && '审核中…'
  if (obstacle) toast(obstacle)
  return !obstacle
}

export const trackApply = ({ kind }: Application, type: string) =>
  trackEvent(kind.eventIdClick, { type, tag: kind.name })

export const attemptOf = (status: number | undefined) =>
  status === CertifyApplyStatus.notApplied ? '立即申请' : '重新申请'

/** Whether the host has the real-person verification. Tells the reader when it hasn't. */
export function hostVerifies() {
  const isNewEnough = AppCall.isAppVersionGreatThan('1.0.0')
  if (!isNewEnough) toast('请先更新至最新版本!')
  return isNewEnough
}

export const openVerification = () => AppCall.navigateRealPersonCertification({ sourceType: 7 })
