import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'

type Props = {
  /** What its buttons would send, such as the side: the tap that changes it must not also send the order. */
  choice?: string
  children: ReactNode
}

/** The row of buttons at the foot of a sheet. */
export const FooterBar = ({ choice, children }: Props) => (
  <View style={styles.bar}>
    {children}
    <DoubleTapShield renewOn={choice} />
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
