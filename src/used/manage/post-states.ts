/*
 * Turns a listing's status into the text and colour of its badge and the actions that go with it.
 */
import { listingStatus, type ManagedListing } from '../listing'

export type PostAction = 'refresh' | 'sell' | 'edit' | 'correct' | 'urge'

interface PostState {
  text: string
  /** The colour of its badge */
  tone?: 'success' | 'accent' | 'brand'
  actions: PostAction[]
}

/**
 * A status without an entry reads as undefined, which `postStateOf` has to catch.
 */
const statusList: Record<number, PostState | undefined> = {
  [listingStatus.takenDown]: { text: '下架', actions: [] },
  [listingStatus.onSale]: { text: '审核通过', tone: 'success', actions: ['refresh', 'sell', 'edit'] },
  [listingStatus.inReview]: { text: '审核中', tone: 'accent', actions: ['urge'] },
  [listingStatus.rejected]: { text: '审核未通过', tone: 'brand', actions: ['correct'] },
  [listingStatus.deleted]: { text: '个人删除', actions: [] },
}

/**
 * `ifSell` wins over the status: a sold listing that still counts as on sale gets no actions. An
 * unknown status gives an empty text and no actions.
 */
export const postStateOf = ({ status, ifSell }: ManagedListing): PostState =>
  ifSell ? { text: '已售出', actions: [] } : (statusList[status] ?? { text: '', actions: [] })
