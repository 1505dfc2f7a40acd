/*
 * Answers the calls for dealers, their activities and offers, and for the details of a vehicle
 * model. Shops are generated once from the table of areas, and the activities and the offer take
 * their shops from that list by position. Dealer lists are filtered, sorted if asked and then
 * paged. The recommendation feed is shared: requests about a model are answered here, the others
 * go to the handler in content.
 */
import { page, refuse, type Area, type Call } from '../call.ts'
import { brands, modelOf, modelRow, models, vehiclePicture, versionOf, versionRow } from '../data/vehicles.ts'
import { content } from './content.ts'

/**
 * Dealers by city: Shanghai has 25, Hangzhou 12 and the rest of its province 3, Nanjing 6 and its province 18 more,
 * Xi'an none in the whole province.
 *
 * Activities, "/activity-detail?id=…":
 * - 1: a test ride with all a dealer offers; 2: used vehicles; 3: a driving school; 4: nobody holds it; any other id: nothing there
 * - with "&isProgram=true": as the merchant sees it
 *
 * Offers, "/promotion/offer-details?shopId=8001&activityId=…": 1; any other is refused.
 */
const areas: [province: string, city: string, district: string, shops: number][] = [
  ['上海市', '上海市', '浦东新区', 25], ['浙江省', '杭州市', '西湖区', 12], ['浙江省', '宁波市', '鄞州区', 3],
  ['江苏省', '南京市', '玄武区', 6], ['江苏省', '苏州市', '工业园区', 18], ['四川省', '成都市', '武侯区', 9],
]
/**
 * Used in turn across the whole list of shops, whatever the city, so a street does not tell where
 * a shop is.
 */
const streets = ['龙阳路', '张杨路', '文三路', '中山北路', '建设大道', '滨江大道']

/**
 * Two counters are at work: index restarts in each area and drives distance, phone and offers,
 * while place runs through and gives the id. Shanghai holds 8001 to 8025 and Hangzhou starts at
 * 8026, so a changed count moves the ids of the areas after it. Distance is text: index 1 gives
 * 1.2 + 37 * 0.7, or 27.1, and index 8 has '--'.
 */
const shops = areas.flatMap(([province, city, district, count]) => Array.from({ length: count }, (_, index) => ({ province, city, district, index })))
  .map(({ index, ...area }, place) => ({
    ...area, shopId: 8001 + place, shopName: `${brands[(place * 7) % brands.length].brandName}机器人${area.district.slice(0, 2)}${index + 1}店`,
    logo: `/static/img/brand/${1 + ((place * 7) % brands.length)}.png`, addr: `${streets[place % streets.length]}${120 + place * 7}号`,
    distance: index % 9 === 8 ? '--' : (1.2 + ((index * 37) % 50) * 0.7).toFixed(1), trialRun: index % 3 === 0,
    brands: [0, 3, 11].map(step => ({ brandName: brands[(place * 7 + step) % brands.length].brandName })),
    specialOffers: index % 4 ? '' : '到店试驾送骑行手套，置换最高补贴2000元', tel: index % 5 === 4 ? '' : `021-0000${1000 + place}`,
  }))

/** A municipality stands in an address once. */
const inWords = (shop: (typeof shops)[number]) => ({ ...shop, province: shop.province === shop.city ? '' : shop.province })

/**
 * Type 0 takes every city, type 2 reads cityName as a province, and any other type reads it as a
 * city. outCityName is left out in all cases: province 江苏省 without 南京市 leaves the 18 shops of 苏州市.
 */
function dealers(call: Call) {
  const { category, cityName, outCityName, type } = call.query
  const found = shops.filter(({ province, city }) =>
    city !== outCityName && (type === '0' ? true : type === '2' ? province === cityName : city === cityName))
  // Turns '--' into 1000, which puts shops without a distance at the end; real distances stay
  // below 36.
  const nearest = (distance: string) => Number(distance) || 1000
  // inWords runs last because it blanks the province of a municipality, which the filter above
  // still has to compare.
  return page((category === '2' ? [...found].sort((one, other) => nearest(one.distance) - nearest(other.distance)) : found).map(inWords), call)
}

