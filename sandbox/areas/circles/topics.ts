/*
 * Answers a question topic's page, its viewpoints and the list of other topics to go on to, from
 * fixed data. Ids come in as strings and are compared as strings. The author count steers much of
 * the rest: it sets the view count, caps the author list and, when 0, turns the viewpoints into a
 * refusal.
 */
import { refuse, type Area, type Example } from '../../call.ts'
import { asAuthor, otherRiders, riderAt } from '../../data/riders.ts'
import { pictures } from './moments.ts'

/** Topics 321 (every kind of markup), 322 (no viewpoint yet), 323 and 324; 329 is closed. */
export const topics = [
  {
    id: 321,
    name: '你骑过最难忘的一条路是哪条？',
    detail: `不一定要远，不一定要美，说说为什么忘不了。
[img]/static/img/moment/road.jpg[/img]
先抛一块砖，这是上个月最多人收藏的一篇：
[topic]20001@川西小环线三天两夜，250也能翻过折多山@thread_detail[/topic]
[topic]https://road.example/g318@国道318实时路况@link@1@2[/topic]`,
    image: pictures('road'),
    authCounts: 1286,
    labList: [{ subject: '川西小环线', type: 'short_topic', businessId: 501 }],
  },
  { id: 322, name: '后视镜贴膜有用吗？', detail: '雨天总是看不清。', authCounts: 0 },
  { id: 323, name: '第一台机器人该买新的还是二手的？', detail: '预算两万，主要用来通勤。', authCounts: 532 },
  { id: 324, name: '冬天你还骑吗？', detail: '晒晒你的保暖办法。', authCounts: 97 },
]

/**
 * Shown on page '1' of a topic whose `authCounts` isn't 0; 322, an unknown topic and a later page
 * get refusal 604002.
 */
const viewpoints = [
  { content: '独库公路。一天里过了四个季节，到山顶手都冻僵了，还是舍不得走。', img: pictures('duku') },
  { content: '下班回家的那条沿江路，骑了六年，每天的晚霞都不一样。' },
  { content: '[topic]20001@川西小环线三天两夜@thread_detail[/topic]' },
  { content: '', image: pictures('roadside') },
]

const topicOf = (id: string) => topics.find(topic => String(topic.id) === id)
const coverOf = (id: number) => pictures(`topic-${id}`)

export const calls: Area = {
  'GET web/fetchTopicDetail': ({ query }) => {
    if (query.topicId === '329') return refuse(404, '该话题已关闭')
    const found = topicOf(query.topicId)
    if (!found) return null
    // Taken out so that they stand beside `topic` in the answer and not inside it. 321 has 1286 *
    // 18 + 12 = 23160 views, 322 has 12.
    const { authCounts, labList, ...topic } = found
    return {
      topic: { ...topic, pic: coverOf(topic.id)[0].imgUrl, viewcnt: authCounts * 18 + 12 },
      authCounts,
      authlist: otherRiders.slice(0, authCounts).map(asAuthor),
      labList,
    }
  },
  'GET web/fetchTopicViewpoints': ({ query }) =>
    topicOf(query.topicId)?.authCounts && query.page === '1'
      ? viewpoints.map((viewpoint, index) => ({ ...viewpoint, ...asAuthor(riderAt(index * 3)), id: 3210 + index }))
      : refuse(604002, '还没有人发表观点'),
}

/**
 * Label types other than 'topic_detail' get undefined here; travelogues.ts answers the same call
 * for 'travel_detail'.
 */
export const sharedCalls: Area = {
  'GET web/fetchLabelRecommend': ({ query }) =>
    query.labeltype === 'topic_detail'
      ? topics
          .filter(({ id }) => String(id) !== query.itemid)
          .map(({ id, name, authCounts }) => ({ id, title: name, image: coverOf(id), replycnt: authCounts }))
      : undefined,
}

export const examples: Example[] = [
  { address: '/topic/321', shows: '话题' },
  { address: '/topic/322', shows: '还没有观点', as: 'android' },
  { address: '/topic/329', shows: '已关闭' },
]
