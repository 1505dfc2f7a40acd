/*
 * Reads an appreciator's figures, hands out the next item to judge and sends the judgement. The
 * `expertId` of a fetched task is what `submitAppraisal` takes to name the item.
 */
import { answerOf, callByName, envelopeOf, read } from '@/frame/server'

/**
 * The values for the `appraiseStatus` of a judgement.
 */
export const appraiseStatus = { recommend: 1, notRecommend: 2 }

export const fetchAppreciatorInfo = () =>
  answerOf(callByName('fetchAppreciatorInfo'), payload => {
    const info = read.record(payload)
    return {
      todayAppreciateCnt: read.number(info.todayAppreciateCnt),
      monthAppreciateCnt: read.number(info.monthAppreciateCnt),
      monthRejectCnt: read.number(info.monthRejectCnt),
      totalEnergyCnt: read.number(info.totalEnergyCnt),
      certifyTime: read.text(info.certifyTime),
      tunerTaskInfo: read.text(info.tunerTaskInfo),
      tunerTaskDetail: read.text(info.tunerTaskDetail),
      tunerHelpInfo: read.text(info.tunerHelpInfo),
    }
  })

/** Nothing when no task is left, which the server also says by refusing. */
export async function fetchNextAppraiseTask() {
  // Takes the whole envelope, because the code has to be looked at here.
  const { code, data } = await envelopeOf(callByName('fetchNextAppraiseTask'))
  // A code other than 0 and a code of 0 with null as data both end as undefined, so a caller can't
  // tell them apart.
  if (code !== 0 || !data) return undefined
  const task = read.record(data)
  return {
    expertId: read.asSent(task.expertId),
    img: read.text(task.img),
    essayId: read.id(task.essayId),
    goodsName: read.text(task.goodsName),
    userId: read.id(task.userId),
    userName: read.text(task.userName),
  }
}

export const submitAppraisal = (judgement: { expertId?: read.Id; appraiseStatus: number }) =>
  answerOf(callByName('submitAppraisal', judgement), () => {})
