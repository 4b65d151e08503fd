/*
 * Times two things in a slowed-down page whose trader holds 12.5 of every coin: the switch to the
 * assets tab, and the frames of scrolling its list. Each median is divided by the time allowed and
 * handed to `figure` with a limit of 1. Browser and exchange close even when a measurement throws.
 */
import { listMorePairs } from '../exchange/market/products'
import { figure } from './figure'
import { scroll, switchTo } from './gestures'

const longest = 100

async function main() {
  // The exchange derives its coins from the pairs that are listed when its files load.
  listMorePairs(288)
  const { frameTime, middle, openApp } = await import('./browser')
  const { cryptoCodes } = await import('../exchange/market/coins')
  const { page, url, signIn, slowDown, close } = await openApp(250)
  try {
    const trader = await signIn()
    for (const coin of cryptoCodes) trader.spot.add(coin, 12.5)
    await page.goto(url)
    await page.getByRole('tab', { name: 'Assets' }).waitFor()
    await page.waitForTimeout(5000)
    await slowDown()
    const time = await middle(async () => {
      const there = await switchTo(page, 'Assets', 'Buy')
      await switchTo(page, 'Yavro', 'Gainers')
      return there
    }, 9)
    figure('a switch to the assets tab, to a tenth of a second', time / longest, 1)

    await page.getByRole('tab', { name: 'Assets' }).click()
    await page.waitForTimeout(5000)
    let distance = 3000
    // The sign flips before each scroll, so rounds go -3000, 3000, -3000: down from the top, then
    // back up.
    const frame = await middle(() => {
      distance = -distance
      return scroll(page, distance)
    })
    figure(
      `a frame of ${cryptoCodes.length} scrolling live coins, to a fiftieth of a second`,
      frame / frameTime,
      1,
    )
  } finally {
    await close()
  }
}

main()
