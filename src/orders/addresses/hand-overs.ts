import { handOver } from '@/frame/page'
import { areaPick } from '@/frame/places/area-pick'
import { read } from '@/frame/server'
import { readAddress } from './api'

/** The address that was chosen on "/my-address". */
export const mailAddress = handOver('mailAddress', readAddress)

export function readDraft(value: unknown) {
  const draft = read.record(value)
  return {
    person: read.text(draft.person),
    mobile: read.text(draft.mobile),
    /** The area as it is shown; `province` and `city` are what is saved. */
    area: read.text(draft.area),
    province: read.text(draft.province),
    city: read.text(draft.city),
    address: read.text(draft.address),
    isDefault: read.number(draft.isDefault),
    /** The saved address, which is being edited, hasn't come yet. */
    isAwaited: read.flag(draft.isAwaited),
  }
}

/** The address form's values while the reader is in the area picker or logs in. */
export const addressDraft = handOver('personal', readDraft)

export function forgetAddressForm() {
  addressDraft.drop()
  areaPick.drop()
}
