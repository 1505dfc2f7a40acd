import { answerOf, callByName, CallFailure, httpClient, read } from '@/frame/server'

export const applyForCooperation = (application: { name: string; company: string; mobile: string; remark: string }) =>
  answerOf(httpClient.post('/forum/public/activityController/action-200104', application), () => undefined)

/** The address of a captcha's picture. The device id pairs it with the later check. */
export const fetchLicenseCaptcha = (deviceId?: string) =>
  answerOf(callByName('fetchLicenseCaptcha', { deviceId }), payload => {
    if (!payload) throw new CallFailure({ code: 0, msg: '验证码获取失败' }, 'common')
    return read.text(payload)
  })

/** The licence's picture, empty when the shop has none. Rejects when the characters weren't accepted. */
export const fetchBusinessLicense = (check: { shopId: string; deviceId?: string; code: string }) =>
  answerOf(callByName('fetchBusinessLicense', check), payload => {
    if (!payload) throw new CallFailure({ code: 0 }, 'common')
    return read.text(read.record(payload).imgUrl)
  })

export const fetchPenaltyRuleUrls = () =>
  answerOf(callByName('fetchPenaltyRuleUrls'), payload => {
    const urls = read.record(payload)
    return {
      newVehicles: read.text(urls.newcarRuleUrl),
      usedVehicles: read.text(urls.secondRuleUrl),
      drivingSchool: read.text(urls.driverSchoolRuleUrl),
      rental: read.text(urls.rentalCarRuleUrl),
    }
  })

export type RulePictures = Awaited<ReturnType<typeof fetchPenaltyRuleUrls>>
