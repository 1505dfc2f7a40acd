/*
 * Checks the text and the state of the apply button for real kinds, so a change to a kind's
 * conditions can fail here as well as a change to `applyButton`. Each row gives a kind, what is
 * known of the reader, and the expected button.
 */
import { expect, test } from 'vitest'
import { applyButton, type Standing } from './conditions'
import { approveKinds } from './kinds'

/**
 * Status 3 lies above the known codes and so means not applied. Rows override single fields of
 * this.
 */
const basics = { status: 3, avatar: true, mobile: true }

test.each<[kind: string, standing: Standing, text: string, isActive: boolean]>([
  ['knight', {}, '立即申请', false],
  ['knight', { status: 0 }, '资料审核中', true],
  ['expert', { status: 1 }, '查看认证', true],
  ['company', { ...basics, status: 4 }, '立即申请', true],
  ['company', { ...basics, mobile: false }, '立即申请', false],
  ['femalefriend', { ...basics, status: 2, wechat: true, gender: 1 }, '审核失败，重新申请', false],
  ['femalefriend', { ...basics, status: 2, wechat: true, gender: 2 }, '审核失败，重新申请', true],
  ['expert', { ...basics, viewCnt: 1 }, '立即申请', false],
  ['expert', { ...basics, viewCnt: 2 }, '立即申请', true],
  ['intelligent', { ...basics, primeCnt: 19 }, '立即申请', false],
  ['intelligent', { ...basics, primeCnt: 20 }, '立即申请', true],
  ['car', { ...basics, city: true, gender: 0 }, '立即申请', false],
  ['car', { ...basics, city: true, gender: 1 }, '立即申请', true],
])('the button of %s with %j', (kind, standing, text, isActive) => {
  // A misspelt kind would count as one without conditions instead of failing by itself.
  expect(applyButton(standing, approveKinds.get(kind)?.conditions ?? [])).toEqual({ text, isActive })
})
