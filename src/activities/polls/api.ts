/*
 * Loads a vote and hands in the reader's choice. The options and the results go through the same
 * row reader, so both lists have one shape.
 */
import { answerOf, callByName, read } from '@/frame/server'

function readOption(row: unknown) {
  const { itemId, content, number, percent } = read.record(row)
  return {
    itemId: read.text(itemId),
    content: read.text(content),
    count: read.number(number),
    percent: read.text(percent) || '0',
  }
}

/**
 * Without `voteInfo` there is no vote, and the answer is undefined. The status may be a boolean or
 * a number: true counts as online, and so does a number other than 0. The options come from
 * `voteResult` only when `voteSelection` is null or undefined, so an empty selection stays empty.
 */
function readVote(payload: unknown) {
  const { voteInfo, voteSelection, voteResult, isVote } = read.record(payload)
  if (!voteInfo) return undefined
  const info = read.record(voteInfo)
  return {
    title: read.text(info.title),
    showsTitle: read.flag(info.displayTitle),
    description: read.text(info.description),
    cover: read.text(info.cover),
    limit: read.number(info.voteLimit, 1),
    isOnline: info.status === true || read.number(info.status) !== 0,
    beginsAt: read.time(info.beginTime),
    endsAt: read.time(info.endTime),
    options: read.list(voteSelection ?? voteResult, readOption),
    results: read.list(voteResult, readOption),
    hasVoted: read.flag(isVote),
  }
}

export type Vote = NonNullable<ReturnType<typeof readVote>>

/** With `autherid` the answer tells whether that rider has voted. */
export const fetchVote = (voteId: string, autherid?: read.Id) =>
  answerOf(callByName('fetchVote', { voteId, autherid }), readVote)

/** `voteItems`: the chosen ids, joined by commas. */
export const submitVote = (vote: { voteId: string; autherid: read.Id; voteItems: string }) =>
  answerOf(callByName('submitVote', vote), () => {})
