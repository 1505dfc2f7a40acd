/*
 * Plays whole chains of dealer searches without a server: `placeOf` makes the starting place,
 * `searchAround` the first search, and `nextSearch` each further one from the number of dealers
 * just found and the total so far.
 */
import { expect, test } from 'vitest'
import { nextSearch, placeOf, searchAround } from './dealer-search'

const at = (province: string, city: string) => placeOf({ lat: 30.2, lng: 120.1, province, city })

/** The searches for a list, when each brings as many dealers as given. */
function searchesFor(place: ReturnType<typeof placeOf>, found: number[]) {
  const searches = []
  let search: ReturnType<typeof nextSearch> = searchAround(place)
  let shown = 0
  for (const count of found) {
    // An early end leaves the expected searches incomplete, so the comparison fails.
    if (!search) break
    const { cityName, outCityName, type, page } = search
    searches.push([cityName, outCityName, type, page].join())
    // The total runs on across areas: 6 in the city and 18 in the province make 24, after which
    // the city's page 2 follows.
    shown += count
    search = nextSearch(search, count, shown, place)
  }
  // The mark shows that yet another search would follow. No row expects it, so each also checks
  // that its chain ends.
  return search ? [...searches, '…'] : searches
}

test.each([
  {
    why: 'enough in the city',
    of: at('上海市', '上海市'),
    found: [20, 5, 0],
    searches: ['上海市,,1,1', '上海市,,1,2', '上海市,,1,3'],
  },
  {
    why: 'the province has some more',
    of: at('浙江省', '杭州市'),
    found: [12, 3],
    searches: ['杭州市,,1,1', '浙江省,杭州市,2,1'],
  },
  {
    why: 'none in the province',
    of: at('陕西省', '西安市'),
    found: [0, 0, 9],
    searches: ['西安市,,1,1', '陕西省,西安市,2,1', '全国,,0,1'],
  },
  {
    why: 'with the province there are enough, and the city is asked again',
    of: at('江苏省', '南京市'),
    found: [6, 18, 0],
    searches: ['南京市,,1,1', '江苏省,南京市,2,1', '南京市,,1,2'],
  },
  { why: "an autonomous region isn't widened", of: at('西藏自治区', ''), found: [2], searches: ['西藏自治区,,0,1'] },
])('dealers: $why', ({ of, found, searches }) => expect(searchesFor(of, found)).toEqual(searches))

// Shanghai stands in only where the position is missing. With the second argument true, the given
// position stays, while the city is empty and the address reads 全国.
test('without a position dealers are looked for in Shanghai, abroad everywhere', () => {
  const nowhere = { province: '', city: '' }
  expect(placeOf(nowhere)).toMatchObject({ lat: 31.24916171, city: '上海市', address: '上海市' })
  expect(placeOf({ ...nowhere, lat: 48.8, lng: 2.3 }, true)).toMatchObject({ lat: 48.8, city: '', address: '全国' })
})
