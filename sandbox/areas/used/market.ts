/*
 * Answers the calls of the used vehicle market: search, shop stock, similar offers, details,
 * messages, adverts and the owner's actions. Reading and changing meet in the listings of a call:
 * the owner's actions alter a listing itself, and onSale filters on the same fields, so a sold or
 * deleted one drops out of every list built on it. Longer lists are paged either by page number or
 * by the id of the last row received.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { listingOf, listingsOf, type Listing } from '../../data/listings.ts'
import { brands } from '../../data/vehicles.ts'
import { commentsOf } from '../content/threads.ts'
import { readerOf } from '../frame/accounts.ts'

/** Refused: the listing 5404, the keyword "违禁" and the shop 8404. */
const path = 'transaction/dezurUsedCarController'
const deleted = 4

/**
 * A deleted listing fails on its status, a sold one on ifSell while its status stays as it was.
 */
const onSale = (call: Call) => listingsOf(call).filter(({ status, ifSell }) => status === 1 && !ifSell)

const orders: Record<string, (listing: Listing) => number> = {
  edit_time: ({ editTime }) => editTime,
  view_cnt: ({ viewCnt }) => viewCnt,
  price: ({ price }) => price,
  mileage: ({ mileage }) => mileage,
  place_time: ({ placeTime }) => placeTime,
}
/**
 * Negative, so that an ascending sort puts the most liked first.
 */
const byFavourites = ({ favoriteCnt }: Listing) => -favoriteCnt
/** The stand-in reader is in Shanghai. */
const byDistance = ({ ownerProvince }: Listing) => -['浙江省', '江苏省', '上海市'].indexOf(ownerProvince)

/**
 * Both limits count as inside. A missing minimum becomes 0, because Number('') is 0; a missing
 * maximum must be replaced by Infinity, or nothing above 0 would pass.
 */
const isWithin = (value: number, least = '', most = '') => value >= Number(least) && value <= Number(most || Infinity)

function search(call: Call) {
  const { query } = call
  const { keyword = '', brandIds, ownerProvince, ownerCity } = query
  if (keyword === '违禁') return refuse(5001, '搜索词包含违规内容')
  // A known orderBy wins, then distance if a position is sent, then favourites. By distance
  // Shanghai ranks -2, 江苏省 -1, 浙江省 0 and any other province 1, so those come last. An orderType of
  // '2' turns round whichever rank is used.
  const rank = orders[query.orderBy] ?? (query.selfLat ? byDistance : byFavourites)
  // The filters make new arrays, so sorting doesn't disturb the remembered listings.
  const found = onSale(call)
    .filter(
      row =>
        row.title.includes(keyword) &&
        isWithin(row.price, query.minPrice, query.maxPrice) &&
        isWithin(row.mileage, query.minMileage, query.maxMileage) &&
        (!brandIds || brandIds.split(',').includes(String(row.brandId))) &&
        (!ownerProvince || row.ownerProvince === ownerProvince) &&
        (!ownerCity || row.ownerCity === ownerCity),
    )
    .sort((one, other) => (rank(one) - rank(other)) * (query.orderType === '2' ? -1 : 1))
  // Without a lastId nothing is found, and -1 + 1 starts at the first row. If the last row
  // received was at index 9, the next page starts at 10.
  const from = found.findIndex(({ id }) => String(id) === query.lastId) + 1
  return { listData: found.slice(from, from + Number(query.limit)).map(row => ({ ...row, page: Number(query.page) })) }
}

function ofShop(call: Call) {
  const { shopId, page, limit } = call.query
  if (shopId === '8404') return refuse(404, '该店铺已停业')
  const end = Number(page) * Number(limit)
  // Private sellers have no shopVo and match no shop id.
  const found = onSale(call).filter(({ shopVo }) => String(shopVo?.shopId) === shopId)
  return { listData: found.slice(end - Number(limit), end) }
}

function similar(call: Call) {
  // For an unknown id the price counts as 0, which makes the four cheapest the nearest. For 8800,
  // an offer at 9000 (gap 200) comes before one at 8000 (gap 800).
  const { id, price = 0 } = listingOf(call, call.query.id) ?? {}
  const gap = (other: Listing) => Math.abs(other.price - price)
  return onSale(call)
    .filter(other => other.id !== id)
    .sort((one, other) => gap(one) - gap(other))
    .slice(0, 4)
}

const asOwner = (change: (listing: Listing) => unknown) => (call: Call) => {
  const listing = listingOf(call, call.body.id)
  // A missing listing, another rider's and a call without a reader all get the same refusal.
  return listing && listing.userId === readerOf(call)?.uid ? change(listing) : refuse(403, '只能管理自己发布的机器人')
}

