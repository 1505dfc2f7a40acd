/*
 * Answers the search for models and the pages of a single model, version or brand. Lists are
 * filtered from the shared models, turned into rows and cut into pages; details start from a row
 * and add to it. Most of the gaps, such as a missing score or story, follow from the remainder of
 * an id, so a given id shows the same state on every request.
 */
import { file, page, refuse, type Area, type Call } from '../../call.ts'
import { modelFeed } from '../../data/model-feed.ts'
import {
  brands,
  labels,
  modelOf,
  modelRow,
  models,
  vehiclePicture,
  versionOf,
  versionRow,
  type Model,
} from '../../data/vehicles.ts'
import { readerOf } from '../frame/accounts.ts'

/** Body types of the search, which numbers them otherwise than the brand pages; 7 means new. */
const searchedBodies: Record<string, (model: Model) => boolean> = {
  // All bodies but 2 and 3, electric models among them.
  1: ({ body }) => ![2, 3].includes(body),
  // Crosswise with the next entry: type 2 finds body 3, and type 3 finds body 2. `brandModels`
  // compares `body` directly, so the two numberings can't be exchanged.
  2: ({ body }) => body === 3,
  3: ({ body }) => body === 2,
  6: ({ electric }) => electric,
  7: ({ versions }) => versions.some(({ year }) => year === 2024),
}

/**
 * Both ends belong to the range. A bound that is missing, empty or 0 is no bound.
 */
const within = (value: number, low: string | undefined, high: string | undefined) =>
  value >= (Number(low) || 0) && value <= (Number(high) || Infinity)

function search(call: Call) {
  const { goodType = '', goodMinVolume, goodMaxVolume, goodMinPrice, goodMaxPrice, labelId, brandId } = call.query
  // A condition that the query leaves out lets every model through. A `goodType` outside the table
  // finds nothing, because the optional call gives undefined.
  const found = models.filter(
    model =>
      (!brandId || model.brand.brandId === Number(brandId)) &&
      (!goodType || searchedBodies[goodType]?.(model)) &&
      (!(goodMinVolume || goodMaxVolume) || within(model.volume, goodMinVolume, goodMaxVolume)) &&
      (!(goodMinPrice || goodMaxPrice) || within(model.price, goodMinPrice, goodMaxPrice)) &&
      (!labelId || model.labelIds.includes(Number(labelId))),
  )
  return page(found.map(modelRow), call)
}

function brandModels(call: Call) {
  const { brandId, goodType, goodMinVolume, goodMaxVolume } = call.query
  // Here the brand is required: without `brandId` the comparison is with NaN, and the list stays
  // empty.
  const found = models.filter(
    model =>
      model.brand.brandId === Number(brandId) &&
      (!goodType || model.body === Number(goodType)) &&
      (!(goodMinVolume || goodMaxVolume) || within(model.volume, goodMinVolume, goodMaxVolume)),
  )
  return page(found.map(modelRow), call)
}

function detail(model: Model, { query }: Call) {
  const city = query.areaName || ''
  // The set keeps the order in which years first appear, so the groups of `carList` follow the
  // order of the versions.
  const years = [...new Set(model.versions.map(({ year }) => year))]
  // Remainders of the id decide what is there. 1020 has the ranks 21 and 1 but no used price,
  // articles, videos or news; 1022 has all four of those and no rank. Without a city its count of
  // shops is 0.
  return {
    ...modelRow(model),
    goodPrice: String(model.price),
    isOnSale: model.saleStatus,
    brandInfo: model.brand,
    carList: years.map(year => ({
      name: `${year}款`,
      carInfoList: model.versions.filter(version => version.year === year).map(version => versionRow(model, version)),
    })),
    totalImgs: 18 + (model.goodId % 30),
    cityName: city,
    cityShopsNum: city ? 3 + (model.goodId % 5) : 0,
    shopsNum: 40 + (model.goodId % 90),
    secondHandCarMinPrice: model.goodId % 3 ? (model.price * 0.6).toFixed(2) : '',
    goodHotRank: model.goodId % 4 ? 0 : 1 + (model.goodId % 50),
    goodGradeRank: model.goodId % 5 ? 0 : 1 + (model.goodId % 30),
    essayNum: model.goodId % 6 ? 25 : 0,
    videoNum: model.goodId % 4 ? 12 : 0,
    newsNum: model.goodId % 3 ? 45 : 0,
  }
}

/** Two models are listed but can't be opened: one is unknown by now, one is refused. */
function openDetail(call: Call) {
  const model = modelOf(call.params.id)
  if (model?.goodId === 1017) return refuse(500, '该车型资料正在更新，请稍后再来')
  // Null for 1016 or an unknown id is a successful answer without data, unlike the refusal above.
  return model && model.goodId !== 1016 ? detail(model, call) : null
}

function versionDetail({ query }: Call) {
  const found = versionOf(query.carId)
  if (!found) return refuse(404, '没有找到这个款型')
  // An even `carId` gets a discount text with the price less 1200, an odd one "0.0"; one divisible
  // by 5 has no pictures. So 102301 shows 24 pictures and no discount.
  const { model, version } = found
  return {
    ...versionRow(model, version),
    goodId: model.goodId,
    goodPic: vehiclePicture(model.goodId),
    carName: `${model.brand.brandName} ${model.goodName}`,
    imgCount: version.carId % 5 ? 24 : 0,
    discount: version.carId % 2 ? '0.0' : `现价¥${Number(version.goodPrice) - 1200}`,
  }
}

