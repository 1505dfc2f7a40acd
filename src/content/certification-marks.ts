interface Certification {
  type: number
  status: number
  level: number
}

const held = 1
const creator = 2
const highestCreatorLevel = 4
const realName = 11
const besideName = [5, 8, 13, 15]

/** What stands after the name of a certified rider: the mark of creators, or that of the certification's type. */
export function markByName(certification: Certification | undefined) {
  if (certification?.status !== held) return undefined
  const { type, level } = certification
  if (type === creator) return level <= highestCreatorLevel ? 'creator' : undefined
  return besideName.includes(type) ? String(type) : undefined
}

/** What stands on the avatar. */
export const markOnAvatar = (certification: Certification | undefined) =>
  certification?.type === realName && certification.status === held ? String(realName) : undefined
