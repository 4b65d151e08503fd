/*
 * Signs a user out while the exchange answers API calls with 502, and checks that the page forgets
 * at once while the server's token goes only after a reload.
 */
import { expect, openRoute, signIn, test } from './app'

test('a sign-out without network leaves nothing to the web pages, and reaches the server after a restart', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  await openRoute(page, 'homeTab')
  await page.evaluate(() => localStorage.setItem('csUrl', 'https://chat.test/?name=Trader'))
  exchange.faults.refuse('/api/', { status: 502 })
  await page.getByRole('button', { name: 'Account', exact: true }).click()
  await page.getByRole('button', { name: 'Logout', exact: true }).click()

  await expect.poll(() => page.evaluate(() => localStorage.getItem('csUrl'))).toBeNull()
  expect(await page.evaluate(() => document.cookie)).not.toContain('TOKEN')
  // Still set, as the refused sign-out has not reached the exchange.
  expect(user.token).not.toBe('')

  await page.reload()
  exchange.faults.allow('/api/')
  await expect.poll(() => user.token).toBe('')
})
