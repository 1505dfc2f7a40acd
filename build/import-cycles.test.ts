import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'

const modules = new Set(
  readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => /\.(vue|ts)$/.test(file)),
)

/** The modules that one names, types included. What it only loads on demand may import it. */
function importsOf(file: string) {
  const named = readFileSync(join('src', file), 'utf8').matchAll(/(?: from|^import) '(@|\.[^/]*)(\/[^']+)?'/gm)
  return Array.from(named, ([, start, rest = '']) =>
    start === '@' ? rest.slice(1) : join(dirname(file), start + rest),
  )
    .flatMap(path => ['', '.ts', '.vue', '/index.ts'].map(end => path + end))
    .filter(path => modules.has(path))
}

const settled = new Set<string>()

/** Every way on which imports lead back to a module. */
function cyclesFrom(file: string, way: string[] = []): string[] {
  if (way.includes(file)) return [[...way.slice(way.indexOf(file)), file].join(' > ')]
  if (settled.has(file)) return []
  const cycles = importsOf(file).flatMap(target => cyclesFrom(target, [...way, file]))
  settled.add(file)
  return cycles
}

test('no modules import each other', () => {
  expect([...modules].flatMap(file => cyclesFrom(file))).toEqual([])
})
