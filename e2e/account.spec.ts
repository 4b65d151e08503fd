/*
 * Walks through the ways into an account in a real browser: registering by e-mail or phone,
 * resetting a password, continuing with Google or Apple, and signing in with a passkey. Each test
 * acts on the pages and then often looks into the exchange's users, to see that what was entered
 * also arrived there. The helpers at the top press buttons, fill fields by their hint and handle
 * the provider's popup, while verification codes are read from the exchange.
 */
import type { Page } from '@playwright/test'
import { md5 } from '../exchange/Users'
import { expect, openRoute, signIn, test } from './app'
import { confirmInSheet, demandCaptcha, getCode, pasteCode } from './codes'
import { createPasskey } from './passkeys'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * When several fields carry the same hint, the last one in the document is filled.
 */
const type = (page: Page, hint: string, text: string) =>
  page.getByPlaceholder(hint, { exact: true }).last().fill(text)

async function register(page: Page) {
  await type(page, 'Enter password', 'Mine-2026')
  await page.getByRole('checkbox').click()
  await press(page, 'Register')
  await expect(page).toHaveURL('/fundPage')
}

async function continueWith(page: Page, provider: string, email: string) {
  // The wait begins before the click. Begun afterwards, it could miss a popup that opens at once.
  const opening = page.waitForEvent('popup')
  await press(page, `Continue with ${provider}`)
  const window = await opening
  await window.getByLabel('E-mail').fill(email)
  // Does not wait for any navigation that the click sets off in the popup.
  await window.getByRole('button', { name: 'Continue' }).click({ noWaitAfter: true })
}

test('registers by e-mail with the picture captcha and a referral code', async ({ page, exchange }) => {
  await openRoute(page, 'loginPage')
  await page.getByRole('link', { name: 'Register' }).click()
  await expect(page).toHaveURL('/registerPage')
  await page.getByRole('tab', { name: 'Email' }).last().click()
  // The plus sign has to survive the way to the exchange, where the user is looked up by exactly
  // this address.
  await type(page, 'Enter email address', 'ana+1@mail.test')
  await type(page, 'Enter email code', await getCode(page, exchange, 'ana+1@mail.test'))
  await press(page, 'Referral Code (Optional)')
  // Typed with a space at the end, while the code expected below has none.
  await type(page, 'Enter referral code', 'YV100001 ')
  await register(page)
  expect(exchange.users.named('ana+1@mail.test')).toMatchObject({
    invitedBy: 'YV100001',
    passwordDigest: md5('Mine-2026'),
  })
})

test('registers by phone with the captcha of the service', async ({ page, exchange }) => {
  // Set before the page opens, so that the request for the code already meets the other kind of
  // captcha.
  await demandCaptcha(exchange)
  await openRoute(page, 'registerPage')
  await page.getByText('+55').click()
  // Part of a name in lower case has to be enough to find the country.
  await type(page, 'Search', 'portu')
  await page.getByText('Portugal').click()
  await type(page, 'Enter phone number', '912345678')
  // The exchange knows the number with its country code in front: 351 and 912345678 become
  // 351912345678.
  await type(page, 'Enter SMS code', await getCode(page, exchange, '351912345678'))
  await register(page)
  expect(exchange.users.named('351912345678')?.countryCode).toBe('351')
})

