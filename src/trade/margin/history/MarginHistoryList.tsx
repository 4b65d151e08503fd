/*
 * Lists the closed trades of the current trade mode. The engine's `record` serves as the list's
 * store, and each trade in it is drawn by a row component. The row leaves formatting and handlers
 * to a hook, so that it only has to place them on a card.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { useWhileShown } from '@/components/useWhileShown'
import { figure } from '@/core/numbers/figure'
import type { ClosedTrade } from '@/models/margin/trades'
import { Profit } from '../../shared/cards/Profit'
import { TradeList } from '../../shared/cards/TradeList'
import { IconButton } from '../../shared/IconButton'
import { useTradeMode } from '../../shared/TradeMode'
import { productName } from '../marginTexts'
import { rowMargin, rowProfit } from '../rowTexts'
import { openShareCard } from '../share/openShareCard'
import { TradeCard } from '../TradeCard'
import { closedTriggerTexts } from './closedTriggerTexts'

function useItem(item: ClosedTrade) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { SheetPosition, isDemo } = useTradeMode()
  // Both cells with two prices keep a fixed order: the close price comes before the open price,
  // and the take-profit before the stop-loss.
  const cells = [
    { label: t('historyAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('historyMarginLabel', { coin: item.currency }), value: rowMargin(item.margin) },
    { label: t('historyCloseOpenPrice'), value: [figure(item.cpPrice), figure(item.opPrice)] },
    { label: t('historyTPSL'), value: closedTriggerTexts(item) },
  ]
  return {
    cells,
    profit: rowProfit(item.income, item.margin),
    canShare: !isDemo,
    handleShare: () => openShareCard(item),
    // Hands the whole trade to the position sheet of the current mode, so the details need no
    // lookup by id.
    handleDetail: () => SheetPosition.setHistoryOrder(item),
  }
}

const MarginHistoryItem = observer(({ item }: { item: ClosedTrade }) => {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { cells, profit, canShare, handleShare, handleDetail } = useItem(item)
  const share = (
    <IconButton label={t('historyDetail.btns.share')} icon="fa-light fa-share-nodes" onPress={handleShare} />
  )
  return (
    <TradeCard trade={item} cells={cells} actions={canShare && share} onDetail={handleDetail}>
      <Profit {...profit} />
    </TradeCard>
  )
})

/** The closed trades, kept fresh while their list is shown. */
function useHistory() {
  const { record } = useTradeMode().engine
  // The arrow returns the result of `hold()` to `useWhileShown`; a body in braces without `return`
  // would drop it.
  useWhileShown(() => record.hold())
  return record
}

/** The closed trades. */
export function MarginHistoryList() {
  const trades = useHistory()
  // `uid` identifies a row, so it must differ between the trades of one list.
  return <TradeList store={trades} Row={MarginHistoryItem} keyOf={({ uid }) => uid} empty="noRecord" />
}
