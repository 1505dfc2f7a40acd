import type { Area } from '../../call.ts'
import { asAuthor, riderOf } from '../../data/riders.ts'
import { followTypeOf } from '../frame/accounts.ts'

export const calls: Area = {
  'GET web/fetchUserHomeData': call => {
    const rider = riderOf(call.query.autherid)
    const { uid, avatar, city, certifications } = rider
    return {
      user: {
        ...asAuthor(rider),
        avatar,
        brief: uid % 3 ? `住在${city}，周末不是在跑山，就是在去跑山的路上。` : '',
        followees: uid % 97,
        followers: (uid * 37) % 20_000,
        medals: uid % 9,
        followType: followTypeOf(call, uid),
      },
      cnts: { pgcCnt: certifications.length * 6 },
      scoreCounts: uid % 2,
      hoopCount: uid % 4,
    }
  },
}
