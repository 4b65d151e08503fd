/*
 * Lays out one open position as a card. The tags come straight from the raw record, while the
 * cells and handlers come from useItem.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import type { PositionRecord } from '@/models/perpetual/lists/Position'
import { Card } from '../../shared/cards/Card'
import { LiveProfit } from '../../shared/cards/LiveProfit'
import { RowTags } from './RowTags'
import { useItem } from './useItem'

export const PerpetualPositionCard = observer(({ item }: { item: PositionRecord }) => {
  const { t } = useTranslation()
  // profit is handed to LiveProfit as a reader and is not called here, so this component does not
  // itself read the changing figure.
  const card = useItem(item)
  return (
    <Card
      name={card.pair.name}
      quote={card.pair.quote}
      tags={<RowTags side={item.side} marginType={item.marginType} leverage={item.leverage ?? 0} />}
      cells={card.cells}
      isFocus={card.isFocus}
      remove={{ label: t('tradeSheet.btn.closeOrder'), onPress: card.handleDelete }}
      onPress={card.handleChart}
      onDetail={card.handleDetail}
    >
      <LiveProfit read={card.profit} />
    </Card>
  )
})
