/*
 * Plays rounds of bets on the options page, from placing a bet to its announced result, and covers
 * the failing list of bets and the guest's view as well. The tests place bets through the trade
 * sheet, and endRound then fixes the closing price and moves the page's time to the end of the
 * round. Results are checked on the page and, for most bets, in the exchange's own records too.
 */
import type { Page } from '@playwright/test'
import type { Exchange } from '../exchange/Exchange'
import { expect, openRoute, signIn, test } from './app'

const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * Names such as Up occur on the page as well as in the sheet, so this one searches the sheet
 * alone.
 */
const pressInSheet = (page: Page, name: string) =>
  sheetOf(page).getByRole('button', { name, exact: true }).click()
/** Closes a pop-up or a dialog by its backdrop. */
const pressOutside = (page: Page) => page.mouse.click(5, 200)

/** Ends the round at a price, for the exchange and on the phone's clock, once the app has seen its bets open. */
async function endRound(page: Page, exchange: Exchange, asset: string, interval: number, price: number) {
  const isResultPoll = (url: string) => url.includes('/api/quiz/history') && url.includes('commodityCode')
  // Only a request sent after this call counts, and its answer is awaited too. Call endRound after
  // the bet is placed, so that the app has the open bet before the round ends.
  await (await page.waitForRequest((request) => isResultPoll(request.url()))).response()
  // The price must be set before the next line ends the round, since the round closes at it.
  // setSystemTime then changes the page's date without firing its timers.
  exchange.market.setPrice(asset, price)
  await page.clock.setSystemTime(exchange.binary.endRound(`${asset}USDT`, interval))
}

test('a confirmed bet on digits is marked on the chart, wins, and is announced once', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const before = user.spot.free('USDT')
  await openRoute(page, 'optionsPage', { chart: 'BTCUSDT_1' })
  await press(page, 'Up')
  const sheet = sheetOf(page)
  await sheet.getByLabel('Invest (USDT)').clear()
  // The comma is typed as a decimal sign: the exchange must receive an amount of 10, not 1000.
  await sheet.getByLabel('Invest (USDT)').pressSequentially('10,00')
  await pressInSheet(page, 'Rate 1.8')
  // After All, just the three digits pressed remain in the bet. The exchange keeps them in the
  // order of pressing, 0,3,1, while the sheet lists them as 1,3,0.
  for (const name of ['All', '0', '3', '1']) await page.getByRole('checkbox', { name, exact: true }).click()
  await pressOutside(page)
  await expect(sheet.getByText('$59.94')).toBeVisible()

  await pressInSheet(page, 'Up')
  await expect(sheet.getByRole('group', { name: 'Mantissa' })).toContainText('1,3,0')
  // Bets end at second 30 of every minute.
  const secondsOff = async () => {
    const shown = Number.parseInt(await sheet.getByText(/^\d+s$/).innerText(), 10)
    // At second 10, (10 + 30) mod 60 is 40, which leaves 20 seconds; at second 40 it is 10, which
    // leaves 50. A second already begun counts as a whole one.
    return shown - Math.ceil((60_000 - ((Date.now() + 30_000) % 60_000)) / 1000)
  }
  // The countdown and the time are read one after the other and can differ by one when a second
  // turns, so the comparison is repeated until they agree.
  await expect.poll(secondsOff).toBe(0)
  // Two quick presses must place a single bet; a second one would show as another mark and another
  // record.
  await sheet.getByRole('button', { name: 'Confirm' }).dblclick()
  await expect(page.getByTestId('bet-mark')).toHaveCount(1)
  expect(exchange.binary.betsOf(user)).toMatchObject([
    { amount: 10, buy: true, interval: 1, mantissa: '0,3,1' },
  ])

  // The price ends in 3, one of the digits picked.
  await endRound(page, exchange, 'BTC', 1, 87000.3)
  const result = page.getByTestId('bet-result')
  await expect(result.getByText('+49.94')).toBeVisible()
  // The balance was read before the bet, so the difference is the net win: 59.94 paid out less the
  // stake of 10.
  expect(user.spot.free('USDT').minus(before).toNumber()).toBe(49.94)
  await press(page, 'View Position')
  // The cells' texts run together: rate 5.994, stake 10, digits 0, 3 and 1, payout 59.94.
  await expect(sheet.getByTestId('bet-round')).toContainText(/87,000\.30Closed.*5\.9941003159\.94/)
  // One more poll has to be answered before the check, so that a repeated announcement would have
  // had its chance to appear.
  await page.waitForResponse(/history.*commodityCode/)
  await expect(result).toBeHidden()
})

