/*
 * Passes shopping, payment and dealer requests to the host by way of `send`, under the same names
 * that pages call. Most take one record and no callback. The outcome of a payment comes later
 * through a slot on `window.bridge`, so a page should install its answer before it pays; the
 * return value doesn't tell whether the payment succeeded.
 */
import { record, type Id } from '../../server/read'
import { send } from '../send'

/** "wx" is WeChat on hosts up to 1.0.0, which know no other method. */
export type PayMethod = 'WXPay' | 'AliPay' | 'ShouQianBa' | 'wx'

/** Payment and shopping, dealers and vehicles. */
export const commerceOperations = {
  /** Answered on `payCallback`. */
  pay: (order: { method: PayMethod; orderId?: Id; orderNumber: Id; hbNum?: Id }) => send('pay', order),
  /** Answered on `payNewCallback`. */
  payNew: (order: { orderNumber: Id; channelCode: Id; wayCode: Id }) => send('payNew', order),

  zorbelMallCustomer: () => send('zorbelMallCustomer'),
  qiyuService: () => send('qiyuService'),
  priceCustomerService: (order: {
    goodsName: string
    carId: Id
    province: string
    city: string
    imgUrl: string
    goodPrice: Id
  }) => send('priceCustomerService', order),
  shopWechat: (shop: { shopId: Id; merchantWechat: string; city: string }) => send('shopWechat', shop),

  navigationMall: () => send('navigationMall'),
  navigationCoupon: (coupon: object) => send('navigationCoupon', coupon),
  openMall: (goods: { sourceType: Id; goodsId: Id; linkUrl: Id }) => send('openMall', goods),
  // Sends the bare order number, not a record around it.
  navigationDelivery: (orderNumber: Id) => send('navigationDelivery', orderNumber),
  // The one operation here with a callback. The answer goes through `record` first, so the
  // callback reads fields and not the host's raw text.
  navigationSelectAddress: (callback: (address: DeliveryAddress) => void) =>
    send('navigationSelectAddress', (answer: unknown) => callback(record(answer))),
  selectDeliveryAddress: (address: object) => send('selectDeliveryAddress', address),
  setRefreshShopOrder: () => send('setRefreshShopOrder'),

  bookTestDrive: (dealer: DealerRecord) => send('bookTestDrive', dealer),
  getReservePrice: (dealer: DealerRecord) => send('getReservePrice', dealer),
  decryptAgencyPhone: (shop: { shopId: Id }) => send('decryptAgencyPhone', shop),
  /** Tells the host which vehicle model the page shows. */
  carDetail: (model: {
    name: string
    id: Id
    price: Id
    goodPic: string
    isOnSale: Id | boolean
    brandId: Id
    brandName: string
  }) => send('carDetail', model),
}

/**
 * The host fills this in, so any field may be missing; fields not named here are let through as
 * unknown.
 */
export interface DeliveryAddress {
  shippingProvince?: string
  shippingCity?: string
  shippingCounty?: string
  shippingAddress?: string
  shippingPerson?: string
  decryptMobile?: string
  [field: string]: unknown
}

/** A dealer's shop as the test-drive and price screens want it. */
export interface DealerRecord {
  shopId: Id
  shopName: string
  address: string
  latitude: Id
  longitude: Id
  province: string
  city: string
  typeId: Id
  shopLevel: Id
  mobile: string
  trialRunFlag: Id | boolean
  /**
   * These repeat `province` and `city` under other names, as `lon` and `lat` do for the
   * coordinates. All are required, so a caller must fill both sets.
   */
  provinceName: string
  cityName: string
  districtName: string
  brandDTOS: unknown
  lon: Id
  lat: Id
}
