/*
 * Reads a campaign file for the special-price page: the look comes from `pageInfo`, the models and
 * shops from `shopQueryPrice`.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../api'
import { pageNameOf } from '../subject/config'

export function readPriceSubject(file: ActivityConfig) {
  // `shopIds` keeps the form it was sent in, but null, an empty text and an empty list all become
  // undefined.
  const [page, { carList, shopId }] = [file.pageInfo, file.shopQueryPrice].map(read.record)
  return {
    pageName: pageNameOf(file),
    cover: read.text(page.actCover),
    background: read.text(page.bgColor),
    models: read
      .list(carList, read.record)
      .map(({ id, content }) => ({ value: read.asSent(id), text: read.text(content) })),
    shopIds: String(shopId ?? '') ? shopId : undefined,
  }
}
