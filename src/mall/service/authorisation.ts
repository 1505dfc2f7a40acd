import { loadScript } from '@/frame/load-script'
import { callByName, CallFailure, envelopeOf, read } from '@/frame/server'
import { settings } from '@/frame/settings'
import { trackError } from '@/frame/tracking'

declare global {
  interface Window {
    /** Set by the outside mall's authorisation script. */
    Baichuan?: { closeWebView: () => void }
  }
}

interface Grant {
  code?: string
  state?: string
}

const failed = '授权失败'

const submitMallAuthCode = (grant: Grant) => envelopeOf(callByName('submitMallAuthCode', { ...grant }))

/** Hands the grant to the server and closes the web view. Gives the reason where that failed, else the empty text. */
export async function finishAuthorisation(grant: Grant) {
  try {
    const { code, msg } = await submitMallAuthCode(grant)
    await loadScript(settings.mallAuthScript)
    if (read.text(code) !== '0') {
      trackError({ err: `getTmallEmpower: code=${code} err:${read.text(msg)}` })
      return msg || failed
    }
    if (!window.Baichuan) return failed
    window.Baichuan.closeWebView()
    return ''
  } catch (failure) {
    if (failure instanceof CallFailure) trackError({ err: failure.message || failure.word })
    return failed
  }
}
