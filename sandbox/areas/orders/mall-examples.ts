/*
 * Lists example addresses for the mall's order, address and lookup pages. They lean on data kept
 * elsewhere: the order codes and the id 8002 are those of the orders each visitor starts with, and
 * the lookup number is the one unclaimed outside order. Renumbering either breaks the examples
 * here.
 */
import type { Example } from '../../call.ts'

/**
 * Goods 7001 gives groupId=7001&activityGoodsId=9001; the rest of the query picks the kind of
 * purchase.
 */
const confirm = (goodsId: number, query: string) =>
  `/confirm-order?groupId=${goodsId}&activityGoodsId=${goodsId + 2000}&${query}`

const inApp = [
  [confirm(7001, 'addressId=1'), '确认订单：抢购'],
  [confirm(7002, 'quantityNum=2'), '确认订单：能量加现金，还没有地址'],
  [confirm(7001, 'addressId=2&mallType=carMall'), '确认订单：整车定金'],
  [confirm(7003, 'type=group&group=group&addressId=1'), '确认订单：发起拼团'],
  [confirm(7003, 'type=group&group=61'), '确认订单：参团'],
  [confirm(7005, 'type=energy&addressId=1'), '确认兑换：车主福利'],
  [confirm(7010, 'type=energy'), '确认兑换：不用寄送'],
  [confirm(7008, 'type=energy&isSpecial=true&orderType=5&addressId=1'), '确认兑换：油卡'],
  [confirm(7006, 'type=energy'), '确认兑换：话费（验证码 123456，13900000012 当月已充值）'],
  [confirm(7007, 'type=phone'), '确认订单：话费充值'],
  [confirm(7999, 'type=group&group=61'), '确认订单：商品已下架'],
  ['/order-detail/SC20260001', '商城订单：待支付'],
  ['/order-detail/SC20260001?clock=60', '商城订单：付款时间已过，服务器还没有取消'],
  ['/order-detail/8002', '商城订单：待发货'],
  ['/order-detail/SC20260003', '商城订单：已发货'],
  ['/order-detail/SC20260004', '商城订单：拼团，已收货'],
  ['/order-detail/SC20260005', '商城订单：未成团，已退款'],
  ['/order-detail/SC20260006', '商城订单：已取消'],
  ['/order-detail/SC20260008?type=energy', '兑换订单：发放至背包'],
  ['/order-detail/SC20260009', '兑换订单：话费'],
  ['/order-detail/SC20260012?type=energy', '兑换订单：油卡'],
  ['/order-detail/SC20260010', '话费充值：待充值'],
  ['/order-detail/SC20260011', '话费充值：失败'],
  ['/my-address', '管理地址'],
  ['/newaddress', '添加新地址'],
  ['/newaddress?addressId=2', '编辑地址'],
  ['/search-order', '订单查询（2860451937720418 可以查到）'],
  ['/search-order-list?id=1', '订单查询：未查到'],
]

/**
 * The pairs above all open in the app with a login. The address page is repeated without one,
 * because the address call then answers with an empty list.
 */
export const examples: Example[] = [
  ...inApp.map(([address, shows]): Example => ({ address, shows, as: 'android', loggedIn: true })),
  { address: '/my-address?type=reset', shows: '管理地址：还没有地址' },
  { address: '/pieces/sale-goods', shows: '抢购、团购和兑换的商品行' },
]
