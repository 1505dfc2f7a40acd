import type { Id } from '@/frame/server/read'
import { element } from './element'

/** An article about a modified vehicle. Its pictures show a case that others may start from. */
interface ModificationCase {
  id: Id
  linkType: string
  paintCopyable: boolean
  /** 0 while the case is valid */
  modifyStatus: number
  relatedid: string
}

export const isPostureCase = ({ linkType }: ModificationCase) => linkType === 'modify_posture'

/** The publisher edits a case, others use it for their own where they may. */
export const isOffered = (article: ModificationCase, isPublisher: boolean) =>
  ((article.paintCopyable || isPublisher) && article.modifyStatus === 0) || (isPostureCase(article) && isPublisher)

export const caseButton = (isPublisher: boolean) =>
  element('button', 'zorbel-modify-area-desc', element('i', ''), isPublisher ? '编辑案例' : '使用案例')

/** What the host's page of modifications opens with. */
export function caseParameters({ id, linkType, relatedid }: ModificationCase, isPublisher: boolean) {
  const own = isPublisher ? '1' : ''
  return { essayId: String(id), linkType, isEdit: own, garage: own, transform_id: relatedid }
}
