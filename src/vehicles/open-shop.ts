import { AppCall } from '@/frame/host'
import { goTo } from '@/frame/page'

/** A dealer or another shop: the app has a screen for it. */
export function openShop(id: string) {
  if (window.isClient) AppCall.navigate({ type: 'shop_detail', id })
  else goTo(`/dealer/${id}`)
}
