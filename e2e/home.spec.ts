/*
 * Walks through the home page and what it leads to: pop-up and banners, the reward hub, and the
 * referral pages. The tests prepare the exchange's content or user first, act as a visitor would,
 * and look for the effect on the page, in the clipboard or in the user's bonus.
 */
import type { Page } from '@playwright/test'
import { expect, openRoute, signIn, test } from './app'
import { doubleTap } from './doubleTap'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('the pop-up leads on and comes back until it is closed; banners and notices turn', async ({
  page,
  exchange,
}) => {
  exchange.content.hasPopUps = true
  await page.goto('/')
  await button(page, 'Join').click()
  await expect(page).toHaveURL('/eventPage')
  // Following the pop-up does not count as closing it, so it has to be there again for the press
  // on Close.
  await page.goBack()
  await button(page, 'Close').click()

  await page.reload()
  // Its turn is still to come, and must not start with an empty frame.
  await expect(button(page, 'Promotion 4').locator('img')).toHaveJSProperty('complete', true)
  await expect(button(page, 'Promotion 2')).toBeInViewport({ ratio: 0.99 })
  // Checked only after a banner has turned, because right after the reload the pop-up would be
  // absent in any case.
  await expect(button(page, 'Join')).toHaveCount(0)
  await button(page, /Trading week/).click()
  await expect(page).toHaveURL('/announcementDetail')
  await expect(page.getByText('How to take part')).toBeVisible()
})

test('a user checks in, does a task and claims its prize', async ({ page, exchange }) => {
  const user = await signIn(page, exchange.users.create('Fresh-2026'))
  await page.clock.install()
  await openRoute(page, 'homeTab')
  await button(page, 'Reward Hub').click()
  const task = page.getByRole('group', { name: 'Verify your identity' })
  await expect(task.getByRole('button')).toHaveText('Get Started')
  // Changed on the exchange while the page is open; the task must then offer Claim in place of Get
  // Started.
  user.kyc = { level: 1 }

  await button(page, 'Check In').click()
  await expect(page.getByRole('dialog')).toContainText('1USDT')
  // Two steps with the keyboard must lead to the dialog's own button.
  for (const key of ['Tab', 'Tab']) await page.keyboard.press(key)
  await expect(button(page, 'Ok')).toBeFocused()
  await button(page, 'Ok').click()
  await expect(button(page, 'Checked in')).toBeDisabled()
  const claim = task.getByRole('button', { name: 'Claim' })
  await claim.click({ trial: true })
  // The task moves up, and another prize comes under the finger.
  await doubleTap(claim)
  await expect(task.getByRole('button')).toHaveText('Completed')
  // The check-in gave 1 and the task 10. A prize claimed by the second tap would raise the sum.
  expect(user.bonus).toBe(11)
})

test('a referrer copies the link, pages through the team and changes a rate', async ({
  page,
  context,
  exchange,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await signIn(page)
  await openRoute(page, 'referPage')
  await expect(button(page, '45%')).toBeVisible()
  await button(page, 'Copy Referral Link').click()
  await expect.poll(() => page.evaluate('navigator.clipboard.readText()')).toBe(`${exchange.url}?ru=YV100001`)

  await button(page, 'Referral Overview').click()
  await tab(page, 'Team').click()
  const members = button(page, /^Upgrade /)
  // Scrolling to the last member loaded brings more, so it is repeated until all 27 are there.
  await expect(async () => {
    await members.last().scrollIntoViewIfNeeded()
    await page.mouse.wheel(0, 400)
    await expect(members).toHaveCount(27, { timeout: 1000 })
  }).toPass()
  await members.first().click()
  await expect(button(page, 'confirm')).toBeInViewport()
  const rate = page.getByRole('textbox', { name: 'upgrade rate' })
  await rate.click()
  // The old rate has to go first, or 29 would be added to its digits.
  await rate.press('Backspace')
  await rate.press('Backspace')
  await rate.pressSequentially('29')
  await button(page, 'confirm').click()
  await expect(page.getByRole('alert')).toHaveText('Upgrade successfully')
  await button(page, 'Close').click()
  await tab(page, 'Team').click()
  await expect(page.getByText('29%', { exact: true })).toBeVisible()
})
