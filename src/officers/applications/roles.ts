/*
 * Describes each officer role as data, so that one form and one submission can serve them all. An
 * entry starts from `usual` and replaces what differs, and `useApplication` picks it by its name.
 * The notices are imported as plain text.
 */
import { AppCall } from '@/frame/host'
import { closeView } from '@/frame/page'
import appreciatorNotice from '../texts/apply-appreciator.txt?raw'
import cityNotice from '../texts/apply-city.txt?raw'
import commentatorNotice from '../texts/apply-commentator.txt?raw'
import growthNotice from '../texts/apply-growth.txt?raw'
import patrolNotice from '../texts/apply-patrol.txt?raw'

/**
 * A name added here makes the compiler ask for an entry in `roles`.
 */
export type RoleName = 'city' | 'commentator' | 'growth' | 'patrol' | 'appreciator'

interface Role {
  title: string
  banner: string
  mobilePlaceholder: string
  reasonLabel: string
  reasonPlaceholder: string
  /** Without it the reason's length isn't checked again. */
  reasonTooLong?: string
  /**
   * The complaint when a required field is empty.
   */
  incomplete: string
  badge: string
  /** Shown in place of the badge's text. */
  badgePicture?: string
  notice: string
  /** Two pairs of forms share a draft. */
  draftKey: string
  /**
   * The name under which `applyForRole` sends the application.
   */
  call: string
  /**
   * If false, the application goes out with the `uid` but without `userName`.
   */
  sendsUserName: boolean
  success: string
  /** The button's text after a success. */
  appliedText?: string
  /**
   * Passed to the submission as its `done` step.
   */
  leave: () => unknown
}

/**
 * Spread first in each entry, so that a role's own fields win: city replaces `sendsUserName` with
 * false but keeps `closeView`. Placed last, it would undo those changes. Changing a value here
 * changes each role that doesn't set its own.
 */
const usual = {
  mobilePlaceholder: '请输入手机号码',
  incomplete: '您有信息没有填写，请填写完整',
  sendsUserName: true,
  success: '申请成功\n 预计3个工作日，在消息通知中给出结果',
  leave: closeView,
}

/**
 * Wrapped in a function so that the host is called when the reader leaves, not when this module
 * loads.
 */
const openGrowthScreen = () => AppCall.navigationGrowOfficer()

/**
 * City and patrol share the draft `cityInfo`, commentator and appreciator share `commentorInfo`,
 * and growth has its own. Changing the key in one entry of a pair separates their drafts. City and
 * patrol have no `reasonTooLong`, so their reasons pass at any length.
 */
export const roles: Record<RoleName, Role> = {
  city: {
    ...usual,
    title: 'Velorn城市官',
    banner: '2024/03/city-officer-background.png',
    reasonLabel: '应聘理由',
    reasonPlaceholder: '请填写本次应聘Velorn城市官的原因想法',
    incomplete: '尚未填写全部数据',
    badge: '城市官须知：',
    notice: cityNotice,
    draftKey: 'cityInfo',
    call: 'applyCityOfficer',
    sendsUserName: false,
    success: '申请成功，申请结果请等待，以站内信通知为准',
  },
  commentator: {
    ...usual,
    title: '点评官',
    banner: '2024/03/commentor-background.png',
    reasonLabel: '为什么想成为点评官',
    reasonPlaceholder: '请填写本次应聘点评官的原因和想法',
    reasonTooLong: '为什么想成为点评官不能超过80个字',
    badge: '点评官须知：',
    notice: commentatorNotice,
    draftKey: 'commentorInfo',
    call: 'applyCommentOfficer',
  },
  growth: {
    ...usual,
    title: '增长官',
    banner: '2021/12/grow-officer-background.png',
    reasonLabel: '为什么想成为增长官',
    reasonPlaceholder: '请填写本次应聘增长官的原因和想法',
    reasonTooLong: '为什么想成为增长官不能超过80个字',
    badge: '增长官须知：',
    notice: growthNotice,
    draftKey: 'growInfo',
    call: 'applyGrowthOfficer',
    leave: openGrowthScreen,
  },
  patrol: {
    ...usual,
    title: 'Velorn巡查官',
    banner: 'my/patrol-background.png',
    mobilePlaceholder: '请填写你的手机号',
    reasonLabel: '应聘理由（80字以内）',
    reasonPlaceholder: '请填写本次应聘Velorn巡查官的原因想法',
    badge: '巡查官须知：',
    notice: patrolNotice,
    draftKey: 'cityInfo',
    call: 'applyPatrolOfficer',
    sendsUserName: false,
    success: '申请成功  预计3-5个工作日，在消息通知中给出结果',
    appliedText: '提交审核中',
    leave: openGrowthScreen,
  },
  appreciator: {
    ...usual,
    title: '鉴赏官',
    banner: '2024/03/appreciation2.png',
    reasonLabel: '为什么想成为改装鉴赏师（80字以内）',
    reasonPlaceholder: '请填写本次应聘改装鉴赏师的原因和想法',
    reasonTooLong: '为什么想成为改装鉴赏师不能超过80个字',
    badge: '改装鉴赏师须知',
    badgePicture: '2024/03/appreciation1.png',
    notice: appreciatorNotice,
    draftKey: 'commentorInfo',
    call: 'applyAppreciator',
  },
}
