/*
 * Lists example pages for the used vehicle market, from the home page and searches to single
 * listings and dealers' stocks.
 */
import type { Example } from '../../call.ts'

/**
 * The same address may appear with another client or login, since the page can differ. Captions
 * depend on the data behind the ids and keywords: 5404 and the keyword "违禁" are refused by the
 * market's calls, and 5007 has no messages but a reason. Change them together.
 */
export const examples: Example[] = [
  { address: '/used-home', shows: '二手首页', as: 'android', loggedIn: true },
  { address: '/used-home', shows: '二手首页（浏览器）' },
  { address: '/used-list?keyword=巡山', shows: '搜索结果', as: 'android' },
  { address: '/used-list?type=price&content=-2&name=2万以内', shows: '2万以内', as: 'ios' },
  { address: '/used-list?keyword=飞碟', shows: '没有结果，推荐热门车', as: 'android' },
  { address: '/used-list?keyword=违禁', shows: '搜索被拒绝', as: 'android' },
  { address: '/used-car-detail/5001', shows: '个人车源', loggedIn: true },
  { address: '/used-car-detail/5002', shows: '商家车源', as: 'android' },
  { address: '/used-car-detail/5003', shows: '已售出' },
  { address: '/used-car-detail/5004', shows: '未上牌，没有图片和留言' },
  { address: '/used-car-detail/5007', shows: '服务器说明为什么没有留言' },
  { address: '/used-car-detail/5006?isProgram=true', shows: '管理自己的车源', as: 'mini', loggedIn: true },
  { address: '/used-car-detail/5005?isBusiness=true&uid=1002&token=token-of-weilan', shows: '商家版里的订单车' },
  { address: '/used-car-detail/5404', shows: '车源已删除' },
  { address: '/dealer-sale-used-car/8001', shows: '在售二手车', as: 'android' },
  { address: '/dealer-sale-used-car/8003', shows: '没有在售车源', as: 'android' },
  { address: '/pieces/own-posts', shows: '我的发布（组件）', as: 'android', loggedIn: true },
]
