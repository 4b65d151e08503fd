/*
 * A pressable card for one product of the earn list, showing its coin and its APR. Without a
 * product it draws the same frame, empty or with a skeleton while loading. With one, the `isLarge`
 * flag picks between two layouts that share the same rate element. The card doesn't navigate: a
 * press hands the product back to the caller.
 */
import { StyleSheet, View } from 'react-native'
import { LinearGradientComponentSkeleton } from '@/components/balance/LinearGradientComponentSkeleton'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { aprText } from '../aprText'
import { CoinLogoCurrency } from '../CoinLogoCurrency'
import type { EarnProduct } from '../EarnProduct'

/**
 * `isLoading` counts only while there is no product. A product that is already here stays on show
 * during a reload.
 */
type Props = {
  product?: EarnProduct
  isLarge?: boolean
  isLoading: boolean
  onPress: (product: EarnProduct) => void
}

export function HighlightCard({ product, isLarge = false, isLoading, onPress }: Props) {
  // Returning here also narrows `product`, so the press handler below can pass it on without a
  // check.
  if (!product) {
    return (
      <View style={styles.card}>
        {isLoading && <LinearGradientComponentSkeleton width={70} height={21} />}
      </View>
    )
  }
  // Built once for both layouts: it follows the logo on a large card, and shares a line with the
  // currency on a small one.
  const rate = (
    <View style={styles.rate}>
      <Text style={isLarge && styles.largeRate}>{aprText(product)}</Text>
      <Text style={styles.unit}>APR</Text>
    </View>
  )
  return (
    <PressableOpacity style={styles.card} onPress={() => onPress(product)}>
      {isLarge ? (
        <>
          <CoinLogoCurrency currency={product.currency} currencyTextStyle={styles.largeCode} />
          {rate}
        </>
      ) : (
        <CoinLogoCurrency
          currency={product.currency}
          style={styles.stacked}
          productNameComponent={
            <View style={styles.line}>
              <Text>{product.currency}</Text>
              {rate}
            </View>
          }
        />
      )}
    </PressableOpacity>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    justifyContent: 'space-between',
    minHeight: 62,
    margin: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.greyOutline,
    borderRadius: 10,
  },
  stacked: { gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
  rate: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  largeCode: { fontWeight: '500' },
  largeRate: { fontSize: guide.fontSize.XL, fontWeight: '500' },
  unit: { fontSize: guide.fontSize.S, fontWeight: '500', color: colors.grey5 },
})
