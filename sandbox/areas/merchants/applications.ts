import { refuse, type Area } from '../../call.ts'

/** An application in the name of "重复" is refused, and so is the SMS code 000000. Tibet has no business manager. */
const rules = (business: string) => `/static/img/merchants/rules-${business}.png`

export const calls: Area = {
  'POST web/submitSettlementApplication': ({ body }) => {
    if (body.mobileCode === '000000') return refuse(1, '验证码错误')
    return body.name === '重复' ? refuse(1, '您已提交过申请，请耐心等待') : null
  },
  'POST web/bindMobile': () => null,
  'POST web/fetchDrivingSchoolContact': ({ body }) =>
    body.province === '西藏自治区'
      ? refuse(1, '该地区暂无商务经理')
      : { mobile: '13000000021', wechatQrCode: '/static/img/code/manager.png' },
  'POST forum/public/activityController/action-200104': ({ body }) =>
    body.name === '重复' ? refuse(1, '请勿重复提交') : null,
  'GET web/fetchPenaltyRuleUrls': () => ({
    newcarRuleUrl: rules('new'),
    secondRuleUrl: rules('used'),
    driverSchoolRuleUrl: rules('school'),
    rentalCarRuleUrl: rules('rental'),
  }),
}
