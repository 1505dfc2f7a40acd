import { computed, reactive, ref, watch } from 'vue'
import { optional, tellRefusal, useCountdown, useDetail } from '@/frame/page'
import { CallFailure } from '@/frame/server'
import { isInvalidMobile } from '@/frame/sms-code/mobile'
import { toast } from '@/frame/ui/toast'
import { checkInspectionCaptcha, fetchSavedPhones, loadFailure, sendInspectionCaptcha } from '../api'
import type { OrderForm } from './order-form'

function complaintAbout(number: string) {
  if (!number) return '请输入手机号码'
  return isInvalidMobile(number) ? '请输入正确的手机号码' : ''
}

/** The form's telephone: a number that the service knows, shown masked, or a new one with its SMS code. */
export function useContactPhone(form: OrderForm) {
  const code = ref('')
  const verifiedNumber = ref('')
  const hasTyped = ref(false)
  const hasKnownNumber = ref(false)
  const { seconds, start, stop } = useCountdown()

  /** A rider without any known number may type one without a code. */
  const needsCode = computed(() => hasKnownNumber.value && !form.userPhoneId)

  const { content: saved, refresh: loadSaved } = useDetail(
    () => fetchSavedPhones().catch(failure => tellRefusal(failure, loadFailure)),
    { optional: true },
  )
  watch(saved, phones => {
    const first = phones?.[0]
    if (!first?.phoneText) return
    hasKnownNumber.value = true
    if (!hasTyped.value && !form.userPhoneText)
      Object.assign(form, { userPhoneId: first.phoneId, userPhoneText: first.phoneText })
  })

  /** A masked number can't be edited, only replaced. */
  function type(text: string) {
    const wasMasked = form.userPhoneText.includes('****')
    hasTyped.value = true
    hasKnownNumber.value ||= wasMasked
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

  /** Rejects with a `CallFailure` unless the service accepts the code. */
  async function verify() {
    const number = form.userPhoneText
    const known = await optional(checkInspectionCaptcha(number, code.value))
    if (!known?.phoneId) throw new CallFailure({ msg: '验证码校验错误' }, 'common')
    Object.assign(form, { userPhoneId: known.phoneId, userPhoneText: known.phoneText })
    verifiedNumber.value = number
    code.value = ''
  }

  const complaint = () =>
    needsCode.value ? (code.value ? complaintAbout(form.userPhoneText) : '请填写验证码信息') : ''

  return reactive({ code, verifiedNumber, needsCode, seconds, loadSaved, type, sendCode, verify, complaint })
}

export type ContactPhone = ReturnType<typeof useContactPhone>
