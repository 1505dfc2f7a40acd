/*
 * Lists the merchant pages worth opening, with the address, a description of what is seen there
 * and, where it matters, the client and login to open them with. Many pairs differ only in a query
 * value, because that value selects another state of the same page.
 */
import type { Example } from '../../call.ts'

/**
 * The const assertion keeps 'android' and true as literal types; without it they would widen to
 * string and boolean when spread into an entry.
 */
const inApp = { as: 'android', loggedIn: true } as const

/**
 * Shop 8002 is the special case of the merchant calls: its corrections are refused and it has no
 * licence picture. Changing that id there means changing it here too.
 */
export const examples: Example[] = [
  { address: '/business-error?shopId=8001', shows: '信息纠错', ...inApp },
  { address: '/business-error?shopId=8001#$showMap', shows: '在地图上选择位置', ...inApp },
  { address: '/business-error?shopId=8002', shows: '未登录，提交会被拒绝' },
  { address: '/merchant-settled?applyType=1', shows: '商家入驻', loggedIn: true },
  { address: '/merchant-settled?applyType=4', shows: '驾校免费入驻', ...inApp },
  { address: '/motorcycle-settled', shows: '车商入驻', loggedIn: true },
  { address: '/motorcycle-settled?applyType=5', shows: '租赁商户免费入驻', ...inApp },
  { address: '/driving-school-settled-success', shows: '默认商务经理' },
  { address: '/driving-school-settled-success?province=浙江省', shows: '本省商务经理', ...inApp },
  { address: '/shop-search', shows: '商家探店', ...inApp },
  { address: '/pieces/shop-cards', shows: '探店任务卡片与商家卡片', ...inApp },
  { address: '/business-cooperation', shows: '商务合作申请' },
  { address: '/business-cooperation-contact', shows: '商务合作联系方式', as: 'ios' },
  { address: '/business-description?type=1&shopId=8001&version=2.21.0', shows: '询价客户' },
  { address: '/business-description?type=5&status=0', shows: '一口价，已开通' },
  { address: '/configuration-process', shows: '收车业务配置流程' },
  { address: '/high-quality-used-car', shows: '优质二手车商招募', ...inApp },
  { address: '/business-license?shopId=8001', shows: '证照信息' },
  { address: '/business-license?shopId=8002', shows: '没有证照的商家', as: 'ios' },
  { address: '/my/protocol/penalty-rules?type=6', shows: '二手车业务规则' },
  { address: '/my/protocol/rental-car', shows: '租车业务服务协议' },
  { address: '/my/protocol/service-agreement', shows: '直通车服务协议', as: 'android' },
]
