/*
 * Turns the published file of a factory campaign into what its page shows: head, slots, sign-up
 * form and share data. The slots are one ordered list, tagged by `kind`, in which `dealPosition`
 * merges four separate sections of the file.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../api'
import { readColours } from '../look'
import { readFactoryShare } from '../share-sections'

const { record, list, text } = read

function readPicture(raw: unknown) {
  const { url, jumpUrl, title } = record(raw)
  return { url: text(url), jumpUrl: text(jumpUrl), title: text(title) }
}

export type FactoryPicture = ReturnType<typeof readPicture>

type Slot =
  | { kind: 'form' }
  | { kind: 'picture'; picture: FactoryPicture }
  | { kind: 'carousel'; pictures: FactoryPicture[] }
  | { kind: 'video'; link: string; img: string }

/**
 * Positions run from 0 to 99, counted before empty slots are dropped. An entry placed beyond them
 * isn't shown.
 */
const slotCount = 100

/**
 * Form, carousels and videos take their positions, a later one replacing an earlier; pictures fill what is left.
 * A carousel or video whose position is a number keeps its slot empty: stored configurations rely on it.
 */
function dealPosition(file: ActivityConfig) {
  // The form is entered first, so a carousel or video at the same position replaces it.
  const placed = new Map<number, Slot | undefined>([
    [read.number(record(file.signUpConfigInfo).signUpPosition), { kind: 'form' }],
  ])
  // An unreadable position becomes -1, which no slot has, so the entry is left out. The type is
  // checked on the raw value, as "4" and 4 are treated differently.
  const place = (position: unknown, slot: Slot) =>
    placed.set(read.number(position, -1), typeof position === 'number' ? undefined : slot)
  for (const { position, image } of list(file.carouseList, record)) {
    place(position, { kind: 'carousel', pictures: list(image, readPicture) })
  }
  // Videos come after carousels and win a shared position.
  for (const { position, video } of list(file.videoList, record)) {
    const { link, img } = record(video)
    place(position, { kind: 'video', link: text(link), img: text(img) })
  }
  const pictures = list(record(file.factoryConfigInfo).fileList, (raw): Slot => ({
    kind: 'picture',
    picture: readPicture(raw),
  }))
  // `has` matters here: a position stored as undefined uses up its slot without taking a picture.
  // The filter then drops it, along with the slots left when the pictures run out. With the form
  // at 1 and three pictures, the result is picture, form, picture, picture.
  return Array.from({ length: slotCount }, (_, at) => (placed.has(at) ? placed.get(at) : pictures.shift())).filter(
    slot => slot !== undefined,
  )
}

export function readFactoryCampaign(file: ActivityConfig) {
  const [info, signUp] = [file.factoryConfigInfo, file.signUpConfigInfo].map(record)
  const share = readFactoryShare(file.shareConfigInfo)
  return {
    pageName: text(info.pageName) || text(info.activeName),
    background: text(info.bgColor),
    titlePicture: { url: text(info.TitleImage), jumpUrl: text(info.activeJumpUrl) },
    slots: dealPosition(file),
    form: {
      models: list(signUp.carList, record).map(({ goodsId, value }) => ({
        value: read.asSent(goodsId),
        text: text(value),
      })),
      button: {
        text: text(signUp.signUpButtonText) || '立即报名',
        colours: readColours(signUp.signUpButtonColor, signUp.signUpButtonBg),
      },
      hasPrizes: list(record(file.prizeConfigInfo).prizeList, record).length > 0,
    },
    share: share.data,
    barColours: share.openApp.colours,
  }
}

export type FactoryCampaign = ReturnType<typeof readFactoryCampaign>
