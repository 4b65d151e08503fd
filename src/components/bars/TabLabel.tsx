/*
 * Draws one pressable label: an optional background, the text with any badges, and an indicator
 * line below. It keeps no state; the bar decides selection, colours and touch reach and passes
 * them in. The layout it reports is that of the label box without the indicator, and the bar uses
 * that moment to restore its scroll position.
 */
import { Children, type ReactNode } from 'react'
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { PressableOpacity } from '../press/PressableOpacity'
import { Text } from '../text/Text'

export type TabStyles = {
  textStyleWrap?: StyleProp<ViewStyle>
  textStyleWrapBg?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  indicatorWrapStyle?: StyleProp<ViewStyle>
  indicatorStyle?: StyleProp<ViewStyle>
}

/**
 * `color` serves both the text and the indicator. A `background` of 'transparent' means that no
 * layer is drawn behind the text, unless `textStyleWrapBg` asks for one.
 */
type Props = TabStyles & {
  isSelected: boolean
  isDisabled: boolean
  color: string
  background: string
  weight: TextStyle['fontWeight']
  /** How far touches reach to the left and right. */
  reach: number
  /**
   * Not called while `isDisabled` is set.
   */
  onPress: () => void
  onLayout: (event: LayoutChangeEvent) => void
  children: ReactNode
}

/** One label of a tab bar with the indicator under it. */
export function TabLabel(props: Props) {
  const { isSelected, isDisabled, color, background, weight, reach, onPress, onLayout, children } = props
  // The background comes before the text so that it is painted underneath. The indicator is hidden
  // by opacity instead of being left out, so the label keeps its height when the selection moves.
  // With a gap of 24, `reach` is 12, so the touch areas of neighbours meet without overlapping.
  return (
    <PressableOpacity
      disabled={isDisabled}
      accessibilityRole="tab"
      aria-selected={isSelected}
      hitSlop={{ left: reach, right: reach, top: roomAbove }}
      onPress={onPress}
    >
      <View style={[styles.label, props.textStyleWrap]} onLayout={onLayout}>
        {(background !== 'transparent' || !!props.textStyleWrapBg) && (
          <View
            style={[StyleSheet.absoluteFill, { backgroundColor: background }, props.textStyleWrapBg]}
            pointerEvents="none"
          />
        )}
        {Children.map(children, (part) =>
          // A badge sits next to the text and doesn't make the bar grow.
          typeof part === 'object' ? (
            <View style={styles.beside}>{part}</View>
          ) : (
            <Text style={[styles.text, { color, fontWeight: weight }, props.textStyle]}>{part}</Text>
          ),
        )}
      </View>
      <View style={[styles.indicatorBox, props.indicatorWrapStyle]}>
        <View
          style={[
            styles.indicator,
            { backgroundColor: color, opacity: isSelected ? 1 : 0 },
            props.indicatorStyle,
          ]}
        />
      </View>
    </PressableOpacity>
  )
}

/** Touches reach this far over the bar. What follows the bar covers all under it. */
export const roomAbove = 8

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', paddingTop: 8, paddingBottom: 5 },
  beside: { marginVertical: -2 },
  text: { fontSize: appTheme.guide.text.sm },
  indicatorBox: { paddingHorizontal: 2 },
  indicator: { height: 4, borderRadius: 5 },
})
