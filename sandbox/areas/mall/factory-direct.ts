/*
 * Lists eight vehicles at most for direct sale and answers for their details and variants. The
 * entries are built once from the shared models, so list, detail and variants agree.
 */
import { refuse, type Area, type Example } from '../../call.ts'
import { models, vehiclePicture } from '../../data/vehicles.ts'

/** Ids from 31001. Every second one is a pre-sale, the third is sold out and has one variant. */
const cars = models
  .filter((_, index) => index % 7 === 2)
  .slice(0, 8)
  .map(({ goodId, goodName, brand, price }, index) => {
    const firstImg = vehiclePicture(goodId)
    // The further views sit in a folder named after the picture: x.png leads to x/2.png and
    // x/3.png.
    const pictures = [firstImg, ...[2, 3].map(view => firstImg.replace('.png', `/${view}.png`))]
    // The deposit and the last payment must add up to the selling price: at 20000 that is 500 +
    // 18700 = 19200. Entries at odd positions spread false, which adds no fields.
    return {
      id: 31001 + index,
      sourceType: 4,
      carportId: goodId,
      goodsName: `${brand.brandName} ${goodName} 厂家直售 门店提车`,
      goodsDescription: '全国联保，提车时赠送首次保养。',
      firstImg,
      rotationImg: pictures.map(imgUrl => ({ imgUrl })),
      goodsDesc: pictures.join(),
      goodsPrice: price,
      sellPrice: price - 800,
      sellCount: 36 + index * 17,
      ...(index % 2 === 0 && {
        saleMode: 2,
        preSalePrice: 500,
        lastPayPrice: price - 1300,
        lastPayInternal: '到店后7天内',
      }),
    }
  })

const carOf = (id: string) => cars.find(car => car.id === Number(id))
const soldOut = '31003'

/**
 * An unknown id is refused by the detail, while the variants request still answers, with soldOut 0
 * and no list.
 */
export const calls: Area = {
  'GET web/fetchMallCarList': () => cars,
  'GET web/fetchCarGoodsDetail': ({ query }) => carOf(query.id) ?? refuse(500101, '商品已下架'),
  'GET web/fetchCarGoodsSkus': ({ query: { id } }) => ({
    soldOut: Number(id === soldOut),
    skuDataList: carOf(id)
      ?.rotationImg.slice(0, id === soldOut ? 1 : 3)
      .map(({ imgUrl }, index) => ({ skuName: ['曜石黑', '珍珠白', '赛道红'][index], firstImg: imgUrl, skuSize: '' })),
  }),
}

export const examples: Example[] = [
  { address: '/mall/car-list', shows: '厂家直售' },
  { address: '/mall/car-detail?id=31001', shows: '预售车辆' },
  { address: '/mall/car-detail?id=31002', shows: '现货车辆', as: 'android' },
  { address: `/mall/car-detail?id=${soldOut}`, shows: '已售罄', as: 'ios' },
]
