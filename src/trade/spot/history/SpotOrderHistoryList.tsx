/*
 * Shows the past orders page by page, or a picture when there are none. Without a login the inner
 * component is not mounted, so no load starts, and signing out unmounts it and ends the loads.
 */
import { observer } from 'mobx-react-lite'
import { PagedListView } from '@/components/lists/PagedListView'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Store } from '@/core/Store'
import type { SpotPastOrder } from '../../sheet/stores/SheetPosition'
import { SpotOrderHistoryRow } from './SpotOrderHistoryRow'
import { useHistory } from './useHistory'

const batch = 10
const keyOf = ({ id }: SpotPastOrder) => String(id)
/**
 * Defined outside the component, so the list gets the same function on every render.
 */
const renderItem = ({ item }: { item: SpotPastOrder }) => <SpotOrderHistoryRow item={item} />

const noRecord = <EmptyBox context="noRecord" />

const Pages = observer(() => {
  const history = useHistory()
  // Waits for the end of the fetch, so loading does not look like an empty history.
  if (history.isFetchFinally && !history.data.length) return noRecord
  return (
    <PagedListView
      testID="spot-history"
      list={history.pages}
      data={history.data}
      keyExtractor={keyOf}
      renderItem={renderItem}
      initialNumToRender={batch}
      maxToRenderPerBatch={batch}
    />
  )
})

/** The orders of the last three months. Every opening starts at the first page, and closing ends the loads. */
export const SpotOrderHistoryList = observer(() => (Store.login ? <Pages /> : noRecord))
