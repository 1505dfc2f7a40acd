import { answerOf, callByName, envelopeOf, read } from '../server'

/** Code 0: the SMS with the code is on its way. */
export const sendSmsCode = (number: { mobile: string }) => envelopeOf(callByName('sendSmsCode', number))

/** Code 0: nobody has registered the number. 112: it may not receive a code. Any other: it is registered. */
export const checkMobileRegistered = (number: { mobile: string }) =>
  envelopeOf(callByName('checkMobileRegistered', number))

/** Gives the address where WeChat asks its user; from there it leads on to `redirectH5Url`. */
export const wechatLogin = (way: { redirectH5Url: string }) => answerOf(callByName('wechatLogin', way), read.text)
