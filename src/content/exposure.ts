import type { Ref } from 'vue'
import { onPageLeft, usePageListener } from '@/frame/page'
import { callByName } from '@/frame/server'

/** A card that the reader has seen, or tapped. */
interface CtrExposure {
  id: string
  type: string
  /** What the card said */
  content: string
  clickTimes: 0 | 1
}

const batch = 20

/** Tells the server which cards of a list the reader has had on the screen, down to their lower edge. A page id of 0 tells nothing. */
export function useExposures(list: Ref<HTMLElement | null>, pageId: number) {
  let seen = new Map<string, CtrExposure>()

  function report() {
    if (seen.size) callByName('reportExposures', { pageId, exposures: [...seen.values()] }).catch(() => {})
    seen = new Map()
  }

  function look() {
    if (!pageId) return
    list.value?.querySelectorAll<HTMLElement>('.feed-tip').forEach(card => {
      const { bottom, height } = card.getBoundingClientRect()
      if (!height || bottom <= 0 || bottom >= window.innerHeight || seen.has(card.id)) return
      seen.set(card.id, { id: card.id, type: card.dataset.type ?? '', content: card.innerText, clickTimes: 0 })
      if (seen.size === batch) report()
    })
  }

  usePageListener('touchend', look, { passive: true })
  onPageLeft(report)

  /** The tapped card is told at once, before its page opens. */
  return function tapped(id: string) {
    const exposure = seen.get(id)
    if (exposure) exposure.clickTimes = 1
    report()
  }
}
