/*
 * Holds readForumText to the blocks it should give for a written text. A table covers the single
 * forms with no picture sizes and outside the paged replies; separate tests then pass those two
 * optional arguments. One group measures time instead of results, because the tag patterns look
 * ahead for a closing tag that may never come.
 */
import { describe, expect, it } from 'vitest'
import { readForumText, type Block, type Phrase } from './forum-markup'

const text = (words: string): Phrase => ({ kind: 'text', text: words })
const link = (address: string, words: string): Phrase => ({ kind: 'link', address, text: words })
const quote = (type: string, id: string, words: string): Phrase => ({ kind: 'quote', type, id, text: words })
/**
 * Expected phrases leave out empty texts: convert puts a text before and after a tag even when
 * nothing stands there, and toParagraph drops the empty ones.
 */
const paragraph = (...phrases: Phrase[]): Block => ({ kind: 'paragraph', phrases })
const picture = (address: string, shown = address): Block => ({ kind: 'picture', address, shown })

/**
 * In "45@川藏线@car_detail@x@y" the form with five fields is tried before the shorter ones, giving id
 * 45 and type car_detail; x and y are dropped. An address may hold "@" itself, since the greedy
 * first group takes all that the later fields don't need.
 */
const cases: [what: string, written: string, read: Block[]][] = [
  ['text without tags, with its line breaks', '第一行\n\n　第二行', [paragraph(text('第一行\n\n　第二行'))]],
  ['words in brackets that are no tag', '到家了[微笑] [1]', [paragraph(text('到家了[微笑] [1]'))]],
  ['a character code that is none', '&constructor;', [paragraph(text('&constructor;'))]],
  ['nothing to read', ' \n [b][/b]', []],

  [
    'a quoted thread',
    '看[topic]123@新手上路[/topic]吧',
    [paragraph(text('看'), quote('thread_detail', '123', '新手上路'), text('吧'))],
  ],
  [
    'a quoted thread over two lines',
    '[topic]123@新手\n上路[/topic]',
    [paragraph(quote('thread_detail', '123', '新手\n上路'))],
  ],
  ['a quoted thread without a number', '[topic]@新手上路[/topic]', [paragraph(quote('thread_detail', '', '新手上路'))]],
  ['other quoted content', '[topic]45@川藏线@essay_detail[/topic]', [paragraph(quote('essay_detail', '45', '川藏线'))]],
  [
    'other quoted content with more fields',
    '[topic]45@川藏线@car_detail@x@y[/topic]',
    [paragraph(quote('car_detail', '45', '川藏线'))],
  ],
  [
    'an outside link',
    '[topic]https://a.example/@me@我的主页@link[/topic]',
    [paragraph(link('https://a.example/@me', '我的主页'))],
  ],
  [
    'an outside link in a paragraph of its own',
    '前\n[topic]https://a.example/@主页@link@x@y[/topic]\n后',
    [paragraph(text('前')), paragraph(link('https://a.example/', '主页')), paragraph(text('后'))],
  ],
  [
    'tags side by side, and the text between them',
    '[topic]1@甲[/topic]和[topic]2@乙@essay_detail[/topic]',
    [paragraph(quote('thread_detail', '1', '甲'), text('和'), quote('essay_detail', '2', '乙'))],
  ],
  [
    'links side by side',
    '[url=https://a.example/]甲[/url]和[url=/home]乙[/url]',
    [paragraph(link('https://a.example/', '甲'), text('和'), link('/home', '乙'))],
  ],
  [
    "an outside link that looks like a thread's",
    '[url=https://other.test/thread-7654321-1-1.html]别处[/url]',
    [paragraph(link('https://other.test/thread-7654321-1-1.html', '别处'))],
  ],

  [
    'pictures between paragraphs, without the blanks around them',
    '一\n\n[img=600,400]https://p.example/1.jpg[/img]\n 二',
    [paragraph(text('一')), picture('https://p.example/1.jpg'), paragraph(text('二'))],
  ],
  ['an attachment of the old forum', '图[attach]a-1[/attach]片', [paragraph(text('图片'))]],
  [
    'a video',
    '[flash]https://player.youku.com/player.php/sid/XNzQ1Mg==/v.swf[/flash]',
    [{ kind: 'video', id: 'XNzQ1Mg==' }],
  ],
  [
    'a video of a site without a player',
    '[video]https://v.example/1.mp4[/video]',
    [paragraph(link('https://v.example/1.mp4', 'https://v.example/1.mp4'))],
  ],

  [
    'elements of older texts',
    '<p onclick="x()">好<br>看<script>x()</script> &lt;3 <a class="b" href="https://a.example/?a=1&amp;b=2">这里</a></p>',
    [paragraph(text('好\n看 <3 '), link('https://a.example/?a=1&b=2', '这里'))],
  ],
  ['a link that would run a script', '[url=javascript:alert(1)]点我[/url]', [paragraph(text('点我'))]],
  ['a link into the app', '[url=norvala://pay]点我[/url]', [paragraph(text('点我'))]],
]

describe('the text of a thread', () => {
  it.each(cases)('reads %s', (_, written, read) => expect(readForumText(written)).toEqual(read))

  // The third argument swaps linkTo for threadOrLinkTo, which takes 1234567 as the thread number
  // because it has 5 to 15 digits. The similar link in the table stays a link, as the argument is
  // false there.
  it('opens our thread by a link of the old forum in the paged replies', () => {
    expect(readForumText('[url=https://bbs.example/thread-1234567-1-1.html]旧帖[/url]', [], true)).toEqual([
      paragraph(quote('thread_detail', '1234567', '旧帖')),
    ])
  })

  // Most of these openings never close, so the search for their end fails. Were each of 50,000
  // openings searched to the end of the text, the work would grow with the square, to over a
  // billion steps; stopping at the next opening of the same kind keeps it linear.
  it.each([
    '<a '.repeat(166) + 'href='.repeat(300),
    ...[
      '<a href=x>',
      '<a ',
      '<script>',
      '[img',
      '[img]',
      '[url]',
      '[url=',
      '[url=a]',
      '[video]',
      '[attach]',
      '[b=',
    ].map(opening => opening.repeat(50_000)),
    `[video]${'youku.com/'.repeat(50_000)}[/video]`,
    `[topic]${'@'.repeat(200_000)}[/topic]`,
    `a${' '.repeat(200_000)}a`,
  ])('reads hostile text %# in linear time', written => {
    const start = performance.now()
    readForumText(written)
    expect(performance.now() - start).toBeLessThan(1000)
  })

  it('shows its pictures in the size for the page', () => {
    // The record with an empty imgOrgUrl must match neither picture. The first picture finds its
    // small size, while the second has no record and keeps its own address.
    const pictures = [
      { imgOrgUrl: '', imgUrl: '/none.jpg' },
      { imgOrgUrl: '/big.jpg', imgUrl: '/small.jpg' },
    ]
    expect(readForumText('甲[img]/big.jpg[/img][img]/other.jpg[/img]', pictures)).toEqual([
      paragraph(text('甲')),
      picture('/big.jpg', '/small.jpg'),
      picture('/other.jpg'),
    ])
  })
})
