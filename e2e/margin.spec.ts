/*
 * Trades on margin through the page and compares two sides: what the sheets and cards show, and
 * what the `exchange` fixture has in its books. Each test signs in first and uses the returned
 * user to look up positions and orders. Trades are either placed by hand in the trade sheet or put
 * straight into the exchange when only their later handling matters. Many steps tap twice on
 * purpose, because the sheet, the edit sheet and the list of cards change under the finger, and a
 * second tap must not trade.
 */
import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import { expect, openRoute, signIn, test } from './app'
import { doubleTap } from './doubleTap'

const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const editSheetOf = (page: Page) => page.getByTestId('edit-sheet')
const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true })
const field = (within: Locator, name: string) => within.getByRole('textbox', { name, exact: true })
const row = (within: Locator, name: string) => within.getByRole('group', { name, exact: true })
/**
 * The filter goes by the text of the card and finds all cards of a product, so pressing something
 * in it needs a single one.
 */
const cardOf = (page: Page, name: string) =>
  page.getByTestId('trade-card').filter({ hasText: `${name}/USDT` })

/**
 * Loads the product page for `chart` and opens the sheet from its bar. The locator returned is
 * looked up anew at each use, so it still works after the sheet was closed and opened again.
 */
async function open(page: Page, action: 'Buy' | 'Position', chart = 'ETHUSDT') {
  await openRoute(page, 'productPage', { chart })
  await button(page, action).click()
  return sheetOf(page)
}

async function confirmEdit(page: Page) {
  await button(editSheetOf(page), 'Confirm').click()
  // Waiting here keeps the next press from landing on an edit sheet that is still leaving.
  await expect(editSheetOf(page)).toBeHidden()
}

test('a market order by margin is followed, changed, closed and shared', async ({ page, exchange }) => {
  const user = await signIn(page)
  const sheet = await open(page, 'Buy')
  await button(sheet, 'Leverage 1').click()
  await field(editSheetOf(page), 'Leverage').fill('20')
  await confirmEdit(page)
  await field(sheet, 'Margin').fill('250.5')
  await expect(row(sheet, 'Amount (ETH)')).toContainText(/1\.\d{4}/)
  // The second tap of a double tap must not confirm what nobody has read.
  await button(sheet, 'Buy').dblclick()
  await expect(sheet.getByText('Isolated 20X')).toBeVisible()
  // The total is margin times leverage: 250.5 × 20 = 5,010.
  await expect(row(sheet, 'Total(USDT)')).toContainText('5,010.00')
  await expect(row(sheet, 'Margin(USDT)')).toContainText('250.50')
  await button(sheet, 'Confirm').dblclick()
  await button(sheet, 'Position').click()

  const [trade, ...others] = exchange.margin.positions(user, false)
  // A function, so that each call reads the trade as it stands now; a stored row would miss the
  // later changes.
  const books = () => trade!.row('0', 'en-US')
  // A second order from the double click on Confirm would turn up here.
  expect(others).toEqual([])
  expect(books()).toMatchObject({
    contractCode: 'ETHUSDT',
    isBuy: true,
    marginType: 1,
    margin: 250.5,
    lever: 20,
  })
  exchange.market.setPrice('ETH', books().opPrice * 1.02)
  // At leverage 20 a rise of 2 % gives about 2 × 20 = 40 % on the margin. The pattern leaves room
  // from 30.00 to 49.99.
  await expect(cardOf(page, 'ETH')).toContainText(/\+[34]\d\.\d\d%/)

  await button(cardOf(page, 'ETH'), 'Details').click()
  await button(sheet, 'Margin').click()
  await field(editSheetOf(page), 'Margin (USDT)').fill('250.5')
  // The row shows the old and the new leverage side by side. Doubling the margin to 501 with an
  // unchanged position halves 20 to 10.
  await expect(row(editSheetOf(page), 'Leverage')).toContainText('20.00 X10.00 X')
  await button(editSheetOf(page), 'Confirm').dblclick()
  await expect(page.getByText('Change successfully')).toBeVisible()
  // Had both clicks counted, the margin would be 751.5 here.
  expect(books()).toMatchObject({ margin: 501, lever: 10 })

  await button(sheet, 'TP/SL').click()
  // The field drops its thousands separators when it gets the focus.
  await field(page.getByTestId('tpPrice'), 'PnL').click()
  await field(page.getByTestId('tpPrice'), 'PnL').fill('200')
  await field(page.getByTestId('slPrice'), 'PnL').fill('-40')
  // The page works this price out from the percentage. It is kept to be compared with the details
  // after saving.
  const stopPrice = await field(editSheetOf(page), 'Stop Loss Price (USDT)').inputValue()
  await confirmEdit(page)
  // The percentages refer to the margin of 501: 200 % is 1002, and -40 % is -200.4.
  expect(books()).toMatchObject({ stopProfit: 1002, stopLoss: -200.4 })
  await expect(row(sheet, 'Stop loss (USDT)')).toContainText(stopPrice)

  // More than one button is called 'Close' here. The last one is for the trade, and a question
  // follows that wants its own Confirm.
  await button(sheet, 'Close').last().click()
  await button(page, 'Confirm').click()
  await expect(sheet.getByText('No positions')).toBeVisible()
  // Cuts after the second decimal where toFixed(2) would round: 12.3478 becomes 12.34 and not
  // 12.35.
  const income = trade!.closing!.income.toFixed(4).slice(0, -2)
  await sheet.getByRole('tab', { name: 'History' }).click()
  await expect(cardOf(page, 'ETH')).toContainText(`+${income}`)
  await button(cardOf(page, 'ETH'), 'Share').click()
  await expect(page.getByTestId('share-card')).toContainText(`(+ ${income}`)
  // The wait starts before the press and is awaited after it, so a quick download can't slip
  // through.
  const saving = page.waitForEvent('download')
  await button(page, 'Share').last().click()
  const picture = readFileSync(await (await saving).path())
  // These three bytes open every JPEG file.
  expect(picture.subarray(0, 3).toString('hex')).toBe('ffd8ff')
  await expect(page.getByTestId('share-card')).toBeHidden()
})

