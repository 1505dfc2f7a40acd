/*
 * Reads the figures of a comment officer. The two monthly counts go through `numberIfGiven` and
 * the other numbers through `number`, so don't treat them alike.
 */
import { answerOf, callByName, read } from '@/frame/server'

export const fetchCommentOfficerInfo = () =>
  answerOf(callByName('fetchCommentOfficerInfo'), payload => {
    const info = read.record(payload)
    return {
      isOfficial: read.flag(info.replyOfficialFlag),
      days: read.number(info.days),
      todayReplyCnt: read.number(info.todayReplyCnt),
      monthReplyCnt: read.numberIfGiven(info.monthReplyCnt),
      todayEnergyCnt: read.number(info.todayEnergyCnt),
      monthEnergyCnt: read.numberIfGiven(info.monthEnergyCnt),
      totalEnergyCnt: read.number(info.totalEnergyCnt),
    }
  })
