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
}

const topUp = { goodsType: 2, goodsCategory: 1, limitNum: 1 }

const rows: [goodsId: number, goodsName: string, picture: string, own: Partial<typeof plain>][] = [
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
]

/** The goods of sales and exchanges, all on sale now. Each one's `activityGoodsId` is its id plus 2000. */
export const activityGoods = () =>
  rows.map(([goodsId, goodsName, picture, own]) => {
    const image = `/static/img/goods/${picture}.png`
    return {
      ...plain,
      goodsId,
      activityGoodsId: goodsId + 2000,
      goodsName,
      image,
      thumbs: [{ imgUrl: image }],
      goodsUpTime: Date.now() - 24 * hour,
      goodsDownTime: Date.now() + 48 * hour,
      ...own,
    }
  })

export type ActivityGoods = ReturnType<typeof activityGoods>[number]
