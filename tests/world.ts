import { test as base, type Page } from '@playwright/test'
import { riderSession } from '../sandbox/visit.ts'

export type Surroundings = 'browser' | 'android' | 'ios' | 'wechat' | 'mini'

/** What surrounds the pages of a test, as the stand-in host plays it. */
export const surround = (page: Page, surroundings: Surroundings) =>
  page.addInitScript(value => sessionStorage.setItem('stand-in', value), surroundings)

/** Logs the stand-in servers' rider in, as an earlier visit would have left it. */
export const logIn = (page: Page) =>
  page.addInitScript(session => {
    if (!localStorage.getItem('token')) Object.assign(localStorage, session)
  }, riderSession)

/** The values of every call of an operation that the page sent to the host, its JSON texts read. */
export async function hostCalls(page: Page, operation: string) {
  const calls = await page.evaluate(() => window.standIn.calls)
  return calls.filter(call => call.operation === operation).map(({ values }) => values)
}

/** Answers a question of the host, such as "支付成功" when it was asked to pay. */
export const answerHost = (page: Page, choice: string) =>
  page.locator('stand-in-host').getByRole('button', { name: choice, exact: true }).click()

/** Calls what the page installed on `window.bridge`: an event of the host, or an answer that the stand-in would not give. */
export const tellPage = (page: Page, slot: string, answer: unknown) =>
  page.evaluate(([name, text]) => window.bridge[name]?.(text), [slot, JSON.stringify(answer)] as const)

/** A test fails when its page throws. */
export const test = base.extend({
  page: async ({ page }, use) => {
    const errors: Error[] = []
    page.on('pageerror', error => errors.push(error))
    // Without any route the browser stops asking the test about requests, and loses those that are on their way.
    await page.route('**/never', route => route.fallback())
    await use(page)
    // Some tests end while an answer that they change is still on its way.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    if (errors.length) throw errors[0]
  },
})

export { expect } from '@playwright/test'
