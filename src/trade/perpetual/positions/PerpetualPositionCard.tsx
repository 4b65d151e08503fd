import { Observer, observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import type { PositionRecord } from '@/models/perpetual/lists/Position'
import { Card } from '../../shared/cards/Card'
import { Profit } from '../../shared/cards/Profit'
import { RowTags } from './RowTags'
import { usePositionCard } from './usePositionCard'

export const PerpetualPositionCard = observer(({ item }: { item: PositionRecord }) => {
  const { t } = useTranslation()
  const card = usePositionCard(item)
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
      <Observer>{() => <Profit {...card.profit()} />}</Observer>
    </Card>
  )
})
