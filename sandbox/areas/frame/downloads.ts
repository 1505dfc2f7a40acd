import { refuse, type Area } from '../../call.ts'

/** Package addresses by channel or package name. The channel "closed" has none. */
export const calls: Area = {
  'GET web/fetchApkPath': ({ query: { channelName, packageName } }) => {
    if (channelName === 'closed') return refuse(500, '渠道已关闭')
    if (packageName) return { path: '/static/brennic.apk' }
    return { path: `/static/velorn.apk?channel=${encodeURIComponent(channelName || 'velorn')}` }
  },
}
