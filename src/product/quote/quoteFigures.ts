import { figure } from '@/core/numbers/figure'
import { toCommaUint } from '@/core/numbers/format'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { type Reading, trendColor } from '../Reading'

type Periods = Partial<Record<`${'one_hour' | 'eight_hour' | 'seven_day' | 'thirty_day'}_percentage`, number>>
type Day = { rate?: string; isUp?: boolean }

/** A figure of a quote block, with the dictionary key of its title. */
export type QuoteItem = { titleKey: string; unit?: string; read: () => Reading }

/** A quote card holds zeros until its first quote. */
export const quoted = <Card extends { isFirstLoading: boolean }>(card?: Card) =>
  card?.isFirstLoading ? undefined : card

export const priceLimit = (price: Figure, digits = 0): Reading => ({
  text: figure(price, { digits, missing: '-' }),
})

/** Unknown before the first price. */
export function tradedValue(price: Figure, amount: Figure): Reading {
  if (decimalOf(price).isZero()) return { text: '-' }
  return { text: toCommaUint(decimalOf(price).times(decimalOf(amount)).toFixed(), 4) }
}

export function percentChange(change?: number | null): Reading {
  if (change === undefined || change === null || Number.isNaN(Number(change))) return { text: '-' }
  const value = Number(change)
  return { text: `${value > 0 ? '+' : ''}${value.toFixed(2)}%`, color: trendColor(value ? value > 0 : null) }
}

/** The countdown is 0 until the time of the next funding is known. */
export function funding(rate: Figure, countdown: number): Reading {
  const time = countdown ? new Date(countdown).toISOString().slice(11, 19) : '-'
  const percent = rate === undefined ? '-' : `${figure(decimalOf(rate).times(100), { digits: 4 })}%`
  return { text: `${percent}/${time}` }
}

/** The changes over five periods. That of the last 24 hours has a source of its own. */
export function changes(card: () => Periods | undefined, day: () => Day | undefined): QuoteItem[] {
  return Object.entries({
    oneHour: () => percentChange(card()?.one_hour_percentage),
    eightHour: () => percentChange(card()?.eight_hour_percentage),
    change24h: () => ({ text: day()?.rate ?? '-', color: trendColor(day()?.isUp) }),
    sevenDay: () => percentChange(card()?.seven_day_percentage),
    thirtyDay: () => percentChange(card()?.thirty_day_percentage),
  }).map(([key, read]) => ({ titleKey: `tradeSheet.contract.${key}`, read }))
}
