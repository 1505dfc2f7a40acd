/*
 * Checks what readFeedCard rewrites on the way in: the topics marked in the content, and the
 * picture address of large cards.
 */
import { expect, test } from 'vitest'
import { readFeedCard } from './feed-card'

// The pattern consumes whole tags and codes such as "&#39;" first, so their "#" opens no topic. A
// text that already holds a strong tag is returned untouched.
test.each([
  [
    '说说#山路#和#海边#',
    '说说<strong class="short-topic">#山路# </strong>和<strong class="short-topic">#海边# </strong>',
  ],
  ['<font color="#ff0000">红#</font>色#', '<font color="#ff0000">红#</font>色#'],
  ['&#39;一#二&#39;#', '&#39;一#二&#39;#'],
  ['<strong>已经</strong>#标过#', '<strong>已经</strong>#标过#'],
])('topics are marked in the text of %s only', (content, marked) =>
  expect(readFeedCard({ content }).content).toBe(marked),
)

test.each([
  ['1', 'https://file.velorn.example/a.png', 'https://file.velorn.example/a_600.png'],
  ['1', 'https://file.velorn.example/a.PNG', 'https://file.velorn.example/a.PNG'],
  ['1', 'https://other.example/a.png', 'https://other.example/a.png'],
  ['0', 'https://file.velorn.example/a.png', 'small.png'],
])('a card with bigOrSmall %s shows %s as %s', (bigOrSmall, imgOrgUrl, shown) => {
  expect(readFeedCard({ bigOrSmall, img: [{ imgOrgUrl, imgUrl: 'small.png' }] }).img[0].imgUrl).toBe(shown)
})
