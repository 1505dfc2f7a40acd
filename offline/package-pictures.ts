import type { Certification } from './article'

/** A picture that lies beside the page in the package. */
export const fromPackage = (name: string) => `./img/${name}.png`

const creator = 2
const highestCreatorLevel = 4
const realName = 11
const besideName = [5, 8, 13, 15]

/** The badge of a passed certification that stands after a name. */
export function nameBadge(certification: Certification | undefined) {
  if (certification?.status !== 1) return undefined
  const { type, level } = certification
  if (type === creator) return level <= highestCreatorLevel ? fromPackage('creator-v0') : undefined
  return besideName.includes(type) ? fromPackage(`${type}@2x`) : undefined
}

/** The badge that stands on the avatar. */
export const avatarBadge = (certification: Certification | undefined) =>
  (certification?.type === realName && certification.status === 1 ? fromPackage(`${realName}@2x`) : undefined)
