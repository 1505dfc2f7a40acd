import { answerOf, httpClient, read } from '@/frame/server'

const get = (name: string, params: read.Raw) => httpClient.get(`forum/ugcActivity/${name}`, { params })
const post = (name: string, body: object) => answerOf(httpClient.post(`forum/ugcActivity/${name}`, body), () => {})

const readRecords = (payload: unknown) => read.list(payload, read.record)

export const getUgcEssayList = (activityId: string, orderBy: number, page: number, essayId: read.Id = '') =>
  answerOf(get('ugcEssayList', { activityId, orderBy, page, essayId, limit: 20 }), read.record)

export const getMyUgcEssayList = (activityId: string) =>
  answerOf(get('myEssayList', { activityId, page: 1, limit: 100 }), read.record)

export const getUgcPrizeEssayList = (activityId: string) =>
  answerOf(get('ugcPrizeEssayList', { activityId, page: 1, limit: 100 }), readRecords)

export const getUgcEssayFlag = (activityId: string) => answerOf(get('ugcEssayFlag', { activityId }), read.record)

export const fetchSingleUgcEssay = (query: { activityId: string; essayId: read.Id }) =>
  answerOf(get('getSingleUgcEssay', query), read.record)

export const fetchVoteRank = (query: { activityId: string }) => answerOf(get('voteRank', query), readRecords)

export const voteUgcEssay = (vote: { activityId: string; essayId: read.Id }) => post('vote', vote)

export interface PrizeReceiver {
  uname: string
  mobile: string
  province: string
  city: string
  address: string
}

/** `id` names the submission that won. */
export const updatePrizeReceiveInfo = (receiver: PrizeReceiver & { id: read.Id; activityId: string }) =>
  post('updatePrizeReceiveInfo', receiver)
