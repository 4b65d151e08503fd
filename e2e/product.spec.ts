/*
 * Checks what the product pages show against the exchange that feeds them: the order book with the
 * user's own order, the figures while products follow each other quickly, a price alert from
 * creation to deletion, and the lower tabs. The tests steer prices on the exchange and read the
 * page largely by accessible names, with shownLevels turning labels back into numbers. As quotes
 * arrive in their own time, comparisons with them are polled, and the book test halts trading
 * before it compares.
 */
import type { Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import type { Exchange } from '../exchange/Exchange'
import { expect, openRoute, signIn, test } from './app'

const numberOf = (text: string) => Number(text.replaceAll(',', ''))
const followed = (exchange: Exchange) => exchange.quotes.subscriptions.flatMap(({ charts }) => charts)
const levelsOf = (page: Page, side: 'Bid' | 'Ask') =>
  page.getByRole('button', { name: new RegExp(`^${side} \\d`) })

/** Price and amount of each level that the page shows. */
async function shownLevels(page: Page, side: 'Bid' | 'Ask') {
  const labels = await levelsOf(page, side).evaluateAll((levels) =>
    levels.map((level) => level.ariaLabel ?? ''),
  )
  // 'Bid ' and 'Ask ' are both four characters long. 'Bid 122.50; 3.2; Your order' becomes [122.5,
  // 3.2].
  return labels.map((label) => label.slice(4).split('; ').slice(0, 2).map(numberOf))
}

test("shows the exchange's book with the user's order in it, and hands a price to the order form", async ({
  page,
  exchange,
}) => {
  const pair = exchange.market.instrument('SOLUSDT_CC')!
  const user = await signIn(page)
  // Trading continues at one price: the book changes, and the order stays open.
  let isTrading = true
  // Replaces the market's own tick. Setting the same price again renews the book, and 122.85 stays
  // over the user's bid at 122.55, so that it is not filled.
  exchange.market.tick = (now) => {
    if (isTrading) exchange.market.setPrice('SOL', 122.85, now)
    return [pair]
  }
  exchange.market.setPrice('SOL', 122.85)
  exchange.spot.place(user, {
    product: pair.product,
    isBuy: true,
    price: new BigNumber('122.55'),
    volume: new BigNumber('0.1'),
  })
  await openRoute(page, 'spotPage', { chart: 'SOLUSDT_CC', index: 0, depth: 1 })
  await expect(levelsOf(page, 'Bid').first()).toBeInViewport()
  const first = await shownLevels(page, 'Bid')
  // First a change, which proves that updates arrive; then the halt, without which the book could
  // move on between reading the page and the exchange.
  await expect.poll(() => shownLevels(page, 'Bid')).not.toEqual(first)
  isTrading = false
  await expect.poll(() => shownLevels(page, 'Bid')).toEqual(pair.levels('bids', 20))
  await expect.poll(() => shownLevels(page, 'Ask')).toEqual(pair.levels('asks', 20))

  await page.getByRole('button', { name: 'Select order book depth: 0.01' }).click()
  await page.getByRole('radio', { name: '0.1', exact: true }).click()
  // In steps of 0.1 a bid is rounded down, so the order at 122.55 is found under 122.50.
  await expect(page.getByRole('button', { name: /Your order$/ })).toHaveAccessibleName(/^Bid 122\.50;/)

  await page.getByRole('button', { name: 'Buy', exact: true }).click()
  const sheet = page.getByTestId('trade-sheet')
  await sheet.getByRole('button', { name: 'Switch from Market' }).click()
  await page.getByRole('button', { name: /^Bid 122\.70;/ }).click()
  await expect(sheet.getByRole('textbox', { name: /price/i })).toHaveValue(/^122\.70?$/)
})

test("shows no product's figure under another's name, however quickly they follow, and unsubscribes from all", async ({
  page,
  exchange,
}) => {
  // So far apart that a figure under the wrong name stands out: ETH's 2,931 is about 3% of BTC's
  // price.
  const prices: Record<string, number> = { BTC: 87250, ETH: 2931, SOL: 123, XRP: 1.86 }
  const coins = Object.keys(prices)
  await openRoute(page, 'about')
  const seen = new Set<string>()
  await page.exposeFunction('see', (sight: string) => seen.add(sight))
  // Notes three figures under each title whenever the page changes, so that even a sight too short
  // for an assertion is caught. see has to be exposed before.
  await page.evaluate(`new MutationObserver(() => {
    for (const title of document.querySelectorAll('[data-testid="product-title"]')) {
      const screen = title.parentElement
      const figures = [
        title.querySelector('[data-testid="title-price"]')?.textContent,
        screen.querySelector('[aria-label="24h High"]')?.lastChild.textContent,
        screen.querySelector('[aria-label^="Bid "]')?.firstChild.textContent,
      ]
      for (const figure of figures) see(title.textContent.slice(0, 3) + ' ' + figure)
    }
  }).observe(document.body, { subtree: true, childList: true, characterData: true })`)

  const kinds = [
    ['productPage', 'USDT'],
    ['spotPage', 'USDT_CC'],
    ['perpetualPage', '-USDT'],
  ] as const
  for (let turn = 0; turn < 21; turn += 1) {
    const [route, suffix] = kinds[Math.floor(turn / 7)]!
    const coin = coins[turn % coins.length]!
    await openRoute(page, route, { chart: coin + suffix, index: 0 })
    await expect(page.getByRole('button', { name: `${coin}/USDT`, exact: true })).toBeVisible()
    // The first six products of each kind are left again at once. The seventh, such as SOL at turn
    // 6, is checked: only it may still be followed.
    if (turn % 7 < 6) continue
    await expect.poll(() => followed(exchange)).toEqual([coin + suffix])
    await expect(page.getByTestId('title-price').last()).toHaveText(/[1-9]/)
    if (route !== 'productPage') await expect(levelsOf(page, 'Bid')).toHaveCount(20)
  }
  // A missing figure is noted as 'undefined', whose number is NaN, and drops out here like a zero.
  const figures = [...seen].map((sight) => sight.split(' ')).filter(([, figure = '']) => numberOf(figure) > 0)
  expect(figures.length).toBeGreaterThan(5)
  // Written as a negated 'less than', so that a NaN, from a coin without a price, counts as far
  // off too.
  const isFarOff = ([coin = '', figure = '']: string[]) =>
    !(Math.abs(numberOf(figure) / prices[coin]! - 1) < 0.3)
  expect(figures.filter(isFarOff)).toEqual([])

  await openRoute(page, 'about')
  await expect.poll(() => followed(exchange)).toEqual([])
  const rows = () => exchange.quotes.subscriptions.flatMap((client) => client.rows)
  await expect.poll(rows).not.toContain('BTCUSDT_CC')
  await expect.poll(() => exchange.messages.subscriptions.flatMap(({ symbols }) => symbols)).toEqual([])
})

test('a price alert is made, switched, fires and is deleted', async ({ page, exchange }) => {
  const user = await signIn(page)
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
  await openRoute(page, 'perpetualPage', { chart: 'BTC-USDT' })
  await button(/Alerts/).click()
  await button('Create Alert').click()
  await page.getByPlaceholder('Search Coin').fill('sol')
  await button(/^SOL /).click()
  // The picker holds the focus until it has gone.
  await expect(page.getByPlaceholder('Search Coin')).toBeHidden()
  await expect(page.getByTestId('alert-price')).toHaveText(/^1\d\d\.\d\d$/)
  await page.getByRole('textbox', { name: 'Price (USDT)' }).fill('100.5')
  await button('Type: Price rises to').click()
  await page.getByRole('radio', { name: 'Price drops to' }).click()
  // A double click must make one alert: the list below has to match in length as well.
  await button('Create Alert').dblclick()

  const toggle = page.getByRole('switch', { name: 'Price drops to 100.5' })
  await expect(toggle).toBeChecked()
  const wish = { type: 'PERPETUAL', symbol: 'SOL-USDT', model: 2, rate: 'once', price: 100.5 }
  expect(exchange.alerts.list(user)).toMatchObject([wish])
  await toggle.click()
  await expect(toggle).not.toBeChecked()
  // 95 is under the alert's 100.5, yet a switched-off alert must not fire.
  exchange.market.setPrice('SOL', 95)
  exchange.tick()
  expect(exchange.alerts.fired).toEqual([])
  // The switch ignores presses while it animates.
  await expect(async () => {
    // Pressed only while nothing has fired; a press that was ignored is made again after the two
    // seconds of the poll.
    if (!exchange.alerts.fired.length) await toggle.click()
    await expect.poll(() => exchange.alerts.fired, { timeout: 2000 }).toMatchObject([{ alert: wish }])
  }).toPass()

  await button('Delete: Price drops to 100.5').click()
  await button('Delete').click()
  await expect(toggle).toBeHidden()
  expect(exchange.alerts.list(user)).toEqual([])
  await button(/^Back/).click()
  await expect(button('BTC/USDT')).toBeVisible()
})

test('a press on a lower tab brings what it shows into view', async ({ page }) => {
  await openRoute(page, 'productPage', { chart: 'BTCUSDT' })
  await page.getByRole('tab', { name: 'Info' }).click()
  // toBeInViewport also fails for what is rendered but scrolled out of sight, which toBeVisible
  // would accept.
  await expect(page.getByText('Trading hours')).toBeInViewport()
  await page.getByRole('tab', { name: 'Feed' }).click()
  await expect(page.getByRole('tab', { name: 'News' })).toBeInViewport()
})
