import { shareTracking, type ShareData } from '@/frame/host'
import { usePageHead } from '@/frame/page'
import { sitePicture } from '@/frame/ui/site-pictures'

export const collegeShare = (pageId: string, reality_type: string): ShareData => ({
  image: sitePicture('2019/7/veve-school.jpg'),
  title: 'Velorn-机器人学院',
  desc: '机器人大佬带你玩转新手上路、玩车技巧、玩转赛道',
  ...shareTracking(pageId, reality_type),
})

/** Both entrances to the college have one title in the host and another in the document. */
export const useEntranceHead = (head: { event?: string; share?: ShareData } = {}) =>
  usePageHead({ title: '机器人机百科', documentTitle: '机器人百科', ...head })
