/**
 * Holds questions and answers about the review as tuples, the question first and its answers after
 * it.
 */
export type Question = [question: string, ...answers: string[]]

export const reviewTime: Question = ['审核需要多长时间？', '提交申请后3个工作日内完成审核。']

export const reviewResult: Question = ['如何知道审核结果？', '无论是否通过，都会收到官方消息；未通过时会说明原因。']
