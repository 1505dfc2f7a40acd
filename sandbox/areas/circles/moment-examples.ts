/*
 * Lists addresses of circle moments with a label of what each shows, from pictures, video and
 * reposts to topics with and without answers and a deleted moment.
 */
import type { Example } from '../../call.ts'

export const examples: Example[] = [
  { address: '/circle-article/311?sourceType=1', shows: '动态：图片、话题、在售车辆' },
  { address: '/circle-article/311', shows: 'App里的动态', as: 'android', loggedIn: true },
  { address: '/circle-article/312', shows: '转发的文章' },
  { address: '/circle-article/313', shows: '视频、商品与链接' },
  { address: '/circle-article/321', shows: '话题，23个回答' },
  { address: '/circle-article/322', shows: '还没有回答的话题' },
  { address: '/circle-article/331', shows: '观点' },
  { address: '/circle-article/341', shows: '视频' },
  { address: '/circle-article/404', shows: '已删除' },
  { address: '/pieces/moment-likers', shows: '动态与点赞的人' },
]
