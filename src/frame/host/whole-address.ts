import { webOrigin } from '../server/bases'

/** The host fetches pictures by itself, and doesn't know which site a bare path belongs to. */
export const wholeAddress = (address: string) => (/^\/(?!\/)/.test(address) ? webOrigin + address : address)

/** The address on the site of a page in the app's local package: whom it is sent to has no such file. */
export const siteAddress = (address: string) =>
  address.replace(/^file:.*?\/(zt)?index\.html#?/i, (_, campaign?: string) => webOrigin + (campaign ? '/zt' : ''))
