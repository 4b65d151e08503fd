/*
 * Keeps the setting, code and name from which both the chart and the controls are drawn. A message
 * or a press changes these fields, and `draw` then passes everything on. Quotes, trade data and
 * switches go straight to the candles, as the controls show nothing of them. Only presses are sent
 * back for saving, so a setting that came from the app isn't echoed.
 */
import type { AppMessage, PageGlobals, PageMessage, Setting } from '../protocol'
import { line, resolutionOf } from '../resolutions'
import { switchesOf } from '../settings/features'
import { layoutWith } from '../settings/indicators'
import { Candles } from './Candles'
import { Controls } from './Controls'
import { productOf } from './productOf'

/** Takes the app's messages and the user's presses, and keeps chart and controls in step with both. */
export class ChartPage {
  readonly candles: Candles
  private readonly controls: Controls
  private setting: Setting
  private code: string
  private name: string

  constructor(
    private readonly globals: PageGlobals,
    private readonly send: (message: PageMessage) => void,
  ) {
    const { setting, featuresSetting, tradeData } = globals._initailData
    this.setting = setting
    this.code = globals._id
    this.name = globals._name
    // The controls come first because the first draw already reports a loading state to them.
    // Their handlers read `candles` only when pressed, by which time it is set.
    this.controls = new Controls(globals._texts, {
      onResolution: (type) => this.choose({ type }),
      onIndicator: (key) => this.toggleIndicator(key),
      onRetry: () => this.candles.feed.retry(),
      send,
    })
    this.candles = new Candles(globals, (state) => this.controls.showState(state))
    this.candles.setSwitches(featuresSetting)
    this.candles.setTradeData(tradeData)
    this.draw()
  }

  obey({ cmd, data }: AppMessage) {
    if (cmd === 'quote') return this.candles.feed.takeQuote(data)
    if (cmd === 'tradeData') return this.candles.setTradeData(data)
    if (cmd === 'features') return this.candles.setSwitches(switchesOf(data))
    if (cmd === 'resolution') this.setting = { ...this.setting, type: data.resolution }
    if (cmd === 'setting') this.setting = data
    // The data's keys overwrite the fields of the same name here, so they have to match.
    if (cmd === 'chart') Object.assign(this, data)
    this.draw()
  }

  /** A press on an indicator that is shown takes it off the chart. */
  private toggleIndicator(key: string) {
    const { layout } = this.setting
    // The place is emptied and not removed, so the others keep their positions: ['A', 'B'] without
    // 'A' becomes ['', 'B'].
    const without = layout.map((shown) => (shown === key ? '' : shown))
    this.choose({ layout: layout.includes(key) ? without : layoutWith(layout, key) })
  }

  private choose(change: Partial<Setting>) {
    this.setting = { ...this.setting, ...change }
    this.draw()
    this.send({ cmd: 'save', data: { indicators: this.setting.layout, type: this.setting.type } })
  }

  private draw() {
    const { layout, indicators, type } = this.setting
    const resolution = resolutionOf(type)
    const label = resolution === line ? this.globals._texts.line : resolution.label
    this.controls.show({ name: this.name, resolution: resolution.value, label, layout })
    // The order matters: setIndicators takes its decimals from the product stored by this call.
    this.candles.show(productOf(this.code, this.globals), resolution)
    this.candles.setIndicators(layout, indicators)
  }
}
