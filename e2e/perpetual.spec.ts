/*
 * Drives the perpetual trade sheet in a browser and holds what it shows against the account on the
 * test's exchange. A journey starts with openPage, which sets the price, signs in and returns the
 * account with an open function, so that the account can be prepared before the page is opened.
 * The tests then act through small helpers bound to a sheet, dialog or card, wait for what the
 * page shows, and compare the account's holdings, plans, tickets and trades. Within the first test
 * the steps build on each other: a later one needs the positions and orders left by those before.
 */
import type { Locator, Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import type { Exchange } from '../exchange/Exchange'
import { expect, openRoute, signIn, test } from './app'
import { doubleTap } from './doubleTap'

const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const editSheetOf = (page: Page) => page.getByTestId('edit-sheet')
/**
 * The exact name matters: 'Close' would otherwise match 'Close Order' and 'Close All' as well, and
 * Playwright refuses to click a locator that finds several elements.
 */
const press = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true }).click()
const field = (within: Locator, name: string) => within.getByRole('textbox', { name, exact: true })
const row = (within: Locator, name: string) => within.getByRole('group', { name, exact: true })
/**
 * Takes a pattern because a tab's name can carry a count, as in 'Position 1', and has to be told
 * from 'Position History'.
 */
const openTab = (page: Page, name: RegExp) => sheetOf(page).getByRole('tab', { name }).click()
const confirmDialog = (page: Page) => press(page.getByRole('dialog'), 'Confirm')

/** A field drops its thousands separators when it gets the focus, and with them a selection made before. */
async function type(input: Locator, text: string) {
  await input.click()
  await input.fill(text)
}

/** Opens the page of BTC at 87,000. The journeys keep several percent away from that, as the price walks on. */
async function openPage(page: Page, exchange: Exchange) {
  exchange.market.setPrice('BTC', 87_000)
  const account = exchange.perpetual.account(await signIn(page))
  await page.clock.install()
  // Left for the caller to open: three of the tests first set isAccepted or place a position,
  // which the page should find when it is opened.
  return { account, open: () => openRoute(page, 'perpetualPage', { chart: 'BTC-USDT' }) }
}

async function setLeverage(page: Page, leverage: string) {
  await type(field(editSheetOf(page), 'Leverage'), leverage)
  await press(editSheetOf(page), 'Confirm')
  // Waits for the sheet to go, since callers read the account or press the sheet beneath it right
  // afterwards.
  await expect(editSheetOf(page)).toBeHidden()
}

