import type { Plugin } from 'vite'

const registration = /^(System\.register\(\[[^\]]*\],)(function\([^)]*\)\{[^]*?execute:)(function\(\)\{[^]*\})\}\}\);\s*$/

/**
 * Browsers first skim a function and read it properly when it is called, unless it stands in parentheses.
 * A module is such a function, called at once: parentheses spare a cheap phone a tenth of a second at the start.
 */
export function eagerModules(): Plugin {
  return {
    name: 'velorn:eager-modules',
    apply: 'build',
    enforce: 'post',
    generateBundle(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = file.code.replace(registration, '$1($2($3)}}));')
      }
    },
  }
}
