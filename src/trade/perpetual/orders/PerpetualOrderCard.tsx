/*
 * Lays out one open order as a card: useItem turns the raw record into texts and handlers, and the
 * observer renders this card again when what it read changes.
 */
import { observer } from 'mobx-react-lite'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { Card } from '../../shared/cards/Card'
import { Tag } from '../../shared/Tag'
import { RowTags } from '../positions/RowTags'
import { useItem } from './useItem'

export const PerpetualOrderCard = observer(({ item }: { item: OrderRecord }) => {
  // triggerTag is false for an ordinary order, which then shows its terms alone.
  const { pair, terms, triggerTag, cells, isFocus, remove, handleChart, handleDetail } = useItem(item)
  return (
    <Card
      {...pair}
      tags={
        <>
          <RowTags {...terms} />
          {triggerTag && <Tag text={triggerTag} />}
        </>
      }
      cells={cells}
      isFocus={isFocus}
      remove={remove}
      onPress={handleChart}
      onDetail={handleDetail}
    />
  )
})
