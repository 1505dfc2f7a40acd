/*
 * Checks a picture collection with a limit of three, with compression and upload replaced by
 * fakes. `choose` plays the file dialog on the page's input, and `finishUploads` decides when
 * waiting uploads end, so choices can overlap. The tests then read the pictures kept and the
 * messages in the document.
 */
import { expect, test, vi } from 'vitest'
import { toast } from '../ui/toast'
import { usePictureCollection } from './picture-collection'
import { openPage } from './trial-page'

/**
 * vi.mock is moved above the imports, so what its factories use must be hoisted as well.
 */
const uploads = vi.hoisted((): (() => void)[] => [])

vi.mock('../pictures/upload', () => ({
  uploadImage: ({ name }: { name: string }) => new Promise(resolve => uploads.push(() => resolve(name))),
}))
vi.mock('../pictures/compress', () => ({
  compressImage: async ({ name }: File) => (name === 'damaged' ? Promise.reject(new Error()) : 'data:'),
}))

const settle = () => new Promise(resolve => setTimeout(resolve))
const isBlocked = () => Boolean(document.querySelector('.toast--loading'))

function choose(...names: string[]) {
  const input = document.querySelector('input')
  // Configurable, so that the next choice can define the files again.
  Object.defineProperty(input, 'files', { value: names.map(name => new File([], name)), configurable: true })
  input?.dispatchEvent(new Event('change'))
  return settle()
}

function finishUploads(count = uploads.length) {
  // Finished uploads are taken out of the queue, so a later call ends just those still waiting.
  uploads.splice(0, count).forEach(finish => finish())
  return settle()
}

test('overlapping choices share the limit, and taps stay blocked until the last upload ends', async () => {
  const { piece, close } = openPage(() => usePictureCollection('user', 3))
  piece.add()
  await choose('a', 'b')
  // Two places are held by uploads still running, so c gets the third, and d and e are turned
  // away.
  await choose('c', 'd', 'e')
  // Another message in between must not lift the block on taps.
  toast('别的消息')
  await finishUploads(2)
  expect(document.querySelector('.toast--loading')?.textContent).toBe('正在上传第2张图片')

  await finishUploads()
  expect(piece.pictures.value).toEqual(['a', 'b', 'c'])
  expect(document.body.textContent).toBe('图片已经大于3张')
  close()
})

test('an unreadable picture is named and frees its place; the next page is neither blocked nor told', async () => {
  const { piece, leave } = openPage(() => usePictureCollection('user', 3))
  piece.add()
  await choose('a', 'damaged')
  await finishUploads()
  expect(document.body.textContent).toBe('第2图片上传失败')

  // Had the first damaged picture kept its place, this one would take the third and b would find
  // none.
  await choose('damaged', 'b')
  await leave()
  expect(isBlocked()).toBe(false)
  // The upload of b ends after the leave: it still joins the pictures, but no message may appear.
  await finishUploads()
  expect(piece.pictures.value).toEqual(['a', 'b'])
  expect(document.body.textContent).toBe('')
})
