/*
 * Answers the calls of the commentator and appreciator task centres, and hands out modifications
 * to judge one at a time. A single remembered counter, judged, does two jobs: it is the place of
 * the next task in the fixed list, and it is added to the appreciator's figures. Submitting a
 * judgement is what moves it on, so the next fetch gives the next task and higher counts.
 */
import { refuse, remember, type Area, type Example } from '../../call.ts'
import { riderAt } from '../../data/riders.ts'
import { models, vehiclePicture } from '../../data/vehicles.ts'
import { readerOf } from '../frame/accounts.ts'
import { inApp } from './applications.ts'

/** Only "rider" is an official commentator, and only his figures of the month are known. Four modifications wait to be judged. */
const modifications = models.slice(0, 4).map(({ goodId, goodName }, index) => ({
  expertId: 61 + index,
  img: vehiclePicture(goodId),
  essayId: 90_210 + index,
  goodsName: goodName,
  userId: riderAt(index).uid,
  userName: riderAt(index).nickname,
}))

/**
 * The same object must come back on later calls, since submitting changes it in place.
 */
const deskOf = remember(() => ({ judged: 0 }))

export const calls: Area = {
  'GET web/fetchCommentOfficerInfo': call =>
    readerOf(call)?.uid === 1001
      ? {
          replyOfficialFlag: true,
          days: 86,
          todayReplyCnt: 12,
          monthReplyCnt: 214,
          todayEnergyCnt: 1500,
          monthEnergyCnt: 26_800,
          totalEnergyCnt: 98_600,
        }
      : { replyOfficialFlag: false, todayReplyCnt: 2, todayEnergyCnt: 200, totalEnergyCnt: 900 },
  'GET web/fetchAppreciatorInfo': call => ({
    todayAppreciateCnt: 8 + deskOf(call).judged,
    monthAppreciateCnt: 152 + deskOf(call).judged,
    monthRejectCnt: 3,
    totalEnergyCnt: 30_400,
    certifyTime: '2024-03-18',
    tunerTaskInfo:
      '1、为车友的改装作品选择“推荐”或“不推荐”；\n2、每次有效鉴赏奖励<b>50能量</b>；\\n3、与多数鉴赏师不一致的结果可能被驳回。',
    tunerTaskDetail:
      '<b>鉴赏标准</b>\n推荐：整车清晰，改装风格统一，合法合规。\n不推荐：原厂未改装、图片模糊或含有广告。\n\n<b>奖励</b>\n能量在次日发放，被驳回的鉴赏没有奖励。',
    tunerHelpInfo: '整车清晰、风格统一的改装请推荐。\\n原厂车、局部图和广告请不推荐。',
  }),
  'GET web/fetchNextAppraiseTask': call => modifications[deskOf(call).judged] ?? null,
  'POST web/submitAppraisal'(call) {
    // Only the task now in turn can be judged. At the start that is 61; once it is accepted the
    // turn passes to 62, so sending 61 again is refused.
    if (call.body.expertId !== modifications[deskOf(call).judged]?.expertId) return refuse(1, '该作品已被鉴赏')
    // After the fourth judgement the counter points past the list, and the next fetch answers
    // null.
    deskOf(call).judged++
    return null
  },
}

export const examples: Example[] = [
  { address: '/commentor/info-center', shows: '点评官任务中心', ...inApp },
  { address: '/commentor/info-center', shows: '普通用户的点评任务中心' },
  { address: '/appreciate/info-center', shows: '改装鉴赏师任务中心', ...inApp },
  { address: '/appreciate/ruleDetail', shows: '鉴赏规则（规则由任务中心带来）', ...inApp },
  { address: '/appreciate/audit', shows: '改装鉴赏', ...inApp },
]
