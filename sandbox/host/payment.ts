import type { HostAnswers } from '@/frame/host'
import { tell, type Operation } from './answers'
import { tellCovered } from './covered'
import { ask } from './panel'
import { shell } from './screen'

interface Order {
  orderNumber: string | number
}

interface Outcome {
  answer?: HostAnswers['payCallback']
  /** Milliseconds until the payment company tells the shop's server. */
  serverHears?: number
  /** Milliseconds until the app tells the page that shows again. Without an answer it never does. */
  pageHears?: number
  /** The cashier hands over to a payment app: the page shows for a moment. */
  goesOn?: true
}

const paid = { code: 0, data: null, msg: '支付成功' }
const failed = { code: -1, data: null, msg: '支付失败' }

const outcomes: Record<string, Outcome> = {
  支付成功: { answer: paid, serverHears: 0 },
  '已付款，服务器稍后得知': { answer: paid, serverHears: 20_000 },
  '已付款，页面稍后得知': { answer: paid, serverHears: 0, pageHears: 3000 },
  转到支付应用: { goesOn: true },
  取消支付: { answer: { code: -2, data: null, msg: '用户取消支付' } },
  支付失败: { answer: failed },
  '已付款，页面不得知': { serverHears: 0 },
  '返回，页面不得知': {},
}

async function pay(slot: 'payCallback' | 'payNewCallback', order: Order) {
  const tellServer = () =>
    fetch('/api/stand-in/paid', { method: 'POST', body: JSON.stringify(order) }).catch(() => undefined)
  tellCovered(document, true)
  const { answer, serverHears, pageHears, goesOn } = await ask('支付订单', outcomes, `订单号 ${order.orderNumber}`)
  // A phone without a connection can't pay.
  const isOffline = serverHears === 0 && !(await tellServer())
  tellCovered(document, false)
  if (goesOn) return void setTimeout(pay, 1000, slot, order)
  if (serverHears) setTimeout(tellServer, serverHears)
  if (answer) setTimeout(tell, pageHears, slot, isOffline ? failed : answer)
}

const address = {
  shippingAddressId: 1,
  shippingPerson: '林骑',
  shippingMobile: '138****0001',
  decryptMobile: '13800000001',
  shippingProvince: '上海市',
  shippingCity: '上海市',
  shippingCounty: '徐汇区',
  shippingAddress: '龙腾大道2555号3幢201室',
  shippingDefault: 1,
}

const addressBook = (call: string, body?: object) =>
  fetch(`/api-campaign-mall/web/${call}`, {
    method: body ? 'POST' : 'GET',
    headers: { token: localStorage.getItem('token') ?? '' },
    body: JSON.stringify(body),
  }).then(response => response.json())

const savedAddresses = async (): Promise<(typeof address)[]> => (await addressBook('fetchAddresses')).data

async function addAddress() {
  const added = { person: '周行', mobile: '13500000000', province: '浙江省', city: '杭州市', address: '湖滨路18号' }
  await addressBook('saveAddress', { ...added, defaultShipping: 0 })
  return (await savedAddresses()).pop()
}

/** The app's own address list: one of the rider's saved addresses, or a new one. */
async function chooseAddress() {
  const saved = (await savedAddresses()).map(one => [`${one.shippingPerson} ${one.shippingCity}`, async () => one])
  const choose = await ask<() => Promise<typeof address | undefined>>('选择收货地址', {
    ...Object.fromEntries(saved),
    新增地址: addAddress,
    取消: async () => undefined,
  })
  const chosen = await choose()
  return chosen && { ...chosen, decryptMobile: chosen.shippingMobile }
}

export const paymentOperations = {
  pay: (_, order: Order) => pay('payCallback', order),
  payNew: (_, order: Order) => pay('payNewCallback', order),
  async navigationSelectAddress(reply) {
    // Only a person at the phone is asked, and an Android app can't answer later.
    const chosen = shell && !window.NativeCall ? await chooseAddress() : address
    if (chosen) reply(JSON.stringify(chosen))
  },
} satisfies Record<string, Operation>
