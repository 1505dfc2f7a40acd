/*
 * Checks which complaint comes first for disputes that are filled in step by step. Each row lays a
 * few values over the empty dispute of its kind.
 */
import { expect, test } from 'vitest'
import type { UsedCarOrder } from '../../escrow/api'
import { complaintOf, emptyDispute, type Dispute } from './dispute'

const order = { orderNum: 'ES1', orderPrice: 100 } as UsedCarOrder
const template = emptyDispute('11').description
/**
 * The template has 38 characters without its white space, so 12 more reach the required 50
 * exactly. The row with 11 stops at 49, as its wide spaces don't count.
 */
const told = { description: template + '字'.repeat(12), chatPictures: ['a'] }
const paid = { platform: '1', amount: '5' }

test.each<[string, Partial<Dispute>, string]>([
  ['9', { description: ' \n' }, ' 请简要描述事件过程'],
  ['9', told, '请上传举报凭证'],
  ['12', told, ''],
  ['10', told, '请选择订单'],
  ['10', { order }, '请选择是否收到货'],
  ['10', { order, receipt: '1', loss: '2' }, ' 请填写交易损失的金额'],
  ['10', { ...told, order, receipt: '1', loss: '2', amount: '5' }, '请上传举报凭证'],
  ['10', { ...told, order, receipt: '1', loss: '1' }, ''],
  ['11', { platform: '5' }, '请选择发生交易的第三方平台'],
  [
    '11',
    { ...paid, description: template + '字\u3000'.repeat(11) },
    '「请详细描述事件经过和基本诉求」模块 不少于50个字',
  ],
  ['11', { ...paid, ...told, paymentPictures: ['b'] }, ''],
])('complaint %# for kind %s', (kind, values, complaint) => {
  expect(complaintOf({ ...emptyDispute(kind), ...values })).toBe(complaint)
})
