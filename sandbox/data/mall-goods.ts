/** The mall's catalogue: goods of every platform, with their brands, stores and categories. */
import { Chance } from '../drawings/chance.ts'
import { paints } from '../drawings/goods.ts'

/**
 * Ids run from 71 to 75 by position, so a brand inserted in the middle renumbers those after it.
 * The second brand gets a one-line introduction and the others a long one, whose founding year
 * also follows the position: 2008 for the first, 2010 for the third.
 */
export const mallBrands = ['山野', '云盔', '远行', '劲驰', '磐石'].map((brandName, index) => ({
  brandId: 71 + index,
  brandName,
  icon: `/static/img/brand/mall-${index}.png`,
  introduce:
    index === 1
      ? '骑得安心，走得更远。'
      : `${brandName}创立于${2008 + index}年，从一间修车铺起步，为长途骑士设计耐用的装备。每一件产品都经过三万公里的实路测试，走过高原、沙漠和雨林，再交到你的手上。`,
}))

/** `kind` names the drawing. */
export const mallCategories = [
  { kind: 'helmet', categoryName: '头盔', from: 399, names: ['揭面盔 双镜片 大视野', '碳纤维全盔 赛道级', '复古半盔'] },
  { kind: 'glove', categoryName: '手套', from: 89, names: ['透气防摔骑行手套 夏季触屏款', '羊皮长款手套 防水保暖'] },
  { kind: 'jacket', categoryName: '骑行服', from: 459, names: ['四季拉力服 可拆内胆 带护具', '网眼骑行夹克'] },
  { kind: 'tyre', categoryName: '轮胎', from: 269, names: ['半热熔真空胎 湿地防滑', '全地形轮胎 耐磨长里程'] },
  { kind: 'oil', categoryName: '机油', from: 59, names: ['全合成机油 10W-40 1L', '四冲程半合成机油 2L'] },
  { kind: 'lock', categoryName: '车锁', from: 39, names: ['报警碟刹锁 防撬', 'U型锁 抗液压剪 附锁架'] },
].map((category, index) => ({ ...category, categoryId: 11 + index }))

/** `goodsType` 1 is a Taobao store, 2 a JD store. */
export const mallStores = [
  { shopId: 801, goodsType: 1, shopName: '山野骑行装备旗舰店' },
  { shopId: 802, goodsType: 2, shopName: '远行机车用品专营店' },
]

/**
 * The order of these names counts: a picture's address carries a position in this list, not the
 * name.
 */
const paintNames = Object.keys(paints)
/** The colour that a picture of the catalogue shows. */
export const paintNameOf = (picture: string) => paintNames[Number(picture.split('/').at(-2))]
/**
 * The last two editions are not colours. They borrow the paints at positions 4 and 5, wrapped
 * round to the number of paints.
 */
const editions = [...paintNames.slice(0, 4), '周年纪念款', '新款']
const yuan = (amount: number) => Number(amount.toFixed(2))

/**
 * Category, brand and source cycle in steps of 6, 5 and 7, so one combination of the three comes
 * back only after 210 goods.
 */
function goodsAt(index: number) {
  const id = 30001 + index
  const chance = new Chance(`goods ${id}`)
  const sourceType = [4, 0, 2, 4, 1, 3, 4][index % 7]
  const category = mallCategories[index % mallCategories.length]
  const brand = mallBrands[index % mallBrands.length]
  // Sources 0 and 1 go to the first store, 2 and 3 to the second. An undefined store marks the
  // mall's own goods, and the prices, depots and extra fields below all depend on that.
  const store = sourceType === 4 ? undefined : mallStores[sourceType < 2 ? 0 : 1]
  const sellPrice = yuan(category.from + chance.between(0, 12) * 10 + chance.pick([0, 0, 0.9]))
  const couponAmount = store ? chance.pick([0, 10, 20]) : 0
  // Store goods get five percent off in whole yuan, except at every fourth index: 469 gives 23.45,
  // so 23.
  const remitAmount = store && index % 4 ? Math.round(sellPrice * 0.05) : 0
  const selfFullPrice = store ? 0 : chance.pick([0, 99, 199])
  // A tenth of the threshold, rounded: 99 gives 10 and 199 gives 20. A threshold of 0 means no
  // such coupon.
  const selfCouponPrice = Math.round(selfFullPrice / 10)
  const name = chance.pick(category.names)
  const edition = chance.pick(editions)
  // View 1 shows the edition's own paint, and later views step on through the list, wrapping at
  // its end.
  const paintOf = (view: number) => (editions.indexOf(edition) + view - 1) % paintNames.length
  // The paint must stay the last folder before the file name, since `paintNameOf` reads it from
  // there.
  const picture = (view: number) => `/static/img/goods/${category.kind}/${paintOf(view)}/${id}-${view}.png`
  return {
    id,
    sourceType,
    goodsName: `${brand.brandName} ${name} ${edition}`,
    firstImg: picture(1),
    pictures: [1, 2, 3, 4].map(picture),
    brandId: brand.brandId,
    categoryId: category.categoryId,
    /** Product depots 1 to 4 hold the goods of all platforms in turn; 5 only those of the own mall. */
    depotIds: [1 + (Math.floor(index / 7) % 4), ...(store ? [] : [5])],
    shopId: store?.shopId,
    shopName: store?.shopName,
    sellPrice,
    goodsPrice: store ? sellPrice : Math.round(sellPrice * 1.25),
    couponAmount,
    remitAmount,
    otherTagImg: index % 9 === 2 ? '/static/img/mall/subsidy-tag.png' : '',
    discountsPrice: yuan(sellPrice - couponAmount - remitAmount),
    sellCount: index % 11 === 10 ? 0 : chance.between(3, index % 5 ? 900 : 26000),
    linkUrl: sourceType < 2 ? `https://item.market.example/${id}` : '',
    jdSpuid: store?.goodsType === 2 ? `spu-${id}` : '',
    ...(!store && {
      goodsDescription: '官方直采，正品保障。通勤和长途都合适，收到不合适七天内可以退换。',
      selfFullPrice,
      selfCouponPrice,
      couponUseType: 1 + (index % 2),
      energyDiscountPrice: chance.pick(['0.00', '5', '8']),
      afterCouponPrice: selfFullPrice && sellPrice >= selfFullPrice ? yuan(sellPrice - selfCouponPrice) : 0,
    }),
  }
}

/**
 * The fields spread in just for the mall's own goods are optional in this type.
 */
export type CatalogueGoods = ReturnType<typeof goodsAt>

/** Ids from 30001. The sources repeat every seven: own, Taobao, JD, own, Tmall, JD self-run, own. */
export const mallGoods = Array.from({ length: 280 }, (_, index) => goodsAt(index))

/**
 * Takes an id as text or number; one that is not a number matches nothing and gives undefined.
 */
export const mallGoodsOf = (id: unknown) => mallGoods.find(goods => goods.id === Number(id))
