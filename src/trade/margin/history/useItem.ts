/*
 * Turns a closed trade into what its card shows and does. The trade gives the figures, while the
 * trade mode gives the sheet that opens the details and decides whether sharing is offered.
 */
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { ClosedTrade } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { productName } from '../marginTexts'
import { rowMargin, rowProfit } from '../rowTexts'
import { openShareCard } from '../share/openShareCard'
import { closedTriggerTexts } from './closedTriggerTexts'

export function useItem(item: ClosedTrade) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { SheetPosition, isDemo } = useTradeMode()
  const cells = [
    { label: t('historyAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('historyMarginLabel', { coin: item.currency }), value: rowMargin(item.margin) },
    { label: t('historyCloseOpenPrice'), value: [figure(item.cpPrice), figure(item.opPrice)] },
    { label: t('historyTPSL'), value: closedTriggerTexts(item) },
  ]
  // The profit is made from income and margin together. `handleShare` exists in demo mode too, so
  // the caller has to respect `canShare`.
  return {
    cells,
    profit: rowProfit(item.income, item.margin),
    canShare: !isDemo,
    handleShare: () => openShareCard(item),
    handleDetail: () => SheetPosition.setHistoryOrder(item),
  }
}
