/*
 * Answers for articles, moments, topics, opinions and videos, and for the lists and previews
 * around them. `detail` is the centre: it looks an id up among the articles, then among `items`,
 * and adds likes, comment count and follow state from threads.ts and accounts.ts. An article's
 * answer carries no markup but the address of a file, which a second call fetches here. What a
 * visitor of the mini program does is kept apart from the likes in threads.ts and laid over the
 * detail when a token comes with the request.
 */
import { file, refuse, remember, type Area, type Call } from '../../call.ts'
import { asAuthor, riderOf } from '../../data/riders.ts'
import { paragraph, picture, recordWith } from '../../offline-articles.ts'
import { followTypeOf } from '../frame/accounts.ts'
import { commentsOf, likedBy } from './threads.ts'

/**
 * Content items by id. Articles, "/details-article/…":
 * - 301: rich markup, gifts, goods, links, related articles; links to 302
 * - 302: a modification case of the rider's own
 * - 303: five pictures, videos of the outside site and in the cloud; 304: two hundred pictures
 * - 305: its markup can't be had
 * Moments, "/circle-article/…":
 * - 311: pictures, a circle, topics, a place, a vehicle for sale ("?sourceType=1" notes it)
 * - 312: passes on an article; 313: a video, goods, an article, a link
 * Others, shown there too: 321 a topic with 23 answers, 322 one without, 331 an opinion, 341 a video
 * 404 was deleted; any other id: nothing there.
 * "/growth-news-detail?id=351"; "/preview-article?key=draft", any other key has expired.
 */
const weilan = asAuthor(riderOf(1002))
const zhou = asAuthor(riderOf(3006))

/**
 * Used in a constant such as `items`, this is worked out once at load, so those entries age while
 * the process runs; `albumOf` calls it afresh.
 */
const hoursAgo = (hours: number) => Math.floor(Date.now() / 1000 - hours * 3600)
const images = (...names: string[]) =>
  names.map(name => ({ imgUrl: `/static/img/moment/${name}.jpg`, imgOrgUrl: `/static/img/moment/${name}.jpg` }))
/**
 * A content part of type '1'; `more` adds fields beside the words, such as the topic list that
 * goes with '#川西小环线#'.
 */
const text = (content: string, more = {}) => ({ type: '1', content, ...more })

/**
 * 239 - 30 - 12 = 197: the last price is written out, so it has to be kept in step by hand.
 */
const gloves = {
  goodsType: 1,
  firstImg: '/static/img/goods/gloves.png',
  goodsName: '山野 透气防摔骑行手套 夏季触屏款',
  sellPrice: 239,
  couponAmount: 30,
  remitAmount: 12,
  discountsPrice: 197,
}
const helmet = {
  goodsType: 3,
  firstImg: '/static/img/goods/helmet.png',
  goodsName: '云盔 揭面盔 双镜片 大视野',
  discountsPrice: 899,
}

/**
 * Builds one paragraph and one picture per stop, numbered from 1, so 304 runs from stop-1 to
 * stop-200.
 */
const album = (pictures: number) =>
  Array.from(
    { length: pictures },
    (_, index) =>
      paragraph(`第${index + 1}站。路在脚下，也在前轮前面。停下来拍一张，喝口水，再继续往山里走。`) +
      picture(`stop-${index + 1}`, `第${index + 1}张`),
  ).join('\n')

const videos = `
  <div class="youkuplayers" id="id_XNTgwMzE2NA"></div>
  <div id="id_video_container" data-id="5285890;1"></div>
  <div id="id_video_container" data-id="5285891;1"></div>`

const linkBox =
  '<div class="url-mes"><i></i><p><a href="https://guide.velorn.example/routes">https://guide.velorn.example/routes</a></p></div>'

const albums: Record<string, number> = { 303: 5, 304: 200 }
/**
 * Undefined for an id that isn't in `albums`, which lets callers go on to `recordWith`. Title and
 * markup both take their count from `albums`, and 303 alone has the videos at its end.
 */
