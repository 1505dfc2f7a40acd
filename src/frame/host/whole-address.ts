import { webOrigin } from '../server/bases'

/** The host fetches pictures by itself, and doesn't know which site a bare path belongs to. */
export const wholeAddress = (address: string) => (/^\/(?!\/)/.test(address) ? webOrigin + address : address)
