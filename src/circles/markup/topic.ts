/*
 * Reads a topic's body into blocks by a table of steps, and makes the plain texts for sharing a
 * topic and for a viewpoint's card.
 */
import { linkTo } from '@/content/forum-markup'
import type { ContentPicture } from '@/content/picture-grid'
import { cutSpans, linkParagraph, pictures, quote, readBlocks, topic } from './steps'

/**
 * The order counts, as a step sees only the text that earlier ones left. The five-field quote also
 * fits the link form, so the link has to go first.
 */
const steps = [
  pictures,
  topic(['.+', 'link', '.+', '.+'], linkParagraph),
  topic(['.+', '.+', '.+', '.+'], quote),
  topic(['.+', 'link'], linkTo),
  topic(['.+', '.+_detail'], quote),
]

export const renderTopic = (body: string, images: ContentPicture[]) => readBlocks(body, steps, images)

export function topicShareText(body: string, viewcnt: number) {
  // Tags with fewer than three fields are kept as text.
  const withoutTags = cutSpans(body, '[topic]', '[/topic]', span => span.split('@').length > 2)
  return cutSpans(withoutTags, '[img', '[/img]').trim() || `已经有${viewcnt}人阅读了这个话题，一起关注一下！`
}

/** What a viewpoint's card says: the words before the first tag, else what that tag quotes. */
export function viewpointSummary(content: string) {
  // Without a tag, `tag` is empty and the summary ends as an empty text.
  const [words, tag = ''] = content.split('[topic]')
  return words
    ? { text: words, isQuote: false }
    : { text: tag.replace('[/topic]', '').split('@')[1] ?? '', isQuote: true }
}
