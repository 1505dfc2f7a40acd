import type { ShareData } from '@/frame/host'
import { appIcon } from '@/frame/ui/site-pictures'

export const aboutShareData = (name: string): ShareData => ({
  image: appIcon,
  title: '玩机器人的人可能都在这里',
  desc: `快来${name}与600万圈友交流吧`,
  eventId: 'S_00000000000116',
  pageId: 'P_50207',
  reality_type: 'app_share',
})
