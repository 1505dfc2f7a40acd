/*
 * Checks which marks a mixed list of certifications yields, and in which order.
 */
import { expect, test } from 'vitest'
import { marksInRanking, marksOnHome } from './certification-marks'

/**
 * Types 3, 15 and 99 have no ranking mark and the last two entries aren't passed, so neither
 * result may show them.
 */
const certifications = [
  ...[8, 1, 3, 15, 2, 99].map(type => ({ type, status: 1, level: 0 })),
  { type: 5, status: 0, level: 0 },
  { type: 2, status: 2, level: 0 },
]

test('a ranking shows passed kinds in list order, a home page the creator before the expert', () => {
  expect(marksInRanking(certifications)).toEqual(['nvmotou', 'hangjia', 'daren_30'])
  expect(marksOnHome(certifications)).toEqual(['daren_30', 'hangjia'])
})
