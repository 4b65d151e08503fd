/*
 * Shows one price level of the order book and hands its price to syncLimitPrice when pressed. The
 * level is looked up through levelAt at each render, so an index beyond the side's present length
 * gives a dash for the amount and disables the press. The amount, the marker and the press all
 * depend on that one lookup, while colour and direction depend on the side.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { trendColor } from '../Reading'
import { type BookSource, bookText, holdsOrder, levelAt, type Side } from './BookSource'
import { syncLimitPrice } from './syncLimitPrice'

const { colors, guide } = appTheme

type Props = { source: BookSource; index: number; side: Side; unit: number }

/** One side of a row: its price beside the centre, its amount outside, and a marker where the user has an order. */
export const BookLevel = observer(({ source, index, side, unit }: Props) => {
  const { t } = useTranslation()
  const level = levelAt(source, index, side)?.price
  const isBid = side === 'bid'
  const price = bookText(level, source.priceDigit())
  // The sources' amountText finds the row by index without comparing it to the side's length, so
  // it could still return the amount of an outdated level. Testing `level` first prevents that.
  const amount = level ? source.amountText(index, side, unit) : '-'
  // The current price step decides the match. With a step of 10, a bid order at 105 belongs to
  // level 100 and an ask order at 105 to level 110; a bid at 110 is a full step away from 100 and
  // does not count there.
  const isOwn = !!level && holdsOrder(source.ownOrders(), side, level, source.list.depthGroup)
  const label = [
    `${t(`product.tab.${side}`)} ${price}`,
    amount,
    ...(isOwn ? [t('product.tab.ownOrder')] : []),
  ]
  return (
    <Pressable
      role="button"
      aria-label={label.join('; ')}
      disabled={!level}
      // It only fills in a price, and the Tab key would have to pass dozens of them on its way to the order buttons.
      tabIndex={-1}
      style={[styles.level, isBid ? styles.toBid : styles.toAsk]}
      onPress={() => level && syncLimitPrice(source, level)}
    >
      <Text style={[styles.figure, { color: trendColor(isBid) }]}>{price}</Text>
      <View style={styles.amount}>
        <FittedText style={[styles.figure, !isBid && styles.last]}>{amount}</FittedText>
      </View>
      {isOwn && (
        <View style={[styles.marker, styles[side]]}>
          <Svg source={Svgs.product.vector} width={7} adaptive={false} fill={colors.secondary} />
        </View>
      )}
    </Pressable>
  )
})

/**
 * `toBid` reverses the row, so the same order of children puts a bid's price at the right edge of
 * its half. `ask` mirrors the marker's picture for the opposite outer edge.
 */
const styles = StyleSheet.create({
  level: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  toBid: { flexDirection: 'row-reverse', paddingRight: 4 },
  toAsk: { paddingLeft: 4 },
  figure: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
  amount: { flex: 1 },
  last: { textAlign: 'right' },
  marker: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  bid: { left: -9 },
  ask: { right: -9, transform: [{ scaleX: -1 }] },
})
