/*
 * Lists addresses of the inspection pages with the state each one shows. Some are written out,
 * while others are derived from the stores and the seeded orders, so those follow when the data
 * changes.
 */
import type { Example } from '../../call.ts'
import { storesNear } from './catalogue.ts'
import { written } from './orders.ts'

/**
 * Opens the page as a logged-in Android reader. Pages to be seen in another way are written out in
 * full below.
 */
const inApp = (path: string, shows: string): Example => ({
  address: `/hv-test${path}`,
  shows,
  as: 'android',
  loggedIn: true,
})

/**
 * The page takes the whole store as JSON in its address, so the text must be encoded. The index
 * counts by distance from the given point: 0 is store 302 and 2 is store 304, which has no
 * pictures.
 */
const storeDetail = (index: number) =>
  `/store-detail?orgData=${encodeURIComponent(JSON.stringify(storesNear('31.23,121.47')[index]))}`

/**
 * Each entry of written adds an order page with its caption, while HV9 matches none of the seeded
 * orders.
 */
export const examples: Example[] = [
  inApp('', '升级提示'),
  inApp('/order-detail?schemeKey=10003', '检测套餐'),
  { address: '/hv-test/order-detail?schemeKey=10001&flag=1', shows: '基础套餐，作为入口', loggedIn: true },
  inApp('/confirm-order?schemeKey=10003', '确认订单，验证码1234'),
  { address: '/hv-test/confirm-order?schemeKey=10001', shows: '不能上门的套餐', loggedIn: true },
  inApp('/confirm-order?orderListNo=HV1002', '再次下单，上门检测'),
  inApp('/brand', '选择品牌'),
  inApp('/vehicle-series?brandId=2&brandName=安途&imgPath=/static/img/brand/2.png', '选择机系'),
  inApp(storeDetail(0), '检测门店'),
  inApp(storeDetail(2), '没有照片和位置的门店'),
  inApp('/pay-order?orderNo=HV1002', '支付'),
  inApp('/pay-order?orderNo=HV1008', '支付超时'),
  inApp('/my-order', '检测订单'),
  { address: '/hv-test/my-order', shows: '未登录' },
  ...Object.entries(written).map(([number, [shows]]) => inApp(`/order-item?orderListNo=${number}`, shows)),
  inApp('/order-item?orderListNo=HV1003&showTip=1&flag=1', '刚刚支付'),
  inApp('/order-item?orderListNo=HV9', '订单不存在'),
  inApp('/web-view?title=检测服务合同&url=/contract-service.html', '检测服务合同'),
]
