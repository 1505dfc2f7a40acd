import { beforeEach, expect, test } from 'vitest'
import { text } from '../server/read'
import { useDraft } from './draft'
import { handOver } from './hand-over'
import { openPage } from './trial-page'

beforeEach(() => sessionStorage.clear())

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
