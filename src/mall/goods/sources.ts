import { withQuery } from '@/frame/address'
import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { openInNewView } from '@/frame/page'
import type { OutsideGoods } from './api'

interface GoodsSource {
  badge: string
  /** The badge's colours, a class of `SourceBadge`. */
  look: string
  /** The platform in tracking events and before its prices. */
  word: string
  favouriteType: string
  route: string
  /** The field that the host opens the platform's own page with. */
  link?: 'linkUrl' | 'jdSpuid'
}

/** The values of a goods' `sourceType`. */
export const GoodsSourceType = { taobao: 0, tmall: 1, jd: 2, jdSelfRun: 3, own: 4 } as const

const taobao = { word: '淘宝', favouriteType: 'mall_goods', route: '/mall/detail', link: 'linkUrl' } as const
const jd = { look: 'jd', word: '京东', favouriteType: 'jd_goods', route: '/mall/jdDetail', link: 'jdSpuid' } as const
const tmall = { ...taobao, badge: '天猫', look: 'tmall' }

const sources: Record<string, GoodsSource | undefined> = {
  '': { ...taobao, badge: '', look: '' },
  [GoodsSourceType.taobao]: { ...taobao, badge: '淘宝', look: 'taobao' },
  [GoodsSourceType.tmall]: tmall,
  [GoodsSourceType.jd]: { ...jd, badge: '京东' },
  [GoodsSourceType.jdSelfRun]: { ...jd, badge: '京东自营' },
  [GoodsSourceType.own]: {
    badge: '自营',
    look: 'own',
    word: '自营',
    favouriteType: 'self_goods',
    route: '/mall/zyDetail',
  },
}

type Sourced = Pick<OutsideGoods, 'sourceType'>
type Identified = Pick<OutsideGoods, 'id' | 'sourceType'>

/** An unknown code counts as Tmall. */
export const sourceOf = ({ sourceType }: Sourced): GoodsSource => sources[sourceType] ?? tmall

export const isOwnGoods = ({ sourceType }: Sourced) => Number(sourceType) === GoodsSourceType.own

/** For lists that hold only goods of the own mall and name them by id. */
export const ownGoods = (id: OutsideGoods['id']): Identified => ({ id, sourceType: GoodsSourceType.own })

export const detailAddress = (goods: Identified) => withQuery(sourceOf(goods).route, { id: goods.id })

/**
 * Opens a goods' detail: own goods in the mall's mini program on its own page, all goods in the app in a new view.
 * Anywhere else the reader needs the app. `trackInApp` runs only in the app.
 */
export function openGoods(goods: Identified, trackInApp?: () => unknown) {
  if (isOwnGoods(goods) && window.isMiniprogram && window.uni) {
    window.uni.navigateTo({ url: withQuery('/pagesMall/goods-detail/goods-detail', { id: goods.id }) })
  } else if (window.isClient) {
    trackInApp?.()
    openInNewView(detailAddress(goods))
  } else {
    openAppOrDownload()
  }
}

/** In the app: outside goods on their platform's own page, own goods in their detail. */
export function openOnPlatform(goods: OutsideGoods) {
  const { link } = sourceOf(goods)
  if (link) AppCall.openMall({ sourceType: goods.sourceType, goodsId: goods.id, linkUrl: goods[link] })
  else openGoods(goods)
}
