/*
 * Keeps the form of a settlement application and brings it to the server. The account's number
 * fills the form as soon as it is known, and `submit` ties together the checks, the sending and
 * the wording of a failure. A number that came with a code is also bound to the account, after the
 * application was accepted.
 */
import { ref } from 'vue'
import { useAccountMobile } from '@/frame/form/account-mobile'
import { firstComplaint } from '@/frame/form/checks'
import { optional, useSubmit } from '@/frame/page'
import { isRefusal, read, type CallFailure } from '@/frame/server'
import { readerId } from '@/frame/session'
import { isInvalidMobile } from '@/frame/sms-code'
import { trackEvent } from '@/frame/tracking'
import { bindMobile, submitSettlementApplication } from './api'

export interface SettlementForm {
  name: string
  mobile: string
  mobileCode: string
  wechat: string
  province: string
  city: string
}

interface Options {
  applyType: string
  /** Another number than the account's isn't sent without a code. Otherwise the server judges. */
  needsCode?: boolean
  events?: { accepted: string; failed: string; binding: string }
  done: () => unknown
}

/** A merchant's application to settle on the platform. */
export function useSettlement({ applyType, needsCode, events, done }: Options) {
  const accountMobile = ref('')
  const form = ref<SettlementForm>({ name: '', mobile: '', mobileCode: '', wechat: '', province: '', city: '' })
  useAccountMobile(mobile => {
    accountMobile.value = mobile
    // A number typed before the account's arrives is kept.
    form.value.mobile ||= mobile
  })

  // Until the account's number is known it is "", so with `needsCode` any number needs a code.
  function check() {
    const { name, mobile, mobileCode, wechat, province, city } = form.value
    return firstComplaint([
      [!name, '请输入你的姓名'],
      [!mobile, '请输入手机号码'],
      [isInvalidMobile(mobile), '手机号码不合法'],
      [needsCode && mobile !== accountMobile.value && !mobileCode, '请输入验证码'],
      [!wechat, '请输入你的微信'],
      [!city || !province, '请选择所在城市'],
    ])
  }

  async function send() {
    // A copy, so that the binding below uses the number and code that were sent, even if the form
    // changes meanwhile.
    const sent = { ...form.value, applyUid: readerId(), applyType }
    await submitSettlementApplication(sent)
    // The binding isn't awaited: the application is already accepted and doesn't wait for it.
    if (sent.mobileCode) {
      if (events) trackEvent(events.binding)
      optional(bindMobile({ mobile: sent.mobile, code: sent.mobileCode }))
    }
    if (events) trackEvent(events.accepted)
  }

  function failure(error: CallFailure) {
    const reason = error.message || read.text(read.record(error.envelope).message)
    const told = reason || '提交失败，请稍后再次尝试'
    // Without a reason from the server, a refusal is tracked with the long text that the reader
    // sees, any other failure with the short one.
    if (events) trackEvent(events.failed, { type: isRefusal(error) ? told : reason || '提交失败' })
    return told
  }

  return { form, accountMobile, submit: useSubmit(send, { check, failure, success: '提交成功！', done, once: true }) }
}
