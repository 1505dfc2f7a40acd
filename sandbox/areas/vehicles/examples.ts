/*
 * Lists addresses of the vehicle pages with the state each one shows, both ordinary states and
 * those where an answer is empty or refused. The same address may stand twice, once for a browser
 * and once for the app.
 */
import type { Example } from '../../call.ts'

/**
 * The ids are picked for the answers they bring, so they must change along with the handlers: 1016
 * gets null and 1017 a refusal, brand 5 has an empty story because 5 % 5 is 0, and activity 4 has
 * no sponsor.
 */
export const examples: Example[] = [
{ address: '/home', shows: '选车首页' },
{ address: '/screen-car?type=price&value=1-3万', shows: '按价格筛选' },
{ address: '/screen-car?type=label&value=新手友好', shows: '按标签筛选', as: 'android' },
{ address: '/newcar-list', shows: '新车上市' },
{ address: '/brand-detail?id=2', shows: '品牌的车型' },
{ address: '/brand-story/3', shows: '品牌故事' },
{ address: '/brand-story/5', shows: '还没有故事' },
{ address: '/brand-authorization?brandId=4', shows: '授权经销商', as: 'android' },
{ address: '/vehicle-details/1022', shows: '车型详情' },
{ address: '/vehicle-details/1022', shows: 'App里的车型详情', as: 'android', loggedIn: true },
{ address: '/vehicle-details/1016', shows: '车型已下架' },
{ address: '/vehicle-details/1017', shows: '资料正在更新' },
{ address: '/vehicle-information?id=1010', shows: '评测、视频与资讯' },
{ address: '/model-details?carId=102301&goodsId=1023&brandId=2', shows: '款型详情', as: 'android' },
{ address: '/model-img/1011', shows: '车型图片' },
{ address: '/model-img/1017', shows: '图片获取失败' },
{ address: '/model-story/1011', shows: '浅色的车型故事' },
{ address: '/model-story/1012', shows: '深色的车型故事' },
{ address: '/compare-car?carId=101000_102100_103200', shows: '三款车对比' },
{ address: '/compare-car?carId=102400_101000&goodId=1024&energyType=2&isCompare=1', shows: '完整参配', as: 'android' },
{ address: '/horsepower-echart?cardId=1011', shows: '马力曲线' },
{ address: '/activity-detail?id=1', shows: '试驾活动', as: 'android' },
{ address: '/activity-detail?id=1&isProgram=true', shows: '商家看到的活动' },
{ address: '/activity-detail?id=4&isShare=true', shows: '没有商家的活动' },
{ address: '/promotion/offer-details?shopId=8001&activityId=1', shows: '优惠详情' }
]
