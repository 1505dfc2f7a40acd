/*
 * Holds the packages, stores, cities and brands that the inspection service offers, as plain data
 * built once on loading. Small builders fill in the parts that follow from a key or a position,
 * such as picture paths. The lookups take ids of unknown type and turn them into numbers first,
 * since ids from an address arrive as text. Stores and packages are shared objects, so callers get
 * copies or must leave them unchanged.
 */
import { brands, models } from '../../data/vehicles.ts'

/**
 * The first part of the name, such as cover or store, must be a key of the pictures table in
 * web-site.ts, which draws what these paths ask for.
 */
const picture = (name: string) => `/static/img/inspection/${name}.png`

const scheme = (
  schemeKey: number,
  schemeName: string,
  subContent1: string,
  subContent2: string,
  listPrice: number,
) => ({
  schemeKey,
  schemeName,
  subContent1,
  subContent2,
  listPrice,
  coverImg: picture(`cover/${schemeKey}`),
  factorArr: ['持证检测师', '2小时出报告'],
  introImgArr: [picture('items'), picture('steps')],
  sampleReportNo: `SAMPLE${schemeKey}`,
})

/**
 * orderOf falls back to the first entry when a key is unknown, so the order matters here.
 */
export const schemes = [
  scheme(10001, '基础安全检测', '制动、灯光与轮胎', '28项到店快检，上路之前先安心', 9900),
  scheme(10002, '主体结构检测', '车架与前后悬挂', '56项结构检测，排查事故与火烧痕迹', 19900),
  scheme(10003, '全车深度检测', '3万以下机器人全车深度检测', '128项逐一查验，车况一份报告说清楚', 29900),
  scheme(10004, '全车深度检测', '3万-10万机器人全车深度检测', '128项逐一查验，车况一份报告说清楚', 39900),
  scheme(10005, '全车深度检测', '10万以上机器人全车深度检测', '128项逐一查验，车况一份报告说清楚', 59950),
]

/**
 * The text '10003' finds the same package as the number. An unknown key gives undefined, which
 * callers have to handle.
 */
export const schemeOf = (key: unknown) => schemes.find(({ schemeKey }) => schemeKey === Number(key))

/** The deep inspection comes in three packages, by the price of the vehicle. */
export const deepSchemeKeyOf = (price: number) => (price < 30_000 ? 10003 : price < 100_000 ? 10004 : 10005)

/**
 * Latitude also decides whether there is a telephone number and pictures. The last digit of orgId
 * picks five neighbouring models for serviceCase: 303 takes those at indexes 3 to 7.
 */
const store = (orgId: number, name: string, orgAddr: string, latitude?: number, longitude?: number) => ({
  orgId,
  orgName: `Havrel检测${name}`,
  orgAddr,
  location: latitude && longitude ? { latitude: String(latitude), longitude: String(longitude) } : undefined,
  businessTime: '周一至周日 09:00-18:00',
  orgPhone: latitude ? `400-000-0${orgId}` : '',
  orgImg: latitude ? [1, 2, 3].map(number => picture(`store/${orgId}${number}`)) : [],
  serviceCase: latitude
    ? models.slice(orgId % 10, (orgId % 10) + 5).map(({ goodId }) => `/static/img/vehicle/${goodId}.png`)
    : [],
})

/** The new store in Jiading has no position, telephone or pictures yet. */
export const stores = [
  store(301, '杭州滨江店', '杭州市滨江区江南大道1088号', 30.2084, 120.2119),
  store(302, '上海徐汇店', '上海市徐汇区龙吴路418号', 31.1642, 121.4471),
  store(303, '上海浦东店', '上海市浦东新区金桥路1851号', 31.2561, 121.5893),
  store(304, '上海嘉定店', '上海市嘉定区墨玉南路888号'),
  store(305, '北京朝阳店', '北京市朝阳区东四环南路66号', 39.8712, 116.4903),
  store(306, '成都武侯店', '成都市武侯区武兴四路130号', 30.6371, 103.9862),
  store(307, '重庆江北店', '重庆市江北区海尔路176号', 29.6112, 106.6124),
]

/** The stores with their distance from "latitude,longitude", the nearest first. */
export function storesNear(position = '') {
  // An empty position splits into one empty text, so longitude is undefined and the next line
  // returns the stores in their written order.
  const [latitude, longitude] = position.split(',').map(Number)
  if (!longitude) return stores.map(row => ({ ...row, range: '' }))
  // A flat approximation: a degree of latitude is about 111 km, and one of longitude about 96 km
  // near latitude 30. A store without a location is measured from 31.29, 121.17, so it can still
  // be sorted.
  const kilometres = ({ location }: (typeof stores)[number]) =>
    Math.hypot(
      (Number(location?.latitude ?? 31.29) - latitude) * 111,
      (Number(location?.longitude ?? 121.17) - longitude) * 96,
    )
  // The copy is needed because sort works in place and would reorder the shared list. From
  // 31.23,121.47 the first three are 302 at 7.6km, 303 at 11.8km and 304 at 29.6km.
  return [...stores]
    .sort((one, other) => kilometres(one) - kilometres(other))
    .map(row => ({ ...row, range: `${kilometres(row).toFixed(1)}km` }))
}

/**
 * Number-like keys become text here and come out in ascending order, however they are written
 * above.
 */
export const cityGroups = Object.entries({
  华东: { 310100: '上海市', 330100: '杭州市' },
  华北: { 110100: '北京市' },
  西南: { 500100: '重庆市', 510100: '成都市' },
}).map(([group, cities]) => ({
  group,
  items: Object.entries(cities).map(([cityCode, cityName]) => ({ cityCode, cityName })),
}))

/**
 * The Set keeps one of each group in order of first appearance, so the order of brands decides the
 * order of groups.
 */
export const brandGroups = [...new Set(brands.map(({ aleph }) => aleph))].map(group => ({
  group,
  items: brands
    .filter(({ aleph }) => aleph === group)
    .map(({ brandId, brandName, brandLogo }) => ({ brandId, brandName, imgPath: brandLogo })),
}))

/**
 * A brand without models, or an id that is no number, gives an empty list.
 */
export const seriesOf = (brandId: unknown) =>
  models
    .filter(({ brand }) => brand.brandId === Number(brandId))
    .map(({ goodId, goodName, electric }) => ({
      seriesId: goodId,
      cxiName: goodName,
      type: electric ? '电动' : '燃油',
    }))
