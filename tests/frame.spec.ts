import { expect, test } from './world'

test('an address that no page matches shows the not-found text', async ({ page }) => {
  await page.goto('/no/such/page?x=1')
  await expect(page).toHaveURL('/404?x=1')
  await expect(page.getByText('未找到该页面，请返回上一级')).toBeVisible()
  await expect(page.locator('.loading-first')).toHaveCount(0)
})

test('an unknown campaign address shows nothing and stays', async ({ page }) => {
  await page.goto('/zt/no/such/page')
  await expect(page).toHaveURL('/zt/no/such/page')
  await expect(page.locator('#app')).toHaveText('')
})
