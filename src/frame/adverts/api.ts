import { safeAddress } from '../address'
import { callByName, envelopeOf, read, rowsOf } from '../server'

export interface Advert {
  id: read.Id
  /** Its id on the platform that it comes from */
  advertPlat: read.Id
  coverImage: string
  linkTypeDetail: string
  linkUrl: string
}

/** Where adverts stand on a client page. */
export interface AdvertPosition {
  position: string
  /** The last advert served there; the next ones follow it. */
  lastId: string
  refreshCount: read.Id
}

/** Operators also write a page of ours without its first "/". */
const fromRoot = (address: string) => address.replace(/^(?=[\w-]+\/)/, '/')

const readAdvert = (raw: unknown): Advert => {
  const { id, advertPlat, coverImage, linkTypeDetail, linkUrl } = read.record(raw)
  return {
    id: read.asSent(id),
    advertPlat: read.asSent(advertPlat),
    coverImage: read.text(coverImage),
    linkTypeDetail: read.text(linkTypeDetail),
    linkUrl: safeAddress(fromRoot(read.text(linkUrl))),
  }
}

function readPosition(raw: unknown): AdvertPosition {
  const { position, entityList, refreshCount } = read.record(raw)
  const [lastId = ''] = read.list(entityList, served => read.text(read.record(served).id)).slice(-1)
  return { position: read.text(position), lastId, refreshCount: read.asSent(refreshCount) }
}

/** All positions of one client page, in the server's order. */
export async function fetchAdvertPositions(clientPage: string | number, query: { platform?: 1 } = {}) {
  const { data } = await envelopeOf(callByName('fetchAdvertPositions', query))
  const groups = read.record(read.record(data)[clientPage])
  return Object.values(groups).flatMap(group => read.list(group, readPosition))
}

interface AdvertQuery {
  clientPage: string | number
  position: string
  lastId: string
  page: number
  refreshCount: read.Id
  provinceName: string
  cityName?: string
  latitude?: string | number
  longitude?: string | number
  platform?: 1
}

export const fetchAdverts = async (query: AdvertQuery) =>
  (await rowsOf(callByName('fetchAdverts', { ...query }), readAdvert)).rows

type AdvertAudience = Pick<AdvertQuery, 'provinceName' | 'cityName' | 'latitude' | 'longitude' | 'platform'>

/** A position that fails counts as empty, unless nothing has come from the others either. */
async function whatCame(positions: Promise<Advert[]>[]) {
  const failures: unknown[] = []
  const answers = await Promise.all(positions.map(answer => answer.catch(failure => void failures.push(failure))))
  const adverts = answers.flatMap(answer => answer ?? [])
  if (failures.length && !adverts.length) throw failures[0]
  return adverts
}

/** All adverts of a client page, in the order of their positions. */
export async function fetchAdvertsInOrder(clientPage: number, audience: AdvertAudience) {
  const positions = await fetchAdvertPositions(clientPage, { platform: audience.platform })
  return whatCame(positions.map(position => fetchAdverts({ clientPage, page: 1, ...position, ...audience })))
}

/** All adverts of a client page, the first position to answer first. */
export async function getAdverList(clientPage: string | number) {
  const adverts: Advert[] = []
  const positions = await fetchAdvertPositions(clientPage)
  const answers = positions.map(async ({ position, lastId }) => {
    const found = await fetchAdverts({ clientPage, position, lastId, page: 1, provinceName: '全国', refreshCount: 1 })
    adverts.push(...found)
    return found
  })
  await whatCame(answers)
  return adverts
}
