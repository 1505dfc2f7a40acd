import { computed, ref, watch } from 'vue'
import { useCountdown, useLatest } from '../page'
import { toast } from '../ui/toast'
import { sendSmsCode } from './api'
import { encodeMobile, mobileComplaint } from './mobile'

/** A code that is sent to a number, at most once a minute, and typed in. `onTyped` gets its digits. */
export function useSmsCode(onTyped: (code: string) => void) {
  const code = ref('')
  const { seconds, start, stop } = useCountdown()
  const buttonText = computed(() => (seconds.value ? `剩余${seconds.value}s` : '获取验证码'))
  const latest = useLatest()

  watch(code, typed => {
    const digits = typed.replace(/\D/g, '').slice(0, 6)
    if (digits === typed) onTyped(digits)
    else code.value = digits
  })

  /** Gives the server's answer, if there was one. */
  async function sendTo(mobile: string) {
    if (seconds.value) return undefined
    const complaint = mobileComplaint(mobile)
    if (complaint) return void toast(complaint)
    start(60)
    const answer = await latest(sendSmsCode({ mobile: encodeMobile(mobile) }).catch(() => undefined))
    if (answer?.code !== 0) stop()
    toast(answer?.code === 0 ? '验证码获取成功' : (answer?.msg ?? ''))
    return answer
  }

  return { code, seconds, buttonText, sendTo }
}
