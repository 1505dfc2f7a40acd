import { shallowRef, watch } from 'vue'
import { AppCall } from '@/frame/host'
import { goTo, useDetail } from '@/frame/page'
import { fetchAddresses, readAddress, type DeliveryAddress } from '../addresses/api'
import { mailAddress } from '../addresses/hand-overs'
import type { OrderKind } from './order-kind'

/** Where the order goes: what the rider chose, else the address that the query presets or the default one. */
export function useChosenAddress({ isGroup, isEnergy, joinedGroup, addressId }: OrderKind) {
  const address = shallowRef(mailAddress.peek())

  const isPreset = ({ shippingDefault, shippingAddressId }: DeliveryAddress) =>
    ((isGroup || isEnergy) && shippingDefault === 1) || (!isEnergy && Number(shippingAddressId) === addressId)

  const { content: saved } = useDetail(async () =>
    !address.value && (joinedGroup || addressId) ? fetchAddresses() : undefined,
  )
  watch(saved, addresses => (address.value ??= addresses?.filter(isPreset).pop()))

  function choose() {
    if (!AppCall.isAppVersionGreatThan('1.0.0')) return goTo('/my-address')
    AppCall.navigationSelectAddress(answer => {
      const chosen = readAddress(answer)
      if (chosen.shippingAddressId) address.value = chosen
    })
  }

  return { address, choose }
}
