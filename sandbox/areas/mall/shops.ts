/*
 * Answers the mall's brand, store and self-operated pages from the fixed mall data, and lists the
 * addresses that show them. Ids arrive as text and are turned into numbers for lookups, while the
 * brand without extras is recognised by its text. Nothing is stored between calls.
 */
import { page, refuse, type Area, type Example } from '../../call.ts'
import { mallBrands, mallCategories, mallGoods, mallStores } from '../../data/mall-goods.ts'

/** Has neither a picture nor categories nor new goods. */
const plainBrand = '72'
/**
 * Reduced to the two fields the pages are given; the brand call renames categoryId to id as well.
 */
const categories = mallCategories.map(({ categoryId, categoryName }) => ({ categoryId, categoryName }))

export const calls: Area = {
  'GET web/fetchMallBrand': ({ query: { brandId } }) => {
    // A missing or non-numeric id becomes NaN, which equals nothing, so it ends in the refusal
    // below.
    const brand = mallBrands.find(known => known.brandId === Number(brandId))
    if (!brand) return refuse(500201, '品牌不存在')
    const recommendPicture = `/static/img/banner/${brand.brandName}新品季/全场装备低至七折.png`
    // Brand 72 goes out as it stands in the data, without the recommendPicture key; brand 71 gets
    // a copy with the key added, which leaves the shared data untouched.
    return brandId === plainBrand ? brand : { ...brand, recommendPicture }
  },
  'GET web/fetchBrandCategories': ({ query }) =>
    query.brandId === plainBrand
      ? []
      : categories.map(({ categoryId, categoryName }) => ({ id: categoryId, categoryName })),
  'GET web/fetchBrandNewGoods': ({ query }) =>
    mallGoods
      .filter(({ brandId }) => brandId === Number(query.brandId) && query.brandId !== plainBrand)
      .slice(-8)
      .map(({ firstImg, sellPrice }) => ({ first_img: firstImg, salePrice: sellPrice })),
  'GET web/fetchStoreInfo': ({ query }) => {
    const store = mallStores.find(({ shopId }) => shopId === Number(query.shopId))
    if (!store) return refuse(500202, '店铺不存在')
    // Counted from the goods themselves, so shopGoodsCnt follows the data when goods are added.
    const goods = mallGoods.filter(({ shopId }) => shopId === store.shopId)
    return { ...store, shopGoodsCnt: goods.length, firstImg: goods[0].firstImg, goodsName: goods[0].goodsName }
  },
  'GET web/fetchStoreCategories': () => categories,
  'GET web/fetchSelfOperatedCategories': () => categories,
  'GET web/fetchSelfOperatedGoods': call => {
    const own = mallGoods.filter(({ sourceType }) => sourceType === 4)
    // A missing category gives NaN and an empty one gives 0; both are falsy, and the next line
    // then lists all self-operated goods.
    const category = Number(call.query.firstCategory)
    return page(category ? own.filter(({ categoryId }) => categoryId === category) : own, call)
  },
}

export const examples: Example[] = [
  { address: '/mall/shop-brand?brandId=71', shows: '品牌专题' },
  { address: `/mall/shop-brand?brandId=${plainBrand}`, shows: '没有新品和分类的品牌', as: 'android' },
  { address: '/mall/shop-information?shopId=801&goodsType=1', shows: '淘宝店铺' },
  { address: '/mall/shop-information?shopId=802&goodsType=2', shows: '京东店铺', as: 'wechat' },
  { address: '/mall/zorbel-proprietary', shows: '官方自营', as: 'android' },
]
