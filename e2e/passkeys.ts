import type { Page } from '@playwright/test'
import type { Exchange } from '../exchange/Exchange'
import type { User } from '../exchange/Users'
import { confirmInSheet } from './codes'

/** Creates this browser's passkey on the open passkey page. From then on every passkey prompt is accepted. */
export async function createPasskey(page: Page, exchange: Exchange, user: User, fundPassword = 'Fund-2026') {
  page.on('dialog', (prompt) => prompt.accept())
  await page.getByRole('button', { name: 'Create new passkey' }).click()
  await confirmInSheet(page, exchange, user, { fundPassword })
  await page.getByText(/^created: /).waitFor()
}
