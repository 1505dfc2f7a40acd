/*
 * Holds the rows of the SDK lists and puts them together for three apps. Partial rows such as
 * `onBoth` and `framework` carry repeated values, and a later spread or property replaces an
 * earlier one. Groups of rows are then joined into the exported arrays. All of it runs once, when
 * the module is loaded, so `settings` must be complete by then.
 */
import { settings } from '@/frame/settings'

/**
 * No field is optional: a row with nothing to tell says so in words, such as 无 or 暂无.
 */
export interface SdkListRow {
  productType: string
  owningSystem: string
  companyName: string
  applicationAim: string
  usageScenario: string
  collectionType: string
  collectionMethods: string
  /** The provider's privacy page. */
  explain: string
}

/**
 * The setting is one text in the form of a query, `amap=…&umeng=…`. An address that contains `&`
 * must be percent-encoded there, or it would be cut off at that sign. A missing provider gives 暂无,
 * but one with an empty value gives the empty text.
 */
const policyOf = (provider: string) => new URLSearchParams(settings.sdkPolicies).get(provider) ?? '暂无'

/**
 * Only part of a row. The `SdkListRow` type on the finished rows makes the compiler report a field
 * that neither the spread nor the row fills.
 */
const onBoth = { owningSystem: '安卓、苹果', collectionMethods: 'SDK 本机采集' }
/**
 * The spread comes first, so the narrower system replaces the one for both.
 */
const onAndroid = { ...onBoth, owningSystem: '安卓' }
const framework = { applicationAim: '框架', collectionType: '无', collectionMethods: '无' }
const amap = { ...onBoth, companyName: '高德软件有限公司', explain: policyOf('amap') }
const tencent = '深圳市腾讯计算机系统有限公司'

/**
 * Builds a row for a phone maker's push service. The callers vary just the product, the company
 * and the key under which `policyOf` looks up the privacy page.
 */
const push = (productType: string, companyName: string, provider: string): SdkListRow => ({
  ...onAndroid,
  productType,
  companyName,
  applicationAim: '用于消息推送',
  usageScenario: '在该厂商的手机上接收通知时',
  collectionType: '设备标识符、设备型号、系统版本、网络状态',
  explain: policyOf(provider),
})

const common: SdkListRow[] = [
  {
    ...amap,
    productType: '高德定位',
    applicationAim: 'GPS定位及IP定位',
    usageScenario: '选择所在城市、查找附近门店时',
    collectionType: '位置信息、IP地址、Wi-Fi信息、设备标识符',
  },
  {
    ...amap,
    productType: '高德地图',
    applicationAim: '位置展示',
    usageScenario: '在地图上查看位置时',
    collectionType: '位置信息、设备型号、网络状态',
  },
  {
    ...onBoth,
    productType: '友盟SDK',
    companyName: '友盟同欣（北京）科技有限公司',
    applicationAim: '分享、app崩溃检测上报',
    usageScenario: '分享内容、应用异常退出时',
    collectionType: '设备标识符、网络状态、崩溃日志',
    explain: policyOf('umeng'),
  },
  {
    ...onBoth,
    productType: 'QQ互联',
    companyName: tencent,
    applicationAim: '分享信息至QQ',
    usageScenario: '分享内容到QQ时',
    collectionType: '设备型号、系统版本、QQ的安装情况',
    explain: policyOf('qq'),
  },
]

/**
 * Stands apart from `common` because the merchant list goes without it.
 */
const mapModule: SdkListRow = {
  ...onBoth,
  productType: 'react-native-amap3d',
  companyName: settings.mapModuleAuthor,
  applicationAim: 'ReactNative页面地图绘制',
  usageScenario: '打开带地图的页面时',
  collectionType: '位置信息',
  explain: policyOf('mapModule'),
}

/**
 * The Flyme row starts from `push` and then replaces aim and scenario. It must keep that order, or
 * the general push texts would win.
 */
const pushServices: SdkListRow[] = [
  push('小米推送', '小米科技有限责任公司', 'xiaomi'),
  push('华为HMS推送', '华为软件技术有限公司', 'huawei'),
  push('VIVO SDK', '维沃移动通信有限公司', 'vivo'),
  push('OPPO SDK', 'OPPO广东移动通信有限公司', 'oppo'),
  {
    ...push('魅族Flyme系统', '魅族科技有限公司', 'meizu'),
    applicationAim: '数据分析、云平台、广告、推送、支付',
    usageScenario: '在魅族手机上使用系统服务时',
  },
  push('魅族推送SDK', '魅族科技有限公司', 'meizu'),
]

/**
 * `framework` has to follow `onAndroid` or `onBoth`: both sides set `collectionMethods`, and 无
 * must replace the collection on the device.
 */
const frameworks: SdkListRow[] = [
  {
    ...onAndroid,
    ...framework,
    productType: 'Android网络请求库',
    companyName: 'Square Inc',
    usageScenario: '应用访问网络时',
    explain: '暂无',
  },
  {
    ...onBoth,
    ...framework,
    productType: 'React Native',
    companyName: 'facebook Inc',
    usageScenario: '显示应用页面时',
    explain: policyOf('reactNative'),
  },
]

const crashReports: SdkListRow = {
  ...onAndroid,
  productType: 'Bugly',
  companyName: tencent,
  applicationAim: '采集用户崩溃信息',
  usageScenario: '应用异常退出时',
  collectionType: '设备型号、系统版本、崩溃日志',
  collectionMethods: 'SDK本机采集',
  explain: policyOf('bugly'),
}

/**
 * A group of its own because the factory list leaves payments out.
 */
const payments: SdkListRow[] = [
  {
    ...onBoth,
    productType: '微信开放平台',
    companyName: tencent,
    applicationAim: '微信支付、分享信息至微信',
    usageScenario: '使用微信付款或分享时',
    collectionType: '订单金额、设备型号、微信的安装情况',
    explain: policyOf('wechat'),
  },
  {
    ...onBoth,
    productType: '支付宝',
    companyName: '支付宝（中国）网络技术有限公司',
    applicationAim: '支付宝支付',
    usageScenario: '使用支付宝付款时',
    collectionType: '订单金额、设备标识符、网络状态',
    explain: policyOf('alipay'),
  },
]

/**
 * The order of the spreads is the order of the rows: 4 common, 2 payments, 1 map module, 6 push
 * services, 2 frameworks and 1 crash report make 16. The three lists share the same row objects,
 * so a change to a row shows in each list that has it.
 */
export const mainSdks = [...common, ...payments, mapModule, ...pushServices, ...frameworks, crashReports]
/**
 * Goes without the map module and the frameworks, which leaves 13 rows.
 */
export const merchantSdks = [...common, ...payments, ...pushServices, crashReports]
/**
 * Goes without the payments, which leaves 14 rows.
 */
export const factorySdks = [...common, mapModule, ...pushServices, ...frameworks, crashReports]
