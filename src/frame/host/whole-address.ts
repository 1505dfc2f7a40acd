import { webOrigin } from '../server/bases'

/** The host fetches pictures by itself, and doesn't know which site a bare path belongs to. */
export const wholeAddress = (address: string) => (/^\/(?!\/)/.test(address) ? webOrigin + address : address)

/** A page of the app's local package by its address on the site: another phone doesn't have that file. */
export const siteAddress = (address: string) =>
  address.replace(/^file:.*?\/(zt)?index\.html#?/i, (_, campaign?: string) => webOrigin + (campaign ? '/zt' : ''))
