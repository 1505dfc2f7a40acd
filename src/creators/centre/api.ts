/*
 * Fetches the figures of the creator centre: income statistics, the author's level, award tasks
 * and the number of drafts. Three of the requests go through `answerOf` with a function that reads
 * the payload, while the draft count unwraps its envelope by hand.
 */
import { answerOf, envelopeOf, httpClient, read } from '@/frame/server'

/**
 * Can be called without an answer and still gives the same three rows, so a page can lay them out
 * before anything has loaded.
 */
export function readIncomeStatistics(raw?: unknown) {
  const from = read.record(raw)
  // The monthly figure beside `allAmount` is `calUnFreezeAmount`; it does not follow the `month`
  // naming of the two rows before it.
  return [
    { title: '有效阅读数', total: read.number(from.allEffectiveRead), month: read.number(from.monthEffectiveRead) },
    { title: '内容达标数', total: read.number(from.allReachEssayNum), month: read.number(from.monthReachEssayNum) },
    { title: '累计收益数', total: read.number(from.allAmount), month: read.number(from.calUnFreezeAmount) },
  ]
}

export const fetchAuthorIncomeData = () =>
  answerOf(httpClient.get('/uic/user/income/getAuthorData'), readIncomeStatistics)

export const fetchAuthorData = (uid?: read.Id) =>
  answerOf(httpClient.get('/uic/info/authorData', { params: { uid } }), payload => {
    const { uplLevelDescription, originalPercent } = read.record(payload)
    return { levelText: read.text(uplLevelDescription), originalPercent: read.number(originalPercent) }
  })

function readTask(raw: unknown) {
  const from = read.record(raw)
  return {
    activityId: read.asSent(from.activityId),
    actTitle: read.text(from.actTitle),
    actLeftSeconds: read.number(from.actLeftSeconds),
    actDesc: read.text(from.actDesc),
    awardDesc: read.text(from.awardDesc),
    finishedCnt: read.number(from.finishedCnt),
    totalCnt: read.number(from.totalCnt),
    isFinished: read.flag(from.actFinishStatus),
  }
}

export type AwardActivityItem = ReturnType<typeof readTask>

export const fetchNewAuthorAwardActs = () =>
  answerOf(httpClient.get('/uic/user/income/newAuthorAwardAct'), payload => {
    // Both lists hold tasks of one shape and share `readTask`, but stay apart in the result so
    // that a page can tell new creators' tasks from daily ones.
    const { newCreatorActs, dailyCreatorActs } = read.record(payload)
    return { newCreator: read.list(newCreatorActs, readTask), daily: read.list(dailyCreatorActs, readTask) }
  })

export async function fetchCreatorEssayStats() {
  const { data } = await envelopeOf(
    httpClient.post('forum/public/platform/essayController/action-30001', { queryListType: 1 }),
  )
  // Only the draft count is kept from `data`.
  return { draftCnt: read.number(read.record(data).draftCnt) }
}
