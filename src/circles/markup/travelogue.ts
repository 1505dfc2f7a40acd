import { linkTo, textPiece } from '@/content/forum-markup'
import type { ContentPicture } from '@/content/picture-grid'
import { cutSpans, linkParagraph, pictures, quote, readBlocks, topic, type Step } from './steps'

const withoutMarker = (text: string) => text.replace(/69eb_dezur_abf9/g, '')

/** A short title of a video may run over lines. It is never shown, and without it the form fits one line. */
const dropVideoTitles: Step = text => [textPiece(text.replace(/@[^@]{0,30}@tencent_video@/g, '@@tencent_video@'))]

/** Its one group is the video's id. Every repetition is bounded, so that no text takes long. */
const youkuAddress =
  /https?:\/\/(?:[\w-]{1,63}\.){0,3}youku\.com\/(?:[\w.-]{1,64}\/){0,8}?(id_\w{1,64}={0,2}|\w{1,64}==|\w{1,64}(?=\/))(?:\/v)?.(?:html|swf)/

const youkuVideos: Step = text =>
  text
    .split(youkuAddress)
    .map((part, index) => (index % 2 ? { kind: 'video', id: part.replace(/^id_/, '') } : textPiece(part)))

const dropBrackets: Step = text => [textPiece(text.replace(/\[[^\]\n]*\]?/g, span => (span.endsWith(']') ? '' : span)))]

const variants = {
  leg: [
    pictures,
    topic(['.+', 'link', '.+', '.+'], linkParagraph),
    topic(['.+', 'link'], linkTo),
    topic(['.+', '.+_detail'], quote),
    topic(['.+', '.+', '.+', '.+'], quote),
  ],
  share: [
    pictures,
    dropVideoTitles,
    topic(['.*', 'tencent_video', '.+', '.+'], (...[, , , address, poster]) => ({ kind: 'film', address, poster })),
    youkuVideos,
    dropBrackets,
  ],
} satisfies Record<string, Step[]>

export const renderTravelogue = (content: string, images: ContentPicture[], variant: keyof typeof variants) =>
  readBlocks(withoutMarker(content), variants[variant], images)

export const travelogueSlogan = '最真实的骑行游记记录最自然的风景，你也能做到！'

export const travelogueShareText = (content: string, fallback: string) =>
  withoutMarker(cutSpans(content, '[img', '[/img]'))
    .slice(0, 100)
    .trim() || fallback
