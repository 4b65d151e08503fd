/*
 * Draws a coin's logo in a row with its code, or with a node that the caller supplies in place of
 * the code.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { CoinLogo } from '@/components/sheetKit'
import { Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  currency?: string
  size?: number
  /** Replaces the row's style. */
  style?: StyleProp<ViewStyle>
  /**
   * Laid over the default style, so its entries win. Like `currencyTextStyle`, it has no effect
   * when `productNameComponent` is given, because the code's own block isn't rendered then.
   */
  currencyContainerStyle?: StyleProp<ViewStyle>
  currencyTextStyle?: StyleProp<TextStyle>
  /** Shown instead of the code. */
  productNameComponent?: ReactNode
}

/** A coin's logo, followed by its code. */
export function CoinLogoCurrency({ currency, size = 21, style = styles.row, ...props }: Props) {
  // A missing or empty code draws nothing at all, not even a `productNameComponent`.
  if (!currency) return null
  return (
    <View style={style}>
      <CoinLogo code={currency} size={size} />
      {props.productNameComponent ?? (
        <View style={[styles.block, props.currencyContainerStyle]}>
          <Text style={[styles.code, props.currencyTextStyle]}>{currency}</Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  block: { paddingLeft: 6 },
  code: { fontSize: appTheme.guide.fontSize.L, lineHeight: 21 },
})
