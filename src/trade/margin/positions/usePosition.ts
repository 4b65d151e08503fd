/*
 * Works out the labelled profit, rate and total for the open margin positions, from the current
 * mode's engine and the shared account.
 */
import { useTranslation } from 'react-i18next'
import { Store } from '@/core/Store'
import { account } from '@/models/margin/account'
import { useTradeMode } from '../../shared/TradeMode'
import { usdtText } from '../marginTexts'
import { signedRate, signedUsdt } from '../rowTexts'

const usdt = { coin: 'USDT' }

/** The totals under the open positions. */
export function usePosition() {
  const { t } = useTranslation()
  const { income, rate, list, isProfitKnown } = useTradeMode().engine.position
  // Logged out, no profit is awaited, so the engine's figures are shown as they stand.
  const isKnown = isProfitKnown || !Store.login
  // Without open positions the available balance stands in for the total.
  const total = list.length ? account.total : account.available
  return {
    pnlLabel: t('tradeSheet.margin.positionPnlLabel', usdt),
    pnl: signedUsdt(isKnown ? income : undefined),
    rate: signedRate(isKnown ? rate : undefined),
    totalLabel: t('tradeSheet.margin.positionTotalLabel', usdt),
    total: Store.login ? usdtText(total) : '0',
  }
}
