/*
 * Asks the server for a participant's remaining draws and past wins, and makes a new draw. Each
 * call takes the same pair of campaign id and mobile number.
 */
import { answerOf, callByName, httpClient, read } from '@/frame/server'

type Participant = { activityId: string; mobile: string }

export const fetchRemainingDraws = (participant: Participant) =>
  answerOf(callByName('fetchRemainingDraws', participant), read.number)

/**
 * The time stays the text that the server sent; nothing here parses it.
 */
export const fetchDrawRecords = (participant: Participant) =>
  answerOf(callByName('fetchDrawRecords', participant), payload =>
    read
      .list(payload, read.record)
      .map(win => ({ time: read.text(win.createTimeStr), prizeName: read.text(win.prizeName) })),
  )

/** Gives the id of the prize; 0 or less is a miss. */
export const drawForFactory = (participant: Participant) =>
  answerOf(httpClient({ url: 'coins/prize/drawForFactory', method: 'post', params: participant }), read.number)
