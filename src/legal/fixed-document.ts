import { h } from 'vue'

export interface DocumentOptions {
  /** Without it the page sets no title and leaves the host's share button alone. */
  title?: string
  /** The browser's title, where it differs from the host's; an empty one leaves it as it is. */
  documentTitle?: string
  /** In the app only the host gets the title. */
  keepsTitleInApp?: boolean
  /** The host's share button stays as it is. Otherwise it is hidden. */
  keepsShareButton?: boolean
  /** The query `showTitle=0` hides the text's own title. */
  canHideTitle?: boolean
  /** Fills the mark {name} when the query names no app. Without it: "Velorn". */
  appName?: string
}

const loadPage = () => import('./pages/fixed-document.vue')

/** A route's component that shows one fixed text. Page and text are loaded side by side when the route is opened. */
export const fixedDocument =
  (loadText: () => Promise<{ default: string }>, options: DocumentOptions = {}) =>
  async () => {
    const [page, text] = await Promise.all([loadPage(), loadText()])
    return { render: () => h(page.default, { source: text.default, ...options }) }
  }
