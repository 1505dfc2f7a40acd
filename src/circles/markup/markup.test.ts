/*
 * Runs the markup readers over short texts and compares the blocks they give in a shorthand. One
 * table covers both travelogue variants and the topic reader, since the same tag comes out
 * differently depending on the steps and their order. The other tests hold the time that long
 * unfinished tags take, the share texts and the summary of a viewpoint.
 */
import { expect, test } from 'vitest'
import type { Block, Phrase } from '@/content/forum-markup'
import { renderTopic, topicShareText, viewpointSummary } from './topic'
import { renderTravelogue, travelogueShareText } from './travelogue'

/**
 * Gives one string for each block, with a paragraph joined from its phrases. Other pieces list
 * their values in the order in which the object was built, so { kind: 'picture', address:
 * '/a.jpg', shown: '/a_600.jpg' } becomes '<picture /a.jpg|/a_600.jpg>'. Reordering the fields in
 * a step changes the expected strings.
 */
const briefly = (piece: Block | Phrase): string => {
  if (piece.kind === 'paragraph') return piece.phrases.map(briefly).join('')
  const { kind, ...fields } = piece
  return piece.kind === 'text' ? piece.text : `<${kind} ${Object.values(fields).join('|')}>`
}
/**
 * A single record serves a single picture: where a text names /a.jpg twice, the first gets
 * /a_600.jpg and the second keeps its own address.
 */
const images = [{ imgOrgUrl: '/a.jpg', imgUrl: '/a_600.jpg' }]
const readers = {
  leg: (text: string) => renderTravelogue(text, images, 'leg'),
  share: (text: string) => renderTravelogue(text, images, 'share'),
  topic: (text: string) => renderTopic(text, images),
}
/**
 * On one line the two tags are read as one, and they split at '@' into five parts. The leg tries
 * the three-field quote first, whose id swallows '1@甲@essay_detail[/topic]和[topic]2'. The topic
 * tries the five-field quote first, so its id stays '1' and its type becomes
 * 'essay_detail[/topic]和[topic]2'. With a line break between them they are read apart.
 */
const twoQuotes = '[topic]1@甲@essay_detail[/topic]和[topic]2@乙@car_detail[/topic]'

// The video without a title stays text in the leg, whose patterns want at least one character in
// each field, but becomes a film in the share variant, which allows an empty title.
test.each<[keyof typeof readers, string, string[]]>([
  ['leg', ' 一\n\n<b>二</b>[微笑]69eb_dezur_abf9 ', ['一\n\n<b>二</b>[微笑]']],
  [
    'leg',
    '\n[img=1,2]/a.jpg[/img]\n 文\n[img]/a.jpg[/img]',
    ['<picture /a.jpg|/a_600.jpg>', '文', '<picture /a.jpg|/a.jpg>'],
  ],
  ['leg', '半[/img]个[img]/a\n.jpg[/img]', ['半[/img]个[img]/a\n.jpg[/img]']],
  ['leg', '前[topic]/a@b@路书@link[/topic]后', ['前<link /a@b|路书>后']],
  ['leg', '前[topic]/a@路书@link@1@2[/topic]后', ['前', '<link /a|路书>', '后']],
  ['leg', '[topic]javascript:alert(1)@点我@link[/topic]', ['点我']],
  ['leg', twoQuotes, ['<quote 1@甲@essay_detail[/topic]和[topic]2|乙|car_detail>']],
  ['leg', twoQuotes.replace('和', '\n'), ['<quote 1|甲|essay_detail>\n<quote 2|乙|car_detail>']],
  ['leg', '[topic]7@片@tencent_video@/v.mp4@/v.jpg[/topic]', ['<quote 7|片|tencent_video>']],
  ['leg', '[topic]7@@tencent_video@/v.mp4@/v.jpg[/topic]', ['[topic]7@@tencent_video@/v.mp4@/v.jpg[/topic]']],
  ['share', '[topic]7@@tencent_video@/v.mp4@/v.jpg[/topic]', ['<film /v.mp4|/v.jpg>']],
  ['share', '[topic]7@两\n行@tencent_video@/v.mp4@/v.jpg[/topic]', ['<film /v.mp4|/v.jpg>']],
  ['share', '[topic]/a@路书@link[/topic][微笑][未完\n]', ['/a@路书@link[未完\n]']],
  ['share', '看https://v.youku.com/v_show/id_XMTIz==.html吧', ['看', '<video XMTIz==>', '吧']],
  ['share', '[flash]http://player.youku.com/player.php/sid/XMTIz/v.swf[/flash]', ['<video XMTIz>']],
  ['topic', twoQuotes, ['<quote 1|甲|essay_detail[/topic]和[topic]2>']],
  ['topic', '[topic]/a@路书@link[/topic][img]/b.jpg[/img]', ['<link /a|路书>', '<picture /b.jpg|/b.jpg>']],
])('%s: %j', (variant, text, blocks) => expect(readers[variant](text).map(briefly)).toEqual(blocks))

test('long texts of unfinished tags are read at once', () => {
  // Not by the clock, which also counts what a busy machine does meanwhile.
  const start = process.cpuUsage()
  // A step whose time grows with the square of the length would show here: 20,000 repetitions
  // squared make 400 million.
  for (const unit of ['[img]', '[/img]', '[topic]a@', '@a[/topic]', '[', ' ', 'http://youku.com/a'])
    for (const read of Object.values(readers)) read('[topic]' + unit.repeat(20_000))
  // `cpuUsage` counts microseconds, so the limit is 3000 milliseconds of user time for all 21
  // readings together.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(3000)
})

// The last row shows that the cut comes before the trim: of the first 100 characters two are
// spaces, which leaves 98.
test.each([
  ['前[img]/a[/img]中[img]/b[/img]后\n[微笑]', '前后\n[微笑]'],
  ['[img]/a[/img]69eb_dezur_abf9', '备用'],
  ['  ' + '路'.repeat(120), '路'.repeat(98)],
])('share text of the leg %j', (text, shared) => expect(travelogueShareText(text, '备用')).toBe(shared))

test('the share text of a topic leaves tags out, and names the readers when nothing is left', () => {
  // The first line goes from its first opening to its last closing, '和' included.
  // '[topic]1@甲[/topic]' stays, having only two fields.
  expect(topicShareText(`聊聊${twoQuotes}\n[topic]1@甲[/topic]`, 9)).toBe('聊聊\n[topic]1@甲[/topic]')
  expect(topicShareText(`${twoQuotes}\n[img]/a[/img]`, 9)).toBe('已经有9人阅读了这个话题，一起关注一下！')
})

test('a viewpoint without words of its own shows what it quotes', () => {
  expect(viewpointSummary('同意' + twoQuotes)).toEqual({ text: '同意', isQuote: false })
  expect(viewpointSummary(twoQuotes)).toEqual({ text: '甲', isQuote: true })
})
