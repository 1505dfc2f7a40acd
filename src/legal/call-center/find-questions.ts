import { sanitiseToNodes } from '@/frame/markup/sanitise'
import type { HelpCategory } from './api'

/** The questions whose title holds the text exactly as typed. Each title is cut around the first hit. */
export const findQuestions = (categories: HelpCategory[], text: string) =>
  categories
    .flatMap(({ questionList }) => questionList)
    .filter(({ title }) => title.includes(text))
    .map(({ id, title, content }) => ({
      id,
      before: title.slice(0, title.indexOf(text)),
      after: title.slice(title.indexOf(text) + text.length),
      answer: sanitiseToNodes(content, 'document').textContent,
    }))
