/*
 * Fetches and sends a UGC activity's submissions, prizes, flags and vote ranking through the
 * `forum/ugcActivity/` endpoints. Reading calls hand the payload to a reader before the caller
 * sees it, so pages work with parsed rows and not with raw members. The two sending calls go
 * through `post`, whose reader drops the payload: their promise carries no data. The list calls
 * share one shape of rows plus total, with each row built by `readEssay`.
 */
import { answerOf, httpClient, read } from '@/frame/server'
import { readEssay, type UgcEssay } from './essay'

export const essaysPerPage = 20

const get = (name: string, params: read.Raw) => httpClient.get(`forum/ugcActivity/${name}`, { params })
const post = (name: string, body: object) => answerOf(httpClient.post(`forum/ugcActivity/${name}`, body), () => {})

/**
 * `total` is the count that the server states, not the length of `rows`, so the two may differ on
 * any one page.
 */
function readEssays(payload: unknown) {
  const { listData, total } = read.record(payload)
  return { rows: read.list(listData, readEssay), total: read.number(total) }
}

export const getUgcEssayList = (activityId: string, orderBy: number, page: number, essayId: read.Id = '') =>
  answerOf(get('ugcEssayList', { activityId, orderBy, page, essayId, limit: essaysPerPage }), readEssays)

/**
 * One request for at most 100 rows; nothing here asks for a second page.
 */
export const getMyUgcEssayList = (activityId: string) =>
  answerOf(get('myEssayList', { activityId, page: 1, limit: 100 }), readEssays)

/**
 * Yields the list shape too, so the caller has to take the submission out of `rows` and allow for
 * it being empty.
 */
export const fetchSingleUgcEssay = (query: { activityId: string; essayId: read.Id }) =>
  answerOf(get('getSingleUgcEssay', query), readEssays)

export interface UgcAwardGroup {
  /** The award's title picture */
  img: string
  essayList: UgcEssay[]
}

export const getUgcPrizeEssayList = (activityId: string): Promise<UgcAwardGroup[]> =>
  answerOf(get('ugcPrizeEssayList', { activityId, page: 1, limit: 100 }), payload =>
    read
      .list(payload, read.record)
      .map(({ img, essayList }) => ({ img: read.text(img), essayList: read.list(essayList, readEssay) })),
  )

const ended = 3

/** Whether the activity has ended, and which tabs its venue offers. */
export const getUgcEssayFlag = (activityId: string) =>
  answerOf(get('ugcEssayFlag', { activityId }), payload => {
    const { status, all, my, join } = read.record(payload)
    // The keys are the tab names handed to the venue, and their order here is the order of the
    // tabs. With `all` and `join` set but not `my`, `tabNames` is ['全部投稿', '评奖结果'].
    const tabs = Object.entries({ 全部投稿: all, 我的投稿: my, 评奖结果: join })
    return {
      isOver: read.number(status) === ended,
      tabNames: tabs.filter(([, flag]) => read.flag(flag)).map(([name]) => name),
    }
  })

export const fetchVoteRank = (query: { activityId: string }) =>
  answerOf(get('voteRank', query), payload =>
    read.list(payload, read.record).map(({ avatar, userName, votes }) => ({
      avatar: read.text(avatar),
      name: read.text(userName),
      votes: read.number(votes),
    })),
  )

export const voteUgcEssay = (vote: { activityId: string; essayId: read.Id }) => post('vote', vote)

/** `id` names the submission that won. */
export const updatePrizeReceiveInfo = (receiver: UgcEssay['receiver'] & { id: read.Id; activityId: string }) =>
  post('updatePrizeReceiveInfo', receiver)
