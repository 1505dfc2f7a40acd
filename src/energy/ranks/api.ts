import { answerOf, callByName, read, rowsOf } from '@/frame/server'

const readRider = (from: read.Raw) => ({
  uid: read.asSent(from.uid),
  avatar: read.text(from.avatar),
  userName: read.text(from.userName),
})

export interface CheckinCity {
  provinceName: string
  cityName: string
}

/** Gives the city in which the reader takes part. The server keeps its own, unless the reader chose this one. */
export const updateCheckinCity = (sent: CheckinCity, isChosen: boolean) =>
  answerOf(callByName('updateCheckinCity', { ...sent, ifUpdateCity: Number(isChosen) }), (payload): CheckinCity => {
    const { provinceName, cityName } = read.record(payload)
    return {
      provinceName: read.text(provinceName) || sent.provinceName,
      cityName: read.text(cityName) || sent.cityName,
    }
  })

export const CheckinLevel = { city: 1, province: 2, nation: 3 } as const

function readCheckins(raw: unknown) {
  const from = read.record(raw)
  return {
    ...readRider(from),
    signDays: read.number(from.signDays),
    /** The rest comes only with the reader's own data. A rank below 1 is not on the board. */
    rank: read.number(from.rank),
    onBillBoard: read.number(from.onBillBoard),
    afterTop: read.number(from.afterTop),
    beforeNext: read.number(from.beforeNext),
  }
}
export type MyCheckinData = ReturnType<typeof readCheckins>

export const fetchMyCheckinData = (type: number) => answerOf(callByName('fetchMyCheckinData', { type }), readCheckins)

export const fetchCheckinRanking = (level: number, { provinceName, cityName }: CheckinCity, page: number) =>
  rowsOf(
    callByName('fetchCheckinRanking', {
      limit: 20,
      page,
      province: level === CheckinLevel.province ? provinceName : '',
      city: level === CheckinLevel.city ? cityName : '',
    }),
    readCheckins,
  )
