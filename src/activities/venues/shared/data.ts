/*
 * Readers that turn the raw record of a UGC block into the values its component draws. Each goes
 * through `read`, so components get settled types in place of raw fields. The banner reuses the
 * picture reader for its entries.
 */
import { read } from '@/frame/server'
import { readColours } from '../../look'

export const readImg = (raw: read.Raw) => ({
  picture: read.text(raw.img),
  link: read.text(raw.link),
  name: read.text(raw.name),
})

/**
 * Type '1' marks an entry as live and '2' puts it under 内容. Any other type, also an empty one,
 * lands under 直播 without being live.
 */
export const readBanner = (raw: read.Raw) => ({
  background: read.text(raw.img),
  entries: read.list(raw.list, read.record).map(entry => ({
    ...readImg(entry),
    isLive: read.text(entry.type) === '1',
    tab: read.text(entry.type) === '2' ? '内容' : '直播',
    isOnAir: read.flag(entry.living),
    viewers: read.number(entry.uv),
  })),
})

export function readCartype(raw: read.Raw) {
  const rowNum = read.number(raw.rowNum)
  const isStrip = rowNum === 4
  // With rowNum 2 and numberRows 3, six cards show while folded. A strip, or a product of zero or
  // less, gives Infinity, a count that no list exceeds. Columns stay within 1 to 3, so rowNum 0
  // still gives one.
  return {
    isStrip,
    columns: Math.max(1, Math.min(rowNum, 3)),
    foldedCount: (isStrip ? 0 : Math.max(0, read.number(raw.numberRows) * rowNum)) || Infinity,
    unfoldText: read.text(raw.displayButton) || '展开',
    foldText: read.text(raw.collapseButton) || '收起',
    background: read.text(raw.modelBgColor),
    cardBackground: read.text(raw.img),
    colours: { name: read.text(raw.nameColor), price: read.text(raw.priceColor), other: read.text(raw.otherColor) },
    button: readColours(raw.buttonFontColor, raw.cardButtonColor),
    foldButton: readColours(raw.fontColor, raw.bottonColor),
  }
}