test('a cross limit order by amount goes out as shown, and is revoked', async ({ page, exchange }) => {
  const user = await signIn(page)
  // Init scripts run on each load before the page's own code, so this must come before the page is
  // opened. The id is passed as an argument because the callback runs in the browser and can't see
  // the test's variables.
  await page.addInitScript((id) => localStorage.setItem(`_user_orderMargin:${id}`, 'false'), user.id)
  const sheet = await open(page, 'Buy')
  await expect(field(sheet, 'Price (USDT)')).toHaveValue(/^2,/)
  await button(sheet, 'Switch from Isolated').click()
  await button(sheet, 'Switch from Market').click()
  await expect(field(sheet, 'Price (USDT)')).toBeFocused()
  // Unfinished numbers are typed on purpose: '3200.' and '.25' must go out as 3,200 and 0.2500.
  await field(sheet, 'Price (USDT)').fill('3200.')
  await button(sheet, 'Switch from USDT').click()
  await field(sheet, 'Amount').fill('.25')
  // The sheet was opened for buying, so the first press turns it to selling and the second asks
  // for the confirmation.
  await button(sheet, 'Sell').click()
  await button(sheet, 'Sell').click()
  // The cells' texts follow each other without spaces. The total is 0.25 × 3200 = 800, and at
  // leverage 1 the margin is the same.
  await expect(sheet).toContainText(
    'SellCross 1X' +
      'Order Price(USDT)3,200' +
      'Amount(ETH)0.2500' +
      'Total(USDT)800.0000' +
      'Margin(USDT)800.0000',
  )
  await button(sheet, 'Confirm').click()
  await button(sheet, 'Position').click()
  // A cross order has margin type 3, where the isolated one above has 1.
  expect(exchange.margin.rows(exchange.margin.pending(user), 'en-US')).toMatchObject([
    { isBuy: false, marginType: 3, price: 3200, volume: 0.25, margin: 800, lever: 1 },
  ])

  await sheet.getByRole('tab', { name: 'Orders 1' }).click()
  await button(cardOf(page, 'ETH'), 'Cancel Order').click()
  await button(page, 'Confirm').click()
  await expect(sheet.getByText('No pending orders')).toBeVisible()
  // Revoking frees the whole margin of 800 again.
  expect(user.margin.free('USDT').toNumber()).toBe(5000)
})

test('leverage is changed and all is closed, but nothing in a closed market', async ({ page, exchange }) => {
  const user = await signIn(page)
  const cross = placeMarginTrade(exchange, user, 'BTCUSDT', { isCross: true })
  placeMarginTrade(exchange, user, 'SOLUSDT', { isBuy: false })
  const stock = placeMarginTrade(exchange, user, 'AAPL')
  // The holiday comes after the trade, so there is an open position in a market that is closed.
  exchange.market.hours.holidays.add('AAPL')
  const sheet = await open(page, 'Buy', 'AAPL')
  await button(sheet, 'Buy').click()
  await expect(page.getByText('The Market is Closed')).toBeVisible()
  await button(sheet, 'Position').click()

  await button(cardOf(page, 'BTC'), 'Details').click()
  await button(sheet, 'Leverage').click()
  await field(editSheetOf(page), 'Leverage').fill('25')
  await confirmEdit(page)
  // At leverage 25 a margin of 40 carries a position of 40 × 25 = 1000.
  await expect(row(sheet, 'Margin (USDT)')).toHaveText('Margin (USDT)40')
  expect(cross.ticket.lever.toNumber()).toBe(25)
  await button(sheet, 'Close').first().click()

  // The second tap of a double tap must neither confirm nor close the question.
  await button(sheet, 'Close All').dblclick()
  await button(page, 'Confirm').click()
  await expect(page.getByText('The market for Apple is closed. Please try again later.')).toBeVisible()
  await expect(page.getByTestId('trade-card')).toHaveCount(1)
  // The other two are closed, and the very trade in the closed market is left.
  expect(exchange.margin.positions(user, false)).toEqual([stock])
})

