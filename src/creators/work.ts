/*
 * Reads one raw work into the typed fields that lists show. Only the first of its pictures is
 * kept, and without one `picture` is an empty text.
 */
import { picturesOf } from '@/content/picture-grid'
import { read } from '@/frame/server'
import { isSet } from './answers'

/** An article or video as a rider's home and the college list it. */
export function readWork(raw: unknown) {
  // `digest` stays a number here, whereas the search's entries turn it into a boolean.
  const from = read.record(raw)
  return {
    id: read.asSent(from.id),
    type: read.text(from.type),
    subject: read.text(from.subject),
    content: read.text(from.content),
    dateline: read.time(from.dateline),
    digest: read.number(from.digest),
    picture: picturesOf(from)[0]?.imgUrl ?? '',
    imageCount: read.number(from.imageCount),
    videoFlag: isSet(from.videoFlag),
    duration: read.number(from.duration),
    viewcnt: read.number(from.viewcnt),
    praisecnt: read.number(from.praisecnt),
    replycnt: read.number(from.replycnt),
  }
}

export type Work = ReturnType<typeof readWork>
