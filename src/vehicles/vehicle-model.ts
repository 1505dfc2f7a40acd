import { read } from '@/frame/server'

/** What both a model and each of its versions say of the vehicle. Display texts, shown as they come. */
interface Attributes {
  goodVolume: string
  goodCylinder: string
  goodCoolDown: string
  goodVoltage: string
  goodBatteryType: string
  goodEndurance: string
}

/** A version (trim) of a model. */
export interface ModelVersion extends Attributes {
  carId: string
  goodsCarName: string
  /** In yuan, as text; `versionPrice` puts it into words */
  goodPrice: string
  saleStatus: number
  brandId: string
}

/** The versions of one model year. */
export interface VersionGroup {
  name: string
  carInfoList: ModelVersion[]
}

export interface VehicleModel extends Attributes {
  goodId: read.Id
  goodName: string
  goodPic: string
  /** Handed to the host as it came, like `isOnSale` */
  goodPrice: read.Id
  /** Ends of the guide-price range; `formatPriceRange` puts them together */
  minPrice: string
  maxPrice: string
  saleStatus: number
  isOnSale: read.Id | boolean
  /** "2" is electric, everything else runs on fuel */
  energyType: string
  brandId: read.Id
  brandName: string
  carList: VersionGroup[]
  /** Real photos */
  totalImgs: number
  /** The city whose dealers were counted */
  cityName: string
  cityShopsNum: number
  shopsNum: number
  secondHandCarMinPrice: string
  /** 0 when unranked, like the next */
  goodHotRank: number
  goodGradeRank: number
  essayNum: number
  videoNum: number
  newsNum: number
}

const readAttributes = (from: read.Raw): Attributes => ({
  goodVolume: read.text(from.goodVolume),
  goodCylinder: read.text(from.goodCylinder),
  goodCoolDown: read.text(from.goodCoolDown),
  goodVoltage: read.text(from.goodVoltage),
  goodBatteryType: read.text(from.goodBatteryType),
  goodEndurance: read.text(from.goodEndurance),
})

/** No sale status means that the vehicle is on sale. */
const readSaleStatus = (value: unknown) => read.number(value, 1)

export function readVersion(raw: unknown): ModelVersion {
  const from = read.record(raw)
  return {
    ...readAttributes(from),
    carId: read.text(from.carId),
    goodsCarName: read.text(from.goodsCarName),
    goodPrice: read.text(from.goodPrice),
    saleStatus: readSaleStatus(from.saleStatus),
    brandId: read.text(from.brandId),
  }
}

/** A version on a page of its own. */
export interface VersionDetail extends ModelVersion {
  goodId: string
  goodPic: string
  /** Real photos */
  imgCount: number
  /** Stands before the version's own name */
  carName: string
  /** Shown beside the struck price */
  discount: string
}

export function readVersionDetail(raw: unknown): VersionDetail {
  const { goodId, goodPic, imgCount, carName, discount } = read.record(raw)
  return {
    ...readVersion(raw),
    goodId: read.text(goodId),
    goodPic: read.text(goodPic),
    imgCount: read.number(imgCount),
    carName: read.text(carName),
    discount: read.text(discount),
  }
}

function readVersionGroup(raw: unknown): VersionGroup {
  const from = read.record(raw)
  return { name: read.text(from.name), carInfoList: read.list(from.carInfoList, readVersion) }
}

/** A model of the detail answer or of any list; lists name some fields otherwise. */
export function readModel(raw: unknown): VehicleModel {
  const from = read.record(raw)
  const brand = read.record(from.brandInfo)
  const text = (...names: string[]) => names.map(name => read.text(from[name])).find(Boolean) ?? ''
  const number = (name: string) => read.number(from[name])
  return {
    ...readAttributes(from),
    goodId: read.id(from.goodId) || read.id(from.goodsId),
    goodName: text('goodName', 'name'),
    goodPic: text('goodPic', 'image'),
    goodPrice: read.asSent(from.goodPrice),
    minPrice: text('minPrice'),
    maxPrice: text('maxPrice'),
    saleStatus: readSaleStatus(from.saleStatus),
    isOnSale: read.flagAsSent(from.isOnSale),
    energyType: text('energyType'),
    brandId: read.id(brand.brandId) || read.id(from.brandId),
    brandName: read.text(brand.brandName) || text('brandName'),
    carList: read.list(from.carList, readVersionGroup),
    totalImgs: number('totalImgs'),
    cityName: text('cityName'),
    cityShopsNum: number('cityShopsNum'),
    shopsNum: number('shopsNum'),
    secondHandCarMinPrice: text('secondHandCarMinPrice'),
    goodHotRank: number('goodHotRank'),
    goodGradeRank: number('goodGradeRank'),
    essayNum: number('essayNum'),
    videoNum: number('videoNum'),
    newsNum: number('newsNum'),
  }
}

export const isElectric = ({ energyType }: { energyType: string }) => energyType === '2'
