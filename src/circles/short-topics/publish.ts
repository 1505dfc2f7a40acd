import { AppCall } from '@/frame/host'
import { requireLogin, useHostAnswer } from '@/frame/page'
import type { ShortTopic } from './api'

/** Opens the host's composer for a moment in a short topic. */
export function usePublish(onPublished: () => void) {
  const expectAnswer = useHostAnswer()

  return function publish(name: string, link: ShortTopic['link']) {
    if (!requireLogin({ inApp: true }) || !AppCall.isAppVersionGreatThan('1.0.0')) return
    // For the app and other programs around this one: no page here reads what this one writes.
    sessionStorage.setItem('tabHeight', '100')
    expectAnswer('circleRelease', onPublished)
    AppCall.newCircle({
      name,
      type: link?.type || 'normal',
      ...(link && {
        activityId: link.id,
        activityName: link.content,
        activityImage: link.img,
        activityLink: link.link,
      }),
    })
  }
}
