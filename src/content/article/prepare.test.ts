/*
 * Runs `prepareArticle` on small pieces of markup and checks the changed elements. The `prepare`
 * helper parses the markup, merges the case's own fields into a common record and returns the
 * body. The tests go through waiting pictures, captions, videos, packaged addresses, blank
 * paragraphs and the button of a modification case.
 */
import { expect, it } from 'vitest'
import { prepareArticle } from './prepare'

/**
 * With `modifyStatus` 1 no case is valid by default, so a test has to merge in `valid` to get one.
 */
const article = {
  id: '5',
  linkType: '',
  paintCopyable: false,
  modifyStatus: 1,
  relatedid: '70',
  essayPicRelVOList: [{ id: '901', url: 'https://file.example/lake.jpg?_1000_500' }],
}
const picture = (attributes: string, kind = 'picture') => `<div><img class="zorbel-${kind}-area" ${attributes}></div>`

function prepare(markup: string, more: Partial<typeof article> = {}, isPublisher = false) {
  // A parsed document has no window of its own, so its pictures don't load during the test.
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  prepareArticle(body, { ...article, ...more }, isPublisher)
  return body
}

it('lets pictures wait in their shape, named by address or id', () => {
  const pictures = [
    ...prepare(picture('src="901"') + picture('src="/a.jpg"') + picture('src="77"')).querySelectorAll('img'),
  ]
  // No picture of the record has the id 77, so that name stays as it was written.
  expect(pictures.map(({ dataset }) => dataset.url)).toEqual([
    'https://file.example/lake.jpg?_1000_500',
    '/a.jpg',
    '77',
  ])
  // `loadPictures` looks for pictures without `src`, so one left here would never be picked up by
  // it.
  expect(pictures.some(shown => shown.hasAttribute('src'))).toBe(false)
  // The heights fit a width of 3.45rem. The first address ends in 1000 by 500: 3.45 × 0.5 = 1.725.
  // The others have no size and get 0.75: 3.45 × 0.75 = 2.5875, rounded to 2.588.
  expect(pictures.map(({ style }) => style.getPropertyValue('--place'))).toEqual(['1.725rem', '2.588rem', '2.588rem'])
})

it('prepares the pictures after one whose data is missing or malformed', () => {
  const boxes = [
    ...prepare(
      picture('src="a"') +
        picture('src="b" data="{seam"') +
        picture('src="c" data=\'{"seamlessFlag":"1"}\' data-desc="<b>湖</b>"'),
    ).children,
  ]
  // The third box is still marked, so the broken data of the second doesn't stop the loop.
  expect(boxes.map(box => box.classList.contains('seamless'))).toEqual([false, false, true])
  // The tags show up in the text, so a caption is inserted as text and not as markup.
  expect(boxes[2].textContent).toBe('<b>湖</b>')
})

it('resolves videos and their posters by themselves', () => {
  const video = prepare('<video class="zorbel-video-area" src="/v.mp4" poster="901"></video>').querySelector('video')
  expect([video?.getAttribute('src'), video?.getAttribute('poster')]).toEqual([
    '/v.mp4',
    'https://file.example/lake.jpg?_1000_500',
  ])
})

it('takes addresses from the host when the page runs from its package, but not those of the record', () => {
  window.isFile = true
  const pictures = prepare(picture('src="https://a.example/1.jpg"') + picture('src="901"')).querySelectorAll('img')
  // The flag is global and has to be reset, or the later tests would run as if from the package.
  window.isFile = false
  expect([...pictures].map(({ dataset }) => dataset.url)).toEqual([
    'zorbixs://a.example/1.jpg',
    'https://file.example/lake.jpg?_1000_500',
  ])
})

it.each([
  ['<p class="zorbel-paragraph"> &nbsp;<br></p>', ''],
  ['<p class="zorbel-paragraph">字<br></p>', '字<br>'],
  ['<p class="zorbel-paragraph"><img src="/a.jpg"></p>', '<img src="/a.jpg">'],
])('empties only paragraphs without content: %s', (markup, inside) => {
  // Trimming removes the non-breaking space too, so the first paragraph counts as blank. A picture
  // alone is content enough.
  expect(prepare(markup).querySelector('p')?.innerHTML).toBe(inside)
})

const valid = { modifyStatus: 0 }
const posture = { linkType: 'modify_posture' }
it.each([
  ['nobody else', valid, false, undefined],
  ['others of a copyable case', { ...valid, paintCopyable: true }, false, '使用案例'],
  ['others of one that has become invalid', { paintCopyable: true }, false, undefined],
  ['its publisher', valid, true, '编辑案例'],
  ['the publisher of an invalid one', {}, true, undefined],
  ['the publisher of an invalid posture', posture, true, '编辑案例'],
  ['others of a posture', { ...posture, ...valid }, false, undefined],
  ['others of a copyable posture', { ...posture, ...valid, paintCopyable: true }, false, '使用案例'],
])('offers a modification case to %s', (_, more, isPublisher, label) => {
  const page = prepare(picture('src="/case.jpg"', 'modify'), more, isPublisher)
  // An expected `undefined` means that there is no button at all.
  expect(page.querySelector('.zorbel-modify-area-desc')?.textContent).toBe(label)
  // Unlike the ordinary pictures, that of a case keeps its `src`, with or without a button.
  expect(page.querySelector('img')?.getAttribute('src')).toBe('/case.jpg')
})
