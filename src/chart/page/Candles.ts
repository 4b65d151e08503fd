/*
 * Owns the klinecharts chart and its feed, and turns the product, resolution, indicators, switches
 * and trade data into calls on the library. The library asks the feed for bars when its symbol or
 * period changes, so the feed is told of the product first. What was last set is remembered here,
 * so that repeating the same product, period or indicators reloads and rebuilds nothing. The trade
 * marks depend on both the trade data and the switches, and are worked out again when either is
 * set.
 */
import { type Chart, type FormatDateParams, init, registerIndicator, utils } from 'klinecharts'
import type { PageGlobals, TradeData } from '../protocol'
import { day, line, month, type Resolution } from '../resolutions'
import { defaultFeatures, type Switches, switchesOf } from '../settings/features'
import { type Indicators, LAYOUT_GROUPS } from '../settings/indicators'
import { BarFeed, type FeedState } from './BarFeed'
import { nextStart, timeLeft } from './barTimes'
import { chartStyles, switchedStyles } from './chartStyles'
import { drawMarks } from './drawMarks'
import { indicatorOf } from './indicatorOf'
import { leaveScrollingToApp } from './leaveScrollingToApp'
import type { Product } from './productOf'
import { type TradeMarks, tradeMarks } from './tradeMarks'

const [pricePane, lowerPane] = ['candle_pane', 'lower_pane']
const marksName = 'tradeMarks'
/**
 * Added to a bar's start before its UTC date is taken, so a day that begins at midnight less than
 * twelve hours from UTC gets its own date. Midnight of 2 March at UTC+8 is 16:00 UTC on 1 March;
 * twelve hours later it is 2 March in UTC too.
 */
const halfDay = 12 * 3_600_000
const dateTextLimit = 2000

/** The chart itself: the one place that drives the charting library. */
export class Candles {
  readonly chart: Chart
  readonly feed: BarFeed
  marks: TradeMarks = { levels: [], fills: [] }
  private product?: Product
  private resolution = line
  private switches = switchesOf(defaultFeatures)
  private tradeData: TradeData = { position: [], history: [] }
  /** The library asks for the same axis labels at every frame of a drag. */
  private readonly dateTexts = new Map<string, string>()
  /** For each pane, its indicator and the inputs that it was built from. */
  private readonly shown = new Map<string, { name?: string; source: string }>()

  constructor(
    private readonly globals: PageGlobals,
    onState: (state: FeedState) => void,
  ) {
    const area = document.getElementById('tradingview')!
    this.chart = init(area, {
      timezone: globals._timeZone,
      styles: chartStyles(globals._theme, globals._texts),
      formatter: {
        formatDate: (params) => this.dateTextOnce(params),
        // The feed is created only after `init` returns, so it has to be read here at the time of
        // the call.
        formatExtendText: ({ data }) =>
          timeLeft(nextStart(data.timestamp, this.resolution.minutes) - this.feed.now),
      },
      // Otherwise 1.0001 is written as "1.0{3}1".
      decimalFold: { threshold: 99 },
      layout: { barSpaceLimit: { min: 2, max: 40 }, pane: { dragEnabled: false } },
    })!
    this.chart.setBarSpace(7)
    this.chart.setOffsetRightDistance(28)
    this.feed = new BarFeed({ onState, onGap: () => this.reloadIfAtEnd() })
    this.chart.setDataLoader(this.feed)
    this.addMarks()
    leaveScrollingToApp(area)
    // Fonts that arrive late change the width of the texts, so the chart is laid out again.
    document.fonts.ready.then(() => this.chart.resize())
  }

  show(product: Product, resolution: Resolution) {
    const isNewProduct = product.symbol !== this.product?.symbol
    // The resolution field starts as `line`, so the first call has to count as a new period even
    // when it asks for `line`. Otherwise the chart would get no period at all.
    const isNewPeriod = !this.product || resolution.minutes !== this.resolution.minutes
    this.product = product
    this.resolution = resolution
    // This has to come before setSymbol and setPeriod, which make the library load bars with
    // whatever the feed has selected.
    this.feed.select(product, resolution.minutes)
    // Set on every call, because a change to or from `line` with the same number of minutes isn't
    // a new period.
    this.chart.setStyles({ candle: { type: resolution === line ? 'area' : 'candle_solid' } })
    if (isNewProduct)
      this.chart.setSymbol({
        ticker: product.symbol,
        pricePrecision: product.priceDigits,
        volumePrecision: 2,
      })
    if (isNewPeriod) this.chart.setPeriod({ type: 'minute', span: resolution.minutes })
    if (isNewProduct || isNewPeriod) this.fitPriceAxis()
  }

