/*
 * Builds the posts of a model's circle anew for each call from the model's id, and puts the
 * reader's own posts, which are remembered, in front. Lists and the detail page both read
 * momentsOf, so a post has the same id in both. The moment id carries the model: dividing it by
 * perModel leads back to the circle.
 */
import { remember, type Area, type Call, type Example } from '../../call.ts'
import { asAuthor, otherRiders } from '../../data/riders.ts'
import { modelOf, modelRow, models } from '../../data/vehicles.ts'
import { readerOf } from '../frame/accounts.ts'
import { listed, momentDetail, opened, pictures, repliesTo, type Moment } from './moments.ts'

/** The circles of vehicle models and what riders post there. Every seventh model has no circle, every fifth circle no post. */
const riders = otherRiders.slice(0, 6)

/** What a moment of each kind holds. `name` is the model's. */
const kinds: ((name: string) => object)[] = [
  name => ({
    content: `提车一周，跑了四百公里。${name}比想象中好骑，低速不抖，过弯很稳。\n#新车日记# 有想问的直接留言。`,
    imgs: pictures('new-1', 'new-2', 'new-3'),
    location: '上海市·滴水湖',
  }),
  () => ({
    content: '周末江边日落，风刚刚好。',
    imgs: pictures('sunset_1200_800'),
    link: [
      {
        id: 1032,
        relationType: 'car_detail',
        content: '北野 行者660',
        minPrice: '44800.00',
        maxPrice: '46600.00',
        images: [{ imgUrl: '/static/img/vehicle/1032.png' }],
      },
    ],
  }),
  name => ({
    content: `给${name}换了把手和脚踏，前后对比在视频里。`,
    vodInfo: [
      { id: 'ride-0001', link: '/static/video/ride.mp4', img: '/static/img/moment/garage.jpg', vodType: '720x1280' },
    ],
  }),
  () => ({
    content: '油耗记录：市区3.1，高速3.6。表格放在这里 https://road.example/fuel ，欢迎一起填。\n#油耗实测# #通勤日常#',
    imgs: [],
  }),
  name => ({
    type: 'essay_detail',
    content: `${name}首保做了什么、花了多少钱，一次说清楚：机油、机滤、链条、螺丝扭矩，师傅还教了怎么自己调离合。全程四十分钟，合计260元。建议到店前先打电话预约，周末人多要排队。附上保养单和每一项的价格，给准备首保的朋友参考。顺便提醒一句，跑磨合期的时候别急着拉高转，前五百公里温柔一点，机器人会记得你的好。第二次保养我会继续更新在这篇文章里，也欢迎大家把自己的价格发在评论区，方便后来的人对比。`,
    imgs: pictures('service'),
  }),
  () => ({
    content: '山里四天，九宫格装不下。',
    imgs: pictures('hill-1', 'hill-2', 'hill-3', 'hill-4', 'hill-5', 'hill-6', 'hill-7', 'hill-8', 'hill-9'),
    location: '浙江省·莫干山',
  }),
]

/** Ids of moments begin with their model's. */
const perModel = 100
const posted = remember(() => new Map<number, Moment[]>())

function momentsOf(call: Call, goodId: number): Moment[] {
  const model = modelOf(goodId)
  if (!model) return []
  // The count is 6, 13 or 20, or 0 when goodId is a multiple of 5. Model 1032 gives 1032 % 3 = 0
  // and so 6 moments, 103200 to 103205.
  const count = goodId % 5 ? 6 + (goodId % 3) * 7 : 0
  // The age grows with the square of the place, 5000, 20000, 45000 seconds, which keeps the newest
  // first. The kind is spread last so that it can replace the type, as the essay does.
  const first = Array.from({ length: count }, (_, index) => {
    return {
      id: goodId * perModel + index,
      type: 'moment_detail',
      ...asAuthor(riders[(index * 5 + goodId) % riders.length]),
      dateline: Math.floor(Date.now() / 1000) - 5000 * (index + 1) ** 2,
      ...kinds[index % kinds.length](model.goodName),
    }
  })
  // Own posts come first because the list call cuts at 20; in a full circle each new one pushes
  // out the oldest.
  return [...(posted(call).get(goodId) ?? []), ...first]
}

export const sharedCalls: Area = {
  // 103204 divided by 100 and rounded down gives model 1032. An id of no known model finds an
  // empty list, and opened returns undefined.
  [momentDetail]: call => opened(call, momentsOf(call, Math.floor(Number(call.query.id) / perModel))),
}

export const calls: Area = {
  'GET web/fetchModelCircle': ({ query }) => {
    const model = modelOf(query.goodsId)
    // A multiple of 7 makes the remainder 0 and the answer null, as for an unknown model.
    return model && model.goodId % 7
      ? {
          id: model.goodId,
          name: `${model.brand.brandName}${model.goodName}车友圈`,
          memberCnt: model.goodId * 13,
          browseCnt: model.goodId * 421,
        }
      : null
  },
  'GET web/fetchCirclePosts': call =>
    momentsOf(call, Number(call.query.hoopId))
      .slice(0, 20)
      .map(moment => listed(call, moment)),
  'GET web/fetchReplyContents': call => ({ replyContentList: repliesTo(call, call.query.id).reverse() }),

  /** The app's own editor has named the model as the page did. */
  'POST app/newCircle': call => {
    const rider = readerOf(call)
    // The name must match brand and model joined by one space exactly. Without a match, or without
    // a login, nothing is stored and the answer is null as well.
    const model = models.map(modelRow).find(({ brandName, goodName }) => `${brandName} ${goodName}` === call.body.name)
    if (!rider || !model) return null
    const own = posted(call).get(model.goodId) ?? []
    // Own ids count down from 99, 103299 and then 103298, while built ones count up and end at 19
    // at the latest, so the two can't meet before 80 posts.
    const moment = {
      id: model.goodId * perModel + 99 - own.length,
      type: 'moment_detail',
      autherid: rider.uid,
      auther: rider.nickname,
      autherimg: rider.avatar,
      dateline: Math.floor(Date.now() / 1000),
      content: `第一次骑${model.goodName}，来圈子里报个到！`,
      imgs: pictures('first-ride'),
    }
    posted(call).set(model.goodId, [moment, ...own])
    return null
  },
}

export const examples: Example[] = [{ address: '/circle-article/103200', shows: '圈子动态' }]
