/*
 * Exercises the trade sheet that lies over the product pages: its positions, its order form, its
 * settings and the link between form and page. Tests open it with openPositions or openForm,
 * change product with pick and switch settings with flip. What page and form follow is checked by
 * their titles and by streamsOf, which lists the charts subscribed to at the exchange and so
 * reveals one that is left over. Several tests send input at the very moment when the sheet opens,
 * closes or changes, to make sure that nothing is ordered or pressed by accident.
 */
import type { Locator, Page } from '@playwright/test'
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import type { Exchange } from '../exchange/Exchange'
import { expect, openRoute, signIn, test } from './app'

/**
 * A locator looks its element up anew at each use, so a sheet kept in a variable still works after
 * it has closed and opened again.
 */
const sheetOf = (page: Page) => page.getByTestId('trade-sheet')
const titleOf = (page: Page) => page.getByTestId('product-title')
const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true })
const switchOf = (page: Page, name: string) => sheetOf(page).getByRole('switch', { name })
const link = 'Link trade drawer and chart'
/** The products whose charts the app has subscribed to. */
const streamsOf = (exchange: Exchange) => exchange.quotes.subscriptions.flatMap(({ charts }) => charts).sort()
/**
 * Gives undefined while the sheet has no box, so a poll on it simply goes on.
 */
const heightOf = async (page: Page) => (await sheetOf(page).boundingBox())?.height

async function openPositions(page: Page) {
  await signIn(page)
  await openRoute(page, 'productPage', { chart: 'BTCUSDT' })
  await page.getByRole('button', { name: 'Position', exact: true }).click()
  return sheetOf(page)
}

async function openForm(page: Page, chart: string) {
  await openRoute(page, 'productPage', { chart })
  await button(page, 'Buy').click()
}

/**
 * It toggles and doesn't set: a second call with the same name restores the first state. The order
 * form must be open, as the settings are reached from it.
 */
async function flip(page: Page, ...names: string[]) {
  await button(sheetOf(page), 'Settings').click()
  for (const name of names) await switchOf(page, name).click()
  await button(sheetOf(page), 'Close').click()
}

/** Picks another product for the order form in the market drawer. */
async function pick(page: Page, name: RegExp, tabs = ['Margin', 'Crypto']) {
  // The form's product button is found by the kind its name ends with, so this works from a margin
  // as well as from a Flarion product.
  await button(sheetOf(page), / (Margin|Flarion)$/).click()
  // Order matters: the first tab chooses the kind and the next one a group within it. Flarion is
  // picked with its one tab alone.
  for (const tab of tabs) await page.getByRole('tab', { name: tab, exact: true }).click()
  // The per cent sign tells a row of the market list from other buttons that begin with the same
  // coin, such as the title of the page.
  await button(page, name).filter({ hasText: '%' }).first().click()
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
  // Polled until the sheet has finished growing to the full height of the window.
  await expect.poll(() => heightOf(page)).toBe(page.viewportSize()?.height)
  await sheet.getByRole('button', { name: 'Close', exact: true }).click()
  await expect(sheet).toBeHidden()
})

test('the panel makes way for a transfer and comes back as it was', async ({ page }) => {
  const sheet = await openPositions(page)
  await sheet.getByRole('tab', { name: 'Spot', exact: true }).click()
  await button(titleOf(page), 'Back').click()
  await page.getByRole('button', { name: 'Account', exact: true }).click()
  await page.getByRole('button', { name: 'Transfer', exact: true }).last().click()
  await expect(page).toHaveURL('/transferPage')
  await expect(sheet).toBeHidden()
  // Going back must restore the sheet by itself, on the Spot tab chosen before and not on Margin,
  // where it first opened.
  await page.goBack()
  await expect(sheet.getByRole('tab', { name: 'Spot', exact: true })).toHaveAttribute('aria-selected', 'true')
})

