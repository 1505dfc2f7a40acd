/*
 * Turns an activity's raw configuration into the object that the activity page and the venue work
 * from. Values come from separate sections of the file, and colours that are missing there are
 * filled from the defaults which the calling page passes in. `readRules` does the same for the
 * rules text alone. The result type is derived from the reader, so a member added to the returned
 * object reaches `UgcActivity` by itself.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../api'
import { readColours } from '../look'
import { readShareSection } from '../share-sections'
import { readBlocks } from '../venues/block'
import { displayBlockKinds } from '../venues/shared/kinds'

/** The colours that a page has where its configuration names none. */
export interface UgcDefaults {
  page: string
  rules: string
  /**
   * Read by position: the first two are backgrounds, the last is the text colour on the inner one.
   */
  countdown: [frame: string, inner: string, digits: string]
}

export const readRules = (rule: read.Raw, background: string) => ({
  markup: read.text(rule.ruleDesc),
  colours: readColours(rule.ruleColor || '#ffffff', rule.ruleBg || background),
})

/** What the activity page and the venue share. Nothing without a page name. */
export function readUgcActivity(file: ActivityConfig, defaults: UgcDefaults) {
  const basic = read.record(file.basicConfiguration)
  const countdown = read.record(file.detailedConfiguration)
  const { carLabels, hoopIds } = read.record(file.relatesInformation)
  const [frame, inner, digits] = defaults.countdown
  // The page name decides whether there is an activity at all; callers have to handle undefined
  // before they use any other member.
  if (!read.text(basic.pageName)) return undefined
  return {
    title: read.text(basic.pageName),
    background: read.text(basic.bgColor) || defaults.page,
    endsAt: read.time(basic.endTime),
    blocks: readBlocks(file.showData, displayBlockKinds),
    rules: readRules(read.record(file.rule), defaults.rules),
    share: readShareSection(read.record(file.share)),
    countdown: {
      restSeconds: read.number(countdown.number),
      frame: readColours(countdown.titleColor || '#ffffff', countdown.bgColorOne || frame),
      inner: readColours(countdown.fontColor || digits, countdown.bgColorTwo || inner),
    },
    joinText: read.text(read.record(file.publishConfiguration).buttonTitle),
    posts: {
      activityName: read.text(basic.activeName),
      hasLabels: read.list(carLabels, String).length > 0,
      hoopIds: read.list(hoopIds, read.asSent),
    },
  }
}

export type UgcActivity = NonNullable<ReturnType<typeof readUgcActivity>>
