/*
 * Measures the price chart in two runs, each with an app of its own. The first times a product
 * from the press to its painted candles. The second drags a chart full of orders and positions,
 * and in turn the charting library alone. The marked chart must be ready first, since the bare one
 * takes its bars and size from it.
 */
import type { Frame, Page } from '@playwright/test'
import type { Chart } from 'klinecharts'
import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import type { ChartPage } from '../src/chart/page/ChartPage'
import { type App, frameTime, median, middle, openApp } from './browser'
import { figure } from './figure'

/** Inside the chart's frame, and in the page that has the charting library alone. */
declare const window: Window & { page: ChartPage; klinecharts: typeof import('klinecharts'); chart: Chart }

const longest = 700
const barCount = 1000
/** The drags of a run. */
const rounds = 5
/** What the user has switched on to see orders and positions. */
const features = {
  orderDisplay: { openOrders: true, averageCost: true, orderHistory: true },
  chartDisplay: { countdown: false, percentageView: false, highLowPrice: false },
}
const frameOf = (page: Page) => page.frameLocator('iframe[title="Price chart"]')

/** Milliseconds from the press on a product until its candles have been painted. */
async function openProduct(page: Page) {
  // Not awaited yet: the page must be listening before the click below, and the promise ends only
  // once the candles are there.
  const drawn = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // Looks once a frame until the chart's document reports `ready`. A frame callback runs
        // before its frame is painted, so the timeout within it moves the end of the measurement
        // behind the painting.
        const look = (pressed: number) => {
          const state = document.querySelector('iframe')?.contentDocument?.body?.dataset.state
          if (state === 'ready')
            requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - pressed)))
          else requestAnimationFrame(() => look(pressed))
        }
        // Capturing hears the click before any handler on the button itself, and `timeStamp`
        // shares its clock with `performance.now()`, so the work of those handlers counts too.
        document.addEventListener('click', ({ timeStamp }) => look(timeStamp), { once: true, capture: true })
      }),
  )
  await page
    .getByRole('button', { name: /^BTC\/USDT/ })
    .first()
    .click()
  return drawn
}

/** The mean time of a frame while a finger drags the bars to and fro. */
const drag = (frame: Frame) =>
  frame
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
      const chart = window.chart ?? window.page.candles.chart
      const places = new Set<number>()
      const start = performance.now()
      touch('touchstart', 20)
      for (let frame = 0; frame < frames; frame += 1) {
        // Half a sine wave takes the finger out and back: x is 20 at frame 0, 300 at frame 60 and
        // about 27 at frame 119.
        touch('touchmove', 20 + 280 * Math.sin((Math.PI * frame) / frames))
        places.add(chart.getVisibleRange().from)
        await new Promise(requestAnimationFrame)
      }
      touch('touchend', 20)
      if (places.size < 10) throw new Error('The bars did not move')
      return (performance.now() - start) / frames
    })

/** The chart of a product in which the user has five orders and a position on each side. */
async function openMarkedChart({ page, exchange, url, signIn }: App) {
  const trader = await signIn()
  const code = 'BTCUSDT'
  const price = Number(exchange.market.instrument(code)!.price)
  for (const isBuy of [true, false]) placeMarginTrade(exchange, trader, code, { isBuy })
  // The limits lie 0.2% to 1% below the price: at 50,000 they are 49,900, 49,800 and so on to
  // 49,500.
  for (let place = 1; place <= 5; place += 1)
    placeMarginTrade(exchange, trader, code, { limit: Math.round(price * (1 - place / 500)) })
  await page.addInitScript((switches) => {
    localStorage.setItem('TV_storage_version', '0.21')
    localStorage.setItem('TV_type', '15')
    localStorage.setItem('TV_features', switches)
  }, JSON.stringify(features))
  await page.goto(url)
  await page.waitForFunction("'journeyDoor' in window && journeyDoor.isStarted() && journeyDoor.isSignedIn()")
  await page.evaluate(`journeyDoor.navigate('productPage', { chart: '${code}' })`)
  await frameOf(page).locator('body[data-state="ready"]').waitFor()
  const element = await page.locator('iframe[title="Price chart"]').elementHandle()
  const frame = (await element!.contentFrame())!
  await frame.evaluate(async (count) => {
    const { chart } = window.page.candles
    // Each jump to the oldest bar makes the chart ask for older ones, and the 200 ms give them
    // time to come. The list may end up longer than `count`.
    while (chart.getDataList().length < count) {
      chart.scrollToDataIndex(0)
      await new Promise((resolve) => setTimeout(resolve, 200))
    }
    chart.scrollToRealTime()
  }, barCount)
  // Two positions and five orders make seven levels. A drag before that would measure a chart with
  // less to draw.
  await frame.waitForFunction(() => window.page.candles.marks.levels.length === 7)
  return frame
}

