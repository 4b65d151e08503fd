/*
 * Drives the wallet pages in a browser: deposits, withdrawals, saved addresses, transfers, sending
 * and buying. A test signs in, opens a route and works the page through roles and visible names.
 * Where money moves, it also reads balances or ledger movements straight from the exchange's
 * objects, so a page that merely looks right does not pass. The camera film is shared setup: the
 * browser gets its path as a launch argument, and the scanning test writes the film before the app
 * opens the camera. Several expected sums rest on a start of 25000 USDT in the spot account.
 */
import { readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import type { Page } from '@playwright/test'
import type { Exchange } from '../exchange/Exchange'
import { addAddress } from '../exchange/families/user/profile'
import { chainAddress } from '../exchange/families/wallet/chainAddress'
import { movements } from '../exchange/ledger'
import type { User } from '../exchange/Users'
import config from '../playwright.config'
import { expect, openRoute, signIn, test } from './app'
import { confirmInSheet } from './codes'
import { doubleTap } from './doubleTap'
import { createPasskey } from './passkeys'
import { filmQr, readQr } from './qr'

/**
 * The process id keeps workers that run at the same time from overwriting each other's film.
 */
const film = path.join(tmpdir(), `yavro-camera-${process.pid}.y4m`)
/**
 * The launchOptions given to test.use replace those of the config instead of merging with them, so
 * the configured ones are taken apart here and put back in below.
 */
const { args = [], ...launch } = config.use?.launchOptions ?? {}
test.use({
  permissions: ['camera', 'clipboard-read', 'clipboard-write'],
  launchOptions: {
    ...launch,
    args: [...args, '--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${film}`],
  },
})
// With force, a missing film is no error, as when the scanning test did not run in this worker.
test.afterAll(() => rmSync(film, { force: true }))

/**
 * A string must match the whole name, including its case. For a regular expression Playwright
 * ignores exact, so a pattern needs its own anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true })
const lastWithdrawal = (user: User) => movements(user, ['withdraw'])[0]

/**
 * Picks an option from a sheet of radios. The opener is a pattern because the button's name ends
 * in the current choice, such as "Network, TRC20". Waiting until no radio is left keeps the next
 * step from hitting a sheet that is still closing.
 */
async function choose(page: Page, opener: RegExp, option: string) {
  await button(page, opener).click()
  await page.getByRole('radio', { name: option }).click()
  await expect(page.getByRole('radio')).toHaveCount(0)
}

/**
 * With a passkey, the withdrawals below go through without the confirmation sheet. Ending on the
 * home tab matters too: a finished withdrawal returns to the route opened before it, which the
 * scanning test expects to be "/".
 */
async function givePasskey(page: Page, exchange: Exchange, user: User) {
  await openRoute(page, 'passkeyPage')
  await createPasskey(page, exchange, user)
  await openRoute(page, 'homeTab')
}

test('shows each chain’s deposit address as text and QR code, copies, saves and shares it', async ({
  page,
}) => {
  const user = await signIn(page)
  await openRoute(page, 'depositPage', { coin: 'USDT' })
  await button(page, 'Network, TRC20').waitFor()
  // TRC20 is chosen when the page opens, so ERC20 comes first. That way each round really changes
  // the network, and an address left over from the previous one would be noticed.
  for (const [chain, mainnet] of Object.entries({ ERC20: 'ETH', TRC20: 'TRX' })) {
    const address = chainAddress(user.id, mainnet)
    await choose(page, /^Network/, chain)
    await expect(text(page, address)).toBeVisible()
    // The picture may be redrawn later than the text, so it is captured and decoded again until it
    // yields the new address.
    await expect.poll(async () => readQr(await page.getByTestId('qr-code').screenshot())).toBe(address)
    for (const action of ['Save Picture', 'Share Address']) {
      // The wait starts before the click, since a quick download could otherwise be over before
      // anyone listens.
      const download = page.waitForEvent('download')
      await button(page, action).click()
      expect(await readQr(readFileSync(await (await download).path()))).toBe(address)
    }
    await button(page, 'Copy').click()
    await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(address)
  }
})

test('withdraws to a typed address through the sheet, and finds it in the records', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const address = chainAddress(7, 'ETH')
  await openRoute(page, 'currencyPage', { coin: 'USDT' })
  await button(page, 'Withdraw').click()
  await page.getByRole('radio', { name: /Crypto Network/ }).click()
  await button(page, 'Network, TRC20').waitFor()
  await choose(page, /^Network/, 'ERC20')
  await field(page, 'Address').fill(address)
  // Typed as slowly as by a person, while the sheet of networks has only just closed.
  await field(page, 'Amount').pressSequentially('120.123456', { delay: 50 })
  await expect(page.getByRole('group', { name: 'Fees' })).toContainText('4.0000 USDT')
  // Several buttons can be called "Withdraw", and Playwright refuses to click an ambiguous match.
  // The last one submits the form.
  await button(page, 'Withdraw').last().click()
  await confirmInSheet(page, exchange, user, { fundPassword: 'Fund-2026' })

  await expect(page).toHaveURL('/currencyPage')
  await expect(page.getByTestId('coin-record').first()).toContainText('- 120.1234')
  // The amount is cut to four decimals, not rounded: 120.123456 becomes 120.1234. The fee comes
  // out of it, so 120.1234 - 4 = 116.1234 arrives.
  expect(lastWithdrawal(user)).toMatchObject({
    bankCard: address,
    chain: 'ERC20',
    fee: 4,
    received: 116.1234,
  })
  // Only the amount leaves the account, with no fee on top: 25000 - 120.1234 = 24879.8766.
  expect(user.spot.free('USDT').toFixed()).toBe('24879.8766')
})

test('leads a user without a fund password to a new one, and back to the withdrawal', async ({
  page,
  exchange,
}) => {
  // Changes the exchange's own user in place, and before the sign-in, so that the app meets the
  // user in this state from the start.
  const user = Object.assign(exchange.users.all[0]!, { fundPasswordDigest: '' })
  await signIn(page)
  await openRoute(page, 'withdrawPage', { coin: 'USDT' })
  await button(page, 'Network, TRC20').waitFor()
  await field(page, 'Address').fill(chainAddress(7, 'TRX'))
  await field(page, 'Amount').fill('50')
  await button(page, 'Withdraw').last().click()
  await expect(page).toHaveURL('/fundPage')
  // Password inputs have no textbox role, so field() would not find them.
  await page.getByPlaceholder('Enter fund password', { exact: true }).fill('Mine-2026')
  await page.getByPlaceholder('Enter fund password again').fill('Mine-2026')
  await button(page, 'Confirm').click()
  await confirmInSheet(page, exchange, user)

  await expect(page).toHaveURL('/withdrawPage')
  // Alone it would read as if the coins were on their way.
  await expect(page.getByRole('alert').first()).toHaveText(
    'Create fund password: Action completed successfully',
  )
  // Address and amount are not typed again: the form has to survive the detour to the fund
  // password page.
  await button(page, 'Withdraw').last().click()
  await confirmInSheet(page, exchange, user, { fundPassword: 'Mine-2026' })
  await expect(page).toHaveURL('/')
  expect(lastWithdrawal(user)).toMatchObject({ currency: 'USDT', money: 50 })
})

test('scans an address with nothing from outside, and withdraws by passkey', async ({ page, exchange }) => {
  const user = await signIn(page)
  const address = chainAddress(7, 'BTC')
  // The film has to be complete before the scan button opens the camera.
  filmQr(film, address)
  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  const scannerFiles = () => requests.filter((url) => /QrCamera|\.wasm/.test(url))
  await givePasskey(page, exchange, user)
  await openRoute(page, 'withdrawPage', { coin: 'BTC' })
  await button(page, 'Network, Bitcoin').waitFor()
  // The scanner is loaded on demand. Up to here nothing may have asked for its files; after the
  // scan exactly two requests match.
  expect(scannerFiles()).toEqual([])

  await button(page, 'Scan QR code').click()
  await expect(field(page, 'Address')).toHaveValue(address)
  await expect(page.getByTestId('camera')).toHaveCount(0)
  expect(scannerFiles()).toHaveLength(2)
  // Requests with schemes such as blob: or data: are left out, as they never reach the network.
  // Any other must go to the exchange itself.
  expect(requests.filter((url) => url.startsWith('http') && !url.startsWith(exchange.url))).toEqual([])

  await field(page, 'Amount').fill('0.125')
  await button(page, 'Withdraw').last().click()
  await expect(page).toHaveURL('/')
  expect(lastWithdrawal(user)).toMatchObject({ currency: 'BTC', money: 0.125, bankCard: address })
})

test('saves an address with its tag, withdraws to it and deletes it', async ({ page, exchange }) => {
  const user = await signIn(page)
  const address = chainAddress(7, 'XRP')
  await givePasskey(page, exchange, user)
  await openRoute(page, 'addressPage')
  await button(page, 'Add address').click()
  await button(page, 'Coin, USDT').click()
  await page.getByRole('dialog').getByRole('button', { name: 'XRP' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await field(page, 'Withdraw address').fill(address)
  await field(page, 'Remarks').fill('Savings')
  await field(page, 'Tag').fill('88231')
  await button(page, 'Confirm').click()
  // Coin, network, remark and address are separate elements, whose texts run together without
  // spaces when read as one.
  await expect(page.getByRole('group', { name: 'Savings' })).toContainText(`XRPRippleSavings${address}`)

  await openRoute(page, 'withdrawPage', { coin: 'XRP' })
  const tag = page.getByPlaceholder('Enter tag')
  // Into any other masked box browsers put the stored login's password.
  await expect(tag).toHaveAttribute('autocomplete', 'new-password')
  // A tag typed earlier must give way to the one saved with the address, so the withdrawal below
  // expects 88231 and not 1.
  await tag.fill('1')
  await button(page, 'Address Book').click()
  await page.getByRole('radio', { name: /Savings/ }).click()
  await button(page, 'Confirm').click()
  await field(page, 'Amount').fill('100')
  await button(page, 'Withdraw').last().click()
  await expect(page).toHaveURL('/addressPage')
  expect(lastWithdrawal(user)).toMatchObject({ money: 100, bankCard: address, addressTag: '88231' })

  await button(page, 'Delete').click()
  await button(page, 'Confirm').click()
  await expect(page.getByRole('group', { name: 'Savings' })).toHaveCount(0)
})

test('the second tap of a double tap sends nothing, and hides no answer', async ({ page, exchange }) => {
  const user = await signIn(page)
  const free = () => user.spot.free('USDT').toNumber()
  const entry = { currency: 'USDT', chain: 'TRC20', address: chainAddress(7, 'TRX'), withdrawTag: '' }
  addAddress(user, { ...entry, remark: 'Mine' })
  await givePasskey(page, exchange, user)
  await page.clock.install()
  await openRoute(page, 'withdrawPage', { coin: 'USDT' })
  await button(page, 'Network, TRC20').click()
  const network = page.getByRole('radio', { name: 'ERC20' })
  // A trial click waits until the row is visible, still and uncovered, but does not press it. Only
  // then has the sheet stopped sliding and the box measured next is final.
  await network.click({ trial: true })
  const above = (await page.getByRole('radio', { name: 'TRC20' }).boundingBox())!
  await network.click()
  // The sheet slides out, and brings the network above under the finger.
  await page.mouse.click(above.x + 50, above.y + above.height - 5)
  // Had the second tap counted, the choice would have jumped back to TRC20.
  await button(page, 'Network, ERC20').waitFor()
  await expect(page.getByRole('radio')).toHaveCount(0)
  await choose(page, /^Network/, 'TRC20')
  await field(page, 'Amount').fill('50')
  // What opens a sheet lies under the area that closes it.
  await doubleTap(button(page, 'Address Book'))
  await page.getByRole('radio', { name: /Mine/ }).click()
  // "Withdraw" lies under the sheet's button.
  await doubleTap(button(page, 'Confirm'))
  // Waits until nothing covers the button any more. By then a stray second tap would have landed
  // on it, and the untouched balance below shows that it sent nothing.
  await button(page, 'Withdraw').last().click({ trial: true })
  await expect(field(page, 'Address')).toHaveValue(entry.address)
  expect(free()).toBe(25000)

  // Nobody has read yet why the first was refused.
  exchange.faults.refuse('withdraw/create', { text: '{"code":500,"message":"The fee is 9 now"}' }, 1)
  await doubleTap(button(page, 'Withdraw').last())
  // A second request that went through would have taken the 50 and left 24950.
  await button(page, 'Withdraw').last().click({ trial: true })
  expect(free()).toBe(25000)

  await openRoute(page, 'transferPage')
  await field(page, 'Amount').fill('10')
  await button(page, 'Confirm Transfer').click({ trial: true })
  await doubleTap(button(page, 'Confirm Transfer'))
  // The answer must still be open to be dismissed here, so the second tap cannot have closed it.
  // One transfer leaves 25000 - 10 = 24990, two would leave 24980.
  await button(page, 'OK').click()
  expect(free()).toBe(24990)
})

test('the button that the keyboard lifts under a tapping finger sends nothing', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  const sent: string[] = []
  page.on('request', (request) => {
    if (/withdraw\/create/.test(request.url())) sent.push(request.url())
  })
  await givePasskey(page, exchange, user)
  await page.clock.install()
  await openRoute(page, 'withdrawPage', { coin: 'USDT' })
  await button(page, 'Network, TRC20').waitFor()
  await field(page, 'Address').fill(chainAddress(7, 'TRX'))
  await field(page, 'Amount').fill('50')

  // A double tap selects the amount. With the first tap the keyboard comes, and lifts the button to where the amount was.
  const submit = button(page, 'Withdraw').last()
  const amount = (await field(page, 'Amount').boundingBox())!
  const foot = (await submit.boundingBox())!
  // Plays the keyboard: on focus the visual viewport shrinks by the distance between button and
  // field. With the button at 700 and the field at 300, it loses 400 and the button rises to 300.
  // The distance is passed as an argument because the page cannot see the test's variables. A
  // later focus defines the same height again, which is allowed; a different one would throw, as
  // the property is not configurable.
  await page.evaluate((height) => {
    const view = window.visualViewport!
    document.addEventListener('focusin', () => {
      Object.defineProperty(view, 'height', { value: innerHeight - height })
      view.dispatchEvent(new Event('resize'))
    })
  }, foot.y - amount.y)
  // Filling the field left it focused, and only a fresh focus fires the listener.
  await field(page, 'Amount').blur()
  await submit.click({ trial: true })
  await doubleTap(field(page, 'Amount'), 300)
  // Shows that the button really came to lie under the finger, to within half a pixel. Without
  // this, an empty list of requests would prove nothing.
  await expect.poll(async () => (await submit.boundingBox())!.y).toBeCloseTo(amount.y, 0)
  expect(sent).toEqual([])
  // The protection must end: a later, deliberate click sends exactly one request.
  await submit.click()
  await expect.poll(() => sent.length).toBe(1)
})

test('leads from a coin’s page to its buy form', async ({ page }) => {
  await signIn(page)
  await openRoute(page, 'currencyPage', { coin: 'ETH' })
  await button(page, 'Trade').last().click()
  await expect(page).toHaveURL('/spotPage')
  await expect(page.getByTestId('trade-sheet')).toContainText('ETH')
})

test("keeps the focused field in view above a browser's on-screen keyboard", async ({ page }) => {
  await signIn(page)
  await openRoute(page, 'withdrawPage', { coin: 'XRP' })
  const tag = page.getByPlaceholder('Enter tag')
  await tag.click()
  await page.evaluate(() => {
    const view = window.visualViewport!
    // Only the visual viewport shrinks, while innerHeight stays, as with a keyboard that lies over
    // the page.
    Object.defineProperty(view, 'height', { value: 444 })
    view.dispatchEvent(new Event('resize'))
  })
  await expect.poll(async () => (await button(page, 'Withdraw').last().boundingBox())!.y).toBeLessThan(444)
  await expect(tag).toBeInViewport({ ratio: 0.95 })
})

test('sends a coin to another user', async ({ page, exchange }) => {
  const user = await signIn(page)
  const friend = exchange.users.create('x')
  await openRoute(page, 'sendPage', { coin: 'USDT' })
  await button(page, 'Crypto, USDT').click()
  // The name matches any button that contains "ETH" in any case, hence the first.
  await page.getByRole('dialog').getByRole('button', { name: 'ETH' }).first().click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(text(page, '0.00100000 ETH')).toBeVisible()
  await field(page, 'Receiving Account').fill(friend.nickname)
  await field(page, 'Amount').fill('1.5')
  await button(page, 'Send').click()
  await confirmInSheet(page, exchange, user, { fundPassword: 'Fund-2026' })
  await expect(page).toHaveURL('/')
  expect([user.spot.free('ETH').toFixed(), friend.spot.free('ETH').toFixed()]).toEqual(['2.5', '1.5'])
})

test('transfers between all accounts in both directions', async ({ page }) => {
  const user = await signIn(page)
  // Makes one transfer and compares the free spot balance afterwards. No polling is needed, since
  // the dialog with "OK" appears only after the exchange has answered.
  const transfer = async (amount: string, spot: string, coin = 'USDT') => {
    await field(page, 'Amount').fill(amount)
    await button(page, 'Confirm Transfer').click()
    await button(page, 'OK').click()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    expect(user.spot.free(coin).toFixed()).toBe(spot)
  }
  const swap = () => button(page, 'Swap accounts').click()
  const available = () => text(page, /Available \(/).textContent()
  await openRoute(page, 'transferPage')
  // Each round looks up what the account holds, moves 100.5 there and back, and expects the same
  // figure again. Available always describes the "From" side, so the swaps decide which account is
  // read.
  for (const account of ['Margin Account', 'Perpetual Account', 'Earn Account']) {
    await choose(page, /^To, /, account)
    await swap()
    // The figure may show zero until the balance has loaded, and that must not be remembered as
    // the starting value.
    await expect.poll(available).not.toMatch(/: 0\.0+$/)
    const before = await available()
    await swap()
    await transfer('100.5', '24899.5')
    await expect.poll(available).toBe('Spot Available (USDT): 24899.5000')
    await swap()
    await transfer('100.5', '25000')
    await expect.poll(available).toBe(before)
    // Puts spot back on the "From" side, because the next round picks its account with the "To"
    // button.
    await swap()
  }

  await button(page, 'Coin, USDT').click()
  await page.getByRole('dialog').getByRole('button', { name: 'SOL' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await transfer('10', '50', 'SOL')
  await swap()
  await choose(page, /^From, /, 'Commission Account')
  // The commission account pays in USDT although SOL was chosen before: 25000 + 20.5 = 25020.5.
  await transfer('20.5', '25020.5')
  await expect.poll(available).toBe('Commission Available (USDT): 300.0000')
  expect([user.margin.free('USDT').toFixed(), user.perpetual.free('USDT').toFixed()]).toEqual([
    '5000',
    '5000',
  ])
})

test('buys USDT with euros on the provider’s page', async ({ page }) => {
  const user = await signIn(page)
  await openRoute(page, 'buyPage', { coin: 'USDT' })
  await expect(field(page, 'By Amount')).toHaveValue('100.00')
  // It takes the focus by itself, and what is typed replaces the figure.
  await expect(field(page, 'By Amount')).toBeFocused()
  // Keys go to whatever has the focus. If the old figure were not replaced, the field would not
  // read 500.
  await page.keyboard.type('500')
  await expect(field(page, 'By Amount')).toHaveValue('500')
  await button(page, 'Currency, USD').click()
  await button(page, 'EUR').click()
  await button(page, /^Banxa 0.92 EUR/).click()
  await expect(page.getByRole('radio')).toHaveText([/0.92 EUR/, /0.94 EUR/])
  await button(page, 'Confirm').click()
  await expect(page.getByRole('radio')).toHaveCount(0)
  // The stack may still move the focus once after the sheet has gone.
  await expect(async () => {
    await field(page, 'By Amount').fill('1840')
    // The short timeout lets toPass fill the field again soon, instead of waiting out the default.
    await expect(field(page, 'By Amount')).toHaveValue(/^1,840/, { timeout: 500 })
  }).toPass()
  // At 0.92 euros each, 1840 / 0.92 = 2000 USDT, which lifts the balance to 27000 once paid.
  await expect(text(page, '≈ 2000.00 USDT')).toBeVisible()

  // The provider opens in a new tab, so the wait for it must begin before the click.
  const opening = page.context().waitForEvent('page')
  await button(page, 'Buy USDT').click()
  const provider = await opening
  await expect(provider.getByText('1840.00 EUR')).toBeVisible()
  await button(provider, 'Pay').click()
  await expect(provider.getByRole('heading')).toHaveText('Paid')
  expect(user.spot.free('USDT').toFixed()).toBe('27000')
  await provider.close()
  await openRoute(page, 'currencyPage', { coin: 'USDT' })
  await expect(text(page, '27,000.0000').first()).toBeVisible()
})