/**
 * Puts a shop into the field names used within activities. Brand, position and level are the same
 * for each shop; a municipality gets an empty province here as well.
 */
const sponsor = ({ shopId, shopName, logo, province, city, district, addr, tel }: (typeof shops)[number]) => ({
  shopId, shopName, shopLogo: logo, address: addr, provinceName: province === city ? '' : province, cityName: city, districtName: district, typeId: 2, shopLevel: 3,
  mobile: tel, trialRunFlag: 1, queryPriceFlag: 1, brandDTOS: [{ brandId: 1, brandName: brands[0].brandName }], lon: 121.55, lat: 31.21,
})

const day = 86_400_000
const photos = ['a', 'b', 'c'].map(name => ({ imgUrl600: `/static/img/activity/${name}_600.jpg` }))

/**
 * Ids follow the order, starting at 1, so a new activity belongs at the end. The driving school's
 * shopId repeats the id of shops[3], 8001 + 3, and the two have to change together. Times are set
 * when the module loads.
 */
const activities = [
  { name: '新车试驾日 | 全系车型现场开骑，到店就送骑行头巾', activityType: 5, activeBusinessType: 1, shopInfoList: shops.slice(0, 2).map(sponsor) },
  { name: '二手机器人鉴车会', activityType: 7, activeBusinessType: 2, shopInfoList: [sponsor(shops[2])] },
  { name: '驾校开放日，免费体验科目二', activityType: 8, activeBusinessType: 3, shopInfoList: [sponsor(shops[3])], shopId: 8004 },
  { name: '城市夜骑，自由参加', activityType: 1, activeBusinessType: 1, shopInfoList: [] },
].map((activity, index) => ({
  id: index + 1, cover: { imgOrgUrl: `/static/img/activity/cover-${index + 1}.jpg` }, viewCnt: 1280 + index * 77,
  beginTime: Date.now() - day, endTime: Date.now() + 6 * day, content: '时间：每天 10:00-17:00\n地点：店门口广场\n\n请自带驾照和头盔，现场有教练陪同。\n试驾结束可以领取一份小礼物，数量有限，先到先得。',
  provinceName: '上海市', cityName: '上海市', districtName: '浦东新区', address: '龙阳路120号', latitude: 31.21, longitude: 121.55, fav: 0, authorId: 3005, ...activity,
}))

/**
 * The day is taken in UTC, so it can differ from the local date near midnight.
 */
const dateAfter = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10)
/**
 * Laid over an activity for the merchant's view only. The days in topTimeList form runs and gaps:
 * three in a row, one alone, two in a row, one alone.
 */
const promotion = {
  displayArea: '上海市', displayLevel: 2, topTimeList: [0, 1, 2, 5, 8, 9, 14].map(dateAfter), goldNumber: 360, orderNum: 'HD202406180001', payMethod: 6,
  createTime: Date.now() - 3 * day, payTime: Date.now() - 3 * day + 60_000, spicList: photos,
}
/**
 * Compares as text, so a missing id matches nothing and gives undefined.
 */
const activityOf = ({ query }: Call) => activities.find(({ id }) => String(id) === query.id)

