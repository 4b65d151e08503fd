/*
 * Renders a single text in grey, or in the error colour with the `alert` role, which screen
 * readers can announce; without a text it renders nothing and takes no room.
 */
import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

/** A line under a field: a hint or an error. */
export const FieldNote = ({ text, isError = false }: { text?: string; isError?: boolean }) =>
  text ? (
    <Text role={isError ? 'alert' : undefined} style={[styles.note, isError && styles.error]}>
      {text}
    </Text>
  ) : null

const styles = StyleSheet.create({
  note: { fontSize: 12, lineHeight: 17, color: colors.grey8 },
  error: { color: colors.fall0 },
})
