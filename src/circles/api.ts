/*
 * Asks the server about circles, their posts and what goes with them. Each request goes out
 * through `callByName`, and `answerOf` gets the reader that turns the payload into values for the
 * pages. Moments and replies are read by `./moment`, the rest here, while label recommendations
 * stay raw records. A preview or a guide may come out as undefined, which callers have to handle.
 */
import { answerOf, callByName, read } from '@/frame/server'
import type { Id } from '@/frame/server/read'
import { readerId } from '@/frame/session'
import { readMoment, readReply } from './moment'

export interface Circle {
  /** Empty when there is no such circle */
  id: read.Id
  name: string
  memberCnt: number
  browseCnt: number
}

/** The circle of a vehicle model. */
export const fetchModelCircle = (goodsId: Id) =>
  answerOf(callByName('fetchModelCircle', { goodsId }), (payload): Circle => {
    // There is no undefined for a missing circle here, unlike in the preview: the record still
    // comes, and its empty `id` is the sign to test.
    const { id, name, memberCnt, browseCnt } = read.record(payload)
    return {
      id: read.id(id),
      name: read.text(name),
      memberCnt: read.number(memberCnt),
      browseCnt: read.number(browseCnt),
    }
  })

/** The latest 20 moments of a circle. */
export const fetchCirclePosts = (hoopId: Id) =>
  answerOf(callByName('fetchCirclePosts', { hoopId, page: 1, limit: 20 }), payload => read.list(payload, readMoment))

/** The replies to a moment, the latest first. */
export const fetchReplyContents = (id: Id) =>
  answerOf(callByName('fetchReplyContents', { id, autherid: readerId() }), payload =>
    read.list(read.record(payload).replyContentList, readReply),
  )

/**
 * `newcomers` keeps only the avatars out of `lastJoinList`, in the order in which they came.
 */
function readCirclePreview(payload: unknown) {
  // Comes before any reading, so that an absent payload stays distinct from a circle whose fields
  // are blank.
  if (!payload) return undefined
  const from = read.record(payload)
  return {
    name: read.text(from.name),
    logo: read.text(from.logo),
    hoopOwnerAvatar: read.text(from.hoopOwnerAvatar),
    hoopOwnerName: read.text(from.hoopOwnerName),
    sex: read.number(from.sex),
    num: read.number(from.num),
    memberCnt: read.number(from.memberCnt),
    creamNum: read.number(from.creamNum),
    hoopAge: read.text(from.hoopAge),
    description: read.text(from.description),
    introduce: read.text(from.introduce),
    newcomers: read.list(from.lastJoinList, read.record).map(({ avatar }) => read.text(avatar)),
  }
}

export const fetchCirclePreview = (hoopId: Id) =>
  answerOf(callByName('fetchCirclePreview', { hoopId }), readCirclePreview)

/**
 * A guide needs a name or content, and either will do. With both empty the result is undefined,
 * even if an update time came along.
 */
export const fetchCircleGuide = (id: Id) =>
  answerOf(callByName('fetchCircleGuide', { id }), payload => {
    const { name, updateTime, content } = read.record(payload)
    const guide = { name: read.text(name), updateTime: read.time(updateTime), content: read.text(content) }
    return guide.name || guide.content ? guide : undefined
  })

/** Up to three topics or travelogues with the same labels, as `CRelativeRecommend` takes them. */
export const fetchLabelRecommend = (labeltype: 'topic_detail' | 'travel_detail', itemid: Id) =>
  answerOf(callByName('fetchLabelRecommend', { page: 1, type: `${labeltype};3`, labeltype, itemid }), payload =>
    read.list(payload, read.record).slice(0, 3),
  )
