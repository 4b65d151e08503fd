import { giveTrades } from '../exchange/desks/giveTrades'
import { makeVisit, titleOf } from '../src/testing/tour/makeVisit'
import { visitsOf } from '../src/testing/tour/visits'
import { expect, openRoute, signIn, test } from './app'
import { pageDriver } from './pageDriver'

// Errors and render failures fail every journey.
for (const locale of ['en-US', 'zh-CN', 'pt-BR']) {
  for (const isSignedIn of [true, false]) {
    test.describe(() => {
      // Sheets open and close without their slides.
      test.use({ locale, reducedMotion: 'reduce' })
      const who = isSignedIn ? 'the trader' : 'a stranger'
      test(`every screen, tab and sheet opens for ${who} in ${locale}`, async ({ page, exchange }) => {
        test.setTimeout(240_000)
        if (isSignedIn) giveTrades(exchange, await signIn(page))
        await openRoute(page, 'homeTab')
        const driver = await pageDriver(page, locale)
        for (const visit of visitsOf(isSignedIn, locale)) {
          const t0 = Date.now()
          await expect.soft(makeVisit(driver, visit), titleOf(visit)).resolves.toBeUndefined()
          if (process.env.ODD_T) console.log('T', Date.now() - t0, titleOf(visit))
        }
      })
    })
  }
}
