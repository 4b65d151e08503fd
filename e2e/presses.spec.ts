/*
 * Taps on trade buttons with a timed finger and counts what reaches the exchange, so that quick
 * single taps count and stray second taps do not. The table of kinds runs the same tests over four
 * products; the later tests work on the rows, the form and the menu around the margin page. Where
 * a test changes settings, it does so before start signs in and opens the page. Positions or
 * orders are mostly read after a wait, which gives an unwanted request time to arrive.
 */
import type { Locator, Page } from '@playwright/test'
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import type { Exchange } from '../exchange/Exchange'
import type { User } from '../exchange/Users'
import { expect, openRoute, signIn, test } from './app'
import { fingerOn, placeOf } from './doubleTap'

const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true })
/**
 * Not exact, so that 'Margin' also finds a longer label such as 'Margin (USDT)'.
 */
const field = (within: Page | Locator, name: string) => within.getByRole('textbox', { name })

/** Before the app is opened. */
const setSettings = (exchange: Exchange, data: Record<string, boolean>) =>
  exchange.faults.refuse('setting/detail', { text: JSON.stringify({ code: 200, data }) })

/**
 * What the generic tests need of each product. orders counts different things, such as received
 * orders or open positions, so the tests compare it with an earlier count and not across kinds.
 */
const kinds = [
  {
    kind: 'spot',
    open: (page: Page) => openRoute(page, 'spotPage', { chart: 'SOLUSDT_CC' }),
    entry: 'Total',
    typed: '100',
    buy: 'Buy',
    orders: (exchange: Exchange, user: User) => exchange.spot.received(user).length,
  },
  {
    kind: 'margin',
    open: (page: Page) => openRoute(page, 'productPage', { chart: 'ETHUSDT' }),
    entry: 'Margin',
    typed: '100',
    buy: 'Buy',
    orders: (exchange: Exchange, user: User) => exchange.margin.positions(user, false).length,
  },
  {
    kind: 'perpetual',
    open: (page: Page) => openRoute(page, 'perpetualPage', { chart: 'BTC-USDT' }),
    entry: 'Amount',
    typed: '0.5',
    buy: 'Buy',
    orders: (exchange: Exchange, user: User) => exchange.perpetual.account(user).trades.length,
  },
  {
    kind: 'Flarion',
    open: (page: Page) => openRoute(page, 'optionsPage', { chart: 'BTCUSDT_1' }),
    entry: 'Invest',
    typed: '10',
    buy: 'Up',
    orders: (exchange: Exchange, user: User) => exchange.binary.betsOf(user).length,
  },
]
const off = { confirmPlace: false, spotConfirmPlace: false, perpetualConfirmPlace: false, gameConfirm: false }

async function start(page: Page, exchange: Exchange, open: (page: Page) => Promise<void>) {
  const user = await signIn(page)
  // Otherwise the first press on the perpetual page would bring up the risk notice and not the
  // form.
  exchange.perpetual.account(user).isAccepted = true
  await page.clock.install()
  await open(page)
  return user
}

for (const { kind, open, entry, typed, buy, orders } of kinds) {
  test(`${kind}: each tap counts, two a second, from the page to the order`, async ({ page, exchange }) => {
    const user = await start(page, exchange, open)
    const before = orders(exchange, user)
    const sheet = sheetOf(page)
    await button(page, buy).click({ trial: true })
    const finger = await fingerOn(page)
    await finger.tap(button(page, buy))
    await finger.tap(field(sheet, entry))
    await field(sheet, entry).fill(typed)
    await finger.wait(430)
    await finger.tap(button(sheet, buy))
    await finger.tap(button(sheet, 'Confirm'))
    await finger.wait(1000)
    expect(orders(exchange, user) - before).toBe(1)
  })

  // With confirmation on, the first tap of a pair opens the confirm page and the second must not
  // press Confirm, so nothing is sent. With it off, the first tap sends and the second must not
  // send again, so there is one order.
  for (const asks of [true, false]) {
    test(`${kind}: a double tap ${asks ? 'sends nothing unread' : 'sends one order'}`, async ({
      page,
      exchange,
    }) => {
      if (!asks) setSettings(exchange, off)
      const user = await start(page, exchange, open)
      const sheet = sheetOf(page)
      await button(page, buy).click({ trial: true })
      const finger = await fingerOn(page)
      for (const gap of [150, 300]) {
        // Taken anew for each gap, as the first round leaves an order behind when confirmation is
        // off.
        const before = orders(exchange, user)
        await finger.doubleTap(button(page, buy).last(), gap)
        await finger.wait(1500)
        expect(orders(exchange, user) - before).toBe(0)
        await field(sheet, entry).fill(typed)
        await finger.doubleTap(button(sheet, buy), gap)
        await finger.wait(1500)
        expect(orders(exchange, user) - before).toBe(asks ? 0 : 1)
        await finger.tap(button(sheet, 'Close'))
        // When asked, the confirm page is open as well and takes a Close of its own before the
        // sheet.
        if (asks) await finger.tap(button(sheet, 'Close'))
      }
    })
  }
}

