/*
 * Shows the signed-in user's past spot orders as a paged list of cards. The login check sits
 * outside the component that starts the load, so no history is requested while signed out.
 * Pressing for details hands the record to SheetPosition, from which the detail page reads it.
 */
import { observer } from 'mobx-react-lite'
import { memo, useEffect } from 'react'
import { PagedListView } from '@/components/lists/PagedListView'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { Store } from '@/core/Store'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useRowFocusReset } from '../shared/cards/useRowFocus'
import { SheetPosition, type SpotPastOrder } from '../sheet/stores/SheetPosition'
import { isSameOrder } from './isSameOrder'
import { OrderCard } from './OrderCard'
import { useQuoteRows } from './useQuoteRows'

const SpotOrderHistoryRow = memo(({ item }: { item: SpotPastOrder }) => {
  // Stays undefined when the order's pair is not in the store, and figure then gets no digit
  // count.
  const digits = Core.Launcher.spot.trade.store[item.code ?? '']?.priceDigit
  return (
    <OrderCard
      order={item}
      list="history"
      avgFilledPrice={figure(item.opPrice, { digits, missing: 0 })}
      onDetail={() => SheetPosition.setSpotHistoryOrder(item)}
    />
  )
}, isSameOrder)

/** The past orders, loaded while their list is mounted. */
function useHistory() {
  const { history } = Core.Launcher.spot
  // The arrow passes on initList's result as the effect's cleanup. With braces and no return,
  // closing the list would no longer end the loads.
  useEffect(() => history.initList(toastMsgShow), [history])
  useQuoteRows('spot_history')
  useRowFocusReset()
  return history
}

const batch = 10
const keyOf = ({ id }: SpotPastOrder) => String(id)
const renderItem = ({ item }: { item: SpotPastOrder }) => <SpotOrderHistoryRow item={item} />

const noRecord = <EmptyBox context="noRecord" />

const Pages = observer(() => {
  const history = useHistory()
  // An empty array alone proves nothing until the fetch has ended, so the paged view stays up
  // until then.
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
