import { read } from '@/frame/server'

/** For fields that count as set with any value but 0, false or none. */
export const isSet = (value: unknown) => Boolean(value) && value !== '0' && value !== 'false'

/** Where most lists of this area keep their rows. */
export const listData = (payload: unknown) => read.record(payload).listData
