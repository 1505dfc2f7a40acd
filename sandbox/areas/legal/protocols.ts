/*
 * Plays both the list of published agreements and the host that serves their HTML. A page first
 * reads the catalogue or the privacy history, takes an htmlUrl from it and then fetches that
 * address, whose last segment is looked up in the documents. The texts are put together once, at
 * load, by small HTML builders. Some catalogue entries are deliberately odd, so that pages meet
 * missing, null and dead links.
 */
import { html, type Area, type Example } from '../../call.ts'

/**
 * The first string of each tuple becomes the heading and the rest become paragraphs. Texts go in
 * as raw HTML, which lets the agreement hold a link to the privacy policy.
 */
const chapters = (...all: [heading: string, ...paragraphs: string[]][]) =>
  all.map(([heading, ...texts]) => `<h2>${heading}</h2>${texts.map(text => `<p>${text}</p>`).join('')}`).join('')

/**
 * Cells are joined by closing and opening tags, so the outer pair comes from the template. Nothing
 * pads a short row: give each row as many cells as the header.
 */
const table = (header: string[], ...rows: string[][]) =>
  `<table style="width: 900px"><tr><th>${header.join('</th><th>')}</th></tr>` +
  `${rows.map(row => `<tr><td>${row.join('</td><td>')}</td></tr>`).join('')}</table>`

/**
 * The three versions differ in their title and change note alone; an edit to a chapter here alters
 * the old versions too.
 */
const privacy = (version: string, change: string) =>
  `<h1 class="title">Velorn隐私政策（${version}）</h1><p class="bold">本版的变化：${change}</p>` +
  chapters(
    ['一、我们收集的信息', '注册时，我们收集您的手机号。记录骑行轨迹时，我们在取得授权后收集您的位置。'],
    ['二、信息的使用', '这些信息只用于提供您选择的功能，以及保障账号安全。'],
    ['三、信息的保存', '您的信息保存在境内。账号注销后，我们将其删除或匿名化处理。'],
    ['四、您的权利', '您可以在“我的-设置”中查阅、更正和删除个人信息，或注销账号。'],
  )

/** The document host's files. Any other gives an error page. */
const documents: Record<string, string> = {
  agreement:
    '<h1 class="title">Velorn用户协议</h1><p class="text-indent">欢迎使用Velorn。<span class="bold">完成注册即表示您接受本协议。</span></p>' +
    chapters(
      ['一、账号', '1.1 一个手机号只能注册一个账号。', '1.2 请妥善保管账号，不要出借、出租或转让。'],
      ['二、内容', '2.1 您对自己发布的文字、图片和视频负责。', '2.2 不得发布违法内容，不得宣扬危险驾驶。'],
      ['三、交易', '3.1 下单前请核对商品和收货信息。', '3.2 发生争议时，您可以申请平台客服介入。'],
      ['四、其他', '我们如何处理个人信息，见<a href="/privacy">《隐私政策》</a>。'],
    ),
  algorithm: chapters(
    ['一、推荐的依据', '我们根据您浏览、点赞和关注的内容，推荐您可能感兴趣的文章和车型。'],
    ['二、关闭推荐', '您可以在“我的-设置-隐私设置”中关闭个性化推荐。'],
  ),
  permissions:
    '<p>以下权限只在您使用相应功能时申请，您可以随时在系统设置中关闭。</p>' +
    table(
      ['权限', '用途', '关闭后的影响'],
      ['位置', '记录骑行轨迹，查找附近的经销商', '无法记录轨迹'],
      ['相机', '拍摄照片和视频，扫描二维码', '无法拍摄和扫码'],
      ['相册', '选择和保存图片', '无法上传图片'],
    ),
  sdks:
    '<p>为实现地图、支付和推送功能，我们与以下第三方共享必要的信息。</p>' +
    table(['类别', '共享的信息'], ['地图', '位置信息'], ['支付', '订单金额、设备标识符'], ['推送', '设备标识符']),
  community: chapters(['友善交流', '尊重每一位骑友，不辱骂，不引战。'], ['真实分享', '不造谣，不冒用他人的作品。']),
  riding: chapters(['安全第一', '佩戴头盔和护具，不超速，不酒驾。'], ['文明出行', '不炸街，不占用人行道。']),
  trading: chapters(['如实描述', '如实填写里程、车况和过户次数。'], ['平台内交易', '不引导买家在平台外付款。']),
  'privacy-3': privacy('第三版', '增加了二手车交易所需信息的说明。'),
  'privacy-2': privacy('第二版', '增加了注销账号的方式。'),
  'privacy-1': privacy('第一版', '首次发布。'),
}

