/**
 * Holds the texts of the mall's help pages: one list for own goods, and lists for outside orders
 * looked up by platform. `question` builds the entries from a title and its paragraphs, which are
 * shown text and carry their numbering, such as “1、”, inside the string. A platform other than
 * `taobao` or `jd` finds undefined, so a caller has to handle a missing list.
 */
export interface FaqQuestion {
  name: string
  /** The answer's paragraphs */
  list: string[]
}

/**
 * The paragraphs are rest arguments, so their order in the call is their order in `list`. An entry
 * without any gets an empty list.
 */
const question = (name: string, ...list: string[]): FaqQuestion => ({ name, list })

/**
 * Closes several answers as a paragraph of its own. A change here shows in each of them.
 */
const askService = '如仍有疑问，请联系人工客服。'

export const ownGoodsQuestions = [
  question(
    '如何取消订单、申请退款或售后？',
    '1、订单未发货',
    '在“我的订单”中打开订单，点击“申请退款”，审核通过后款项原路退回。未付款的订单可直接取消。',
    '2、订单已发货',
    '请在收到商品后点击“申请售后”，选择退货或换货，并按提示寄回商品。',
    askService,
  ),
  question(
    '下单后多久发货？',
    '现货商品16点前下单当天发货，16点后下单次日发货；预售商品以商品页标注的时间为准，法定节假日顺延。',
  ),
  question(
    '发什么快递？是否包邮？',
    '仓库会根据商品和收货地址选择快递，暂不支持指定。',
    '大部分地区包邮；新疆、西藏等偏远地区需另付运费，以下单页显示为准。',
  ),
  question('如何查看物流信息？', '商品发货后，在“我的订单”中打开订单，点击“查看物流”即可。', askService),
  question('商品从哪里发货？', '商品由自营仓库或品牌仓库就近发出，同一订单的商品可能分多个包裹送达。'),
  question('发货后多久能收到？', '一般在发货后3至5天送达，偏远地区或遇恶劣天气时会有延迟。', askService),
  question('商品有运费险吗？', '是否赠送运费险以商品页的说明为准。含运费险的订单在退货完成后按保险规则理赔。'),
  question('退货寄出后，多久退款或换货？', '仓库签收并验货无误后，会在3个工作日内退款或寄出换货商品。', askService),
  question(
    '支持七天无理由退货吗？',
    '自签收次日起七天内可申请无理由退货，需同时满足：',
    '1、商品未经使用、安装或清洗，不影响二次销售；',
    '2、吊牌、包装、配件和赠品齐全；',
    '3、不属于定制商品，或商品页注明不支持无理由退货的商品。',
  ),
  question(
    '退换货的运费由谁承担？',
    '因质量问题或错发、漏发产生的运费由商城承担；因个人原因退换货的，运费由买家承担。',
  ),
  question(
    '为什么提现失败？',
    '请确认收款账户已完成实名认证，且姓名与账号填写无误。失败的金额会退回余额。',
    askService,
  ),
]

/**
 * Only the platform's name varies: `earning('京东')` puts 京东 into the first paragraph, while the
 * settlement rule stays the same for both platforms.
 */
const earning = (platform: string) =>
  question(
    '如何获得补贴？补贴何时结算？',
    `从Velorn的商品页跳转到${platform}下单并付款，即可获得商品页标注的官方补贴。`,
    '确认收货后的次月23日结算，结算后即可提现。',
  )

/**
 * Both platform lists hold this same object, so changing it in place for one would change the
 * other.
 */
const missingOrder = question(
  '已经下单，为什么在商城订单里看不到？',
  '订单同步通常需要几分钟，请稍后刷新。',
  '若长时间未显示，请点击本页的“找回订单”并输入订单号，或联系App内的在线客服。',
)

/**
 * Spread at the end of both platform lists, so the wording has to hold for Taobao, Tmall and JD
 * orders alike.
 */
const subsidyQuestions = [
  question(
    '为什么没有获得补贴？',
    '以下情况无法获得补贴：',
    '1、未从Velorn跳转下单，或跳转后又打开了其他推广链接；',
    '2、订单已取消、退款或退货；',
    '3、下单时商家已结束补贴活动。',
  ),
  question(
    '为什么实际补贴比预估的少？',
    '补贴按实付金额计算，运费以及红包、优惠券抵扣的部分不计入；部分退款也会减少补贴。',
  ),
  question('补贴如何提现？', '补贴结算后进入“我的钱包”，绑定本人实名的收款账户后即可申请提现。'),
]

/** By the platform that the order was placed on. */
export const outsideOrderQuestions: Record<string, FaqQuestion[] | undefined> = {
  taobao: [
    earning('淘宝或天猫'),
    missingOrder,
    question('对收到的商品不满意怎么办？', '请在淘宝或天猫的订单中联系店铺申请售后。退货后，该订单的补贴将被取消。'),
    ...subsidyQuestions,
  ],
  jd: [
    earning('京东'),
    question(
      '为什么京东普通会员和PLUS会员的补贴不同？',
      '京东对两类会员的订单采用不同的结算比例，补贴以实际结算为准。',
    ),
    question(
      '商品是正品吗？',
      '商品由京东自营或京东入驻店铺销售和发货，享有与直接在京东购买相同的正品保障和售后服务。',
    ),
    missingOrder,
    ...subsidyQuestions,
  ],
}
