import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { appTheme } from '@/core/theme/appTheme'
import { ModalWindow } from '../dialogs/ModalWindow'
import { ScreenEdge } from '../dialogs/ScreenEdge'
import { Pressable } from '../press/Pressable'

type Props = {
  visible?: boolean
  slideAnimated: SharedValue<number>
  slideToggle: (isOpen: boolean) => void
  /** The share of the layer's dimming. It fades as the sheet slides out, because the window then closes at once. */
  dim: SharedValue<number>
  isLeaving: boolean
  /** How far the keyboard lifts the sheet. Android makes room by itself. */
  keyboardHeight?: number
  children: ReactNode
}

/** A sheet in its own window. The content supplies the title and the close button. */
export function AnimatedSheet(props: Props) {
  const { visible, slideAnimated, slideToggle, dim, isLeaving, keyboardHeight = 0, children } = props
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: slideAnimated.value }] }))
  const dimming = useAnimatedStyle(() => ({ opacity: dim.value }))
  const lift = Platform.OS === 'ios' ? keyboardHeight : 0
  const close = () => slideToggle(false)
  return (
    <ModalWindow isVisible={visible} isLeaving={isLeaving} closesAtOnce onRequestClose={close}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, dimming]} />
      <View style={[styles.layer, { paddingBottom: lift }]}>
        <ScreenEdge at="top" />
        <Pressable testID="sheet-mask" style={styles.mask} tabIndex={-1} accessible={false} onPress={close} />
        <Animated.View style={[styles.sheet, slide]}>
          {children}
          {!lift && <ScreenEdge at="bottom" color={appTheme.colors.bottomBackground} />}
        </Animated.View>
      </View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  dim: { backgroundColor: '#0000007F' },
  layer: { flex: 1 },
  mask: { flex: 1 },
  // On a small screen its content scrolls.
  sheet: { flexShrink: 1 },
})
