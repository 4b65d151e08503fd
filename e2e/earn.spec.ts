/*
 * Drives the earn pages through subscribing, redeeming and reading the history, against an
 * exchange the tests can reach directly. A test signs in and works the page by accessible names
 * and visible texts, and the first two then compare what the page shows with what the exchange
 * holds. The redemption test also steps the page's clock, because doubleTap relies on it.
 */
import type { Page } from '@playwright/test'
import { expect, openRoute, signIn, test } from './app'
import { doubleTap } from './doubleTap'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true })

/**
 * Expects the subscription form to be open, and returns only once the app is back on /earnPage,
 * where the next product can be picked.
 */
async function subscribe(page: Page, amount: string) {
  await page.getByRole('textbox', { name: 'Amount' }).pressSequentially(amount)
  await page.getByRole('checkbox').click()
  await button(page, 'Subscribe').click()
  await expect(page).toHaveURL('/earnPage')
}

test('subscribes to a flexible and a fixed product, having read rules and agreement', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  exchange.earn.transfer(user, 'USDT', '500', true)
  exchange.earn.transfer(user, 'SOL', '5', true)
  await openRoute(page, 'earnPage')

  await button(page, /Bonus/).click()
  await button(page, 'Rules').click()
  await expect(text(page, 'How is interest calculated?')).toBeVisible()
  await button(page, 'Close').click()
  await page.getByRole('link', { name: 'Earn Product Agreement.' }).click()
  await expect(page.getByRole('heading', { name: '10. Amendments' })).toBeVisible()
  await button(page, 'Back, Earn Agreement').click()
  await subscribe(page, '100.05')

  await page.getByRole('tab', { name: 'Fixed' }).click()
  await button(page, /^SOL \(30 days\)/).click()
  await subscribe(page, '2.5')
  // The newest order comes first, so SOL precedes USDT. An array must match in length too, hence
  // the slice, which leaves room for other orders.
  expect(exchange.earn.running(user).slice(0, 2)).toMatchObject([
    { productId: 10, purchasedAmount: 2.5 },
    { productId: 1, purchasedAmount: 100.05 },
  ])

  await openRoute(page, 'assetsTab', { tab: 4 })
  await expect(button(page, /^USDT 3 2000\.0500/)).toBeVisible()
  await page.getByRole('tab', { name: 'Fixed' }).click()
  await button(page, /^SOL 1/).click()
  await expect(button(page, '6.50% 2.50000000 0.0000000000 30/30')).toBeVisible()
})

test('redeems an order and finds the money back, with its interest', async ({ page, exchange }) => {
  const user = await signIn(page)
  await page.clock.install()
  await openRoute(page, 'assetsTab', { tab: 4 })
  // 0.05 BTC for 64 days at 1.2 %.
  await button(page, 'BTC 1 0.05000000 0.0001052000').click()
  await button(page, /^1\.20%/).click()
  // Principal and interest together: 0.05 × 0.012 × 64 / 365 is about 0.0001052.
  await expect(text(page, '0.0501052')).toBeVisible()
  // The button that confirms comes up under the finger.
  await button(page, 'Redeem').click({ trial: true })
  // The taps go to a place measured once, without the waiting that a click does, so the trial
  // click before them lets the button come to rest.
  await doubleTap(button(page, 'Redeem'))
  // Waits until Confirm could take a press, without pressing it. An order confirmed by the second
  // tap would be missing in the next check.
  await button(page, 'Confirm').click({ trial: true })
  expect(exchange.earn.running(user).some(({ currency }) => currency === 'BTC')).toBe(true)
  await button(page, 'Confirm').click()

  await expect(page).toHaveURL('/assetsTab')
  // ETH is awaited first, since a count of 0 for BTC would also hold while the list is still
  // empty.
  await expect(button(page, /^ETH 2/)).toBeVisible()
  await expect(button(page, /^BTC 1/)).toHaveCount(0)
  expect(exchange.earn.accountOf(user).free('BTC').toNumber()).toBe(0.0501052)

  await button(page, 'History').click()
  await page.getByRole('tab', { name: 'Transactions' }).click()
  await expect(text(page, '+0.0001052')).toBeVisible()
  // The first page fits the screen: the second comes without a scroll.
  await expect(text(page, '+310')).toBeAttached()
})

test('pages the history to its end, and turns the wheel to earlier days', async ({ page }) => {
  await signIn(page)
  await openRoute(page, 'assetsEarnHistoryPage', { type: 'HISTORY' })
  await page.getByRole('radio', { name: 'Redemption' }).click()
  const redeemed = text(page, 'Redeemed')
  // The wheel turns whatever lies under the pointer, so the pointer goes over the list first.
  await redeemed.first().hover()
  // Each try moves up a little and then far down, so there is a fresh scroll even at the end of
  // what is loaded. Index 22 is the 23rd redemption.
  await expect(async () => {
    await page.mouse.wheel(0, -100)
    await page.mouse.wheel(0, 2000)
    await expect(redeemed.nth(22)).toBeInViewport({ timeout: 500 })
  }).toPass()

  await page.getByRole('tab', { name: 'Fixed' }).click()
  await expect(redeemed).toHaveCount(1)
  await button(page, 'Select date').click()
  const firstDay = page.getByRole('radio', { name: /^\d{4}\// }).first()
  await firstDay.click()
  // The year is read before the wheel turns, so the check holds in any year: a first row of 2024
  // has to become one of 2022.
  const year = Number((await firstDay.innerText()).slice(0, 4))
  await page.getByRole('radiogroup', { name: 'Year' }).hover()
  await page.mouse.wheel(0, -85)
  await expect(firstDay).toContainText(String(year - 2))
  await button(page, 'Confirm').click()
  await expect(redeemed).toHaveCount(2)
})
