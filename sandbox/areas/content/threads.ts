/*
 * Keeps the comments and likes of content, here and for other areas, and serves the forum threads.
 * `commentsOf` creates an item's replies when they are first asked for and hands out the kept
 * list, which `add` and the delete call then change in place, so counts follow at once. Likes
 * stand in a separate set and are added to a fixed number when an answer is built. Both stores are
 * reached through the call.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { otherRiders, riderOf, type Rider } from '../../data/riders.ts'
import { followTypeOf, readerOf } from '../frame/accounts.ts'

/**
 * Threads, and the comments and likes of all content. Threads by id:
 * - 20001: long, with every kind of markup, 47 replies
 * - 20002: short, no reply yet
 * - 20003: the rider's own
 * - 20404: taken down; any other id: nothing there
 * A text with "广告" in it is refused.
 */
const writers = otherRiders.slice(0, 6)
const rider = riderOf(1001)

const picture = (name: string) => ({
  imgOrgUrl: `/static/img/thread/${name}.jpg`,
  imgUrl: `/static/img/thread/${name}_600.jpg`,
})
const written = (days: number) => Math.floor(Date.now() / 1000) - days * 86_400

const trip = `　　从成都出发，走国道318，翻过二郎山、折多山，第三天傍晚到了新都桥。一路上天气比预报好太多，只有垭口飘了点小雪。

出发前把[topic]20003@保养清单@thread_detail[/topic]过了一遍，也推荐新手先看[topic]20002@第一次跑高原要准备什么[/topic]。

[img]/static/img/thread/pass.jpg[/img]

第一天 成都 — 康定
路况很好，隧道多，记得提前开灯。午饭在泸定，桥边那家豆花饭[微笑]人均20块。

[img=1200,800]/static/img/thread/town.jpg[/img]

第二天 康定 — 新都桥
[b]海拔一下子上到4298米[/b]，机器人明显没劲，动力大概少了三成，慢慢爬就好。
[url=https://weather.example/kangding]沿途天气[/url]和[url=https://map.example/318]路书[/url]我都整理好了。

[topic]https://road.example/g318@国道318实时路况@link@1@2[/topic]

[img]/static/img/thread/valley.jpg[/img]

行车记录剪了一小段，风声有点大：
[flash]https://player.youku.com/player.php/sid/XNTgwMzE2/v.swf[/flash]

第三天起就是一直下坡，刹车片磨损比平时快，出发前一定检查。有什么想问的直接回帖，我看到都会回。`

/**
 * `replies` is just the number to start with; `replycnt` in the answer comes from the kept list.
 * `labels` holds subject, type and id in that order.
 */
export const threads = [
  {
    id: 20001,
    fid: 81,
    forumname: '川藏线',
    subject: '川西小环线三天两夜，250也能翻过折多山',
    writer: writers[0],
    days: 2,
    content: trip,
    imgThumbs: ['pass', 'town', 'valley', 'camp'].map(picture),
    imgs: [picture('camp')],
    replies: 47,
    likes: 326,
    labels: [
      ['318国道', 'short_topic', 501],
      ['川藏线装备', 'thread_detail', 20002],
    ],
  },
  {
    id: 20002,
    fid: 12,
    forumname: '新手上路',
    subject: '第一次跑高原要准备什么',
    writer: writers[1],
    days: 9,
    content: '下个月想去高原，机器人是通勤的小踏板，除了雨衣和手套，大家还会带什么？',
    imgThumbs: [],
    imgs: [],
    replies: 0,
    likes: 3,
    labels: [],
  },
  {
    id: 20003,
    fid: 12,
    forumname: '新手上路',
    subject: '出发前的保养清单',
    writer: rider,
    days: 30,
    content: '机油、链条、刹车片、胎压、灯光，五样看完再出门。',
    imgThumbs: [],
    imgs: [],
    replies: 6,
    likes: 41,
    labels: [],
  },
]

