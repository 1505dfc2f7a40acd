import { fileURLToPath } from 'node:url'
import { chromium, devices, type CDPSession, type Page } from '@playwright/test'
import { preview, type Plugin } from 'vite'
import { drawPicture } from '../../sandbox/pictures.ts'
import { browserPath } from '../browser.ts'

/** A cheap phone on a middling network. */
const slowerCpu = 4
const network = { offline: false, latency: 60, downloadThroughput: 9e6 / 8, uploadThroughput: 2e6 / 8 }

const browser = await chromium.launch({ executablePath: browserPath() })

/** The stand-ins' pictures are SVG, which is parsed and painted on the page's thread. Real ones are photos, which aren't. */
async function photosForDrawings(): Promise<Plugin> {
  const page = await browser.newPage({ viewport: { width: 600, height: 400 } })
  await page.setContent(`<body style="margin: 0">${drawPicture('/static/img/scene/1.png', '_600_400')}`)
  const photo = await page.screenshot({ type: 'jpeg' })
  await page.close()
  return {
    name: 'velorn:photos-for-drawings',
    enforce: 'pre',
    configurePreviewServer({ middlewares }) {
      middlewares.use('/static/img/', (_, response) => response.setHeader('Content-Type', 'image/jpeg').end(photo))
    },
  }
}

const server = await preview({ preview: { port: 0 }, logLevel: 'error', plugins: [await photosForDrawings()] })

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
