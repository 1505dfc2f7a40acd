/*
 * Holds the rules of the dispute form: its choices, its blocks, its checks and what is sent. A
 * `Dispute` starts in `emptyDispute` and is filled in by the form. `blocksOf` derives from it
 * which questions apply, and `complaintOf` asks for answers by those same blocks, so a hidden
 * block doesn't hold up the form. `summaryOf` and `detailOf` then read the same dispute, one as
 * labelled rows for people, the other as the fields of a report.
 */
import { firstComplaint } from '@/frame/form/checks'
import type { Choice } from '@/frame/form/choice'
import type { UsedCarOrder } from '../../escrow/api'
import { UsedCarReportType, type Kind } from '../kinds'

const kinds = { smsFraud: '9', order: '10', private: '11', other: '12' }

export const disputeKinds: Kind[] = [
  { code: kinds.smsFraud, title: '短信链接诈骗', subtitle: '冒充平台，发送如确认订单、钱款冻结等信息', icon: 'mail' },
  { code: kinds.order, title: '平台订单纠纷', subtitle: '通过平台交易产生的纠纷', icon: 'order' },
  { code: kinds.private, title: '私下交易纠纷', subtitle: '未通过平台，私下交易产生的纠纷', icon: 'users' },
  { code: kinds.other, title: '其他', subtitle: '其他情况产生的交易纠纷', icon: 'question' },
]

/**
 * The value is the position counted from 1, as text. Reordering the texts changes the codes that
 * are sent, and `otherPlatform` and `otherLoss` rely on them too.
 */
const numbered = (...texts: string[]): Choice<string>[] => texts.map((text, index) => ({ value: `${index + 1}`, text }))
/**
 * Undefined while nothing is chosen, since the empty text matches no value.
 */
const textOf = (choices: Choice<string>[], chosen: string) => choices.find(({ value }) => value === chosen)?.text

export const platforms = numbered('支付宝', '微信', 'QQ', '银行卡转账', '其他')
export const receipts = numbered('已收到/已退货', '没有收到/收到空包裹')
/**
 * A price of 100 reads "仅订单金额损失（100元）"; with an empty price the brackets go as well.
 */
export const lossesOf = ({ orderPrice }: UsedCarOrder) =>
  numbered(`仅订单金额损失${orderPrice === '' ? '' : `（${orderPrice}元）`}`, '损失金额与订单不同')
/**
 * The fifth of `platforms`; it makes the platform's name a required answer.
 */
const otherPlatform = '5'
/**
 * The second of `lossesOf`; it asks for an amount and for payment pictures.
 */
const otherLoss = '2'

/**
 * Each prompt ends its own line and the join adds another break, which leaves an empty line
 * between prompts for the answer.
 */
const tradeTemplate = ['交易时间：', '交易机器人的车牌号：', '交易机器人的品牌车型名称：', '事件经过：', '基本诉求：']
  .map(line => `${line}\n`)
  .join('\n')
/**
 * Counted without white space but with the template's own 38 characters, so the reporter has to
 * add at least 12.
 */
const shortestTradeAccount = 50

const isTrade = (kind: string) => kind === kinds.order || kind === kinds.private

export interface Dispute {
  kind: string
  /** Only an order that was confirmed in the chooser */
  order?: UsedCarOrder
  platform: string
  platformName: string
  receipt: string
  loss: string
  amount: string
  description: string
  chatPictures: string[]
  paymentPictures: string[]
}

/**
 * The two trade kinds start with the template as real text, not as a placeholder, so their
 * description isn't empty even before anyone has typed.
 */
export const emptyDispute = (kind: string): Dispute => ({
  kind,
  platform: '',
  platformName: '',
  receipt: '',
  loss: '',
  amount: '',
  description: isTrade(kind) ? tradeTemplate : '',
  chatPictures: [],
  paymentPictures: [],
})

/**
 * The title of the last kind is set here because its card says just "其他". A kind without a card
 * has an undefined title.
 */
