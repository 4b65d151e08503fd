/*
 * Draws a short text on a coloured plate, grey with black text unless told otherwise.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

type Props = { text: string; color?: string; textColor?: string }

/** A small badge, such as "Isolated 10X". */
export const Tag = ({ text, color = colors.grey6, textColor = colors.black }: Props) => (
  <View style={[styles.plate, { backgroundColor: color }]}>
    <Text numberOfLines={1} style={[styles.text, { color: textColor }]}>
      {text}
    </Text>
  </View>
)

/**
 * The plate's height is fixed, so the text is held to one line: 14 of 18 leaves 2 above and below.
 */
const styles = StyleSheet.create({
  plate: { height: 18, justifyContent: 'center', paddingHorizontal: 6, borderRadius: 4 },
  text: { fontSize: 11, lineHeight: 14, fontWeight: '500' },
})
