/*
 * Serves a board of creator activities and the detail of a single one from a list built once, when
 * the module loads. Entries are laid over common defaults, and relative times count from that
 * moment, not from the request. The board groups and filters the list, while the detail looks up
 * one id and refuses an unknown one.
 */
import { refuse, type Area, type Example } from '../../call.ts'
import { riderAt } from '../../data/riders.ts'
import { articlesOf } from './home.ts'

/** 71 takes articles and videos, 72 has stopped collecting, 73 takes videos and is yet to start, 74 has ended with winners, 75 has no status. */
const day = 86_400_000
/**
 * Takes consecutive riders, so winners(1, 3) asks riderAt for 1, 2 and 3. The second row gets an
 * empty title; for the other rows the rider needs at least one article, since [0] is read without
 * a check.
 */
const winners = (first: number, count: number) =>
  Array.from({ length: count }, (_, place) => riderAt(first + place)).map(({ uid, nickname }, place) => ({
    username: nickname,
    essayTitle: place === 1 ? '' : articlesOf(uid)[0].subject,
  }))

/**
 * The entry is spread last in the map below, so it overrides just the defaults it names: 72 gets
 * an empty actCover, 71 ends 12 days after loading.
 */
const activities = [
  {
    activityId: 71,
    group: 'ongoing',
    title: '我的年度最美一条路',
    award: '8000元',
    propertyTypes: '0,1',
    isJoined: true,
    jumpUrl: '/creative-college-list',
  },
  {
    activityId: 72,
    group: 'ongoing',
    title: '一万公里长测报告',
    propertyTypes: '0',
    type: 1,
    collectStatus: 1,
    actCover: '',
    endTime: 4078092685000,
  },
  {
    activityId: 73,
    group: 'notStarted',
    title: '一分钟学保养短视频征集',
    award: '3000元',
    propertyTypes: '1',
    beginTime: Date.now() + 5 * day,
  },
  {
    activityId: 74,
    group: 'ended',
    title: '夏日夜骑影像展',
    award: '5000元',
    propertyTypes: '0,1',
    isJoined: true,
    endTime: Date.now() - 3 * day,
    awardsList: [
      { prize: 1, essayList: winners(0, 1) },
      { prize: 2, essayList: winners(1, 3) },
    ],
  },
  { activityId: 75, group: '-1', title: '编辑部长期约稿', propertyTypes: '0' },
].map(activity => ({
  subTitle: '把路上的故事讲给更多骑士听',
  actCover: `/static/img/moment/activity-${activity.activityId}.jpg`,
  beginTime: Date.now() - 20 * day,
  endTime: Date.now() + 12 * day,
  participantCnt: activity.activityId * 6,
  actDesc:
    '<p>总有一段路让你想再骑一次。写下它，或者拍下它。投稿前请先阅读<a href="/creative-income-rules">收益规则</a>。</p><p><img src="/static/img/moment/pass.jpg"></p>',
  createDirection: '路线攻略、沿途见闻、用车体验均可。',
  link: 'material.example/road',
  awardDesc: '一等奖1名：2000元\n二等奖3名：1000元',
  participateDesc: '文章不少于800字、6张图\n视频不短于60秒',
  ruleDesc: '编辑评分占70%，互动数据占30%。',
  ...activity,
}))

export const calls: Area = {
  'GET forum/platform/essay/activity/actBoard': ({ query: { actStatus, joinStatus } }) => {
    // The position in this array is the status code, so the order matters: 1 gives ongoing, 3
    // gives '-1'. An empty or missing actStatus keeps all four groups, while the text '0' is
    // truthy and picks notStarted.
    const groups = ['notStarted', 'ongoing', 'ended', '-1'].filter(
      (_, code) => !actStatus || Number(actStatus) === code,
    )
    return Object.fromEntries(
      groups.map(name => [
        name,
        activities.filter(({ group, isJoined }) => group === name && (isJoined || !joinStatus)),
      ]),
    )
  },
  'GET web/fetchCreatorActivityDetail': ({ query }) =>
    activities.find(({ activityId }) => String(activityId) === query.activityId) ?? refuse(404, '活动不存在'),
}

export const examples: Example[] = [
  { address: '/creative-activity', shows: '创作活动', as: 'android', loggedIn: 'creator' },
  { address: '/create-activity-details?id=71', shows: '征集中', as: 'ios', loggedIn: 'creator' },
  { address: '/create-activity-details?id=72', shows: '已停止征集', as: 'android', loggedIn: true },
  { address: '/create-activity-details?id=74&status=1', shows: '已结束，获奖名单' },
  { address: '/create-activity-details?id=79', shows: '活动不存在', as: 'android' },
]
