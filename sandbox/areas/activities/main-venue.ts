/*
 * Builds the configurations of the two riding-festival venues and answers the price lookup for
 * vehicles and goods. Small helpers turn slices of the vehicle and goods data into blocks,
 * `configData` puts them in one flat list, and `venue` wraps the list in a function that is asked
 * on every request, so its times follow the clock. The cards carry ids but no prices;
 * `getInfoForList` takes such ids and returns names, pictures and prices. `vehicleCards` also
 * feeds the ugc activities, so a change to its fields reaches those pages too.
 */
import type { Area, Example } from '../../call.ts'
import { mallBrands, mallGoods, mallGoodsOf } from '../../data/mall-goods.ts'
import { models, vehiclePicture, versionOf } from '../../data/vehicles.ts'
import { palettes } from '../../drawings/campaign.ts'
import { artwork, daysFromNow, publish } from './publish.ts'

const { ground, card, accent } = palettes.night

/** Cards of vehicle versions, as both kinds of venue configure them. */
export const vehicleCards = (from: number, count: number) =>
  models.slice(from, from + count).map(({ goodId, goodName, brand, versions }) => ({
    carId: String(versions[0].carId),
    name: goodName,
    carName: goodName,
    brandName: brand.brandName,
    imgUrl: vehiclePicture(goodId),
    showButton: '1',
    buttonName: '查看底价',
    linkUrl: `norvala://garage/${goodId}`,
  }))

/**
 * `brandName` stays undefined when no mall brand has the id, and the card is still made. As with
 * the vehicle cards, a slice past the end of the data quietly comes out shorter.
 */
const goodsCards = (from: number, count: number) =>
  mallGoods.slice(from, from + count).map(({ id, goodsName, brandId }) => ({
    goodsId: String(id),
    name: goodsName,
    brandName: mallBrands.find(brand => brand.brandId === brandId)?.brandName,
    buttonName: '立即抢购',
    linkUrl: `/mall/zyDetail?id=${id}`,
  }))

const picture = (kind: string, ...words: string[]) => ({
  type: 'img',
  name: words[0],
  imgUrl: artwork(kind, 'night', ...words),
})

const cards = (name: string, rowNum: string, carTypeList: object[]) => ({
  type: 'carnew',
  name,
  rowNum,
  carTypeList,
  bgColor: '#ffffff',
})

/**
 * Cover n links to model n, so there must be at least as many models as names. The palette starts
 * at the second key and wraps at five: five names take keys 1, 2, 3, 4 and 0.
 */
const covers = (names: string[]) =>
  names.map((name, index) => ({
    name,
    imgUrl: artwork('cover', Object.keys(palettes)[(index + 1) % 5], name, '骑行节限定'),
    linkUrl: `/vehicle-details/${models[index].goodId}`,
  }))

const tiles = (from: number, count: number) =>
  vehicleCards(from, count).map(({ name, imgUrl, linkUrl }) => ({ name, imgUrl, linkUrl }))

/**
 * Returns a pair, heading first, that `configData` spreads; without the spread the block list
 * would hold nested arrays.
 */
const section = (title: string, block: object) => [picture('heading', title), block]
const onCard = { bgColor: card, lineColor: '#3d3673' }

