/*
 * Serves travelogues made of legs: the head with its list of legs, the legs in full, and one leg
 * with its comments and likes. A leg's id is derived from its travelogue's, so the detail of a leg
 * finds its way back by dividing. These three lookups pass through `withTravelogue`, which settles
 * removed and unknown ids before a handler sees anything.
 */
import { refuse, type Area, type Call, type Example } from '../../call.ts'
import { asAuthor, riderOf } from '../../data/riders.ts'
import { commentsOf, likedBy } from '../content/threads.ts'
import { followTypeOf } from '../frame/accounts.ts'

/** Travelogues 701 (four legs, every kind of markup), 702 (one leg) and 703 (none yet); 704 is taken down. Leg 7012 is the second of 701. */
const picture = (name: string) => ({
  imgOrgUrl: `/static/img/travel/${name}.jpg`,
  imgUrl: `/static/img/travel/${name}_600.jpg`,
})
/**
 * `legsOf` finds a leg's pictures again by this form, so the two must change together.
 */
const img = (name: string) => `[img]${picture(name).imgOrgUrl}[/img]`

type Leg = [routeTitle: string, location: string, content: string]

/**
 * The order of `legs` sets their ids and dates. One digit is left for the leg, so a travelogue can
 * have nine at most: a tenth of 701 would be 7020 and be looked up under 702.
 */
export const travelogues: { id: number; title: string; uid: number; legs: Leg[] }[] = [
  {
    id: 701,
    title: '四天环青海湖，把夏天骑成了秋天',
    uid: 1002,
    legs: [
      [
        '西宁出发，翻过日月山',
        '青海省·日月山',
        `早上七点从西宁出发，气温只有十二度。出城以后一路爬坡，油菜花从山脚一直铺到云底下。69eb_dezur_abf9\n${img('riyue')}\n中午在倒淌河吃了一碗面片，老板说下午湖边会起风，劝我们早点赶路。\n${img('noodles')}\n傍晚第一眼看见湖，三个人都没说话。`,
      ],
      [
        '沿着南岸去黑马河',
        '青海省·黑马河',
        `今天只有八十公里，走走停停拍了一路。\n${img('shore')}\n航拍剪了一小段：\n[topic]9001@湖边的下午@tencent_video@/static/video/ride.mp4@${picture('drone').imgUrl}[/topic]\n日出的延时在这里：\nhttps://v.youku.com/v_show/id_XNTgwMzE2OA==.html`,
      ],
      [
        '茶卡盐湖的一场雨',
        '',
        `雨下了一整天，正好在客栈保养链条[微笑]\n出发前照着这份清单检查过：\n[topic]20003@出发前的保养清单@thread_detail[/topic]\n[topic]https://road.example/g315@国道315实时路况@link[/topic]`,
      ],
      [
        '从刚察回到西宁',
        '青海省·刚察',
        [
          '草原上的路笔直得看不到头。',
          '羊群过马路，等了十分钟。',
          '金银滩的风是甜的。',
          '最后一个垭口。',
          '全程七百二十公里，平安到家。',
        ]
          .map((words, index) => `${words}\n${img(`home-${index}`)}`)
          .join('\n'),
      ],
    ],
  },
  {
    id: 702,
    title: '皖南川藏线一日往返',
    uid: 3015,
    legs: [['七十二道拐', '安徽省·泾县', `弯道一个接一个，路面很干净。\n${img('bends')}`]],
  },
  { id: 703, title: '明年春天去海南', uid: 3010, legs: [] },
]

type Travelogue = (typeof travelogues)[number]

const daysAgo = (days: number) => Math.floor(Date.now() / 1000) - days * 86_400

const headOf = (call: Call, { id, title, uid }: Travelogue) => ({
  ...asAuthor(riderOf(uid)),
  followType: followTypeOf(call, uid),
  travelsId: id,
  travelsTitle: title,
  travelsCover: picture(`cover-${id}`),
  createDate: daysAgo(6),
})

/**
 * The first leg of 701 is 701 * 10 + 0 + 1 = 7011, dated twelve days back, and the next is a day
 * later. The pattern asks for '[/img' right after the file name, so the video's cover inside a
 * [topic] isn't taken for a picture of the leg.
 */
const legsOf = ({ id, legs }: Travelogue) =>
  legs.map(([routeTitle, location, content], index) => ({
    routeId: id * 10 + index + 1,
    routeTime: daysAgo(12 - index),
    routeTitle,
    location,
    content,
    image: [...content.matchAll(/travel\/([\w-]+)\.jpg\[\/img/g)].map(([, name]) => picture(name)),
  }))

/**
 * Null stands for an unknown id, the refusal for one that was taken down; `answer` runs only with
 * a travelogue in hand.
 */
function withTravelogue(id: number, answer: (travelogue: Travelogue) => unknown) {
  if (id === 704) return refuse(604002, '该游记已被作者删除')
  const travelogue = travelogues.find(other => other.id === id)
  return travelogue ? answer(travelogue) : null
}

export const calls: Area = {
  'GET web/fetchTravelsHead': call =>
    withTravelogue(Number(call.query.travelsId), travelogue => ({
      ...headOf(call, travelogue),
      routes: legsOf(travelogue).map(({ routeId }) => ({ routeId })),
    })),
  'GET web/fetchTravelsRoutes': ({ query }) => withTravelogue(Number(query.travelsId), legsOf),
  'GET web/fetchRouteDetail': call => {
    const id = Number(call.query.routeId)
    // 7012 gives 701. 7010 does so too, but no leg has that id and the answer is null.
    return withTravelogue(Math.floor(id / 10), travelogue => {
      const leg = legsOf(travelogue).find(({ routeId }) => routeId === id)
      if (!leg) return null
      const replyCounts = commentsOf(call, id).length
      // Likes and comments are kept under the leg's id; 7012 starts from (7012 % 10) * 23 = 46
      // likes before the visitor's own.
      return { ...headOf(call, travelogue), ...leg, ...likedBy(call, id, (id % 10) * 23), replyCounts }
    })
  },
}

/**
 * `commentsOf` starts a leg with twelve comments, hence legs times 12 as the count: 48 for 701, 0
 * for 703.
 */
export const sharedCalls: Area = {
  'GET web/fetchLabelRecommend': ({ query }) =>
    query.labeltype === 'travel_detail'
      ? travelogues
          .filter(({ id }) => String(id) !== query.itemid)
          .map(({ id, title, legs }) => ({ id, title, image: [picture(`cover-${id}`)], replycnt: legs.length * 12 }))
      : undefined,
}

export const examples: Example[] = [
  { address: '/routeshare/701', shows: '游记' },
  { address: '/routeshare/701?routeId=7012&share=true', shows: '带视频的行程', as: 'ios' },
  { address: '/routeshare/703', shows: '还没有行程' },
  { address: '/routeshare/704', shows: '已删除' },
  { address: '/route/7011', shows: '行程' },
  { address: '/route/7013', shows: '引用和链接', as: 'android', loggedIn: true },
]
