/*
 * Searches the styles below src line by line and lists each raw type size or high layer with its
 * file and line number.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

/** The theme itself, and the styles that the offline page uses without it. */
const mayBeRaw = ['frame/ui/theme.css', 'frame/ui/toast.css', 'content/article/article.css']

/**
 * Catches 'font-size: 14px' but not '--font-size: 14px', where a hyphen stands before the name.
 */
const rawSize = /(?<![\w-])font(?:-size)?:[^;/]*?\d(?:px|rem)/
/**
 * A layer of 100 is caught by its first two digits.
 */
const rawLayer = /z-index: *(?:[3-9]|\d\d)/

test('type sizes, and layers above 2, are variables of the theme', () => {
  const raw = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(vue|css)$/.test(file) && !mayBeRaw.includes(file))
    .flatMap(file =>
      readFileSync(`src/${file}`, 'utf8')
        .split('\n')
        .flatMap((line, index) =>
          rawSize.test(line) || rawLayer.test(line) ? [`src/${file}:${index + 1} ${line.trim()}`] : [],
        ),
    )
  expect(raw).toEqual([])
})