test('a form on its way out takes no second tap, whatever passes under the finger', async ({ page }) => {
  await signIn(page)
  await openForm(page, 'BTCUSDT')
  const funds = button(sheetOf(page), /Add Funds$/)
  // Waits for the form to come to rest without pressing anything. Otherwise the count below could
  // be taken while the sheet is still on its way in.
  await funds.click({ trial: true })
  // Not awaited here, since it resolves only after the click further down. Awaiting it at once
  // would hang the test.
  const pressable = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // Counts the sheet's buttons that a tap at their centre would reach. elementFromPoint
        // returns the topmost element there, which may be a child of the button, hence contains; a
        // button that is covered or takes no pointer events drops out.
        const count = () => {
          const buttons = [...document.querySelectorAll('[data-testid=trade-sheet] [role=button]')]
          const onTop = buttons.filter((one) => {
            const { x, y, width, height } = one.getBoundingClientRect()
            return one.contains(document.elementFromPoint(x + width / 2, y + height / 2))
          })
          resolve(onTop.length)
        }
        // Listening on the window in the capture phase catches the click before the app does. The
        // count itself waits for the next frame, when the app has had its chance to react.
        addEventListener('click', () => requestAnimationFrame(count), { capture: true, once: true })
      }),
  )
  await funds.click()
  expect(await pressable).toBe(0)
})

test('page and order form follow each other while they are linked', async ({ page, exchange }) => {
  await signIn(page)
  await openForm(page, 'BTCUSDT')
  await pick(page, /^ETH/)
  await expect(sheetOf(page)).toContainText('ETH/USDT')
  await expect(titleOf(page)).toContainText('ETH/USDT')
  // While they are linked, page and form share one product, so a single chart is subscribed to and
  // that of BTC has been given up.
  await expect.poll(() => streamsOf(exchange)).toEqual(['ETHUSDT'])

  await flip(page, link)
  await pick(page, /^SOL/)
  await expect(sheetOf(page)).toContainText('SOL/USDT')
  await expect(titleOf(page)).toContainText('ETH/USDT')
  // Unlinked, the page stays on ETH and the form has gone to SOL, so both charts are needed.
  await expect.poll(() => streamsOf(exchange)).toEqual(['ETHUSDT', 'SOLUSDT'])

  await flip(page, link)
  // On linking again the page takes over the product of the form, not the other way round.
  await expect(titleOf(page)).toContainText('SOL/USDT')
  await button(sheetOf(page), 'Close').click()
  await button(titleOf(page), 'Back').click()
  // With form and page both closed no subscription may remain.
  await expect.poll(() => streamsOf(exchange)).toEqual([])
})

// The last column is the code for Bitcoin on each route, with its own ending for spot and Flarion.
// Flarion has no group tab to choose, hence undefined.
for (const [kind, group, route, action, btc] of [
  ['Margin', 'Crypto', 'productPage', 'Buy', 'BTCUSDT'],
  ['Spot', 'All', 'spotPage', 'Buy', 'BTCUSDT_CC'],
  ['Flarion', undefined, 'optionsPage', 'Up', 'BTCUSDT_1'],
] as const) {
  test(`${kind}: a form that opens takes its page's product, not one that was looked at before`, async ({
    page,
    exchange,
  }) => {
    await signIn(page)
    await openRoute(page, route, { chart: btc })
    await button(page, action).click()
    // With the link off, the choice of ETH further down is made for the page alone, while the form
    // is closed.
    await flip(page, link)
    await button(sheetOf(page), 'Close').click()
    await expect(sheetOf(page)).toBeHidden()

    await button(titleOf(page), /^BTC/).click()
    await page.getByRole('tab', { name: kind, exact: true }).click()
    if (group) await page.getByRole('tab', { name: group, exact: true }).click()
    await button(page, /^ETH/).filter({ hasText: '%' }).first().click()
    await expect(titleOf(page)).toContainText('ETH')
    await button(titleOf(page), 'Back').click()
    // Waits until the page has let go of its chart, so that the second visit starts afresh.
    await expect.poll(() => streamsOf(exchange)).toEqual([])

    await openRoute(page, route, { chart: btc })
    await button(page, action).click()
    await expect(titleOf(page)).toContainText('BTC')
    // The form must show BTC like its page, although ETH was the last product looked at.
    await expect(sheetOf(page)).toContainText('BTC')
  })
}

