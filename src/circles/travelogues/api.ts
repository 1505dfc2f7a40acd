/*
 * Fetches a travelogue's head, the cards of its legs and a single leg in full, each on behalf of
 * the reader. The readers build on each other: a full leg is a head and a card with its text and
 * counts added. That is why a leg can stand in for the head when only the leg has arrived.
 */
import { readAuthored } from '@/content/author'
import { readPicture } from '@/content/picture-grid'
import { answerOf, callByName, read } from '@/frame/server'
import { readerId } from '@/frame/session'

/**
 * `authorimg` goes first, and `autherimg` serves when it reads as empty.
 */
const readWriter = (from: read.Raw) => ({
  ...readAuthored(from),
  autherimg: read.text(from.authorimg) || read.text(from.autherimg),
  gender: read.number(from.gender),
  createDate: read.time(from.createDate),
})

const readTravelogue = (from: read.Raw) => ({
  travelsId: read.text(from.travelsId),
  travelsTitle: read.text(from.travelsTitle),
  travelsCover: readPicture(from.travelsCover),
})

/**
 * Also takes the record that `readLeg` has already read, since both carry the writer and the
 * travelogue at the same level.
 */
function readHead(payload: unknown) {
  const from = read.record(payload)
  return { ...readWriter(from), ...readTravelogue(from) }
}

function readLegCard(raw: unknown) {
  const from = read.record(raw)
  return {
    routeId: read.text(from.routeId),
    routeTitle: read.text(from.routeTitle),
    routeTime: read.time(from.routeTime),
    image: read.list(from.image, readPicture),
  }
}

/**
 * `id` falls back to `routeId`. A `praisecnt` that reads as 0 gives way to `praiseCounts`: 0 and
 * 12 give 12.
 */
function readLeg(payload: unknown) {
  if (!payload) return undefined
  const from = read.record(payload)
  return {
    ...readHead(from),
    ...readLegCard(from),
    id: read.id(from.id) || read.id(from.routeId),
    content: read.text(from.content),
    location: read.text(from.location),
    replyCounts: read.number(from.replyCounts),
    praise: read.number(from.praise),
    praisecnt: read.number(from.praisecnt) || read.number(from.praiseCounts),
  }
}

export type TravelogueHead = ReturnType<typeof readHead>
export type TravelogueLegCard = ReturnType<typeof readLegCard>
export type TravelogueLeg = NonNullable<ReturnType<typeof readLeg>>

export const fetchRouteDetail = (routeId: string) =>
  answerOf(callByName('fetchRouteDetail', { routeId, autherid: readerId() }), readLeg)

export const fetchTravelsHead = (travelsId: string) =>
  answerOf(callByName('fetchTravelsHead', { travelsId, autherid: readerId() }), readHead)

/**
 * The payload is itself the list, with no record around it.
 */
export const fetchTravelsRoutes = (travelsId: string) =>
  answerOf(callByName('fetchTravelsRoutes', { travelsId, autherid: readerId() }), payload =>
    read.list(payload, readLegCard),
  )
