/*
 * Toggles likes on small records and checks the changes that toggleLike makes in place, with the
 * server call replaced by a mock.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { likeItem } from './api'
import { toggleLike, type LikedRecord } from './like'

vi.mock('./api', () => ({ likeItem: vi.fn() }))
// The reader's entry in authers is built from this record, and uid 7 is what filters it out again
// when the like is taken back.
beforeEach(() => localStorage.setItem('user', '{"uid":7,"nickname":"阿布"}'))

const item = { id: 5, idtype: 'essay_detail' }
const other = { autherid: '8', auther: '南风', autherimg: '', gender: 0 }

it('counts a like in the record, also one without counts, and takes it back', async () => {
  const record: LikedRecord = { authers: [other] }
  await toggleLike(record, item)
  expect(likeItem).toHaveBeenLastCalledWith(item, true, undefined)
  expect(record).toMatchObject({
    praise: 1,
    praisecnt: 1,
    praiseCounts: 1,
    authers: [{ autherid: '7', auther: '阿布' }, other],
  })
  await toggleLike(record, item)
  expect(record).toEqual({ praise: 0, praisecnt: 0, praiseCounts: 0, authers: [other] })
})

// praisecnt goes from 1 to 0; the missing praiseCounts starts as 0, and its -1 is raised to 0.
it('never counts less than none', async () => {
  const record = { praise: 1, praisecnt: 1 }
  await toggleLike(record, item)
  expect(record).toEqual({ praise: 0, praisecnt: 0, praiseCounts: 0 })
})
