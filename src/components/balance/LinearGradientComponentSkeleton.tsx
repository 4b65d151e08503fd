/*
 * Draws a grey bar and, unless `animation` is `none`, lets a lighter band run across it from left
 * to right without end.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme
/**
 * Both ends have the bar's own grey, so the moving band has no visible edge.
 */
const shine = [colors.grey4, colors.grey6, colors.grey4] as const

/**
 * The percentages refer to the band's own width, which equals the bar's. It thus starts just
 * outside on the left and ends just outside on the right, and the restart is not seen.
 */
const wave = {
  animationName: {
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '100%' }] },
  },
  animationDuration: '1.2s',
  animationIterationCount: 'infinite',
} as const

type Props = {
  animation?: 'wave' | 'none'
  width?: DimensionValue
  height?: number
  style?: StyleProp<ViewStyle>
}

/** A placeholder for a figure that is still loading. */
export function LinearGradientComponentSkeleton(props: Props) {
  const { animation = 'wave', width = '100%', height = 12, style } = props
  return (
    <View style={[styles.bar, { width, height }, style]} accessibilityRole="progressbar">
      {animation === 'wave' && (
        <Animated.View style={[StyleSheet.absoluteFill, wave]}>
          <LinearGradient colors={shine} start={[0, 0]} end={[1, 0]} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
    </View>
  )
}

/**
 * Without `overflow: 'hidden'` the band would show beside the bar.
 */
const styles = StyleSheet.create({
  bar: { overflow: 'hidden', borderRadius: 3, backgroundColor: colors.grey4 },
})
