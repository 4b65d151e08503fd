import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'

/** The row of buttons at the foot of a sheet. */
export const FooterBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    {children}
    <DoubleTapShield />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: popupWindow.gap,
    height: popupWindow.tabButtonHeight,
    paddingHorizontal: popupWindow.gutter,
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.grey4,
  },
})
