/*
 * Runs a search and loads the hot lists of the search modes. Raw payloads pass through the `read…`
 * functions, so callers get fields of known types. A search gives a map from kind to entries,
 * while each hot loader fills one part of `HotLists`. The calls that carry a user take the `uid`
 * from the session when they are made, not when the module loads.
 */
import { notFollowed } from '@/content/follow'
import { readLabel, type ContentLabel } from '@/content/label'
import { picturesOf } from '@/content/picture-grid'
import { answerOf, callByName, httpClient, read } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { isSet } from '../answers'

export type ResultKind =
  | 'car_detail'
  | 'brand_detail'
  | 'forum_detail'
  | 'user_detail'
  | 'short_topic'
  | 'thread_detail'
  | 'travel_detail'
  | 'news_detail'
  | 'topic_detail'
  | 'moment_detail'

/**
 * The page size sent with each search; being exported, it lets callers compare a page's length
 * with it.
 */
export const limit = 20

/** An entry of any kind; each kind fills some of the fields. */
function readEntry(raw: unknown) {
  // `targetId` takes the first id that is there, so an entry with both `tid` and `id` is opened by
  // its `tid`. `img` is used as an address only if it doesn't parse as JSON. The prices come from
  // `vodSize` and `vodType`: an amount below 1, such as 0.5, truncates to 0 and gives 0, while
  // 12999.5 keeps its fraction.
  const from = read.record(raw)
  return {
    id: read.asSent(from.id),
    targetId: read.id(from.tid) || read.id(from.id) || read.id(from.uid) || read.id(from.autherId),
    travelId: read.id(from.travelId),
    infoType: read.text(from.infoType),
    title: read.text(from.title),
    subject: read.text(from.subject) || read.text(from.title),
    picture: picturesOf(from)[0]?.imgUrl ?? (read.json(from.img) ? '' : read.text(from.img)),
    thumbImages: read.list(from.thumbImages, read.text),
    lowestPrice: Math.trunc(read.number(from.vodSize)) && read.number(from.vodSize),
    highestPrice: Math.trunc(read.number(from.vodType)) && read.number(from.vodType),
    trialRun: isSet(from.trialRun),
    followType: read.number(from.followType, notFollowed),
    autherId: read.asSent(from.autherId),
    auther: read.text(from.auther),
    avatar: read.text(from.avatar),
    gender: read.number(from.gender),
    digest: isSet(from.digest),
    location: read.text(from.location),
    createDate: read.time(from.createDate),
    participateNum: read.number(from.participateNum),
  }
}

/**
 * Follows `readEntry`, so a field added there is in the type at once.
 */
export type ResultEntry = ReturnType<typeof readEntry>

/** The groups of an answer by their kind. `type` is the kind that the search is mainly for. */
export function search(key: string, type: ResultKind, page: number) {
  // The server's spelling `autherid` must stay. In the map built below, the groups keep the
  // server's order; of two groups with the same type the later one wins.
  const params = { page, limit, key, type, autherid: getUserInfo().uid }
  return answerOf(
    httpClient.get('forum/public/searchController/action-2000101V3', { params }),
    payload =>
      new Map(read.list(payload, read.record).map(group => [read.text(group.type), read.list(group.list, readEntry)])),
  )
}

/**
 * Brand and model are joined here into the one `name` that is shown.
 */
function readHotVehicle(raw: unknown) {
  const { goodId, goodPic, brandName, goodName } = read.record(raw)
  return {
    goodId: read.id(goodId),
    goodPic: read.text(goodPic),
    name: `${read.text(brandName)} ${read.text(goodName)}`,
  }
}

/**
 * `relatedType` is a text or the number 0, never an empty text.
 */
function readHotTopic(raw: unknown) {
  const { id, title, logo, shortType } = read.record(raw)
  return { id: read.text(id), title: read.text(title), logo: read.text(logo), relatedType: read.text(shortType) || 0 }
}

/**
 * All parts are optional so that each of the three loaders below fits `fetchHot` of a search mode.
 */
export interface HotLists {
  labels?: ContentLabel[]
  vehicles?: ReturnType<typeof readHotVehicle>[]
  topics?: ReturnType<typeof readHotTopic>[]
}

export const fetchHotLabels = () =>
  answerOf(httpClient.get('forum/public/motorotherController/action-20085?location=2&page=1'), payload => ({
    labels: read.list(payload, readLabel),
  }))

export const fetchHotVehicles = () =>
  answerOf(httpClient.get('carport/goods/hot/list?page=1'), payload => ({
    vehicles: read.list(payload, readHotVehicle),
  }))

/**
 * The limit is sent and applied again to the answer, so that more than four topics never get
 * through.
 */
export const fetchHotShortTopics = () =>
  answerOf(callByName('fetchHotShortTopics', { limit: 4 }), payload => ({
    topics: read.list(payload, readHotTopic).slice(0, 4),
  }))

/**
 * Following and leaving a forum are the same call and differ in `code` alone. The payload is
 * dropped, so callers learn only that the call succeeded.
 */
export const subscribeToForum = (id: read.Id, code: 'collect' | 'cancel') =>
  answerOf(
    httpClient.post('forum/public/motorthreadController/action-20068', {
      autherid: getUserInfo().uid,
      code,
      id,
      idtype: 'fid',
    }),
    () => {},
  )
