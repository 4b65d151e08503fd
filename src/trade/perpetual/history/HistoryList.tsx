/*
 * Shows any paged history as a list of cards, or an empty box when nobody is logged in. The caller
 * supplies the history and the card. Loading is tied to the list being shown: a reload at the
 * start, a stop at the end.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { Platform } from 'react-native'
import { PagedListView } from '@/components/lists/PagedListView'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { useWhileShown } from '@/components/useWhileShown'
import { Store } from '@/core/Store'
import type { ListRecord } from '@/models/perpetual/lists/LiveList'
import type { PagedHistory } from '@/models/perpetual/lists/PagedHistory'
import { useRowFocusReset } from '../../shared/cards/useRowFocus'
import { useWithoutContract } from '../positions/useWithoutContract'

type Props<Row extends ListRecord> = {
  history: Pick<PagedHistory<Row, unknown>, 'pages' | 'keyOf' | 'stop'>
  renderCard: (record: Row) => ReactElement
}

/** The closed positions or the trades. Every visit starts at the first page. */
export const HistoryList = observer(<Row extends ListRecord>({ history, renderCard }: Props<Row>) => {
  useRowFocusReset()
  useWithoutContract()
  // A different history restarts this, so the old one is stopped and the new one loaded.
  useWhileShown(
    () => {
      history.pages.reload()
      return () => history.stop()
    },
    { when: Store.login, restartOn: history },
  )
  // Stays below the hooks, which React needs in the same order at every render.
  if (!Store.login) return <EmptyBox context="noRecord" />
  return (
    <PagedListView
      list={history.pages}
      keyExtractor={(record) => history.keyOf(record)}
      renderItem={({ item }) => renderCard(item)}
      windowSize={10}
      removeClippedSubviews={Platform.OS === 'android'}
    />
  )
})
