import { refuse, send, type Area } from '../../call.ts'

const notFound = () => send('Not Found', { status: 404 })

/** The answers for a campaign that no file has published. */
export const calls: Area = {
  'GET resource/conf/:name': notFound,
  'GET resource/activityShare/:id/activityShare.json': notFound,
  'GET forum/public/motorotherController/action-appWholeConfig': () => refuse(1, '配置不存在'),
}
