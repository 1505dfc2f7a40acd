import { readdirSync, readFileSync } from 'node:fs'
import { join, posix, relative, resolve, sep } from 'node:path'

const root = resolve(import.meta.dirname, '../..')
const fromRoot = file => relative(root, file).split(sep).join('/')

/** What an import names, as a path from the project's root; undefined for a package. */
function targetOf(source, file) {
  if (source.startsWith('@/')) return 'src/' + source.slice(2)
  if (source.startsWith('@sandbox/')) return 'sandbox/' + source.slice(9)
  return source.startsWith('.') ? posix.join(posix.dirname(file), source) : undefined
}

/** Rooms are the folders of `src`; the modules beside them put the rooms together and belong to none. */
const roomOf = path => /^src\/([^/]+)\//.exec(path)?.[1]

let neighbours

/** For each room the other rooms that it imports from. Read once a run. */
function readNeighbours() {
  const rooms = new Map()
  for (const name of readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })) {
    const file = 'src/' + name.split(sep).join('/')
    const room = roomOf(file)
    if (!room || !/\.(ts|vue)$/.test(file)) continue
    const known = rooms.get(room) ?? new Set()
    rooms.set(room, known)
    for (const [, source] of readFileSync(join(root, file), 'utf8').matchAll(/\b(?:from|import)\s*\(?\s*'([^']+)'/g)) {
      const other = roomOf(targetOf(source, file) ?? '')
      if (other && other !== room) known.add(other)
    }
  }
  return rooms
}

/** The rooms on the shortest way from one to another; undefined when none leads there. */
function wayBetween(from, to) {
  neighbours ??= readNeighbours()
  const ways = [[from]]
  const seen = new Set([from])
  for (const way of ways) {
    for (const next of neighbours.get(way.at(-1)) ?? []) {
      if (next === to) return [...way, next]
      if (!seen.has(next)) ways.push([...way, next])
      seen.add(next)
    }
  }
  return undefined
}

/** Why a file may not import a target; undefined when it may. */
function objection(file, target) {
  if (!file.startsWith('src/')) return undefined
  if (!target.startsWith('src/')) return 'The product stands on `src` alone.'
  const [room, other] = [roomOf(file), roomOf(target)]
  if (!room || !other || room === other) return undefined
  if (room === 'frame') return 'The frame knows no area.'
  if (other === 'frame') return undefined
  if (/^src\/[^/]+\/(pages\/|routes)/.test(target))
    return "Another area's pages are its own. What areas share stands in `components/` or a plain module."
  const wayBack = wayBetween(other, room)
  return wayBack && `Areas may not form a ring: ${[room, ...wayBack].join(' -> ')}.`
}

/** Which room of the house may import from which. */
export const rooms = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = fromRoot(context.filename)
    function check({ source }) {
      const target = typeof source?.value === 'string' && targetOf(source.value, file)
      const message = target && objection(file, target)
      if (message) context.report({ node: source, message })
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    }
  },
}