/** Reviews, videos and news about a model, as many as its record counts. */
function modelFeed(call: Call) {
  // The query carries a JSON array as text, and only the type of its first element counts. It must
  // be one of the three keys below, as the lookup is destructured without a check.
  const { type: category } = JSON.parse(call.query.type)[0]
  const model = modelOf(call.query.itemId)
  if (!model) return []
  const kinds: Record<string, [type: string, count: number, titles: string[]]> = {
    1811: ['essay_detail', 25, ['长测三千公里，优点和缺点都在这里', '和上一代比，到底改了什么', '第一次跑山，聊聊动力和刹车']],
    115: ['video_detail', 12, ['原地听声浪，再跑一圈', '女生试驾：座高到底友不友好']],
    114: ['news_detail', 45, ['新配色到店，价格不变', '官方公布首批交付时间', '车主日活动回顾']],
  }
  const [type, count, titles] = kinds[category]
  // Ids are the category times 1000 plus the position: news runs from 114000 to 114044 and videos
  // start at 115000, so they stay apart below 1000 entries. The limit is set to 20 over whatever
  // the query has, which splits 45 news items into 20, 20 and 5.
  return page(Array.from({ length: count }, (_, index) => ({
    id: Number(category) * 1000 + index, type, subject: `${model.goodName}：${titles[index % titles.length]}`, autherid: 3001 + (index % 6),
    auther: ['南山南的风', '蔚蓝骑行日记', '老炮儿修车铺', '一路向西', '小鹿不乱撞', '阿布在路上'][index % 6], autherimg: `/static/img/avatar/${3001 + (index % 6)}.png`,
    dateline: Math.floor((Date.now() - index * 0.8 * day) / 1000), praisecnt: 300 - index * 6, viewcnt: 9000 - index * 150, digest: index % 8 ? 0 : 1,
    bigOrSmall: index % 5 ? '0' : '1', imageCount: 1 + (index % 7), videoFlag: type === 'video_detail', duration: 95 + index * 13,
    img: Array.from({ length: index % 3 === 1 ? 3 : 1 }, (_, place) => ({ imgUrl: `/static/img/vehicle/${model.goodId}/${category}-${index}-${place}.png` })),
  })), { ...call, query: { ...call.query, limit: '20' } })
}

/**
 * Serves both as the key below and to find the handler in content, so the two cannot drift apart.
 */
const feed = 'GET web/fetchRecommendFeed'

export const dealerCalls: Area = {
  'GET web/fetchModelGrades': ({ query }) => {
    // Similar models share the body and the remainder of brandId divided by 3, eight at most. The
    // model itself is left out by identity, which relies on modelOf returning the very object held
    // in models.
    const model = modelOf(query.id)
    return model ? models.filter(other => other.body === model.body && other !== model && other.brand.brandId % 3 === model.brand.brandId % 3).slice(0, 8).map(modelRow) : []
  },
  'GET web/fetchModelOwners': ({ query }) =>
    (Number(query.id) % 4 ? Array.from({ length: 10 }, (_, index) => ({ avatar: `/static/img/avatar/${Number(query.id) + index}.png`, username: ['山路十八弯', '小满', '北北', '油门侠', '阿泽'][index % 5] })) : []),
  [feed]: call => (call.query.labelType === 'car_detail' ? modelFeed(call) : content[feed](call)),

  'GET web/fetchModelDetail': ({ query }) => {
    // One carId leads to both the version and its model. The remainders vary the answer: 10 has no
    // images and a discount text, 11 has 24 images and '0.0'.
    const found = versionOf(query.carId)
    if (!found) return refuse(404, '没有找到这个款型')
    const { model, version } = found
    return {
      ...versionRow(model, version), goodId: model.goodId, goodPic: vehiclePicture(model.goodId), carName: `${model.brand.brandName} ${model.goodName}`,
      imgCount: version.carId % 5 ? 24 : 0, discount: version.carId % 2 ? '0.0' : '直降1200元',
    }
  },
  'GET carport/business/shop/car/list': dealers,

  'GET web/fetchDealerActivityDetail': call => {
    const activity = activityOf(call)
    // An unknown id gives undefined rather than a refusal. Distance is filled only when the caller
    // sends a latitude.
    return activity && { ...activity, imageList: photos, distance: call.query.latitude ? '3.6' : '' }
  },
  'GET web/fetchDealerActivityDetailMini': call => {
    const activity = activityOf(call)
    return activity && { ...activity, ...promotion }
  },
  'GET web/fetchOfferDetail': ({ query }) => (query.activityId !== '1' ? refuse(404, '优惠已下架') : {
    shopName: shops[0].shopName, log: shops[0].logo, types: ['2', '5'], beginTime: Date.now() - day, endTime: Date.now() + 20 * day,
    activityContent: '到店保养满300减50，首保工时费全免。\n每位车主限享一次，请提前一天预约。', imageList: '/static/img/activity/offer-1.jpg,/static/img/activity/offer-2.jpg',
  }),
}
