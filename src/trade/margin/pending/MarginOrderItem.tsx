/*
 * Draws one pending order as a trade card, with the cells, cancel button and detail handler that
 * `useItem` prepares.
 */
import { observer } from 'mobx-react-lite'
import type { Order } from '@/models/margin/trades'
import { TradeCard } from '../TradeCard'
import { useItem } from './useItem'

export const MarginOrderItem = observer(({ item }: { item: Order }) => {
  const { cells, remove, handleDetail } = useItem(item)
  return <TradeCard trade={item} cells={cells} remove={remove} onDetail={handleDetail} />
})