test('the order form comes back from a transfer on its own product, and buys it', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const sheet = sheetOf(page)
  await openForm(page, 'BTCUSDT')
  // This pick becomes a parameter of the page, which must not be applied again on returning.
  await pick(page, /^ETH/)
  // Unlinked only after ETH has been picked, so the page stays there while the next pick moves the
  // form alone to SOL. The two differ from here on, which makes a mix-up on returning visible.
  await flip(page, link)
  await pick(page, /^SOL/)
  await button(sheet, /Add Funds/).click()
  await expect(page).toHaveURL('/transferPage')
  await expect(sheet).toBeHidden()
  await page.getByRole('textbox', { name: 'Amount' }).fill('100')
  await button(page, 'Confirm Transfer').click()
  await page.getByRole('dialog').getByRole('link').click()
  await expect(page).not.toHaveURL('/transferPage')
  // Two steps back are needed: the first from where the dialog's link led to the transfer page,
  // the second from there to the product page with its form.
  await page.goBack()
  await expect(page).toHaveURL('/transferPage')
  await page.goBack()
  await expect(sheet).toContainText('SOL/USDT')
  await expect(titleOf(page)).toContainText('ETH/USDT')

  await sheet.getByRole('textbox', { name: 'Margin', exact: true }).fill('100')
  await button(sheet, 'Buy').click()
  await button(sheet, 'Confirm').click()
  // The position appears some time after the press, so it is polled. Its code is SOLUSDT, which
  // proves that the form bought its own product and not the page's ETH.
  await expect
    .poll(() => exchange.margin.rows(exchange.margin.positions(user, false), 'en-US'))
    .toMatchObject([{ contractCode: 'SOLUSDT', margin: 100 }])
})

test('a Flarion product gets its prices while page and margin form hold two others', async ({
  page,
  exchange,
}) => {
  await signIn(page)
  await openForm(page, 'ETHUSDT')
  await flip(page, link)
  await pick(page, /^SOL/)
  // The page holds ETH and the margin form SOL, so two charts are in use before Flarion comes in.
  await expect.poll(() => streamsOf(exchange)).toEqual(['ETHUSDT', 'SOLUSDT'])
  await pick(page, /^BTC/, ['Flarion'])
  await expect(sheetOf(page)).toContainText('Flarion')
  // The form has swapped SOL for BTC, and the page's ETH is untouched. The next pick swaps them
  // back.
  await expect.poll(() => streamsOf(exchange)).toEqual(['BTCUSDT', 'ETHUSDT'])
  await pick(page, /^SOL/)
  await expect.poll(() => streamsOf(exchange)).toEqual(['ETHUSDT', 'SOLUSDT'])
})

test('what is typed into a price that the Tab key has reached replaces it', async ({ page }) => {
  await signIn(page)
  await openForm(page, 'BTCUSDT')
  const field = (name: string) => sheetOf(page).getByRole('textbox', { name })
  await expect(field('Price')).toHaveValue(/[1-9]/)
  await button(sheetOf(page), 'Switch from Market').click()
  // Puts the focus behind the price, so that two steps back with Shift+Tab reach it by way of the
  // order type.
  await field('Margin').click()
  // The price is already filled in with a thousands separator, so there is something that typing
  // could wrongly be added to.
  await expect(field('Price')).toHaveValue(/^\d+,\d/)
  for (const _ of ['the order type', 'the price']) await page.keyboard.press('Shift+Tab')
  await page.keyboard.type('86500')
  // Exactly the typed digits: arriving by key must have selected the old price. The '.5' typed
  // next is appended, so the selection is made on arrival and not at each key.
  await expect(field('Price')).toHaveValue('86500')
  await page.keyboard.type('.5')
  await expect(field('Price')).toHaveValue('86500.5')
})

