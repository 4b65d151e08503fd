/*
 * Draws one round dot, plain or highlighted. The highlighted one is slightly larger and shifted by
 * as much as its radius grows, so it covers the plain one evenly.
 */
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

export type MarkProps = {
  /** The highlighted version, which covers the plain one. */
  slideOver?: boolean
  size: number
  activeColor?: string
  inactiveBgColor?: string
  inactiveColor?: string
}

/** One step's dot on the track. */
export function Mark(props: MarkProps) {
  const { slideOver = false, size, activeColor = colors.black } = props
  const { inactiveBgColor = colors.grey9, inactiveColor = colors.grey10 } = props
  // A size of 7 gives a cover of 9, and the offset of -1 in `over` keeps both centres at 3.5.
  const diameter = slideOver ? size + 2 : size
  return (
    <View
      style={[
        { width: diameter, height: diameter, borderRadius: diameter / 2, borderWidth: 1 },
        slideOver
          ? [styles.over, { borderColor: activeColor, backgroundColor: activeColor }]
          : { borderColor: inactiveColor, backgroundColor: inactiveBgColor },
      ]}
    />
  )
}

const styles = StyleSheet.create({ over: { left: -1, top: -1 } })
