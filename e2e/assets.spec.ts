/*
 * Compares what the assets screens show with the books of the exchange that runs in the test's own
 * process. A journey signs a user in, opens a screen, changes something through the page or
 * directly on the exchange, and works out the expected text from the exchange's own amounts. Page
 * assertions wait and retry, but their expected text is computed once, so journeys that compare
 * moving values call holdPrices first. A direct read of the exchange doesn't wait, so it has to
 * come after the page has shown that an action is done.
 */
import type { Locator, Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import type { Exchange } from '../exchange/Exchange'
import { movements } from '../exchange/ledger'
import { productsOf } from '../exchange/market/products'
import type { User } from '../exchange/Users'
import { expect, openRoute, signIn, test } from './app'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const group = (page: Page, name: string) => page.getByRole('group', { name })
const shown = (page: Page, text: string | RegExp) => page.getByText(text, { exact: true })
/**
 * Cuts towards zero instead of rounding, and groups the thousands: 24899.50009 with 4 digits
 * becomes 24,899.5000, and 0.99999 becomes 0.9999.
 */
const cut = (amount: BigNumber, digits: number) => amount.toFormat(digits, BigNumber.ROUND_DOWN)

/** Prices stay where the journey puts them, and are still sent with every tick. */
function holdPrices({ market }: Exchange) {
  market.tick = () => [...market.instruments.values()]
  return (code: string, factor: number) => {
    const instrument = market.instrument(code)!
    instrument.moveTo(Number(instrument.price) * factor, Date.now())
  }
}

function spotTotal({ market }: Exchange, { spot }: User) {
  // USDT is the unit of the total and counts as 1; another coin needs a market of its own against
  // USDT. With 0.5 BTC at 60,000 and 100 USDT the total is 30,100.
  const priceOf = (coin: string) => (coin === 'USDT' ? 1 : market.instrument(`${coin}USDT_CC`)!.price)
  return BigNumber.sum(...spot.codes.map((coin) => spot.free(coin).times(priceOf(coin))))
}

test("the spot total is the exchange's and the menu's, and follows the market", async ({
  page,
  exchange,
}) => {
  const movePrice = holdPrices(exchange)
  const user = await signIn(page)
  await page.addInitScript(() => localStorage.setItem('_yv_fiat', 'USD'))
  await openRoute(page, 'assetsTab')
  const balance = page.getByText('Total Balance').locator('..')
  await expect(balance).toContainText(cut(spotTotal(exchange, user), 4))

  movePrice('BTCUSDT_CC', 1.1)
  const total = spotTotal(exchange, user)
  // Both amounts stand in one run of text, cut to different lengths: a total of 1234.56789 is
  // expected as 1,234.5678≈ $1,234.56 USD.
  await expect(balance).toContainText(`${cut(total, 4)}≈ $${cut(total, 2)} USD`)

  for (let opening = 0; opening < 2; opening += 1) {
    await button(page, 'Account').click()
    await expect(page.getByRole('button', { name: cut(total, 4) })).toBeInViewport()
    await page.goBack()
    await expect(page.getByRole('button', { name: cut(total, 4) })).not.toBeInViewport()
  }
  await page.getByRole('button', { name: /^BTC Bitcoin 0.5/ }).click()
  await expect(page).toHaveURL('/currencyPage')
})

test('the totals follow a transfer and a trade', async ({ page, exchange }) => {
  holdPrices(exchange)
  const user = await signIn(page)
  await openRoute(page, 'assetsTab')
  const balance = shown(page, 'Total Balance').locator('..')
  const coin = (code: string) => page.getByTestId('asset-cell').filter({ hasText: new RegExp(`^${code}`) })
  const marginBefore = user.margin.free('USDT')

  await button(page, 'Transfer').click()
  await page.getByRole('textbox', { name: 'Amount' }).fill('100.5')
  await button(page, 'Confirm Transfer').click()
  await button(page, 'OK').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.goBack()
  // The spot account's 25,000 less the 100.5 that went to margin.
  await expect(coin('USDT')).toContainText('24,899.5000')
  await expect(balance).toContainText(cut(spotTotal(exchange, user), 4))

  await coin('SOL').getByRole('button').last().click()
  await expect(page).toHaveURL(/spotPage/)
  await button(page, 'Buy').click()
  const sheet = page.getByTestId('trade-sheet')
  // A digit from 1 to 9 means that a price has arrived; an empty field or a plain 0 doesn't pass.
  await expect(sheet.getByRole('textbox', { name: 'Price' })).toHaveValue(/[1-9]/)
  await sheet.getByRole('textbox', { name: 'Total' }).fill('1000')
  await sheet.getByRole('button', { name: 'Buy', exact: true }).click()
  await sheet.getByRole('button', { name: 'Confirm' }).click()
  // The emptied field tells that the order has gone through. The next line reads the exchange
  // without waiting, so it could come too early without this. About 24,899.5 − 1,000 = 23,899.5 is
  // left, hence the limit of 24,000.
  await expect(sheet.getByRole('textbox', { name: 'Total' })).toHaveValue('')
  expect(user.spot.free('USDT').toNumber()).toBeLessThan(24_000)
  // The way back may take more than one step. Each try looks at the address first, so that it
  // doesn't step back again once the assets are shown.
  await expect(async () => {
    if (!page.url().includes('assetsTab')) await page.goBack()
    await expect(page).toHaveURL(/assetsTab/, { timeout: 2000 })
  }).toPass()
  await expect(coin('SOL')).toContainText(cut(user.spot.free('SOL'), 8))
  await expect(balance).toContainText(cut(spotTotal(exchange, user), 4))

  await tab(page, 'Margin').click()
  await expect(group(page, 'Wallet balance')).toContainText(cut(marginBefore.plus(100.5), 4))
})

test('the risk of the margin account moves with its position', async ({ page, exchange }) => {
  const movePrice = holdPrices(exchange)
  const user = await signIn(page)
  const product = productsOf('margin').find(({ base }) => base === 'BTC')!
  const [zero, margin] = [new BigNumber(0), new BigNumber(4000)]
  const terms = {
    isDemo: false,
    isCross: true,
    isBuy: true,
    isOvernight: true,
    stopLoss: zero,
    stopProfit: zero,
  }
  const trade = exchange.margin.place(user, {
    ...terms,
    product,
    margin,
    lever: new BigNumber(20),
    volume: margin,
  })
  await openRoute(page, 'assetsTab')
  await tab(page, 'Margin').click()
  await expect(group(page, 'Cross Margin Ratio')).toContainText('Low Risk')

  // The position is a buy, so a price 3.5 % lower turns its gain negative, which the minus sign
  // and abs() below rely on.
  movePrice(product.contractCode, 0.965)
  await expect(group(page, 'Cross Margin Ratio')).toContainText('Moderate Risk')
  // The gain is cut before it is added, which can change the last digit: 100 − 12.3456 gives
  // 87.6544, while 100 − 12.34567, cut afterwards, gives 87.6543.
  const gain = exchange.margin.gain(trade).dp(4, BigNumber.ROUND_DOWN)
  await expect(shown(page, cut(user.margin.free('USDT').plus(margin).plus(gain), 4))).toBeVisible()
  await expect(group(page, 'Unrealized PNL')).toContainText(`-$${cut(gain.abs(), 2)}`)
})

test('the days of the calendar add up to the overview in every range', async ({ page }) => {
  await signIn(page)
  await openRoute(page, 'assetsTab', { tab: 1 })
  await tab(page, 'Calendar').click()
  for (const [range, leastDays] of [
    ['1M', 29],
    ['3M', 90],
    ['1Y', 366],
  ] as const) {
    await tab(page, range).click()
    await expect(tab(page, range)).toHaveAttribute('aria-selected', 'true')
    const results: string[] = []
    // The month is read before the button is looked at, so that the earliest month counts too. The
    // click is the loop's step and runs only when there is a month further back.
    for (const previous = button(page, 'Previous month'); ; await previous.click()) {
      results.push(...(await page.getByRole('button', { name: /^\d{4}-\d\d-\d\d: / }).allInnerTexts()))
      if (await previous.isDisabled()) break
    }
    // Without a least number of days, a calendar with no cells would add up to 0 and might go
    // unnoticed.
    expect(results.length).toBeGreaterThanOrEqual(leastDays)
    // A cell's second line is its amount. A cell without one gives NaN, which counts as 0.
    const sum = results.reduce((total, text) => total + (Number(text.split('\n')[1]) || 0), 0)
    const overview = (await group(page, 'Cumulative Profit').innerText()).split('\n')[1]
    // Each cell is cut to cents by itself.
    expect(Math.abs(sum - Number(overview))).toBeLessThan(results.length / 200)
  }
})

/** Scrolls until the record with this text has come. */
async function scrollTo(page: Page, last: Locator) {
  await page.mouse.move(200, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(last).toBeInViewport({ timeout: 100 })
  }).toPass({ intervals: [50] })
}