test('a key that is pressed twice or stays down orders nothing on the side that it has just chosen', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  // With this setting off, no confirmation stands between a press and an order, which makes an
  // accidental repeat count. It must be in place before the page asks for its settings.
  const settings = { confirmPlace: false }
  exchange.faults.refuse('setting/detail', { text: JSON.stringify({ code: 200, data: settings }) })
  await openForm(page, 'ETHUSDT')
  const sheet = sheetOf(page)
  await sheet.getByRole('textbox', { name: 'Margin' }).fill('50')
  await page.waitForTimeout(1300)
  const positions = () => exchange.margin.positions(user, false).length
  // The form opens for buying, so Enter on Sell changes the side, and Enter on Buy then changes it
  // back. In both rounds the button that has just been chosen is also the one that would order.
  for (const side of ['Sell', 'Buy']) {
    await button(sheet, side).focus()
    await page.keyboard.press('Enter')
    await page.waitForTimeout(150)
    // The keyboard repeats a key that is down.
    for (let count = 0; count < 20; count += 1) {
      // Calling down again without an up in between sends repeats of the held key. Twenty of them,
      // 100 ms apart, keep it down for about two seconds.
      await page.keyboard.down('Enter')
      await page.waitForTimeout(100)
    }
    await page.keyboard.up('Enter')
    await expect(button(sheet, side)).toHaveAttribute('aria-pressed', 'true')
  }
  expect(positions()).toBe(0)
  // After a pause a single fresh press must order, so the guard against repeats wears off. The
  // focus is still on Buy.
  await page.waitForTimeout(700)
  await page.keyboard.press('Enter')
  await expect.poll(positions).toBe(1)
})

test("a browser's on-screen keyboard doesn't squeeze an edit sheet", async ({ page }) => {
  await signIn(page)
  await openForm(page, 'BTCUSDT')
  await button(sheetOf(page), 'Leverage 1').click()
  // A desktop browser has no on-screen keyboard, so the visible height is overridden and the
  // resize event that would come with it is sent by hand.
  await page.evaluate(() => {
    const view = window.visualViewport!
    Object.defineProperty(view, 'height', { value: 444 })
    view.dispatchEvent(new Event('resize'))
  })
  await expect(page.getByTestId('edit-sheet')).toHaveCSS('max-height', '444px')
})

test('the settings of account and device are there after a restart', async ({ page }) => {
  await signIn(page)
  await openForm(page, 'BTCUSDT')
  // These three are on at first, so one flip turns them off. One of them, the link, is also used
  // by the other tests.
  const flipped = ['Order open confirm', link, 'Input Mode (Margin)']
  await flip(page, ...flipped)
  // Waits for the change to be reported as done; loading the page again sooner could cut it off.
  await expect(page.getByText('Action completed successfully')).toBeVisible()
  await page.goto('/')
  await openForm(page, 'BTCUSDT')
  await button(sheetOf(page), 'Settings').click()
  for (const name of flipped) await expect(switchOf(page, name)).not.toBeChecked()
  // This one wasn't flipped. It shows that the settings were restored one by one and not simply
  // all turned off.
  await expect(switchOf(page, 'Order close confirm')).toBeChecked()
})

test('a session that ends under an open dialog leaves nothing of the position', async ({
  page,
  exchange,
}) => {
  const user = exchange.users.all[0]!
  // The position has to exist before the sheet opens, as the test needs its details and its
  // closing dialog.
  placeMarginTrade(exchange, user, 'SOLUSDT')
  const sheet = await openPositions(page)
  await button(sheet, 'Details').click()
  // The sheet's own button is called Close too, so the last one is taken to reach that of the
  // position.
  await button(sheet, 'Close').last().click()
  await expect(button(page, 'Confirm')).toBeVisible()
  const cookies = await page.context().cookies()
  // The session is found by the browser's cookie and ended on the exchange itself. The page does
  // nothing and must learn of it from outside, with the dialog still open.
  exchange.users.signOut(exchange.users.session(cookies.find(({ name }) => name === 'YVSESSION')?.value))
  await expect(button(page, 'Confirm')).toBeHidden()
  await expect(sheet.getByText('SOL/USDT')).toBeHidden()
  // Only the display is gone: the position itself stays open on the exchange, so neither the
  // dialog's disappearance nor the lost session has closed it.
  expect(exchange.margin.positions(user, false)).toHaveLength(1)
})
