/*
 * Plays page openings against a stored state: fills local storage, lets keepMiniProgramReader
 * decide, then checks what it kept and what visitOf tells. The order matters, since visitOf reads
 * the login that was just kept.
 */
import { beforeEach, expect, it } from 'vitest'
import { keepMiniProgramReader, miniProgramReader, visitOf } from './mini-program'

beforeEach(() => localStorage.clear())

const earlier = { uid: '7', token: 'kept', articleId: '1' }
const nobody = { uid: '', token: '', articleId: '' }

// In the row with isMiniLogin the query has no token, so the earlier login stays and only its
// articleId changes from 1 to 5. The visit's autherid is the logged-in reader's where there is
// one, else the query's uid if a login was kept.
it.each([
  [
    'keeps the reader that the address hands over',
    {},
    { token: 'new', uid: '8', sourceType: 'a' },
    { uid: '8', token: 'new', articleId: '5' },
    { sourceType: 'a', autherid: '8', uid: '8', token: 'new' },
  ],
  [
    "never copies the logged-in reader's token",
    { user: { uid: 3, token: 'own' } },
    { token: 'new', uid: '8' },
    { uid: '8', token: 'new', articleId: '5' },
    { autherid: 3, uid: '8', token: 'new' },
  ],
  [
    'finds the reader of the page before',
    { minUserInfo: earlier },
    { isMiniLogin: 'true', uid: '7' },
    { ...earlier, articleId: '5' },
    { autherid: '7', uid: '7', token: 'kept' },
  ],
  [
    'takes nobody else in the app, which has named its reader',
    { user: { uid: 3 }, token: 'own', hostReader: 3 },
    { token: 'new', uid: '8' },
    nobody,
    { autherid: 3 },
  ],
  ['forgets the reader of an earlier visit', { minUserInfo: earlier }, {}, nobody, { autherid: '' }],
])('%s', (_, stored, query, kept, visit) => {
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value))
  keepMiniProgramReader({ path: '/details-article/5', params: { id: '5' }, query })
  expect(miniProgramReader()).toEqual(kept)
  expect(visitOf({ query })).toEqual(visit)
})

// isFile rules out the handed token, and without isMiniLogin the last branch removes the key.
it("takes no reader from an address that ends like a file's", () => {
  keepMiniProgramReader({ path: '/details-article/5.apk', params: { id: '5.apk' }, query: { uid: '8', token: 'new' } })
  expect(miniProgramReader()).toEqual(nobody)
})
