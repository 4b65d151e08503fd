/*
 * Renders one tab of an interval selector, with an underline when chosen and an arrow when it can
 * open a list. It holds no state: the parent says what is chosen or open and handles the press.
 */
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const { colors, guide } = appTheme

type Props = {
  text: string
  isChosen: boolean
  /** Set only on the label that opens the list of further intervals. */
  isOpen?: boolean
  onPress: () => void
}

/**
 * `isOpen` has three cases: undefined shows no arrow, while both false and true show it and are
 * passed on as the expanded state.
 */
export function IntervalLabel({ text, isChosen, isOpen, onPress }: Props) {
  const color = isChosen ? colors.black : colors.grey5
  return (
    <PressableOpacity
      role="tab"
      aria-selected={isChosen}
      aria-expanded={isOpen}
      hitSlop={touchHeight(35)}
      style={styles.cell}
      onPress={onPress}
    >
      <View style={[styles.label, isChosen && styles.chosen]}>
        <Text style={[styles.text, { color }]}>{text}</Text>
        {isOpen !== undefined && <SvgXml xml={Icons.down} width={6} color={color} />}
      </View>
    </PressableOpacity>
  )
}

/**
 * The transparent border reserves the underline's 2 units, so choosing a label changes a colour
 * and doesn't shift the text.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center' },
  label: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  chosen: { borderBottomColor: colors.black },
  text: { fontSize: guide.fontSize.S },
})
