import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { closedLayers } from '@/components/press/closedLayers'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { slowTapTime } from '@/components/press/useFirstMoment'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'

type Props = {
  /** What the user has chosen to order, such as the side. The tap that changes it must not also send the order. */
  choice?: string
  /** What it sends comes up filled in, under another button: Confirm under Buy, Buy under that of the page. */
  isFilledIn?: boolean
  children: ReactNode
}

/** The row of buttons at the foot of a sheet. */
export const FooterBar = observer(({ choice, isFilledIn, children }: Props) => (
  <View style={styles.bar}>
    {children}
    <DoubleTapShield renewOn={choice} />
    <DoubleTapShield renewOn={closedLayers.count} time={isFilledIn ? slowTapTime : undefined} />
  </View>
))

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
