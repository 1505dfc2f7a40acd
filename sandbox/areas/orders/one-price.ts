/*
 * Makes 23 reservations of vehicles at dealers, and lists, shows, cancels and deletes them. The
 * list is remembered, so changes last. A reservation carries only the masked telephone number, and
 * the decrypt call gets the full one from the dealer by shopId. Cancelling turns status 0 into 1,
 * and only then can that reservation be deleted.
 */
import { page, refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { minutesAgo } from './book.ts'
import { dealerAt, dealerWith, masked, vehicleAt } from './dealers.ts'

const week = 7 * 86_400_000

/** Reservation 1 has the id 9001. The second has lapsed, the third has a status that its card can't delete. */
function reservationAt(at: number) {
  const { name, picture, price, version } = vehicleAt(at)
  // The number is taken out here so that spreading the shop into the reservation doesn't carry it
  // along unmasked.
  const { tel, ...shop } = dealerAt(at)
  const orderNum = `YY${20260001 + at}`
  // The first is an hour old and each further one 25 hours older. The last with status 0, at 4, is
  // 6060 minutes old, just over four days, so its week is still running.
  const createTime = minutesAgo(60 + at * 1500)
  return {
    id: 9001 + at,
    orderNum,
    orderNumber: orderNum,
    status: [0, 1, 2, 0, 0][at] ?? 1,
    carId: version.carId,
    goodName: `${name} ${version.goodsCarName}`,
    img: picture,
    price,
    shopPrice: price - 1200,
    createTime,
    expiryTime: createTime + week,
    shopMobile: masked(tel),
    merchantWechat: `dealer${shop.shopId}`,
    wechatClueMargin: at % 2 ? 0 : 12,
    ...shop,
  }
}

export const reservationsOf = remember(() => Array.from({ length: 23 }, (_, at) => reservationAt(at)))

const reservationOf = (call: Call) =>
  reservationsOf(call).find(({ id }) => id === Number(call.query.id ?? call.body.id))

export const calls: Area = {
  'GET trade/car/v2/order/list': call => page(reservationsOf(call), call),
  'GET trade/car/v2/order/detail': call => reservationOf(call) ?? refuse(1005, '订单不存在'),
  'GET trade/car/v2/decryptMobile': call => {
    const reservation = reservationsOf(call).find(({ orderNum }) => orderNum === call.query.orderNum)
    return reservation && dealerWith(reservation.shopId).tel
  },
  'POST trade/car/v2/cancel': call => {
    const reservation = reservationOf(call)
    // The void makes a successful cancel answer undefined instead of the assigned 1.
    return reservation?.status === 0 ? void (reservation.status = 1) : refuse(1006, '预约已失效')
  },
  'POST trade/car/v2/deleteOrder': call => {
    const [reservations, reservation] = [reservationsOf(call), reservationOf(call)]
    // Status 0 and a missing reservation are both falsy, so one test refuses an active reservation
    // and an unknown id.
    return reservation?.status
      ? void reservations.splice(reservations.indexOf(reservation), 1)
      : refuse(1006, '无法删除')
  },
}

export const examples: Example[] = [
  { address: '/one-price-order-detail/9001', shows: '已预约', as: 'android', loggedIn: true },
  { address: '/one-price-order-detail/9002', shows: '预约已失效', loggedIn: true },
]
