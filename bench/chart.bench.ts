import type { Page } from '@playwright/test'
import type { ChartPage } from '../src/chart/page/ChartPage'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

/** Inside the chart's frame. */
declare const window: Window & { page: ChartPage }

const longest = 700
const frameOf = (page: Page) => page.frameLocator('iframe[title="Price chart"]')

/** Milliseconds from the press on a product until its candles have been painted. */
async function openProduct(page: Page) {
  const drawn = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const look = (pressed: number) => {
          const state = document.querySelector('iframe')?.contentDocument?.body?.dataset.state
          if (state === 'ready')
            requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - pressed)))
          else requestAnimationFrame(() => look(pressed))
        }
        document.addEventListener('click', ({ timeStamp }) => look(timeStamp), { once: true, capture: true })
      }),
  )
  await page
    .getByRole('button', { name: /^BTC\/USDT/ })
    .first()
    .click()
  return drawn
}

/** The time of a frame while a finger drags the bars to and fro. */
const drag = (page: Page) =>
  frameOf(page)
    .locator('#tradingview canvas')
    .first()
    .evaluate(async (canvas) => {
      const frames = 120
      const touch = (type: string, clientX: number) => {
        const place = { clientX, clientY: 200, pageX: clientX, pageY: 200 }
        const finger = new Touch({ identifier: 1, target: canvas, ...place })
        const touches = type === 'touchend' ? [] : [finger]
        canvas.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches: [finger] }))
      }
      const { chart } = window.page.candles
      const places = new Set<number>()
      const start = performance.now()
      touch('touchstart', 20)
      for (let frame = 0; frame < frames; frame += 1) {
        touch('touchmove', 20 + 280 * Math.sin((Math.PI * frame) / frames))
        places.add(chart.getVisibleRange().from)
        await new Promise(requestAnimationFrame)
      }
      touch('touchend', 20)
      if (places.size < 10) throw new Error('The bars did not move')
      return (performance.now() - start) / frames
    })

async function main() {
  const { page, url, slowDown, close } = await openApp(250)
  await page.goto(url)
  await page.getByRole('tab', { name: 'Market' }).click()
  await page.getByRole('tab', { name: 'Spot', exact: true }).click()
  await openProduct(page)
  await frameOf(page).getByRole('button', { name: '15m' }).click()
  const time = await middle(async () => {
    await page.goBack()
    await page.waitForTimeout(800)
    return openProduct(page)
  })
  figure('from the press on a product to its candles, to 700 ms', time / longest, 1)

  await frameOf(page)
    .locator('body')
    .evaluate(async () => {
      const { chart } = window.page.candles
      while (chart.getDataList().length < 1000) {
        chart.scrollToDataIndex(0)
        await new Promise((resolve) => setTimeout(resolve, 200))
      }
      chart.scrollToRealTime()
    })
  await slowDown()
  figure(
    'a frame of dragging 1,000 bars with two indicators, to 50 a second',
    (await middle(() => drag(page), 3)) / frameTime,
    1,
  )
  await close()
}

main()
