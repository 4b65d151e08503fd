import type { TFunction } from 'i18next'
import { figure } from '@/core/numbers/figure'
import { type Decimal, decimalOf } from '@/core/numbers/math'
import { parseStep, toDigit } from '@/core/numbers/steps'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { type Leg, legFields, type TpslTerms, type TpslValue } from '../../sheet/edit/tpslValue'
import { getTriggerPriceToPnl, getTriggerPriceToPnlRate } from '../../sheet/edit/triggerPrice'

const rangeOf = (deal: Deal, leg: Leg) =>
  leg === 'tpPrice' ? deal.rangeTriggerPriceTP : deal.rangeTriggerPriceSL

/**
 * Whether a take-profit or stop-loss is out of range. It checks the price against the current range, because
 * the profit beside it was calculated for an earlier price. A stop at 0 would never fire.
 */
export function isTriggerExceeded(deal: Deal, leg: Leg, value: TpslValue): boolean {
  const total = value[legFields[leg].total]
  if (total && !/\d/.test(total)) return true
  if (!value[leg]) return false
  const price = decimalOf(value[leg])
  const { min, max } = rangeOf(deal, leg)
  return !price.gt(0) || price.lt(min) || price.gt(max)
}

/** A leg's range in each of its three forms. */
export function rangeMessages(deal: Deal, leg: Leg, terms: TpslTerms, t: TFunction): Partial<TpslValue> {
  const { entryPrice, totalOrPositionAmount: size, margin, isBuy, digits } = terms
  const range = rangeOf(deal, leg)
  // A price that follows from a profit is cut, too. So profit and loss are those of prices that can be typed.
  const step = toDigit(digits?.price)
  const [min, max] = [parseStep(range.min, step, 'ceil'), parseStep(range.max, step, 'floor')]
  const key = `tradeSheet.perpetual.tpslSheet.${leg === 'tpPrice' ? 'exceedTpRange' : 'exceedSlRange'}`
  const message = (at: (price: number) => Decimal, decimals?: number) => {
    const [low, high] = at(min).lte(at(max)) ? [min, max] : [max, min]
    // Rounded into the range, so that the figures themselves are in it.
    return t(key, {
      min: figure(at(low), { digits: decimals, round: 'CEIL' }),
      max: figure(at(high), { digits: decimals, round: 'FLOOR' }),
    })
  }
  const rateAt = (price: number) => getTriggerPriceToPnlRate(entryPrice, size, margin, price, isBuy, true)
  const totalAt = (price: number) => getTriggerPriceToPnl(entryPrice, size, price, isBuy, true)
  const fields = legFields[leg]
  return {
    [fields.price]: message(decimalOf, digits?.price),
    [fields.rate]: message(rateAt, digits?.rate),
    [fields.total]: message(totalAt, digits?.total),
  }
}
