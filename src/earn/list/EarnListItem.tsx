/*
 * Draws one product as a row that is a button as a whole: the coin on the left, with the term if
 * it is fixed, and the rate on the right, with a bonus label where the product has one. A press
 * hands the product itself to the caller.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { aprText } from '../aprText'
import { CoinLogoCurrency } from '../CoinLogoCurrency'
import type { EarnProduct } from '../EarnProduct'
import { isFixedTerm } from '../earnConstants'
import { earnStyles } from '../earnStyles'

type Props = { product: EarnProduct; onPress: (product: EarnProduct) => void }

export function EarnListItem({ product, onPress }: Props) {
  const { t } = useTranslation()
  // A period of 30 reads "30 days", while a missing one or 0 reads "--".
  const term = product.period ? `${product.period} days` : '--'
  return (
    <PressableOpacity style={[earnStyles.spread, styles.row]} onPress={() => onPress(product)}>
      <View style={[earnStyles.row, styles.name]}>
        <CoinLogoCurrency currency={product.currency} />
        {isFixedTerm(product) && <Text style={earnStyles.label}>{`(${term})`}</Text>}
      </View>
      <View style={styles.right}>
        <Text style={[earnStyles.figure, styles.rate]}>{aprText(product)}</Text>
        {product.bonusSwitch && <Text style={styles.bonus}>{t('earn.list.bonus')}</Text>}
      </View>
    </PressableOpacity>
  )
}

const { colors, guide } = appTheme
/**
 * The fixed height of the right side keeps rows with and without a bonus label equally high, at 40
 * plus twice 15. The label's radius of 8 is half its line height of 16, which rounds its ends
 * fully.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 15 },
  name: { gap: 6 },
  right: { alignItems: 'flex-end', justifyContent: 'center', gap: 4, height: 40 },
  rate: { paddingRight: 4, fontWeight: '500' },
  bonus: {
    width: 43,
    overflow: 'hidden',
    borderRadius: 8,
    textAlign: 'center',
    fontSize: guide.fontSize.XS10,
    lineHeight: 16,
    color: '#333333',
    backgroundColor: colors.cyan,
  },
})
