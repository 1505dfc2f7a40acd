import type { Area } from '../../call.ts'

export const calls: Area = {
  // Without a shop and a business line no contact is found.
  'GET web/fetchBusinessContact': ({ query: { shopId, bussinessType } }) =>
    Number(shopId) || bussinessType
      ? { code: 0, data: { mobile: '021-00000088', wechatQrCode: `/static/img/code/contact-${shopId}.png` } }
      : { code: 1, msg: '没有找到联系人' },
}
