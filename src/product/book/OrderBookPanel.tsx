import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { OrderBookHeader } from './OrderBookHeader'
import { OrderBookRow } from './OrderBookRow'
import type { Depth } from './useDepth'
import { useOrderBook } from './useOrderBook'

/** The live depth of the page's product: the best bid beside the best ask, and so on down. */
export const OrderBookPanel = observer(({ depth }: { depth: Depth }) => {
  const rows = useOrderBook(depth)
  return (
    <View testID="order-book" style={styles.book}>
      <OrderBookHeader depth={depth} />
      <View style={styles.rows}>
        {rows.map((index) => (
          <OrderBookRow key={index} depth={depth} index={index} />
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  book: { marginHorizontal: 20 },
  rows: { gap: 1 },
})