test('a trader opens, changes and closes a perpetual position, and the books say the same', async ({
  page,
  exchange,
}) => {
  test.slow()
  const { account, open } = await openPage(page, exchange)
  const sheet = sheetOf(page)
  const edit = editSheetOf(page)
  const cards = sheet.getByTestId('trade-card')
  // A function rather than a value, so that expect.poll can read the plans afresh. Take profit has
  // strategyType 1 and stop loss 2; without a holding the result is undefined.
  const triggers = () =>
    account.holdings[0]?.plans.map((plan) => [plan.strategyType, plan.priceType, plan.triggerPrice])
  await open()

  await test.step('the risk notice, margin type and leverage', async () => {
    await press(page, 'Buy')
    await press(page, 'Accept and proceed')
    const marginType = sheet.getByRole('button', { name: 'Switch from Isolated' })
    // The second tap must neither ask again after a refusal, nor switch the account back.
    exchange.faults.refuse('updateMarginType', { text: '{"code":500,"message":"Not now"}' }, 1)
    for (const _ of ['refused', 'accepted']) {
      // A trial click presses nothing: it waits until the button is there, still and uncovered, so
      // that the double tap does not start too early.
      await marginType.click({ trial: true })
      await doubleTap(marginType)
    }
    await expect(sheet.getByRole('button', { name: 'Switch from Cross' })).toBeVisible()
    await press(sheet, 'Leverage 20')
    await setLeverage(page, '10')
    expect(account.setting(exchange.perpetual.contract('BTC-USDT'))).toEqual({ leverage: 10, marginType: 1 })
  })

  await test.step('a market order in coins, with both triggers, through the confirm page', async () => {
    await field(sheet, 'Amount').click()
    await page.keyboard.type('0.05')
    await sheet.getByRole('checkbox', { name: 'TP/SL' }).click()
    // The trailing dot is an unfinished number; the plan below must still hold '99000'.
    await type(field(sheet, 'Take Profit Price (USDT)'), '99000.')
    await press(sheet.getByTestId('slPrice'), 'Switch from Last price')
    // A buy's stop has to lie under the price of about 87,000, so 90,000 is turned down with a
    // range that ends in the eighty thousands.
    await type(field(sheet, 'Stop Loss Price (USDT)'), '90000')
    await expect(sheet.getByRole('alert')).toContainText('SL must be within the range of 0.0 ~ 8')
    await type(field(sheet, 'Stop Loss Price (USDT)'), '80000.5')
    await press(sheet, 'Buy')
    await expect(sheet).toContainText('BTC/USDTBuyCross 10X')
    await expect(row(sheet, 'Amount(BTC)')).toContainText('0.050')
    await expect(row(sheet, 'Take Profit(USDT)')).toContainText('99,000.0')
    await expect(row(sheet, 'Stop Loss(USDT)')).toContainText('80,000.5')
    await press(sheet, 'Confirm')
    // The emptied field shows that the order went through. The account is read without polling
    // next, so this wait has to come first.
    await expect(field(sheet, 'Stop Loss Price (USDT)')).toHaveValue('')
    expect(account.holdings.map(({ contract, side, amount }) => [contract.code, side, `${amount}`])).toEqual([
      ['BTC-USDT', 1, '0.05'],
    ])
    expect(triggers()).toEqual([
      [1, 1, '99000'],
      [2, 2, '80000.5'],
    ])
  })

  await test.step('a limit sale in USDT, without the confirm page', async () => {
    await press(sheet, 'Settings')
    await sheet.getByRole('switch', { name: 'Open order confirmation' }).click()
    await press(sheet, 'Close')
    await press(sheet, 'Sell')
    await press(sheet, 'Switch from Market')
    await expect(field(sheet, 'Price (USDT)')).toBeFocused()
    await type(field(sheet, 'Price (USDT)'), '95000')
    await press(sheet, 'Switch from BTC')
    // 1,900 USDT at 95,000 is 0.02 BTC. The ticket counts in thousandths of a coin, hence the
    // volume of 20.
    await type(field(sheet, 'Total'), '1900')
    // PnL is a percentage of the margin here: at 10X, a loss of 50% is a move of 5%, and for a
    // sale that is upwards, 95,000 × 1.05 = 99,750.
    await type(field(sheet.getByTestId('slPrice'), 'PnL'), '-50')
    await expect(field(sheet, 'Stop Loss Price (USDT)')).toHaveValue('99,750.0')
    await press(sheet, 'Sell')
    await expect
      .poll(() => account.tickets[0]?.record())
      .toMatchObject({
        symbol: 'btc-usdt',
        side: '2',
        price: '95000',
        volume: '20',
        preConditionOrders: [{ strategyType: '2', triggerPrice: '99750.0' }],
      })
  })

  await test.step('the profit moves; leverage and triggers change', async () => {
    await press(sheet, 'Position')
    await press(sheet, 'Wallet')
    exchange.market.setPrice('BTC', 90_000)
    // 0.05 BTC bought near 87,000 earns about 150 USDT at 90,000, some 34% of a margin of 435 at
    // 10X. The pattern leaves room for the price to walk.
    await expect(cards).toContainText(/\+1\d\d\.\d+\+\d\d\.\d\d%/)
    await press(cards, 'Details')
    await press(sheet, 'Leverage')
    await setLeverage(page, '25')
    await expect(sheet).toContainText('Cross 25X')
    expect(account.holdings[0]?.leverage).toBe(25)
    await press(sheet, 'TP/SL')
    await type(field(edit, 'Take Profit Price (USDT)'), '98000')
    await type(field(edit, 'Stop Loss Price (USDT)'), '')
    await press(edit, 'Confirm')
    await expect.poll(triggers).toEqual([[1, 1, '98000.0']])
    await press(edit, 'Close')
    await expect(edit).toBeHidden()
    await expect(row(sheet, 'Take profit (USDT)')).toContainText('98,000.0')
  })

  await test.step('a part is closed at a limit', async () => {
    await sheet.getByText('Close', { exact: true }).click()
    await press(sheet, 'Switch from Market')
    await type(field(sheet, 'Price (USDT)'), '93000')
    await type(field(sheet, 'Amount'), '0.02')
    await press(sheet, 'Close Order')
    await confirmDialog(page)
    await expect
      .poll(() => account.tickets[1]?.record())
      .toMatchObject({ side: '2', price: '93000', volume: '20' })
    // Over the limit of 93,000, which fills the closing order, but under the sale at 95,000 and
    // the take profit at 98,000, which have to stay for the next step.
    exchange.market.setPrice('BTC', 93_300)
    await expect(row(cards, 'Amt.(BTC)')).toContainText('0.03')
    exchange.market.setPrice('BTC', 90_000)
  })

  await test.step('one order is cancelled, then all', async () => {
    await openTab(page, /^Orders/)
    await expect(cards).toHaveCount(2)
    await expect(cards.filter({ hasText: 'TP/SL' })).toContainText('98,000.0')
    await press(cards.filter({ hasText: '95,000.0' }), 'Details')
    await expect(row(sheet, 'Stop Loss (USDT)')).toContainText('99,750.0')
    await press(sheet, 'Cancel Order')
    await confirmDialog(page)
    await expect(cards).toHaveCount(1)
    // The take profit is no ticket, so this list is empty though one card remains.
    expect(account.tickets).toEqual([])
    await press(sheet, 'Cancel All')
    await confirmDialog(page)
    await expect(sheet.getByText('No pending orders')).toBeVisible()
    expect(triggers()).toEqual([])
  })

  await test.step('the rest is closed at the market', async () => {
    await openTab(page, /^Position ?1$/)
    await press(cards, 'Close Order')
    // More than the position has: 0.05 less the 0.02 closed leaves 0.03, and the field corrects 9
    // to that.
    await type(field(sheet, 'Amount'), '9')
    await expect(field(sheet, 'Amount')).toHaveValue('0.03')
    await press(sheet, 'Close Order')
    await confirmDialog(page)
    await expect(sheet.getByText('No positions')).toBeVisible()
    // Oldest first, in thousandths of a coin: 50 bought, then 20 and 30 closed, which add up to
    // the 50.
    expect(account.trades.map(({ type, dealVolume }) => [type, dealVolume])).toEqual([
      [2, '50'],
      [4, '20'],
      [5, '30'],
    ])
  })

  await test.step('both histories tell of it', async () => {
    await openTab(page, /^Position History/)
    await press(cards, 'Details')
    await expect(sheet).toContainText('All executed')
    await expect(row(sheet, 'Closed amount (BTC)')).toContainText('0.050')
    await press(sheet, 'Close')
    await openTab(page, /^Trade History/)
    await expect(cards).toHaveCount(3)
    await press(cards.nth(1), 'Details')
    await expect(sheet).toContainText('SellLimit')
    await expect(row(sheet, 'Price (USDT)')).toContainText('93,000.0')
  })

  await test.step('the hidden toasts leave nothing below the window to scroll to', async () => {
    expect(await page.evaluate(() => document.body.scrollHeight - innerHeight)).toBe(0)
  })
})

