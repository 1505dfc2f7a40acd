/*
 * Keeps a visitor's shipping addresses, and lists, reads, saves and deletes them. All calls work
 * on the one remembered list and change it in place, so an order placed afterwards finds the saved
 * address through addressWith. Listing, reading and saving ask for a login first.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'

const rows = [
  ['林骑', '13800000001', '上海市', '上海市', '徐汇区', '龙腾大道2555号3幢201室'],
  ['林建国', '13900000012', '浙江省', '杭州市', '西湖区', '文三路478号华星时代广场A座12层 前台代收'],
  ['陈小满', '13700000023', '香港特别行政区', '香港', '', '九龙旺角花园街88号5楼'],
]

/** The first is the one that the stand-in host's chooser gives. Without a login the list is empty. */
export const addressesOf = remember(() =>
  rows.map(([shippingPerson, shippingMobile, shippingProvince, shippingCity, shippingCounty, shippingAddress], at) => ({
    shippingAddressId: at + 1,
    shippingPerson,
    shippingMobile,
    shippingProvince,
    shippingCity,
    shippingCounty,
    shippingAddress,
    shippingDefault: Number(at === 0),
  })),
)

/**
 * Ids arrive as text from a path or query, hence the conversion. A missing id becomes NaN, which
 * equals nothing, so the result is undefined.
 */
export const addressWith = (call: Call, id: unknown) =>
  addressesOf(call).find(({ shippingAddressId }) => shippingAddressId === Number(id))

/**
 * Changes the address with the given id, or adds a new one if none is found. A new id is one above
 * the highest, so 4 after the three first ones, and 1 in an empty list. The request brings no
 * county: the old one is kept while the city stays the same, and dropped otherwise because it
 * would belong to another city.
 */
function save(call: Call) {
  if (!readerOf(call)) return refuse(401, '请重新登录')
  const { addressId, person, mobile, province, city, address, defaultShipping } = call.body
  const addresses = addressesOf(call)
  const known = addressWith(call, addressId)
  // Clearing comes before the new values are written, so the saved address ends up as the only
  // default.
  if (defaultShipping) addresses.forEach(other => (other.shippingDefault = 0))
  const saved = {
    shippingAddressId: known?.shippingAddressId ?? Math.max(0, ...addresses.map(one => one.shippingAddressId)) + 1,
    shippingPerson: String(person),
    shippingMobile: String(mobile),
    shippingProvince: String(province),
    shippingCity: String(city),
    shippingCounty: known && known.shippingCity === city ? known.shippingCounty : '',
    shippingAddress: String(address),
    shippingDefault: Number(defaultShipping),
  }
  if (known) Object.assign(known, saved)
  else addresses.push(saved)
  return null
}

export const calls: Area = {
  'GET campaign-mall/web/fetchAddresses': call => (readerOf(call) ? addressesOf(call) : []),
  'GET campaign-mall/web/fetchAddress': call =>
    (readerOf(call) && addressWith(call, call.query.addressId)) ?? refuse(1003, '地址不存在'),
  'POST campaign-mall/web/saveAddress': save,
  'POST campaign-mall/shippingaddress/user/delete/:id': call => {
    const address = addressWith(call, call.params.id)
    if (!address) return refuse(1003, '地址不存在')
    addressesOf(call).splice(addressesOf(call).indexOf(address), 1)
    return null
  },
}
