/*
 * Answers the list of dealers and the details of their activities and offers. The table of areas
 * is spread out into single shops once, as the module loads, and the list, the sponsors of
 * activities and the offer all draw on that one array. The handlers only filter and copy it, so
 * requests don't influence each other.
 */
import { page, refuse, type Area, type Call } from '../../call.ts'
import { brands } from '../../data/vehicles.ts'

/**
 * Dealers by city: Shanghai has 25, Hangzhou 12 and the rest of its province 3, Nanjing 6 and its province 18 more,
 * Xi'an none in the whole province.
 *
 * Activities, "/activity-detail?id=…":
 * - 1: a test ride with all a dealer offers; 2: used vehicles; 3: a driving school without a sponsor; 4: nobody holds it; any other id: nothing there
 * - with "&isProgram=true": as the merchant sees it
 *
 * Offers, "/promotion/offer-details?shopId=8001&activityId=…": 1; any other is refused.
 */
const areas: [province: string, city: string, district: string, shops: number][] = [
  ['上海市', '上海市', '浦东新区', 25],
  ['浙江省', '杭州市', '西湖区', 12],
  ['浙江省', '宁波市', '鄞州区', 3],
  ['江苏省', '南京市', '玄武区', 6],
  ['江苏省', '苏州市', '工业园区', 18],
  ['四川省', '成都市', '武侯区', 9],
]
const streets = ['龙阳路', '张杨路', '文三路', '中山北路', '建设大道', '滨江大道']
const brandAt = (place: number) => brands[place % brands.length]

/**
 * `index` starts again in each city, while the position in this list counts on through all 73
 * shops.
 */
const places = areas.flatMap(([province, city, district, count]) =>
  Array.from({ length: count }, (_, index) => ({ province, city, district, index })),
)

/**
 * Ids follow the position, 8001 to 8073, so Hangzhou begins at 8026. A new row in the middle of
 * `areas` would move the later ids. What a shop lacks follows its index in the city: the ninth has
 * no distance, the fifth no telephone, and only the first of every four has an offer. Index 1 is
 * 37 % 50 * 0.7 + 1.2 = 27.1 away.
 */
export const shops = places.map(({ index, ...area }, place) => ({
  ...area,
  shopId: 8001 + place,
  shopName: `${brandAt(place * 7).brandName}机器人${area.district.slice(0, 2)}${index + 1}店`,
  logo: brandAt(place * 7).brandLogo,
  addr: `${streets[place % streets.length]}${120 + place * 7}号`,
  distance: index % 9 === 8 ? '--' : (1.2 + ((index * 37) % 50) * 0.7).toFixed(1),
  trialRun: index % 3 === 0,
  brands: [0, 3, 11].map(step => ({ brandName: brandAt(place * 7 + step).brandName })),
  specialOffers: index % 4 ? '' : '到店试驾送骑行手套，置换最高补贴2000元',
  tel: index % 5 === 4 ? '' : `021-0000${1000 + place}`,
}))
type Shop = (typeof shops)[number]

function dealers(call: Call) {
  // `type` must be 0, 1 or 2. For 2, `cityName` holds the name of a province.
  const { category, cityName, outCityName, type } = call.query
  const isIn: Record<string, (shop: Shop) => boolean> = {
    0: () => true,
    1: ({ city }) => city === cityName,
    2: ({ province }) => province === cityName,
  }
  // `outCityName` leaves out a city: province 浙江省 without 杭州市 leaves the 3 shops of 宁波市. The
  // filter makes a new array, so the sort below doesn't reorder `shops`.
  const found = shops.filter(shop => shop.city !== outCityName && isIn[type](shop))
  // The distance "--" is no number and counts as 1000, which puts it behind the real ones, 35.5 at
  // most.
  const nearest = ({ distance }: Shop) => Number(distance) || 1000
  if (category === '2') found.sort((one, other) => nearest(one) - nearest(other))
  return page(found, call)
}

/**
 * Renames the fields of a shop to those of an activity. The coordinates, level and brand are the
 * same for whichever shop is given.
 */
