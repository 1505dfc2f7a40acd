import { readAuthored, readLiker, type Authored, type Liker } from '@/content/author'
import { picturesOf, type ContentPicture } from '@/content/picture-grid'
import { isUpright } from '@/content/video-size'
import { read } from '@/frame/server'

export interface MomentReply {
  realityid: read.Id
  auther: string
  content: string
}

export interface MomentVideo {
  link: string
  poster: string
  isUpright: boolean
}

/** What a rider has posted to a circle, as feeds carry it. */
export interface CircleMoment extends Authored {
  id: read.Id
  /** To like by, in place of `id` */
  pid: read.Id
  type: string
  /** The travelogue that a moment of type "travel_detail" belongs to */
  relatedid: read.Id

  dateline: number
  content: string
  location: string
  imgs: ContentPicture[]
  /** With it, and without a `link`, the pictures stand one by one */
  imgOriginal: string
  video: MomentVideo | undefined
  link: read.Raw[]

  /** 1 when the reader likes it */
  praise: number
  praisecnt: number
  /** The latest first */
  authers: Liker[]
  replycnt: number
  /** The first replies, as the feed brings them */
  replycontents: MomentReply[]
  /** The latest replies, known once the reader has commented */
  replyContentList: MomentReply[]
}

export function readReply(raw: unknown): MomentReply {
  const { realityid, auther, content } = read.record(raw)
  return { realityid: read.id(realityid), auther: read.text(auther), content: read.text(content) }
}

const readVideo = ({ vodType }: read.Raw, link: unknown, poster: unknown): MomentVideo => ({
  link: read.text(link),
  poster: read.text(poster),
  isUpright: isUpright(read.text(vodType)),
})

export function readMoment(raw: unknown): CircleMoment {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  const number = (...names: string[]) => names.map(name => read.number(from[name])).find(Boolean) ?? 0
  const imgs = picturesOf(from)
  const [video] = read.list(from.vodInfo, read.record)
  return {
    ...readAuthored(from),
    id: read.asSent(from.id),
    pid: read.id(from.pid),
    type: text('type'),
    relatedid: read.id(from.relatedid),
    dateline: read.time(from.dateline),
    content: text('content'),
    location: text('location'),
    imgs,
    imgOriginal: text('imgOriginal'),
    // Some feeds hand the video as a link of the moment itself.
    video: from.jumpLink
      ? readVideo(from, from.jumpLink, imgs[0]?.imgUrl)
      : video && readVideo(video, video.link, video.img),
    link: read.list(from.link, read.record),
    praise: number('praise'),
    praisecnt: number('praiseCount', 'praisecnt'),
    authers: read.list(from.authers, readLiker),
    replycnt: number('replyCount', 'replycnt'),
    replycontents: read.list(from.replycontents, readReply),
    replyContentList: read.list(from.replyContentList, readReply),
  }
}
