/*
 * Puts together the pictures of the merchant pages and serves them by name. Drawings are composed
 * from banners and cards once, when the module loads, into one map from name to markup; the calls
 * at the end then add the folder and the extension. Introductions of a business share the same
 * card texts, and only the banner and one customer sentence vary.
 */
import { send, type Area } from '../../call.ts'
import { Chance } from '../../drawings/chance.ts'
import { codePicture } from '../../drawings/marks.ts'
import { banner, consulting, licence, pin, points, stacked, storefront, tall } from './drawings.ts'

/**
 * Shared by all introductions as their last picture.
 */
const opening = points('如何开通', [
  '同意协议：阅读并勾选服务协议',
  '完善资料：填写店铺信息与联系人',
  '开始使用：审核通过后即刻生效',
])
/**
 * Used for the footers of several entry pages, so a change shows on all of them.
 */
const entry = points('入驻流程', [
  '提交申请：留下你的联系方式',
  '资质审核：商务人员协助提交材料',
  '开店经营：发布信息，接待车友',
])

/** The pictures of a business's introduction: a banner, some of the general cards, and how to open it. */
function introduction(name: string, numbers: number[], title: string, slogan: string, customer: string) {
  // The order matters: a short introduction takes its cards from the front, so the later ones are
  // the first to be left out.
  const cards = [
    points('业务流程', [`车友发起：${customer}`, '实时通知：商家版第一时间提醒', '跟进成交：联系车友，邀约到店']),
    points('业务优势', ['客户精准：来自同城的真实车友', '数据清晰：浏览与成交随时可查']),
    points('展示位置', ['车型详情：看车时推荐你的店铺', '店铺主页：集中展示车辆与优惠']),
    points('费用说明', ['按效果结算：没有成交不收费', '账单透明：每笔费用均有明细']),
  ]
  // Banner and opening card take two of the numbers, and general cards fill the rest. Five numbers
  // give the banner, three cards and the opening; six use all four cards. Since there are no more
  // cards than that, the list must hold between two and six numbers.
  const drawn = [banner(title, slogan), ...cards.slice(0, numbers.length - 2), opening]
  // A number is only part of the file name; the picture is chosen by its place in the list. For
  // the driving school's [1, 21, 32, 41, 5], openDrivingSchool21 is the first card and
  // openDrivingSchool5 the opening one.
  return Object.fromEntries(numbers.map((number, place) => [`2020/12/${name}${number}`, drawn[place]]))
}

/**
 * One long picture out of three. The names under which these are stored below must match the
 * addresses that fetchPenaltyRuleUrls hands out.
 */
const rules = (business: string, duty: string) =>
  stacked(
    banner(`${business}业务规则`, '诚信经营，共同维护'),
    points('经营要求', [`信息真实：${duty}`, '及时响应：24小时内联系车友']),
    points('违规处理', ['首次违规：警告并限期整改', '再次违规：暂停业务7天', '严重违规：终止合作']),
  )

/**
 * Names are written without extension. A name that occurs twice keeps the later picture, so single
 * entries must not reuse a number already given to an introduction: inquiry takes 1 to 5, hence
 * its extra pictures start at 6.
 */
