import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { displayName, englishName } from '@/core/language/displayName'
import type { TicketKind } from '@/core/trading/kinds'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import type { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { Margin } from '../Margin'
import { Perpetual } from '../Perpetual'
import type { MarketRow } from '../rows/MarketRow'
import { Spot } from '../Spot'

/** How the alert list labels a product: base, quote, and the coin for its logo. */
export type ProductLabel = { name: string[]; icon?: string }
type Card = { price: number | string | null | undefined; isUp: boolean; priceDigit: number }

/** A kind of product that takes alerts. `symbol` is the server's name of one of its products. */
export type AlertKind = {
  name: TicketKind
  /** The server's name of the kind. */
  type: string
  textKey: string
  isOffered(): boolean
  panel: TicketPanel
  rows(): MarketRow[]
  symbolOf(row: MarketRow): string
  /** The coin whose full name the picker shows. */
  coinOf(row: MarketRow): string | undefined
  label(symbol: string): ProductLabel
  card(code: string): Card | undefined
}

const margin: AlertKind = {
  name: 'margin',
  type: 'FUTURE',
  textKey: 'product.type.1',
  isOffered: () => RemoteConfig.marginEnable,
  panel: MarginPanel,
  rows: () => Margin.latestAllData,
  symbolOf: ({ code }) => code,
  coinOf: ({ name }) => englishName(name),
  label(symbol) {
    const { total, codeMap } = Core.Launcher.cfd
    const config = total[codeMap[symbol] ?? '']?.config
    return {
      name: [displayName(config?.name), config?.currency || 'USDT'],
      icon: config?.symbol || config?.code?.replace('USDT', ''),
    }
  },
  card: (code) => Core.Launcher.cfd.trade.chart[code],
}

const spot: AlertKind = {
  name: 'spot',
  type: 'SPOT',
  textKey: 'product.type.4',
  isOffered: () => true,
  panel: SpotPanel,
  rows: () => Spot.latestAllData,
  symbolOf: ({ id = '' }) => id,
  coinOf: ({ baseCurrency }) => baseCurrency,
  label(symbol) {
    const config = Core.Launcher.spot.total[symbol]?.config
    return { name: [displayName(config?.name), config?.currency || 'USDT'], icon: config?.baseCurrency }
  },
  card: (code) => Core.Launcher.spot.trade.chart[code],
}

const perpetual: AlertKind = {
  name: 'perpetual',
  type: 'PERPETUAL',
  textKey: 'product.type.5',
  isOffered: () => RemoteConfig.perpetualEnable,
  panel: PerpetualPanel,
  rows: () => Perpetual.latestAllData,
  symbolOf: ({ code }) => code,
  coinOf: ({ extra }) => extra.config?.baseSymbol,
  label(symbol) {
    const deal = Core.Launcher.perpetual.deal[symbol]
    return { name: (deal?.aliasPair ?? '').split('/'), icon: deal?.baseCoin }
  },
  card: (code) => Core.Launcher.perpetual.chart[code],
}

/** The kinds that currently have a tab, in tab order. Spot always has one. */
export const offeredKinds = () => [margin, spot, perpetual].filter((kind) => kind.isOffered())

/** The kind at a tab index; the first kind if the index is out of range. */
export const kindAt = (index: number) => offeredKinds()[index] ?? offeredKinds()[0] ?? spot
