/*
 * Fetches a short topic and its moments, and follows or unfollows it for the reader. Each call
 * goes out by name with the reader's id, as `uid` for the detail and as `autherid` for the other
 * two. The readers turn the loosely typed answer into fixed shapes, and the topic's exported type
 * is derived from its reader, so a changed field changes the type too.
 */
import type { Id } from '@/frame/server/read'
import { readPicture } from '@/content/picture-grid'
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'
import { readMoment } from '../moment'

export interface TopicMedium {
  /** The picture itself, or the video's poster */
  picture: string
  /** Empty for a picture */
  video: string
}

/**
 * The server's `type` of a medium. Entries with another type are left out.
 */
const mediumTypes = { picture: 2, video: 6 }

/**
 * Gives at most one medium for each entry, so the result can be shorter than the server's list and
 * positions needn't match.
 */
function readMedia(raw: unknown): TopicMedium[] {
  return read.list(raw, read.record).flatMap(({ type, images, img, link }) => {
    // A video counts even if its poster or link is empty.
    if (read.number(type) === mediumTypes.video) return { picture: read.text(img), video: read.text(link) }
    // Only the first image of a picture entry is used: an entry with three images still gives one
    // medium. Another type gets an empty list here, so `first` is undefined and the entry is
    // dropped.
    const [first] = read.number(type) === mediumTypes.picture ? read.list(images, readPicture) : []
    return first ? { picture: first.imgUrl, video: '' } : []
  })
}

/**
 * Called only when the record has a link; otherwise the topic's `link` stays undefined.
 */
function readLink(raw: unknown) {
  const { id, type, content, img, link } = read.record(raw)
  return {
    id: read.asSent(id),
    type: read.text(type),
    content: read.text(content),
    img: read.text(img),
    link: read.text(link),
  }
}

function readShortTopic(payload: unknown) {
  // An empty answer means no topic, which callers must tell from a topic with empty fields.
  if (!payload) return undefined
  const from = read.record(payload)
  return {
    /** The host keeps a copy of the whole record, as the server sent it. */
    asSent: from,
    id: read.asSent(from.id),
    type: read.text(from.type),
    title: read.text(from.title),
    intro: read.text(from.intro),
    logo: read.text(from.logo),
    background: read.text(from.background),
    view: read.number(from.view),
    fans: read.number(from.fans),
    isFollowed: read.number(from.followType) !== 0,
    link: from.link ? readLink(from.link) : undefined,
    media: readMedia(from.mediaInfo),
    imgCount: read.number(from.imgCount),
    labelList: read
      .list(from.labelList, read.record)
      .map(({ id, name }) => ({ id: read.asSent(id), name: read.text(name) })),
    labelCount: read.number(from.labelCount),
  }
}

export type ShortTopic = NonNullable<ReturnType<typeof readShortTopic>>

/** A short topic by its id or by its title. */
export const fetchShortTopicDetail = (topic: { sid: string; title: string; shortType: Id }) =>
  answerOf(callByName('fetchShortTopicDetail', { ...topic, uid: readerId() }), readShortTopic)

/** The 20 moments after the one with the id `lastPartId`. */
export const fetchShortTopicPosts = (feed: { topicId: Id; shortType: Id; lastPartId: Id }) =>
  rowsOf(callByName('fetchShortTopicPosts', { ...feed, autherid: readerId(), limit: 20 }), readMoment)

/** `type` 1 follows, 2 stops following. */
export const toggleShortTopicFollow = (change: { sid: Id; type: 1 } | { sid: Id; type: 2; relatedType: Id }) =>
  answerOf(callByName('toggleShortTopicFollow', { ...change, autherid: readerId() }), () => {})