test('an order keeps its stop while the amount is corrected and money is transferred', async ({
  page,
  exchange,
}) => {
  const { account, open } = await openPage(page, exchange)
  const sheet = sheetOf(page)
  const [amount, stop] = [field(sheet, 'Amount'), field(sheet, 'Stop Loss Price (USDT)')]
  account.isAccepted = true
  await open()
  await press(page, 'Buy')
  await amount.click()
  await page.keyboard.type('0.05')
  await sheet.getByRole('checkbox', { name: 'TP/SL' }).click()
  await type(stop, '80000')
  await amount.click()
  // The text goes from 0.05 over 0.0 and 0. to 0.02, so the amount is worth nothing for a moment,
  // and the stop must outlast that.
  for (const key of ['End', 'Backspace', 'Backspace', '0', '2']) await page.keyboard.press(key)
  await expect(stop).toHaveValue('80,000')

  await press(sheet, 'Alerts')
  await expect(page).toHaveURL(/alertPage/)
  await expect(sheet).toBeHidden()
  await page.goBack()
  await expect(stop).toHaveValue('80,000')
  await sheet.getByRole('button', { name: /Add Funds/ }).click()
  await expect(page).toHaveURL('/transferPage')
  await expect(sheet).toBeHidden()
  await page.goBack()
  await expect(stop).toHaveValue('80,000')
  await expect(amount).toHaveValue('0.020')
  await press(sheet, 'Buy')
  await expect(row(sheet, 'Stop Loss(USDT)')).toContainText('80,000.0')
  await press(sheet, 'Confirm')
  await expect(stop).toHaveValue('')
  expect(account.holdings.map(({ amount, plans }) => [`${amount}`, plans[0]?.triggerPrice])).toEqual([
    ['0.02', '80000'],
  ])
})

