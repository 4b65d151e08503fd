/*
 * Walks through the security centre as a user would and checks the outcome on screen, in the
 * exchange's answers or on its user object. The first test comes in through a Google popup and
 * climbs from 20% to 100%, where each step needs the level reached by the one before. The others
 * begin with signIn and change, link or delete something on that user. A change is entered with
 * the small helpers below and then usually passed on to confirmInSheet, which gets page, exchange
 * and user. The user object is held for a whole test, so its digests and passkeys can be read
 * after the pages have changed them.
 */
import type { Page } from '@playwright/test'
import { md5 } from '../exchange/Users'
import { expect, openRoute, signIn, test } from './app'
import { confirmInSheet, getCode, pasteCode } from './codes'
import { createPasskey } from './passkeys'

/**
 * When several buttons share the name, the last in document order is pressed; without last()
 * Playwright would refuse an ambiguous click. A string must match the whole name, so 'Remove'
 * doesn't hit 'Remove: Laptop'. For a regular expression exact has no effect.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()
const type = (page: Page, hint: string, text: string) =>
  page.getByPlaceholder(hint, { exact: true }).last().fill(text)

/**
 * The second field is found by the first one's hint plus " again": 'Enter new password' leads to
 * 'Enter new password again'. The exact match in type keeps the shorter hint from finding both.
 */
async function typeTwice(page: Page, hint: string, password: string) {
  await type(page, hint, password)
  await type(page, `${hint} again`, password)
  await press(page, 'Confirm')
}

/** The security centre is in front again, at this level. */
async function expectLevel(page: Page, percentage: string) {
  await expect(page).toHaveURL('/securityPage')
  await expect(page.getByText(percentage, { exact: true })).toBeVisible()
}

/**
 * The login page must be open already. It returns after the press without waiting for an answer,
 * so a caller that needs the response has to start listening beforehand.
 */
async function logIn(page: Page, email: string, password: string) {
  await page.getByRole('tab', { name: 'Email' }).last().click()
  await type(page, 'Enter email address', email)
  await type(page, 'Enter password', password)
  await press(page, 'Login')
}

test('a user who came through Google raises the account level by level', async ({ page, exchange }) => {
  await openRoute(page, 'loginPage')
  // The wait starts before the press, since a popup that opens sooner would be missed. The same
  // order is kept below for the page that 'Get Verified' opens.
  const provider = page.waitForEvent('popup')
  await press(page, 'Continue with Google')
  await (await provider).getByRole('button', { name: 'Continue' }).click({ noWaitAfter: true })
  await press(page, 'Done')
  await press(page, 'Skip this step')
  await expect(page).toHaveURL('/')
  // Looked up only after the sign-in has landed on the home page, when the account must exist. The
  // final checks read this same object.
  const user = exchange.users.named('ana@mail.test')!
  await openRoute(page, 'securityPage')
  await expectLevel(page, '20%')
  await expect(page.getByText('Android (Current)')).toBeVisible()

  await press(page, /^Create login password/)
  await typeTwice(page, 'Enter new password', 'Mine-2026')
  await confirmInSheet(page, exchange, user)
  await expectLevel(page, '40%')

  await press(page, /^Create fund password/)
  await typeTwice(page, 'Enter fund password', 'Fund-2026')
  await confirmInSheet(page, exchange, user)
  await expectLevel(page, '60%')

  await press(page, /^Phone verification/)
  // The country code has to be there before the number is typed: the field takes 21912345678, and
  // with 55 in front it becomes the 5521912345678 that is confirmed and stored.
  await page.getByText('+55').waitFor()
  await type(page, 'Enter new phone number', '21912345678')
  await press(page, 'Confirm')
  await confirmInSheet(page, exchange, user, { account: '5521912345678' })
  await expectLevel(page, '80%')

  await press(page, /^KYC/)
  const opening = page.context().waitForEvent('page')
  await press(page, 'Get Verified')
  const site = await opening
  await site.getByRole('button', { name: 'Submit' }).click()
  await site.getByText('under review').waitFor()
  // A headless browser never hides a page, so leaving and returning are simulated.
  for (const value of ['hidden', 'visible']) {
    // An own property on document hides the built-in getter. It must be configurable, because the
    // second round defines it again and would otherwise throw.
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, value)
  }
  await expect(page.getByText('Under review')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Get Verified' })).toBeHidden()
  await site.getByRole('button', { name: 'Approve' }).click()
  await site.getByText('approved').waitFor()
  await press(page, 'Back, KYC verification')
  // Each of the four steps has added 20 points to the first 20%: login password, fund password,
  // phone, then KYC.
  await expectLevel(page, '100%')
  await expect(page.getByText('Account security: High')).toBeVisible()
  expect(user).toMatchObject({
    passwordDigest: md5('Mine-2026'),
    fundPasswordDigest: md5('Fund-2026'),
    fullPhone: '5521912345678',
  })
})

