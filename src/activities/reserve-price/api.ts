import { answerOf, httpClient, read } from '@/frame/server'
import { readerId } from '@/frame/session'

interface Enquiry {
  carId: read.Id
  realName: string
  mobile: string
  mobileCode: string
  /** As the configuration has them: one id, a text of ids or a list. */
  shopIds: unknown
  cityName: string
  locationProvinceName: string
  locationCityName: string
}

export const submitSpecialPriceQuery = (enquiry: Enquiry) =>
  answerOf(
    httpClient.post('carport/business/shop/special/query/price', {
      source: '3',
      ...enquiry,
      uid: readerId(),
    }),
    () => {},
  )
