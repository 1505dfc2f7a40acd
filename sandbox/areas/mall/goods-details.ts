/*
 * Answers the detail pages for goods from three kinds of shop, each of which expects its own
 * format. Two builders hold what the shops share: one looks up the goods and adds the common
 * fields, the other turns a goods id into pictures for the variants. Each route passes in a
 * function for the part that differs.
 */
import { refuse, send, type Area, type Call, type Example } from '../../call.ts'
import { mallGoodsOf, paintNameOf, type CatalogueGoods } from '../../data/mall-goods.ts'

const sizes = ['S', 'M', 'L', 'XL']
/** The request for its variants fails. */
const brokenVariants = '30009'

/**
 * The slash in the words becomes part of the address, so each poster has a folder and a file name.
 */
const posters = ['三万公里实测/高原、沙漠和雨林都走过', '细节看得见/每一道工序都有人把关'].map(
  words => `/static/img/banner/${words}.png`,
)

const detail = (own: (goods: CatalogueGoods) => object) => (call: Call) => {
  const goods = mallGoodsOf(call.query.id)
  if (!goods) return refuse(500101, '商品已下架')
  // The route's own fields are spread last and win over the catalogue's and the common ones.
  return {
    ...goods,
    spuid: `spu-${goods.id}`,
    rotationImg: goods.pictures.map(imgUrl => ({ imgUrl, imgUrl600: `${imgUrl}_600` })),
    serviceInfo: [{ title: '正品保证' }, { title: '极速退款' }, { title: '七天无理由退换' }],
    ruleDescription:
      '1. 从本页面跳转下单，中途不要切换到其他页面\n2. 确认收货后，补贴记入你的钱包\n3. 次月23日起可以提现',
    ...own(goods),
  }
}

/**
 * Unknown goods give an empty list of pictures, so the answer keeps its form but offers no
 * colours.
 */
const variants =
  (answer: (pictures: string[]) => object) =>
  ({ query: { goodsId } }: Call) =>
    goodsId === brokenVariants ? send('', { status: 502 }) : answer(mallGoodsOf(goodsId)?.pictures ?? [])

/**
 * The description is a JSON string for Taobao, a comma-separated list for JD and a single address
 * for own goods. JD's variants drop a size with each colour: the first has S to XL, the second
 * starts at M, so three pictures make 4 + 3 + 2 = 9 variants.
 */
export const calls: Area = {
  'GET web/fetchTaobaoGoodsDetail': detail(({ pictures, couponAmount }) => ({
    extendInfo: { couponAmount },
    goodsDesc: JSON.stringify([{ text: '品牌故事' }, ...[...posters, ...pictures].map(img => ({ img }))]),
  })),
  'GET web/fetchJdGoodsDetail': detail(({ pictures }) => ({
    baseServiceInfo: '店铺发货 · 售后无忧',
    goodsDescImgs: [...posters, ...pictures].join(),
  })),
  'GET web/fetchSelfGoodsDetail': detail(() => ({ goodsDesc: posters[0] })),
  'GET web/fetchTaobaoGoodsSkus': variants(pictures => ({
    propInfo: JSON.stringify([
      { pid: 1, name: '颜色', values: pictures.map(image => ({ name: paintNameOf(image), image })) },
      { pid: 2, name: '尺码', values: sizes.map(skuGoodsName => ({ skuGoodsName })) },
    ]),
  })),
  'GET web/fetchJdGoodsSkus': variants(pictures => ({
    skuDataList: pictures.flatMap((firstImg, index) =>
      sizes.slice(index).map(skuSize => ({ skuName: paintNameOf(firstImg), firstImg, skuSize })),
    ),
  })),
}

export const examples: Example[] = [
  { address: '/mall/detail?id=30002', shows: '淘宝商品详情' },
  { address: '/mall/detail?id=30005', shows: '天猫商品，没有补贴', as: 'android' },
  { address: '/mall/jdDetail?id=30006', shows: '京东自营商品详情', as: 'ios' },
  { address: '/mall/zyDetail?id=30001', shows: '自营商品详情', as: 'android' },
  { address: '/mall/zyDetail?id=1', shows: '商品已下架' },
  { address: '/mall/zyDetail', shows: '暂无商品' },
  { address: `/mall/detail?id=${brokenVariants}`, shows: '规格加载失败' },
]
