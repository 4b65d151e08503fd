/*
 * Reads the chart from inside its frame and compares it with the exchange's market and trades.
 * chartOn gives the locators and readers that the tests share; its readers run in the frame, where
 * window.page is the chart's page, and return copies of the data. Trades are placed directly on
 * the exchange before the app is opened, and the chart's marks are then polled until they match.
 */
import type { Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import type { ChartPage } from '../src/chart/page/ChartPage'
import { expect, openRoute, signIn, test } from './app'

/** Inside the chart's frame. */
declare const window: { page: ChartPage }

/**
 * The readers are functions, not values, so expect.poll can call them again and each call sees the
 * chart as it is then. Frame locators are resolved at each use too, which lets one chartOn serve
 * after a reload or on another screen.
 */
function chartOn(page: Page) {
  const frame = page.frameLocator('iframe[title="Price chart"]')
  const body = frame.locator('body')
  return {
    frame,
    body,
    button: (name: string) => frame.getByRole('button', { name, exact: true }),
    isDrawn: () => expect(body).toHaveAttribute('data-state', 'ready'),
    bars: () => body.evaluate(() => window.page.candles.chart.getDataList()),
    barSpace: () => body.evaluate(() => window.page.candles.chart.getBarSpace().bar),
    /** How far apart the highest and the lowest close in view are drawn, in points. */
    height: () =>
      body.evaluate(() => {
        const { chart } = window.page.candles
        const { from, to } = chart.getVisibleRange()
        const closes = chart
          .getDataList()
          .slice(from, to)
          .map(({ close }) => close)
        // Both pixels are measured from the top downwards, so the highest close has the smaller y:
        // at 40 and 260 the height is 220. Object() keeps an undefined result from throwing; its y
        // is then undefined and the height NaN.
        const [top, bottom] = [Math.max(...closes), Math.min(...closes)].map(
          (value) => Object(chart.convertToPixel({ value }, { paneId: 'candle_pane' })).y,
        )
        return bottom - top
      }),
    marks: () => body.evaluate(() => window.page.candles.marks),
    /** The indicators that have values at the last bar. */
    indicators: () =>
      body.evaluate(() =>
        window.page.candles.chart
          .getIndicators()
          .filter(({ result }) => Number.isFinite(Object(result.at(-1)).plot0))
          .map(({ name }) => name)
          .sort(),
      ),
  }
}

async function switchMarksOn(page: Page) {
  const chart = chartOn(page)
  await chart.isDrawn()
  await chart.button('Chart Setting').click()
  // The clicks toggle, so the marks have to be off before. The settings button is in the frame,
  // but these boxes are on the outer page.
  for (const name of ['Open Orders', 'Average Cost', 'Order History'])
    await page.getByRole('checkbox', { name }).click()
  await page.getByRole('button', { name: 'Close', exact: true }).click()
}

test('draws every resolution and indicator, follows the price and remembers the choice', async ({
  page,
  exchange,
}) => {
  const chart = chartOn(page)
  await openRoute(page, 'spotPage', { chart: 'ETHUSDT_CC' })
  await chart.isDrawn()
  // Minutes per bar. A month counts as 28 days because the shortest distance is measured, and that
  // is February's. 15m has to come last: it is the choice looked for after the reload.
  const lengths = {
    '1M': 28 * 1440,
    '1W': 10080,
    '2h': 120,
    '30m': 30,
    '5m': 5,
    '1m': 1,
    '1D': 1440,
    '4h': 240,
    '1h': 60,
    '15m': 15,
  }
  for (const [label, minutes] of Object.entries(lengths)) {
    if (!(await chart.button(label).isVisible())) await chart.frame.locator('.more').click()
    await chart.button(label).click()
    await chart.isDrawn()
    const times = (await chart.bars()).map(({ timestamp }) => timestamp / 60_000)
    // slice(1) shifts the list by one, so times[at] is the bar before time. The smallest distance
    // counts, so gaps and longer months do no harm: 0, 44640, 84960 gives 40320.
    expect(Math.min(...times.slice(1).map((time, at) => time - times[at]!)), label).toBe(minutes)
  }
  // The order matters: MA is the last of the first four and StochRSI the last of all, and these
  // two are expected to be left after the reload.
  for (const key of ['EMA', 'BOLL', 'SAR', 'MA', 'MACD', 'KDJ', 'RSI', 'OBV', 'WR', 'VOL', 'StochRSI']) {
    await chart.button(key).click()
    await expect.poll(chart.indicators).toContain(key)
  }

  exchange.market.setPrice('ETH', 4000)
  await expect.poll(async () => (await chart.bars()).at(-1)?.close).toBeGreaterThan(3900)

  await page.reload()
  await openRoute(page, 'perpetualPage')
  await chart.isDrawn()
  await expect(chart.button('15m')).toHaveAttribute('aria-pressed', 'true')
  await expect.poll(chart.indicators).toEqual(['MA', 'StochRSI'])
})

test('draws the price of a cheap coin over the whole height', async ({ page }) => {
  const chart = chartOn(page)
  await openRoute(page, 'spotPage', { chart: 'PEPUSDT_CC' })
  await chart.isDrawn()
  await expect.poll(chart.height).toBeGreaterThan(100)
})

test('says when the history fails, zooms, and loads older bars when dragged back', async ({
  page,
  exchange,
}) => {
  const chart = chartOn(page)
  await openRoute(page, 'homeTab')
  exchange.faults.refuse('tradingView/history')
  await openRoute(page, 'productPage')
  await expect(chart.frame.getByText('The chart couldn’t be loaded')).toBeVisible()
  exchange.faults.allow('tradingView/history')
  await chart.isDrawn()

  const { length } = await chart.bars()
  const space = await chart.barSpace()
  const area = chart.frame.locator('#tradingview')
  await expect(async () => {
    await area.hover()
    await page.mouse.wheel(0, 300)
    expect(await chart.barSpace()).toBeLessThan(space / 2)
  }).toPass({ intervals: [20] })
  // Close to the oldest bar, so that one drag gets there.
  await chart.body.evaluate(() => {
    const { chart } = window.page.candles
    const { from, to } = chart.getVisibleRange()
    // With 100 bars in view this asks for index 140, which leaves about 40 older bars to drag
    // through.
    chart.scrollToDataIndex(to - from + 40)
  })
  // The scroll alone must not have loaded the older bars, otherwise the same limit below would
  // prove nothing about the drag.
  expect((await chart.bars()).length).toBeLessThan(length + 400)
  await expect(async () => {
    // The left edge belongs to the back swipe.
    await area.hover({ position: { x: 60, y: 150 } })
    await page.mouse.down()
    await page.mouse.move(310, 300, { steps: 3 })
    await page.mouse.up()
    expect((await chart.bars()).length).toBeGreaterThan(length + 400)
  }).toPass({ intervals: [20] })
})

test('shows the orders, cost and trades of the user, also in full screen', async ({ page, exchange }) => {
  const chart = chartOn(page)
  const user = await signIn(page)
  const opened = Date.now() - 600_000
  const place = (limit?: BigNumber) =>
    exchange.margin.place(
      user,
      {
        product: exchange.market.instrument('LTCUSDT')!.product,
        isDemo: false,
        isCross: false,
        isBuy: true,
        isOvernight: true,
        margin: new BigNumber(10),
        lever: new BigNumber(10),
        volume: new BigNumber(1),
        limit,
        stopProfit: new BigNumber(1),
        stopLoss: new BigNumber(0.5),
      },
      opened,
    )
  place(new BigNumber(60))
  exchange.margin.close(user, place().id, false)
  const cost = place().opening?.price.toNumber() ?? 0
  const marks = {
    levels: [
      { kind: 'order', isBuy: true, price: 60 },
      { kind: 'cost', isBuy: true, price: expect.closeTo(cost) },
    ],
    fills: [{ isBuy: true, time: opened }, { isBuy: false }],
  }

  await openRoute(page, 'productPage', { chart: 'LTCUSDT' })
  await switchMarksOn(page)
  // toMatchObject ignores further fields of an object but compares the lengths of arrays, so a
  // third level or fill would fail.
  await expect.poll(chart.marks).toMatchObject(marks)
  await expect(page.getByText('Order Display')).toBeHidden()

  await chart.button('Full screen').click()
  await expect(chart.frame.locator('#symbol')).toHaveText('LTC/USDT')
  await expect.poll(chart.marks).toMatchObject(marks)
  await page.goBack()
  await expect(chart.button('Full screen')).toBeVisible()
  await expect(page).toHaveURL('/productPage')
})

test('marks perpetual and spot trading on their own charts', async ({ page, exchange }) => {
  const chart = chartOn(page)
  const user = await signIn(page)
  const { perpetual, spot, market } = exchange
  const [account, contract] = [perpetual.account(user), perpetual.contract('BTC-USDT')]
  account.isAccepted = true
  const short = { side: 2 as const, volume: new BigNumber(10), attached: [] }
  // No await stands between this price and the order that opens at it, so no timer can move the
  // market in between.
  const entry = contract.bestFor(2).toNumber()
  const limit = Math.round(entry * 1.02)
  perpetual.open(account, contract, short)
  perpetual.open(account, contract, { ...short, price: new BigNumber(limit) })
  const buy = { product: market.instrument('BTCUSDT_CC')!.product, isBuy: true, volume: new BigNumber(0.001) }
  spot.place(user, buy)
  spot.place(user, { ...buy, price: new BigNumber(50_000) })

  await openRoute(page, 'perpetualPage')
  await switchMarksOn(page)
  // A precision of −6 allows a difference below 10^6 / 2 ms, about 8 minutes, which covers the
  // time since the trade.
  await expect.poll(chart.marks).toMatchObject({
    levels: [
      { kind: 'order', isBuy: false, price: limit },
      { kind: 'cost', isBuy: false, price: expect.closeTo(entry) },
    ],
    fills: [{ isBuy: false, price: entry, time: expect.closeTo(Date.now(), -6) }],
  })

  await openRoute(page, 'spotPage', { chart: 'BTCUSDT_CC' })
  await chart.isDrawn()
  // The marks are still switched on from the other page, and nothing of the perpetual account may
  // show here.
  await expect.poll(chart.marks).toMatchObject({
    levels: [{ kind: 'order', isBuy: true, price: 50_000 }],
    fills: [{ isBuy: true, time: expect.closeTo(Date.now(), -6) }],
  })
})
