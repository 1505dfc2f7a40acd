/*
 * Runs the shop's campaigns and the coupons and energy that riders claim in them. A page reads a
 * campaign or coupon activity, sends a claim, and sees it reflected on the next read. Coupons and
 * energy go through the same claim function and share one remembered set, which the reads consult
 * as well. Campaigns and coupons themselves are constant, so claiming doesn't lower any stock.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { mallBrands, mallGoods } from '../../data/mall-goods.ts'
import { palettes } from '../../drawings/campaign.ts'
import { artwork } from '../activities/publish.ts'
import { readerOf } from '../frame/accounts.ts'
import { banner } from '../legal/drawn-pictures.ts'

/**
 * Ids follow the position in the list, from 1 to 5. Inserting a name in the middle shifts the ids
 * after it and also changes what depots[4] and the slices below pick.
 */
const depots = ['通勤必备', '长途精选', '赛道装备', '雨季防护', '自营好物'].map((name, at) => ({ id: at + 1, name }))

/**
 * Common fields, meant to be spread first so that a campaign can override them. eventExplain is
 * JSON in a string: 'null' parses to null, and campaign 1 replaces it with a serialised object.
 */
const campaignIn = (palette: keyof typeof palettes, pageName: string, shareDescribe: string) => ({
  pageName,
  shareDescribe,
  cover: artwork('cover', palette, pageName, shareDescribe),
  shareImage: artwork('badge', palette, '商城', '活动'),
  backgroundColor: palettes[palette].ground,
  fontColor: palettes[palette].accent,
  eventExplain: 'null',
  activityRule:
    '1、活动商品数量有限，售完即止。\n2、每位用户每张优惠券限领一次。\n3、发生退款时，已使用的优惠券不予退还。',
})

/**
 * Keyed by id; a number key and the string from a query reach the same entry. Campaign 2 takes its
 * first two goods of source type 4, and shareable is 1 - at, so the first can be shared and the
 * second can't. Its picture title is the second word of the goods name, so the name needs a space.
 */
const campaigns: Record<string, object | undefined> = {
  1: {
    ...campaignIn('forest', '山野品牌周', '长途装备 官方补贴'),
    eventType: 1,
    jumpUrl: '/mall/zorbel-proprietary',
    eventExplain: JSON.stringify({
      showDesc: '<p>活动期间下单享<b>官方补贴</b>，确认收货后的次月23日即可提现。</p>',
      bgColor: '#ffe9a8',
      fontColor: '#ffffff',
    }),
    brandId: 71,
    showBrand: 1,
    chooseProductDepotList: depots.slice(0, 2),
    brandList: [{ id: 71, name: '山野全系' }],
    confService: 1,
    wxJumpUrl: '/pages/service/service',
  },
  2: {
    ...campaignIn('ocean', '本周爆款', '全网最低价'),
    eventType: 2,
    eventGoodsList: mallGoods
      .filter(({ sourceType }) => sourceType === 4)
      .slice(0, 2)
      .map(({ id, goodsName, sellPrice }, at) => ({
        goodsId: id,
        goodsName,
        salePrice: sellPrice,
        showImg: artwork('cover', at ? 'night' : 'ocean', goodsName.split(' ')[1], `到手价 ¥${sellPrice}`),
        shareable: 1 - at,
      })),
    chooseProductDepotList: depots,
    showRank: 1,
    typesetStyle: 2,
  },
  3: {
    ...campaignIn('festive', '年终大促', '领券再减 能量当钱花'),
    eventType: 3,
    showFlag: 1,
    energy: 1500,
    chooseEnergyActivityIdList: [11],
    chooseProductDepotList: [depots[4], depots[0]],
    showRank: 1,
  },
}