const albumOf = (id: string) =>
  albums[id] && {
    id,
    ...weilan,
    title: `一路上的${albums[id]}张照片`,
    dateline: hoursAgo(50),
    updateTime: 0,
    viewcnt: 4210,
    original: '1',
    webData: album(albums[id]) + (id === '303' ? videos : ''),
  }

/** What stands around the longest article. */
const extras = {
  imgOriginal: '/static/img/article/cover-lake.jpg',
  info: '两天一夜，四百二十公里，山路占了一大半',
  link: [
    {
      id: 1055,
      relationType: 'car_detail',
      content: '晨驰 远征490',
      minPrice: '32950.00',
      maxPrice: '37550.00',
      score: '9.2',
      images: [{ imgUrl: '/static/img/vehicle/enduro/1055.png' }],
    },
    {
      id: 1037,
      relationType: 'car_detail',
      content: '北野 跃龙890',
      minPrice: '',
      maxPrice: '',
      images: [{ imgUrl: '/static/img/vehicle/cruiser/1037.png' }],
    },
  ],
  mallGoodsList: [gloves, helmet],
}

/**
 * `likes` is required because `detail` counts the visitor's own like on top of it. The ids also
 * key comments and likes, so one must not be shared with an article or a thread.
 */
const items: { id: number; likes: number; [field: string]: unknown }[] = [
  {
    id: 311,
    type: 'moment_detail',
    ...zhou,
    title: '',
    dateline: hoursAgo(3),
    updateTime: hoursAgo(3),
    viewcnt: 1830,
    likes: 46,
    cityName: '成都市',
    content: [
      text(
        '#川西小环线# 第三天，折多山垭口放晴了。风很大，机器人站着都在晃，但是值得。\n路书在这里 https://road.example/g318 ，国庆前去的抓紧。',
        { shortTopicList: [{ id: 501, shortContent: '川西小环线' }] },
      ),
      { type: '2', images: images('pass', 'snow', 'flags', 'camp', 'noodles') },
    ],
    hoopId: 81,
    hoopLogo: '/static/img/forum/81.png',
    hoopName: '成都骑士圈',
    circleList: [
      { shortTopicId: 501, name: '川西小环线' },
      { shortTopicId: 502, name: '今天骑了多远' },
    ],
    location: '甘孜藏族自治州 · 折多山垭口',
    link: [
      {
        id: 9001,
        relationType: 'used_car',
        content: '2022款 山岳 ADV 800，1.2万公里',
        images: [{ imgUrl: '/static/img/vehicle/13/2.png' }],
      },
    ],
  },
  {
    id: 312,
    type: 'moment_detail',
    ...zhou,
    title: '',
    dateline: hoursAgo(26),
    viewcnt: 402,
    likes: 9,
    content: [text('写得真好，想去。')],
    essayDetailNest: {
      id: 311,
      autherid: 1002,
      auther: '蔚蓝骑行日记',
      title: '从杭州到千岛湖：两天一夜，一百多个弯',
      content: [
        text('老路有茶园、有村口的早点铺，还有一百多个弯。'),
        { type: '2', images: images('tea', 'bridge', 'lake') },
      ],
    },
  },
  {
    id: 313,
    type: 'moment_detail',
    ...zhou,
    title: '夏天的手套怎么选',
    dateline: hoursAgo(70),
    viewcnt: 5120,
    likes: 130,
    original: '1',
    content: [
      text('三双手套，两个月，六千公里。先说结论：透气和防摔可以都要。'),
      { type: '6', link: '/static/video/gloves.mp4', img: '/static/img/moment/gloves.jpg', vodType: 'x540x960' },
      { type: '9', content: JSON.stringify(gloves) },
      { type: '11', article: { id: 301, title: '千岛湖', replyCnt: 0, author: '蔚蓝' } },
      { type: '8', link: 'https://guide.velorn.example/gloves' },
    ],
  },
  {
    id: 321,
    type: 'topic_detail',
    ...weilan,
    title: '你骑过最难忘的一条路是哪条？',
    dateline: hoursAgo(200),
    viewcnt: 23_000,
    likes: 0,
    content: [text('不一定要远，不一定要美，说说为什么忘不了。'), { type: '2', images: images('road') }],
  },
  {
    id: 322,
    type: 'topic_detail',
    ...weilan,
    title: '后视镜贴膜有用吗？',
    dateline: hoursAgo(2),
    viewcnt: 12,
    likes: 0,
    content: [text('雨天总是看不清。')],
  },
  {
    id: 331,
    type: 'opinion_detail',
    ...zhou,
    title: '新手的第一台机器人，要不要买新的？',
    relatedid: 322,
    askNum: 18,
    dateline: hoursAgo(30),
    viewcnt: 860,
    likes: 21,
    content: [
      text('我的看法是：第一台买二手。你一定会摔，也一定会换。'),
      { type: '3', images: images('garage'), content: '我的第一台，二手，摔过三次' },
    ],
  },
  {
    id: 341,
    type: 'video_detail',
    ...weilan,
    title: '一分钟看懂压弯',
    dateline: hoursAgo(15),
    viewcnt: 98_000,
    likes: 1204,
    content: [
      { type: '6', link: '/static/video/lean.mp4', img: '/static/img/moment/lean.jpg' },
      text('看向出弯点，身体跟着眼睛走。'),
    ],
  },
]

