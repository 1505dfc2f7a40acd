/** Pictures of one submission. */
export const pictureLimit = 20
export const pictureTip = `每张截图算一个任务，单次最多上传${pictureLimit}张`

export const offeredTaskTypes = [
  { value: 2, text: '评论' },
  { value: 3, text: '知乎回答' },
  { value: 4, text: '文章' },
  { value: 5, text: '视频' },
]

/** "其他" can't be chosen, but a submission may carry it. */
export const taskTypeText = (code: number) =>
  [{ value: 1, text: '其他' }, ...offeredTaskTypes].find(({ value }) => value === code)?.text
