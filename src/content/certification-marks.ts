/** The kinds of certification, by the codes that servers know them by. */
export const CertifyType = {
  expert: 1,
  creator: 2,
  vehicleOwner: 3,
  regionalRider: 4,
  company: 5,
  selfMedia: 6,
  officialMedia: 7,
  femaleRider: 8,
  /** Also the kind that a shop's settlement is asked under. */
  realName: 9,
  /** These two are known only by their badges. */
  avatarBadge: 11,
  nameBadge: 13,
  occupation: 15,
} as const
export type CertifyType = (typeof CertifyType)[keyof typeof CertifyType]

/** The state of a rider's application for one kind. */
export const CertifyApplyStatus = { inReview: 0, passed: 1, failed: 2, notApplied: 3 } as const

interface Certification {
  type: number
  status: number
  level: number
}

const highestCreatorLevel = 4
const besideName: number[] = [
  CertifyType.company,
  CertifyType.femaleRider,
  CertifyType.nameBadge,
  CertifyType.occupation,
]

const inRanking: Record<number, string | undefined> = {
  [CertifyType.expert]: 'hangjia',
  [CertifyType.creator]: 'daren_30',
  [CertifyType.regionalRider]: 'diyuqishi',
  [CertifyType.company]: 'qiye',
  [CertifyType.selfMedia]: 'zimeiti',
  [CertifyType.officialMedia]: 'meiti',
  [CertifyType.femaleRider]: 'nvmotou',
}

const isHeld = ({ status }: Certification) => status === CertifyApplyStatus.passed

/** The certifications of one kind that a rider holds. */
export const heldOfKind = <Entry extends Certification>(certifications: Entry[], kind: CertifyType) =>
  certifications.filter(entry => isHeld(entry) && entry.type === kind)

/**
 * What stands after the name of a certified rider: the mark of creators, or that of the certification's type. A mark is
 * the name of its picture, on the site and in the offline package.
 */
export function markByName(certification: Certification | undefined) {
  if (!certification || !isHeld(certification)) return undefined
  const { type, level } = certification
  if (type === CertifyType.creator) return level <= highestCreatorLevel ? 'creator-v0' : undefined
  return besideName.includes(type) ? `${type}@2x` : undefined
}

/** What stands on the avatar. */
export const markOnAvatar = (certification: Certification | undefined) =>
  certification?.type === CertifyType.avatarBadge && isHeld(certification) ? `${certification.type}@2x` : undefined

/** The marks of a row in a ranking, in the order of the rider's certifications. */
export const marksInRanking = (certifications: Certification[]) =>
  certifications.filter(isHeld).flatMap(({ type }) => inRanking[type] ?? [])

/** The marks on a rider's home page: creator first, then expert. */
export const marksOnHome = (certifications: Certification[]) =>
  marksInRanking([CertifyType.creator, CertifyType.expert].flatMap(kind => heldOfKind(certifications, kind)))
