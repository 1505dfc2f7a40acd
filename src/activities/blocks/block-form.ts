import { ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useAccountMobile } from '@/frame/form/account-mobile'
import { firstComplaint } from '@/frame/form/checks'
import { AppCall } from '@/frame/host'
import { requireLogin, useKeptForm, useSubmit } from '@/frame/page'
import { getUserInfo } from '@/frame/session'
import { toast } from '@/frame/ui/toast'
import { useActivityId, useCampaignTracking } from '../campaign'
import { alreadySignedUp, signUpFailure, submitActivitySignUp } from '../sign-up/api'
import { emptySignUp, useSignUpForm, type Identity } from '../sign-up/sign-up-form'
import type { BlockOf } from './config'

export const signUpEvent = 'A_YYHD0662003782'

/** The form of a block campaign. `onSignedUp` hears who signed up, and whether the success picture is due. */
export function useBlockForm(block: BlockOf<'from'>, onSignedUp: (entrant: Identity, celebrates: boolean) => void) {
  const activityId = useActivityId()
  const isFromLiveStream = Boolean(useRoute().query.liveType)
  const { track } = useCampaignTracking()

  const kept = useKeptForm('signUp', { ...emptySignUp(), isExpanded: block.startsExpanded })
  const { form } = kept
  const signUp = useSignUpForm(kept, { prefilled: block.usesAccountMobile ? [] : ['mobile'] })
  // The reader can't type it, and may have changed it in the app meanwhile.
  if (block.usesAccountMobile) {
    form.mobile = ''
    useAccountMobile(mobile => (form.mobile = mobile))
  }

  /** Once another number than the host's was entered, a code is needed. */
  const isPhoneCode = ref(false)
  function commitMobile() {
    const isTyped = !block.usesAccountMobile && block.labels.includes('手机号')
    if (isTyped && form.mobile && form.mobile !== signUp.stored.mobile) isPhoneCode.value = true
  }
  // A whole number counts at once: a row that appears when the field is left would move away what was just tapped.
  watch(
    () => [form.mobile, signUp.stored],
    () => form.mobile.length === 11 && commitMobile(),
  )

  const send = useSubmit(
    async () => {
      const entry = { activityId, userName: form.username, phone: form.mobile, code: signUp.code }
      const answer = await submitActivitySignUp(entry, alreadySignedUp)
      kept.discard()
      return answer
    },
    {
      may: () => requireLogin({ inApp: true }),
      failure: signUpFailure,
      done({ isRepeat, message }) {
        const tellsHost = !isRepeat && isFromLiveStream && form.mobile === getUserInfo().mobile
        if (isRepeat) {
          toast(message || '您已报名')
        } else {
          signUp.remember()
          track(signUpEvent)
        }
        if (tellsHost) AppCall.liveSignResultCall({ result: true })
        onSignedUp({ ...form }, !tellsHost)
        signUp.clear()
      },
    },
  )

  /** What is missing is told before the app or a login is asked for. */
  function submit() {
    commitMobile()
    if (block.usesAccountMobile && !form.mobile && !requireLogin({ inApp: true })) return
    const complaint = firstComplaint([
      [block.labels.includes('姓名') && !form.username.trim(), '请输入姓名'],
      [block.labels.includes('手机号') && !form.mobile, '请输入手机号'],
      [isPhoneCode.value && !signUp.code, '请输入验证码'],
      [!form.agreed, '请阅读并勾选用户隐私保护协议'],
    ])
    if (complaint) toast(complaint)
    else send()
  }

  return { form, signUp, isPhoneCode, commitMobile, submit, send }
}
