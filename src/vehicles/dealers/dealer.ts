import { formatPlace } from '@/frame/format'
import { read } from '@/frame/server'

/** A shop that sells a version, as the list of its dealers has it. */
export interface Dealer {
  shopId: read.Id
  shopName: string
  logo: string
  /** With province, city and district */
  address: string
  /** In kilometres; "--" when nobody knows */
  distance: string
  trialRun: boolean
  brands: string[]
  specialOffers: string
  tel: string
}

export function readDealer(raw: unknown): Dealer {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  return {
    shopId: read.asSent(from.shopId),
    shopName: text('shopName'),
    logo: text('logo'),
    address: formatPlace([from.province, from.city, from.district, from.addr]),
    distance: text('distance') || '--',
    trialRun: Boolean(from.trialRun),
    brands: read.list(from.brands, brand => read.text(read.record(brand).brandName)),
    specialOffers: text('specialOffers'),
    tel: text('tel'),
  }
}

/** What a shop does, by its code and in the order of the tags. Others (4 sells fuel, 6 has beds) show no tag. */
const shopTypes: [code: string, name: string][] = [
  ['2', '经销商'],
  ['5', '维修'],
  ['3', '俱乐部'],
  ['1', '救援'],
]

/** A promotion of a shop. */
export interface ShopOffer {
  shopName: string
  log: string
  kinds: string[]
  activityContent: string
  beginTime: number
  endTime: number
  images: string[]
}

export function readOffer(raw: unknown): ShopOffer {
  const { shopName, log, types, activityContent, beginTime, endTime, imageList } = read.record(raw)
  const codes = read.list(types, code => read.text(code))
  return {
    shopName: read.text(shopName),
    log: read.text(log),
    kinds: shopTypes.filter(([code]) => codes.includes(code)).map(([, name]) => name),
    activityContent: read.text(activityContent),
    beginTime: read.time(beginTime),
    endTime: read.time(endTime),
    images: read.commaList(imageList),
  }
}
