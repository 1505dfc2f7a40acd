/*
 * Checks the title, description and picture of a share by running raw records through
 * `readContentItem` and then `sharedItem`, so both steps are tested together. The table covers
 * shares without a stored reader; the last test stores one first.
 */
import { afterEach, expect, it } from 'vitest'
import { readContentItem } from './content-item'
import { sharedItem } from './shared-item'

// Storage outlives a single test, so a nickname left in it would replace 南风 in the titles of
// moments tested later.
afterEach(() => localStorage.clear())

const text = { type: '1', content: '第三天，放晴了' }
const picture = (imgUrl: string) => ({ type: '2', imageInfo: [{ imgUrl }] })
const video = { type: '6', link: '/v.mp4', imageInfo: [{ imgUrl: '/poster.jpg' }] }
const community = 'Velorn——国内最大的机器人社区，要不要围观一下！'

// Several records put a picture before the text, which shows that a moment's description skips the
// picture while its image still comes from it.
it.each([
  [
    'an article by its own words',
    { type: 'essay_detail', title: '题', info: '导语', imgOriginal: '/a.jpg', content: [text] },
    ['题', '导语', '/a.jpg'],
  ],
  [
    'an article by its blocks',
    { type: 'essay_detail', content: [picture('/b.jpg'), text] },
    ['最新最火的机器人内容', text.content, '/b.jpg'],
  ],
  [
    'a moment by its text',
    { type: 'moment_detail', auther: '南风', content: [picture('/b.jpg'), text] },
    ['南风在圈子发现了新秘密', text.content, '/b.jpg'],
  ],
  [
    'a moment without text',
    { type: 'moment_detail', auther: '南风', content: [] },
    ['南风在圈子发现了新秘密', '这是我在Velorn里发现的，只分享给你哦！', ''],
  ],
  [
    'an opinion by its readers',
    { type: 'opinion_detail', title: '题', viewcnt: 8, content: [picture('/b.jpg')] },
    ['题', '已经有8人阅读了这个观点，一起关注一下！', '/b.jpg'],
  ],
  [
    'a question by what it links to',
    { title: '题', viewcnt: 8, link: [{ images: [{ imgUrl: '/l.jpg' }] }] },
    ['题', '已经有8人阅读了这个问题，一起关注一下！', '/l.jpg'],
  ],
  [
    'goods not by their record',
    { type: 'topic_detail', title: '题', content: [{ type: '9', content: '{"goodsName":"手套"}' }, video] },
    ['题', community, '/poster.jpg'],
  ],
])('shares %s', (_, record, expected) => {
  const { title, desc, image } = sharedItem(readContentItem(record)!)
  expect([title, desc, image]).toEqual(expected)
})

it('shares a moment in the name of the reader', () => {
  // The record still names 南风, so the expected title proves that the stored nickname wins over the
  // author.
  localStorage.setItem('user', '{"uid":1,"nickname":"山路十八弯"}')
  expect(sharedItem(readContentItem({ type: 'moment_detail', auther: '南风' })!).title).toBe(
    '山路十八弯在圈子发现了新秘密',
  )
})
