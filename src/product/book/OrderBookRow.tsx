/*
 * Lays out one rank of the book as two equal halves in the order of `sides`, bid on the left and
 * ask on the right. In each half the bar comes before the level, so the text is drawn over it.
 */
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { BookLevel } from './BookLevel'
import { sides } from './BookSource'
import { DepthBar } from './DepthBar'
import type { Depth } from './useDepth'

/** A bid beside the ask of the same rank, each over its bar. */
export function OrderBookRow({ depth, index }: { depth: Depth; index: number }) {
  // `animateRate` holds the starting bar lengths by side and row. A row without an entry passes
  // undefined, which DepthBar takes as 0, so its bar starts fully hidden.
  const { source, unit, animateRate } = depth
  return (
    <View style={styles.row}>
      {sides.map((side) => (
        <View key={side} style={styles.half}>
          <DepthBar source={source} index={index} side={side} startRate={animateRate[side][index]} />
          <BookLevel source={source} index={index} side={side} unit={unit} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 1, height: appTheme.guide.space.orderBookItem },
  half: { flex: 1 },
})
