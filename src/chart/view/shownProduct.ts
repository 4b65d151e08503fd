import { displayName } from '@/core/language/displayName'
import type { TradingHours } from '@/core/time/isTradable'
import type { Quote } from '../protocol'
import type { ChartSource } from './ChartSource'

type ShownProduct = {
  code: string
  name: string
  /** None for a market that never closes. */
  hours?: TradingHours
  /** The last quote, once there is a price. A function, so that only its callers observe every tick. */
  quote(): Quote | undefined
}

const pair = (base = '', currency = '') => (currency ? `${base}/${currency}` : base)

/** The panel's product as its engine knows it. */
export function shownProduct(source: ChartSource): ShownProduct {
  const key = source.panel.chart ?? ''
  if (source.type === 'binary') {
    const { game, trade } = source.yv
    const { code = '', contractCode = '' } = game.map[key] ?? {}
    const rounds = game.history[key]
    return {
      code,
      name: code.replace('USDT', '/USDT'),
      hours: trade.chart[contractCode]?.config,
      quote: () => (Number(rounds?.price) ? rounds?.q : undefined),
    }
  }
  if (source.type === 'perpetual') {
    const card = source.yv.chart[key]
    return {
      // The user's orders and positions carry this code, not the contract's.
      code: card?.id ?? '',
      name: pair(card?.crypto, card?.currency),
      quote: () => (Number(card?.price) ? card?.quote : undefined),
    }
  }
  const card = source.yv.trade.chart[key]
  return {
    code: card?.code ?? '',
    name: pair(displayName(card?.config.name), card?.currency),
    hours: card?.config,
    quote: () => (Number(card?.price) ? card?.quote : undefined),
  }
}
