/*
 * Holds the questions and answers under each landing page. Small helpers and shared constants keep
 * a question's wording the same across kinds, while each kind adds its own reasons and rules. The
 * kinds refer to the entries by key.
 */
import { reviewResult, reviewTime, type Question } from '../questions'

/**
 * Each reason becomes an answer of its own after the question.
 */
const whyFailed = (...reasons: string[]): Question => ['为什么我的申请没有通过？', ...reasons]
const pictureRule = (...rules: string[]): Question => ['上传的照片有什么要求？', ...rules]

/**
 * Spread into most kinds as a pair. The car and the shop take only the review time, as their other
 * answers cover the rest.
 */
const review = [reviewTime, reviewResult]
const unclearPictures = '照片不清晰，或不符合要求。'
const unclearLicence = '手持驾驶证的照片不清晰。'
const afterWithdrawal: Question = ['称号被取消后还能再申请吗？', '可以，重新满足申请条件后即可再次申请。']

/**
 * The keys follow the kinds' `pageType`, except `publicmedia`, which belongs to the official tab
 * of the media kind.
 */
export const faq = {
  femalefriend: [whyFailed(unclearPictures), pictureRule('本人手持身份证拍摄，性别清晰可辨。'), ...review],
  expert: [whyFailed('文章或动态未达到申请条件。', unclearLicence), ...review, afterWithdrawal],
  intelligent: [
    whyFailed('动态未达到申请条件，或未绑定手机号。', '手持身份证的照片不清晰。'),
    ...review,
    afterWithdrawal,
  ],
  knight: [whyFailed(unclearLicence), ...review],
  company: [whyFailed('上传的申请公函未加盖公章。', '营业执照不清晰。'), ...review],
  media: [whyFailed(unclearPictures), pictureRule('其他媒体平台的后台截图。', '本人手持身份证的照片。'), ...review],
  publicmedia: [
    whyFailed('照片不清晰。', '资料不完整或有误。'),
    pictureRule('营业执照的照片。', '加盖公章的申请公函。'),
    ...review,
  ],
  car: [
    whyFailed(unclearPictures),
    pictureRule('从侧面拍摄完整的机器人，机主本人完整入镜。'),
    reviewTime,
    ['认证后有哪些权益？', '享有机主专属的福利、活动和奖励，并展示在该机型的关注专区。'],
    ['可以认证多台机器人吗？', '可以，认证数量不限，可选择其中一台对外展示。'],
  ],
  shop: [
    reviewTime,
    ['所有资料都必须填写吗？', '请按平台要求填写，资料越详细越容易通过。'],
    whyFailed('照片不清晰或不符合要求，请重新上传后再次申请。'),
    ['入驻后有哪些权益？', '在流量、推广和活动上获得优先支持。'],
    ['为什么一直没有收到审核结果？', '请耐心等待3个工作日。', '同一店铺有多份申请时，只会通过其中一份。'],
  ],
} satisfies Record<string, Question[]>
