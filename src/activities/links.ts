import { isOwnSite, safeAddress } from '@/frame/address'
import { goTo, openInNewView } from '@/frame/page'

export const isOwnAddress = (address: string) => Boolean(safeAddress(address)) && isOwnSite(address)

/** The app opens an address of our own in a new view. Any other takes the page's place. */
export const goNext = (address: string) => (isOwnAddress(address) ? openInNewView(address) : goTo(address))
