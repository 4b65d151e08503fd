import { test as base } from '@playwright/test'
import { Exchange } from '../exchange/Exchange'
import { buildDir } from '../scripts/buildDir.cjs'

/** Each journey has an exchange of its own, with the app on it. */
export const test = base.extend<{ exchange: Exchange }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixture's needs from this pattern.
  exchange: async ({}, use) => {
    const exchange = await Exchange.start({ pace: 200, app: buildDir })
    await use(exchange)
    await exchange.stop()
  },
  baseURL: async ({ exchange }, use) => use(exchange.url),
})

export { expect } from '@playwright/test'
