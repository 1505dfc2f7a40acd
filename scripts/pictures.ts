/*
 * Collects picture names from three sources into one map and writes it as a table. First a
 * specially built site is opened example by example, and each page leaves the names it asked for
 * on its root element. Then come the marks of all certifications, and last the names found by
 * searching the source. The source search must come last, because it adds only what the map still
 * lacks.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { chromium, devices } from '@playwright/test'
import { build, preview, type Plugin } from 'vite'
import type { Example } from '../sandbox/call.ts'
import { loadServers } from '../sandbox/load.ts'
import { CertifyType, markByName, marksInRanking } from '../src/content/certification-marks.ts'
import { browserPath } from './browser.ts'
import { openExample } from './open-example.ts'

// Makes docs/pictures.md: opens every example in a build whose pages tell which of the site's pictures they name.

const intro = `# Fixed pictures

The files that the site must hold under \`picturesBase\`, with the pages that show or share them. \`npm run pictures\` makes this page from the examples. What servers name isn't here. The parent app's site holds \`qrcode_new.jpg\` and \`lottery-share.png\` under \`/static/img/assets/energy/\`.

| picture | shown by |
| --- | --- |`

const told = 'data-site-pictures'

const telling: Plugin = {
  name: 'velorn:telling-pictures',
  enforce: 'pre',
  // `void tell(path)` is undefined, so `||` goes on to the helper's own expression and its result
  // stays the same. The plugin runs before the others because the text it replaces still has its
  // type annotation.
  transform: (code, id) =>
    id.endsWith('/src/frame/ui/site-pictures.ts')
      ? `const page = document.documentElement
        const tell = (path: string) => page.setAttribute('${told}', (page.getAttribute('${told}') ?? '') + path + '|')
        ${code.replace('(path: string) =>', '(path: string) => void tell(path) ||')}`
      : undefined,
}

const shownBy = new Map<string, Set<string>>()
/**
 * The query is cut off, so one file asked for in several sizes stays one row.
 */
function note(picture: string, place: string) {
  const file = picture.split('?')[0]
  shownBy.set(file, (shownBy.get(file) ?? new Set()).add(place))
}

process.env.OUT_DIR = '.cache/pictures'
await build({ logLevel: 'error', plugins: [telling] })
const server = await preview({ preview: { port: 0 }, logLevel: 'error' })
const browser = await chromium.launch({ executablePath: browserPath() })
const { examples } = await loadServers()

async function look(example: Example) {
  const page = await browser.newPage({ ...devices['Pixel 5'], baseURL: server.resolvedUrls?.local[0] })
  await openExample(page, example)
  // Outside pages tell nothing.
  const pictures = (await page.locator('html').getAttribute(told)) ?? ''
  // The state's prefix and the query go: /certification-states/x/list?id=1 is noted as /list.
  const [address] = example.address.replace(/^\/certification-states\/[^/]+/, '').split(/[?#]/)
  for (const picture of pictures.split('|').filter(Boolean)) note(picture, address)
  await page.close()
}

/**
 * One iterator is shared by the four workers, so each example is taken once and a free worker
 * takes the next.
 */
const waiting = examples.values()
async function work() {
  for (const example of waiting) await look(example)
}
await Promise.all(Array.from({ length: 4 }, work))
await browser.close()
await server.close()

// The examples' riders hold few certifications.
const certifications = Object.values(CertifyType).map(type => ({ type, status: 1, level: 1 }))
for (const mark of [...certifications.map(markByName), ...marksInRanking(certifications)])
  if (mark) note(`2019/9/${mark}.png`, 'riders who hold it')

// Examples tap nothing. What a component shows only then, its source names.
const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(file => /(?<!\.test)\.(ts|vue)$/.test(file))
  .map(file => ({ file, code: readFileSync(`src/${file}`, 'utf8') }))
const naming = /export const (\w+) = \(\w+: string\) => sitePicture\(`([^`]*)\$\{\w+\}([^`]*)`\)/g
// A helper `icon` that fills `icons/${name}.png` turns the call icon('car') into icons/car.png.
// Only names written out in single quotes are found.
for (const [, helper, start, end] of sources.flatMap(({ code }) => [...code.matchAll(naming)]))
  for (const { file, code } of sources)
    for (const [, name] of code.matchAll(new RegExp(`\\b${helper}\\('([^']+)'\\)`, 'g'))) {
      const picture = `${start}${name}${end}`.split('?')[0]
      // Once noted, a picture counts as known, so only the first source file that names it is
      // listed.
      if (!shownBy.has(picture)) note(picture, `a layer: \`src/${file}\``)
    }

const most = 4
const rows = [...shownBy].sort().map(([picture, places]) => {
  const named = [...places].sort().slice(0, most).join(', ')
  // Seven places give four names and "and 3 more"; from 101 on it says "any page".
  return `| ${picture} | ${places.size > 100 ? 'any page' : named}${places.size > most && places.size <= 100 ? ` and ${places.size - most} more` : ''} |`
})
writeFileSync('docs/pictures.md', [intro, ...rows, ''].join('\n'))