const pictures: Record<string, string> = {
  ...introduction('inquiry', [1, 2, 3, 4, 5], '询价客户', '想买车的人，主动找到你', '在车型页询问底价'),
  ...introduction('testDrivex', [1, 2, 3, 4, 5], '试驾客户', '把车友请到店里来', '选择车型预约试驾'),
  ...introduction('telephone', [1, 2, 3, 4], '电话客户', '一通电话，直达门店', '在店铺页拨打电话'),
  ...introduction('onePrice', [1, 2, 3, 4, 5, 6], '一口价', '明码标价，在线锁单', '按一口价支付订金'),
  ...introduction('usedCar', [1, 2, 3, 4], '二手车业务', '好车源，卖得更快', '浏览车源并咨询'),
  ...introduction('activeShop', [1, 2, 3, 4], '商家活动', '一场活动，聚起同城车友', '在活动页报名'),
  ...introduction('openDrivingSchool', [1, 21, 32, 41, 5], '驾校报名', '学员在线报名', '选择班型并报名'),
  ...introduction('rentCar', [1, 2, 3, 4, 5], '租车业务', '让闲置车辆跑起来', '选择日期下单租车'),
  ...introduction('usedCarCollection', [1, 2, 3, 4, 5], '收车业务', '同城车源，抢先报价', '发布想卖的车辆'),
  '2020/12/inquiry6': consulting('想了解更多？联系业务顾问'),
  '2020/12/inquiry7': consulting('想获得更多客户？联系我们'),
  '2020/12/usedCarCollection6': banner('收车配置流程', '设置一次，持续收到车源'),
  '2020/12/usedCarCollection7': points('设置收车范围', ['选择城市：可以上门看车的地区', '选择品牌：想收的品牌与排量']),
  '2020/12/usedCarCollection8': points('开始收车', ['打开提醒：新车源实时通知', '在线报价：车主接受后预约看车']),

  '2022/06/merchant-bg': tall(banner('商家入驻', '600万车友就在你身边')),
  '2022/06/merchant-new-car': points('售新车', ['询价线索：同城购车意向直达门店', '认证标识：车型页优先展示']),
  '2022/06/merchant-old-car': points('二手车', ['批量发布：车源不限数量', '担保交易：异地买家也放心']),
  '2022/06/merchant-bottom': entry,
  '2022/03/merchant-head-icon': banner('驾校免费入驻', '让想考驾照的车友找到你'),
  '2022/03/merchant-footer-icon': entry,
  '2021/07/motorcycle-head-icon': banner('租赁商户入驻', '免费开店，在线接单'),
  '2021/07/motorcycle-footer-icon': entry,
  '2021/07/motorcycle-footer-icon1': points('入驻权益', ['免费开店：不收入驻费', '在线收款：租金直达商家钱包']),
  '2022/04/high-used-car-top': stacked(
    banner('优质二手车商', '招募进行中'),
    points('专属权益', ['优质标识：车源带有认证标记', '优先展示：同城列表排序靠前']),
    points('申请条件', [
      '实体门店：持有有效的营业执照',
      '车源真实：在售车辆不少于10台',
      '诚信经营：近半年没有违规记录',
    ]),
  ),
  '2021/08/cooperation-1': stacked(
    banner('商务合作', '与600万车友同行'),
    points('合作方式', [
      '广告合作：开屏、信息流与专题',
      '异业合作：联名活动与权益互换',
      '其他合作：内容、赛事与线下活动',
    ]),
  ),
  '2021/08/cooperation-2': points('联系我们', ['电话：13000000000', '邮箱：service@velorn.example']),

  '2019/5/shili_yongjiutingye': storefront('旺铺招租', '拍下招租告示'),
  '2019/5/shili_weiyingye': storefront('即将开业', '拍下装修中的门头'),
  '2019/5/shili_zanting': storefront('暂停营业', '拍下停业通知'),
  '2019/5/shili_bucunzai': storefront('便民超市', '拍下现在的商铺'),
  '2019/5/shili_shangpuchongfu': storefront('机器人车行', '拍下门头与门牌'),
  '2020/11/city-entrance-house': storefront('商家门头', '示例'),
  'landmark_large_combine@3x': pin,
  'qr-code': codePicture(new Chance('manager')),
  'merchants/licence': licence,
  'merchants/rules-new': rules('新车', '报价与库存如实填写'),
  'merchants/rules-used': rules('二手车', '里程与事故如实说明'),
  'merchants/rules-school': rules('驾校', '班型与收费如实公示'),
  'merchants/rules-rental': rules('租车', '证件与保险齐全有效'),
}

/**
 * The requested addresses end in .png, yet SVG is sent, which makes the explicit type necessary.
 */
export const calls: Area = Object.fromEntries(
  Object.entries(pictures).map(([name, picture]) => [
    `GET /static/img/${name}.png`,
    () => send(picture, { type: 'image/svg+xml' }),
  ]),
)
