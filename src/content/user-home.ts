import { read } from '@/frame/server'
import { readAuthored } from './author'

/** A rider's profile, and how much of each kind their home page has to show. */
export function readUserHome(raw: unknown) {
  const { user, cnts, scoreCounts, hoopCount, shopInfo } = read.record(raw)
  const profile = read.record(user)
  const { autherid, auther, certifyList, followType } = readAuthored(profile)
  return {
    user: {
      autherid,
      auther,
      certifyList,
      followType,
      avatar: read.text(profile.avatar),
      /** 0 not disclosed, 1 male, 2 female */
      gender: read.number(profile.gender),
      brief: read.text(profile.brief),
      followees: read.number(profile.followees),
      followers: read.number(profile.followers),
      medals: read.number(profile.medals),
    },
    /** Videos */
    pgcCnt: read.number(read.record(cnts).pgcCnt),
    /** Reviews */
    scoreCounts: read.number(scoreCounts),
    /** Circles */
    hoopCount: read.number(hoopCount),
    hasShop: Boolean(shopInfo),
  }
}

export type UserHome = ReturnType<typeof readUserHome>
