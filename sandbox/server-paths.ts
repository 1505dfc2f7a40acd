import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

const program = join(import.meta.dirname, '../src')

/** The paths that the program has behind the names of its calls, as in "fetchModelStory carport/goods/story". */
export function serverPaths(): Record<string, string> {
  const sources = readdirSync(program, { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.ts'))
  return Object.fromEntries(
    sources
      .flatMap(file => [...readFileSync(join(program, file), 'utf8').matchAll(/'(\w+) ([^ ']+\/[^ ']+)'/g)])
      .map(([, name, path]) => [name, path]),
  )
}
