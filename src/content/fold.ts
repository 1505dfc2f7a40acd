import { ref, watch, type Ref } from 'vue'

const rem = () => parseFloat(getComputedStyle(document.documentElement).fontSize)

/** Whether an element holds more than a height in rem, so that a fold is worth it. Pictures that load later count too. */
export function useIsTaller(height: number, element: Readonly<Ref<HTMLElement | null>>) {
  const isTaller = ref(false)
  watch(
    element,
    block => {
      if (!block) return
      const measure = () => (isTaller.value = block.scrollHeight > height * rem())
      measure()
      block.addEventListener('load', measure, true)
    },
    { flush: 'post' },
  )
  return isTaller
}
