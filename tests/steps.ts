import { expect, type Locator, type Page } from '@playwright/test'
import { logIn, surround } from './world'

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
export const toast = (page: Page) => page.locator('.toast')
export const told = (page: Page, text: string) => expect(page.getByRole('status').getByText(text)).toBeVisible()

export async function tapAndHear(page: Page, name: string, text: string) {
  await button(page, name).tap()
  await told(page, text)
}

/** Opens a page in the Android app, logged in. */
export async function openInApp(page: Page, address: string) {
  await surround(page, 'android')
  await logIn(page)
  await page.goto(address)
}

/** Logs the stand-in servers' rider in on the login page, or another one. */
export async function submitRider(page: Page, name = 'rider') {
  await page.getByPlaceholder('请输入您的用户名').fill(name)
  await page.getByPlaceholder('请输入您的密码').fill('123456')
  await page.keyboard.press('Enter')
}

/** The page shows again after a screen of the app, or another app, has covered it. */
export const comeBack = (page: Page) =>
  page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { configurable: true, value: false })
    document.dispatchEvent(new Event('visibilitychange'))
  })

export const scrollToEnd = (page: Page) => page.evaluate(() => window.scrollTo(0, document.body.scrollHeight))

/** Scrolls on as a reader does: rows enter a page a few at a time, and each of them moves its end. */
export const scrollUntil = (page: Page, shown: Locator) =>
  expect(async () => {
    // Who is at the end already would not scroll.
    await page.evaluate(() => window.scrollBy(0, -50))
    await scrollToEnd(page)
    await expect(shown).toBeVisible({ timeout: 500 })
  }).toPass()

/** What the page keeps under a key of the session's storage. */
export const stored = (page: Page, key: string) =>
  page.evaluate(name => JSON.parse(sessionStorage.getItem(name) ?? 'null'), key)
