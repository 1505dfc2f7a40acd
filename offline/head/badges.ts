import type { Certification } from '../article'

const creator = 2
const highestCreatorLevel = 4
const realName = 11
const besideName = [5, 8, 13, 15]

/** The package's picture that stands after the name of a certified rider. */
export function nameBadge(certification: Certification | undefined) {
  if (certification?.status !== 1) return undefined
  const { type, level } = certification
  if (type === creator) return level <= highestCreatorLevel ? 'creator-v0' : undefined
  return besideName.includes(type) ? `${type}@2x` : undefined
}

/** The one that stands on the avatar. */
export const avatarBadge = (certification: Certification | undefined) =>
  (certification?.type === realName && certification.status === 1 ? `${realName}@2x` : undefined)
