import type { Sponsor } from './dealer-activity'

export type ActivityAction = 'bookTestDrive' | 'askPrice' | 'phone' | 'openSchool'

const newVehicles = 1
const usedVehicles = 2

interface Offer {
  activeBusinessType: number
  sponsors: Pick<Sponsor, 'trialRunFlag' | 'queryPriceFlag'>[]
}

/** What riders can do at an activity's first shop. Older apps and browsers know no test drives and prices. */
export function actionsAt({ activeBusinessType, sponsors: [shop] }: Offer, isNewApp: boolean): ActivityAction[] {
  if (!shop) return []
  if (activeBusinessType === usedVehicles) return ['phone']
  if (activeBusinessType !== newVehicles) return ['openSchool']
  return [
    ...(isNewApp && shop.trialRunFlag ? ['bookTestDrive' as const] : []),
    ...(isNewApp && shop.queryPriceFlag ? ['askPrice' as const] : []),
    'phone',
  ]
}
