/*
 * Checks the market lists while prices stream in: the rows must change by themselves, sort,
 * filter, keep favourites and lead to the right product page. Rows are found by what they read, a
 * product name followed by a price, and a row counts as live when its text changes while the test
 * waits. The lists are reached both from the tab bar and from the title of a product page.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
/** A product's row, which reads "ETH/USDT 2,931.42 …". */
const row = (page: Page, product: string) =>
  page.getByRole('button', { name: new RegExp(`^${product} [\\d,.]+ `) })

/**
 * Takes the text once and then waits for a different one, so a row that stands still fails by
 * timeout.
 */
async function expectToMove(place: Locator) {
  const before = await place.textContent()
  await expect(place).not.toHaveText(before!)
}

test('shows every kind of product live, and keeps a favourite', async ({ page }) => {
  await page.goto('/')
  await tab(page, 'Market').click()
  const products = { Margin: 'BTC/USDT', Flarion: 'ETH-2m', Perpetual: 'SOL/USDT', Spot: 'DOT/USDT' }
  for (const [kind, product] of Object.entries(products)) {
    await tab(page, kind).click()
    if (kind === 'Margin') await tab(page, 'Crypto').click()
    await expectToMove(row(page, product))
  }

  await page.getByRole('button', { name: '24h%', exact: true }).click()
  const changes = async () => {
    const rows = await row(page, '.*USDT').allTextContents()
    // Takes the signed percentage at the end of the row: a text ending in '+1.25%' gives 1.25.
    return rows.map((text) => Number.parseFloat(text.match(/[+-][\d.]+(?=%$)/)![0]))
  }
  // Reading all texts at once doesn't wait for rows, so their number is awaited first.
  await expect(row(page, '.*USDT')).toHaveCount(13)
  const shown = await changes()
  // Sorting works in place, hence the copy; the largest rise comes first.
  expect(shown).toEqual([...shown].sort((a, b) => b - a))

  await page.getByPlaceholder('Search').fill('eth')
  await expect(row(page, '\\w+/USDT')).toHaveCount(1)
  const stars = page.getByRole('button', { name: 'Favorites' })
  await stars.last().click()
  await expect(stars.last()).toHaveAttribute('aria-pressed', 'true')

  await page.reload()
  await tab(page, 'Market').click()
  await tab(page, 'Favorites').click()
  // Among the favourites the kind stands between name and price, so it belongs to the pattern.
  await expectToMove(row(page, 'ETH/USDT Spot'))
  await row(page, 'ETH/USDT Spot').click()
  await expect(page).toHaveURL('/spotPage')
})

test('a list is live again after another was in view, and keeps its place for a look at a product', async ({
  page,
}) => {
  await page.goto('/')
  await tab(page, 'Market').click()
  await tab(page, 'Perpetual').click()
  await expectToMove(row(page, 'BTC/USDT'))
  await tab(page, 'Yavro').click()
  await tab(page, 'Losers').click()
  await expectToMove(row(page, '.*USDT').first())
  await tab(page, 'Market').click()
  await expectToMove(row(page, 'BTC/USDT'))

  await tab(page, 'Spot').click()
  const last = row(page, '.*USDT').last()
  await last.click()
  await expect(page).toHaveURL('/spotPage')
  await page.goBack()
  // The click had scrolled down to the last row, so seeing it now means the list kept its place.
  await expect(last).toBeInViewport()
  await expectToMove(last)
})

test('the title of a product page opens the live markets to choose another', async ({ page }) => {
  await page.goto('/')
  await tab(page, 'Trade').click()
  const title = (product: string) => page.getByRole('button', { name: `${product}/USDT`, exact: true })
  await title('BTC').click()
  await tab(page, 'Crypto').click()
  await expectToMove(row(page, 'ETH/USDT'))
  await row(page, 'ETH/USDT').click()
  await expect(title('ETH')).toBeInViewport()
  await expect(page).toHaveURL(/productPage/)

  await title('ETH').click()
  await tab(page, 'Spot').click()
  await row(page, 'DOT/USDT').click()
  await expect(title('DOT')).toBeInViewport()
  await expect(page).toHaveURL(/spotPage/)
  // A single step back reaches the home tab, so choosing other products has left no entries of its
  // own in the history.
  await page.goBack()
  await expect(page).toHaveURL('/')
})
