import { callByName, envelopeOf, read } from '@/frame/server'
import { settings } from '@/frame/settings'

interface BusinessContact {
  mobile: string
  /** Empty when the contact has none. */
  wechatQrCode: string
}

export const defaultBusinessContact: BusinessContact = { mobile: settings.businessContactPhone, wechatQrCode: '' }

/** The contact of a shop or a business line, else the default one. Rejects only when no answer came. */
export async function fetchBusinessContact(query: {
  shopId: read.Id
  bussinessType: string
}): Promise<BusinessContact> {
  // The payload is a second envelope.
  const inner = read.record((await envelopeOf(callByName('fetchBusinessContact', query))).data)
  const contact = inner.code === 0 ? read.record(inner.data) : {}
  return {
    mobile: read.text(contact.mobile) || defaultBusinessContact.mobile,
    wechatQrCode: read.text(contact.wechatQrCode),
  }
}
