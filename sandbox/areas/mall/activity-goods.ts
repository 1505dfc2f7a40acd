/*
 * Answers for goods sold in an activity: the check before a purchase, the groups that buy
 * together, and the rider's energy balance. Goods, orders and balance come from other areas, so a
 * purchase is judged by the same goods and orders those areas use. The groups are fixed, and
 * joining one changes nothing here.
 */
import { refuse, type Area, type Call, type Example } from '../../call.ts'
import { riderAt } from '../../data/riders.ts'
import { balanceOf } from '../energy/account.ts'
import { readerOf } from '../frame/accounts.ts'
import { goodsWith } from '../orders/goods.ts'
import { mallOrdersOf } from '../orders/mall.ts'

/** Of goods 7003. Group 62 fills up just before the rider joins it. */
const groups = [1, 2, 3].map((groupNum, at) => ({
  groupGoodsDetailId: 61 + at,
  goodsId: 7003,
  activityGoodsId: 9003,
  groupParentName: riderAt(at).nickname,
  groupParentImg: riderAt(at).avatar,
  groupLimitNum: 3,
  groupNum,
}))

/**
 * The first obstacle found decides the answer: login, missing goods, owners only, an unpaid order,
 * then stock. The order matters, since the later checks read fields of goods and would throw if it
 * were missing.
 */
function verifyPurchase(call: Call) {
  const goods = goodsWith(call, call.params.goodsId)
  if (!readerOf(call)) return refuse(401, '请重新登录')
  if (!goods) return refuse(7000001, '商品已下架')
  if (goods.specialGood) return refuse(7020012, '仅限认证车主')
  // An order counts as unpaid when its status is 0 or absent, and its first goods line alone is
  // compared. The order code goes along with the refusal, so that the page can tell which order is
  // meant.
  const unpaid = mallOrdersOf(call).find(order => !order.orderStatus && order.orderGoods[0].goodsId === goods.goodsId)
  if (unpaid) return refuse(7020010, '存在未支付订单', unpaid.orderCode)
  // The whole remaining stock may be bought: with 2 left, a count of 2 passes and 3 is refused.
  return Number(call.params.count) > goods.remainQuantity ? refuse(7020003, '商品库存不足') : null
}

export const sharedCalls: Area = {
  'GET campaign-mall/goods/activityGoodsDetail/:goodId/:activityGoodsId'(call) {
    // The query holds a string, so it is converted before the strict comparison. Without a known
    // group id the answer is undefined, the case of a shared link that names no group.
    const group = groups.find(({ groupGoodsDetailId }) => groupGoodsDetailId === Number(call.query.groupDetailId))
    return (
      group && {
        ...goodsWith(call, group.goodsId),
        parentAuther: group.groupParentName,
        parentAutherImage: group.groupParentImg,
        groupMemberLimit: group.groupLimitNum - group.groupNum,
      }
    )
  },
}

export const calls: Area = {
  'POST campaign-mall/panicbuying/verifyPanic/user/:activityGoodsId/:goodsId/:count': verifyPurchase,
  'GET campaign-mall/web/fetchGoodsGroups': ({ query }) =>
    groups.filter(({ goodsId }) => goodsId === Number(query.goodsId)),
  'POST campaign-mall/web/joinGoodsGroup': ({ body }) => (body.groupId === 61 ? null : refuse(7030002, '该团已满员')),
  'GET campaign-mall/web/fetchEnergyBalance': call =>
    readerOf(call) ? { available: balanceOf(call) } : refuse(401, '请先登录'),
}

/**
 * Activity ids lie 2000 above goods ids: 7003 gives 9003, the activityGoodsId that the groups
 * carry. Keep the two in step.
 */
const detail = (goodsId: number, query = 'type=normal') =>
  `/goods-detail/${goodsId}?activityGoodsId=${goodsId + 2000}&${query}`
const inApp = { as: 'android', loggedIn: true } as const

export const examples: Example[] = [
  { address: detail(7002), shows: '能量加现金的活动商品', ...inApp },
  { address: detail(7002), shows: '浏览器里的活动商品' },
  { address: detail(7001), shows: '有未支付订单', ...inApp },
  { address: detail(7005), shows: '认证车主专享', ...inApp },
  { address: detail(7003, 'type=group'), shows: '正在拼团', ...inApp },
  { address: detail(7003, 'type=shared&groupId=61'), shows: '分享的团' },
  { address: detail(7003, 'type=shared'), shows: '还没有人开团' },
  { address: detail(7007, 'type=phone'), shows: '话费充值', ...inApp },
  { address: detail(7009), shows: '已抢光', ...inApp },
  { address: detail(7011), shows: '尚未开始', ...inApp },
  { address: detail(7012), shows: '已结束', ...inApp },
  { address: detail(7013), shows: '买两份时能量不足', ...inApp },
  { address: detail(7201, 'mallType=carMall'), shows: '车商城的定金', ...inApp },
  { address: detail(1), shows: '商品已下架' },
]
