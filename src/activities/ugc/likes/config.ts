/*
 * Reads the tabs, join button and list colours that the UGC venue needs beyond the shared activity
 * configuration. Both tab sets, for a running and for an ended activity, pass through the same
 * reader and so have the same shape.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../../api'
import { readColours } from '../../look'

const readTabs = (tabs: unknown) =>
  read.list(tabs, read.record).map(({ tabName, img, selectedImg }) => ({
    name: read.text(tabName),
    picture: read.text(img),
    selectedPicture: read.text(selectedImg),
  }))

/** What only the UGC venue reads of its configuration. */
export function readUgcVenue(file: ActivityConfig) {
  const tab = read.record(file.tab)
  const content = read.record(file.content)
  const { buttonTitleBg, buttonBg } = read.record(file.publishConfiguration)
  // Unlike the shared configuration, no colour has a preset at this point: configured values go to
  // `readColours` as they are.
  return {
    runningTabs: readTabs(tab.tabList),
    endedTabs: readTabs(tab.tabAllList),
    /** How many blocks stand above the upper tab bar; 0 without that bar. */
    upperBarAt: read.flag(tab.isOpen) ? read.number(tab.number) : 0,
    joinButton: readColours(buttonTitleBg, buttonBg),
    colours: {
      sort: readColours(content.sortFontColor, content.sortBgColor),
      selectedSort: readColours(content.sortSelectedFontColor, content.sortSelectedBgColor),
      like: readColours(content.likedFontColor, content.clickButtonColor),
    },
  }
}

export type VenueTab = ReturnType<typeof readTabs>[number]
export type ListColours = ReturnType<typeof readUgcVenue>['colours']