test('the histories page to their end, and a record opens', async ({ page, exchange }) => {
  const user = await signIn(page)
  const rows = page.getByTestId('history-row')
  // Inside, tab is the number of the assets tab and hides the helper of the same name.
  const openHistory = async (tab: number) => {
    await openRoute(page, 'assetsTab', { tab })
    await button(page, 'History').click()
  }

  await openHistory(0)
  const first = movements(user, ['deposit']).at(-1)!
  await scrollTo(page, rows.filter({ hasText: String(first.id) }))
  await rows.last().click()
  await expect(group(page, 'Hash ID')).toContainText(String(first.txid))

  await openHistory(1)
  await tab(page, 'Bonus').click()
  await expect(rows).toHaveCount(movements(user, ['bonus']).length)

  const account = exchange.perpetual.account(user)
  // Keeps the last 30 entries; with fewer than 30 the count is negative and splice removes
  // nothing. The next line adds one from 88 days ago, still within three months, as the record to
  // scroll down to.
  account.cashFlow.splice(0, account.cashFlow.length - 30)
  account.noteCash('compensate', 25, '', Date.now() - 88 * 86400000)
  await openHistory(2)
  await scrollTo(page, rows.nth(19))
  // Counting starts at 0: the 20th row was scrolled to, and a 21st must have been added below it,
  // with the first row still scrolled away.
  await expect(rows.nth(20)).toBeAttached()
  await expect(rows.first()).not.toBeInViewport()
  await scrollTo(page, rows.filter({ hasText: 'User Compensation' }))
  await expect(rows.last()).toContainText('25.0000')
})

