/*
 * Turns the examples that loadServers returns into one test each, which passes when openExample
 * gives back an empty list of faults. Two more tests check what these rest on: the list of all
 * pages, which shows a found example in a frame, and openExample itself, which has to name the
 * faults built into a broken page.
 */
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

test('a faulty page is found out', async ({ page }) => {
  const body = `<meta name="viewport" content="width=device-width">
    <div id="app"><p class="no-page" style="width: 400px">NaN km</p></div>
    <script>fetch('/api/web/unheardOf'); throw new Error('broken')</script>`
  await page.route('/faulty', route => route.fulfill({ contentType: 'text/html', body }))
  // Sorted, so that the order in which the faults are noticed doesn't matter. The text, the
  // request, the thrown error and the 400px width give one entry each.
  expect((await openExample(page, { address: '/faulty', shows: '' })).sort()).toEqual([
    'in the text: NaN km',
    'no stand-in: GET /api/web/unheardOf',
    'the not-found page',
    'uncaught: broken',
    'wider than the screen: p.no-page',
  ])
})
