import { handOver } from '@/frame/page'
import { read } from '@/frame/server'

/** The goods that "/confirm-order" is about, as the server sent them: `goodData.give(goods.record)`. */
export const goodData = handOver('goodData', read.record)