/**
 * Must agree with the document-host route below: at('riding') gives /document-host/riding, and the
 * route reads riding back as the name.
 */
const at = (name: string) => `/document-host/${name}`

/**
 * Entry 7 has no document of its own but names others by id. Its list tests the reader of it: one
 * id follows a space, 9 is a string in the catalogue, 10 has a null address and 99 doesn't exist.
 * Entry 11 points to a name that isn't among the documents, so its link answers 404.
 */
const catalogue = [
  { id: 1, name: '用户协议', htmlUrl: at('agreement'), updateTime: '2024-03-08 10:00:00' },
  { id: 2, name: '隐私政策', htmlUrl: at('privacy-3'), updateTime: '2024-06-20 10:00:00' },
  { id: 3, name: '社区公约', htmlUrl: at('community') },
  { id: 4, name: '算法推荐服务机制与规则', htmlUrl: at('algorithm') },
  { id: 5, name: '文明骑行公约', htmlUrl: at('riding') },
  { id: 6, name: '应用权限说明', htmlUrl: at('permissions') },
  { id: 7, name: '自律公约', relationIds: '3, 5,9,10,99' },
  { id: 8, name: '第三方共享个人信息清单', htmlUrl: at('sdks') },
  { id: '9', name: '二手车交易公约', htmlUrl: at('trading') },
  { id: 10, name: '直播公约', htmlUrl: null },
  { id: 11, name: '活动公约', htmlUrl: at('withdrawn') },
]

/**
 * Newest first. The top entry has the same address and time as entry 2 of the catalogue, so a new
 * version has to be entered in both.
 */
const privacyVersions = [
  { createTime: '2024-06-20 10:00:00', htmlUrl: at('privacy-3') },
  { createTime: '2023-06-12 10:00:00', htmlUrl: at('privacy-2') },
  { createTime: '2022-03-11 10:00:00', htmlUrl: at('privacy-1') },
]

/**
 * Query values are strings, hence the comparisons with '1' and '2'. Other values give an empty
 * list and no error.
 */
export const calls: Area = {
  'GET expands/protocol/list': ({ query }) => (query.packageType === '1' ? catalogue : []),
  'GET expands/protocol/listRecord': ({ query }) => (query.protocolId === '2' ? privacyVersions : []),
  'GET /document-host/:name': ({ params: { name } }) =>
    name in documents ? html(documents[name]) : html('<h1>404 Not Found</h1>', 404),
}

export const examples: Example[] = [
  { address: '/useragreement', shows: '用户协议' },
  { address: '/algorithm-recommendation?name=Garvik', shows: '算法推荐规则', as: 'android' },
  { address: '/application-permission-description', shows: '应用权限说明' },
  { address: '/third-party-sdk-new', shows: '已发布的第三方清单' },
  { address: '/common-agreement?id=7', shows: '一组公约', as: 'ios' },
  { address: '/common-agreement?id=11&title=活动公约', shows: '文档已撤下' },
  { address: '/privacy', shows: '隐私政策及其历史版本' },
  { address: '/privacy/privacy-2022-03-11', shows: '旧地址显示现行政策' },
]
