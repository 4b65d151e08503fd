/*
 * Lays out the four sortable titles in one line: the name, then price and volume together, then
 * the change. Each gets the same sort state and handler and differs only in its column number and
 * text key.
 */
import { StyleSheet, View } from 'react-native'
import { ColumnHead, type SortProps } from './ColumnHead'
import { SORT_BY } from './SORT_BY'

/** The titles above the columns of `ProductRow`. */
export const ColumnHeads = (sort: SortProps) => (
  <View style={styles.heads}>
    <ColumnHead {...sort} column={SORT_BY.NAME} text="name" />
    <View style={styles.figures}>
      <ColumnHead {...sort} column={SORT_BY.PRICE} text="price" />
      <ColumnHead {...sort} column={SORT_BY.VOLUME} text="vol" />
    </View>
    <View style={styles.change}>
      <ColumnHead {...sort} column={SORT_BY.CHANGE} text="h24" />
    </View>
  </View>
)

/**
 * `figures` takes the room left over.
 */
const styles = StyleSheet.create({
  heads: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 36 },
  figures: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 4 },
  change: { alignItems: 'flex-end', width: 82 },
})
