/*
 * Saves a form and reads it back through the real storage: only a day already past comes back
 * empty.
 */
import { expect, test } from 'vitest'
import { formatDate } from '@/frame/format'
import { emptyForm } from './order-form'
import { readSavedForm, saveForm } from './saved-form'

/**
 * Relative to now, because `readSavedForm` compares with the current day.
 */
const day = (offset: number) => formatDate(Date.now() + offset * 86_400_000, 'YYYY-MM-DD')

test.each([
  ['yesterday', '', day(-1)],
  ['today', day(0), day(0)],
  ['next week', day(7), day(7)],
])('a form that was saved for %s comes back with the day "%s"', (_, restored, checkDate) => {
  saveForm({ ...emptyForm('10003'), checkDate })
  expect(readSavedForm()?.form.checkDate).toBe(restored)
})
