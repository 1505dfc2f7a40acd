import { shallowRef, watch } from 'vue'
import { AppCall } from '@/frame/host'
import { goTo, useDetail, useKeptForm } from '@/frame/page'
import { fetchAddresses, readAddress, type DeliveryAddress } from '../addresses/api'
import { mailAddress } from '../addresses/hand-overs'
import type { OrderKind } from './order-kind'

/** Where the order goes: what the rider chose, else the address that the query presets or the default one. */
export function useChosenAddress({ isGroup, isEnergy, joinedGroup, addressId }: OrderKind) {
  const address = shallowRef<DeliveryAddress>()
  /** Only its id is kept: meanwhile the rider may have changed or deleted it. */
  const { form: chosen } = useKeptForm('chosenAddress', { id: '' })

  function take(picked: DeliveryAddress) {
    address.value = picked
    chosen.id = String(picked.shippingAddressId)
  }
  const picked = mailAddress.take()
  if (picked) take(picked)

  const isPreset = ({ shippingDefault, shippingAddressId }: DeliveryAddress) =>
    ((isGroup || isEnergy) && shippingDefault === 1) || (!isEnergy && Number(shippingAddressId) === addressId)
  const isMeant = (saved: DeliveryAddress) =>
    chosen.id ? String(saved.shippingAddressId) === chosen.id : isPreset(saved)

  const { content: saved } = useDetail(async () =>
    !address.value && (joinedGroup || addressId || chosen.id) ? fetchAddresses() : undefined,
  )
  watch(saved, addresses => (address.value ??= addresses?.filter(isMeant).pop()))

  function choose() {
    if (!AppCall.isAppVersionGreatThan('1.0.0')) return goTo('/my-address')
    AppCall.navigationSelectAddress(answer => {
      const picked = readAddress(answer)
      if (picked.shippingAddressId) take(picked)
    })
  }

  return { address, choose }
}