const sponsor = (shop: Shop) => ({
  shopId: shop.shopId,
  shopName: shop.shopName,
  shopLogo: shop.logo,
  address: shop.addr,
  provinceName: shop.province,
  cityName: shop.city,
  districtName: shop.district,
  typeId: 2,
  shopLevel: 3,
  mobile: shop.tel,
  trialRunFlag: 1,
  queryPriceFlag: 1,
  brandDTOS: [{ brandId: brands[0].brandId, brandName: brands[0].brandName }],
  lon: 121.55,
  lat: 31.21,
})

const day = 86_400_000
const photos = ['a', 'b', 'c'].map(name => ({ imgUrl600: `/static/img/activity/${name}_600.jpg` }))

/**
 * Ids follow the order here, from 1. Times are taken once at loading: an activity began a day
 * before and ends six days after.
 */
const activities = [
  {
    name: '新车试驾日 | 全系车型现场开骑，到店就送骑行头巾',
    activityType: 5,
    activeBusinessType: 1,
    shopInfoList: shops.slice(0, 2).map(sponsor),
  },
  { name: '二手机器人鉴车会', activityType: 7, activeBusinessType: 2, shopInfoList: [sponsor(shops[2])] },
  {
    name: '驾校开放日，免费体验科目二',
    activityType: 8,
    activeBusinessType: 3,
    shopInfoList: [],
    shopId: 8004,
  },
  { name: '城市夜骑，自由参加', activityType: 1, activeBusinessType: 1, shopInfoList: [] },
].map((activity, index) => ({
  ...activity,
  id: index + 1,
  cover: { imgOrgUrl: `/static/img/activity/cover-${index + 1}.jpg` },
  viewCnt: 1280 + index * 77,
  beginTime: Date.now() - day,
  endTime: Date.now() + 6 * day,
  content: `时间：每天 10:00-17:00
地点：店门口广场

请自带驾照和头盔，现场有教练陪同。
试驾结束可以领取一份小礼物，数量有限，先到先得。`,
  provinceName: '上海市',
  cityName: '上海市',
  districtName: '浦东新区',
  address: '龙阳路120号',
  latitude: 31.21,
  longitude: 121.55,
  fav: 0,
  authorId: 3005,
}))
/**
 * Compares as text, so "01" or a missing id finds nothing and gives undefined.
 */
const activityOf = ({ query }: Call) => activities.find(({ id }) => String(id) === query.id)

/** What the merchant has paid for. */
const promotion = {
  displayArea: '上海市',
  displayLevel: 2,
  topTimeList: [0, 1, 2, 5, 8, 9, 14].map(days => new Date(Date.now() + days * day).toISOString().slice(0, 10)),
  goldNumber: 360,
  orderNum: 'HD202406180001',
  payMethod: 6,
  createTime: Date.now() - 3 * day,
  payTime: Date.now() - 3 * day + 60_000,
  spicList: photos,
}

/**
 * Belongs to the first shop, 8001. Its pictures are one text joined by commas, unlike the lists of
 * the activities.
 */
const offer = {
  shopName: shops[0].shopName,
  log: shops[0].logo,
  types: ['2', '5'],
  beginTime: Date.now() - day,
  endTime: Date.now() + 20 * day,
  activityContent: '到店保养满300减50，首保工时费全免。\n每位车主限享一次，请提前一天预约。',
  imageList: '/static/img/activity/offer-1.jpg,/static/img/activity/offer-2.jpg',
}

export const calls: Area = {
  'GET carport/business/shop/car/list': dealers,
  'GET web/fetchDealerActivityDetail': call => {
    const activity = activityOf(call)
    // The distance depends only on whether a latitude was sent, not on its value.
    return activity && { ...activity, imageList: photos, distance: call.query.latitude ? '3.6' : '' }
  },
  'GET web/fetchDealerActivityDetailMini': call => {
    const activity = activityOf(call)
    // The two objects share no field name, so neither overwrites the other.
    return activity && { ...activity, ...promotion }
  },
  'GET web/fetchOfferDetail': ({ query }) => (query.activityId === '1' ? offer : refuse(404, '优惠已下架')),
}
