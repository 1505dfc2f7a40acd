import { markByName, markOnAvatar } from '@/content/certification-marks'
import type { Certification } from '../article'

const pictureOf = (mark: string | undefined) => (mark === 'creator' ? 'creator-v0' : mark && `${mark}@2x`)

/** The package's picture that stands after the name of a certified rider. */
export const nameBadge = (certification: Certification | undefined) => pictureOf(markByName(certification))

/** The one that stands on the avatar. */
export const avatarBadge = (certification: Certification | undefined) => pictureOf(markOnAvatar(certification))
