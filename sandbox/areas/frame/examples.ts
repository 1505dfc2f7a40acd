/*
 * Lists example addresses for login, download, region choice, error pages and some single pieces,
 * each with a label and, where needed, the client and login to open it with. It is plain data; the
 * same page appears more than once where its query changes what it shows.
 */
import type { Example } from '../../call.ts'

export const examples: Example[] = [
  { address: '/login', shows: '账号登录' },
  { address: '/login?type=phone', shows: '验证码登录' },
  { address: '/platform-login?code=fresh', shows: '扫码登录确认', as: 'android', loggedIn: true },
  { address: '/machine-verification', shows: '滑块验证', as: 'android' },
  { address: '/download', shows: '下载App' },
  { address: '/download?channel=poster', shows: '微信里下载', as: 'wechat' },
  { address: '/downloadPrise', shows: '品牌App下载' },
  { address: '/province', shows: '选择省份' },
  { address: '/city-list/330000/浙江省', shows: '选择城市' },
  { address: '/demo-bridge', shows: '宿主操作演示', as: 'android' },
  { address: '/404', shows: '页面不存在' },
  { address: '/zt/404', shows: '活动已失效' },
  { address: '/pieces/uploader', shows: '选图、上传与裁剪', loggedIn: true },
  { address: '/pieces/whole-country', shows: '可选全国的城市选择' },
]
