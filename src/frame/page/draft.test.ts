import { beforeEach, expect, test } from 'vitest'
import { text } from '../server/read'
import { storeSession } from '../session'
import { useDraft } from './draft'
import { handOver } from './hand-over'
import { openPage } from './trial-page'

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
})

const openForm = (owner: number) =>
  openPage(() => useDraft('shopForm', { name: '', photos: new Array<string>() }, { owner })).piece

test('a draft comes back for its owner only, and not after it was discarded', () => {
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
    storeSession({ uid, token: `token-of-${uid}` })
    return openForm(1).form.name
  }
  expect([seenBy(7), seenBy(8), seenBy(7)]).toEqual(['北野', '', '北野'])
  openForm(1).form.name = '阿布'
  expect([seenBy(8), seenBy(7)]).toEqual(['', '阿布'])
  localStorage.clear()
  expect(openForm(1).form.name).toBe('')
})

test('a value that the app has written over an earlier one is for the reader who opens the page', () => {
  const contact = handOver('contact', stored => text(stored))
  storeSession({ uid: 7, token: 'first' })
  contact.give('七')
  storeSession({ uid: 8, token: 'second' })
  expect(contact.peek()).toBeUndefined()
  sessionStorage.setItem('contact', '"八"')
  expect(contact.peek()).toBe('八')
})

test('stored values of another type are ignored', () => {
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
