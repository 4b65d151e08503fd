/*
 * Checks the coin statistics and the news feed of the product page without signing in. The news
 * test first adds markup of its own to the articles, then reads one inside its frame.
 */
import { expect, openRoute, test } from './app'

test('draws the statistics of a coin at the chosen interval', async ({ page }) => {
  await openRoute(page, 'productPage', { chart: 'ETHUSDT' })
  await page.getByRole('tab', { name: 'Data' }).click()
  await expect(page.getByRole('img', { name: 'Total Liquidation Chart' })).toContainText('ETH Price')
  const ratios = page.getByRole('img', { name: 'Long-Short Ratio' })
  await expect(ratios).toContainText('Long/Short')
  // The paths at the first interval serve as the measure: if there are 48, the 12-hour chart must
  // draw fewer than 24.
  const hourly = await ratios.locator('path').count()
  await page.getByRole('button', { name: '1H', exact: true }).click()
  await page.getByRole('radio', { name: '12H' }).click()
  await expect.poll(() => ratios.locator('path').count()).toBeLessThan(hourly / 2)
})

test('pages through the news, and shows all of an article but none of its scripts and links', async ({
  page,
  exchange,
}) => {
  // Script and image would each empty the body if their code ran, and the link would lead away.
  // The article's text, still visible after the press on the link, rules this out.
  exchange.feeds.appendix = `<script>document.body.remove()</script><img src="${exchange.url}/dev/sketches/BTC.svg" onload="document.body.remove()"><a href='${exchange.url}'>Read on</a>`
  await openRoute(page, 'productPage')
  await page.getByRole('tab', { name: 'Feed' }).click()
  const rows = page.getByRole('button', { name: /\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/ })
  await expect(rows).toHaveCount(10)
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded()
    expect(await rows.count()).toBe(23)
  }).toPass({ intervals: [200] })

  await rows.first().click()
  const frame = page.locator('iframe[title^="Bitcoin holds"]')
  const article = frame.contentFrame()
  await article.getByText('Read on').click()
  await expect(article.getByText('Spot turnover fell')).toBeVisible()
  const textHeight = () => article.locator('body').evaluate((body) => body.scrollHeight)
  await expect.poll(textHeight).toBeGreaterThan(500)
  await expect.poll(async () => (await frame.boundingBox())?.height).toBeCloseTo(await textHeight())
  // An origin of 'null' is an opaque one, which keeps the article's frame apart from the app's
  // storage and document.
  expect(await article.locator('body').evaluate(() => window.origin)).toBe('null')
})
