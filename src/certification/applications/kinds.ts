/*
 * Describes the application pages as data, one entry for each kind, with texts, look, statistics
 * ids and questions. An `Application` carries such an entry as its `kind`, and `trackApply` takes
 * the click id and the name from it. The prerequisites form a chain: real name comes before the
 * female rider and the creator, and the creator comes before the occupation.
 */
import { CertifyType } from '@/content/certification-marks'
import type { IconName } from '@/frame/ui/icons'
import type { BannerTone } from '../components/KindBanner.vue'
import { reviewResult, reviewTime, type Question } from '../questions'

export interface CertifyKindPage {
  type: 'girlfriend' | 'creator' | 'authentication'
  typeId: CertifyType
  /** The certification that must have passed first. */
  prerequisite: CertifyType
  /**
   * Also sent as the tag of each tracked click, so a new wording changes the statistics too.
   */
  name: string
  /**
   * The parts read on as one sentence, as the two of the occupation kind do.
   */
  slogan: string[]
  /** Takes the slogan's place once the reader holds the certification. */
  congratulation?: string
  look: { icon: IconName; tone: BannerTone }
  eventIdPage: string
  /**
   * Not unique: the creator and the occupation share this id and the page id, so only the tag
   * tells their clicks apart.
   */
  eventIdClick: string
  privilegeName: string
  advantageList: { icon: IconName; name: string; description: string }[]
  /**
   * Shown texts in the form of a question followed by its answers. Entries that several kinds need
   * are shared constants, so an edit to one changes all those kinds.
   */
  problemList: Question[]
}

/**
 * Kept here because the landing pages word their own answer about applying again, which speaks of
 * a withdrawn title.
 */
const applyAgain: Question = ['未通过还能再次申请吗？', '可以，只要满足申请条件即可重新申请。']

export const kindPages: CertifyKindPage[] = [
  {
    type: 'girlfriend',
    typeId: CertifyType.femaleRider,
    prerequisite: CertifyType.realName,
    name: '女圈友认证',
    slogan: ['超热爱机器人的女性车友'],
    look: { icon: 'heart-filled', tone: 'rose' },
    eventIdPage: 'P_50213',
    eventIdClick: 'A_50213001029',
    privilegeName: '女圈友特权',
    advantageList: [
      { icon: 'medal', name: '专属标识', description: '彰显女骑独特身份' },
      { icon: 'shield', name: '官方护航', description: '评论自管理，保护女骑权利' },
      { icon: 'fire', name: '扩大知名度', description: '增加曝光，快速涨粉' },
    ],
    problemList: [
      reviewTime,
      ['什么是手持证件照？', '本人与证件同框拍摄，证件上的文字清晰可辨。'],
      reviewResult,
      applyAgain,
    ],
  },
  {
    type: 'creator',
    typeId: CertifyType.creator,
    prerequisite: CertifyType.realName,
    name: '创作者认证',
    slogan: ['针对本平台和其他平台的优质内容创作者开放的专属身份认证'],
    congratulation: '已成为创作者',
    look: { icon: 'edit', tone: 'gold' },
    eventIdPage: 'P_50214',
    eventIdClick: 'A_50214001031',
    privilegeName: '创作者权益展示',
    advantageList: [
      { icon: 'wallet', name: '获取收益', description: '内容变现、获得多种额外激励、活动优先参与' },
      { icon: 'fire', name: '提升影响力', description: '优先审核，增加曝光，快速涨粉' },
      { icon: 'medal', name: '金字标识', description: '彰显独特身份' },
    ],
    problemList: [
      ['如何开通文章收益？', '完成实名认证并通过创作者申请后自动开通。'],
      reviewTime,
      reviewResult,
      applyAgain,
    ],
  },
  {
    type: 'authentication',
    typeId: CertifyType.occupation,
    prerequisite: CertifyType.creator,
    name: '职业认证',
    slogan: ['适用于有正当职业或者', '附加身份的创作者'],
    congratulation: '职业认证成功',
    look: { icon: 'medal', tone: 'blue' },
    eventIdPage: 'P_50214',
    eventIdClick: 'A_50214001031',
    privilegeName: '职业认证权益展示',
    advantageList: [
      { icon: 'fire', name: '提升影响力', description: '优先审核，增加曝光，快速涨幅' },
      { icon: 'eye', name: '增加曝光', description: '对发布内容额外增加曝光' },
      { icon: 'medal', name: '职业标识', description: '彰显特殊身份' },
    ],
    problemList: [reviewTime, reviewResult, applyAgain],
  },
]
