import { expect, type Locator, type Page } from '@playwright/test'
import type { Exchange } from '../exchange/Exchange'
import type { User } from '../exchange/Users'

/** Makes the server ask for the captcha of the service. Call it before the app is opened. */
export async function demandCaptcha(exchange: Exchange) {
  const path = '/api/trade/commodity/initial'
  const initial = await (await fetch(exchange.url + path)).json()
  initial.brand.nedun = true
  exchange.faults.refuse(path, { text: JSON.stringify(initial) })
}

export async function solveServiceCaptcha(page: Page) {
  const captcha = page.frameLocator('iframe')
  const wanted = await captcha.getByRole('img').first().getAttribute('aria-label')
  await captcha.getByRole('button', { name: wanted! }).click()
}

async function solvePicture(page: Page, { users }: Exchange) {
  const address = await page.locator('img[src*="vHash="]').first().getAttribute('src')
  const digits = users.codes.picture(address!.split('vHash=')[1]!)
  // Its first box has the focus from the start, also over a sheet.
  await page.keyboard.type(digits)
  await page.getByRole('dialog').last().getByRole('button', { name: 'Send' }).click()
}

/** Presses "Get code", solves the captcha that comes, and reads the code that went to the account. */
export async function getCode(page: Page, exchange: Exchange, account: string) {
  const countdowns = page.getByText(/^Resend in/)
  const running = await countdowns.count()
  await page.getByRole('button', { name: 'Get code' }).last().click()
  const picture = page.getByLabel('Digit 1')
  await picture.or(page.locator('iframe')).waitFor()
  await ((await picture.isVisible()) ? solvePicture(page, exchange) : solveServiceCaptcha(page))
  await expect(countdowns).toHaveCount(running + 1)
  await expect(picture).toBeHidden() // A closing window moves the focus.
  return exchange.users.codes.last(account)!
}

/** Pastes a code with the blank that mails put into it. A browser cuts a pasted text to the field's length, but not a filled one. */
export async function pasteCode(field: Locator, code: string) {
  await field.focus()
  await field.page().keyboard.insertText(`${code.slice(0, 3)} ${code.slice(3)}`)
}

/** Fills the open verification sheet for the user and confirms. `account` is where the code goes. */
export async function confirmInSheet(
  page: Page,
  exchange: Exchange,
  user: User,
  { fundPassword = '', account = user.accounts[0]! } = {},
) {
  const sheet = page.getByRole('dialog')
  await sheet.getByText("Didn't receive code").waitFor()
  const code = await getCode(page, exchange, account)
  await pasteCode(sheet.getByPlaceholder(/verification code$/), code)
  if (fundPassword) await sheet.getByPlaceholder(/fund password$/).fill(fundPassword)
  if (user.authenticatorCode) await sheet.getByPlaceholder(/Authenticator/).fill(user.authenticatorCode)
  await sheet.getByRole('button', { name: 'Confirm' }).click()
}
