/*
 * Draws two buttons that act as tabs and choose between deposits and withdrawals. The choice
 * belongs to the parent: a press only reports the type, and the marked button follows `value`.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { assetStyles, gutter } from '../assetStyles'
import type { WalletType } from './useSpotHistory'

/**
 * Each pair holds the value reported and the translation key of its label. `as const` keeps the
 * values as literals, so that they fit `WalletType` instead of widening to string.
 */
const types = [
  ['DEPOSIT', 'spotHistory.type100'],
  ['WITHDRAW', 'spotHistory.type200'],
] as const

/** Switches the wallet's history between deposits and withdrawals. */
export function WalletTypes({
  value,
  onChange,
}: {
  value: WalletType
  /**
   * Also called when the selected button is pressed again, so it must accept the current value.
   */
  onChange: (type: WalletType) => void
}) {
  const { t } = useTranslation()
  return (
    <View role="tablist" style={styles.row}>
      {types.map(([type, label]) => (
        <PressableOpacity
          key={type}
          accessibilityRole="tab"
          aria-selected={type === value}
          hitSlop={touchHeight(28)}
          style={[styles.button, type === value && styles.selected]}
          onPress={() => onChange(type)}
        >
          <Text style={[assetStyles.caption, type === value && styles.selectedText]}>{t(label)}</Text>
        </PressableOpacity>
      ))}
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, paddingTop: 12, paddingHorizontal: gutter },
  button: { paddingVertical: 6, paddingHorizontal: 14, borderRadius: 6 },
  selected: { backgroundColor: colors.grey3 },
  selectedText: { color: colors.black },
})
