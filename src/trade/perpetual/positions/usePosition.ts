/*
 * Sums profit and cost over the open positions and derives the total return from them, next to the
 * account's USDT equity.
 */
import { useTranslation } from 'react-i18next'
import { isAwaited } from '@/account/session/isAwaited'
import { figure } from '@/core/numbers/figure'
import { math } from '@/core/numbers/math'
import { getPerp } from '../getPerp'

const coin = 'USDT'

/** The totals under the open positions. */
export function usePosition() {
  const { t } = useTranslation()
  const perpetual = getPerp()
  const { position, funds, precisionListFooterProfitLoss, precisionListFooterTotal } = perpetual
  // Starting the sums from NaN keeps them unknown until the positions have arrived, instead of
  // showing a false 0.
  const unknown = isAwaited(position.isKnown) ? Number.NaN : 0
  const pnl = math.sum(unknown, ...position.data.map(({ profitLoss }) => profitLoss))
  const cost = math.sum(unknown, ...position.data.map((row) => row.cost))
  // A profit of 5 on a cost of 200 gives 5 × 100 / 200 = 2.5%. With no positions the cost is 0,
  // and the check avoids 0 / 0.
  const rate = cost.isZero() ? 0 : pnl.times(100).div(cost)
  return {
    pnlLabel: t('tradeSheet.perpetual.positionPnlLabel', { coin }),
    pnl: { value: pnl, text: figure(pnl, { digits: precisionListFooterProfitLoss, signed: true }) },
    rate: { value: rate, text: figure(rate, { digits: 2, signed: true, suffix: '%' }) },
    totalLabel: t('tradeSheet.perpetual.positionTotalLabel', { coin }),
    total: figure(isAwaited(perpetual.hasFunds) ? undefined : funds.accounts.USDT.equity, {
      digits: precisionListFooterTotal,
      commas: false,
    }),
  }
}
