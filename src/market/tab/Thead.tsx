/*
 * Draws the table's head: a star that switches the favourites filter, then the sortable columns,
 * which receive all remaining props.
 */
import { StyleSheet, View } from 'react-native'
import { FavorButton } from '../list/cells/FavorButton'
import type { SortProps } from '../list/sorting/ColumnHead'
import { ColumnHeads } from '../list/sorting/ColumnHeads'

type Props = SortProps & {
  /** Whether only favourites are shown. */
  isFavor: boolean
  onFavor: () => void
}

/** The columns of the market tab. */
export const Thead = ({ isFavor, onFavor, ...sort }: Props) => (
  <View style={styles.head}>
    <FavorButton isOn={isFavor} onPress={onFavor} style={styles.star} />
    <ColumnHeads {...sort} />
  </View>
)

/**
 * The horizontal paddings equal those of `ListItem`; change them together, or the heads no longer
 * stand above their columns.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: 20 },
  star: { justifyContent: 'center', height: 36, paddingLeft: 20, paddingRight: 10 },
})
