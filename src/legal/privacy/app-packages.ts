import type { LocationQuery } from 'vue-router'
import { queryText } from '@/frame/address'
import { settings } from '@/frame/settings'

/** Editions that a store lists under a name of their own, by Android package and store channel. */
const AppPackageTable: { key: string; channel: string; name: string; subject?: string }[] = [
  { key: settings.priceListPackage, channel: 'huawei', name: 'Pricova' },
  { key: settings.explorationPackage, channel: 'huawei', name: 'Velorn探索版' },
  { key: settings.vehicleLibraryPackage, channel: 'huawei', name: 'Garvik', subject: settings.companyName },
]

/** The edition that opened a privacy policy, and the company (`subject`) that runs it. */
export function editionOf(query: LocationQuery, fallbackName: string) {
  const row = AppPackageTable.find(({ key, channel }) => key === query.key && channel === query.channel)
  return { name: row?.name || queryText(query.name) || fallbackName, subject: row?.subject || settings.companyName }
}
