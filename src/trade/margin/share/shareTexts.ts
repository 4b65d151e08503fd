import type { TFunction } from 'i18next'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { profitRate } from '../marginTexts'

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour
/** In percent. A smaller return shows only its sign. */
const minReturn = 0.5

export function returnText(income: Figure, margin: Figure) {
  const rate = profitRate(income, margin)
  if (!rate.isZero() && rate.abs().lt(minReturn)) return rate.gt(0) ? '>0%' : '<0%'
  return figure(rate, { digits: 2, commas: false, signed: rate.gt(minReturn), suffix: '%' })
}

export function profitText(income: Figure, digits: number) {
  const profit = figure(income, { digits, commas: false, missing: 0 })
  return `(${profit.startsWith('-') ? '' : '+ '}${profit} USDT)`
}

function unitOf(held: number) {
  if (held < hour) return { key: 'inMinutes', length: minute }
  return held < day ? { key: 'inHours', length: hour } : { key: 'inDays', length: day }
}

/**
 * The holding time as "within N minutes, hours or days". The number replaces "@", or goes first without one.
 */
export function holdingText(t: TFunction, held: number) {
  const { key, length } = unitOf(held)
  const count = String(Math.floor(held / length) + 1)
  const text = t(`tradeSheet.contract.${key}`)
  return text.includes('@') ? text.replace('@', count) : count + text
}
