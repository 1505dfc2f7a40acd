/*
 * Drives the address pages as a rider would: the form, the area picker, the list, and the choice
 * of an address for an order or for a screen of the host. The last test looks up an outside order
 * instead. A hook logs in before each test. Outcomes are read from the page, from the body of the
 * saving request that savedBy catches, and from the calls that reached the host.
 */
import type { Page } from '@playwright/test'
import { button, comeBack, toast } from './steps'
import { amend, holdAnswers } from './watchers'
import { expect, hostCalls, logIn, surround, test } from './world'

test.beforeEach(({ page }) => logIn(page))

const card = (page: Page, person: string) => page.locator('.address-card', { hasText: person })

/**
 * The wait is set up before the tap runs, since the array is evaluated in order; a request sent at
 * once would otherwise be missed. The body is returned when the request leaves, before its answer
 * is known.
 */
async function savedBy(page: Page, tap: () => Promise<void>) {
  const [request] = await Promise.all([page.waitForRequest(/saveAddress/), tap()])
  return request.postDataJSON()
}

test('a new address is checked, kept across the area picker, saved and chosen for an order', async ({ page }) => {
  await page.goto('/confirm-order?type=energy&groupId=7004&activityGoodsId=9004')
  await button(page, '添加收货地址').click()
  await button(page, '添加新地址').click()
  await page.getByLabel('收货人').fill('周行')
  await page.getByLabel('联系电话').fill('12000000000')
  await page.getByLabel('详细地址').fill('湖滨路')
  await button(page, '保存').click()
  await expect(toast(page)).toHaveText('信息填写未完整')
  await button(page, '所在地区').click()
  await page.getByText('浙江省').click()
  await page.getByText('杭州市').click()
  // With the area picked, the form counts as complete and the check of the number 12000000000
  // comes next. This also shows that the typed fields outlived the picker, or the message about
  // missing fields would return.
  await button(page, '保存').click()
  await expect(toast(page)).toHaveText('联系电话输入错误，请重新输入')
  await page.getByLabel('联系电话').fill('13500000000')
  await page.getByLabel('详细地址').fill('湖滨路18号')
  // Both clicks run in one task of the page, so the second arrives before a redraw. Two cards with
  // this address would make the next locator ambiguous and fail its click.
  await button(page, '保存').evaluate((element: HTMLElement) => [element.click(), element.click()])
  await card(page, '周行').getByText('浙江省杭州市湖滨路18号').click()
  await expect(page.locator('.address-choice')).toContainText('周行')
})

test('an order keeps its quantity and its address over a reload and a look at the addresses, but none that was deleted there', async ({
  page,
}) => {
  const [chosen, quantity] = [page.locator('.address-choice'), page.locator('.stepper output')]
  await page.goto('/confirm-order?groupId=7002&activityGoodsId=9002&addressId=1')
  await expect(chosen).toContainText('林骑')
  await button(page, '增加').click()
  await chosen.click()
  await page.getByText('林建国').click()
  await expect(chosen).toContainText('林建国')
  await page.reload()
  await expect(chosen).toContainText('林建国')
  await chosen.click()
  await card(page, '林建国').waitFor()
  await page.goBack()
  await expect(chosen).toContainText('林建国')
  await chosen.click()
  await card(page, '林建国').getByText('删除').click()
  await button(page, '是').click()
  await expect(card(page, '林建国')).toBeHidden()
  // The wait starts before the step back, and finished() holds until the whole body is there.
  // Confirming is thus judged against the list that no longer has the deleted address.
  const loaded = page.waitForResponse(/fetchAddresses/)
  await page.goBack()
  await (await loaded).finished()
  await expect(quantity).toHaveText('2')
  await button(page, '确认').click()
  await expect(toast(page)).toHaveText('请添加完整收货地址信息~')
})

