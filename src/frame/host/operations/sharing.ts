import { withoutSession } from '../../address'
import { send } from '../send'
import { siteAddress, wholeAddress } from '../whole-address'

/** What a page shares, in the host's words. */
export interface ShareData {
  title?: string
  desc?: string
  image?: string
  url?: string
  /** Tracking event of the share. */
  eventId?: string
  /** Page event of the sharing page. */
  pageId?: string
  reality_type?: string
  reality_id?: string | number
  relation_id?: string | number
  /** False hides the host's share button. */
  show?: boolean
  /** Favourite and report entries of the host's share panel, and what the host reports with the share. */
  extend?: Pick<ShareData, 'reality_type' | 'reality_id' | 'pageId'> & {
    id?: string | number
    collection?: { status: unknown; type: string; eventId?: string }
    report?: { type: string; uid: string | number; eventId?: string }
  }
}

const toShare = <Data extends ShareData>(data: Data) => ({
  ...data,
  image: data.image && wholeAddress(data.image),
  url: data.url && withoutSession(siteAddress(data.url)),
})

export const sharingOperations = {
  /** The host shows its share button only when it is told to. */
  share: (data: ShareData) => send('share', { show: true, ...toShare(data) }),
  openShareLayer: (channels?: 'all') => (channels ? send('openShareLayer', channels) : send('openShareLayer')),
  openNewShareLayer: (channels: 'wechat,circle,QQ') => send('openNewShareLayer', channels),
  /** Shares to one channel at once. */
  goShare: ({ extend = {}, ...data }: ShareData & { type: 'weixin' | 'pengyouquan' | 'qq' }) =>
    send('goShare', { ...toShare(data), extend: JSON.stringify(extend) }),
  shareText: (text: { type: 'weixin'; title: string }) => send('shareText', text),
}