test('closes two rows with two taps', async ({ page, exchange }) => {
  setSettings(exchange, { confirmClose: false })
  const user = await start(page, exchange, (opened) => openRoute(opened, 'productPage', { chart: 'ETHUSDT' }))
  for (const code of ['BTCUSDT', 'ETHUSDT', 'SOLUSDT']) placeMarginTrade(exchange, user, code)
  const sheet = sheetOf(page)
  await button(page, 'Position').click()
  const cards = sheet.getByTestId('trade-card')
  await expect(cards).toHaveCount(3)
  const finger = await fingerOn(page)
  await finger.wait(1000)
  for (const left of [2, 1]) {
    // Not awaited yet: the count is watched while the tap is still under way. The next row then
    // moves up to be the first, and its tap must count too, from three rows to two to one.
    const closed = finger.tap(button(cards.first(), 'Close'))
    await expect(cards).toHaveCount(left)
    await closed
    expect(exchange.margin.positions(user, false)).toHaveLength(left)
  }
})

test('taps on Close until a slow answer comes close one row', async ({ page, exchange }) => {
  setSettings(exchange, { confirmClose: false })
  const user = await start(page, exchange, (opened) => openRoute(opened, 'productPage', { chart: 'ETHUSDT' }))
  for (const code of ['BTCUSDT', 'ETHUSDT', 'SOLUSDT']) placeMarginTrade(exchange, user, code)
  await button(page, 'Position').click()
  const cards = sheetOf(page).getByTestId('trade-card')
  await expect(cards).toHaveCount(3)
  const finger = await fingerOn(page, 'close.htm')
  await finger.wait(1000)
  const slow = exchange.faults.hold('close.htm')
  // A fixed point and not a locator, so that the taps go on hitting the same spot when the rows
  // move up.
  const place = await placeOf(button(cards.first(), 'Close'))
  const tap = () => finger.tap(place)
  await tap()
  // By the answer, the next row lies under the finger.
  do await tap()
  while ((await cards.count()) === 3)
  // Released only once the list no longer shows three rows, so the next row is already in place
  // when the answer arrives.
  slow.release()
  await expect(page.getByRole('progressbar')).toHaveCount(0)
  // Two taps right after the answer belong to the impatient series and must not close the second
  // row, hence two of three are left.
  for (const _ of ['first', 'second']) await tap()
  await finger.wait(1000)
  expect(exchange.margin.positions(user, false)).toHaveLength(2)
  // Whoever has looked closes the next one with one tap.
  await tap()
  await finger.wait(1000)
  expect(exchange.margin.positions(user, false)).toHaveLength(1)
})

/** How long somebody waits, in milliseconds, before pressing again what seems slow. */
const impatience = [600, 1000]

for (const [width, side] of [
  [320, 'Buy'],
  [390, 'Sell'],
] as const)
  test(`a second tap on the menu's Trade is none on ${side}, at ${width} points`, async ({
    page,
    exchange,
  }) => {
    setSettings(exchange, off)
    await page.setViewportSize({ width, height: 844 })
    const user = await start(page, exchange, (opened) =>
      openRoute(opened, 'productPage', { chart: 'ETHUSDT' }),
    )
    const sheet = sheetOf(page)
    await button(page, side).click()
    await button(sheet, 'Close').click()
    await expect(sheet).toHaveCount(0)
    const finger = await fingerOn(page)
    for (const gap of impatience) {
      await page.evaluate("journeyDoor.navigate('homeTab')")
      await finger.wait(1000)
      // The second tap falls where the form may have opened by then. Confirmation is off, so on
      // Buy or Sell it could open a position straight away.
      await finger.doubleTap(page.getByRole('tab', { name: 'Trade' }), gap)
      await finger.wait(1500)
      await expect(sheet).toBeVisible()
      expect(exchange.margin.positions(user, false)).toHaveLength(0)
      await finger.tap(button(sheet, 'Close'))
    }
  })

test('a form that is closed at once uncovers buttons that take the next tap', async ({ page, exchange }) => {
  await start(page, exchange, (opened) => openRoute(opened, 'productPage', { chart: 'ETHUSDT' }))
  const sheet = sheetOf(page)
  const { x, y, height } = (await button(page, 'Sell').boundingBox())!
  await page.evaluate("journeyDoor.navigate('homeTab')")
  const finger = await fingerOn(page)
  await finger.wait(1000)
  await finger.tap(page.getByRole('tab', { name: 'Trade' }))
  await finger.tap(button(sheet, 'Close'))
  await expect(sheet).toHaveCount(0)
  // This end of the button lies where the tab was.
  await finger.tap({ x: x + 10, y: y + height / 2 })
  await expect(sheet).toBeVisible()
})

test('a second tap on Position closes no row', async ({ page, exchange }) => {
  setSettings(exchange, { confirmClose: false })
  const user = await start(page, exchange, (opened) => openRoute(opened, 'productPage', { chart: 'ETHUSDT' }))
  for (const code of ['BTCUSDT', 'ETHUSDT', 'SOLUSDT']) placeMarginTrade(exchange, user, code)
  const sheet = sheetOf(page)
  await button(page, 'Position').click()
  await expect(sheet.getByTestId('trade-card')).toHaveCount(3)
  // The sheet's own Close comes first among the buttons of that name, so the last belongs to a
  // row; the trial waits until it can be pressed.
  await button(sheet, 'Close').last().click({ trial: true })
  const finger = await fingerOn(page)
  for (const gap of impatience) {
    await finger.tap(button(sheet, 'Close').first())
    await finger.wait(1000)
    // The second tap may land on a row's Close, which has no confirmation here; three positions
    // must remain.
    await finger.doubleTap(button(page, 'Position'), gap)
    await finger.wait(1500)
    expect(exchange.margin.positions(user, false)).toHaveLength(3)
  }
})
