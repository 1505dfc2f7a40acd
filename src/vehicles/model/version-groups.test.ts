/*
 * Checks which chips `versionChoices` offers, in which order and with how many versions.
 */
import { expect, test } from 'vitest'
import { readModel } from '../vehicle-model'
import { versionChoices } from './version-groups'

const choicesOf = (years: Record<string, number[]>) => {
  const carList = Object.entries(years).map(([name, statuses]) => ({
    name,
    carInfoList: statuses.map((saleStatus, carId) => ({ carId, saleStatus })),
  }))
  // Each part becomes its title followed by its count; a single year has an empty title, so only
  // the number is left.
  return versionChoices(readModel({ carList }).carList).map(({ name, parts }) => [
    name,
    ...parts.map(({ title, versions }) => `${title}${versions.length}`),
  ])
}

test('what is on sale stands first, then every year with all its versions', () => {
  // Statuses 0 and 3 are not on sale, so 2023款 is missing from the first chip but keeps its own.
  expect(choicesOf({ '2024款': [1, 2, 3], '2023款': [0, 3], '2022款': [0, 1] })).toEqual([
    ['全部在售', '2024款2', '2022款1'],
    ['2024款', '3'],
    ['2023款', '2'],
    ['2022款', '2'],
  ])
  expect(choicesOf({ '2020款': [0] })).toEqual([['2020款', '1']])
  expect(choicesOf({})).toEqual([])
})
