/*
 * Turns the server's answers about a shop campaign into typed records. The campaign is read first,
 * because its brandId is what fetchCampaignBrand takes and its groups carry the id and source that
 * fetchGroupGoods needs. Coupons are fetched without reference to a campaign. The exported types
 * are derived from the readers, so a field changed in a reader changes in its type too.
 */
import { safeAddress } from '@/frame/address'
import { answerOf, callByName, read } from '@/frame/server'
import { fetchMallGoods, readAmount } from '../goods/api'

function readWallGoods(raw: unknown) {
  const goods = read.record(raw)
  return {
    goodsId: read.asSent(goods.goodsId),
    picture: read.text(goods.showImg),
    isShareable: read.flag(goods.shareable),
    name: read.text(goods.goodsName),
    salePrice: readAmount(goods.salePrice),
  }
}

/**
 * hideDesc steps in only when showDesc has no text. The fontColor of this record comes out as
 * panelColour; the campaign has a separate fontColor of its own.
 */
function readExplain(raw: unknown) {
  const { showDesc, hideDesc, bgColor, bgImg, fontColor } = read.record(raw)
  return {
    markup: read.text(showDesc) || read.text(hideDesc),
    boxColour: read.text(bgColor),
    boxPicture: read.text(bgImg),
    panelColour: read.text(fontColor),
  }
}

/**
 * The source travels with the id, since the id alone does not tell fetchGroupGoods which query
 * field to fill.
 */
const groupsOf = (groups: unknown, source: 'depot' | 'brand') =>
  read.list(groups, read.record).map(({ id, name }) => ({ id: read.asSent(id), name: read.text(name), source }))

/** A campaign whose description is no JSON text counts as broken. */
function readCampaign(payload: unknown) {
  const campaign = read.record(payload)
  const explain = read.json(campaign.eventExplain)
  // Stops before any other field is read. ShopCampaign strips this undefined from its type.
  if (explain === undefined) return undefined
  // Without an activity id there is no offer, and the energy is 0 whatever amount the campaign
  // states.
  const hasEnergyOffer = read.list(campaign.chooseEnergyActivityIdList, read.asSent).length > 0
  // receiveStatus is tried both as a number and as a flag, and either one marks the energy as
  // claimed. Depot groups come before brand groups.
  return {
    id: read.asSent(campaign.id),
    /** 1 cover and description, 3 coupons and energy, else a wall of goods */
    eventType: read.number(campaign.eventType),
    pageName: read.text(campaign.pageName),
    backgroundColor: read.text(campaign.backgroundColor),
    fontColor: read.text(campaign.fontColor),
    cover: read.text(campaign.cover),
    jumpUrl: safeAddress(read.text(campaign.jumpUrl)),
    explain: readExplain(explain),
    /** Empty when no brand is shown. */
    brandId: read.flag(campaign.showBrand) ? read.asSent(campaign.brandId) : '',
    showsCoupons: read.flag(campaign.showFlag),
    energy: hasEnergyOffer ? read.number(campaign.energy) : 0,
    isEnergyClaimed: Boolean(read.number(campaign.receiveStatus)) || read.flag(campaign.receiveStatus),
    wall: read.list(campaign.eventGoodsList, readWallGoods),
    groups: [...groupsOf(campaign.chooseProductDepotList, 'depot'), ...groupsOf(campaign.brandList, 'brand')],
    hasTabs: read.number(campaign.showRank) === 1,
    hasGrid: read.number(campaign.typesetStyle) === 2,
    rules: read.text(campaign.activityRule),
    hasService: read.flag(campaign.confService),
    wxJumpUrl: read.text(campaign.wxJumpUrl),
    shareImage: read.text(campaign.shareImage),
    shareDescribe: read.text(campaign.shareDescribe),
  }
}

export type ShopCampaign = NonNullable<ReturnType<typeof readCampaign>>
export type CampaignEventGoods = ShopCampaign['wall'][number]
type CampaignGoodsGroup = ShopCampaign['groups'][number]

export const fetchShopCampaign = (id: string) => answerOf(callByName('fetchShopCampaign', { id }), readCampaign)

export const fetchCampaignBrand = (brandId: read.Id) =>
  answerOf(callByName('fetchCampaignBrand', { brandId }), payload => {
    const { brandName, icon, introduce } = read.record(payload)
    return { brandName: read.text(brandName), icon: read.text(icon), introduce: read.text(introduce) }
  })

/**
 * The amount passes through a number, so a price of "20.50" reads 20.5. A couponType of 1 covers
 * all own goods; other values are worded as limited to certain goods.
 */
function readCoupon(raw: unknown) {
  const coupon = read.record(raw)
  return {
    couponId: read.asSent(coupon.couponId),
    amount: String(read.number(coupon.couponPrice)),
    threshold: read.number(coupon.fullPrice),
    scope: read.number(coupon.couponType) === 1 ? '全场自营商品可用' : '限定指定商品可用',
    validity: `${read.text(coupon.beginTimeStr)}至${read.text(coupon.endTimeStr)}`,
  }
}

export type CampaignCoupon = ReturnType<typeof readCoupon>

/** What the mall offers now, whatever the campaign. */
export const fetchCampaignCoupons = () =>
  answerOf(callByName('fetchCampaignCoupons'), payload => read.list(payload, readCoupon))

/** The server spells the key so. */
export const claimCampaignEnergy = (acrivityId: read.Id) =>
  answerOf(callByName('claimCampaignEnergy', { acrivityId }), () => {})

const perPage = 8

/** `atOnce` asks for the whole group in place of a page. */
export async function fetchGroupGoods({ id, source }: CampaignGoodsGroup, page: number, atOnce: boolean) {
  // Exactly one of the two id fields is filled, by the group's source. Asking at once raises the
  // limit from 8 to 200, which is also the most that one call asks for.
  const { rows } = await fetchMallGoods({
    orderType: 1,
    orderSort: 1,
    page,
    limit: atOnce ? 200 : perPage,
    choopseProductDepotIds: source === 'depot' ? id : '',
    brandIdsStr: source === 'brand' ? id : '',
  })
  // When paging, a full page of 8 is taken as a sign of more. A group of 16 therefore leads to a
  // third request, which finds nothing.
  return { rows, haveNextPage: rows.length === perPage }
}
