/*
 * Draws placeholder rows in the outline of `ProductRow`: two bars for name and day line, one for
 * the figures and one for the badge.
 */
import { StyleSheet, View } from 'react-native'
import { LinearGradientComponentSkeleton as Skeleton } from '@/components/balance/LinearGradientComponentSkeleton'
import { rowHeight } from './rowHeight'

/** Rows whose products are still loading. */
export const RowSkeletons = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same.
    <View key={place} style={styles.row}>
      <View style={styles.product}>
        <Skeleton width={92} height={14} />
        <Skeleton width={60} height={10} />
      </View>
      <Skeleton width={72} height={14} />
      <Skeleton width={72} height={28} style={styles.badge} />
    </View>
  ))

/**
 * Row height and gap equal those of `ProductRow`, and the badge has the size and radius of
 * `ChangeBadge`, so little moves when the products arrive. Change them together. `ProductRow` has
 * no side padding of its own, so here it is part of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: rowHeight, paddingHorizontal: 20 },
  product: { flex: 1, gap: 6 },
  badge: { borderRadius: 15 },
})
