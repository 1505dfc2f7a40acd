/*
 * Leads one logged-in rider from a search to a model and its dealers, back through the results,
 * and then from an article to its author and back. The three steps share one page and its history,
 * so the second has to start exactly where the first ended.
 */
import { expect, logIn, test } from './world'

test('a rider finds a model and its dealers, then follows the author of an article', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
  await logIn(page)
  // Other browser visits are sent to the app for a follow.
  await page.addInitScript(() => sessionStorage.setItem('isNewOss', 'true'))

  await test.step('from the home page to the dealers of a model', async () => {
    await page.goto('/home')
    await button(/大家都在搜/).click()
    await page.getByRole('searchbox').fill('安途 破晓135')
    await button(/安途 破晓135.*￥/).click()
    await expect(page.getByRole('heading', { name: '安途 破晓135', level: 1 })).toBeVisible()
    await page.locator('.version h3').first().click()
    await expect(page).toHaveURL(/model-details/)
    await expect(page.getByRole('article').filter({ hasText: '浦东1店' })).toBeVisible()
  })

  await test.step('back through the results to the home page', async () => {
    // Three steps back undo the way in: from the model's details to the vehicle, to the search
    // with its text still filled in, and to the home page.
    await page.goBack()
    await expect(page.getByRole('tab', { name: '综述' })).toBeVisible()
    await page.goBack()
    await expect(page.getByRole('searchbox')).toHaveValue('安途 破晓135')
    await expect(button(/安途 破晓135.*￥/)).toBeVisible()
    await page.goBack()
    await expect(button(/大家都在搜/)).toBeInViewport()
  })

  await test.step("from an article to its author's home, and back as a follower", async () => {
    const byline = page.locator('.c-details-head .author')
    await page.goto('/details-article/301')
    await expect(byline.getByRole('button', { name: '关注' })).toBeVisible()
    // The name is read before the click, because the click leaves the page that shows it.
    const author = await byline.locator('.name').innerText()
    await byline.locator('.name').click()
    await expect(page.locator('.profile-head h1')).toHaveText(author)
    await page.locator('.profile-head .attention').click()
    await expect(button('已关注')).toBeVisible()

    await page.goBack()
    await expect(page).toHaveURL('/details-article/301')
    await expect(byline).toBeInViewport()
    // Without exact the name matches as a part, so 关注 would also find 已关注. A count of 0 means that
    // the byline has neither button.
    await expect(byline.getByRole('button', { name: '关注' })).toHaveCount(0)
  })
})
