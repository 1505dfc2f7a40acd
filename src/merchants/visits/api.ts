import { formatPlace } from '@/frame/format'
import { answerOf, callByName, read } from '@/frame/server'

/** A shop with the reader's task of visiting it. */
export function readShopTask(value: unknown) {
  const row = read.record(value)
  return {
    shopId: read.asSent(row.shopId),
    shopName: read.text(row.shopName),
    shopLogo: read.text(row.shopLogo),
    address: formatPlace([row.provinceName, row.cityName, row.district, row.shopAddress]),
    /** The address for the host's map navigation. */
    addr: read.text(row.addr),
    shopLat: read.asSent(row.shopLat),
    shopLon: read.asSent(row.shopLon),
    /** Kilometres, or "--". */
    distance: read.text(row.distance) || '--',
    /** The audit of the visit: 0 nothing submitted, 1 under way, 2 passed, 3 failed. */
    status: read.number(row.status),
    taskType: read.number(row.taskType),
    failReason: read.text(row.failReason),
    expireTime: read.time(row.expireTime),
    taskDesc: read.text(row.taskDesc),
    /** The task can't be taken, or has been. */
    ifNormal: read.flag(row.ifNormal),
    createTime: read.time(row.createTime),
    contactInformation: read.text(row.contactInformation),
  }
}

export type ShopTaskRecord = ReturnType<typeof readShopTask>

/** The reader's current task. Its shop is the first of `taskList`. */
export function readExploreTask(value: unknown) {
  const { taksId, inShopLocation, taskList } = read.record(value)
  return {
    taskId: read.asSent(taksId),
    inShopLocation: read.flag(inShopLocation),
    taskList: read.list(taskList, readShopTask),
  }
}

export const fetchShopExploreTask = (reader: { uid?: read.Id; lon?: number; lat?: number }) =>
  answerOf(callByName('fetchShopExploreTask', reader), readExploreTask)

/** `errorType`: 1 the shop's facts are right, 2 it doesn't exist, 3 its facts are wrong, 4 a new shop. */
export const submitShopExploreTask = (report: read.Raw & { errorType: number }) =>
  answerOf(callByName('submitShopExploreTask', report), () => undefined)

export const takeShopTask = (task: { shopId: read.Id; mobile?: string }) =>
  answerOf(callByName('takeShopTask', { ...task, taskType: 0 }), () => undefined)

export const cancelShopTask = (taskId?: read.Id) => answerOf(callByName('cancelShopTask', { taskId }), () => undefined)
