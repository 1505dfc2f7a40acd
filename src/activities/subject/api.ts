/*
 * Fetches what a subject page shows beyond its file, and hands in applications. News take two
 * steps: `fetchEssayIds` finds the ids in the app-wide configuration, and `fetchEssays` turns a
 * group of ids into feed cards. Topic moments are paged by a cursor that each row carries. The
 * club name check and the application go through the sign-up service, which adds the reader's id.
 */
import { readMoment } from '@/circles/moment'
import { readFeedCard } from '@/content/feed-card'
import { notFollowed } from '@/content/follow'
import { answerOf, callByName, httpClient, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'
import { fetchAppWholeConfig } from '../api'
import { callSignUpService } from '../sign-up/api'

/** Newer campaigns keep the ids of their news in the app-wide configuration instead of their file. */
export const keepsEssayIdsApart = (activityId: string) => Number(activityId) >= 2955

/**
 * The filter drops empty pieces: '12,,15' gives two ids, and an empty configuration gives none
 * rather than one empty id.
 */
export const fetchEssayIds = async (activityId: read.Id) =>
  (await fetchAppWholeConfig(`activity_essay_${activityId}`)).split(',').filter(Boolean)

export const fetchEssays = (ids: string[]) =>
  answerOf(
    httpClient({
      method: 'post',
      url: 'forum/public/businessEssayController/action-22015',
      params: { essayIdList: ids.join(',') },
    }),
    essays => read.list(essays, readFeedCard),
  )

/**
 * A rider sent without a `followType` counts as not followed.
 */
function readRider(row: unknown) {
  const raw = read.record(row)
  return {
    followId: read.asSent(raw.followId),
    name: read.text(raw.name),
    avatar: read.text(raw.avatar),
    gender: read.number(raw.gender),
    followType: read.number(raw.followType, notFollowed),
  }
}

export const fetchRiders = (ids: string[]) =>
  answerOf(
    httpClient({
      method: 'post',
      url: 'uic/info/listUserInfoByUid',
      params: { autherId: readerId(), uidList: ids.join(',') },
    }),
    riders => read.list(riders, readRider),
  )

function readTopicMoment(row: unknown) {
  // A score that reads as 0 goes into the cursor as -1, the same score the first page is asked
  // with.
  const { id, score, dateline } = read.record(row)
  return {
    ...readMoment(row),
    /** What the page after this moment is asked with. */
    cursor: { lastPartId: read.asSent(id), lastScore: read.number(score) || -1, lastTime: read.asSent(dateline) },
  }
}

export type TopicMoment = ReturnType<typeof readTopicMoment>

/**
 * Without `last` the query starts from the fixed first cursor. Page number and cursor are both
 * sent, so a later page needs the last moment of the page before as well as its number.
 */
export const fetchTopicMoments = (content: string, page: number, last?: TopicMoment) =>
  rowsOf(
    callByName('fetchTopicMoments', {
      autherid: readerId(),
      page,
      limit: 20,
      ...(last?.cursor ?? { lastPartId: 0, lastScore: -1, lastTime: '' }),
      type: 2,
      digest: 3,
      content,
    }),
    readTopicMoment,
  )

export const isClubNameTaken = (activityId: string, clubName: string) =>
  answerOf(callSignUpService('post', 'sign/up/checkName/v2', { activityId, clubName }), read.flag)

interface Contact {
  userName: string
  phone: string
  validateCode: string
  needStay: number
}

/**
 * `type` tells the two forms apart, so the compiler demands the club's fields for 2 and refuses a
 * literal that has them with 1.
 */
export type Application =
  (Contact & { type: 1 }) | (Contact & { type: 2; clubName: string; clubJoinNumber: string; mailAddress: string })

export const sendApply = (activityId: string, application: Application) =>
  answerOf(callSignUpService('post', 'user/sign/up/v2', { activityId }, application), () => {})
