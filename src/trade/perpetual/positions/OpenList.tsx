import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import type { ListRecord } from '@/models/perpetual/lists/LiveList'
import type { LoadedList } from '@/models/perpetual/lists/LoadedList'
import { TradeList } from '../../shared/cards/TradeList'
import { getPerp } from '../getPerp'

type Props<Item extends ListRecord> = {
  list: Pick<LoadedList<Item, unknown>, 'rawData' | 'state'>
  Row: ComponentType<{ item: Item }>
  keyOf: (item: Item) => string
  empty: 'noPosition' | 'noOrder'
}

/** The open positions or orders. It hands out the server's records, so that a new price draws cards and not the list. */
export const OpenList = observer(<Item extends ListRecord>({ list, ...rows }: Props<Item>) => (
  <TradeList
    {...rows}
    store={{
      list: list.rawData,
      isLoaded: list.state === 'loaded',
      hasFailed: list.state === 'failed',
      refresh: () => getPerp().updateOrderPosition(),
    }}
  />
))
