import path from 'node:path'
import { test as base } from '@playwright/test'
import { Exchange } from '../exchange/Exchange'

/** Each journey has an exchange of its own, with the app on it. */
export const test = base.extend<{ exchange: Exchange }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixture's needs from this pattern.
  exchange: async ({}, use) => {
    const exchange = await Exchange.start({ pace: 200, app: path.join(__dirname, '..', 'dist') })
    await use(exchange)
    await exchange.stop()
  },
  baseURL: async ({ exchange }, use) => use(exchange.url),
})

export { expect } from '@playwright/test'
