import { read } from '@/frame/server'
import { readColours } from '../look'

/** What a venue shares, and its button that opens the app. */
export const readShareSection = (raw: read.Raw) => ({
  isOpen: read.flag(raw.isOpen),
  data: {
    title: read.text(raw.shareTitle) || 'Velorn',
    desc: read.text(raw.shareDesc),
    image: read.text(raw.shareImage),
  },
  openApp: { text: read.text(raw.shareButtonText), colours: readColours(raw.shareButtonColor, raw.shareButtonBg) },
})