test('a second tap presses nothing that has just come up under the finger', async ({ page, exchange }) => {
  const user = await signIn(page)
  // The user has switched the confirmations off.
  const settings = { confirmPlace: false, confirmClose: false }
  // The answer to this request is replaced by a successful one with both questions off. From here
  // on a single stray tap would place or close at once, with nothing in between to stop it.
  exchange.faults.refuse('setting/detail', { text: JSON.stringify({ code: 200, data: settings }) })
  await page.clock.install()
  const sheet = await open(page, 'Buy')
  await field(sheet, 'Margin').fill('100')
  await expect(row(sheet, 'Amount (ETH)')).toContainText(/0\.\d{4}/)
  // The form opens with its figures, and slides in under the finger.
  await button(sheet, 'Close').click()
  await expect(sheet).toBeHidden()
  await page.waitForTimeout(700)
  await doubleTap(button(page, 'Buy'), 300)
  await page.waitForTimeout(700)
  expect(exchange.margin.positions(user, false)).toEqual([])

  // The leverage becomes 15 and then 30, so each round makes a real change. As the button's name
  // contains the leverage, it is found by its beginning.
  for (const gap of [150, 300]) {
    await sheet.getByRole('button', { name: /^Leverage/ }).click()
    await field(editSheetOf(page), 'Leverage').fill(String(gap / 10))
    await page.waitForTimeout(700)
    await doubleTap(button(editSheetOf(page), 'Confirm'), gap)
    await expect(editSheetOf(page)).toBeHidden()
    await page.waitForTimeout(1300)
  }
  // Sell is tapped with a gap of 100 and Buy with 300. The first tap turns the form to that side,
  // and the second falls on a button that would now place the order.
  for (const [at, side] of ['Sell', 'Buy'].entries()) await doubleTap(button(sheet, side), 100 + 200 * at)
  await page.waitForTimeout(700)
  expect(exchange.margin.positions(user, false)).toEqual([])

  // The next row moves up as soon as one is closed.
  for (const code of ['BTCUSDT', 'ETHUSDT', 'SOLUSDT', 'XRPUSDT', 'LTCUSDT', 'BTCUSDT', 'ETHUSDT'])
    placeMarginTrade(exchange, user, code)
  await button(sheet, 'Position').click()
  // Seven trades are open. Each double tap may close just one, leaving 6 and then 5, with gaps of
  // 300 and 250.
  for (const left of [6, 5]) {
    await expect(page.getByTestId('trade-card')).toHaveCount(left + 1)
    await page.waitForTimeout(700)
    await doubleTap(button(page.getByTestId('trade-card').first(), 'Close'), 50 * left)
    await page.waitForTimeout(700)
    expect(exchange.margin.positions(user, false)).toHaveLength(left)
  }

  // The list scrolls as soon as a row has gone.
  const firstCard = page.getByTestId('trade-card').first()
  const { x, y } = (await firstCard.boundingBox())!
  // The wheel turns whatever lies under the pointer, so the pointer is put over the list
  // beforehand.
  await page.mouse.move(x + 50, y + 50)
  exchange.margin.close(user, String(exchange.margin.positions(user, false)[0]!.id), false)
  const isGone = () => document.querySelectorAll('[data-testid=trade-card]').length === 4
  // Checking in every animation frame lets the scroll follow closely on the row's removal.
  await page.waitForFunction(isGone, undefined, { polling: 'raf' })
  await page.mouse.wheel(0, 60)
  await expect.poll(async () => (await firstCard.boundingBox())!.y).toBeLessThan(y)
})

test('the second tap on the app’s icon presses nothing in the app that comes up', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const sheet = await open(page, 'Buy')
  await field(sheet, 'Margin').fill('100')
  await button(sheet, 'Buy').click()
  const confirm = button(sheet, 'Confirm')
  await confirm.click({ trial: true })
  const { x, y } = (await confirm.boundingBox())!
  // Playwright's page stays visible, so leaving and returning is played: the property is
  // overridden on the document and the event sent by hand. It must be configurable to be defined a
  // second time.
  for (const value of ['hidden', 'visible'])
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, value)
  // A bare mouse click at a measured place waits for nothing, unlike a click on a locator, and so
  // comes right after the return.
  await page.mouse.click(x + 5, y + 5)
  // The question is still there for somebody who has read it.
  await confirm.click({ timeout: 5000 })
  // Exactly one position shows that the early click placed nothing and the later one did.
  await expect.poll(() => exchange.margin.positions(user, false)).toHaveLength(1)
})