/** The eight models nearest in price, each name once. */
function sameClass({ query }: Call) {
  const model = modelOf(query.id)
  if (!model) return []
  const distance = ({ price }: Model) => Math.abs(price - model.price)
  // The first filter also makes the copy that `sort` may reorder. Sorting comes before the check
  // for repeated names, so that the nearest model of a name is the one that stays, and the cut to
  // eight comes last, so that repeats don't use up places.
  return models
    .filter(({ goodName }) => goodName !== model.goodName)
    .sort((one, other) => distance(one) - distance(other))
    .filter(({ goodName }, place, all) => all.findIndex(other => other.goodName === goodName) === place)
    .slice(0, 8)
    .map(modelRow)
}

/** Nobody has proved yet to own every fourth model. */
const owners = ({ query }: Call) =>
  Number(query.id) % 4
    ? Array.from({ length: 10 }, (_, index) => ({
        avatar: `/static/img/avatar/${Number(query.id) + index}.png`,
        username: ['山路十八弯', '小满', '北北', '油门侠', '阿泽'][index % 5],
      }))
    : []

function aboutModel(call: Call) {
  const model = modelOf(call.query.itemId)
  // `type` is JSON text in the query and must hold a list with at least one entry; only the first
  // counts. Its `limit` is the page size unless the query has a `limit` itself.
  const [{ type, limit }] = JSON.parse(call.query.type)
  return page(model ? modelFeed(model, type) : [], call, limit)
}

/** Every fifth brand has no story yet. */
function story({ query }: Call) {
  const brand = brands.find(({ brandId }) => brandId === Number(query.brandId))
  if (!brand) return refuse(404, '没有找到这个品牌')
  const { brandId, brandName, brandLogo } = brand
  // Mixes the markup a story can hold: pictures with and without a size, a table with bold text,
  // and a bare video address on a line of its own.
  const brandDesc = `${brandName}创立于一间山脚下的修理铺。创始人白天修车，晚上画图，三年后第一台样车驶出了院门。

[img]/static/img/scene/${brandId}.png[/img]
“好车应该让人想出门。”这句话至今挂在总装车间的墙上。

[table][tr][td][b]一路向前[/b][/td][/tr][/table]
https://v.youku.com/v_show/id_XNTgwMzE2NA==.html
从第一台单缸车到今天的全系车型，${brandName}始终自己做发动机、自己做车架，也自己骑着它们跑完每一条测试路线。

[img=600,400]/static/img/scene/${brandId + 40}.png[/img]
每年夏天，车主们会回到那座山脚下，听老师傅讲当年的故事。`
  return { brandName, brandLogo, brandDesc: brandId % 5 ? brandDesc : '' }
}

function score({ params }: Call) {
  const id = Number(params.id)
  // Ids divisible by 9 are unrated. 1017 is 113 * 9, so it gets score 0 and no votes, yet a total
  // of "8.0". 1022 gets 7 + 22 / 10 = "9.2" from 74 votes.
  const isRated = id % 9 > 0
  return {
    score: isRated ? 8 : 0,
    totalScore: isRated ? (7 + (id % 25) / 10).toFixed(1) : '8.0',
    totalNums: isRated ? 12 + (id % 80) : 0,
  }
}

/**
 * Fixed remainders choose the short lists too: brands 1, 5 and 9 would be hot, and 1023 is
 * official as 33 * 31. A brand divisible by 5 recommends only models whose id is divisible by 3.
 */
export const calls: Area = {
  'GET web/fetchAllBrands': () => file(brands),
  'GET web/fetchHotBrands': () => file(brands.filter(({ brandId }) => brandId % 4 === 1)),
  'GET web/fetchVehicleLabels': () => file({ conf: labels }),
  'GET web/searchVehicleModels': search,
  'GET web/fetchBrandModels': brandModels,
  'GET web/fetchOfficialVehicles': call => page(models.filter(({ goodId }) => goodId % 31 === 0).map(modelRow), call),
  'GET carport/goods/info/v3/detail/:id': openDetail,
  'GET carport/goods/praise/v1/score/:id': score,
  'GET web/fetchFollowedModels': call =>
    readerOf(call)
      ? page(models.filter(({ goodId }) => goodId % 45 === 2).map(modelRow), call)
      : refuse(401, '请重新登录'),
  'GET web/fetchModelDetail': versionDetail,
  'GET web/fetchModelGrades': sameClass,
  'GET web/fetchModelOwners': owners,
  'GET web/fetchExhibitionBrandModels': brandModels,
  'GET web/fetchBrandStory': story,
  'GET web/fetchBrandRecommendedModels': ({ query }) =>
    models
      .filter(({ brand, goodId }) => brand.brandId === Number(query.brandId) && (brand.brandId % 5 || goodId % 3 === 0))
      .map(modelRow),
  'GET web/fetchBrandAuthorizations': ({ query }) =>
    Number(query.brandId) === 13
      ? refuse(1, '该品牌还没有授权书')
      : [1, 2, 3].map(letter => ({ imgOrgUrl: `/static/img/letter/${query.brandId}-${letter}.png` })),
  'GET web/fetchModelBriefs': ({ query }) => {
    // `ids` is looked up whole, as one id, though the answer is a list.
    const model = modelOf(query.ids)
    return model ? [modelRow(model)] : refuse(404, '没有找到这款车')
  },
}

/**
 * Another label type gives undefined, which differs from the empty page for an unknown model.
 */
export const sharedCalls: Area = {
  'GET web/fetchRecommendFeed': call => (call.query.labelType === 'car_detail' ? aboutModel(call) : undefined),
}
