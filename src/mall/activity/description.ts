/*
 * Cuts a goods description at each closing tag, so that a block holds a stretch of text and the
 * picture that comes right after it.
 */
import { readPicture, type ContentPicture } from '@/content/picture-grid'
import { read } from '@/frame/server'

const [opening, closing] = ['[img', '[/img]']

/** The description as text, each followed by the picture that "[img…]address[/img]" names there. */
export function readDescription({ goodsContent, contentThumbs, middleText }: read.Raw) {
  const thumbs = read.list(contentThumbs, readPicture)
  const pictureAt = (address: string) =>
    thumbs.find(({ imgOrgUrl, imgUrl }) => imgUrl && imgOrgUrl === address) ?? readPicture(address)

  const blocks = read
    .text(goodsContent)
    .split(closing)
    .map((part, index, parts): { text: string; picture?: ContentPicture } => {
      // The last part has no closing tag behind it, so it stays text. "a[img]x[/img]b" gives a
      // with picture x, then b alone.
      const start = index < parts.length - 1 ? part.indexOf(opening) : -1
      const end = part.indexOf(']', start)
      if (start < 0 || end < 0) return { text: part.trim() }
      return { text: part.slice(0, start).trim(), picture: pictureAt(part.slice(end + 1).trim()) }
    })

  return { blocks, isCentred: read.flag(middleText) }
}

export type Description = ReturnType<typeof readDescription>
