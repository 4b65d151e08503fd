/*
 * Shows a panel at the lower edge of a modal window, with a backdrop behind it. The window alone
 * decides whether anything is shown, so the panel inside is always marked visible.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Backdrop } from '../dialogs/Backdrop'
import { ModalWindow, type WindowProps } from '../dialogs/ModalWindow'
import { ScreenEdge } from '../dialogs/ScreenEdge'
import { ViewSheet } from './ViewSheet'

type Props = {
  isVisible?: boolean
  style?: StyleProp<ViewStyle>
  transparent?: boolean
  backdropStyle?: StyleProp<ViewStyle>
  /**
   * Spread after the window's other props, so an `isVisible` or `onRequestClose` in here replaces
   * the sheet's own.
   */
  modalProps?: WindowProps
  /**
   * Serves the window's close request as well as a press on the backdrop. The sheet keeps no
   * state, so the parent has to hide it.
   */
  onBackdropPress?: () => void
  children?: ReactNode
}

/** A sheet without a slide of its own, in a window over everything. */
export const PlainSheet = (props: Props) => (
  <ModalWindow isVisible={props.isVisible} onRequestClose={props.onBackdropPress} {...props.modalProps}>
    <Backdrop transparent={props.transparent} style={props.backdropStyle} onPress={props.onBackdropPress} />
    <ViewSheet isVisible style={[styles.panel, props.style]}>
      {props.children}
      <ScreenEdge at="bottom" />
    </ViewSheet>
  </ModalWindow>
)

const styles = StyleSheet.create({
  panel: {
    marginTop: 'auto',
    backgroundColor: appTheme.colors.drawerModalBg,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
})
