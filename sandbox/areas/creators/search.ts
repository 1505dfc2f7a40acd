/*
 * Searches the data of the other areas and lets a reader subscribe to forums. A search gathers
 * entries from each source into groups by type, matches them against the key, pages each group on
 * its own and drops the empty ones. The set of subscribed forums is changed by one call and read
 * when the forum group is built, so a later search shows the new state.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { riderOf, riders, type Rider } from '../../data/riders.ts'
import { brands, modelRow, models } from '../../data/vehicles.ts'
import { momentsUnder, shortTopics } from '../circles/short-topics.ts'
import { topics } from '../circles/topics.ts'
import { travelogues } from '../circles/travelogues.ts'
import { threads } from '../content/threads.ts'
import { followTypeOf, readerOf } from '../frame/accounts.ts'
import { articlesOf } from './home.ts'
import { pageOf, secondsAgo } from './lists.ts'

/** Finds what the other areas show. The query "违禁词" is refused. */
const forums = [
  { id: 81, subject: '川藏线' },
  { id: 12, subject: '新手问答' },
]
/**
 * Holds forum ids as numbers. has compares without converting, so a text id put in here would not
 * be found.
 */
const subscribed = remember(() => new Set<number>())

const by = ({ nickname, avatar, gender, city }: Rider) => ({
  auther: nickname,
  avatar,
  gender,
  location: city,
  createDate: secondsAgo(30),
})
const cover = (id: number) => `/static/img/moment/topic-${id}.jpg`

/**
 * The three named fields are the ones a search can match; the rest passes through to the answer.
 */
type Entry = { title?: string; subject?: string; auther?: string; [field: string]: unknown }

/**
 * Built anew for each search, as follow states can change in between. The order of the keys is the
 * order of the groups in the answer. The values of followType differ by type: a followed forum has
 * 0, a followed short topic 1, and both have 2 otherwise.
 */
const groupsOf = (call: Call): Record<string, Entry[]> => ({
  car_detail: models.map(modelRow).map(({ goodId, brandName, goodName, goodPic, minPrice, maxPrice }) => ({
    id: goodId,
    subject: `${brandName} ${goodName}`,
    img: [{ imgUrl: goodPic }],
    vodSize: minPrice,
    vodType: maxPrice,
    trialRun: goodId % 3 === 0,
  })),
  brand_detail: brands.map(({ brandId, brandName, brandLogo }) => ({
    id: brandId,
    subject: brandName,
    img: [{ imgUrl: brandLogo }],
  })),
  forum_detail: forums.map(forum => ({
    ...forum,
    img: [{ imgUrl: `/static/img/forum/${forum.id}.png` }],
    followType: subscribed(call).has(forum.id) ? 0 : 2,
  })),
  user_detail: riders.map(rider => ({
    ...by(rider),
    uid: rider.uid,
    autherId: rider.uid,
    followType: followTypeOf(call, rider.uid),
  })),
  short_topic: shortTopics(call).map(({ id, title, isFollowed }) => ({
    id,
    title,
    subject: title,
    img: id === 503 ? '' : cover(id),
    followType: isFollowed ? 1 : 2,
  })),
  thread_detail: threads.map(({ id, subject, writer }) => ({
    ...by(writer),
    tid: id,
    title: subject,
    digest: id % 2,
    img: cover(id),
  })),
  travel_detail: travelogues.map(({ id, title, uid }) => ({ ...by(riderOf(uid)), id, title, img: cover(id) })),
  news_detail: articlesOf(1002).map(({ id, subject }) => ({
    ...by(riderOf(1002)),
    id,
    infoType: 'essay_detail',
    title: subject,
    img: cover(id),
  })),
  topic_detail: topics.map(({ id, name, authCounts }) => ({ id, title: name, participateNum: authCounts })),
  moment_detail: shortTopics(call)
    .flatMap(({ title }) => momentsUnder(call, title).slice(0, 3))
    .map(({ id, content, autherid }) => ({
      ...by(riderOf(Number(autherid))),
      id,
      title: String(content),
      thumbImages: [cover(Number(id))],
    })),
})

/**
 * The key has to be sent, since it is lowercased without a check; an empty one matches every
 * entry.
 */
function search(call: Call) {
  const { key } = call.query
  if (key === '违禁词') return refuse(1, '该关键词无法搜索')
  // Looks at the first field present, not at all three. A thread is matched by its subject line
  // and not by its writer's name, while a user, having only auther, is matched by nickname.
  const matches = ({ subject, title, auther }: Entry) =>
    (subject ?? title ?? auther ?? '').toLowerCase().includes(key.toLowerCase())
  // The same page number applies to each group, so a short group vanishes from page 2 while a long
  // one goes on. The entry is spread after infoType, which lets news keep its own essay_detail
  // inside the group news_detail.
  return Object.entries(groupsOf(call))
    .map(([type, entries]) => ({
      type,
      list: pageOf(entries.filter(matches), call).map(entry => ({ infoType: type, ...entry })),
    }))
    .filter(({ list }) => list.length)
}

/**
 * The hot list picks models by position and so needs at least 59 of them.
 */
export const calls: Area = {
  'GET forum/public/searchController/action-2000101V3': search,
  'GET carport/goods/hot/list': () => [2, 14, 23, 31, 47, 58].map(place => modelRow(models[place])),
  'GET web/fetchHotShortTopics': call =>
    pageOf(shortTopics(call), call).map(({ id, title }) => ({ id, title, logo: id === 503 ? '' : cover(id) })),
  'GET forum/public/motorotherController/action-20085': call =>
    shortTopics(call)
      .slice(0, 5)
      .map(({ id, title }) => ({ businessId: id, type: 'short_topic', subject: title })),
  'POST forum/public/motorthreadController/action-20068': call => {
    // Checked before the set is touched, so a call without a login changes nothing.
    if (!readerOf(call)) return refuse(401, '请重新登录')
    // Any code other than collect unsubscribes. Repeating either request leaves the set as it is.
    subscribed(call)[call.body.code === 'collect' ? 'add' : 'delete'](Number(call.body.id))
    return null
  },
}

export const examples: Example[] = [
  { address: '/search?type=car', shows: '搜索机器人' },
  { address: '/search?type=circle', shows: '搜索短话题、动态、用户', as: 'android', loggedIn: true },
  { address: '/search?type=thread-forum', shows: '搜索帖子、版块' },
  { address: '/search?type=all', shows: '搜索全部' },
]
