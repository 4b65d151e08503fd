/*
 * Turns a contract into the lines of its info tab: order limits, fees, then facts of the coin.
 * Amounts are counted in contracts on the deal and are converted to coins here. The deal may be
 * partial, so the helpers have to cope with fields that are not there.
 */
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import type { Deal } from '@/models/perpetual/deal/Deal'
import type { InfoLine, Texts } from './InfoLine'

/**
 * A rate of 0.0007 becomes 0.07; the percent sign is in the translated formula.
 */
const percent = (rate: Figure) => decimalOf(rate).times(100).toFixed()

/** The terms of a contract, and what the catalogue knows of its coin. */
export function perpetualInfo(deal: Partial<Deal>, { t, text }: Texts): InfoLine[] {
  // A missing figure leaves the value empty, while its title still shows.
  const term = (name: string, value: Figure) => ({
    title: t(`perpetual.info.${name}`),
    value: figure(value, { missing: '' }),
  })
  const fact = (name: string) => ({
    title: t(`perpetualInfoKey.${name}`),
    value: text(`${deal.code}.${name}`),
  })
  // With a factor of 0.001, 50000 contracts are 50 coins.
  const inCoins = (contracts: Figure) => decimalOf(contracts).times(decimalOf(deal.contractFactor))
  const fee = 'perpetual.info.fee'
  // A market order is bound by both the order and the user limit, so the lower one is shown. The
  // taker fee has an empty title because it continues the maker's row.
  return [
    { title: t('perpetual.info.name'), value: deal.aliasPair ?? '' },
    term('minOrderAmount', inCoins(deal.minDelegateNum)),
    term('minChangePrice', deal.minChangePrice),
    term('limitOrderBuyMaxRate', deal.openBuyLimitRateMax),
    term('limitOrderBuyMinRate', deal.openBuyLimitRateMin),
    term('marketOrderMaxAmount', math.min(inCoins(deal.maxDelegateNum), inCoins(deal.maxUserVolume))),
    term('limitOrderMaxAmount', deal.maximumDelegation),
    { heading: t(`${fee}.title`) },
    {
      title: t(`${fee}.transactionFees`),
      value: t(`${fee}.transactionFeesMakerFormula`, { feeMaker: percent(deal.feeRateMaker) }),
    },
    { title: '', value: t(`${fee}.transactionFeesTakerFormula`, { feeTaker: percent(deal.feeRateTaker) }) },
    { heading: t('perpetual.info.info.title') },
    fact('issueTime'),
    fact('issueAmount'),
    { ...fact('whitePaper'), copy: true },
    { ...fact('website'), copy: true },
    { heading: t('perpetualInfoKey.about') },
    { paragraph: text(`${deal.code}.about`) },
  ]
}