test('a new user has nothing, and every screen says so', async ({ page, exchange }) => {
  await signIn(page, exchange.users.create('New-2026'))
  await openRoute(page, 'assetsTab')
  await expect(shown(page, '0.00%')).toHaveCount(4)
  await tab(page, 'Margin').click()
  await expect(group(page, 'Cross Margin Ratio')).toContainText('--')
  await expect(shown(page, 'No Available Data')).toBeVisible()
  await tab(page, 'Perpetual').click()
  await expect(group(page, 'Total Value')).toContainText('0.0000')
  for (const route of ['spotHistoryNew', 'marginHistoryNew', 'perpetualHistoryNew'] as const) {
    await openRoute(page, route)
    await expect(shown(page, 'No records within the past three months')).toBeVisible()
  }
})

test.describe('in Chinese', () => {
  test.use({ locale: 'zh-CN' })

  test('Buy offers C2C, whose page has no tab bar', async ({ page }) => {
    await signIn(page)
    await openRoute(page, 'assetsTab')
    await button(page, '购买').click()
    await expect(tab(page, '资产')).toBeHidden()
    await shown(page, 'C2C 交易').click()
    await expect(page.frameLocator('iframe').getByText('C2C 市场')).toBeVisible()
    // The sheet's slide may end after the page has opened.
    await expect(page.getByText('向第三方平台购买', { exact: true })).toHaveCount(0)
    // Checked again, since the sheet may still have been open the first time; now the page itself
    // has to keep the bar away.
    await expect(tab(page, '资产')).toBeHidden()
    await page.goBack()
    await expect(tab(page, '资产')).toBeVisible()
  })
})

test.describe('on a narrow phone in Portuguese', () => {
  test.use({ locale: 'pt-BR', viewport: { width: 360, height: 740 } })

  test('the spot history keeps its chosen tab in view', async ({ page }) => {
    await signIn(page)
    await openRoute(page, 'spotHistoryNew', { type: 4 })
    // A ratio of 1 asks for the whole tab; one that is cut off at the screen's edge doesn't pass.
    await expect(tab(page, 'Transferência')).toBeInViewport({ ratio: 1 })
    await expect(tab(page, 'Carteira')).not.toBeInViewport({ ratio: 1 })
    // A real click would scroll there first.
    await tab(page, 'Carteira').dispatchEvent('click')
    await expect(tab(page, 'Carteira')).toBeInViewport({ ratio: 1 })
  })

  test('the positions open with their kind of product in view', async ({ page }) => {
    await page.setViewportSize({ width: 320, height: 568 })
    await signIn(page)
    await openRoute(page, 'perpetualPage')
    await page.getByRole('button', { name: 'Posições', exact: true }).click()
    // Widths are rounded.
    await expect(tab(page, 'Perp')).toBeInViewport({ ratio: 0.95 })
  })
})
