import { read } from '@/frame/server'
import { readAuthored, readLiker, type Authored, type Liker } from './author'
import { readBlock, type ContentBlock } from './content-block'
import { readPicture } from './picture-grid'

/** An article, moment, topic, opinion or any other piece of content, as its detail page gets it. */
export interface ContentItem extends Authored {
  id: read.Id
  type: string
  title: string
  /** Title picture */
  imgOriginal: string
  content: ContentBlock[]
  /** Where the markup of an article lies */
  webHtmlDownloadUrl: string
  /** Pictures that the markup names by id */
  essayPicRelVOList: { id: string; url: string }[]

  dateline: number
  updateTime: number
  viewcnt: number
  replycnt: number
  /** 1 when the reader likes it */
  praise: number
  praisecnt: number
  praiseCounts: number
  /** Who liked it, the latest first */
  authers: Liker[]
  collect: boolean

  original: boolean
  cityName: string
  relatedid: string
  askNum: number
  /** The article that a moment passes on */
  essayDetailNest:
    { id: read.Id; autherid: read.Id; auther: string; title: string; content: ContentBlock[] } | undefined
  hoopId: read.Id
  hoopLogo: string
  hoopName: string
  circleList: { shortTopicId: read.Id; img: string; name: string }[]
  location: string
  /** As its server names them */
  link: read.Raw[]
  mallGoodsList: read.Raw[]

  /** A case of a modified vehicle that others may start from */
  linkType: string
  paintCopyable: boolean
  /** 0 while the case is valid */
  modifyStatus: number

  info: string
  cover: string
  pgcContent: { img: string }[]
}

export function readContentItem(raw: unknown): ContentItem | undefined {
  const from = read.record(raw)
  if (!Object.keys(from).length) return undefined
  const text = (name: string) => read.text(from[name])
  const number = (name: string) => read.number(from[name])
  const nested = read.record(from.essayDetailNest)
  return {
    ...readAuthored(from),
    id: read.asSent(from.id),
    type: text('type'),
    title: text('title'),
    imgOriginal: text('imgOriginal'),
    content: read.list(from.content, readBlock),
    webHtmlDownloadUrl: text('webHtmlDownloadUrl'),
    essayPicRelVOList: read.list(from.essayPicRelVOList, read.record).map(({ id, url }) => ({
      id: read.text(id),
      url: read.text(url),
    })),

    dateline: read.time(from.dateline),
    updateTime: read.time(from.updateTime),
    viewcnt: number('viewcnt'),
    replycnt: number('replycnt'),
    praise: number('praise'),
    praisecnt: number('praisecnt'),
    praiseCounts: number('praiseCounts'),
    authers: read.list(from.authers, readLiker),
    collect: read.flag(from.collect),

    original: text('original') === '1',
    cityName: text('cityName'),
    relatedid: text('relatedid'),
    askNum: number('askNum'),
    essayDetailNest: nested.id
      ? {
          id: read.asSent(nested.id),
          autherid: read.asSent(nested.autherid),
          auther: read.text(nested.auther),
          title: read.text(nested.title),
          content: read.list(nested.content, readBlock),
        }
      : undefined,
    hoopId: read.id(from.hoopId),
    hoopLogo: text('hoopLogo'),
    hoopName: text('hoopName'),
    circleList: read.list(from.circleList, read.record).map(({ shortTopicId, img, name }) => ({
      shortTopicId: read.asSent(shortTopicId),
      img: read.text(img),
      name: read.text(name),
    })),
    location: text('location'),
    link: read.list(from.link, read.record),
    mallGoodsList: read.list(from.mallGoodsList, read.record),

    linkType: text('linkType'),
    paintCopyable: number('paintCopyable') === 1,
    modifyStatus: read.number(from.modifyStatus, 1),

    info: text('info'),
    cover: readPicture(from.cover).imgUrl,
    pgcContent: read.list(from.pgcContent, read.record).map(({ img }) => ({ img: read.text(img) })),
  }
}
