import { AppCall } from './app-call'

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

/** Takes what the host tells of its own accord. It speaks in texts; anything else is none of the page's business. */
export function onHostEvent(name: string, react: (text: string) => void) {
  window.bridge[name] = given => {
    if (typeof given !== 'string') return
    try {
      react(given)
    } catch (error) {
      AppCall.alert(`${name}+${messageOf(error)}`)
    }
  }
}
