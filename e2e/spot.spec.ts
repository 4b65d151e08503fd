/*
 * Trades SOL on the spot page through the trade sheet and compares three things: what the sheet
 * shows, what exchange.spot.received lists and what the user's spot funds hold. Tests go through
 * openSheet, enter an order and wait for a sign on screen that it has been handled before they
 * read the exchange. The last test places its orders directly on the exchange and looks only at
 * the history.
 */
import type { Locator, Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import { productsOf } from '../exchange/market/products'
import { expect, openRoute, signIn, test } from './app'

const pair = 'SOLUSDT_CC'

const press = (area: Locator | Page, name: string) => area.getByRole('button', { name, exact: true }).click()
const group = (area: Locator, name: string) => area.getByRole('group', { name, exact: true })
const field = (sheet: Locator, name: string) => sheet.getByRole('textbox', { name })
/**
 * Takes the last line of the row's text, drops the thousands separators and normalises the number,
 * so that a row ending in '1,203.0000' gives '1203' and compares with the plain strings of an
 * order.
 */
const figureIn = async (row: Locator) =>
  new BigNumber((await row.innerText()).split('\n').at(-1)!.replaceAll(',', '')).toFixed()

async function openSheet(page: Page, button: 'Buy' | 'Sell' | 'Position') {
  await openRoute(page, 'spotPage', { chart: pair })
  await press(page, button)
  const sheet = page.getByTestId('trade-sheet')
  // An order needs a price to reckon with, so this waits until the field holds a digit other than
  // zero. The positions view is opened without that wait.
  if (button !== 'Position') await expect(field(sheet, 'Price')).toHaveValue(/[1-9]/)
  return sheet
}

// One side is entered by what it costs, the other by how much is sold, so both units of the form
// are covered.
for (const [side, unit, typed] of [
  ['Buy', 'Total', '1000'],
  ['Sell', 'Amount', '12.5'],
] as const) {
  test(`${side} at the market by ${unit}: the funds and the history follow`, async ({ page, exchange }) => {
    const user = await signIn(page)
    const sheet = await openSheet(page, side)
    // The form starts in USDT, where the field is Total. Only the sale by amount has to switch.
    if (unit === 'Amount') await press(sheet, 'Switch from USDT')
    await field(sheet, unit).fill(typed)
    await press(sheet, side)
    // A market order's figures follow the quotes, so they are read in the moment of the press.
    await expect(sheet.getByRole('button', { name: 'Confirm' })).toBeVisible()
    // A capturing listener on the sheet runs before the click bubbles up from the button, so the
    // text is saved before the press can change it. It then removes itself.
    await sheet.evaluate((view) =>
      view.addEventListener('click', () => view.setAttribute('data-shown', view.textContent ?? ''), {
        capture: true,
        once: true,
      }),
    )
    await press(sheet, 'Confirm')
    // The form empties once the order has gone through, so this wait must come before the exchange
    // is read.
    await expect(field(sheet, unit)).toHaveValue('')
    const [order] = exchange.spot.received(user)
    // Only the figure that was typed is known exactly; the other one depends on the price at the
    // time and is compared with the text shown.
    const entered = unit === 'Total' ? { total: typed } : { volume: typed }
    expect(order).toMatchObject({ pair, isBuy: side === 'Buy', price: undefined, ...entered })
    const shown = await sheet.getAttribute('data-shown')
    // The amount has three decimals and the total four: a volume of 12.5 must read
    // 'Amount(SOL)12.500'.
    expect(shown).toContain(`Amount(SOL)${new BigNumber(order!.volume).toFormat(3)}`)
    expect(shown).toContain(`Total(USDT)${new BigNumber(order!.total!).toFormat(4)}`)

    await press(sheet, 'Position')
    await expect(group(sheet, 'SOL')).toContainText(user.spot.free('SOL').toFixed(8))
    await sheet.getByRole('tab', { name: 'History' }).click()
    await expect(sheet.getByTestId('trade-card')).toContainText('All executed')
    await press(sheet, 'Details')
    expect(await figureIn(group(sheet, 'Filled amount (SOL)'))).toBe(order?.volume)
  })
}

test('a limit order goes out as it was shown, once, and is cancelled', async ({ page, exchange }) => {
  const user = await signIn(page)
  const sheet = await openSheet(page, 'Buy')
  await press(sheet, 'Switch from Market')
  await expect(field(sheet, 'Price')).toBeFocused()
  await field(sheet, 'Price').fill('100.25')
  await press(sheet, 'Switch from USDT')
  await field(sheet, 'Amount').fill('12')
  await press(sheet, 'Buy')
  const shown = {
    price: await figureIn(group(sheet, 'Order Price(USDT)')),
    volume: await figureIn(group(sheet, 'Amount(SOL)')),
    total: await figureIn(group(sheet, 'Total(USDT)')),
  }
  // 12 SOL at 100.25 make 1203 USDT.
  expect(shown).toEqual({ price: '100.25', volume: '12', total: '1203' })
  // Both clicks land in quick succession, yet the list below must hold a single order.
  await sheet.getByRole('button', { name: 'Confirm' }).dblclick()
  // Waits until the frozen sum has left the available funds, which tells that the order has been
  // dealt with before the list is read.
  await expect(group(sheet, 'Available (USDT)')).toContainText('23,')
  expect(exchange.spot.received(user)).toEqual([{ pair, isBuy: true, ...shown }])

  await press(sheet, 'Position')
  await sheet.getByRole('tab', { name: 'Orders' }).click()
  await press(sheet, 'Cancel Order')
  await press(page, 'Confirm')
  await expect(sheet.getByText('No pending orders')).toBeVisible()
  // Cancelling must give back the whole 1203 that the order had tied up.
  expect(user.spot.frozen('USDT').toNumber()).toBe(0)
})

test('a second tap that rests on the glass sends no order that comes up under it', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const sheet = await openSheet(page, 'Buy')
  await field(sheet, 'Total').fill('500')
  const buy = sheet.getByRole('button', { name: 'Buy', exact: true })
  // A trial click presses nothing but waits until the button is visible, still and reachable. A
  // box measured earlier could be out of place by the time of the touches.
  await buy.click({ trial: true })
  const { x, y, width, height } = (await buy.boundingBox())!
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }]
  // Playwright's own tap can't hold the finger down, so the touches are sent through Chromium's
  // debugging protocol.
  const finger = await page.context().newCDPSession(page)
  // The first touch is a quick tap of 50 ms that opens the confirmation. The second follows 150 ms
  // later on the same spot and rests for 900 ms, while Confirm may come up beneath it.
  for (const time of [50, 900]) {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints })
    await page.waitForTimeout(time)
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await page.waitForTimeout(150)
  }
  // Both parts matter: the confirmation is open and usable, so the first tap worked, and still no
  // order was sent.
  await expect(sheet.getByRole('button', { name: 'Confirm' })).toBeEnabled()
  expect(exchange.spot.received(user)).toEqual([])
})

