/*
 * Serves the shops where energy is spent, and the flash sale. The shop pages are published under
 * three ids, and the goods request uses the same ids to decide which goods belong to which shop.
 * Special and flash-sale goods are both cut from the mall's own goods. The flash sale depends on
 * the clock alone, so no state has to be reset when a period ends.
 */
import { file, page, type Area, type Example } from '../../call.ts'
import { mallGoods } from '../../data/mall-goods.ts'
import { models } from '../../data/vehicles.ts'
import { artwork, publish } from '../activities/publish.ts'
import { banner } from '../legal/drawn-pictures.ts'
import { goodsOf } from '../orders/goods.ts'

/**
 * Kept as strings, because they are compared strictly with the activityId of a query.
 */
const [energyShop, vehicleMall, emptyShop] = ['1701', '1702', '1703']

const ruletext = `<p><b>一、如何获得能量</b></p><p>每日签到、发布内容和参与活动都可以获得能量。</p>
  <p><b>二、兑换说明</b></p><p>商品数量有限，先到先得。兑换成功后能量不予退还，实物在7个工作日内寄出。</p>`
const shop = { config: { rule: { ruletext } }, share: { title: '能量商城', desc: '用能量换骑行好物' } }

export const sharedCalls = publish({ [energyShop]: shop, [vehicleMall]: shop, [emptyShop]: { config: {} } })

const ownGoods = mallGoods.filter(({ sourceType }) => sourceType === 4)

/** A flash-sale period lasts two hours, and each offers other goods. */
const period = 7200
/**
 * Goods and countdown use this same clock, so they change together. The countdown runs from 7200
 * down to 1 and then starts again.
 */
const secondsNow = () => Math.floor(Date.now() / 1000)

function flashGoods() {
  // Four sets of 26 take turns, so the first returns after eight hours. At second 21600 the period
  // is 3 and the slice starts at 78; a full fourth set needs 104 own goods.
  const first = (Math.floor(secondsNow() / period) % 4) * 26
  return ownGoods.slice(first, first + 26).map(({ id, firstImg, goodsName, sellPrice }) => {
    // Rounded to a whole price: 199 gives 159, and the saving becomes the string '40.00'.
    const minSeckillPrice = Math.round(sellPrice * 0.8)
    const plummet = (sellPrice - minSeckillPrice).toFixed(2)
    // The remainder is 0 to 46, so adding 1 keeps the stock between 1 and 47.
    return { imgUrl: firstImg, goodsName, salePrice: sellPrice, minSeckillPrice, plummet, surplus: 1 + (id % 47) }
  })
}

/**
 * Ten energy for each unit of the rounded price: 199 costs 1990.
 */
const specialGoods = ownGoods.slice(0, 64).map(({ id, goodsName, firstImg, sellPrice }) => ({
  id,
  goodsName,
  firstImage: { imgUrl: firstImg },
  minSpecialOfficerEnergy: Math.round(sellPrice) * 10,
}))

export const calls: Area = {
  'GET /static/img/mall/car-mall-banner.png': banner('车商城', '线上付定金 到店提新车'),
  'GET /static/img/mall/special-energy-banner.png': banner('专享能量商城', '0元加能量 好物带回家'),
  'GET web/fetchShopSlides': () => [
    { pic: artwork('cover', 'desert', '能量换好礼', '每天签到 攒能量'), type: 'person_detail', link: 1002 },
    { pic: artwork('cover', 'ocean', '新车到店', '看车也能赚能量'), type: 'car_detail', link: models[0].goodId },
  ],
  'GET campaign-mall/web/fetchEnergyShopGoods'(call) {
    // Goods above 7200 go to the vehicle mall, others to the energy shop if they cost coins. With
    // 0 coins the result is 0, which equals no id in a query.
    const shopOf = ({ goodsId, coins }: { goodsId: number; coins: number }) =>
      goodsId > 7200 ? vehicleMall : coins && energyShop
    return page(
      goodsOf(call).filter(goods => shopOf(goods) === call.query.activityId),
      call,
    )
  },
  'GET web/fetchSpecialEnergyGoods'({ query }) {
    // Pages count from 1: page 2 with a limit of 20 covers positions 20 to 39.
    const end = Number(query.page) * Number(query.limit)
    const tipMsg = '专享商品每人每月限兑一件，兑完即止'
    return file({ code: 0, data: specialGoods.slice(end - Number(query.limit), end), ext: { tipMsg } })
  },
  'GET web/fetchSeckillGoods'({ query }) {
    const end = Number(query.page) * Number(query.limit)
    return { listData: flashGoods().slice(end - Number(query.limit), end) }
  },
  'GET web/fetchSeckillCountdown': () => period - (secondsNow() % period),
}

export const examples: Example[] = [
  { address: `/energy/energy-shoping/${energyShop}`, shows: '能量商城', as: 'android', loggedIn: true },
  { address: `/energy/energy-shoping/${emptyShop}`, shows: '未登录，没有商品' },
  { address: `/energy/energy-shoping/${vehicleMall}?mallType=carMall`, shows: '车商城', as: 'ios' },
  { address: '/special-energy-shop', shows: '专享能量商城', as: 'android' },
  { address: '/mall/seconds-kill', shows: '限时秒杀' },
]
