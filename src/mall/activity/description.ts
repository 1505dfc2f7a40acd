import { read } from '@/frame/server'

const [opening, closing] = ['[img', '[/img]']

/** The description as text, each followed by the picture that "[img…]address[/img]" names there. */
export function readDescription({ goodsContent, contentThumbs, middleText }: read.Raw) {
  const thumbs = read.list(contentThumbs, read.record)
  const shownFor = (address: string) => read.text(thumbs.find(thumb => thumb.imgOrgUrl === address)?.imgUrl) || address

  const blocks = read
    .text(goodsContent)
    .split(closing)
    .map((part, index, parts) => {
      const start = index < parts.length - 1 ? part.indexOf(opening) : -1
      const end = part.indexOf(']', start)
      if (start < 0 || end < 0) return { text: part.trim(), picture: '' }
      return { text: part.slice(0, start).trim(), picture: shownFor(part.slice(end + 1).trim()) }
    })

  return { blocks, isCentred: read.flag(middleText) }
}

export type Description = ReturnType<typeof readDescription>
