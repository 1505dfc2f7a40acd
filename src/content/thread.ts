/*
 * Turns the answer for a forum thread into a `Thread` with typed fields. The writer is first read
 * by `readAuthored` and then corrected with the thread's own author fields. Some values can arrive
 * under two names, and the second is used when the first gives nothing; the raw record travels
 * along unchanged.
 */
import { read } from '@/frame/server'
import { readAuthored, type Authored } from './author'
import { readLabel, type ContentLabel } from './label'
import { firstPictures, type ContentPicture } from './picture-grid'

export interface Thread {
  id: read.Id
  fid: read.Id
  forumname: string
  forumimg: string
  subject: string
  topicTitle: string
  writer: Authored & { gender: number }
  dateline: number
  /** In bracket markup */
  content: string
  /** Pictures that the text names, in both sizes */
  imgThumbs: ContentPicture[]
  /** Pictures below the text */
  imgs: ContentPicture[]
  /**
   * Taken from `replyCounts` when `replycnt` gives 0.
   */
  replycnt: number
  praise: number
  praisecnt: number
  labels: ContentLabel[]
  /** As it came, for the reply editor */
  record: read.Raw
}

export function readThread(payload: unknown): Thread | undefined {
  const record = read.record(read.record(payload).thread)
  // A record without fields counts as no thread, so callers get `undefined` to handle instead of a
  // thread made of blanks.
  if (!Object.keys(record).length) return undefined
  const text = (name: string) => read.text(record[name])
  const writer = readAuthored(record)
  // In `writer` the spread has to come first: placed after `auther` and `autherimg`, it would
  // overwrite the names and pictures taken from `author` and `authorimg`.
  return {
    id: read.asSent(record.id),
    fid: read.asSent(record.fid),
    forumname: text('forumname'),
    forumimg: text('forumimg'),
    subject: text('subject'),
    topicTitle: text('topicTitle'),
    writer: {
      ...writer,
      auther: text('author') || writer.auther,
      autherimg: text('authorimg') || writer.autherimg,
      gender: read.number(record.gender),
    },
    dateline: read.time(record.dateline),
    content: text('content'),
    imgThumbs: firstPictures(record.imgThumbs, record.image),
    imgs: firstPictures(record.imgs, record.img),
    replycnt: read.number(record.replycnt) || read.number(record.replyCounts),
    praise: read.number(record.praise),
    praisecnt: read.number(record.praisecnt),
    labels: read.list(record.labels, readLabel),
    record,
  }
}
