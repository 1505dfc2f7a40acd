import { answerOf, callByName } from '@/frame/server'
import { readerId } from '@/frame/session'
import { readActivity } from './dealer-activity'

/** What a dealer does on some days. Merchants see their own as the promotion that they have paid for. */
export function fetchDealerActivity(id: string, place: { latitude: string; longitude: string }, isPromotion: boolean) {
  const request = { activityId: id, id, authorId: readerId() }
  return answerOf(
    isPromotion
      ? callByName('fetchDealerActivityDetailMini', request)
      : callByName('fetchDealerActivityDetail', { ...request, ...place }),
    payload => readActivity(payload, isPromotion),
  )
}
