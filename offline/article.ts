import { formatCount, formatPassed } from '@/frame/format'
import { asSent, list, number, record, text, type Id, type Raw } from '@/frame/server/read'

/** The same program shows articles and riding records; the page file tells which. */
export const isCycling = location.href.includes('cycling')

/** The id in the page's address. */
export const pageId = new URLSearchParams(location.search).get('id') ?? '0'

export interface Certification {
  type: number
  status: number
  level: number
}

/** A picture of the body. The markup names it by its id or by its address. */
export interface BodyPicture {
  id: string
  url: string
  /** Why review has flagged it; empty for most. */
  negativeWords: string
}

/** A vehicle model whose first mention becomes a link. */
export interface VehicleName {
  id: Id
  names: string[]
}

export interface RouteEnd {
  address: string
  longitude: Id
  latitude: Id
  distanceKm: string
}

export interface Article {
  id: Id
  title: string
  author: {
    id: Id
    /** The id by which the host follows the author and opens their home page. */
    userId: Id
    name: string
    avatar: string
    certification: Certification | undefined
    /** 1 to 3: among the most active riders. */
    activationRank: number
    /** How active in the circles; 0 for not at all. */
    activationLevel: number
  }
  /** 0 the reader follows the author, 1 both follow each other, 2 the reader doesn't */
  followType: number
  isOriginal: boolean
  views: string
  time: string
  cityName: string
  /** The body's markup, where it came with the record, and where else it is. */
  markup: string
  bodyAddress: string
  pictures: BodyPicture[]
  vehicles: VehicleName[]
  fontStep: string
  isNight: boolean
  /** What the pictures of a modification case may be used for. */
  modification: { linkType: string; paintCopyable: boolean; modifyStatus: number; relatedid: string }
  /** The ridden route, drawn on a map. */
  route: { picture: string; kilometres: number; start: RouteEnd; end: RouteEnd }
}

/** Both kinds of record hold the same under different names. */
const names = isCycling
  ? {
      authorId: 'uid',
      author: 'userName',
      avatar: 'userAvatar',
      views: 'viewCnt',
      pictures: 'routePicRelList',
      body: 'htmlUrl',
    }
  : {
      authorId: 'autherid',
      author: 'auther',
      avatar: 'autherImg',
      views: 'viewcnt',
      pictures: 'essayPicRelVOList',
      body: 'webHtmlDownloadUrl',
    }

export function readCertification(entries: unknown): Certification | undefined {
  const [first] = list(entries, record)
  return first && { type: number(first.type), status: number(first.status), level: number(first.level) }
}

function readPicture(raw: unknown): BodyPicture {
  const from = record(raw)
  return { id: text(from.id) || text(from.routePicId), url: text(from.url), negativeWords: text(from.negativeWords) }
}

function readVehicle(raw: unknown): VehicleName {
  const from = record(raw)
  const names = [text(from.content), ...text(from.carKeyWords).split(/[,，]/)]
  return { id: asSent(from.id), names: names.map(name => name.trim()).filter(Boolean) }
}

const readRouteEnd = (from: Raw, end: 'start' | 'end'): RouteEnd => ({
  address: text(from[`${end}Address`]),
  longitude: asSent(from[`${end}Longitude`]),
  latitude: asSent(from[`${end}Latitude`]),
  distanceKm: text(from[`${end}DistanceKm`]),
})

export function readArticle(data: unknown): Article {
  const from = record(data)
  const views = number(from[names.views])
  const certified = [from, record(from.userInfo), record(from.user)].find(({ certifyList }) => certifyList)
  return {
    id: asSent(from.id),
    title: text(from.title),
    author: {
      id: asSent(from[names.authorId]),
      userId: asSent(from.uid || from.autherid),
      name: text(from[names.author]),
      avatar: text(from[names.avatar]),
      certification: readCertification(certified?.certifyList),
      activationRank: number(from.activationRank),
      activationLevel: number(from.activationLevel),
    },
    followType: number(from.followType, 2),
    isOriginal: text(from.original) === '1',
    views: views ? formatCount(views) : '',
    time: formatPassed(isCycling ? from.createTime : Math.max(number(from.updateTime), number(from.dateline))),
    cityName: text(from.cityName),
    markup: text(from.webData),
    bodyAddress: text(from[names.body]),
    pictures: list(from[names.pictures], readPicture),
    vehicles: isCycling ? [] : list(from.link, readVehicle),
    fontStep: text(from.currentFontSize, '1'),
    isNight: number(from.currentDayNightStyle) === 1,
    modification: {
      linkType: text(from.linkType),
      paintCopyable: text(from.paintCopyable) === '1',
      modifyStatus: number(from.modifyStatus, 1),
      relatedid: text(from.relatedid),
    },
    route: {
      picture: text(from.routeImg),
      kilometres: Math.floor(number(from.totalDistance) / 1000),
      start: readRouteEnd(from, 'start'),
      end: readRouteEnd(from, 'end'),
    },
  }
}
