/*
 * Loads the shop that a correction is about, submits the correction, and reads the dealer cards
 * picked as duplicates. The loaded shop uses the form's field names, so it can fill the form
 * directly.
 */
import { answerOf, callByName, read } from '@/frame/server'

export const fetchShopDetail = (shopId: string) =>
  answerOf(callByName('fetchShopDetail', { shopId }), payload => {
    // An empty payload gives undefined instead of a shop with blank fields, which lets the form
    // keep what it has.
    if (!payload) return undefined
    const shop = read.record(payload)
    return {
      shopLocation: read.text(shop.addr),
      errorTel: read.text(shop.tel),
      shopName: read.text(shop.shopName),
      types: read.list(shop.types, type => read.number(read.record(type).typeId)),
    }
  })

/** Lists are joined with commas. */
export interface ShopCorrection {
  uid: read.Id
  shopId: string
  module: number
  /**
   * One of the codes in `errorTabs`. It also decides which fields `complaintAbout` checks.
   */
  category: number
  shopLocation: string
  shopTel: string
  shopName: string
  /** The shop's present number, when it is reported as wrong. */
  errorTel?: string
  shopType: string
  repeatShopId: string
  shopImage: string
  remark: string
}

export const submitShopCorrection = (correction: ShopCorrection) =>
  answerOf(callByName('submitShopCorrection', { ...correction }), () => undefined)

export function readDealerCard(value: unknown) {
  // `id` stays as sent, because the form compares ids strictly when it removes a duplicate.
  const card = read.record(value)
  return {
    id: read.asSent(card.id),
    image: read.text(card.image),
    name: read.text(card.name),
    address: read.text(card.address),
    brands: read.list(card.brands, brand => ({ brandName: read.text(read.record(brand).brandName) })),
    specialOffers: read.text(card.specialOffers),
    tel: read.text(card.tel),
  }
}

export type DealerCard = ReturnType<typeof readDealerCard>
