import { maskMobile } from '@/frame/sms-code/mobile'

const asText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

/** For a message box: two lines, the second highlighted. Both stay text, whatever they hold. */
export const markedMessage = (plain: string, marked: string) => ({
  allowHtml: true,
  message: `<p>${asText(plain)}</p><p class="mark">${asText(marked)}</p>`,
})

export const topUpMessage = (mobile: string, amount: string) =>
  markedMessage(`充值号码：${maskMobile(mobile)}`, `充值金额：${amount}`)
