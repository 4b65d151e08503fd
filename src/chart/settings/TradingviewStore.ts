/*
 * Holds the chart's settings in memory for the screens to observe and writes each change of
 * layout, indicators, type or features to key-value storage. Loading starts in the constructor and
 * fills the fields one by one; until then most getters answer with defaults. Two stores, live and
 * demo, exist side by side and write the same keys. They share one object with the indicators as
 * last stored, so that neither overwrites the other's change.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'
import { defaultFeatures, type Features } from './features'
import { defaultIndicators, type IndicatorKey, type Indicators, indicatorKeys } from './indicators'
import { objectValidate } from './objectValidate'

const version = '0.21'
const defaultLayout = ['MA', 'VOL']
const defaultType = 'line'

/** The stored indicators. The live and the demo chart write the same key, so they share this. */
type StoredIndicators = { current?: Indicators }

const copyOf = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value))
/**
 * A failed read counts as a missing entry. A failed write is dropped, and the choice then lasts
 * only in memory.
 */
const read = (key: string) => keyValueStore.getItem(key).catch(() => null)
const write = (key: string, text: string) => void keyValueStore.setItem(key, text).catch(() => {})

/**
 * A missing entry becomes an empty text, which isn't valid JSON, so it ends as undefined just like
 * broken text.
 */
function parsed(text: string | null): unknown {
  try {
    return JSON.parse(text ?? '')
  } catch {
    return undefined
  }
}

/** What the user has chosen for the candlestick chart. Its records are replaced, never changed. */
export class TradingviewStore {
  chartlayout?: string[] = undefined
  indicators?: Indicators = undefined
  /** "line", or a bar resolution. */
  currentType?: string = undefined
  features?: Features = undefined
  showSetting = false
  showFeature = false

  constructor(private readonly stored: StoredIndicators = {}) {
    // The references are observed but not the contents, so a change inside a record would redraw
    // nothing. Setters must assign a new one.
    makeAutoObservable<this, 'stored'>(this, {
      stored: false,
      chartlayout: observableRef,
      indicators: observableRef,
      features: observableRef,
    })
    this.load()
  }

  get defaultSetting() {
    return defaultIndicators
  }

  get indiCatorList() {
    return indicatorKeys
  }

  getChartlayout() {
    return this.chartlayout ?? defaultLayout
  }

  getIndicators() {
    return this.indicators ?? defaultIndicators
  }

  /**
   * Has no default to fall back on, unlike getIndicators: the result is undefined before loading
   * ends or without a key.
   */
  getIndicator({ indicator }: { indicator?: IndicatorKey }) {
    return indicator && this.indicators?.[indicator]
  }

  getType() {
    return this.currentType ?? defaultType
  }

  getSetting() {
    return { indicators: this.getIndicators(), layout: this.getChartlayout(), type: this.currentType }
  }

  getFeature() {
    return this.features ?? defaultFeatures
  }

  isShowSetting() {
    return this.showSetting
  }

  isShowFeature() {
    return this.showFeature
  }

  setChartlayout(layout: string[]) {
    this.chartlayout = [...layout]
    write('TV_chartlayout', JSON.stringify(layout))
  }

  setIndicators<Key extends IndicatorKey>(key: Key, record: Indicators[Key]) {
    // The copy cuts the tie to the caller's record, so later changes to that record can't reach
    // the store.
    const change = { [key]: copyOf(record) }
    this.indicators = { ...this.getIndicators(), ...change }
    // Only the changed key is laid over the shared record. If live changes WR and demo then VOL,
    // the text written holds both, while this store's own indicators keep its view.
    this.stored.current = { ...(this.stored.current ?? this.indicators), ...change }
    write('TV_indicators', JSON.stringify(this.stored.current))
  }

  setType(type?: string) {
    if (!type) return
    this.currentType = type
    write('TV_type', type)
  }

  setFeature(features: Features) {
    this.features = features
    write('TV_features', JSON.stringify(features))
  }

  toggleShowSetting(isShown = !this.showSetting) {
    this.showSetting = isShown
  }

  toggleShowFeature(isShown = !this.showFeature) {
    this.showFeature = isShown
  }

  private async load() {
    const isCurrent = (await read('TV_storage_version')) === version
    if (!isCurrent) write('TV_storage_version', version)
    // Code after an await runs outside the action that began it, so each assignment needs an
    // action of its own. The reads aren't awaited together, and the fields may fill in any order.
    const take = async (key: string, keep: (text: string | null) => void) => {
      const text = isCurrent ? await read(key) : null
      runInAction(() => keep(text))
    }
    // Choices made while storage was being read are kept.
    take('TV_chartlayout', (text) => {
      const layout = parsed(text)
      // A stored empty list is a valid choice and stays empty; only something other than a list
      // gives the default.
      this.chartlayout ??= Array.isArray(layout) ? layout.map(String) : defaultLayout
    })
    take('TV_indicators', (text) => {
      const indicators = parsed(text)
      this.indicators ??= objectValidate(defaultIndicators, indicators) ? indicators : defaultIndicators
      // Whichever store loads first fills the shared record, and the other leaves it.
      this.stored.current ??= this.indicators
    })
    take('TV_type', (text) => {
      this.currentType ??= text || defaultType
    })
    take('TV_features', (text) => {
      const features = parsed(text)
      this.features ??= objectValidate(defaultFeatures, features) ? features : defaultFeatures
    })
  }
}

const stored: StoredIndicators = {}
const main = new TradingviewStore(stored)
const demo = new TradingviewStore(stored)

/** The settings of the screens in use: the demo screens have their own. */
export const chartSettings = () => (Store.isDemo ? demo : main)
