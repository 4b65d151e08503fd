/*
 * Turns the account's parts into the four entries of a chart with two rings, layer 1 and layer 0.
 * Each ring has its own whole, and a whole of 0 gives shares of 0 instead of a division by zero.
 */
import type { TFunction } from 'i18next'
import type { ChartEntry } from '@/components/balance/ChartEntry'
import { figure } from '@/core/numbers/figure'
import type { Decimal } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'
import { type AccountParts, percentOf } from './accountParts'

const { colors } = appTheme

const share = (part: Decimal, whole: Decimal) =>
  figure(percentOf(part, whole), { digits: 2, round: 'ROUND', commas: false })

/**
 * The inner ring compares the available balance with the rest of the equity. The outer one splits the equity into
 * isolated and cross; without a position it is empty.
 */
export function balanceRings(
  { equity, crossEquity, balance, isolate, cross }: AccountParts,
  digits: number,
  t: TFunction,
): ChartEntry[] {
  const inPositions = isolate.total.plus(cross.total)
  // The whole is the sum of the two amounts shown, not the equity, which may lag behind the live
  // profit. So 100 isolated and 900 cross are 10 and 90 percent. An unknown total is NaN, not
  // zero, and makes the shares NaN too.
  const outer = inPositions.isZero() ? inPositions : isolate.total.plus(crossEquity)
  // The second entry has no text and takes the background's colour, so it looks like a gap.
  return [
    {
      layer: 1,
      text: t('assets.balance.perpetual.available'),
      subText: t('assets.balance.perpetual.availableIncludeFundingCost'),
      tip: t('assets.balance.tip.available'),
      value: figure(balance, { digits }),
      percentage: share(balance, equity),
      color: '#54BA79',
    },
    { layer: 1, percentage: share(equity.minus(balance), equity), color: colors.background },
    {
      layer: 0,
      text: t('assets.balance.perpetual.isolate'),
      tip: t('assets.balance.tip.isolate'),
      value: figure(isolate.total, { digits }),
      percentage: share(isolate.total, outer),
      color: colors.yellow,
    },
    {
      layer: 0,
      text: t('assets.balance.perpetual.cross'),
      tip: t('assets.balance.tip.cross'),
      value: figure(crossEquity, { digits }),
      percentage: share(crossEquity, outer),
      color: colors.rise0,
    },
  ]
}
