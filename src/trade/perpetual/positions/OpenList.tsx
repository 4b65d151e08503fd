import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import type { ListRecord } from '@/models/perpetual/lists/LiveList'
import type { LoadedList } from '@/models/perpetual/lists/LoadedList'
import { TradeList } from '../../shared/cards/TradeList'
import { getPerp } from '../getPerp'

type Props<Item extends ListRecord> = {
  list: Pick<LoadedList<Item, unknown>, 'rawData' | 'isKnown' | 'hasFailed'>
  Row: ComponentType<{ item: Item }>
  keyOf: (item: Item) => string
  empty: 'noPosition' | 'noOrder'
}

/**
 * The open positions or orders. Rows get the raw server records, so that a price re-renders cards, not the
 * list.
 */
export const OpenList = observer(<Item extends ListRecord>({ list, ...rows }: Props<Item>) => (
  <TradeList
    {...rows}
    store={{
      list: list.rawData,
      isLoaded: list.isKnown,
      hasFailed: list.hasFailed,
      refresh: () => getPerp().updateOrderPosition(),
    }}
  />
))
