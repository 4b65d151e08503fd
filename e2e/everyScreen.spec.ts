import { giveTrades } from '../exchange/desks/giveTrades'
import { makeVisit, titleOf } from '../src/testing/tour/makeVisit'
import { visit, visitsOf } from '../src/testing/tour/visits'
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
        if (isSignedIn) giveTrades(exchange, await signIn(page))
        await openRoute(page, 'homeTab')
        const driver = await pageDriver(page, locale)
        for (const next of visitsOf(isSignedIn, locale)) {
          await expect.soft(makeVisit(driver, next), titleOf(next)).resolves.toBeUndefined()
        }

        // The button of the indicators' sheet is inside the chart's own page.
        await makeVisit(driver, { ...visit('spotPage'), skipsTabs: true })
        await page.waitForTimeout(600) // The last visit's sheet has just closed, and the app takes no press in that moment.
        await page.frameLocator('iframe').locator('[data-state=ready] .indicator').click()
        await page.getByRole('dialog').getByText('MACD', { exact: true }).click()
        await makeVisit({ ...driver, open: async () => {} }, { ...visit('spotPage'), skipsTabs: true })
      })
    })
  }
}
