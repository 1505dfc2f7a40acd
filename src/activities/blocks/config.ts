/*
 * Turns the published file of a block campaign into typed data for the page. Reading starts at
 * `readBlockCampaign`, which passes the rows of two lists to `readBlock`; that picks a reader by
 * the row's type and keeps the type as a tag. The exported types are derived from what the readers
 * return, so a member added to a reader shows up in them without a second declaration.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../api'
import { readColours } from '../look'
import { readShareData } from '../share-sections'
import { drawOrder } from '../shuffle'

const { record, list, text, flag } = read

function readPicture(raw: unknown) {
  const { imgUrl, name, linkUrl } = record(raw)
  return { imgUrl: text(imgUrl), name: text(name), linkUrl: text(linkUrl) }
}

function readAwards(block: read.Raw) {
  const perRow = read.number(block.num)
  // Only one, two or three awards in a row are supported: a `num` of 4 gives an empty list, while
  // `perRow` stays 4.
  const awards = [1, 2, 3].includes(perRow) ? list(block.goodList, readPicture) : []
  return { perRow, awards: flag(block.isSort) ? drawOrder(awards) : awards }
}

/**
 * The later button starts at `Infinity` when its flag is off or its time reads as 0, so no clock
 * reaches it. Its title colour falls back to that of the signed-up button, its background doesn't.
 */
const readForm = (block: read.Raw) => ({
  labels: list(block.sginUpConfigName, label => text(label)),
  startsExpanded: flag(block.triggerShowFrom),
  triggerPicture: text(block.triggerShowFromImgUrl),
  usesAccountMobile: read.number(block.mobileLogic) === 2,
  title: { text: text(block.sginUpBeforTitle), colour: text(block.colorSignUpScuccessTitleColor) },
  look: {
    background: text(block.colorBgColor),
    label: text(block.colorTitleColor),
    boxBackground: text(block.colorInputBgColor),
    boxText: text(block.colorInputColor),
  },
  changeMobileColor: text(block.changeMobileColor),
  buttons: {
    open: {
      text: text(block.sginUpConfigTip) || '报名',
      colours: readColours(block.colorNoSignButtonTitleColor, block.colorNoSignButtonBgColor),
    },
    signedUp: {
      text: text(block.sginUpBeforButtonTitle),
      colours: readColours(block.colorSignButtonTitleColor, block.colorSignButtonBgColor),
    },
    later: {
      text: text(block.sginUpbeforUpdateButtonTitle),
      colours: readColours(
        block.colorUpdateButtonTitleColor || block.colorSignButtonTitleColor,
        block.colorUpdateButtonBgColor,
      ),
    },
  },
  /** When the button of those who signed up changes, and where it then leads. */
  later: {
    from: (flag(block.sginUpbeforUpdateStatus) && read.time(block.sginUpBeforUpdateTime)) || Infinity,
    linkUrl: text(block.sginUpBeforLinkUrl),
  },
  success: { imgUrl: text(block.successTipConfigImgUrl), linkUrl: text(block.successTipConfigLinkUrl) },
})

/**
 * Blocks of other types draw nothing, but keep their place: the ticker stands over the first one, whatever it is.
 * "from" is how the operators' tool spells the form.
 */
function readBlock(raw: unknown, endsAt: number) {
  const block = record(raw)
  // As a constant, `type` is narrowed from unknown to one literal in each case. That literal is
  // the tag by which `BlockOf` tells the blocks apart.
  const { type } = block
  switch (type) {
    case 'img':
      return { type, ...readPicture(block) }
    case 'award':
      return { type, ...readAwards(block) }
    case 'from':
      return { type, ...readForm(block) }
    case 'video':
      return { type, ...readPicture(block), videoUrl: text(block.videoUrl) }
    case 'countdown':
      // The end belongs to the campaign, not to the block, so several countdowns on one page run
      // to the same moment.
      return {
        type,
        endsAt,
        colours: readColours(block.titleColor, block.BgColor),
        boxes: readColours(block.inputColor, block.inputBgColor),
        subtitleColor: text(block.subtitleColor),
      }
  }
}

/**
 * `NonNullable` removes the undefined that `readBlock` gives for a type it has no case for. The
 * lists themselves still may hold it.
 */
export type SubjectBlock = NonNullable<ReturnType<typeof readBlock>>
export type BlockOf<Type> = Extract<SubjectBlock, { type: Type }>
export type BlockPicture = ReturnType<typeof readPicture>

export function readBlockCampaign(file: ActivityConfig) {
  const [info, circle] = [file.activeInfo, file.circleData].map(record)
  const readBlocks = (blocks: unknown) => list(blocks, block => readBlock(block, read.time(info.endTime)))
  // The circle needs its id, picture and status together; when one is unset, `circle` is undefined
  // rather than half filled.
  return {
    pageName: text(info.pageName),
    background: text(info.bgCorlor),
    // The file's names for the two lists read the other way round.
    beforeSignUp: readBlocks(file.signAfterData),
    afterSignUp: readBlocks(file.signBeforeData),
    circle:
      circle.circleId && circle.circleImgage && circle.circleStatus
        ? { id: read.asSent(circle.circleId), picture: text(circle.circleImgage) }
        : undefined,
    share: readShareData(file.shareData),
  }
}
