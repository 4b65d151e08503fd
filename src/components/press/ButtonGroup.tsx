/*
 * Lays out labels as equally wide radio buttons and reports the index of the one pressed. It keeps
 * no selection of its own: the highlight follows `selectedIndex`, so the owner has to pass the new
 * index back after `onPress`.
 */
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Text } from '../text/Text'
import { PressableOpacity } from './PressableOpacity'
import { touchHeight } from './touchTarget'

const { colors } = appTheme

type Props = {
  /**
   * Each label is also the React key of its button, so no two may be the same.
   */
  buttons: string[]
  /**
   * Without it, or with an index outside the list, no button is highlighted.
   */
  selectedIndex?: number
  onPress?: (index: number) => void
  /** Not a React Native style: overrides for the group's default sizes and colours. */
  style?: {
    /**
     * The width of the whole row, which the buttons share equally.
     */
    width?: number
    height?: number
    fontSize?: number
    color?: string
    activeColor?: string
    bgColor?: string
    /**
     * Also colours the border around the group.
     */
    activeBgColor?: string
  }
}

/** A row of buttons of which one is chosen. */
export function ButtonGroup({ buttons, selectedIndex, onPress, style: look = {} }: Props) {
  const { width = 220, height = 30, fontSize = 12, color = colors.yellow, bgColor = 'transparent' } = look
  const { activeColor = colors.drawerModalBg, activeBgColor = colors.yellow } = look
  return (
    <View style={[styles.group, { width, height, backgroundColor: bgColor, borderColor: activeBgColor }]}>
      {buttons.map((text, index) => {
        const isSelected = index === selectedIndex
        return (
          <PressableOpacity
            key={text}
            accessibilityRole="radio"
            aria-checked={isSelected}
            hitSlop={touchHeight(height)}
            onPress={() => onPress?.(index)}
            style={[styles.button, isSelected && { backgroundColor: activeBgColor }]}
          >
            <Text style={{ fontSize, color: isSelected ? activeColor : color }}>{text}</Text>
          </PressableOpacity>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', borderWidth: 1, borderRadius: 3 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
