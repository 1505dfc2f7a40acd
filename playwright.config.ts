import { defineConfig, devices } from '@playwright/test'
import { browserPath } from './scripts/browser.ts'

/** A preview in another window stays open: the tests' server takes another port and passes by its lock. */
const port = Number(process.env.PORT ?? 4273)

/** Pages of the built program in a phone's browser, with the stand-ins behind them. `BASE_URL` names a running server instead. */
export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  reporter: 'list',
  // A busy machine is no fault of the program's. A test that passes only at the second try is named as flaky.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  retries: 1,
  use: {
    ...devices['Pixel 5'],
    viewport: { width: 375, height: 812 },
    baseURL: process.env.BASE_URL ?? `http://127.0.0.1:${port}`,
    launchOptions: { executablePath: browserPath() },
  },
  webServer: process.env.BASE_URL
    ? undefined
    : { command: `npx vite preview --port ${port} --bypass-lock`, port, reuseExistingServer: false },
})
