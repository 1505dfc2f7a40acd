import { mallCategories } from './mall-goods.ts'
import { models } from './vehicles.ts'

const hour = 3_600_000

const plain = {
  coins: 0,
  goodsPrice: 0,
  goodsOldPrice: 0,
  parentPrice: 0,
  expressPrice: 0,
  /** 1 a purchase, 2 energy goods, 4 to 6 a phone, fuel or shopping card; 6 is also a top-up from the wallet */
  orderType: 1,
  /** 2 is not delivered */
  goodsType: 1,
  /** "2" group buy */
  category: '1',
  /** 1 top-up */
  goodsCategory: 0,
  specialGood: false,
  limitNum: 5,
  totalNum: 200,
  remainQuantity: 86,
  /** Hours from now to the start of a sale that lasts three days */
  startsIn: -24,
}

const topUp = { goodsType: 2, goodsCategory: 1, limitNum: 1 }

type Row = [goodsId: number, goodsName: string, picture: string, own: Partial<typeof plain>]

/** Ids from 7101: they fill the energy shop's pages. */
const exchanges = ['山野', '远行']
  .flatMap(brand => mallCategories.flatMap(({ kind, from, names }) => names.map(name => ({ brand, kind, from, name }))))
  .map(({ brand, kind, from, name }, at): Row => [
    7101 + at,
    `${brand} ${name}`,
    `${kind}/${at}`,
    { orderType: 2, coins: from * 10, goodsOldPrice: from, remainQuantity: at % 9 === 0 ? 0 : (at * 37) % 200 },
  ])

/** Ids from 7201: deposits for the vehicles of the vehicle mall. */
const deposits = models
  .slice(0, 6)
  .map(({ goodId, goodName, brand }, at): Row => [
    7201 + at,
    `${brand.brandName} ${goodName} 到店提车`,
    `vehicle/${goodId}`,
    { goodsType: 2, goodsPrice: 500, limitNum: 1, totalNum: 20, remainQuantity: 15 - at * 3 },
  ])

const rows: Row[] = [
  [
    7001,
    '云盔 揭面盔 双镜片 大视野',
    'helmet',
    { goodsPrice: 899, goodsOldPrice: 1099, expressPrice: 12, limitNum: 3 },
  ],
  [
    7002,
    '山野 透气防摔骑行手套 夏季触屏款',
    'glove',
    { goodsPrice: 69.9, goodsOldPrice: 239, coins: 200, expressPrice: 6 },
  ],
  [
    7003,
    '远行 四季骑行服 防水内胆 带护具',
    'jacket',
    { category: '2', goodsPrice: 459, parentPrice: 399, goodsOldPrice: 699 },
  ],
  [7004, '劲驰 全合成机油 10W-40 1L', 'oil', { orderType: 2, coins: 1200, goodsOldPrice: 88 }],
  [
    7005,
    '磐石 碟刹锁 防撬报警款',
    'lock',
    { orderType: 2, coins: 600, specialGood: true, limitNum: 2, remainQuantity: 2 },
  ],
  [7006, '10元话费 能量兑换', 'card/1', { ...topUp, orderType: 2, coins: 1000, goodsOldPrice: 10 }],
  [7007, '50元话费充值', 'card/2', { ...topUp, orderType: 6, goodsPrice: 49.5, goodsOldPrice: 50 }],
  [7008, '100元加油卡', 'card/3', { orderType: 5, coins: 10, goodsOldPrice: 100, limitNum: 1 }],
  [7009, '抓地 半热熔轮胎 120/70-17', 'tyre', { goodsPrice: 520, goodsOldPrice: 680, remainQuantity: 0 }],
  [7010, '云盔 复古半盔 碎片', 'helmet/2', { orderType: 2, goodsType: 2, coins: 20, limitNum: 10 }],
  [7011, '远行 网眼骑行夹克 整点开抢', 'jacket/2', { goodsPrice: 199, goodsOldPrice: 459, startsIn: 0.5 }],
  [7012, '磐石 U型锁 抗液压剪', 'lock/2', { goodsPrice: 19.9, goodsOldPrice: 59, startsIn: -100 }],
  [7013, '50元保养代金券', 'card/4', { orderType: 2, goodsType: 2, coins: 1500, goodsOldPrice: 50 }],
  ...exchanges,
  ...deposits,
]

/** The goods of sales and exchanges, nearly all on sale now. Each one's `activityGoodsId` is its id plus 2000. */
export const activityGoods = () =>
  rows.map(([goodsId, goodsName, picture, own]) => {
    const image = `/static/img/${picture.startsWith('vehicle') ? '' : 'goods/'}${picture}.png`
    const start = Date.now() + (own.startsIn ?? plain.startsIn) * hour
    const views = ['side', 'back'].map(view => image.replace('.png', `/${view}.png`))
    return {
      ...plain,
      goodsId,
      activityGoodsId: goodsId + 2000,
      goodsName,
      image,
      thumbs: [image, ...views].map(imgUrl => ({ imgUrl })),
      goodsContent: `${goodsName}\n官方直采，正品保障。\n[img=750,750]${views[0]}?original[/img]\n数量有限，售完即止。`,
      contentThumbs: [{ imgOrgUrl: `${views[0]}?original`, imgUrl: views[0] }],
      shareSubject: goodsName,
      shippingAddressId: 1,
      goodsUpTime: start,
      goodsDownTime: start + 72 * hour,
      ...own,
    }
  })

export type ActivityGoods = ReturnType<typeof activityGoods>[number]
