import { AppCall } from '@/frame/host'
import { goTo } from '@/frame/page'
import type { read } from '@/frame/server'

/** A dealer or another shop: the app has a screen for it. */
export function openShop(id: read.Id) {
  if (window.isClient) AppCall.navigate({ type: 'shop_detail', id })
  else goTo(`/dealer/${id}`)
}
