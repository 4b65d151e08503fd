import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useWhileShown } from '@/components/useWhileShown'
import { appTheme } from '@/core/theme/appTheme'
import { BookLevel } from './BookLevel'
import { levelAt } from './BookSource'
import { DepthBar } from './DepthBar'
import { OrderBookHeader } from './OrderBookHeader'
import type { Depth } from './useDepth'

const sides = ['bid', 'ask'] as const
const indexes = (count: number) => Array.from({ length: count }, (_, index) => index)

/** The live depth of the page's product: the best bid beside the best ask, and so on down. */
export const OrderBookPanel = observer(({ depth }: { depth: Depth }) => {
  const { source, unit, animateRate } = depth
  const { list } = source
  const { depthSetup } = list
  const rowCount = useMemo(() => computed(() => list.depthLen), [list]).get()

  // Under a trade sheet nobody sees the levels, and drawing them would slow the sheet down.
  useWhileShown(() => depthSetup?.(), { when: !depth.cover.isCovered, restartOn: depthSetup })
  // Shown again after another tab, the bars go on from where they were.
  useEffect(() => {
    const saveRates = () => {
      for (const side of sides)
        animateRate[side] = indexes(list.depthLen).map((index) => levelAt(source, index, side)?.rate ?? 0)
    }
    saveRates()
    return saveRates
  }, [source, list, animateRate])

  return (
    <View testID="order-book" style={styles.book}>
      <OrderBookHeader depth={depth} />
      <View style={styles.rows}>
        {indexes(rowCount).map((index) => (
          <View key={index} style={styles.row}>
            {sides.map((side) => (
              <View key={side} style={styles.half}>
                <DepthBar source={source} index={index} side={side} startRate={animateRate[side][index]} />
                <BookLevel source={source} index={index} side={side} unit={unit} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  book: { marginHorizontal: 20 },
  rows: { gap: 1 },
  row: { flexDirection: 'row', gap: 1, height: appTheme.guide.space.orderBookItem },
  half: { flex: 1 },
})
