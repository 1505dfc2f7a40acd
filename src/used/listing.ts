import { readAuthored } from '@/content/author'
import { formatDate } from '@/frame/format'
import { read } from '@/frame/server'

export const listingStatus = { takenDown: 0, onSale: 1, inReview: 2, rejected: 3, deleted: 4 }

/** Amounts are in cents, times in milliseconds, and the mileage in kilometres. */
export function readListing(raw: unknown) {
  const from = read.record(raw)
  const images = read.commaList(from.images)
  const auditCountDown = read.number(from.auditCountDown)
  return {
    id: read.number(from.id),
    title: read.text(from.title),
    price: read.centsIfGiven(from.price),
    images,
    firstImage: read.text(from.firstImage) || (images[0] ?? ''),
    /** When the plate was registered */
    placeTime: read.time(from.placeTime),
    /** 0 when it isn't given */
    mileage: read.number(from.mileage),
    ownerCity: read.text(from.ownerCity),
    createTime: read.time(from.createTime),
    editTime: read.time(from.editTime),
    /** NaN when it isn't given, as 0 is a post taken down */
    status: read.number(from.status, NaN),
    ifSell: read.flag(from.ifSell),
    ifRefresh: read.flag(from.ifRefresh),
    auditFailReason: read.text(from.auditFailReason),
    /** When the review is due; 0 without a deadline */
    auditDueAt: auditCountDown && Date.now() + auditCountDown * 1000,
    /** The period in which the listing is pinned */
    topTime: read.time(from.topTime),
    topEndTime: read.time(from.topEndTime),
    favoriteCnt: read.number(from.favoriteCnt),
    /** The page of the search that found it */
    page: read.numberIfGiven(from.page),
  }
}

export type UsedCarListing = ReturnType<typeof readListing>

/** What the owner's sheets need of a listing. */
export type ManagedListing = Pick<UsedCarListing, 'id' | 'status' | 'ifSell' | 'ifRefresh'>

export function readListingDetail(raw: unknown) {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  const shop = read.record(from.shopVo)
  const logo = read.text(shop.logo)
  return {
    ...readListing(from),
    buyPrice: read.centsIfGiven(from.buyPrice),
    /** Empty unless the listing is linked to a model of the library, whose names are the `carport` ones. */
    brandId: read.id(from.brandId),
    brandName: text('brandName'),
    goodsName: text('goodsName'),
    carportName: text('carportName'),
    carportGoodsName: text('carportGoodsName'),
    ownerProvince: text('ownerProvince'),
    licensePlateProvince: text('licensePlateProvince'),
    licensePlateCity: text('licensePlateCity'),
    /** 0 plated, 1 not plated, 2 an order vehicle */
    placeStatus: read.number(from.placeStatus),
    transferTimes: read.numberIfGiven(from.transferTimes),
    provideService: read.commaList(from.provideService),
    vehicleCondition: text('vehicleCondition'),
    userId: read.id(from.userId),
    userName: text('userName'),
    seller: readAuthored({
      auther: from.userName,
      autherid: from.userId,
      autherImg: from.avater,
      certifyList: from.certifyList,
    }),
    /** Only a shop with a logo counts as a dealer. */
    shop: logo
      ? {
          logo,
          shopName: read.text(shop.shopName),
          isCertified: read.flag(from.ifZorbelIdentfy),
          soldNum: read.number(from.soldNum),
        }
      : undefined,
  }
}

export type UsedCarListingDetail = ReturnType<typeof readListingDetail>

/** "2021年03月上牌/8600公里/苏州市", without what isn't known. */
export const listingLine = ({ placeTime, mileage, ownerCity }: UsedCarListing, { withCity = true } = {}) =>
  [formatDate(placeTime, 'YYYY年MM月上牌'), mileage && `${mileage}公里`, withCity && ownerCity]
    .filter(Boolean)
    .join('/')

export const detailPath = ({ id }: { id: string | number }) => `/used-car-detail/${id}`
