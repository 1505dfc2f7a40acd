/*
 * Checks names from the map, the version after "mi", which may be empty as in "xiaomi", and the
 * fallback for an unknown key.
 */
import { expect, test } from 'vitest'
import { systemName } from './system-name'

test.each([
  ['oppo', 'oppo'],
  ['mi10', '小米系统10'],
  ['xiaomi', '小米系统'],
  ['samsung', '三星'],
  ['', '魅族'],
])('the key "%s" names %s', (key, name) => expect(systemName(key)).toBe(name))
