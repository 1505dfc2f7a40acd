/**
 * Everything that differs between deployments: addresses, keys, phone numbers, company texts.
 * Each default works on a laptop with the stand-ins. The environment replaces one at build time:
 * `mainApi` by `VITE_MAIN_API`, and so on.
 */
const defaults = {
  // Servers. A base that is a prefix ends in "/", an origin doesn't.
  mainApi: '/api/',
  campaignApi: '/api-campaign/',
  campaignMallApi: '/api-campaign-mall/',
  campaignSignUpApi: '/api-sign-up/',
  resourceBase: '/resource/',
  /** The mobile web site, where shared addresses lead. Empty: the origin that the page came from. */
  webOrigin: '',
  /** Takes what readers of the offline article page do. */
  behaviourLog: '/behaviour-log/',
  /** The body of articles that name none of their own. */
  articleWithoutBody: '/resource/article/without-body.html',
  /** The system's own file hosts are "file." before these. They have pictures in several sizes. */
  fileHosts: 'velorn.example,norvala.example',
  /** Static pictures of the mobile web site. */
  picturesBase: '/static/img/',

  // The inspection service
  /** Its API and web pages. Empty: the mobile web site's origin. */
  inspectionOrigin: '',
  inspectionBucket: '/inspection-bucket',
  /** "latitude,longitude" of a rider who can't be located. */
  inspectionFallbackPosition: '29.584892,106.584753',
  /** Hosts whose TLS pages its web view shows: the service's own among them. "self" is the mobile web site. */
  webViewAllowedHosts: 'self',

  // Votes
  namingVoteShareTitle: '新车叫什么，你说了算',

  // Outside scripts
  wechatSdk: '/outside/wechat-sdk.js',
  mapScript: '/outside/map.js',
  mapKey: 'local-map-key-of-32-characters-0',
  captchaScript: '/outside/captcha.js',
  captchaKey: 'local-captcha-app-20',
  deepLinkScript: '/outside/deep-link.js',
  youkuScript: '/outside/youku.js',
  youkuClientId: 'local-youku-client',
  /** Plays our own videos in the cloud: first what reads their streams, in version 0.8.8. */
  cloudVideoStreams: '/outside/cloud-video-streams.js',
  cloudVideoPlayer: '/outside/cloud-video.js',
  cloudVideoStyle: '/static/cloud-video.css',
  cloudVideoApp: 'local-cloud-video-app',
  debugConsole: '/static/js/debug-console.js',

  // The app and its downloads
  appStoreId: '1000000001',
  appScheme: 'norvala://',
  appDeepLinkHost: 'open.velorn.example',
  appLinkHost: 'link.velorn.example',
  desktopDownloadPage: '/static/download.html',
  linkedIosPage: '/download',
  androidPackagePage: '/static/velorn.apk',
  /** Hosts, beside the web site's own, that an address handed to the download page may lead to. */
  downloadHosts: 'package.velorn.example,link.velorn.example',
  brandAppPackage: 'com.brennic.app',
  brandAppStoreId: '1000000002',
  brandAppPackagePage: '/static/brennic.apk',

  // Used-vehicle market
  /** What the advert request names as the device when none is stored, and as its address. */
  advertFallbackDeviceId: '00000000-0000-0000-0000-000000000000',
  advertRequestIp: '192.168.0.1',
  /** Marks the messages that are left from the business app. */
  businessAppBundleId: 'com.velorn.business',

  // Mall
  /** Shown when the server knows no contact of a shop or a business line. */
  businessContactPhone: '400-000-0002',
  /** The outside mall's client library, in version 0.1.0. It closes the web view after an authorisation. */
  mallAuthScript: '/outside/mall-auth.js',
  /** The short-drama payment service. Its payment page runs in our document, so it must be trusted. */
  playletPayHost: '/playlet-service',

  // Orders of the outside hosted mall
  hostedMallOrigin: 'https://shop.hosted-mall.example',
  hostedMallShopId: '10000001',

  // Campaign subjects
  /** Addresses on these domains and below them are opened by the app, in a view of their own. */
  ownWebDomains: 'velorn.example,norvala.example',
  /** Factory campaigns that show no sign-up form. */
  campaignsWithoutForm: '17396',

  // Merchants
  mapStyleId: '0123456789abcdef0123456789abcdef',
  /** "longitude,latitude" (GCJ-02) where the map starts when WeChat answers without a position. */
  mapFallbackPoint: '120.6374986016,31.2676208754',
  merchantEntryPhone: '400-000-0003',
  businessManagerPhone: '13000000001',
  businessManagerQrCode: '/static/img/qr-code.png',

  // Riding tools
  /** The refuelling partner takes the payment at a station. It knows the app by the platform id. */
  refuelPartnerHost: '/refuel-partner',
  refuelPlatformId: '10000001',
  insuranceAgency: '示例保险代理',
  insuranceSlogan: 'Velorn联合示例保险代理，为每一次骑行保驾护航',
  insuranceAccidentProduct: '骑士意外险',
  insuranceBasicProduct: '安心基础保障',
  insuranceTheftProduct: '盗抢全能保障',

  // Energy lotteries, which run in this app and in its parent app
  mobileSite: 'https://m.velorn.example',
  fanCircleId: '33088',
  /** Empty: the mobile web site's origin. */
  parentWebOrigin: '',
  parentMobileSite: 'https://m.norvala.example',
  parentFanCircleId: '31786',
  sportsLotterySite: 'https://www.sports-lottery.example',
  sportsLotteryMobileSite: 'https://m.sports-lottery.example',
  carrierHotlines: '移动10086、联通10010、电信10000',

  // Company
  companyName: 'Corvane网络科技有限公司',
  companySince: '2016',
  icpNumber: '沪ICP备00000000号-1',
  icpSite: 'https://beian.miit.gov.cn/',
  reportSite: 'https://www.12377.cn/',
  reportPhone: '400-000-0000',
  reportMail: 'report@velorn.example',
  appSlogan: '看车买车聊车',

  // About, contact and recruitment pages
  serviceQq: '800000001',
  serviceMail: 'service@velorn.example',
  businessMobile: '13000000000',
  /** The filing number of the shop edition. */
  shopIcpNumber: '沪ICP备00000000号-2',
  rightsNotice: '版权所有 ©',
  siteName: 'velorn.example',
  /** The codes in the names of the other apps' top pictures, as a query. */
  appPictureCodes: 'Pellun=pellun&Garvik=garvik&Resalo=resalo&Pricova=pricova',
  recruitmentMail: 'hr@velorn.example',
  workCity: '上海',
  workDistrict: '上海市示例区',

  // Legal texts. A fixed document names a setting as a mark: {servicePhone}.
  servicePhone: '400-000-0001',
  privacyMail: 'privacy@velorn.example',
  companySite: 'https://www.velorn.example',
  companyDistrict: '上海市示例区',
  companyCourt: '上海市示例区人民法院',
  creatorSite: 'https://creator.velorn.example',
  editorContact: '021-00000002',
  taxAgent: '示例人力资源服务有限公司',
  /** The company behind the mini program for used-vehicle shops. */
  usedShopCompany: 'Dovrane科技有限公司',
  usedShopPhone: '021-00000003',
  usedShopMail: 'privacy@dovrane.example',
  usedShopAddress: '上海市示例区示例路1号',
  usedShopCourt: '上海市示例区人民法院',
  /** Android packages of the editions that have a name of their own in an app store. */
  priceListPackage: 'com.norvala.pricova',
  explorationPackage: 'com.norvala.explore',
  vehicleLibraryPackage: 'com.norvala.garvik',
  /** The privacy pages of the SDKs' providers, as a query: "amap=https://…&umeng=https://…". */
  sdkPolicies: 'amap umeng qq mapModule xiaomi huawei vivo oppo meizu reactNative bugly wechat alipay'
    .split(' ')
    .map(provider => `${provider}=https://${provider.toLowerCase()}.example/privacy`)
    .join('&'),
  mapModuleAuthor: '个人开发者',

  /** Stands in for a missing user name when the state of a platform login is asked. */
  platformLoginFallbackUser: 'velorn-guest',
}

export type Settings = typeof defaults

export const variableOf = (name: string) => 'VITE_' + name.replace(/[A-Z]/g, capital => '_' + capital).toUpperCase()

export function readSettings(environment: Record<string, unknown>): Settings {
  const entries = Object.entries(defaults).map(([name, preset]) => {
    const given = environment[variableOf(name)]
    return [name, typeof given === 'string' ? given : preset]
  })
  return Object.fromEntries(entries)
}

export const settings = readSettings(import.meta.env ?? {})
