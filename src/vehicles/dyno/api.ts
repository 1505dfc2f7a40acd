/*
 * Asks for one dyno record by id and has `readDynoRecord` shape the answer.
 */
import { answerOf, callByName } from '@/frame/server'
import { readDynoRecord } from './horsepower'

export const fetchHorsepowerCurve = (id: string) => answerOf(callByName('fetchHorsepowerCurve', { id }), readDynoRecord)
