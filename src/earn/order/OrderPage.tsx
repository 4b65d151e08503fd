/*
 * Lays out what the detail and the confirmation of an order have in common. Their hooks supply the
 * rows and buttons, and this page only draws them. Without an order just the title bar is left, so
 * a route opened without its parameter still renders. The rows and buttons are wrapped in
 * ForItsOwner, while the title bar with the coin stands outside it.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { ForItsOwner } from '@/components/ForItsOwner'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { MyTitleBar } from '@/components/sheetKit'
import { FlatButton } from '@/components/uiKit'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { appTheme } from '@/core/theme/appTheme'
import { CoinLogoCurrency } from '../CoinLogoCurrency'
import { earnStyles } from '../earnStyles'
import { AssetsEarnTitleTextCopyFlatListItem } from './AssetsEarnTitleTextCopyFlatListItem'
import type { OrderRow } from './orderRows'

/**
 * Row titles and button texts serve as React keys, so they must differ within their list.
 */
type Props = {
  order?: EarnOrder
  data: OrderRow[]
  buttons: { text: string; disabled: boolean; onPress: () => void }[]
}

/** The frame of an order's screens: its coin, rows, and buttons at the foot. */
export const OrderPage = ({ order, data, buttons }: Props) => (
  <View style={earnStyles.page}>
    <MyTitleBar titleComponent={<CoinLogoCurrency currency={order?.currency} />} />
    {order && (
      <ForItsOwner>
        <ScrollView contentContainerStyle={earnStyles.gutter}>
          {data.map((item) => (
            <AssetsEarnTitleTextCopyFlatListItem key={item.title} item={item} />
          ))}
        </ScrollView>
        <View style={styles.buttons}>
          {buttons.map(({ text, disabled, onPress }, index) => {
            // The first button is grey and those after it have the primary colour. A lone button
            // has index 0 and is grey too. The same colour is passed for the disabled state, which
            // therefore differs by its half opacity.
            const color = index === 0 ? colors.grey4 : colors.primary
            return (
              <FlatButton
                key={text}
                title={text}
                color={color}
                disabled={disabled}
                disabledColor={color}
                disabledTitleColor={colors.lightText}
                disabledStyle={styles.disabled}
                containerStyle={styles.button}
                onPress={onPress}
              />
            )
          })}
          <DoubleTapShield renewOn={buttons.some(({ disabled }) => disabled)} />
        </View>
      </ForItsOwner>
    )}
  </View>
)

/**
 * Declared below the component, which is fine because the values are read only when it renders.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingBottom: 30, paddingHorizontal: 20 },
  button: { flex: 1 },
  disabled: { opacity: 0.5 },
})
