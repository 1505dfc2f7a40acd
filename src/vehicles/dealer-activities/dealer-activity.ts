import { readPicture } from '@/content/picture-grid'
import { formatPlace } from '@/frame/format'
import type { DealerRecord } from '@/frame/host'
import { read } from '@/frame/server'

/** A shop that holds an activity. */
export interface Sponsor {
  shopId: read.Id
  shopName: string
  shopLogo: string
  address: string
  trialRunFlag: boolean
  queryPriceFlag: boolean
}

/** Where an activity or its sponsor is. */
const readPlace = ({ provinceName, cityName, districtName, address }: read.Raw) =>
  formatPlace([provinceName, cityName, districtName, address])

/** A sponsor's flags count with any number but 0. */
const isSet = (flag: unknown) => read.flag(flag) || read.number(flag) !== 0

function readSponsor(raw: unknown): Sponsor {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  return {
    shopId: read.asSent(from.shopId),
    shopName: text('shopName'),
    shopLogo: text('shopLogo'),
    address: readPlace(from),
    trialRunFlag: isSet(from.trialRunFlag),
    queryPriceFlag: isSet(from.queryPriceFlag),
  }
}

/** What a merchant has bought to have an activity seen. */
export interface Promotion {
  displayArea: string
  /** Days on which the activity stands first */
  topTimeList: string[]
  goldNumber: number
  orderNum: string
  payMethod: string
  createTime: number
  payTime: number
}

const payMethods: Record<string, string | undefined> = {
  1: '微信',
  2: '支付宝',
  3: '转账',
  5: 'ApplePay',
  6: '金币',
  7: '账户余额',
}
const municipalities = ['北京市', '上海市', '天津市', '重庆市']
const wholeProvince = 2

function readPromotion(from: read.Raw): Promotion {
  const area = read.text(from.displayArea)
  const isMunicipality = read.number(from.displayLevel) === wholeProvince && municipalities.includes(area)
  return {
    displayArea: isMunicipality ? `${area}（直辖市）` : area,
    topTimeList: read.list(from.topTimeList, date => read.text(date)),
    goldNumber: read.number(from.goldNumber),
    orderNum: read.text(from.orderNum),
    payMethod: payMethods[read.text(from.payMethod)] ?? '',
    createTime: read.time(from.createTime),
    payTime: read.time(from.payTime),
  }
}

/** Something that dealers or other shops do on some days: a ride, a sale, an opening. */
export interface DealerActivity {
  id: read.Id
  name: string
  cover: string
  kind: string
  /** See `businessLines` */
  activeBusinessType: number
  viewCnt: number
  beginTime: number
  endTime: number
  content: string
  pictures: string[]
  sponsors: Sponsor[]
  /** The first sponsor as the app's own screens want it; none without sponsors */
  dealer: DealerRecord | undefined
  /** The driving school's: the activity's own, else the first sponsor's; empty without both */
  schoolId: read.Id
  /** The street alone */
  address: string
  /** With province, city and district */
  place: string
  /** In kilometres; empty when nobody knows */
  distance: string
  /** Handed to the host as it came */
  fav: read.Id | boolean
  authorId: read.Id
  promotion: Promotion
}

const kinds: Record<string, string | undefined> = { 1: '骑行', 4: '展会', 5: '试驾', 6: '其他', 7: '优惠', 8: '开业' }
export const businessLines: Record<number, string | undefined> = { 1: '新车', 2: '二手车', 3: '驾校' }

function readDealerRecord(activity: read.Raw): DealerRecord | undefined {
  const [shop] = read.list(activity.shopInfoList, read.record)
  return (
    shop && {
      shopId: read.asSent(shop.shopId),
      shopName: read.text(shop.shopName),
      address: read.text(shop.address),
      latitude: read.asSent(activity.latitude),
      longitude: read.asSent(activity.longitude),
      province: read.text(activity.provinceName),
      city: read.text(activity.cityName),
      typeId: read.asSent(shop.typeId),
      shopLevel: read.asSent(shop.shopLevel),
      mobile: read.text(shop.mobile),
      trialRunFlag: read.flagAsSent(shop.trialRunFlag),
      provinceName: read.text(shop.provinceName),
      cityName: read.text(shop.cityName),
      districtName: read.text(shop.districtName),
      brandDTOS: shop.brandDTOS,
      lon: read.asSent(shop.lon),
      lat: read.asSent(shop.lat),
    }
  )
}

/** Nothing without a name: then there is no such activity. */
export function readActivity(raw: unknown, isPromotion: boolean): DealerActivity | undefined {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  const name = text('name') || text('activityName')
  if (!name) return undefined
  const dealer = readDealerRecord(from)
  return {
    id: read.asSent(from.id),
    name,
    cover: readPicture(from.cover).imgOrgUrl,
    kind: text('activityClassName') || (kinds[text('activityType')] ?? ''),
    activeBusinessType: read.number(from.activeBusinessType),
    viewCnt: read.number(from.viewCnt),
    beginTime: read.time(from.beginTime),
    endTime: read.time(from.endTime),
    content: text('content') || text('activityContent'),
    pictures: read.list(isPromotion ? from.spicList : from.imageList, picture =>
      read.text(read.record(picture).imgUrl600),
    ),
    sponsors: read.list(from.shopInfoList, readSponsor),
    dealer,
    schoolId: read.id(from.shopId) || read.id(dealer?.shopId),
    address: text('address'),
    place: readPlace(from),
    distance: text('distance'),
    fav: read.flagAsSent(from.fav ?? false),
    authorId: read.asSent(from.authorId),
    promotion: readPromotion(from),
  }
}
