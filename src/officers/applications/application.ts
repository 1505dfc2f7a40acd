/*
 * Runs the application forms of all the roles, with texts, call and draft key taken from `roles`.
 * The name switches on what is special: the city role has more fields and asks first whether the
 * reader may apply, growth adds a second form, and patrol looks up the WeChat id. Values gather in
 * `form`, `submit` checks them, and `apply` sends them and marks the application as made.
 */
import { computed, onMounted, ref, watch } from 'vue'
import { useAccountMobile } from '@/frame/form/account-mobile'
import { firstComplaint } from '@/frame/form/checks'
import {
  onLogin,
  optional,
  requireHostLogin,
  requireLogin,
  useDetail,
  useDraft,
  useHostLogin,
  useKeptForm,
  useSubmit,
  wasAskedForLogin,
} from '@/frame/page'
import { read } from '@/frame/server'
import { fetchPersonalInfo, getUserInfo, readerId, storeSession } from '@/frame/session'
import { isInvalidMobile } from '@/frame/sms-code/mobile'
import { emptyStateOf } from '@/frame/ui/empty-states'
import { messageBox } from '@/frame/ui/message-box'
import { applyForRole, fetchCityOfficerStatus } from './api'
import { roles, type RoleName } from './roles'

/**
 * Enforced on submission only for roles that have a `reasonTooLong` text.
 */
export const reasonLimit = 80

/**
 * A status without a text, such as -1, becomes the obstacle "", which means that the reader may
 * apply.
 */
const statusTexts: Record<number, string> = { 0: '申请结果请等待，以站内信通知为准', 1: '您已申请成功，无需再申请' }

/** The values, checks and submission of a role's application. */
export function useApplication(name: RoleName) {
  const role = roles[name]
  const [isCity, isGrowth] = [name === 'city', name === 'growth']
  const isSignedIn = useHostLogin()

  const empty: Record<string, string> = { realName: '', mobile: '', wechatNum: '', applyReason: '' }
  // Has to happen before `useDraft`, which is given the complete set of fields.
  if (isCity) Object.assign(empty, { province: '', city: '', district: '', profession: '' })
  const { form } = useDraft(role.draftKey, empty)
  // Only the way over the login page and back restores the name.
  if (!wasAskedForLogin()) form.realName = ''
  useAccountMobile(mobile => (form.mobile ||= mobile))

  const { form: growth, discard } = useKeptForm('growthAnswers', { commonSoftware: '', onlinePublicity: '' })
  const hasApplied = ref(false)
  // The district may stay empty. The growth answers aren't part of `form`, so the submission
  // checks `onlinePublicity` separately.
  const isComplete = computed(() => Object.entries(form).every(([field, value]) => value || field === 'district'))

  /** Fills only the rows that are empty. */
  async function refreshProfile() {
    const profile = await optional(fetchPersonalInfo(readerId()))
    if (!profile) return
    // Only the day is stored: "2024-03-01 10:20:30" becomes "2024-03-01".
    storeSession({ ...profile, createDate: read.text(profile.createDate).split(' ')[0] })
    form.wechatNum ||= read.text(profile.wechat)
    return read.text(profile.mobile)
  }

  /** After the host's binding screen. The account's number may be the one that was deleted from the form. */
  async function takeBinding() {
    const mobile = await refreshProfile()
    form.mobile ||= mobile ?? ''
  }

  // Asks only for the patrol role, and only while the WeChat id is empty. It runs on mounting for
  // a reader who is signed in, and on a later login for the others.
  const lookUpWechat = () => void (name === 'patrol' && !form.wechatNum && refreshProfile())
  onMounted(() => isSignedIn.value && lookUpWechat())
  onLogin(lookUpWechat)

  const fetchObstacle = async () => ({ obstacle: statusTexts[await fetchCityOfficerStatus()] ?? '' })
  const { content, emptiness, load } = useDetail(
    async () => (isCity && isSignedIn.value ? fetchObstacle() : undefined),
    { empty: '' },
  )
  // While the status is loading or lost, `content` is undefined and not "", so a city application
  // has to wait. The other roles need no status.
  const mayApply = computed(() => !isCity || content.value?.obstacle === '')
  const failure = computed(() => {
    const { word, tip } = emptiness.value ?? {}
    return word && emptyStateOf(word, tip).caption
  })
  const isRefused = () => emptiness.value?.word === 'common'
  /** A lost status leaves no button to apply with, but one that asks again. */
  const statusLoss = computed(() => !isRefused() && failure.value)
  // An obstacle of "" stops at `??` and shows no box. Without content, only a refusal is shown
  // here; a lost status goes to `statusLoss`.
  watch(
    () => content.value?.obstacle ?? (isRefused() && failure.value),
    message => message && messageBox({ message }),
  )

  async function apply() {
    const { uid, username } = getUserInfo()
    await applyForRole(role.call, {
      uid,
      ...(role.sendsUserName && { userName: username }),
      ...form,
      ...(isGrowth && growth),
    })
    // Reached only after the call succeeded. A failed one throws before this, so the growth
    // answers are kept for another attempt.
    hasApplied.value = true
    discard()
  }

  const submit = useSubmit(apply, {
    // A browser's visitors apply for the other roles without a login.
    may: name === 'appreciator' ? requireLogin : requireHostLogin,
    check: () =>
      firstComplaint([
        [!isComplete.value, role.incomplete],
        [isInvalidMobile(form.mobile), '手机号码不合法'],
        [role.reasonTooLong && form.applyReason.length > reasonLimit, role.reasonTooLong ?? ''],
        [isGrowth && !growth.onlinePublicity, '请选择是否愿意为Velorn进行线上宣传'],
      ]),
    mask: true,
    success: role.success,
    wait: 2000,
    done: role.leave,
    whileBusy: '正在发送数据',
  })

  return { form, growth, mayApply, statusLoss, loadStatus: load, hasApplied, isComplete, takeBinding, submit }
}
