import { observer } from 'mobx-react-lite'
import { type ComponentType, useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FlatList } from '@/components/lists/FlatList'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Store } from '@/core/Store'
import { useRowFocusReset } from './useRowFocus'

const batch = 10

type Props<Trade> = {
  store: { list: readonly Trade[]; isLoaded: boolean; hasFailed: boolean; refresh(): unknown }
  Row: ComponentType<{ item: Trade }>
  keyOf: (trade: Trade) => string
  /** The context of the empty box. */
  empty: string
}

/** A list that comes whole. It says that there is nothing only once the server has said so. */
export const TradeList = observer(<Trade,>({ store, Row, keyOf, empty }: Props<Trade>) => {
  useRowFocusReset()
  const renderItem = useCallback(({ item }: { item: Trade }) => <Row item={item} />, [Row])
  const [hasMoved, setHasMoved] = useState(false)

  if (store.list.length) {
    return (
      <FlatList
        data={store.list}
        keyExtractor={keyOf}
        renderItem={renderItem}
        // The list keeps its first rows drawn for good, also when they are far out of view.
        initialNumToRender={hasMoved ? 1 : batch}
        maxToRenderPerBatch={batch}
        // Every drawn row follows the quotes, so few are drawn beyond those in view.
        windowSize={3}
        showsVerticalScrollIndicator={false}
        onScroll={() => setHasMoved(true)}
      />
    )
  }
  if (store.isLoaded || !Store.login) return <EmptyBox context={empty} />
  if (store.hasFailed) return <LoadFailed onRetry={() => store.refresh()} />
  return (
    <View style={styles.waiting}>
      <ListSkeleton />
    </View>
  )
})

const styles = StyleSheet.create({ waiting: { flex: 1, overflow: 'hidden' } })
