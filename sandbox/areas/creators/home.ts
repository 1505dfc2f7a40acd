/*
 * Generates the moments, articles and videos of riders and serves them in lists, as single items
 * and as article pages. Nothing is stored: an id holds the kind, the author and the position, so
 * an item is found again by rebuilding its author's list. The detail of an article links to a page
 * that is rendered from the same id. Other areas take their articles from here through articlesOf.
 */
import { file, page, type Area, type Call, type Example } from '../../call.ts'
import { asAuthor, riderOf } from '../../data/riders.ts'
import { modelRow, models } from '../../data/vehicles.ts'
import { paragraph, picture } from '../../offline-articles.ts'
import { momentDetail, opened, pictures } from '../circles/moments.ts'
import { circles } from '../circles/previews.ts'
import { shops } from '../vehicles/dealers.ts'
import { pageOf, secondsAgo } from './lists.ts'

/** Every rider has moments and articles of their own, except 3020. 3011 has every tab; 404 is gone. */
const titles = [
  '磨合期一千公里，说说真实感受',
  '雨天通勤的六件装备',
  '周末两百公里：山路、面馆和一场晚霞',
  '自己动手换链条',
  '新手最容易忽略的三个弯道习惯',
]
const sayings = [
  '下班绕了点远路，江边的风正好。',
  '洗完车就下雨，老规矩了。',
  '早上六点出发，山顶还没有别人。',
  '换了新胎，过弯踏实多了。',
]
/**
 * Applies to each kind separately; a rider not named here has six. The 0 survives because the
 * lookup uses ??. Above 48 items viewcnt would turn negative, as it falls by 270 per item from
 * 12,800.
 */
const counts: Record<number, number> = { 3011: 45, 3020: 0 }

/** An id tells its author and kind: 1 moment, 2 article, 6 video. */
const idOf = (uid: number, kind: number, index: number) => Number(`7${kind}${uid}${100 + index}`)

/**
 * Rebuilds the full list on each call; apart from dateline, the same arguments give the same items
 * as long as the rider's record is unchanged. Items come in pairs of equal dateline, three days
 * between pairs: 0 and 1 are from now, 2 and 3 from 72 hours ago.
 */
function contentsOf(uid: number, kind: number) {
  return Array.from({ length: counts[uid] ?? 6 }, (_, index) => {
    // Moments vary in pictures: positions 0 to 3 get three, none, one and two, then it repeats.
    // The position with one picture is also the one that gets a video link. Articles and videos
    // have three, so callers may read img[0] of an article.
    const imgs = pictures(
      ...['pass', 'camp', 'town'].slice(0, kind === 1 ? (index + 3) % 4 : 3).map(name => `${name}-${uid}-${index}`),
    )
    return {
      ...asAuthor(riderOf(uid)),
      id: idOf(uid, kind, index),
      type: kind === 1 ? 'moment_detail' : 'essay_detail',
      dateline: secondsAgo(Math.floor(index / 2) * 72),
      subject: titles[(uid + index) % titles.length],
      content: sayings[(uid + index) % sayings.length],
      imgs,
      img: imgs,
      imageCount: imgs.length,
      jumpLink: kind === 1 && index % 4 === 2 ? '/static/video/ride.mp4' : '',
      videoFlag: Number(kind === 6),
      duration: 95 + index * 13,
      viewcnt: 12_800 - index * 270,
      praisecnt: 96 - index,
      replycnt: index % 7,
    }
  })
}

export const articlesOf = (uid: number) => contentsOf(uid, 2)

/**
 * The id 723011100 splits into kind 2, author 3011 and position 0. A well-formed id beyond the
 * author's list, such as 723001106 where six articles end at 105, finds nothing and gives
 * undefined, as does text that does not fit the pattern.
 */
function contentWith(id: string) {
  const [, kind, uid] = /^7([126])(\d{4})\d{3}$/.exec(id) ?? []
  return uid ? contentsOf(Number(uid), Number(kind)).find(item => item.id === Number(id)) : undefined
}

/**
 * Moments are passed on as they are, and an unknown id gives undefined. Videos share the type
 * essay_detail, so they too get a title and the address that ownArticle answers.
 */
function ownContent(call: Call) {
  const item = contentWith(call.query.id)
  if (item?.type !== 'essay_detail') return item && opened(call, [item])
  return opened(call, [{ ...item, title: item.subject, webHtmlDownloadUrl: `/resource/article/${item.id}.html` }])
}

/**
 * Page text is the item's own saying followed by the first two of the list, each with a picture
 * named after the id and its place.
 */
function ownArticle({ params }: Call) {
  const item = contentWith(params.file.replace('.html', ''))
  return (
    item &&
    file(
      [item.content, ...sayings.slice(0, 2)]
        .map((words, place) => paragraph(words) + picture(`${item.id}-${place}`))
        .join(''),
    )
  )
}

const badges = ['hangjia', 'diyuqishi', 'creator-v0', '11']
const achievements = [
  ['百公里', '千公里', '万公里', '十万公里'],
  ['初来乍到', '小有名气', '一呼百应', '众望所归'],
  ['首次发布', '笔耕不辍', '精华作者', '年度作者'],
].flatMap((names, group) =>
  names.map((name, place) => {
    // Logos shift by one per group: group 1, place 3 wraps round to the first badge. The number of
    // entries with status 2 falls from three to two to one across the groups.
    const logo = `/static/img/2019/9/${badges[(group + place) % 4]}.png`
    return { name, typeId: group + 1, status: place < 3 - group ? 2 : 1, completeLogo: logo, incompleteLogo: logo }
  }),
)

export const sharedCalls: Area = { [momentDetail]: ownContent, 'GET resource/article/:file': ownArticle }

export const calls: Area = {
  'GET web/fetchUserContents': call => pageOf(contentsOf(Number(call.query.autherid), Number(call.query.type)), call),
  'GET web/fetchUserCircles': call => ({
    hoopVOList: pageOf(Object.entries(circles), call).map(([hoopId, { name, uid, members }]) => ({
      hoopId,
      name,
      logo: `/static/img/forum/${hoopId}.png`,
      ownerName: riderOf(uid).nickname,
      population: members,
    })),
  }),
  'GET web/fetchUserReviews': call =>
    page(
      [
        {
          ...modelRow(models[Number(call.query.uid) % models.length]),
          dateline: secondsAgo(400),
          score: 9.2,
          content: '骑了八千公里，低扭够用，油耗稳定，就是座垫偏硬。',
        },
      ],
      call,
    ),
  'GET web/fetchUserAchievements': () => achievements,
  'GET web/fetchRidingDistance': ({ query }) => ({
    sumDistance: query.autherid === '3020' ? 0 : Number(query.autherid) * 7,
  }),
  'GET web/fetchUserShops': ({ query }) =>
    shops.slice(0, 2).map(shop => ({
      ...shop,
      distance: query.lat ? shop.distance : '',
      brands: shop.brands.map((brand, place) => ({ ...brand, authStatus: place < 2 ? '1' : '0' })),
    })),
}

/**
 * The last address opens 3011's first article by its id, without passing through the home page.
 */
export const examples: Example[] = [
  { address: '/home-page?id=3011', shows: '个人主页，全部标签', as: 'android', loggedIn: true },
  { address: '/home-page?id=3020', shows: '还没有内容' },
  { address: '/home-page?id=404', shows: '已注销' },
  { address: '/home-page', shows: '没有指定用户' },
  { address: '/details-article/723011100', shows: '个人主页里的文章' },
]
