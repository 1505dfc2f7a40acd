import type { Page } from '@playwright/test'
import { onPhone } from './phone.ts'

declare global {
  interface Window {
    /** See `in-page.js`. */
    measured: {
      largestPaint: number
      blocked: number
      intervals: Set<number>
      longFrames: number
      painted: (text: string) => Promise<number>
      change: (path: string) => Promise<number>
    }
  }
}

export type Figures = Record<string, number>

/** The first view of a page. `text` is what the reader waits for. */
export const firstView = (path: string, text: string) =>
  onPhone(async (page, session): Promise<Figures> => {
    const code = new Set<string>()
    let bytes = 0
    session.on('Network.responseReceived', ({ requestId, response }) => {
      if (/\/assets\/.+\.(js|css)$/.test(response.url)) code.add(requestId)
    })
    session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (code.has(requestId)) bytes += encodedDataLength
    })
    await page.goto(path, { waitUntil: 'commit' })
    const painted = await page.evaluate(awaited => window.measured.painted(awaited), text)
    await page.waitForTimeout(1000)
    const { first, largest, blocked } = await page.evaluate(() => ({
      first: performance.getEntriesByName('first-contentful-paint')[0].startTime,
      largest: window.measured.largestPaint,
      blocked: window.measured.blocked,
    }))
    return {
      'code KB': bytes / 1000,
      'first paint ms': first,
      'own text ms': painted,
      'largest paint ms': largest,
      'blocked ms': blocked,
    }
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

/** How a page follows a reader who scrolls down, sideways and back. `text` is there once it is ready. */
export const scrolling = (path: string, text: string) =>
  onPhone(async (page, session): Promise<Figures> => {
    await page.goto(path)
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

/** What stays behind when 50 pages have been opened and left, none of them cached. */
export const growth = (path: string) =>
  onPhone(async (page, session): Promise<Figures> => {
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    await openFirst(page, path)

    async function openPages(count: number) {
      for (let opened = 1; opened <= count; opened++) {
        await page.evaluate(next => window.measured.change(next), `${path}?opened=${opened}`)
        await page.waitForTimeout(350)
      }
      await session.send('HeapProfiler.collectGarbage')
      const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters')
      return [nodes, jsEventListeners, await page.evaluate(() => window.measured.intervals.size)]
    }

    const before = await openPages(10)
    const [elements, listeners, intervals] = (await openPages(50)).map((count, index) => count - before[index])
    return { 'more elements': elements, 'more listeners': listeners, 'more intervals': intervals }
  })
