import { answerOf, apiBase, callByName, httpClient } from '../server'
import { asSent, list, record, text, type Id, type Raw } from '../server/read'

/** A province, city or district. Whatever else the server tells about it is kept. */
export interface AreaNode extends Raw {
  name: string
  provinceCode: Id
  cityCode: Id
}

/** What an area picker gives. A level that wasn't chosen is empty. */
export interface AreaPick {
  provinceName: string
  cityName: string
  distName: string
}

export interface AreaQuery {
  provinceName?: string
  provinceCode?: Id
  cityName?: string
  cityCode?: Id
}

function readArea(value: unknown): AreaNode {
  const row = record(value)
  return { ...row, name: text(row.name), provinceCode: asSent(row.provinceCode), cityCode: asSent(row.cityCode) }
}

/** The provinces; the cities of a province; with a city as well, its districts. */
export const listAreas = (query: AreaQuery = {}) =>
  answerOf(httpClient.get(apiBase.BASE + 'uic/map/listMap', { params: { ...query } }), payload =>
    list(record(payload).list, readArea),
  )

/** Saves where the reader lives. */
export const updatePersonalCity = (home: { uid: string | number; city: string; province: string }) =>
  answerOf(callByName('updatePersonalCity', home), payload => {
    const { city, province } = record(payload)
    return { city: text(city, home.city), province: text(province, home.province) }
  })
