import { answerOf, httpClient, read } from '@/frame/server'

export interface HelpQuestion {
  id: read.Id
  title: string
  /** Markup. Its pictures have the class `issues-img`, its links `issues-link` and a `data-url`. */
  content: string
}

export interface HelpCategory {
  title: string
  questionList: HelpQuestion[]
}

function readQuestion(row: unknown): HelpQuestion {
  const { id, title, content } = read.record(row)
  return { id: read.asSent(id), title: read.text(title), content: read.text(content) }
}

function readCategory(row: unknown): HelpCategory {
  const { title, questionList } = read.record(row)
  return { title: read.text(title), questionList: read.list(questionList, readQuestion) }
}

export const fetchHelpCenter = () =>
  answerOf(httpClient.get('forum/public/motorotherController/helpCenter'), rows => read.list(rows, readCategory))

/** Of several questions with this id, the last one. */
export const fetchHelpQuestion = async (id: string) =>
  (await fetchHelpCenter())
    .flatMap(({ questionList }) => questionList)
    .filter(question => String(question.id) === id)
    .pop()
