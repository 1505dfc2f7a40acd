/*
 * Fetches the slides and goods of the energy shop and the goods for special energy. The first two
 * calls leave the envelope or rows to shared helpers, while fetchSpecialEnergyGoods opens the
 * envelope itself, because it needs the notice beside the rows.
 */
import { apiBase, callByName, CallFailure, envelopeOf, read, rowsOf } from '@/frame/server'
import { readGoods } from '@/orders/goods/api'

function readSlide(raw: unknown) {
  const { pic, type, subject, shortType, link } = read.record(raw)
  return {
    picture: read.text(pic),
    target: {
      type: read.text(type),
      subject: read.text(subject) || '短话题详情',
      relatedType: read.asSent(shortType) || 0,
      id: read.asSent(link),
      link: read.asSent(link),
    },
  }
}

export type Slide = ReturnType<typeof readSlide>

export const fetchShopSlides = async () =>
  read.list((await envelopeOf(callByName('fetchShopSlides', { location: 20 }))).data, readSlide)

function readShopGoods(raw: unknown) {
  const goods = readGoods(raw)
  // A missing or negative quantity counts as none left.
  const left = Math.max(0, goods.remainQuantity ?? 0)
  // With 200 in total and 50 left, 75 percent are sold. A total of 0 is returned as it is, which
  // avoids a division by zero, and more left than the total gives 0.
  return {
    ...goods,
    left,
    soldPercent: goods.totalNum && Math.max(0, ((goods.totalNum - left) * 100) / goods.totalNum),
  }
}

export type ShopGoods = ReturnType<typeof readShopGoods>

export const fetchEnergyShopGoods = (activityId: string, page: number) =>
  rowsOf(callByName('fetchEnergyShopGoods', { activityId, page }, { base: apiBase.ACTIVITYMALL }), readShopGoods)

function readSpecialGoods(raw: unknown) {
  const goods = read.record(raw)
  return {
    id: read.asSent(goods.id),
    name: read.text(goods.goodsName),
    picture: read.text(read.record(goods.firstImage).imgUrl),
    energy: read.number(goods.minSpecialOfficerEnergy),
  }
}

/** `onNotice` hears the server's notice of every answer, of a refusal too. */
export async function fetchSpecialEnergyGoods(page: number, onNotice: (notice: string) => void) {
  const limit = 50
  const envelope = await envelopeOf(callByName('fetchSpecialEnergyGoods', { page, limit }))
  onNotice(read.text(envelope.ext?.tipMsg))
  // Thrown only after the notice is passed on, so that a refusal's notice is heard too.
  if (envelope.code !== 0) throw new CallFailure(envelope, 'common')
  const rows = read.list(envelope.data, readSpecialGoods)
  // A full page of 50 is taken as a sign of more.
  return { rows, haveNextPage: rows.length === limit }
}
