/*
 * Times the switch to the market tab in a slowed-down browser.
 */
import { middle, openApp } from './browser'
import { figure } from './figure'
import { switchTo } from './gestures'

const longest = 100

async function main() {
  const { page, url, slowDown, close } = await openApp(250)
  await page.goto(url)
  await page.getByRole('tab', { name: 'Market' }).waitFor()
  await page.waitForTimeout(2000)
  await slowDown()
  const time = await middle(async () => {
    const there = await switchTo(page, 'Market', 'Flarion')
    // The way back is not part of the result, but each round needs it to begin from the same tab.
    await switchTo(page, 'Yavro', 'Gainers')
    return there
  }, 9)
  figure('a switch to the market tab, to a tenth of a second', time / longest, 1)
  await close()
}

main()
