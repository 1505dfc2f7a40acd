import { answerOf, callByName } from '@/frame/server'

export interface Report {
  contactWay: string
  pictures: string[]
  content: string
}

/** The type and the business type name the report channel among the server's kinds of feedback. */
export function submitFeedback({ content, pictures, contactWay }: Report) {
  const blocks = [{ type: '1', content }, ...pictures.map(img => ({ img, type: '2' }))]
  const record = { content: JSON.stringify(blocks), type: '19', businessType: 14, contactWay }
  return answerOf(callByName('submitFeedback', record), () => undefined)
}
