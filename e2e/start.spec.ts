/*
 * Checks how the app starts and how it copes when something around it changes: the exchange
 * restarts, answers fail, the language is switched, or the network goes or becomes another. The
 * tests open the home page as a guest, disturb one thing and wait for the page to recover or
 * report it without a reload, except where the reload itself is the point.
 */
import { Exchange } from '../exchange/Exchange'
import { expect, test } from './app'

test('prices move, also after a restart of the exchange', async ({ page, exchange }) => {
  const row = page.getByRole('button', { name: /^ETH\/USDT/ })
  // Takes the text of the row now and waits until it differs, so each call proves a new change
  // after that moment.
  const move = async () => {
    const before = await row.textContent()
    await expect(row).not.toHaveText(before!)
  }
  await page.goto('/')
  await expect(row).toHaveText(/[\d,]+\.\d\d/)
  await move()
  // The open page keeps its old address, so the next exchange has to take the same port, and can
  // do so only after this one has stopped.
  const { port } = exchange
  await exchange.stop()
  // This exchange serves no app: the open page must keep working.
  const next = await Exchange.start({ port, pace: 200, seed: 9 })
  // The page must have subscribed again with the new exchange before a moving price can prove
  // anything about it.
  await expect.poll(() => next.quotes.subscriptions.length).toBe(3)
  await move()
  await next.stop()
})

test('a start without answers mends itself', async ({ page, exchange }) => {
  const lost = ['/api/', '/dev/flags']
  for (const path of lost) exchange.faults.refuse(path)
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Favorites' })).toBeVisible()
  // Keeps the refusals up for a while, so that the first requests really fail before the paths are
  // allowed again.
  await page.waitForTimeout(2000)
  for (const path of lost) exchange.faults.allow(path)
  await expect(page.getByRole('tab', { name: 'Gainers' })).toBeVisible()
  await expect(page.getByRole('button', { name: /^ETH\/USDT/ })).toHaveText(/[\d,]+\.\d\d/)
  await expect(page.getByRole('button', { name: 'Promotion 2' })).toBeAttached()
  await expect(page.getByText(/Trading week/).first()).toBeVisible()
})

test('the language changes at once, and stays', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Settings' }).click()
  await page.getByRole('button', { name: 'English' }).click()
  await page.getByText('Português').click()
  await expect(page.getByRole('button', { name: 'Entrar/Registrar' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Entrar/Registrar' })).toBeVisible()
  // The browser chooses its fonts by it.
  await expect(page.locator('html')).toHaveAttribute('lang', 'pt-BR')
  // A translation by the browser would keep coins and figures as they were.
  expect(await page.evaluate(() => document.body.translate)).toBe(false)
})

test('it says when the network goes', async ({ page, context }) => {
  await page.goto('/')
  // The app must have loaded before the network is cut, or there would be nothing to show the
  // alert.
  await page.getByRole('tab', { name: 'Market' }).waitFor()
  await context.setOffline(true)
  await expect(page.getByRole('alert')).toHaveText(/network anomaly/i)
})

test('from Wi-Fi to mobile, every channel connects anew at once', async ({ page }) => {
  // Counts openings and never closings, so four channels at the start and four new ones after the
  // change make 8.
  let opened = 0
  page.on('websocket', () => {
    opened += 1
  })
  await page.addInitScript(() => {
    const connection = Object.assign(new EventTarget(), { type: 'wifi' })
    Object.defineProperty(navigator, 'connection', { value: connection })
  })
  await page.goto('/')
  await expect.poll(() => opened).toBe(4)
  await page.evaluate(
    "navigator.connection.type = 'cellular'; navigator.connection.dispatchEvent(new Event('change'))",
  )
  await expect.poll(() => opened).toBe(8)
})

test('texts use the correct font from the first render', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Market' }).waitFor()
  // Asked once and not polled: a font that arrives only after the tab is visible fails the test.
  expect(await page.evaluate("document.fonts.check('500 14px IBMPlexSans-Medium')")).toBe(true)
})
