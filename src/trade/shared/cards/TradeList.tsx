import { observer } from 'mobx-react-lite'
import {
  type ComponentType,
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useReducer,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'
import { isAwaited } from '@/account/session/isAwaited'
import { FlatList } from '@/components/lists/FlatList'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { useFirstMoment } from '@/components/press/useFirstMoment'
import { Sight } from '@/components/sight/Sight'
import { RowsInSight } from './RowsInSight'
import { useRowFocusReset } from './useRowFocus'

type Props<Trade> = {
  store: { list: readonly Trade[]; isLoaded: boolean; hasFailed: boolean; refresh(): unknown }
  Row: ComponentType<{ item: Trade }>
  keyOf: (trade: Trade) => string
  /** The `context` prop of the `EmptyBox` that an empty list shows. */
  empty: string
}

type RowsProps<Trade> = Pick<Props<Trade>, 'Row' | 'keyOf'> & { trades: readonly Trade[] }
type PlaceProps = { rows: RowsInSight; rowKey: string; onResize: () => void; children: ReactNode }

function Place({ rows, rowKey, onResize, children }: PlaceProps) {
  const sight = useMemo(() => rows.sightOf(rowKey), [rows, rowKey])
  return (
    <View onLayout={({ nativeEvent }) => rows.setRowHeight(rowKey, nativeEvent.layout.height) && onResize()}>
      <Sight value={sight}>{children}</Sight>
    </View>
  )
}

/**
 * Rendering a card takes longer than a frame, so cards are rendered ahead, a few at a time, and kept mounted.
 * Only the visible ones follow the prices.
 */
function Rows<Trade>({ trades, Row, keyOf }: RowsProps<Trade>) {
  const [rows] = useState(() => new RowsInSight())
  useEffect(() => rows.start(), [rows])
  const keys = useMemo(() => trades.map(keyOf), [trades, keyOf])
  useLayoutEffect(() => rows.setKeys(keys), [rows, keys])
  const [resizes, noteResize] = useReducer((count: number) => count + 1, 0)
  const renderItem = useCallback(
    ({ item }: { item: Trade }) => (
      <Place rows={rows} rowKey={keyOf(item)} onResize={noteResize}>
        <Row item={item} />
      </Place>
    ),
    [rows, Row, keyOf],
  )
  // When a row goes, or a late figure makes rows higher, another row comes up under the finger. The list still scrolls.
  const isFirstMoment = useFirstMoment(`${keys} ${resizes}`)
  return (
    <View style={styles.list}>
      <FlatList
        data={trades}
        keyExtractor={keyOf}
        renderItem={renderItem}
        initialNumToRender={10}
        maxToRenderPerBatch={8}
        windowSize={61}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={isFirstMoment && styles.untouchable}
        onLayout={({ nativeEvent }) => rows.setListHeight(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => rows.setOffset(nativeEvent.contentOffset.y)}
      />
    </View>
  )
}

/** A list without paging. It shows the empty state only after the server has responded. */
export const TradeList = observer(<Trade,>({ store, Row, keyOf, empty }: Props<Trade>) => {
  useRowFocusReset()
  if (store.list.length) return <Rows trades={store.list} Row={Row} keyOf={keyOf} />
  if (!isAwaited(store.isLoaded)) return <EmptyBox context={empty} />
  if (store.hasFailed) return <LoadFailed onRetry={() => store.refresh()} />
  return (
    <View style={styles.waiting}>
      <ListSkeleton />
    </View>
  )
})

const styles = StyleSheet.create({
  list: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  waiting: { flex: 1, overflow: 'hidden' },
})
