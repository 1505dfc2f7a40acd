/*
 * Calls the patrol endpoints and turns their payloads into the state, tasks, records, reports and
 * courses that the pages use. A patrol loads its state, pulls a common or an exclusive task, and
 * submits the result under a `checkId`. Requests tied to the officer carry `readerId()`, as `uid`
 * or `userId` depending on the endpoint. Most go through `answerOf` or `rowsOf` with a reader,
 * while the status check of a listing looks only at the envelope's code.
 */
import { answerOf, CallFailure, envelopeOf, httpClient, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'

/**
 * These numbers are also kept in `inspectReadList` and put in the `source` query of the
 * description page, so a changed value would no longer match entries already kept.
 */
export const sources = { common: 0, exclusive: 1 }
export const recordPageSize = 10

const path = (name: string) => `transaction/user/check/${name}`

export function readPatrolState(value: unknown) {
  const state = read.record(value)
  // Counts and limits read with `numberIfGiven` stay `undefined` when missing, and `reachedLimit`
  // then lets the patrol start. Read as 0 they would stop it, since 0 of 0 counts as reached. A
  // negative `countDown` becomes 0, which `findLoss` takes as timed out.
  return {
    todayCheckNum: read.number(state.todayCheckNum),
    monthCheckNum: read.number(state.monthCheckNum),
    monthEffectiveReport: read.number(state.monthEffectiveReport),
    monthReport: read.number(state.monthReport),
    commonTaskEnergy: read.number(state.commonTaskEnergy),
    commonTaskNum: read.numberIfGiven(state.commonTaskNum),
    commonTaskDayTotalNum: read.numberIfGiven(state.commonTaskDayTotalNum),
    advanceTaskEnergy: read.number(state.advanceTaskEnergy),
    advanceTaskNum: read.numberIfGiven(state.advanceTaskNum),
    advanceTaskDayTotalNum: read.numberIfGiven(state.advanceTaskDayTotalNum),
    advanceTaskToMonthNum: read.numberIfGiven(state.advanceTaskToMonthNum),
    advanceTaskMonthTotalNum: read.numberIfGiven(state.advanceTaskMonthTotalNum),
    isFormalCheck: read.flag(state.isFormalCheck),
    /** An exclusive task has been taken and not yet submitted. */
    waitCheck: read.flag(state.waitCheck),
    /** Milliseconds left for that task. */
    countDown: Math.max(0, read.number(state.countDown)),
    secondHandCarId: read.asSent(state.secondHandCarId),
    checkFlag: read.number(state.checkFlag),
  }
}

export type PatrolState = ReturnType<typeof readPatrolState>

function readListing(value: unknown) {
  const listing = read.record(value)
  // A `placeStatus` of -1 matches no plate text, so `plateLine` leaves that part out; 0 would
  // present the listing as registered.
  return {
    title: read.text(listing.title),
    firstImage: read.text(listing.firstImage),
    placeStatus: read.number(listing.placeStatus, -1),
    placeTime: read.time(listing.placeTime),
    mileage: read.number(listing.mileage),
    price: read.cents(listing.price),
    balance: read.cents(listing.carBalancePayment),
  }
}

export type PatrolListing = ReturnType<typeof readListing>

function readTask(value: unknown) {
  const { secondHandCarId, checkId, userId } = read.record(value)
  // The listing's fields lie beside the ids here, so `readListing` gets the whole value; in a
  // record they are nested in `dezurCheckCarInfoVO`. The payload's `userId` is the seller, not the
  // officer who pulled the task.
  return {
    secondHandCarId: read.asSent(secondHandCarId),
    checkId: read.asSent(checkId),
    sellerId: read.asSent(userId),
    listing: readListing(value),
  }
}

export type PatrolTask = ReturnType<typeof readTask>

function readRecord(value: unknown) {
  const record = read.record(value)
  return {
    id: read.asSent(record.id),
    isUnderWay: read.number(record.checkStatus) === 1,
    /** The officer's result: 1 found a problem, 2 found none, 4 could not verify. */
    issue: read.number(record.issue),
    /** The platform's verdict on a problem: 0 pending, 1 confirmed, 2 rejected. */
    adminCheck: read.number(record.adminCheck, -1),
    checkTime: read.time(record.checkTime),
    listing: readListing(record.dezurCheckCarInfoVO),
  }
}

export type PatrolRecord = ReturnType<typeof readRecord>

function readReport(payload: unknown) {
  const report = read.record(read.record(payload).reportDetailVO)
  return {
    reportType: read.text(report.reportType),
    notCompliant: read.text(report.notCompliant),
    notCompliantDesc: read.text(report.notCompliantDesc),
    eventDesc: read.text(report.eventDesc),
  }
}

export type PatrolReport = ReturnType<typeof readReport>

function readCourse(value: unknown) {
  const { title, file } = read.record(value)
  // Keeps two cases apart: a `file` that is given but can't be read as JSON ends as `undefined`,
  // while a list without entries ends as an empty record. Of several entries only the first is
  // used.
  const isBroken = Boolean(file) && read.json(file) === undefined
  return { title: read.text(title), file: isBroken ? undefined : (read.list(file, read.record)[0] ?? {}) }
}

export type PatrolCourse = ReturnType<typeof readCourse>

export const fetchPatrolData = () =>
  answerOf(httpClient.get(path('car/data/info'), { params: { uid: readerId() } }), readPatrolState)

/**
 * `pull` turns this failure into `false`, so the officer gets a notice instead of an error.
 */
export const isNothingToPatrol = (failure: unknown) => failure instanceof CallFailure && failure.code === 8006

/**
 * Drops the payload, as a common patrol goes on in the host's own screen; success alone tells that
 * a listing is ready.
 */
export const pullCommonPatrolTask = () => answerOf(httpClient.post(path('car/pull'), { userId: readerId() }), () => {})

/** Gives the task under way when there is one. */
export const pullExclusivePatrolTask = () =>
  answerOf(httpClient.post(path('task/pull'), { userId: readerId() }), readTask)

/** Whether the listing can still be patrolled. */
export const checkPatrolCarStatus = async (secondHandCarId: read.Id) =>
  (await envelopeOf(httpClient.post(path('task/checkCarStatus'), { secondHandCarId }))).code === 0

/**
 * `result` is spread last, so a `uid` or `taskType` added to it would replace the values set here.
 */
export const submitPatrolResult = (result: { checkId: read.Id; resultType: number; reason: string }) =>
  answerOf(httpClient.post(path('car/submit'), { uid: readerId(), taskType: 1, ...result }), () => {})

export const fetchPatrolRecords = (query: { type: number; checkDate: string; page: number }) =>
  rowsOf(
    httpClient.get(path('car/list'), { params: { uid: readerId(), ...query, limit: recordPageSize } }),
    readRecord,
    read.listData,
  )

export const fetchPatrolRecordDetail = (checkId: read.Id) =>
  answerOf(httpClient.get(path('car/detail'), { params: { uid: readerId(), checkId } }), readReport)

export const fetchPatrolCourses = () =>
  answerOf(httpClient.get(path('car/information/list')), payload =>
    read.nonEmpty(read.list(read.listData(payload), readCourse)),
  )