test('changes password and e-mail through the sheet, and the old ones no longer sign in', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  await openRoute(page, 'securityPage')
  await press(page, /^Change login password/)
  await typeTwice(page, 'Enter new password', 'Other-2026')
  await confirmInSheet(page, exchange, user)

  await press(page, /^Change email/)
  await type(page, 'Enter new email address', 'new@mail.test')
  // This code goes to the new address and proves that the user can read it. The sheet afterwards
  // confirms the change for the existing account, this time with the fund password as well.
  const code = await getCode(page, exchange, 'new@mail.test')
  await pasteCode(page.getByPlaceholder('Enter verification code'), code)
  await press(page, 'Confirm')
  await confirmInSheet(page, exchange, user, { fundPassword: 'Fund-2026' })
  await expect(page).toHaveURL('/securityPage')

  await openRoute(page, 'loginPage')
  // Each pair is wrong in one half only: the old e-mail with the new password, then the new e-mail
  // with the old password. So each refusal proves one of the two changes.
  const refused = [
    ['trader@yavro.test', 'Other-2026'],
    ['new@mail.test', 'Trade-2026'],
  ] as const
  for (const [email, password] of refused) {
    // Reading the response rather than the toast ties the check to this attempt; a message left
    // from the round before could pass for the second one.
    const answer = page.waitForResponse(/user_login_check/)
    await logIn(page, email, password)
    expect(await (await answer).json()).toMatchObject({ message: 'Incorrect account or password' })
  }
  await logIn(page, 'new@mail.test', 'Other-2026')
  await expect(page).not.toHaveURL('/loginPage')
})

test('creates a passkey, changes the fund password with it, renames and removes it', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  await openRoute(page, 'securityPage')
  // The state is part of the button's name, so the same row is 'Passkey Unverified' here and
  // 'Passkey Verified' once a passkey exists.
  await press(page, 'Passkey Unverified')
  await createPasskey(page, exchange, user)
  await press(page, /^Rename passkey/)
  await page.getByLabel('Passkey name').fill('Laptop')
  await press(page, 'Confirm')
  await expect(page.getByRole('button', { name: 'Remove: Laptop' })).toBeVisible()
  await press(page, 'Back, Passkey')

  await press(page, /^Change fund password/)
  await typeTwice(page, 'Enter fund password', 'Fund-2027')
  // No confirmInSheet comes before this, unlike in the first test: with a passkey the change goes
  // through without it. Waiting for the address also makes sure that the digest is read after the
  // change.
  await expect(page).toHaveURL('/securityPage')
  expect(user.fundPasswordDigest).toBe(md5('Fund-2027'))

  await press(page, 'Passkey Verified')
  await press(page, 'Remove: Laptop')
  await press(page, 'Remove')
  await expect(page.getByText(/^Add Passkeys/)).toBeVisible()
  await press(page, 'Back, Passkey')
  await expect(page.getByRole('button', { name: 'Passkey Unverified' })).toBeVisible()
  expect(user.passkeys).toEqual([])
})

test('links Google, then deletes the account, which can no longer sign in', async ({ page, exchange }) => {
  const user = await signIn(page)
  await openRoute(page, 'securityPage')
  await press(page, 'Account connection')
  const provider = page.waitForEvent('popup')
  await press(page, /^Google Not Connected/)
  await (await provider).getByRole('button', { name: 'Continue' }).click({ noWaitAfter: true })
  await expect(page.getByText('Ana Lima')).toBeVisible()
  // toBe compares identity, so the Google account must lead to the very user who signed in, not to
  // a new one with equal data.
  expect(exchange.users.linkedTo('GOOGLE', 'google-1')).toBe(user)

  // Only an iPhone has a row for it.
  await openRoute(page, 'deleteAccountPage')
  await type(page, 'National Identification Number from KYC', user.identityNumber)
  await type(page, 'Please verify by entering “delete”.', 'delete')
  // Confirm is pressed twice: here for the identity number and the typed word, then again for the
  // fund password that is asked next.
  await press(page, 'Confirm')
  await type(page, 'Enter your fund password', 'Fund-2026')
  await press(page, 'Confirm')
  await expect(page).toHaveURL('/')
  await openRoute(page, 'loginPage')
  await logIn(page, user.email, 'Trade-2026')
  await expect(page.getByRole('alert').first()).toHaveText('Incorrect account or password')
})
