import { fileURLToPath } from 'node:url'
import { chromium, devices, type CDPSession, type Page } from '@playwright/test'
import { preview } from 'vite'
import { browserPath } from '../browser.ts'

/** A cheap phone on a middling network. */
const slowerCpu = 4
const network = { offline: false, latency: 60, downloadThroughput: 9e6 / 8, uploadThroughput: 2e6 / 8 }

const server = await preview({ preview: { port: 0 }, logLevel: 'error' })
const browser = await chromium.launch({ executablePath: browserPath() })

export async function close() {
  await browser.close()
  await server.close()
}

/** Opens nothing yet: `use` gets a page on a phone that has never been here. */
export async function onPhone<Result>(use: (page: Page, session: CDPSession) => Promise<Result>): Promise<Result> {
  const context = await browser.newContext({
    ...devices['Pixel 5'],
    viewport: { width: 375, height: 812 },
    baseURL: server.resolvedUrls?.local[0],
  })
  const page = await context.newPage()
  await page.addInitScript({ path: fileURLToPath(new URL('in-page.js', import.meta.url)) })
  const session = await context.newCDPSession(page)
  await session.send('Network.enable')
  // A browser has no app around its pages, so the one that the stand-ins play doesn't count.
  await session.send('Network.setBlockedURLs', { urls: ['*/sandbox/host.js'] })
  await session.send('Network.emulateNetworkConditions', network)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowerCpu })
  try {
    return await use(page, session)
  } finally {
    await context.close()
  }
}
