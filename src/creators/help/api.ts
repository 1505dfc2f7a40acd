/*
 * Fetches the question categories and then the questions of one category. A category from the
 * first answer is the argument of the second call, which sends its `id` and `page` back.
 */
import { answerOf, httpClient, read } from '@/frame/server'

function readCategory(raw: unknown) {
  const { id, categoryName, page } = read.record(raw)
  // A page of 0 becomes 1, so the value can go into the next request as it is.
  return { id: read.text(id), name: read.text(categoryName), page: read.number(page) || 1 }
}

export type QuestionCategory = ReturnType<typeof readCategory>

export const fetchQuestionCategories = () =>
  answerOf(httpClient.get('/uic/author/question/categoryList'), payload => read.list(payload, readCategory))

export const fetchQuestionsByCategory = ({ id: categoryId, page }: QuestionCategory) =>
  answerOf(
    httpClient.get('/uic/author/question/listByCategoryId', { params: { categoryId, limit: 20, page } }),
    payload =>
      read.nonEmpty(
        read.list(read.listData(payload), read.record).map(({ id, questionTitle, questionDescription }) => ({
          id: read.text(id),
          title: read.text(questionTitle),
          answer: read.text(questionDescription),
        })),
      ),
  )