export function textsOf({ kind }: Dispute) {
  const isSms = kind === kinds.smsFraud
  const isOther = kind === kinds.other
  return {
    title: isOther ? '其他交易纠纷' : disputeKinds.find(({ code }) => code === kind)?.title,
    amountPlaceholder: kind === kinds.order ? '请输入实际损失金额' : '请输入',
    descriptionTitle: isSms ? '请简要描述事件过程' : '请详细描述事件经过和基本诉求',
    descriptionTip: isSms ? '' : '完整的描述与充足的举报凭证有助于平台更快的处理问题',
    chatHint: isOther ? '相关违规行为的截图' : '与对方聊天及相关违规行为截图',
    paymentHint: isSms ? '诈骗短信链接、二维码截图' : '交易或转账给对方的截图',
  }
}

/** Which blocks the form shows. */
export function blocksOf({ kind, order, platform, loss }: Dispute) {
  const isPrivate = kind === kinds.private
  // A private trade has no order to take a price from, so it needs an amount in any case. An order
  // needs one when the loss differs from its price.
  const amount = isPrivate || loss === otherLoss
  return {
    order: kind === kinds.order,
    platform: isPrivate,
    platformName: platform === otherPlatform,
    amount,
    account: kind !== kinds.order || Boolean(order),
    paymentPictures: amount || kind === kinds.smsFraud,
  }
}

/**
 * The rows stand in the order in which complaints are raised: an order without a receipt answer
 * and without pictures is asked for the receipt first. Receipt and loss count once an order is
 * chosen.
 */
export function complaintOf(dispute: Dispute) {
  const { kind, order, description } = dispute
  const asks = blocksOf(dispute)
  // An emptied trade description is caught here as too short, before the check for an empty one,
  // which in effect serves the other kinds.
  const isTooShort = isTrade(kind) && description.replace(/\s/g, '').length < shortestTradeAccount
  return firstComplaint([
    [asks.order && !order, '请选择订单'],
    [
      (asks.platform && !dispute.platform) || (asks.platformName && !dispute.platformName),
      '请选择发生交易的第三方平台',
    ],
    [order && !dispute.receipt, '请选择是否收到货'],
    [(order && !dispute.loss) || (asks.amount && !dispute.amount), ' 请填写交易损失的金额'],
    [isTooShort, '「请详细描述事件经过和基本诉求」模块 不少于50个字'],
    [!description.trim(), ' 请简要描述事件过程'],
    [!dispute.chatPictures.length || (asks.paymentPictures && !dispute.paymentPictures.length), '请上传举报凭证'],
  ])
}

/**
 * A typed amount comes first, then the order's price. The result is empty when there is neither,
 * while a price of 0 is kept.
 */
const lostAmountOf = ({ amount, order }: Dispute) => amount || (order?.orderPrice ?? '')

/**
 * Values can be undefined or false where a question wasn't asked or answered, so whoever shows the
 * rows has to allow for that. The owner's name stands in when no order names a seller.
 */
export const summaryOf = (dispute: Dispute, listingOwner = '') => [
  { label: '对方名称', value: dispute.order?.seller.auther ?? listingOwner },
  { label: '交易问题', value: textsOf(dispute).title },
  { label: '交易平台', value: textOf(platforms, dispute.platform) },
  { label: '是否收货', value: textOf(receipts, dispute.receipt) },
  { label: '损失金额', value: lostAmountOf(dispute) !== '' && `${lostAmountOf(dispute)}元` },
  { label: '事件过程', value: dispute.description },
]

/**
 * Unanswered questions go out as empty texts, not as missing keys. Pictures are joined with commas
 * into one text.
 */
export const detailOf = (dispute: Dispute) => ({
  reportType: UsedCarReportType.dispute,
  notCompliant: dispute.kind,
  relatedItem: dispute.order?.orderNum ?? '',
  transPlatform: dispute.platform,
  transPlatformDesc: dispute.platformName,
  receivePackage: dispute.receipt,
  moneyAmount: lostAmountOf(dispute),
  relatedMoney: dispute.loss,
  reportImgs: dispute.chatPictures.join(','),
  relatedImgs: dispute.paymentPictures.join(','),
  eventDesc: dispute.description,
})
