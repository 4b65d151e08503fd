import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { PagedListView } from '@/components/lists/PagedListView'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useRowFocusReset } from '../../shared/cards/useRowFocus'
import type { SpotPastOrder } from '../../sheet/stores/SheetPosition'
import { useQuoteRows } from '../useQuoteRows'
import { SpotOrderHistoryRow } from './SpotOrderHistoryRow'

const batch = 10
const keyOf = ({ id }: SpotPastOrder) => String(id)
const renderItem = ({ item }: { item: SpotPastOrder }) => <SpotOrderHistoryRow item={item} />

const noRecord = <EmptyBox context="noRecord" />

const Pages = observer(() => {
  const { history } = Core.Launcher.spot
  useEffect(() => history.initList(toastMsgShow), [history])
  useQuoteRows('spot_history')
  useRowFocusReset()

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
