/*
 * Talks to the server about goods on sale: their details, the check before a purchase, shared
 * groups and the energy balance. The readers turn raw answers into plain fields, so pages needn't
 * know the server's names. An `OpenGroup` from `fetchGoodsGroups` can go straight into
 * `joinGoodsGroup`, as it carries the ids which that call sends.
 */
import { answerOf, apiBase, callByName, httpClient, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'
import { getActivityGoodsDetail, type EnergyGoods } from '@/orders/goods/api'
import { readDescription } from './description'

function readActivityGoods(goods: EnergyGoods) {
  const { record } = goods
  // The common goods stay as they are, `record` included, and the fields below are added or
  // replace theirs. In `slides` an empty `imgUrl600` also falls back to `imgUrl`, which `??`
  // wouldn't do.
  return {
    ...goods,
    slides: read.list(record.thumbs, read.record).map(({ imgUrl600, imgUrl }) => read.text(imgUrl600 || imgUrl)),
    description: readDescription(record),
    shippingAddressId: read.text(record.shippingAddressId),
    shareImage: read.text(record.shareImage),
    shareSubject: read.text(record.shareSubject),
    /** Who started a shared group, and how many members it lacks. */
    initiator: { name: read.text(record.parentAuther), avatar: read.text(record.parentAutherImage) },
    missingMembers: read.number(record.groupMemberLimit),
  }
}

/**
 * Derived from the reader, so a new field there reaches the type without a second edit.
 */
export type ActivityGoods = ReturnType<typeof readActivityGoods>

export async function fetchActivityGoods(goodsId: string, activityGoodsId: string, groupDetailId?: string) {
  // `groupDetailId` is undefined unless the goods are opened for a certain group.
  const goods = await getActivityGoodsDetail(goodsId, activityGoodsId, { groupDetailId, shared: 'h5' })
  // An empty result is passed on unread, so callers must check for it before they use a field.
  return goods && readActivityGoods(goods)
}

export const ownersOnly = 7020012
/** The refusal's `data` is the number of that order. */
export const hasUnpaidOrder = 7020010

/**
 * Resolves to nothing, so a caller can learn of a refusal only from a rejected promise. The
 * quantity is part of the check, which has to be repeated when it changes.
 */
export function checkPurchase({ activityGoodsId, goodsId }: EnergyGoods, quantity: number) {
  // The parts are encoded before they are joined, so a slash inside an id can't add a step to the
  // path: `a/b`, `7` and `2` give `a%2Fb/7/2`.
  const path = [activityGoodsId, goodsId, quantity].map(encodeURIComponent).join('/')
  const url = `${apiBase.ACTIVITYMALL}panicbuying/verifyPanic/user/${path}`
  return answerOf(httpClient({ url, method: 'post', params: { autherid: readerId() } }), () => {})
}

function readOpenGroup(raw: unknown) {
  const group = read.record(raw)
  // The three ids are sent back to the server when the reader joins this group. The missing
  // members are worked out from limit and count: 3 and 1 give 2, while 3 and 4 give 0 instead of a
  // negative number.
  return {
    id: read.asSent(group.groupGoodsDetailId),
    goodsId: read.asSent(group.goodsId),
    activityGoodsId: read.asSent(group.activityGoodsId),
    initiator: { name: read.text(group.groupParentName), avatar: read.text(group.groupParentImg) },
    missingMembers: Math.max(0, read.number(group.groupLimitNum) - read.number(group.groupNum)),
  }
}

export type OpenGroup = ReturnType<typeof readOpenGroup>

/**
 * Asks for three groups at most and has no paging.
 */
export const fetchGoodsGroups = (goodsId: string, activityGoodsId: string) =>
  rowsOf(
    callByName('fetchGoodsGroups', { goodsId, activityGoodsId, limit: 3 }, { base: apiBase.ACTIVITYMALL }),
    readOpenGroup,
  )

/**
 * The group's `id`, read from `groupGoodsDetailId`, goes out under the name `groupId`.
 */
export const joinGoodsGroup = ({ activityGoodsId, goodsId, id }: OpenGroup) =>
  answerOf(
    callByName(
      'joinGoodsGroup',
      { activityGoodsId, goodsId, autherid: readerId(), groupId: id },
      { base: apiBase.ACTIVITYMALL },
    ),
    () => {},
  )

/**
 * Unlike `joinGoodsGroup`, this doesn't fill in `readerId()`; a caller who means a certain reader
 * has to pass `uid`.
 */
export const fetchEnergyBalance = (uid?: read.Id) =>
  answerOf(callByName('fetchEnergyBalance', { uid }, { base: apiBase.ACTIVITYMALL }), payload =>
    read.number(read.record(payload).available),
  )
