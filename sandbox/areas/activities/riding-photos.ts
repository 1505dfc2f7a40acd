/*
 * Accepts the photos of a riding activity once: the activity's id is kept in a set, and a second
 * submission with the same id is refused with code 1.
 */
import { refuse, remember, type Area, type Example } from '../../call.ts'

const handedInOf = remember(() => new Set<unknown>())

export const calls: Area = {
  'POST web/publishRidingActivity'(call) {
    if (handedInOf(call).has(call.body.ridingActivityId)) return refuse(1, '该活动的图片正在审核中')
    handedInOf(call).add(call.body.ridingActivityId)
    return null
  },
}

export const examples: Example[] = [
  {
    address: '/riding-part-publish?id=71&activityName=周末环太湖骑行&cover=/static/img/article/lake-road.jpg',
    shows: '上传活动图',
    as: 'ios',
    loggedIn: true,
  },
]
