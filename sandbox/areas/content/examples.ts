/*
 * Lists addresses that open the content pages in their various states, from a full article to
 * deleted, empty and expired ones. What an entry shows comes from the data behind its id or key,
 * much of it in items.ts and threads.ts, so changing an id there calls for the same change here.
 */
import type { Example } from '../../call.ts'

/**
 * An address may come twice with another `as` or `loggedIn`: article 301 stands here plain and as
 * opened in the app.
 */
export const examples: Example[] = [
{ address: '/details-article/301', shows: '图文、礼物、商品与相关文章' },
{ address: '/details-article/301', shows: 'App里的文章', as: 'android', loggedIn: true },
{ address: '/details-article/302', shows: '自己的改装案例', as: 'ios', loggedIn: true },
{ address: '/details-article/302?token=mini&uid=77', shows: '小程序里的文章', as: 'mini' },
{ address: '/details-article/303', shows: '图片与视频' },
{ address: '/details-article/304', shows: '两百张图片' },
{ address: '/details-article/305', shows: '正文丢失' },
{ address: '/details-article/404', shows: '已删除' },
{ address: '/posts/20001', shows: '长帖，47条回复' },
{ address: '/posts/20002', shows: '还没有回复', as: 'wechat' },
{ address: '/posts/20003', shows: '自己的帖子', as: 'android', loggedIn: true },
{ address: '/posts/20404', shows: '已删除' },
{ address: '/growth-news-detail?id=351', shows: '资讯' },
{ address: '/preview-article?key=draft', shows: '草稿预览' },
{ address: '/preview-article?key=old', shows: '预览已过期' },
{ address: '/EssayWeb/detail/details-article.html?id=301', shows: '离线文章页', as: 'android' },
{ address: '/EssayWeb/detail/details-cycling.html?id=401', shows: '离线骑行路线', as: 'ios' },
{ address: '/pieces/feed', shows: '一千张内容卡片' },
{ address: '/pieces/related', shows: '相关内容' },
{ address: '/pieces/details-article/77', shows: '评论' },
{ address: '/pieces/posts/20001', shows: '回帖' }
]
