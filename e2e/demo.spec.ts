/*
 * Follows demo and live trading through the page and checks on the exchange that neither touches
 * the other's money or positions. booksOf takes a snapshot of one account, which tests compare
 * with a later one after trading in the other. enterDemo brings the page into demo mode,
 * openDrawer expects BTC/USDT to be shown there, and askToBuy stops at the confirm page, so that a
 * test can confirm the order or leave it. Some tests look at the exchange's quote subscriptions
 * instead, to see that a closed page or form lets go of them.
 */
import type { Locator, Page } from '@playwright/test'
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import type { Exchange } from '../exchange/Exchange'
import type { User } from '../exchange/Users'
import { expect, openRoute, signIn, test } from './app'

const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const titleOf = (page: Page) => page.getByTestId('product-title').last()
const cardsOf = (page: Page) => page.getByTestId('trade-card')
const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true })
const field = (within: Locator, name: string) => within.getByRole('textbox', { name, exact: true })
const badge = (within: Locator) => within.getByText('Demo', { exact: true })
const liveToast = (page: Page) => page.getByText('You’re back in live trading')
/**
 * The blank and the dot ask for more text after the pair, so a bare BTC/USDT and the title
 * BTC/USDT, Demo don't match.
 */
const drawerRow = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}/USDT .`) })

/** The free money and the open positions of the real or the simulated account. */
const booksOf = ({ margin }: Exchange, user: User, isDemo: boolean) => ({
  free: (isDemo ? user.demo : user.margin).free('USDT').toNumber(),
  open: margin.positions(user, isDemo).map(({ ticket }) => `${ticket.product.contractCode} ${ticket.margin}`),
})

async function enterDemo(page: Page) {
  await openRoute(page, 'navPage')
  // The shortcut ignores presses until the first quotes arrive.
  await expect(async () => {
    // Clicks only while the page is still there, so a further try after a slow change of page just
    // looks at the address again.
    if (page.url().endsWith('/navPage')) await button(page, 'Demo Trading').click({ timeout: 2000 })
    await expect(page).toHaveURL('/productPage', { timeout: 1000 })
  }).toPass()
  await expect(badge(titleOf(page))).toBeVisible()
}

async function openDrawer(page: Page) {
  await button(titleOf(page), 'BTC/USDT, Demo').click()
  await page.getByRole('tab', { name: 'Crypto' }).last().click()
  await expect(drawerRow(page, 'BTC')).toBeVisible()
}

async function askToBuy(page: Page, margin: string) {
  const sheet = sheetOf(page)
  await expect(field(sheet, 'Price (USDT)')).toHaveValue(/[1-9]/)
  await field(sheet, 'Margin').click()
  await field(sheet, 'Margin').fill(margin)
  await button(sheet, 'Buy').click()
  await expect(button(sheet, 'Confirm')).toBeVisible()
}

async function lockAndUnlock(page: Page) {
  for (const value of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      // The value is set on the document itself, because nothing hides the page during a test.
      // Without configurable the second round, which sets visible, would throw.
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, value)
  }
}

test('a demo position is opened, followed, protected and closed, with no real money', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  // Gives the live account a position too, so that its snapshot has something for a demo action to
  // disturb.
  placeMarginTrade(exchange, user, 'SOLUSDT')
  const live = booksOf(exchange, user, false)
  const sheet = sheetOf(page)
  await enterDemo(page)
  await openDrawer(page)
  await page.getByRole('search').fill('ethusdt')
  await expect(drawerRow(page, 'ETH')).toBeHidden()
  await page.getByRole('search').fill('eth')
  await drawerRow(page, 'ETH').click()
  await expect(titleOf(page)).toContainText('ETH/USDT')

  await button(page, 'Buy').click()
  await expect(sheet).toContainText('100,000.00')
  await askToBuy(page, '250')
  await expect(badge(sheet)).toBeVisible()
  await button(sheet, 'Confirm').click()
  await button(sheet, 'Position').click()
  // An array of one asks for exactly one card, so the live SOL position would fail here.
  await expect(cardsOf(page)).toHaveText([/ETH\/USDT/])
  const trade = exchange.margin.positions(user, true)[0]!
  const books = () => trade.row('0', 'en-US')

  await lockAndUnlock(page)
  exchange.market.setPrice('ETH', books().opPrice * 1.25)
  // The price was set 25 % above the opening price; the pattern takes 20.00 to 29.99 %, which
  // leaves room for what the price does afterwards.
  await expect(cardsOf(page)).toContainText(/\+2\d\.\d\d%/)
  placeMarginTrade(exchange, user, 'BTCUSDT', { isDemo: true })
  await expect(cardsOf(page)).toHaveCount(2)

  await button(cardsOf(page).filter({ hasText: 'ETH/USDT' }), 'Details').click()
  await expect(badge(sheet)).toBeVisible()
  await button(sheet, 'TP/SL').click()
  await field(page.getByTestId('slPrice'), 'PnL').click()
  await field(page.getByTestId('slPrice'), 'PnL').fill('-40')
  await button(page.getByTestId('edit-sheet'), 'Confirm').click()
  await expect(page.getByTestId('edit-sheet')).toBeHidden()
  // The field took −40 as a percentage of the margin: 40 % of 250 is a loss of 100.
  expect(books().stopLoss).toBe(-100)

  await button(sheet, 'Close').last().click()
  await button(page, 'Confirm').click()
  await expect(cardsOf(page)).toHaveText([/BTC\/USDT/])
  await button(sheet, 'Close All').click()
  await button(page, 'Confirm').click()
  await expect(sheet.getByText('No positions')).toBeVisible()
  await sheet.getByRole('tab', { name: 'History' }).click()
  await expect(cardsOf(page)).toHaveCount(2)
  // Cuts the last two of four digits instead of rounding: 61.9876 is looked for as +61.98.
  await expect(sheet).toContainText(`+${trade.closing!.income.toFixed(4).slice(0, -2)}`)
  expect(booksOf(exchange, user, true).open).toEqual([])
  expect(booksOf(exchange, user, false)).toEqual(live)
})

test('an order left on its confirm page never crosses into the other account', async ({ page, exchange }) => {
  const user = await signIn(page)
  // Both are functions, so each call reads the account as it is then; untouched, practised and
  // traded below are the snapshots.
  const [live, demo] = [false, true].map((isDemo) => () => booksOf(exchange, user, isDemo))
  const sheet = sheetOf(page)
  const untouched = live!()

  await openRoute(page, 'productPage', { chart: 'BTCUSDT' })
  await button(page, 'Buy').click()
  await askToBuy(page, '111')
  // Leaves the live order of 111 unconfirmed. The demo form must come up without it, and nothing
  // that follows in demo mode may place it.
  await button(titleOf(page), 'Back').click()
  await enterDemo(page)
  await expect(sheet).toBeHidden()
  await button(page, 'Buy').click()
  await expect(field(sheet, 'Margin')).not.toHaveValue(/111/)
  await askToBuy(page, '222')
  await button(sheet, 'Confirm').click()
  await askToBuy(page, '333')
  await button(titleOf(page), 'Back').click()
  await expect(liveToast(page)).toBeVisible()
  await expect(sheet).toBeHidden()
  expect(demo!().open).toEqual(['BTCUSDT 222'])
  expect(live!()).toEqual(untouched)

  const practised = demo!()
  await openRoute(page, 'productPage', { chart: 'BTCUSDT' })
  await button(page, 'Buy').click()
  await expect(field(sheet, 'Margin')).toHaveValue(/^111/)
  await expect(badge(page.locator('body'))).toBeHidden()
  // The form has kept 111 but not its confirm page, so Buy is pressed again before Confirm.
  await button(sheet, 'Buy').click()
  await button(sheet, 'Confirm').click()
  await button(sheet, 'Position').click()
  await expect(cardsOf(page)).toHaveText([/111\.00/])
  expect(live!().open).toEqual(['BTCUSDT 111'])
  expect(demo!()).toEqual(practised)

  const traded = live!()
  await button(titleOf(page), 'Back').click()
  await enterDemo(page)
  await expect(field(sheet, 'Margin')).toHaveValue(/^333/)
  await button(sheet, 'Position').click()
  await expect(cardsOf(page)).toHaveText([/222\.00/])
  await button(sheet, 'Close All').click()
  await button(page, 'Confirm').click()
  await expect(sheet.getByText('No positions')).toBeVisible()
  expect(live!()).toEqual(traded)
})

test('over the market tab, after the system’s back, taps on Confirm place one demo order', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  await enterDemo(page)
  // The browser's back leaves demo mode on, unlike the page's own Back button, so the order below
  // is still a demo one.
  await page.goBack()
  await openRoute(page, 'marketTab')
  await page.getByRole('tab', { name: 'Trade', exact: true }).click()
  await askToBuy(page, '50')
  const held = exchange.faults.hold('/api/trade/open.htm')
  // The place is measured while the button is there. The taps go to that point whatever lies under
  // it by then, where a locator's click would wait for the button.
  const { x, y } = (await button(sheetOf(page), 'Confirm').boundingBox())!
  const tap = () => page.mouse.click(x + 5, y + 5)
  await button(sheetOf(page), 'Confirm').click()
  await held.arrived
  // This tap comes while the first request is still held; the later one comes right after its
  // answer.
  await tap()
  // Starts listening before the release, or the answer could come unheard and the wait would time
  // out.
  const answered = page.waitForResponse(/open\.htm/)
  held.release()
  await answered
  await tap()
  await expect(field(sheetOf(page), 'Margin').or(cardsOf(page))).toBeVisible()
  expect(booksOf(exchange, user, true).open).toEqual(['BTCUSDT 50'])
  expect(booksOf(exchange, user, false).open).toEqual([])
})

test('a product picked from a list in demo mode gives up its quotes with its page', async ({
  page,
  exchange,
}) => {
  // Joins the charts of all the exchange's subscriptions, so an empty list means that none of them
  // names a chart any more.
  const charts = () => exchange.quotes.subscriptions.flatMap(({ charts }) => charts)
  await enterDemo(page)
  await page.goBack()
  await openRoute(page, 'marketTab', { defTab: 1 })
  await page.getByRole('tab', { name: 'Crypto' }).last().click()
  await drawerRow(page, 'ETH').last().click()
  await expect(badge(titleOf(page))).toBeVisible()
  await expect.poll(charts).toEqual(['ETHUSDT'])
  await button(titleOf(page), 'Back').click()
  await expect.poll(charts).toEqual([])
})

test('prices move in the demo drawer when the last live tab was Perp', async ({ page, exchange }) => {
  await openRoute(page, 'marketTab', { defTab: 4 })
  await expect(page.getByRole('tab', { name: 'Perp', selected: true })).toBeVisible()
  await enterDemo(page)
  await openDrawer(page)
  exchange.market.setPrice('BTC', 55_500)
  // Takes 55,000 to 55,999, so a small move after the set price doesn't fail the test.
  await expect(drawerRow(page, 'BTC')).toContainText(/55,\d{3}\./)
  await expect(titleOf(page)).toContainText(/55,\d{3}\./)
})

for (const [route, action] of [
  ['spotPage', 'Buy'],
  ['perpetualPage', 'Position'],
  ['optionsPage', 'Up'],
] as const) {
  test(`${action} on ${route} ends demo mode and opens the live sheet`, async ({ page }) => {
    await signIn(page)
    await enterDemo(page)
    await page.goBack()
    await openRoute(page, route)
    await button(page, action).click()
    await expect(liveToast(page)).toBeVisible()
    await expect(sheetOf(page)).toBeVisible()
    await expect(badge(sheetOf(page))).toBeHidden()
  })
}

test('a swipe back ends demo mode, and the form that was open gives up its quotes', async ({
  page,
  context,
  exchange,
}) => {
  const charts = () => exchange.quotes.subscriptions.flatMap(({ charts }) => charts)
  await enterDemo(page)
  await button(page, 'Buy').click()
  await expect.poll(charts).toEqual(['BTCUSDT'])
  // Raw touch events go through the DevTools protocol, which ties this test to Chromium.
  const touch = await context.newCDPSession(page)
  // touchEnd is sent without places, which gives the empty list of points that the protocol asks
  // for once the finger is up.
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((x) => ({ x, y: 40 })) })
  // The swipe starts 5 points from the left edge and goes to 350 in several moves, as a finger
  // would.
  await send('touchStart', 5)
  for (const x of [60, 120, 180, 240, 300, 350]) await send('touchMove', x)
  await send('touchEnd')
  await expect(page).toHaveURL('/navPage')
  await expect.poll(charts).toEqual([])
})