test('a limit sale is filled when the market gets there', async ({ page, exchange }) => {
  const user = await signIn(page)
  const sheet = await openSheet(page, 'Sell')
  await press(sheet, 'Switch from Market')
  await field(sheet, 'Price').fill('130')
  await field(sheet, 'Total').fill('650')
  await press(sheet, 'Sell')
  await press(sheet, 'Confirm')
  await expect(field(sheet, 'Total')).toHaveValue('')
  // The volume is derived from the total: 650 / 130 = 5.
  expect(exchange.spot.received(user)).toEqual([
    { pair, isBuy: false, price: '130', volume: '5', total: '650' },
  ])

  await press(sheet, 'Position')
  await press(sheet, 'Wallet')
  await expect(sheet.getByRole('tab', { name: 'Orders' })).toContainText('1')
  // One above the limit of 130, so the waiting sale can be filled.
  exchange.market.setPrice('SOL', 131)
  // The text must be exactly 'Orders', so the count of 1 has to be gone. The free funds on the
  // next line are read once, and only after this wait do they include the sale.
  await expect(sheet.getByRole('tab', { name: 'Orders' })).toHaveText('Orders')
  await expect(group(sheet, 'USDT')).toContainText(user.spot.free('USDT').toFormat(4, BigNumber.ROUND_DOWN))
})

test('the history pages down to its oldest order', async ({ page, exchange }) => {
  const user = await signIn(page)
  const product = productsOf('spot').find(({ code }) => code === pair)!
  // The volumes run from 0.001 for the first and oldest order to 0.045 for the newest, so a card
  // can be told by its volume.
  for (let count = 1; count <= 45; count += 1) {
    exchange.spot.place(user, { product, isBuy: true, volume: new BigNumber(count).shiftedBy(-3) })
  }
  const sheet = await openSheet(page, 'Position')
  await sheet.getByRole('tab', { name: 'History' }).click()
  // Scrolling to the end may bring in just one more page, which moves the end further down. The
  // whole block is therefore repeated until the last card is the oldest order; the short timeout
  // keeps a failed round from holding up the next scroll.
  await expect(async () => {
    await sheet.getByTestId('spot-history').evaluate((list) => {
      list.scrollTop = list.scrollHeight
    })
    await expect(sheet.getByTestId('trade-card').last()).toContainText('0.001', { timeout: 300 })
  }).toPass()
})
