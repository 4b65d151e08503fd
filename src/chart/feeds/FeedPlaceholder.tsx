/*
 * Picks what stands in for the rows of a feed, from the state of its load.
 */
import { StyleSheet } from 'react-native'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import type { LoadState } from './useLoad'

/** The loading, error or empty state of a feed without rows. */
export function FeedPlaceholder({ state, onRetry }: { state: LoadState; onRetry: () => void }) {
  if (state === 'loading') return <ListSkeleton />
  // Whatever is neither loading nor failed counts as empty, so render this only when there are no
  // rows.
  return state === 'failed' ? <LoadFailed onRetry={onRetry} /> : <EmptyBox style={styles.empty} />
}

const styles = StyleSheet.create({ empty: { paddingVertical: 48 } })
