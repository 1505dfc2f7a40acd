import type { Plugin, Rolldown } from 'vite'

/** As a script's first line, this has newer browsers read all its functions on another thread while it arrives. */
export const readAhead = '//# allFunctionsCalledOnLoad'

const registration =
  /^System\.register\(\[([^\]]*)\],(function\([^)]*\)\{[^]*?execute:)(function\(\)\{[^]*\})\}\}\);\s*$/

/**
 * Modules as cheap phones like them. Browsers skim a function first and read it properly when it is called,
 * unless it stands in parentheses: a module is such a function, called at once. And each module names all
 * that it stands on, so that everything is fetched in one go instead of step by step.
 */
export function quickModules(): Plugin {
  return {
    name: 'velorn:quick-modules',
    apply: 'build',
    enforce: 'post',
    generateBundle(_, bundle) {
      const chunks = Object.values(bundle).filter((file): file is Rolldown.OutputChunk => file.type === 'chunk')

      function standsOn(chunk: Rolldown.OutputChunk) {
        const files = new Set(chunk.imports)
        files.forEach(file =>
          chunks.find(({ fileName }) => fileName === file)?.imports.forEach(further => files.add(further)),
        )
        return [...files].map(file => `"./${file.slice(file.lastIndexOf('/') + 1)}"`)
      }

      // Without this form the program works, but starts slowly.
      if (!chunks.some(({ code }) => registration.test(code)))
        this.error('No module has the form that build/quick-modules.ts expects. Bring its pattern up to date.')
      for (const chunk of chunks) {
        // The named ones keep their order: values are handed over by it.
        chunk.code = chunk.code.replace(registration, (_, named: string, head: string, body: string) => {
          const further = standsOn(chunk).filter(file => !named.includes(file.slice(1, -1)))
          return `${readAhead}\nSystem.register([${[...(named ? [named] : []), ...further]}],(${head}(${body})}}));`
        })
      }
    },
  }
}
