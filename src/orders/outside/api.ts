/*
 * Looks up orders by number, hands the found records to the result page and claims one for the
 * reader. Records stay raw from `searchOrders` through `searchOrder`; `readOutsideOrder` turns one
 * into the fields to show.
 */
import { handOver } from '@/frame/page'
import { answerOf, apiBase, callByName, read } from '@/frame/server'

const readRecords = (value: unknown) => read.list(value, read.record)

/** The orders that a lookup found, as the server sent them, for the result page. */
export const searchOrder = handOver('searchOrder', readRecords)

/**
 * Code 0 is a real state here, so the reader falls back to NaN: a record without a status gets an
 * empty text, not "未结算".
 */
const settlementTexts: Record<string, string> = { 0: '未结算', 1: '已结算' }

export const readOutsideOrder = (order: read.Raw) => ({
  number: read.text(order.tbOrderNum),
  settlement: settlementTexts[read.number(order.settlementStatus, NaN)] ?? '',
  picture: read.text(order.tbItemFirstImg),
  name: read.text(order.tbItemName),
  count: read.number(order.tbQuantity),
  paidAt: read.time(order.tbPayTime),
  receivedAt: read.time(order.tbReceiveTime),
  cents: read.cents(order.tbPaymentAmount),
  cashBackCents: read.cents(order.returnAmount),
})

export type OutsideOrder = ReturnType<typeof readOutsideOrder>

export const searchOrders = (orderNum: string) =>
  answerOf(callByName('searchOrders', { orderNum }, { base: apiBase.ACTIVITYMALL }), readRecords)

/** Attaches the order to the reader's account. */
export const claimOrder = (orderNum: string) =>
  answerOf(callByName('claimOrder', { orderNum }, { base: apiBase.ACTIVITYMALL }), () => {})
