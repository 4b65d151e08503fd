/*
 * Lays out one product row from cells that all get the same `PlacedRow`. `memo` skips the row
 * while `data` and `onPress` are unchanged, so a new price can be drawn by a cell alone.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity } from '@/components/uiKit'
import { ChangeBadge } from './cells/ChangeBadge'
import { DayLine } from './cells/DayLine'
import { Figures } from './cells/Figures'
import { RowTitle } from './cells/RowTitle'
import type { PlacedRow } from './live/PlacedRow'
import { rowHeight } from './rowHeight'

type Props = { data: PlacedRow; onPress: (row: PlacedRow) => void }

/** A product with its 24-hour line, price, traded value and change. Each cell observes the row itself. */
export const ProductRow = memo(({ data, onPress }: Props) => (
  <PressableOpacity style={styles.row} onPress={() => onPress(data)}>
    <View style={styles.product}>
      <RowTitle data={data} />
      <DayLine data={data} />
    </View>
    <Figures data={data} />
    <ChangeBadge data={data} />
  </PressableOpacity>
))

/**
 * The height must stay `rowHeight`, because `RowList` computes offsets from it without measuring:
 * the row at index 10 is taken to start at ten times that height.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, height: rowHeight },
  product: { flex: 1, gap: 4 },
})
