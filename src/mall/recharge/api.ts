/*
 * Talks to the payment service by plain fetch instead of the app's named calls, and turns its
 * answers into products or payment markup. Both exported functions go through `callService`, which
 * strips the outer envelope. Lost calls and refusals leave as `CallFailure`, told apart by its
 * second argument.
 */
import { inTime } from '@/frame/in-time'
import { CallFailure, read } from '@/frame/server'
import { settings } from '@/frame/settings'

const refusal = (message: unknown) => new CallFailure({ msg: read.text(message) || '获取支付失败' }, 'common')

/** The service gets none of the rider's login data, and no other host may answer in its place. */
async function callService(path: string, request?: RequestInit) {
  const address = `${settings.playletPayHost}/playlet/pay/${path}`
  // A failed connection, a redirect, a status outside 200 to 299 and a body that isn't JSON all
  // become undefined here, so they end in the one network failure below.
  const answer: unknown = await inTime(
    fetch(address, { ...request, credentials: 'omit', redirect: 'error' }),
    'timeout',
  )
    .then(response => (response.ok ? response.json() : undefined))
    .catch(() => undefined)
  if (!answer) throw new CallFailure({}, 'mesnetworktimeerror')
  const { code, msg, data } = read.record(answer)
  // The comparison is strict: a code sent as the text "0" is refused too.
  if (code !== 0) throw refusal(msg)
  return data
}

function readProduct(raw: unknown) {
  const product = read.record(raw)
  return {
    id: read.text(product.id),
    price: read.text(product.price),
    description: read.text(product.productDesc),
    isOffer: product.tag === '限时特惠',
    isMembership: read.number(product.type) === 2,
  }
}

export type PlayletProduct = ReturnType<typeof readProduct>

export const fetchPlayletProducts = async () => read.list(await callService('getProductList'), readProduct)

/** Gives the markup of the payment page. */
export async function purchasePlaylet(accountId: string, productId: string) {
  const body = new URLSearchParams({ accountId, productId, channelCode: 'ALI', channelUser: '' })
  // A purchase has a second envelope inside `data`, with its own code and `message` in place of
  // `msg`.
  const { code, message, payload } = read.record(await callService('purchase', { method: 'POST', body }))
  if (code !== 0) throw refusal(message)
  return read.text(payload)
}
