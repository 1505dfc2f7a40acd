/*
 * Checks how a violation report is filed, which complaint comes first, and what is kept when the
 * violation changes.
 */
import { expect, test } from 'vitest'
import { complaintOf, detailOf, emptyReport, withViolation } from './violations'

/**
 * Complete for an ordinary violation; the rows below take single answers away again.
 */
const filled = { ...emptyReport(), code: '101', description: '不符', pictures: ['a'] }
/**
 * Lacks nothing but the accepted liability, which is asked for because `isSelf` is "1".
 */
const theft = { ...filled, code: '204', isSelf: '1', fullName: '林', contact: '1', portraitSide: 'p', emblemSide: 'e' }

// Code 8 has no entry in the list and shows the fallback to kind 2.
test.each([
  ['103', 4],
  ['301', 4],
  ['201', 3],
  ['109', 2],
  ['8', 2],
])('violation %s is filed as kind %i', (code, kind) => {
  expect(detailOf({ ...filled, code }).reportType).toBe(kind)
})

// Where two answers are missing, the earlier check wins: the emblem side is named before the
// contact.
test.each([
  [{ ...filled, code: '8' }, '请填写其他违规类型'],
  [{ ...filled, description: '', pictures: [] }, '请简要描述举报问题'],
  [{ ...theft, emblemSide: '', contact: '' }, '请上传身份证国徽面'],
  [{ ...theft, pictures: [] }, '请上传举报凭证'],
  [theft, '请阅读并勾选法律声明'],
  [{ ...theft, isSelf: '0' }, ''],
])('complaint %#', (report, complaint) => {
  expect(complaintOf(report)).toBe(complaint)
})

test('text and pictures carry over between violations, except to and from identity theft', () => {
  expect(withViolation(filled, '109')).toEqual({ ...filled, code: '109' })
  expect(withViolation(filled, '204')).toEqual({ ...emptyReport(), code: '204' })
  expect(withViolation(theft, '101')).toEqual({ ...emptyReport(), code: '101' })
  // Choosing the same violation again must not wipe the statement, even for identity theft.
  expect(withViolation(theft, '204')).toEqual(theft)
})
