/*
 * Checks two independent rules for dealer activities: how loose dates merge into periods, and
 * which actions a rider gets from the line of business, the first shop's flags and the age of the
 * app.
 */
import { expect, test } from 'vitest'
import { actionsAt } from './activity-actions'
import { periodsOf } from './activity-texts'

// Dates are sorted first, and only a gap of exactly one day extends a period. The same date twice
// has a gap of 0, so it makes two periods.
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

const offersAll = { trialRunFlag: true, queryPriceFlag: true }
const tellsPrice = { trialRunFlag: false, queryPriceFlag: true }

test.each([
  { business: 1, shop: offersAll, isNewApp: true, actions: ['bookTestDrive', 'askPrice', 'phone'] },
  { business: 1, shop: tellsPrice, isNewApp: true, actions: ['askPrice', 'phone'] },
  { business: 1, shop: offersAll, isNewApp: false, actions: ['phone'] },
  { business: 2, shop: offersAll, isNewApp: true, actions: ['phone'] },
  { business: 3, shop: undefined, schoolId: 8004, isNewApp: true, actions: ['openSchool'] },
  { business: 3, shop: offersAll, isNewApp: true, actions: [] },
  { business: 1, shop: undefined, isNewApp: true, actions: [] },
])('business $business, new app $isNewApp, shop $shop: $actions', ({ business, shop, isNewApp, actions, ...rest }) => {
  // A row's own `schoolId` arrives through `rest`, which must come last to replace the empty
  // default.
  const offer = { activeBusinessType: business, schoolId: '', sponsors: shop ? [shop] : [], ...rest }
  expect(actionsAt(offer, isNewApp)).toEqual(actions)
})
