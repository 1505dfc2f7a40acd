import { sanitiseToNodes } from '@/frame/markup'
import { read } from '@/frame/server'

/** A part of the story: pictures or a video, and some words. */
export interface StoryModule {
  pictures: string[]
  videoUrl: string
  /** Markup; empty when there is nothing to read in it */
  content: string
}

export interface ModelStory {
  /** "#" and six digits */
  backColor: string
  /** Markup */
  introduce: string
  modules: StoryModule[]
}

export const plainBackground = '#f5f5f5'

/** Six digits for three: "#abc" is "#aabbcc". */
function readColour(value: unknown) {
  const [, digits] = /^#([\da-f]{6}|[\da-f]{3})$/i.exec(read.text(value)) ?? []
  if (!digits) return plainBackground
  return '#' + (digits.length === 3 ? digits.replace(/./g, '$&$&') : digits)
}

/** An editor leaves its tags behind when its text is deleted. */
const hasWords = (markup: string) => Boolean(sanitiseToNodes(markup, 'article').textContent?.trim())

function readModule(from: unknown): StoryModule {
  const { imageInfoList, videoUrl, content } = read.record(from)
  const markup = read.text(content)
  return {
    pictures: read.list(imageInfoList, picture => read.text(read.record(picture).imgUrl)).filter(Boolean),
    videoUrl: read.text(videoUrl),
    content: hasWords(markup) ? markup : '',
  }
}

export function readStory(from: unknown): ModelStory {
  const { backColor, introduce, introducePartList } = read.record(from)
  return {
    backColor: readColour(backColor),
    introduce: read.text(introduce),
    modules: read.list(introducePartList, readModule),
  }
}

/** Whether dark text is readable on a colour of six digits, by its relative luminance. */
export function isLight(colour: string) {
  const [red, green, blue] = [1, 3, 5].map(start => {
    const share = parseInt(colour.slice(start, start + 2), 16) / 255
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue > 0.5
}
