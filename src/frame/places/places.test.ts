/*
 * Tests how areas, coordinates and positions are looked up and remembered. The server's area list
 * is mocked, the host answers through window.bridge, and the map API is a stub on window. Area
 * names and positions pass through the browser's storage, so every test starts with it empty.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cityNames, districtNames, provinceNames } from './area-tree'
import { listAreas } from './areas'
import { bd09ToGcj02 } from './coordinates'
import { lastPosition, loadLocationService } from './location'

// Vitest hoists this above the imports, so area-tree gets the mock as well.
vi.mock('./areas', () => ({ listAreas: vi.fn() }))

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
})
afterEach(() => {
  // Otherwise the fake clock would stay on for later tests.
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

// In the first row both offsets cancel out: x and y are 0, so the distance is 0 and the point
// lands on 0, 0 whatever the angle.
test.each([
  [0.006, 0.0065, 0, 0],
  [31.3, 120.6, 31.293664, 120.593607],
])('the map point %f, %f is %f, %f elsewhere', (lat, lng, latitude, longitude) => {
  const [foundLatitude, foundLongitude] = bd09ToGcj02(lat, lng)
  expect(foundLatitude).toBeCloseTo(latitude, 5)
  expect(foundLongitude).toBeCloseTo(longitude, 5)
})

test('areas are asked for once, and the first of two rows of one name counts', async () => {
  const area = (name: string, codes = {}) => ({ name, provinceCode: '', cityCode: '', ...codes })
  // One answer for each level, in the order asked. A fourth call would get undefined, on which
  // `keep` fails.
  vi.mocked(listAreas)
    .mockResolvedValueOnce([
      area('江苏省', { provinceCode: '32' }),
      area('浙江省', { provinceCode: '33' }),
      area('江苏省', { provinceCode: '99' }),
    ])
    .mockResolvedValueOnce([area('苏州市', { cityCode: '3205' })])
    .mockResolvedValueOnce([area('姑苏区')])

  // The order matters: cities need the province code that provinceNames stored, and districts the
  // city code.
  const names = async () => [await provinceNames(), await cityNames('江苏省'), await districtNames('江苏省', '苏州市')]
  expect(await names()).toEqual([['江苏省', '浙江省'], ['苏州市'], ['姑苏区']])
  expect(await names()).toEqual([['江苏省', '浙江省'], ['苏州市'], ['姑苏区']])
  // Two rounds made three calls, and code 32 rather than 99 went out for the doubled province.
  expect(vi.mocked(listAreas).mock.calls).toEqual([
    [],
    [{ provinceName: '江苏省', provinceCode: '32' }],
    [{ provinceName: '江苏省', provinceCode: '32', cityName: '苏州市', cityCode: '3205' }],
  ])
  // A name outside the tree has no code to ask with, so it gives an empty list without a call.
  expect(await cityNames('全国')).toEqual([])
})

test('callers share one answer of the host, which is kept', async () => {
  window.isClient = true
  const { getLocation } = await loadLocationService()
  // The second caller joins the pending look-up although that one lacks its options; it would ask
  // again only on failure.
  const both = Promise.all([getLocation(), getLocation({ needPermission: 1 })])
  window.bridge.getLocationCallback?.(
    JSON.stringify({ code: '0', lng: '120.6', lat: '31.3', provinces: '江苏省', city: '苏州市' }),
  )
  expect((await both).map(({ city }) => city)).toEqual(['苏州市', '苏州市'])
  expect(lastPosition()).toMatchObject({ lng: 120.6, lat: 31.3, province: '江苏省', city: '苏州市' })

  const refused = getLocation()
  const insistent = getLocation({ needPermission: 1 })
  window.bridge.getLocationCallback?.('{"code":1,"city":"无锡市"}')
  // The wait matters: by then the failed look-up is cleared and `insistent` has asked the host
  // anew, ready for the next answer. The refused city isn't stored.
  await expect(refused).rejects.toEqual({ code: 1, city: '无锡市' })
  expect(lastPosition().city).toBe('苏州市')
  window.bridge.getLocationCallback?.('{"code":0,"city":"常州市"}')
  expect((await insistent).city).toBe('常州市')
})

test('a host that never answers counts as no position', async () => {
  vi.useFakeTimers()
  window.isClient = true
  const { getLocation } = await loadLocationService()
  // The expectation is attached before the clock moves, so the rejection never goes unhandled.
  const lost = expect(getLocation()).rejects.toBe('定位失败')
  await vi.advanceTimersByTimeAsync(10_000)
  await lost
})

test('a place is found by its name, also in the app; an unknown one fails', async () => {
  class LocalSearch {
    constructor(
      _: unknown,
      readonly options: { onSearchComplete: (result: object) => void },
    ) {}
    search(name: string) {
      this.options.onSearchComplete({ _pois: name === '苏州市' ? [{ point: { lat: 31.3, lng: 120.6 } }] : [] })
    }
  }
  // With `Map` present, loadedApi finds the API at once and no script is requested.
  vi.stubGlobal('BMapGL', { Map: class {}, LocalSearch })
  window.isClient = true
  const { getLonAndLat } = await loadLocationService(true)
  expect((await getLonAndLat('苏州市')).lat).toBeCloseTo(31.293664, 5)
  await expect(getLonAndLat('无此地')).rejects.toBe('地址解析失败')
})
