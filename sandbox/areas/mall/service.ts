/*
 * Draws the pictures of the help and after-sales pages, checks the shop authorisation code and
 * plays the payment for short dramas. A purchase goes through three steps: the product list, the
 * purchase call that returns a small HTML page, and the cashier to which that page posts itself.
 * The bill travels in the form, so nothing is remembered between the steps.
 */
import { html, refuse, send, type Area, type Example } from '../../call.ts'
import { campaignPicture } from '../../drawings/campaign.ts'
import { Chance } from '../../drawings/chance.ts'
import { goodsPicture } from '../../drawings/goods.ts'
import { codePicture } from '../../drawings/marks.ts'
import { asText } from '../../drawings/svg.ts'
import { banner } from '../legal/drawn-pictures.ts'

/**
 * Takes a finished drawing, so it is made once at load and each request sends the same string.
 */
const drawn = (drawing: string) => () => send(drawing, { type: 'image/svg+xml' })
const sheet = (...words: string[]) => drawn(campaignPicture(new Chance('sheet'), ['sheet', 'ocean', ...words]))
/**
 * The view isn't drawn as such: it is just what Chance is given, and the one difference between
 * the three helmet pictures.
 */
const helmet = (view: string) => drawn(goodsPicture(new Chance(view), ['helmet']))

/**
 * Type 1 entries are packs of points, at 100 for each unit of price (9.9 gives 990), and type 2
 * entries are passes for a period. The tag is optional.
 */
const products = [
  { id: 1, price: 9.9, productDesc: '990看点', tag: '限时特惠', type: 1 },
  { id: 2, price: 29.9, productDesc: '2990看点 送500', type: 1 },
  { id: 3, price: 39, productDesc: '月卡 全场免费看', type: 2 },
  { id: 4, price: 199, productDesc: '年卡 全场免费看', tag: '限时特惠', type: 2 },
]

/** It hands the payment over to the cashier, an address of its own. */
const paymentPage = (account: unknown, price: number) =>
  `<form method="post" action="/playlet-cashier"><input type="hidden" name="bill" value="为 ${asText(String(account))} 充值 ¥${price}"></form>正在跳转<script>document.forms[0].submit()</script>`

export const calls: Area = {
  'GET /static/img/2020/11/about-order.png': banner('购物享补贴', '确认收货 次月23日可提现'),
  'GET /static/img/2020/11/code.png': drawn(codePicture(new Chance('service'))),
  'GET /static/img/2022/07/after-sale-explain3.png': sheet('售后保障', '签收七天内无理由退货', '十五天内质量问题换货'),
  'GET /static/img/2022/07/after-sale-explain1.png': sheet(
    '退货流程',
    '在订单中申请售后',
    '审核通过后寄回商品',
    '验货后原路退款',
  ),
  'GET /static/img/2022/07/after-sale-explain2.png': sheet(
    '换货流程',
    '选择要换的颜色和尺码',
    '寄回商品',
    '仓库寄出新商品',
  ),
  'GET /static/img/2022/07/after-sale-explain4.png': sheet('运费说明', '质量问题由商城承担', '个人原因由买家承担'),
  'GET /static/img/2024/03/image-1.png': helmet('front'),
  'GET /static/img/2024/03/image-2.png': helmet('side'),
  'GET /static/img/2024/03/image-3.png': helmet('back'),

  'POST web/submitMallAuthCode': ({ body }) => (body.code === 'granted' ? null : refuse(1, '授权码已失效，请重新授权')),

  'GET /playlet-service/playlet/pay/getProductList': () => products,
  // User ids are digits.
  'POST /playlet-service/playlet/pay/purchase'({ body: { accountId, productId } }) {
    // The conversion lets the id arrive as 2 or '2'. The price is read from the list, not from the
    // request.
    const product = products.find(({ id }) => id === Number(productId))
    if (!product) return refuse(1, '商品不存在')
    // Tested after the product, so a request with both wrong reports the product. This answer
    // spells out its own object with a message field, as the successful one does with payload.
    if (!/^\d+$/.test(String(accountId))) return { code: 1, message: '用户不存在' }
    // Account 1001 and product 2 give a form with the bill '为 1001 充值 ¥29.9', which submits
    // itself. The browser undoes the escaping in the attribute, so the cashier has to escape the
    // bill again before printing it.
    return { code: 0, payload: paymentPage(accountId, product.price) }
  },
  'POST /playlet-cashier': ({ body }) =>
    html(`<meta name="viewport" content="width=device-width"><h1>收银台</h1><p>${asText(String(body.bill))}</p>`),
}

export const examples: Example[] = [
  { address: '/service-center', shows: '客服中心', as: 'android' },
  { address: '/about-order', shows: '淘宝订单的问题', as: 'android' },
  { address: '/about-order?type=jd', shows: '京东订单的问题' },
  { address: '/after-sales-instructions', shows: '售后说明' },
  { address: '/mall/goods-comment-rule', shows: '评价返现规则' },
  { address: '/mall-contact?mobile=021-00000088&qrcode=/static/img/code/mall.png', shows: '商城客服' },
  { address: '/wx-contact?shopId=801', shows: '店铺的联系方式' },
  { address: '/wx-contact', shows: '默认联系方式' },
  { address: '/t-mall-empower?code=expired&state=1001', shows: '授权失败' },
  { address: '/playlet-pay', shows: '短剧充值' },
]
