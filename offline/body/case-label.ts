import { readStored } from '@/frame/session/storage'
import { text } from '@/frame/server/read'
import { AppCall } from '../app-call'
import type { Article } from '../article'
import { track } from '../behaviour-log'
import { element } from './element'

/** What a reader may do with the pictures of a modification case: the publisher edits it, others use it for their own. */
const labels = {
  publisher: { text: '编辑案例', eventId: 'A_YJ0142004776', own: '1' },
  reader: { text: '使用案例', eventId: 'A_YJ0142004034', own: '' },
}

export function addCaseLabel(picture: HTMLImageElement, { id, author, modification }: Article) {
  const isPublisher = Boolean(author.id) && author.id === text(readStored(localStorage, 'user').uid)
  const isPosture = modification.linkType === 'modify_posture'
  const isOffered = isPosture ? isPublisher : modification.isValid && (isPublisher || modification.isCopyable)
  if (!isOffered) return

  const { text: label, eventId, own } = labels[isPublisher ? 'publisher' : 'reader']
  const button = element('button', 'zorbel-modify-area-desc', element('i', ''), label)
  button.onclick = () => {
    track(eventId, { reality_id: id })
    AppCall.navigate({
      type: 'url_router_link',
      jumpUrl: '/static-refitting',
      urlParam: { essayId: id, linkType: modification.linkType, isEdit: own, garage: own, transform_id: modification.relatedId },
    })
  }
  picture.parentElement?.append(button)
}
