/*
 * Moves through the app by tabs, banner links, the browser's history, a swipe and the keyboard,
 * and checks where each step ends: the address, what is open and what has the focus. Several tests
 * open one thing over another and expect a step back or Escape to close just the topmost. The
 * banner tests change the exchange's content before the home tab is loaded, and the web page tests
 * look into the frame that shows the linked page.
 */
import type { Page } from '@playwright/test'
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import type { Exchange } from '../exchange/Exchange'
import { expect, openRoute, signIn, test } from './app'

type Link = { nativePage: string; nativeText?: string; hrefNative?: string }

/** Puts links on the home tab, as the exchange does with its banners. */
function advertise({ content }: Exchange, ...links: Link[]) {
  // Binding keeps the former method together with its object. Calling `content.banners` inside the
  // replacement would call the replacement itself without end.
  const usual = content.banners.bind(content)
  // Each link overrides the fields of the usual banner at the same place, and `sort` follows the
  // order of the arguments, so the first link is Promotion 1.
  content.banners = (language, host) =>
    links.map((link, sort) => ({ ...usual(language, host)[sort]!, ...link, sort }))
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const banner = (page: Page, number: number) => page.getByRole('button', { name: `Promotion ${number}` })
const backArrow = (page: Page) => page.getByRole('button', { name: /^Back/ })
const webPage = (page: Page) => page.frameLocator('iframe[title="Web page"]')

test('walks through the tabs and back by button, by browser and by swipe', async ({ page, context }) => {
  await page.goto('/')
  await tab(page, 'Market').click()
  await expect(page).toHaveURL('/marketTab')
  await tab(page, 'Assets').click()
  // Nobody is signed in, so the login page comes up instead of the assets. It has no tab bar, as
  // the next check shows, and the way back leads to the market.
  await expect(page).toHaveURL('/loginPage')
  await expect(tab(page, 'Market')).toHaveCount(0)
  await page.goBack()
  await expect(page).toHaveURL('/marketTab')
  await tab(page, 'Yavro').click()
  await expect(page).toHaveURL('/')

  await tab(page, 'Trade').click()
  await expect(page).toHaveURL('/productPage')
  await expect(page.getByTestId('trade-sheet')).toBeVisible()
  // The swipe starts over the chart, which would otherwise capture it.
  await page.frameLocator('iframe[title="Price chart"]').locator('body[data-state="ready"]').waitFor()
  // Playwright's mouse sends no touches, so the swipe goes through the DevTools protocol, which
  // needs a Chromium browser.
  const touch = await context.newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((x) => ({ x, y: 250 })) })
  // The finger comes down 5 pixels from the left edge and then moves right; the closing touchEnd
  // carries no points.
  await send('touchStart', 5)
  for (const x of [60, 120, 180, 240, 300, 350]) await send('touchMove', x)
  await send('touchEnd')
  await expect(page).toHaveURL('/')
  // The order sheet has come along, over the menu.
  await page.keyboard.press('Escape')
  await expect(tab(page, 'Yavro')).toHaveAttribute('aria-selected', 'true')
})

test('opens the screen and product that a link of the server names', async ({ page, exchange }) => {
  advertise(exchange, { nativePage: 'spotPage/ETHUSDT_CC' }, { nativePage: 'withdrawPage/USDT' })
  await openRoute(page, 'homeTab')
  await banner(page, 1).click()
  await expect(page).toHaveURL('/spotPage')
  // The address names only the screen. Which product it shows is seen from the charts that the
  // page has subscribed to at the exchange.
  await expect
    .poll(() => exchange.quotes.subscriptions.flatMap(({ charts }) => charts))
    .toContain('ETHUSDT_CC')
  await page.goBack()
  await banner(page, 2).click()
  // Withdrawing needs a signed-in user, so this link ends at the login page.
  await expect(page).toHaveURL('/loginPage')
})

