import { existsSync } from 'node:fs'
import path from 'node:path'
import { test as base, expect, type Page } from '@playwright/test'
import { Exchange } from '../exchange/Exchange'
import type { User } from '../exchange/Users'
import { buildDir } from '../scripts/buildDir.cjs'
import type { JourneyDoor } from '../src/core/app/journeyDoor'
import type { ParamsOf, ScreenName } from '../src/navigation/route/routeNames'

declare const journeyDoor: JourneyDoor

type Fixtures = {
  exchange: Exchange
  /** The page's errors. A journey that causes one on purpose removes it again. */
  problems: string[]
}

const exchanges = new WeakMap<Page, Exchange>()

/** The browser's own messages about failed requests and sockets, which journeys cause on purpose. */
const networkNote = /^(Failed to load resource|WebSocket connection to)/

/** Tabs that the user hasn't opened are rendered ahead, out of sight. A journey must not find their texts and fields. */
function onlyVisible(page: Page) {
  for (const name of ['getByLabel', 'getByPlaceholder', 'getByTestId', 'getByText'] as const) {
    const find: Page['getByText'] = page[name].bind(page)
    page[name] = (...wanted: Parameters<typeof find>) => find(...wanted).filter({ visible: true })
  }
}

/** Each journey has its own exchange, which serves the app, and fails on any error that the app reports. */
export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixture's needs from this pattern.
  exchange: async ({}, use) => {
    if (!existsSync(path.join(buildDir, 'index.html')))
      throw new Error('No app is built: node scripts/build.cjs')
    const exchange = await Exchange.start({ pace: 200, app: buildDir })
    await use(exchange)
    await exchange.stop()
  },
  baseURL: async ({ exchange }, use) => use(exchange.url),
  page: async ({ page, exchange }, use) => {
    exchanges.set(page, exchange)
    onlyVisible(page)
    await use(page)
  },
  problems: [
    async ({ page }, use) => {
      const problems: string[] = []
      page.on('pageerror', (error) => problems.push(`Uncaught: ${error.stack || error.message}`))
      page.on('console', (message) => {
        const text = message.text()
        const isProblem = message.type() === 'error' ? !networkNote.test(text) : /^\[mobx/i.test(text)
        if (isProblem) problems.push(text)
      })
      await use(problems)
      expect(problems, 'errors and warnings of the page').toEqual([])
    },
    { auto: true },
  ],
})

/** Call it before the app is opened: the app then starts with a user signed in, by default the trader. */
export async function signIn(page: Page, who?: User): Promise<User> {
  const { url, users } = exchanges.get(page)!
  const user = who ?? users.all[0]!
  const session = users.session(undefined)
  users.signIn(session, user)
  await page.context().addCookies([
    { name: 'YVSESSION', value: session.id, url, httpOnly: true },
    { name: 'TOKEN', value: user.token, url },
  ])
  await page.addInitScript((token) => {
    // Only the app's first start: a reload finds what the app itself has kept.
    if (window !== window.top || localStorage.getItem('_user_status')) return
    localStorage.setItem('_user_status', 'true')
    localStorage.setItem('_user_token', token)
  }, user.token)
  return user
}

/** Opens the app unless it is open, waits for its engines and its user, and goes straight to a screen. */
export async function openRoute<Name extends ScreenName>(page: Page, name: Name, params?: ParamsOf<Name>) {
  if (page.url() === 'about:blank') await page.goto('/')
  await page.waitForFunction(
    () =>
      'journeyDoor' in window &&
      journeyDoor.isStarted() &&
      (journeyDoor.isSignedIn() || localStorage.getItem('_user_status') !== 'true'),
    undefined,
    { polling: 50 },
  )
  await page.evaluate(`journeyDoor.navigate(${JSON.stringify(name)}, ${JSON.stringify(params)})`)
  await expect(page).toHaveURL(name === 'homeTab' ? '/' : `/${name}`)
}

export { expect }
