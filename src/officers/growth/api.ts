/*
 * Reads growth tasks, their details and the submissions made for them, and sends new submissions.
 * The fetches hand their payload to a reader that builds a plain object; `readReward` is spread
 * into three of these, so the reward is read alike everywhere. Both detail calls give `undefined`
 * for an empty payload rather than an object of blank fields, so callers must handle that case.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'

/**
 * None of these is 0, which `fetchSubmittedGrowthTasks` takes as a request for all.
 */
export const growthAudit = { inReview: 1, passed: 2, failed: 3 }

/**
 * Expects a record that has already passed `read.record`, not the raw payload.
 */
const readReward = ({ rewardItemName, rewardAmount }: read.Raw) => ({
  rewardItemName: read.text(rewardItemName),
  rewardAmount: read.number(rewardAmount),
})

function readTask(value: unknown) {
  const task = read.record(value)
  return {
    taskId: read.text(task.taskId),
    title: read.text(task.title),
    finishedCnt: read.number(task.finishedCnt),
    simpleDescription: read.text(task.simpleDescription),
    ...readReward(task),
  }
}

export type GrowthTask = ReturnType<typeof readTask>

function readTaskDetail(value: unknown) {
  const task = read.record(value)
  return {
    title: read.text(task.title),
    description: read.text(task.description),
    period: `${read.text(task.beginTimeStr)}-${read.text(task.endTimeStr)}`,
    taskExplain: read.text(task.taskExplain),
    ...readReward(task),
  }
}

function readPictureInfo(value: unknown) {
  const { imgUrl, mediaCode } = read.record(value)
  // The payload's one `imgUrl` fills both addresses, so the original and the displayed picture are
  // the same.
  return { imgOrgUrl: read.text(imgUrl), imgUrl: read.text(imgUrl), mediaCode: read.asSent(mediaCode) }
}

function readSubmission(value: unknown) {
  const task = read.record(value)
  const { submitPictures } = task
  // Pictures come either as one comma-separated string or as a list: 'a,b' gives ['a', 'b'].
  // Splitting an empty string gives [''], which `filter(Boolean)` below removes.
  const pictures = typeof submitPictures === 'string' ? submitPictures.split(',') : read.list(submitPictures, read.text)
  return {
    userTaskId: read.text(task.userTaskId),
    title: read.text(task.title),
    auditStatus: read.number(task.auditStatus),
    auditReason: read.text(task.auditReason),
    pictures: pictures.filter(Boolean),
    /** The same pictures as the host's viewer takes them. */
    pictureInfos: read.list(task.submitPictureInfos, readPictureInfo),
    submitLink: read.text(task.submitLink),
    submitTime: read.text(task.submitTime),
    publishPlatform: read.text(task.publishPlatform),
    taskType: read.number(task.taskType),
    ...readReward(task),
  }
}

export type SubmittedGrowthTask = ReturnType<typeof readSubmission>

export const fetchGrowthTasks = () => answerOf(callByName('fetchGrowthTasks'), tasks => read.list(tasks, readTask))

export const fetchGrowthTaskDetail = (taskId: string) =>
  answerOf(callByName('fetchGrowthTaskDetail', { taskId }), task => (task ? readTaskDetail(task) : undefined))

/** `auditStatus` 0 asks for all. */
export const fetchSubmittedGrowthTasks = (query: { page: number; auditStatus: number }) =>
  rowsOf(callByName('fetchSubmittedGrowthTasks', query), readSubmission)

export const fetchSubmittedTaskDetail = (userTaskId: string) =>
  answerOf(callByName('fetchSubmittedTaskDetail', { userTaskId }), task => (task ? readSubmission(task) : undefined))

/**
 * `submitLink` follows the spread and is sent empty whatever the task holds. The answer's payload
 * is dropped, so success means only that the promise resolves.
 */
export const submitGrowthTask = (task: {
  taskId: string
  publishPlatform: string
  taskType?: number
  submitPictures: string
}) => answerOf(callByName('submitGrowthTask', { ...task, submitLink: '' }), () => {})
