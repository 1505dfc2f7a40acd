/*
 * Serves ten topics and the moments posted under them, built from a few fixed texts and pictures.
 * A moment's id carries its topic's, so `momentsOf` can rebuild a topic's list for the page of
 * posts, for the detail of one moment and for other areas. Visitors change two things, the set of
 * followed topics and the moments they have posted; both are reached through the call, and later
 * answers read them back.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { asAuthor, riderAt, riderOf } from '../../data/riders.ts'
import { readerOf } from '../frame/accounts.ts'
import { listed, momentDetail, opened, pictures, type Moment } from './moments.ts'

/** Short topics 501 to 510. 502 has a link of its own and exactly one page, 503 nothing yet; 510 can't be followed; 599 is closed. */
const titles = [
  '川西小环线',
  '今天骑了多远',
  '雨天通勤',
  '318国道',
  '高原骑行装备',
  '带着帐篷去看折多山的第一场雪和日照金山',
  '新车日记',
  '油耗实测',
  '周末跑山',
  '夜骑',
]
/**
 * A topic's id is its place in `titles` plus this, so inserting or reordering titles renumbers
 * topics and detaches the entries below that are keyed by id.
 */
const firstId = 501
const momentCounts: Record<number, number> = { 501: 45, 502: 20, 503: 0 }

const picture = (name: string) => ({ type: 2, images: pictures(name) })

/**
 * Spread last over the computed detail, so a field here wins: 503 shows 12 views and not 503 * 257
 * = 129271.
 */
const particulars: Record<number, object> = {
  501: {
    intro:
      '成都出发，经康定、新都桥、丹巴、四姑娘山再回到成都，全程约九百公里。雪山、草原、藏寨一路都有，是很多骑士的第一条高原路线。把你的路书、照片和踩过的坑都留在这里吧。',
    mediaInfo: [
      picture('pass'),
      { type: 6, img: '/static/img/moment/valley.jpg', link: '/static/video/ride.mp4' },
      picture('town'),
      picture('camp'),
    ],
    imgCount: 128,
  },
  502: {
    intro: '十公里也算，记下今天的里程。',
    link: {
      id: 71,
      type: 'activity',
      content: '百日骑行打卡',
      img: '/static/img/moment/odometer.jpg',
      link: '/circle-explain',
    },
  },
  503: { logo: '', background: '', view: 12, labelList: [] },
}

const followed = remember(() => new Set<number>())
const posted = remember((): Moment[] => [])

const posts = [
  {
    content: '垭口风很大，但云散开的那一刻什么都值了。',
    imgs: pictures('pass', 'peak', 'flags'),
    location: '四川省·折多山',
  },
  { content: '早上六点出发，一路没有大车，二百八十公里只歇了两次。', imgs: [] },
  { content: '路边随手一停就是这样的风景。', imgs: pictures('roadside_1200_800') },
  { content: '这几天的全部家当，边箱刚好装下。', imgs: pictures('kit-1', 'kit-2', 'kit-3', 'kit-4') },
]

/** Ids of moments begin with their topic's. */
const perTopic = 10_000
/**
 * 5010044 gives 501. A value that isn't a number gives NaN, which matches no topic.
 */
const topicOf = (momentId: unknown) => Math.floor(Number(momentId) / perTopic)

/**
 * Generated moments run newest first, 4000, 16000, 36000 seconds old and so on; what the visitor
 * posted stands before them. A topic missing from `momentCounts` gets five, an unknown one has no
 * title and gets none.
 */
function momentsOf(call: Call, topicId: number): Moment[] {
  const title = titles[topicId - firstId]
  const first = Array.from({ length: title ? (momentCounts[topicId] ?? 5) : 0 }, (_, index) => {
    const post = posts[(index + topicId - 1) % posts.length]
    return {
      ...post,
      ...asAuthor(riderAt(index * 7 + topicId)),
      id: topicId * perTopic + index,
      type: 'moment_detail',
      dateline: Math.floor(Date.now() / 1000) - 4000 * (index + 1) ** 2,
      content: `#${title}# ${post.content}`,
    }
  })
  return [...posted(call).filter(({ id }) => topicOf(id) === topicId), ...first]
}

/** The topics as other areas list them. */
export const shortTopics = (call: Call) =>
  titles.map((title, index) => ({ id: firstId + index, title, isFollowed: followed(call).has(firstId + index) }))

export const momentsUnder = (call: Call, title: string) => momentsOf(call, firstId + titles.indexOf(title))

export const sharedCalls: Area = {
  [momentDetail]: call => opened(call, momentsOf(call, topicOf(call.query.id))),

  'POST app/newCircle': call => {
    const reader = readerOf(call)
    const index = titles.indexOf(String(call.body.name))
    if (!reader || index < 0) return undefined
    // Generated moments use offsets from 0 to 44, so 1000 and up is free: the visitor's first
    // post, if under 501, becomes 5011000. Nothing here removes a post, so the growing length
    // keeps the ids apart.
    posted(call).unshift({
      ...asAuthor(riderOf(reader.uid)),
      id: (firstId + index) * perTopic + 1000 + posted(call).length,
      type: 'moment_detail',
      dateline: Math.floor(Date.now() / 1000),
      content: `#${titles[index]}# 我也来报个到！`,
      imgs: pictures('first-ride'),
    })
    return null
  },
}

export const calls: Area = {
  'GET web/fetchShortTopicDetail': call => {
    // Without a usable `sid` the title decides; an unknown title has index -1, gives 500 and ends
    // in null below.
    const id = Number(call.query.sid) || firstId + titles.indexOf(call.query.title)
    const title = titles[id - firstId]
    // Asked before the title, since 599 has none and would be answered with null.
    if (id === 599) return refuse(404, '该话题已关闭')
    if (!title) return null
    const isFollowed = followed(call).has(id)
    const others = titles.map((name, index) => ({ id: firstId + index, name })).filter(label => label.id !== id)
    return {
      id,
      title,
      type: 0,
      logo: `/static/img/moment/topic-${id}.jpg`,
      background: `/static/img/moment/topic-${id}-wide.jpg`,
      view: id * 257,
      fans: (id === 503 ? 0 : 860) + Number(isFollowed),
      followType: Number(isFollowed),
      labelList: id === firstId ? others : others.slice(0, 2),
      labelCount: others.length,
      ...particulars[id],
    }
  },

  'GET web/fetchShortTopicPosts': call => {
    const moments = momentsOf(call, Number(call.query.topicId))
    // Paging goes by the last moment seen, so a new post at the front doesn't shift the next page.
    // An id that isn't found gives -1 + 1 = 0, the start; 45 moments with a limit of 20 come as
    // 20, 20 and 5.
    const start = moments.findIndex(({ id }) => String(id) === call.query.lastPartId) + 1
    return moments.slice(start, start + Number(call.query.limit)).map(moment => listed(call, moment))
  },

  'POST web/toggleShortTopicFollow': call => {
    const id = Number(call.body.sid)
    if (!readerOf(call)) return refuse(401, '请重新登录')
    if (id === 510) return refuse(403, '该话题暂不支持关注')
    // Just the number 1 follows; another value, the string '1' included, unfollows.
    followed(call)[call.body.type === 1 ? 'add' : 'delete'](id)
    return null
  },
}

export const examples: Example[] = [
  { address: '/topic-homepage?id=501', shows: '短话题', as: 'android', loggedIn: true },
  { address: '/topic-homepage?id=502', shows: '带活动链接' },
  { address: '/topic-homepage?title=雨天通勤', shows: '还没有动态' },
  { address: '/topic-homepage?id=599', shows: '已关闭' },
]