/** The charting library alone in a page, with the same bars and indicators on the same area. */
async function openBareChart({ openPage, url }: App, marked: Frame) {
  // What `evaluate` returns is copied out of the page, so the bare chart gets the bars as they
  // stand now, and no later price moves.
  const [bars, area] = await marked.evaluate(() => {
    const { width, height } = document.querySelector('#tradingview')!.getBoundingClientRect()
    return [window.page.candles.chart.getDataList(), `width: ${width}px; height: ${height}px`] as const
  })
  const bare = await openPage()
  const body = `<!DOCTYPE html><body style="margin: 0"><div id="tradingview" style="${area}"></div>`
  await bare.route('**/bare', (route) => route.fulfill({ contentType: 'text/html', body }))
  await bare.goto(`${url}/bare`)
  await bare.addScriptTag({ path: 'node_modules/klinecharts/dist/umd/klinecharts.min.js' })
  await bare.evaluate((list) => {
    const chart = window.klinecharts.init('tradingview')!
    chart.setSymbol({ ticker: 'BTC', pricePrecision: 1, volumePrecision: 2 })
    chart.setPeriod({ type: 'minute', span: 15 })
    chart.setDataLoader({
      getBars: ({ type, callback }) => callback(type === 'init' ? [...list] : [], false),
    })
    chart.createIndicator({ name: 'MA', paneId: 'candle_pane' }, true)
    chart.createIndicator('VOL')
    window.chart = chart
  }, bars)
  return bare
}

/**
 * The first opening stays out of the median and serves to choose `15m`. Each round then goes back,
 * gives the screen 800 ms to change, and opens the product again.
 */
async function measureOpening() {
  const { page, url, close } = await openApp(250)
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
  await close()
}

async function measureDragging() {
  const app = await openApp(250)
  const marked = await openMarkedChart(app)
  const bare = await openBareChart(app, marked)
  // The throttle belongs to a single page, so both need it, or the ratio would set a slow page
  // against a fast one.
  await app.slowDown()
  await app.slowDown(bare)
  const times: { marked: number; bare: number }[] = []
  // In turns, so that the machine's other load falls on both.
  for (let round = 0; round < rounds; round += 1) {
    // A page behind another may get no animation frames, and a drag waits for one after each move.
    await bare.bringToFront()
    const floor = await drag(bare.mainFrame())
    await app.page.bringToFront()
    times.push({ marked: await drag(marked), bare: floor })
  }
  const frame = median(times.map((round) => round.marked))
  figure('a frame of dragging 1,000 bars with two indicators, to 50 a second', frame / frameTime, 1)
  // Each round is compared within itself before the median is taken: 21 ms against 20 ms gives
  // 1.05, which is within the limit of 1.1.
  const ratio = median(times.map((round) => round.marked / round.bare))
  figure('the same, with live prices, orders and positions, to the charting library alone', ratio, 1.1)
  await app.close()
}

measureOpening().then(measureDragging)
