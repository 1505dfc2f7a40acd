import { read } from '@/frame/server'
import { settings } from '@/frame/settings'
import { readAuthored, type Authored } from './author'
import { readPicture, type ContentPicture } from './picture-grid'

/** A content item as feeds show it. Among them stand adverts, of type "banner_detail". */
export interface FeedCard extends Authored {
  id: read.Id
  type: string
  subject: string
  /** Markup, with its "#topics#" marked; an advert's kind of target */
  content: string
  /** 1 digest, 2 hot, 3 recommended, 4 top */
  digest: number
  /** Shown with one large picture */
  isBig: boolean
  img: ContentPicture[]
  imageCount: number
  videoFlag: boolean
  /** Seconds */
  duration: number
  viewcnt: number
  praisecnt: number
  dateline: number
  /** Where an advert leads */
  jumpLink: string
}

const fileHosts = settings.fileHosts.split(',').map(host => `//file.${host}/`)

/** Large cards get a larger size of the pictures on our own file hosts: "…/a_600.png". */
const largePicture = ({ imgOrgUrl }: ContentPicture) => ({
  imgOrgUrl,
  imgUrl: fileHosts.some(host => imgOrgUrl.includes(host))
    ? imgOrgUrl.replace(/\.(?:jpg|png|jpeg|gif|bmp)/, '_600$&')
    : imgOrgUrl,
})

/** A "#" inside a tag or an encoded character is none of a topic's. */
const tagOrTopic = /<[^<>]*>|&#?\w+;|#([^#<&]+)#/g

const markTopic = (found: string, topic?: string) =>
  topic ? `<strong class="short-topic">#${topic}# </strong>` : found

const withTopics = (markup: string) => (markup.includes('<strong') ? markup : markup.replace(tagOrTopic, markTopic))

export function readFeedCard(raw: unknown): FeedCard {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  const number = (name: string) => read.number(from[name])
  const isBig = text('bigOrSmall') === '1'
  const pictures = read.list(from.img, readPicture)
  return {
    ...readAuthored(from),
    id: read.asSent(from.id),
    type: text('type'),
    subject: text('subject'),
    content: withTopics(text('content')),
    digest: number('digest'),
    isBig,
    img: isBig ? pictures.map(largePicture) : pictures,
    imageCount: number('imageCount'),
    videoFlag: read.flag(from.videoFlag),
    duration: number('duration'),
    viewcnt: number('viewcnt'),
    praisecnt: number('praisecnt'),
    dateline: read.time(from.dateline),
    jumpLink: text('jumpLink'),
  }
}
