import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Item as ClosedTrade } from '@/models/margin/record/Item'
import { Profit } from '../../shared/cards/Profit'
import { IconButton } from '../../shared/IconButton'
import { useTradeMode } from '../../shared/TradeMode'
import { productName } from '../marginTexts'
import { rowMargin, rowProfit } from '../rowTexts'
import { openShareCard } from '../share/openShareCard'
import { TradeCard } from '../TradeCard'
import { closedTriggerTexts } from './closedTriggerTexts'

export const MarginHistoryItem = observer(({ item }: { item: ClosedTrade }) => {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { SheetPosition, isDemo } = useTradeMode()
  const cells = [
    { label: t('historyAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('historyMarginLabel', { coin: item.currency }), value: rowMargin(item.margin) },
    { label: t('historyCloseOpenPrice'), value: [figure(item.cpPrice), figure(item.opPrice)] },
    { label: t('historyTPSL'), value: closedTriggerTexts(item) },
  ]
  const share = (
    <IconButton
      label={t('historyDetail.btns.share')}
      icon="fa-light fa-share-nodes"
      onPress={() => openShareCard(item)}
    />
  )
  return (
    <TradeCard
      trade={item}
      cells={cells}
      actions={!isDemo && share}
      onDetail={() => SheetPosition.setHistoryOrder(item)}
    >
      <Profit {...rowProfit(item.income, item.margin)} />
    </TradeCard>
  )
})
