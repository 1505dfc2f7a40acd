/*
 * Serves supply topics and the goods on their floors. A floor is a mall category under another
 * name, its id being the category's, and that is how a floor id sent back by the page finds its
 * goods.
 */
import { page, refuse, type Area, type Example } from '../../call.ts'
import { mallCategories, mallGoods } from '../../data/mall-goods.ts'

const floors = mallCategories.map(({ categoryId, categoryName }) => ({
  id: categoryId,
  floorNavigationName: `${categoryName}专区`,
  floorImg: `/static/img/banner/${categoryName}专区/整箱进货更划算.png`,
}))

const topic = {
  topicName: '门店进货节',
  topicImg: '/static/img/banner/门店进货节/下单返金币.png',
  backgroundColor: '#fff3e0',
}

/**
 * Topic 2 keeps just the fifth category, to show the page with a single floor. Other ids find
 * nothing and are refused as ended.
 */
const topics: Record<string, object | undefined> = {
  1: { ...topic, floorList: floors },
  2: { ...topic, floorList: floors.slice(4, 5) },
}

/**
 * Goods are priced before paging, so the index counts within the floor and not the page: the
 * third, sixth and so on refund nothing. A price of 100 refunds 10 and sells at "70.00".
 */
export const calls: Area = {
  'GET web/fetchSupplyTopic': ({ query }) => topics[query.topicId] ?? refuse(500301, '专题已结束'),
  'GET web/fetchFloorGoods': call =>
    page(
      mallGoods
        .filter(({ categoryId }) => categoryId === Number(call.query.floorId))
        .slice(0, 14)
        .map(({ id, sourceType, firstImg, goodsName, sellPrice }, index) => ({
          goodsId: id,
          goodsSource: sourceType === 4 ? 1 : undefined,
          firstImg,
          goodsName,
          canRefundGold: index % 3 === 2 ? 0 : Math.round(sellPrice / 10),
          zorbelSalePrice: Math.round(sellPrice * 0.7).toFixed(2),
          marketPrice: sellPrice.toFixed(2),
        })),
      call,
    ),
}

export const examples: Example[] = [
  { address: '/mall/supply-shop-active?id=1', shows: '多个楼层的供货专题' },
  { address: '/mall/supply-shop-active?id=2', shows: '只有一个楼层的供货专题' },
]
