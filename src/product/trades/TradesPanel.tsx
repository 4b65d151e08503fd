/*
 * Lists public trades under a head row. The source says which store holds them and how they are
 * written, so the spot and perpetual pages can share the panel. While the panel is shown, it runs
 * the store's turnoverSetup.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { useWhileShown } from '@/components/useWhileShown'
import { appTheme } from '@/core/theme/appTheme'
import type { PublicTrade } from '@/models/publicTrade'
import { trendColor } from '../Reading'
import type { TradeSource } from './tradeSources'

/**
 * The order has to match the cells of TradeRow. The name 'quantity' is also what aligns the last
 * title to the right.
 */
const columns = ['time', 'direction', 'price', 'quantity']

// Trades have no id. A stable key lets a row move down without re-rendering when a newer trade arrives.
const keys = new WeakMap<PublicTrade, number>()
/**
 * Shared by all panels, so two trades never get the same key.
 */
let lastKey = 0
/**
 * The key belongs to the object and not to its content. Two trades equal in time, price and size
 * stay apart, while a trade replaced by an equal copy gets a new key and a new row. Being weak,
 * the map doesn't hold on to trades that have left the list.
 */
function keyOf(trade: PublicTrade) {
  if (!keys.has(trade)) keys.set(trade, ++lastKey)
  return keys.get(trade)
}

type RowProps = { source: TradeSource; trade: PublicTrade; sizeDigit: number }

const TradeRow = observer(({ source, trade, sizeDigit }: RowProps) => {
  const { t } = useTranslation()
  const { time, price, amount } = source.texts(trade, sizeDigit)
  // Any direction other than 1 is shown as a sale.
  const isBuy = trade.direction === 1
  return (
    <View role="listitem" style={styles.row}>
      <Text style={[styles.cell, styles.figure]}>{time}</Text>
      <Text style={[styles.cell, styles.figure, { color: trendColor(isBuy) }]}>
        {t(`product.trade.${isBuy ? 'buy' : 'sell'}`)}
      </Text>
      <View style={styles.cell}>
        <FittedText style={styles.figure}>{price}</FittedText>
      </View>
      <View style={styles.cell}>
        <FittedText style={[styles.figure, styles.last]}>{amount}</FittedText>
      </View>
    </View>
  )
})

/** The latest trades of the page's product, the newest first. */
export const TradesPanel = observer(({ source }: { source: TradeSource }) => {
  const { t } = useTranslation()
  const { turnover = [], turnoverSetup } = source.list
  // Worked out once for the panel and passed down, so the rows don't each look it up.
  const sizeDigit = source.sizeDigit()
  // The setup function is also given as restartOn, so that a new function takes over from the old
  // one while the panel stays open.
  useWhileShown(() => turnoverSetup?.(), { restartOn: turnoverSetup })
  return (
    <View testID="recent-trades" style={styles.panel}>
      <View style={[styles.row, styles.head]}>
        {columns.map((column) => (
          <Text
            key={column}
            style={[styles.cell, styles.figure, styles.title, column === 'quantity' && styles.last]}
          >
            {t(`product.tab.${column}`)}
          </Text>
        ))}
      </View>
      <View role="list">
        {turnover.map((trade) => (
          <TradeRow key={keyOf(trade)} source={source} trade={trade} sizeDigit={sizeDigit} />
        ))}
      </View>
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * Digits of equal width keep the figures from shifting as trades come in.
 */
const styles = StyleSheet.create({
  panel: { marginHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, height: guide.space.orderBookItem },
  head: { height: guide.space.subTitle },
  cell: { flex: 1 },
  figure: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
  title: { color: colors.grey5 },
  last: { textAlign: 'right' },
})
