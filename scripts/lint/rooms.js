import { posix, relative, resolve, sep } from 'node:path'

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

/** A room imports only from those before it. */
const order = [
  'frame',
  'content',
  'legal',
  'inspection',
  'certification',
  'circles',
  'vehicles',
  'used',
  'activities',
  'orders',
  'mall',
  'tools',
  'merchants',
  'creators',
  'energy',
  'officers',
]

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
  if (order.slice(0, order.indexOf(room) + 1).includes(other)) return undefined
  return `An area imports only from those before it: ${order.join(', ')}.`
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
