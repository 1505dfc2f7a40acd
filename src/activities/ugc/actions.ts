import { skipDetail } from '@/content/open-content'
import { useCampaignTracking } from '../campaign'
import type { UgcEssay } from './essay'

export const ugcPageEvent = 'P_YYHD0746'

/** Opens a submission. `tab` names the list that it was tapped in. */
export function useEssayOpener() {
  const { track } = useCampaignTracking()
  return ({ type, id, title, content }: UgcEssay, tab: string) => {
    track('A_YYHD0746004154', { reality_id: id, tab })
    skipDetail({ type, id, subject: title || content })
  }
}
