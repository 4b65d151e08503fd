/*
 * Takes two figures from the app in a browser: the time from loading the address to the first live
 * price, and the time of a frame while the spot list scrolls. The processor is slowed down only
 * for the second.
 */
import type { Page } from '@playwright/test'
import { listMorePairs } from '../exchange/market/products'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'
import { scroll } from './gestures'

const startTime = 1000

/** Milliseconds from the address to the first price. */
async function open(page: Page, url: string) {
  await page.goto(url)
  const seen = await page.waitForFunction(
    "[...document.querySelectorAll('button')].some((row) => /USDT[\\d,.]+\\s/.test(row.textContent)) && performance.now()",
  )
  return Number(await seen.jsonValue())
}

async function main() {
  listMorePairs(590)
  const { page, url, slowDown, close } = await openApp(100)
  // This first load is not measured, so the measured ones find a server and browser that have
  // already worked once.
  await open(page, url)
  const start = await middle(() => open(page, url))
  figure('from the address to the first live price, to a second', start / startTime, 1)

  await page.getByRole('tab', { name: 'Market' }).click()
  await page.getByRole('tab', { name: 'Spot', exact: true }).click()
  await page.waitForTimeout(3000)
  await slowDown()
  let distance = 3000
  const frame = await middle(() => {
    // Flips before each run, so the list goes back and forth instead of stopping at one end.
    distance = -distance
    return scroll(page, distance)
  })
  figure('a frame of a scrolling list of 600 live rows, to a fiftieth of a second', frame / frameTime, 1)
  await close()
}

main()
