/*
 * Draws the line above the drawer's products: a star that filters by favourites and four column
 * heads. The heads share the same sort props and differ in their column and text.
 */
import { StyleSheet, View } from 'react-native'
import { FavorButton } from '../list/cells/FavorButton'
import { ColumnHead, type SortProps } from '../list/sorting/ColumnHead'
import { SORT_BY } from '../list/sorting/SORT_BY'

type Props = SortProps & {
  /** Whether only favourites are shown. */
  isFavor?: boolean
  /**
   * Receives the wanted state, not the present one: with `isFavor` false or left out, a press
   * passes true.
   */
  onFavor?: (isFavor: boolean) => void
}

/** The columns of the market drawers. */
export const MarketSortHeader = ({ isFavor = false, onFavor, ...sort }: Props) => (
  <View style={styles.head}>
    <FavorButton isOn={isFavor} onPress={() => onFavor?.(!isFavor)} style={styles.star} />
    <View style={styles.product}>
      <ColumnHead {...sort} column={SORT_BY.NAME} text="name" />
      <ColumnHead {...sort} column={SORT_BY.VOLUME} text="vol" />
    </View>
    <ColumnHead {...sort} column={SORT_BY.PRICE} text="price" />
    <ColumnHead {...sort} column={SORT_BY.CHANGE} text="h24WithSlash" />
  </View>
)

/**
 * The outer paddings of 20 match those of the rows in `ListItem`, which keeps both edges aligned.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 36, paddingRight: 20 },
  star: { justifyContent: 'center', height: '100%', paddingLeft: 20, paddingRight: 4 },
  product: { flex: 1, flexDirection: 'row', gap: 6 },
})
