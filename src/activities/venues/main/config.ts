/*
 * Reads the main venue's configuration into title, background, share data and a list of blocks
 * ready to render. Each block type is paired with its component and its data reader, and
 * `readBlocks` picks the pair by the configured type.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../../api'
import { readShareData } from '../../share-sections'
import { blockKind, readBlocks } from '../block'
import {
  readArticles,
  readBanner,
  readCircles,
  readPicture,
  readVehicleCards,
  readVehiclePictures,
  readVideo,
} from './data'
import VenueBanner from './VenueBanner.vue'
import VenueCartype from './VenueCartype.vue'
import VenueCartypeNew from './VenueCartypeNew.vue'
import VenueCircle from './VenueCircle.vue'
import VenueContent from './VenueContent.vue'
import VenueImg from './VenueImg.vue'
import VenueVideo from './VenueVideo.vue'

/**
 * The keys are compared with the configured `type`, so renaming one makes its blocks vanish
 * without an error. Only `carnew` names a card list and gets `cards`; `cartype` reads a member of
 * the same name, but as plain pictures inside its data.
 */
const kinds = {
  img: blockKind(VenueImg, readPicture),
  banner: blockKind(VenueBanner, readBanner),
  cartype: blockKind(VenueCartype, readVehiclePictures),
  content: blockKind(VenueContent, readArticles),
  circle: blockKind(VenueCircle, readCircles),
  video: blockKind(VenueVideo, readVideo),
  carnew: blockKind(VenueCartypeNew, readVehicleCards, 'carTypeList'),
}

export function readMainVenue(file: ActivityConfig) {
  // Members are matched by exact spelling, `bgCorlor` included; respelling it here would lose the
  // background.
  const { pageName, bgCorlor } = read.record(file.activeInfo)
  return {
    title: read.text(pageName),
    background: read.text(bgCorlor),
    blocks: readBlocks(file.configData, kinds),
    share: readShareData(file.shareData),
  }
}
