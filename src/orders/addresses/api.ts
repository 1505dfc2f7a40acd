import { answerOf, apiBase, callByName, httpClient, read } from '@/frame/server'
import { readerId } from '@/frame/session'

/** Keeps the server's own names and other fields, as the record also goes to the host. */
export function readAddress(value: unknown) {
  const address = read.record(value)
  return {
    ...address,
    shippingAddressId: read.asSent(address.shippingAddressId),
    shippingPerson: read.text(address.shippingPerson),
    shippingMobile: read.text(address.shippingMobile),
    shippingProvince: read.text(address.shippingProvince),
    shippingCity: read.text(address.shippingCity),
    shippingCounty: read.text(address.shippingCounty),
    shippingAddress: read.text(address.shippingAddress),
    shippingDefault: read.number(address.shippingDefault),
  }
}

export type DeliveryAddress = ReturnType<typeof readAddress>

interface AddressValues {
  person: string
  mobile: string
  province: string
  city: string
  address: string
  defaultShipping: number
  /** Empty for a new address. */
  addressId: read.Id
}

const call = (name: string, values: object = {}) =>
  callByName(name, { autherid: readerId(), ...values }, { base: apiBase.ACTIVITYMALL })

export const fetchAddresses = () => answerOf(call('fetchAddresses'), payload => read.list(payload, readAddress))

export const fetchAddress = (addressId: read.Id) => answerOf(call('fetchAddress', { addressId }), readAddress)

export const saveAddress = (values: AddressValues) => answerOf(call('saveAddress', values), () => {})

/** The only refusal of a deletion whose message is meant for the reader. */
export const deletionRefused = 1003

export const deleteAddress = (id: read.Id) =>
  answerOf(
    httpClient({
      method: 'post',
      url: `${apiBase.ACTIVITYMALL}shippingaddress/user/delete/${encodeURIComponent(id)}`,
      params: { autherid: readerId() },
    }),
    () => {},
  )
