/*
 * Renders one string as small grey text, which the password pages use for their footers and tips.
 */
import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/** The small print of a page. */
export const Note = ({ children }: { children: string }) => <Text style={styles.note}>{children}</Text>

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  note: { fontSize: guide.fontSize.S, lineHeight: 18, color: colors.grey8 },
})
