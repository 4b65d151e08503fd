import path from 'node:path'
import { chromium, type Page } from '@playwright/test'
import { Exchange } from '../exchange/Exchange'
import { buildApp } from '../scripts/build.cjs'
import { findChromium } from '../scripts/chromium.cjs'
import { figure } from './figure'

const slowdown = 4
const rounds = 9
const longest = 100

/** Milliseconds from the press of a tab until the screen that shows `mark` has been painted. */
async function switchTo(page: Page, tab: string, mark: string) {
  const painted = page.evaluate(
    (text) =>
      new Promise<number>((resolve) => {
        const isShown = () =>
          [...document.querySelectorAll('[role=tab], [role=button], button')].some(
            (part) => part.textContent === text && part.getClientRects().length,
          )
        document.addEventListener(
          'click',
          ({ timeStamp }) => {
            const look = () => {
              if (!isShown()) return requestAnimationFrame(look)
              // The task after a frame's callbacks comes when the frame has been drawn.
              return setTimeout(() => resolve(performance.now() - timeStamp))
            }
            requestAnimationFrame(look)
          },
          { once: true, capture: true },
        )
      }),
    mark,
  )
  await page.getByRole('tab', { name: tab, exact: true }).click()
  const time = await painted
  await page.waitForTimeout(600)
  return time
}

async function main() {
  buildApp()
  const exchange = await Exchange.start({ pace: 250, app: path.join(__dirname, '..', 'dist') })
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  // What the runner's compiler puts around functions, the page lacks.
  await page.addInitScript({ content: 'globalThis.__name = (given) => given' })
  await page.goto(exchange.url)
  await page.getByRole('tab', { name: 'Market' }).waitFor()
  await page.waitForTimeout(2000)
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const times: number[] = []
  for (let round = 0; round < rounds; round += 1) {
    times.push(await switchTo(page, 'Market', 'Flarion'))
    await switchTo(page, 'Yavro', 'Gainers')
  }
  const middle = times.sort((a, b) => a - b)[Math.floor(rounds / 2)]!
  figure('a switch to the market tab, to a tenth of a second', middle / longest, 1)
  await browser.close()
  await exchange.stop()
}

main()
