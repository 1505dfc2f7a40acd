import type { Page } from '@playwright/test'
import { riderSession } from '../../sandbox/visit.ts'
import type { BenchPage } from './pages.ts'
import { onPhone } from './phone.ts'

declare global {
  interface Window {
    /** See `in-page.js`. */
    measured: {
      blocked: number
      intervals: Set<number>
      longFrames: number
      painted: (text: string) => Promise<number>
      change: (path: string) => Promise<number>
    }
  }
}

export type Figures = Record<string, number>

const logIn = (page: Page) => page.addInitScript(session => void Object.assign(localStorage, session), riderSession)

/** The first view of a page. */
export const firstView = ({ address, text, loggedIn }: BenchPage) =>
  onPhone(async (page): Promise<Figures> => {
    if (loggedIn) await logIn(page)
    await page.goto(address, { waitUntil: 'commit' })
    const painted = await page.evaluate(awaited => window.measured.painted(awaited), text)
    await page.waitForTimeout(700)
    const blocked = await page.evaluate(() => window.measured.blocked)
    // Compressed code as the build weighs it, without the headers of the answers.
    const bytes = await page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .filter(entry => entry instanceof PerformanceResourceTiming)
        .filter(({ name }) => /\/assets\/.+\.(js|css)$/.test(name))
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    )
    return { 'code KB': bytes / 1000, 'own text ms': painted, 'blocked ms': blocked }
  })

const openFirst = async (page: Page, path: string) => {
  await page.goto(path)
  await page.waitForSelector('.loading-first', { state: 'detached' })
  await page.waitForLoadState('networkidle')
}

/** From one page to another. Both have been loaded before, so that only the change counts. */
export const pageChange = (from: string, to: string) =>
  onPhone(async (page): Promise<Figures> => {
    const open = (path: string) => page.evaluate(next => window.measured.change(next), path)
    await openFirst(page, from)
    for (const path of [to, from]) {
      await open(path)
      await page.waitForTimeout(500)
    }
    return { 'page change ms': await open(to) }
  })

/** How a page follows a reader who scrolls down, sideways and back. */
export const scrolling = ({ address, text }: BenchPage) =>
  onPhone(async (page, session): Promise<Figures> => {
    await page.goto(address)
    await page.evaluate(awaited => window.measured.painted(awaited), text)
    await page.waitForTimeout(1000)
    const longFrames = () => page.evaluate(() => window.measured.longFrames)
    const before = await longFrames()
    for (const [xDistance, yDistance] of [
      [0, -3000],
      [-500, 0],
      [0, -2500],
      [500, 0],
      [0, 5500],
    ]) {
      await session.send('Input.synthesizeScrollGesture', {
        x: 200,
        y: 500,
        xDistance,
        yDistance,
        speed: 3000,
        gestureSourceType: 'mouse',
      })
    }
    return { 'long frames': (await longFrames()) - before }
  })

/** What stays behind when 50 pages have been opened and left. Each was open before, so that its code doesn't count. */
export const growth = (pages: BenchPage[]) =>
  onPhone(async (page, session): Promise<Figures> => {
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    await logIn(page)
    await openFirst(page, '/404')

    async function open({ address, text }: BenchPage) {
      await page.evaluate(next => window.measured.change(next), address)
      await page.evaluate(awaited => window.measured.painted(awaited), text)
    }

    async function countAfter(count: number) {
      for (let opened = 0; opened < count; opened++) await open(pages[opened % pages.length])
      await open({ address: '/404', text: '未找到该页面' })
      await page.waitForTimeout(1000)
      await session.send('HeapProfiler.collectGarbage')
      const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters')
      return [nodes, jsEventListeners, await page.evaluate(() => window.measured.intervals.size)]
    }

    // A cached page goes on drawing its rows at each visit: it is whole before anything is counted.
    for (const first of pages) await open(first).then(() => page.waitForTimeout(1000))
    const before = await countAfter(pages.length)
    const [elements, listeners, intervals] = (await countAfter(50)).map((count, index) => count - before[index])
    return { 'more elements': elements, 'more listeners': listeners, 'more intervals': intervals }
  })
