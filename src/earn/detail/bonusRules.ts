/*
 * Turns a product and the typed amount into the texts, rates and ticks of the bonus rules. What is
 * left of the bonus decides both ticks, so an amount larger than the rest ticks both rules.
 * `useEarnDetailFlatList` also compares the texts and rates to notice changed terms.
 */
import type { TFunction } from 'i18next'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import type { EarnProduct } from '../EarnProduct'

export type BonusRules = ReturnType<typeof bonusRules>

const inFull = (value: Figure) => figure(value, { commas: false })

/** The two rates of a bonus product, each ticked when a part of the amount would earn it. */
export function bonusRules(product: EarnProduct, amountText: string | undefined, t: TFunction) {
  const { currency, apr, bonusMultiple, bonusMaxPositionAmount, bonusPeriod, historyPurchasedAmount } =
    product
  const amount = decimalOf(amountText)
  // A missing field makes the result NaN.
  const exact = (value: Figure) => new math(value ?? Number.NaN)
  // A cap of 1000 with 400 subscribed leaves 600; with 1200 subscribed it leaves 0, not -200. If
  // either is missing, the difference is NaN and `decimalOf` makes it 0, so the first rule stays
  // unticked.
  const remainBonus = math.max(
    0,
    decimalOf(exact(bonusMaxPositionAmount).minus(exact(historyPurchasedAmount))),
  )
  // An `apr` of 0.07 becomes 7, and 21 with a multiple of 3.
  const percent = exact(apr).times(100)
  const cap = inFull(bonusMaxPositionAmount)

  return {
    rules: [
      {
        isCheck: remainBonus.gt(0) && amount.gt(0),
        text: t('earn.detail.rule.first', { amount: cap, currency, period: inFull(bonusPeriod) }),
        apr: figure(percent.times(exact(bonusMultiple)), { commas: false, suffix: '%' }),
      },
      {
        isCheck: amount.gt(remainBonus),
        text: t('earn.detail.rule.after', { maxAmount: cap, currency }),
        apr: figure(percent, { commas: false, suffix: '%' }),
      },
    ],
    rulesDescription: t('earn.detail.rule.description', {
      historyPurchasedAmount: inFull(historyPurchasedAmount),
      currency,
      remainBonus: inFull(remainBonus),
    }),
  }
}
