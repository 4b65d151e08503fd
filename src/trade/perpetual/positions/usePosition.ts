import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { math } from '@/core/numbers/math'
import { getPerp } from '../getPerp'

const coin = 'USDT'

/** The totals under the open positions. */
export function usePosition() {
  const { t } = useTranslation()
  const { position, funds, precisionListFooterProfitLoss, precisionListFooterTotal } = getPerp()
  const pnl = math.sum(0, ...position.data.map(({ profitLoss }) => profitLoss))
  const cost = math.sum(0, ...position.data.map((row) => row.cost))
  const rate = cost.isZero() ? 0 : pnl.times(100).div(cost)
  return {
    pnlLabel: t('tradeSheet.perpetual.positionPnlLabel', { coin }),
    pnl: { value: pnl, text: figure(pnl, { digits: precisionListFooterProfitLoss, signed: true }) },
    rate: { value: rate, text: figure(rate, { digits: 2, signed: true, suffix: '%', missing: 0 }) },
    totalLabel: t('tradeSheet.perpetual.positionTotalLabel', { coin }),
    total: figure(funds.accounts.USDT.equity, { digits: precisionListFooterTotal, commas: false }),
  }
}
