import { expect, test } from '@playwright/test'
import { loadServers } from '../sandbox/load.ts'
import { openExample } from '../scripts/open-example.ts'

const { examples } = await loadServers()

for (const example of examples) {
  const { area, address, shows, as = 'browser', loggedIn } = example
  test(`${area}: ${address} ${shows} (${as}${loggedIn ? ', logged in' : ''})`, async ({ page }) => {
    expect(await openExample(page, example)).toEqual([])
  })
}

test('the list of all pages finds an example and opens it as it is declared', async ({ page }) => {
  await page.goto('/all-pages')
  await page.getByRole('searchbox').fill('posts/20003')
  await page.getByRole('link', { name: '自己的帖子' }).click()
  await expect(page.frameLocator('iframe').getByText('机油、链条、刹车片').first()).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBe('token-of-rider')
})
