/*
 * Serves a quiz from its questions to the prize. The `selectedIndex` of each question is what gets
 * handed in, and the result brings back the wrong answers, which are matched to the questions by
 * `sequence`. The remaining draws, the draw itself and the list of winners have calls of their
 * own.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'

export type Participant = { openId: string; mobile: string }

/** Options are counted from 1; 0 is none. */
function readQuestion(row: unknown) {
  const raw = read.record(row)
  return {
    sequence: read.asSent(raw.sequence),
    question: read.text(raw.question),
    options: read
      .list(raw.options, read.record)
      .map(({ option, context }) => ({ option: read.text(option), context: read.text(context) })),
    selectedIndex: read.number(raw.selectedIndex),
    /** The right option, which only the result tells. */
    answer: read.number(raw.answer),
  }
}

export type Question = ReturnType<typeof readQuestion>

function readDrawState(payload: unknown) {
  const { restDrawTimes, restExerciseTimes } = read.record(payload)
  return { restDrawTimes: read.number(restDrawTimes), restExerciseTimes: read.number(restExerciseTimes) }
}

/**
 * `restDrawTimes` must follow the spread, since it replaces the value there: a result that doesn't
 * mention it gives undefined instead of a count.
 */
export function readResult(payload: unknown) {
  const { correct, incorrectAnswers, restDrawTimes } = read.record(payload)
  return {
    ...readDrawState(payload),
    restDrawTimes: restDrawTimes == null ? undefined : read.number(restDrawTimes),
    correct: read.flag(correct),
    incorrectAnswers: read.list(incorrectAnswers, readQuestion),
  }
}

export const fetchQuizQuestions = (openId: string) =>
  answerOf(callByName('fetchQuizQuestions', { openId }), payload => read.list(payload, readQuestion))

/** The wrong answers come back with their questions. */
export async function submitQuizAnswers(participant: Participant, questions: Question[]) {
  // The answers travel as one JSON text. Choosing option 2 in the question with sequence 5 adds
  // {"answer":2,"sequence":5} to its list.
  const answerResult = JSON.stringify(
    questions.map(({ selectedIndex, sequence }) => ({ answer: selectedIndex, sequence })),
  )
  const result = await answerOf(callByName('submitQuizAnswers', { ...participant, answerResult }), readResult)
  // The question as it was asked keeps the reader's `selectedIndex`, and only `answer` is taken
  // from the result. Sequences are compared as texts, so 3 matches '3'. A wrong answer without a
  // matching question is used as it came.
  const incorrectAnswers = result.incorrectAnswers.map(wrong => ({
    ...(questions.find(({ sequence }) => String(sequence) === String(wrong.sequence)) ?? wrong),
    answer: wrong.answer,
  }))
  return { ...result, incorrectAnswers }
}

export const fetchQuizDrawState = (openId: string) =>
  answerOf(callByName('fetchQuizDrawState', { openId }), readDrawState)

/** Gives the prize code; 0 or less is a miss. */
export const drawQuizPrize = (participant: Participant) =>
  answerOf(callByName('drawQuizPrize', participant), read.number)

/** The empty `openId` asks for all winners. */
export const fetchQuizWinners = (page: number, openId: string) =>
  rowsOf(callByName('fetchQuizWinners', { limit: 20, page, openId }), row => {
    const { mobile, prizeName, createTime } = read.record(row)
    // The middle of the number is hidden: 13800000001 becomes 138****0001. With seven characters
    // or fewer nothing follows the stars.
    const number = read.text(mobile)
    return {
      mobile: `${number.slice(0, 3)}****${number.slice(7)}`,
      prizeName: read.text(prizeName),
      wonAt: read.time(createTime),
    }
  })
