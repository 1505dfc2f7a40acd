import type { Id } from '../../server/read'
import { send } from '../send'

/** The host's composers and pickers, its officer tasks, counters and reports. */
export const communityOperations = {
  /** The circle-post composer; answered on `circleRelease`. */
  newCircle: (post: {
    name: string
    /** "normal", "veve", or the type of what the post links to, such as "activity" */
    type: string
    activityId?: Id
    activityName?: string
    activityImage?: string
    activityLink?: string
  }) => send('newCircle', post, window.bridge.circleRelease),
  /** The comment composer of a circle moment; answered on `updataCircleRelease`. */
  goToComment: (moment: { autherName: string; id: Id; realityid: Id; contentType: string; type: string }) =>
    send('goToComment', moment),
  /** Keeps the host's copy of a short topic in step. */
  informationData: (topic: { type: 'data' | 'updata'; data: object }) => send('informationData', topic),
  jumpToReleaseStory: (activity?: { actId: Id; actName?: string }) =>
    activity ? send('jumpToReleaseStory', activity) : send('jumpToReleaseStory'),
  jumpToReleaseVideo: (activity?: { actId: Id; actName: string }) =>
    activity ? send('jumpToReleaseVideo', activity) : send('jumpToReleaseVideo'),
  /** The host calls `handleUGCRefreshPageEvent` once the post is out. */
  jumpToReleaseStoryUgc: (post: {
    ugcType: 0 | 1 | 2
    act: { actId: Id; title: string }
    hoopArr: Id[]
    type: string
  }) => send('jumpToReleaseStoryUgc', post),
  /** The vehicle-model picker; answered on `vehicleCertificationRelease`. */
  vehicleCertification: (options?: { showNotFound: true }) =>
    options ? send('vehicleCertification', options) : send('vehicleCertification'),

  /** A rewarded video; answered on `adVideoPlayedRelease`. */
  requestAdvideo: (video: {
    slotId: string
    adCode: string
    uid: Id
    rewardVideoType: 2
    version?: string
    type: Id
    taskId: Id
    taskRewardCount: Id
    taskAction: Id
    taskType: Id
  }) => send('requestAdvideo', video),
  /** Answered on `viewHistoryCountRelease` and `searchHistoryCountRelease`. */
  viewHistoryCount: (days: '7' | '30' | '365') => send('viewHistoryCount', days),
  searchHistoryCount: () => send('searchHistoryCount'),
  secondHandReporterComplete: () => send('secondHandReporterComplete'),
  liveSignResultCall: (sign: { result: true }) => send('liveSignResultCall', sign),
  report: (subject: { report: { type: string; uid: Id; reportedAuther: Id }; id: Id }) => send('report', subject),
  goPersonalLetter: (user: { uid: Id; auther: string; avatar: string }) => send('goPersonalLetter', user),

  navigationGrowOfficer: () => send('navigationGrowOfficer'),
  commentOfficerTab: () => send('commentOfficerTab'),
  jumpCyclingRoute: () => send('jumpCyclingRoute'),
  jumpPunchPoint: () => send('jumpPunchPoint'),
}
