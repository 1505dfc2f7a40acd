import { read } from '@/frame/server'
import { firstPictures, type ContentPicture } from './picture-grid'

/**
 * One block of a content item or news article. Types: 1 text, 2 picture, 3 picture with caption, 4 heading,
 * 5 link card, 6 video, 7 video with caption, 8 outside link, 9, 10 and 12 goods, 11 article card.
 */
export interface ContentBlock {
  type: string
  id: read.Id
  /** Text, caption, heading, card title, or the JSON text of a goods record */
  content: string
  textAlign: string
  shortTopicList: { id: string; shortContent: string }[]
  imageInfo: ContentPicture[]
  link: string
  relationType: string
  /** Poster or card picture */
  img: string
  /** Price text of a link card */
  contentDesc: string
  /** Size of a video, its parts separated by "x" */
  vodType: string
  article: ArticleCard | undefined
  /** As it came: goods may stand in it beside those of its `content` */
  record: read.Raw
}

export interface ArticleCard {
  id: string
  title: string
  img: string
  replyCnt: number
  author: string
}

export function readBlock(raw: unknown): ContentBlock {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  const article = read.record(from.article)
  return {
    type: text('type'),
    id: read.asSent(from.id),
    content: text('content'),
    textAlign: text('textAlign'),
    shortTopicList: read.list(from.shortTopicList, read.record).map(({ id, shortContent }) => ({
      id: read.text(id),
      shortContent: read.text(shortContent),
    })),
    imageInfo: firstPictures(from.imageInfo, from.images),
    link: text('link'),
    relationType: text('relationType'),
    img: text('img'),
    contentDesc: text('contentDesc'),
    vodType: text('vodType'),
    article: article.id
      ? {
          id: read.text(article.id),
          title: read.text(article.title),
          img: read.text(article.img),
          replyCnt: read.number(article.replyCnt),
          author: read.text(article.author),
        }
      : undefined,
    record: from,
  }
}

export const isPicture = ({ type }: ContentBlock) => type === '2' || type === '3'
export const isVideo = ({ type }: ContentBlock) => type === '6' || type === '7'
/** Their content is a record in place of a text. */
export const isGoods = ({ type }: ContentBlock) => ['9', '10', '12'].includes(type)

const gridTypes = ['', 'moment_detail', 'riding_detail', 'topic_detail', 'car_detail']

/** These kinds of content show their pictures together in a grid after the text; the others where they stand. */
export const showsPicturesInGrid = (contentType = '') => gridTypes.includes(contentType)
