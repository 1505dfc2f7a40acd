/*
 * Builds a user's home page by combining the rider's record with figures worked out from the uid,
 * so an id gets the same counts on each call. A closed account is refused before any rider is
 * looked up.
 */
import { refuse, type Area } from '../../call.ts'
import { asAuthor, riderOf } from '../../data/riders.ts'
import { followTypeOf } from '../frame/accounts.ts'

/**
 * Added for 3011 only, and only to certifyList; pgcCnt still counts the rider's own
 * certifications.
 */
const expertAndOwner = [
  { type: '1', status: 1, level: 1, certifyName: '行家' },
  { type: '3', status: 1, level: 1, certifyName: '认证车主' },
]

export const calls: Area = {
  'GET web/fetchUserHomeData': call => {
    if (call.query.autherid === '404') return refuse(404, '该用户已注销')
    const rider = riderOf(call.query.autherid)
    const { uid, avatar, city, certifications } = rider
    return {
      user: {
        ...asAuthor(rider),
        avatar,
        certifyList: uid === 3011 ? [...certifications, ...expertAndOwner] : certifications,
        brief: uid % 3 ? `住在${city}，周末不是在跑山，就是在去跑山的路上。` : '',
        followees: uid % 97,
        followers: (uid * 37) % 20_000,
        medals: uid % 9,
        followType: followTypeOf(call, uid),
      },
      cnts: { pgcCnt: certifications.length * 6 },
      scoreCounts: uid % 2,
      hoopCount: uid % 4,
      shopInfo: [3003, 3011].includes(uid) ? { shopId: 8001 } : undefined,
    }
  },
}
