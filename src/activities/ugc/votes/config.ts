/*
 * Reads what the submission lists of a voting activity need: end time, share data, style
 * variables, notes and awards. The colour table drives the style variables, so a new one takes
 * only a row there. An award also tells which receiver details its winner is asked for.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../../api'
import { readShareSection } from '../../share-sections'

/**
 * Only presets used more than once have a name; the others stand in the table itself.
 */
const [orange, white, black] = ['#ff5924', '#ffffff', '#000000']

/** The style variables of both lists, each with its configured member and its default. */
const colours = [
  ['--tab-selected', 'tabColorSelected', black],
  ['--tab', 'tabColorUnchecked', black],
  ['--tab-link', 'sortAndViewColor', black],
  ['--own-back', 'mySubmissionBackColor', white],
  ['--own-title', 'mySubmissionTitleColor', black],
  ['--own-counts', 'mySubmissionVoteColor', '#999999'],
  ['--note', 'noteCopyColor', orange],
  ['--rank-back', 'rankBackColor', orange],
  ['--rank-text', 'rankFontColor', white],
  ['--award-back', 'awardsBackColor', orange],
  ['--award-text', 'awardsFontColor', white],
  ['--failed-back', 'notGoBackColor', orange],
  ['--failed-text', 'notGoFontColor', white],
  ['--button-back', 'detailsButtonBackColor', orange],
  ['--button-text', 'detailsButtonFontColor', white],
  ['--vote-back', 'detailsButtonBackColor', '#ffd408'],
  ['--vote-text', 'detailsButtonFontColor', '#111111'],
  ['--list-back', 'contentListBackColor', white],
]

/** What the submission lists of an activity with votes read of its configuration. */
export function readSubmissionsConfig(file: ActivityConfig) {
  // One section holds both the colours and the notes. Vote and detail buttons read the same two
  // members, so a configured colour changes both, while without one each keeps its own preset.
  const detail = read.record(file.detailConfig)
  return {
    endsAt: read.time(read.record(file.basicConfiguration).endTime),
    share: readShareSection(read.record(file.contentShare)),
    colours: Object.fromEntries(
      colours.map(([variable, member, preset]) => [variable, read.text(detail[member]) || preset]),
    ),
    notes: {
      canvass: read.text(detail.noteCopyConfig1),
      unclaimed: read.text(detail.noteCopyConfig2),
      claimed: read.text(detail.noteCopyConfig3),
    },
    awards: read.list(file.award, read.record).map(({ awardName, prizeName, awardInfo }) => {
      // Codes for the details to ask for: [1, 3] gives name and address but no mobile, and an
      // empty list asks for nothing.
      const asked = read.list(awardInfo, read.number)
      return {
        awardName: read.text(awardName),
        prizeName: read.text(prizeName),
        asks: { name: asked.includes(1), mobile: asked.includes(2), address: asked.includes(3) },
      }
    }),
  }
}

export type SubmissionsConfig = ReturnType<typeof readSubmissionsConfig>
