/*
 * Draws a row of buttons from props alone and keeps no state. Each button's index is compared with
 * the selected one to decide its look and its checked state, and a press hands the index back to
 * the caller. The highlight therefore moves when the caller renders again with a new selection.
 */
import { StyleSheet, View } from 'react-native'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'

type Props<Index> = {
  /**
   * The index is also the React key, so two buttons must not share one.
   */
  toggleButtons: { index: Index; title: string }[]
  selectedToggleButton: Index
  /**
   * Runs on a press of the button already selected too.
   */
  setSelectedToggleButton: (index: Index) => void
}

/** A pill of buttons, one of them highlighted. */
export const ToggleButtonGroup = <Index extends string>(props: Props<Index>) => (
  <View style={styles.pill} accessibilityRole="radiogroup">
    {props.toggleButtons.map(({ index, title }) => {
      const isSelected = index === props.selectedToggleButton
      return (
        <PressableOpacity
          key={index}
          accessibilityRole="radio"
          aria-checked={isSelected}
          hitSlop={{ top: 6, bottom: 6 }}
          style={[styles.button, isSelected && styles.selected]}
          onPress={() => props.setSelectedToggleButton(index)}
        >
          <Text style={isSelected ? styles.selectedTitle : styles.title} numberOfLines={1}>
            {title}
          </Text>
        </PressableOpacity>
      )
    })}
  </View>
)

const { colors } = appTheme
/**
 * The pill's radius is half its height: a button of 32 plus 3 of padding above and below makes 38,
 * hence 19. The button's 16 is half of 32, so the two curves run parallel.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignSelf: 'center',
    marginBottom: 12,
    padding: 3,
    borderRadius: 19,
    backgroundColor: colors.grey9,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 120,
    height: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
  },
  selected: { backgroundColor: colors.background },
  title: { color: colors.grey8 },
  selectedTitle: { fontWeight: '600' },
})
