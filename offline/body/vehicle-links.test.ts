/*
 * Checks which mention of a vehicle gets linked, by comparing plain texts. The helper parses the
 * paragraphs, runs linkVehicles on them and writes each link in square brackets, so one string
 * shows both the words and the links' bounds.
 */
import { expect, it } from 'vitest'
import type { VehicleName } from '../article'
import { linkVehicles } from './vehicle-links'

/** The texts of the paragraphs with their vehicles linked; links stand in square brackets. */
function linked(paragraphs: string[], ...vehicles: VehicleName[]) {
  const { children } = new DOMParser().parseFromString(
    paragraphs.map(markup => `<p>${markup}</p>`).join(''),
    'text/html',
  ).body
  linkVehicles([...children], vehicles, '5')
  return [...children].map(paragraph => {
    paragraph.querySelectorAll('.zorbel-car-link').forEach(link => link.replaceWith(`[${link.textContent}]`))
    return paragraph.textContent
  })
}

/**
 * One mention becomes three links. The first carries the name as the record writes it, not as the
 * paragraph does: 'cb400' comes out as 'CB 400'.
 */
const group = (name: string) => `[${name}] ([图片] | [参数] )`

// The case with signs needs the escaping: as a bare pattern, 'R1.5(S)+' would look for an S right
// after the 5 and find nothing.
it.each([
  ['the first mention only', ['骑CB 400出门', 'CB 400回来'], ['CB 400'], [`骑${group('CB 400')}出门`, 'CB 400回来']],
  ['any case and without blanks, as the record writes it', ['新cb400到店'], ['CB 400'], [`新${group('CB 400')}到店`]],
  ['a blank that does not break the line', ['新CB\u00a0400到店'], ['CB 400'], [`新${group('CB 400')}到店`]],
  ['a further name', ['小四缸很好骑'], ['CB 400', '小四缸'], [`${group('小四缸')}很好骑`]],
  ['signs as they are', ['比R1.5(S)+便宜，不是R1x5'], ['R1.5(S)+'], [`比${group('R1.5(S)+')}便宜，不是R1x5`]],
  [
    'words inside marks, but not their attributes',
    ['<b title="CB 400">别的车</b>和<i>CB 400</i>'],
    ['CB 400'],
    [`别的车和${group('CB 400')}`],
  ],
  ['nothing inside links', ['<a>CB 400图集</a>', 'CB 400'], ['CB 400'], ['CB 400图集', group('CB 400')]],
])('links %s', (_, paragraphs, names, expected) => {
  expect(linked(paragraphs, { id: '9', names })).toEqual(expected)
})

// Vehicles are tried in list order. 'CB 400' is linked first, so the 400 within its link is passed
// over and the one after 和 is taken.
it('does not link a name within the links of another vehicle', () => {
  expect(linked(['CB 400和400'], { id: '9', names: ['CB 400'] }, { id: '10', names: ['400'] })).toEqual([
    `${group('CB 400')}和${group('400')}`,
  ])
})
