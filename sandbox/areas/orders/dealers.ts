/*
 * Picks the dealer and the vehicle of a made-up order from its place in the list, and masks
 * telephone numbers. The same place gives the same result each time.
 */
import { models, vehiclePicture } from '../../data/vehicles.ts'
import { shops } from '../vehicles/dealers.ts'

/** The dealer of an order. Every fifth has no telephone. */
export function dealerAt(place: number) {
  const { shopId, shopName, province, city, district, addr, tel } = shops[place % shops.length]
  return { shopId, shopName, provinceName: province, cityName: city, shopAddress: city + district + addr, tel }
}

/**
 * An unknown id makes findIndex give -1, which is raised to 0, so the first dealer stands in.
 */
export const dealerWith = (shopId: unknown) =>
  dealerAt(
    Math.max(
      0,
      shops.findIndex(shop => shop.shopId === Number(shopId)),
    ),
  )

/**
 * 13800000001 becomes 138****0001. An empty number stays empty instead of turning into stars.
 */
export const masked = (number: string) => number && `${number.slice(0, 3)}****${number.slice(-4)}`

/**
 * The hidden digits can't be worked out, so the known numbers are masked one by one until one
 * matches.
 */
export const unmasked = (number: string) =>
  ['13800000001', ...shops.map(({ tel }) => tel)].find(known => masked(known) === number)

export function vehicleAt(place: number) {
  const { goodId, goodName, brand, price, versions } = models[(place * 9) % models.length]
  return {
    goodId,
    name: `${brand.brandName} ${goodName}`,
    picture: vehiclePicture(goodId),
    price,
    version: versions[0],
  }
}
