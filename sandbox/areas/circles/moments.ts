/*
 * Turns raw moments into what the pages receive. listed adds likes, replies, the follow state and
 * likers; opened finds one moment by the id in the query and puts its text and pictures into
 * blocks on top of that.
 */
import type { Call } from '../../call.ts'
import { asAuthor, otherRiders } from '../../data/riders.ts'
import { commentsOf, likedBy } from '../content/threads.ts'
import { followTypeOf, readerOf } from '../frame/accounts.ts'

/** What the moments of circles and of short topics have in common. */
export type Moment = Record<string, unknown>

export const pictures = (...names: string[]) =>
  names.map(name => ({ imgUrl: `/static/img/moment/${name}_600.jpg`, imgOrgUrl: `/static/img/moment/${name}.jpg` }))

/**
 * Marks in square brackets are cut out of the text: "[笑]好" becomes "好".
 */
export const repliesTo = (call: Call, id: unknown) =>
  commentsOf(call, String(id)).map(({ id: realityid, auther, wholeMessage }) => ({
    realityid,
    auther,
    content: wholeMessage.replace(/\[[^\]]*\]/g, ''),
  }))

const likersOf = (call: Call, id: number) => {
  // The reader leads the likers only after liking; id % 7 others follow, so at most six.
  const rider = likedBy(call, id, 0).praise ? readerOf(call) : undefined
  const others = otherRiders.map(asAuthor)
  return [
    ...(rider ? [{ autherid: rider.uid, autherimg: rider.avatar, gender: rider.gender }] : []),
    ...others.slice(0, id % 7),
  ]
}

export function listed(call: Call, moment: Moment) {
  // All replies are counted, but only the first three are sent along.
  const replies = repliesTo(call, moment.id)
  return {
    ...moment,
    ...likedBy(call, String(moment.id), Number(moment.id) % 40),
    followType: followTypeOf(call, String(moment.autherid)),
    replycnt: replies.length,
    replycontents: replies.slice(0, 3),
    authers: likersOf(call, Number(moment.id)),
  }
}

/** A moment on its own page, in blocks as every content item. */
export function opened(call: Call, among: Moment[]) {
  const id = Number(call.query.id)
  // Without a match the result is undefined.
  const moment = among.find(other => other.id === id)
  return (
    moment && {
      ...listed(call, moment),
      viewcnt: 900 + (id % 700),
      content: [
        { type: '1', content: moment.content },
        ...('imgs' in moment ? [{ type: '2', images: moment.imgs }] : []),
      ],
    }
  )
}

export const momentDetail = 'GET forum/wap/public/businessEssayController/action-22004'
