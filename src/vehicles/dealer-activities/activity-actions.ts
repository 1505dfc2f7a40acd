import type { DealerActivity, Sponsor } from './dealer-activity'

export type ActivityAction = 'bookTestDrive' | 'askPrice' | 'phone' | 'openSchool'

const newVehicles = 1
const usedVehicles = 2

interface Offer extends Pick<DealerActivity, 'activeBusinessType' | 'schoolId'> {
  sponsors: Pick<Sponsor, 'trialRunFlag' | 'queryPriceFlag'>[]
}

/** What riders can do at an activity's first shop or its school. Older apps and browsers know no test drives and prices. */
export function actionsAt(
  { activeBusinessType, schoolId, sponsors: [shop] }: Offer,
  isNewApp: boolean,
): ActivityAction[] {
  if (![newVehicles, usedVehicles].includes(activeBusinessType)) return schoolId ? ['openSchool'] : []
  if (!shop) return []
  if (activeBusinessType === usedVehicles) return ['phone']
  return [
    ...(isNewApp && shop.trialRunFlag ? ['bookTestDrive' as const] : []),
    ...(isNewApp && shop.queryPriceFlag ? ['askPrice' as const] : []),
    'phone',
  ]
}