  setIndicators(layout: string[], settings: Indicators) {
    // Taken from the product that `show` has stored, so `show` has to run first.
    const digits = this.product?.priceDigits ?? 2
    for (const [place, paneId] of [pricePane, lowerPane].entries()) {
      // The first key of the group that is in the layout wins, so a pane gets one of these
      // indicators at most.
      const name = LAYOUT_GROUPS[place]!.find((key) => layout.includes(key))
      // The digits are part of the comparison because an indicator is built with them: a product
      // with other decimals needs a new one even under the same settings.
      const source = JSON.stringify([name, name && settings[name], digits])
      const before = this.shown.get(paneId)
      if (before?.source === source) continue
      this.shown.set(paneId, { name, source })
      if (before?.name) this.chart.removeIndicator({ name: before.name })
      if (!name) continue
      // Registering affects only indicators created afterwards, which is why the shown one has
      // been removed and is created again below.
      registerIndicator(indicatorOf(name, settings, digits, this.globals._theme))
      // `true` adds the indicator to those in the pane. Without it, the one that draws the trade
      // marks would be thrown out of the price pane.
      this.chart.createIndicator({ name, paneId }, true)
      if (paneId === lowerPane) this.chart.setPaneOptions({ id: lowerPane, height: 88 })
    }
  }

  setSwitches(switches: Switches) {
    // Compared before the field is overwritten. Other switches leave the price axis as the user
    // has stretched it.
    const isNewScale = switches.percentageView !== this.switches.percentageView
    this.switches = switches
    this.chart.setStyles(switchedStyles(switches, this.globals._theme))
    if (isNewScale) this.fitPriceAxis()
    this.setTradeData(this.tradeData)
  }

  setTradeData(tradeData: TradeData) {
    this.tradeData = tradeData
    this.marks = tradeMarks(tradeData, this.switches)
    // The library draws an indicator again when this value differs.
    this.chart.overrideIndicator({ name: marksName, extendData: JSON.stringify(this.marks) })
  }

  /** Also undoes what the user has stretched by hand. The room above is for the indicator's figures. */
  private fitPriceAxis() {
    const name = this.switches.percentageView ? 'percentage' : 'normal'
    this.chart.overrideYAxis({ paneId: pricePane, name, gap: { top: 0.22, bottom: 0.1 } })
  }

  /** The marks are drawn by an indicator without values, which the library redraws whenever the bars move. */
  private addMarks() {
    const { _theme: theme, _texts: texts } = this.globals
    registerIndicator({
      name: marksName,
      // Without a series, the library gives the price axis four decimals at most.
      series: 'price',
      zLevel: 1,
      calc: () => [],
      // Keeps the marks' indicator from adding a line of its own to the figures above the bars.
      createTooltipDataSource: () => ({ name: '', calcParamsText: '', features: [], legends: [] }),
      draw: (scene) => {
        const priceDigits = this.product?.priceDigits ?? 2
        drawMarks(scene, this.marks, { theme, texts, priceDigits, minutes: this.resolution.minutes })
        // Tells the library that the drawing is done, so it adds no default figures.
        return true
      },
    })
    this.chart.createIndicator({ name: marksName, paneId: pricePane }, true)
  }

  /** Doesn't reload while the user is looking at older bars. */
  private reloadIfAtEnd() {
    // With 100 bars, a range that ends at 100 or beyond includes the newest one. Resetting makes
    // the library ask the feed for the history again.
    if (this.chart.getVisibleRange().to >= this.chart.getDataList().length) this.chart.resetData()
  }

  private dateTextOnce(params: FormatDateParams) {
    // The same time is written differently for another resolution or another place on the chart,
    // so both belong to the key.
    const key = `${this.resolution.minutes} ${params.type} ${params.timestamp}`
    const known = this.dateTexts.get(key)
    if (known !== undefined) return known
    // Emptying the whole map keeps it bounded; labels still in view are simply made again.
    if (this.dateTexts.size > dateTextLimit) this.dateTexts.clear()
    const text = this.dateText(params)
    this.dateTexts.set(key, text)
    return text
  }

  private dateText({ dateTimeFormat, timestamp, type }: FormatDateParams) {
    const { minutes } = this.resolution
    // A day, week or month has the same date in every time zone.
    if (minutes >= day)
      return new Date(timestamp + halfDay).toISOString().slice(0, minutes === month ? 7 : 10)
    // Axis labels of bars under 15 minutes show the time alone, while other places get the full
    // date.
    const onAxis = minutes < 15 ? 'HH:mm' : 'MM-DD HH:mm'
    return utils.formatDate(dateTimeFormat, timestamp, type === 'xAxis' ? onAxis : 'YYYY-MM-DD HH:mm')
  }
}
