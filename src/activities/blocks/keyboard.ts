import { ref } from 'vue'
import { usePageListener } from '@/frame/page'

/** Whether the on-screen keyboard is up. On iOS it leaves the window's height as it is, so the focus tells. */
export function useKeyboard() {
  const isUp = ref(false)
  const fullHeight = window.innerHeight

  if (/\(i[^)]*CPU.+Mac OS X/.test(navigator.userAgent)) {
    usePageListener(
      'focusin',
      ({ target }) => (isUp.value = target instanceof HTMLInputElement && target.type !== 'checkbox'),
    )
    usePageListener('focusout', () => (isUp.value = false))
  } else {
    usePageListener('resize', () => (isUp.value = window.innerHeight < fullHeight))
  }
  return isUp
}
