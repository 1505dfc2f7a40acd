/*
 * Describes the landing page of each certification as data: the code its status is asked with, its
 * texts, look, statistics ids, conditions, advantages and questions. A page finds its entry in
 * `approveKinds` by the query's `pageType`. The media kind has a second variant, `officialMedia`,
 * which stands outside that map because it is a tab and not a page of its own. Conditions and
 * questions come from their own modules and are only picked here.
 */
import { CertifyType } from '@/content/certification-marks'
import type { IconName } from '@/frame/ui/icons'
import type { AdvantageCard } from '../components/CApproveAdvantage.vue'
import type { BannerTone } from '../components/KindBanner.vue'
import type { Question } from '../questions'
import { conditions, type Condition } from './conditions'
import { faq } from './faq'

export interface ApproveKind {
  /** The code that the status is asked with. */
  relatedid: CertifyType
  name: string
  lines: string[]
  look: { icon: IconName; tone: BannerTone }
  /**
   * Some ids also occur among the application pages: the female rider has the same page and click
   * ids there, so both pages count together in the statistics.
   */
  eventIdPage: string
  eventIdClick: string
  /**
   * What `applyButton` requires for a new application. Adding one that has an `isMet` shuts out
   * readers who don't meet it; adding a paper only lists it.
   */
  conditions: Condition[]
  /**
   * Cards with a name and an icon, without the descriptions that the application pages have.
   */
  advantageList: AdvantageCard[]
  problemList: Question[]
}

/**
 * Taken out by name so that the lists below stay short. The kinds share these objects, so a
 * changed condition applies wherever it is listed.
 */
const { avatar, mobile, wechat, female, gender, city, articles, posts, licence, letter } = conditions
const slogan = '再小的个体，也有品牌'

/**
 * Turns { 个性标识: 'medal' } into [{ name: '个性标识', icon: 'medal' }]. The cards keep the order in
 * which the keys are written, but a name made only of digits would move to the front, and a
 * repeated name would leave one card.
 */
const cards = (icons: Record<string, IconName>) => Object.entries(icons).map(([name, icon]) => ({ name, icon }))

/**
 * The general set, for use outside a single kind; the official media tab below takes it too.
 */
export const commonAdvantages = cards({ 独特标识: 'medal', 版权认证: 'shield', 专属权益: 'gift', 官方推荐: 'like' })

/**
 * Stands apart from the other kinds because `officialMedia` copies it and replaces the code,
 * conditions, advantages and questions. Name, lines, look and statistics ids stay common to both
 * tabs, so a change to them here reaches both.
 */
const media: ApproveKind = {
  relatedid: CertifyType.selfMedia,
  name: '媒体号',
  lines: [slogan],
  look: { icon: 'video', tone: 'blue' },
  eventIdPage: 'P_50217',
  eventIdClick: 'A_50213001039',
  conditions: [avatar, mobile],
  advantageList: cards({ 媒体号标识: 'medal', 资源优享: 'gift', 优先参与权: 'flag', 官方推荐: 'like' }),
  problemList: faq.media,
}

/**
 * The keys are the values of `pageType` in links to these pages, so renaming one breaks such
 * links. They differ from the codes: `intelligent` asks with the creator's code and `shop` with
 * the one for real name.
 */
const kinds: Record<string, ApproveKind> = {
  femalefriend: {
    relatedid: CertifyType.femaleRider,
    name: '女摩头',
    lines: ['做人见人爱的女摩头'],
    look: { icon: 'heart-filled', tone: 'rose' },
    eventIdPage: 'P_50213',
    eventIdClick: 'A_50213001029',
    conditions: [avatar, mobile, wechat, female],
    advantageList: cards({ 个性标识: 'medal', 专属福利: 'gift', 专属活动: 'flag', 官方推荐: 'like' }),
    problemList: faq.femalefriend,
  },
  expert: {
    relatedid: CertifyType.expert,
    name: '行家',
    lines: [slogan, "热爱机器人的'发烧友'，拥有丰富的用车经验"],
    look: { icon: 'crown', tone: 'gold' },
    eventIdPage: 'P_50214',
    eventIdClick: 'A_50213001031',
    conditions: [avatar, mobile, articles],
    advantageList: cards({ 专业标识: 'medal', 专业编辑平台: 'edit', 行家60秒: 'video', 作品推广: 'share' }),
    problemList: faq.expert,
  },
  intelligent: {
    relatedid: CertifyType.creator,
    name: '达人',
    lines: [slogan],
    look: { icon: 'star-filled', tone: 'red' },
    eventIdPage: 'P_50215',
    eventIdClick: 'A_50213001033',
    conditions: [avatar, mobile, posts],
    advantageList: cards({ 达人标识: 'medal', 达人60秒: 'video', 惊喜福利: 'gift', 优先参与权: 'flag' }),
    problemList: faq.intelligent,
  },
  knight: {
    relatedid: CertifyType.regionalRider,
    name: '地域骑士',
    lines: ['天下圈友是一家，薪火相传，点亮远方的路'],
    look: { icon: 'shield', tone: 'green' },
    eventIdPage: 'P_50219',
    eventIdClick: 'A_50213001044',
    conditions: [avatar, mobile],
    advantageList: cards({ 骑士标识: 'medal', 惊喜福利: 'gift', 官方推荐: 'like', 优先参与权: 'flag' }),
    problemList: faq.knight,
  },
  company: {
    relatedid: CertifyType.company,
    name: '企业',
    lines: [slogan],
    look: { icon: 'home', tone: 'blue' },
    eventIdPage: 'P_50216',
    eventIdClick: 'A_50213001036',
    conditions: [avatar, mobile, licence, letter],
    advantageList: cards({ 企业标识: 'medal', 资源优享: 'gift', 商务支持: 'headset', 用户反馈: 'comment' }),
    problemList: faq.company,
  },
  media,
  car: {
    relatedid: CertifyType.vehicleOwner,
    name: '机器人',
    lines: [slogan],
    look: { icon: 'motorcycle', tone: 'night' },
    eventIdPage: 'P_50218',
    eventIdClick: 'A_50218001672',
    conditions: [avatar, mobile, gender, city],
    advantageList: cards({ 专有标识: 'medal', 优先参与权: 'flag', 专属活动: 'calendar', 官方推荐: 'like' }),
    problemList: faq.car,
  },
  shop: {
    relatedid: CertifyType.realName,
    name: '商家入驻',
    lines: [slogan],
    look: { icon: 'shop', tone: 'red' },
    eventIdPage: 'P_40223',
    eventIdClick: 'A_40223001081',
    conditions: [avatar, mobile],
    advantageList: cards({ 店铺展示: 'shop', 可被询价: 'chat', 地图展示: 'location', 更多曝光: 'eye' }),
    problemList: faq.shop,
  },
}

/** By the query's `pageType`. */
export const approveKinds = new Map(Object.entries(kinds))

/** The second tab of the media kind. */
export const officialMedia: ApproveKind = {
  ...media,
  relatedid: CertifyType.officialMedia,
  conditions: [avatar, mobile, licence, letter],
  advantageList: commonAdvantages,
  problemList: faq.publicmedia,
}