/** 30 blocks with 200 pictures are due; two more are out of their time. */
const configData = () => [
  { ...picture('poster', '超级骑行节', '百款新车 一站逛遍', '下订最高立省三千元'), linkUrl: '/home' },
  { ...picture('cover', '预热专场'), beginTime: daysFromNow(-9), endTime: daysFromNow(-2) },
  { ...picture('cover', '返场加映'), beginTime: daysFromNow(5), endTime: daysFromNow(7) },
  {
    type: 'banner',
    displayMode: '2',
    displayContent: covers(['新车首发', '以旧换新', '分期免息', '装备满减']),
    beginTime: daysFromNow(-2),
    endTime: daysFromNow(5),
  },
  ...section(
    '今日主推',
    cards('今日主推', '1', [
      ...vehicleCards(0, 2),
      { ...vehicleCards(2, 1)[0], carId: '1', carName: '神秘新车', buttonName: '预约提醒' },
    ]),
  ),
  ...section('热销榜单', cards('热销榜单', '2', vehicleCards(3, 20))),
  ...section('现场直击', {
    type: 'banner',
    displayMode: '1',
    displayContent: covers(['开幕之夜', '赛道试驾', '改装展区', '车友巡游', '颁奖现场']),
  }),
  ...section('装备特卖', cards('装备特卖', '3', goodsCards(0, 24))),
  ...section('骑行节大片', {
    type: 'video',
    name: '骑行节大片',
    videoUrl: '/static/video/ride.mp4',
    imgUrl: artwork('cover', 'desert', '向山而行', '骑行节主题片'),
  }),
  ...section('车友说', {
    type: 'content',
    specialId: '2961',
    listNum: '4',
    ...onCard,
    buttonBgColor: accent,
    buttonTextColor: ground,
  }),
  ...section('人气圈子', {
    type: 'circle',
    ...onCard,
    circleList: ['成都骑士圈', '新手上路', '周末跑山', '踏板通勤', '复古慢骑'].map((circleName, index) => ({
      circleId: 81 + index,
      circleName,
    })),
  }),
  ...section('新车图鉴', { type: 'cartype', rowNum: '3', sortord: '2', carTypeList: tiles(24, 30) }),
  ...section('通勤之选', cards('通勤之选', '3', vehicleCards(54, 24))),
  ...section('远行之选', cards('远行之选', '2', vehicleCards(78, 20))),
  ...section('养车好物', cards('养车好物', '3', goodsCards(24, 21))),
  ...section('展车实拍', { type: 'cartype', rowNum: '2', carTypeList: tiles(98, 14) }),
  ...section('返场好价', cards('返场好价', '2', vehicleCards(112, 14))),
  picture('sheet', '活动须知', '优惠以门店实际为准', '每人限享一次下订补贴', '装备七天无理由退换'),
  { ...picture('button', '逛逛全部车型'), linkUrl: '/home' },
]

const venue = (shareData: object) => ({
  // `configData()` runs inside `config`, not once at load; otherwise the begin and end times would
  // age with the running process.
  config: () => ({ activeInfo: { pageName: '超级骑行节', bgCorlor: ground }, configData: configData(), shareData }),
})

export const sharedCalls = publish({
  3201: venue({
    shareTitle: '超级骑行节',
    shareDesc: '百款新车，一站逛遍',
    shareButtonText: '打开App逛会场',
    shareButtonBg: accent,
    shareButtonColor: ground,
  }),
  3202: venue({ isOpen: false }),
})

/**
 * Written for `flatMap`: an offer is added to the list, an empty array adds nothing, so unknown
 * ids drop out without an error.
 */
function vehicleOffer(carId: string) {
  const { model, version } = versionOf(carId) ?? {}
  if (!model || !version) return []
  // The range covers all versions of the model, not just the one asked for: versions at 19800 and
  // 21500 give '19800.0' and '21500.0' for either carId.
  const prices = model.versions.map(({ goodPrice }) => Number(goodPrice))
  return {
    carId: version.carId,
    name: model.goodName,
    image: vehiclePicture(model.goodId),
    minPrice: Math.min(...prices).toFixed(1),
    maxPrice: Math.max(...prices).toFixed(1),
  }
}

function goodsOffer(goodsId: string) {
  const goods = mallGoodsOf(goodsId)
  // The name is the second word of `goodsName`: 'A B C' gives 'B', and a name without a space
  // gives undefined. Unlike a vehicle, goods get no `maxPrice`.
  return goods
    ? { goodsId, name: goods.goodsName.split(' ')[1], image: goods.firstImg, minPrice: String(goods.sellPrice) }
    : []
}

export const calls: Area = {
  'GET carport/goods/car/getInfoForList': ({ query: { carIds = '', goodsIds = '' } }) => ({
    list: [...carIds.split(',').flatMap(vehicleOffer), ...goodsIds.split(',').flatMap(goodsOffer)],
    now: Math.floor(Date.now() / 1000),
  }),
}

const address = '/zt/2022/4/27/main-venue-template?activityId='
/**
 * `artwork` has percent-encoded these addresses already, and the example encodes them again inside
 * the JSON: '%E5' becomes '%25E5', so one decoding of the query gives back the JSON with the
 * picture paths intact.
 */
const column = [
  artwork('poster', 'desert', '大漠穿越', '七天 两千公里'),
  artwork('cover', 'desert', '雅丹日落', '第一程 敦煌出发'),
  artwork('cover', 'night', '戈壁星空', '第二程 露营夜话'),
]

export const examples: Example[] = [
  { address: `${address}3201`, shows: '主会场' },
  { address: `${address}3201`, shows: '主会场：可分享', as: 'android' },
  { address: `${address}3202`, shows: '主会场：不开放分享', as: 'ios' },
  {
    address: `/zt/simple-activity?title=大漠穿越&imgs=${encodeURIComponent(JSON.stringify(column))}`,
    shows: '图片活动',
  },
]
