/*
 * Shows the chosen pair beside its current price, coloured by direction. The quote card is looked
 * up in the render through the coin's own kind, so the price belongs to this coin and not to
 * whatever the order form shows.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { ColorTheme } from '@/components/ColorTheme'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import type { AlertCoin } from './alertCoins'

const { colors, guide } = appTheme

/** The chosen coin with its live price. Its name opens the picker again. */
export const CreateSheetHeader = observer(({ coin, onOpen }: { coin: AlertCoin; onOpen: () => void }) => {
  // There may be no card for the code yet. The defaults then give the "up" colour and no decimals.
  const { price, isUp = true, priceDigit = 0 } = coin.kind.card(coin.chart) ?? {}
  const color = isUp ? ColorTheme.getUpColor() : ColorTheme.getDownColor()
  // Zero, an empty text, null and anything that is not a number all count as no price, because
  // Number makes them 0 or NaN. The formatter then gets undefined instead of a misleading 0.
  return (
    <View style={styles.header}>
      <TouchableOpacity style={styles.product} onPress={onOpen}>
        <Icon name="fa-solid fa-caret-down" size={20} color={colors.black} />
        <Text numberOfLines={1} style={styles.name}>{`${coin.name}/${coin.quote}`}</Text>
      </TouchableOpacity>
      <Text style={styles.bar}>|</Text>
      <Text testID="alert-price" style={[styles.price, { color }]}>
        {figure(Number(price) ? price : undefined, { digits: priceDigit })}
      </Text>
    </View>
  )
})

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  product: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6, height: 44 },
  name: { flexShrink: 1, fontSize: guide.fontSize.L },
  bar: { color: colors.grey5 },
  price: { fontSize: guide.fontSize.L, fontWeight: 'bold', fontVariant: ['tabular-nums'] },
})
