import { queryText } from '@/frame/address'
import { endsOf, noLimit } from './range'

/** A sort or a price range, with the text that its tab shows. */
export interface Choice {
  name: string
  value: string
}

/** Both names are empty for the whole country, the city's for a whole province. */
export interface SearchArea {
  provinceName: string
  cityName: string
}

export interface Filters {
  sort: Choice
  area: SearchArea
  price: Choice
  brandIds: string[]
  mileage: string
  keyword: string
}

export const smartSort: Choice = { name: '智能排序', value: '7' }
export const newestSort: Choice = { name: '最新发布', value: '1' }
export const nearestSort: Choice = { name: '离我最近', value: '8' }
export const typeList: Choice[] = [
  newestSort,
  { name: '热门车', value: '2' },
  { name: '价格最低', value: '3' },
  { name: '价格最高', value: '4' },
]

const orderByList: Record<string, { orderBy: string; orderType: string } | undefined> = {
  1: { orderBy: 'edit_time', orderType: '2' },
  2: { orderBy: 'view_cnt', orderType: '2' },
  3: { orderBy: 'price', orderType: '1' },
  4: { orderBy: 'price', orderType: '2' },
  5: { orderBy: 'mileage', orderType: '1' },
  6: { orderBy: 'place_time', orderType: '2' },
  7: { orderBy: '', orderType: '' },
}

const anyPrice: Choice = { name: '价格', value: noLimit }
export const priceList: Choice[] = [
  { name: '5千以内', value: '0-0.5' },
  { name: '5千-1万', value: '0.5-1' },
  { name: '1-2万', value: '1-2' },
  { name: '2-3万', value: '2-3' },
  { name: '3-4万', value: '3-4' },
  { name: '4-6万', value: '4-6' },
  { name: '6-8万', value: '6-8' },
  { name: '8万以上', value: '8-' },
  { name: '价格不限', value: noLimit },
]

export const wholeCountry: SearchArea = { provinceName: '', cityName: '' }
export const areaText = ({ provinceName, cityName }: SearchArea) => cityName || provinceName || '全国'

export type TabName = 'sort' | 'area' | 'price' | 'more'

export const filterTabs = ({
  sort,
  area,
  price,
  brandIds,
  mileage,
}: Filters): { name: TabName; text: string; isChosen: boolean }[] => [
  { name: 'sort', text: sort.name, isChosen: sort.name !== newestSort.name },
  { name: 'area', text: areaText(area), isChosen: Boolean(area.provinceName) },
  { name: 'price', text: price.name, isChosen: price.name !== anyPrice.name },
  { name: 'more', text: '筛选', isChosen: brandIds.length > 0 || mileage !== noLimit },
]

/** The filters that a page starts with. Its address sets one: a keyword, else a brand, a price or a sort. */
export function filtersFromQuery(query: Record<string, unknown>, sort: Choice): Filters {
  const [keyword, type, name, content] = ['keyword', 'type', 'name', 'content'].map(key => queryText(query[key]))
  const filters: Filters = { sort, area: wholeCountry, price: anyPrice, brandIds: [], mileage: noLimit, keyword }
  const given = (preset: Choice) => ({ name: name || preset.name, value: content || preset.value })

  if (keyword) return filters
  if (type === 'screen') return { ...filters, brandIds: name ? [name] : [] }
  return type === 'price' ? { ...filters, price: given(anyPrice) } : { ...filters, sort: given(newestSort) }
}

/** Ranges are chosen in 万; the server counts yuan and kilometres. */
const inUnits = (end: number | undefined) => (end === undefined ? undefined : Math.round(end * 10_000))

/** The filters as the server reads them. Every pair ends in "&", so that the paging keys can follow. */
export function searchQuery(filters: Filters, { lat, lng }: { lat?: number; lng?: number }) {
  const { sort, area, brandIds, keyword } = filters
  const price = endsOf(filters.price.value)
  const mileage = endsOf(filters.mileage)
  const hasPrice = (price.lower ?? price.upper) !== undefined
  const pairs = {
    ...(orderByList[sort.value] ?? { selfLat: lat ?? '', selfLon: lng ?? '', orderType: '1' }),
    ...(hasPrice && { minPrice: inUnits(price.lower) ?? '', maxPrice: inUnits(price.upper) ?? '' }),
    ...(area.provinceName && { ownerCity: area.cityName, ownerProvince: area.provinceName }),
    brandIds: brandIds.join(','),
    minMileage: inUnits(mileage.lower),
    maxMileage: inUnits(mileage.upper),
    keyword,
  }
  return Object.entries(pairs)
    .flatMap(([key, value]) => (value === undefined ? [] : `${key}=${encodeURIComponent(value)}&`))
    .join('')
}