interface Reply {
  id: number
  pid: number
  tid: string
  position: number
  autherid: number
  auther: string
  autherimg: string
  dateline: number
  wholeMessage: string
  title: string
  /** The comment that is answered */
  sourceid?: number
  praisecnt: number
}

const texts = [
  '写得太细了，收藏了，国庆就照这个走。',
  '请问折多山那段现在还有暗冰吗？',
  '250能上去就放心了[微笑]我的也是这个排量。',
  '去年走过同一条路，补一张图：\n[img]/static/img/thread/reply.jpg[/img]',
  '装备可以看[topic]20003@这个清单[/topic]和[url=https://road.example/]路况[/url]，都用得上。',
  '新都桥住哪里比较方便停机器人？',
]

/**
 * One counter for the comments of all items, since likes of content and comments lie in one set
 * and `add` finds a comment by its number alone. Starting at 900000 keeps clear of the thread ids.
 */
let lastId = 900_000

/**
 * `position` also sets the likes: 9 % 7 = 2. A reply to a comment carries that comment's author
 * and words in `title`, copied at this moment, so they outlast its deletion.
 */
function reply(tid: string, writer: Rider, position: number, wholeMessage: string, days = 0, answered?: Reply): Reply {
  const id = ++lastId
  return {
    id,
    pid: id,
    tid,
    position,
    autherid: writer.uid,
    auther: writer.nickname,
    autherimg: writer.avatar,
    dateline: written(days),
    wholeMessage,
    title: answered ? `[auther]${answered.autherid}#${answered.auther}[/auther]${answered.wholeMessage}` : '',
    sourceid: answered?.id,
    praisecnt: position % 7,
  }
}

/**
 * `??` matters in the count: 20002 has 0 replies and must not fall through to 12. Steps of 5
 * through six writers give 0, 5, 4, 3, 2, 1, so neighbours differ. The six replies of 20003 are
 * 24, 20, 16, 12, 8 and 4 hours old when created.
 */
function firstReplies(tid: string, given?: string[]) {
  const count = given?.length ?? threads.find(({ id }) => String(id) === tid)?.replies ?? 12
  return Array.from({ length: count }, (_, index) =>
    reply(
      tid,
      writers[(index * 5) % writers.length],
      index + 2,
      given?.[index] ?? texts[index % texts.length],
      (count - index) / count,
    ),
  )
}

const repliesByItem = remember(() => new Map<string, Reply[]>())

/** The comments of any content item, for areas that tell how many there are. `first`: its texts at the start. */
export function commentsOf(call: Call, item: string | number, first?: string[]) {
  // `first` counts only until the list exists. An emptied list is kept as well, so deleted
  // comments don't come back. Numbers and strings share a key through `String`.
  const kept = repliesByItem(call)
  const replies = kept.get(String(item)) ?? firstReplies(String(item), first)
  kept.set(String(item), replies)
  return replies
}

const likesOf = remember(() => new Set<string>())
/** Whether the visitor likes a content item or a comment, and how many do with them. */
export const likedBy = (call: Call, id: string | number, others: number) => {
  const isLiked = likesOf(call).has(String(id))
  return { praise: isLiked ? 1 : 0, praisecnt: others + (isLiked ? 1 : 0) }
}

/** Adds what a rider wrote to the item, or to the one whose comment is answered. */
function add(call: Call, item: unknown, answeredId: unknown, content: unknown) {
  const account = readerOf(call)
  if (!account) return refuse(401, '请重新登录')
  if (String(content).includes('广告')) return refuse(5001, '内容包含违规信息，请修改后再试')
  // Searches the lists created so far, so the answered comment must come from an earlier request;
  // if it isn't found, the text is added as a plain comment.
  const all = [...repliesByItem(call).values()].flat()
  const answered = all.find(({ pid }) => String(pid) === String(answeredId))
  // The item given wins; without one the answered comment tells where the text belongs.
  const tid = String(item || answered?.tid)
  const replies = commentsOf(call, tid)
  const writer = { ...rider, uid: account.uid, nickname: account.nickname, avatar: account.avatar }
  // The first replies to 20001 hold positions 2 to 48, so the next one gets 47 + 2 = 49.
  const added = reply(tid, writer, replies.length + 2, String(content), 0, answered)
  replies.push(added)
  return added
}

