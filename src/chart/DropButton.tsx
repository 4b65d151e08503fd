/*
 * A small outlined button with a title and a down arrow; the caller owns both the choice and the
 * list that the press opens.
 */
import { StyleSheet } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/** Shows a choice, and opens the others. */
export const DropButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <TouchableOpacity style={styles.box} hitSlop={touchTarget(height)} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Svg source={Svgs.other.down} width={8} fill={colors.grey5} />
  </TouchableOpacity>
)

/**
 * Used for the box and for `touchTarget`, so the touch area follows when the height changes. The
 * component reads it only when it renders, so it may stand below.
 */
const height = 26
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.greyOutline,
  },
  title: { fontSize: guide.fontSize.S },
})
