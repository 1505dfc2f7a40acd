/*
 * Fetches a topic and the first page of its viewpoints, and reads both into fixed shapes.
 */
import { readLiker } from '@/content/author'
import { readLabel } from '@/content/label'
import { firstPictures, readPicture } from '@/content/picture-grid'
import { answerOf, callByName, read, rowsOf } from '@/frame/server'

function readTopic(payload: unknown) {
  if (!payload) return undefined
  const from = read.record(payload)
  // The topic's own fields are nested one level deeper than the people and labels, which stand
  // beside it in the payload.
  const topic = read.record(from.topic)
  return {
    name: read.text(topic.name),
    detail: read.text(topic.detail),
    pic: read.text(topic.pic),
    viewcnt: read.number(topic.viewcnt),
    image: read.list(topic.image, readPicture),
    authCounts: read.number(from.authCounts),
    authlist: read.list(from.authlist, readLiker),
    labList: read.list(from.labList, readLabel),
  }
}

function readViewpoint(raw: unknown) {
  const from = read.record(raw)
  const content = read.text(from.content)
  // The order in which the picture fields are offered depends on the text: with text `imgs` goes
  // before `image`, without it after. `img` comes first in both cases.
  const lists = content ? [from.img, from.imgs, from.image] : [from.img, from.image, from.imgs]
  const [picture] = firstPictures(...lists)
  // The fields after the spread win over any of the same name from `readLiker`.
  return { ...readLiker(from), id: read.asSent(from.id), content, picture: picture?.imgUrl ?? '' }
}

export type Topic = NonNullable<ReturnType<typeof readTopic>>
export type Viewpoint = ReturnType<typeof readViewpoint>

export const fetchTopicDetail = (topicId: string) => answerOf(callByName('fetchTopicDetail', { topicId }), readTopic)

export const fetchTopicViewpoints = (topicId: string) =>
  rowsOf(callByName('fetchTopicViewpoints', { topicId, page: 1 }), readViewpoint)
