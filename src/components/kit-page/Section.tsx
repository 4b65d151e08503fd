/*
 * Gives the gallery's sections their common frame: a heading, the samples and a closing line. The
 * samples inside can be grouped in wrapping rows, so a section needs no layout of its own.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Divider } from '../pictures/Divider'
import { Text } from '../text/Text'

const { colors } = appTheme

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {children}
    <Divider style={styles.line} />
  </View>
)

/** Components side by side, in as many lines as they need. */
export const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>

/**
 * The line's margin of 6 adds to the gap of 14, which leaves 20 above it, the same as the padding
 * at the top of the next section.
 */
const styles = StyleSheet.create({
  section: { gap: 14, paddingHorizontal: 20, paddingTop: 20 },
  title: { fontSize: 16, fontWeight: '600', color: colors.black },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  line: { marginTop: 6 },
})
