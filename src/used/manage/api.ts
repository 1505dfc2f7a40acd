/*
 * Sends an owner's delete, sale and refresh requests for a listing through one shared helper,
 * which adds the current uid to every body and drops the payload of the answer.
 */
import { answerOf, httpClient } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { listingPath } from '../api'

/**
 * `autherid` is spread in last, so it would win over a key of that name in `values`.
 */
const post = (action: string, values: object) =>
  answerOf(httpClient.post(listingPath(action), { ...values, autherid: getUserInfo().uid }), () => {})

/** A post that is sold already is deleted without a reason. */
export const deleteUsedCar = (id: number, reason?: string) => post('delete', { id, userId: getUserInfo().uid, reason })

export const markUsedCarSold = (id: number, reason: string) => post('sale', { id, userId: getUserInfo().uid, reason })

export const refreshUsedCar = (id: number) => post('refresh', { id })
