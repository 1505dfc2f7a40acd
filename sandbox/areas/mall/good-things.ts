/*
 * Presents topics of recommended goods and lets a rider mark favourites. The topic names a depot,
 * the goods request filters by a depot, and each goods entry then gets its texts and the rider's
 * favourite flag. The toggle changes the same remembered set that the flag is read from.
 */
import { page, refuse, remember, type Area, type Example } from '../../call.ts'
import { mallGoods } from '../../data/mall-goods.ts'
import { readerOf } from '../frame/accounts.ts'

const favouritesOf = remember(() => new Set([30003]))
/** Can't be made a favourite. */
const withdrawn = 30005

const topics: Record<string, object | undefined> = {
  1: {
    name: '入冬骑行好物',
    cover: '/static/img/banner/入冬骑行好物/老骑士用过都说值.png',
    backgroundColor: '#fdecea',
    jumpUrl: 'https://www.velorn.example/winter',
    chooseProductDepotId: 1,
  },
  2: { name: '自营精选', chooseProductDepotId: 5 },
}

/**
 * Texts rotate by position among the topic's goods, before paging, so an entry keeps its text
 * whatever the page size. Every third has an empty reason and every fourth has no comments, so all
 * combinations recur after twelve goods.
 */
const reasons = [
  '编辑部连续用了一个骑行季，通勤、跑山和一趟川西长途都带着它。做工扎实，细节也照顾得周到，淋过两场大雨之后依然像新的一样。同价位里很难找到更均衡的选择，第一次添置装备的骑士可以放心入手，老骑士拿来备用也很合适。',
  '价格实在，够用也耐用。',
  '',
]
const comments = ['用了三个月，没有任何毛病', '发货很快，和图片一样', '车友推荐的，果然不错']

export const calls: Area = {
  'GET web/fetchGoodThingTopic': ({ query }) => {
    const topic = topics[query.id]
    if (!topic) return refuse(500301, '专题已结束')
    return { ...topic, shareImage: mallGoods[0].firstImg, shareDescribe: '这些装备值得入手' }
  },
  'GET web/fetchGoodThingGoods': call =>
    page(
      mallGoods
        .filter(({ depotIds }) => depotIds.includes(Number(call.query.choopseProductDepotId)))
        .map((goods, index) => ({
          ...goods,
          rotationImg: [{ imgUrl: goods.pictures.join() }],
          favorite: readerOf(call) && favouritesOf(call).has(goods.id) ? 1 : 0,
          introduce: reasons[index % reasons.length],
          commodityEvaluation: index % 4 === 3 ? undefined : comments,
        })),
      call,
    ),
  'POST web/toggleGoodsFavorite': call => {
    const id = Number(call.body.relatedid)
    if (!call.token) return refuse(401, '请先登录')
    if (id === withdrawn) return refuse(500101, '商品已下架')
    // Code '1' adds and any other removes. Repeating a request changes nothing, as a set ignores a
    // second add or delete.
    favouritesOf(call)[call.body.code === '1' ? 'add' : 'delete'](id)
    return null
  },
}

export const examples: Example[] = [
  { address: '/mall/good-thing-recommend?id=1', shows: '好物推荐', as: 'android', loggedIn: true },
  { address: '/mall/good-thing-recommend?id=2', shows: '没有封面的好物推荐' },
  { address: '/mall/good-thing-recommend?id=9', shows: '专题已结束', as: 'ios' },
]
