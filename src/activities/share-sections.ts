import { read } from '@/frame/server'
import { readColours } from './look'

/** What a campaign shares, and its button that opens the app. */
export const readShareSection = (raw: read.Raw) => ({
  isOpen: read.flag(raw.isOpen),
  data: {
    title: read.text(raw.shareTitle) || 'Velorn',
    desc: read.text(raw.shareDesc),
    image: read.text(raw.shareImage),
  },
  openApp: { text: read.text(raw.shareButtonText), colours: readColours(raw.shareButtonColor, raw.shareButtonBg) },
})

/** The member `shareData`, which is switched on unless it says false. */
export function readShareData(section: unknown) {
  const raw = read.record(section)
  return { ...readShareSection(raw), isOpen: raw.isOpen !== false }
}

/** The member `shareConfigInfo` of a maker's campaign, which has other names for description and picture. */
export function readFactoryShare(section: unknown) {
  const raw = read.record(section)
  return readShareSection({ ...raw, shareDesc: raw.shareText, shareImage: raw.shareimage })
}
