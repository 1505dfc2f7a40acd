/*
 * Turns raw records of one kind into rows of a single shape. `readRelated` reads the id and the
 * digest the same way for all kinds, then hands both with the record to the reader that `readers`
 * holds for the kind. That reader chooses the layout, the texts and pictures, and the `target`
 * that opens the item. Rows keep the order of the records.
 */
import { formatCount } from '@/frame/format'
import { read } from '@/frame/server'
import type { ContentTarget } from './open-content'
import { firstPictures } from './picture-grid'

export type RelatedKind = 'feed' | 'thread' | 'video' | 'topic' | 'viewpoint' | 'travels' | 'circledynamic'

/** A related item as its row shows it. */
export interface Related {
  id: read.Id
  /** `row`: a small picture at the right; `three` of them; a `cover` above the title; a `tile` of a grid */
  layout: 'row' | 'three' | 'cover' | 'tile'
  title: string
  /** A second text under the title */
  text?: string
  /**
   * Only the video reader looks at it: anything but 0 makes a cover.
   */
  digest: number
  pictures: string[]
  /** Likes, participants or comments; on a cover they lie over the picture */
  note?: string
  author?: { name: string; avatar: string; gender: number }
  /** Drawn over the first picture */
  videoFlag?: boolean
  duration?: number
  imageCount?: number
  target: ContentTarget
}

/**
 * Lists aren't merged: the first one with any pictures is taken whole, so the order of the
 * arguments matters.
 */
const addressesOf = (...lists: unknown[]) => firstPictures(...lists).map(({ imgUrl }) => imgUrl)
const authorOf = (from: read.Raw) => ({
  name: read.text(from.auther),
  avatar: read.text(from.autherimg),
  gender: read.number(from.gender),
})
const likes = (from: read.Raw) => formatCount(from.praisecnt) + '赞'

type Common = Pick<Related, 'id' | 'digest'>

/**
 * The row's title falls back to the content, but the target's subject doesn't: an item without a
 * subject opens with an empty one.
 */
function readFeedItem(from: read.Raw, common: Common): Related {
  return {
    ...common,
    layout: 'row',
    title: read.text(from.subject) || read.text(from.content),
    pictures: addressesOf(from.img),
    note: likes(from),
    videoFlag: read.flag(from.videoFlag),
    duration: read.number(from.duration),
    imageCount: read.number(from.imageCount),
    target: { type: read.text(from.type), subject: read.text(from.subject), id: common.id },
  }
}

function readThreadItem(from: read.Raw, common: Common): Related {
  // This order decides when a record fills several lists: two pictures in `img` hide three in
  // `image`, and the row stays a `row`.
  const pictures = addressesOf(from.img, from.imgs, from.image)
  const title = read.text(from.subject) || read.text(from.title)
  return {
    ...common,
    layout: pictures.length < 3 ? 'row' : 'three',
    title,
    pictures,
    note: '论坛',
    author: authorOf(from),
    target: { type: 'thread_detail', subject: title || '帖子详情', id: common.id },
  }
}

/** A video's first value says more of it than the record itself. */
function readVideoItem(from: read.Raw, common: Common): Related {
  // The default covers a record without values, so that the reads below find an object and fall
  // through to the record's own fields.
  const [value = {}] = read.list(from.values, read.record)
  const valueTitle = read.text(value.title)
  const text = read.text(from.content) || read.text(value.content)
  // The record's subject comes first here, yet the target leaves it out: with a subject "A" and a
  // value title "B", the row shows "A" and the page opens under "B".
  const title = read.text(from.subject) || valueTitle || read.text(from.title)
  // A `row` needs both a digest of 0 and some words to stand beside the picture; a video with
  // neither title nor text is a `cover` even at 0. Of the three picture sources, the first that
  // isn't empty is kept, as a list of one or none.
  return {
    ...common,
    layout: common.digest === 0 && (title || text) ? 'row' : 'cover',
    title,
    text,
    pictures: [addressesOf(from.img)[0], read.text(value.picture), read.text(from.picture)]
      .flatMap(picture => picture || [])
      .slice(0, 1),
    author: authorOf(from),
    videoFlag: true,
    target: {
      type: read.text(from.type),
      subject: valueTitle || read.text(from.title),
      id: read.id(value.id) || common.id,
    },
  }
}

function readTopicItem(from: read.Raw, common: Common): Related {
  const title = read.text(from.title)
  return {
    ...common,
    layout: 'row',
    title,
    pictures: addressesOf(from.image),
    note: formatCount(from.replycnt) + '人参与',
    target: { type: 'topic_detail', subject: title || '话题详情', id: common.id },
  }
}

function readTravelogue(from: read.Raw, common: Common): Related {
  const title = read.text(from.title)
  // A cover has room for one picture. The comment count lies over it, so without a picture the
  // note stays empty.
  const pictures = addressesOf(from.image).slice(0, 1)
  // The id goes in as `travelId`, the field that "routeshare" targets are opened by first.
  return {
    ...common,
    layout: 'cover',
    title,
    pictures,
    note: pictures.length ? formatCount(from.replycnt) + '\n评论' : '',
    target: { type: 'routeshare', subject: title || 'Velorn', travelId: common.id },
  }
}

function readMoment(from: read.Raw, common: Common): Related {
  // Here `img` is a single address, not a list, so it bypasses `addressesOf`; an empty one must be
  // filtered out, or the tile would count a picture it doesn't have.
  return {
    ...common,
    layout: 'tile',
    title: read.text(from.content),
    pictures: [read.text(from.img)].filter(Boolean),
    note: formatCount(from.praisecnt),
    target: { type: 'moment_detail', id: common.id },
  }
}

/**
 * Typed over every `RelatedKind`, so a new kind won't compile until it has a reader. Topics and
 * viewpoints share theirs, and both open as "topic_detail".
 */
const readers: Record<RelatedKind, (from: read.Raw, common: Common) => Related> = {
  feed: readFeedItem,
  thread: readThreadItem,
  video: readVideoItem,
  topic: readTopicItem,
  viewpoint: readTopicItem,
  travels: readTravelogue,
  circledynamic: readMoment,
}

/** Related records of one kind. Feed items without a picture aren't shown. */
export const readRelated = (records: object[], kind: RelatedKind) =>
  records
    .map(record => read.record(record))
    .map(from => readers[kind](from, { id: read.asSent(from.id), digest: read.number(from.digest) }))
    .filter(({ pictures }) => kind !== 'feed' || pictures.length)
