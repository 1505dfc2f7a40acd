import { expect, test } from 'vitest'
import { actionsAt } from './activity-actions'
import { periodsOf, placeOfActivity } from './activity-texts'

test.each([
  [
    ['2023-05-04', '2023-05-01', '2023-05-02'],
    ['2023.05.01-05.02', '2023.05.04-05.04'],
  ],
  [['2023-12-31', '2024-01-01'], ['2023.12.31-2024.01.01']],
  [
    ['2023-05-01', '2023-05-01'],
    ['2023.05.01-05.01', '2023.05.01-05.01'],
  ],
  [[], []],
])('%j read %j', (dates, periods) => expect(periodsOf(dates)).toEqual(periods))

test.each([
  ['上海市', '上海市', '浦东新区', '上海市浦东新区龙阳路1号'],
  ['广东省', '东莞市', '东莞市', '广东省东莞市龙阳路1号'],
  ['浙江省', '杭州市', '西湖区', '浙江省杭州市西湖区龙阳路1号'],
])('%s, %s, %s: %s', (provinceName, cityName, districtName, place) =>
  expect(placeOfActivity({ provinceName, cityName, districtName, address: '龙阳路1号' })).toBe(place),
)

const offersAll = { trialRunFlag: true, queryPriceFlag: true }
const tellsPrice = { trialRunFlag: false, queryPriceFlag: true }

test.each([
  { business: 1, shop: offersAll, isNewApp: true, actions: ['bookTestDrive', 'askPrice', 'phone'] },
  { business: 1, shop: tellsPrice, isNewApp: true, actions: ['askPrice', 'phone'] },
  { business: 1, shop: offersAll, isNewApp: false, actions: ['phone'] },
  { business: 2, shop: offersAll, isNewApp: true, actions: ['phone'] },
  { business: 3, shop: offersAll, isNewApp: true, actions: ['openSchool'] },
  { business: 1, shop: undefined, isNewApp: true, actions: [] },
])('business $business, new app $isNewApp, shop $shop: $actions', ({ business, shop, isNewApp, actions }) =>
  expect(actionsAt({ activeBusinessType: business, sponsors: shop ? [shop] : [] }, isNewApp)).toEqual(actions),
)
