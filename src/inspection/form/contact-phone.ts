import { computed, reactive, ref, watch, type Ref } from 'vue'
import { optional, tellRefusal, useCountdown, useDetail } from '@/frame/page'
import { CallFailure, ifRefused } from '@/frame/server'
import { isInvalidMobile } from '@/frame/sms-code/mobile'
import { toast } from '@/frame/ui/toast'
import { checkInspectionCaptcha, fetchSavedPhones, loadFailure, sendInspectionCaptcha } from '../api'
import type { OrderForm } from './order-form'

function complaintAbout(number: string) {
  if (!number) return '请输入手机号码'
  return isInvalidMobile(number) ? '请输入正确的手机号码' : ''
}

/** The form's telephone: a number that the service knows, shown masked, or a new one with its SMS code. */
export function useContactPhone(form: OrderForm, isPrepared: Ref<boolean>) {
  const code = ref('')
  const verifiedNumber = ref('')
  const hasTyped = ref(false)
  const hasReplacedKnown = ref(false)
  const { seconds, start, stop } = useCountdown()

  const { content: saved } = useDetail(() => fetchSavedPhones().catch(failure => tellRefusal(failure, loadFailure)))
  const hasKnownNumber = computed(() => hasReplacedKnown.value || Boolean(saved.value?.[0]?.phoneText))
  watch([saved, isPrepared], ([phones]) => {
    const first = phones?.[0]
    if (first?.phoneText && isPrepared.value && !hasTyped.value && !form.userPhoneText)
      Object.assign(form, { userPhoneId: first.phoneId, userPhoneText: first.phoneText })
  })

  /** A rider without any known number may type one without a code. */
  const needsCode = computed(
    () => hasKnownNumber.value && !form.userPhoneId && (hasTyped.value || Boolean(form.userPhoneText)),
  )

  /** A masked number can't be edited, only replaced. */
  function type(text: string) {
    const wasMasked = form.userPhoneText.includes('****')
    hasTyped.value = true
    hasReplacedKnown.value ||= wasMasked
    form.userPhoneText = wasMasked ? '' : text
    form.userPhoneId = verifiedNumber.value = ''
  }

  async function sendCode() {
    if (seconds.value) return
    const complaint = complaintAbout(form.userPhoneText)
    if (complaint) return void toast(complaint)
    start(60)
    const isSent = await optional(sendInspectionCaptcha(form.userPhoneText).then(() => true))
    if (!isSent) stop()
    toast(isSent ? '验证码获取成功' : '验证码获取失败')
  }

  const complaint = () =>
    needsCode.value ? (code.value ? complaintAbout(form.userPhoneText) : '请填写验证码信息') : ''

  /** Rejects with a `CallFailure` unless the service knows the number, accepts its code, or wants none. */
  async function verify() {
    // Only the known numbers tell whether a new one needs a code. They may be lost, or still on their way.
    if (!form.userPhoneId) saved.value ??= await fetchSavedPhones().catch(ifRefused(() => []))
    if (!needsCode.value) return
    const missing = complaint()
    if (missing) throw new CallFailure({ msg: missing }, 'common')
    const number = form.userPhoneText
    const known = await optional(checkInspectionCaptcha(number, code.value))
    if (!known?.phoneId) throw new CallFailure({ msg: '验证码校验错误' }, 'common')
    Object.assign(form, { userPhoneId: known.phoneId, userPhoneText: known.phoneText })
    verifiedNumber.value = number
    code.value = ''
  }

  return reactive({ code, verifiedNumber, needsCode, seconds, type, sendCode, verify, complaint })
}

export type ContactPhone = ReturnType<typeof useContactPhone>
