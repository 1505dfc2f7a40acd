import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'
import { drawings, isFilled, type IconName } from '../src/frame/ui/icons.ts'

/** What the kit's components draw by themselves, and our icon for it. */
const iconsOfKit: Record<string, IconName> = {
  arrow: 'arrow-right',
  'arrow-left': 'back',
  'arrow-up': 'arrow-up',
  'arrow-down': 'arrow-down',
  checked: 'success',
  clear: 'clear',
  close: 'close',
  cross: 'close',
  description: 'order',
  edit: 'edit',
  fail: 'close',
  'location-o': 'location',
  photo: 'picture',
  'photo-fail': 'picture',
  photograph: 'camera',
  star: 'star-filled',
  'star-o': 'star',
  success: 'check',
}

const line = "fill='none' stroke='%23000' stroke-width='1.7' stroke-linecap='round' stroke-linejoin='round'"

function ruleOf([kitName, name]: [string, IconName]) {
  const look = isFilled(name) ? "fill-rule='evenodd'" : line
  const picture = `%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24' ${look}%3E%3Cpath d='${drawings[name]}'/%3E%3C/svg%3E`
  return `.van-icon-${kitName} { --icon: url("data:image/svg+xml,${picture}") }`
}

/** The kit's icons come as a 36 KB font. Its components get ours instead, as masks in the style sheet that stands in for the font's. */
export function ownKitIcons(): Plugin {
  const ownIcons = fileURLToPath(new URL('../src/frame/ui/kit-icons.css', import.meta.url))
  return {
    name: 'velorn:own-kit-icons',
    enforce: 'pre',
    resolveId: source => (/(^|\/)icon\/index\.css$/.test(source) ? ownIcons : undefined),
    transform: (code, id) =>
      id === ownIcons ? [code, ...Object.entries(iconsOfKit).map(ruleOf)].join('\n') : undefined,
  }
}
