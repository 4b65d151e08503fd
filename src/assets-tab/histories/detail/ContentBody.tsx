import { observer } from 'mobx-react-lite'
import { PagedListView } from '@/components/lists/PagedListView'
import type { PagedList } from '@/core/lists/PagedList'
import type { HistoryLine } from '../HistoryLine'
import { HistoryRow } from '../HistoryRow'

type Props<Row> = {
  list: PagedList<Row>
  lineOf: (row: Row) => HistoryLine
  onRowPress?: (row: Row) => void
}

/** The rows of a history. */
export const ContentBody = observer(<Row,>({ list, lineOf, onRowPress }: Props<Row>) => (
  <PagedListView
    // The list starts anew with its first rows: in a browser, one that began empty draws further rows only in idle moments, and
    // there are none during a scroll.
    key={String(list.rows.length > 0)}
    list={list}
    canRefresh={false}
    keyExtractor={(_, index) => String(index)}
    renderItem={({ item }) => (
      <HistoryRow line={lineOf(item)} onPress={onRowPress && (() => onRowPress(item))} />
    )}
  />
))
