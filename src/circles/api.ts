import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { readMoment, readReply } from './moment'

type Id = string | number

export interface Circle {
  /** Empty when there is no such circle */
  id: string
  name: string
  memberCnt: number
  browseCnt: number
}

/** The circle of a vehicle model. */
export const fetchModelCircle = (goodsId: Id) =>
  answerOf(callByName('fetchModelCircle', { goodsId }), (payload): Circle => {
    const { id, name, memberCnt, browseCnt } = read.record(payload)
    return {
      id: read.text(id),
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
  answerOf(callByName('fetchReplyContents', { id, autherid: getUserInfo().uid ?? '' }), payload =>
    read.list(read.record(payload).replyContentList, readReply),
  )
