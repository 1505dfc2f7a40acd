/*
 * Calls the server by name for the collected information, the place counts and the check of a
 * mobile code. Both lists lie under `data` in the payload and pass through `read.nonEmpty`.
 */
import { answerOf, callByName, read } from '@/frame/server'
import { encodeMobile } from '@/frame/sms-code'

export interface CollectedInfoRow {
  name: string
  purpose: string
  useCase: string
  /** How often it was collected in the period. */
  num: number
  content: string
}

function readRow(row: unknown): CollectedInfoRow {
  const { name, purpose, useCase, num, content } = read.record(row)
  return {
    name: read.text(name),
    purpose: read.text(purpose),
    useCase: read.text(useCase),
    num: read.number(num),
    content: read.text(content),
  }
}

/**
 * `type` is the code of an entry in `categories`, and `day` the length of the period in days.
 */
export const fetchCollectedInfoList = (type: string, day: number) =>
  answerOf(callByName('fetchCollectedInfoList', { type, day }), payload =>
    read.nonEmpty(read.list(read.record(payload).data, readRow)),
  )

/**
 * `data` is an object keyed by place here, not a list: { A: 3 } becomes one row with place "A" and
 * count 3.
 */
export const fetchCollectedPlaceCounts = () =>
  answerOf(callByName('fetchCollectedPlaceCounts', { day: 365 }), payload =>
    read.nonEmpty(
      Object.entries(read.record(read.record(payload).data)).map(([place, count]) => ({
        place,
        count: read.number(count),
      })),
    ),
  )

/**
 * The mobile number is encoded before it is sent, the code is not. The payload is ignored.
 */
export const verifyMobileCode = (mobile: string, code: string) =>
  answerOf(callByName('verifyMobileCode', { mobile: encodeMobile(mobile), code }), () => undefined)
