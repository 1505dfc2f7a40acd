/*
 * Turns a news record of unknown shape into one `News` row, trying several field names for the
 * title and the picture, so that a row's picture is an empty string at worst.
 */
import { read } from '@/frame/server'
import { readPicture } from './picture-grid'

export interface News {
  id: read.Id
  infotype: string
  title: string
  /** 0 is a plain row; anything else, and nothing, a featured one */
  digest: number | undefined
  dateline: number
  picture: string
}

export function readNews(raw: unknown): News {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  // Only the first picture of each list is tried. The first address that isn't empty wins, lists
  // before single fields.
  const listed = [from.image, from.img, from.imgs].map(pictures => read.list(pictures, readPicture)[0]?.imgUrl)
  return {
    id: read.asSent(from.id),
    infotype: text('infotype'),
    title: text('subject') || text('title'),
    digest: from.digest === undefined || from.digest === null ? undefined : read.number(from.digest),
    dateline: read.time(from.dateline),
    picture: [...listed, text('picture'), text('coverPicture'), readPicture(from.cover).imgUrl].find(Boolean) ?? '',
  }
}
