import { settings } from '@/frame/settings'
import { sitePicture } from '@/frame/ui/site-pictures'

/*
 * The notation of fixed documents. Each line is a block; empty lines only help whoever edits the file.
 *
 *   # title          centred, at the top         ~ note           small and light, such as a date line
 *   ## chapter                                   -- closing line  at the right edge
 *   ### section                                  Q1 question      a heading with its number as a badge
 *   | cell | cell |  a table row: the first is the header, a single cell before it the caption
 *   ![words](path)   a picture below the site's folder of pictures
 *
 * Any other line is a paragraph. Its leading blanks indent it, and "\" at its end continues it on a new line.
 * Inside a line: **bold**, [words](address), and {marks} for a value of the page or a setting.
 */

export interface Piece {
  text: string
  bold?: boolean
  address?: string
}

export type LineKind = 'title' | 'chapter' | 'section' | 'question' | 'note' | 'closing' | 'paragraph'

export interface Line {
  kind: LineKind
  pieces: Piece[]
  badge?: string
}

export interface Table {
  kind: 'table'
  caption?: string
  header: string[]
  rows: string[][]
}

export interface Picture {
  kind: 'picture'
  address: string
  text: string
}

export type Values = Record<string, string>

const lineKinds: [RegExp, LineKind][] = [
  [/^# /, 'title'],
  [/^## /, 'chapter'],
  [/^### /, 'section'],
  [/^(Q\d+) /, 'question'],
  [/^~ /, 'note'],
  [/^-- /, 'closing'],
]

/** Browsers fold ordinary blanks, but not this one. */
const enSpace = '\u2002'

/** Marks are filled after the notation is read, so that a value can only ever be text. */
function fill(text: string, values: Values, encode = (value: string) => value) {
  const configured: Values = settings
  return text.replace(/\{(\w+)\}/g, (mark, key: string) =>
    key in values ? encode(values[key]) : (configured[key] ?? mark),
  )
}

function readPieces(text: string, values: Values): Piece[] {
  return text
    .split(/(\*\*[^]+?\*\*|\[[^[\]]+\]\([^()]+\))/)
    .filter(Boolean)
    .map(part => {
      const [, bold] = /^\*\*([^]+)\*\*$/.exec(part) ?? []
      if (bold) return { text: fill(bold, values), bold: true }
      const [, words, address] = /^\[([^\]]+)\]\(([^)]+)\)$/.exec(part) ?? []
      if (address) return { text: fill(words, values), address: fill(address, values, encodeURIComponent) }
      return { text: fill(part, values) }
    })
}

function readLine(line: string, values: Values): Line {
  const [start, kind] = lineKinds.find(([pattern]) => pattern.test(line)) ?? [/^/, 'paragraph']
  const text = line
    .replace(start, '')
    .replace(/\\\n/g, '\n')
    .replace(/^ +/gm, blanks => enSpace.repeat(blanks.length))
  return { kind, pieces: readPieces(text, values), badge: start.exec(line)?.[1] }
}

function readTable(lines: string, values: Values): Table {
  const cellsOf = (line: string) => line.split('|').slice(1, -1)
  const all = lines.split('\n').map(line => cellsOf(line).map(cell => fill(cell.trim(), values)))
  const caption = all[0].length === 1 ? all[0][0] : undefined
  const [header = [], ...rows] = caption ? all.slice(1) : all
  return { kind: 'table', caption, header, rows }
}

function readPicture(line: string): Picture | undefined {
  const [, text, path] = /^!\[([^\]]*)\]\(([^)]+)\)$/.exec(line) ?? []
  return path ? { kind: 'picture', address: sitePicture(path), text } : undefined
}

const tableOrLine = /^\|.*(?:\n\|.*)*|^(?:.*\\\n)*.+/gm

export function readDocument(source: string, values: Values = {}): (Line | Table | Picture)[] {
  const blocks = source.replace(/\r/g, '').match(tableOrLine) ?? []
  return blocks.map(block =>
    block.startsWith('|') ? readTable(block, values) : (readPicture(block) ?? readLine(block, values)),
  )
}
