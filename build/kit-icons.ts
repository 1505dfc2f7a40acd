import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

/** The kit's icons come as a 36 KB font. The few that pages show are drawn by our own style sheet. */
export function ownKitIcons(): Plugin {
  const ownIcons = fileURLToPath(new URL('../src/frame/ui/kit-icons.css', import.meta.url))
  return {
    name: 'velorn:own-kit-icons',
    enforce: 'pre',
    resolveId: source => (/(^|\/)icon\/index\.css$/.test(source) ? ownIcons : undefined),
  }
}
