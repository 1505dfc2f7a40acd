import { createPinia, defineStore } from 'pinia'
import { AppCall, type ShareData } from './host'
import { ownSession } from './session'

/** A picture as lists carry it; plain addresses do as well. */
export type ViewerPicture = string | { imgUrl: string; imgOrgUrl?: string }

export interface PictureViewer {
  img: ViewerPicture[]
  /** Where to open; the first picture when missing. */
  index?: number
  status: boolean
}

/** What the app is asked to open, for a launcher to use. */
export interface OpenAppTarget {
  href: string
  type?: string
  id?: string | number
  url?: string
  title?: string
}

/** -1: the reader holds no creator certification. */
const creatorState = (level: number) => ({ hasCreator: level !== -1, creatorLevel: level })

export const rootStore = createPinia()

export const useFrameStore = defineStore('frame', {
  state: () => ({
    /** A mask with a spinner covers the page. */
    loadingShow: false,
    /** The web OSS mode, with its banner on top. */
    isOss: false,
    swipe: { img: [], status: false } as PictureViewer,
    shareData: {} as ShareData,
    openApps: undefined as OpenAppTarget | undefined,
    home: {
      /** Routes whose cached page is one for all their addresses. */
      routeKeyList: [] as string[],
    },
    /** Outlasts a reload of the pages that the creator centre leads to. */
    creativeCenter: creatorState(Number(ownSession.getItem('creatorLevel') ?? -1)),
  }),
  actions: {
    updateLoading(shown: boolean) {
      this.loadingShow = shown
    },
    updateShareData(data: ShareData) {
      this.shareData = data
      if (window.isClient) AppCall.share(data)
    },
    updateSwipe(viewer: PictureViewer) {
      this.swipe = viewer
    },
    updateCreatorState(level: number) {
      ownSession.setItem('creatorLevel', String(level))
      this.creativeCenter = creatorState(level)
    },
    updateOpenApps(target: OpenAppTarget) {
      this.openApps = target
    },
  },
})