function like(call: Call) {
  if (!readerOf(call)) return refuse(401, '请重新登录')
  const { id, realityid, code } = call.body
  // `realityid` wins over `id` when both are sent. The code 'collect' likes, another one takes the
  // like back.
  likesOf(call)[code === 'collect' ? 'add' : 'delete'](String(realityid || id))
  return null
}

function replyPage(call: Call) {
  const { tid, page, limit = '20', sort, master } = call.query
  // Undefined for content that isn't a thread, and then `master` '1' leaves no comment over.
  const author = threads.find(({ id }) => String(id) === tid)?.writer.uid
  const shown = commentsOf(call, tid).filter(({ autherid }) => master !== '1' || autherid === author)
  const sorted = sort === '1' ? [...shown].reverse() : shown
  const from = (Number(page) - 1) * Number(limit)
  // An empty first page is a valid answer, so only a later one is refused. With 47 replies in
  // twenties, page 3 starts at 40 and holds 7; page 4 would start at 60.
  if (from && from >= sorted.length) return refuse(604002, '没有更多回复了')
  return sorted
    .slice(from, from + Number(limit))
    .map(comment => ({ ...comment, ...likedBy(call, comment.pid, comment.praisecnt) }))
}

export const calls: Area = {
  'GET forum/public/motorthreadController/action-20058v2': call => {
    if (call.query.tid === '20404') return refuse(404, '该帖子已被删除')
    const thread = threads.find(({ id }) => String(id) === call.query.tid)
    if (!thread) return null
    // Taken out because the answer has them in another form: the writer as flat fields, days as a
    // time, likes as a count, labels as objects.
    const { writer, days, likes, labels, ...record } = thread
    return {
      thread: {
        ...record,
        ...likedBy(call, thread.id, likes),
        forumimg: `/static/img/forum/${thread.fid}.png`,
        replycnt: commentsOf(call, thread.id).length,
        dateline: written(days),
        autherid: writer.uid,
        auther: writer.nickname,
        autherimg: writer.avatar,
        gender: writer.gender,
        followType: followTypeOf(call, writer.uid),
        labels: labels.map(([subject, type, businessId]) => ({ subject, type, businessId })),
      },
    }
  },
  'GET forum/public/motorpostController/action-20021v2': replyPage,
  'GET reply/public/motorpostController/action-20021v2': replyPage,
  'GET reply/public/motorpostController/action-20022v3': replyPage,

  'POST forum/public/motorthreadController/action-20069v2': like,
  'POST reply/public/motorthreadController/action-20069v2': like,
  'POST forum/public/motorthreadController/action-20063': call =>
    add(call, call.body.tid, call.body.realityid, call.body.content),
  'POST forum/public/motorpostController/action-20023v2': call =>
    add(call, call.body.repostid, call.body.realityid, call.body.content),
  'POST web/postComment': call => add(call, call.body.relatedId, call.body.replyId, call.body.content),
  'POST forum/public/motorpostController/action-20025': call => {
    // Number and author must match in the same comment, so someone else's comment and a logged-out
    // visitor both end in the refusal. Past that point the list surely holds the comment, and
    // `findIndex` can't give -1.
    const own = [...repliesByItem(call).values()].find(replies =>
      replies.some(({ id, autherid }) => String(id) === String(call.body.id) && autherid === readerOf(call)?.uid),
    )
    if (!own) return refuse(403, '只能删除自己的评论')
    own.splice(
      own.findIndex(({ id }) => String(id) === String(call.body.id)),
      1,
    )
    return null
  },
}
