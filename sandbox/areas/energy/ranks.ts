/*
 * Serves check-in rankings, the ranking of gift givers and the lists of energy and gift records.
 * Rankings are computed anew from the riders for each call, while the check-in city is remembered
 * and the energy records come from the shared account, so energy moved elsewhere appears here as
 * well.
 */
import { remember, type Area, type Call, type Example } from '../../call.ts'
import { energyOf } from './account.ts'
import { riderAt, riderOf, type Rider } from '../../data/riders.ts'
import { readerOf } from '../frame/accounts.ts'

const asRow = ({ uid, nickname, avatar, gender, certifications }: Rider) => ({
  uid,
  userName: nickname,
  avatar,
  gender,
  certifyList: certifications,
})

const checkinOf = remember(() => ({ city: { provinceName: '上海市', cityName: '上海市' }, isChosen: false }))

/** By level: city, province, nation. */
const ownPlaces: Record<string, object> = {
  1: { rank: 4, afterTop: 3 },
  2: { rank: 12, afterTop: 1, onBillBoard: 2 },
  3: { rank: 0, onBillBoard: 96 },
}

/**
 * Pages count from 1: page 2 starts at row 20. Without a page the start is NaN, which `slice`
 * takes as 0, so the first page comes back.
 */
const pageOf = <Row>(rows: Row[], { query }: Call) => rows.slice((Number(query.page) - 1) * 20).slice(0, 20)

/**
 * Even places are gifts received, with `coinsType` 2, and odd ones gifts sent, with 1.
 */
const giftRecords = ['收到礼物：头盔', '送出礼物：油箱', '收到礼物：奖杯', '送出礼物：手套'].map((itemName, index) => ({
  id: index + 1,
  itemName,
  amount: 5 * (index + 1),
  coinsType: index % 2 ? 1 : 2,
  createTime: Date.now() - index * 1_500_000_000,
}))

/**
 * Energy records are paged by id instead of page number, so records added meanwhile don't shift
 * the next page. A missing `lastId` becomes Infinity and starts at the latest.
 */
export const calls: Area = {
  'POST web/updateCheckinCity'(call) {
    const checkin = checkinOf(call)
    const { provinceName, cityName, ifUpdateCity } = call.body
    // Without a login the city is only handed back, not remembered.
    if (cityName && !readerOf(call)) return { provinceName, cityName }
    // A city sent without `ifUpdateCity` is stored only until the rider has chosen one. After that
    // it takes another explicit choice to replace it.
    if (cityName && (ifUpdateCity || !checkin.isChosen))
      Object.assign(checkin, { city: { provinceName, cityName }, isChosen: Boolean(ifUpdateCity) })
    return checkin.city
  },
  'GET web/fetchMyCheckinData'(call) {
    const reader = readerOf(call)
    return reader ? { ...asRow(riderOf(reader.uid)), signDays: 141, ...ownPlaces[call.query.type] } : {}
  },
  'GET web/fetchCheckinRanking'(call) {
    const { city, province } = call.query
    const level = city ? 0 : province ? 1 : 2
    // In a city, rider 1001 takes the fourth row, with 150 - 3 * 3 = 141 days. This agrees with
    // the rank 4 in `ownPlaces` and the 141 days in `fetchMyCheckinData`.
    const riderIn = (index: number) => (city && index === 3 ? riderOf(1001) : riderAt(index + level * 5))
    return pageOf(
      Array.from({ length: 21 + level * 12 }, (_, index) => ({
        ...asRow(riderIn(index)),
        signDays: [150, 173, 380][level] - index * 3,
      })),
      call,
    )
  },

  'GET web/fetchGiftRank'(call) {
    const uids = call.query.relatedId === '301' ? [3001, 3002, 1002, 3007, 1001] : []
    // Energy falls from 500 to 60 over the five givers. Gifts run 3, 2, 1, 0, and `Math.max` keeps
    // the fifth from being -1.
    const givers = uids.map((uid, index) => ({
      ...asRow(riderOf(uid)),
      energy: 500 - index * 110,
      giftNumber: Math.max(0, 3 - index),
      currentRanking: index + 1,
    }))
    return {
      ranking: givers.length * 7,
      userRankingList: givers,
      currentUser: givers.find(({ uid }) => uid === readerOf(call)?.uid),
    }
  },

  'GET web/fetchEnergyRecords': call =>
    readerOf(call)
      ? energyOf(call)
          .records.filter(({ id }) => id < (Number(call.query.lastId) || Infinity))
          .slice(0, 20)
      : [],
  'GET web/fetchGiftRecords': call => (readerOf(call) ? pageOf(giftRecords, call) : []),
}

export const examples: Example[] = [
  { address: '/checkin-ranking', shows: '签到排行榜', as: 'android', loggedIn: true },
  { address: '/gift/gift-rank/301', shows: '打赏榜', as: 'android', loggedIn: true },
  { address: '/gift/gift-rank/302', shows: '还没有人打赏' },
  { address: '/energy/energy-record', shows: '能量记录', as: 'android', loggedIn: true },
  { address: '/energy/energy-record?type=gift', shows: '礼物记录', as: 'ios', loggedIn: true },
  { address: '/energy/energy-record', shows: '没有能量记录' },
  { address: '/energy/energy-explain', shows: '能量说明' },
  { address: '/energy/enegy-detailed', shows: '打卡能量说明' },
]
