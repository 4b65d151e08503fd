/*
 * Draws one open position as a trade card with its running profit. The profit is read inside a
 * function, so a quote need not re-render the row, and is undefined until the position has a
 * price.
 */
import { observer } from 'mobx-react-lite'
import type { Position } from '@/models/margin/trades'
import { LiveProfit } from '../../shared/cards/LiveProfit'
import { rowProfit } from '../rowTexts'
import { TradeCard } from '../TradeCard'
import { useItem } from './useItem'

export const MarginPositionItem = observer(({ item }: { item: Position }) => {
  const { cells, remove, handleDetail } = useItem(item)
  return (
    <TradeCard trade={item} leverDigits={2} cells={cells} remove={remove} onDetail={handleDetail}>
      <LiveProfit read={() => rowProfit(item.isPriced ? item.income : undefined, item.mgOR)} />
    </TradeCard>
  )
})
