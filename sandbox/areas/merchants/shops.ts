import { refuse, remember, type Area } from '../../call.ts'
import { shops } from '../vehicles/dealers.ts'

/**
 * Corrections: one for shop 8002 is refused.
 * Visits: the rider's task is shop 8005, which has no telephone on record. A rider in Shanghai is within its range.
 * After a report or a cancellation there is no task until another one is taken.
 * Licences: shop 8002 has published none.
 */
const shopOf = (id: unknown) => shops.find(({ shopId }) => shopId === Number(id))

/** A shop as the shop-visit programme delivers it. */
export const asShopTask = (shop: (typeof shops)[number]) => ({
  shopId: shop.shopId,
  shopName: shop.shopName,
  shopLogo: shop.logo,
  provinceName: shop.province,
  cityName: shop.city,
  district: shop.district,
  shopAddress: shop.addr,
  addr: shop.city + shop.district + shop.addr,
  shopLat: 31.2304,
  shopLon: 121.4737,
  distance: shop.distance,
  taskType: 0,
  contactInformation: shop.tel,
})

/** `reports` holds what the rider has handed in, the newest first. */
export const visits = remember<{ shopId?: unknown; reports: Record<string, unknown>[] }>(() => ({
  shopId: 8005,
  reports: [],
}))

const captchas = ['7K3M', 'X9P2', 'B4TE']
const captchaCount = remember(() => ({ handedOut: 0 }))
const captchaPicture = (characters: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 110 48"><path d="M0 0h110v48H0z" fill="#e8f0fc"/><path d="M0 34Q30 4 56 26T110 14" fill="none" stroke="#7da3e0"/><text x="14" y="34" font-size="26" font-family="monospace" letter-spacing="5" rotate="-12 9 -6 14" fill="#173a73">${characters}</text></svg>`,
  )}`

export const calls: Area = {
  'GET web/fetchShopDetail': ({ query }) => {
    const shop = shopOf(query.shopId)
    if (!shop) return refuse(1, '商铺不存在')
    return {
      addr: asShopTask(shop).addr,
      tel: shop.tel,
      shopName: shop.shopName,
      types: [{ typeId: 2 }, { typeId: 5 }],
    }
  },
  'POST web/submitShopCorrection': ({ body }) =>
    Number(body.shopId) === 8002 ? refuse(1, '该商铺的纠错正在审核中') : null,

  'GET web/fetchShopExploreTask': call => {
    const shop = shopOf(visits(call).shopId)
    const inShopLocation = Math.hypot(Number(call.query.lon) - 121.4737, Number(call.query.lat) - 31.2304) < 0.1
    return shop ? { taksId: 70000 + shop.shopId, inShopLocation, taskList: [asShopTask(shop)] } : { taskList: [] }
  },
  'POST web/submitShopExploreTask': call => {
    const own = visits(call)
    const isNewShop = Number(call.body.errorType) === 4
    if (!isNewShop && !own.shopId) return refuse(1, '任务已结束')
    own.reports.unshift({ ...call.body, createTime: Date.now() })
    if (!isNewShop) own.shopId = undefined
    return null
  },
  'POST web/takeShopTask': call => {
    if (visits(call).shopId) return refuse(1, '请先完成当前任务')
    visits(call).shopId = call.body.shopId
    return null
  },
  'POST web/cancelShopTask': call => {
    if (!call.body.taskId) return refuse(1, '任务不存在')
    visits(call).shopId = undefined
    return null
  },

  'GET web/fetchLicenseCaptcha': call => captchaPicture(captchas[captchaCount(call).handedOut++ % captchas.length]),
  'GET web/fetchBusinessLicense': call => {
    if (call.query.code.toUpperCase() !== captchas[(captchaCount(call).handedOut - 1) % captchas.length])
      return refuse(1, '验证码错误')
    return call.query.shopId === '8002' ? {} : { imgUrl: '/static/img/merchants/licence.png' }
  },
}