/** What users of the mini program have done. Their token "expired" is refused. */
const inMiniProgram = remember(() => ({ praise: false, collect: false }))
/**
 * Wraps a handler so that it runs unless the body's token is exactly 'expired'; a missing token
 * passes as well.
 */
const asMiniUser = (act: (call: Call) => unknown) => (call: Call) =>
  call.body.token === 'expired' ? refuse(401, '登录已过期') : act(call)

/**
 * 305 borrows the record of 302 and changes id and title. The file call doesn't come through here
 * but looks 305 up under its own id, so the borrowed markup isn't what it serves.
 */
function articleWith(id: string): Record<string, unknown> | undefined {
  if (id === '305') return { ...recordWith(302), id, title: '正文丢失的文章' }
  return albumOf(id) || recordWith(id)
}

/** An article's record holds its text in short; the article itself lies elsewhere. */
const essayOf = (id: string, article: Record<string, unknown>) => ({
  ...article,
  type: 'essay_detail',
  content: [text(String(article.title))],
  webData: undefined,
  webHtmlDownloadUrl: `/resource/article/${id}.html`,
})

/**
 * The answer is put together by spreading, and later fields win: the item, the extras for 301, the
 * counts, then the mini program's flags. Null means that neither an article nor an item has the
 * id.
 */
function detail(call: Call) {
  const { id, token } = call.query
  if (id === '404') return refuse(404, '内容已被作者删除')
  const article = articleWith(id)
  const item = article ? essayOf(id, article) : items.find(other => String(other.id) === id)
  if (!item) return null
  // An article without `likes` of its own starts from 326. Moment 311 starts from 46 and shows 47
  // once the visitor likes it.
  const { praise, praisecnt } = likedBy(call, id, 'likes' in item ? item.likes : 326)
  // Asking for the count creates the comments if there are none yet, twelve for an id that isn't a
  // thread's. With a token, the flag `praise` replaces the 1 or 0 from `likedBy`, while the number
  // of likes stays.
  return {
    ...item,
    ...(id === '301' && extras),
    praisecnt,
    praiseCounts: praisecnt,
    replycnt: commentsOf(call, id).length,
    followType: followTypeOf(call, 'autherid' in item ? String(item.autherid) : ''),
    praise,
    ...(token && inMiniProgram(call)),
  }
}

/**
 * `more` is spread last, which is how 302 turns `digest` from 0 to 1.
 */
const recommended = (id: number, subject: string, praisecnt: number, more = {}) => ({
  id,
  type: 'essay_detail',
  subject,
  praisecnt,
  digest: 0,
  img: [{ imgUrl: `/static/img/article/related-${id}.jpg` }],
  imageCount: 6,
  ...more,
})

