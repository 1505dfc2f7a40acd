import { read } from '@/frame/server'
import { readPicture, type ContentPicture } from './picture-grid'

/** A comment on a content item, or a reply in a thread. Its text stays as written. */
export interface CommentRecord {
  id: read.Id
  pid: read.Id
  tid: read.Id
  fid: read.Id
  autherid: read.Id
  auther: string
  author: string
  autherimg: string
  /** Unix seconds; 0 on a comment that was written a moment ago and has only `times`. */
  dateline: number
  times: string
  /** The floor, counted from 1. */
  position: number
  wholeMessage: string
  message: string
  content: string
  /** Pictures within the text, and those below it. */
  img: ContentPicture[]
  image: ContentPicture[]
  /** 1 when the reader likes it. */
  praise: number
  praisecnt: number
  /** Who is answered, in a tag of its own, with what they had written. */
  title: string
  realityid: read.Id
  realityAuther: string
  realityContent: string
  /** Whether a long text is shown whole. */
  readAll?: boolean
}

export function readComment(raw: unknown): CommentRecord {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  return {
    id: read.id(from.id),
    pid: read.id(from.pid),
    tid: read.id(from.tid),
    fid: read.asSent(from.fid),
    autherid: read.asSent(from.autherid),
    auther: text('auther'),
    author: text('author'),
    autherimg: text('autherimg'),
    dateline: read.number(from.dateline),
    times: text('times'),
    position: read.number(from.position),
    wholeMessage: text('wholeMessage'),
    message: text('message'),
    content: text('content'),
    img: read.list(from.img, readPicture),
    image: read.list(from.image, readPicture),
    praise: read.number(from.praise),
    praisecnt: read.number(from.praisecnt),
    title: text('title'),
    realityid: read.id(from.realityid),
    realityAuther: text('realityAuther'),
    realityContent: text('realityContent'),
  }
}

/** A reply is known by its `pid`; comments on other content have only an `id`. */
export const replyId = ({ pid, id }: CommentRecord) => pid || id

export const writerOf = ({ author, auther }: CommentRecord) => author || auther

export const textOf = ({ wholeMessage, message, content }: CommentRecord) => wholeMessage || message || content

/** The title of an answer: who is answered, and with which words. */
export const answerTitle = ({ autherid, auther, author, content, message }: CommentRecord) =>
  `[auther]${autherid}#${auther || author}[/auther]${content || message}`

/** The comment that a reply answers, as its title or its own fields tell. */
export function answeredBy({ title, realityAuther, realityContent }: CommentRecord) {
  const [, name, text] = /^\[auther\][^#]*#(.*?)\[\/auther\](.*)/s.exec(title.slice(title.indexOf('[auther]'))) ?? []
  if (name !== undefined) return { name: name.split('#')[0], text }
  return !title && realityAuther ? { name: realityAuther, text: realityContent } : undefined
}

const firstFloors: Record<number, string> = { 2: '沙发', 3: '板凳', 4: '地板' }

/** The first answers have names of their own, unless only the thread author's are shown. */
export const floorLabel = (position: number, isFiltered: boolean) =>
  (!isFiltered && firstFloors[position]) || `${position}#`
