import { test as base, type Page } from '@playwright/test'

export type Surroundings = 'browser' | 'android' | 'ios' | 'wechat' | 'mini'

/** What surrounds the pages of a test, as the stand-in host plays it. */
export const surround = (page: Page, surroundings: Surroundings) =>
  page.addInitScript(value => sessionStorage.setItem('stand-in', value), surroundings)

/** Logs the stand-in servers' rider in, as an earlier visit would have left it. */
export const logIn = (page: Page) =>
  page.addInitScript(() => {
    if (localStorage.getItem('token')) return
    localStorage.setItem('user', JSON.stringify({ uid: 1001, token: 'token-of-rider', nickname: '山路十八弯', mobile: '13800000001' }))
    localStorage.setItem('token', 'token-of-rider')
  })

/** A test fails when its page throws. */
export const test = base.extend({
  page: async ({ page }, use) => {
    const errors: Error[] = []
    page.on('pageerror', error => errors.push(error))
    await use(page)
    if (errors.length) throw errors[0]
  },
})

export { expect } from '@playwright/test'
