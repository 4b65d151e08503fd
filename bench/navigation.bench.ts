import type { Page } from '@playwright/test'
import { middle, openApp } from './browser'
import { figure } from './figure'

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
  const { page, url, slowDown, close } = await openApp(250)
  await page.goto(url)
  await page.getByRole('tab', { name: 'Market' }).waitFor()
  await page.waitForTimeout(2000)
  await slowDown()
  const time = await middle(async () => {
    const there = await switchTo(page, 'Market', 'Flarion')
    await switchTo(page, 'Yavro', 'Gainers')
    return there
  }, 9)
  figure('a switch to the market tab, to a tenth of a second', time / longest, 1)
  await close()
}

main()
