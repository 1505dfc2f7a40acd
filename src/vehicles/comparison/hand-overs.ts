import { handOver } from '@/frame/page'
import { read } from '@/frame/server'

// They say nothing about a person, so they stand in the plain storage, where the app and older pages look.

/** What is known of the compared vehicles, as servers sent it. */
export const comparedVehicles = handOver('carList', stored => read.list(stored, read.record), sessionStorage)

/** Their ids, as the comparison's address holds them. */
export const comparedIds = handOver('carId', read.id, sessionStorage)

/** Which empty place the reader has just filled, counted from 0. */
export const filledPlace = handOver('replaceId', read.number, sessionStorage)
