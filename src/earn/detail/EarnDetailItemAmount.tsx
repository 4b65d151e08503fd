/*
 * Draws the amount field with its Max button and, below it, the balance, which also opens the ways
 * to add funds. The input is controlled: a change goes up through onChangeInputValue, and the
 * field shows the inputValue that comes back. Reading and capping the number is therefore left to
 * the form's hook.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { FittedInput } from '@/components/inputs/FittedInput'
import { PressableOpacity, Text } from '@/components/uiKit'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'
import type { EarnProduct } from '../EarnProduct'
import { earnStyles } from '../earnStyles'

type Props = {
  product: EarnProduct
  /**
   * Text rather than a number, so that unfinished entries such as "1." and "1.0" survive; as
   * numbers both would become 1.
   */
  inputValue?: string
  availableBalance: Figure
  onChangeInputValue: (text: string) => void
  setAmountToMax: () => void
  addFundsPress: () => void
}

/**
 * Widens the touch area of the two small buttons without moving anything. The 8 at the side stays
 * below the field's gap of 12, so Max doesn't reach over the currency.
 */
const reach = { top: 13, bottom: 13, left: 8, right: 8 }

/**
 * The empty default keeps the input controlled and lets the placeholder with the minimum amount
 * appear.
 */
export function EarnDetailItemAmount({ product, inputValue = '', availableBalance, ...props }: Props) {
  const { t } = useTranslation()
  const { currency, orderMinEarnAmount } = product
  // Used twice: as the visible figure and in the button's accessibility label. That label replaces
  // the content for screen readers, so it has to include the balance itself.
  const balance = figure(availableBalance)
  return (
    <View>
      <Text style={styles.title}>{t('earn.detail.amount')}</Text>
      <View style={[earnStyles.row, styles.field]}>
        <FittedInput
          accessibilityLabel={t('earn.detail.amount')}
          placeholder={t('earn.detail.min', { amount: figure(orderMinEarnAmount, { commas: false }) })}
          placeholderTextColor={colors.grey7}
          keyboardType="decimal-pad"
          returnKeyType="done"
          value={inputValue}
          onChangeText={props.onChangeInputValue}
          style={[styles.input, Number(inputValue) > 0 && styles.amount]}
        />
        <Text>{currency}</Text>
        <PressableOpacity style={styles.max} hitSlop={reach} onPress={props.setAmountToMax}>
          <Text style={styles.maxText}>{t('earn.detail.max')}</Text>
        </PressableOpacity>
      </View>
      <View style={earnStyles.spread}>
        <Text style={earnStyles.caption}>{`${t('earn.detail.availableBalance')}(${currency})`}</Text>
        <PressableOpacity
          accessibilityLabel={`${t('earn.addFundsSheet.title')}, ${balance}`}
          style={[earnStyles.row, styles.balance]}
          hitSlop={reach}
          onPress={props.addFundsPress}
        >
          <Icon name="fa-regular fa-circle-plus" size={15} color={colors.cyan} />
          <Text style={earnStyles.figure}>{balance}</Text>
        </PressableOpacity>
      </View>
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * The amount style comes after input in the list and so overrides its font size, but only above
 * zero: "" and "0." keep the ordinary size, while "0.5" switches to 25.
 */
const styles = StyleSheet.create({
  title: { fontWeight: '500' },
  field: { gap: 12, marginBottom: 12, borderBottomWidth: 1, borderBottomColor: colors.greyOutline },
  input: { flex: 1, minWidth: 0, height: 48, padding: 0, fontSize: guide.fontSize.L },
  amount: { fontSize: 25, fontWeight: '500' },
  max: {
    paddingVertical: 2,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.cyan,
    borderRadius: 12,
  },
  maxText: { fontSize: guide.fontSize.S, color: colors.cyan },
  balance: { gap: 6 },
})
