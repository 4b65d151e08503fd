/*
 * Draws grey placeholders shaped like records: five equal rows, each with two bars on the left and
 * two on the right.
 */
import { StyleSheet, View } from 'react-native'
import { LinearGradientComponentSkeleton as Skeleton } from '../balance/LinearGradientComponentSkeleton'

/**
 * The numbers serve as keys and set how many rows there are; their values are not drawn.
 */
const places = [1, 2, 3, 4, 5]

/** What a list of records shows until its first rows are in. */
export const ListSkeleton = () => (
  <View>
    {places.map((place) => (
      <View key={place} style={styles.row}>
        <View style={styles.column}>
          <Skeleton width={112} height={14} />
          <Skeleton width={68} height={10} />
        </View>
        <View style={[styles.column, styles.right]}>
          <Skeleton width={80} height={14} />
          <Skeleton width={44} height={10} />
        </View>
      </View>
    ))}
  </View>
)

/**
 * The padding sits on each row, so the placeholder needs none from its parent.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20, paddingVertical: 16 },
  column: { gap: 8 },
  right: { alignItems: 'flex-end' },
})
