/*
 * Fetches the activities for creators, both as board cards in groups and as one activity in full.
 * Raw records pass through a reader that gives each field a fixed type. Both readers rely on
 * `hasStoppedCollecting`, but the board combines it with the group while the detail hands it on as
 * it is.
 */
import { answerOf, callByName, httpClient, read } from '@/frame/server'
import { isSet } from '../answers'

/** The groups of the board. `-1` holds activities without a status. */
export type ActivityStatus = '-1' | 'ongoing' | 'notStarted' | 'ended'

/** The end time of an activity that runs until its places are taken. */
export const openEnd = 4078092685000

/** Only an activity with a type can stop collecting works before its end. */
const hasStoppedCollecting = ({ type, collectStatus }: read.Raw) => isSet(type) && isSet(collectStatus)

/**
 * The status is not looked up in the record: it is the key of the group in which the record came,
 * so the caller has to pass it.
 */
function readBoardItem(raw: unknown, statusType: ActivityStatus) {
  const from = read.record(raw)
  // `isCollecting` needs the ongoing group as well. There, `type` 1 with `collectStatus` '0' still
  // collects, because `isSet` takes '0' as not set, while `collectStatus` 1 closes it.
  return {
    statusType,
    activityId: read.asSent(from.activityId),
    title: read.text(from.title),
    subTitle: read.text(from.subTitle),
    actCover: read.text(from.actCover),
    award: read.text(from.award),
    endTime: read.time(from.endTime),
    participantCnt: read.number(from.participantCnt),
    isCollecting: statusType === 'ongoing' && !hasStoppedCollecting(from),
  }
}

export type ActivityBoardItem = ReturnType<typeof readBoardItem>

/** The activities of `groups`, one group after the other. */
export const fetchActivityBoard = (groups: ActivityStatus[], params?: { actStatus: number | ''; joinStatus: 1 | '' }) =>
  answerOf(httpClient.get('/forum/platform/essay/activity/actBoard', { params }), payload =>
    groups.flatMap(group => read.list(read.record(payload)[group], item => readBoardItem(item, group))),
  )

/**
 * Numbers other than 1 to 4 have no name, which `readAwardGroup` turns into an empty text.
 */
const prizes: Record<number, string | undefined> = { 1: '一等奖', 2: '二等奖', 3: '三等奖', 4: '幸运奖' }

function readAwardGroup(raw: unknown) {
  const { prize, essayList } = read.record(raw)
  // A winning work without a title is listed as 【视频】.
  return {
    prize: prizes[read.number(prize)] ?? '',
    winners: read.list(essayList, read.record).map(({ username, essayTitle }) => ({
      username: read.text(username),
      essayTitle: read.text(essayTitle) || '【视频】',
    })),
  }
}

function readActivityDetail(raw: unknown) {
  const from = read.record(raw)
  if (!Object.keys(from).length) return undefined
  const text = (name: string) => read.text(from[name])
  return {
    activityId: read.asSent(from.activityId),
    title: text('title'),
    subTitle: text('subTitle'),
    actCover: text('actCover'),
    actDesc: text('actDesc'),
    createDirection: text('createDirection'),
    beginTime: read.time(from.beginTime),
    endTime: read.time(from.endTime),
    link: text('link') && (text('link').includes('http') ? '' : 'http://') + text('link'),
    awardDesc: text('awardDesc'),
    participateDesc: text('participateDesc'),
    ruleDesc: text('ruleDesc'),
    awards: read.list(from.awardsList, readAwardGroup).filter(({ winners }) => winners.length),
    takesArticles: text('propertyTypes').includes('0'),
    takesVideos: text('propertyTypes').includes('1'),
    hasStoppedCollecting: hasStoppedCollecting(from),
    jumpUrl: text('jumpUrl'),
  }
}

/**
 * Leaves out the `undefined` that an empty answer gives, so code with this type holds a real
 * activity.
 */
export type CreatorActivityDetail = NonNullable<ReturnType<typeof readActivityDetail>>

export const fetchCreatorActivityDetail = (activityId: string) =>
  answerOf(callByName('fetchCreatorActivityDetail', { activityId }), readActivityDetail)
