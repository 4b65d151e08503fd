import type { Page } from '@playwright/test'
import enUSDictionary from '../src/i18n/enUSDictionary'
import { modalNames, routeNames } from '../src/navigation/route/routeNames'
import { expect, openRoute, signIn, test } from './app'

const rawKey = new RegExp(`\\b(${Object.keys(enUSDictionary).join('|')})(\\.\\w+){1,}\\b(?<!\\.(com|test))`)
const rawValue = /\bundefined\b|\bNaN\b|\[object|\{\{|\bInvalid Date\b/

/** Counts the page's requests that have no answer yet. */
function countRequests(page: Page) {
  const open = new Set<unknown>()
  page.on('request', (request) => open.add(request))
  page.on('requestfinished', (request) => open.delete(request))
  page.on('requestfailed', (request) => open.delete(request))
  return () => open.size
}

// Each screen as a link would open it: without parameters. Errors and failures to draw fail every journey.
for (const locale of ['en-US', 'zh-CN', 'pt-BR']) {
  for (const who of ['the trader', 'a stranger']) {
    test.describe(() => {
      test.use({ locale })
      test(`every screen opens for ${who} in ${locale}`, async ({ page }) => {
        test.setTimeout(180_000)
        if (who === 'the trader') await signIn(page)
        const openRequests = countRequests(page)
        await openRoute(page, 'homeTab')
        for (const name of [...routeNames, ...modalNames]) {
          await test.step(name, async () => {
            await page.evaluate(`journeyDoor.navigate('${name}')`)
            // The screen's code comes first, then what it asks for.
            for (const _ of ['code', 'answers']) {
              await page.evaluate(
                () => new Promise((done) => requestAnimationFrame(() => setTimeout(done, 30))),
              )
              await expect.poll(openRequests, { intervals: [20] }).toBe(0)
            }
            const text = await page.locator('body').innerText()
            expect.soft((rawKey.exec(text) ?? rawValue.exec(text))?.[0], name).toBeUndefined()
            await page.evaluate(`journeyDoor.navigate('homeTab')`)
          })
        }
      })
    })
  }
}
