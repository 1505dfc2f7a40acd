/*
 * Checks what `readActivity` makes of raw activities: the choice of pictures, sponsors' flags and
 * the school's id. Each fixture has a name, because without one the reader returns undefined.
 */
import { expect, it } from 'vitest'
import { readActivity } from './dealer-activity'

it("shows a promotion's own pictures to its merchant, and the public ones to riders", () => {
  const activity = { name: '试驾会', imageList: [{ imgUrl600: '/public.jpg' }], spicList: [{ imgUrl600: '/paid.jpg' }] }
  expect(readActivity(activity, true)?.pictures).toEqual(['/paid.jpg'])
  expect(readActivity(activity, false)?.pictures).toEqual(['/public.jpg'])
})

it.each([
  [2, true],
  ['1', true],
  [true, true],
  [0, false],
  ['0', false],
  [false, false],
])("reads a sponsor's flag %j as %j, and keeps it for the host as it came", (flag, isSet) => {
  // One raw shop is read twice: as a sponsor, whose flags become booleans, and as `dealer`, whose
  // flag must stay 2 or "1" as sent.
  const shopInfoList = [{ shopId: 7, trialRunFlag: flag, queryPriceFlag: flag }]
  expect(readActivity({ name: '试驾会', shopInfoList }, false)).toMatchObject({
    sponsors: [{ shopId: 7, trialRunFlag: isSet, queryPriceFlag: isSet }],
    dealer: { trialRunFlag: flag },
  })
})

// The activity's own `shopId` wins over the first sponsor's, and without both the id is an empty
// text.
it.each([
  [{ shopId: 8004, shopInfoList: [{ shopId: 7 }] }, 8004],
  [{ shopInfoList: [{ shopId: 7 }] }, 7],
  [{ shopInfoList: [{}] }, ''],
])('finds the driving school of %j', (activity, schoolId) =>
  expect(readActivity({ name: '驾校开放日', ...activity }, false)?.schoolId).toBe(schoolId),
)
