import type { Page } from '@playwright/test'
import { expect, openRoute, signIn, test } from './app'

const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const heightOf = async (page: Page) => (await sheetOf(page).boundingBox())?.height

async function openPositions(page: Page) {
  await signIn(page)
  await openRoute(page, 'productPage', { chart: 'BTCUSDT' })
  await page.getByRole('button', { name: 'Position', exact: true }).click()
  return sheetOf(page)
}

test('the positions sheet changes product, fills the screen and closes', async ({ page }) => {
  const sheet = await openPositions(page)
  await expect(sheet.getByRole('tab', { name: 'Margin', exact: true })).toHaveAttribute(
    'aria-selected',
    'true',
  )
  await expect(sheet.getByRole('button', { name: 'Wallet' })).toBeVisible()
  await sheet.getByRole('tab', { name: 'Flarion' }).click()
  await expect(sheet.getByRole('button', { name: 'Wallet' })).toBeHidden()
  await sheet.getByRole('button', { name: 'Full height' }).click()
  await expect.poll(() => heightOf(page)).toBe(page.viewportSize()?.height)
  await sheet.getByRole('button', { name: 'Close', exact: true }).click()
  await expect(sheet).toBeHidden()
})

test('the panel makes way for a transfer and comes back as it was', async ({ page }) => {
  const sheet = await openPositions(page)
  await sheet.getByRole('tab', { name: 'Spot', exact: true }).click()
  await openRoute(page, 'homeTab')
  await page.getByRole('button', { name: 'Account', exact: true }).click()
  await page.getByRole('button', { name: 'Transfer', exact: true }).last().click()
  await expect(page).toHaveURL('/transferPage')
  await expect(sheet).toBeHidden()
  await page.goBack()
  await expect(sheet.getByRole('tab', { name: 'Spot', exact: true })).toHaveAttribute('aria-selected', 'true')
})
