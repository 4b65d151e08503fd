import { observer } from 'mobx-react-lite'
import { FlatList, type FlatListProps, Platform } from 'react-native'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Store } from '@/core/Store'
import type { ListRecord } from '@/models/perpetual/lists/LiveList'
import type { LoadedList } from '@/models/perpetual/lists/LoadedList'
import { useRowFocusReset } from '../../shared/cards/useRowFocus'
import { getPerp } from '../getPerp'

type Props<Row extends ListRecord> = Pick<FlatListProps<Row>, 'renderItem' | 'keyExtractor'> & {
  list: Pick<LoadedList<Row, unknown>, 'rawData' | 'state'>
  empty: 'noPosition' | 'noOrder'
}

/** The open positions or orders. It hands out the server's records, so that a new price draws cards and not the list. */
export const OpenList = observer(<Row extends ListRecord>({ list, empty, ...rows }: Props<Row>) => {
  useRowFocusReset()
  if (!list.rawData.length) {
    if (!Store.login || list.state === 'loaded') return <EmptyBox context={empty} />
    return list.state === 'failed' ? (
      <LoadFailed onRetry={() => getPerp().updateOrderPosition()} />
    ) : (
      <ListSkeleton />
    )
  }
  return (
    <FlatList
      {...rows}
      data={list.rawData}
      showsVerticalScrollIndicator={false}
      initialNumToRender={10}
      maxToRenderPerBatch={10}
      windowSize={5}
      removeClippedSubviews={Platform.OS === 'android'}
    />
  )
})
