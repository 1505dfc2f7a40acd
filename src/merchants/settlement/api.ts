/*
 * Sends settlement applications and number bindings, and reads the contact for a province. The two
 * sending calls turn their answer into undefined, so a caller learns that they are done but gets
 * no data.
 */
import { answerOf, callByName, read } from '@/frame/server'

/** A name or WeChat id as the settlement service expects it: plain. */
const encodeFormText = (text: string) => text

interface SettlementApplication {
  name: string
  wechat: string
  mobile: string
  mobileCode: string
  applyUid: read.Id
  province: string
  city: string
  applyType: string
}

/**
 * `name` and `wechat` are taken out so that both pass through `encodeFormText`; the other fields
 * go out unchanged.
 */
export const submitSettlementApplication = ({ name, wechat, ...rest }: SettlementApplication) =>
  answerOf(
    callByName('submitSettlementApplication', { name: encodeFormText(name), wechat: encodeFormText(wechat), ...rest }),
    () => undefined,
  )

export const bindMobile = (change: { mobile: string; code: string }) =>
  answerOf(callByName('bindMobile', change), () => undefined)

/** The business manager of a province. */
export const fetchDrivingSchoolContact = (province: string) =>
  answerOf(callByName('fetchDrivingSchoolContact', { province }, { method: 'post' }), payload =>
    read.ifFilled(payload, ({ mobile, wechatQrCode }) => ({
      mobile: read.text(mobile),
      wechatQrCode: read.text(wechatQrCode),
    })),
  )
