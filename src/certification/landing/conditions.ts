/*
 * Decides what a reader must fulfil before applying and what the apply button says and allows. The
 * conditions are a shared stock from which each kind picks its own. `applyButton` tests the picked
 * ones against the reader's standing and combines the result with the application's status.
 */
import { CertifyApplyStatus } from '@/content/certification-marks'
import type { AccountScreen } from '@/frame/host/operations/navigation'
import type { IconName } from '@/frame/ui/icons'
import type { CertifyStatusRecord } from '../api'

/** Nothing is known until the status has arrived. */
export type Standing = Partial<CertifyStatusRecord>

/**
 * A screen of the account settings, or one of two papers to look at or download.
 */
export type Help = AccountScreen | 'licenceSample' | 'letterTemplate'

export interface Condition {
  icon: IconName
  label: string
  /** A paper to bring has no state. */
  isMet?: (standing: Standing) => unknown
  /** Offered while the condition isn't met. */
  help?: [link: string, leadsTo: Help]
}

/**
 * `satisfies` checks the entries but keeps their exact keys, so the kinds can't pick a condition
 * that doesn't exist. The two counts default to 0, so they are unmet until the status arrives.
 */
export const conditions = {
  avatar: { icon: 'user', label: '上传清晰头像', isMet: ({ avatar }) => avatar, help: ['去上传', 'avatar'] },
  mobile: { icon: 'mobile', label: '绑定手机号', isMet: ({ mobile }) => mobile, help: ['去绑定', 'mobile'] },
  wechat: { icon: 'chat', label: '绑定微信', isMet: ({ wechat }) => wechat, help: ['去绑定', 'wechat'] },
  female: { icon: 'users', label: '性别为女性', isMet: ({ gender }) => gender === 2, help: ['去设置', 'gender'] },
  gender: { icon: 'users', label: '选择性别', isMet: ({ gender }) => gender !== 0, help: ['去选择', 'gender'] },
  city: { icon: 'location', label: '选择所在地', isMet: ({ city }) => city, help: ['去选择', 'avatar'] },
  articles: { icon: 'edit', label: '近30天内，发布2篇优质文章', isMet: ({ viewCnt = 0 }) => viewCnt >= 2 },
  posts: { icon: 'edit', label: '近30天内，发布20条优质动态', isMet: ({ primeCnt = 0 }) => primeCnt >= 20 },
  licence: { icon: 'order', label: '企业营业执照', help: ['查看示例', 'licenceSample'] },
  letter: { icon: 'mail', label: '企业认证申请公函', help: ['下载模板', 'letterTemplate'] },
} satisfies Record<string, Condition>

const { inReview, passed, failed } = CertifyApplyStatus
/**
 * Codes without an entry, such as 3 or the -1 for unknown, fall back to 立即申请.
 */
const buttonTexts: Record<number, string | undefined> = {
  [inReview]: '资料审核中',
  [passed]: '查看认证',
  [failed]: '审核失败，重新申请',
}

/** An application that was made can always be opened; a new one needs every condition. */
export function applyButton(standing: Standing, required: Condition[]) {
  // -1 lies below all the codes, so the button stays off until a status is known, even if every
  // condition passes.
  const { status = -1 } = standing
  // Papers have no `isMet` and are skipped. A company with avatar and mobile may therefore apply,
  // though two papers are listed too.
  const meetsAll = required.every(({ isMet }) => !isMet || isMet(standing))
  // Status 0 or 1 is active whatever the conditions say. From 2 on they count: a refused female
  // rider with gender 1 reads 审核失败，重新申请 but can't press it.
  return {
    text: buttonTexts[status] ?? '立即申请',
    isActive: status === inReview || status === passed || (status >= failed && meetsAll),
  }
}
