/*
 * Loads what a user's home page shows, from moments and works to shops. Lists that come in pages
 * go through `rowsOf` and ask for `limit` rows; achievements, riding distance and shops come in
 * one answer through `answerOf`. Moments, articles and videos share one server call and differ in
 * the type number sent and the reader used.
 */
import { picturesOf } from '@/content/picture-grid'
import { formatPlace } from '@/frame/format'
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { readWork } from '../work'

/**
 * `useTabList` counts with this number too, so the size requested and the size expected stay
 * equal.
 */
export const limit = 20
const contentTypes = { movement: 1, article: 2, video: 6 }

/**
 * The caller brings its own reader because moments and works have different rows; the type of the
 * result follows from that reader.
 */
const fetchUserContents = <Row>(
  kind: keyof typeof contentTypes,
  autherid: string,
  page: number,
  readRow: (raw: unknown) => Row,
) => rowsOf(callByName('fetchUserContents', { page, autherid, limit, type: contentTypes[kind] }), readRow)

/**
 * The `link` entries stay raw records, so whoever shows a moment has to read them.
 */
export const fetchUserMoments = (autherid: string, page: number) =>
  fetchUserContents('movement', autherid, page, raw => {
    const from = read.record(raw)
    return {
      id: read.text(from.id),
      dateline: read.time(from.dateline),
      content: read.text(from.content),
      jumpLink: read.text(from.jumpLink),
      img: picturesOf(from),
      imgOriginal: read.text(from.imgOriginal),
      link: read.list(from.link, read.record),
    }
  })

/**
 * The type of `kind` leaves out 'movement', whose records need the reader above instead of
 * `readWork`.
 */
export const fetchUserWorks = (kind: 'article' | 'video', autherid: string, page: number) =>
  fetchUserContents(kind, autherid, page, readWork)

function readCircle(raw: unknown) {
  const { hoopId, logo, name, ownerName, population } = read.record(raw)
  return {
    hoopId: read.text(hoopId),
    logo: read.text(logo),
    name: read.text(name),
    ownerName: read.text(ownerName),
    population: read.number(population),
  }
}

/**
 * The rows lie in `hoopVOList`, so `rowsOf` gets a third argument that says where to find them.
 */
export const fetchUserCircles = (autherid: string, page: number) =>
  rowsOf(
    callByName('fetchUserCircles', { page, autherid, limit, type: 2 }),
    readCircle,
    payload => read.record(payload).hoopVOList,
  )

/**
 * The user goes out as `uid` here, not as `autherid` like in the calls for moments, works and
 * circles.
 */
export const fetchUserReviews = (uid: string, page: number) =>
  rowsOf(callByName('fetchUserReviews', { uid, limit, page }), raw => {
    const from = read.record(raw)
    return {
      dateline: read.time(from.dateline),
      content: read.text(from.content),
      score: read.number(from.score),
      goodId: read.id(from.goodId),
      vehicle: `${read.text(from.brandName)} ${read.text(from.goodName)}`,
      picture: read.text(from.goodPic),
    }
  })

function readAchievement(raw: unknown) {
  const { typeId, status, completeLogo, incompleteLogo, name } = read.record(raw)
  // Status 2 alone counts as achieved. The same value picks the logo, so the flag and the picture
  // cannot disagree.
  const isAchieved = read.number(status) === 2
  return {
    typeId: read.number(typeId),
    isAchieved,
    logo: read.text(isAchieved ? completeLogo : incompleteLogo),
    name: read.text(name),
  }
}

/**
 * Sends one id under both names, `autherid` and `uid`.
 */
export const fetchUserAchievements = (uid: string) =>
  answerOf(callByName('fetchUserAchievements', { autherid: uid, uid }), payload => read.list(payload, readAchievement))

/** Kilometres */
export const fetchRidingDistance = (autherid: string) =>
  answerOf(callByName('fetchRidingDistance', { autherid }), payload => read.number(read.record(payload).sumDistance))

function readShop(raw: unknown) {
  const from = read.record(raw)
  // Brands are filtered by `authStatus` before they are reduced to names, since the names alone no
  // longer tell which are authorised. With two brands and one authorised, one name is left.
  return {
    shopId: read.text(from.shopId),
    logo: read.text(from.logo),
    shopName: read.text(from.shopName),
    distance: read.number(from.distance),
    address: formatPlace([from.province, from.city, from.district, from.addr]),
    authorisedBrands: read
      .list(from.brands, read.record)
      .filter(({ authStatus }) => read.flag(authStatus))
      .map(({ brandName }) => read.text(brandName)),
  }
}

/**
 * Without a `place` both coordinates are `undefined`. Its `lng` is sent under the name `lon`.
 */
export const fetchUserShops = (id: string, place?: { lat?: number; lng?: number }) =>
  answerOf(callByName('fetchUserShops', { id, autherid: 0, lat: place?.lat, lon: place?.lng }), payload =>
    read.list(payload, readShop),
  )
