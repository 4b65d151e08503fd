/*
 * Draws one pressable row for a payment provider: its logo if it has one, its name, the price of
 * one coin in fiat, an optional best-rate label and the node that the caller passes in. It keeps
 * no state, so the caller decides which row is marked as best and what a press does.
 */
import type { ComponentProps, ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { PaymentMethod } from '@/account/Payment'
import { Image, PressableOpacity, Text } from '@/components/uiKit'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { walletStyles } from '../walletStyles'

/**
 * Whatever PressableOpacity accepts is passed on, except that a `style` from the caller has no
 * effect: the row sets its own after the spread.
 */
type Props = ComponentProps<typeof PressableOpacity> & {
  method: PaymentMethod
  coin: string
  fiat: string
  isBest?: boolean
  /** Shown at the right end. */
  mark: ReactNode
}

/** A payment provider and its price. */
export function ProviderRow({ method: { logo, name, price }, coin, fiat, isBest, mark, ...press }: Props) {
  const { t } = useTranslation()
  return (
    <PressableOpacity {...press} style={[walletStyles.row, styles.row]}>
      {!!logo && <Image source={{ uri: logo }} contentFit="contain" style={styles.logo} />}
      <Text style={styles.name} numberOfLines={1}>
        {name}
      </Text>
      <View style={styles.price}>
        <Text style={[walletStyles.caption, { color: colors.black }]}>
          {`${figure(price)} ${fiat}/`}
          <Text style={walletStyles.caption}>{coin}</Text>
        </Text>
        {isBest && <Text style={styles.best}>{t('assets.buy.bestRate')}</Text>}
      </View>
      {mark}
    </PressableOpacity>
  )
}

/**
 * `ProviderRow` reads `colors` although it is declared above this line. That works because the
 * component first runs after the whole module has been evaluated.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  row: { height: 60, paddingHorizontal: 20, borderRadius: 10, backgroundColor: colors.grey0 },
  logo: { width: 30, height: 20 },
  name: { flex: 1, fontWeight: '500' },
  price: { alignItems: 'flex-end' },
  best: { fontSize: 10, color: colors.yellow },
})
