import type { Example } from '../../call.ts'

const inApp = (address: string, shows: string): Example => ({ address, shows, as: 'android', loggedIn: true })
const landing = (query: string, shows: string) => inApp(`/approve-jurisdiction?pageType=${query}`, shows)
const application = (query: string, shows: string) => inApp(`/zorbel-certification?pageType=${query}`, shows)

export const examples: Example[] = [
  inApp('/certification/certification-list', '平台认证'),

  landing('femalefriend&states=8:2', '女摩头：审核失败'),
  landing('expert', '行家：条件未满足'),
  landing('intelligent&states=2:0', '达人：审核中'),
  landing('knight&states=4:1', '地域骑士：已通过'),
  landing('media', '媒体号'),
  landing('car', '机器人认证'),
  { address: '/approve-jurisdiction?pageType=company', shows: '企业：未登录' },
  { address: '/approve-jurisdiction?pageType=shop&uid=1001&token=token-of-rider', shows: '商家入驻：小程序登录', as: 'mini' },
  inApp('/merchant', '商家入驻'),

  inApp('/approve-mycar', '我的认证机器人'),
  { address: '/approve-mycar?uid=3002', shows: 'TA的认证机器人' },
  inApp('/approve-mycar?uid=3004', 'TA没有认证机器人'),
  inApp('/approve-owner', '机主认证'),
  { address: '/approve-owner?brandName=北野&goodName=远行500', shows: '机主认证：已选机型', loggedIn: true },
  inApp('/approve-add-car', '手动输入车型'),

  application('creator', '创作者：可申请'),
  application('creator&states=works:0', '创作者：绿色通道'),
  application('creator&states=9:3,out:2', '创作者：外部平台认证失败'),
  application('creator&states=2:0', '创作者：申请中'),
  application('creator&states=2:1', '已成为创作者'),
  application('girlfriend', '女圈友：可申请'),
  application('girlfriend&states=8:0', '女圈友：审核中'),
  application('girlfriend&states=8:1', '女圈友：已通过'),
  application('girlfriend&states=8:2', '女圈友：未通过'),
  application('authentication&states=2:2', '职业：创作者认证未通过'),
  application('authentication&states=2:1', '职业：可申请'),
  application('authentication&states=2:1,15:0', '职业：申请中'),
  application('authentication&states=15:1', '职业认证成功'),

  inApp('/submit-certification?type=out&status=1', '外部平台创作者'),
  inApp('/submit-certification?type=out', '外部平台创作者：含实名'),
  inApp('/submit-certification?type=girlfriend', '女圈友材料'),
  inApp('/submit-certification?type=creator', '实名认证'),
  inApp('/authentication-certification', '填写职业认证信息'),
  { address: '/vocational-certification-description', shows: '职业与证明材料' },
]