/** Coupon 503 is refused: none is left. */
const coupons = [
  { couponId: 501, couponPrice: '10.50', fullPrice: 99, couponType: 1, couponName: '自营商品通用券' },
  { couponId: 502, couponPrice: 20, fullPrice: 200, couponType: 2, couponUseType: 2, couponName: '头盔品类满减券' },
  { couponId: 503, couponPrice: 50, fullPrice: 499, couponType: 2, couponName: '骑行服与护具专享券 限四季拉力系列' },
  { couponId: 504, couponPrice: 100, fullPrice: 999, couponType: 1, couponName: '年终大额券' },
].map(coupon => ({
  ...coupon,
  couponTypeMsg: coupon.couponType === 1 ? '全场券' : '品类券',
  couponDesc: '仅限自营商品使用，每笔订单限用一张，不可抵扣运费。',
  beginTimeStr: '2026.12.20',
  endTimeStr: '2027.01.20',
}))

/**
 * Coupon 504 counts as claimed from the start. Coupons are stored as numbers and energy as strings
 * such as 'energy 3', so the two kinds can't collide.
 */
const claimedBy = remember(() => new Set<unknown>([504]))
/**
 * Gives 1 or 0, not a boolean. A visitor who isn't logged in gets 0 even for 504.
 */
const hasClaimed = (call: Call, gift: unknown) => (readerOf(call) && claimedBy(call).has(gift) ? 1 : 0)

/**
 * Login is tested first, so a visitor learns nothing about the coupon. Ids are compared strictly,
 * so a coupon id has to arrive as a number. A successful claim of 501 is stored, and the next one
 * gets 7040001.
 */
function claim(call: Call, gift: unknown) {
  if (!readerOf(call)) return refuse(401, '请先登录')
  if (gift === 503) return refuse(7040002, '优惠券已领完')
  if (claimedBy(call).has(gift)) return refuse(7040001, '已经领取过了')
  claimedBy(call).add(gift)
  return null
}

export const calls: Area = {
  'GET /static/img/mall/coupon-banner.png': banner('领券中心', '领券购物更划算'),
  'GET web/fetchShopCampaign'(call) {
    const { id } = call.query
    // This string must be built just as the energy claim builds it, or a claimed campaign would
    // still show 0.
    const receiveStatus = hasClaimed(call, `energy ${id}`)
    return campaigns[id] ? { id: Number(id), ...campaigns[id], receiveStatus } : refuse(1, '活动不存在或已结束')
  },
  'GET web/fetchCampaignBrand': ({ query }) =>
    mallBrands.find(({ brandId }) => brandId === Number(query.brandId)) ?? null,
  'GET web/fetchCampaignCoupons': call => (readerOf(call) ? coupons : refuse(401, '请先登录')),
  'POST web/claimCoupon': call => claim(call, call.body.couponId),
  'POST web/claimCampaignEnergy': call => claim(call, `energy ${call.body.acrivityId}`),
  // The ids 1 to 3 are the campaign's status too.
  'GET web/fetchCouponActivity'(call) {
    // Activity 2 therefore reports status 2 as well. Other ids, or a missing one, are refused
    // before any list is built.
    const activityStatus = Number(call.query.activityId)
    if (![1, 2, 3].includes(activityStatus)) return refuse(1, '活动不存在')
    // The flag is worked out on each read, into copies, so the shared coupon list stays free of
    // any one rider's claims.
    const couponList = coupons.map(coupon => ({ ...coupon, isUse: hasClaimed(call, coupon.couponId) }))
    const backgroundPicture = activityStatus === 1 ? artwork('cover', 'festive', '骑士领券日', '最高立减100元') : ''
    return { activityStatus, title: '骑士领券日', backgroundPicture, couponList }
  },
}

const inApp = { as: 'android', loggedIn: true } as const

export const examples: Example[] = [
  { address: '/mall/shop-active?id=1', shows: '品牌活动，分组排列' },
  { address: '/mall/shop-active?id=2', shows: '爆款图片墙，标签页', as: 'ios' },
  { address: '/mall/shop-active?id=3', shows: '领券和能量', ...inApp },
  { address: '/mall/shop-active?id=3&uid=1001&token=token-of-rider', shows: '小程序里的活动', as: 'mini' },
  { address: '/mall/shop-active?id=9', shows: '活动不存在' },
  { address: '/mall/shop-coupon-activity?id=1', shows: '领券活动', ...inApp },
  { address: '/mall/shop-coupon-activity?id=2', shows: '活动未开始', ...inApp },
  { address: '/mall/shop-coupon-activity?id=3', shows: '用户未登录' },
]