test('stepping back from the area picker keeps the saved area, and unsaved changes are asked about', async ({
  page,
}) => {
  await page.goto('/my-address')
  await card(page, '林建国').getByText('编辑').click()
  await expect(page.getByLabel('收货人')).toHaveValue('林建国')
  await button(page, '所在地区').click()
  await page.getByText('江苏省').waitFor()
  await page.goBack()
  await page.getByLabel('收货人').fill('林建')
  // A question holds this step up, and page.goBack() would wait for a navigation; evaluate only
  // sets it off.
  await page.evaluate(() => history.back())
  await button(page, '取消').click()
  const saved = await savedBy(page, () => button(page, '保存').click())
  // The picker was left without a pick, so the saved area has to come back unchanged. The id is
  // text here, but a number when the list saves.
  expect(saved).toMatchObject({ person: '林建', province: '浙江省', city: '杭州市', addressId: '2' })
  await expect(page).toHaveURL(/my-address/)
})

test('a saved address that comes after the area was picked fills only the rest', async ({ page }) => {
  await page.goto('/my-address')
  const answer = await holdAnswers(page, '**/fetchAddress?*')
  await card(page, '林建国').getByText('编辑').click()
  await page.getByLabel('收货人').fill('林建')
  await button(page, '所在地区').click()
  await page.getByText('江苏省').click()
  await page.getByText('南京市').click()
  answer()
  // The phone number shows that the held answer has arrived; only then does saving prove that it
  // left the typed name and the picked area alone.
  await expect(page.getByLabel('联系电话')).toHaveValue('13900000012')
  const saved = await savedBy(page, () => button(page, '保存').click())
  expect(saved).toMatchObject({ person: '林建', province: '江苏省', city: '南京市', addressId: '2' })
})

test('the default moves and clears, Hong Kong keeps its hidden province, and an address is deleted', async ({
  page,
}) => {
  await page.goto('/my-address?type=reset')
  const hongKong = card(page, '陈小满')
  await expect(hongKong).not.toContainText('特别行政区')
  const saved = await savedBy(page, () => hongKong.getByRole('checkbox').click())
  // The province that the card leaves out must still be sent, or saving the default would lose it.
  expect(saved).toMatchObject({ province: '香港特别行政区', defaultShipping: 1 })
  await expect(hongKong.getByRole('checkbox')).toBeChecked()
  await hongKong.getByRole('checkbox').click()
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0)
  await hongKong.getByText('删除').click()
  await button(page, '是').click()
  await expect(hongKong).toBeHidden()
})

test('what was changed on another phone is shown at a return, and not overwritten by a new default', async ({
  page,
}) => {
  await page.goto('/my-address')
  const changed = card(page, '林建国')
  const moveTo = (shippingAddress: string) =>
    amend<{ shippingAddressId: number }[]>(page, '**/fetchAddresses*', all =>
      all.map(address => (address.shippingAddressId === 2 ? { ...address, shippingAddress } : address)),
    )
  await changed.waitFor()
  await moveTo('湖滨路18号')
  await comeBack(page)
  await expect(changed).toContainText('浙江省杭州市湖滨路18号')
  await moveTo('湖滨路20号')
  // The page still shows 18号 and has not been told of 20号. The body can only hold 20号 if the list
  // is fetched again before saving.
  const saved = await savedBy(page, () => changed.getByRole('checkbox').click())
  expect(saved).toMatchObject({ addressId: 2, address: '湖滨路20号', defaultShipping: 1 })
  await expect(changed.getByRole('checkbox')).toBeChecked()
})

test('an address is chosen for a screen of the host', async ({ page }) => {
  await surround(page, 'android')
  await page.goto('/my-address?client=1')
  await page.getByText('林建国').click()
  expect(await hostCalls(page, 'selectDeliveryAddress')).toMatchObject([[{ shippingAddressId: 2 }]])
})

test('an outside order is looked up and attached to the account', async ({ page }) => {
  const search = async (number: string) => {
    await page.getByLabel('订单编号').fill(number)
    await button(page, '查询').click()
  }
  await surround(page, 'android')
  await page.goto('/search-order')
  await search('1')
  await button(page, '重新查询').click()
  await expect(page.getByLabel('订单编号')).toHaveValue('1')
  await search('2860451937720418')
  await expect(page.getByText('确认收货时间')).toHaveCount(1)
  await button(page, '同步至订单列表').click()
  await expect(toast(page)).toHaveText('同步成功')
  expect(await hostCalls(page, 'setRefreshShopOrder')).toHaveLength(1)
  expect(await hostCalls(page, 'close')).toHaveLength(1)
})