test('shows the user a menu that leads on and that the browser closes', async ({ page }) => {
  await signIn(page)
  await openRoute(page, 'homeTab')
  const open = () => page.getByRole('button', { name: 'Account', exact: true }).click()
  const link = page.getByRole('button', { name: 'About Us', exact: true })
  await open()
  await expect(page.getByText('UID: 100001')).toBeInViewport()
  await page.getByRole('button', { name: 'Edit profile' }).click()
  const save = page.getByRole('button', { name: 'Save' })
  await expect(save).toBeVisible()
  // The dialog takes the first press, so no page comes that Playwright could wait for.
  await page.goBack({ timeout: 1000 }).catch(() => {})
  await expect(save).toHaveCount(0)
  // Going back has closed the dialog alone; the menu under it takes the next step back for itself.
  await expect(link).toBeInViewport()
  await page.goBack()
  await expect(link).toHaveCount(0)
  await open()
  await link.click()
  await page.getByRole('button', { name: 'Terms of Service' }).click()
  await expect(page.getByText('Service Agreement')).toBeVisible()
  await backArrow(page).click()
  await expect(page).toHaveURL('/about')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('talks with the pages of the exchange and keeps its secrets from others', async ({ page, exchange }) => {
  await signIn(page)
  // An origin includes the host name, so a page under `localhost` is foreign to an app opened
  // under another name, even if the same server answers.
  const foreign = `http://localhost:${exchange.port}/lotteryEvent/`
  const advert = {
    nativePage: `activityDetailPage/x?img=${foreign}`,
    nativeText: 'Look',
    hrefNative: 'about',
  }
  advertise(exchange, { nativePage: 'predictionPage' }, advert)
  await openRoute(page, 'homeTab')
  const open = async (number: number, name: string) => {
    // Press and check are repeated together, because a banner in a carousel can move away under
    // the press. The short timeout lets the next attempt start soon.
    await expect(async () => {
      await banner(page, number).click()
      await expect(page).toHaveURL(`/${name}`, { timeout: 1000 })
    }).toPass()
  }
  await open(1, 'predictionPage')
  const own = webPage(page)
  await expect(own.getByText('Signed in')).toBeVisible()
  await own.getByRole('button', { name: 'Passkey state' }).click()
  await expect(own.getByText('"unavailable"')).toBeVisible()
  await own.getByRole('button', { name: 'Next step' }).click()
  // The arrow is offered to the web page first, which goes back from its next step to Step 1. Only
  // the second press leaves the screen.
  await backArrow(page).click()
  await expect(own.getByText('Step 1')).toBeVisible()
  await page.waitForTimeout(700) // A page that didn't answer would be left by now.
  await expect(page).toHaveURL('/predictionPage')
  await backArrow(page).click()
  await expect(page).toHaveURL('/')

  await open(2, 'activityDetailPage')
  // The same user is signed in, yet the foreign page sees a guest, and its request for a passkey
  // fails.
  await expect(webPage(page).getByText('Guest')).toBeVisible()
  await webPage(page).getByRole('button', { name: 'Sign with passkey' }).click()
  await expect(webPage(page).getByText('"fail"')).toBeVisible()
  // The button under the page comes from the link itself: `nativeText` is its label and
  // `hrefNative` the screen it opens.
  await page.getByRole('button', { name: 'Look' }).click()
  await expect(page).toHaveURL('/about')
})

test('the keyboard gets to what can be seen, and into an open menu until Escape closes it', async ({
  page,
}) => {
  await signIn(page)
  await openRoute(page, 'homeTab')
  const account = page.getByRole('button', { name: 'Account', exact: true })
  const logout = page.getByRole('button', { name: 'Logout' })
  /** The closed menu lies beside the screen, a carousel's copies beside its pages, and the screen under an open menu. */
  const tabThrough = async (presses: number) => {
    for (let press = 0; press < presses; press += 1) {
      await page.keyboard.press('Tab')
      // `closest` starts with the focused element itself, so a hidden element is found as well as
      // one inside a hidden part.
      expect(await page.evaluate(() => !!document.activeElement?.closest('[aria-hidden=true]'))).toBe(false)
    }
  }

  await page.keyboard.press('Tab')
  await expect(account).toBeFocused()
  await tabThrough(13)

  await account.focus()
  await page.keyboard.press('Enter')
  await expect(logout).toBeInViewport()
  await page.keyboard.press('Tab')
  // The first Tab after opening must lead into the menu and not on to the next button of the
  // covered screen.
  await expect(page.getByRole('button', { name: 'Edit profile' })).toBeFocused()
  await tabThrough(20)

  // The key closes one thing at a time.
  await page.getByRole('button', { name: 'Edit profile' }).click()
  const save = page.getByRole('button', { name: 'Save' })
  await expect(save).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(save).toHaveCount(0)
  await page.waitForTimeout(500) // A menu that closed as well would be out of sight by now.
  await expect(logout).toBeInViewport()
  await page.keyboard.press('Escape')
  await expect(logout).toHaveCount(0)
  // Closing the menu gives the focus back to the button that opened it.
  await expect(account).toBeFocused()
})

test('Escape closes the markets over an order sheet, and then the sheet; the keyboard skips what it covers', async ({
  page,
}) => {
  await openRoute(page, 'productPage')
  const sheet = page.getByTestId('trade-sheet')
  const markets = page.getByPlaceholder('Search')
  await page.getByRole('button', { name: 'Buy', exact: true }).click()
  const product = sheet.getByRole('button', { name: /^BTC\/USDT/ })
  await page.waitForTimeout(600) // The sheet takes no press in its first moment.
  await page.keyboard.press('Tab')
  await expect(product).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(markets).toBeInViewport()
  await page.keyboard.press('Escape')
  await expect(markets).not.toBeInViewport()
  // The markets were opened from this button, so the focus returns to it, and the next Escape is
  // for the sheet.
  await expect(product).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(sheet).toHaveCount(0)
  await expect(page).toHaveURL('/productPage')
})

test('the focus goes along with an order and its position, and back to the bar', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  // Both are limit orders, so that they wait in the list; with two of them a card remains after
  // one is cancelled.
  placeMarginTrade(exchange, user, 'ETHUSDT', { limit: 1500 })
  placeMarginTrade(exchange, user, 'BTCUSDT', { limit: 50_000 })
  await openRoute(page, 'productPage', { chart: 'ETHUSDT' })
  const sheet = page.getByTestId('trade-sheet')
  const bar = page.getByRole('button', { name: 'Buy', exact: true })
  // Focuses the first match and presses Enter, so the focus starts where somebody using the
  // keyboard would have left it.
  const press = async (name: string | RegExp, role: 'button' | 'tab' = 'button') => {
    await page.getByRole(role, { name, exact: true }).first().focus()
    // What has just come up takes no key for its own yet.
    await page.waitForTimeout(1300)
    await page.keyboard.press('Enter')
  }
  /** The next stop is the first one of what has just opened. */
  const expectNext = async (name: string | RegExp) => {
    // The focus must already be in the sheet before the Tab; otherwise the next stop would say
    // nothing about where it was put.
    await expect(sheet.locator(':focus')).toHaveCount(1)
    await page.keyboard.press('Tab')
    await expect(sheet.locator(':focus')).toHaveAccessibleName(name)
  }
  await press('Buy')
  await expectNext(/^ETH\/USDT/)
  await press('Buy')
  // The second Buy has brought up the confirmation, whose first stop is 'Close'. Escape then
  // returns to the form, which starts with the product again.
  await expectNext('Close')
  await page.keyboard.press('Escape')
  await expectNext(/^ETH\/USDT/)
  await press('Position')
  await expectNext('Margin')
  await press(/^Orders/, 'tab')

  // The button goes with its order.
  await press('Cancel Order')
  await press('Confirm')
  await expect(page.getByTestId('trade-card')).toHaveCount(1)
  // The focused button has been removed along with its order. The focus must have been put
  // elsewhere in the sheet, or Tab would go on from outside it.
  await page.keyboard.press('Tab')
  await expect(sheet.locator(':focus')).toHaveCount(1)

  await page.keyboard.press('Escape')
  await expect(sheet).toHaveCount(0)
  // The sheet was opened from this button; the presses on Position and Orders since then don't
  // change where the focus returns.
  await expect(bar).toBeFocused()
})
