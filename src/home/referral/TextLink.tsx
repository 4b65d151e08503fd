/*
 * Draws an underlined text that can be pressed beyond its own height.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { text: string; style?: StyleProp<TextStyle>; onPress: () => void }

/**
 * The caller's style comes last, so it overrides the colour and the underline.
 */
export const TextLink = ({ text, style, onPress }: Props) => (
  <TouchableOpacity style={styles.link} hitSlop={touchHeight(18)} onPress={onPress}>
    <Text style={[styles.text, style]}>{text}</Text>
  </TouchableOpacity>
)

/**
 * Without alignSelf a column would stretch the link, and the empty space beside the text would
 * react too.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  text: { textDecorationLine: 'underline', color: appTheme.colors.primary },
})
