import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from '@playwright/test'

/** The shell without a window comes first: it needs far less time for each new page. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
]

/** `BROWSER_PATH`, else a Chromium or Chrome on the path, else the one that Playwright has downloaded. */
function findBrowser(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter)
  const onPath = names.flatMap(name => folders.map(folder => join(folder, name)))
  return process.env.BROWSER_PATH ?? [...onPath, chromium.executablePath()].find(existsSync)
}

const run = (command: string, ...values: string[]) =>
  spawnSync(command, values, {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).status === 0

/** Without a font that has them, Chinese texts are rows of boxes. */
const hasChineseFont = () => Boolean(spawnSync('fc-list', [':lang=zh'], { encoding: 'utf8' }).stdout)

function installBrowser() {
  const isRootOnDebian = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  const packages = ['chromium-headless-shell', ...(hasChineseFont() ? [] : ['fonts-wqy-microhei'])]
  const isInstalled =
    isRootOnDebian &&
    run('apt-get', 'update') &&
    run('apt-get', 'install', '--yes', '--no-install-recommends', ...packages)
  if (!isInstalled) run('npx', 'playwright', 'install', 'chromium')
}

/** The browser for tests and measurements. Installs one where there is none. */
export function browserPath(): string {
  if (!findBrowser()) installBrowser()
  const path = findBrowser()
  if (!path) throw new Error('No Chromium or Chrome was found. BROWSER_PATH may name one.')
  return path
}
