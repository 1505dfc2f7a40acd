/*
 * Photographs chosen examples on a running server and lays the pictures out in numbered sheets,
 * each with its description and faults. The arguments are turned into a list of examples, which is
 * cut into slices; for each slice a few workers open the pages, and a last page arranges their
 * pictures as a grid and is itself photographed. Sheets are made one after another, sharing one
 * browser.
 */
import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium, devices } from '@playwright/test'
import type { Example } from '../sandbox/call.ts'
import { loadServers } from '../sandbox/load.ts'
import { browserPath } from './browser.ts'
import { openExample } from './open-example.ts'

const usage = `npm run sheet -- [options] <area or address>...
An address stands for the examples that begin with it; where there are none, for itself.
  --port 5173          of the running server
  --out .cache/sheet   gives .cache/sheet-1.png and so on
  --as android         browser, android, ios, wechat or mini in place of each example's own
  --logged-in          every page with the rider logged in
  --full               pages in their whole height`

const { values: options, positionals: wanted } = parseArgs({
  allowPositionals: true,
  options: {
    port: { type: 'string', default: '5173' },
    out: { type: 'string', default: '.cache/sheet' },
    as: { type: 'string' },
    'logged-in': { type: 'boolean' },
    full: { type: 'boolean' },
  },
})

const screen = { width: 375, height: 812 }
const tallest = 2400
/**
 * The grid has at most five columns, so a sheet holds one row of full pages or two rows of
 * screens.
 */
const perSheet = options.full ? 5 : 10
const atOnce = 3

const { examples } = await loadServers()

/**
 * /mall finds /mall itself, then /mall/detail and /mall?id=1, but not /mall-old. A name without a
 * leading slash must equal an area and may find nothing.
 */
function examplesFor(name: string): Example[] {
  if (!name.startsWith('/')) return examples.filter(({ area }) => area === name)
  const below = examples.filter(({ address }) => [`${name}/`, `${name}?`].some(start => address.startsWith(start)))
  const found = [...examples.filter(({ address }) => address === name), ...below]
  return found.length ? found : [{ address: name, shows: '' }]
}

/**
 * For `--as browser` the search gives undefined, which still replaces the example's own value and
 * later falls back to browser.
 */
const chosen = wanted.flatMap(examplesFor).map(example => ({
  ...example,
  ...(options.as && { as: (['android', 'ios', 'wechat', 'mini'] as const).find(as => as === options.as) }),
  ...(options['logged-in'] && { loggedIn: true as const }),
}))
if (!chosen.length) {
  console.error(usage)
  process.exit(1)
}

const browser = await chromium.launch({ executablePath: browserPath() })
const escaped = (text: string) => text.replace(/[&<]/g, sign => `&#${sign.charCodeAt(0)};`)

async function figureOf(example: Example) {
  const baseURL = `http://127.0.0.1:${options.port}`
  const page = await browser.newPage({ ...devices['Pixel 5'], viewport: screen, deviceScaleFactor: 1, baseURL })
  // A page that fails to open becomes a fault with the first line of its error, and still gets its
  // place on the sheet.
  const faults = await openExample(page, example).catch(error => [String(error).split('\n')[0]])
  if (options.full) {
    const height = await page.evaluate(() => document.documentElement.scrollHeight)
    // The window itself grows, so that what loads on coming into view does load. A page 3100 high
    // is cut at 2400.
    await page.setViewportSize({ ...screen, height: Math.min(height, tallest) })
  }
  // Pictures that have come into view arrive and fade in.
  await page.waitForTimeout(options.full ? 700 : 250)
  const picture = await page.screenshot({ animations: 'disabled' })
  await page.close()

  const { address, shows, as = 'browser', loggedIn } = example
  for (const fault of faults) console.log(`${address} (${as}): ${fault}`)
  // The run goes on after a fault, and only the exit code tells of it at the end.
  if (faults.length) process.exitCode = 1
  return `<div>
    <p><b>${escaped(shows)}</b> ${as}${loggedIn ? ', logged in' : ''}</p><p>${escaped(address)}</p>
    <img src="data:image/png;base64,${picture.toString('base64')}"><mark>${escaped(faults.join('; '))}</mark>
  </div>`
}

const look = `
  body { display: inline-grid; grid-template-columns: repeat(${Math.min(chosen.length, 5)}, ${screen.width}px); gap: 12px; margin: 0; padding: 12px; background: #30343b; color: #fff; font: 15px/20px sans-serif }
  p { margin: 0; overflow: hidden; text-overflow: ellipsis; white-space: nowrap }
  img { display: block; margin-top: 4px }`

async function writeSheet(shown: Example[], path: string) {
  const figures: string[] = []
  // Entries carry their place, so the figures keep the order of the examples whichever worker
  // finishes first.
  const waiting = shown.entries()
  const work = async () => {
    for (const [place, example] of waiting) figures[place] = await figureOf(example)
  }
  await Promise.all(Array.from({ length: atOnce }, work))
  // Five columns need 5 × 375 + 4 × 12 for the gaps + 24 for the padding = 1947 pixels, which fits
  // into 2000.
  const sheet = await browser.newPage({ viewport: { width: 2000, height: 900 } })
  await sheet.setContent(`<!doctype html><style>${look}</style>${figures.join('')}`)
  await sheet.locator('body').screenshot({ path })
  await sheet.close()
  console.log(path)
}

mkdirSync(dirname(options.out), { recursive: true })
// Twelve examples at ten a sheet start at 0 and 10, which gives the numbers 1 and 2.
for (let first = 0; first < chosen.length; first += perSheet)
  await writeSheet(chosen.slice(first, first + perSheet), `${options.out}-${first / perSheet + 1}.png`)
await browser.close()
