/*
 * Checks who finds a stored form or handed-over value again, by opening the same form repeatedly
 * under changing readers and owners. `logIn` stores a session and starts the pages anew, as a new
 * document would; a test that calls `storeSession` alone keeps the old document running. Storage
 * is emptied before each test, and the reader is then set up again from the empty storage.
 */
import { beforeEach, expect, test } from 'vitest'
import { text } from '../server/read'
import { startPagesOfReader, storeSession } from '../session'
import { useDraft } from './draft'
import { handOver } from './hand-over'
import { openPage } from './trial-page'

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  startPagesOfReader()
})

/** A login, and the new document that follows when it is somebody else's. */
function logIn(uid: number) {
  storeSession({ uid, token: `token-of-${uid}` })
  startPagesOfReader()
}

const openForm = (owner: number) =>
  openPage(() => useDraft('shopForm', { name: '', photos: new Array<string>() }, { owner })).piece

test('a draft comes back for its owner only, and not after it was discarded', () => {
  // The draft's watcher is deep and synchronous, so the push is stored before the next form opens.
  openForm(1).form.photos.push('front.jpg')
  expect(openForm(2).form.photos).toEqual([])
  const again = openForm(1)
  expect(again.form.photos).toEqual(['front.jpg'])
  again.discard()
  expect(openForm(1).isRestored).toBe(false)
})

test('what one reader typed before or after the login is gone for the next one, and there again for the first', () => {
  openForm(1).form.name = '北野'
  const seenBy = (uid: number) => {
    logIn(uid)
    return openForm(1).form.name
  }
  // Whoever logs in first inherits what was typed without a login. From then on it is the draft of
  // 7, which 8 neither sees nor overwrites by opening the form.
  expect([seenBy(7), seenBy(8), seenBy(7)]).toEqual(['北野', '', '北野'])
  openForm(1).form.name = '阿布'
  expect([seenBy(8), seenBy(7)]).toEqual(['', '阿布'])
  localStorage.clear()
  expect(openForm(1).form.name).toBe('')
})

test('a form that is open when somebody else becomes the reader keeps what the first one left', () => {
  logIn(7)
  const { form } = openForm(1)
  form.name = '北野'
  // The session changes under an open form, without new pages. What is typed next must reach
  // neither reader's draft.
  storeSession({ uid: 8, token: 'second' })
  form.name = '北野 8'
  const seenBy = (uid: number) => {
    logIn(uid)
    return openForm(1).form.name
  }
  expect([openForm(1).form.name, seenBy(8), seenBy(7)]).toEqual(['', '', '北野'])
})

test('a form that is begun after a login has ended is for whoever logs in next', () => {
  const typeAfterEnd = (uid: number, name: string) => {
    // Matches the token that `logIn` stored for this reader, which marks that login as ended.
    localStorage.setItem('endedToken', `token-of-${uid}`)
    openForm(1).form.name = name
  }
  logIn(7)
  openForm(1).form.name = '北'
  typeAfterEnd(7, '北野')
  logIn(8)
  // This form already held a draft of 7 when the login ended, so typing on doesn't pass it to 8.
  // The form below is begun only after the end, and goes to 9.
  expect(openForm(1).isRestored).toBe(false)
  typeAfterEnd(8, '阿布')
  logIn(9)
  expect(openForm(1).form.name).toBe('阿布')
})

test('what a page held when a login ended, and stores only later, stays with its reader', () => {
  const contact = handOver('contact', stored => text(stored))
  logIn(7)
  localStorage.setItem('endedToken', 'token-of-7')
  contact.give('七')
  const seenBy = (uid: number) => {
    logIn(uid)
    return contact.peek()
  }
  expect([contact.peek(), seenBy(8), seenBy(7)]).toEqual(['七', undefined, '七'])
})

test('a value that the app has written over an earlier one is for the reader who opens the page', () => {
  const contact = handOver('contact', stored => text(stored))
  logIn(7)
  contact.give('七')
  logIn(8)
  expect(contact.peek()).toBeUndefined()
  // Written past `store`, as JSON text under the plain key, so it no longer counts as the value
  // that 7 left.
  sessionStorage.setItem('contact', '"八"')
  expect(contact.peek()).toBe('八')
})

test('stored values of another type are ignored', () => {
  // The owner matches as a string, and `name` is kept. `photos` is a string where the empty form
  // has a list, so the empty list stays.
  sessionStorage.setItem('shopForm', JSON.stringify({ draftOwner: '1', name: '北野', photos: 'none' }))
  expect(openForm(1).form).toEqual({ name: '北野', photos: [] })
})

test('a handed-over value is taken once, and a broken one reads as missing', () => {
  const picked = handOver('pickedCity', stored => text(stored))
  picked.give('杭州市')
  expect([picked.take(), picked.take()]).toEqual(['杭州市', undefined])
  sessionStorage.setItem('pickedCity', '{broken')
  expect(picked.take()).toBeUndefined()
})
