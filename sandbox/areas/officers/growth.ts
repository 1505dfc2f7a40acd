/*
 * Plays the growth officer's tasks from submission to audit. Submissions are kept by remember,
 * beginning with 45 generated ones, and new ones are put in front. The audit is never written
 * down: it is worked out from the clock whenever submissions are read, so reading calls have to go
 * through audited and not take the stored rows directly.
 */
import { page, refuse, remember, type Area, type Example } from '../../call.ts'
import { inApp } from './applications.ts'

/** Task 3 has ended and refuses submissions. What is handed in passes its audit after a minute. */
const tasks = [
  {
    title: '评论区安利',
    simpleDescription: '在机器人相关的内容下留言，说说你用Velorn的真实体验',
    rewardAmount: 500,
    finishedCnt: 128,
  },
  {
    title: '发布骑行短视频',
    simpleDescription: '发布一条带有Velorn话题的骑行短视频',
    rewardAmount: 5000,
    finishedCnt: 36,
  },
  { title: '写一篇选车心得', simpleDescription: '分享你的选车过程，不少于300字', rewardAmount: 3000, finishedCnt: 0 },
].map((task, index) => ({
  ...task,
  taskId: index + 1,
  rewardItemName: '能量',
  description: `${task.simpleDescription}。\n发布后截图，截图须能看清你的用户名。`,
  beginTimeStr: '2024.01.01',
  endTimeStr: index === 2 ? '2024.06.30' : '2030.12.31',
  taskExplain: '提交后3个工作日内审核，通过后能量自动到账。',
}))

/**
 * The Swedish locale writes "2024-05-06 07:08:09"; the first 16 characters leave out the seconds.
 */
const timeText = (time: number) => new Date(time).toLocaleString('sv').slice(0, 16)

/**
 * The generated rows have an endless passesAt, so those waiting stay waiting and each state can be
 * seen at any time. The examples below rely on the cycle: userTaskId 2 has status 2, and
 * userTaskId 3 has status 3 with a reason.
 */
const submissionsOf = remember(() =>
  Array.from({ length: 45 }, (_, index) => ({
    ...tasks[index % 3],
    userTaskId: index + 1,
    auditStatus: [1, 2, 3, 2][index % 4],
    auditReason: index % 4 === 2 ? '截图中看不到用户名' : '',
    submitPictures: [1, 2].map(place => `/static/img/article/growth-${index}-${place}.jpg`).join(','),
    submitLink: index % 5 === 1 ? `https://video.example/watch/${7000 + index}` : '',
    submitTime: timeText(Date.now() - (index + 1) * 86_400_000),
    publishPlatform: '抖音',
    taskType: [2, 5, 4][index % 3],
    passesAt: Infinity,
  })),
)

/**
 * Returns a changed copy for rows whose time has come and leaves the stored row alone. A task
 * handed in at 12:00:00 has status 1 up to 12:01:00 and 2 after that.
 */
const audited = (call: Parameters<typeof submissionsOf>[0]) =>
  submissionsOf(call).map(row => (row.passesAt < Date.now() ? { ...row, auditStatus: 2 } : row))

export const calls: Area = {
  'GET web/fetchGrowthTasks': () => tasks,
  'GET web/fetchGrowthTaskDetail': ({ query }) => tasks.find(({ taskId }) => taskId === Number(query.taskId)) ?? null,
  'GET web/fetchSubmittedGrowthTasks'(call) {
    // A missing or zero status is falsy and means no filter.
    const wanted = Number(call.query.auditStatus)
    // Filters after the audit, so a submission moves from the waiting list to the passed one by
    // itself.
    return page(
      audited(call).filter(({ auditStatus }) => !wanted || auditStatus === wanted),
      call,
    )
  },
  'GET web/fetchSubmittedTaskDetail'(call) {
    // Looks the row up among the audited ones, so that the detail agrees with the list. The
    // pictures are stored as one text joined by commas and are split up here.
    const row = audited(call).find(({ userTaskId }) => userTaskId === Number(call.query.userTaskId))
    if (!row) return refuse(1, '任务不存在')
    return {
      ...row,
      submitPictureInfos: row.submitPictures.split(',').map((imgUrl, index) => ({ imgUrl, mediaCode: `m${index}` })),
    }
  },
  'POST web/submitGrowthTask'(call) {
    // Takes the task from the fixed list, so title and reward come from there and not from the
    // request body.
    const task = tasks.find(({ taskId }) => taskId === Number(call.body.taskId))
    if (!task || task.taskId === 3) return refuse(1, '任务已结束')
    // The id is computed before the row goes in: with 45 rows the new one is 46. This stays unique
    // because rows are never removed. Putting it in front keeps the newest first.
    submissionsOf(call).unshift({
      ...task,
      userTaskId: submissionsOf(call).length + 1,
      auditStatus: 1,
      auditReason: '',
      submitPictures: String(call.body.submitPictures),
      submitLink: '',
      submitTime: timeText(Date.now()),
      publishPlatform: String(call.body.publishPlatform),
      taskType: Number(call.body.taskType),
      passesAt: Date.now() + 60_000,
    })
    return null
  },
}

export const examples: Example[] = [
  { address: '/grow-officer-center', shows: '增长官任务中心', ...inApp },
  { address: '/grow-notice', shows: '增长官须知', ...inApp },
  { address: '/task-descption?id=2', shows: '增长任务说明', ...inApp },
  { address: '/task-commit-detail?id=2&title=发布骑行短视频', shows: '提交增长任务', ...inApp },
  { address: '/task-commit-detail?userTaskId=2', shows: '增长任务审核成功', ...inApp },
  { address: '/task-commit-detail?userTaskId=3', shows: '增长任务审核失败', loggedIn: true },
  { address: '/task-example', shows: '增长任务示例', ...inApp },
]
