/*
 * Signs users in and out through the login form, by phone and by e-mail, and checks what stays
 * behind in the browser and on the exchange. The first two tests open the form as a guest from the
 * home tab, fill it with the helpers below and read the toast. The last one runs two tabs of one
 * browser context, which share their cookies and storage, so that signing out or in with one must
 * carry over to the other.
 */
import type { Page, Route } from '@playwright/test'
import { expect, openRoute, signIn, test } from './app'
import { demandCaptcha, solveServiceCaptcha } from './codes'

const password = 'Trade-2026'

/** The assets tab needs a user, so it opens the login page for a guest. */
const openLogin = (page: Page) => page.getByText('Assets', { exact: true }).last().click()
const toast = (page: Page) => page.getByRole('alert').first()
const submit = (page: Page) => page.getByRole('button', { name: 'Login', exact: true }).click()

/**
 * Waits for the country code first, as the number is typed without it.
 */
async function typePhone(page: Page, phone: string) {
  await page.getByText('+55').waitFor()
  await page.getByPlaceholder('Enter phone number').fill(phone)
}

async function typeEmail(page: Page, email: string) {
  await page.getByRole('tab', { name: 'Email' }).click()
  await page.getByPlaceholder('Enter email address').fill(email)
}

/**
 * Returns once the toast has confirmed the logout, so what follows in a test starts from a guest.
 */
async function signOut(page: Page) {
  await page.getByRole('button', { name: 'Account', exact: true }).click()
  await page.getByRole('button', { name: 'Logout', exact: true }).click()
  await expect(toast(page)).toHaveText('Logout successful')
}

test('signs in by phone, is still there after a reload, and signs out', async ({ page, exchange }) => {
  // A push token is planted to show that a logout in the browser clears the session's token but
  // leaves this one alone.
  const user = Object.assign(exchange.users.all[0]!, { pushToken: 'that of the phone' })
  await openRoute(page, 'homeTab')
  await openLogin(page)
  await typePhone(page, '11987654321')
  await page.getByPlaceholder('Enter password').fill('wrong')
  await submit(page)
  await expect(toast(page)).toHaveText('Incorrect account or password')
  await page.getByPlaceholder('Enter password').fill(password)
  await submit(page)
  await expect(toast(page)).toHaveText('Login successful')
  await expect(page).toHaveURL('/')

  await page.reload()
  await signOut(page)
  // Polled, because the toast doesn't prove that the exchange has handled the logout yet.
  await expect.poll(() => user.token).toBe('')
  expect(user.pushToken).toBe('that of the phone')
  await openLogin(page)
  // The login form remembers the phone number of the last user but never the password.
  await expect(page.getByPlaceholder('Enter phone number')).toHaveValue('11987654321')
  await expect(page.getByPlaceholder('Enter password')).toHaveValue('')
})

test('signs in by e-mail once the captcha is solved', async ({ page, exchange }) => {
  await demandCaptcha(exchange)
  await openRoute(page, 'homeTab')
  await openLogin(page)
  await typeEmail(page, 'trader@yavro.test')
  await page.getByPlaceholder('Enter password').fill(password)
  await submit(page)
  // The first captcha is closed unsolved. The second submit must bring one up again instead of
  // leaving the form stuck.
  await page.getByRole('button', { name: 'Close' }).click()
  await submit(page)
  await solveServiceCaptcha(page)
  await expect(toast(page)).toHaveText('Login successful')
  expect(exchange.users.all[0]!.token).not.toBe('')
})

test('follows another tab to its user, with nothing left of the last one', async ({ page, exchange }) => {
  await signIn(page)
  const next = Object.assign(exchange.users.create('Next-2026'), { email: 'next@yavro.test' })
  next.spot.add('USDT', 777)
  await openRoute(page, 'transferPage')
  await page.getByRole('textbox', { name: 'Amount' }).fill('50')
  // Measured while the button is certain to be there. The later click goes by coordinates, since a
  // locator would wait for the button to be ready and so miss the moment under test.
  const confirm = (await page.getByRole('button', { name: 'Confirm Transfer' }).boundingBox())!

  const tab = await page.context().newPage()
  await openRoute(tab, 'homeTab')
  const sent: string[] = []
  page.on('request', (request) => sent.push(request.url()))
  // The promise's own resolve serves as the route handler, so the first reload of the transfer
  // page is held until continue is called. With times set to 1, later visits pass. It must be in
  // place before the other tab signs out, which sets off the reload.
  const reload = new Promise<Route>((resolve) => {
    page.route('**/transferPage', resolve, { times: 1 })
  })
  await signOut(tab)
  const slow = await reload
  // The old page is still showing, with 50 typed in, while its user is gone. A press on Confirm
  // Transfer at this point must not send a transfer, which the list of requests proves below.
  await page.mouse.click(confirm.x + 50, confirm.y + 20)
  await slow.continue()
  await expect(page.getByText('Login/Register')).toBeVisible()
  expect(sent.filter((url) => url.includes('transfer/in'))).toEqual([])
  await openLogin(tab)
  await typeEmail(tab, next.email)
  await tab.getByPlaceholder('Enter password').fill('Next-2026')
  await submit(tab)
  await expect(page.getByText('Login/Register')).toBeHidden()
  await openRoute(page, 'transferPage')
  // 777 is the sum given to the second user above, and the empty amount shows that the first
  // user's 50 is gone.
  await expect(page.getByText('Spot Available (USDT): 777.0000')).toBeVisible()
  await expect(page.getByRole('textbox', { name: 'Amount' })).toHaveValue('')
})
