import { usualArea } from '../model/area'

/** Where a rider looks for dealers. */
export interface ReaderPlace {
  lat: number
  lng: number
  province: string
  city: string
  /** The area that is searched first */
  address: string
}

const inShanghai: ReaderPlace = {
  lat: 31.24916171,
  lng: 121.487899486,
  province: usualArea,
  city: usualArea,
  address: usualArea,
}
const wholeCountry = '全国'

type Position = { lat?: number; lng?: number; province: string; city: string }

/** Of a position, what is missing is taken from Shanghai; `isFresh`, it can only lie outside of every province. */
export function placeOf(
  { lat = inShanghai.lat, lng = inShanghai.lng, province, city }: Position,
  isFresh = false,
): ReaderPlace {
  const otherwise = isFresh ? { province: '', city: '', address: wholeCountry } : inShanghai
  return {
    lat,
    lng,
    province: province || otherwise.province,
    city: city || otherwise.city,
    address: city || province || otherwise.address,
  }
}

/** One page of dealers in an area. */
export interface DealerSearch {
  cityName: string
  /** Has been searched before */
  outCityName: string
  /** 1 a city, 2 a province, 0 the whole country */
  type: 0 | 1 | 2
  page: number
  /** Said above the first dealer of a wider area than the rider's own */
  widenedTo?: '同省' | '全国'
}

export const enough = 20

export const searchAround = ({ address }: ReaderPlace, page = 1): DealerSearch => ({
  cityName: address,
  outCityName: '',
  type: address.includes('省') ? 2 : address.includes('市') ? 1 : 0,
  page,
})

/** Where to look after a search that brought `found` dealers, with `shown` on the page in all. Nothing ends the list. */
export function nextSearch(
  { type, page }: DealerSearch,
  found: number,
  shown: number,
  place: ReaderPlace,
): DealerSearch | undefined {
  if (shown >= enough) return found ? searchAround(place, page + 1) : undefined
  if (type === 1) return { cityName: place.province, outCityName: place.city, type: 2, page: 1, widenedTo: '同省' }
  return type === 2 && !found
    ? { cityName: wholeCountry, outCityName: '', type: 0, page: 1, widenedTo: '全国' }
    : undefined
}
