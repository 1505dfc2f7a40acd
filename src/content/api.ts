import { answerOf, callByName, httpClient, read, rowsOf } from '@/frame/server'
import type { Id } from '@/frame/server/read'
import { readerId } from '@/frame/session'
import { readAuthor } from './author'
import { readComment } from './comment'
import { readBlock } from './content-block'
import { readContentItem } from './content-item'
import { readFeedCard } from './feed-card'
import { readThread } from './thread'
import { readUserHome } from './user-home'

const done = () => {}

/** Likes a content item, or with `realityid` one of its comments; or takes the like back. Paged replies are the reply service's. */
export const likeItem = (
  item: { id: Id; idtype: string; realityid?: Id; type?: number },
  isLiked: boolean,
  service: 'forum' | 'reply' = 'forum',
) =>
  answerOf(
    httpClient.post(`${service}/public/motorthreadController/action-20069v2`, {
      autherid: readerId(),
      code: isLiked ? 'collect' : 'cancel',
      ...item,
    }),
    done,
  )

export const fetchThread = (tid: Id) =>
  answerOf(
    httpClient.get('forum/public/motorthreadController/action-20058v2', {
      params: { tid, articleId: tid, autherid: readerId() },
    }),
    readThread,
  )

const withComments = [
  'video_detail',
  'moment_detail',
  'car_detail',
  'info_detail',
  'news_detail',
  'essay_detail',
  'opinion_detail',
  'travel',
  'route',
]

/** One page of a content item's comments, or of a thread's replies: `type` tells. */
export const fetchReplies = ({
  id,
  type,
  ...request
}: {
  id: Id
  type: string
  page: number
  limit: Id
  sort: number
  master: number
}) =>
  rowsOf(
    httpClient.get(`reply/public/motorpostController/action-${withComments.includes(type) ? '20022v3' : '20021v2'}`, {
      params: { type, tid: id, repostid: id, autherid: readerId(), lastPartId: '0', ...request },
    }),
    readComment,
  )

/** One page of a thread's replies for the paged list. The server settles its size. */
export const fetchPagedReplies = ({ id, type, page, sort, master }: Parameters<typeof fetchReplies>[0]) =>
  rowsOf(
    httpClient.get('forum/public/motorpostController/action-20021v2', {
      params: { type, tid: id, autherid: readerId(), sort, master, page },
    }),
    readComment,
  )

export const deleteReply = (id: Id) =>
  answerOf(httpClient.post('forum/public/motorpostController/action-20025', { id, autherid: readerId() }), done)

/** A comment on a content item, or an answer to one (`realityid`). Gives it as the server keeps it. */
export const postReply = (reply: {
  content: string
  type: string
  repostid: Id
  realityid: Id
  sourceid?: Id
  bundleId?: string
}) =>
  answerOf(
    httpClient.post('forum/public/motorpostController/action-20023v2', { autherid: readerId(), ...reply }),
    readComment,
  )

/** A reply in a thread, or an answer to one (`realityid`). */
export const postThreadReply = (reply: { content: string; tid: Id; fid: Id; realityid: Id }) =>
  answerOf(
    httpClient.post('forum/public/motorthreadController/action-20063', { autherid: readerId(), model: '3', ...reply }),
    done,
  )

/** A comment from the quick box. Gives it as the server keeps it. */
export const postComment = (comment: { relatedId: Id; replyId: Id; content: string }) =>
  answerOf(callByName('postComment', { autherId: readerId(), type: 'essay_detail', ...comment }), readComment)

/**
 * Content related to an article or a vehicle model: `category` is a content type, or on the model's page "1811"
 * reviews, "115" videos and "114" news.
 */
export const fetchRecommendFeed = (
  page: number,
  item: { labelType: 'essay_detail' | 'car_detail'; itemId: Id },
  category: string,
  limit: number,
) =>
  rowsOf(
    callByName('fetchRecommendFeed', { page, ...item, type: JSON.stringify([{ type: category, limit }]) }),
    readFeedCard,
  )

/** An article, moment, topic or opinion. */
export const fetchEssayDetail = (id: Id, visit: object) =>
  answerOf(
    httpClient.get('forum/wap/public/businessEssayController/action-22004', { params: { ...visit, id } }),
    readContentItem,
  )

/** The home of the rider `autherid`, as the rider `loginAutherid` sees it. */
export const fetchUserHomeData = (riders: { autherid: Id; loginAutherid?: Id }) =>
  answerOf(callByName('fetchUserHomeData', riders), readUserHome)

function readGiver(raw: unknown) {
  const from = read.record(raw)
  return {
    uid: read.asSent(from.uid),
    avatar: read.text(from.avatar),
    userName: read.text(from.userName),
    gender: read.number(from.gender),
    certifyList: readAuthor(from).certifyList,
    energy: read.number(from.energy),
    giftNumber: read.number(from.giftNumber),
    currentRanking: read.number(from.currentRanking),
  }
}
export type GiftRankUser = ReturnType<typeof readGiver>

/** Everybody who gave something to a content item, best first, and the reader if they did. */
export const fetchGiftRank = (relatedId: Id) =>
  answerOf(callByName('fetchGiftRank', { relatedId, userId: readerId() }), payload => {
    const { ranking, userRankingList, currentUser } = read.record(payload)
    const own = readGiver(currentUser)
    return {
      ranking: read.number(ranking),
      givers: read.list(userRankingList, readGiver),
      own: own.energy || own.giftNumber ? own : undefined,
    }
  })
export type GiftRank = Awaited<ReturnType<typeof fetchGiftRank>>

/** An article that a content item shows as a card. `lastOneId` is set with the item's last one. */
export const fetchLinkedArticle = (article: { id: Id; lastOneId: Id; sourceType: string }) =>
  answerOf(callByName('fetchLinkedArticle', article), readContentItem)

/** The answers of a topic. `digest`: "1" the best, "3" the latest first. */
export const fetchTopicAnswers = (id: Id, digest: string) =>
  answerOf(callByName('fetchTopicAnswers', { page: 1, id, autherid: readerId(), limit: 20, digest }), payload => {
    const { replyNum, replyList } = read.record(payload)
    const cards = read
      .list(replyList, read.record)
      .map(reply => ({ ...reply, digest: 0, img: reply.images, imageCount: reply.imgNum }))
    return { replyNum: read.number(replyNum), cards: cards.map(readFeedCard) }
  })

/** The markup of an article that isn't published yet. */
export const fetchArticlePreview = (previewKey: string) =>
  answerOf(callByName('fetchArticlePreview', { previewKey }), read.text)

export const fetchGrowthNewsDetail = (id: Id) =>
  answerOf(callByName('fetchGrowthNewsDetail', { id }), payload => {
    const from = read.record(payload)
    if (!from.id) return undefined
    return {
      img: read.text(from.img),
      original: read.text(from.original) === '1',
      content: read.list(from.content, readBlock),
      /** Also when nothing of it can be read */
      hasContent: Boolean(from.content),
    }
  })
