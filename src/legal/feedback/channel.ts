/*
 * Sets the page head for the report channel's pages from one shared title.
 */
import { usePageHead } from '@/frame/page'

export const channelTitle = '清朗·生活服务类平台信息内容整治举报通道'

export const useChannelHead = () => usePageHead({ title: channelTitle, hostBar: true, keepsShareButton: true })
