import type { Shell } from './shell/main'

/** The phone around the page, when a person opened one. Tests have none: their page fills the window. */
export const shell: Shell | undefined = window.frameElement?.ownerDocument.defaultView?.standInShell

/** Where the host draws over the page. */
export const screen = shell?.screen ?? document.documentElement