const questions = [
  '还在吗？周末方便看车吗',
  '最低多少出？',
  '有没有倒过车？',
  '外地能过户吗？',
  '保险什么时候到期？',
  '这个配色真好看，帮顶',
]

/** 5001 has three pages of messages, 5004 none, and 5007 says why. The seller has answered the first question. */
function messages(call: Call) {
  const { repostid, lastPartId, limit } = call.query
  // The fallback has to be ?? because || would turn the counts of 0 into 3.
  const count = { 5001: 45, 5004: 0, 5007: 0 }[repostid] ?? 3
  const all = commentsOf(
    call,
    repostid,
    Array.from({ length: count }, (_, index) => questions[index % questions.length]),
  )
  const seller = listingOf(call, repostid)?.userName
  // Comments without a sourceid start a thread, the others are replies to the comment with that
  // id. The seller's answer is put first and the replies are then reversed, so it ends up last.
  const threads = all
    .filter(({ sourceid }) => !sourceid)
    .map(({ wholeMessage, ...comment }) => ({
      ...comment,
      content: wholeMessage,
      secondReplyVOList: [
        ...(wholeMessage === questions[0] ? [{ auther: seller, wholeMessage: '还在，周六全天都可以' }] : []),
        ...all.filter(({ sourceid }) => sourceid === comment.id),
      ]
        .map(reply => ({ auther: reply.auther, toAuther: comment.auther, content: reply.wholeMessage }))
        .reverse(),
    }))
    .reverse()
  // Applies only while 5007 is empty; a posted message brings back the normal list.
  if (repostid === '5007' && !threads.length) return refuse(604002, '车源刚刚发布，暂无留言')
  const from = threads.findIndex(({ id }) => String(id) === lastPartId) + 1
  // With 45 threads, the last id at index 44 gives 45, which means the end and is refused. The
  // test for a from above 0 lets an empty first page through as an empty list.
  return from && from === threads.length ? refuse(604002, '没有更多留言了') : threads.slice(from, from + Number(limit))
}

/**
 * The search for lastId wraps round: after 9102, (1 + 1) % 2 is 0, which is 9101 again. An unknown
 * id also gives the first.
 */
const adverts = [
  {
    id: 9101,
    coverImage: '/static/img/banner/买二手更放心/平台担保 验车后再付款.png',
    linkType: 1,
    linkTypeDetail: 'link',
    linkUrl: '/used-car-refund-announcement',
  },
  {
    id: 9102,
    coverImage: '/static/img/banner/本周精选好车/商家直售 三个月质保.png',
    linkType: 2,
    linkTypeDetail: 'second_hand_detail',
    linkUrl: '5002',
  },
]

/** The message centre is the host's: whoever asks again has been there. */
const messageCounts = remember(() => [{ normMessageCnt: 2, sysMsgCnt: 1 }])

export const calls: Area = {
  [`GET ${path}/searchSecondHandList`]: search,
  [`GET ${path}/otherSourceList`]: ofShop,
  [`GET ${path}/getSimilar`]: similar,
  // Takes the first five above 20,000 views in the order of the listings, not the five most
  // viewed.
  [`GET ${path}/getHotUsedCar`]: call =>
    onSale(call)
      .filter(({ viewCnt }) => viewCnt > 20_000)
      .slice(0, 5),
  [`GET ${path}/hotBrand/list`]: () => brands.slice(0, 12),
  [`GET ${path}/getDetail`]: call => {
    const listing = listingOf(call, call.query.id)
    // A sold listing can still be opened.
    return call.query.id === '5404' || listing?.status === deleted ? refuse(404, '该机器人已被删除') : listing
  },
  [`POST ${path}/delete`]: asOwner(listing => void (listing.status = deleted)),
  [`POST ${path}/sale`]: asOwner(listing => void (listing.ifSell = 1)),
  [`POST ${path}/refresh`]: asOwner(listing =>
    listing.ifRefresh
      ? refuse(5002, '每天只能刷新一次')
      : void Object.assign(listing, { ifRefresh: true, editTime: Date.now() }),
  ),
  // The last one is not among the hot brands, which the filter offers.
  'GET transaction/dezurSecondHandCarKeyWordController/listKeyWord': () =>
    [...brands.slice(0, 7), brands[12]].map(({ brandId, brandName }) => ({ brandId, keyWord: brandName })),
  // Adverts rotate: after the last comes the first again.
  'GET forum/public/advert/findDetail': ({ query }) => [
    adverts[(adverts.findIndex(({ id }) => String(id) === query.lastId) + 1) % adverts.length],
  ],
  'GET web/fetchMessageCounts': call => messageCounts(call).pop() ?? { normMessageCnt: 0, sysMsgCnt: 0 },
  'GET web/fetchCommentList': messages,
}
