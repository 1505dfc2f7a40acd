import { tell, type Operation } from './answers'
import { ask } from './panel'

interface Order {
  orderNumber: string | number
}

/** The payment company tells the shop's server, then the app tells the page. */
async function pay(slot: 'payCallback' | 'payNewCallback', order: Order) {
  const paid = { code: 0, data: null, msg: '支付成功' }
  const chosen = await ask(
    '支付订单',
    {
      支付成功: paid,
      取消支付: { code: -2, data: null, msg: '用户取消支付' },
      支付失败: { code: -1, data: null, msg: '支付失败' },
    },
    `订单号 ${order.orderNumber}`,
  )
  if (chosen === paid) await fetch('/api/stand-in/paid', { method: 'POST', body: JSON.stringify(order) })
  tell(slot, chosen)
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

export const paymentOperations = {
  pay: (_, order: Order) => pay('payCallback', order),
  payNew: (_, order: Order) => pay('payNewCallback', order),
  navigationSelectAddress: reply => reply(JSON.stringify(address)),
} satisfies Record<string, Operation>
