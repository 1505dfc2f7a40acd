import { answerOf, callByName, CallFailure, envelopeOf, httpClient, read, rowsOf } from '@/frame/server'
import { readBrand, readLabel } from './brand'
import { readModel, readVersionDetail } from './vehicle-model'

const readModels = (payload: unknown) => read.list(payload, readModel)

/** Provinces, cities and everything else have their own prices and dealers. */
const publicityType = (areaName: string) => (areaName.includes('省') ? 2 : areaName.includes('市') ? 1 : 3)

/** A model with the prices and dealers of an area. Nothing when the library doesn't know the id. */
export const fetchGoodsDetail = (id: string, areaName: string) =>
  answerOf(
    httpClient.get(`carport/goods/info/v3/detail/${encodeURIComponent(id)}`, {
      params: { areaName, publicityType: publicityType(areaName) },
    }),
    payload => read.ifFilled(payload, readModel),
  )

export interface PraiseScore {
  score: string
  /** With one decimal, such as "8.0" */
  totalScore: string
  /** Ratings behind it */
  totalNums: number
}

export const fetchGoodsPraiseScore = (id: string) =>
  answerOf(httpClient.get(`carport/goods/praise/v1/score/${encodeURIComponent(id)}`), (payload): PraiseScore => {
    const { score, totalScore, totalNums } = read.record(payload)
    return { score: read.text(score), totalScore: read.text(totalScore), totalNums: read.number(totalNums) }
  })

/** Some lists of the library come without an envelope. In its place a refusal comes. */
async function bareList<Row>(name: string, readRow: (raw: unknown) => Row, pick = (body: unknown) => body) {
  const body = await envelopeOf(callByName(name))
  if (!Array.isArray(pick(body))) throw new CallFailure(body, 'common')
  return read.list(pick(body), readRow)
}

/** Every brand, in the order of the index. */
export const fetchAllBrands = () => bareList('fetchAllBrands', readBrand)
export const fetchHotBrands = () => bareList('fetchHotBrands', readBrand)
export const fetchVehicleLabels = () => bareList('fetchVehicleLabels', readLabel, body => read.record(body).conf)

export const fetchOfficialVehicles = () =>
  answerOf(callByName('fetchOfficialVehicles', { page: 1, rows: 100 }), readModels)

export const fetchFollowedModels = (autherid: string | number) =>
  answerOf(callByName('fetchFollowedModels', { page: 1, rows: 100, autherid }), readModels)

/** What the comparison keeps of a model. Its fields are the server's own. */
export const fetchModelBriefs = (ids: read.Id) =>
  answerOf(
    callByName('fetchModelBriefs', { ids }),
    (payload): read.Raw | undefined => read.list(payload, read.record)[0],
  )

export interface ModelSearch {
  brandId?: string
  goodType?: string | number
  goodMinVolume?: string
  goodMaxVolume?: string
  goodMinPrice?: string | number
  goodMaxPrice?: string | number
  labelId?: read.Id
  limit?: number
  rows?: number
}

/** In a search, new vehicles count as a body type. */
export const newVehicles = 7

/** A page of 20 models that fit. */
export const searchVehicleModels = (page: number, search: ModelSearch) =>
  rowsOf(callByName('searchVehicleModels', { ...search, page, orderBy: 1 }), readModel)

export interface BrandSearch {
  brandId: string
  goodType: string
  goodMinVolume: string
  goodMaxVolume: string
}

const perPage = 20

export const fetchBrandModels = (page: number, search: BrandSearch, rows: number) =>
  rowsOf(callByName('fetchBrandModels', { ...search, page, limit: perPage, rows }), readModel)

/** Those of a brand's models that an exhibition shows. */
export const fetchExhibitionBrandModels = (page: number, search: BrandSearch, exhibitionId: string) =>
  rowsOf(
    callByName('fetchExhibitionBrandModels', { ...search, page, limit: perPage, rows: perPage, exhibitionId }),
    readModel,
  )

/** Addresses of a brand's authorization letters. */
export const fetchBrandAuthorizations = (brandId: string) =>
  answerOf(callByName('fetchBrandAuthorizations', { brandId }), payload =>
    read.list(payload, letter => read.text(read.record(letter).imgOrgUrl)),
  )

export interface BrandStory {
  brandName: string
  brandLogo: string
  /** In the forum's bracket markup */
  brandDesc: string
}

function readStory({ brandName, brandLogo, brandDesc }: read.Raw): BrandStory {
  return { brandName: read.text(brandName), brandLogo: read.text(brandLogo), brandDesc: read.text(brandDesc) }
}

export const fetchBrandStory = (brandId: string) =>
  answerOf(callByName('fetchBrandStory', { brandId }), payload => read.ifFilled(payload, readStory))

export const fetchBrandRecommendedModels = (brandId: string) =>
  answerOf(callByName('fetchBrandRecommendedModels', { brandId }), readModels)

/** Models of the same class. */
export const fetchModelGrades = (id: string) => answerOf(callByName('fetchModelGrades', { id }), readModels)

interface ModelOwner {
  avatar: string
  username: string
}

/** Riders who have proved that they own the model. */
export const fetchModelOwners = (id: string) =>
  answerOf(callByName('fetchModelOwners', { id, page: 1, limit: 10 }), payload =>
    read.list(payload, (owner): ModelOwner => {
      const { avatar, username } = read.record(owner)
      return { avatar: read.text(avatar), username: read.text(username) }
    }),
  )

/** One version of a model. */
export const fetchModelDetail = (carId: string) =>
  answerOf(callByName('fetchModelDetail', { carId }), payload => read.ifFilled(payload, readVersionDetail))
