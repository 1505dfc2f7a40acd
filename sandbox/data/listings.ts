import { shops } from '../areas/vehicles/dealers.ts'
import { remember, type Call } from '../call.ts'
import { Chance } from '../drawings/chance.ts'
import { riderAt, riderOf } from './riders.ts'
import { models, vehiclePicture } from './vehicles.ts'

/**
 * Used vehicles, 5001 to 5260.
 * - 5001: private, with 7 pictures; 5002: a dealer's; 5003: sold; 5004: not plated, without pictures, a library model or figures;
 *   5005: an order vehicle
 * - 5006 to 5011 belong to the rider who can log in (1001): on sale, refreshed, in review, rejected, sold, taken down
 * - from 5020 on every fifth is of shop 8001 (49 in all), and some are of shop 8002
 */
const day = 86_400_000
const startedAt = Date.now()

const selling = [
  '个人一手',
  '车况精品',
  '原版原漆',
  '准新车',
  '全程店内保养',
  '手续齐全可过户',
  '升级排量出',
  '通勤代步',
]
const extras = ['无事故无倒车', '送三箱和护杠', '刚做完大保养', '保险到明年', '支持第三方检测', '诚心要可小刀']
const conditions = [
  '平时只在周末跑山，一直停地库。\n按时保养，记录都在，前后轮胎上个月刚换。\n右侧边盖有一道小划痕，已拍在图里。',
  '上下班代步用车，发动机没拆过，冷车一把着。\n两把钥匙、发票、登记证齐全，随时可以过户。',
  '因为工作调动忍痛出手。\n加装了护杠、手机支架和行车记录仪，原车件都在，一起送。\n欢迎同城看车试骑。',
]

const special: Record<number, object> = {
  5003: { ifSell: 1 },
  5004: {
    placeStatus: 1,
    images: '',
    firstImage: '',
    brandId: '',
    carportName: '',
    carportGoodsName: '',
    mileage: 0,
    transferTimes: null,
    buyPrice: null,
  },
  5005: { placeStatus: 2, transferTimes: 0 },
  5007: { ifRefresh: true },
  5008: { status: 2, auditCountDown: 5400 },
  5009: { status: 3, auditFailReason: '车辆照片不清晰，请重新上传' },
  5010: { ifSell: 1 },
  5011: { status: 0 },
  5006: { topTime: '2024-06-18 14:30:00', topEndTime: '2024-06-18 15:30:00' },
}

const shopOf = (id: number) => {
  if (id >= 5020 && id % 5 === 0) return shops[0]
  return id === 5002 || id % 37 === 0 ? shops[1] : undefined
}

function listing(id: number) {
  const chance = new Chance(`listing ${id}`)
  // Two of three are of the first twelve brands, so that the hot brands have much to show.
  const model = chance.pick(id % 3 ? models.slice(0, 96) : models)
  const { brandId, brandName } = model.brand
  const shop = shopOf(id)
  const seller = id >= 5006 && id <= 5011 ? riderOf(1001) : riderAt(shop?.shopId ?? id)
  const { province, city } = shop ?? seller
  const months = chance.between(3, 60)
  const buyPrice = Math.round((model.price * chance.between(100, 190)) / 10_000) * 100
  const cover = vehiclePicture(model.goodId)
  const pictures = Array.from({ length: id === 5001 ? 7 : chance.between(2, 8) }, (_, index) =>
    index ? cover.replace('.png', `/${id}-${index}.png`) : cover,
  )
  const editTime = startedAt - (id - 5000) * 47 * 60_000
  return {
    id,
    title: `${brandName} ${model.goodName} ${chance.pick(selling)}，${chance.pick(extras)}`,
    firstImage: cover,
    images: pictures.join(','),
    price: Math.round((buyPrice * (95 - months)) / 10_000) * 100,
    buyPrice,
    brandId,
    brandName,
    goodsName: model.goodName,
    carportName: brandName,
    carportGoodsName: model.goodName,
    ownerProvince: province,
    ownerCity: city,
    licensePlateProvince: province,
    licensePlateCity: city,
    placeStatus: 0,
    placeTime: startedAt - months * 30 * day,
    mileage: months * chance.between(10, 70) * 10,
    transferTimes: chance.between(0, 2),
    provideService: shop ? '包过户,可分期,三个月质保,全国托运' : chance.pick(['', '包过户', '包过户,可试骑']),
    vehicleCondition: chance.pick(conditions),
    createTime: editTime,
    editTime,
    status: 1,
    ifSell: 0,
    ifRefresh: false,
    favoriteCnt: chance.between(0, 60),
    viewCnt: chance.between(40, 24_000),
    userId: seller.uid,
    userName: seller.nickname,
    avater: seller.avatar,
    certifyList: seller.certifications,
    shopVo: shop && { shopId: shop.shopId, shopName: shop.shopName, logo: shop.logo },
    ifZorbelIdentfy: shop ? 1 : 0,
    soldNum: shop ? 128 : 0,
    ...special[id],
  }
}

export type Listing = ReturnType<typeof listing>

/** As they are before any visitor has changed them. */
export const listings = Array.from({ length: 260 }, (_, index) => listing(5001 + index))

/** A visitor's own copy: what is sold, refreshed or deleted shows on the next request. */
export const listingsOf = remember(() => listings.map(row => ({ ...row })))

export const listingOf = (call: Call, id: unknown) => listingsOf(call).find(row => row.id === Number(id))
