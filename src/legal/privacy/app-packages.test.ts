/*
 * Checks the order of sources for an edition's name. A row wins over the query's name if package
 * and channel both match; with another channel the query's name counts, and an empty one gives way
 * to the fallback.
 */
import { expect, test } from 'vitest'
import { settings } from '@/frame/settings'
import { editionOf } from './app-packages'

test.each([
  [{ key: settings.explorationPackage, channel: 'huawei', name: '甲' }, 'Velorn探索版'],
  [{ key: settings.vehicleLibraryPackage, channel: 'xiaomi', name: '甲' }, '甲'],
  [{ key: settings.vehicleLibraryPackage, name: '' }, 'Velorn厂家版'],
])('the query %j names the edition %s', (query, name) => {
  expect(editionOf(query, 'Velorn厂家版')).toEqual({ name, subject: settings.companyName })
})