test('bets without confirmation on two minutes are summed in one result', async ({ page, exchange }) => {
  const user = await signIn(page)
  await openRoute(page, 'optionsPage', { chart: 'ETHUSDT_2' })
  await press(page, 'Down')
  const sheet = sheetOf(page)
  await pressInSheet(page, 'Settings')
  await sheet.getByRole('switch', { name: 'Order Confirmation' }).click()
  // The wait starts before the press, as an answer arriving in between would be missed.
  await Promise.all([page.waitForResponse(/user\/setting\/detail/), pressInSheet(page, 'Close')])

  await sheet.getByLabel('Invest (USDT)').fill('20')
  await pressInSheet(page, 'Down')
  await expect(page.getByTestId('bet-mark')).toHaveCount(1)
  await sheet.getByLabel('Invest (USDT)').fill('5')
  // After a bet the buttons rest for a moment.
  await expect(sheet.locator('[aria-busy=true]')).toHaveCount(0)
  await pressInSheet(page, 'Up')
  // This press falls into the rest after the one before, so both together add one bet of 5.
  await pressInSheet(page, 'Up')
  await expect(page.getByTestId('bet-mark')).toHaveCount(2)
  expect(exchange.binary.betsOf(user)).toMatchObject([
    { commodityCode: 'ETHUSDT', interval: 2, buy: true, amount: 5, mantissa: '' },
    { commodityCode: 'ETHUSDT', interval: 2, buy: false, amount: 20, mantissa: '' },
  ])

  await endRound(page, exchange, 'ETH', 2, 5000)
  // Up wins and Down loses: 5 × 1.8 = 9 comes back for 25 staked, which makes -16.
  await expect(page.getByTestId('bet-result')).toContainText(/ETH-2m.*-16\.00.*25Close Price \(USDT\)5000/)
})

test('from the market list to a bet on a product picked in the title, which a last digit of 0 wins', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  const row = (product: string) => page.getByRole('button', { name: new RegExp(`^${product} [\\d,.]+ `) })
  const title = page.getByTestId('product-title')
  await openRoute(page, 'homeTab')
  await tab('Market').click()
  await tab('Flarion').click()
  await row('ETH-2m').click()
  await title.getByRole('button', { name: /ETH-2m/ }).click()
  await tab('Flarion').click()
  await row('BTC-1m').click()
  await expect(title).toContainText('BTC-1m')

  await press(page, 'Up')
  await pressInSheet(page, 'Rate 1.8')
  await page.getByRole('checkbox', { name: 'Even' }).click()
  await pressOutside(page)
  await pressInSheet(page, 'Up')
  await pressInSheet(page, 'Confirm')
  await expect(page.getByTestId('bet-mark')).toHaveCount(1)
  // Shown with one decimal the price is 87001.0, so its last digit is 0 and counts as even. The
  // income of 3.6 less the 2.60 won leaves a stake of 1.
  await endRound(page, exchange, 'BTC', 1, 87001)
  await expect(page.getByTestId('bet-result')).toContainText(/\+2\.60.*Close Price \(USDT\)87001\.0/)
  expect(exchange.binary.betsOf(user)).toMatchObject([{ commodityCode: 'BTCUSDT', interval: 1, income: 3.6 }])

  await page.getByTestId('bet-result').click({ trial: true })
  await pressOutside(page)
  await title.getByRole('button', { name: 'Back' }).click()
  await expect(tab('Flarion').first()).toHaveAttribute('aria-selected', 'true')
})

test('the list of bets says that it could not be loaded, and recovers by itself', async ({
  page,
  exchange,
}) => {
  exchange.faults.refuse('/api/quiz/history')
  await signIn(page)
  await openRoute(page, 'optionsPage', { chart: 'BTCUSDT_1' })
  await press(page, 'Position')
  await expect(sheetOf(page).getByRole('button', { name: 'Try again' })).toBeVisible()
  // Nobody presses Try again after this, so the list can only appear if the app asks again by
  // itself.
  exchange.faults.allow('/api/quiz/history')
  await expect(sheetOf(page).getByText('No records within the past three months')).toBeVisible()
})

test("a guest watches the line run and others' bets come, drags it, and turns to candles", async ({
  page,
}) => {
  await openRoute(page, 'optionsPage', { chart: 'BTCUSDT_1' })
  const line = page.getByTestId('price-line')
  const course = () => line.getAttribute('d')
  // The present course is read once, then the line is polled until it differs.
  await expect.poll(course).not.toBe(await course())
  await expect(
    page
      .getByTestId('round')
      .getByText(/^\d{3}\*\*\d{2}$/)
      .first(),
  ).toBeVisible()

  await expect(page.getByTestId('round-end').first()).toBeVisible()
  const lineEnd = async () => {
    const box = await line.boundingBox()
    return box ? box.x + box.width : 0
  }
  expect(await lineEnd()).toBeGreaterThan(200)
  await page.mouse.move(300, 250)
  await page.mouse.down()
  // Ten moves make this a drag instead of one jump, and the line's right end must follow it from
  // beyond 200 to below 160.
  await page.mouse.move(100, 250, { steps: 10 })
  await page.mouse.up()
  await expect.poll(lineEnd).toBeLessThan(160)

  await page.getByRole('tab', { name: 'More' }).click()
  await page.getByRole('tab', { name: '5m', exact: true }).click()
  await expect(page.frameLocator('iframe[title="Price chart"]').locator('body')).toHaveAttribute(
    'data-state',
    'ready',
  )
  await expect(page.getByRole('tab', { name: '5m', exact: true })).toHaveAttribute('aria-selected', 'true')

  await press(page, 'Up')
  await pressInSheet(page, 'Log in')
  await expect(page).toHaveURL('/loginPage')
})
