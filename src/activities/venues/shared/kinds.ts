import { blockKind } from '../block'
import { readBanner, readCartype, readImg } from './data'
import ShowBanner from './ShowBanner.vue'
import ShowCartype from './ShowCartype.vue'
import ShowImg from './ShowImg.vue'

/** The blocks of both UGC pages. */
export const displayBlockKinds = {
  img: blockKind(ShowImg, readImg),
  swipe: blockKind(ShowBanner, readBanner),
  car: blockKind(ShowCartype, readCartype, 'list'),
  /** Draws nothing, but counts among the blocks above a tab bar. */
  content: blockKind(
    () => null,
    () => ({}),
  ),
}
