/*
 * Centres a panel in a `ModalWindow`, over a backdrop that fills the space behind it. The window's
 * own props are passed through, while the others style the backdrop and the panel. Taps beside the
 * panel reach the backdrop, because the view that centres the panel takes none itself.
 */
import {
  KeyboardAvoidingView,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Backdrop } from './Backdrop'
import { ModalWindow, type WindowProps } from './ModalWindow'
import { ScreenEdge } from './ScreenEdge'

export type OverlayProps = WindowProps & {
  onBackdropPress?: () => void
  transparent?: boolean
  /**
   * Stretches the panel over the whole window and leaves out the strip at the bottom edge, so the
   * content must keep clear of the system's bar itself.
   */
  fullScreen?: boolean
  backdropStyle?: StyleProp<ViewStyle>
  overlayStyle?: StyleProp<ViewStyle>
}

/** A panel in the middle of the screen, over everything. */
export function Overlay(props: OverlayProps) {
  const { onBackdropPress, transparent, fullScreen, backdropStyle, overlayStyle, children, ...rest } = props
  // `rest` comes after the default, so an `onRequestClose` from the caller wins over
  // `onBackdropPress`.
  return (
    <ModalWindow onRequestClose={onBackdropPress} {...rest}>
      <Backdrop transparent={transparent} style={backdropStyle} onPress={onBackdropPress} />
      {/* Android shrinks the whole window. */}
      <KeyboardAvoidingView
        behavior={Platform.OS === 'ios' ? 'padding' : undefined}
        style={styles.place}
        pointerEvents="box-none"
      >
        <View style={[styles.panel, fullScreen && styles.full, overlayStyle]}>{children}</View>
      </KeyboardAvoidingView>
      {!fullScreen && <ScreenEdge at="bottom" />}
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  panel: { padding: 0, backgroundColor: appTheme.colors.drawerModalBg },
  full: { width: '100%', height: '100%' },
})
