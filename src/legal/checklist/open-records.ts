import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { openInNewView } from '@/frame/page'

/** Where the records of an entry can be seen: a path of the web site, or a screen of the host. */
const targets = new Map([
  ['个人信息', 'mydetailInfo'],
  ['收货地址', '/mall/address_manager'],
  ['第三方账号信息（头像、昵称）', '/thirdParty'],
  ['姓名', 'realNameAuthResult'],
  ['身份证号/身份证正反面/面部信息', 'realNameAuthResult'],
  ['银行卡号', 'bankCard'],
  ['支付宝账号', 'bindAli'],
  ['搜索记录', 'seach_history'],
  ['浏览记录', '/viewHistory'],
  ['收藏记录', '/myCollection'],
  ['评论记录', 'myRelease_comment'],
  ['发布记录', 'myRelease'],
  ['订单记录', 'myOrder'],
  ['加购记录', '/mall/shoppingCart'],
  ['提现记录', '/mall/balance_detail'],
  ['关注记录', 'myAttention'],
])

export function openRecords(entryName: string) {
  const target = targets.get(entryName)
  if (target?.startsWith('/')) openInNewView(target)
  else if (target && window.isClient) AppCall.navigate({ type: target })
  else if (target) openAppOrDownload()
}
