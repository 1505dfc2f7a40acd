/*
 * Turns the server's answers about an officer's city tasks into typed objects. Each fetch names a
 * server call and passes the payload to a reader, which picks the wanted fields and converts them
 * through `read`. Paged lists go through `rowsOf`, the rest through `answerOf`. The exported types
 * are derived from the readers, so changing a reader changes its type as well.
 */
import { formatPlace } from '@/frame/format'
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { readShopTask } from '@/merchants/visits/api'

/**
 * The patrol calls export a constant of the same name with the value 10, so the import path
 * decides which size applies.
 */
export const recordPageSize = 20
export const activityPageSize = 10

function readStats(value: unknown) {
  const { taskNum, completeNum, energy, user } = read.record(value)
  const { avatar, username, province, city } = read.record(user)
  return {
    taskNum: read.number(taskNum),
    completeNum: read.number(completeNum),
    energy: read.number(energy),
    officer: { avatar: read.text(avatar), username: read.text(username) },
    home: formatPlace([province, city], '·'),
  }
}

function readMonthTask(value: unknown) {
  const task = read.record(value)
  const [completeNum, taskNum] = [read.number(task.completeNum), read.number(task.taskNum)]
  // `isDone` needs at least one completion: 3 of 3 and 4 of 3 are done, 2 of 3 isn't, and neither
  // is 0 of 0, although 0 >= 0 holds.
  return {
    id: read.asSent(task.id),
    taskName: read.text(task.taskName),
    taskType: read.number(task.taskType),
    energy: read.number(task.energy),
    completeNum,
    taskNum,
    isDone: completeNum > 0 && completeNum >= taskNum,
  }
}

export type CityMonthTask = ReturnType<typeof readMonthTask>

function readRecord(value: unknown) {
  const record = read.record(value)
  return {
    createTime: read.time(record.createTime),
    auditStatus: read.number(record.auditStatus, -1),
    auditReason: read.text(record.auditReason),
    cover: read.text(record.cover),
    taskName: read.text(record.taskName),
    taskEnergy: read.number(record.taskEnergy),
    taskType: read.number(record.taskType),
    businessId: read.text(record.businessId),
  }
}

export type CityTaskRecord = ReturnType<typeof readRecord>

function readActivity(value: unknown) {
  const { activityId, cover, activityName } = read.record(value)
  return { id: read.asSent(activityId), cover: read.text(cover), activityName: read.text(activityName) }
}

export type RideActivity = ReturnType<typeof readActivity>

export const fetchCityTaskStats = () => answerOf(callByName('fetchCityTaskStats'), readStats)

export const fetchCityMonthTasks = () =>
  answerOf(callByName('fetchCityMonthTasks'), tasks => read.list(tasks, readMonthTask))

/**
 * `limit` follows the spread, so a query can't change the page size.
 */
export const fetchCityTaskRecords = (query: { page: number; taskType: number | ''; businessDate: string }) =>
  rowsOf(callByName('fetchCityTaskRecords', { ...query, limit: recordPageSize }), readRecord)

export const fetchPartActivities = (page: number) =>
  rowsOf(callByName('fetchPartActivities', { page, limit: activityPageSize }), readActivity)

/**
 * Shares `readShopTask` with the merchants' visits, so a change to that reader changes these
 * records too.
 */
export const fetchMyExploreRecords = () =>
  answerOf(callByName('fetchMyExploreRecords'), records => read.nonEmpty(read.list(records, readShopTask)))

/** The names of the registered shops around a point. */
export const fetchNearbyShops = (point: { lon?: number; lat?: number }) =>
  answerOf(callByName('fetchNearbyShops', { round: 0.5, ...point }), payload =>
    read.text(read.record(payload).shopName).split('、').filter(Boolean),
  )
