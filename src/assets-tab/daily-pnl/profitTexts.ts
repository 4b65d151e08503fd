import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'

// The sign is taken before the figure is cut, so a loss too small to show still reads as a loss.
const minus = (value: Figure) => (Number(value) < 0 ? '-' : '')
const size = (value: Figure, commas = true) => figure(decimalOf(value).abs(), { digits: 2, commas })

export const amountText = (amount: Figure) => (Number(amount) ? `${minus(amount)}$${size(amount)}` : '--')

export const ratioText = (ratio: Figure) => (Number(ratio) ? `${minus(ratio)}${size(ratio)}%` : '--')

/** A day's result, short enough for a cell of the calendar. */
export function cellText(netIncome?: number | null) {
  if (typeof netIncome !== 'number' || Number.isNaN(netIncome)) return '--'
  const text = (netIncome > 0 ? '+' : minus(netIncome)) + size(netIncome, false)
  if (Math.abs(netIncome) >= 100000) return `${text.slice(0, 7)}...`
  return Math.abs(netIncome) >= 10000 ? `${text.slice(0, -1)}...` : text
}
