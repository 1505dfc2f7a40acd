import { defineConfig, devices } from '@playwright/test'
import { browserPath } from './scripts/browser.ts'

const port = Number(process.env.PORT ?? 4173)

/** Pages of the built program in a phone's browser, with the stand-ins behind them. `BASE_URL` names a running server instead. */
export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  reporter: 'list',
  timeout: 20_000,
  expect: { timeout: 5_000 },
  use: {
    ...devices['Pixel 5'],
    viewport: { width: 375, height: 812 },
    baseURL: process.env.BASE_URL ?? `http://127.0.0.1:${port}`,
    launchOptions: { executablePath: browserPath() },
  },
  webServer: process.env.BASE_URL ? undefined : { command: 'npx vite preview', port, reuseExistingServer: false },
})
