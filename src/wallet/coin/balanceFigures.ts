import type { Currency } from '@/account/wallet/Currency'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'

/** A coin's total, and amount and share of what is available and of what is frozen. */
export function balanceFigures(
  { money, frozen, scale = 0 }: Partial<Pick<Currency, 'money' | 'frozen' | 'scale'>>,
  shownDigits: number,
) {
  const cut = (amount: Figure) => figure(amount, { digits: scale, commas: false, missing: 0 })
  const total = cut(decimalOf(money).plus(decimalOf(frozen)))
  const part = (amount: Figure) => ({
    value: figure(cut(amount), { digits: shownDigits }),
    percentage: figure(Number(total) ? decimalOf(cut(amount)).times(100).div(total) : 0, {
      digits: 2,
      round: 'ROUND',
    }),
  })
  return { total, available: part(money), frozen: part(frozen) }
}
