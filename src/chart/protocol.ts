// What the app and the chart page tell each other.
import type { darkColors } from '@/core/theme/colors'
import type { tradingview } from '@/i18n/en-US/tradingview'
import type { Features, Switches } from './settings/features'
import type { Indicators } from './settings/indicators'

type Figure = number | string | null

export type Setting = { indicators: Indicators; layout: string[]; type?: string }
export type Quote = {
  price?: Figure
  /** The whole day's volume. */
  volume?: Figure
  /** The quote's time, in seconds. */
  now?: number
}

/** The fields of orders, positions and past trades that the page reads. Each engine has its own names for them. */
export const tradeFields = [
  'isBuy',
  'buy',
  'side',
  'price',
  'triggerPrice',
  'opPrice',
  'cpPrice',
  'avgCostPrice',
  'dealPrice',
  'volume',
  'opVolume',
  'amount',
  'tradeTime',
  'time',
  'updateTime',
] as const
export type TradeRecord = Partial<Record<(typeof tradeFields)[number], Figure | boolean>>
export type TradeData = { order?: TradeRecord[]; position: TradeRecord[]; history: TradeRecord[] }

export type AppMessage =
  | { cmd: 'resolution'; data: { resolution?: string } }
  | { cmd: 'features'; data: Features }
  | { cmd: 'setting'; data: Setting }
  | { cmd: 'chart'; data: { code: string; name: string } }
  | { cmd: 'quote'; data: Quote }
  | { cmd: 'tradeData'; data: TradeData }

export type PageMessage =
  | { cmd: 'setFullScreen'; data: { fullScreen: boolean } }
  | { cmd: 'openSetting' }
  | { cmd: 'toggleFeatureSwitch' }
  /** `indicators` is the layout here. */
  | { cmd: 'save'; data: { indicators: string[]; type?: string } }

type ProductConfig = {
  code?: string
  contractCode?: string
  priceDigit?: Figure
  currentPricePrecision?: Figure
}

export type PageTheme = { colors: typeof darkColors; riseFallTheme: { rise: string; fall: string } }
export type PageTexts = typeof tradingview.page

/** What the page finds on its window when `init()` runs. */
export type PageGlobals = {
  _theme: PageTheme
  cfd: Record<string, ProductConfig>
  _futureList?: string[]
  _id: string
  _name: string
  _timeZone?: string
  _domain: string
  _initailData: {
    setting: Setting
    tradeData: TradeData
    featuresSetting: Switches
    colorTheme: string | null
    timeZone?: string
    lang?: string | null
  }
  _texts: PageTexts
  _isPerpetual: boolean
  /** The codes of the newly listed spot pairs. */
  _newSpotList: string[]
}