test('a double tap beside a drawer closes only the drawer, and one on Close All asks once', async ({
  page,
  exchange,
}) => {
  const { account, open } = await openPage(page, exchange)
  const sheet = sheetOf(page)
  account.isAccepted = true
  const contract = exchange.perpetual.contract('BTC-USDT')
  exchange.perpetual.open(account, contract, { side: 1, volume: new BigNumber(100), attached: [] })
  await open()
  await press(page, 'Buy')
  await press(sheet, 'Settings')
  await sheet.getByRole('switch', { name: 'Cancel order confirmation' }).click()
  await Promise.all([page.waitForResponse(/user\/setting\/detail/), press(sheet, 'Close')])
  await press(sheet, 'Position')

  const closeAll = sheet.getByText('Close All', { exact: true })
  await closeAll.click({ trial: true })
  await page.getByTestId('product-title').getByRole('button', { name: /BTC/ }).click()
  await page.getByPlaceholder('Search').click({ trial: true })
  // The first tap closes the drawer that covers the sheet; the second must not reach the Close All
  // beneath, which no longer asks for confirmation.
  await doubleTap(closeAll)
  await closeAll.click({ trial: true })
  expect(account.holdings).toHaveLength(1)
  // Nor does it try again what has just been refused.
  exchange.faults.refuse('/swap/future/position/all', { text: '{"code":500,"message":"Not now"}' }, 1)
  // Only one refusal was set up. Were the second tap sent too, it would succeed and the position
  // would be gone.
  await doubleTap(closeAll)
  await closeAll.click({ trial: true })
  expect(account.holdings).toHaveLength(1)
  await closeAll.click()
  await expect(sheet.getByText('No positions')).toBeVisible()
})

test('an isolated position gets more margin, and is liquidated while its owner watches', async ({
  page,
  exchange,
}) => {
  const { account, open } = await openPage(page, exchange)
  const sheet = sheetOf(page)
  const edit = editSheetOf(page)
  account.isAccepted = true
  const contract = exchange.perpetual.contract('BTC-USDT')
  exchange.perpetual.open(account, contract, { side: 1, volume: new BigNumber(100), attached: [] })
  await open()
  await press(page, 'Position')
  await press(sheet, 'Details')

  await press(sheet, 'Margin')
  // 200 USDT over 0.1 BTC give the price 2,000 more room before liquidation.
  await type(field(edit, 'Margin (USDT)'), '200')
  await expect(row(edit, 'Adjusted Liquidation Price')).toContainText(/8[23],\d{3}\.\d\d/)
  await press(edit, 'Confirm')
  await expect(edit).toBeHidden()
  expect(account.holdings[0]?.extra.toFixed()).toBe('200')

  await press(sheet, 'TP/SL')
  await expect(edit).toBeVisible()
  // Far under the liquidation price seen above, so the exchange closes the position while its
  // TP/SL sheet is open. That sheet has to give way to a notice.
  exchange.market.setPrice('BTC', 75_000)
  await expect(page.getByText('Position no longer exist')).toBeVisible()
  await expect(edit).toBeHidden()
  await press(page, 'OK')
  await expect(sheet.getByText('No positions')).toBeVisible()
  await openTab(page, /^Trade History/)
  await expect(sheet.getByTestId('trade-card')).toHaveCount(2)
  await press(sheet.getByTestId('trade-card').first(), 'Details')
  await expect(sheet).toContainText('Liquidated')
})
