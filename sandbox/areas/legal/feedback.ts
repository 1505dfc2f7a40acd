/*
 * Answers the report form and the picture on the page that leads to it. A report passes through
 * one handler, which looks its text up in a remembered set and then adds it, so only a first
 * submission gets the plain null answer.
 */
import { refuse, remember, type Area, type Example } from '../../call.ts'
import { gradient } from '../../drawings/svg.ts'
import { picture } from './drawn-pictures.ts'

const reportsOf = remember(() => new Set<unknown>())

const offences = ['虚假宣传、虚构评价', '低俗或违法的引流信息', '泄露他人隐私', '鼓吹危险驾驶']

/**
 * The offences are numbered from their position, 85 units apart: the fourth sits at 565 + 3 * 85 =
 * 820, inside the white panel that ends at 900. A sixth would fall below it.
 */
const poster = picture(
  1260,
  `${gradient('sky', '#173a73', '#3f7fc4')}<rect width="630" height="1260" fill="url(#sky)"/>
  <circle cx="560" cy="120" r="200" fill="#fff" fill-opacity=".08"/>
  <g fill="#fff" text-anchor="middle">
    <text x="315" y="210" font-size="110" font-weight="700">清朗</text>
    <text x="315" y="290" font-size="36">生活服务类平台信息内容整治</text>
  </g>
  <rect x="45" y="380" width="540" height="520" rx="24" fill="#fff"/>
  <text x="315" y="465" font-size="32" font-weight="600" text-anchor="middle" fill="#173a73">发现以下内容，欢迎举报</text>
  ${offences.map((offence, index) => `<text x="100" y="${565 + index * 85}" font-size="30" fill="#4e5562">${index + 1}. ${offence}</text>`).join('')}`,
)

export const calls: Area = {
  'POST web/submitFeedback': call => {
    // The lookup must come before the add, or a first report would already count as a repeat.
    // Texts match exactly, so one changed character makes a new report.
    if (reportsOf(call).has(call.body.content)) return refuse(1005, '请勿重复举报')
    reportsOf(call).add(call.body.content)
    return null
  },
  'GET /static/img/2023/10/network-action.jpg': poster,
}

export const examples: Example[] = [
  { address: '/feedback-action', shows: '举报通道', as: 'android' },
  { address: '/feedback', shows: '举报表单', as: 'ios', loggedIn: true },
]