test('resets a forgotten password with code and authenticator, and signs in with it', async ({
  page,
  exchange,
}) => {
  // With an authenticator code on the user, the reset has to be confirmed with that code besides
  // the one that was sent.
  const user = Object.assign(exchange.users.all[0]!, { authenticatorCode: '246810' })
  await openRoute(page, 'loginPage')
  await type(page, 'Enter password', 'Wrong-2026')
  await press(page, 'Forgot Password?')
  await expect(page.getByRole('heading', { name: 'Forgot password' })).toBeVisible()
  await type(page, 'Enter phone number', user.phone)
  await press(page, 'Next')
  await type(page, 'Enter new password', 'Other-2026')
  // Differs from the first entry in its last digit, so the message has to appear and Next has to
  // stay disabled until both agree.
  await type(page, 'Enter new password again', 'Other-2025')
  await expect(page.getByText('The new password entered twice is inconsistent')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled()
  await type(page, 'Enter new password again', 'Other-2026')
  await press(page, 'Next')
  await confirmInSheet(page, exchange, user, { account: user.fullPhone })
  await expect(page).toHaveURL('/loginPage')
  // The toast was shown in the sheet, and stays after it closes.
  await expect(page.getByRole('alert').first()).toHaveText('Action completed successfully')
  // Just one phone field is left, so the page for the forgotten password is gone and the filling
  // below reaches the login form.
  await expect(page.getByPlaceholder('Enter phone number')).toHaveCount(1)
  // The wrong password typed at the beginning must not still be there.
  await expect(page.getByPlaceholder('Enter password')).toHaveValue('')
  await type(page, 'Enter phone number', user.phone)
  await type(page, 'Enter password', 'Other-2026')
  await press(page, 'Login')
  await expect(page).toHaveURL('/')
  expect(user.token).not.toBe('')
})

test('registers through Google and enters an invitation code', async ({ page, exchange }) => {
  await openRoute(page, 'loginPage')
  await continueWith(page, 'Google', 'ana@mail.test')
  await expect(page).toHaveURL('/addReferralPage')
  await type(page, 'Please enter your referral code', 'YV100001 ')
  await press(page, 'Done')
  await expect(page).toHaveURL('/fundPage')
  // The user is found through the linked Google account, which shows that the invitation code was
  // stored with the right person.
  expect(exchange.users.linkedTo('GOOGLE', 'google-1')?.invitedBy).toBe('YV100001')
})

test('asks for the invitation code also where the fund password was once put off', async ({ page }) => {
  // Init scripts run before the page's own, so the app finds this entry when it starts.
  await page.addInitScript(() => localStorage.setItem('_yv_skip_fun_pwd', 'true'))
  await openRoute(page, 'loginPage')
  await continueWith(page, 'Google', 'ana@mail.test')
  await expect(page).toHaveURL('/addReferralPage')
  await press(page, 'Done')
  // The code was left out, and the stored entry leads to the home page rather than to the fund
  // password as in the test before.
  await expect(page).toHaveURL('/')
})

test('links an Apple account without an e-mail address to an existing user', async ({ page, exchange }) => {
  const user = exchange.users.all[0]!
  await openRoute(page, 'loginPage')
  // The provider passes on no address, so the app has to ask for one itself.
  await continueWith(page, 'Apple', '')
  await type(page, 'Enter email address', `${user.email} `)
  // Linking takes two steps, each with a code of its own. Waiting for the title makes sure that
  // the second code is requested in the second step and not in the first.
  for (const title of ['Link Email', 'Link Existing Account']) {
    await page.getByText(title, { exact: true }).waitFor()
    const code = await getCode(page, exchange, user.email)
    await pasteCode(page.getByPlaceholder('Enter email verification code'), code)
    await press(page, 'Confirm')
  }
  await expect(page).toHaveURL('/')
  expect(user.social.APPLE).toBe('apple-1')
})

test('signs in with a passkey, which signs for our own pages and for no other', async ({
  page,
  exchange,
}) => {
  const user = await signIn(page)
  await openRoute(page, 'passkeyPage')
  await createPasskey(page, exchange, user)
  // Read now, because the signed text at the end contains this id.
  const { credentialId } = user.passkeys[0]!
  // The session ends, and the app restarts with what the browser has stored.
  await page.context().clearCookies()
  await page.goto('/')
  await openRoute(page, 'loginPage')
  await page.getByText('+55').waitFor()
  await type(page, 'Enter phone number', user.phone)
  // Listening starts before the press, since the response can arrive before the next page is
  // shown.
  const listed = page.waitForResponse(/fido\/list/)
  await press(page, 'Biometrics')
  await expect(page).toHaveURL('/')
  await listed

  // A locator looks for its element anew at each use, so this one serves both embedded pages
  // opened below.
  const frame = page.frameLocator('iframe').last()
  const askForSignature = async () => {
    await frame.getByRole('button', { name: 'Sign with passkey' }).click()
    return JSON.parse(await frame.getByText('"cmd"').innerText()).data
  }
  await openRoute(page, 'activityDetailPage', { url: `http://localhost:${exchange.port}/lotteryEvent/` })
  // A page served from the exchange's port gets a refusal with empty fields, so it learns neither
  // the credential nor a signature.
  expect(await askForSignature()).toEqual({ result: 'fail', credentialId: '', credentialSignature: '' })
  await openRoute(page, 'predictionPage')
  await frame.getByText('Predictions').waitFor()
  const { credentialSignature } = await askForSignature()
  // The exchange checks the signature against exactly this text, so names, order and separator
  // have to match what the app signed.
  const text = `credentialId=${credentialId};userId=${user.id}`
  expect(() => user.checkSignature(credentialId, text, credentialSignature)).not.toThrow()
})
