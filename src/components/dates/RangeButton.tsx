/*
 * A radio button of fixed height whose chosen state shows in the colours of its outline and text;
 * the parent decides both that state and whether it can be pressed.
 */
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { PressableOpacity } from '../press/PressableOpacity'
import { touchHeight } from '../press/touchTarget'
import { Text } from '../text/Text'

const { colors, guide } = appTheme
/**
 * Used for the style and for the touch area, so that the two stay in step.
 */
const height = 36

type Props = {
  text: string
  isSelected: boolean
  isDisabled: boolean
  /**
   * Replaces the text colour only; the outline of a chosen button stays primary.
   */
  selectedTextColor?: string
  onPress: () => void
}

/** A preset or an end of the range, outlined in colour while it is the chosen one. */
export const RangeButton = ({
  text,
  isSelected,
  isDisabled,
  selectedTextColor = colors.primary,
  onPress,
}: Props) => (
  <PressableOpacity
    accessibilityRole="radio"
    aria-checked={isSelected}
    disabled={isDisabled}
    hitSlop={touchHeight(height)}
    style={[styles.button, { borderColor: isSelected ? colors.primary : colors.grey6 }]}
    onPress={onPress}
  >
    <Text style={[styles.text, { color: isSelected ? selectedTextColor : colors.grey5 }]} numberOfLines={1}>
      {text}
    </Text>
  </PressableOpacity>
)

/**
 * The border has the same width in both states, so choosing a button moves nothing.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height,
    borderWidth: 1,
    borderRadius: 5,
  },
  text: { fontSize: guide.fontSize.M, fontVariant: ['tabular-nums'] },
})
