/*
 * Lists addresses that open the certification pages in a chosen state, each with a label of what
 * it shows. Most go through inApp, which opens them as a logged-in Android reader; the plain
 * objects cover other clients and readers who are not logged in.
 */
import type { Example } from '../../call.ts'

const inApp = (address: string, shows: string): Example => ({ address, shows, as: 'android', loggedIn: true })
/**
 * States become a leading path that sets them and then redirects: 8:2 with kind femalefriend gives
 * /certification-states/8:2/approve-jurisdiction?pageType=femalefriend. Without states the address
 * goes straight to the page, and states set earlier are not cleared. The path has to be a single
 * segment, because the redirect encodes the page name.
 */
const pageOfKind =
  (path: string) =>
  (kind: string, shows: string, states = '') =>
    inApp(`${states && `/certification-states/${states}`}${path}?pageType=${kind}`, shows)
const landing = pageOfKind('/approve-jurisdiction')
const application = pageOfKind('/zorbel-certification')

/**
 * Codes after the colon are 0 in review, 1 passed, 2 failed, 3 not applied, except for works,
 * which is a count.
 */
export const examples: Example[] = [
  inApp('/certification/certification-list', '平台认证'),

  landing('femalefriend', '女摩头：审核失败', '8:2'),
  landing('expert', '行家：条件未满足'),
  landing('intelligent', '达人：审核中', '2:0'),
  landing('knight', '地域骑士：已通过', '4:1'),
  landing('media', '媒体号'),
  landing('car', '机器人认证'),
  { address: '/approve-jurisdiction?pageType=company', shows: '企业：未登录' },
  {
    address: '/approve-jurisdiction?pageType=shop&uid=1001&token=token-of-rider',
    shows: '商家入驻：小程序登录',
    as: 'mini',
  },
  inApp('/merchant', '商家入驻'),

  inApp('/approve-mycar', '我的认证机器人'),
  { address: '/approve-mycar?uid=3002', shows: 'TA的认证机器人' },
  inApp('/approve-mycar?uid=3004', 'TA没有认证机器人'),
  inApp('/approve-mycar?uid=3007', 'TA的机器人还在认证中'),
  inApp('/approve-owner', '机主认证'),
  { address: '/approve-owner?brandName=北野&goodName=远行500', shows: '机主认证：已选机型', loggedIn: true },
  inApp('/approve-add-car', '手动输入车型'),

  application('creator', '创作者：可申请'),
  application('creator', '创作者：绿色通道', 'works:0'),
  application('creator', '创作者：外部平台认证失败', '9:3,out:2'),
  application('creator', '创作者：申请中', '2:0'),
  application('creator', '已成为创作者', '2:1'),
  application('girlfriend', '女圈友：可申请'),
  application('girlfriend', '女圈友：审核中', '8:0'),
  application('girlfriend', '女圈友：已通过', '8:1'),
  application('girlfriend', '女圈友：未通过', '8:2'),
  application('authentication', '职业：创作者认证未通过', '2:2'),
  application('authentication', '职业：可申请', '2:1'),
  application('authentication', '职业：申请中', '2:1,15:0'),
  application('authentication', '职业认证成功', '15:1'),

  inApp('/submit-certification?type=out&status=1', '外部平台创作者'),
  inApp('/submit-certification?type=out', '外部平台创作者：含实名'),
  inApp('/submit-certification?type=girlfriend', '女圈友材料'),
  inApp('/submit-certification?type=creator', '实名认证'),
  inApp('/authentication-certification', '填写职业认证信息'),
  { address: '/vocational-certification-description', shows: '职业与证明材料' },
]
