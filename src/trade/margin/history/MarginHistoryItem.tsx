/*
 * Draws one closed trade as a card: `useItem` turns the trade into texts and handlers, and
 * `TradeCard` lays them out around the profit.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import type { ClosedTrade } from '@/models/margin/trades'
import { Profit } from '../../shared/cards/Profit'
import { IconButton } from '../../shared/IconButton'
import { TradeCard } from '../TradeCard'
import { useItem } from './useItem'

export const MarginHistoryItem = observer(({ item }: { item: ClosedTrade }) => {
  const { t } = useTranslation()
  const { cells, profit, canShare, handleShare, handleDetail } = useItem(item)
  const share = (
    <IconButton
      label={t('tradeSheet.margin.historyDetail.btns.share')}
      icon="fa-light fa-share-nodes"
      onPress={handleShare}
    />
  )
  // In demo mode `canShare` is false, so `actions` is `false` and the card gets no share button.
  return (
    <TradeCard trade={item} cells={cells} actions={canShare && share} onDetail={handleDetail}>
      <Profit {...profit} />
    </TradeCard>
  )
})
