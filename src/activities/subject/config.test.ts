/*
 * Checks how both forms of a subject's file are read and how its news are paged. Small files go
 * through `formatConfig` and `newsIdsOf`, and a fake loader that omits ids and fails once drives
 * `pageByIds`.
 */
import { expect, test } from 'vitest'
import { formatConfig, newsIdsOf } from './config'
import { pageByIds } from './essay-pages'

// The empty `topictitle` makes this a module file. A begin time without an end gives no window,
// and without an essay module the news fall back to a size of 3.
test('a file in the module form is read into the flat record', () => {
  const config = formatConfig({
    conf: { topictitle: '', clubEnter: true, clubEnterSelects: [{ name: 'userName' }, { name: 'needStay' }] },
    pageInfo: { pageName: '夜骑', actCover: 'a.png', btnColor: 'red', downBtnBgColor: 'blue', footBgImg: 'b.png' },
    shortTopicMoudel: { shortTopicInfo: { title: '话题' } },
    date: { beginTime: '2024-05-01 08:00:00' },
    enterInfo: { clubEnter: { name: '车队', bgColor: 'grey', remark: '说明' } },
  })
  expect(config).toMatchObject({
    pageName: '夜骑',
    topictitle: '话题',
    headerimg: 'a.png',
    footBgImg: '',
    openAppButton: { color: 'red', backgroundColor: 'blue' },
    news: { ids: [], defaultSize: 3, isShuffled: false },
    signUp: {
      window: undefined,
      person: { isOffered: false },
      club: { isOffered: true, name: '车队', asks: ['clubContacts', 'lodging'], explanation: '说明' },
    },
  })
})

// The topic title marks the flat form, so the page name is ignored. A broken slider still gives a
// section with no slides, while missing photos give none.
test('a flat file has no title, shows all its news by default and bears broken sections', () => {
  const conf = { topictitle: '话题', news: { newsidList: [{ id: 7 }, null] }, slider: 'broken', applyform: null }
  expect(formatConfig({ conf, pageInfo: { pageName: '夜骑' } })).toMatchObject({
    pageName: undefined,
    news: { ids: ['7'], defaultSize: Infinity },
    slider: { slides: [] },
    photos: undefined,
  })
})

// An essay module decides the ids even when the flat form has news of its own.
test.each([
  [{ conf: { news: { newsidList: [{ id: 7 }] } } }, ['7']],
  [{ conf: { topictitle: '话题', news: { newsidList: [{ id: 7 }] } }, essayMoudel: { essayList: [{ id: 8 }] } }, ['8']],
  [{ pageInfo: { pageName: '夜骑' } }, []],
])('the whole list of news of %j has the ids %j', (file, ids) => {
  expect(newsIdsOf(file)).toEqual(ids)
})

test('essay pages go on past deleted essays and ask again for a failed group', async () => {
  // The ids go in groups of 20. The first loses id 3 and gives 19 rows. Ids 20 to 39 are all gone,
  // so the second call moves on to 40 and fails there; the third asks for that group again, and
  // the fourth gives the last 5.
  const ids = Array.from({ length: 65 }, (_, index) => String(index))
  let failures = 1
  const nextPage = pageByIds(ids, async group => {
    if (group[0] === '40' && failures--) throw new Error('offline')
    return group.filter(id => id !== '3' && !/^[23]\d$/.test(id))
  })
  expect(await nextPage()).toMatchObject({ rows: { length: 19 }, haveNextPage: true })
  await expect(nextPage()).rejects.toThrow('offline')
  expect(await nextPage()).toEqual({ rows: ids.slice(40, 60), haveNextPage: true })
  expect(await nextPage()).toEqual({ rows: ids.slice(60), haveNextPage: false })
})
