/*
 * Builds the share data of the about page, with the app's name in its description.
 */
import { shareTracking, type ShareData } from '@/frame/host'
import { appIcon } from '@/frame/ui/site-pictures'

export const aboutShareData = (name: string): ShareData => ({
  image: appIcon,
  title: '玩机器人的人可能都在这里',
  desc: `快来${name}与600万圈友交流吧`,
  ...shareTracking('P_50207', 'app_share'),
})