/**
 * Index 0 has 90 likes and is an hour old at load, index 22 has 24 likes and is 155 hours old.
 * Indexes divisible by 3 have a picture, and `imgNum` has to agree with `images`.
 */
const answers = Array.from({ length: 23 }, (_, index) => ({
  id: 3400 + index,
  type: 'opinion_detail',
  ...(index % 2 ? zhou : weilan),
  praisecnt: 90 - index * 3,
  dateline: hoursAgo(index * 7 + 1),
  content: [
    '川藏线，理塘到巴塘那一段，天黑得很慢。',
    '家门口的江堤，每天下班都骑。',
    '独库公路，一天过四季。',
    '海南东线，风是甜的。',
  ][index % 4],
  images: index % 3 ? [] : images(`answer-${index}`),
  imgNum: index % 3 ? 0 : 1,
}))

/**
 * The mini program sends 'collect' to praise but the number 1 to collect; another code switches
 * the flag off. `void` keeps the assigned value out of the answer.
 */
export const calls: Area = {
  'GET forum/wap/public/businessEssayController/action-22004': detail,
  'GET resource/article/:file': ({ params }) => {
    // Undoes the address that `essayOf` builds: '303.html' becomes '303', which is then looked up
    // among the albums first.
    const id = params.file.replace('.html', '')
    return file((albumOf(id) || recordWith(id))?.webData)
  },
  'GET web/fetchRecommendFeed': () => [
    recommended(302, '墨绿色的一周：ADV 外观改装记录', 812, { digest: 1 }),
    recommended(303, '一路上的五张照片', 46),
    recommended(304, '雨天骑行，先学会慢', 12_400),
  ],
  'GET web/fetchTopicAnswers': ({ query }) => {
    // Sorting works in place, so a copy is sorted and the shared `answers` keeps its order.
    // `digest` '3' puts the newest first, another value the most liked; a topic other than 321 has
    // no answers.
    const sorted =
      query.id === '321'
        ? [...answers].sort((one, other) =>
            query.digest === '3' ? other.dateline - one.dateline : other.praisecnt - one.praisecnt,
          )
        : []
    // `replyNum` is the full count, 23, though the list stops at 20.
    return { replyNum: sorted.length, replyList: sorted.slice(0, 20) }
  },
  'GET web/fetchLinkedArticle': ({ query }) => {
    // Doesn't ask `albumOf`, so 303 and 304 get whatever `recordWith` has under their ids.
    const article = recordWith(query.id)
    return article && { ...article, replycnt: 36, content: [{ type: '2', images: images('lake') }] }
  },
  'GET web/fetchArticlePreview': ({ query }) =>
    query.previewKey === 'draft' ? recordWith(301)?.webData + linkBox : refuse(410, '预览已过期，请重新生成'),
  'GET web/fetchGrowthNewsDetail': ({ query }) =>
    query.id !== '351'
      ? null
      : {
          id: 351,
          original: '1',
          img: '/static/img/article/news.jpg',
          content: JSON.stringify([
            { type: '4', content: '新国标实施，这些变化和你有关' },
            text('从下个月起，新出厂的机器人将统一加装前后刹车联动。'),
            { type: '3', images: images('factory'), content: '总装线上的最后一次检查' },
            text('已经上路的不受影响。'),
            { type: '4', content: '全文见 https://standards.example/StandardForTwoWheelersBrakesLightsAndTyres2024' },
          ]),
        },
  'POST web/praiseFromMiniProgram': asMiniUser(
    call => void (inMiniProgram(call).praise = call.body.code === 'collect'),
  ),
  'POST web/collectFromMiniProgram': asMiniUser(call => void (inMiniProgram(call).collect = call.body.code === 1)),
  'POST web/copyMiniProgramCommand': asMiniUser(({ body }) => ({
    essayCommand: `复制这段话，打开小程序看文章 ￥VE${body.essayId}￥`,
  })),
  'POST web/reportExposures': () => null,
}
