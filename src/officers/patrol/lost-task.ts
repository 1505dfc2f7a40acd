import type { read } from '@/frame/server'
import { checkPatrolCarStatus, type PatrolState } from './api'

const timedOut = {
  title: '巡查超时',
  content: '本次巡查任务已超时，无法提交巡查结果，是否领取新的巡查任务？',
  cancel: '返回',
  confirm: '继续领取',
}
const withdrawn = {
  title: '巡查提示',
  content: '该巡查机器人已下架，是否领取新的巡查任务？',
  cancel: '不领取',
  confirm: '领取',
}

/** The question to ask when the exclusive task can't be finished any more. `fresh` must have just been loaded. */
export async function findLoss(fresh: PatrolState, listingId: read.Id) {
  if (!fresh.countDown) return timedOut
  return listingId && !(await checkPatrolCarStatus(listingId)) ? withdrawn : undefined
}
