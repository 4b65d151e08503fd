/*
 * Draws one of the bar's wide buttons. A press first goes through useBarPress, which may end demo
 * mode, then through warnOffline, and last reaches the given action.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { appTheme } from '@/core/theme/appTheme'
import { warnOffline } from '@/core/toasts/warnOffline'
import { useBarPress } from './useBarPress'

/**
 * An icon takes the place of the visible label, which remains the accessible name.
 */
type Props = { label: string; icon?: ReactNode; onPress: () => void }

/** A button that opens the trade panel on one side. */
export const SideAction = ({ label, icon, onPress }: Props) => (
  <View style={styles.share}>
    <FlatButton
      small
      type="outline"
      outlineWidth={StyleSheet.hairlineWidth}
      outlineColor={colors.grey5}
      titleColor={colors.black}
      accessibilityLabel={label}
      onPress={useBarPress(warnOffline(onPress))}
    >
      {icon ?? label}
    </FlatButton>
  </View>
)

const { colors } = appTheme
/**
 * Against the 2 of IconAction. On a row 360 wide, padding and three gaps leave 306, so two icons
 * get 61.2 each and two sides 91.8 each.
 */
const styles = StyleSheet.create({ share: { flex: 3 } })
